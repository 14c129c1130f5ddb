using System.Numerics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>Detects contacts along the path of each body. Bodies that <see cref="Body.Move"/> moves can also follow the ground.</summary>
internal sealed class BodySweep(Touches touches)
{
    // The greatest height of an edge onto which a body can step, in world units. Movements by `Body.Move` are usually checked in pieces of up to this
    // length.
    public const float Stride = 0.25f;

    // The maximum number of pieces in which one movement is checked. The pieces of very long movements are therefore longer.
    private const int MaxStrides = 1000;

    // The greatest height by which rising ground can lift a body at once, in world units.
    private const float Lift = 2;

    // A body stands on a collider only if they overlap horizontally by at least this much, in world units. Touching the side of a wall is not enough.
    private const float Overlap = 0.001f;
    private const float Noise = 1e-4f;

    private readonly List<Part> parts = [];

    /// <summary>
    /// Detects contacts along the movements of the body since the last physics step. Also applies the velocity of a body that <see cref="Body.Move"/>
    /// moves.
    /// </summary>
    public void Follow(Body body, float step)
    {
        var isLed = body.IsMovedByCode;
        var place = Vector3.Zero;
        foreach (var piece in body.Way) place -= piece;

        // First lifts the body if the ground under it has risen. Contacts along this lift are not detected.
        if (isLed) place += Carry(body, place, default, isFall: false);
        touches.BeginWay();
        foreach (var piece in body.Way)
        {
            var strides = isLed ? (int)MathF.Ceiling(Math.Min(piece.Length() / Stride, MaxStrides)) : 1;
            for (var i = 0; i < strides; i++) Go(piece / strides, isFall: false);
        }

        if (isLed)
        {
            Go(body.UnfrozenVelocity * body.TakeStep(step), isFall: true);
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

    /// <summary>Moves a falling or flying body between two physics steps.</summary>
    public void Glide(Body body, float time)
    {
        if (body.IsLoose && !body.IsPressed) body.Fly(body.TakeTime(time));
        if (!body.IsMovedByCode) return;
        var flight = body.UnfrozenVelocity * body.TakeTime(time);
        var way = Carry(body, default, flight, isFall: true);
        // The lift is not recorded as a movement, because `Follow` would apply it again.
        var lift = Math.Max(way.Y - Math.Max(flight.Y, 0), 0);
        if (lift > 0) body.Place(body.Transform.Position + new Vector3(0, lift, 0));
        body.Go(way - new Vector3(0, lift, 0));
    }

    // Collects the colliders near the path in `parts`. Returns the movement, which can follow the ground if `Body.Move` moves the body.
    private Vector3 Carry(Body body, Vector3 place, Vector3 way, bool isFall)
    {
        var sink = isFall ? Math.Max(-way.Y, 0) : 0;
        Space.Find(body.Extent.Moved(place).Stretched(way).Grown(Stride), body, parts);
        if (!body.IsMovedByCode || (body.FrozenPosition & Axes.Y) != 0) return way;
        way.Y += sink;
        way.Y += Rise(body, place + way, sink);
        return way;
    }

    // Returns how far the body must rise to stand on the ground. A negative result means that the body sinks, at most by `sink`.
    private float Rise(Body body, Vector3 place, float sink)
    {
        var best = -sink;
        Collider? ground = null;
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts))
        {
            // The ground on which the body already stands can lift it higher than other colliders can. Meshes are excluded, because they can contain
            // walls.
            var lift = ReferenceEquals(part.Collider, body.Ground) && !part.Shape.IsTriangle ? Lift : Stride;
            var rise = float.NegativeInfinity;
            foreach (var own in body.Colliders)
            {
                if (Touches.Between(own, part.Collider) != ContactKind.Solid || part.Collider.Carrier is { IsLoose: true }) continue;
                var above = place + new Vector3(0, lift, 0);
                if (!part.Extent.Touches(own.Extent.Moved(above).Stretched(new(0, -lift - sink, 0)))) continue;
                if (!Crossing.Find(own.Shape.Moved(above), part.Shape, -Vector3.UnitY, lift + sink + Overlap, -Overlap, out var crossing)) continue;
                // An edge that is too high to step onto does not lift the body.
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
