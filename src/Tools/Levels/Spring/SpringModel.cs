using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the spring level in the menu: the caterpillar looks out of an orange boot with a white bow.</summary>
internal static class SpringModel
{
    // The scale of the boot's outlines.
    private const float Size = 0.44f;

    private const string Dark = "#2A1A3E", Orange = "#FF6A1A", Skin = "#FFD9B4", White = "#FFFFFF";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#BBA6DA", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#A48CC9", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay(Dark, new(-2.1f, 0, -2), new(1.3f, 0, -2), new(1.3f, 0, -0.9f), new(2.1f, 0, -0.9f));
        var hero = model.Parts.Part("Caterpillar", new(-0.4f, 2.2f, 1), new(0, -45, 0));
        hero.Transform.LocalScale = new(0.82f);
        AddBoot(model, hero);
        AddHead(model, hero.Part("Head", new(-0.1f, 1, 0)));
    }

    private static void AddBoot(MenuModel model, SceneObject part)
    {
        Add(model, part, LacedBoot.Upper, default, Size, 1.2f, Orange);
        Add(model, part, LacedBoot.Sole, default, Size, 1.3f, Dark);
        foreach (var (from, to) in LacedBoot.Strips) Add(model, part, Ink.Stroke(new(from, 0.56f), new(to, 0.5f)), new(0, 0, -0.62f), Size, 0.08f, White);
        foreach (var side in Pages.Sides) Add(model, part, Lace.Loop(side), new(0.5f, -0.1f, -0.7f), 0.13f, 0.08f, White);
    }

    private static void AddHead(MenuModel model, SceneObject part)
    {
        Add(model, part, Oval(-0.4f, 0, 4.2f, 4.4f), default, 0.5f, 0.9f, Dark);
        Add(model, part, FurryCaterpillar.Face, new(0, 0, -0.48f), 0.5f, 0.06f, Skin);
        Add(model, part, Oval(3, 0.3f, 1.5f, 1.4f), new(0, 0, -0.3f), 0.5f, 0.6f, Orange);
        Add(model, part, Oval(1, 0.35f, 0.5f, 0.9f), new(0, 0, -0.54f), 0.5f, 0.06f, Dark);
        foreach (var x in new[] { -0.9f, 0.2f })
        {
            Add(model, part, Ink.Stroke(new(x, 1.6f, 0.4f), new(x + 0.2f, 3, 0.36f), new(x + 1.2f, 3.8f, 0.36f)), default, 0.5f, 0.2f, Dark);
            Add(model, part, Oval(x + 1.3f, 3.9f, 0.9f, 0.9f), default, 0.5f, 0.4f, Orange);
        }
    }

    // Adds an upright shape. Its front has the full colour, because the light of the menu does not reach it.
    private static void Add(MenuModel model, SceneObject part, string outline, Vector3 place, float size, float depth, string color)
    {
        part.Board(outline, place, size, size, depth, model.Paint(color));
        part.Board(outline, place - new Vector3(0, 0, depth / 2), size, size, 0.01f, model.Paint(color, Shaders.Unlit));
    }
}
