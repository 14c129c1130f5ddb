using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Draws foam around sandbanks. Leaves out hidden foam, because drawing it takes time.</summary>
/// <param name="banks">The position of each bank, and its width and length at the height of the water.</param>
internal sealed class Shoreline(IReadOnlyList<(Spot Spot, Vector3 Size)> banks, float beat)
{
    // The number of segments in a ring of foam.
    private const int Steps = 20;

    // `Hole` is the inner size of a ring as a share of its outer size. `Cover` is the part of a sandbank that surely hides foam, as a share of its
    // size.
    private const float Hole = 0.8f, Cover = 0.97f;

    private static readonly Vector3 Swollen = new(1.07f, 1, 1.03f);

    /// <param name="foam">How much wider a ring is than its sandbank, in world units.</param>
    /// <param name="covered">The value of `foam` for the narrower ring that lies on top of this one; 0 if there is none.</param>
    /// <param name="isLate">If true, the rings with even numbers swell a beat later than the others. Otherwise, those with odd numbers do.</param>
    public void Lay(SceneObject water, float height, float foam, float covered, bool isLate, Material material)
    {
        foreach (var (i, (spot, size)) in banks.Index())
        {
            var ring = water.Part("Shore", spot.Place with { Y = height }, new(0, spot.Yaw, 0)).Swells(isLate == (i % 2 == 0) ? beat : 0, beat * 2, -1, Swollen)
                .Part("Ring", default);
            var whole = size + new Vector3(foam, 0, foam);
            ring.Transform.LocalScale = whole with { Y = 0.02f };
            var seen = Enumerable.Range(0, Steps).Select(step => !IsCovered(step)).ToArray();
            for (int from = 0, to; from < Steps; from = to + 1)
            {
                for (to = from; to < Steps && seen[to]; to++) { }
                if (to > from) ring.Solid(Arc(to - from), default, Vector3.One, material, new(0, 360f * from / Steps, 0)).Name = "Foam";
            }

            bool IsCovered(int step) => Enumerable.Range(0, 3).All(part =>
                IsBelow(At(step + part / 2f, 1) * Swollen) && IsBelow(At(step + part / 2f, Hole)));

            bool IsBelow(Vector3 place)
            {
                var point = spot.Place + Vector3.Transform(place, Maths.FromEuler(new(0, spot.Yaw, 0)));
                return banks.Index().Any(other => other.Index != i && Covers(other.Item, point));
            }

            Vector3 At(float step, float share) => Around(step) * share * whole / 2;
        }

        bool Covers((Spot Spot, Vector3 Size) bank, Vector3 point)
        {
            var place = Vector3.Transform(point - bank.Spot.Place, Maths.FromEuler(new(0, -bank.Spot.Yaw, 0)));
            return new Vector2(place.X / (bank.Size.X + covered), place.Z / (bank.Size.Z + covered)).Length() < Cover / 2;
        }
    }

    // Returns the shape of an arc, `steps` segments long.
    private static string Arc(int steps)
    {
        var outside = Enumerable.Range(0, steps + 1).Select(static step => Around(step) / 2).ToArray();
        return "Sheet " + string.Join(' ', outside.Concat(outside.Reverse().Select(static place => place * Hole))
            .Select(static place => FormattableString.Invariant($"{place.X:0.###},{place.Z:0.###}")));
    }

    private static Vector3 Around(float step)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * step / Steps);
        return new(sin, 0, cos);
    }
}
