/*
 * Draws the scenes in which the bare cow seeks cover in a sock, under its own wool and behind a
 * thin tree. A scene method fills the page it is given with the cow, scenery and loose thread, and
 * takes its times from the bars and tugs of the song. Where a scene changes midway, one set of
 * parts is shown up to a time and another from that time on. The numbers passed to the drawing
 * calls are layers, and a higher one covers a lower one, so they decide what hides the cow.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The bare cow looks for shelter. Each shelter is made of wool, or too thin.
internal sealed partial class AutumnCourse
{
    // The cow hides in a giant sock on a washing line. The sock unravels from its toe, until the cow hangs from the line by its front hooves.
    private void HideInTheSock(SceneObject page)
    {
        // The two halves of the scene meet at `drops`: the cow in the sock is shown until then,
        // the hanging cow from then on. Both must use the same value, or the two cows would
        // overlap or leave a gap.
        var drops = Tug(27, 1);
        HangTheWashing(page.Shown(0, drops), 5.2f, 4.2f);
        // The line is now higher, 7.6 instead of 5.2, and its nearest socks are further out, which
        // leaves room for the raised arms.
        HangTheWashing(page.Shown(drops), 7.6f, 7);
        var (notes, coat) = (Taps(4), CowCoat.Bare with { HasCap = true });
        // The swing takes two nested parts. The outer one turns at the line, and the inner one
        // goes back down by 5.1. The sock's top, at 5.1, therefore lies exactly on the pivot and
        // stays in place while the rest swings.
        var hides = page.Shown(0, drops).Part("Swings", new(0.4f, 4.9f, 0)).Sways(course.Phrase(4), 2 * beat, 8, new(0, 0, 3)).Part("Middle", new(0, -5.1f, 0));
        AddKickingLegs(hides.Part("Legs", default).Comes(course.Bar(24.5), new(0, 4, 0), 0.16f, Ease.OutQuad), 2, 0.2f, notes, 6, 14);
        cow.Body.AddChest(hides.Part("Chest", new(0, 2.2f, 0)).Sized(0.84f), 4);
        // The foot unravels before the shaft. Its nine times run from bar 22.7 to 22.7 + 8 * 0.27
        // = 24.86, just before the first time of the shaft at 24.9. If the two lists overlapped,
        // the shaft would go while some of the foot is left.
        double[] footEnds = [.. Enumerable.Range(0, 9).Select(i => course.Bar(22.7 + 0.27 * i))];
        double[] sockEnds = [.. new[] { 24.9, 25, 25.15, 25.7, 26.2, 26.5, 27, 27.15, 27.3 }.Select(course.Bar)];
        Unravel(hides, 14, new(9, 4, new(0, 5.1f, 4.7f), new(0, 3.4f, 4.3f), new(0.1f, 1, 4.3f), new(0.1f, -0.8f, 4.3f)), sockEnds, 1);
        Unravel(hides, 16, new(9, 4, new(2.3f, -0.3f, 1.5f), new(1.9f, -0.35f, 2.6f), new(1, -0.4f, 3.1f), new(-0.5f, -0.4f, 3),
            new(-3.3f, -0.5f, 2.9f), new(-4.4f, -0.6f, 1.7f)), footEnds, 0, 1, 2, 7, 8);
        cow.AddHead(hides.Part("Head", new(0, 7.6f, 0)).Sized(0.5f), 22, notes, coat);
        foreach (var side in Pages.Sides) cow.Body.AddArm(hides, 12, new(1.8f * side, 3.9f), new(2.9f * side, 4), new(2.7f * side, 5));

        // The inner part cancels the height of the pivot, 8 - 8 = 0, so the positions below are
        // measured from the page again, while the cow swings from a point near the line.
        var hangs = page.Shown(drops).Part("Swings", new(0, 8, 0)).Sways(drops, beat, 8, new(0, 0, 7)).Part("Middle", new(0, -8, 0));
        AddKickingLegs(hangs, 2, 0.4f, notes, 34, 40);
        cow.Body.AddChest(hangs.Part("Chest", new(0, 2.3f, 0)).Sized(0.9f), 4);
        foreach (var side in Pages.Sides) cow.Body.AddArm(hangs, 14, new(1.9f * side, 4.2f), new(3.6f * side, 5), new(3.3f * side, 7));
        cow.AddHead(hangs.Part("Head", new(0, 7, 0), new(0, 0, -6)).Sized(0.48f), 18, notes, coat, CowMood.Afraid);

        // The thread always starts at the end of the wool.
        DrawThread(page.Shown(0, footEnds[0]), 7, (-4.2f, -0.8f), (-5, -2), (-3.6f, -2.5f), (-2.4f, -1.9f), (-0.9f, -2.6f));
        // None of these three threads is shown while the foot unravels, from `footEnds[0]` to
        // `footEnds[^1]`. This one takes over when the foot is gone.
        DrawThread(page.Shown(footEnds[^1], drops), 1, (-1.5f, 1.7f), (-3.2f, 0.6f), (-2.4f, -0.8f), (-3, -2.2f), (-0.8f, -3));
        DrawThread(page.Shown(drops), 1, (-0.6f, 7.3f), (-4.6f, 4.2f), (-3.2f, 1.6f), (-4, -0.6f), (-2.6f, -2.2f), (-0.8f, -3));
    }

    // Adds two hind legs that kick to the sides. They are spread by `spread` degrees, and by `kick` more at each note.
    private void AddKickingLegs(SceneObject part, int layer, float high, PlayedNote[] notes, float spread, float kick)
    {
        foreach (var side in Pages.Sides)
        {
            // `side` mirrors both the rest position and the kick, so the legs part and never
            // cross. In the sock they rest at 6 degrees and reach 6 + 14 = 20 at a note; on the
            // line it is 34 + 40 = 74.
            var leg = part.Part("Leg", new(1.3f * side, high, 0), new(0, 0, spread * side))
                .Answers(notes, step => (step.turn, step.release) = (new(0, 0, kick * side), 0.4f));
            cow.AddLeg(leg, layer, 3.4f, CowCoat.Bare, 2, 1.6f, 0.3f * side);
        }
    }

    // Adds a washing line with ordinary socks. Its middle has the height `high`. The first socks have the distance `first` from it.
    private void HangTheWashing(SceneObject page, float high, float first)
    {
        page.Draw(1, paints.Horn, Ink.Stroke(Curve(new(-20, high + 1.6f, 0.14f), new(-10, high + 0.5f, 0.14f), new(0.4f, high, 0.14f),
            new(10, high + 0.5f, 0.14f), new(20, high + 1.6f, 0.14f))));
        // The places come in pairs, left and right, and `i / 2 % 2` gives both socks of a pair the
        // same colour: 0 and 1 are yellow, 2 and 3 rust. Just the first pair moves with `first`:
        // 4.2 puts it at -4 and 4.7.
        foreach (var (i, x) in new[] { 0.2f - first, first + 0.5f, -8.6f, 9.6f, -12.4f, 13.4f, -16, 17 }.Index())
        {
            // The square of `x` follows the sag of the line, so that the socks touch it. At 10
            // from the middle it adds 0.4 + 0.1 = 0.5, the same as the line's own point there. A
            // change to the curve above needs a change here. The delay of 0.2 per sock keeps them
            // from swinging in step.
            var sock = page.Part("Sock", new(x, high + 0.004f * x * x + 0.1f, 0)).Sways(course.Phrase(4) + 0.2 * i, 2 * beat, 8, new(0, 0, 5)).Sized(0.5f);
            new Knitting(8, 3, new(0, 0, 2.6f), new(0, -2.4f, 2.4f), new(-0.2f, -3.6f, 2.4f), new(-1, -4.2f, 2), new(-2.4f, -4.3f, 1.6f))
                .Draw(sock, 2, i / 2 % 2 == 0 ? paints.Yellow : paints.Rust, paints.Ivory, 1, 5);
        }
    }

    // The wool covers the face. One plait leaves, and an eye looks out of the gap.
    private void PeepThroughTheWool(SceneObject page)
    {
        cow.AddHead(page.Part("Head", new(0.3f, 9.2f, 0)).Sized(1.7f), 2, Taps(5), CowCoat.Naked);
        DrawThread(page, 40, (-2.2f, 2.6f), (-3.6f, 1), (-2.9f, -0.8f), (-3.4f, -2.2f), (-1.4f, -2.4f), (-0.2f, -3.4f));
        // The plait at 2.2 stands last, out of order, because its index 4 makes it the one that
        // leaves at bar 30. It also gets the highest layer of the five, 30 + 2 * 4 = 38, and so
        // lies over its neighbours, still below the thread at 40.
        foreach (var (i, x) in new[] { -4.1f, -2.25f, -0.4f, 4.5f, 2.2f }.Index())
        {
            var plait = page.Part("Plait", new(x, 10.5f, 0)).Sways(0.2 * i, 2 * beat, 8, new(0, 0, 1.5f));
            new Knitting(8, 1, new(0, 0, 2), new(0, -4, 2.3f), new(0.05f * x, -7, 2), new(0.1f * x, -8.4f, 0.9f))
                .Draw(KnittedCow.Wear(plait, i == 4 ? Worn.Until(course.Bar(30)) : Worn.Always, default, new(4, -20, 0)), 30 + 2 * i,
                    paints.Rust, paints.Ivory, 6);
        }
    }

    // The last plaits leave, until the cow sees that it is bare.
    private void OpenTheEyes(SceneObject page)
    {
        var sees = Tug(34, 1);
        // The first two legs are one pair and the last two the other. The second pair is longer,
        // spread wider, 22 degrees instead of 12, and three layers higher.
        foreach (var (i, side) in new[] { -1, 1, -1, 1 }.Index())
            cow.AddLeg(page.Part("Leg", new((i < 2 ? 1.6f : 2.2f) * side, -0.4f, 0), new(0, 0, (i < 2 ? 12 : 22) * side)), 2 + 3 * (i / 2), i < 2 ? 6.4f : 7.4f,
                CowCoat.Bare, i);
        cow.AddTail(page.Part("Tail", new(2.2f, 1, 0)), 1, CowCoat.Bare, (0, 0), (1.6f, 0.6f), (3.2f, -0.6f), (6, -1.4f), (9, 0.6f), (12, 1), (16, -1));
        var chest = Bony.Twofold(0.6f, (0, 3), (2.6f, 2.6f), (3.3f, 1), (2.9f, -1.6f), (1.6f, -2.9f), (0, -3.1f));
        page.Draw(10, paints.Skin, Ink.Shape(chest));
        page.Draw(11, paints.Hair, Bony.Patch(chest, 6, 8, (-2, 0.2f), (-1.6f, -1.4f)));
        DrawThread(page.Part("Thread", default).Leaves(sees, new(0, -14, 0), 0.16f), 16,
            (-1.4f, 3.4f), (-3, 2), (-2.8f, -0.4f), (-0.9f, -1.6f), (-1.1f, -2.8f), (-0.2f, -3.8f));
        // The index is the number of the plait, so the list needs an entry for each one that the
        // head asks for. Plaits 0 and 1 end at time 0 and are missing from the start. The last one
        // shares `sees` with the thread, so both go at the same moment.
        double[] gone = [0, 0, Tug(32, 2), course.Bar(33), sees];
        cow.AddHead(page.Part("Head", new(0, 5, 0)).Sized(0.9f), 18, Taps(5), CowCoat.Bare with { Hood = Worn.Never, Plait = i => Worn.Until(gone[i]) });
        AddNeighbours(page);
    }

    // The ashamed cow hides behind a tree that is much too thin. The last leaf hangs in front of its udder.
    private void HideBehindTheTree(SceneObject page)
    {
        // The layers make the joke work: legs, chest, head and blush stay below the trunk at 42,
        // the arms at 43 reach round it, and the last leaf at 46 hangs over everything.
        AddLand(page, 1);
        cow.AddTail(page.Part("Tail", new(1.8f, 0.6f, 0)), 1, CowCoat.Bare, (0, 0), (1.6f, -0.6f), (3.2f, 0.6f), (6, -0.4f), (9, 0.6f), (12, -1), (16, -2));
        foreach (var side in Pages.Sides)
            cow.AddLeg(page.Part("Leg", new(1.6f * side, 0.4f, 0), new(0, 0, -4 * side)), 4, 3.2f, CowCoat.Bare, 2, 1.8f, 0.4f * side);
        cow.Body.AddChest(page.Part("Chest", new(0, 2.2f, 0)).Sized(0.95f), 8);
        cow.AddHead(page.Part("Head", new(0, 6.9f, 0)).Sized(0.52f), 18, Taps(5), CowCoat.Naked);
        AddNeighbours(page);
        Blush(page, 41, course.Bar(35), new(0, 4.9f), 0.86f);
        // The height falls with the square of `x` to follow the hill: the leaf at -9 lies at -2.1
        // - 2.43 = -4.53. Multiplying `x` by 70 turns each leaf differently.
        page.DrawAll(3, paints.Yellow.Gap, new[] { -4.7f, -3.1f, 3, 4.6f, -9, 7.4f, 9.6f }
            .Select(static x => Leaf(new(x, -2.1f - 0.03f * x * x), 1.3f, 70 * x)));
        page.DrawAll(42, paints.Bark,
        [
            Ink.Stroke(Curve(new(0.4f, -2.6f, 1.1f), new(0.1f, -1.4f, 0.66f), new(-0.1f, 4, 0.56f), new(0.1f, 8, 0.46f), new(0, 12, 0.4f))),
            Ink.Stroke(Curve(new(0, 6.8f, 0.4f), new(-0.9f, 7.8f, 0.3f), new(-1.2f, 8.8f, 0.2f), new(-2, 9.8f, 0.06f))),
            Ink.Stroke(Curve(new(0.1f, 7.4f, 0.4f), new(1, 8.2f, 0.26f), new(1.3f, 9.2f, 0.16f), new(2, 9.9f, 0.06f))),
            Ink.Stroke(Curve(new(0.1f, 1.3f, 0.3f), new(0.8f, 1.7f, 0.2f), new(1.2f, 1.5f, 0.1f))),
        ]);
        var leaf = page.Part("Last leaf", new(0.9f, 1.6f, 0)).Sways(course.Bar(35), beat, 16, new(0, 0, 6));
        // The middle is chosen so that the stalk, after a turn of 160 degrees, ends at about (0,
        // 0.3), close to the pivot. The leaf thus sways from its stalk. Change size, turn and
        // middle together.
        leaf.Draw(46, paints.Yellow.Stitch, Leaf(new(-0.5f, -1.4f), 2.9f, 160));
        // The veins start at (-0.2, -0.6), where the stalk meets the turned leaf, so they must
        // move with the outline above.
        leaf.DrawAll(47, paints.Yellow.Gap, new[] { -50, 0, 50 }.Select(static turn =>
            Ink.Stroke(new(-0.2f, -0.6f, 0.14f), new Vector3(-0.2f, -0.6f, 0.03f) + 1.5f * Around(turn - 110, 1))));
        foreach (var side in Pages.Sides)
            cow.Body.AddArm(page, 43, new(2.1f * side, 4), new(2.7f * side, 2.2f), new(0.9f * side, side > 0 ? 3 : 2.1f));
    }

    // Returns the outline of a leaf with five tips. It is rotated by `turn` degrees.
    private static string Leaf(Vector2 middle, float size, float turn)
    {
        // Half an outline is enough, as `Halves` mirrors it: the tip at the top lies on the axis,
        // and the two at the side count twice, 1 + 2 * 2 = 5. The corners are turned before they
        // are scaled and moved, so the leaf turns about its own middle.
        var leaf = Halves(new(0, 0.62f), new(0.14f, 0.3f), new(0.46f, 0.36f), new(0.34f, 0.06f), new(0.6f, -0.1f), new(0.22f, -0.3f), new(0.05f, -0.3f),
            new(0.05f, -0.6f));
        return Ink.Shape(leaf.Select(corner => middle + size * Vector2.Transform(corner, Matrix3x2.CreateRotation(turn * Maths.Radians))));
    }
}
