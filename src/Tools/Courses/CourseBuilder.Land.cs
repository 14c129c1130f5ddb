using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The ground below the path, and the free positions on it.
public sealed partial class CourseBuilder
{
    // `PutFree` adds shadows only to objects that are higher than this value, in world units.
    private const float MinShadow = 1;

    private readonly List<(double From, double To)> gorges = [];
    private Beds? beds;
    private Material? shadow;

    /// <summary>The distance from the path down to the ground, in world units.</summary>
    public float Depth { get; set; } = 2.4f;

    /// <summary>
    /// The distance from the path down to the ground on which the objects of backdrops stand. Used only if it is larger than <see cref="Depth"/>.
    /// </summary>
    public float Foot { get; set; }

    /// <summary>How much darker the scenery is at the lower edge of the screen, 0 to 1. This makes the path ahead stand out.</summary>
    public float Recess { get; set; } = 0.3f;

    /// <summary>Whether the ground is water. If so, <see cref="PutFree"/> adds no shadows to objects.</summary>
    public bool IsWater { get; set; }

    /// <summary>The material of the ground below the path. The rules check that the path contrasts with it.</summary>
    public Material? Ground { get; set; }

    // Created on first use, because the search for free positions needs the finished floor.
    private Beds Beds
    {
        get
        {
            if (beds is null) WidenFinish();
            return beds ??= new(this);
        }
    }

    /// <summary>
    /// Leaves a hole in the ground, across its whole width, between the depths that the line reaches at two times. Call this before <see cref="Land"/>. The
    /// level itself builds the walls and the bottom. No shadows, patterns and free positions lie there.
    /// </summary>
    public void Gorge(double from, double to) => gorges.Add((from, to));

    /// <summary>Returns whether a depth in world units lies in a gorge, or nearer to it than `room`.</summary>
    internal bool IsInGorge(float depth, float room = 0) =>
        gorges.Exists(gorge => depth > Way.At(gorge.From).Z - room && depth < Way.At(gorge.To).Z + room);

    /// <summary>
    /// Lays the ground, which follows the height of the path. `shadow` is the material of the shadows on the ground; null for no shadows.
    /// </summary>
    public void Land(Material ground, Material? shadow = null)
    {
        const double before = 8, behind = 16;
        Ground = ground;
        double[] steps = [-before, .. Steps.Skip(1).Select(static step => step.From), Song.End + behind];
        for (var i = 1; i < steps.Length; i++)
        {
            var slope = floor.Slopes.FirstOrDefault(slope => slope.To == steps[i]);
            var (start, end) = (steps[i - 1], slope?.From ?? steps[i]);
            // The height of the path can change in a gorge.
            foreach (var (from, to) in gorges.Where(gorge => gorge.From < end && gorge.To > start).OrderBy(static gorge => gorge.From))
            {
                if (from > start) LayFlat(start, from);
                start = to;
            }

            if (start < end) LayFlat(start, end);
            if (slope is not null) LaySlope(slope);
        }

        if (shadow is not null) LayShadows(shadow);

        void LayFlat(double start, double end)
        {
            var (from, to) = (CourseWay.Ahead(start), CourseWay.Ahead(end));
            var spot = On(Math.Max(start, 0) + 0.01).Straight;
            Solid("Plane", spot with { Place = new(spot.Place.X, FloorAt(spot.Time).Height - Depth, (from + to) / 2) }, new(400, 0.001f, to - from), ground);
        }

        void LaySlope(Slope slope)
        {
            const double length = 0.8;
            var count = (int)Math.Ceiling((slope.To - slope.From) / length);
            for (var i = 0; i < count; i++)
            {
                var (start, end) = (double.Lerp(slope.From, slope.To, (double)i / count), double.Lerp(slope.From, slope.To, (i + 1.0) / count));
                var (top, fall, ahead) = (slope.HeightAt(start), slope.HeightAt(start) - slope.HeightAt(end), CourseWay.Ahead(end - start));
                var spot = On(start).Straight;
                var piece = Solid("Plane", spot with { Place = new(spot.Place.X, top - fall / 2 - Depth, CourseWay.Ahead((start + end) / 2)) },
                    new(400, 0.001f, new Vector2(ahead, fall).Length() + 0.02f), ground);
                piece.Transform.LocalEulerAngles = new(MathF.Atan2(fall, ahead) * Maths.Degrees, 0, 0);
            }
        }
    }

    /// <summary>
    /// Puts an object on a free position beside the path, if possible on the given side. Returns false and omits the object if no free position is
    /// found.
    /// </summary>
    /// <param name="radius">The radius of the object in world units. If it is 0, the radius and the height are measured.</param>
    public bool PutFree(SceneObject thing, double time, bool isLeft, float radius = 0, float height = 0, float nearest = 0.4f, float farthest = 9)
    {
        if (radius == 0) (radius, height) = Measure(thing);
        var spot = FindRoom(time, isLeft, radius, height, nearest, farthest) ?? FindRoom(time, !isLeft, radius, height, nearest, farthest);
        if (spot is not { } free || IsInGorge(free.Place.Z, radius)) return false;
        if (shadow is not null && !IsWater && height > MinShadow) thing.Casts(0.8f * radius, 0.7f * height, shadow);
        things.Add(thing);
        Place(thing, free, PartOfStorey(time));
        return true;
    }

    private void LayShadows(Material shadow)
    {
        this.shadow = shadow;
        var corners = Way.Corners;
        for (var i = 1; i < corners.Count; i++)
        {
            var (from, to) = (corners[i - 1], corners[i]);
            if (floor.Slopes.FirstOrDefault(slope => slope.From < to && slope.To > from) is { } slope)
            {
                if (slope.From > from) Shade(from, slope.From);
                if (slope.To < to) Shade(slope.To, to);
                continue;
            }

            SeenFrom(from, () => Shade(from, to));
            foreach (var (time, _) in Way.Jumps)
                if (CourseWay.EyeAcross(time, from) is { } eye) SeenFrom(eye, () => Shade(from, to));
        }

        foreach (var (start, end, _) in Branches())
        {
            var width = FloorAt(start.Time).Width;
            Solid("Plane", Shadowed(start with { Place = (start.Place + end.Place) / 2 }),
                new(width, 0.001f, Vector3.Distance(start.Place, end.Place) + width), shadow);
        }

        void Shade(double from, double to)
        {
            var middle = (from + to) / 2;
            // A shadow would betray a path that comes later.
            if (IsInGorge(Way.At(middle).Z) || FloorAt(middle).Lead is not null) return;
            var width = FloorAt(middle).Width;
            Solid("Plane", Shadowed(On(middle) with { Time = from }), new(width, 0.001f, (float)(to - from) * Hero.SPEED + width), shadow);
        }

        Spot Shadowed(Spot path) => path.Moved(-0.48f * Depth, 0.69f * Depth).Up(-Depth + 0.06f);
    }

    private static (float Radius, float Height) Measure(SceneObject thing)
    {
        Bounds[] parts = [.. thing.FindAll<MeshRenderer>(includeInactive: true).Select(static part => part.Bounds)];
        return (parts.Max(static part => Vector3.Max(Vector3.Abs(part.Min), Vector3.Abs(part.Max)) is var far ? Math.Max(far.X, far.Z) : 0),
            parts.Max(static part => part.Max.Y));
    }

    /// <summary>
    /// Reserves a free position on one side of the path and returns it. Returns null if none is found. An object of this size does not block the path
    /// there.
    /// </summary>
    public Spot? FindRoom(double time, bool isLeft, float radius, float height, float nearest = 0.4f, float farthest = 9) =>
        Beds.Find(time, isLeft, radius, height, nearest, farthest);

    /// <summary>Reserves a position if it is free, and returns whether it was.</summary>
    /// <param name="time">The time at which the line passes the position.</param>
    public bool TryTake(Vector3 place, float radius, float height, double time = 0)
    {
        if (!Beds.IsFree(place, radius, height, time)) return false;
        Beds.Take(place, radius, time);
        return true;
    }

    /// <summary>Reserves a circle on the ground, even if it is occupied or the path crosses it.</summary>
    public void KeepFree(Vector3 place, float radius, double time) => Beds.Take(place, radius, time);

    /// <summary>
    /// Returns a position on the ground, `away` units to the side of the path's edge, even if it is occupied. Negative times lie before the start.
    /// </summary>
    public Spot OnGround(double time, bool isLeft, float away) =>
        Side(Math.Max(time, 0), isLeft, away).Straight.Moved(0, CourseWay.Ahead(Math.Min(time, 0))).Up(-Depth);

    /// <summary>Returns a position on the ground relative to the line at `time`, even if it is occupied. `courses --ground` prints such offsets.</summary>
    public Spot OnGround(double time, float right, float ahead)
    {
        var place = On(time).Straight.Moved(right, ahead).Place;
        // The ground there can be higher or lower than below the line.
        var ground = On(place.Z / CourseWay.Ahead(1)).Straight.Up(-Depth);
        return ground with { Place = ground.Place with { X = place.X } };
    }
}
