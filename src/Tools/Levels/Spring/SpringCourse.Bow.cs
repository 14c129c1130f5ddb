using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the cocoon and of the bow that flies away. Most of them last four bars, and change in between.
internal sealed partial class SpringCourse
{
    // It rains boots. Each tap lets some of them fall, and their laces hold them.
    private void RainBoots(SpringPage page)
    {
        AddRain(page);
        (float X, float Y)[] places = [(-3.8f, 6), (3.6f, 3), (-0.2f, 9.4f), (4.6f, -3.4f), (-4.3f, 0.6f), (4.6f, 8), (-4.2f, 10.6f), (-2.6f, -6)];
        foreach (var (i, (x, y)) in places.Index())
        {
            var time = i < page.Taps.Length ? page.Taps[i] : course.Bar(page.Bar + 3);
            AddHangingBoot(page.Root, x, y, time, i);
            // Only wide windows show these boots.
            foreach (var side in Sides) AddHangingBoot(page.Root, (7.6f + 1.45f * i) * side, y + 1.4f * side, time, i + 3);
        }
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
        foreach (var side in Sides)
            foreach (var (i, (x, y)) in new[] { (8.4f, 4), (11.6f, -2), (14.8f, 6) }.Index()) AddHangingBoot(page.Root, x * side, y - side, 0, i);
        var hangs = page.Root.Part("Cocoon", new(0, 12, 0)).Sways(course.Bar(page.Bar), 2 * beat, -1, new(0, 0, 1.6f)).Part("Hangs", new(0, -12, 0));
        hero.AddBody(hangs, 2, 8, new(0.4f, 12, 3.4f), new(-0.3f, 8, 6), new(0.2f, 2, 7.6f), new(0, -2.4f, 7));
        hero.AddHead(hangs.Sized(1.7f, new(0, 4.2f, 0)), 20);
        foreach (var (i, (y, width, lean)) in new[] { (9.4f, 6.4f, 0.5f), (-3.6f, 6.8f, -0.5f), (-2, 7.9f, 0.6f), (7.8f, 7.8f, -0.6f), (-0.3f, 8.5f, -0.4f),
            (1.2f, 8.6f, 0.5f), (6.4f, 8.4f, 0.4f), (2.4f, 8.6f, -0.4f) }.Index())
        {
            var winding = hangs.Part("Winding", new(-width / 2, y, 0), new(0, 0, -90)).Flows(course.Bar(page.Bar) + 2 * i * beat, 0.15f, isUpwards: true);
            winding.Cut(24 + 2 * i, paints, i % 3 == 1 ? paints.LaceShade : paints.Lace,
                Ink.Stroke(Ink.Round(new(lean, 0, 1.5f), new(0.5f, width / 2, 2), new(-lean, width, 1.5f))));
        }
    }

    // The page is the cocoon. Between two windings, the caterpillar sleeps, and opens one eye after the other.
    private void Wink(SpringPage page)
    {
        page.Root.Draw(0, paints.SkinShade, Box(-40, 40, -1, 8));
        page.Root.Cut(1, paints, paints.Face, "-7,9 -8.6,3 -6.4,-2 6.2,-2 8.8,3 7,9");
        foreach (var side in Sides)
        {
            var opens = course.Bar(page.Bar + (side < 0 ? 1 : 3));
            page.Root.Part("Lid", new(2.6f * side, 3.4f, 0)).Leaves(opens, default, 0.05f)
                .Draw(4, paints.Ink, Ink.Stroke(new(-1.1f, 0.2f, 0.4f), new(0, -0.2f, 0.4f), new(1.1f, 0.2f, 0.4f)));
            page.Root.Part("Eye", new(2.6f * side, 3.4f, 0)).Grows(opens, 0.15f).Draw(5, paints.Ink, Oval(0, 0, 1.9f, 2.2f));
        }

        // The windings beside the face move apart.
        foreach (var (i, (left, right, moves)) in new[] { (6.4f, 8.4f, 0.7f), (-1.4f, 0.8f, -0.5f), (9.4f, 10.4f, 0.7f), (-5, -2.4f, -0.5f), (-8.2f, -6.4f, 0),
            (-11.6f, -9.6f, 0) }.Index())
            page.Root.Part("Winding", default).Steps(new(0, moves, 0), Later(page))
                .Cut(8 + 2 * (i % 4), paints, i % 2 == 0 ? paints.Winding : paints.WindingShade,
                    Ink.Stroke(new(-24, left, 3.6f), new(0, (left + right) / 2, 3.8f), new(24, right, 3.6f)));
    }

    // The cocoon is a knot. One loop after the other comes out of it.
    private void TieTheBow(SpringPage page)
    {
        const float ground = -2.6f;
        AddGround(page.Root, ground);
        AddRow(page.Root, 2, ground);
        var bow = page.Root.Sized(0.86f, new(0, 4.6f, 0));
        foreach (var (i, side) in Sides.Index())
        {
            hero.AddEnd(bow, 20, side);
            var loop = bow.Part("Loop", new(0.6f * side, 0, 0));
            hero.AddLoop(i == 0 ? loop : loop.Grows(course.Bar(page.Bar + 1), 0.15f), 24, side);
        }

        hero.AddKnot(bow, 30);
        bow.Draw(34, paints.Face, "-1.7,0.3 -0.9,0.8 1.1,0.9 1.8,0.4 1,-0.5 -1.1,-0.6");
        foreach (var side in Sides) bow.Draw(35, paints.Ink, Oval(0.56f * side, 0.15f, 0.44f, 0.52f));
        hero.AddHead(bow.Part("Head", default).Grows(course.Bar(page.Bar + 3), 0.15f).Sized(0.78f), 36, default, page.Taps);
    }

    private void AddGround(SceneObject root, float height) => root.Cut(0, paints, paints.Land,
        Ink.Shape([new Vector2(-40, height), new(-6, height + 0.3f), new(7, height - 0.2f), new(40, height), new(40, -30), new(-40, -30)]));

    // Adds empty boots that stand on the ground on both sides of the path.
    private void AddRow(SceneObject root, int layer, float ground)
    {
        foreach (var (row, (down, size, places)) in new (float, float, float[])[]
            { (0.4f, 0.4f, [-16.4f, -12.4f, -8.2f, -4, 4, 8.2f, 12.4f, 16.4f]), (5.4f, 0.56f, [-15.6f, -9.8f, -4.2f, 4.2f, 9.8f, 15.6f]) }.Index())
            foreach (var x in places)
                root.Part("Boot", new(x - 1.6f * size, ground - down + 7 * size, 0)).Sized(size).AddBoot(layer + 6 * row, paints, isLaced: false);
    }

    // The bow flies, and its lace lifts the boots. They hang on both sides of the path.
    private void TakeOff(SpringPage page)
    {
        var flies = page.Root.Part("Butterfly", new(0, 3.4f, 0)).Steps(new(0, 0.7f, 0), Later(page));
        hero.AddBow(flies.Sized(0.84f), 60, page.Taps);
        // Only wide windows show the last boots.
        foreach (var (i, (x, y)) in new[] { (3.6f, -2.2f), (-3.8f, -4), (4.2f, -7.4f), (-4.2f, -9.4f), (8.6f, -3.4f), (-8.8f, -1), (13, -6),
            (-13.4f, -4.8f) }.Index())
        {
            var lifts = page.Root.Part("Boot", new(x, y, 0)).Rises(course.Bar(page.Bar + i % 4), new(0, -16, 0), 0.2f, Ease.OutCubic);
            lifts.Lace(2 + 7 * i, paints, new(0, 0.4f, 0.34f), new(-0.2f * x, 0.5f * (4 - y), 0.34f), new(-0.86f * x, 4 - y, 0.34f));
            lifts.Part("Hangs", default, new(0, 0, x < 0 ? 14 : -14)).Sized(x < 0 ? 0.62f : -0.62f).AddBoot(4 + 7 * i, paints);
        }
    }

    // The butterfly pulls its lace out of a boot that is larger than the page. With each bar, one more strip comes out.
    private void PullOutTheLace(SpringPage page)
    {
        const float size = 2.2f, apart = 17.6f;
        var (rim, knot, bars) = (new Vector2(-3.9f, 5.6f), new Vector2(3, 5), Later(page));
        // Only wide windows show the other boots.
        foreach (var i in new[] { -1, 0, 1 }) page.Root.Sized(size, new(rim.X + apart * i, rim.Y, 0)).AddBoot(2, paints, isLaced: i != 0);
        var tugs = page.Root.Part("Tugs", default).Answers(PlayedNote.At(page.Taps), static tug => (tug.move, tug.release) = (new(0.3f, 0.4f, 0), 0.3f));
        foreach (var (i, (from, to)) in LacedBoot.Strips.Index())
        {
            var (left, right) = (rim + size * from, rim + size * to);
            page.Root.Part("Strip", new(right, 0)).Shrinks(bars[i], new(0.02f, 1, 1), 0.15f).Lace(8, paints, new(left - right, 1.2f), new(0, 0, 1.1f));
            var tight = page.Root.Part("Tight lace", new(right, 0)).Leaves(bars[i], default, 0.01f);
            if (i > 0) tight = tight.Grows(bars[i - 1], 0.01f);
            tight.Lace(10, paints, new(0, 0, 0.9f), new(knot - right, 0.7f));
        }

        var flies = tugs.Part("Butterfly", new(knot, 0), new(0, 0, -24)).Steps(new(0, 0.3f, 0), bars).Scales(new(1.3f, 1.3f, 1), bars[2]);
        hero.AddBow(flies.Sized(0.5f), 14, page.Taps);
    }

    // The wings are larger than the page. In the third bar, the butterfly leans to the other side.
    private void FillTheSky(SpringPage page)
    {
        var turns = course.Bar(page.Bar + 2);
        var flies = page.Root.Part("Butterfly", new(1.6f, 4.4f, 0)).Steps(new(-3.2f, 0, 0), turns);
        var leans = flies.Part("Leans", default, new(0, 0, 34)).Ticks(turns, 0.2f, 1, new(0, 0, -68), Ease.OutCubic);
        hero.AddBow(leans.Scales(new(1.14f, 1.14f, 1), Later(page)).Sized(1.1f), 2, page.Taps);
    }

    // The butterfly leaves the boot of the first picture. At the last note, small caterpillars look out of it, and the path is their lace.
    private void LeaveTheBoots(SpringPage page)
    {
        const float apart = 12.6f, rim = 1.2f;
        var end = course.Song.End;
        foreach (var i in new[] { -1, 0, 1 })
        {
            var boot = page.Root.Part("Boot", new(apart * i, 0, 0));
            AddBootFront(boot, rim);
            foreach (var (n, (x, y, size)) in new[] { (-2.7f, 1.7f, 0.52f), (0.1f, 2.9f, 0.62f), (2.8f, 1.5f, 0.5f) }.Index())
            {
                var young = boot.Part("Young", new(x, rim + y, 0)).Rises(end - 0.1 + 0.08 * n, new(0, -8, 0), 0.2f, Ease.OutBack);
                hero.AddBody(young, 2 + 8 * (n % 2), 3, new(0, -3, 1.8f), new(0, -2, 1.8f), new(0, -1, 1.8f));
                hero.AddHead(young.Sized(size), 8 + 8 * (n % 2));
            }
        }

        var flies = page.Root.Part("Butterfly", new(0, 5, 0)).Steps(new(0, 2, 0), course.Bar(page.Bar + 1)).Leaves(end - 0.4, new(0, 14, 0), 0.4f);
        hero.AddBow(flies.Sized(0.66f), 30, page.Taps);
    }
}
