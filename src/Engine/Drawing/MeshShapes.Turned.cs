using System.Numerics;

namespace Segno.Engine;

// Solids of revolution, such as pieces of a board game, vases and bells.
internal sealed partial class MeshShapes
{
    // Rotates an outline around the y axis. Each corner is a distance from the axis and a height. The corners are anticlockwise, so
    // they run upwards on the outside.
    private void AddTurned(Vector2[] outline)
    {
        // An edge is smooth if the cosine of the angle between the normals of its two faces is above this.
        const float smooth = 0.74f;
        const int sides = 12;
        for (var i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            if (from.X == 0 && to.X == 0) continue;
            var flat = Across(from, to);
            var (below, above) = (Across(outline[(i + outline.Length - 1) % outline.Length], from), Across(to, outline[(i + 2) % outline.Length]));
            var low = AddHoop(from, from.X > 0 && Vector2.Dot(flat, below) > smooth ? Vector2.Normalize(flat + below) : flat);
            var high = AddHoop(to, to.X > 0 && Vector2.Dot(flat, above) > smooth ? Vector2.Normalize(flat + above) : flat);
            for (var side = 0; side < sides; side++)
            {
                if (to.X > 0) triangles.AddRange([low + side, high + side, high + side + 1]);
                if (from.X > 0) triangles.AddRange([low + side, high + side + 1, low + side + 1]);
            }
        }

        int AddHoop(Vector2 corner, Vector2 normal)
        {
            var first = vertices.Count;
            for (var side = 0; side <= sides; side++)
            {
                var around = Turn((float)side / sides);
                Add(around * corner.X + new Vector3(0, corner.Y, 0), around * normal.X + new Vector3(0, normal.Y, 0), new((float)side / sides, corner.Y));
            }

            return first;
        }

        static Vector2 Across(Vector2 from, Vector2 to) => Vector2.Normalize(new(to.Y - from.Y, from.X - to.X));
    }
}
