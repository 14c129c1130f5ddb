using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages after midnight, on which the note wears the moustache and becomes a clock, while the clock becomes a note.
internal sealed partial class ChaosCourse
{
    // The note walks away with the moustache.
    private void WalkAway(SceneObject page)
    {
        var walks = page.Part("Walks", new(0.6f, -2.6f, 0)).Sways(0, course.Beat, -1, new(0, 0, 5));
        AddLegs(walks, 3);
        AddThief(walks, -0.6f, 5.2f, 4.2f, 1, 0, (0, Moustache.Full));
    }

    // The clock runs after the note, which is far ahead. Then it trips.
    private void RunAfterIt(SceneObject page)
    {
        var trips = course.Bar(35);
        AddRunner(page.Shown(0, trips).Part("Feet", new(0.6f, -2.4f, 0), new(0, 0, 14)));
        AddRunner(page.Shown(trips).Part("Feet", new(4.6f, 1.6f, 0), new(0, 0, 98)));
        AddThief(page.Part("Escapes", default).Steps(new(0.2f, 0.2f, 0), course.Bar(34), course.Bar(35), course.Bar(36)), 2.7f, 7, 1.8f, 2, 0, (0, Moustache.Full));
    }

    // Adds the bare clock with two legs. Its feet are at the origin.
    private void AddRunner(SceneObject feet)
    {
        var runs = feet.Part("Runs", default).Sways(0, course.Beat, -1, new(0, 0, 5));
        AddLegs(runs, 2.6f);
        clock.Add(Figure(runs, 0, 5.4f, 3.8f, 1), [(0, 2)]);
    }

    // Very close: the note enjoys its moustache.
    private void EnjoyIt(SceneObject page)
    {
        var face = Figure(page, 0, 3.4f, 11);
        note.AddHead(face);
        moustache.Add(face.Part("Lip", new(0, -2.3f, -0.3f)).Sized(0.46f), (0, Moustache.Full, TwentyPastEight), (course.Bar(38), Moustache.Full, QuarterPastNine),
            (course.Bar(39), Moustache.Full, 0), (course.Bar(40), Moustache.Full, QuarterPastNine));
        AddHair(face.Part("Root", new(0, -2.4f, -0.2f)), new(0, -2, 0), new(0, -1, 0), 0.3f);
    }

    // Without hands, the clock does not know where its top is. It rolls down a hill. In wide windows, the note watches from the top.
    private void RollAlone(SceneObject page)
    {
        page.Draw(0, paints.Ink, Ink.Stroke(Ink.Round(new(-20, 4.6f, 0.4f), new(-10, 2.6f, 0.5f), new(0, 0.3f, 0.3f), new(10, -1.9f, 0.5f), new(20, -4.2f, 0.4f))));
        AddThief(page, -11, 4.9f, 2, 1, 0, (0, Moustache.Full));
        double[] rolls = [course.Bar(42), course.Bar(43), course.Bar(44)];
        var face = Figure(page.Part("Rolls", default).Steps(new(1, -0.22f, 0), rolls), -1.5f, 5, 4, 0, 35);
        foreach (var time in rolls) face = face.Part("Turns", default).Ticks(time, 0.25f, 1, new(0, 0, -140));
        clock.Add(face, [(0, 0), (course.Bar(43), 2)]);
        face.DrawCurved(3, paints.Ink, Ink.Stroke(Outlines.Curve(new(-2.6f, -5.8f, 0.1f), new(-1.3f, -4.7f, 0.7f), new(0, -4.3f, 0.9f), new(1.3f, -4.7f, 0.7f),
            new(2.6f, -5.8f, 0.1f))));
    }

    // Adds five lines across the whole page. `middle` is the height of the middle line. A clef is visible in wide windows.
    private void AddStaff(SceneObject page, float middle, float apart)
    {
        for (var i = -2; i <= 2; i++)
            page.Draw(0, paints.Ink, Ink.Stroke(Ink.Round([.. Enumerable.Range(-5, 11)
                .Select(x => new Vector3(4 * x, middle + apart * i + 0.12f * MathF.Sin(x + i), 0.16f + 0.06f * MathF.Sin(2 * x + i)))])));
        AddLock(page.Part("Clef", new(-12.6f, middle - apart, 0)).Sized(0.42f * apart), new(0.2f, -0.8f, 0.2f), new(-0.8f, -0.3f, 0.3f),
            new(-0.6f, 0.8f, 0.4f), new(0.6f, 1, 0.5f), new(1.5f, -0.1f, 0.5f), new(1, -1.7f, 0.4f), new(-0.6f, -2, 0.4f), new(-2, -0.8f, 0.6f),
            new(-1.8f, 1.3f, 0.7f), new(-0.4f, 3.2f, 0.6f), new(1, 5, 0.5f), new(1.1f, 6.9f, 0.4f), new(0.4f, 7.8f, 0.3f), new(-0.5f, 6.6f, 0.4f),
            new(-0.3f, 3, 0.4f), new(0.5f, -2.4f, 0.4f), new(0.4f, -3.9f, 0.4f), new(-0.5f, -4.6f, 0.5f), new(-1.4f, -4.1f, 0.6f), new(-1.5f, -3.3f, 0.7f));
    }

    // The note with the whole moustache.
    private void ShowOff(SceneObject page)
    {
        var figure = Figure(page.Part("Foot", new(-0.9f, -2, 0)).Sways(0, course.Beat, -1, new(0, 0, 4)), 0, 4.4f, 4.4f);
        note.AddStem(figure, 22);
        note.AddHead(figure);
        moustache.Add(Lip(figure), (0, Moustache.Full, TwentyPastEight), (course.Bar(47), Moustache.Full, QuarterPastNine));
        AddHair(Lip(figure), new(0, -6, 0), new(0, -1, 0), 0.6f);
    }

    // The marks of the hours jump from the clock to the note.
    private void TakeTheHours(SceneObject page)
    {
        var from = course.Bar(49);
        var bare = Figure(page, -1.9f, 6.2f, 3.5f);
        clock.AddDial(bare);
        clock.AddFace(bare, [(0, 2)]);
        var figure = Figure(page, 0.9f, 0.6f, 3.6f, 1);
        note.AddStem(figure, 24);
        note.AddHead(figure);
        moustache.Add(Lip(figure), (0, Moustache.Full, QuarterPastNine));
        // The dial is as oval as the head.
        var dial = figure.Part("Dial", default, new(0, 0, 19));
        dial.Transform.LocalScale = new(1.04f, 0.76f, 1);
        for (var hour = 0; hour < 12; hour++)
        {
            var jumps = from + course.Beat * (hour + 1);
            BrushClock.AddMark(bare.Shown(0, jumps), hour, paints.Ink);
            BrushClock.AddMark(dial.Shown(jumps), hour, paints.Ink);
        }

        AddHair(Lip(figure), new(0, -6, 0), new(0, -1, 0), 0.6f);
    }

    // The note has become a clock. It fills the page like the clock on the first page.
    private void BeAClock(SceneObject page)
    {
        AddCurls(page);
        var face = Figure(page, 0, 3.9f, 5.3f);
        AddNoteClock(face);
        moustache.Add(Lip(face), (0, Moustache.Full, QuarterPastNine), (course.Bar(54.5), Moustache.Full, TwentyPastEight));
        AddHair(page.Part("Root", new(0.2f, 2.6f, -0.3f)), new(0.4f, -3, 0), new(0, -1, 0));
    }

    // Adds the note as a clock, without the moustache.
    private void AddNoteClock(SceneObject face)
    {
        face.Draw(0, paints.Note, BrushClock.Blot(default, 10.2f, 0));
        BrushClock.AddMarks(face, paints.Ink);
        note.AddEyes(face);
    }

    // The clock hops down a staff. At the end, the line is its stem: the clock is a half note, and sings.
    private void BeANote(SceneObject page)
    {
        AddStaff(page, 1.9f, 3.5f);
        var (beat, end) = (course.Beat, course.Song.End);
        var ticks = Figure(page, -3, 6.5f, 2.4f, 1);
        AddNoteClock(ticks);
        moustache.Add(Lip(ticks), (0, Moustache.Full, TwentyPastEight), (course.Bar(59), Moustache.Full, QuarterPastNine), (end, Moustache.Full, TwentyPastEight));
        var hops = page.Part("Hops", new(2.25f, -1.5f, 0)).Rises(end - beat / 2, new(0.3f, 3.5f, 0), beat / 2, Ease.InQuad)
            .Part("Hops before", default).Rises(course.Bar(59), new(0, 3.5f, 0), beat / 2, Ease.InQuad);
        var bare = Figure(hops, 0, 0, 3, 1);
        clock.AddDial(bare);
        clock.AddFace(bare, [(0, 0), (end, 1.6f)], closes: end);
        var mouth = bare.Part("Mouth", new(0.2f, -5, 0)).Grows(end, 0.15f);
        mouth.Draw(3, paints.Ink, BrushClock.Blot(default, 2.4f, 1));
    }
}
