using System.Globalization;
using System.Numerics;

namespace Segno.Engine;

// Rows of stitches: short thick threads on cloth.
internal sealed partial class MeshShapes
{
    // Adds a round thread between two ends, whose last component is half the thickness. It is thinner at its ends, where it enters the cloth.
    private void AddStitch(Vector4 from, Vector4 to)
    {
        const int sides = 4;
        // Thin threads need fewer corners to look round.
        const float thin = 0.15f;
        (float Share, float Thick)[] rings = from.W < thin ? [(0.12f, 1), (0.88f, 1)] : [(0.05f, 0.7f), (0.18f, 1), (0.82f, 1), (0.95f, 0.7f)];
        var (start, end) = (from.AsVector3(), to.AsVector3());
        var way = Vector3.Normalize(end - start);
        var right = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ));
        var up = Vector3.Cross(right, way);
        var first = vertices.Count;
        foreach (var (share, thick) in rings)
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * side / sides);
                Add(Vector3.Lerp(start, end, share) + float.Lerp(from.W, to.W, share) * thick * (cos * right + sin * up), cos * right + sin * up, default);
            }

        Add(start, -way, default);
        Add(end, way, default);
        var last = (rings.Length - 1) * sides;
        for (var side = 0; side < sides; side++)
        {
            var (low, next) = (first + side, first + (side + 1) % sides);
            for (var ring = 0; ring < last; ring += sides)
                triangles.AddRange([low + ring, low + ring + sides, next + ring, next + ring, low + ring + sides, next + ring + sides]);
            triangles.AddRange([first + last + sides, low, next, first + last + sides + 1, next + last, low + last]);
        }
    }

    // Reads the ends of the stitches. Returns an empty array if the text is invalid, or if a stitch has no length, because it has no direction.
    private static Vector4[] ReadStitches(string text)
    {
        const int most = 4000;
        var numbers = text.Split([' ', ','], 8 * most + 1)
            .Select(static word => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
        if (numbers.Length % 8 != 0 || !numbers.All(float.IsFinite)) return [];
        var ends = numbers.Chunk(4).Select(static end => new Vector4(end)).ToArray();
        return ends.Chunk(2).Any(static stitch => stitch[0].AsVector3() == stitch[1].AsVector3()) ? [] : ends;
    }
}
