using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures after midnight, in which the notes return.
internal sealed partial class ChaosCourse
{
    // The last note hangs from the tip of the moustache and pulls it down. The page is a negative of the one before.
    private void PullTheMoustache(SceneObject page)
    {
        Shade(page, -4);
        var whisker = page.Part("Whisker", new(14, 5, 0)).Ticks(course.Bar(32) - course.Beat, course.Beat, 1, new(0, 0, 3)).Part("Place", new(-14, -4, 0));
        whisker.Draw(0, paints.Ivory, GreatWhisker(-1));
        note.Add(whisker.Part("Note", new(-4.4f, 2.7f, -0.2f)), 0.26f, course.Beat / 2);
    }

    // The moustache turns backwards, and the note rides on it.
    private void RideBack(SceneObject page)
    {
        // The arms of a whirl turn with the moustache.
        var whirl = page.Part("Whirl", new(0, 5, 0.02f)).Ticks(course.Bar(33), course.Beat, 16, new(0, 0, 15));
        for (var i = 0; i < 6; i++)
            whirl.Part("Arm", default, new(0, 0, 60 * i)).Draw(0, paints.Dots, Ink.Stroke(Outlines.Curve([.. Enumerable.Range(0, 9).Select(static step =>
            {
                var (sin, cos) = MathF.SinCos(0.26f * step);
                return new Vector3(3 * step * cos, 3 * step * sin, 0.2f + 1.3f * step);
            })])));
        clock.AddHead(page.Part("Head", new(0, 5, 0)), 3.4f, [(0, ClockMood.Shocked)], (hand, side) =>
        {
            var turning = hand.Ticks(course.Bar(33), course.Beat, 16, new(0, 0, 42)).Part("Narrow", default).Sized(0.9f);
            if (side > 0) note.Add(turning.Part("Rider", new(8.6f, 6.2f, -0.1f)), 0.6f);
            return turning;
        }, hasHat: false);
    }

    // The belly bursts, and all notes fly out.
    private void Burst(SceneObject page)
    {
        pen.Fill(page, 0, paints.Lime, Star(17, 11.6f));
        pen.Fill(page, 2, paints.Ivory, Star(11, 7.6f));
        var head = page.Part("Head", new(0, 4.2f, -0.6f)).Rises(course.Bar(37), new(0, -6, 0), course.Beat, Ease.OutBack).Sways(0, course.Beat, -1, new(0, 0, 8));
        clock.AddHead(head, 2.9f, [(0, ClockMood.Shocked)], Lifts(14, []));
        foreach (var (i, (x, y, turn)) in new[] { (-4.2f, 6.4f, 24), (4.2f, 0.4f, -40), (-4, -1.4f, 60), (3.9f, -6.6f, -120), (-3.9f, -8, 130), (9, 4, -50), (-9, 3, 50), (9.6f, -5, -100),
            (-9.4f, -5.6f, 110), (13.6f, -1, -70), (-13.8f, -1, 70) }.Index())
            note.Add(page.Part("Note", new(x, y, -0.4f), new(0, 0, turn)).Grows(course.Bar(37.1 + 0.3 * (i % 5)), course.Beat), 0.42f);

        // Every second tip is longer.
        static Vector2[] Star(float width, float height) => [.. Enumerable.Range(0, 32).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + 0.5f) / 16);
            return new Vector2(0, 1) + new Vector2(width * cos, height * sin) * (i % 2 == 1 ? 0.66f : i % 4 == 0 ? 1 : 0.86f);
        })];
    }

    // The clock is wrung out like a towel, and the notes drip out of it.
    private void WringItOut(SceneObject page)
    {
        Shade(page);
        var wrung = page.Part("Wrung", new(1.3f, -1, 0), new(0, 0, 17));
        var body = wrung.Part("Body", new(0, 1, 0));
        for (var bar = 42; bar < 45; bar++) body = body.Scales(new(0.9f, 1, 1), course.Bar(bar));
        for (var i = 10; i >= 0; i--)
        {
            var y = 0.6f - 2 * i;
            var half = i % 2 == 0 ? 3.6f : 3.9f;
            pen.Fill(body, 2 * (10 - i), i % 2 == 0 ? paints.Wood : paints.PaleWood,
                Outlines.Closed(new(-half + 0.4f, y - 2), new(-half - 0.3f, y - 1), new(-half + 0.5f, y), new(half - 0.5f, y + 2), new(half + 0.3f, y + 1.1f),
                    new(half - 0.4f, y)));
        }

        clock.AddHead(wrung.Part("Head", new(0, 4.6f, -1.3f)).Sways(0, course.Beat, -1, new(0, 0, 12)), 3, [(0, ClockMood.Sad)], Lifts(-24, []));
        foreach (var (i, x) in new[] { -4.6f, 4.2f, -8, 8, -12, 12 }.Index())
            note.Add(page.Part("Note", new(x, -6 + i % 3, -1.1f)).Rains(course.Bar(41) + i * course.Beat, 2 * Bar, 3, new(0, 8, 0)), 0.33f);
    }

    // The notes are giants, and the clock runs away between them.
    private void ChaseTheClock(SceneObject page)
    {
        Shade(page);
        foreach (var (i, x) in new[] { -4.4f, -12, -19.4f }.Index())
            note.Add(page.Part("Giant", new(x, -3 - 0.8f * i, -0.2f)).Floats(i % 2 * course.Beat, course.Beat, -1,
                new(0, 0.8f, 0), Ease.OutQuad), 0.9f, course.Beat);
        var head = page.Part("Head", new(3.2f, 5, -0.9f)).Floats(0, course.Beat / 2, -1, new(0, 0.5f, 0), Ease.OutQuad);
        clock.AddCase(clock.AddHead(head, 1.5f, [(0, ClockMood.Shocked)], Lifts(10, [])), course.Beat / 2);
    }

    // The notes pull the moustache from both sides, until it comes off.
    private void PullFromBothSides(SceneObject page)
    {
        Shade(page);
        var head = page.Part("Head", new(0, 4.2f, 0));
        foreach (var bar in new[] { 50, 51, 52 }) head = head.Scales(new(1.08f, 0.97f, 1), course.Bar(bar));
        clock.AddHead(head, 3.1f, [(0, ClockMood.Sad), (course.Bar(51), ClockMood.Shocked)], null);
        foreach (var side in sides)
        {
            page.Draw(11, paints.Ink, Ink.Stroke(Outlines.Curve(new(0, 4, 0.7f), new(0.9f * side, 3.5f, 1.5f), new(2.2f * side, 3.2f, 1.2f),
                new(3.8f * side, 2.8f, 0.7f), new(8 * side, 2.2f, 0.6f), new(20 * side, 1.6f, 0.6f))));
            for (var i = 0; i < 4; i++) note.Add(page.Part("Puller", new((4 + 3.4f * i) * side, 0.3f - 0.2f * i, -0.9f), new(0, 0, -10 * side)), 0.32f * side);
        }
    }

    // A dashed line shows where the moustache was.
    private void MissTheMoustache(SceneObject page)
    {
        const float size = 0.44f, dial = 1.3f;
        var place = page.Part("Face", new(0, 4.2f, 0));
        clock.AddDial(place.Sized(dial), pen with { Width = pen.Width / dial });
        var face = place.Part("Front", new(0, 0, -0.4f)).Sized(size);
        clock.AddFace(face, [(0, ClockMood.Shocked), (course.Bar(55), ClockMood.Sad)], null);
        foreach (var side in sides) clock.AddGap(face, side);
    }

    // The note wears the moustache and the hat. It stands where the clock stood at first.
    private void WearTheMoustache(SceneObject page)
    {
        Shade(page);
        var strokes = new[] { (3, 14f), (6, -14f), (9, 16f), (12, -6f), (16, 14f) }.Select(stroke => (course.Bar(57 + stroke.Item1 / 4.0), stroke.Item2)).ToArray();
        pen.Fill(page, 0, paints.Red, new(-4.7f, 5), new(-3.3f, 5), new(-3.3f, -9), new(-4.7f, -9));
        pen.Fill(page, 0, paints.Red, [.. Outlines.Smooth(new(-4.3f, -8.8f), new(-3.2f, -6.6f), new(-0.6f, -5), new(0.4f, -2.4f), new(-0.4f, 0.2f),
            new(-0.3f, -2.2f), new(-1.6f, -3.8f), new(-2.9f, -4.6f))]);
        pen.Fill(page, 0, paints.Red, [.. Enumerable.Range(0, 64).Select(static i => MathF.SinCos(MathF.Tau * i / 64))
            .Select(static at => new Vector2(4.8f * at.Cos - 0.5f * at.Sin, 5.2f + 3.6f * at.Sin + 0.8f * at.Cos))]);
        var face = page.Part("Face", new(0, 5, -0.3f)).Sized(0.42f);
        foreach (var side in sides)
        {
            face.Draw(4, paints.Ink, Outlines.Oval(2.7f * side, 3.6f, 2, 3.8f));
            face.Draw(5, paints.Ivory, Outlines.Oval(2.7f * side - 0.3f, 4.4f, 0.7f, 1));
        }

        foreach (var side in sides) clock.AddWhisker(Lifts(-2, strokes)(face.Part("Hand", default), side), side);
        AddCrowd(page);
        clock.AddCase(clock.AddHead(page.Part("Clock", new(3.5f, -4.6f, -0.2f)), 1.4f, [(0, ClockMood.Sad)], null), 0);
    }
}
