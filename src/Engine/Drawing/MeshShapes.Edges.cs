using System.Numerics;

namespace Segno.Engine;

// A solid as somebody would sketch it.
internal sealed partial class MeshShapes
{
    // Cosine of the angle below which two sides look like one.
    private const float Flat = 0.98f;

    /// <summary>Both ends of each edge at which the sides of a solid meet at an angle, or at which there is only one.</summary>
    private static List<Vector3> EdgesOf(Mesh solid)
    {
        var sides = new Dictionary<(Vector3, Vector3), List<Vector3>>();
        for (var i = 0; i < solid.Indices.Length; i += 3)
        {
            Vector3 a = Corner(i), b = Corner(i + 1), c = Corner(i + 2);
            var normal = Vector3.Cross(b - a, c - a);
            // Towards a pole triangles may have no width.
            if (normal.Length() < 1e-7f) continue;
            foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(a, b), (b, c), (c, a)])
            {
                if (!sides.TryGetValue((to, from), out var found) && !sides.TryGetValue((from, to), out found)) sides[(from, to)] = found = [];
                found.Add(Vector3.Normalize(normal));
            }
        }

        return [.. sides.Where(static edge => edge.Value is [_] || Vector3.Dot(edge.Value[0], edge.Value[1]) < Flat)
            .SelectMany(static edge => new[] { edge.Key.Item1, edge.Key.Item2 })];

        // Sharp corners are there once for each side, and not always to the last digit.
        Vector3 Corner(int index)
        {
            var place = solid.Corners[solid.Indices[index]];
            return new(MathF.Round(place.X, 4), MathF.Round(place.Y, 4), MathF.Round(place.Z, 4));
        }
    }
}
