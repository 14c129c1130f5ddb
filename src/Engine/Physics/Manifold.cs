using System.Numerics;

namespace Segno.Engine;

/// <summary>Finds the contact manifold of two shapes: the points where they touch, or would touch first if they came closer.</summary>
internal static class Manifold
{
    public const int MaxPoints = 8;

    /// <summary>
    /// Finds the points where two shapes touch or have a gap of at most `limit`. `normal` is the direction that pushes the first shape out of the
    /// second. `step` is the height of the edges onto which the first shape can step. The larger it is, the more likely two boxes get an upward normal.
    /// </summary>
    public static int Find(in Shape one, in Shape other, float limit, float step, Span<Point> points, out Vector3 normal)
    {
        normal = Vector3.UnitY;
        if (other.IsBall && !one.IsBall)
        {
            var found = Find(other, one, limit, 0, points, out normal);
            normal = -normal;
            return found;
        }

        if (one.IsBall)
        {
            var foot = other.Nearest(one.Center);
            var distance = Vector3.Distance(one.Center, foot);
            // If the centre of the ball lies inside the other shape, the normal stays upwards, because it is unknown from which side the ball came.
            if (distance > 1e-5f) normal = (one.Center - foot) / distance;
            points[0] = new(foot, distance - one.Radius);
            return points[0].Gap <= limit ? 1 : 0;
        }

        var isEdge = false;
        var isOwnFace = false;
        var gap = 0f;
        if (other.IsTriangle)
        {
            // Only the front of a triangle pushes a box. Otherwise, a sliding box would catch on the edges between the triangles of a mesh.
            normal = other.Normal(0);
            if (Vector3.Dot(normal, one.Center - other.Center) < 0) return 0;
        }
        else
        {
            Span<Vector3> axes = stackalloc Vector3[Shape.MaxAxes];
            var best = float.NegativeInfinity;
            var count = Shape.Axes(one, other, axes);
            for (var i = 0; i < count; i++)
            {
                var place = Vector3.Dot(axes[i], one.Center - other.Center);
                var axis = place < 0 ? -axes[i] : axes[i];
                var apart = MathF.Abs(place) - one.Reach(axis).High - other.Reach(axis).High;
                if (apart > limit) return 0;
                // Faces are preferred to edges, because their contacts are more stable.
                var score = apart - (i < 6 ? 0 : 0.01f) + (axis.Y > 0.7f ? step : 0);
                if (score <= best) continue;
                (best, gap, normal, isEdge, isOwnFace) = (score, apart, axis, i >= 6, i < 3);
            }
        }

        return isOwnFace ? Clip(one, other, -normal, limit, isEdge, gap, points) : Clip(other, one, normal, limit, isEdge, gap, points);
    }

    // Finds the contact points: the near corners of the face of `guest`, cut to the outline of the face of `holder`. A contact of two edges has only
    // one point.
    private static int Clip(in Shape holder, in Shape guest, Vector3 outward, float limit, bool isEdge, float gap, Span<Point> points)
    {
        Span<Vector3> frame = stackalloc Vector3[Shape.FaceCorners];
        Span<Vector3> face = stackalloc Vector3[MaxPoints];
        Span<Vector3> cut = stackalloc Vector3[MaxPoints];
        frame = frame[..holder.Face(outward, frame)];
        var count = guest.Face(-outward, face);
        var middle = Vector3.Zero;
        foreach (var corner in frame) middle += corner / frame.Length;
        for (var i = 0; i < frame.Length; i++)
        {
            var side = Vector3.Cross(frame[(i + 1) % frame.Length] - frame[i], outward);
            if (Vector3.Dot(side, middle - frame[i]) > 0) side = -side;
            count = Cut(face[..count], side, Vector3.Dot(side, frame[i]), cut);
            var last = face;
            face = cut;
            cut = last;
        }

        var found = 0;
        var sum = Vector3.Zero;
        foreach (var corner in face[..count])
        {
            var distance = Vector3.Dot(corner - frame[0], outward);
            if (distance > limit) continue;
            points[found++] = new(corner, distance);
            sum += corner;
        }

        if (!isEdge || found == 0) return found;
        points[0] = new(sum / found, gap);
        return 1;
    }

    private static int Cut(Span<Vector3> face, Vector3 side, float limit, Span<Vector3> result)
    {
        var count = 0;
        for (var i = 0; i < face.Length; i++)
        {
            var (from, to) = (face[i], face[(i + 1) % face.Length]);
            var (start, end) = (Vector3.Dot(side, from) - limit, Vector3.Dot(side, to) - limit);
            if (start <= 0 && count < result.Length) result[count++] = from;
            if (start * end < 0 && count < result.Length) result[count++] = from + (to - from) * (start / (start - end));
        }

        return count;
    }

    /// <summary>A contact point. Its gap is negative if the shapes overlap there.</summary>
    public readonly record struct Point(Vector3 Position, float Gap);
}
