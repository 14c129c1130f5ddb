using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the spring level in the menu: the caterpillar from the front, in two yellow boots.</summary>
internal static class SpringModel
{
    private const string Violet = "#8257E6", DarkViolet = "#6538C9", Yellow = "#FFC91F", Leather = "#E39A00", Skin = "#FFD8B8", Nose = "#F9416F",
        White = "#FFFFFF";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#8FE3C4", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#74CDAC", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay("#0B4F43", new(-2.1f, 0, -2), new(1.3f, 0, -2), new(1.3f, 0, -0.9f), new(2.1f, 0, -0.9f));
        var hero = model.Parts.Part("Caterpillar", new(-0.4f, 2.2f, 1), new(0, -45, 0));
        hero.Transform.LocalScale = new(0.82f);
        foreach (var side in Pages.Sides) AddBoot(model, hero.Part("Boot", new(1.2f * side, -0.6f, 0)), side);
        AddHead(model, hero.Part("Head", new(0, 1.3f, -0.4f)));
    }

    private static void AddBoot(MenuModel model, SceneObject part, int side)
    {
        const float size = 0.4f;
        Add(model, part, LacedBoot.Front, default, size, 1.3f, Yellow);
        Add(model, part, Box(-2.5f, 2.5f, -5.9f, -5), default, size, 1.5f, Leather);
        Add(model, part, LacedBoot.Tongue, new(0, 0, -0.66f), size, 0.06f, Leather);
        // Only one boot has a bow.
        if (side < 0) return;
        foreach (var loop in Pages.Sides) Add(model, part, Lace.Loop(loop), new(0, -0.5f, -0.74f), 0.1f, 0.08f, White);
    }

    private static void AddHead(MenuModel model, SceneObject part)
    {
        const float size = 0.42f;
        Add(model, part, Mop.Face, new(0, 0, -0.2f), size, 0.1f, Skin);
        Add(model, part, Oval(0, -4.3f, 1.5f, 1.15f), new(0, 0, -0.26f), size, 0.3f, Nose);
        foreach (var (i, cord) in Mop.Head.Index())
            Add(model, part, cord.Outline(), new(0, 0, i % 2 == 0 ? -0.2f : 0), size, 1, i % 2 == 0 ? Violet : DarkViolet);
    }

    // Adds an upright shape. Its front has the full colour, because the light of the menu does not reach it.
    private static void Add(MenuModel model, SceneObject part, string outline, Vector3 place, float size, float depth, string color)
    {
        part.Board(outline, place, size, size, depth, model.Paint(color));
        part.Board(outline, place - new Vector3(0, 0, depth / 2), size, size, 0.01f, model.Paint(color, Shaders.Unlit));
    }
}
