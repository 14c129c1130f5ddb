using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The shadow of a path on the ground below.</summary>
internal static class PathShadow
{
    /// <param name="corner">Index of a corner. The shadow belongs to the part of the path that ends there.</param>
    /// <param name="shift">Offset from the path to its shadow.</param>
    public static SceneObject Lay(CourseBuilder course, int corner, Vector3 shift, Material shadow)
    {
        var corners = course.Way.Corners;
        var start = course.On(corners[corner - 1]);
        var end = course.On(corners[corner]);
        var width = course.FloorAt(corners[corner - 1]).Width;
        var ahead = Vector3.Normalize(end.Place - start.Place);
        // Each shadow begins where the previous one ends, because two shadows on top of each other would be darker.
        var middle = (start.Place + end.Place + ahead * width) / 2;
        return course.Solid("Plane", start with { Place = middle + shift, Yaw = MathF.Atan2(ahead.X, ahead.Z) * Maths.Degrees },
            new(width, 0.001f, Vector3.Distance(start.Place, end.Place)), shadow);
    }
}
