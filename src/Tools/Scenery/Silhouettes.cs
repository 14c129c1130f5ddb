using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Makes shadows of solid figures from flat shapes, which are drawn much faster than solid ones.</summary>
internal static class Silhouettes
{
    // The corners of outlines are rounded, so outlines are this many times as large as the shapes.
    private const float Finer = 10;

    private static readonly string Disc = "Sheet " + Ink.Shape(Outlines.Circle(default, Finer));

    /// <summary>Replaces each sphere, cylinder and tube of a figure by a flat shape with the same outline, as seen along the figure's z axis.</summary>
    public static void Flatten(this SceneObject figure)
    {
        foreach (var solid in figure.FindAll<MeshRenderer>(includeInactive: true))
        {
            var kind = solid.Mesh.Name.Split(' ')[0];
            if (kind is not ("Sphere" or "Belt" or "Cylinder" or "Tube")) continue;
            var transform = solid.Transform;
            var way = Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, figure.Transform.LocalToWorld * solid.SceneObject.Parent!.Transform.WorldToLocal));
            var right = Vector3.Normalize(Vector3.UnitX - way.X * way);
            var up = Vector3.Cross(way, right);
            var facing = Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, way.X, way.Y, way.Z, 0, 0, 0, 0, 1));
            var (size, turn) = (transform.LocalScale, transform.LocalRotation);
            if (kind is "Sphere" or "Belt")
            {
                var (half, angle) = Ellipse(Seen(Vector3.UnitX), Seen(Vector3.UnitY), Seen(Vector3.UnitZ));
                solid.Mesh = Mesh.Shape(Disc);
                transform.LocalScale = new(half.X / Finer, 1, half.Y / Finer);
                facing *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle);
            }
            else
            {
                solid.Mesh = Mesh.Shape("Sheet " + Ink.Shape(Around(solid.Mesh.Vertices.Select(corner => Finer * Seen(corner)))));
                transform.LocalScale = new(1 / Finer, 1, 1 / Finer);
            }

            transform.LocalRotation = facing * Maths.FromEuler(new(-90, 0, 0));

            // Returns where a point of the mesh is seen.
            Vector2 Seen(Vector3 point)
            {
                var place = Vector3.Transform(point * size, turn);
                return new(Vector3.Dot(place, right), Vector3.Dot(place, up));
            }
        }
    }

    // Returns half the width and height of the outline of a stretched sphere, and its angle. The parameters are the three diameters.
    private static (Vector2 Half, float Angle) Ellipse(params ReadOnlySpan<Vector2> diameters)
    {
        var (wide, high, mixed) = (0f, 0f, 0f);
        foreach (var way in diameters) (wide, high, mixed) = (wide + way.X * way.X / 4, high + way.Y * way.Y / 4, mixed + way.X * way.Y / 4);
        var (middle, apart) = ((wide + high) / 2, MathF.Sqrt((wide - high) * (wide - high) / 4 + mixed * mixed));
        return (new(MathF.Sqrt(middle + apart), MathF.Sqrt(Math.Max(middle - apart, 0))), MathF.Atan2(2 * mixed, wide - high) / 2);
    }

    // Returns the corners of the smallest convex shape around all points, anticlockwise.
    private static List<Vector2> Around(IEnumerable<Vector2> points)
    {
        Vector2[] sorted = [.. points.OrderBy(static point => point.X).ThenBy(static point => point.Y)];
        var corners = new List<Vector2>();
        foreach (var row in new[] { sorted, [.. sorted.Reverse()] })
        {
            var first = corners.Count;
            foreach (var point in row)
            {
                while (corners.Count > first + 1 && Turn(corners[^2], corners[^1], point) < 0.001f) corners.RemoveAt(corners.Count - 1);
                corners.Add(point);
            }

            corners.RemoveAt(corners.Count - 1);
        }

        return corners;

        static float Turn(Vector2 from, Vector2 over, Vector2 to) => (over.X - from.X) * (to.Y - from.Y) - (over.Y - from.Y) * (to.X - from.X);
    }
}
