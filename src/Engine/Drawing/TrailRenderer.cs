/*
 * Records where an object has been and draws a band through these places, which changes its width
 * and colour with age. `Advance` drops expired points and lets `Follow` add a new one; `Draw`
 * turns the points into a band without changing them. New points go to the end of `points`, so the
 * list is sorted by time, and both the removal and the band depend on this order.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws a strip along the path of a moving object.</summary>
public sealed class TrailRenderer : Renderer
{
    private const float PointDistance = 0.1f;

    private readonly List<Crossing> points = [];
    private Vector3 lastPlace;
    private bool hasBegun;
    /// <summary>
    /// True from the second recorded place on. `DestroysWhenFaded` needs it, so that an object that
    /// has not moved yet is not destroyed when its first point expires.
    /// </summary>
    private bool hasMoved;

    /// <summary>The time in seconds after which a point of the trail disappears; 0 shows no trail.</summary>
    [Authored] public float Lifetime { get; set; } = 1;
    [Authored] public float StartWidth { get; set; } = 0.5f;
    [Authored] public float EndWidth { get; set; }
    [Authored] public Color StartColor { get; set; } = Color.White;
    [Authored] public Color EndColor { get; set; } = Color.White.WithAlpha(0);
    [Authored] public bool IsEmitting { get; set; } = true;
    [Authored] public bool DestroysWhenFaded { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var (min, max) = (Transform.Position, Transform.Position);
            foreach (var point in points) (min, max) = (Vector3.Min(min, point.Place), Vector3.Max(max, point.Place));
            var margin = new Vector3(Math.Max(StartWidth, EndWidth) / 2);
            return Bounds.FromMinMax(min - margin, max + margin);
        }
    }

    internal int PointCount => points.Count;

    private protected override string PlainShader => Shaders.Trail;

    [SceneCallable]
    public void Clear()
    {
        points.Clear();
        hasBegun = hasMoved = false;
    }

    internal override bool Advance()
    {
        if (Index < 0) return false;
        if (Clock.FrameTime == 0) return true;
        // The oldest points come first, so counting stops at the first one that is young enough.
        // With a lifetime of 0, all points go.
        var old = 0;
        while (old < points.Count && Clock.Time - points[old].Time >= Lifetime) old++;
        points.RemoveRange(0, old);
        if (IsEmitting) Follow();
        if (DestroysWhenFaded && hasMoved && points.Count == 0) SceneObject.Destroy();
        return true;
    }

    internal override void Draw(PassBuilder pass)
    {
        if (points.Count == 0 || Lifetime <= 0) return;
        // While emitting, the band gets one more point at the object itself, because the last
        // recorded point may lie almost `PointDistance` behind.
        var count = points.Count + (IsEmitting ? 1 : 0);
        var band = pass.Points(count);
        var way = Transform.Way;
        // Only points recorded at the present time get the object's motion; older ones stand
        // still. Example for the age: 0.5 seconds of a lifetime of 2 give 0.25.
        for (var i = 0; i < points.Count; i++)
            band[i] = At(points[i].Place, (float)(Clock.Time - points[i].Time) / Lifetime) with { Way = points[i].Time == Clock.Time ? way : default };
        if (IsEmitting) band[^1] = At(Transform.Position, 0) with { Way = way };
        Band.Draw(pass, this, band);
    }

    // Removes the old points, so that no long streak joins them to the new position.
    protected override void OnEnable()
    {
        base.OnEnable();
        Clear();
        Painter.AdvanceFromNow(this);
    }

    private void Follow()
    {
        var place = Transform.Position;
        // Example: at 0.04 units per frame in a straight line, every third frame adds a point, at
        // a distance of 0.12.
        if (hasBegun && Vector3.DistanceSquared(place, lastPlace) < PointDistance * PointDistance) return;
        hasMoved |= hasBegun;
        hasBegun = true;
        lastPlace = place;
        if (Lifetime > 0) points.Add(new(place, Clock.Time));
    }

    private Band.Point At(Vector3 place, float age) => new(place, Maths.Lerp(StartWidth, EndWidth, age), Color.Lerp(StartColor, EndColor, age));

    private readonly record struct Crossing(Vector3 Place, double Time);
}
