namespace Segno.Game;

/// <summary>Gives notes for watching a video, outside the shop.</summary>
public sealed class MusicialBuyPanel : UiAnimation
{
    private const float StageHeight = 380;
    private const float Unit = 72;

    [Template("Prefab/Musicial/MusicialBuyPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialBuyPanel>("MusicialBuyPanel", GameState.MusicialBuyPanel);
        var card = new Card(panel, "Shop for notes");
        AddScale(card.AddSubject(StageHeight));
        MusicialNote.AddTo(card.Column.AddRow().SceneObject);
        card.AddMain("Watch a video", static () => { }, Icon.Video).MakeVideo(WatchVideoRewardType.RECHARGE_NOTES, Icon.Music);
        card.AddClose();
        return panel.SceneObject;
    }

    // Adds notes that stand on a stair of white blocks, like a musical scale.
    private static void AddScale(SceneObject stage)
    {
        const int Steps = 5;
        stage.AddPicture("glow", 620, 620, Style.Crown.WithAlpha(0.3f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        var model = stage.AddDiorama(Unit, 500);
        model.Parent!.Transform.LocalPosition += new Vector3(0, -70, 0);
        for (var i = 0; i < Steps; i++)
        {
            // The stair leads from the lower left to the upper right.
            var place = new Vector3(1, 0, 1) * (i - (Steps - 1) / 2f) * 0.8f;
            model.AddBrick(i % 2 == 0 ? "#FFFFFF" : "#C9D4EE", place with { Y = -0.6f }, new(1.1f, 0.8f + 0.36f * i, 1.1f));
            if (i % 2 != 0) continue;
            var top = Diorama.OnScreen(place with { Y = 0.2f + 0.36f * i }) * Unit;
            ItemModel.Add(stage, Icon.Music, 110 + 14 * i).SceneObject.RectTransform.AnchoredPosition = new(top.X, top.Y - 70 + 62 + 7 * i);
        }
    }
}
