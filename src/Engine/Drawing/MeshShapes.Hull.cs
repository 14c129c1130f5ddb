using System.Globalization;
using System.Numerics;

namespace Segno.Engine;

// Smooth bodies, such as heads, limbs and horns of animals.
internal sealed partial class MeshShapes
{
    // Lays a smooth skin over a row of ellipses, with round ends. Each ellipse has two pairs of numbers: the z and y of its middle, and half its width along
    // x with half its height. The ellipses are perpendicular to the line through their middles.
    private void AddHull(Vector4[] rings)
    {
        // Thin bodies need fewer corners to look round.
        const float thin = 1.4f;
        var (between, sides, cap) = rings.Max(static ring => Math.Max(ring.Z, ring.W)) < thin ? (2, 10, 2) : (4, 24, 3);
        var row = new List<Vector4>();
        for (var i = 0; i < rings.Length - 1; i++)
            for (var step = 0; step < between; step++)
                row.Add(Between(rings[Math.Max(i - 1, 0)], rings[i], rings[i + 1], rings[Math.Min(i + 2, rings.Length - 1)], (float)step / between));
        row.Add(rings[^1]);

        var hoops = new List<Vector3[]>();
        for (var i = 0; i < row.Count; i++)
        {
            var along = Vector3.Normalize(MiddleOf(row[Math.Min(i + 1, row.Count - 1)]) - MiddleOf(row[Math.Max(i - 1, 0)]));
            // The ends bulge by less than the smaller radius.
            var bulge = 0.8f * Math.Min(row[i].Z, row[i].W);
            for (var step = 0; i == 0 && step < cap; step++) AddHoop(row[i], along, -bulge, (float)step / cap);
            AddHoop(row[i], along, 0, 1);
            for (var step = cap - 1; i == row.Count - 1 && step >= 0; step--) AddHoop(row[i], along, bulge, (float)step / cap);
        }

        AddGrid(sides, hoops.Count - 1, (u, v) =>
        {
            var (side, hoop) = ((int)MathF.Round(u * sides) % sides, (int)MathF.Round(v * (hoops.Count - 1)));
            var (before, behind) = (hoops[Math.Max(hoop - 1, 0)], hoops[Math.Min(hoop + 1, hoops.Count - 1)]);
            var around = hoops[hoop][(side + 1) % sides] - hoops[hoop][(side + sides - 1) % sides];
            var normal = Vector3.Cross(around, behind[side] - before[side]);
            // At the two ends, all corners of a hoop are in one place.
            if (hoop == 0 || hoop == hoops.Count - 1) normal = hoops[hoop][0] - Middle(hoop == 0 ? behind : before);
            return (hoops[hoop][side], Vector3.Normalize(normal));
        });

        // `share` is the share of the full width that the hoop has.
        void AddHoop(Vector4 ring, Vector3 along, float bulge, float share)
        {
            var (up, angle) = (Vector3.Cross(along, Vector3.UnitX), MathF.Asin(share));
            var middle = MiddleOf(ring) + along * (bulge * MathF.Cos(angle));
            hoops.Add([.. Enumerable.Range(0, sides).Select(i => MathF.SinCos(MathF.Tau * i / sides))
                .Select(turn => middle + share * (ring.Z * turn.Cos * Vector3.UnitX + ring.W * turn.Sin * up))]);
        }

        static Vector3 Middle(Vector3[] hoop) => hoop.Aggregate(static (sum, corner) => sum + corner) / hoop.Length;
    }

    /// <summary>Returns a point on the skin of a hull.</summary>
    /// <param name="ellipses">The ellipses, as in the name of the hull.</param>
    /// <param name="along">The position along the body: 0 is the first ellipse, 1 the second one.</param>
    /// <param name="turn">The angle around the body in degrees. 0 is the side at +x.</param>
    /// <param name="wider">The distance from the middle, as a share of the distance of the skin.</param>
    public static Vector3 OnHull(string ellipses, float along, float turn, float wider = 1)
    {
        const float near = 0.05f;
        var rings = ReadRings(ellipses);
        var way = Vector3.Normalize(MiddleOf(At(along + near)) - MiddleOf(At(along - near)));
        var (ring, (sin, cos)) = (At(along), MathF.SinCos(turn * Maths.Radians));
        return MiddleOf(ring) + wider * (ring.Z * cos * Vector3.UnitX + ring.W * sin * Vector3.Cross(way, Vector3.UnitX));

        Vector4 At(float place)
        {
            place = Math.Clamp(place, 0, rings.Length - 1.001f);
            var i = (int)place;
            return Between(rings[Math.Max(i - 1, 0)], rings[i], rings[i + 1], rings[Math.Min(i + 2, rings.Length - 1)], place - i);
        }
    }

    private static Vector3 MiddleOf(Vector4 ring) => new(0, ring.Y, ring.X);

    // Returns a point of the smooth curve between `from` and `to`.
    private static Vector4 Between(Vector4 before, Vector4 from, Vector4 to, Vector4 behind, float share) =>
        from + 0.5f * share * (to - before + share * (2 * before - 5 * from + 4 * to - behind + share * (3 * (from - to) + behind - before)));

    // Reads the ellipses of a hull. Returns an empty array if the text is invalid, or if two neighbours have the same middle, because the skin between them
    // has no direction.
    private static Vector4[] ReadRings(string text)
    {
        const int most = 64;
        var numbers = text.Split([' ', ','], 4 * most + 1)
            .Select(static word => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
        if (numbers.Length % 4 != 0 || !numbers.All(float.IsFinite)) return [];
        var rings = numbers.Chunk(4).Select(static ring => new Vector4(ring)).ToArray();
        return rings.Zip(rings.Skip(1)).Any(static pair => MiddleOf(pair.First) == MiddleOf(pair.Second)) ? [] : rings;
    }
}
