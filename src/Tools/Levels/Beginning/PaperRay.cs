using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A ray (the fish) folded from paper, seen from above.</summary>
internal static class PaperRay
{
    private const float Thickness = 0.12f;

    /// <param name="from">Time in seconds at which the wings begin to beat. They stop at `to` or soon after.</param>
    public static SceneObject Build(double from, double to, float beat, Material light, Material dark, Material flame)
    {
        var times = 2 * (int)Math.Ceiling((to - from) / beat / 2);
        var ray = new SceneObject("Ray");
        foreach (var side in new[] { 1, -1 })
        {
            // Each wing folds along the back, and its tip folds once more.
            var wing = ray.Part("Wing", default).Sways(from, beat, times, new(0, 0, side * 16));
            Lay(wing, 0, light, new(0, 4), new(4.2f, 0.6f), new(0, -3.6f));
            Lay(wing, 0.02f, dark, new(0, -3.6f), new(4.2f, 0.6f), new(3.3f, -1.6f));
            var tip = wing.Part("Tip", new(side * 3.8f, 0, 0)).Sways(from + beat / 2, beat, times, new(0, 0, side * 22));
            Lay(tip, 0.04f, dark, new(-0.5f, 1.1f), new(3.6f, -2.4f), new(-0.6f, -1.6f));
            Lay(tip, 0.08f, light, new(-0.5f, 1.1f), new(3.6f, -2.4f), new(0.2f, -0.2f));
            // The head has a fin on each side.
            Lay(ray, 0.1f, dark, new(0.2f, 3.4f), new(1.3f, 2.6f), new(1.1f, 5.2f));

            void Lay(SceneObject part, float height, Material paper, params Vector2[] corners) =>
                PaperRay.Lay(part, height, paper, [.. corners.Select(corner => corner with { X = side * corner.X })]);
        }

        Lay(ray, 0.16f, light, [new(0, 4.4f), new(1, 1.6f), new(0, -3.9f), new(-1, 1.6f)]);
        Lay(ray, 0.2f, flame, [new(0, 2.6f), new(0.5f, 1.2f), new(0, -1.6f), new(-0.5f, 1.2f)]);
        var tail = ray.Part("Tail", new(0, 0.05f, -3.4f)).Sways(from, 2 * beat, times / 2, new(0, 14, 0));
        Lay(tail, 0, dark, [new(0.5f, 0.4f), new(0, -8), new(-0.5f, 0.4f)]);
        return ray;
    }

    private static void Lay(SceneObject part, float height, Material paper, Vector2[] corners) =>
        part.Solid("Plate " + Ink.Shape(corners), new(0, height, 0), new(1, Thickness, 1), paper);
}
