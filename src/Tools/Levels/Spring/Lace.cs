using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The woven white lace: strips and bows.</summary>
internal sealed class Lace(SpringPaints paints)
{
    /// <summary>Returns the outline of one half of a bow, 8 units wide.</summary>
    public static string Loop(int side) =>
        Outlines.Blob(side, (0, 0.9f), (2.6f, 3), (5.8f, 4.1f), (7.8f, 3.2f), (8, 0.2f), (7.4f, -2.6f), (5.4f, -3.3f), (2.4f, -2.2f), (0, -0.9f));

    /// <summary>Adds a strip along a curve, and draws each piece above the one before it. It covers three layers for each piece.</summary>
    public void Add(SceneObject part, int layer, int pieces, params ReadOnlySpan<Vector3> points)
    {
        var strip = new Ribbon(points);
        var length = strip.Length / pieces;
        for (var i = 0; i < pieces; i++)
        {
            var (from, to) = (i * length, (i + 1) * length);
            part.DrawAll(layer + 3 * i, paints.Violet.Dark, strip.Surface(from, to, rim: 0.1f));
            part.DrawAll(layer + 3 * i + 1, paints.Lace, strip.Surface(from - 0.05f, to + 0.05f));
            part.DrawAll(layer + 3 * i + 2, paints.Weave, Weave(strip, from, to));
        }
    }

    /// <summary>Adds a strip with a dark tip at its end. It covers three layers for each piece, and another one.</summary>
    public void AddEnd(SceneObject part, int layer, int pieces, params ReadOnlySpan<Vector3> points)
    {
        Add(part, layer, pieces, points);
        var strip = new Ribbon(points);
        var (place, way, width) = strip.At(strip.Length);
        part.Draw(layer + 3 * pieces, paints.Violet.Dark, Ink.Stroke(new(place - 0.1f * way, 1.2f * width), new(place + 1.7f * width * way, 0.8f * width)));
    }

    /// <summary>Adds a simple bow for a boot, 16 units wide. It covers two layers.</summary>
    public void AddBow(SceneObject part, int layer)
    {
        foreach (var side in Pages.Sides)
        {
            part.DrawCurved(layer, paints.Lace, Loop(side));
            part.DrawAll(layer + 1, paints.Weave, Folds(side));
        }

        part.DrawCurved(layer + 1, paints.Lace, Outlines.Oval(0, 0, 2.4f, 3));
    }

    /// <summary>Adds a large loop of the lace on one side of a knot, 8 units wide. A thin skin fills it, as in a wing. It covers five layers.</summary>
    public void AddLoop(SceneObject part, int layer, int side)
    {
        part.DrawCurved(layer, paints.Wing, Loop(side));
        part.DrawAll(layer + 1, paints.Weave, Folds(side));
        Add(part, layer + 2, 1, [.. new (float X, float Y)[]
            { (0.2f, 0.4f), (2.6f, 2.5f), (5.6f, 3.6f), (7.3f, 2.8f), (7.5f, 0.2f), (6.9f, -2.3f), (5.2f, -2.8f), (2.5f, -1.8f), (0.2f, -0.4f) }
            .Select(corner => new Vector3(corner.X * side, corner.Y, 1))]);
    }

    private static IEnumerable<string> Folds(int side) => Enumerable.Range(-2, 5).Select(i =>
        Ink.Stroke(new(1.4f * side, 0.36f * i, 0.05f), new(3.6f * side, 0.86f * i, 0.34f), new((6.4f - 0.2f * i * i) * side, 1.24f * i, 0.05f)));

    // Returns slanting marks across a strip.
    private static IEnumerable<string> Weave(Ribbon strip, float from, float to)
    {
        var apart = 0.8f * strip.At(from).Width;
        for (var at = from + apart / 2; at < to - apart / 2; at += apart)
        {
            var (a, b) = (strip.At(at - 0.3f * apart), strip.At(at + 0.3f * apart));
            yield return Ink.Stroke(new(a.Aside(-0.34f), 0.2f * apart), new(b.Aside(0.34f), 0.2f * apart));
        }
    }
}
