using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the cocoon and of the bow that flies away. Most of them last four bars, and change in between.
internal sealed partial class SpringCourse
{
    // It rains boots. In the second bar, one of them lands on the caterpillar's head.
    private void RainBoots(SpringPage page)
    {
        AddRain(page);
        var lands = course.Bar(page.Bar + 1);
        hero.AddBody(page.Root, 40, 7, new(4, -14, 5), new(2.6f, -8, 5), new(0.6f, -3.6f, 4.8f), new(0, 0, 4.4f));
        var head = page.Root.Sized(1.5f, new(0, 0.8f, 0));
        hero.AddHead(head, 62, Mood.Worried with { Gaze = new(0, 1) }, Mood.Grumpy, lands, page.Taps);
        head.Part("Hat", new(0.1f, 1.5f, 0), new(0, 0, 174)).Rises(lands, new(0, -14, 0), 0.2f, Ease.InQuad).Sized(0.5f).AddBoot(56, paints);
        (float X, float Y)[] places = [(-5, 3.4f), (4.6f, 7.8f), (-3.8f, -1.8f), (4.9f, 0.4f)];
        foreach (var (i, (x, y)) in places.Index())
            AddHangingBoot(page.Root, x, y, i < 2 ? 0 : course.Bar(page.Bar + i), i);
        // Only wide windows show these boots.
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 4; i++)
                AddHangingBoot(page.Root, (8.2f + 2.8f * i) * side, 6.4f - 5.6f * (i % 2) + side, i % 2 == 0 ? 0 : course.Bar(page.Bar + i), i + 3);
    }

    // Adds a boot that falls at a time and then hangs from the top of the page. Other numbers let it swing differently.
    private void AddHangingBoot(SceneObject root, float x, float y, double time, int number)
    {
        const float top = 20;
        var falls = root.Part("Lace", new(x, top, 0)).Rises(time, new(0, 24, 0), 0.2f, Ease.OutBack)
            .Sways(time, 2 * beat, -1, new(0, 0, number % 2 == 0 ? 1.2f : -1.2f));
        var layer = 2 + 6 * (number % 5);
        falls.Draw(1, paints.Lace, Ink.Stroke(new(0, 0, 0.3f), new(0, y - top, 0.3f)));
        falls.Part("Boot", new(0, y - top, 0), new(0, 0, number % 2 == 0 ? -14 : 14)).Sized(number % 2 == 0 ? 0.5f : -0.5f).AddBoot(layer, paints);
    }

    // Adds rain that falls by its own distance within each beat.
    private void AddRain(SpringPage page)
    {
        const float apart = 5;
        var rain = page.Root.Part("Rain", default).Rains(course.Bar(page.Bar) - beat, beat, 20, new(0, apart, 0));
        for (var column = -8; column <= 8; column++)
            for (var row = -3; row <= 2; row++)
            {
                var (x, y) = (2.3f * column, apart * (row + Parts.Any(column + 20, 1)));
                rain.Draw(0, paints.Land, Box(x - 0.12f, x + 0.12f, y - 2, y));
            }
    }

    // The caterpillar hangs from its lace. Every half bar, the lace goes around it once more, until only its eyes are visible.
    private void SpinTheCocoon(SpringPage page)
    {
        AddRain(page);
        // Only wide windows show these boots.
        foreach (var side in Pages.Sides)
            foreach (var (i, (x, y)) in new[] { (8.4f, 4), (11.6f, -2), (14.8f, 6) }.Index()) AddHangingBoot(page.Root, x * side, y - side, 0, i);
        var hangs = page.Root.Part("Cocoon", new(0, 13.2f, 0)).Sways(course.Bar(page.Bar), 2 * beat, -1, new(0, 0, 1.6f)).Part("Hangs", new(0, -12, 0));
        hero.AddBody(hangs, 2, 8, new(0.4f, 12, 3.4f), new(-0.3f, 8, 6), new(0.2f, 2, 7.6f), new(0, -2.4f, 7));
        hero.AddHead(hangs.Sized(1.7f, new(0, 4.2f, 0)), 18, Mood.Startled, Mood.Sleepy, course.Bar(page.Bar + 2));
        foreach (var (i, (y, width)) in new[] { (-3.2f, 6.7f), (-1.7f, 7.4f), (-0.2f, 7.7f), (1.3f, 7.9f), (9.5f, 6.3f), (2.8f, 7.9f), (8, 7.1f),
            (6.6f, 7.6f) }.Index())
            hangs.Part("Winding", new(-width / 2, y, 0), new(0, 0, -90)).Flows(course.Bar(page.Bar) + 2 * i * beat, 0.15f, isUpwards: true)
                .Cut(24 + 2 * i, paints, paints.Lace, Winding(width));
    }

    // Returns the visible half of a flat lace around a round body. It begins at the left edge of the body, and its y axis points to the right edge.
    private static string Winding(float width)
    {
        const int steps = 32;
        const float half = 0.56f, rise = 0.4f, sag = 0.8f;
        Vector2[] middle = [.. Enumerable.Range(0, steps + 1).Select(static i => MathF.SinCos(MathF.PI * ((float)i / steps - 0.5f)))
            .Select(at => new Vector2(sag * at.Cos - rise * at.Sin, width / 2 * (1 + at.Sin)))];
        return Ink.Shape([.. middle.Select(static at => at - new Vector2(half, 0)), .. middle.Reverse().Select(static at => at + new Vector2(half, 0))]);
    }

    // The cocoon lies in its lace as in a hammock. The caterpillar sleeps, and opens one eye after the other.
    private void Wink(SpringPage page)
    {
        var swings = page.Root.Part("Hammock", new(0, 12, 0)).Sways(course.Bar(page.Bar), 2 * beat, -1, new(0, 0, 3)).Sized(1.12f, new(0, -8.2f, 0));
        foreach (var side in Pages.Sides)
        {
            swings.Lace(0, paints, new(4.2f * side, 0.3f, 1.1f), new(6.6f * side, 1.4f, 0.9f), new(12 * side, 4.4f, 0.9f), new(24 * side, 9, 0.9f));
            foreach (var (i, (x, height)) in new[] { (4.2f, 2.8f), (3.5f, 4.6f), (2.7f, 6), (1.8f, 6.9f) }.Index())
                swings.Cut(2 + 2 * i, paints, i % 2 == 0 ? paints.LaceShade : paints.Lace, Oval(x * side, 0, 2.8f + 0.3f * i, height));
        }

        var face = swings.Sized(1.5f);
        face.Cut(10, paints, paints.Face, Oval(0, 0, 3.7f, 4.3f));
        face.DrawCurved(12, paints.Ink, Ink.Stroke(Curve(new(-0.6f, -0.7f, 0.1f), new(0, -0.98f, 0.2f), new(0.6f, -0.7f, 0.1f))));
        foreach (var side in Pages.Sides)
        {
            var (opens, place) = (course.Bar(page.Bar + (side < 0 ? 1 : 3)), new Vector2(0.8f * side, 0.35f));
            hero.AddClosedEye(face.Shown(0, opens), 12, place);
            hero.AddEye(face.Shown(opens), 12, place, side, Mood.Proud with { Gaze = new(0.4f, -0.7f) });
        }

        // The strips above and below the face move apart.
        foreach (var side in Pages.Sides)
            swings.Part("Winding", default).Steps(new(0, 0.22f * side, 0), Later(page))
                .Cut(16, paints, paints.Lace, Ink.Stroke(Curve(new(-3.4f, 1.3f * side, 0.1f),
                    new(-2.1f, 2.3f * side, 1.4f), new(0, 2.7f * side, 1.9f), new(2.1f, 2.3f * side, 1.4f), new(3.4f, 1.3f * side, 0.1f))));
    }

    // The cocoon is the knot in the lace of a boot. One loop after the other comes out of it. In the third bar, the lace pulls tight, and in the fourth, the
    // head comes out.
    private void TieTheBow(SpringPage page)
    {
        const float rim = 0.4f;
        var (first, tight) = (course.Bar(page.Bar + 0.5), course.Bar(page.Bar + 2));
        AddBootFront(page.Root.Scales(new(0.86f, 1, 1), tight), rim);
        var bow = page.Root.Part("Bow", new(0, rim + 2.8f, 0)).Steps(new(0, -1, 0), first).Scales(new(0.52f, 0.52f, 1), first).Sized(1.4f);
        foreach (var (i, side) in Pages.Sides.Index())
        {
            // The lace comes from both sides of the page until it is tied.
            bow.Shown(0, tight).Lace(36, paints, new(0, 0, 1.1f), new(5 * side, -0.6f, 1.1f), new(12 * side, 1.6f, 1.1f), new(40 * side, 9, 1.1f));
            hero.AddEnd(bow.Part("End", default).Grows(tight, 0.15f), 39, side);
            var loop = bow.Part("Loop", new(0.6f * side, 0, 0)).Grows(course.Bar(page.Bar + 0.5 * (i + 1)), 0.2f);
            hero.AddLoop(loop.Scales(new(0.9f, 1.3f, 1), tight), 43, side);
        }

        hero.AddKnot(bow.Part("Knot", default).Scales(new(0.86f, 0.86f, 1), tight).Sized(1.2f), 47);
        bow.DrawCurved(51, paints.Face, Blob(1, (-1.9f, 0.1f), (-1, 0.9f), (1, 0.9f), (1.9f, 0.1f), (1, -0.7f), (-1, -0.7f)));
        foreach (var side in Pages.Sides) hero.AddEye(bow.Sized(0.8f), 52, new(0.75f * side, 0.1f), side, Mood.Curious);
        hero.AddHead(bow.Part("Head", default).Grows(course.Bar(page.Bar + 3), 0.15f).Sized(1.05f), 56, Mood.Happy, page.Taps);
    }

    private void AddGround(SceneObject root, float height) => root.Cut(0, paints, paints.Land,
        Ink.Shape([.. Smooth(new(-40, height), new(-7, height + 0.3f), new(7, height - 0.2f), new(40, height)), new(40, -30), new(-40, -30)]));

    // The bow flies, and its lace lifts the boots. They hang on both sides of the path.
    private void TakeOff(SpringPage page)
    {
        var flies = page.Root.Part("Butterfly", new(0, 2.6f, 0)).Steps(new(0, 0.3f, 0), Later(page));
        hero.AddBow(flies.Sized(0.76f), 60, Mood.Strained with { Smile = 0.4f, Feelers = 0.8f }, page.Taps);
        // Only wide windows show the last boots.
        foreach (var (i, (x, y)) in new[] { (3.6f, -2.2f), (-3.8f, -4), (4.2f, -7.4f), (-4.2f, -9.4f), (8.6f, -3.4f), (-8.8f, -1), (13, -6),
            (-13.4f, -4.8f) }.Index())
        {
            var lifts = page.Root.Part("Boot", new(x, y, 0)).Rises(course.Bar(page.Bar + i % 4), new(0, -16, 0), 0.2f, Ease.OutCubic);
            lifts.Lace(2 + 7 * i, paints, new(0, 0.4f, 0.34f), new(-0.2f * x, 0.5f * (4 - y), 0.34f), new(-0.86f * x, 4 - y, 0.34f));
            lifts.Part("Hangs", default, new(0, 0, x < 0 ? 14 : -14)).Sized(x < 0 ? 0.62f : -0.62f).AddBoot(4 + 7 * i, paints);
        }
    }

    // The butterfly pulls its lace out of a boot that fills the page. With each bar, one more strip comes out.
    private void PullOutTheLace(SpringPage page)
    {
        const float size = 1.3f;
        var (rim, knot, bars) = (new Vector2(-2.3f, 4.2f), new Vector2(2.3f, 5.2f), Later(page));
        var ground = rim.Y - 7.1f * size;
        AddGround(page.Root, ground);
        page.Root.Sized(size, new(rim, 0)).AddBoot(2, paints, isLaced: false);
        // Only wide windows show the other boots. One of them has fallen over.
        page.Root.Part("Boot", new(-10.8f, ground + 7.1f, 0)).Sized(-1).AddBoot(2, paints);
        page.Root.Part("Fallen boot", new(9.6f, ground + 2, 0), new(0, 0, 90)).Sized(1).AddBoot(2, paints, isLaced: false);
        var tugs = page.Root.Part("Tugs", default).Answers(PlayedNote.At(page.Taps), static tug => (tug.move, tug.release) = (new(0.3f, 0.4f, 0), 0.3f));
        foreach (var (i, (from, to)) in LacedBoot.Strips.Index())
        {
            var (left, right) = (rim + size * from, rim + size * to);
            page.Root.Part("Strip", new(right, 0)).Shrinks(bars[i], new(0.02f, 1, 1), 0.15f).Lace(8, paints, new(left - right, 0.7f), new(0, 0, 0.64f));
            var tight = page.Root.Part("Tight lace", new(right, 0)).Leaves(bars[i], default, 0.01f);
            if (i > 0) tight = tight.Grows(bars[i - 1], 0.01f);
            tight.Lace(10, paints, new(0, 0, 0.6f), new(knot - right, 0.5f));
        }

        var flies = tugs.Part("Butterfly", new(knot, 0), new(0, 0, -24)).Steps(new(0, 0.3f, 0), bars).Scales(new(1.2f, 1.2f, 1), bars[2]);
        hero.AddBow(flies.Sized(0.56f), 14, Mood.Greedy with { Gaze = new(-0.6f, -0.9f), Feelers = 0.8f }, page.Taps);
    }

    // The wings are larger than the page. In the third bar, the butterfly leans to the other side.
    private void FillTheSky(SpringPage page)
    {
        var turns = course.Bar(page.Bar + 2);
        var flies = page.Root.Part("Butterfly", new(1.6f, 4.4f, 0)).Steps(new(-3.2f, 0, 0), turns);
        var leans = flies.Part("Leans", default, new(0, 0, 34)).Ticks(turns, 0.2f, 1, new(0, 0, -68), Ease.OutCubic);
        hero.AddBow(leans.Scales(new(1.14f, 1.14f, 1), Later(page)).Sized(1.1f), 2, Mood.Happy, page.Taps);
    }

    // The butterfly leaves the boot of the first picture. At the last note, small caterpillars look out of it, and the path is their lace.
    private void LeaveTheBoots(SpringPage page)
    {
        const float rim = 1.2f;
        var end = course.Song.End;
        AddBootFront(page.Root, rim);
        AddOuterBoots(page.Root, rim);
        // Only wide windows show the last one.
        foreach (var (n, (x, y, size)) in new[] { (-2.7f, 1.7f, 0.52f), (0.1f, 2.9f, 0.62f), (2.8f, 1.5f, 0.5f), (-10.1f, 3, 0.8f) }.Index())
        {
            var young = page.Root.Part("Young", new(x, rim + y, 0)).Rises(end - 0.1 + 0.08 * n, new(0, -13, 0), 0.2f, Ease.OutBack);
            hero.AddBody(young, 2 + 7 * (n % 2), 3, new(0, -3, 1.8f), new(0, -2, 1.8f), new(0, -1, 1.8f));
            hero.AddHead(young.Sized(size), 8 + 7 * (n % 2), Mood.Proud with { Gaze = new(0.6f * Math.Max(1 - n, -1), -0.5f) });
        }

        var flies = page.Root.Part("Butterfly", new(0, 4.4f, 0)).Steps(new(0, 0.6f, 0), course.Bar(page.Bar + 1)).Leaves(end - 0.4, new(0, 14, 0), 0.4f);
        hero.AddBow(flies.Sized(0.62f), 36, Mood.Proud with { Gaze = new(0, -0.8f) }, page.Taps);
    }
}
