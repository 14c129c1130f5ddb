using System.Numerics;

namespace Segno.Engine;

// Shapes that show only the edges of a solid, as in a sketch.
internal sealed partial class MeshShapes
{
    // Two faces count as one flat face if the cosine of the angle between their normals is above this.
    private const float Flat = 0.98f;

    /// <summary>Returns both ends of each edge where two faces meet at an angle, or where a face has no neighbour.</summary>
    private static List<Vector3> EdgesOf(Mesh solid)
    {
        var sides = new Dictionary<(Vector3, Vector3), List<Vector3>>();
        for (var i = 0; i < solid.Indices.Length; i += 3)
        {
            Vector3 a = Corner(i), b = Corner(i + 1), c = Corner(i + 2);
            var normal = Vector3.Cross(b - a, c - a);
            // Skips triangles without an area, which occur at the poles of a ball.
            if (normal.Length() < 1e-7f) continue;
            foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(a, b), (b, c), (c, a)])
            {
                if (!sides.TryGetValue((to, from), out var found) && !sides.TryGetValue((from, to), out found)) sides[(from, to)] = found = [];
                found.Add(Vector3.Normalize(normal));
            }
        }

        return [.. sides.Where(static edge => edge.Value is [_] || Vector3.Dot(edge.Value[0], edge.Value[1]) < Flat)
            .SelectMany(static edge => new[] { edge.Key.Item1, edge.Key.Item2 })];

        // Returns a corner with rounded coordinates. At a sharp corner, each face has its own vertex, and their positions can differ in the last
        // digit.
        Vector3 Corner(int index)
        {
            var place = solid.Corners[solid.Indices[index]];
            return new(MathF.Round(place.X, 4), MathF.Round(place.Y, 4), MathF.Round(place.Z, 4));
        }
    }
}
