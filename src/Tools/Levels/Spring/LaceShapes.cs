using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Strips, loops and bows of the white lace.</summary>
internal static class LaceShapes
{
    /// <summary>Corners of a loop on the right side of a knot, 8 units wide.</summary>
    public static readonly (float X, float Y)[] Loop =
        [(0.3f, 0.9f), (1.8f, 3), (4.2f, 4.5f), (6.4f, 4.2f), (7.4f, 2.2f), (6.6f, -0.4f), (4.5f, -1.9f), (2.1f, -1.9f), (0.3f, -0.9f)];

    /// <summary>Adds a loop on one side of a knot.</summary>
    public static void AddLoop(this SceneObject part, int layer, SpringPaints paints, int side) =>
        part.AddLace(layer, paints, [.. Loop.Select(corner => new Vector3(corner.X * side, corner.Y, 1.5f))]);

    /// <summary>Adds a strip of lace along a curve. The z values of `spine` are widths.</summary>
    public static void AddLace(this SceneObject part, int layer, SpringPaints paints, params ReadOnlySpan<Vector3> spine) =>
        part.DrawCurved(layer, paints.Lace, Ink.Stroke(spine.Length > 2 ? Curve(spine) : spine));

    /// <summary>Adds a strip of lace with a dark tip at its end. It covers two layers.</summary>
    public static void AddEnd(this SceneObject part, int layer, SpringPaints paints, params ReadOnlySpan<Vector3> spine)
    {
        part.AddLace(layer, paints, spine);
        var (end, way) = (spine[^1], Vector3.Normalize((spine[^1] - spine[^2]) with { Z = 0 }));
        part.Draw(layer + 1, paints.Ink, Ink.Stroke(end - 0.1f * end.Z * way, end + 1.5f * end.Z * way));
    }

    /// <summary>Adds a loose end of the lace that rises from the origin like a snake, 9 units high. It covers two layers.</summary>
    public static void AddSnake(this SceneObject part, int layer, SpringPaints paints) => part.AddEnd(layer, paints, new(0, 0, 0.9f), new(-2, 0.6f, 0.9f),
        new(-3.9f, 2.2f, 0.9f), new(-3.4f, 4.2f, 0.9f), new(-1.4f, 5.2f, 0.9f), new(-0.8f, 6.8f, 0.9f), new(-2.2f, 8, 0.9f), new(-4, 7.4f, 0.9f));

    /// <summary>Adds the visible half of a lace around a round body. It begins at the left edge of the body, and its y axis points to the right edge.</summary>
    public static void AddWinding(this SceneObject part, int layer, SpringPaints paints, float width)
    {
        const int steps = 32;
        const float half = 0.78f, rise = 0.3f, sag = 0.8f;
        Vector2[] middle = [.. Enumerable.Range(0, steps + 1).Select(static i => MathF.SinCos(MathF.PI * ((float)i / steps - 0.5f)))
            .Select(at => new Vector2(sag * at.Cos - rise * at.Sin, width / 2 * (1 + at.Sin)))];
        part.Draw(layer, paints.Page, Band(half + 0.14f));
        part.Draw(layer + 1, paints.Lace, Band(half));

        string Band(float reach) =>
            Ink.Shape([.. middle.Select(at => at - new Vector2(reach, 0)), .. middle.Reverse().Select(at => at + new Vector2(reach, 0))]);
    }

    /// <summary>Returns the outline of one side of a bow without holes, 8 units wide.</summary>
    public static string SmallLoop(int side) => Blob(side, (0, 0.8f), (3.4f, 3.6f), (7, 4), (8, 0), (7, -4), (3.4f, -3.4f), (0, -0.8f));

    /// <summary>Adds a bow without holes, 16 units wide. It covers two layers.</summary>
    public static void AddSmallBow(this SceneObject part, int layer, SpringPaints paints)
    {
        foreach (var side in Pages.Sides) part.DrawCurved(layer, paints.Lace, SmallLoop(side));
        part.DrawCurved(layer + 1, paints.Boot, Oval(0, 0, 2, 2.6f));
    }
}
