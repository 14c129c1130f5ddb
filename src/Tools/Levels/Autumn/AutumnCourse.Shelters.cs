using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The bare cow looks for shelter. Each shelter is made of wool, or too thin.
internal sealed partial class AutumnCourse
{
    // The cow hides in a giant sock on a washing line. The sock unravels from its toe, until the cow hangs from the line by its horns.
    private void HideInTheSock(SceneObject page)
    {
        var drops = Tug(27, 1);
        HangTheWashing(page, drops);
        var swings = page.Part("Swings", new(0.4f, 4.5f, 0)).Sways(course.Phrase(4), 2 * beat, 8, new(0, 0, 3))
            .Part("Tilts", default).Ticks(drops, 0.2f, 1, new(0, 0, 9)).Part("Middle", new(0, -5.1f, 0));
        var legs = swings.Part("Legs", default).Comes(course.Bar(24.5), new(0, 4, 0), 0.16f, Ease.OutQuad);
        foreach (var side in Pages.Sides)
        {
            var leg = legs.Part("Leg", new(1.2f * side, 0.2f, 0), new(0, 0, 6 * side))
                .Answers(Taps(4), kick => (kick.turn, kick.release) = (new(0, 0, 16 * side), 0.4f));
            cow.AddLeg(leg, 2, 2.9f, CowCoat.Bare, 2);
        }

        swings.Draw(6, paints.Skin, Blob(1, (0, 4.8f), (1.5f, 4.4f), (1.7f, 3), (2, 1.4f), (1.8f, -0.1f), (0.9f, -0.6f), (-0.9f, -0.6f), (-1.8f, -0.1f),
            (-2, 1.4f), (-1.7f, 3), (-1.5f, 4.4f)));
        swings.Draw(7, paints.SkinShade, Blob(1, (-0.9f, 0.6f), (0, 0.8f), (0.9f, 0.6f), (0.8f, -0.2f), (0.5f, -0.8f), (0.2f, -0.3f), (-0.2f, -0.3f),
            (-0.5f, -0.8f), (-0.8f, -0.2f)));
        double[] footEnds = [.. Enumerable.Range(0, 9).Select(i => course.Bar(22.7 + 0.27 * i))];
        double[] sockEnds = [.. new[] { 24.9, 25, 25.15, 25.7, 26.2, 26.5, 27, 27.15, 27.3 }.Select(course.Bar)];
        Unravel(swings, 8, new(9, 4, new(0, 5.1f, 4.7f), new(0, 3.4f, 4.3f), new(0.1f, 1, 4.3f), new(0.1f, -0.8f, 4.3f)), sockEnds, 1);
        Unravel(swings, 10, new(9, 4, new(2.3f, -0.3f, 1.5f), new(1.9f, -0.35f, 2.6f), new(1, -0.4f, 3.1f), new(-0.5f, -0.4f, 3),
            new(-3.3f, -0.5f, 2.9f), new(-4.4f, -0.6f, 1.7f)), footEnds, 0, 1, 2, 7, 8);
        cow.AddHead(swings.Part("Head", new(0, 7.7f, 0)).Sized(0.54f), 12, Taps(4), new());
        foreach (var side in Pages.Sides)
        {
            var holds = swings.Shown(0, drops).Part("Arm", new(1.7f * side, 4.7f, 0));
            holds.AddLimb(38, paints.SkinShade, new(0, 0, 0.8f), new(0.1f * side, -0.5f, 0.7f));
            holds.Draw(39, paints.Ink, Oval(0.1f * side, -0.8f, 0.9f, 0.7f));
            var hangs = swings.Shown(drops).Part("Arm", new(1.5f * side, 3.5f, 0), new(0, 0, 14 * side));
            hangs.AddLimb(10, paints.SkinShade, new(0, 0, 1), new(0.2f * side, -1.2f, 0.7f), new(0, -2.2f, 0.6f));
            hangs.Draw(11, paints.Ink, new(-0.3f, -2.1f), new(-0.5f, -2.9f), new(0.5f, -2.9f), new(0.3f, -2.1f));
        }

        // The thread always starts at the end of the wool.
        DrawThread(page.Shown(0, footEnds[0]), 7, (-4.2f, -0.8f), (-5, -2), (-3.6f, -2.5f), (-2.4f, -1.9f), (-0.9f, -2.6f));
        DrawThread(page.Shown(footEnds[^1], drops), 1, (-1.5f, 1.7f), (-3.2f, 0.6f), (-2.4f, -0.8f), (-3, -2.2f), (-0.8f, -3));
        DrawThread(page.Shown(drops), 36, (-0.6f, 5.3f), (-3.2f, 4.2f), (-2.8f, 1.6f), (-3.6f, -0.6f), (-2.6f, -2.2f), (-0.8f, -3));
    }

    // Adds a washing line. It jumps up to the horns of the cow at the time `drops`. Other socks hang on it beside the picture of an upright window.
    private void HangTheWashing(SceneObject page, double drops)
    {
        var line = page.Part("Washing line", new(0, -0.4f, 0)).Floats(drops, 0.16f, 1, new(0, 2.1f, 0), Ease.OutQuad);
        line.Draw(1, paints.Horn, Ink.Stroke(Curve(new(-20, 6.6f, 0.14f), new(-10, 5.5f, 0.14f), new(0.4f, 5, 0.14f), new(10, 5.5f, 0.14f),
            new(20, 6.6f, 0.14f))));
        foreach (var (i, x) in new[] { -9.5f, 10.5f, -15.5f, 16.5f }.Index())
        {
            var sock = line.Part("Sock", new(x, 5.5f + (i < 2 ? 0 : 0.6f), 0)).Sways(course.Phrase(4) + 0.2 * i, 2 * beat, 8, new(0, 0, 4));
            new Knitting(12, 3, new(0, 0, 3), new(0, -3, 2.8f), new(-0.2f, -4.8f, 2.8f), new(-1.2f, -5.5f, 2.3f), new(-3, -5.6f, 1.8f))
                .Draw(sock, 2, i % 3 == 0 ? paints.Yellow : paints.Rust, paints.Ivory, 1, 6, 7);
        }
    }

    // The wool covers the face. One plait leaves, and an eye looks out of the gap.
    private void PeepThroughTheWool(SceneObject page)
    {
        var head = page.Part("Head", new(0, 10.8f, 0)).Sized(1.65f);
        cow.AddHead(head, 2, Taps(5), CowCoat.Naked);
        var eye = new Vector3(2.1f, 4.9f, 0);
        page.Draw(26, paints.Skin, Blob(1, (-3, 9), (0, 9.5f), (4, 9), (4.2f, 5), (2.8f, 1.9f), (0, 1), (-2.6f, 1.6f), (-3.3f, 5)));
        page.Part("Eye", eye).Answers(Taps(5), blink => (blink.stretch, blink.release) = (new(1, 0.2f, 1), 0.3f)).Draw(27, paints.Ink, Oval(0, 0, 1.9f, 3.3f));
        page.Part("Light", eye).Draw(28, paints.Muzzle, Oval(-0.3f, 0.7f, 0.55f, 0.95f));
        DrawThread(page, 40, (-2.2f, 2.6f), (-3.6f, 1), (-2.9f, -0.8f), (-3.4f, -2.2f), (-1.4f, -2.4f), (-0.2f, -3.4f));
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
        foreach (var (i, side) in new[] { -1, 1, -1, 1 }.Index())
            cow.AddLeg(page.Part("Leg", new((i < 2 ? 1.6f : 2.2f) * side, -0.4f, 0), new(0, 0, (i < 2 ? 12 : 22) * side)), 2 + 3 * (i / 2), i < 2 ? 6.4f : 7.4f,
                CowCoat.Bare, i);
        cow.AddTail(page.Part("Tail", new(2.2f, 1, 0)), 1, CowCoat.Bare, (0, 0), (1.6f, 0.6f), (3.2f, -0.6f), (6, -1.4f), (9, 0.6f), (12, 1), (16, -1));
        page.Draw(10, paints.Skin, Blob(1, (-2.6f, 2), (0, 3), (2.6f, 2), (3.4f, -0.6f), (2, -2.4f), (0, -2.8f), (-2, -2.4f), (-3.4f, -0.6f)));
        DrawThread(page.Part("Thread", default).Leaves(sees, new(0, -14, 0), 0.16f), 13,
            (-1.4f, 3.4f), (-3, 2), (-2.8f, -0.4f), (-0.9f, -1.6f), (-1.1f, -2.8f), (-0.2f, -3.8f));
        double[] gone = [0, 0, Tug(32, 2), course.Bar(33), sees];
        cow.AddHead(page.Part("Head", new(0, 5, 0)).Sized(0.9f), 14, Taps(5), CowCoat.Bare with { Hood = Worn.Never, Plait = i => Worn.Until(gone[i]) });
        AddNeighbours(page);
    }

    // Adds the heads of two cows in woollen coats, which look at the bare one. They are only visible in wide windows.
    private void AddNeighbours(SceneObject page)
    {
        foreach (var side in Pages.Sides) AddNeighbour(page, side, side < 0 ? paints.Yellow : paints.Ivory);
    }

    private void AddNeighbour(SceneObject page, int side, Wool cap)
    {
        var neighbour = page.Part("Neighbour", new(12.6f * side, 4.6f, 0)).Sized(side * 0.95f);
        new Knitting(9, 5, new(1, -1.4f, 3), new(3.4f, -3, 5), new(9, -7, 9)).Draw(neighbour, 3, cap, paints.Rust, 2, 6);
        cow.AddProfile(neighbour, 5, [], CowCoat.Bare, cap);
    }

    // The ashamed cow hides behind a tree that is much too thin.
    private void HideBehindTheTree(SceneObject page)
    {
        AddLand(page, -2.2f, 1);
        page.Draw(36, paints.Bark, Ink.Stroke(Curve(new(0.3f, -2.5f, 1), new(0.1f, -1.4f, 0.66f), new(-0.1f, 4, 0.56f), new(0.1f, 8, 0.46f),
            new(0, 12, 0.4f))));
        foreach (var side in Pages.Sides)
            cow.AddLeg(page.Part("Leg", new(1.7f * side, 0.4f, 0), new(0, 0, -9 * side)), 4, 3, CowCoat.Bare, 2);
        cow.AddTail(page.Part("Tail", new(2.4f, 0.6f, 0)), 1, CowCoat.Bare, (0, 0), (1.6f, -0.6f), (3.2f, 0.6f), (6, -0.4f), (9, 0.6f), (12, -1), (16, -2));
        page.Draw(8, paints.Skin, Blob(1, (0, 5.2f), (2, 4.6f), (2.6f, 3), (3.6f, 1.2f), (3.1f, -0.4f), (1, -0.8f), (-1, -0.8f), (-3.1f, -0.4f), (-3.6f, 1.2f),
            (-2.6f, 3), (-2, 4.6f)));
        cow.AddHead(page.Part("Head", new(0, 6.9f, 0)).Sized(0.56f), 10, Taps(5), CowCoat.Naked);
        AddNeighbours(page);
        Blush(page, 28, course.Bar(35), new(0, 4.8f), 0.86f);
        foreach (var side in Pages.Sides)
        {
            var (shoulder, hoof) = (new Vector3(2.2f * side, 3, 1), new Vector3(0.5f * side, side > 0 ? 1.6f : 0.7f, 0.7f));
            page.AddLimb(38, paints.SkinShade, shoulder, new(2.5f * side, 1.6f, 0.9f), hoof);
            page.Draw(40, paints.Ink, Oval(hoof.X - 0.2f * side, hoof.Y, 0.9f, 0.8f));
        }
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
        cow.AddHead(head.Shown(0, worries), 50, Taps(6), CowCoat.Naked, CowMood.Glad);
        cow.AddHead(head.Shown(worries), 50, Taps(6), CowCoat.Naked);
    }
}
