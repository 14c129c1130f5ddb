using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The woven white lace: strips and bows.</summary>
internal sealed class Lace(SpringPaints paints)
{
    /// <summary>The heights and widths of the windings of a cocoon, from the bottom to the top.</summary>
    public static readonly (float Y, float Width)[] Windings =
        [(-5.4f, 2.6f), (-4.2f, 4.6f), (-2.8f, 6), (-1.4f, 6.8f), (0, 7.1f), (1.4f, 6.9f), (2.8f, 6.2f), (4.2f, 5), (5.4f, 3.2f)];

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
            part.DrawAll(layer + 3 * i, paints.Fur, Edge(strip, from, to));
            part.DrawAll(layer + 3 * i + 1, paints.Lace, strip.Surface(from - 0.05f, to + 0.05f));
            part.DrawAll(layer + 3 * i + 2, paints.Weave, Weave(strip, from, to));
        }
    }

    /// <summary>Adds a strip with a dark tip at its end. It covers four layers.</summary>
    public void AddEnd(SceneObject part, int layer, params ReadOnlySpan<Vector3> points)
    {
        Add(part, layer, 1, points);
        var end = new Ribbon(points) is var strip ? strip.At(strip.Length) : default;
        part.Draw(layer + 3, paints.Fur, Ink.Stroke(new(end.Place - 0.1f * end.Way, 1.2f * end.Width), new(end.Place + 1.7f * end.Width * end.Way, 0.8f * end.Width)));
    }

    /// <summary>Adds a bow, 16 units wide. It covers four layers.</summary>
    public void AddBow(SceneObject part, int layer)
    {
        foreach (var side in Pages.Sides) AddLoop(part, layer, side);
        part.DrawCurved(layer + 3, paints.Lace, Outlines.Oval(0, 0, 2.4f, 3));
    }

    /// <summary>Adds one half of a bow. It covers three layers.</summary>
    public void AddLoop(SceneObject part, int layer, int side)
    {
        part.DrawCurved(layer, paints.Lace, Loop(side));
        part.DrawAll(layer + 1, paints.Weave, Enumerable.Range(-2, 5).Select(i =>
            Ink.Stroke(new(1.4f * side, 0.36f * i, 0.05f), new(3.6f * side, 0.86f * i, 0.34f), new((6.4f - 0.2f * i * i) * side, 1.24f * i, 0.05f))));
    }

    /// <summary>Adds the visible half of a winding around a thing. Its origin is the middle, and it covers three layers.</summary>
    public void AddWinding(SceneObject part, int layer, float width, float thickness = 1.5f) => Add(part, layer, 1,
        new(-width / 2, 0.5f, 0.5f * thickness), new(-0.46f * width, 0.1f, 0.8f * thickness), new(0, -0.5f, thickness), new(0.46f * width, -0.3f, 0.8f * thickness),
        new(width / 2, 0, 0.5f * thickness));

    /// <summary>Adds a cocoon, 7 units wide and 13 high. It covers thirty layers.</summary>
    public void AddCocoon(SceneObject part, int layer)
    {
        foreach (var (i, (y, width)) in Windings.Index()) AddWinding(part.Part("Winding", new(0, y, 0)), layer + 3 * i, width, 1.9f);
    }

    private static IEnumerable<string> Edge(Ribbon strip, float from, float to)
    {
        const float step = 0.3f, rim = 0.1f;
        for (var at = from; at < to; at += step)
        {
            var (a, b) = (strip.At(at), strip.At(Math.Min(at + step, to)));
            (a, b) = (a with { Width = a.Width + 2 * rim }, b with { Width = b.Width + 2 * rim });
            yield return Ink.Shape([a.Aside(-0.5f), b.Aside(-0.5f), b.Aside(0.5f), a.Aside(0.5f)]);
        }
    }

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
