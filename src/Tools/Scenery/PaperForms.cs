/*
 * Computes the corners that let a sheet of paper turn into a crane, fox, frog, kite, boat or fan,
 * and those of a pleated hill. The Make methods add triangles to a `PaperForm`, and their
 * parameters move corners but leave the number, order and paper colour of the triangles alone.
 * `Finish` relies on this: it pairs the triangles of two postures by index, splits both by the
 * sizes in the first, and matches them to the sheet. This happens once, when the class is
 * initialised, and a form with more than 48 light or 48 dark triangles throws there. `Hill` stands
 * apart and computes its lists at each call.
 */
using System.Numerics;
using Segno.Engine;
using static System.Numerics.Vector3;

namespace Segno.Tools;

/// <summary>Forms into which a sheet of paper folds itself. They are about 8 units wide, and their origin is in the middle.</summary>
internal static class PaperForms
{
    /// <summary>The crane with raised and with lowered wings.</summary>
    public static (PaperForm Up, PaperForm Down) Crane { get; } = MakeCrane(48).Finish(MakeCrane(-10));
    public static (PaperForm Stretched, PaperForm Gathered) Fox { get; } = MakeFox(isStretched: true).Finish(MakeFox(isStretched: false));
    public static (PaperForm Sitting, PaperForm Leaping) Frog { get; } = MakeFrog(isStretched: false).Finish(MakeFrog(isStretched: true));
    public static (PaperForm Left, PaperForm Right) Kite { get; } = MakeKite(0.8f).Finish(MakeKite(-0.8f));
    /// <summary>
    /// The boat has a single posture, so both halves hold equal corners. `Finish` is still needed
    /// to bring it to the triangles of the sheet.
    /// </summary>
    public static (PaperForm Boat, PaperForm Same) Boat { get; } = MakeBoat().Finish(MakeBoat());
    public static (PaperForm Open, PaperForm Closed) Fan { get; } = MakeFan(172).Finish(MakeFan(40));

    /// <summary>
    /// `lift` is the angle of the wings above the horizontal in degrees. Only the wings depend on
    /// it.
    /// </summary>
    private static PaperForm MakeCrane(float lift)
    {
        var form = new PaperForm();
        Vector3 chest = new(1.15f, 0, 0), rump = new(-1.15f, 0, 0), top = new(0, 0.75f, 0), low = new(0, -1.3f, 0), flank = new(0, 0, 0.7f);
        // Corners with z = 0 are shared by both mirrored halves, so the body closes along the
        // middle plane, while `flank` bulges out on each side.
        form.Both(false, top, chest, flank).Both(true, top, rump, flank).Both(true, low, chest, flank).Both(false, low, rump, flank);
        // Neck, head and tail.
        Vector3 head = new(3, 3.1f, 0), bill = new(4.25f, 2.2f, 0), chin = new(2.75f, 2.45f, 0.1f), bend = new(0.9f, 0.3f, 0.32f), tail = new(-3.7f, 2.7f, 0);
        form.Both(false, new(0.35f, 0.65f, 0), bend, head).Both(true, new(1.25f, -0.35f, 0), bend, head).Both(false, head, chin, bill);
        // The tail uses the bend of the neck, mirrored to the rear. The triangles already added
        // keep the old value, since vectors are copied.
        bend.X = -0.9f;
        form.Both(true, new(-0.35f, 0.65f, 0), bend, tail).Both(false, new(-1.25f, -0.35f, 0), bend, tail);
        foreach (var side in new[] { -1, 1 })
        {
            var (up, aside) = MathF.SinCos(lift * Maths.Radians);
            // `across` runs along the wing and `above` is perpendicular to it. Because `above`
            // turns with the wing, the coloured side stays on top and the corner order is the same
            // in both postures. At 48 degrees the tip is about 4 units up, at -10 degrees about
            // 0.9 down.
            Vector3 across = new(0, up, side * aside), above = new(0, aside, -side * up);
            Vector3 front = new(1.1f, 0.2f, side * 0.3f), back = new(-1.1f, 0.2f, side * 0.3f), crease = across * 2.2f + above * 0.45f;
            var tip = across * 5.4f + new Vector3(-0.9f, 0, 0);
            form.Add(false, above, front, crease, tip).Add(true, above, back, crease, tip).Add(true, above, front, crease, back);
        }

        return form;
    }

    private static PaperForm MakeFox(bool isStretched)
    {
        var form = new PaperForm();
        // The gathered fox lifts back, belly, flanks and tail by this amount, while neck, chest
        // and rump stay in place.
        var arch = isStretched ? 0 : 0.35f;
        Vector3 neck = new(1.5f, 0.9f, 0), chest = new(1.6f, -0.3f, 0), back = new(0, 0.55f + arch, 0), rump = new(-1.7f, 0.7f, 0), belly = new(0, -0.35f + arch, 0);
        Vector3 haunch = new(-1.8f, -0.3f, 0), flank = new(0.2f, 0.1f + arch, 0.6f);
        form.Both(false, neck, back, flank).Both(true, neck, chest, flank).Both(false, chest, belly, flank)
            .Both(true, back, rump, flank).Both(false, rump, haunch, flank).Both(true, haunch, belly, flank);
        // The head with its ears.
        Vector3 brow = new(2.2f, 1.9f, 0), nose = new(4.1f, 0.7f, 0), jaw = new(2, 0.3f, 0), cheek = new(2.3f, 0.95f, 0.55f);
        // `isWhite` only turns a triangle over. The jaw still counts as dark paper for the limit
        // in `Finish`.
        form.Both(false, brow, nose, cheek).Both(true, jaw, nose, cheek, isWhite: true).Both(true, brow, neck, cheek).Both(false, neck, jaw, cheek)
            .Both(true, new(1.6f, 1.5f, 0.1f), brow, new(1.5f, 3.1f, 0.55f));
        // The tail ends with a white tip.
        Vector3 end = new(-3.5f, 1.9f + arch, 0), under = new(-3.3f, 0.7f + arch, 0);
        form.Both(false, rump, end, under).Both(true, rump, under, new(-2.4f, 0.3f, 0.2f)).Both(false, end, under, new(-5, 1.6f + arch, 0), isWhite: true);
        foreach (var side in new[] { -1, 1 })
        {
            var away = new Vector3(0, 0, side * 0.45f);
            // Staggers the legs of the two sides. In the gathered fox, the paws land at x = 2.7
            // and 1.3, and the feet at -2.1 and -0.7.
            var late = side * 0.35f;
            Vector3 paw = isStretched ? new(3.7f + late, -1.5f, 0) : new(2 + 2 * late, -2.3f, 0), foot = isStretched ? new(-4 - late, -1.6f, 0) : new(-1.4f - 2 * late, -2.3f, 0);
            Vector3 elbow = isStretched ? new(2.4f, -0.6f, 0) : new(1.7f, -1, 0), knee = isStretched ? new(-2.6f, -0.5f, 0) : new(-2, -1.1f, 0);
            Leg(new(0.9f, 0.1f, 0), new(1.6f, 0.1f, 0), elbow, paw);
            Leg(new(-1.1f, 0.3f, 0), new(-1.9f, 0.4f, 0), knee, foot);

            // A leg is two flat triangles that share the edge from `one` to `joint`, moved
            // sideways by `away`. The upper one is light on the far side (-z), the lower one is
            // dark on both.
            void Leg(Vector3 one, Vector3 other, Vector3 joint, Vector3 toe)
            {
                var facing = new Vector3(0, 0.2f, side);
                form.Add(side > 0, facing, one + away, other + away, joint + away).Add(true, facing, one + away, joint + away, toe + away);
            }
        }

        return form;
    }

    private static PaperForm MakeFrog(bool isStretched)
    {
        var form = new PaperForm();
        // The leap raises nose, brow and eyes fully, and throat and sides by half. Hump and rump
        // stay, so the body tilts upwards.
        var rise = isStretched ? 0.6f : 0;
        Vector3 nose = new(2.9f, 0.6f + rise, 0), brow = new(1.5f, 1.6f + rise, 0), hump = new(-0.4f, 0.9f, 0), rump = new(-2.3f, -0.6f, 0), throat = new(1.2f, -0.5f + rise / 2, 0);
        Vector3 side = new(0.8f, 0.4f + rise / 2, 1.3f);
        form.Both(false, nose, brow, side).Both(true, nose, throat, side, isWhite: true).Both(true, brow, hump, side).Both(false, hump, rump, side).Both(true, rump, throat, side, isWhite: true);
        // The folded eyes stand above the brow.
        form.Both(false, new(1, 1.3f + rise, 0.4f), new(2, 1.3f + rise, 0.5f), new(1.4f, 2.3f + rise, 0.7f));
        // The sitting frog has its knee in front of the hip and its toes in front of the heel. In
        // the leap both trail behind, so the leg unfolds to the rear.
        Vector3 hip = new(-1.8f, -0.3f, 0.7f), knee = isStretched ? new(-3.6f, -1, 1.2f) : new(-0.3f, 0.3f, 1.9f);
        Vector3 heel = isStretched ? new(-4.4f, -2.4f, 1.3f) : new(-2.9f, -1.6f, 1.7f), toes = isStretched ? new(-5.9f, -3, 1.4f) : new(-0.7f, -1.8f, 2.1f);
        form.Both(false, hip, hip + new Vector3(0.5f, -1.1f, 0), knee).Both(true, knee, heel, heel + new Vector3(1.1f, 0.3f, 0)).Both(false, heel, toes, heel + new Vector3(0.7f, 0.8f, 0.1f));
        Vector3 shoulder = new(1, 0, 1), hand = isStretched ? new(3.2f, -1.1f, 1.3f) : new(1.9f, -1.8f, 1.4f);
        return form.Both(true, shoulder, shoulder + new Vector3(0.7f, 0.2f, 0), hand);
    }

    /// <summary>
    /// The sign of `sway` decides to which side the tail swings first. The sail is the same in both
    /// postures.
    /// </summary>
    private static PaperForm MakeKite(float sway)
    {
        var form = new PaperForm();
        Vector3 top = new(0, 4.4f, 0), low = new(0, -2.4f, 0), right = new(3.1f, 1.7f, 0), left = new(-3.1f, 1.7f, 0), middle = new(0, 1.7f, -0.8f), ahead = new(0, 0, -1);
        form.Add(false, ahead, top, right, middle).Add(true, ahead, top, left, middle, isWhite: true).Add(false, ahead, low, right, middle, isWhite: true).Add(true, ahead, low, left, middle);
        // The tail starts at the lowest corner of the sail. With a sway of 0.8 the bows hang at x
        // = 0.8, 0, 0.8 and 0, so between the two postures only the first and third change sides.
        var knot = low;
        for (var i = 0; i < 4; i++)
        {
            // Each bow of the tail hangs from the one before it.
            var next = knot + new Vector3(i % 2 == 0 ? sway : -sway, -1.25f, 0);
            form.Add(i % 2 == 0, ahead, knot, next + new Vector3(0.06f, 0, 0), next - new Vector3(0.06f, 0, 0));
            foreach (var side in new[] { -1, 1 })
                form.Add(side < 0, ahead, next, next + new Vector3(side * 0.95f, 0.5f, 0), next + new Vector3(side * 0.95f, -0.4f, 0), isWhite: i % 2 == 0);
            knot = next;
        }

        return form;
    }

    private static PaperForm MakeBoat()
    {
        Vector3 bow = new(4.6f, 1.2f, 0), stern = new(-4.6f, 1.2f, 0), fore = new(2.1f, -1.6f, 0), aft = new(-2.1f, -1.6f, 0), side = new(0, 0.2f, 1.6f), keel = new(0, -1.6f, 0.5f);
        return new PaperForm().Both(false, bow, fore, side).Both(true, stern, aft, side).Both(false, fore, keel, side).Both(true, aft, keel, side)
            .Both(false, new(2.3f, 0.2f, 0.25f), new(0, 4.2f, 0), new(0, 0, 0.9f), isWhite: true).Both(true, new(-2.3f, 0.2f, 0.25f), new(0, 4.2f, 0), new(0, 0, 0.9f), isWhite: true);
    }

    /// <summary>
    /// `spread` is the whole opening angle in degrees. Each pleat takes three triangles of one
    /// colour, so 14 pleats use 21 light and 21 dark ones, and 48 of each allow at most 32 pleats.
    /// </summary>
    private static PaperForm MakeFan(float spread)
    {
        const int pleats = 14;
        var form = new PaperForm();
        var hand = new Vector3(0, -3.2f, 0);
        for (var i = 0; i < pleats; i++)
        {
            // The far edge of a pleat has the same depth as the near edge of the next, which makes
            // the zigzag without gaps.
            var (near, far) = (i % 2 == 0 ? 0.7f : -0.7f, i % 2 == 0 ? -0.7f : 0.7f);
            Vector3 one = Rim(i, near), other = Rim(i + 1, far), ahead = new(0, 0, -1);
            // A red border ends the white pleats.
            form.Add(i % 2 == 0, ahead, hand, one * 0.72f + hand, other * 0.72f + hand, isWhite: true)
                .Add(i % 2 == 0, ahead, one * 0.72f + hand, one + hand, other + hand).Add(i % 2 == 0, ahead, one * 0.72f + hand, other * 0.72f + hand, other + hand);
        }

        return form;

        Vector3 Rim(int pleat, float depth)
        {
            // The angle is measured from straight up, so the sine gives x and the cosine y. A
            // spread of 172 runs from -86 to 86 degrees. The result is relative to `hand`, which
            // callers add after scaling. The cast prevents an integer division.
            var (right, up) = MathF.SinCos(spread * (pleat / (float)pleats - 0.5f) * Maths.Radians);
            return new(right * 6.4f, up * 6.4f, depth);
        }
    }

    /// <summary>The corners of a square sheet on the ground, 2 units wide, and of the pleated hill into which it folds, one unit high.</summary>
    public static (Vector3[] Flat, Vector3[] Folded) Hill(int pleats)
    {
        var (flat, folded) = (new List<Vector3>(), new List<Vector3>());
        // Every second slice is dark, and all dark slices follow the light ones.
        foreach (var first in new[] { 0, 1 })
            for (var i = first; i < 2 * pleats; i += 2)
            {
                // Both lists must grow in step, since equal indices are the same corner before and
                // after folding. This order makes the coloured side look up.
                flat.AddRange([default, Square(i), Square(i + 1)]);
                folded.AddRange([UnitY, Star(i), Star(i + 1)]);
            }

        return ([.. flat], [.. folded]);

        Vector3 Around(int corner)
        {
            // The circle has 2 * `pleats` corners, starting at +z and turning towards +x. The last
            // slice ends at corner 2 * `pleats`, which falls on corner 0 again and closes the
            // ring.
            var (x, z) = MathF.SinCos(corner * MathF.PI / pleats);
            return new(x, 0, z);
        }

        // Dividing by the larger coordinate pushes the point out to the rim of the square. With 4
        // pleats, corner 1 goes from (0.71, 0.71) to (1, 1). The square's own corners are reached
        // only if `pleats` is a multiple of 4.
        Vector3 Square(int corner) => Around(corner) is var way ? way / Math.Max(Math.Abs(way.X), Math.Abs(way.Z)) : default;

        // Even corners stay far out and odd ones move inwards, so the foot of the hill is a star
        // with `pleats` points.
        Vector3 Star(int corner) => Around(corner) * (corner % 2 == 0 ? 0.94f : 0.5f);
    }
}
