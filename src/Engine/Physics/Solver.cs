using System.Numerics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>The contact solver. It applies impulses to touching bodies, so that they bounce, slide and come to rest.</summary>
internal sealed class Solver
{
    private const int Rounds = 8;
    private const float Grip = 0.6f;
    private const float Bounce = 0.35f;
    private const float MinBounce = 1;

    // Overlaps up to this many world units are not corrected.
    private const float Slop = 0.005f;
    private const float Correction = 0.2f;
    private const float FastestCorrection = 3;
    private const float Near = 0.02f;

    // The solver ignores sliding below this speed, in world units a second. Smaller changes of speed do not need another iteration.
    private const float Settled = 1e-4f;

    private readonly List<Touchpoint> touchpoints = [];
    private readonly List<Part> parts = [];

    /// <summary>
    /// Adds the contacts of the body to the solver, including those that it may soon reach. A contact of two bodies is added only once. Adds nothing
    /// if the body is at rest and its neighbours are unchanged.
    /// </summary>
    public void Add(Body body)
    {
        Span<Manifold.Point> points = stackalloc Manifold.Point[Manifold.MaxPoints];
        Space.Find(body.Extent.Grown(2 * body.Reach + Near), body, parts);
        var neighbours = 0L;
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts))
        {
            // For a freely moving neighbour, `change` is only 0 (lying still) or 1. With a count of its movements, two trembling bodies would keep
            // each other awake.
            var change = part.Collider.Carrier is { IsLoose: true } loose ? loose.IsLying ? 0 : 1 : part.Collider.Transform.MoveCount;
            neighbours = neighbours * 31 + part.Collider.Entry + change;
        }

        if (body.IsAtRest && neighbours == body.Neighbours) return;
        if (body.IsAtRest) body.Rouse();
        body.Neighbours = neighbours;
        body.IsPressed = false;
        foreach (var own in body.Colliders)
        {
            foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts))
            {
                if (Touches.Between(own, part.Collider) != ContactKind.Solid) continue;
                var other = part.Collider.Carrier is { IsLoose: true } carrier ? carrier : null;
                if (other is not null && !Touches.Looks(body, part.Collider)) continue;
                // Search as far as the bodies can move in about two steps.
                var limit = 2 * (body.Reach + (other is not null ? other.Reach : 0)) + Near;
                if (!part.Extent.Touches(own.Extent.Grown(limit))) continue;
                var count = Manifold.Find(own.Shape, part.Shape, limit, 0, points, out var normal);
                if (count == 0) continue;
                body.IsPressed = true;
                if (other is not null) other.IsPressed = true;
                foreach (var point in points[..count]) Add(body.Momentum, other is not null ? other.Momentum : Momentum.Fixed, normal, point);
            }
        }
    }

    /// <summary>Changes the velocities to keep bodies from passing through others in this step.</summary>
    public void Push(float step)
    {
        for (var round = 0; round < Rounds && Push(step, isParting: true); round++);
    }

    /// <summary>Runs after the bodies have moved. Removes the extra velocity that separated overlapping bodies, and lets fast bodies bounce.</summary>
    public void Settle(float step)
    {
        for (var round = 0; round < Rounds / 2 && Push(step, isParting: false); round++);
        foreach (ref var touch in CollectionsMarshal.AsSpan(touchpoints))
        {
            if (touch.Pressure <= 0 || touch.Approach > -MinBounce) continue;
            var missing = -touch.Approach * Bounce - touch.Speed();
            if (missing > 0) touch.Push(touch.Normal * (missing / touch.NormalYield));
        }

        touchpoints.Clear();
    }

    private void Add(Momentum one, Momentum other, Vector3 normal, Manifold.Point point)
    {
        var touch = new Touchpoint(one, other, normal, point);
        touch.Approach = touch.Speed();
        touch.NormalYield = touch.Yield(normal);
        touchpoints.Add(touch);
    }

    // Runs one iteration over all contacts. Returns whether the pressure at any contact still changes noticeably.
    private bool Push(float step, bool isParting)
    {
        var hasChanged = false;
        foreach (ref var touch in CollectionsMarshal.AsSpan(touchpoints))
        {
            var wanted = touch.Gap > 0 ? -touch.Gap / step
                : isParting ? Math.Clamp(-(touch.Gap + Slop) * Correction / step, 0, FastestCorrection)
                : 0;
            var pressure = Math.Max(touch.Pressure + (wanted - touch.Speed()) / touch.NormalYield, 0);
            var change = pressure - touch.Pressure;
            hasChanged |= MathF.Abs(change) * touch.NormalYield > Settled;
            touch.Push(touch.Normal * change);
            touch.Pressure = pressure;

            var slide = touch.Slide();
            var speed = slide.Length();
            if (speed < Settled) continue;
            var friction = touch.Friction - slide / touch.Yield(slide / speed);
            var most = Grip * touch.Pressure;
            if (friction.Length() > most) friction *= most / friction.Length();
            touch.Push(friction - touch.Friction);
            touch.Friction = friction;
        }

        return hasChanged;
    }

    private struct Touchpoint(Momentum one, Momentum other, Vector3 normal, Manifold.Point point)
    {
        public readonly Vector3 Normal = normal;
        public readonly float Gap = point.Gap;
        public float Approach;
        public float NormalYield;
        public float Pressure;
        public Vector3 Friction;

        private readonly Vector3 arm = point.Position - one.Center;
        private readonly Vector3 otherArm = point.Position - other.Center;

        public readonly float Speed() => Vector3.Dot(Normal, Difference());

        public readonly Vector3 Slide()
        {
            var speed = Difference();
            return speed - Normal * Vector3.Dot(Normal, speed);
        }

        public readonly float Yield(Vector3 direction) => Math.Max(one.Yield(direction, arm) + other.Yield(direction, otherArm), 1e-6f);

        public readonly void Push(Vector3 impulse)
        {
            one.Push(impulse, arm);
            other.Push(-impulse, otherArm);
        }

        private readonly Vector3 Difference() => one.SpeedAt(arm) - other.SpeedAt(otherArm);
    }
}
