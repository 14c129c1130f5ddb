using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;
using static Segno.Tools.PlayerGudiePaints;

namespace Segno.Tools;

/// <summary>A snail on a sheet of paper. If the player has played the level perfectly, the selected model shows its house in colours.</summary>
internal static class PlayerGudieModel
{
    // The width of the pencil line and the thickness of the snail, in units of the drawing.
    private const float Line = 0.6f, Thickness = 1.4f;

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#" + CreamColor, new(0, -0.15f, 0), new(5.2f, 0.3f, 5.2f));
        model.AddWay("#" + RedColor, new(-1.8f, 0, -2), new(0.2f, 0, -2), new(0.2f, 0, -1.2f), new(1.9f, 0, -1.2f), new(1.9f, 0, 0.8f));
        var place = model.Parts.Part("Place", new(-0.7f, 0.1f, 0.7f));
        var snail = place.Part("Snail", default, new(0, -45, 0));
        snail.Transform.LocalScale = new(0.36f);
        snail.Board(Ink.Shape(Ink.Round(SnailLines.Body(0))), default, 1, 1, Thickness, model.Paint("#FFD95E", Shaders.Unlit));

        var (front, pencil) = (snail.Part("Front", new(0, 0, -Thickness / 2)), Flat(NavyColor));
        front.DrawLine(1, pencil, 0, 0, SnailLines.Body(Line));
        front.Part("Mouth", new(SnailLines.Mouth, 0)).DrawLine(1, pencil, 0, 0, SnailLines.Smile(1, 0.7f * Line));
        foreach (var eye in SnailLines.Eyes) front.Draw(1, pencil, Oval(eye.X, eye.Y, 0.9f, 0.9f));
        front.DrawLine(8, pencil, 0, 0, SnailLines.House(Line));
        var (drawn, coloured) = (front.Part("Drawn house", default), front.Part("Coloured house", default));
        AddHouse(drawn, Flat(CreamColor));
        AddHouse(coloured, Flat(RedColor), Flat(YellowColor), Flat(BlueColor));
        coloured.IsActive = false;
        model.Dance(0.4f, place);

        // The changer must stay inactive until the model is selected, because it checks the focused level when it becomes active.
        var change = model.Parts.Part("Change", default);
        change.IsActive = false;
        change.Add<PerfectObjectChanger>(changer => (changer.refreshAutomaticaly, changer.normalObject, changer.perfectObject) = (true, drawn, coloured));
        var focus = model.Root.Get<LevelPreviewObject>()!;
        focus.showEvent.Wire(change.Transform, "IsActive", true);
        focus.hideEvent.Wire(change.Transform, "IsActive", false);

        Material Flat(string color) => model.Paint("#" + color, Shaders.Unlit);
    }

    // Adds one disc for each colour, the largest first.
    private static void AddHouse(SceneObject house, params ReadOnlySpan<Material> colors)
    {
        for (var i = 0; i < colors.Length; i++)
        {
            var size = 2 * SnailLines.Radius * (1 - 0.32f * i);
            house.Draw(3 + i, colors[i], Oval(SnailLines.Middle.X, SnailLines.Middle.Y, size, size));
        }
    }
}
