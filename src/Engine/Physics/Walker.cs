using System.Numerics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>Follows bodies along their ways, notes what they cross, and carries those that are led by hand over the ground.</summary>
internal sealed class Walker(Touches touches)
{
    // Length of way that is looked at as one, and so the highest edge that a led body steps over.
    public const float Stride = 0.25f;

    // Ground that rises under a body takes it along, however far it comes in one long frame.
    private const float Lift = 2;

    // Side by side is not on top of each other.
    private const float Overlap = 0.001f;
    private const float Noise = 1e-4f;

    private readonly List<Part> parts = [];

    public void Follow(Body body, float step)
    {
        var place = Vector3.Zero;
        foreach (var piece in body.Way) place -= piece;
        var isLed = body.IsLed;
        var fall = isLed ? body.Velocity * step : default;

        touches.BeginWay();
        foreach (var piece in body.Way)
        {
            var strides = isLed ? (int)MathF.Ceiling(piece.Length() / Stride) : 1;
            for (var i = 0; i < strides; i++) Go(piece / strides, 0);
        }

        if (isLed)
        {
            var sink = Math.Max(-fall.Y, 0);
            Go(fall + new Vector3(0, sink, 0), sink);
            if (body.Ground is not null && body.Velocity.Y < 0) body.Velocity *= new Vector3(1, 0, 1);
        }
        else if (body.Way.Count == 0)
        {
            Go(default, 0);
        }

        body.Way.Clear();
        if (place.LengthSquared() > Noise * Noise) body.Place(body.Transform.Position + place);

        void Go(Vector3 way, float sink)
        {
            Space.Find(body.Extent.Moved(place).Stretched(way - new Vector3(0, sink, 0)).Grown(Stride), body, parts);
            if (isLed && (body.FrozenPosition & Axes.Y) == 0) way.Y += Rise(body, place + way, sink);
            touches.Cross(body, parts, place, way);
            place += way;
        }
    }

    // How far the body must rise to stand on what lies under it, or how far of the given depth it may sink.
    private float Rise(Body body, Vector3 place, float sink)
    {
        var best = -sink;
        Collider? ground = null;
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts))
        {
            var lift = ReferenceEquals(part.Collider, body.Ground) ? Lift : Stride;
            var rise = float.NegativeInfinity;
            foreach (var own in body.Colliders)
            {
                if (Touches.Between(own, part.Collider) != Meeting.Solid || part.Collider.Carrier is { IsLoose: true }) continue;
                var above = place + new Vector3(0, lift, 0);
                if (!part.Extent.Touches(own.Extent.Moved(above).Stretched(new(0, -lift - sink, 0)))) continue;
                if (!Crossing.Find(own.Shape.Moved(above), part.Shape, -Vector3.UnitY, lift + sink + Overlap, -Overlap, out var crossing)) continue;
                // Too high to step on: a wall. It is reported, but it neither stops nor lifts.
                if (crossing.Enter <= 0)
                {
                    rise = float.NegativeInfinity;
                    break;
                }

                rise = Math.Max(rise, lift + Overlap - crossing.Enter);
            }

            if (rise < best - Noise || float.IsNegativeInfinity(rise)) continue;
            best = Math.Max(best, rise);
            ground = part.Collider;
        }

        if (sink > 0 || ground is not null) body.Ground = ground;
        return MathF.Abs(best) < Noise ? 0 : best;
    }
}
