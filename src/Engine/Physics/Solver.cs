using System.Numerics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>Lets loose bodies bounce, slide and come to rest: pushes them apart where they touch until all touches agree.</summary>
internal sealed class Solver
{
    private const int Rounds = 8;
    private const float Grip = 0.6f;
    private const float Bounce = 0.35f;
    private const float LeastBounce = 1;

    // Overlap that is left alone, so that resting things stay in touch.
    private const float Slop = 0.005f;
    private const float Correction = 0.2f;
    private const float FastestCorrection = 3;
    private const float Near = 0.02f;

    private readonly List<Touchpoint> touchpoints = [];
    private readonly List<Part> parts = [];

    /// <summary>Takes in all that the body touches or may reach in this step.</summary>
    public void Add(Body body)
    {
        Span<Manifold.Point> points = stackalloc Manifold.Point[Manifold.MostPoints];
        body.IsPressed = false;
        Space.Find(body.Extent.Grown(body.Reach + Near), body, parts);
        foreach (var own in body.Colliders)
        {
            var near = own.Extent.Grown(body.Reach + Near);
            foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts))
            {
                if (Touches.Between(own, part.Collider) != Meeting.Solid) continue;
                var other = part.Collider.Carrier is { IsLoose: true } carrier ? carrier : null;
                var limit = body.Reach + (other is not null ? other.Reach : 0) + Near;
                if (!part.Extent.Touches(near.Grown(limit - body.Reach))) continue;
                var count = Manifold.Find(own.Shape, part.Shape, limit, 0, points, out var normal);
                if (count == 0) continue;
                body.IsPressed = true;
                if (other is not null) other.IsPressed = true;
                foreach (var point in points[..count]) Add(body.Momentum, other is not null ? other.Momentum : Momentum.Fixed, normal, point);
            }
        }
    }

    /// <summary>Changes the velocities so that nothing goes through anything in this step.</summary>
    public void Push(float step)
    {
        for (var round = 0; round < Rounds; round++) Push(step, isParting: true);
    }

    /// <summary>After the step: takes back the speed that was only there to part overlaps, and bounces.</summary>
    public void Settle(float step)
    {
        for (var round = 0; round < Rounds / 2; round++) Push(step, isParting: false);
        foreach (ref var touch in CollectionsMarshal.AsSpan(touchpoints))
        {
            if (touch.Pressure <= 0 || touch.Approach > -LeastBounce) continue;
            var missing = -touch.Approach * Bounce - touch.Speed();
            if (missing > 0) touch.Push(touch.Normal * (missing / touch.Yield(touch.Normal)));
        }

        touchpoints.Clear();
    }

    private void Add(Momentum one, Momentum other, Vector3 normal, Manifold.Point point)
    {
        var touch = new Touchpoint(one, other, normal, point);
        touch.Approach = touch.Speed();
        touchpoints.Add(touch);
    }

    private void Push(float step, bool isParting)
    {
        foreach (ref var touch in CollectionsMarshal.AsSpan(touchpoints))
        {
            var wanted = touch.Gap > 0 ? -touch.Gap / step
                : isParting ? Math.Clamp(-(touch.Gap + Slop) * Correction / step, 0, FastestCorrection)
                : 0;
            var pressure = Math.Max(touch.Pressure + (wanted - touch.Speed()) / touch.Yield(touch.Normal), 0);
            touch.Push(touch.Normal * (pressure - touch.Pressure));
            touch.Pressure = pressure;

            var slide = touch.Slide();
            var speed = slide.Length();
            if (speed < 1e-5f) continue;
            var friction = touch.Friction - slide / touch.Yield(slide / speed);
            var most = Grip * touch.Pressure;
            if (friction.Length() > most) friction *= most / friction.Length();
            touch.Push(friction - touch.Friction);
            touch.Friction = friction;
        }
    }

    private struct Touchpoint(Momentum one, Momentum other, Vector3 normal, Manifold.Point point)
    {
        public readonly Vector3 Normal = normal;
        public readonly float Gap = point.Gap;
        public float Approach;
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
