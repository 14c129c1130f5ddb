using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Small drawings in chalk, with which somebody has filled the empty paper. Each is coloured in as the line passes.
internal sealed partial class PlayerGudieCourse
{
    // The outlines from -1 to 1. The first point is not repeated at the end.
    private static readonly Vector3[][] Doodles =
    [
        Star(5, 0.45f),
        // A heart.
        Ink.Mirror(new(0, -0.9f, 0), new(0.62f, -0.3f, 0), new(0.95f, 0.28f, 0), new(0.6f, 0.72f, 0), new(0.16f, 0.6f, 0), new(0, 0.34f, 0))[..^1],
        // A fish.
        Ink.Round(new(1, 0, 0), new(0.5f, 0.45f, 0), new(-0.1f, 0.42f, 0), new(-0.55f, 0.08f, 0), new(-1, 0.42f, 0), new(-0.86f, 0, 0), new(-1, -0.42f, 0),
            new(-0.55f, -0.08f, 0), new(-0.1f, -0.42f, 0), new(0.5f, -0.45f, 0), new(0.96f, -0.06f, 0)),
        // A crown.
        [new(-0.8f, -0.6f, 0), new(-1, 0.5f, 0), new(-0.45f, 0, 0), new(0, 0.75f, 0), new(0.45f, 0, 0), new(1, 0.5f, 0), new(0.8f, -0.6f, 0)],
        // A moon.
        Ink.Round(new(0.3f, 0.95f, 0), new(-0.5f, 0.75f, 0), new(-0.85f, 0, 0), new(-0.5f, -0.75f, 0), new(0.3f, -0.95f, 0), new(-0.12f, -0.5f, 0),
            new(-0.25f, 0, 0), new(-0.12f, 0.5f, 0), new(0.24f, 0.9f, 0)),
        // A flower.
        [.. Enumerable.Range(0, 40).Select(static i => At(i / 40f, 0.72f + 0.26f * MathF.Cos(6 * i * MathF.Tau / 40)))],
        // A note.
        Ink.Round(new(0.05f, -0.55f, 0), new(0.05f, 1, 0), new(0.3f, 0.7f, 0), new(0.7f, 0.4f, 0), new(0.6f, 0, 0), new(0.5f, 0.3f, 0), new(0.24f, 0.42f, 0),
            new(0.24f, -0.6f, 0), new(-0.05f, -0.95f, 0), new(-0.5f, -0.9f, 0), new(-0.5f, -0.55f, 0), new(-0.06f, -0.48f, 0)),
    ];

    private static Vector3[] Star(int tips, float inner) =>
        [.. Enumerable.Range(0, 2 * tips).Select(i => At(i / 2f / tips, i % 2 == 0 ? 1 : inner))];

    private static Vector3 At(float turn, float away)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new(away * sin, away * cos, 0);
    }

    private void Doodle()
    {
        Material[] crayons = [paints.Roof, paints.Sun, paints.Water, paints.Leaf, paints.Accent, paints.Wall];
        foreach (var (i, time) in course.Beats(beat, course.Song.End, every: 1).Index())
        {
            if (IsSea(time)) continue;
            var size = 2.1f + 1.1f * Any(i, 21);
            if (course.FindRoom(time, i % 2 == 0, size, 0, 1.2f, 15) is not { } spot) continue;
            var outline = Doodles[i % Doodles.Length];
            var piece = new SceneObject("Doodle");
            var sheet = piece.Part("Sheet", new(0, 0.053f, 0), new(0, 40 * Any(i, 22) - 20, 0));
            // The crayon misses the lines slightly.
            sheet.Part("Crayon", new(0.09f * size, 0, -0.07f * size)).Grows(time, 0.45f)
                .Solid("Plate " + Ink.Shape(outline), default, new(0.94f * size, 0.001f, 1.16f * size), crayons[i % crayons.Length]);
            sheet.Solid("Plate " + Ink.Stroke([.. outline.Select(static point => point with { Z = 0.09f })]), new(0, 0.006f, 0), new(size, 0.001f, 1.24f * size), paints.Doodle);
            course.Put(piece, spot.Straight with { Time = time });
        }
    }
}
