using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The first pages. The car wants to overtake the snail, but it sticks, skids and gets stuck.
internal sealed partial class RaceCourse
{
    // The car from the front. When it starts, its wheels only make smoke, and it shows its teeth.
    private void ShowTheTeeth(SceneObject page)
    {
        var (roars, spins) = (course.Bar(1.5), course.Bar(3));
        page.Part("Car", default).Floats(roars, course.Beat / 2, 12, new(0, 0.25f, 0))
            .Steps(new(0.4f, -0.5f, 0), spins).Ticks(spins, 0.2f, 1, new(0, 0, 7)).Scales(new(1.25f, 1.25f, 1), spins)
            .Sized(1.08f, new(0, 0.4f, 0)).AddCarFront(paints);
        foreach (var (i, (x, y, radius)) in new[] { (5.4f, -7, 2.6f), (6, -3.4f, 2.5f), (4.4f, -9.6f, 2), (5.6f, 0.4f, 2.1f), (7.4f, -5.4f, 3),
            (9.6f, -6.4f, 3.6f), (9.8f, -1, 3), (12, -10, 3.6f), (13, -4, 3.8f), (14.4f, -8, 4), (17, -4.6f, 3.2f) }.Index())
            foreach (var side in Pages.Sides)
                page.Part("Smoke", new(x * side, y, 0)).Grows(spins + i * course.Beat / 4, 0.25f).Draw(12, paints.White, Disc(default, radius));
    }

    // A tyre sticks to the trail like a shoe to chewing gum. Then the car flies on, and its wheels stay behind on long threads.
    private void StickToTheTrail(SceneObject page)
    {
        var tears = course.Bar(7);
        AddStickyTyre(page.Shown(0, tears));
        var far = page.Shown(tears);
        far.Draw(0, paints.Black, Box(-40, 40, 0.6f, 14));
        far.Draw(1, paints.White, Box(-40, 40, -14, 0.7f));
        var car = new Vector2(-0.1f, 4.4f);
        far.Part("Flies", new(car, 0)).Rises(tears, new(-2, -3.6f, 0), 0.3f, Ease.OutBack).Sized(0.66f, turn: 16).AddBodySide(paints);
        foreach (var (axle, x) in new[] { (new Vector2(0.4f, 0.8f), 1.9f), (new(-3, -0.1f), -3.7f) })
        {
            AddThread(far, 2, car + axle, new(x, 1.2f), 0.7f);
            far.AddWheel(paints, 10, new(x, 0.8f), 1.4f);
        }
    }

    // Draws a tyre with its tread, very close. Threads of slime hold it.
    private void AddStickyTyre(SceneObject near)
    {
        const int blocks = 24;
        near.Draw(0, paints.Red, Box(-40, 40, -3, 14));
        near.AddNumber(paints, 1, new(13, 5), 4);
        var wheel = near.Part("Wheel", new(-0.4f, 5.6f, 0)).Ticks(course.Bar(5), course.Beat, 8, new(0, 0, -7));
        wheel.AddWheel(paints, 2, default, 4.6f);
        for (var angle = 0f; angle < 360; angle += 360f / blocks)
        {
            var place = Around(angle, 4.7f);
            wheel.DrawAt(2, paints.Black, Box(-0.5f, 0.5f, -0.36f, 0.36f), new(place.X, place.Y), 1, angle);
        }

        near.Draw(1, paints.White, Box(-40, 40, -14, -3));
        foreach (var (x, y, foot) in new[] { (-3.4f, 2f, -4.6f), (-1.6f, 0.9f, -2f), (0.7f, 0.8f, 1f), (2.8f, 2f, 4.2f) })
            AddThread(near, 6, new(x, y), new(foot, -3.3f), 1.5f);
    }

    // Draws a thread of slime. It is thinnest in its middle.
    private void AddThread(SceneObject part, int layer, Vector2 from, Vector2 to, float width)
    {
        const int steps = 12;
        part.Draw(layer, paints.White, Ink.Stroke([.. Enumerable.Range(0, steps + 1).Select(static i => (float)i / steps)
            .Select(share => new Vector3(Vector2.Lerp(from, to, share), width * (0.2f + 0.8f * MathF.Pow(MathF.Abs(2 * share - 1), 6))))]));
    }

    // The car skids. Its tyre mark is a portrait of the snail, in one line: an eye, the neck, the foot and the shell.
    private void SkidInASpiral(SceneObject page)
    {
        const float width = 0.9f, neck = 4.4f, ground = 0.8f, radius = 4.2f;
        var shell = new Vector3(-1.1f, ground + radius, 0);
        double enters = course.Bar(9), turns = course.Bar(9.25), spins = course.Bar(9.5), ends = course.Bar(11);
        AddSkidder(page.Shown(enters, turns).Part("Brakes", new(neck, 12, 0)).Floats(enters, Bar / 4, 1, new(0, -10, 0), Ease.Linear), 180);
        page.Shown(turns).Draw(1, paints.Black, Ink.Stroke(Curve(new(neck + 0.7f, 9, 0.6f), new(neck + 0.1f, 6, 0.7f), new(neck, 4.4f, width),
            new(neck, 2.4f, width), new(neck - 0.7f, 1.1f, width), new(neck - 2, ground, width))));
        AddSkidder(page.Shown(turns, spins).Part("Turns", new(neck, ground, 0)).Floats(turns, Bar / 4, 1, new(shell.X - neck, 0, 0), Ease.Linear), 110);
        page.Shown(spins).Draw(1, paints.Black, Box(shell.X - 0.2f, neck - 1.9f, ground - width / 2, ground + width / 2));
        SpinInwards(page.Part("Shell", shell), (spins, ends), radius, width);
        // The second eye, and the tail.
        page.Shown(ends).Draw(1, paints.Black, Ink.Stroke(Curve(new(neck, 4.4f, width), new(neck - 0.3f, 6, 0.7f), new(neck - 0.5f, 8.4f, 0.6f))));
        page.Shown(ends).Draw(1, paints.Black, new(shell.X, ground - width / 2), new(shell.X, ground + width / 2), new(-7, ground - width / 2));
    }

    // The car draws a spiral from the bottom of the shell to its middle.
    private void SpinInwards(SceneObject shell, (double From, double To) time, float radius, float width)
    {
        const int steps = 27;
        const float turn = -30, from = -90, inner = 0.5f;
        var (every, inwards) = ((float)(time.To - time.From) / steps, (inner - radius) / steps);
        for (var i = 0; i < steps; i++)
        {
            // Each piece overlaps the next one a little.
            var next = i + 1.2f;
            shell.Shown(time.From + i * every).Draw(1, paints.Black,
                Ink.Stroke(Spiral(new(from + turn * i, from + turn * next), new(radius + inwards * i, radius + inwards * next), new(width))));
        }

        AddSkidder(shell.Shown(time.From).Part("Spins", default, new(0, 0, from)).Ticks(time.From, every, steps, new(0, 0, turn), Ease.Linear)
            .Part("Slides", new(radius, 0, 0)).Floats(time.From, steps * every, 1, new(inner - radius, 0, 0), Ease.Linear)
            .Scales(new(0.62f, 0.62f, 1), time.To), 200);
    }

    private void AddSkidder(SceneObject place, float turn) => place.Part("Car", new(0, 0, -0.4f), new(0, 0, turn)).Sized(0.44f).AddCarTop(paints);

    // The car looks into its mirror. The snail comes closer with each bar, until the mirror is too small for her.
    private void LookIntoTheMirror(SceneObject page)
    {
        page.Draw(0, paints.Red, Box(-40, 40, -14, 14));
        page.AddNumber(paints, 1, new(-13, -4), 5);
        var mirror = page.Part("Mirror", new(0, 4.6f, 0));
        mirror.Draw(1, paints.Black, Ink.Stroke(new(2.5f, -3, 1.4f), new(40, -16, 3.4f)));
        mirror.Draw(2, paints.Black, Rounded(5.3f, 4.3f));
        mirror.Draw(3, paints.White, Rounded(4.7f, 3.7f));
        foreach (var (i, size) in new[] { 0.14f, 0.4f, 0.82f, 1.24f }.Index())
            mirror.Shown(course.Bar(13 + i), course.Bar(14 + i)).Part("Snail", new(0.2f, -3 - 0.3f * i, -0.2f)).Sized(-size).AddSnail(paints, isMirrored: true);

        static Vector2[] Rounded(float width, float height) => [.. Enumerable.Range(0, 64).Select(static i => MathF.SinCos(MathF.Tau * i / 64))
            .Select(turn => new Vector2(width * Root(turn.Cos), height * Root(turn.Sin)))];

        static float Root(float value) => MathF.Sign(value) * MathF.Sqrt(MathF.Abs(value));
    }

    // The headlights throw the snail's shadow on a wall. It is a monster with two horns, and the car flees.
    private void ThrowTheShadow(SceneObject page)
    {
        const float ground = -0.4f;
        var grows = course.Bar(19);
        page.Draw(0, paints.Black, Box(-40, 40, -14, 14));
        page.Draw(1, paints.Yellow, new(-3.4f, ground), new(-6, -14), new(6, -14), new(3.4f, ground));
        page.Part("Light", new(0, 4.6f, 0)).Draw(1, paints.Yellow, Disc(default, 5.2f));
        var shadow = page.Part("Shadow", new(0, ground, 0)).Scales(new(1.45f, 1.45f, 1), grows);
        shadow.Sized(1.4f, new(0, 1.9f, 0)).AddDigit(paints.Yellow, 4);
        // The body, and both edges of a horn.
        shadow.Draw(3, paints.Black, Ink.Shape(Twofold([.. Curve(new(2.3f, 0, 0), new(2.6f, 1.6f, 0), new(1.9f, 3, 0), new(1.2f, 3.5f, 0)),
            .. Curve(new(1.9f, 4, 0), new(2.2f, 4.8f, 0), new(1.7f, 6.2f, 0)), .. Curve(new(1.5f, 5.1f, 0), new(1, 4.4f, 0), new(0.4f, 3.9f, 0))])));
        var car = page.Part("Car", new(-3.4f, ground, -0.6f));
        car.Shown(0, grows).Sways(course.Bar(17), course.Beat / 4, 32, new(0, 0, 3)).Sized(0.26f).AddCarSide(paints);
        car.Shown(grows).Floats(grows, 2 * Bar, 1, new(-20, 0, 0), Ease.InQuad).Sized(-0.26f).AddCarSide(paints, isMirrored: true);
    }

    // The car jumps over the snail, lands on its nose, and bites into the road.
    private void LandOnTheNose(SceneObject page)
    {
        var (jumps, lands) = (course.Bar(21), course.Bar(22));
        page.Shown(0, lands).Draw(1, paints.Black, new(-40, 0), new(-2.2f, 0), new(-1.4f, 3.6f), new(-6, 1.2f), new(-14, 0.4f), new(-40, 0.4f));
        page.Part("Flies", new(3.2f, 8.2f, 0), new(0, 0, 30)).Rises(jumps, new(-4.4f, -3.6f, 0), 0.9f * Bar, Ease.OutQuad)
            .Leaves(lands - 0.2, new(0, 8, 0), 0.1f).Sized(0.3f).AddCarSide(paints);
        var car = page.Part("Car", new(1, -0.4f, 0)).Rises(lands - 0.2, new(-8, 16, 0), 0.2f, Ease.InQuad).Part("Stands", default, new(0, 0, -84))
            .Sways(lands, course.Beat, 9, new(0, 0, 3));
        car.Part("Car", new(-5.9f, -1.7f, 0)).Sized(0.78f).AddCarSide(paints);
        page.Draw(14, paints.Paper, Box(-8, 8, -8, 0));
        foreach (var crack in new Vector3[][]
        {
            [new(0.6f, 0.4f, 0.9f), new(-1.8f, 0.9f, 0.6f), new(-3, 0.2f, 0.5f), new(-6, 1.1f, 0.4f), new(-9, 0.2f, 0.4f), new(-14, 1, 0.4f),
                new(-20, 0.2f, 0.4f)],
            [new(1.6f, 0.4f, 0.9f), new(3.4f, 1, 0.6f), new(4.4f, 0.2f, 0.5f), new(7, 1.2f, 0.4f), new(11, 0.3f, 0.4f), new(15, 1, 0.4f),
                new(20, 0.2f, 0.4f)],
        }) page.Shown(lands).Draw(15, paints.Black, Ink.Stroke(crack));
    }
}
