using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The strokes of a steel engraving. Each one is thick in its middle and thin at its ends, and follows the form that it shades.</summary>
internal static class Engraving
{
    /// <summary>Adds many strokes as one object.</summary>
    public static void Engrave(this SceneObject part, int layer, Material paint, params IEnumerable<Vector2[]> strokes) =>
        part.DrawAll(layer, paint, strokes.Select(static stroke => Ink.Shape(stroke)));

    /// <summary>Returns a stroke along a line through some points.</summary>
    public static Vector2[] Stroke(float width, params Vector2[] spine)
    {
        var (there, back) = (new List<Vector2>(), new List<Vector2>());
        for (var i = 0; i < spine.Length; i++)
        {
            var way = Vector2.Normalize(spine[Math.Min(i + 1, spine.Length - 1)] - spine[Math.Max(i - 1, 0)]);
            var aside = new Vector2(-way.Y, way.X) * width / 2 * MathF.Sin(MathF.PI * i / (spine.Length - 1));
            there.Add(spine[i] + aside);
            if (aside.LengthSquared() > 1e-6f) back.Add(spine[i] - aside);
        }

        back.Reverse();
        return [.. there, .. back];
    }

    /// <summary>Returns a stroke along an arc of an ellipse. The angles are in degrees, anticlockwise from the right.</summary>
    public static Vector2[] Arc(float width, Vector2 middle, Vector2 radius, float from, float to)
    {
        var steps = Math.Clamp((int)(MathF.Abs(to - from) * radius.Length() / 90), 10, 40);
        return Stroke(width, [.. Enumerable.Range(0, steps + 1).Select(i => MathF.SinCos(float.Lerp(from, to, (float)i / steps) * Maths.Radians))
            .Select(at => middle + radius * new Vector2(at.Cos, at.Sin))]);
    }
}
