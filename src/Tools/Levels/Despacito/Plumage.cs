using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Feathers: pointed dark strokes in rows. Each row is shifted by half a feather against its neighbours.</summary>
internal static class Plumage
{
    // The length of a feather, its width, and the distances between feathers and between rows, as shares of its size.
    private const float Length = 0.42f, Width = 0.11f, Column = 0.4f, Row = 0.3f;

    // The size of feathers on wide bodies.
    private const float Largest = 4;

    // The width of a feather at some places along it, from the root to the tip.
    private static readonly (float Place, float Wide)[] Profile =
        [(0.5f, 0.2f), (0.44f, 0.58f), (0.3f, 0.9f), (0.1f, 1), (-0.1f, 0.88f), (-0.3f, 0.5f), (-0.5f, 0.02f)];

    /// <summary>Adds feathers along a curve, whose z values are the widths of the body. They point to its start.</summary>
    public static void AddFeathers(this SceneObject part, int layer, Material paint, Vector3[] curve) => part.DrawAll(layer, paint, Along(curve));

    /// <summary>Adds feathers in circles around the origin, whose radii lie between `from` and `to`.</summary>
    /// <param name="aside">The least distance of a feather from the vertical axis.</param>
    public static void AddFeatherRings(this SceneObject part, int layer, Material paint, float size, float from, float to, float aside = 0) =>
        part.DrawAll(layer, paint, Rings(size, from, to, aside));

    /// <summary>Returns the outline of a feather that points against `way`.</summary>
    public static string Feather(Vector2 middle, Vector2 way, float size) => Ink.Stroke([.. Profile.Select(point =>
        new Vector3(middle + size * Length * point.Place * way, size * Width * point.Wide))]);

    // Returns the feathers along a curve.
    private static IEnumerable<string> Along(Vector3[] curve)
    {
        var (row, next, passed) = (0, 0.15f * Math.Min(curve[0].Z, Largest), 0f);
        for (var i = 1; i < curve.Length; i++)
        {
            var way = new Vector2(curve[i].X - curve[i - 1].X, curve[i].Y - curve[i - 1].Y);
            var length = way.Length();
            for (; next <= passed + length; row++)
            {
                var point = Vector3.Lerp(curve[i - 1], curve[i], (next - passed) / length);
                var size = Math.Min(point.Z, Largest);
                foreach (var place in Across(point.Z, size, row % 2))
                    yield return Feather(new Vector2(point.X, point.Y) + place * new Vector2(-way.Y, way.X) / length, way / length, size);
                next += Row * size;
            }

            passed += length;
        }
    }

    // Returns the positions of the feathers of a row across the body.
    private static IEnumerable<float> Across(float width, float size, int shift)
    {
        var most = (int)(width / size / Column) + 1;
        return Enumerable.Range(-most, 2 * most + 1).Select(i => (i + 0.5f * shift) * Column * size)
            .Where(place => MathF.Abs(place) < width / 2 - 0.08f * size);
    }

    private static IEnumerable<string> Rings(float size, float from, float to, float aside)
    {
        for (var (radius, row) = (from, 0); radius <= to; radius += 0.55f * Column * size, row++)
        {
            var count = Math.Max((int)(MathF.Tau * radius / (1.35f * Length * size)), 3);
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f * (row % 2)) / count);
                if (MathF.Abs(radius * cos) >= aside) yield return Feather(radius * new Vector2(cos, sin), new(-sin, cos), size);
            }
        }
    }
}
