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
        var face = Figure(page, 0, 2.6f, 4.7f);
        clock.Add(face, ClockMood.Asleep);
        clock.AddMouth(face.Shown(pulls));
        var torn = Lip(face).Part("Torn", default).Steps(new(1.2f, -1.4f, 0), pulls).Part("Tilts", default).Ticks(pulls, 0.2f, 1, new(0, 0, -28));
        longMoustache.Add(torn.Sized(1.12f));
        AddPulledHair(page.Shown(0, pulls).Part("Root", new(0, 0.8f, -0.5f)), new(0, -3), 1);
        var robber = Figure(page.Part("Pulls", default).Steps(new(0.6f, -1.1f, 0), pulls), 3.25f, -3.2f, 1.65f, 2);
        thief.Add(robber, 14);
        thief.AddArm(robber, new(-3, 5), new(-2, 11));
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
        thief.AddLegs(AddWearer(ridge, 2.9f, 2, 1.9f), course.Beat / 2);

        var street = page.Shown(jumps);
        AddRoof(street, new(-30, 0.4f), new(-3.8f, 0.4f), new(-3.8f, -14), new(-30, -14));
        AddRoof(street, new(3, -1), new(30, -1), new(30, -14), new(3, -14));
        AddWindows(street, new(-8, -3), new(-12, -3), new(-12, -7), new(9, -4), new(13, -4), new(9, -8));
        var leaps = Figure(street.Part("Leaps", default).Rises(jumps, new(-4, -2, 0), 0.3f), -0.9f, 4.4f, 3.2f, 1).Part("Tilt", default, new(0, 0, -16));
        clock.AddLegs(leaps, 68, 0, 10);
        clock.AddTurned(leaps, 1, 0.7f, ClockMood.Angry);
        thief.AddLegs(AddWearer(street, 3.7f, 1.3f, 1.7f), course.Beat / 2);
    }

    // Both pull at the moustache, which reaches across the whole window.
    private void Tug(SceneObject page)
    {
        const float height = 1.7f;
        var pulls = course.Bar(14.5);
        AddRoof(page, new(-30, -2), new(30, -2), new(30, -14), new(-30, -14));
        var left = AddSide(13, 17, -0.35f);
        var puller = Figure(left.Part("Pulls", default).Steps(new(-0.5f, 0, 0), pulls), 0, 3.2f, 3).Part("Leans", default, new(0, 0, 14));
        clock.AddLegs(puller, 30, 0);
        clock.AddTurned(puller, 1, 0.7f, ClockMood.Angry);
        clock.AddArm(puller.Part("Arm", new(0, 0, -1.2f)), 0, new(2, -8.8f), new(3, -8.4f), new(4.4f, -7), isFist: true);
        clock.AddArm(puller.Part("Arm", new(0, 0, -1.2f)), 0, new(6.4f, 1), new(9.8f, -0.6f), new(9, -4.6f), isFist: true);
        moustache.AddLeft(left.Part("Taut", new(1.7f, height, -1), new(0, 0, 84)).Sized(0.28f));
        var hairs = left.Part("Hairs", new(2.2f, height, -0.9f)).Scales(new(1, 0.5f, 1), pulls);
        hairs.Draw(0, paints.Hair, Box(0, 40, -0.6f, 0.6f));
        hairs.Draw(1, paints.Paper, Box(0, 40, -0.07f, 0.07f));

        var right = AddSide(13, 17, 0.62f, near: 1);
        var robber = Figure(right.Part("Pulls", default).Steps(new(0.2f, 0, 0), pulls), 0, 0.9f, 1.8f);
        thief.Add(robber);
        thief.AddLegs(robber);
        thief.AddArm(robber, new(-8, -2), new(-13, 3));
        // A house covers the end of the hairs.
        AddRoof(right.Part("House", new(0, 0, -1)), new(2, 3), new(30, 3), new(30, -14), new(2, -14));
    }

    // The key on the back of the clock stops, and the clock tips over. The thief comes back to look.
    private void RunDown(SceneObject page)
    {
        var stops = course.Bar(18.75);
        var chase = page.Shown(0, stops);
        var hunter = Figure(chase, -2, 1.9f, 3.2f, 1);
        clock.AddLegs(hunter, 24, course.Beat / 2, 6);
        clock.AddBack(hunter, course.Bar(17), stops);
        thief.AddLegs(AddWearer(chase, 3.1f, 7.5f, 2, 0, top: 10), course.Beat / 2);
        var near = page.Shown(stops);
        clock.AddBack(Figure(near, 0, -3.6f, 7.2f, 1).Part("Sinks", default).Ticks(stops, 0.28f, 1, new(0, 0, 16)));
        AddWearer(near.Part("Looks", default).Comes(stops, new(-9, 0, 0), 0.28f), -2, 5.5f, 2.8f, 3, top: 12);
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

    // The thief misses the chase and winds the clock up, which becomes fatter with each stroke of the bell.
    private void WindItUp(SceneObject page)
    {
        const float height = 4.4f;
        var (strokes, wakes) = (course.Beats(course.Bar(25.75), course.Bar(28.25), every: 2).ToArray(), course.Bar(27.5));
        var right = AddSide(25, 31, 0.54f);
        var key = right.Sized(0.42f, new(0, height, 0));
        key.Draw(0, paints.Ink, Box(-60, 0, -0.8f, 0.8f));
        clock.AddKey(key, paints.Ink, paints.Page, course.Bar(25), course.Bar(30));
        thief.AddArm(AddWearer(right, 0.5f, -0.8f, 1.7f, 0), new(-3, 5), new(-5, 15));

        var left = AddSide(25, 31, -0.5f, near: 1);
        // The shaft of the key ends in the clock.
        left.Draw(0, paints.Page, Box(-60, 0, height - 0.6f, height + 0.6f));
        var figure = Figure(left, 0, 3.2f, 4.2f).Scales(new(1.15f, 1.02f, 1), strokes);
        clock.AddLegs(figure, 14, 0, 5);
        clock.AddTurned(figure, -1, 0.28f, ClockMood.Asleep, (wakes, ClockMood.Alarmed));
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
