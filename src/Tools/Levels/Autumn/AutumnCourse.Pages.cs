using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases.
internal sealed partial class AutumnCourse
{
    // Adds plain land, whose horizon is a knitted hem.
    private void AddLand(SceneObject page, float high, float bend)
    {
        const float half = 22, hem = 1.2f;
        Vector3[] horizon = [.. Enumerable.Range(-4, 9).Select(static i => i / 4f).Select(x => new Vector3(half * x, high - 4.8f * bend * x * x, hem))];
        page.Draw(0, paints.Field.Stitch, Ink.Shape([.. Curve(horizon), new(half, -24, 0), new(-half, -24, 0)]));
        new Knitting(28, 1, horizon).DrawRows(page, 1, paints.Field, 0, 28);
    }

    // Draws a loose end of the thread that is also the path.
    private void DrawThread(SceneObject part, int layer, params ReadOnlySpan<(float X, float Y)> points)
    {
        var way = new Vector3[points.Length];
        for (var i = 0; i < way.Length; i++) way[i] = new(points[i].X, points[i].Y, 0.3f);
        part.Draw(layer, paints.Thread, Ink.Stroke(Curve(way)));
    }

    // Draws a coat whose rows disappear at the given times, starting with the last row. The rows `bands` are ivory.
    private void Unravel(SceneObject page, int layer, Knitting coat, double[] gone, params ReadOnlySpan<int> bands)
    {
        for (var i = 0; i < coat.Rows; i++)
        {
            var left = coat.Rows - 1 - i;
            coat.DrawRows(KnittedCow.Wear(page, left < gone.Length ? Worn.Until(gone[left]) : Worn.Always, default, new(2, 0, 0)), layer,
                bands.Contains(i) ? paints.Ivory : paints.Rust, i, i + 1);
        }
    }

    // Lets two cheeks blush at a time. They lie at the distance `away` from the point between them.
    private void Blush(SceneObject page, int layer, double time, Vector2 middle, float away)
    {
        foreach (var side in Pages.Sides)
            page.Part("Cheek", new(middle.X + away * side, middle.Y, 0)).Grows(time, 0.16f).Draw(layer, paints.Blush, Oval(0, 0, 0.85f * away, 0.5f * away));
    }

    // Adds the cow from the side. It looks ahead and calls.
    private void AddProfileCow(SceneObject part, int layer, PlayedNote[] notes, CowCoat coat, float legs, float spread = 0)
    {
        cow.AddSide(part, layer, notes, coat, legs, spread, hasHead: false);
        cow.AddProfile(part.Part("Head", new(-4.1f, 2.5f, 0)).Sized(0.66f), layer + 24, notes, coat);
    }

    // The cow looks like a hill of wool. It chews a thread, and the lowest rows of the hill disappear, until its thin legs are visible.
    private void ChewTheThread(SceneObject page)
    {
        AddLand(page, -2.2f, 0.4f);
        foreach (var (i, x) in new[] { -2.6f, 2.6f, -4.1f, 4.1f }.Index()) cow.AddLeg(page.Part("Leg", new(x, 2.4f, 0)), 3, 4.8f, CowCoat.Bare, i);
        page.Draw(9, paints.Skin, Blob(1, (-4.8f, 3), (0, 5), (4.8f, 3), (4.6f, 1.2f), (0, 0.4f), (-4.6f, 1.2f)));
        var coat = new Knitting(9, 13, new(0, 6.6f, 12), new(0, 5.4f, 16.5f), new(0, 2.4f, 22), new(0, -2.6f, 26));
        double[] gone = [Tug(2, 0), Tug(2, 1), Tug(2, 2), course.Bar(3), course.Bar(4)];
        Unravel(page, 10, coat, gone, 3, 7);
        cow.AddHead(page.Part("Head", new(0, 5, 0)).Sized(0.95f), 14, Taps(1), new());
        DrawThread(page, 50, (0.3f, -1.2f), (0.9f, -1.9f), (0.2f, -2.5f), (-0.5f, -2.1f), (-0.9f, -2.7f), (-0.3f, -3.3f));
    }

    // The cow is seen from behind, and looks back. Its coat goes up like a curtain.
    private void RaiseTheCurtain(SceneObject page)
    {
        var notes = Taps(2);
        cow.AddProfile(page.Part("Head", new(1.4f, 7, 0), new(0, 0, -15)).Sized(0.74f), 2, notes, new());
        new Knitting(4, 4, new(2, 6.4f, 2.4f), new(1.5f, 4.8f, 3), new(0.4f, 2.6f, 4)).Draw(page, 0, paints.Rust, paints.Ivory);
        page = page.Sized(0.86f, new(0, -0.5f, 0));
        foreach (var side in Pages.Sides)
        {
            var leg = page.Part("Leg", new(2.3f * side, 0.8f, 0)).Answers(notes, step => (step.turn, step.release) = (new(0, 0, 7 * side), 0.4f));
            cow.AddLeg(leg, 18, 3.6f, CowCoat.Bare, 2);
        }

        page.Draw(22, paints.Skin, Blob(1, (0, 4.7f), (2.4f, 4.5f), (3.9f, 3.4f), (4.3f, 1.6f), (3.2f, -0.2f), (1.3f, -0.1f), (0, 0.8f), (-1.3f, -0.1f),
            (-3.2f, -0.2f), (-4.3f, 1.6f), (-3.9f, 3.4f), (-2.4f, 4.5f)));
        Blush(page, 24, course.Bar(10), new(0, 2.1f), 2.1f);
        page.Draw(23, paints.SkinShade, Ink.Stroke(Curve(new(0, 4, 0.06f), new(0.1f, 2.4f, 0.24f), new(0, 0.8f, 0.1f))));
        DrawThread(page, 28, (-3.2f, 4.4f), (-3.4f, 1), (-2.6f, -0.8f), (-0.6f, -1.4f), (0.6f, -2.6f), (0, -3.3f));
        var coat = new Knitting(7, 7, new(0, 5, 4.8f), new(0, 4, 7.4f), new(0, 2.6f, 9), new(0, 1.2f, 9.5f), new(0, -1.4f, 9.6f));
        double[] gone = [Tug(5, 2), course.Bar(6), course.Bar(7), course.Bar(8), Tug(9, 0), Tug(9, 2)];
        Unravel(page, 50, coat, gone, 0, 4);
        cow.AddTail(page.Part("Tail", new(0, 4.4f, 0)), 30, new(), (0, 0), (0, -1.8f), (1.2f, -3.4f), (4.2f, -3.4f), (7.4f, -1.2f), (11, 0.2f), (14.6f, -1.6f),
            (19, -1.4f));
    }

    // The coat unravels from the tail to the head. The cow turns around and looks for it.
    private void LoseTheCoat(SceneObject page)
    {
        AddLand(page, -2.2f, 1);
        double[] gone = [0, 0, Tug(14, 0), Tug(14, 1), Tug(14, 2), course.Bar(15.5), course.Bar(16), course.Bar(17), course.Bar(18)];
        var coat = CowCoat.Bare with { Trunk = i => i < gone.Length ? Worn.Until(gone[i]) : Worn.Always, Tail = Worn.Always };
        var turns = page.Part("Turns", new(0, 4.9f, 0)).Swells(course.Bar(17.5), 0.16f, 1, new(-1, 1, 1));
        DrawThread(turns, 18, (-2.6f, 0.3f), (0, -0.4f), (2, -0.3f), (2.4f, -2), (0.6f, -3.6f), (-0.8f, -5.6f), (0.4f, -7), (0, -8.2f));
        AddProfileCow(turns.Part("Cow", new(1.1f, 0, 0)).Sized(0.71f), 4, Taps(3), coat, 9.5f);
    }

    // The storm knits a whirlwind from the wool of the cow.
    private void KnitTheStorm(SceneObject page)
    {
        const int rings = 14, started = 6, front = 90;
        // The cone lies nearer than the cow, and would look too large.
        var cone = page.Sized(1 - 0.05f * front * Pages.Shrink);
        for (var i = 0; i < rings; i++)
        {
            var (low, high) = (Edge(i), Edge(i + 1.12f));
            var ring = new Knitting(1, Math.Max((int)(high.Z / 1.2f), 1), low, (low + high) / 2, high);
            var sways = (i < started ? cone : page).Part("Ring", new(0.25f * MathF.Sin(i), 0, 0))
                .Floats(0.12 * i + 0.01, beat, -1, new(0.3f + 0.06f * i, 0, 0));
            // The first rings are there from the start. The cow is stuck in them.
            ring.DrawRows(i < started ? sways : sways.Part("Comes", default).Comes(Tug(21, 1 + 2 * (i - started)), new(8, 0, 0), 0.16f, Ease.OutQuad),
                i < started ? front + 2 * i : 2 * i,
                i % 4 == 2 ? paints.Ivory : paints.Rust, 0, 1);
        }

        DrawThread(page, 1, (0, -1.6f), (0.3f, -2.3f), (-0.2f, -2.9f));
        var coat = new CowCoat { Trunk = i => i < 9 ? Worn.Never : Worn.Until(Tug(27, i - 9)), Legs = static _ => Worn.Never, Tail = Worn.Never };
        var turns = page.Part("Turns", new(0.2f, 3.6f, 0)).Swells(course.Bar(25), 0.16f, 1, new(-1, 1, 1));
        var flies = turns.Part("Cow", new(-0.9f, 0, 0)).Floats(course.Phrase(4), 4 * beat, 4, new(1, 1.2f, 0))
            .Sways(course.Phrase(4), 4 * beat, 4, new(0, 0, 24));
        cow.AddSide(flies.Part("Middle", new(0.4f, 0, 0)).Sized(0.53f), 40, Taps(4), coat, 5, 34);

        // The upper rings are so wide that they cover the sky of wide windows.
        static Vector3 Edge(float ring) => new(0, -2.4f + 0.95f * ring, 1.2f + 0.3f * ring + 0.07f * ring * ring + 0.0005f * ring * ring * ring * ring);
    }

    // One plait after another leaves, until the cow sees that it is bare.
    private void OpenTheEyes(SceneObject page)
    {
        var sees = Tug(34, 1);
        foreach (var (i, side) in new[] { -1, 1, -1, 1 }.Index())
        {
            var leg = page.Part("Leg", new((i < 2 ? 1.6f : 2.2f) * side, -0.4f, 0), new(0, 0, (i < 2 ? 12 : 22) * side))
                .Ticks(Tug(36, 0), 0.16f, 1, new(0, 0, (i < 2 ? -8 : -15) * side));
            cow.AddLeg(leg, 2 + 3 * (i / 2), i < 2 ? 6.4f : 7.4f, CowCoat.Bare, i);
        }

        cow.AddTail(page.Part("Tail", new(2.2f, 1, 0)), 1, CowCoat.Bare, (0, 0), (1.6f, 0.6f), (3.2f, -0.6f), (6, -1.4f), (9, 0.6f), (12, 1), (16, -1));
        page.Draw(10, paints.Skin, Blob(1, (-2.6f, 2), (0, 3), (2.6f, 2), (3.4f, -0.6f), (2, -2.4f), (0, -2.8f), (-2, -2.4f), (-3.4f, -0.6f)));
        DrawThread(page.Part("Thread", default).Leaves(sees, new(0, -14, 0), 0.16f), 13,
            (-1.4f, 3.4f), (-3, 2), (-2.8f, -0.4f), (-0.9f, -1.6f), (-1.1f, -2.8f), (-0.2f, -3.8f));
        double[] gone = [Tug(30, 1), Tug(31, 1), Tug(32, 1), course.Bar(33), sees];
        cow.AddHead(page.Part("Head", new(0, 5, 0)).Sized(0.9f), 14, Taps(5),
            CowCoat.Bare with { Hood = Worn.Until(course.Bar(30)), Plait = i => Worn.Until(gone[i]) });
        Blush(page, 40, course.Bar(35), new(0, 1.8f), 1.2f);
    }

    // The cow rests in a knitted hammock, whose rope is as wide as the window. The line pulls the wool from under its belly.
    private void RestInTheHammock(SceneObject page)
    {
        const int strips = 5;
        var worries = course.Bar(42);
        double[] gone = [course.Bar(39), course.Bar(41), worries, course.Bar(43), double.MaxValue];
        var swings = page.Part("Swings", new(0, 12, 0)).Sways(course.Phrase(6), 2 * beat, 8, new(0, 0, 1.5f)).Part("Middle", new(0, -12, 0));
        cow.AddSide(swings.Part("Cow", new(0.9f, 3.6f, 0)).Sized(0.72f), 2, Taps(6), CowCoat.Naked, 6, 6, hasHead: false);
        DrawThread(page, 28, (1.4f, 3.4f), (1.2f, 1.6f), (0, 0), (1, -1.4f), (0, -2.4f), (0, -3.3f));
        var hammock = swings.Sized(0.82f);
        for (var i = 0; i < strips; i++)
        {
            // The lowest strip leaves first. All of them end in the two knots.
            var low = -0.4f + 1.1f * i;
            var strip = new Knitting(14, 1, new(-4.9f, 8, 0.5f), new(-4.3f, 0.5f * (low + 7), 1), new(-2.4f, low + 0.8f, 1.2f), new(0, low, 1.25f),
                new(2.4f, low + 0.8f, 1.2f), new(4.3f, 0.5f * (low + 7), 1), new(4.9f, 8, 0.5f));
            strip.DrawRows(KnittedCow.Wear(hammock, Worn.Until(gone[i]), default, new(6, 0, 0)), 30 + 2 * i, i == 1 ? paints.Ivory : paints.Rust, 0, 14);
        }

        foreach (var side in Pages.Sides)
        {
            new Knitting(12, 1, new(4.6f * side, 7.4f, 1), new(5.6f * side, 8.6f, 0.9f), new(11 * side, 8.4f, 0.9f), new(20 * side, 10, 0.9f))
                .DrawRows(hammock, 42, paints.Rust, 0, 12);
            new Knitting(2, 1, new(4.5f * side, 7.2f, 1.3f), new(5.2f * side, 8.5f, 1.3f)).DrawRows(hammock, 44, paints.Ivory, 0, 2);
        }

        var head = swings.Part("Head", new(-0.5f, 6.4f, 0)).Sized(0.5f);
        cow.AddHead(head.Shown(0, worries), 50, Taps(6), CowCoat.Naked, isGlad: true);
        cow.AddHead(head.Shown(worries), 50, Taps(6), CowCoat.Naked);
    }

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
        var bare = page.Part("Cow", new(1.4f, 0.6f, 0)).Comes(follows, new(14, 0, 0), 0.18f, Ease.OutQuad)
            .Part("Gallops", default).Sways(course.Phrase(7) + 0.2, beat, -1, new(0, 0, 5)).Part("Flies", default).Ticks(bites, 0.18f, 1, new(0, 0, -24));
        AddProfileCow(bare.Sized(0.64f), 50, Taps(7), CowCoat.Naked, 4, 26);
        DrawThread(page.Part("Thread", default).Comes(bites, new(0, 14, 0), 0.16f, Ease.OutQuad), 90,
            (0.4f, 6.4f), (-1.6f, 7.6f), (-3.8f, 7), (-4.2f, 4.6f), (-3.4f, 2.8f), (-2.2f, 2.2f));
    }

    // The cow knits its coat and its long tail from the thread that the line brings back. For the last sock, there is only yellow wool.
    private void KnitTheCoat(SceneObject page)
    {
        var (notes, wears) = (Taps(8), course.Bar(58));
        var head = page.Part("Head", new(0, 7, 0)).Sized(0.6f);
        cow.AddHead(head.Shown(0, wears), 14, notes, CowCoat.Naked);
        cow.AddHead(head.Shown(wears), 14, notes, CowCoat.Naked, isGlad: true);
        page.Draw(2, paints.Skin, Blob(1, (0, 5), (2.4f, 4.4f), (3.6f, 2.4f), (4.2f, -0.6f), (3, -2), (0, -2.2f), (-3, -2), (-4.2f, -0.6f),
            (-3.6f, 2.4f), (-2.4f, 4.4f)));
        new Knitting(6, 6, new(0, 4.8f, 5), new(0, 2.4f, 7.6f), new(0, -0.6f, 8.8f), new(0, -2.5f, 8.6f))
            .Draw(KnittedCow.Wear(page, Worn.Since(wears), new(0, 9, 0), default), 6, paints.Rust, paints.Ivory, 4);

        DrawThread(page, 39, (-1.2f, -3.3f), (-2, -3.2f), (-4, -2.9f), (-4.8f, -1), (-3.6f, 0.9f), (-1.4f, 1.6f));
        KnitTheTail(page, wears);
        KnitTheSock(page);
        foreach (var side in Pages.Sides) AddArm(page, side, notes);
    }

    // A long piece comes from the needles. Its first part leaves when the cow wears the coat. The rest stays behind the coat as the tail.
    private void KnitTheTail(SceneObject page, double wears)
    {
        var piece = new Knitting(20, 3, new(0, 1.7f, 3.6f), new(0, 0.2f, 3.6f), new(1.4f, -1.1f, 3), new(5, -1.2f, 3), new(9, 0.6f, 3), new(13, 0.4f, 3),
            new(18, -1, 3));
        for (var i = 0; i < piece.Rows; i += 2)
        {
            var worn = new Worn(i < 4 ? 0 : course.Bar(54.6 + 0.1 * i), i < 4 ? wears : double.MaxValue);
            piece.DrawRows(KnittedCow.Wear(page, worn, new(0, 1, 0), new(0, 9, 0)), i < 4 ? 8 : 4, i % 8 == 2 ? paints.Ivory : paints.Rust, i, i + 2);
        }
    }

    private void KnitTheSock(SceneObject page)
    {
        var sock = new Knitting(6, 2, new(0, 1.7f, 2.3f), new(0, 0, 2.4f), new(0, -3, 2.5f));
        for (var i = 0; i < sock.Rows; i++)
            sock.DrawRows(KnittedCow.Wear(page, Worn.Since(Tug(58, 1 + i)), new(0, 1, 0), default), 40,
                i == sock.Rows - 2 ? paints.Ivory : paints.Yellow, i, i + 1);
    }

    // Adds a front leg that holds a knitting needle.
    private void AddArm(SceneObject page, int side, PlayedNote[] notes)
    {
        var arm = page.Part("Arm", new(3.4f * side, 1.2f, 0)).Answers(notes, knit => (knit.turn, knit.release) = (new(0, 0, 12 * side), 0.3f));
        arm.Draw(60 + side, paints.Horn, Ink.Stroke(new(1.2f * side, -0.5f, 0.36f), new(-2.4f * side, 0.6f, 0.36f), new(-5 * side, 1.4f, 0.1f)));
        arm.AddLimb(64, paints.SkinShade, new(-1 * side, 2.3f, 1.2f), new(0.5f * side, 1.9f, 1.1f), new(0.9f * side, 0.9f, 0.8f),
            new(0.1f * side, 0.1f, 0.7f));
        arm.Draw(65, paints.Ink, Oval(0, 0, 0.9f, 0.8f));
    }
}
