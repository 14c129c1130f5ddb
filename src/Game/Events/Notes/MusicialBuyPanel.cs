namespace Segno.Game;

/// <summary>Gives notes for watching a video, outside the shop.</summary>
public sealed class MusicialBuyPanel : UiAnimation
{
    [Template("Prefab/Musicial/MusicialBuyPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialBuyPanel>("MusicialBuyPanel", GameState.MusicialBuyPanel);
        var card = new Card(panel, "Shop for notes");
        card.AddModel(Icon.Music, isHeap: true);
        MusicialNote.AddTo(card.Column.AddRow().SceneObject);
        card.AddMain("Watch a video", static () => { }, Icon.Video).MakeVideo(WatchVideoRewardType.RECHARGE_NOTES, Icon.Music);
        card.AddClose();
        return panel.SceneObject;
    }
}
