namespace Segno.Game;

/// <summary>The card for players without a shield. If a video is available, they can get a shield for watching it.</summary>
public sealed class InstantRevivalPanel : UiAnimation
{
    private const float ViewHeight = 540;
    private const float Unit = 62;
    private const float ShieldSize = 290;
    private static readonly Vector3 Middle = new(-30, -90, 0);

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
        const float RoadHeight = 0.25f;
        const float Corner = -2.2f;
        const string Road = "#6074A6";
        var model = stage.AddDiorama(Unit, 600);
        model.Parent!.Transform.LocalPosition += Middle;
        var look = Palette.Current;
        AddGround(model, new(-0.3f, -0.6f, 0.8f), new(4.8f, 0.7f, 8), Color.Lerp(look.Sky, look.Horizon, 0.7f));
        AddGround(model, new(-0.3f, -1.1f, 0.8f), new(4.4f, 0.4f, 7.6f), look.Sky);
        model.AddBrick(Road, new(-1.05f, -RoadHeight, Corner), new(3.3f, RoadHeight + 0.02f, 1.2f));
        model.AddBrick(Road, new(0, -RoadHeight, 1.1f), new(1.2f, RoadHeight + 0.02f, 7.4f));
        model.AddBrick("#FFFFFF", new(-1.2f, 0, Corner), new(2.9f, 0.5f, 0.5f));
        model.AddBrick("#FFFFFF", new(0, 0, -1.45f), new(0.5f, 0.5f, 2));
        model.AddBrick("#FF4F68", new(0, 0, 4.2f), new(1.05f, 1.4f, 0.7f));
        var place = Diorama.OnScreen(new(0, 3.1f, -0.6f)) * Unit + new Vector2(Middle.X, Middle.Y);
        var glow = stage.AddPicture("glow", 480, 480, Style.Crown.WithAlpha(0.4f)).At(UiKit.Middle, place.X, place.Y);
        glow.SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        ItemModel.Add(stage, Icon.Shield, ShieldSize).SceneObject.RectTransform.AnchoredPosition = place;
    }

    private static void AddGround(SceneObject model, Vector3 place, Vector3 size, Color color) => model.Solid("Cube", place, size, Tint(color));

    private static Material Tint(Color color) => new(Shaders.Diffuse) { Color = Diorama.Lit(color) };
}
