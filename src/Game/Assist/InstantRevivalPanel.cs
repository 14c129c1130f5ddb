namespace Segno.Game;

/// <summary>The card for players without a shield. They get a shield for watching a video.</summary>
public sealed class InstantRevivalPanel : UiAnimation
{
    private const float ViewHeight = 540;
    private const float Unit = 68;
    private const float ShieldSize = 320;
    private static readonly Vector3 Middle = new(0, -40, 0);

    // The positions and widths of the trees beside the path.
    private static readonly (float X, float Z, float Size)[] Trees =
        [(-2.4f, -0.9f, 1), (1.9f, 1.4f, 0.8f)];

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

    // Adds a line on its path, and the shield above the head of the line, before an obstacle.
    private static void AddView(SceneObject stage)
    {
        const float RoadHeight = 0.25f;
        const float Corner = -2.2f;
        var model = stage.AddDiorama(Unit, 600);
        model.Parent!.Transform.LocalPosition += Middle;
        var look = Palette.Current;
        AddGround(model, new(-0.2f, -0.6f, 0.1f), new(5.2f, 0.7f, 6.2f), Color.Lerp(look.Sky, look.Horizon, 0.7f));
        AddGround(model, new(-0.2f, -1.1f, 0.1f), new(4.8f, 0.4f, 5.8f), look.Sky);
        foreach (var (x, z, size) in Trees) model.Solid("Star 6", new(x, size * 0.9f - 0.25f, z), new(size, size * 1.8f, size), Tint(look.Horizon));
        model.AddBrick("#FFFFFF", new(-1, -RoadHeight, Corner), new(3.2f, RoadHeight + 0.02f, 1.2f));
        model.AddBrick("#FFFFFF", new(0, -RoadHeight, 0.8f), new(1.2f, RoadHeight + 0.02f, 4.8f));
        var line = Tint(Style.Accent);
        model.Solid("Cube", new(-1.15f, 0.25f, Corner), new(2.8f, 0.5f, 0.5f), line);
        model.Solid("Cube", new(0, 0.25f, -1.75f), new(0.5f, 0.5f, 1.4f), line);
        model.AddBrick("#FF4F68", new(0, 0, 2.7f), new(1.05f, 1.4f, 0.7f));
        var place = Diorama.OnScreen(new(0, 2.5f, -1.5f)) * Unit + new Vector2(Middle.X, Middle.Y);
        var glow = stage.AddPicture("glow", 480, 480, Style.Crown.WithAlpha(0.4f)).At(UiKit.Middle, place.X, place.Y);
        glow.SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        ItemModel.Add(stage, Icon.Shield, ShieldSize).SceneObject.RectTransform.AnchoredPosition = place;
    }

    private static void AddGround(SceneObject model, Vector3 place, Vector3 size, Color color) => model.Solid("Cube", place, size, Tint(color));

    private static Material Tint(Color color) => new(Shaders.Diffuse) { Color = Diorama.Lit(color) };
}
