using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the caterpillar. Each one lasts four bars, and changes in between.
internal sealed partial class SpringCourse
{
    private static readonly int[] Sides = [-1, 1];

    // A boot is higher than the page. The caterpillar looks out of it, and the path is its lace. Then the picture shows the whole row of boots.
    private void LookOutOfTheBoot(SpringPage page)
    {
        const float size = 1.72f, rim = 1.9f, left = -1.7f, apart = 11.6f, middle = 3;
        var steps = course.Bar(page.Bar + 2);
        var row = page.Root.Part("Row", new(0, middle, 0)).Steps(new(-2.6f, 0, 0), steps).Scales(new(0.47f, 0.47f, 1), steps).Part("Boots", new(0, -middle, 0));
        row.Draw(0, paints.Land, Box(-100, 100, -60, rim - 6.4f * size));
        var stomps = row.Part("Stomps", default).Answers(PlayedNote.At(Calls(page.Bar, 4)), static stomp => (stomp.move, stomp.release) = (new(0, 0.8f, 0), 0.35f));
        for (var i = -4; i <= 4; i++) stomps.Sized(size, new(left + apart * i, rim, 0)).AddBoot(20, paints);
        // The body goes into one boot and comes out of the next one.
        foreach (var loop in new[] { -3.5f, -1.5f, 1.5f, 3.5f })
            hero.AddBody(stomps, 1, 9, 1, [.. Enumerable.Range(0, 13).Select(i => MathF.SinCos(MathF.PI * i / 12))
                .Select(turn => new Vector3(left + apart * (loop - turn.Cos / 2), rim - 1 + 0.55f * apart * turn.Sin, 4.4f))]);
        var neck = stomps.Part("Neck", new(left, rim, 0)).Rises(steps, new(0, -1.5f, 0), 0.4f);
        hero.AddBody(neck, 1, 4, -1, new(0, -5, 4.2f), new(0, -1, 4.2f), new(0.4f, 2, 4), new(0.8f, 4, 3.6f));
        hero.AddHead(neck.Sized(0.8f, new(0.9f, 4.1f, 0)), 5, Calls(page.Bar, 4), gaze: new(0.5f, 0));
    }

    // Returns the times of the calls in the refrain: the first two notes of each bar.
    private IEnumerable<double> Calls(int bar, int bars) => Enumerable.Range(bar, bars).SelectMany(i => new[] { course.Bar(i), course.Bar(i) + beat });

    // Returns the starts of the bars of a page after its first one.
    private double[] Later(SpringPage page, int bars = 3) => [.. Enumerable.Range(1, bars).Select(i => course.Bar(page.Bar + i))];

    // The caterpillar marches past, from its head to its last boot.
    private void MarchPast(SpringPage page)
    {
        const int legs = 6, steps = 14;
        const float apart = 6.7f, way = 2.9f, size = 1, belly = 2.9f, start = 7.4f;
        page.Root.Draw(0, paints.Land, Box(-60, 60, -30, belly - 6.9f * size));
        var times = Enumerable.Range(1, steps).Select(i => course.Bar(page.Bar) + i * beat).ToArray();
        var walker = page.Root.Part("Caterpillar", new(start, 0, 0)).Steps(new(-way, 0, 0), times);
        for (var i = 0; i < legs; i++)
        {
            var lifts = PlayedNote.At(times.Where((_, step) => step % 2 == i % 2));
            hero.AddLeg(walker.Part("Leg", new(apart * i, belly, 0))
                .Answers(lifts, step => (step.move, step.turn, step.release) = (new(0, 1.6f, 0), new(0, 0, -16), 0.45f)), 8, 0, -size);
        }

        // The body is narrower at its end.
        hero.AddBody(walker, 16, legs, -1, [.. Enumerable.Range(0, 2 * legs + 1)
            .Select(i => new Vector3(apart * (i / 2f - 0.5f), 5.7f + 0.3f * MathF.Sin(1.5f * i), i < 2 * legs - 1 ? 6.4f : i < 2 * legs ? 6 : 4.4f))]);
        hero.AddHead(walker.Sized(1, new(-3.6f, 6.2f, 0)), 20, [], gaze: new(-1, 0));
    }

    // Seen from below, each tap presses a sole on the page.
    private void StampSoles(SpringPage page)
    {
        const float size = 0.74f;
        foreach (var (i, time) in page.Taps.Prepend(0).Prepend(0).Index())
        {
            var side = i % 2 == 0 ? -1 : 1;
            // Only wide windows show the other columns.
            foreach (var column in new[] { 0, 1, 2 })
                page.Root.Part("Print", new((3.6f + 5.4f * column) * side, -7.4f + 4.1f * i + 1.4f * column, 0), new(0, 0, -7 * side)).Grows(time, 0.16f)
                    .Sized(size * side)
                    .AddSole(2 * i, paints);
        }
    }

    // The page is the inside of a boot. The caterpillar looks into it from above.
    private void LookIntoTheBoot(SpringPage page)
    {
        page.Root.Draw(0, paints.Land, Oval(0, 2.4f, 34, 26));
        page.Root.Draw(1, paints.Page, Oval(0, 3.4f, 23, 19));
        page.Root.Draw(2, paints.BootShade, Oval(0, 4.2f, 16, 14));
        page.Root.Draw(3, paints.Boot, Oval(0, 4.7f, 12.4f, 11.4f));
        page.Root.Draw(4, paints.Cream, Oval(0, 5, 10.6f, 9.6f));
        page.Root.Draw(5, paints.RainLight, Oval(0, 5.1f, 9.6f, 8.6f));
        // From below, the head is upside down. At first, only its feelers are visible.
        var head = page.Root.Part("Head", new(0.6f, 6, 0), new(0, 0, 168)).Rises(course.Bar(page.Bar + 1), new(0, 2.9f, 0), 0.5f, Ease.OutCubic);
        hero.AddBody(head, 6, 4, 1, new(0.9f, -9, 3.8f), new(0.7f, -5, 3.8f), new(0.1f, -1, 3.4f), new(0, 1, 3.4f));
        hero.AddHead(head.Sized(0.68f), 10, page.Taps);
    }

    // A drop falls on the tiny caterpillar. Through the drop, its head looks huge.
    private void WaitForTheDrop(SpringPage page)
    {
        AddWalker(page.Root.Sized(0.2f, new(0.2f, 1.3f, 0)), page.Taps);
        var falls = course.Bar(page.Bar + 2);
        var drop = page.Root.Part("Drop", new(0, 10.4f, -3)).Steps(new(0, -0.9f, 0), course.Bar(page.Bar + 1))
            .Steps(new(0, -4.8f, 0), falls).Scales(new(1.42f, 1.42f, 1), falls);
        drop.DrawCurved(0, paints.Rain, Blob(1, (0, -5), (3.4f, -3.8f), (5, -0.4f), (4.1f, 3.2f), (1.6f, 6.4f), (0, 9.4f), (-1.6f, 6.4f), (-4.1f, 3.2f), (-5, -0.4f),
            (-3.4f, -3.8f)));
        drop.DrawCurved(1, paints.RainLight, Ink.Stroke(Curve(new(-4, 1, 0.1f), new(-4.1f, -1, 0.5f), new(-3, -3, 0.1f))));
        hero.AddHead(drop.Part("Head", new(0, -0.4f, 0)).Grows(falls + 0.1, 0.3f).Sized(0.84f), 2, page.Taps, 0.12f, gaze: new(0, 0.5f));
    }

    // Adds the whole caterpillar with six pairs of boots, 24 units long. Its feet are at the origin.
    private void AddWalker(SceneObject part, double[] notes)
    {
        for (var i = 0; i < 12; i++)
        {
            var isFar = i % 2 == 1;
            hero.AddLeg(part.Part("Leg", new(-7.4f + 1.8f * i, isFar ? 7.6f : 7, 0)), isFar ? 1 : 8, 0.8f, -0.8f, isFar);
        }

        hero.AddBody(part, 16, 6, -1, new(-9, 9, 5), new(-5, 8.6f, 5), new(0, 9.2f, 5), new(6, 8.6f, 5), new(14, 8.8f, 4.4f));
        hero.AddHead(part.Sized(1, new(-10, 10.4f, 0)), 28, notes, gaze: new(-0.9f, 0));
    }

    // The water rises to the mouth of the caterpillar.
    private void StandInTheFlood(SpringPage page)
    {
        var body = page.Root.Part("Caterpillar", new(0, 0.2f, 0));
        AddUpright(body, page.Taps);
        hero.AddHead(body.Sized(0.88f, new(0, 5.4f, 0)), 20, Calls(page.Bar, 4));
        AddWater(page.Root.Part("Water", new(0, -6, 0)).Steps(new(0, 2.8f, 0), Later(page)), 32);
    }

    // Adds a body that stands upright, with boots on both sides. It has no head.
    private void AddUpright(SceneObject body, double[] notes)
    {
        foreach (var (i, y) in new[] { 2.2f, -2.4f, -7 }.Index())
            foreach (var side in Sides)
            {
                var leg = body.Part("Leg", new(1.6f * side, y, 0), new(0, 0, 62 * side))
                    .Answers(PlayedNote.At(notes), kick => (kick.turn, kick.release) = (new(0, 0, (i % 2 == 0 ? 16 : -16) * side), 0.5f));
                hero.AddLeg(leg, 1, 1.4f, 0.64f * side);
            }

        hero.AddBody(body, 8, 5, 1, new(0, -14, 5), new(0.3f, -8, 5), new(-0.2f, -2, 5), new(0, 4.6f, 4.4f));
    }

    // Adds water with a wavy surface at the origin. Shapes on the layers from 1 to `layer` stand in the water.
    private void AddWater(SceneObject part, int layer)
    {
        const float wave = 4.8f, high = 0.4f, foam = 0.5f;
        var waves = part.Part("Waves", default).Floats(0.1, 2 * beat, -1, new(wave / 2, 0, 0));
        Vector2[] surface = [.. Enumerable.Range(0, 201).Select(static i => 0.4f * i - 40).Select(static x => new Vector2(x,
            high * MathF.Sin(x * MathF.Tau / wave)))];
        var outline = Ink.Shape([new Vector2(-40, -30), .. surface, new Vector2(40, -30)]);
        waves.DrawCurved(0, paints.Rain, outline);
        waves.DrawCurved(layer, paints.Water, outline);
        waves.DrawCurved(layer + 1, paints.RainLight, Ink.Shape([.. surface, .. surface.Reverse().Select(static point => point + new Vector2(0, foam))]));
    }

    // The caterpillar stands below the water. The boots on its feelers are periscopes.
    private void Submerge(SpringPage page)
    {
        const float surface = 5;
        var body = page.Root.Part("Caterpillar", new(0, -3.3f, 0));
        AddUpright(body, page.Taps);
        hero.AddHead(body.Sized(0.9f, new(0, 5.6f, 0)), 20, [], 0.3f, hasFeelers: false);
        AddWater(page.Root.Part("Water", new(0, surface, 0)), 32);
        // Only wide windows show the other boots.
        foreach (var (i, x) in new[] { 3.2f, 9.6f, 15 }.Index())
            foreach (var side in Sides)
            {
                var periscope = page.Root.Part("Periscope", new(x * side, surface + 0.5f, 0));
                periscope.DrawCurved(14, paints.Ink, Ink.Stroke(Curve(new(0, 0.4f, 0.3f), new(0, -1, 0.3f), new(-0.8f * side, -2.4f, 0.3f),
                    new(-2.4f * side, -3.2f, 0.3f))));
                periscope.Part("Turns", default).Scales(new(-1, 1, 1), course.Bar(page.Bar + 2) + 0.2 * i)
                    .Part("Upside down", default, new(0, 0, 180)).Sized(-0.47f * side).AddBoot(15, paints);
            }
    }

    // The rain runs over the rim of a boot, and off its toe into the boot below.
    private void FillTheBoots(SpringPage page)
    {
        const float x = 2.7f, apart = 7.7f, column = 12.4f;
        AddRain(page, 0);
        foreach (var shift in new[] { 0, -1, 1 })
            for (var i = 0; i < 4; i++)
            {
                var isLeft = i % 2 == 0;
                var boot = page.Root.Sized(isLeft ? 1 : -1, new(column * shift + (isLeft ? -x : x), 8 - apart * i + 2.6f * shift, 0));
                boot.AddBoot(2, paints);
                var water = boot.Part("Water", new(0, 0.3f, 0));
                water.Answers(PlayedNote.At(page.Taps), static splash => (splash.stretch, splash.release) = (new(1, 2.4f, 1), 0.5f));
                water.Draw(1, paints.RainLight, Oval(0, 0, 3.3f, 1.2f));
                var time = i == 0 ? 0 : course.Bar(page.Bar + i);
                var runs = boot.Part("Runs over", new(0, 0.5f, 0)).Flows(time, 0.5f, isUpwards: true, Ease.InQuad);
                runs.DrawCurved(8, paints.RainLight, Stream(1.1f));
                runs.DrawCurved(9, paints.Rain, Stream(0.5f));
            }

        static string Stream(float width) => Ink.Stroke(Curve(new(0.5f, -0.2f, 0.5f * width), new(1.3f, -0.4f, width), new(1.45f, -2, width),
            new(1.5f, -3.8f, width), new(2.2f, -4.8f, width), new(3.6f, -5.1f, width), new(4.7f, -6, width), new(5, -7.2f, width), new(5, -8.4f, width)));
    }

    // The caterpillar sleeps in a boot that hangs upside down above a lake. It crawls inside, and wings appear. The lake reflects the picture.
    private void HangInTheRain(SpringPage page)
    {
        const float shore = -0.4f;
        AddRain(page, 0);
        HangBoot(page.Root, page.Bar);
        var mirror = page.Root.Part("Reflection", new(0, 2 * shore, 0));
        mirror.Transform.LocalScale = new(1, -1, 1);
        HangBoot(mirror, page.Bar);
        page.Root.Draw(28, paints.Water, Box(-60, 60, -30, shore));
    }

    private void HangBoot(SceneObject root, int bar)
    {
        var hides = course.Bar(bar + 2);
        var boot = root.Part("Boot", new(0, 15, 0)).Sways(course.Bar(bar), 2 * beat, 8, new(0, 0, 3)).Part("Hangs", new(0, -10, 0));
        hero.AddHead(boot.Part("Head", default).Steps(new(0, 10, 0), hides).Sized(0.9f, new(0, -0.8f, 0)), 8, [], 0.95f);
        foreach (var side in Sides)
        {
            var wings = boot.Part("Wings", new(2.2f * side, 0.8f, 0), new(0, 0, -50 * side)).Grows(hides + beat, 0.4f);
            hero.AddWings(wings.Scales(new(1.3f, 1.3f, 1), course.Bar(bar + 3)).Sized(0.34f), 1, side);
        }

        boot.Part("Upside down", default, new(0, 0, 180)).Sized(-1.7f).AddBoot(21, paints);
    }

    // Adds rain that falls by its own distance within each beat.
    private void AddRain(SpringPage page, int layer)
    {
        const float apart = 5;
        var rain = page.Root.Part("Rain", default).Rains(course.Bar(page.Bar) - beat, beat, 20, new(0.24f * apart, apart, 0));
        for (var column = -8; column <= 8; column++)
            for (var row = -3; row <= 2; row++)
            {
                var (x, y) = (2.3f * column, apart * (row + Parts.Any(column + 20, 1)));
                rain.Draw(layer, paints.Land, Ink.Stroke(new(x, y, 0.05f), new(x - 0.5f, y - 2.2f, 0.3f)));
            }
    }
}
