using System.Numerics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>Follows bodies along their ways, notes what they cross, and carries those that are led by hand over the ground.</summary>
internal sealed class Walker(Touches touches)
{
    // Length of way that is looked at as one, and so the highest edge that a led body steps over.
    public const float Stride = 0.25f;

    // Whoever is further than this after one step has been thrown out of the world: nobody looks closely any more.
    private const int MostStrides = 1000;

    // Ground that rises under a body takes it along, however far it comes in one long frame.
    private const float Lift = 2;

    // Side by side is not on top of each other.
    private const float Overlap = 0.001f;
    private const float Noise = 1e-4f;

    private readonly List<Part> parts = [];

    /// <summary>Goes the body's way once more, now looking, and lets a led body fall for the rest of the step.</summary>
    public void Follow(Body body, float step)
    {
        var isLed = body.IsLed;
        var place = Vector3.Zero;
        foreach (var piece in body.Way) place -= piece;

        // Ground that has risen under the body has taken it along: that is no contact.
        if (isLed) place += Carry(body, place, default, isFall: false);
        touches.BeginWay();
        foreach (var piece in body.Way)
        {
            var strides = isLed ? (int)MathF.Ceiling(Math.Min(piece.Length() / Stride, MostStrides)) : 1;
            for (var i = 0; i < strides; i++) Go(piece / strides, isFall: false);
        }

        if (isLed)
        {
            Go(body.Flight * body.TakeStep(step), isFall: true);
            if (body.Ground is not null && body.Velocity.Y < 0) body.Velocity *= new Vector3(1, 0, 1);
        }
        else if (body.Way.Count == 0)
        {
            Go(default, isFall: false);
        }

        body.Way.Clear();
        if (place.LengthSquared() > Noise * Noise) body.Place(body.Transform.Position + place);

        void Go(Vector3 way, bool isFall)
        {
            way = Carry(body, place, way, isFall);
            touches.Cross(body, parts, place, way);
            place += way;
        }
    }

    /// <summary>Lets a body that is in the air fly on between two steps.</summary>
    public void Glide(Body body, float time)
    {
        if (body.IsLoose && !body.IsPressed) body.Fly(body.TakeTime(time));
        if (!body.IsLed) return;
        var flight = body.Flight * body.TakeTime(time);
        var way = Carry(body, default, flight, isFall: true);
        // Ground that lifts the body is no way of its own: it would be lifted again when the way is followed.
        var lift = Math.Max(way.Y - Math.Max(flight.Y, 0), 0);
        if (lift > 0) body.Place(body.Transform.Position + new Vector3(0, lift, 0));
        body.Go(way - new Vector3(0, lift, 0));
    }

    // Finds what is near the way, and bends the way of a led body over the ground. Only a fall ends there.
    private Vector3 Carry(Body body, Vector3 place, Vector3 way, bool isFall)
    {
        var sink = isFall ? Math.Max(-way.Y, 0) : 0;
        Space.Find(body.Extent.Moved(place).Stretched(way).Grown(Stride), body, parts);
        if (!body.IsLed || (body.FrozenPosition & Axes.Y) != 0) return way;
        way.Y += sink;
        way.Y += Rise(body, place + way, sink);
        return way;
    }

    // How far the body must rise to stand on what lies under it, or how far of the given depth it may sink.
    private float Rise(Body body, Vector3 place, float sink)
    {
        var best = -sink;
        Collider? ground = null;
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts))
        {
            // A mesh may have walls of its own beside its ground.
            var lift = ReferenceEquals(part.Collider, body.Ground) && !part.Shape.IsTriangle ? Lift : Stride;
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
