using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The cow catches its thread and knits a new coat.
internal sealed partial class AutumnCourse
{
    // The coat runs away. The cow looks over it, runs after it, and catches its thread.
    private void ChaseTheCoat(SceneObject page)
    {
        var (follows, bites) = (course.Bar(47.5), course.Bar(50));
        AddLand(page, -2.2f, 1.4f);
        cow.AddHead(page.Part("Looks", new(1.6f, 6.9f, 0)).Leaves(follows - 0.1, new(0, -4, 0), 0.1f).Sized(0.66f), 1, Taps(7), CowCoat.Naked);
        var clothes = page.Part("Clothes", new(0.2f, 6, 0)).Rises(follows, new(0.4f, -4.2f, 0), 0.18f, Ease.OutQuad)
            .Stretches(follows, new(1.4f, 1.4f, 1), 0.18f, Ease.OutQuad)
            .Part("Gallops", default).Sways(course.Phrase(7), beat, -1, new(0, 0, 5)).Part("Flies", default).Ticks(bites, 0.18f, 1, new(0, 0, -16));
        // The front half of the coat unravels.
        var unravels = Worn.Until(course.Bar(50.8));
        var coat = new CowCoat
        {
            IsHollow = true, Trunk = i => i < 6 ? Worn.Always : Worn.Until(course.Bar(50.4 + 0.1 * (11 - i))), Legs = i => i % 2 == 0 ? unravels : Worn.Always,
            Hood = unravels, Plait = _ => unravels,
        };
        cow.AddSide(clothes.Sized(0.61f), 20, Taps(7), coat, 3.4f, 22);
        var bare = page.Part("Cow", new(1.2f, 0.5f, 0)).Comes(follows, new(14, 0, 0), 0.18f, Ease.OutQuad)
            .Part("Gallops", default).Sways(course.Phrase(7) + 0.2, beat, -1, new(0, 0, 5)).Part("Flies", default).Ticks(bites, 0.18f, 1, new(0, 0, -24));
        AddProfileCow(bare.Sized(0.57f), 50, Taps(7), CowCoat.Naked, 4, 26);
        DrawThread(page.Part("Thread", default).Comes(bites, new(0, 14, 0), 0.16f, Ease.OutQuad), 90,
            (0.9f, 5.6f), (-1.4f, 7.6f), (-3.8f, 7), (-4.2f, 4.6f), (-3.4f, 2.6f), (-2, 2));
    }

    // The cow knits its coat and its long tail from the thread that the line brings back.
    private void KnitTheCoat(SceneObject page)
    {
        AddKnitter(page, CowMood.Worried);
        var piece = LongPiece();
        for (var i = 0; i < piece.Rows; i += 2)
            piece.DrawRows(KnittedCow.Wear(page, Worn.Since(i < 4 ? 0 : course.Bar(54.6 + 0.1 * i)), new(0, 1, 0), default), i < 4 ? 8 : 4,
                i % 8 == 2 ? paints.Ivory : paints.Rust, i, i + 2);
    }

    // The cow pulls the coat over its head, and is stuck. Its horns and its muzzle stick out.
    private void StickInTheCoat(SceneObject page)
    {
        foreach (var side in Pages.Sides)
        {
            page.AddLimb(1, paints.Skin, new(1.8f * side, -0.6f, 2.6f), new(3.6f * side, -0.9f, 1.7f), new(4.5f * side, -1.6f, 1.1f));
            page.Draw(2, paints.Ink, Oval(4.7f * side, -1.9f, 1.3f, 1.2f));
        }

        page.Draw(4, paints.Skin, Blob(1, (0, 5), (2.4f, 4.4f), (3.2f, 2.4f), (3.6f, 0), (2.6f, -2), (0, -2.3f), (-2.6f, -2), (-3.6f, 0), (-3.2f, 2.4f),
            (-2.4f, 4.4f)));
        page.Draw(5, paints.SkinShade, Blob(1, (-1.1f, 0.2f), (0, 0.5f), (1.1f, 0.2f), (1, -0.9f), (0.6f, -1.6f), (0.25f, -1), (-0.25f, -1), (-0.6f, -1.6f),
            (-1, -0.9f)));
        var pulls = page.Part("Coat", new(0, 3, 0)).Sways(course.Bar(56.5), beat / 2, 8, new(0, 0, 5)).Part("Middle", new(0, -3, 0));
        pulls.Draw(6, paints.Muzzle, Blob(1, (-1.3f, 7.4f), (-1.6f, 8.6f), (-0.8f, 9.3f), (0.8f, 9.3f), (1.6f, 8.6f), (1.3f, 7.4f)));
        foreach (var side in Pages.Sides)
        {
            pulls.Draw(7, paints.Nostril, Oval(0.6f * side, 8.8f, 0.5f, 0.36f));
            pulls.Draw(6, paints.Horn, Ink.Stroke(Curve(new(1.4f * side, 6.2f, 0.8f), new(3.4f * side, 6.2f, 0.75f), new(4.5f * side, 7.2f, 0.55f),
                new(4.5f * side, 9.2f, 0.1f))));
            pulls.Draw(7, paints.Ink, Ink.Stroke(Curve(new(4.6f * side, 7.9f, 0.4f), new(4.6f * side, 8.5f, 0.26f), new(4.5f * side, 9.2f, 0.1f))));
            AddSleeve(pulls, 8, new(2.2f * side, 4.6f, 2), new(3.7f * side, 4, 1.8f), new(4.4f * side, 2, 1.7f));
        }

        new Knitting(10, 6, new(0, 8.5f, 2.6f), new(0, 7.4f, 4.2f), new(0, 5.6f, 5.4f), new(0, 2.4f, 6.4f)).Draw(pulls, 10, paints.Rust, paints.Ivory, 0, 8);
    }

    // The cow wears the coat. For the last sock, there is only yellow wool.
    private void BeginTheSock(SceneObject page)
    {
        AddKnitter(page, CowMood.Glad);
        new Knitting(6, 6, new(0, 5, 3.6f), new(0, 3.4f, 6.2f), new(0, 0.6f, 8.2f), new(0, -1.6f, 8.2f), new(0, -2.5f, 7.2f)).Draw(page, 6, paints.Rust, paints.Ivory, 4);
        var tail = LongPiece();
        for (var i = 4; i < tail.Rows; i += 2) tail.DrawRows(page, 4, i % 8 == 2 ? paints.Ivory : paints.Rust, i, i + 2);
        var sock = new Knitting(4, 2, new(0, 1.7f, 2.3f), new(0, 0, 2.4f), new(0, -1.5f, 2.5f));
        for (var i = 0; i < sock.Rows; i++)
            sock.DrawRows(KnittedCow.Wear(page, Worn.Since(Tug(58, 1 + 2 * i)), new(0, 1, 0), default), 40, paints.Yellow, i, i + 1);
    }

    // Returns a piece that hangs from the needles and reaches the edge of wide windows.
    private static Knitting LongPiece() =>
        new(20, 3, new(0, 1.7f, 3.6f), new(0, 0.2f, 3.6f), new(1.4f, -1.1f, 3), new(5, -1.2f, 3), new(9, 0.6f, 3), new(13, 0.4f, 3), new(18, -1, 3));

    // Adds the sitting cow with its needles and the thread.
    private void AddKnitter(SceneObject page, CowMood mood)
    {
        var notes = Taps(8);
        cow.AddHead(page.Part("Head", new(0, 7, 0)).Sized(0.6f), 14, notes, CowCoat.Naked, mood);
        page.Draw(2, paints.Skin, Blob(1, (0, 5), (2.4f, 4.4f), (3.6f, 2.4f), (4.2f, -0.6f), (3, -2), (0, -2.2f), (-3, -2), (-4.2f, -0.6f),
            (-3.6f, 2.4f), (-2.4f, 4.4f)));
        DrawThread(page, 39, (-1.2f, -3.3f), (-2, -3.2f), (-4, -2.9f), (-4.8f, -1), (-3.6f, 0.9f), (-1.4f, 1.6f));
        foreach (var side in Pages.Sides) AddArm(page, side, notes, hasSleeve: mood == CowMood.Glad);
    }

    // Adds a front leg that holds a knitting needle.
    private void AddArm(SceneObject page, int side, PlayedNote[] notes, bool hasSleeve)
    {
        var arm = page.Part("Arm", new(3.4f * side, 1.2f, 0)).Answers(notes, knit => (knit.turn, knit.release) = (new(0, 0, 12 * side), 0.3f));
        arm.Draw(60 + side, paints.Horn, Ink.Stroke(new(1.2f * side, -0.5f, 0.36f), new(-2.4f * side, 0.6f, 0.36f), new(-5 * side, 1.4f, 0.1f)));
        if (hasSleeve)
            new Knitting(6, 2, new(-1.2f * side, 2.6f, 1.5f), new(0.5f * side, 2.4f, 1.4f), new(1.4f * side, 1.2f, 1.3f), new(0.5f * side, 0.1f, 1.2f))
                .Draw(arm, 62, paints.Rust, paints.Ivory, 5);
        else
            arm.AddLimb(64, paints.SkinShade, new(-1 * side, 2.3f, 1.2f), new(0.5f * side, 1.9f, 1.1f), new(0.9f * side, 0.9f, 0.8f),
                new(0.1f * side, 0.1f, 0.7f));
        arm.Draw(65, paints.Ink, Oval(0, 0, 0.9f, 0.8f));
    }
}
