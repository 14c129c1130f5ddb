using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The thick, woven lace: strips, and loops that are wings.</summary>
internal sealed class Lace(SpringPaints paints)
{
    /// <summary>The usual width of the lace.</summary>
    public const float Width = 1;

    /// <summary>Returns the outline of a loop on one side of a knot, 8 units wide.</summary>
    public static string Loop(int side) =>
        Outlines.Blob(side, (0, 0.9f), (2.6f, 3), (5.8f, 4.1f), (7.8f, 3.2f), (8, 0.2f), (7.4f, -2.6f), (5.4f, -3.3f), (2.4f, -2.2f), (0, -0.9f));

    /// <summary>Adds a strip through some points. It covers three layers.</summary>
    public void Add(SceneObject part, int layer, params (float X, float Y)[] points) => AddAll(part, layer, [points]);

    /// <summary>Adds some strips. They cover three layers.</summary>
    public void AddAll(SceneObject part, int layer, IEnumerable<(float X, float Y)[]> strips) =>
        Add(part, layer, [.. strips.Select(static strip => new Ribbon([.. strip.Select(static point => new Vector3(point.X, point.Y, Width))]))]);

    /// <summary>Adds a large loop of the lace on one side of a knot, 8 units wide. A thin skin fills it, as in a wing. It covers five layers.</summary>
    public void AddLoop(SceneObject part, int layer, int side)
    {
        part.DrawCurved(layer, paints.Wing, Loop(side));
        part.DrawAll(layer + 1, paints.Lace, Enumerable.Range(-1, 3).Select(i =>
            Ink.Stroke(new(1.4f * side, 0.4f * i, 0.1f), new(3.6f * side, 1.1f * i, 0.5f), new((6.2f - 0.3f * i * i) * side, 1.7f * i, 0.1f))));
        Add(part, layer + 2, new Ribbon([.. new (float X, float Y)[]
            { (0.2f, 0.4f), (2.6f, 2.5f), (5.6f, 3.6f), (7.3f, 2.8f), (7.5f, 0.2f), (6.9f, -2.3f), (5.2f, -2.8f), (2.5f, -1.8f), (0.2f, -0.4f) }
            .Select(corner => new Vector3(corner.X * side, corner.Y, 1.1f))]));
    }

    private void Add(SceneObject part, int layer, params Ribbon[] strips)
    {
        const float rim = 0.12f;
        part.DrawAll(layer, paints.Weave, strips.SelectMany(static strip => strip.Surface(0, strip.Length, rim).Concat(Ends(strip, rim))));
        part.DrawAll(layer + 1, paints.Lace, strips.SelectMany(static strip => strip.Surface(0, strip.Length).Concat(Ends(strip, 0))));
        part.DrawAll(layer + 2, paints.Weave, strips.SelectMany(Weave));
    }

    // Returns the round ends of a strip.
    private static IEnumerable<string> Ends(Ribbon strip, float rim) => new[] { strip.At(0), strip.At(strip.Length) }
        .Select(end => Outlines.Oval(end.Place.X, end.Place.Y, end.Width + 2 * rim, end.Width + 2 * rim));

    // Returns slanting marks across a strip.
    private static IEnumerable<string> Weave(Ribbon strip)
    {
        const float apart = 1.3f * Width, length = 0.3f * Width, width = 0.16f * Width;
        for (var at = apart / 2; at < strip.Length - apart / 2; at += apart)
            yield return Ink.Stroke(new(strip.At(at - length).Aside(-0.3f), width), new(strip.At(at + length).Aside(0.3f), width));
    }
}
