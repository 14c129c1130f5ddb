using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the spring level in the menu: a caterpillar looks out of a red boot with a white lace.</summary>
internal static class SpringModel
{
    // The scale of the boot's outlines.
    private const float Size = 0.44f;

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#149A70", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#0C6B50", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay("#08302C", new(-2.1f, 0, -2), new(1.3f, 0, -2), new(1.3f, 0, -0.9f), new(2.1f, 0, -0.9f));
        var hero = model.Parts.Part("Caterpillar", new(-0.3f, 2.1f, 1), new(0, -45, 0));
        hero.Transform.LocalScale = new(0.82f);
        Add(model, hero, LacedBoot.Upper, default, Size, 1.2f, "#FF4F86");
        Add(model, hero, LacedBoot.Sole, default, Size, 1.3f, "#08302C");
        foreach (var (from, to) in LacedBoot.Strips) Add(model, hero, Ink.Stroke(new(from, 0.56f), new(to, 0.5f)), new(0, 0, -0.62f), Size, 0.08f, "#FFFFFF");
        var head = hero.Part("Head", new(-0.1f, 1, 0));
        Add(model, head, Oval(0, 0, 4, 3.9f), default, 0.5f, 0.9f, "#FFC914");
        foreach (var side in Pages.Sides)
        {
            Add(model, hero, LaceShapes.SmallLoop(side), new(0.4f, -0.3f, -0.62f), 0.1f, 0.08f, "#FFFFFF");
            Add(model, head, Oval(0.5f * side, 0.3f, 0.4f, 1.2f), new(0, 0, -0.48f), 0.5f, 0.06f, "#08302C");
            Add(model, head, Ink.Stroke(new(0.7f * side, 1.4f, 0.5f), new(1.1f * side, 2.6f, 0.42f), new(2 * side, 3.3f, 0.5f)),
                default, 0.5f, 0.2f, "#FFFFFF");
        }
    }

    // Adds an upright shape. Its front has the full colour, because the light of the menu does not reach it.
    private static void Add(MenuModel model, SceneObject part, string outline, Vector3 place, float size, float depth, string color)
    {
        part.Board(outline, place, size, size, depth, model.Paint(color));
        part.Board(outline, place - new Vector3(0, 0, depth / 2), size, size, 0.01f, model.Paint(color, Shaders.Unlit));
    }
}
