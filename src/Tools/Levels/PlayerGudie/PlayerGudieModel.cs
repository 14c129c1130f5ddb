using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A walrus on a sheet of paper. It has a single tusk. If the player has played the level perfectly, the selected model has two.</summary>
internal static class PlayerGudieModel
{
    private const string Skin = "#F2694C", Shade = "#D8543C", Snout = "#FFB59A", Pencil = "#2A2440", Paper = "#FFFBEE";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", Paper, new(0, -0.15f, 0), new(5.2f, 0.3f, 5.2f));
        model.Add("Cube", "#58C0E8", new(0, -0.45f, 0), new(4.8f, 0.3f, 4.8f));
        model.AddWay("#6A2BE2", new(-2.1f, 0, -2), new(0.4f, 0, -2), new(0.4f, 0, -1.2f), new(2.1f, 0, -1.2f));

        var walrus = model.Parts.Part("Walrus", new(-0.5f, 0, 0.7f), new(0, -45, 0));
        Ball(Skin, 0, 1.1f, 0.3f, 3, 2.9f, 2.8f);
        Ball(Skin, 0, 2.7f, -0.2f, 2.2f, 2.2f, 2.1f);
        Ball("#A82840", 0, 2.05f, -1.05f, 0.6f, 0.6f, 0.5f);
        Ball(Pencil, 0, 2.8f, -1.35f, 0.46f, 0.3f, 0.36f);
        foreach (var side in Pages.Sides)
        {
            Ball(Snout, 0.42f * side, 2.4f, -1.15f, 0.95f, 0.76f, 0.8f);
            Ball(Pencil, 0.56f * side, 3.05f, -1, 0.18f, 0.24f, 0.14f);
            Ball(Shade, 1.5f * side, 0.5f, -0.6f, 0.8f, 0.4f, 1.6f);
            Ball(Shade, 0.7f * side, 0.25f, 1.9f, 0.8f, 0.3f, 1.2f);
        }

        AddTusk(-1);
        ShowPerfection(model, walrus.Part("Gap", default), AddTusk(1));

        void Ball(string color, float x, float y, float z, float width, float height, float depth) =>
            walrus.Solid("Sphere", new(x, y, z), new(width, height, depth), model.Paint(color));
        SceneObject AddTusk(int side) => walrus.Solid("Cone 12", new(0.46f * side, 1.45f, -1.3f), new(0.36f, 1.7f, 0.36f), model.Paint(Paper), new(186, 0, 0));
    }

    // Shows the second tusk while the model is selected, if the player has played the level perfectly.
    private static void ShowPerfection(MenuModel model, SceneObject gap, SceneObject tusk)
    {
        tusk.IsActive = false;
        // The changer must stay inactive until the model is selected, because it checks the focused level when it becomes active.
        var change = model.Parts.Part("Change", default);
        change.IsActive = false;
        change.Add<PerfectObjectChanger>(changer =>
        {
            changer.refreshAutomaticaly = true;
            changer.normalObject = gap;
            changer.perfectObject = tusk;
        });
        var focus = model.Root.Get<LevelPreviewObject>()!;
        focus.showEvent.Wire(change.Transform, "IsActive", true);
        focus.hideEvent.Wire(change.Transform, "IsActive", false);
    }
}
