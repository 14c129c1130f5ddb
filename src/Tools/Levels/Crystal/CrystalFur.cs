using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The fur of the cat: tufts at the edges of flat shapes, as if scissors had cut them, and a few marks that show where the fur grows.</summary>
internal static class CrystalFur
{
    // The lengths of the hairs of a tuft.
    private static readonly float[] Lengths = [0.6f, 1, 0.85f, 0.5f];

    // A hair that grows upwards and leans to the right.
    private static readonly Vector2[] Hair = [.. Smooth(new(-0.5f, -0.6f), new(0.1f, 0.4f), new(1.1f, 0.8f)),
        .. Smooth(new(1.1f, 0.8f), new(0.5f, 0.2f), new(0.4f, -0.6f))[1..]];

    private static readonly string Mark = Ink.Stroke(Curve(new(-0.1f, -1, 0.02f), new(0.04f, 0, 0.2f), new(-0.1f, 1, 0.02f)));

    /// <summary>
    /// Adds tufts to an edge. They grow to the left of the edge's direction and lean forwards. If `size` is negative, they grow to the right. Each of the
    /// `places` is the part of the edge that lies before a tuft, from 0 to 1.
    /// </summary>
    public static void AddTufts(this SceneObject part, int layer, Material paint, Vector3[] edge, float size, params float[] places) =>
        part.DrawAll(layer, paint, places.SelectMany(place => Tuft(edge[(int)(place * (edge.Length - 1))..], size)).Select(Ink.Shape));

    /// <summary>Returns the left edge of a stroke, or the right one if `side` is -1. The z value of a point of `spine` is the stroke's width there.</summary>
    public static Vector3[] Beside(Vector3[] spine, int side) => [.. spine.Skip(1).Select((place, i) => place + side * place.Z / 2 * Aside(place - spine[i]))];

    /// <summary>Adds groups of three short strokes. `Turn` is the rotation of a group in degrees; at 0, its strokes are upright.</summary>
    public static void AddMarks(this SceneObject part, int layer, Material paint, params ReadOnlySpan<(float X, float Y, float Turn)> groups)
    {
        const float apart = 0.55f;
        foreach (var (x, y, turn) in groups)
            for (var i = -1; i <= 1; i++)
            {
                var (sin, cos) = MathF.SinCos(turn * Maths.Radians);
                part.DrawAt(layer, paint, Mark, new(x + apart * i * cos, y + apart * i * sin), i == 0 ? 1 : 0.7f, turn);
            }
    }

    private static IEnumerable<IEnumerable<Vector2>> Tuft(Vector3[] edge, float size)
    {
        var (thick, far, hairs) = (MathF.Abs(size), 0f, 0);
        for (var i = 1; i < edge.Length && hairs < Lengths.Length; i++)
        {
            var way = edge[i] - edge[i - 1];
            var (along, aside) = (new Vector2(way.X, way.Y), Aside(way));
            far += along.Length();
            if (far < 0.6f * thick * (hairs + 1)) continue;
            var high = size * Lengths[hairs++];
            var root = new Vector2(edge[i].X, edge[i].Y);
            yield return Hair.Select(corner => root + corner.X * thick * Vector2.Normalize(along) + corner.Y * high * new Vector2(aside.X, aside.Y)).ToArray();
        }
    }

    // Returns the direction to the left of a way.
    private static Vector3 Aside(Vector3 way)
    {
        var along = Vector2.Normalize(new(way.X, way.Y));
        return new(-along.Y, along.X, 0);
    }
}
