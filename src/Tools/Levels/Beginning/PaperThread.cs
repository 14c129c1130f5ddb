/*
 * Builds cranes and a self-folding sheet from thin plates whose 2D corners lie in X and Z, with
 * the Y of a part as the height of a layer. Corners are written for the right half, and
 * multiplying X by `side` gives the left one. In `Fold`, each flap hangs on an edge of a central
 * diamond: `Hinge` finds the edge, `Local` puts the corners into its coordinates, and `Flap` and
 * `Open` add the turning parts. `Spread` ends the folding with the same wing, neck, head and tail
 * outlines that `Fly` uses.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Draws paper that flies with the line: a sheet that folds itself, and cranes. The paper lies flat, for a camera that looks down on it.
/// </summary>
internal sealed class PaperThread(Material light, Material dark, Material flame)
{
    /// <summary>
    /// Layers are often less than this apart, so plates overlap in height and the higher top face
    /// decides which paper shows.
    /// </summary>
    private const float Thickness = 0.12f;
    /// <summary>
    /// `-Side` serves as the left corner of the diamond, which is a true mirror image only while
    /// the Y of `Side` is 0.
    /// </summary>
    private static readonly Vector2 Tip = new(0, 5), Foot = new(0, -5), Side = new(3.6f, 0);

    /// <summary>Folds the sheet into a lantern, a boat and a crane, each at its time.</summary>
    public void Fold(SceneObject sheet, double lantern, double boat, double crane, float beat)
    {
        // The diamond has no closing step. It stays beneath the flaps of each stage until `Spread`
        // lays another one over it.
        var middle = sheet.Part("Middle", default).Grows(lantern - beat, 0.5f);
        Lay(middle, 0, flame, [Tip, Side, Foot, -Side]);
        Pair(lantern, boat, 0.04f, dark, Side, Tip, new(0, 9), new(5, 9), new(7, 3));
        // This pair starts a beat after the first but closes with it, so `boat` must be more than
        // a beat and a quarter of a second after `lantern`.
        Pair(lantern + beat, boat, 0.02f, light, Foot, Side, new(7, 3), new(4.4f, -7.6f), new(0, -7.6f));
        Pair(boat, crane, 0.03f, light, Side, Tip, new(0, 10));
        Pair(boat + beat, crane, 0.06f, dark, Foot, Side, new(10, 2.8f), new(6, -5));
        Spread(sheet, crane, beat);

        void Pair(double opens, double closes, float height, Material paper, params Vector2[] corners)
        {
            foreach (var side in new[] { 1, -1 })
            {
                // The closing turn starts 0.25 seconds early to end at `closes`. It has its own
                // part above "Opens", so the two rotations don't share an animator.
                var flap = Flap(sheet, side, corners, out var turn).Ticks(closes - 0.25, 0.25f, 1, turn, Ease.InQuad);
                flap.Get<LocalRotAnimator>()!.DisableRendAftAnim = true;
                Open(flap, opens, turn, height, paper, Local(side, corners));
            }
        }
    }

    /// <summary>Draws a crane that beats its wings.</summary>
    public void Fly(SceneObject crane, double time, float beat, int beats)
    {
        Lay(crane, 0.05f, light, [Tip, Side, Foot, -Side]);
        foreach (var side in new[] { 1, -1 })
        {
            var wing = crane.Part("Wing", default).Sways(time, beat, beats, new(0, 0, side * 15));
            // The origin is inserted after the first corner, so (3.6,0) (0,5) (11,-2) becomes
            // (3.6,0) (0,0) (0,5) (11,-2). The wing then reaches the centre line around which it
            // sways, under the body.
            foreach (var (isLight, corners) in Wing)
                Lay(wing, 0, isLight ? light : dark, [.. corners.Take(1).Append(default).Concat(corners.Skip(1)).Select(corner => corner with { X = side * corner.X })]);
        }

        Lay(crane, 0.02f, dark, Neck);
        Lay(crane, 0.08f, light, Head);
        Lay(crane, 0.02f, dark, Tail);
    }

    /// <summary>Draws a large crane that beats its wings.</summary>
    public void Soar(SceneObject crane, double time, float beat, int beats)
    {
        // The corners of a wing at its root, at its bend and at its tip. The crease runs through `root`, `bend` and `tip`.
        Vector2 rootFront = new(0.3f, 6.4f), root = new(0.5f, 1.2f), rootBack = new(0.3f, -5.6f);
        Vector2 bendFront = new(7.2f, 4.4f), bend = new(7, 1.6f), bendBack = new(6.4f, -2.2f), tip = new(16, -6);
        (Material Paper, Vector2[] Corners)[] folds =
        [
            (light, [rootFront, bendFront, bend, root]), (dark, [root, bend, bendBack, rootBack]), (flame, [bendFront, tip, bend]), (light, [bend, tip, bendBack]),
        ];
        foreach (var side in new[] { 1, -1 })
        {
            // Sway and stretch take the same time, beat and count, so the span narrows in step
            // with the wing beat.
            var wing = crane.Part("Wing", default, new(0, 0, side * 5)).Sways(time, beat, beats, new(0, 0, side * 6)).Part("Stretches", default)
                .Swells(time, beat, beats, new(0.84f, 1, 0.96f));
            foreach (var (paper, corners) in folds) Lay(wing, 0, paper, Half(side, corners));
            // The papers swap between the sides, and neck and tail use opposite ones, so the two
            // halves contrast along the centre line.
            var (near, far) = side > 0 ? (dark, light) : (light, dark);
            Lay(crane, 0.1f, near, Half(side, new(0, 4), new(1, 3.6f), new(0, 12.4f)));
            Lay(crane, 0.1f, far, Half(side, new(0, -3), new(1.3f, -3.4f), new(0, -13)));
            Lay(crane, 0.2f, near, Half(side, new(0, 5.6f), new(1.8f, 0.6f), new(0, -5.4f)));
        }

        Lay(crane, 0.3f, flame, [new(-0.6f, 11), new(0.1f, 12.8f), new(3.4f, 9.4f)]);

        static Vector2[] Half(int side, params Vector2[] corners) => [.. corners.Select(corner => corner with { X = side * corner.X })];
    }

    /// <summary>
    /// The first two corners must be an edge of the diamond, because `Spread` uses them as the
    /// hinge.
    /// </summary>
    private static (bool IsLight, Vector2[] Corners)[] Wing => [(true, [Side, Tip, new(11, -2)]), (false, [Foot, Side, new(11, -2)])];
    private static Vector2[] Neck => [new(-1.1f, 3.4f), new(1.1f, 3.4f), new(0.35f, 12), new(-0.35f, 12)];
    private static Vector2[] Head => [new(-0.45f, 11.2f), new(0.1f, 12.6f), new(3.2f, 9.6f)];
    private static Vector2[] Tail => [new(-1.2f, -3.4f), new(1.2f, -3.4f), new(0, -11)];

    private void Spread(SceneObject sheet, double time, float beat)
    {
        foreach (var side in new[] { 1, -1 })
            foreach (var (isLight, corners) in Wing)
                Open(Flap(sheet, side, corners, out var turn), time, turn, 0.05f, isLight ? light : dark, Local(side, corners));
        var ends = sheet.Part("Ends", default).Grows(time + beat / 2, 0.5f);
        Lay(ends, 0.1f, dark, Neck);
        Lay(ends, 0.16f, light, Head);
        Lay(ends, 0.1f, dark, Tail);
        // At 0.14 the new back covers the diamond and the roots of wings, neck and tail, but stays
        // below the head at 0.16.
        Lay(sheet.Part("Back", default).Grows(time, 0.4f), 0.14f, light, [Tip, Side, Foot, -Side]);
    }

    // Adds a flap of the sheet. The flap turns around the edge between its first two corners.
    private static SceneObject Flap(SceneObject sheet, int side, Vector2[] corners, out Vector3 turn)
    {
        var (from, way) = Hinge(side, corners);
        // The first two corners lie on the hinge, so the others tell on which side the flap lies.
        // Mirroring flips that sign, and the opposite angles move both flaps to the same side of
        // the sheet.
        turn = new(Local(side, corners).Skip(2).Sum(static corner => corner.Y) > 0 ? 90 : -90, 0, 0);
        // The angle is negated because a positive turn around Y carries X towards negative Z,
        // while the outline's Y runs along positive Z.
        return sheet.Part("Hinge", new(from.X, 0, from.Y), new(0, -MathF.Atan2(way.Y, way.X) * Maths.Degrees, 0)).Part("Closes", default);
    }

    private static void Open(SceneObject flap, double time, Vector3 turn, float height, Material paper, Vector2[] corners)
    {
        var opens = flap.Part("Opens", default).Unfolds(time, turn, 0.4f);
        opens.Get<LocalRotAnimator>()!.DisableRendB4Anim = true;
        Lay(opens, height, paper, corners);
    }

    /// <summary>
    /// The first two corners must differ, or normalizing a zero vector gives NaN.
    /// </summary>
    private static (Vector2 From, Vector2 Way) Hinge(int side, Vector2[] corners)
    {
        var (from, to) = (corners[0] with { X = side * corners[0].X }, corners[1] with { X = side * corners[1].X });
        return (from, Vector2.Normalize(to - from));
    }

    private static Vector2[] Local(int side, Vector2[] corners)
    {
        var (from, way) = Hinge(side, corners);
        // X runs along the hinge and Y is the signed distance from it. For the hinge (3.6,0) to
        // (0,5), the corner (0,10) becomes about (10.22,-2.92), and on the left side (10.22,2.92).
        return [.. corners.Select(corner => corner with { X = side * corner.X } - from).Select(corner => new Vector2(Vector2.Dot(corner, way), way.X * corner.Y - way.Y * corner.X))];
    }

    /// <summary>
    /// The outline travels in the shape's name, rounded to two decimals. Invariant formatting keeps
    /// a decimal comma from mixing with the comma between X and Y.
    /// </summary>
    private static void Lay(SceneObject part, float height, Material paper, Vector2[] corners) =>
        part.Solid("Plate " + string.Join(' ', corners.Select(static corner => FormattableString.Invariant($"{corner.X:0.##},{corner.Y:0.##}"))),
            new(0, height, 0), new(1, Thickness, 1), paper);
}
