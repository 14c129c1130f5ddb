using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The camera angles along a course, and a horizon that follows them: the lower the camera, the higher the end of the land.</summary>
/// <param name="seconds">Seconds in which the camera moves to a view that has no duration of its own.</param>
/// <param name="all">All views: angles around the line in degrees, and distance as a multiple of the default. The first view applies at the
/// start.</param>
internal sealed class Views(float seconds, params View[] all)
{
    // The default camera: its distance from its target, its downward angle in degrees, and its height above the target.
    private const float EyeDistance = 24, EyeAngle = 45, EyeHeight = 17;

    public void Set(CourseBuilder course)
    {
        (course.View, course.Zoom) = (all[0].Angles, all[0].Distance);
        foreach (var view in all.Skip(1)) course.Turn(view.Time, view.Angles, view.Seconds ?? seconds, view.Distance);
    }

    /// <summary>
    /// Puts an object on a free position on one side of the path. Omits the object if that side has no free position, or if the object would hide the
    /// path in the view at `time`.
    /// </summary>
    public void PutClear(CourseBuilder course, SceneObject thing, double time, bool isLeft, float radius, float height, float nearest, float farthest)
    {
        if (course.FindRoom(time, isLeft, radius, height, nearest, farthest) is { } spot && !Hides(course, spot, radius, height)) course.Put(thing, spot);
    }

    /// <summary>Adds a part to the backdrop, for objects at the end of the land. The part moves up and down with the horizon.</summary>
    public SceneObject Horizon(SceneObject backdrop)
    {
        var first = LandEnd(all[0].Angles, all[0].Distance);
        var horizon = backdrop.Part("Horizon", new(0, first, 0));
        foreach (var view in all.Skip(1)) horizon.Floats(view.Time, view.Seconds ?? seconds, 1, new(0, LandEnd(view.Angles, view.Distance) - first, 0));
        return horizon;
    }

    /// <summary>Returns how much higher the end of the land appears in this view than in the default view, in world units.</summary>
    public static float LandEnd(Vector3 angles, float distance) => EyeHeight - EyeDistance * distance * MathF.Sin((EyeAngle + angles.X) * Maths.Radians);

    /// <summary>Adds a part that turns sideways with the views, so that the camera sees the same side of the part in each view.</summary>
    public SceneObject Ring(SceneObject horizon)
    {
        var ring = horizon.Part("Ring", default, new(0, all[0].Angles.Y, 0));
        foreach (var (before, view) in all.Zip(all.Skip(1)))
            if (view.Angles.Y != before.Angles.Y) ring.Ticks(view.Time, view.Seconds ?? seconds, 1, new(0, view.Angles.Y - before.Angles.Y, 0), Ease.InOutSine);
        return ring;
    }

    private bool Hides(CourseBuilder course, Spot spot, float radius, float height)
    {
        var angles = all.Last(view => view.Time <= Math.Max(spot.Time, 0)).Angles * Maths.Radians;
        var ((sin, cos), hidden) = (MathF.SinCos(angles.Y), (height - course.Depth) / MathF.Tan(EyeAngle * Maths.Radians + angles.X));
        return course.Beats(spot.Time - 4, spot.Time + 6, 0.25).Any(time =>
        {
            var way = course.Way.At(Math.Clamp(time, 0, course.Song.End)) - spot.Place;
            var (ahead, aside) = (way.X * sin + way.Z * cos, way.X * cos - way.Z * sin);
            return ahead > 0 && ahead < hidden && MathF.Abs(aside) < radius + 1.6f;
        });
    }
}
