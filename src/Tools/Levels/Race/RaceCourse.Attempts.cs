using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Arcs;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The first pages. The car wants to stay number one, but the trail of the snail is sticky and slippery.
internal sealed partial class RaceCourse
{
    // The car from the front. When it starts, its wheels only make smoke, and it shows its teeth.
    private void ShowTheTeeth(SceneObject page)
    {
        var (roars, spins) = (course.Bar(1.5), course.Bar(3));
        var car = page.Part("Car", default).Floats(roars, course.Beat / 2, 12, new(0, 0.25f, 0))
            .Steps(new(0.4f, -0.5f, 0), spins).Ticks(spins, 0.2f, 1, new(0, 0, 7)).Scales(new(1.25f, 1.25f, 1), spins)
            .Sized(1.08f, new(0, 0.4f, 0));
        Car().AddWheels(car);
        Car().AddFace(car);
        foreach (var (i, (x, y, radius)) in new[] { (5.4f, -7, 2.6f), (6, -3.4f, 2.5f), (4.4f, -9.6f, 2), (5.6f, 0.4f, 2.1f), (7.4f, -5.4f, 3),
            (9.6f, -6.4f, 3.6f), (9.8f, -1, 3), (12, -10, 3.6f), (13, -4, 3.8f), (14.4f, -8, 4), (17, -4.6f, 3.2f) }.Index())
            foreach (var side in Pages.Sides)
                page.Part("Smoke", new(x * side, y, 0)).Grows(spins + i * course.Beat / 4, 0.25f).Draw(16, paints.White, Disc(default, radius));
    }

    // The car jumps over the snail, but its rear wheels stick to her trail. It gets longer and longer, and then it snaps back like rubber.
    private void JumpOverTheSnail(SceneObject page)
    {
        const float ground = -0.6f, size = 0.58f;
        var snaps = course.Bar(7);
        page.Draw(0, paints.Yellow, Strip(ground, 14));
        var jump = page.Shown(0, snaps);
        Vector2[] arch = [new(-6.9f, 0.9f), .. Arc(new(-3.7f, 2.9f), 2, -90, 0), .. Arc(new(1.2f, 5.2f), 2.9f, 180, -12)];
        HollowCar(paints.Yellow).AddSide(jump.Sized(size), open: 34, bend: CarBends.Along([.. arch.Select(static point => point / size)]));
        Snail(paints.Yellow).AddSide(jump.Part("Snail", new(0.3f, ground, -0.4f)).Sized(0.47f));
        AddTrack(jump, -7.2f, ground);
        // The trail holds the rear wheel.
        jump.Draw(12, paints.Paper, Soft(new(-7.4f, ground - 0.1f), new(-5.9f, ground + 0.3f), new(-5.4f, ground + 1.4f), new(-5, ground + 0.6f),
            new(-4.4f, ground + 0.5f), new(-3.8f, ground + 0.6f), new(-3.4f, ground + 1.4f), new(-2.9f, ground + 0.3f), new(-1.6f, ground - 0.1f)));
        var after = page.Shown(snaps);
        Car(paints.Yellow).AddSide(after.Part("Car", new(-0.6f, ground, 0)).Sized(0.8f), open: 26, bend: CarBends.Crush);
        Snail(paints.Yellow).AddSide(after.Part("Snail", new(-0.4f, ground + 3.7f, -0.4f)).Sized(0.7f));
    }

    // The car skids. The print of its tyre is a portrait of the snail, in one line: the shell, the foot, the neck and an eye.
    private void SkidInASpiral(SceneObject page)
    {
        const float width = 1.1f, neck = 4.4f, ground = 0.8f, radius = 4.2f;
        var shell = new Vector3(-1.1f, ground + radius, 0);
        double skids = course.Bar(9), leaves = course.Bar(10.75), ends = course.Bar(11);
        SpinOutwards(page.Part("Shell", shell), (skids, leaves), radius, width);
        AddPrint(page.Shown(leaves), [new(shell.X, ground, width), new(neck - 2, ground, width)]);
        AddSkidder(page.Shown(leaves, ends).Part("Leaves", new(shell.X, ground, 0)).Floats(leaves, Bar / 4, 1, new(14, 0, 0), Ease.Linear), -90);
        AddPrint(page.Shown(ends), Curve(new(neck - 2, ground, width), new(neck - 0.7f, 1.1f, width), new(neck, 2.4f, width),
            new(neck, 4.4f, width), new(neck + 0.1f, 6, 0.9f), new(neck + 0.5f, 9, 0.7f)));
        // The second eye, the tail and the number.
        AddPrint(page.Shown(ends), Curve(new(neck - 0.2f, 5.4f, 0.9f), new(neck - 0.7f, 6.8f, 0.8f), new(neck - 1.2f, 8.5f, 0.7f)));
        AddPrint(page.Shown(ends), [new(-20, ground, width), new(shell.X, ground, width)]);
        foreach (var eye in new Vector2[] { new(neck + 0.5f, 9), new(neck - 1.3f, 8.6f) }) page.Shown(ends).Draw(2, paints.Black, Disc(eye, 0.55f));
        new RacingCar(paints, paints.Paper, 2).AddDisc(page.Shown(ends).Part("Number", shell), 3, 1.7f);
        // Only a wide window shows the car, which looks back at its work.
        Car().AddSide(page.Shown(ends).Part("Car", new(11.2f, ground - 0.5f, 0)).Rises(ends, new(12, 0, 0), 0.3f).Sized(-0.5f), isMirrored: true, open: 40);
    }

    // The car draws a spiral from the middle of the shell to its bottom.
    private void SpinOutwards(SceneObject shell, (double From, double To) time, float radius, float width)
    {
        const int steps = 25;
        const float turn = 30, from = -90 - steps * turn, inner = 1.6f;
        var (every, outwards) = ((float)(time.To - time.From) / steps, (radius - inner) / steps);
        for (var i = 0; i < steps; i++)
            AddPrint(shell.Shown(time.From + i * every),
                Spiral(new(from + turn * i, from + turn * (i + 1)), new(inner + outwards * i, inner + outwards * (i + 1)), new(width)));
        AddSkidder(shell.Shown(time.From, time.To).Part("Spins", default, new(0, 0, from)).Ticks(time.From, every, steps, new(0, 0, turn), Ease.Linear)
            .Part("Slides", new(inner, 0, 0)).Floats(time.From, steps * every, 1, new(radius - inner, 0, 0), Ease.Linear), 30);
    }

    // Draws the print of a tyre from the left edge of a wide window to a place on the ground.
    private void AddTrack(SceneObject part, float to, float ground) => AddPrint(part, [new(-20, ground + 0.5f, 1), new(to, ground + 0.5f, 1)]);

    private void AddPrint(SceneObject part, Vector3[] spine) => part.Draw(1, paints.Black, Tread.Arrows(spine, 0.72f, 0.66f));

    private void AddSkidder(SceneObject place, float turn) => Car().AddTop(place.Part("Car", new(0, 0, -0.4f), new(0, 0, turn)).Sized(0.55f));

    // The vain car looks at its teeth in the mirror. Then the snail comes closer, until the mirror is too small for her.
    private void LookIntoTheMirror(SceneObject page)
    {
        page.Draw(0, paints.Red, Strip(-14, 14));
        Car(paints.Yellow).AddDisc(page.Part("Number", new(-11.6f, -3.6f, 0)), 1, 5);
        var mirror = page.Part("Mirror", new(0, 4.6f, 0));
        mirror.Draw(1, paints.Black, Ink.Stroke(new(2.5f, -3, 1.4f), new(40, -16, 3.4f)));
        mirror.Draw(2, paints.Black, Rounded(5.3f, 4.3f));
        mirror.Draw(3, paints.White, Rounded(4.7f, 3.7f));
        Car(paints.White).AddFace(mirror.Shown(0, course.Bar(15)).Part("Face", new(0, -2.3f, -0.2f)).Scales(new(1.08f, 1.08f, 1), course.Bar(14)).Sized(0.62f));
        foreach (var (i, size) in new[] { 0.82f, 1.24f }.Index())
            Snail(paints.White).AddSide(
                mirror.Shown(course.Bar(15 + i), course.Bar(16 + i)).Part("Snail", new(0.2f, -3.6f - 0.3f * i, -0.2f)).Sized(-size), isMirrored: true);

        static Vector2[] Rounded(float width, float height) => [.. Enumerable.Range(0, 64).Select(static i => MathF.SinCos(MathF.Tau * i / 64))
            .Select(turn => new Vector2(width * Root(turn.Cos), height * Root(turn.Sin)))];

        static float Root(float value) => MathF.Sign(value) * MathF.Sqrt(MathF.Abs(value));
    }
}
