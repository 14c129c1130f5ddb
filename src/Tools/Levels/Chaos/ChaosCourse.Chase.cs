using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages before midnight. The clock almost gets its moustache back three times, and rings each time.
internal sealed partial class ChaosCourse
{
    private const string Pink = "FF9CC2", Red = "FF4B55", Blue = "5C8DFF";

    // The clock sleeps. The thief pulls at one end of the moustache until it comes off.
    private void PullAtTheSleeper(SceneObject page)
    {
        var pulls = course.Bar(2.5);
        var face = Figure(page, 0, 2.2f, 4.7f);
        clock.Add(face, ClockMood.Asleep);
        clock.AddMouth(face.Shown(pulls));
        var torn = Lip(face).Part("Torn", default).Steps(new(1.2f, -1.4f, 0), pulls).Part("Tilts", default).Ticks(pulls, 0.2f, 1, new(0, 0, -28));
        longMoustache.Add(torn.Sized(1.08f));
        AddPulledHair(page.Shown(0, pulls).Part("Root", new(0, -1.4f, -0.5f)));
        thief.Add(Figure(page.Part("Pulls", default).Rises(pulls, new(-0.4f, -0.3f, 0), 0.2f), 4, -4.2f, 1.8f, 2), 14);
    }

    // The clock wakes and rings. The thief already wears the moustache.
    private void WakeTooLate(SceneObject page)
    {
        var wakes = course.Bar(6);
        var face = AddRinging(page, wakes, course.Bar(9), -1.6f, 3, 5.6f);
        clock.Add(face, ClockMood.Asleep, (wakes, ClockMood.Alarmed));
        clock.AddMouth(face);
        AddWearer(page.Part("Thief", default).Rises(wakes, new(-1.6f, 1, 0), 0.2f), 1.4f, -0.7f, 3.1f);
    }

    // The moustache is the wings of the thief. The clock jumps at it, and rings so hard that it falls off.
    private void FlyAway(SceneObject page)
    {
        var jumps = course.Bar(11);
        var flies = page.Part("Flies", new(0, 5.4f, -1)).Part("Tilts", default).Ticks(jumps, 0.25f, 1, new(0, 0, 18));
        moustache.AddWings(flies.Sized(0.56f), 0, 12, course.Beat);
        thief.Add(Figure(flies, 1.4f, -3.6f, 2.6f), 12);
        var face = AddRinging(page, jumps, course.Bar(13), -2.9f, 0.2f, 2.5f, 3).Part("Jumps", default).Rises(jumps, new(-0.4f, -8, 0), 0.25f);
        clock.Add(face, ClockMood.Angry, (jumps, ClockMood.Alarmed));
        clock.AddMouth(face);
    }

    // The moustache is a boat. The clock surfaces behind it, so that it sits in the right place. Then the clock rings, and the boat jumps away.
    private void SurfaceBehindTheBoat(SceneObject page)
    {
        var (surfaces, rings) = (course.Bar(14.5), course.Bar(16));
        var face = AddRinging(page, rings, course.Bar(17), 0, 1.4f, 5.2f).Part("Surfaces", default).Rises(surfaces, new(-23, -17, 0), 0.28f);
        clock.Add(face, ClockMood.Angry, (rings, ClockMood.Alarmed));
        AddSea(page, -2);
        var boat = page.Part("Boat", new(0, -1, -2)).Steps(new(0, 4, 0), rings).Part("Rocks", default).Sways(0, 2 * course.Beat, -1, new(0, 0, 4));
        moustache.Add(boat.Part("Hull", new(0, 0, -0.5f)).Sized(0.55f));
        thief.Add(Figure(boat.Part("Slides", default).Steps(new(3.1f, 2.2f, 0), surfaces), 0, 2.2f, 1.7f), 14);
    }

    // Adds a white sea with engraved waves. `level` is its height.
    private void AddSea(SceneObject page, float level)
    {
        const float wave = 8;
        var sea = page.Part("Sea", new(0, 0, -1.5f));
        sea.Draw(0, paints.Paper, Ink.Shape([new(60, -14), new(-60, -14), .. Enumerable.Range(-120, 241).Select(x => Surface(x / 2f))]));
        sea.Engrave(1, paints.Ink, Enumerable.Range(-3, 6).SelectMany(i => Enumerable.Range(1, 4).Select(row => Ripple(i + 0.5f, row))));

        // Returns a stroke below a wave. Lower rows are shorter.
        Vector2[] Ripple(float middle, int row) => Engraving.Stroke(0.2f, [.. Enumerable.Range(-6, 13)
            .Select(step => Surface((middle + step / 12f * (1 - 0.2f * row)) * wave) - new Vector2(0, 0.36f * row))]);

        Vector2 Surface(float x) => new(x, level + 0.5f * MathF.Abs(MathF.Sin(MathF.PI * x / wave)));
    }

    // The clock puts woollen hats on its bells. Then it creeps up to the sleeping thief.
    private void MuffleTheBells(SceneObject page)
    {
        var creeps = course.Bar(18.5);
        var figure = Figure(page.Part("Creeps", default).Steps(new(-2.1f, 2.6f, 0), creeps).Scales(new(0.68f, 0.68f, 1), creeps), 0, 1.2f, 4);
        clock.Add(figure, ClockMood.Angry);
        clock.AddMouth(figure);
        AddHats(figure.Part("Hats", default).Comes(course.Bar(17.25), new(0, 10, 0), 0.2f));
        AddWearer(page.Part("Thief", default).Rises(creeps, new(8.6f, 1, 0), 0.25f), 1, -1, 3.3f, isAsleep: true);
    }

    // Adds a woollen hat on each bell.
    private void AddHats(SceneObject clock)
    {
        foreach (var side in Pages.Sides) AddHat(clock.Part("Hat", new(0, 0, -0.3f), new(0, 0, -34 * side)));
    }

    private void AddHat(SceneObject hat)
    {
        hat.Draw(0, paints.Paper, Blob(1, (-5.4f, 10), (-5.4f, 14), (-3, 17), (0, 18.2f), (3, 17), (5.4f, 14), (5.4f, 10), (0, 9.8f)));
        hat.Draw(1, paints.Paper, Oval(0, 19, 4.4f, 4.4f));
        hat.Engrave(1, paints.Ink, Enumerable.Range(-3, 7).Select(static i =>
            Engraving.Stroke(0.5f, new(1.5f * i, 10.4f), new(1.5f * i, 13), new(1.2f * i, 15.4f), new(0.5f * i, 17.6f))));
    }

    // The hands of the clock lift the moustache from the sleeping thief.
    private void TakeItBack(SceneObject page)
    {
        var lifts = course.Bar(22.5);
        var figure = Figure(page, 0, 7, 5.4f);
        clock.Add(figure, ClockMood.Angry, (course.Bar(21.5), new ClockMood(150, 150)));
        AddHats(figure);
        thief.Add(Figure(page, -0.2f, -0.4f, 4.6f, 2), 8, isAsleep: true);
        moustache.Add(page.Part("Lifted", new(-0.4f, -2, -3)).Steps(new(0.4f, 4.8f, 0), lifts).Sized(0.46f));
    }

    // The clock has its moustache again, and steps over the sleeping thief. Then its hands come closer to twelve.
    private void WaitForMidnight(SceneObject page)
    {
        var turns = course.Bar(27.5);
        var over = page.Shown(0, turns);
        thief.Add(Figure(over, -0.2f, -0.9f, 2.7f), 12, isAsleep: true);
        var strides = Figure(over, 0, 4, 2.7f, 1).Part("Tiptoes", default).Sways(0, 2 * course.Beat, -1, new(0, 0, 4));
        clock.AddStriding(strides, ClockMood.Angry);
        AddHats(strides);
        moustache.Add(Lip(strides).Sized(1.3f));
        // Wide windows show that the thief still sleeps.
        var near = page.Shown(turns);
        thief.Add(Figure(near, -13, -1, 3.9f), isAsleep: true);
        var front = Figure(near, 0, 3.7f, 6.3f);
        clock.Add(front, ClockMood.Angry, (turns, ClockMood.Alarmed), (course.Bar(29), new ClockMood(12, 12)));
        AddHats(front);
        moustache.Add(Lip(front));
    }

    // The clock strikes midnight. The hats and the moustache fly off.
    private void StrikeMidnight(SceneObject page)
    {
        var strikes = course.Bar(31) - 0.1;
        var figure = AddRinging(page, strikes, course.Bar(33), 0, 0.7f, 3.3f);
        clock.Add(figure, ClockMood.Midnight);
        clock.AddMouth(figure);
        foreach (var side in Pages.Sides) AddHat(page.Part("Hat", new(2.5f * side, -9 - side, -1), new(0, 0, -16 * side)).Sized(0.28f));
        moustache.Add(page.Part("Flies", new(0, 6.8f, -2), new(0, 0, 8)).Sized(0.5f), 10);
    }
}
