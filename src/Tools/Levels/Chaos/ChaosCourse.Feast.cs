using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures before midnight, in which the clock eats.
internal sealed partial class ChaosCourse
{
    // The door of the clock is a huge mouth, and the path lies on the tongue. The moustache jumps at each stroke of the band.
    private void OpenTheMouth(SceneObject page)
    {
        Shade(page);
        var strokes = new[] { (4, 14f), (7, -14f), (10, 16f), (13, -6f) }.Select(stroke => (course.Bar(1 + stroke.Item1 / 4.0), stroke.Item2)).ToArray();
        pen.Fill(page, 0, paints.Wood, Outlines.Halves([.. Outlines.Smooth(new(0, 2), new(2, 2), new(4, 1.4f), new(5, 0), new(5.2f, -2)), new(5.2f, -16),
            new(0, -16)]));
        pen.Fill(page, 2, paints.Throat, Outlines.Halves([.. Outlines.Smooth(new(0, 0.8f), new(2, 0.8f), new(3.6f, 0.2f), new(4.2f, -1), new(4.3f, -2.4f)),
            new(4.3f, -16), new(0, -16)]));
        pen.Fill(page, 4, paints.Red, Outlines.Halves([.. Outlines.Smooth(new(0, -2.6f), new(1, -2.7f), new(2.4f, -3.4f), new(3.2f, -5.4f), new(3.5f, -8)),
            new(3.5f, -16), new(0, -16)]));
        foreach (var x in new[] { -3, -1.5f, 0, 1.5f, 3 })
            pen.Fill(page, 6, paints.Ivory, Tooth(x, 0.7f - 0.05f * x * x, 1.2f, -2 + 0.05f * x * x));
        var head = page.Part("Head", new(0, 3.7f, -0.5f)).Steps(new(0, 0.3f, 0), course.Bar(3.5));
        clock.AddHead(head, 3.2f, [(0, ClockMood.Greedy), (course.Bar(3.5), ClockMood.Glad)], Lifts(-2, strokes));
        AddCrowd(page);
    }

    // Adds the notes on both sides of the first and the last picture, which are visible in wide windows.
    private void AddCrowd(SceneObject page)
    {
        for (var i = 0; i < 4; i++)
            foreach (var side in sides) note.Add(page.Part("Note", new((8.4f + 2.9f * i) * side, -3 - 0.5f * i, -0.2f)), 0.34f, course.Beat / 2);
    }

    // Returns a tooth that hangs from the height `top` and has a rounded tip.
    private static Vector2[] Tooth(float middle, float top, float width, float length)
    {
        var (half, end) = (width / 2, top + length);
        var round = MathF.Sign(length) * 0.45f;
        return [new(middle - half, top), .. Outlines.Smooth(new(middle - half, end - round), new(middle - 0.7f * half, end), new(middle + 0.7f * half, end),
            new(middle + half, end - round)), new(middle + half, top)];
    }

    // A half of the moustache reaches far down, winds around a note, and lifts it to the face.
    private void ReachForANote(SceneObject page)
    {
        var (nose, lifts) = (new Vector3(1.5f, 4.8f, 0), course.Bar(7));
        Shade(page);
        clock.AddHead(page.Part("Head", nose), 5.1f, [(0, ClockMood.Greedy), (lifts, ClockMood.Glad)], static (hand, side) => side > 0 ? hand : null, hasHat: false);
        var whisker = page.Part("Whisker", nose + new Vector3(0, -0.2f, -0.42f)).Scales(new(1, 0.62f, 1), lifts);
        whisker.Draw(0, paints.Ink, Ink.Stroke(Outlines.Curve(new(0, -0.2f, 0.9f), new(-1.8f, -1.2f, 2.1f), new(-4, -1.4f, 2), new(-5.6f, -3.4f, 1.5f),
            new(-5.9f, -6.4f, 1.2f),
            new(-5.2f, -9.6f, 1), new(-3.4f, -10.8f, 0.9f), new(-2.4f, -9.6f, 0.8f), new(-3.4f, -8.6f, 0.6f), new(-4.8f, -8.8f, 0.3f))));
        for (var i = 0; i < 4; i++) note.Add(page.Part("Next one", new(-8.6f - 2.8f * i, -3.4f - 0.6f * i, -0.1f)), 0.36f, course.Beat / 2);
        note.Add(page.Part("Note", new(-2.3f, -3.7f, -0.3f)).Steps(new(0, 3.6f, 0), lifts), 0.36f, course.Beat / 2);
    }

    // The clock's own view out of its mouth. Notes run away outside, and the teeth close.
    private void LookOutOfTheMouth(SceneObject page)
    {
        page.Draw(0, paints.Ink, Outlines.Box(-20, 20, -0.4f, 9));
        page.Draw(1, paints.Lime, Outlines.Box(-20, 20, 0, 8.6f));
        for (var i = -4; i <= 4; i++)
            note.Add(page.Part("Note", new(3.3f * i, 3.4f + i * i % 3 * 0.4f, -0.1f)).Floats(course.Bar(9), 2 * Bar, 1,
                new(2.4f, 0, 0), Ease.Linear), 0.26f, course.Beat / 2);
        var upper = page.Part("Upper jaw", new(0, 0, -0.3f)).Steps(new(0, -1.6f, 0), course.Bar(11), course.Bar(12));
        var lower = page.Part("Lower jaw", new(0, 0, -0.2f)).Steps(new(0, 1.1f, 0), course.Bar(12));
        for (var i = -6; i <= 6; i++)
        {
            pen.Fill(upper, 0, paints.Ivory, Tooth(2.9f * i, 9.6f, 2.5f, -3.4f));
            pen.Fill(lower, 0, paints.Ivory, Tooth(2.9f * i + 1.45f, -2.6f, 2.4f, 4));
        }

        pen.Fill(upper, 2, paints.Throat, new(-20, 7.8f), new(20, 7.8f), new(20, 16), new(-20, 16));
        pen.Fill(lower, 2, paints.Throat, new(-20, 0.2f), new(20, 0.2f), new(20, -16), new(-20, -16));
        pen.Fill(page.Part("Tongue", new(0, 0, -0.5f)), 0, paints.Red, Outlines.Halves([.. Outlines.Smooth(new(0, -0.9f), new(2, -1), new(5, -1.8f), new(8, -5),
            new(9.4f, -9)), new(9.6f, -16), new(0, -16)]));
    }

    // Notes hide behind the back of the clock. Then the clock turns its head and comes close.
    private void HideBehindTheBack(SceneObject page)
    {
        const float radius = 3.3f;
        var turns = course.Bar(15);
        Shade(page);
        pen.Fill(page, 0, paints.Wood, Outlines.Halves([.. Outlines.Smooth(new(0, 1.6f), new(1.6f, 1.6f), new(3.4f, 1), new(4.1f, -0.6f), new(4.2f, -3)),
            new(4.2f, -16), new(0, -16)]));
        var head = page.Part("Head", new(0, 3.8f, -0.4f));
        var behind = Shown(head, 0, turns).Sized(radius / 10);
        var thick = pen with { Width = pen.Width * 10 / radius };
        foreach (var side in sides) clock.AddWhisker(behind.Part("Whisker", new(2 * side, 0, 0.2f)).Sways(0, course.Beat, -1, new(0, 0, 7 * side))
            .Sized(1.25f), side);
        thick.Oval(behind, 0, paints.Wood, default, 20, 20);
        var key = behind.Part("Key", new(0, 0, -0.3f)).Ticks(course.Bar(13), course.Beat, 8, new(0, 0, -45)).Part("Begins", default, new(0, 0, 20));
        foreach (var side in sides)
        {
            thick.Fill(key, 0, paints.PaleWood, [.. Outlines.Closed(new(0.4f, 0), new(2, 1.7f), new(4.6f, 3.4f), new(6.8f, 2.6f), new(7.4f, 0),
                new(6.8f, -2.6f), new(4.6f, -3.4f), new(2, -1.7f))
                .Select(corner => corner with { X = corner.X * side })]);
            thick.Oval(key, 2, paints.Wood, new(5.2f * side, 0), 1.3f, 2);
        }

        thick.Oval(key, 4, paints.PaleWood, default, 2.4f, 2.4f);
        var near = Shown(head, turns, course.Song.End, new(0, 0, -0.8f)).Scales(new(1.6f, 1.6f, 1), turns + 0.05).Steps(new(0, 0.5f, 0), turns + 0.05);
        clock.AddHead(near, radius, [(0, ClockMood.Greedy)], Lifts(-8, [(course.Bar(16), 10)]), hasHat: false);
        foreach (var (x, y) in new[] { (-4.2f, -1.6f), (4.2f, -4.6f), (-4.4f, -7.6f), (8, -3), (-8, -5), (11, -6), (-11.6f, -2.6f) })
            note.Add(page.Part("Note", new(x, y, -0.3f)).Floats(turns, course.Beat / 2, 2, new(0, 1.6f, 0), Ease.OutQuad), 0.34f);
    }

    // Notes go down the long neck of the clock.
    private void Swallow(SceneObject page)
    {
        Shade(page);
        Vector3[] neck = [new(0, 4, 1.8f), new(1.8f, 1.6f, 1.8f), new(3.8f, -1, 1.8f), new(4, -5, 1.9f), new(3.6f, -9, 2), new(3.4f, -14, 2.2f)];
        var curve = Outlines.Curve(neck);
        pen.Band(page, 0, paints.Wood, neck);
        for (var i = 0; i < 4; i++)
        {
            // Each second bulge is small while the others are large.
            var place = curve[36 + 20 * i];
            var bulge = page.Part("Bulge", new(place.X, place.Y, -0.1f - 0.1f * i)).Swells(i % 2 * 2 * course.Beat, 2 * course.Beat, -1, new(0.5f, 0.5f, 1));
            pen.Oval(bulge, 0, paints.Wood, default, 3.6f, 3.6f);
            bulge.Draw(2, paints.WoodShade, Outlines.Circle(default, 1.45f));
            note.Add(bulge.Part("Note", new(-0.3f, -0.6f, -0.15f)), 0.17f, hasLegs: false);
        }

        for (var i = 0; i < 5; i++) note.Add(page.Part("Next one", new(-7.4f - 2.7f * i, -3.4f, -0.1f)), 0.34f, course.Beat / 2);
        clock.AddHead(page.Part("Head", new(0.2f, 4.4f, -0.4f), new(0, 0, -14)).Sways(0, course.Beat, -1, new(0, 0, 4)), 3, [(0, ClockMood.Glad)], Lifts(4, []));
    }

    // The clock is so fat that its belly fills the page. The belly grows with each bar.
    private void GrowFat(SceneObject page)
    {
        var belly = page.Part("Belly", new(0, -9, 0));
        for (var bar = 22; bar < 25; bar++) belly = belly.Scales(new(1.08f, 1.06f, 1), course.Bar(bar));
        pen.Oval(belly, 0, paints.Wood, default, 29, 19.6f);
        ComicPen.Dots(belly, 2, paints.WoodShade, 1, (-14, 14, -2, 9.6f), static place => 0.42f * (place / new Vector2(14.5f, 9.8f)).LengthSquared() is var size and < 0.37f ? size : 0);
        var head = page.Part("Head", new(0, 3.4f, -0.5f)).Steps(new(0, 0.5f, 0), course.Bar(22), course.Bar(23), course.Bar(24));
        clock.AddHead(head, 2.4f, [(0, ClockMood.Glad), (course.Bar(24), ClockMood.Shocked)], Lifts(4, [(course.Bar(22), -8), (course.Bar(23), 8), (course.Bar(24), -20)]));
    }

    // The moustache rises to twelve o'clock with the strokes of the bell. The last note tiptoes away.
    private void StrikeTwelve(SceneObject page)
    {
        // The shadow of the moustache covers the land.
        foreach (var side in sides) clock.AddWhisker(page.Part("Shadow", new(0, -2.4f, 0.02f)).Sized(1.7f), side, paints.Dots);
        double[] strokes = [.. course.Song.Played("bell").Select(static played => played.Time)
            .Where(time => time > course.Bar(25) + 0.1 && time < course.Phrase(4) - 0.1)];
        var lifts = Lifts(-24, [.. strokes.Select((time, i) => (time, -24 + 110f * (i + 1) / strokes.Length))]);
        // The moustache becomes as narrow as the hands of other clocks.
        clock.AddHead(page.Part("Head", new(0, 4.5f, 0)), 4.5f, [(0, ClockMood.Greedy), (course.Bar(27), ClockMood.Sleepy)],
            (hand, side) => lifts(hand, side).Sized(0.82f).Scales(new(1, 0.78f, 1), course.Bar(27), course.Bar(28)), hasHat: false);
        note.Add(page.Part("Note", new(-4.4f, -0.9f, -0.2f)).Steps(new(0.3f, 0, 0), course.Bar(27)), 0.24f, course.Beat);
    }

    // The last note climbs to the tip of the moustache.
    private void ClimbTheMoustache(SceneObject page)
    {
        Shade(page, -4);
        page.Draw(0, paints.Ink, GreatWhisker(1));
        note.Add(page.Part("Note", new(-2.6f, 5.4f, -0.2f)).Steps(new(1.6f, 0.2f, 0), course.Bar(30)), 0.26f, course.Beat / 2);
    }

    private static string GreatWhisker(int side) => Ink.Stroke(Outlines.Curve([.. new Vector3[]
    {
        new(-24, 6, 9), new(-14, 3.6f, 8), new(-8, 2.4f, 6), new(-3, 2.4f, 3.8f), new(1.4f, 3.6f, 2.4f), new(3.9f, 6, 1.6f), new(3.2f, 8.3f, 1.2f),
            new(1.4f, 8.2f, 0.9f), new(1.2f, 6.9f, 0.5f),
    }.Select(point => point with { X = side * point.X })]));
}
