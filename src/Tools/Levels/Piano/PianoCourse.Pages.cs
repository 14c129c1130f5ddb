using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases. Each one changes with the bars.
internal sealed partial class PianoCourse
{
    private static readonly int[] Sides = [-1, 1];

    // The second beat of a bar with three beats, as a part of the bar. The high note of each leap sounds there.
    private const double HighNote = 1 / 3d;

    // Distance of the page with the tie. It hides the path above the knot.
    private const float TiePage = 66;

    private SceneObject Page(int phrase, float distance = Pages.Distance) =>
        course.AddPage(Appears(phrase), course.PageEnd(phrase), paints.Paper, distance: distance);

    // The soloist plays on the conductor's baton. It rises with each leap of the tune: by a third, and then by a fifth.
    private void RaiseTheBaton()
    {
        const float height = 0.9f, third = 0.8f, fifth = 1.6f;
        var arm = Page(1).Steps(new(0, third, 0), Bar(1, 1 + HighNote)).Steps(new(0, -third, 0), Bar(1, 3)).Steps(new(0, fifth, 0), Bar(1, 3 + HighNote));
        var hand = AddHand(arm);
        hand.Draw(0, paints.Ink, Ink.Stroke(new(1.6f, -0.4f, 0.56f), new(-9, height, 0.2f)));
        hand.Sized(0.95f, new(-5, 0.62f * height, 0), -5).AddSoloist(paints.Second);
    }

    // Adds the conductor's hand, which reaches down to the middle of the page.
    private SceneObject AddHand(SceneObject arm)
    {
        var hand = arm.Sized(0.9f, new(0, 5.6f, 0));
        hand.AddHand(1, paints.Ink);
        hand.Draw(2, paints.Second, Oval(4.8f, -6.6f, 0.7f, 0.7f));
        return hand;
    }

    // Keys larger than the page lie below the path, seen from above. A black one draws back when the line passes it.
    private void PlayTheKeys()
    {
        const float pitch = 15, reach = 130, line = 0.7f, slope = -14;
        var (from, to) = (Appears(2), course.PageEnd(2));
        var (start, end) = (CourseWay.Ahead(from) - 60, CourseWay.Ahead(to) + 80);
        var keys = course.Root.Part("Keys", new(course.Way.MeanX(course.Beats(from, to)), -course.Depth - 0.6f, 0))
            .Leaves(to, default, 0.01f).Part("Shown", default).Comes(from, default, 0.01f);
        for (var i = 0; i * pitch < end - start; i++)
        {
            var z = start + i * pitch;
            var edge = keys.Part("Edge", new(0, 0, z), new(0, slope, 0));
            var isBlack = i % 7 is not (2 or 6);
            edge.Solid("Plane", new(isBlack ? reach / 2 : 0, 0, 0), new(isBlack ? reach : 2 * reach, 0.001f, line), paints.Ink);
            if (!isBlack) continue;
            edge.Part("Key", new(0, 0.1f, 0)).Answers([new(z / CourseWay.Ahead(1), 60, 1)], static key => (key.move, key.release) = (new(-4, 0, 0), 0.6f))
                .Solid("Plane", new(2 - reach / 2, 0, 0), new(reach, 0.001f, 0.6f * pitch), paints.Ink);
        }
    }

    // A grand piano, seen from above, turns with the bars.
    private void TurnThePiano()
    {
        const int keys = 11;
        var piano = Page(3).Part("Piano", new(-0.4f, 0.9f, 0), new(0, 0, 14));
        foreach (var (bar, angle) in new[] { (2, -6f), (3, -8), (4, -10) })
            piano = piano.Part("Turns", default).Ticks(Bar(3, bar), 0.4f, 1, new(0, 0, angle), Ease.OutBack);
        piano.Draw(0, paints.Ink, Ink.Shape([new(-5.5f, -5.3f, 0), new(5.5f, -5.3f, 0), .. Curve(new(5.5f, -3.6f, 0), new(5.1f, -1, 0),
            new(3.2f, 1.2f, 0), new(1.7f, 3.8f, 0), new(1.3f, 6.8f, 0), new(0, 9, 0), new(-2.6f, 9.6f, 0), new(-4.8f, 8.6f, 0), new(-5.5f, 6.4f, 0))]));
        for (var i = 0; i < keys; i++)
        {
            var x = i - keys / 2f;
            piano.Draw(0, paints.Ink, Box(x + 0.04f, x + 0.96f, -8.6f, -5.6f));
            if (i % 7 is not (0 or 3)) piano.Draw(2, paints.Second, Box(x - 0.3f, x + 0.3f, -7.5f, -5.6f));
        }

        // The soloist from above: her arms, her shoulders, her head and her bun.
        var soloist = piano.Part("Soloist", new(-2, -9.7f, 0));
        foreach (var side in Sides) soloist.AddLimb(2, paints.Second, new(0.6f * side, 0, 0.4f), new(0.75f * side, 0.8f, 0.3f), new(0.5f * side, 1.5f, 0.24f));
        soloist.Draw(2, paints.Second, Oval(0, 0, 1.6f, 0.7f));
        soloist.Draw(3, paints.Ink, Oval(0, 0.1f, 0.7f, 0.76f));
        soloist.Draw(4, paints.Second, Oval(0, -0.16f, 0.34f, 0.34f));
    }

    // Returns a point at an angle in degrees from the origin and at a distance from it.
    public static Vector3 Around(float angle, float away) => new(away * MathF.Cos(angle * Maths.Radians), away * MathF.Sin(angle * Maths.Radians), 0);

    // The conductor's face, of which only the white hair is visible. He nods at each tap, and opens his eye in the middle of the phrase.
    private void ShowTheFace()
    {
        var head = Page(4).Sized(0.72f, new(0, 5.4f, 0)).Part("Head", default).Answers(Taps(4), static nod => (nod.turn, nod.release) = (new(0, 0, -4), 0.5f));
        head.AddFace(paints.Ink, paints.Paper, Bar(4, 3));
    }

    // The path is the aisle of a concert hall. At its end, the conductor's open hand lifts the soloist above the listeners.
    private void CarryTheSoloist()
    {
        const float horizon = 3.3f;
        var page = Page(5);
        page.Draw(0, paints.Ink, Box(-60, 60, -40, horizon));
        var arm = page.Sized(0.85f, new(-3.2f, 6, 0)).Steps(new(0, 0.3f, 0), Bar(5, 2), Bar(5, 3), Bar(5, 4));
        arm.Draw(0, paints.Ink, "-30,1.9 -0.2,1.3 -0.2,-2.7 -30,-3.4");
        arm.AddLimb(0, paints.Ink, new(1.6f, -0.7f, 2.6f), new(3.6f, -1.1f, 2.3f), new(6, -0.9f, 1.3f), new(8, 0.5f, 0.9f));
        arm.AddLimb(1, paints.Paper, new(3, -1.9f, 1.1f), new(5.4f, -2.1f, 1.3f), new(7.2f, -0.9f, 1.1f));
        arm.AddLimb(2, paints.Ink, new(2, -1.6f, 1.2f), new(5.4f, -2.2f, 1.1f), new(7.2f, -1, 0.86f));
        arm.AddLimb(0, paints.Ink, new(1.6f, -0.2f, 1.6f), new(1.5f, 1.4f, 1.2f), new(0.8f, 2.8f, 0.9f));
        arm.Sized(1.3f, new(3.3f, 0.1f, 0)).AddSoloist(paints.Second);
        SeatTheListeners();
    }

    // Rows of listeners, seen from behind, stand on both sides of the path. They rise a little at each tap.
    private void SeatTheListeners()
    {
        const float aisle = 4, size = 1.2f;
        var (from, to) = (Appears(5), course.PageEnd(5));
        foreach (var time in course.Beats(from - 2, to + Lead, every: 3))
            foreach (var side in Sides)
            {
                var edge = course.Beats(time - 1, time + 1.5).Max(beat => course.Way.At(beat).X * side);
                var row = new SceneObject("Row");
                var seats = row.Part("Goes", default).Leaves(to, default, 0.01f).Part("Comes", default).Comes(from, default, 0.01f)
                    .Part("Rises", default).Answers(Taps(5), static rise => (rise.move, rise.release) = (new(0, 0.6f, 0), 0.4f));
                seats.Transform.LocalScale = new(size * side, size, 1);
                seats.Draw(0, paints.Paper, Listener.Row(12));
                var spot = course.On(time).Straight;
                course.Put(row, spot with { Place = spot.Place with { X = (edge + aisle) * side } });
            }
    }

    // The fingers of a hand are white keys with black keys between them. Each tap presses one.
    private void SpreadTheFingers()
    {
        var hand = Page(6).Part("Hand", default);
        PlayedNote[] taps = [.. Taps(6)];
        foreach (var (i, end) in new[] { -1.6f, -4.6f, -5.4f, -3 }.Index())
        {
            const float pitch = 2.6f;
            var x = (i - 1.5f) * pitch;
            var finger = hand.Part("Finger", new(x, 0, 0))
                .Answers(taps.Where((_, tap) => tap % 4 == i), static press => (press.move, press.release) = (new(0, -1.4f, 0), 0.5f));
            finger.AddLimb(0, paints.Ink, new(0, 14, pitch - 0.16f), new(0, end, pitch - 0.16f));
            finger.Draw(1, paints.Paper, Oval(0, end - 0.2f, 1.7f, 2.1f));
            finger.Draw(2, paints.Ink, Oval(0, end - 0.3f, 1.4f, 1.9f));
            if (i > 0) hand.Draw(1, paints.Second, Box(x - pitch / 2 - 0.8f, x - pitch / 2 + 0.8f, 5.6f, 14));
        }

        hand.AddLimb(0, paints.Ink, new(-9, 12, 3.4f), new(-8.4f, 5, 3), new(-7.4f, 1.4f, 2.6f));
    }

    // The white front of the conductor's shirt is higher than the page. His bow tie turns with the bars, and the path is its loose end.
    private void TwistTheTie()
    {
        var page = Page(7, TiePage).Part("Shirt", default);
        page.Draw(0, paints.Ink, "-6.4,12 6.4,12 0,-9.4");
        var tie = page.Part("Tie", new(0, 4.6f, 0));
        foreach (var bar in new[] { 2, 3, 4 }) tie = tie.Part("Twists", default).Ticks(Bar(7, bar), 0.5f, 1, new(0, 0, 180), Ease.OutBack);
        foreach (var side in Sides)
            tie.Draw(2, paints.Second, Blob(side, (0.2f, 0.5f), (2.6f, 1.7f), (3.6f, 1.5f), (3.5f, 0), (3.6f, -1.5f), (2.6f, -1.7f), (0.2f, -0.5f)));
        tie.Draw(3, paints.Paper, Oval(0, 0, 1, 1.5f));
        foreach (var y in new[] { 1, -2, -5f }) page.Draw(1, paints.Paper, Oval(0, y, 0.5f, 0.5f));
    }

    // Black keys rise one by one, and the soloist climbs them.
    private void ClimbTheKeys()
    {
        const float pitch = 2.8f, rise = 1.5f, ground = 2.6f;
        const int first = 6, last = 3;
        var page = Page(8);
        for (var i = -first; i <= first + last; i++)
        {
            var key = page.Part("Key", new((i - last / 2f) * pitch, ground, 0));
            if (i is > 0 and <= last) key = key.Steps(new(0, rise * i, 0), Bar(8, i + 1));
            key.Draw(0, paints.Ink, Box(0.1f - pitch / 2, pitch / 2 - 0.1f, -20, 0));
        }

        var soloist = page.Part("Soloist", new(-last / 2f * pitch, ground, 0));
        for (var i = 1; i <= last; i++) soloist = soloist.Steps(new(pitch, rise, 0), Bar(8, i + 1));
        soloist.Sized(1.2f).AddSoloist(paints.Second, hasPiano: false);
    }

    // The conductor in profile, with his hair blown back.
    private void ShowTheProfile()
    {
        var head = Page(9).Part("Head", new(0.6f, 5.4f, 0)).Sways(course.Phrase(9), (float)course.Song.BarLength / 2, 8, new(0, 0, 5));
        head.Sized(0.8f).AddProfile(paints.Ink, paints.Paper, paints.Second);
    }

    // Keys wind around a corner of the page like a staircase, and move on by one key with each half of a bar.
    private void WindTheKeys()
    {
        const float width = 13, gap = 0.7f, black = 3.6f, near = 3, middle = 13, far = 38;
        var half = (float)course.Song.BarLength / 2;
        var stairs = Page(10).Part("Stairs", new(6.6f, -9, 0)).Ticks(course.Phrase(10), half, 8, new(0, 0, -width));
        for (var i = 0; i < 24; i++)
        {
            var angle = 70 + i * width;
            stairs.Draw(0, paints.Ink, Sector(angle + gap / 2, angle + width - gap / 2, near, far));
            if (i % 7 is not (0 or 3)) stairs.Draw(1, paints.Paper, Sector(angle - black, angle + black, middle, far));
        }

        static string Sector(float from, float to, float near, float far) =>
            Ink.Shape(Around(from, near), Around(from, far), Around(to, far), Around(to, near));
    }

    // The tune leaps by an octave and by a tenth. The soloist leaps with it from one hand of the conductor to the other one, and he grows.
    private void CastTheShadow()
    {
        const float hand = 4.4f, high = 16, leap = 0.6f;
        double[] leaps = [Bar(11, 1 + HighNote), Bar(11, 3 + HighNote)];
        var page = Page(11);
        // Only wide windows show the curtains.
        foreach (var side in Sides)
            page.Draw(0, paints.Ink, Ink.Shape([.. Curve(new(7 * side, 12, 0), new(11 * side, 7, 0), new(14 * side, -1, 0), new(13 * side, -2, 0), new(15 * side, -12, 0)),
                new(60 * side, -12, 0), new(60 * side, 12, 0)]));
        var shadow = page.Sized(0.9f, new(0, -8.8f, 0)).Scales(new(1.05f, 1.05f, 1), leaps);
        shadow.AddShadow(paints.Ink);
        var soloist = shadow.Part("Soloist", new(-hand, high, 0)).Floats(leaps[0], leap, 1, new(2 * hand, 0, 0))
            .Part("Back", default).Floats(leaps[1], leap, 1, new(-2 * hand, 0, 0));
        foreach (var time in leaps) soloist = soloist.Part("Up", default).Floats(time, leap / 2, 2, new(0, 2, 0), Ease.OutQuad);
        soloist.AddSoloist(paints.Second, hasPiano: false);
    }

    // The first picture returns, and a rose grows at the tip of the baton, until the line is its stem. The soloist leaps by a twelfth.
    private void BringTheRose()
    {
        var page = Page(12);
        var hand = AddHand(page.Part("Arm", new(0.6f, -2.1f, 0)));
        var tip = new Vector3(-3.4f, 0.6f, 0);
        hand.Draw(0, paints.Ink, Ink.Stroke(new(1.6f, -0.4f, 0.56f), tip with { Z = 0.4f }));
        AddRose(hand.Part("Rose", tip).Scales(new(1.5f, 1.5f, 1), Bar(12, 2), Bar(12, 3), Bar(12, 4)).Sized(0.5f));
        var end = course.Song.End;
        page.Sized(1.3f, new(-4.2f, -5.4f, 0)).Steps(new(0, 2.8f, 0), Bar(12, 1 + HighNote))
            .Part("Hops", default).Answers([new(end, 60, 1), new(end + 2 * course.Beat, 60, 1)], static hop => hop.move = new(0, 1, 0)).AddSoloist(paints.Second, hasPiano: false);
    }

    private void AddRose(SceneObject rose)
    {
        const int petals = 5;
        for (var i = 0; i < petals; i++)
        {
            var place = Around(360f * i / petals, 1.1f);
            rose.Draw(3 + 2 * i, paints.Paper, Oval(place.X, place.Y, 2.6f, 2.6f));
            rose.Draw(4 + 2 * i, paints.Second, Oval(place.X, place.Y, 2.4f, 2.4f));
        }

        rose.Draw(14, paints.Second, Oval(0, 0, 2.2f, 2.2f));
        rose.Draw(15, paints.Paper, Ink.Stroke([.. Enumerable.Range(4, 44).Select(static step => Around(16 * step, 0.022f * step) with { Z = 0.13f })]));
    }

    // Returns the taps of a phrase.
    private IEnumerable<PlayedNote> Taps(int phrase) =>
        course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase).Select(static tap => new PlayedNote(tap, 60, 1));
}
