using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Shapes with parallel edges: tubes and rings, and lids for round things.</summary>
internal static class Bands
{
    /// <summary>Draws a tube with round ends along a curve. The z value of a point is the width there.</summary>
    public static void AddTube(this SceneObject part, int layer, Vector3[] curve, Material paint)
    {
        part.DrawCurved(layer, paint, Ink.Stroke(curve));
        foreach (var end in new[] { curve[0], curve[^1] }) part.DrawCurved(layer, paint, Outlines.Oval(end.X, end.Y, end.Z, end.Z));
    }

    /// <summary>Draws a lid that covers a round shape, as if the shape were a closed eye. It needs 2 layers.</summary>
    public static void AddLid(this SceneObject part, DespacitoPaints paints, int layer, float radius)
    {
        var lid = part.Part("Lid", new(0, radius, 0));
        lid.DrawCurved(layer, paints.Peach, Outlines.Oval(0, -radius, 2 * radius, 2 * radius));
        lid.DrawCurved(layer + 1, paints.Ink, Line(Outlines.Curve(new(-0.82f, -1, 0.06f), new(-0.42f, -1.38f, 0.15f), new(0.42f, -1.38f, 0.15f),
            new(0.82f, -1, 0.06f))));
        foreach (var x in new[] { -0.5f, 0, 0.5f })
            lid.DrawCurved(layer + 1, paints.Ink, Line(new(x, -1.4f, 0.14f), new(1.25f * x, 0.2f * MathF.Abs(x) - 1.72f, 0.1f)));

        string Line(params Vector3[] points) => Ink.Stroke([.. points.Select(point => radius * point)]);
    }

    /// <summary>Draws a ring around the origin. Rings of their own are drawn faster than discs that cover each other.</summary>
    public static void AddRing(this SceneObject part, int layer, Material paint, float inner, float outer)
    {
        const int steps = 40;
        foreach (var side in Pages.Sides) part.DrawCurved(layer, paint, Ink.Shape([.. Arc(outer, side), .. Arc(inner, side).Reverse()]));

        static IEnumerable<Vector2> Arc(float radius, int side) => Enumerable.Range(0, steps + 1).Select(static i => MathF.SinCos(MathF.PI * i / steps))
            .Select(point => radius * new Vector2(side * point.Sin, point.Cos));
    }
}
