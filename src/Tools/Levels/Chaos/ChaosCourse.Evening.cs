using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages before midnight, on which the clock loses its moustache. Its hands always show a right time, from twenty past eight to twelve.
internal sealed partial class ChaosCourse
{
    private const string Pink = "FF9CC2", Red = "FF4B55", Lilac = "B8A4FF", Blue = "6FA2FF", Green = "5BCB78", Violet = "6C38E8", Magenta = "E564DC",
        Turquoise = "1DBDC4";

    // The angles of the moustache at some times.
    private const float TwentyPastEight = -30, QuarterPastNine = -10, TenPastTen = 16, Twelve = 83;

    // Returns a part in which a clock or a note is drawn with its own units. `near` is higher for figures that cover others.
    private static SceneObject Figure(SceneObject page, float x, float y, float radius, int near = 0, float turn = 0) =>
        page.Part("Figure", new(x, y, -0.1f - 0.6f * near), new(0, 0, turn)).Sized(radius / 10);

    // The place of the moustache, below the nose.
    private static SceneObject Lip(SceneObject face) => face.Part("Lip", new(0, -1.2f, -0.3f)).Sized(0.82f);

    // The clock sleeps, and the note waits below it. Then the clock feels that somebody pulls at its moustache.
    private void PullTheFirstHair(SceneObject page)
    {
        AddCurls(page);
        var wakes = course.Bar(3);
        var face = Figure(page, 0, 3.7f, 5.2f, 1);
        clock.Add(face, [(0, -0.4f), (wakes, 0.5f)], wakes);
        moustache.Add(Lip(face), (0, Moustache.Full, TwentyPastEight), (wakes, Moustache.Full, QuarterPastNine));
        AddHair(page.Part("Root", new(0.2f, 2.4f, -0.9f)), new(0.4f, -3, 0), new(0, -1, 0));
        AddThief(page.Part("Waits", default).Steps(new(0, 0.4f, 0), course.Bar(2), wakes), -4, -3.9f, 1.5f, 2, 0, (0, 0));
    }

    // Very close: the hairs of the moustache leave one by one, and the note puts them on.
    private void Unravel(SceneObject page)
    {
        var face = Figure(page, 0, 6.9f, 8.1f);
        clock.Add(face, [(0, 0), (course.Bar(7), 1)]);
        moustache.Add(Lip(face), (0, 7, QuarterPastNine), (course.Bar(6), 6, QuarterPastNine), (course.Bar(7), 5, QuarterPastNine + 8),
            (course.Bar(8), 4, QuarterPastNine + 12));
        AddHair(page.Part("Root", new(0.1f, 4.6f, -0.05f)), new(0.4f, -3, 0), new(0, -1, 0));
        AddThief(page, -3.5f, -4.6f, 2, 1, 0, (0, 0), (course.Bar(6), 1), (course.Bar(7), 2), (course.Bar(8), 3));
    }

    // The clock leans against the pull of the line, but slips and falls.
    private void HoldAgainst(SceneObject page)
    {
        var falls = course.Bar(11);
        page.Draw(0, paints.Ink, Ink.Stroke(Ink.Round(new(-20, 1.1f, 0.2f), new(-8, 1.3f, 0.45f), new(2, 1.2f, 0.3f), new(11, 1.35f, 0.5f), new(20, 1.2f, 0.2f))));
        AddThief(page.Shown(0, falls), -4, 2.7f, 1.5f, 1, 0, (0, 3));
        AddWalker(page.Shown(0, falls).Part("Feet", new(-0.2f, 1.4f, -0.1f)).Steps(new(-0.8f, 0, 0), course.Bar(10)).Part("Leans", default, new(0, 0, -27)), 5);
        // The line drags the fallen clock along, and the note rides on the clock.
        var feet = page.Shown(falls).Part("Feet", new(5, 2.9f, -0.1f)).Steps(new(-0.8f, 0, 0), course.Bar(11.5), course.Bar(12), course.Bar(12.5));
        AddWalker(feet.Part("Lies", default, new(0, 0, 76)), 4);
        AddThief(feet, -4.6f, 4.4f, 1.5f, 2, 0, (0, 3));
    }

    // Adds the clock with two legs. Its feet are at the origin.
    private void AddWalker(SceneObject feet, int hairs)
    {
        var stands = feet.Part("Shakes", default).Sways(0, course.Beat / 2, -1, new(0, 0, 1.5f));
        AddLegs(stands, 2.4f);
        var face = Figure(stands, 0, 4.9f, 2.8f, 1);
        clock.Add(face, [(0, 2)]);
        moustache.Add(Lip(face), (0, hairs, TenPastTen));
        AddHair(Lip(face), default, default, 0.9f);
    }

    // Adds two legs below a body. Their upper ends are at the height `length`.
    private void AddLegs(SceneObject stands, float length)
    {
        foreach (var side in Pages.Sides)
        {
            stands.Draw(0, paints.Ink, Ink.Stroke(new Vector3(0.5f * side, length, 0.3f), new Vector3(0.7f * side, length / 2, 0.36f),
                new Vector3(0.7f * side, 0, 0.3f)));
            stands.Draw(0, paints.Ink, Ink.Stroke(Ink.Round(new(0.55f * side, 0.1f, 0.5f), new(0.9f * side - 0.5f, 0.1f, 0.6f), new(0.9f * side - 1.1f, 0, 0.2f))));
        }
    }

    // The clock flies above the birds like a balloon, and its hair is the string.
    private void FlyAway(SceneObject page)
    {
        foreach (var (i, (x, y)) in new[] { (-3.6f, 1.4f), (-2.2f, 0.4f), (3.6f, 0.8f), (9, 2.4f), (10.8f, 1.2f), (13.6f, 3), (-8.6f, 3.4f), (-11, 1.8f),
            (-14.6f, 2.6f) }.Index())
            foreach (var side in Pages.Sides)
                page.Part("Bird", new(x, y, 0)).Part("Wing", default, new(0, 0, 8 * side)).Sways(0, course.Beat, -1, new(0, 0, 14 * side)).Draw(0, paints.Ink,
                    Ink.Stroke(Ink.Round(new(0, 0, 0.16f), new(0.35f * side, 0.24f, 0.2f), new((0.8f + 0.1f * (i % 3)) * side, 0.2f, 0.05f))));
        var flies = page.Part("Flies", new(-2.4f, 4, 0)).Steps(new(1.5f, 0.8f, 0), course.Bar(14), course.Bar(15), course.Bar(16))
            .Sways(0, 2 * course.Beat, -1, new(0, 0, 6));
        var face = Figure(flies, 0, 0, 2.3f, 1);
        clock.Add(face, [(0, 2)]);
        moustache.Add(Lip(face), (0, 4, TenPastTen), (course.Bar(15), 3, TenPastTen));
        AddHair(Lip(face), new(2, -14, 0), new(3, -6, 0), 0.8f);
    }

    // Scissors cut off a half of the moustache, and the note catches it.
    private void CutTheWrongHair(SceneObject page)
    {
        var cuts = course.Bar(19);
        var face = Figure(page, -1.3f, 4.2f, 5.6f);
        clock.Add(face, [(0, 0), (cuts, 2)]);
        moustache.AddHalf(Lip(face), -1, 1, (0, 3, 4));
        moustache.AddHalf(Lip(face).Part("Falls", default).Leaves(cuts + 0.1, new(7, -22, 0), 0.9f), 1, 1, (0, 3, 4), (cuts, 3, -40));
        AddHair(page.Part("Root", new(-1.3f, 3, -0.05f)), new(0, -3, 0), new(0, -1, 0));
        AddThief(page.Shown(cuts + course.Beat), 3, -3.2f, 1.7f, 2, 0, (0, 4), (course.Bar(20), 5));
        AddScissors(page.Part("Scissors", new(5, -0.7f, -1.4f), new(0, 0, 31)).Steps(new(5, -3, 0), cuts + course.Beat), cuts);
    }

    // Adds scissors that point upwards and close at a time. The origin is the screw.
    private void AddScissors(SceneObject place, double closes)
    {
        const float open = 17;
        foreach (var side in Pages.Sides)
        {
            var blade = place.Part("Blade", new(0, 0, -0.1f - 0.1f * side), new(0, 0, open * side));
            blade = blade.Part("Closes", default).Ticks(closes - 0.1, 0.1f, 1, new(0, 0, (4 - open) * side), Ease.InQuad);
            blade.Draw(0, paints.Ink, Ink.Shape(Outlines.Closed(new(-0.62f * side, -0.6f), new(-0.75f * side, 2), new(-0.55f * side, 4.6f),
                new(0.1f * side, 7), new(0.34f * side, 4), new(0.4f * side, 0), new(0.2f * side, -1))));
            blade.Draw(1, paints.Paper, Ink.Shape(Outlines.Closed(new(-0.38f * side, 0.4f), new(-0.46f * side, 2.2f), new(-0.3f * side, 4.4f),
                new(0.04f * side, 5.8f), new(0.1f * side, 4), new(0.12f * side, 0.6f))));
            blade.Draw(0, paints.Ink, Ink.Stroke(Ink.Round(new(0, 0, 1), new(0.5f * side, -1.6f, 0.9f), new(1.1f * side, -2.6f, 0.8f))));
            blade.Draw(0, paints.Ink, BrushClock.Blot(new(1.5f * side, -4.2f), 1.75f, 1));
            blade.Draw(1, paints.Page, BrushClock.Blot(new(1.55f * side, -4.15f), 1.05f, 2));
        }

        var screw = place.Part("Screw", new(0, 0, -0.4f));
        screw.Draw(0, paints.Ink, BrushClock.Blot(default, 0.8f, 1));
        screw.Draw(1, paints.Paper, BrushClock.Blot(default, 0.3f, 1));
    }

    // The clock hangs from a nail by its last hair, and swings. The line pulls at the other end.
    private void HangByAHair(SceneObject page)
    {
        var nail = page.Part("Nail", new(0, 8.5f, -0.2f));
        AddHair(nail, new(0, -3, 0), new(0, -1, 0), 0.24f);
        var swings = nail.Part("Swings", default).Sways(0, 2 * course.Beat, -1, new(0, 0, 15));
        clock.Add(Figure(swings, 0, -5.4f, 3, 1), [(0, 2)]);
        swings.Part("Hair", new(0, 0, -0.9f)).Draw(2, paints.Ink, Ink.Stroke(new Vector3(0, 0, 0.24f), new Vector3(0.05f, -3, 0.3f), new Vector3(0, -5.6f, 0.5f)));
        nail.Part("Head", new(0, 0, -1)).Draw(3, paints.Ink, BrushClock.Blot(default, 0.5f, 0));
        AddThief(page.Part("Waits", default).Steps(new(-0.6f, -0.5f, 0), course.Bar(23)), 3.7f, 7.6f, 1.6f, 2, 0, (0, 5));
    }

    // The light goes out. The last hand rises to twelve o'clock with the strokes of the bell.
    private void StrikeTwelve(SceneObject page)
    {
        double[] strokes = [.. course.Song.Played("bell").Select(static played => played.Time).Where(time => time > course.Bar(25) + 0.1 && time < course.Phrase(4) - 0.1)];
        var face = Figure(page, 0, 4.1f, 5.5f);
        new BrushClock(paints, isNight: true).Add(face, [(0, 1), (course.Bar(27), 2)]);
        new Moustache(paints.Paper).AddHalf(Lip(face), -1, 0.5f, [(0, 2, -4), .. strokes.Select((time, i) => (time, 2, Twelve * (i + 1) / strokes.Length))]);
    }

    // It is light again. The clock has no hand any more, and the note sits on it with the whole moustache.
    private void StandBare(SceneObject page)
    {
        clock.Add(Figure(page, -0.4f, 1.7f, 4.6f), [(0, 1), (course.Bar(30), 2)]);
        AddThief(page.Part("Laughs", default).Steps(new(-0.8f, 0.2f, 0), course.Bar(30)), 1.2f, 6.8f, 2.4f, 1, 0, (0, Moustache.Full));
    }
}
