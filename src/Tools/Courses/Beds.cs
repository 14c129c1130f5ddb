using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Finds free positions beside the path. An object there does not block the path, hardly hides the path, and overlaps no reserved position.</summary>
internal sealed class Beds
{
    private const double Step = 0.05;
    private const float Gap = 0.35f;

    // How many units of ground behind an object are hidden, for each unit of its height. The value is for the top of the screen, where the camera
    // sees the ground at a flat angle.
    private const float HiddenByHeight = 1.5f;

    // The downward angle of the camera in degrees, before the view is rotated.
    private const float CameraPitch = 45;

    private readonly CourseBuilder course;
    private readonly List<(Vector3 Place, float Reach, int Storey)> path = [];
    private readonly List<(Vector3 Place, float Radius, int Storey)> taken = [];

    public Beds(CourseBuilder course)
    {
        this.course = course;
        for (var time = -1.0; time < course.Song.End + 4; time += Step)
            foreach (var way in course.Ways)
            {
                var at = Math.Max(time, 0);
                // Outside their forks, the other roads are identical to the main path.
                if (course.OtherRoads.Contains(way) && !course.Forks.Any(fork => at > fork.Leave && at < fork.End)) continue;
                AddPath(way, at, at);
                foreach (var (jump, _) in way.Jumps)
                    if (CourseWay.EyeAcross(jump, at) is { } eye) AddPath(way, at, eye);
            }

        var (start, end, width) = course.Square;
        var steps = (int)MathF.Ceiling(Vector3.Distance(start, end) / width * 2);
        for (var i = 0; i <= steps; i++) Take(Vector3.Lerp(start, end, (float)i / steps), width * 0.72f, 0);

        void AddPath(CourseWay way, double at, double eye) =>
            course.SeenFrom(eye,
                () => path.Add((way.At(at) with { Y = course.FloorAt(at).Height },
                    (way != course.GemWay ? course.FloorAt(at).Width : 1.8f) / 2, course.StoreyAt(at))));
    }

    /// <summary>
    /// Tries positions on the ground beside the path, from near to far, and reserves the first free one for an object with this radius and height.
    /// Returns null if none is free.
    /// </summary>
    public Spot? Find(double time, bool isLeft, float radius, float height, float nearest = 0.4f, float farthest = 9)
    {
        for (var away = nearest + radius; away <= farthest; away += 0.5f)
            for (var i = 0; i < 5; i++)
            {
                var spot = course.OnSlope(course.OnGround(time, isLeft, away).Moved(0, (i + 1) / 2 * (i % 2 == 0 ? -1.1f : 1.1f)));
                if (!IsFree(spot.Place, radius, height, time)) continue;
                Take(spot.Place, radius, time);
                return spot;
            }

        return null;
    }

    public void Take(Vector3 place, float radius, double time) => taken.Add((place, radius, course.StoreyAt(time)));

    /// <param name="time">The time at which the line passes the position.</param>
    public bool IsFree(Vector3 place, float radius, float height, double time)
    {
        var (storey, ahead) = (course.StoreyAt(time), course.Way.IsBack(time) ? -1 : 1);
        // The angles of the view, and how many units of ground an object hides for each unit of its height.
        var view = course.UsesCameraView ? course.ViewAt(time) : default;
        var (sin, cos) = MathF.SinCos(view.Y * Maths.Radians);
        var shade = course.UsesCameraView ? 0.8f / MathF.Tan((CameraPitch + view.X) * Maths.Radians) : HiddenByHeight;
        foreach (var other in taken)
            if (other.Storey == storey && MathF.Abs(other.Place.Z - place.Z) < 20 && Flat(other.Place - place) < other.Radius + radius) return false;
        foreach (var (point, reach, level) in path)
        {
            if (level != storey) continue;
            var way = (point - place) * ahead;
            if (MathF.Abs(way.Z) > 40) continue;
            if (Flat(way) < reach + radius + Gap) return false;
            way = new(way.X * cos - way.Z * sin, way.Y, way.X * sin + way.Z * cos);
            var hidden = (place.Y + height - point.Y) * shade;
            if (hidden > 0 && way.Z > 0 && way.Z < hidden + radius && MathF.Abs(way.X) < radius + reach) return false;
        }

        return true;
    }

    private static float Flat(Vector3 way) => MathF.Sqrt(way.X * way.X + way.Z * way.Z);
}
