using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the spring level in the menu: a caterpillar looks out of a red rubber boot, and has small boots on its feelers.</summary>
internal static class SpringModel
{
    // The scale of the boot's outlines.
    private const float Size = 0.44f;

    private const string Cream = "#FFF3DC", Dark = "#12372F";

    // Half a circle.
    private static readonly string Lid = Ink.Shape(Enumerable.Range(0, 17).Select(static i => MathF.PI * i / 16)
        .Select(static angle => 0.38f * new Vector2(MathF.Cos(angle), MathF.Sin(angle))));

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#FFC93C", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#E09A22", new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay("#1F5A4C", new(-2.1f, 0, -2), new(1.3f, 0, -2), new(1.3f, 0, -0.9f), new(2.1f, 0, -0.9f));
        var hero = model.Parts.Part("Caterpillar", new(-0.3f, 2.6f, 1), new(0, -45, 0));
        hero.Transform.LocalScale = new(0.82f);
        AddBoot(model, hero, 1, 1.2f);
        var head = hero.Part("Head", new(0, 1.1f, 0));
        Add(model, head, BootedCreature.Head, default, 0.36f, 0.9f, "#D6E874");
        Add(model, head, Ink.Stroke(Ink.Round(new(-1, -1.6f, 0.1f), new(0.3f, -1.9f, 0.26f), new(1.6f, -1.2f, 0.1f))), new(0, 0, -0.48f), 0.36f, 0.06f, Dark);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = head.Part("Eye", new(0.38f * side, 0.22f, -0.48f));
            Add(model, eye, Oval(0, 0, 0.7f, 0.7f), default, 1, 0.06f, Cream);
            Add(model, eye, Oval(0.04f, -0.1f, 0.3f, 0.3f), new(0, 0, -0.06f), 1, 0.06f, Dark);
            Add(model, eye, Lid, new(0, 0.02f, -0.12f), 1, 0.06f, "#549A36");
            var feeler = Ink.Round(new(0.3f * side, 0.8f, 0.12f), new(0.5f * side, 1.3f, 0.12f), new(1.1f * side, 1.5f, 0.12f), new(1.6f * side, 1.2f, 0.12f),
                new(1.7f * side, 0.7f, 0.12f));
            Add(model, head, Ink.Stroke(feeler), default, 1, 0.12f, Dark);
            AddBoot(model, head.Part("Boot", new(1.7f * side, 0.8f, 0)), 0.36f * side, 0.4f);
        }
    }

    // Adds a boot with its rim at the origin. If `scale` is negative, its toe points to the left.
    private static void AddBoot(MenuModel model, SceneObject part, float scale, float depth)
    {
        var size = Size * MathF.Abs(scale);
        var boot = part.Part("Boot", default);
        boot.Transform.LocalScale = new(MathF.Sign(scale), 1, 1);
        Add(model, boot, RubberBoot.Shaft, default, size, depth, "#EA3323");
        foreach (var outline in new[] { RubberBoot.Rim, RubberBoot.Sole }) Add(model, boot, outline, default, size, 1.1f * depth, Cream);
    }

    // Adds an upright shape. Its front has the full colour, because the light of the menu does not reach it.
    private static void Add(MenuModel model, SceneObject part, string outline, Vector3 place, float size, float depth, string color)
    {
        part.Board(outline, place, size, size, depth, model.Paint(color));
        part.Board(outline, place - new Vector3(0, 0, depth / 2), size, size, 0.01f, model.Paint(color, Shaders.Unlit));
    }
}
