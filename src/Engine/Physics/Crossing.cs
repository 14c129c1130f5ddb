using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// The times at which a moving shape begins and stops touching another shape. The movement starts at time 0. At time 1, the shape has moved by the
/// `way` given to <see cref="Find"/>.
/// </summary>
internal struct Crossing
{
    /// <summary>The time at which the shapes begin to touch; 0 or less if they touch from the start.</summary>
    public float Enter;
    public float Exit;

    /// <summary>The direction away from the other shape where the contact begins. Not reliable if the shapes touch from the start.</summary>
    public Vector3 Normal;

    /// <summary>
    /// Finds out when a moving shape touches another one. Shapes with a gap of at most `skin` count as touching. A negative `skin` demands an
    /// overlap.
    /// </summary>
    public static bool Find(in Shape mover, in Shape other, Vector3 way, float length, float skin, out Crossing crossing)
    {
        if (mover.IsBall || other.IsBall) return FindBall(mover, other, way, length, skin, out crossing);
        crossing = new() { Enter = float.NegativeInfinity, Exit = float.PositiveInfinity, Normal = Vector3.UnitY };
        Span<Vector3> axes = stackalloc Vector3[Shape.MaxAxes];
        foreach (var axis in axes[..Shape.Axes(mover, other, axes)])
        {
            var own = mover.Reach(axis);
            var its = other.Reach(axis);
            var place = Vector3.Dot(axis, mover.Center - other.Center);
            // The gap between the shapes along this axis, minus `skin`. `above` is for a moving shape above the other one, and `below` for one below
            // it.
            var above = place + own.Low - its.High - skin;
            var below = its.Low - place - own.High - skin;
            var speed = Vector3.Dot(axis, way);
            if (MathF.Abs(speed) < 1e-7f)
            {
                if (above > 0 || below > 0) return false;
                continue;
            }

            var (enter, exit) = speed > 0 ? (below / speed, -above / speed) : (-above / speed, below / speed);
            if (enter > crossing.Enter)
            {
                crossing.Enter = enter;
                crossing.Normal = speed > 0 ? -axis : axis;
            }

            crossing.Exit = Math.Min(crossing.Exit, exit);
            if (crossing.Enter > crossing.Exit) return false;
        }

        return crossing.Exit >= 0 && crossing.Enter <= length;
    }

    // Finds the contact of a ball with another shape. If they are apart at the start, the search first finds the moment when they are closest. If
    // they do not touch then, they do not touch during the movement.
    private static bool FindBall(in Shape mover, in Shape other, Vector3 way, float length, float skin, out Crossing crossing)
    {
        crossing = new() { Enter = -1, Exit = float.PositiveInfinity, Normal = Vector3.UnitY };
        var (ball, still, run) = mover.IsBall ? (mover, other, way) : (other, mover, -way);
        var speed = run.Length();
        var size = still.Extent;
        var end = speed < 1e-7f
            ? 0
            : Math.Min(length, (Vector3.Distance(ball.Center, still.Center) + Vector3.Distance(size.Min, size.Max) + ball.Radius) / speed);

        var least = 0f;
        if (Gap(0) > 0)
        {
            var until = end;
            for (var i = 0; i < 40; i++)
            {
                var third = (until - least) / 3;
                if (Gap(least + third) > Gap(until - third)) least += third;
                else until -= third;
            }

            if (Gap(least) > 0) return false;
            crossing.Enter = Edge(0, least);
        }

        if (Gap(end) > 0) crossing.Exit = Edge(end, least);
        var center = ball.Center + run * Math.Max(crossing.Enter, 0);
        var normal = center - still.Nearest(center);
        if (normal.LengthSquared() > 0) crossing.Normal = Vector3.Normalize(mover.IsBall ? normal : -normal);
        return true;

        float Gap(float time)
        {
            var center = ball.Center + run * time;
            return Vector3.Distance(center, still.Nearest(center)) - ball.Radius - skin;
        }

        float Edge(float outside, float inside)
        {
            for (var i = 0; i < 24; i++)
            {
                var middle = (outside + inside) / 2;
                if (Gap(middle) > 0) outside = middle;
                else inside = middle;
            }

            return inside;
        }
    }
}
