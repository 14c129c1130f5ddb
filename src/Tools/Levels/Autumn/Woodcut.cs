using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat shapes with carved grooves, as in a woodcut.</summary>
internal static class Woodcut
{
    /// <summary>Returns the outline of a groove that is narrow at both ends. `bend` moves its middle to the left of its direction.</summary>
    public static string Groove(Vector2 from, Vector2 to, float width, float bend = 0)
    {
        var way = to - from;
        var middle = (from + to) / 2 + bend * Vector2.Normalize(new(-way.Y, way.X));
        return Ink.Stroke(Ink.Round(new(from, 0.03f), new(middle, width), new(to, 0.03f)));
    }

    /// <summary>Adds a row of grooves. The first and the last one are given, and the others lie evenly between them.</summary>
    public static void Carve(this SceneObject part, int layer, Material paint, int count, (Vector2 From, Vector2 To) first, (Vector2 From, Vector2 To) last,
        float width, float bend = 0)
    {
        for (var i = 0; i < count; i++)
        {
            var share = i / (count - 1f);
            part.Draw(layer, paint, Groove(Vector2.Lerp(first.From, last.From, share), Vector2.Lerp(first.To, last.To, share), width, bend));
        }
    }

    /// <summary>Adds a line through some points. The z value of a point is the width there.</summary>
    public static void Thread(this SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector3> points) =>
        part.Draw(layer, paint, Ink.Stroke(Curve(points)));
}
