using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Slopes on which a vehicle carries the line, with the paths of the vehicle and of the camera.
public sealed partial class CourseBuilder
{
    // The velocity at a time is calculated from the positions this many seconds before and after it.
    private const double Instant = 0.005;

    internal IReadOnlyList<Slope> Slopes => floor.Slopes;

    /// <summary>
    /// Replaces the floor between two times by a slope of height `drop`, on which a vehicle carries the line. Call this before placing any object.
    /// </summary>
    public void Slope(double from, double to, float drop) => floor.Descend(from, to, drop);

    /// <summary>Adds a path through one position for each time. The times also determine the speed along the path.</summary>
    public static BezierPath Trace(SceneObject thing, IReadOnlyList<double> times, Func<double, Vector3> at) => thing.Add<BezierPath>(path =>
    {
        for (var i = 0; i < times.Count; i++)
        {
            // Both handles of a point have the same length, so the shorter interval limits them.
            var room = Math.Min(i > 0 ? times[i] - times[i - 1] : double.MaxValue, i < times.Count - 1 ? times[i + 1] - times[i] : double.MaxValue);
            var pace = (at(times[i] + Instant) - at(times[i] - Instant)) / (float)(2 * Instant);
            path.points.Add(new() { p1 = at(times[i]), h1 = pace * (float)(room / 3), pointTime = (float)times[i] });
        }
    });

    /// <summary>Adds a flat ring that closes around a position. The player has to tap when the ring is closed.</summary>
    public void CloseRing(double tap, Vector3 place, Quaternion slope, Material paint)
    {
        const float notice = 1.2f;
        var ring = Root.Solid("Ripple 40", place + new Vector3(0, 0.1f, 0), new(3, 1, 3), paint);
        ring.Transform.LocalRotation = slope;
        ring.Add<LocalScaleAnimator>(shuts =>
        {
            shuts.TriggerTime = (float)tap - notice;
            shuts.duration = notice;
            shuts.DisableRendB4Anim = true;
            shuts.DisableRendAftAnim = true;
            shuts.ovverideStartValue = true;
            shuts.StartScale = new(9, 1, 9);
            shuts.End = ring.Transform.LocalScale;
            shuts.EndValueType = AnimationEndValueType.NEW;
        });
    }

    /// <summary>
    /// Makes the camera fly along the course by itself. Each view after the first one begins at its time and takes `Seconds` to blend in.
    /// Positions are relative to the middle of the path, which does not turn with each tap.
    /// </summary>
    public BezierCamera Fly(params FlightView[] views)
    {
        const double step = 0.5, before = 2, behind = 5;
        double[] times = [.. Enumerable.Range(0, (int)((Song.End + behind + before) / step) + 1).Select(static i => i * step - before)];
        Func<double, Vector3> eyeAt = time => MiddleAt(time) + Blend(views, time, static view => view.Eye);
        Func<double, Vector3> targetAt = time => MiddleAt(time) + Blend(views, time, static view => view.Target);
        seenAlong = (eyeAt, targetAt);
        var flight = new SceneObject("Flight", Root);
        var (eye, target) = (flight.Part("Eye", default).Transform, flight.Part("Target", default).Transform);
        var way = Trace(flight.Part("Way of the eye", default), times, eyeAt);
        var sight = Trace(flight.Part("Way of the target", default), times, targetAt);
        return flight.Add<BezierCamera>(camera =>
        {
            camera.rotPath = way;
            camera.posPath = sight;
            camera.beizerCameraPos = eye;
            camera.camLookAt = target;
            camera.cameraLookAtSpeed = 12;
        });
    }

    /// <summary>Returns the spot, moved to the height of the ground if it lies on a slope.</summary>
    internal Spot OnSlope(Spot spot)
    {
        var time = spot.Place.Z / CourseWay.Ahead(1);
        return Slopes.Any(slope => time > slope.From && time < slope.To) ? spot with { Place = spot.Place with { Y = FloorAt(time).Height - Depth } } : spot;
    }

    private Vector3 MiddleAt(double time)
    {
        const int reach = 14;
        var (aside, height) = (0f, 0f);
        for (var i = -reach; i <= reach; i++)
        {
            var near = Math.Clamp(time + 0.1 * i, 0, Song.End);
            aside += Way.At(near).X;
            height += FloorAt(Math.Clamp(time + 0.06 * i, 0, Song.End)).Height;
        }

        return new(aside / (2 * reach + 1), height / (2 * reach + 1),
            time < 0 ? CourseWay.Ahead(time) : Way.At(Math.Min(time, Song.End)).Z + CourseWay.Ahead(Math.Max(time - Song.End, 0)));
    }

    private static Vector3 Blend(FlightView[] views, double time, Func<FlightView, Vector3> pick)
    {
        var place = pick(views[0]);
        foreach (var view in views.Skip(1))
        {
            var share = (float)Math.Clamp((time - view.Time) / view.Seconds, 0, 1);
            place = Vector3.Lerp(place, pick(view), share * share * (3 - 2 * share));
        }

        return place;
    }
}

/// <summary>The position and the target of a flying camera, relative to the middle of the path.</summary>
/// <param name="Seconds">The duration of the change from the previous view.</param>
public readonly record struct FlightView(double Time, Vector3 Eye, Vector3 Target, double Seconds = 3);
