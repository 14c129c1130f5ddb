using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases.
internal sealed partial class AutumnCourse
{
    private const string BedSheet = "-1.7,0 1.7,0 1.8,-8 0.6,-8.3 -0.6,-7.9 -1.8,-8.2";

    // Adds knitted land with a curved horizon.
    private void AddLand(SceneObject page, float high, float bend)
    {
        const float half = 22;
        // Rows that are drawn together.
        const int group = 4;
        var deep = MathF.Max(high + 12, 9);
        var land = new Knitting(28, (int)(deep / 1.5f), [.. Enumerable.Range(-4, 9).Select(static i => i / 4f)
            .Select(x => new Vector3(half * x, high - deep / 2 - 4.8f * bend * x * x, deep))]);
        for (var row = 0; row < land.Rows; row += group) land.DrawRows(page, 0, paints.Field, row, row + group);
    }

    // Draws a loose end of the thread that is also the path.
    private void DrawThread(SceneObject part, int layer, params ReadOnlySpan<(float X, float Y)> points)
    {
        var way = new Vector3[points.Length];
        for (var i = 0; i < way.Length; i++) way[i] = new(points[i].X, points[i].Y, 0.3f);
        part.Draw(layer, paints.Thread, Ink.Stroke(Curve(way)));
    }

    // Hangs washing on lines that lead from the horns to both sides. Only wide windows show the things on them.
    // `things` has a letter for each place from left to right: a bed sheet (b), socks (s), a jumper (j), or nothing.
    private void HangWashing(SceneObject page, string things, float left = -4.8f, float right = 4.8f, float high = 9)
    {
        foreach (var side in Pages.Sides)
            page.Draw(1, paints.Ink, Ink.Stroke(Curve(new(side < 0 ? left : right, high, 0.12f), new(10.5f * side, 7.6f, 0.12f), new(20 * side, 8.2f, 0.12f))));
        foreach (var (i, x) in new[] { -16.2f, -12.1f, -8.2f, 8.2f, 12.1f, 16.2f }.Index())
        {
            var thing = page.Part("Washing", new(x, 7.9f, 0)).Sways(0.3 * i, 2 * beat, -1, new(0, 0, 2));
            if (things[i] == 'b') thing.Draw(2, paints.Horn, BedSheet);
            else if (things[i] == 'j') AddJumper(thing.Sized(0.62f), 2);
            else if (things[i] == 's') foreach (var side in Pages.Sides) cow.AddSock(thing.Part("Sock", new(0.95f * side, -0.3f, 0)).Sized(0.8f), 2, 7);
        }
    }

    // The storm blows bed sheets past both sides of wide windows.
    private void BlowSheets(SceneObject page, int phrase)
    {
        foreach (var (i, (x, y, turn)) in new[] { (-14.6f, 7.4f, 62f), (-16.4f, 1.4f, 20), (14.4f, 8.6f, -38), (10.6f, 2.4f, 74) }.Index())
            page.Part("Sheet", new(x, y, 0)).Floats(course.Phrase(phrase) + 0.2 * i, 4 * beat, 4, new(1.6f, 1.4f, 0)).Part("Turns", default, new(0, 0, turn))
                .Sways(course.Phrase(phrase), 4 * beat, 4, new(0, 0, 30)).Sized(0.8f).Draw(1, paints.Horn, BedSheet);
    }

    // The cow looks at the player and chews a thread. Its coat ends at the other end of the thread.
    private void ChewTheThread(SceneObject page)
    {
        HangWashing(page, "bb bb ");
        page.Draw(3, paints.Skin, Blob(1, (-4.2f, 3), (0, 4.4f), (4.2f, 3), (5.6f, -3), (6.8f, -14), (0, -18), (-6.8f, -14), (-5.6f, -3)));
        var coat = new Knitting(7, 9, new(0, 4.8f, 7), new(0, 2.4f, 10.2f), new(0, -2.4f, 11.8f));
        double[] gone = [Tug(2, 0), Tug(2, 1), Tug(2, 2), course.Bar(4)];
        for (var i = 0; i < coat.Rows; i++)
        {
            var left = coat.Rows - 1 - i;
            var row = KnittedCow.Wear(page, left < gone.Length ? Worn.Until(gone[left]) : Worn.Always, default, new(2, 0, 0));
            coat.DrawRows(row, 5, i == 3 ? paints.Ivory : paints.Rust, i, i + 1);
        }

        cow.AddHead(page.Part("Head", new(0, 5, 0)).Sized(0.95f), 8, Taps(1), new());
        DrawThread(page, 40, (0.3f, -1.2f), (0.9f, -1.9f), (0.2f, -2.5f), (-0.5f, -2.1f), (-0.9f, -2.7f), (-0.3f, -3.3f));
    }

    // The coat unravels from the tail to the head.
    private void LoseTheCoat(SceneObject page)
    {
        AddLand(page, -5, 1);
        HangWashing(page, "bb jbb", -5.4f, 0, 8.7f);
        double[] gone = [Tug(5, 0), Tug(5, 1), Tug(5, 2), course.Bar(7), course.Bar(8), Tug(9, 0), Tug(9, 1), Tug(9, 2), course.Bar(11), course.Bar(12)];
        var coat = new CowCoat { Trunk = i => i < gone.Length ? Worn.Until(gone[i]) : Worn.Always };
        cow.AddSide(page.Part("Cow", new(0.9f, 4.2f, 0)).Sized(0.8f), 4, Taps(2), coat, legs: 12);
    }

    // The cow undresses behind a washing line.
    private void HideBehindTheWashing(SceneObject page)
    {
        const float line = 2.9f;
        AddLand(page, -3, 1);
        double[] gone = [course.Bar(13), Tug(14, 0), Tug(14, 1), Tug(14, 2)];
        var coat = new CowCoat { Trunk = i => i < 10 ? Worn.Never : Worn.Always, Legs = i => Worn.Until(gone[i]), Tail = Worn.Until(course.Bar(17)) };
        cow.AddSide(page.Part("Cow", new(0.4f, 1.6f, 0)).Sized(0.9f), 4, Taps(3), coat, legs: 6.6f, hasHead: false);
        cow.AddHead(page.Part("Head", new(0, 6.9f, 0)).Sized(0.62f), 40, Taps(3), coat);
        page.Draw(70, paints.Ink, Ink.Stroke(new(-19, line + 0.3f, 0.14f), new(0, line, 0.14f), new(19, line + 0.3f, 0.14f)));
        foreach (var (i, x) in new[] { -4.6f, 4.6f, -2.6f, 2.6f }.Index())
        {
            var sock = page.Part("Sock", new(x, line - 0.2f, 0)).Comes(gone[i], new(0, -8, 0), 0.18f);
            cow.AddSock(sock.Part("Sways", default).Sways(0.2 * i, 2 * beat, -1, new(0, 0, 3)), 72, 5);
        }

        AddJumper(page.Part("Jumper", new(0, line, 0)).Comes(course.Bar(17), new(0, 8, 0), 0.18f), 80);
        foreach (var x in new[] { -15.4f, -9.2f, 9.2f, 15.4f })
            page.Draw(72, paints.Horn, Box(x - 2.8f, x + 2.8f, -2, line + 0.1f));
    }

    // Adds a jumper, 4 units wide and 6 units high. Its neck is at the origin.
    private void AddJumper(SceneObject part, int layer)
    {
        foreach (var side in Pages.Sides)
            new Knitting(4, 2, new(1.1f * side, -0.9f, 1.6f), new(2.4f * side, -2.2f, 1.5f), new(3 * side, -4.2f, 1.4f))
                .Draw(part, layer, paints.Rust, paints.Ivory, 3);
        new Knitting(7, 4, new(0, 0, 2.8f), new(0, -1, 3.4f), new(0, -3, 3.6f), new(0, -5.2f, 3.8f)).Draw(part, layer + 2, paints.Rust, paints.Ivory, 2, 5);
    }

    // The storm knits a whirlwind from the wool of the cow.
    private void KnitTheStorm(SceneObject page)
    {
        const int rings = 13;
        BlowSheets(page, 4);
        AddLand(page, -5, 1);
        for (var i = 0; i < rings; i++)
        {
            var (low, high) = (Edge(i), Edge(i + 1.12f));
            var ring = new Knitting(1, Math.Max((int)(high.Z / 1.2f), 1), low, (low + high) / 2, high);
            var sways = page.Part("Ring", new(0.25f * MathF.Sin(i), 0, 0)).Floats(0.12 * i + 0.01, beat, -1, new(0.3f + 0.06f * i, 0, 0));
            // The first rings are there from the start.
            ring.DrawRows(i < 4 ? sways : sways.Part("Comes", default).Comes(Tug(21, 1 + 2 * (i - 4)), new(8, 0, 0), 0.16f, Ease.OutQuad), 2 + 2 * i,
                i % 4 == 2 ? paints.Ivory : paints.Rust, 0, 1);
        }

        var coat = new CowCoat { Trunk = i => i < 9 ? Worn.Never : Worn.Until(Tug(27, i - 9)), Legs = static _ => Worn.Never, Tail = Worn.Never };
        var flies = page.Part("Cow", new(-0.8f, 3.6f, 0)).Floats(course.Phrase(4), 4 * beat, 4, new(2, 1.2f, 0))
            .Sways(course.Phrase(4), 4 * beat, 4, new(0, 0, 24));
        cow.AddSide(flies.Part("Middle", new(0.4f, 0, 0)).Sized(0.6f), 40, Taps(4), coat, 5, 34);

        static Vector3 Edge(float ring) => new(0, -3 + 1.02f * ring, 1.2f + 0.35f * ring + 0.075f * ring * ring);
    }

    // One plait after another leaves, until the cow sees that it is bare.
    private void OpenTheEyes(SceneObject page)
    {
        AddLand(page, -6.2f, 0.6f);
        HangWashing(page, "bssjbb");
        var sees = Tug(34, 1);
        foreach (var (i, side) in new[] { -1, 1, -1, 1 }.Index())
        {
            var leg = page.Part("Leg", new((i < 2 ? 1.6f : 2.2f) * side, -0.4f, 0), new(0, 0, (i < 2 ? 12 : 22) * side))
                .Ticks(Tug(36, 0), 0.16f, 1, new(0, 0, (i < 2 ? -14 : -40) * side));
            cow.AddLeg(leg, 2 + 3 * (i / 2), i < 2 ? 6.4f : 7.4f, CowCoat.Bare, i);
        }

        page.Draw(10, paints.Skin, Blob(1, (-2.6f, 2), (0, 3), (2.6f, 2), (3.4f, -0.6f), (2, -2.4f), (0, -2.8f), (-2, -2.4f), (-3.4f, -0.6f)));
        double[] gone = [Tug(30, 1), Tug(31, 1), Tug(32, 1), course.Bar(33), sees];
        cow.AddHead(page.Part("Head", new(0, 5, 0)).Sized(0.9f), 14, Taps(5),
            CowCoat.Bare with { Hood = Worn.Until(course.Bar(30)), Plait = i => Worn.Until(gone[i]) });
        foreach (var side in Pages.Sides)
            page.Part("Cheek", new(1.2f * side, 1.8f, -2.5f)).Grows(course.Bar(35), 0.16f).Draw(0, paints.Blush, Oval(0, 0, 1, 0.6f));
    }

    // The wind fills the jumper, which carries the cow through the night.
    private void FallAtNight(SceneObject page)
    {
        var (opens, far) = (course.Bar(38), course.Bar(41));
        AddLand(page.Part("Land", default).Rises(far, new(0, -12, 0), 0.18f, Ease.OutCubic), 0.4f, 1);
        var falls = page.Part("Falls", default).Floats(far, 0.18f, 1, new(1.6f, 4.2f, 0))
            .Part("Far away", default).Swells(far, 0.18f, 1, new(0.5f, 0.5f, 1))
            .Part("Sways", default).Sways(course.Phrase(6), 2 * beat, 8, new(0, 0, 4));
        var jumper = falls.Part("Jumper", new(0, 9.4f, 0)).Stretches(opens, new(0.3f, 1, 1), 0.18f, Ease.OutBack);
        foreach (var side in Pages.Sides)
        {
            new Knitting(4, 3, new(2 * side, -1.6f, 2.4f), new(3.9f * side, -2, 2.2f), new(5 * side, -3.6f, 2)).Draw(jumper, 2, paints.Rust, paints.Ivory, 2);
            jumper.Draw(1, paints.Thread, Ink.Stroke(new(side < 0 ? -3.2f : 2.4f, -6, 0.16f), new(side < 0 ? -2.4f : 0.6f, -7.4f, 0.16f)));
        }

        new Knitting(8, 8, new(0, 0.2f, 4.4f), new(0, -1.2f, 5.8f), new(0, -3.6f, 7.6f), new(0, -6.6f, 7.4f)).Draw(jumper, 4, paints.Rust, paints.Ivory, 2, 5);
        // The socks drift by, and one after another gets lost.
        foreach (var (i, (x, y, turn)) in new[] { (-2.9f, 7f, -14f), (9.4f, 5, 30), (-13.4f, 2, 40), (-9, 6.4f, -60) }.Index())
        {
            var sock = page.Part("Sock", new(x, y, 0)).Comes(Tug(i == 0 ? 41 : 38, i), new(0, 12, 0), 0.18f, Ease.OutQuad);
            cow.AddSock(sock.Part("Sways", default, new(0, 0, turn)).Sways(0.3 * i, 2 * beat, -1, new(0, 0, 12)).Sized(0.8f), 60, 6, isYellow: i == 3);
        }

        cow.AddSide(falls.Part("Cow", new(1.2f, -0.2f, 0)).Sized(0.5f), 30, Taps(6), CowCoat.Naked, 5, 20);
    }

    // The wind blows up the clothes. They run away, and the cow runs after them.
    private void ChaseTheCoat(SceneObject page)
    {
        BlowSheets(page, 7);
        var (follows, bites) = (course.Bar(47.5), course.Bar(50));
        AddLand(page, -2.4f, 1.4f);
        var clothes = page.Part("Clothes", new(-0.9f, 7.3f, 0)).Rises(follows, new(1.3f, -3.3f, 0), 0.18f, Ease.OutQuad)
            .Stretches(follows, new(1.3f, 1.3f, 1), 0.18f, Ease.OutQuad)
            .Part("Gallops", default).Sways(course.Phrase(7), beat, -1, new(0, 0, 5)).Part("Flies", default).Ticks(bites, 0.18f, 1, new(0, 0, -24));
        cow.AddSide(clothes.Sized(0.62f), 4, Taps(7), new() { IsHollow = true }, 4, 22);
        var bare = page.Part("Cow", new(1.3f, 0.6f, 0)).Comes(follows, new(14, 0, 0), 0.18f, Ease.OutQuad).Floats(bites, 0.18f, 1, new(0.7f, -0.9f, 0))
            .Part("Gallops", default).Sways(course.Phrase(7) + 0.2, beat, -1, new(0, 0, 5)).Part("Flies", default).Ticks(bites, 0.18f, 1, new(0, 0, -34));
        cow.AddSide(bare.Sized(0.6f), 50, Taps(7), CowCoat.Naked, 4, 26);
        // The cow catches a thread of the clothes.
        DrawThread(page.Part("Thread", default).Comes(bites, new(0, 14, 0), 0.16f, Ease.OutQuad), 80,
            (-2.6f, 6), (-3.6f, 4.4f), (-2.4f, 3.2f), (-2.9f, 1.8f), (-0.9f, 0.9f));
    }

    // The cow lies on its back and catches its socks with its feet.
    private void PutOnSocks(SceneObject page)
    {
        AddLand(page, -1, 1);
        HangWashing(page, "bbj bb", -7, 7);
        double[] caught = [course.Bar(54), Tug(55, 0), Tug(55, 1), Tug(55, 2)];
        var coat = new CowCoat
        {
            Trunk = i => Worn.Since(course.Bar(57 + i / 6.0)), Legs = i => Worn.Since(caught[i]), Tail = Worn.Since(course.Bar(56)), HasYellowSock = true,
        };
        cow.AddSide(page.Part("Cow", new(0.8f, 0, 0), new(0, 0, 180)).Sized(0.8f), 4, Taps(8), coat, 10, 3, hasHead: false);
        cow.AddHead(page.Part("Head", new(-2.9f, 2.2f, 0)).Sized(0.45f), 50, Taps(8),
            coat with { Hood = Worn.Since(course.Bar(59)), Plait = static _ => Worn.Never });
    }

    // The cow looks like before, except for one sock. With the last note, the line pulls the thread, and only this sock stays.
    private void LookLikeBefore(SceneObject page)
    {
        AddLand(page, -4, 1);
        HangWashing(page, "bb  bb", -5.4f, 0, 8.7f);
        var tug = course.Song.End;
        var coat = new CowCoat
        {
            Trunk = i => Worn.Until(tug + 0.05 * i), Legs = i => i == 3 ? Worn.Always : Worn.Until(tug + 0.2 * i), Tail = Worn.Until(tug),
            Hood = Worn.Until(tug + 0.7), Plait = i => Worn.Until(tug + 0.7 + 0.05 * i), HasYellowSock = true,
        };
        cow.AddSide(page.Part("Cow", new(0.9f, 4.2f, 0)).Sized(0.8f), 4, Taps(9), coat, legs: 10);
        DrawThread(page.Part("Thread", default).Leaves(tug, new(0, -8, 0), 0.16f), 60, (1, 2.2f), (0.3f, 1.2f), (0.8f, 0), (-0.5f, -1), (-0.9f, -2.4f));
    }
}
