using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages before midnight: the theft and the chase, until the clock has run down.
internal sealed partial class ChaosCourse
{
    // The clock sleeps. The thief pulls at one end of the moustache until it comes off.
    private void PullAtTheSleeper(SceneObject page)
    {
        var pulls = course.Bar(2.5);
        var before = page.Shown(0, pulls);
        var face = Figure(before, 0, 3.1f, 4.5f);
        clock.Add(face, ClockMood.Asleep);
        longMoustache.Add(Lip(face).Sized(1.12f));
        AddPulledHair(before.Part("Root", new(0, 1.3f, -0.5f)), new(0, -3), 1);
        var sneaks = Figure(before, 2.9f, -3.5f, 1.45f, 2);
        thief.Add(sneaks, 11);
        thief.AddLegs(sneaks);
        thief.AddArm(sneaks, new(-4, 4), new(-8, 15));

        var after = page.Shown(pulls);
        var robbed = Figure(after, -1.5f, 4.3f, 3.6f).Part("Leans", default, new(0, 0, -8));
        clock.Add(robbed, ClockMood.Asleep);
        clock.AddMouth(robbed);
        var robber = Figure(after.Part("Pulls", default).Rises(pulls, new(-1, 1, 0), 0.3f), 2.6f, -0.3f, 1.6f, 2).Part("Leans", default, new(0, 0, -8));
        longMoustache.Add(after.Part("Torn", new(-0.8f, 1.8f, -1.2f), new(0, 0, -24)).Rises(pulls, new(-1, 1, 0), 0.3f).Sized(0.44f));
        thief.Add(robber, 13);
        thief.AddLegs(robber);
        thief.AddArm(robber, new(-8, 0), new(-9, 6));
    }

    // The clock wakes without its moustache. Its jaw drops out of the page, and the path is its tongue.
    private void Scream(SceneObject page)
    {
        var wakes = course.Bar(6);
        var face = Figure(page, 0, 4, 7);
        clock.Add(face, ClockMood.Asleep, (wakes, ClockMood.Alarmed));
        clock.AddMouth(face.Shown(0, wakes));
        var jaw = face.Part("Jaw", new(0, -2.6f, -0.3f)).Flows(wakes, 0.2f, isUpwards: true, Ease.OutBack);
        jaw.Draw(0, paints.Ink, Jaw(new(9.6f, 0), new(10.4f, -8), new(10.4f, -16), new(9, -27)));
        jaw.Draw(1, paints.Paper, Jaw(new(8.2f, 0), new(9, -8), new(9, -16), new(7.6f, -27)));
        jaw.Draw(2, paints.Ink, Jaw(new(0, -0.2f), new(3.6f, -0.8f), new(6.2f, -4), new(7.2f, -10), new(7, -18), new(5, -27)));
        foreach (var tooth in new[] { -2.3f, 0.15f }) jaw.Draw(3, paints.Paper, Box(tooth, tooth + 2.15f, -3.8f, -0.2f));
        var flees = page.Part("Flees", default).Steps(new(8.8f, 1, 0), wakes);
        thief.AddLegs(AddWearer(flees, 2, -1.4f, 3.4f), course.Beat / 2);

        static string Jaw(params Vector2[] half) => Ink.Shape(Halves(Soft(half)));
    }

    // Both run over a roof. Then the clock jumps across the street, in which the path lies.
    private void RunOverTheRoofs(SceneObject page)
    {
        var jumps = course.Bar(10.75);
        var ridge = page.Shown(0, jumps);
        AddRoof(ridge, new(-30, -8.4f), new(30, 5.4f), new(30, -14), new(-30, -14));
        var runs = Figure(ridge, -2.4f, 3.3f, 3.4f, 1).Part("Runs", default, new(0, 0, -10)).Sways(0, course.Beat / 2, -1, new(0, 0, 3));
        clock.AddLegs(runs, 42, course.Beat / 2);
        clock.AddTurned(runs, 1, 0.7f, ClockMood.Angry);
        thief.AddLegs(AddWearer(ridge, 2.5f, 1.9f, 1.75f), course.Beat / 2);

        var street = page.Shown(jumps);
        AddRoof(street, new(-30, 0.4f), new(-3.8f, 0.4f), new(-3.8f, -14), new(-30, -14));
        AddRoof(street, new(1.6f, -1), new(30, -1), new(30, -14), new(1.6f, -14));
        AddWindows(street, new(-8, -3), new(-12, -3), new(-12, -7), new(9, -4), new(13, -4), new(9, -8));
        var leaps = Figure(street.Part("Leaps", default).Rises(jumps, new(-4, -2, 0), 0.3f), -1.5f, 4.9f, 2.9f, 1).Part("Tilt", default, new(0, 0, -16));
        clock.AddLegs(leaps, 62, 0, 9);
        clock.AddTurned(leaps, 1, 0.7f, ClockMood.Angry);
        thief.AddLegs(AddWearer(street, 2.6f, 1.3f, 1.65f), course.Beat / 2);
    }

    // Both pull at the moustache, which reaches across the whole window.
    private void Tug(SceneObject page)
    {
        double[] pulls = [course.Bar(14.5), course.Bar(15.5)];
        AddRoof(page, new(-30, -2.2f), new(30, -2.2f), new(30, -14), new(-30, -14));
        AddWindows(page, new(-14, -5), new(-10, -5), new(10, -5), new(14, -5));
        var left = page.Part("Pulls", default).Steps(new(-0.15f, 0, 0), pulls);
        AddBracedLegs(left, -2.2f, -0.8f);
        clock.AddTurned(Figure(left, -1.9f, 5.1f, 2.4f).Part("Leans", default, new(0, 0, 28)), 1, 0.8f, ClockMood.Angry);
        clock.AddArm(Figure(left, 0, 0, 2, 3), 0, new(-19, 19), new(-23, 15), new(-20.5f, 9), isFist: true);
        var right = page.Part("Pulls", default).Steps(new(0.15f, 0, 0), pulls);
        AddBracedLegs(right, 2.4f, 0.8f);
        var robber = Figure(right, 2.1f, 4.9f, 1.8f).Part("Leans", default, new(0, 0, -28));
        thief.Add(robber, 13);
        clock.AddArm(Figure(right, 0, 0, 2, 3), 0, new(17, 20), new(22, 15), new(20.5f, 9), isFist: true);
        longMoustache.Add(page.Part("Taut", new(0, 0.2f, -1.4f)).Scales(new(1.03f, 0.92f, 1), pulls).Sized(0.46f));
    }

    // Adds two legs that push against the feet of somebody else in the middle.
    private void AddBracedLegs(SceneObject place, float hip, float foot)
    {
        foreach (var aside in new[] { 0, 0.9f * MathF.Sign(foot) })
        {
            place.AddLimb(0, paints.Ink, new(hip, 3.6f, 0.4f), new(foot + aside + 0.2f * hip, 0.6f, 0.4f), new(foot + aside, -1.9f, 0.4f));
            place.Draw(0, paints.Ink, Oval(foot + 0.8f * aside, -1.9f, 1.1f, 0.6f));
        }
    }

    // The thief pulls the key out of the back of the clock, which looks round in fear. Without the key, the clock runs down.
    private void RunDown(SceneObject page)
    {
        var leaves = course.Bar(18.75);
        var behind = page.Shown(0, leaves);
        clock.AddBack(Figure(behind, -0.5f, 4.7f, 3.2f));
        var pulls = behind.Part("Pulls", default).Floats(0, course.Beat, -1, new(0.25f, 0, 0));
        clock.AddKey(Figure(pulls, 0.5f, 5, 2.5f, 1), paints.Ink, paints.Sheet);
        var robber = AddWearer(pulls.Part("Leans", new(2.3f, 1.4f, 0), new(0, 0, -14)), 0, 0, 1.55f, 2, 11);
        thief.AddLegs(robber);
        var arms = Figure(pulls, 0, 0, 2, 3);
        clock.AddArm(arms, 0, new(13, 10), new(15, 20), new(8, 27), isFist: true);
        clock.AddArm(arms, 0, new(9, 9), new(10, 14), new(6, 19), isFist: true);

        var front = page.Shown(leaves);
        // Wide windows show two witnesses.
        foreach (var side in Pages.Sides) clock.AddTallClock(Figure(front, 11.6f * side, 5.4f, 2.7f), course.Beat);
        var figure = Figure(front, 1.4f, 4.1f, 3.2f).Part("Sinks", default, new(0, 0, -6)).Ticks(course.Bar(19.5), 0.28f, 1, new(0, 0, -10));
        clock.Add(figure, ClockMood.Alarmed, (course.Bar(19.5), ClockMood.Sad));
        clock.AddMouth(figure);
        var winner = AddWearer(front.Part("Wins", default).Floats(0, course.Beat / 2, -1, new(0, 0.3f, 0)), -3, 0.1f, 1.7f, 1, 12);
        thief.AddLegs(winner);
        thief.AddArm(winner, new(-1, 5), new(0, 19));
        clock.AddKey(winner.Part("Key", new(-0.6f, 27.5f, -0.2f), new(0, 0, 84)).Sized(1.45f), paints.Ink, paints.Page);
    }

    // The clock lies on its side, and the thief poses on it. Then the moustache droops, because nobody hunts the thief.
    private void PoseOnTheLoser(SceneObject page)
    {
        var figure = Figure(page, 0.6f, 0, 3).Part("Lies", default, new(0, 0, 90));
        clock.Add(figure, ClockMood.Asleep);
        clock.AddMouth(figure);
        var winner = Figure(page, 0, 6.4f, 2.7f, 1);
        thief.AddLegs(winner);
        thief.Add(winner, 8);
        longMoustache.Add(winner.Part("Lip", new(0, -3.4f, -0.2f)).Sized(1.4f), course.Bar(22.75));
    }

    // The thief misses the chase, and puts the key back to wind the clock up.
    private void WindItUp(SceneObject page)
    {
        var figure = Figure(page, -2, 4, 3.7f);
        var key = Figure(page, 3, 5, 3.2f);
        key.Draw(0, paints.Ink, Box(-12, 0, -0.7f, 0.7f));
        clock.AddKey(key, paints.Ink, paints.Page, course.Bar(25), course.Bar(27.5));
        clock.AddLegs(figure, 26, 0, 7);
        clock.AddTurned(figure, -1, 0.66f, ClockMood.Asleep);
        var robber = AddWearer(page, 2.6f, -0.1f, 1.65f, top: 12);
        thief.AddLegs(robber);
        thief.AddArm(robber, new(-1, 5), new(1, 20));
    }

    // The clock is wound too far. It wakes and swells, its springs push the bells off, and the thief runs away.
    private void WindItTooFar(SceneObject page)
    {
        var strokes = course.Beats(course.Bar(27.5), course.Bar(30.5), every: 2).ToArray();
        var figure = Figure(page, 0, 3, 4).Part("Trembles", default).Floats(0, course.Beat / 4, -1, new(0.3f, 0, 0)).Scales(new(1.05f, 1.01f, 1), strokes);
        clock.AddBurstBells(figure);
        clock.AddSilent(figure, ClockMood.Alarmed);
        clock.AddClenchedTeeth(figure);
        thief.AddLegs(AddWearer(page, 2.9f, -2, 1.45f, top: 10), course.Beat / 2);
        // Wide windows show the wheels that the clock loses.
        (float X, float Y, float Radius)[] wheels =
            [(-11.4f, 5.6f, 3.1f), (-8.3f, 0.6f, 1.6f), (-14.8f, 0.2f, 1.9f), (9, 7.3f, 1.7f), (12.6f, 3.2f, 3), (8.6f, -0.6f, 1.4f)];
        foreach (var (x, y, radius) in wheels) clock.AddWheel(Figure(page, x, y, radius).Ticks(course.Bar(27.5), course.Beat, 14, new(0, 0, 15)));
    }

    // Adds lit windows to a house. Only a wide window of the game shows them.
    private void AddWindows(SceneObject page, params IEnumerable<Vector2> places) =>
        page.DrawAll(4, paints.Paper, places.Select(static place => Outlines.Box(place.X - 0.7f, place.X + 0.7f, place.Y - 1, place.Y + 1)));

    // Adds the hair between a lip and the path. It leaves the lip in the direction `leaves`.
    private void AddPulledHair(SceneObject root, Vector2 leaves, float width) =>
        root.Part("Pulled hair", default).Dress("Quad", paints.Hair).Add<Strand>(strand =>
        {
            (strand.path, strand.ahead) = (hair, Lead);
            (strand.leaves, strand.arrives) = (new(leaves, 0), new(0, -1, 0));
            (strand.width, strand.endWidth) = (width, 0.5f);
        });
}
