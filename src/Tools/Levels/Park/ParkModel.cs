using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the level in the menu: the elephant behind a street lamp, and the mouse before it.</summary>
internal static class ParkModel
{
    private const float Size = 0.16f;

    public static void Build(MenuModel model)
    {
        const string red = "#E3203A";
        model.Add("Cylinder 32", "#9ADBC0", new(0, -0.3f, 0), new(5.8f, 0.6f, 5.8f));
        model.AddWay(red, new(-2, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.5f), new(2.3f, 0, -0.5f));
        var game = model.Parts.Part("Game", new(-1.5f, ElephantFront.Tall * Size, 0), new(0, -45, 0));
        AddElephant(game, model.Paint("#1F4C60"), model.Paint("#DFF1E3", Shaders.Unlit), model.Paint("#FFFFFF", Shaders.Unlit));
        var lamp = model.Paint("#FFC629");
        game.Solid("Cube", new(0, -4.4f * Size, -1), new(0.14f, 16.4f * Size, 0.14f), lamp);
        game.Solid("Cylinder 6", new(0, 4.8f * Size, -1), new(0.44f, 0.5f, 0.44f), lamp);
        var balloon = game.Part("Balloon", new(0.9f, 0.9f, 0));
        balloon.Solid("Cylinder 6", new(0, -0.5f, 0), new(0.05f, 1, 0.05f), model.Paint(red));
        balloon.Solid("Sphere", new(0, 0.4f, 0), new(0.8f, 0.96f, 0.8f), model.Paint(red));
        var mouse = model.Parts.Part("Mouse", new(1.5f, 0, 0.5f), new(0, -45, 0));
        foreach (var outline in ParkMouse.Shape) mouse.Board(outline, default, 0.46f, 0.46f, 0.1f, model.Paint("#FFFFFF", Shaders.Unlit));
        model.Dance(0.35f, mouse);
    }

    private static void AddElephant(SceneObject game, Material hide, Material cut, Material white)
    {
        const float thick = 0.5f, thin = 0.04f, front = -thick / 2;
        game.Board(Ink.Shape(ElephantFront.Body), default, Size, Size, thick, hide);
        foreach (var side in Pages.Sides)
        {
            var ear = game.Part("Ear", new(1.9f * side * Size, 0.8f * Size, front));
            ear.Transform.LocalScale = new(side, 1, 1);
            ear.Board(Ink.Shape(Widened(ElephantFront.Ear, 0.24f)), default, Size, Size, thin, cut);
            ear.Board(Ink.Shape(ElephantFront.Ear), new(0, 0, -0.04f), Size, Size, thin, hide);
            ear.Board(ElephantFront.EarFolds, new(0, 0, -0.08f), Size, Size, thin, cut);
            var lid = Ink.Stroke(new(0.8f * side, 0.4f, 0.2f), new(1.4f * side, 0.2f, 0.5f), new(2.1f * side, 0.4f, 0.2f));
            game.Board(lid, new(0, 0, front - 0.24f), Size, Size, thin, white);
        }

        game.Board(Ink.Shape(Widened(ElephantFront.Head, 0.24f)), new(0, 0, front - 0.12f), Size, Size, thin, cut);
        game.Board(Ink.Shape(ElephantFront.Head), new(0, 0, front - 0.16f), Size, Size, thin, hide);
        game.Board(Ink.Stroke(new(0, -0.6f, 2.5f), new(0, -3, 2), new(0, -6, 1.4f)), new(0, 0, front - 0.2f), Size, Size, 0.2f, hide);
    }
}
