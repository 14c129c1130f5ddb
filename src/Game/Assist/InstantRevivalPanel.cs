namespace Segno.Game;

/// <summary>The card for players without a shield. If a video is available, they can get a shield for watching it.</summary>
public sealed class InstantRevivalPanel : UiAnimation
{
    private const float ViewHeight = 540;
    private const float Unit = 62;
    private const float ShieldSize = 290;
    private static readonly Vector2 Middle = new(-30, -90);

    [Template("Panel/GetInstantRevivePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<InstantRevivalPanel>("GetInstantRevivePanel", GameState.GET_INSTANT_REVIVE);
        var card = new Card(panel, "Shield");
        AddView(card.AddSubject(ViewHeight));
        card.AddText("With the shield you survive your next fall.");
        card.AddVideoOrOk(WatchVideoRewardType.INSTANT_REVIVAL, Icon.Shield);
        return panel.SceneObject;
    }

    // Adds a line that runs towards an obstacle, and a shield above the line.
    private static void AddView(SceneObject stage)
    {
        const float Corner = -2.2f;
        var model = stage.AddScene(Unit, -Middle.Y, Middle.X);
        model.AddIsland(new(-0.3f, -0.25f, 0.8f), new(4.8f, 8));
        model.AddRoad(new(-1.05f, 0, Corner), new(3.3f, 1.2f));
        model.AddRoad(new(0, 0, 1.1f), new(1.2f, 7.4f));
        model.AddLine(new(-2.4f, 0, Corner), new(0, 0, Corner));
        model.AddLine(new(0, 0, Corner), new(0, 0, -0.7f));
        model.AddBrick("#FF4F68", new(0, 0, 4.2f), new(1.05f, 1.4f, 0.7f));
        var place = Diorama.OnScreen(new(0, 3.1f, -0.6f)) * Unit + Middle;
        var glow = stage.AddPicture("glow", 480, 480, Style.Crown.WithAlpha(0.4f)).At(UiKit.Middle, place.X, place.Y);
        glow.SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        ItemModel.Add(stage, Icon.Shield, ShieldSize).SceneObject.RectTransform.AnchoredPosition = place;
    }
}
