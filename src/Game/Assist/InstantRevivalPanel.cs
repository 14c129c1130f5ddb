namespace Segno.Game;

/// <summary>The card for players without a shield. They get a shield for watching a video.</summary>
public sealed class InstantRevivalPanel : UiAnimation
{
    private const float ViewHeight = 400;
    private const float Unit = 60;
    private const float ShieldSize = 180;
    private static readonly Vector3 Middle = new(24, -60, 0);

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

    // Adds a line on its path, and the shield between the line and an obstacle.
    private static void AddView(SceneObject stage)
    {
        const float RoadHeight = 0.4f;
        const float Corner = -2.2f;
        var model = stage.AddDiorama(Unit, 600);
        model.Parent!.Transform.LocalPosition += Middle;
        model.AddBrick("#FFFFFF", new(-1, -RoadHeight, Corner), new(3.2f, RoadHeight, 1.2f));
        model.AddBrick("#FFFFFF", new(0, -RoadHeight, 1.1f), new(1.2f, RoadHeight, 5.4f));
        var line = new Material(Shaders.Diffuse) { Color = Diorama.Lit(Style.Accent) };
        model.Solid("Cube", new(-1.15f, 0.25f, Corner), new(2.8f, 0.5f, 0.5f), line);
        model.Solid("Cube", new(0, 0.25f, -1.25f), new(0.5f, 0.5f, 2.4f), line);
        model.AddBrick("#5B4B8A", new(0, 0, 3.1f), new(1.2f, 1.5f, 0.9f));
        var place = Diorama.OnScreen(new(0, 1, 1.3f)) * Unit + new Vector2(Middle.X, Middle.Y);
        var glow = stage.AddPicture("glow", 480, 480, Style.Crown.WithAlpha(0.4f)).At(UiKit.Middle, place.X, place.Y);
        glow.SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        ItemModel.Add(stage, Icon.Shield, ShieldSize).SceneObject.RectTransform.AnchoredPosition = place;
    }
}
