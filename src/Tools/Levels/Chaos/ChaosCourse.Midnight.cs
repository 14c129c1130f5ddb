using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages from midnight on: the clock gets its moustache back, and sneezes it away.
internal sealed partial class ChaosCourse
{
    // The clock strikes midnight so loudly that the sound hurls the thief and the moustache away.
    private void StrikeMidnight(SceneObject page)
    {
        const float shake = 0.06f, x = 0, y = 2.7f;
        var from = course.Bar(31) - 0.1;
        var sound = page.Part("Sound", new(x, y, 0)).Swells(from, course.Beat / 2, -1, new(1.06f, 1.06f, 1));
        sound.Draw(0, paints.Ink, Burst(7.6f, 5.2f));
        sound.Draw(1, paints.Paper, Burst(6.7f, 4.6f));
        var figure = Figure(page, x, y, 2.5f, 1).Part("Rings", default).Floats(from, shake, -1, new(0.5f, 0.3f, 0));
        clock.AddRinging(figure, from, shake);
        clock.AddSilent(figure, ClockMood.Alarmed);
        clock.AddShout(figure);
        moustache.Add(page.Part("Flies", new(2.6f, 6.9f, -1.6f), new(0, 0, -14)).Passes(from, new(0.1f, 0.1f, 0), 0, 4).Sized(0.2f));
        var flung = Figure(page.Part("Flies", default).Passes(from, new(-0.2f, 0.1f, 0), 0, 4), -3, 7, 1.3f, 2).Part("Falls", default, new(0, 0, 24));
        thief.Add(flung, 12);
        thief.AddLegs(flung);
    }

    // Returns a star, whose rays are as long as `far` and `near` in turn. The lower ones are shorter, so that the path lies on calm ground.
    private static string Burst(float far, float near)
    {
        const int rays = 14;
        return Ink.Shape([.. Enumerable.Range(0, 2 * rays).Select(i => Around(180f / rays * i, i % 2 == 0 ? far : near))
            .Select(static tip => tip.Y < 0 ? tip with { Y = 0.36f * tip.Y } : tip)]);
    }

    // The thief hangs the moustache on a washing line. The clock stretches, and just misses it.
    private void HangItUp(SceneObject page)
    {
        var stretches = course.Bar(35.25);
        var low = page.Shown(0, stretches);
        var line = low.Part("Line", new(0, 5.8f, -0.5f));
        laundry.AddLine(line);
        laundry.AddSocks(line.Part("Socks", new(-9, 0, 0)));
        laundry.AddPants(line.Part("Pants", new(-13, 0, 0)));
        laundry.AddPants(line.Part("Pants", new(8.6f, 0, 0)));
        laundry.AddSocks(line.Part("Socks", new(13.6f, 0, 0)));
        AddHung(line, -2.9f, 0.46f);
        var robber = Figure(low, 0, 7.35f, 1.6f, 1);
        thief.AddLegs(robber);
        thief.Add(robber, 11);
        var arms = low.Part("Reaches", new(0, 0, -0.6f)).Floats(0, course.Beat, -1, new(0, 0.5f, 0)).Sized(0.5f, new(0, -0.6f, 0));
        clock.AddArm(arms, 0, new(-9.6f, -24), new(-9.4f, -10), new(-6.8f, -3.2f));
        clock.AddArm(arms, 0, new(9.6f, -24), new(9.4f, -10), new(6.8f, -3.2f));

        var high = page.Shown(stretches);
        var top = high.Part("Line", new(0, 9.1f, -0.5f));
        laundry.AddLine(top);
        AddHung(top, -1.9f, 0.3f);
        var figure = Figure(high.Part("Stretches", default).Rises(stretches, new(0, -5, 0), 0.3f), 0, 1, 2.7f).Part("Trembles", default)
            .Floats(0, course.Beat / 4, -1, new(0.3f, 0, 0));
        foreach (var side in Pages.Sides)
        {
            figure.AddLimb(0, paints.Ink, new(4 * side, -8, 2), new(15 * side, -18, 2), new(11 * side, -35.4f, 2));
            figure.Draw(0, paints.Ink, Oval(13 * side, -35.8f, 7, 3.4f));
            clock.AddArm(figure, 0, new(8.5f * side, 3), new(13.4f * side, 7), new(10.2f * side, 14.2f));
        }

        clock.AddHead(figure, ClockMood.Alarmed);
        clock.AddMouth(figure);
    }

    // Adds the moustache below a washing line.
    private void AddHung(SceneObject line, float y, float size)
    {
        var hung = line.Part("Hung", default).Sways(0, 2 * course.Beat, -1, new(0, 0, 2)).Sized(size, new(0, y, -0.1f));
        moustache.Add(hung);
        laundry.AddPegs(hung);
    }

    // The moustache falls from the line over the eyes, and then to its place on the lip.
    private void PutItOn(SceneObject page)
    {
        var (blinds, fits) = (course.Bar(37.75), course.Bar(39.25));
        var face = Figure(page, 0, 2.7f, 4.6f);
        clock.Add(face, ClockMood.Alarmed, (fits, ClockMood.Angry));
        clock.AddMouth(face);
        var slips = Lip(face).Steps(new(0, -5.4f, 0), fits).Part("Slips", new(0, 5.4f, 0)).Rises(blinds, new(0, 9.4f, 0), 0.25f);
        var fallen = slips.Part("Tilts", default, new(0, 0, -10)).Ticks(fits, 0.25f, 1, new(0, 0, 10)).Sized(1.04f);
        moustache.Add(fallen);
        laundry.AddPegs(fallen.Shown(0, fits));
        // Wide windows show the thief, who looks on.
        var watcher = Figure(page, -11, 1, -3.8f);
        thief.Add(watcher);
        thief.AddLegs(watcher);
    }

    // The moustache tickles. The clock sneezes so hard that the moustache flies away for good.
    private void Sneeze(SceneObject page)
    {
        var sneezes = course.Bar(43);
        var proud = Figure(page.Shown(0, sneezes), 0, 4.7f, 6);
        clock.Add(proud, ClockMood.Angry, (course.Bar(42), ClockMood.Squinting));
        longMoustache.Add(Lip(proud).Sized(1.06f));

        var left = AddSide(43, 45, -0.44f);
        var figure = Figure(left, 0, 3.7f, 3.7f).Part("Nods", default, new(0, 0, -14)).Unfolds(sneezes, new(0, 0, 40), 0.2f);
        clock.AddLegs(figure, 24, 0);
        clock.AddTurned(figure, 1, 0.7f, ClockMood.Squinting);
        figure.Draw(8, paints.Ink, Oval(2, -4.4f, 5, 5.4f));
        left.Part("Breath", new(1.2f, 1.8f, 0)).Flows(sneezes, 0.2f).Engrave(0, paints.Paper, new[] { 18, 4, -10 }.Select(static angle =>
            Engraving.Stroke(1.1f, [.. Enumerable.Range(1, 9).Select(i => Around(angle, 1.2f * i)).Select(static place => new Vector2(place.X, place.Y))])));
        moustache.Add(AddSide(43, 45, 0.54f, near: 1).Part("Flies", new(0.1f, 4.3f, 0), new(0, 0, 24)).Rises(sneezes, new(-5, -2, 0), 0.25f).Sized(0.24f));
    }
}
