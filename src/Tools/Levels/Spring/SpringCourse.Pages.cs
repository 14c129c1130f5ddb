using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures. Each one lasts three to five bars, and changes in between.
internal sealed partial class SpringCourse
{
    private static readonly int[] Sides = [-1, 1];

    // A boot is higher than the page. The caterpillar looks out of it, and the path is its lace.
    private void LookOutOfTheBoot(SpringPage page)
    {
        const float size = 1.72f, rim = 1.9f, left = -1.7f, apart = 11.6f;
        page.Root.Draw(0, paints.Land, Box(-60, 60, -30, rim - 6.4f * size));
        // Only wide windows show the other boots. The body goes into one and comes out of the next one.
        for (var i = -2; i <= 2; i++) page.Root.Sized(size, new(left + apart * i, rim, 0)).AddBoot(20, paints);
        foreach (var x in new[] { left + 1.5f * apart, left - 1.5f * apart })
            hero.AddBody(page.Root, 1, 9, 1, [.. Enumerable.Range(0, 13).Select(i => MathF.SinCos(MathF.PI * i / 12))
                .Select(turn => new Vector3(x - apart / 2 * turn.Cos, rim - 1 + 1.1f * apart / 2 * turn.Sin, 4.4f))]);
        var neck = page.Root.Part("Neck", new(left, rim, 0)).Rises(course.Bar(page.Bar + 2), new(0, -1.5f, 0), 0.4f);
        hero.AddBody(neck, 1, 4, -1, new(0, -5, 4.2f), new(0, -1, 4.2f), new(0.4f, 2, 4), new(0.8f, 4, 3.6f));
        hero.AddHead(neck.Sized(0.8f, new(0.9f, 4.1f, 0)), 5, Calls(page.Bar, 4));
    }

    // Returns the times of the calls in the refrain: the first two notes of each bar.
    private IEnumerable<double> Calls(int bar, int bars) => Enumerable.Range(bar, bars).SelectMany(i => new[] { course.Bar(i), course.Bar(i) + beat });

    // Returns the starts of the bars of a page after its first one.
    private double[] Later(SpringPage page, int bars = 3) => [.. Enumerable.Range(1, bars).Select(i => course.Bar(page.Bar + i))];

    // The caterpillar marches past, from its head to its last boot.
    private void MarchPast(SpringPage page)
    {
        const int legs = 6, steps = 14;
        const float apart = 6.7f, way = 3.1f, size = 1, belly = 2.9f, start = 10;
        page.Root.Draw(0, paints.Land, Box(-60, 60, -30, belly - 6.9f * size));
        var times = Enumerable.Range(1, steps).Select(i => course.Bar(page.Bar) + i * beat).ToArray();
        var walker = page.Root.Part("Caterpillar", new(start, 0, 0)).Steps(new(-way, 0, 0), times);
        for (var i = 0; i < legs; i++)
        {
            var lifts = PlayedNote.At(times.Where((_, step) => step % 2 == i % 2));
            hero.AddLeg(walker.Part("Leg", new(apart * i, belly, 0))
                .Answers(lifts, step => (step.move, step.turn, step.release) = (new(0, 1.6f, 0), new(0, 0, -16), 0.45f)), 8, 0, -size);
        }

        hero.AddBody(walker, 16, legs, 1, [.. Enumerable.Range(0, 2 * legs + 1).Select(i => new Vector3(apart * (i / 2f - 0.5f), 5.7f + 0.3f * MathF.Sin(1.5f * i), i < 2 * legs - 1 ? 6.4f : i < 2 * legs ? 6 : 4.4f))]);
        hero.AddHead(walker.Sized(1, new(-3.6f, 6.2f, 0)), 20, []);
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
                page.Root.Part("Print", new((3.6f + 5.4f * column) * side, -7.4f + 4.1f * i + 1.4f * column, 0), new(0, 0, -7 * side)).Grows(time, 0.16f).Sized(size * side)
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
        var head = page.Root.Part("Head", new(0, 5.4f, 0)).Comes(course.Bar(page.Bar + 1), new(0, 9, 0), 0.5f, Ease.OutCubic);
        hero.AddHead(head.Sized(0.74f), 6, page.Taps);
    }

    // A drop falls on the tiny caterpillar. Through the drop, its head looks huge.
    private void WaitForTheDrop(SpringPage page)
    {
        AddWalker(page.Root.Sized(0.2f, new(0.2f, 1.3f, 0)), page.Taps);
        var falls = course.Bar(page.Bar + 2);
        var drop = page.Root.Part("Drop", new(0, 10.4f, -3)).Steps(new(0, -0.9f, 0), course.Bar(page.Bar + 1)).Steps(new(0, -5.5f, 0), falls);
        drop.Draw(0, paints.Rain, Blob(1, (0, -5), (3.4f, -3.8f), (5, -0.4f), (4.1f, 3.2f), (1.6f, 6.4f), (0, 9.4f), (-1.6f, 6.4f), (-4.1f, 3.2f), (-5, -0.4f), (-3.4f, -3.8f)));
        drop.Draw(1, paints.RainLight, Ink.Stroke(Curve(new(-4, 1, 0.1f), new(-4.1f, -1, 0.5f), new(-3, -3, 0.1f))));
        hero.AddHead(drop.Part("Head", new(0, -0.4f, 0)).Grows(falls + 0.1, 0.3f).Sized(0.84f), 2, page.Taps, 0.12f);
    }

    // Adds the whole caterpillar with six pairs of boots, 24 units long. Its feet are at the origin.
    private void AddWalker(SceneObject part, double[] notes)
    {
        for (var i = 0; i < 12; i++) hero.AddLeg(part.Part("Leg", new(-7.4f + 1.8f * i, i % 2 == 0 ? 7 : 7.6f, 0)), i % 2 == 0 ? 8 : 1, 0.8f, -0.8f, i % 2 == 1);
        hero.AddBody(part, 16, 6, 1, new(-9, 9, 5), new(-5, 8.6f, 5), new(0, 9.2f, 5), new(6, 8.6f, 5), new(14, 8.8f, 4.4f));
        hero.AddHead(part.Sized(1, new(-10, 10.4f, 0)), 28, notes);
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

    // Adds transparent water with a wavy surface at the origin. The front of the water covers layers below `layer`, its back lies behind them.
    private void AddWater(SceneObject part, int layer)
    {
        const float wave = 4.8f, high = 0.4f, foam = 0.5f;
        var waves = part.Part("Waves", default).Floats(0.1, 2 * beat, -1, new(wave / 2, 0, 0));
        Vector2[] surface = [.. Enumerable.Range(0, 201).Select(static i => 0.4f * i - 40).Select(static x => new Vector2(x, high * MathF.Sin(x * MathF.Tau / wave)))];
        var outline = Ink.Shape([new Vector2(-40, -30), .. surface, new Vector2(40, -30)]);
        waves.Draw(0, paints.Rain, outline);
        waves.Draw(layer, paints.Water, outline);
        waves.Draw(layer + 1, paints.RainLight, Ink.Shape([.. surface, .. surface.Reverse().Select(static point => point + new Vector2(0, foam))]));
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
                periscope.Draw(14, paints.Ink, Ink.Stroke(Curve(new(0, 0.4f, 0.3f), new(0, -1, 0.3f), new(-0.8f * side, -2.4f, 0.3f), new(-2.4f * side, -3.2f, 0.3f))));
                periscope.Part("Turns", default).Scales(new(-1, 1, 1), course.Bar(page.Bar + 2) + 0.2 * i).Part("Upside down", default, new(0, 0, 180)).Sized(-0.47f * side).AddBoot(15, paints);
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
                boot.Part("Water", new(0, 0.3f, 0)).Answers(PlayedNote.At(page.Taps), static splash => (splash.stretch, splash.release) = (new(1, 2.4f, 1), 0.5f))
                    .Draw(1, paints.RainLight, Oval(0, 0, 3.3f, 1.2f));
                var time = i == 0 ? 0 : course.Bar(page.Bar + i);
                var runs = boot.Part("Runs over", new(0, 0.5f, 0)).Flows(time, 0.5f, isUpwards: true, Ease.InQuad);
                foreach (var (line, width) in new[] { 1.1f, 0.5f }.Index())
                    runs.Draw(8 + line, line == 0 ? paints.RainLight : paints.Rain, Ink.Stroke(Curve(new(0.5f, -0.2f, 0.5f * width), new(1.3f, -0.4f, width), new(1.45f, -2, width),
                        new(1.5f, -3.8f, width), new(2.2f, -4.8f, width), new(3.6f, -5.1f, width), new(4.7f, -6, width), new(5, -7.2f, width), new(5, -8.4f, width))));
            }
    }

    // The caterpillar sleeps in a boot that hangs upside down in the rain. It crawls inside, and wings appear.
    private void HangInTheRain(SpringPage page)
    {
        AddRain(page, 0);
        var (boot, turns) = (page.Root.Part("Boot", new(0, 15, 0)).Sways(course.Bar(page.Bar), 2 * beat, 8, new(0, 0, 3)).Part("Hangs", new(0, -10, 0)), course.Bar(page.Bar + 2));
        hero.AddHead(boot.Part("Head", default).Steps(new(0, 5, 0), turns).Sized(0.9f, new(0, -0.8f, 0)), 7, [], 0.95f);
        foreach (var side in Sides)
            hero.AddWings(boot.Part("Wings", new(1.7f * side, 0.8f, 0), new(0, 0, -108 * side)).Grows(turns + beat, 0.4f).Scales(new(1.3f, 1.3f, 1), course.Bar(page.Bar + 3)).Sized(0.36f), 1, side);
        boot.Part("Upside down", default, new(0, 0, 180)).Sized(-1.7f).AddBoot(20, paints);
    }

    // Adds rain that falls by its own distance within each beat.
    private void AddRain(SpringPage page, int layer)
    {
        const float apart = 5;
        var rain = page.Root.Part("Rain", default).Rains(course.Bar(page.Bar) - beat, beat, 20, new(0.24f * apart, apart, 0));
        for (var x = -12; x <= 12; x++)
            for (var y = -3; y <= 3; y++)
                rain.Draw(layer, paints.Land, Ink.Stroke(new(1.6f * x, apart * (y + Parts.Any(x + 20, 1)), 0.05f), new(1.6f * x - 0.5f, apart * (y + Parts.Any(x + 20, 1)) - 2.2f, 0.3f)));
    }

    // Crumpled wings hang out of the boot, and spread with the bars.
    private void Hatch(SpringPage page)
    {
        var boot = page.Root.Part("Boot", new(0, 6, 0));
        foreach (var side in Sides)
        {
            var wings = boot.Part("Wings", new(0.8f * side, 0.4f, 0));
            foreach (var time in Later(page)) wings = wings.Part("Spreads", default).Ticks(time, 0.4f, 1, new(0, 0, 33 * side));
            hero.AddWings(wings.Scales(new(1.08f, 1.08f, 1), Later(page)).Sized(0.66f, default, -125 * side), 1, side);
        }

        hero.AddHead(boot.Sized(0.82f, new(0, -1.4f, 0)), 8, page.Taps);
        boot.Part("Upside down", default, new(0, 0, 180)).Sized(-1.5f).AddBoot(24, paints);
    }

    // The butterfly flutters, but its boots stay on the ground. They stand on both sides of the path.
    private void PullAtTheBoots(SpringPage page)
    {
        const float height = 2.6f, rise = 0.6f;
        page.Root.Draw(0, paints.Land, Box(-60, 60, -30, -1.4f));
        foreach (var (i, (place, size)) in Stand.Index())
            foreach (var side in Sides)
            {
                var boot = page.Root.Part("Boot", new(place.X * side, place.Y, 0));
                var length = height - place.Y;
                var leg = boot.Part("Leg", default);
                foreach (var (step, time) in Later(page).Index()) leg = leg.Scales(new(1, (length + (step + 1) * rise) / (length + step * rise), 1), time);
                AddLongLeg(leg, 5 + 10 * i, -place.X * side, length, size);
                boot.Sized(size * side).AddBoot(6 + 10 * i, paints);
            }

        AddButterfly(page.Root.Part("Butterfly", new(0, height + 1, 0)).Steps(new(0, rise, 0), Later(page)), 40, page.Taps);
    }

    // The rims of the boots on the right side of the path, and their sizes.
    private static readonly (Vector2 Rim, float Size)[] Stand = [(new(2.2f, 1), 0.32f), (new(2.9f, -0.6f), 0.5f), (new(3.8f, -3.2f), 0.76f)];

    // Adds a leg from a boot at the origin up to the body.
    private void AddLongLeg(SceneObject part, int layer, float x, float y, float size) => part.Draw(layer, paints.SkinShade,
        Ink.Stroke(Curve(new(0, -0.5f, 0.7f * size + 0.1f), new(0, 0.4f * y, 0.6f * size + 0.1f), new(0.3f * x, 0.8f * y, 0.5f * size + 0.1f), new(x, y, 0.3f))));

    // Adds a butterfly without legs. Its wings beat at the notes.
    private void AddButterfly(SceneObject part, int layer, double[] notes, float size = 0.62f)
    {
        var body = part.Sized(size);
        foreach (var side in Sides)
            hero.AddWings(body.Part("Wings", new(0.5f * side, 0, 0)).Answers(PlayedNote.At(notes), static beat => (beat.stretch, beat.release) = (new(0.6f, 1.08f, 1), 0.4f)), layer, side);
        hero.AddBody(body, layer + 6, 4, 1, new(0, -6, 1.6f), new(0, -2, 2.2f), new(0, 2.4f, 2.2f));
        hero.AddHead(body.Sized(0.7f, new(0, 3, 0)), layer + 10, notes);
    }

    // Upside down, the butterfly pours the water out of its boots.
    private void PourOut(SpringPage page)
    {
        const float rim = 6.2f;
        AddButterfly(page.Root.Part("Upside down", new(0, 3.8f, 0), new(0, 0, 180)), 1, page.Taps, 0.56f);
        foreach (var side in Sides)
            foreach (var (i, x) in new[] { 2.1f, 4.6f, 7.4f }.Index())
            {
                page.Root.Draw(22, paints.SkinShade, Ink.Stroke(Curve(new(0.3f * side, 5.4f, 0.3f), new(0.6f * x * side, 4.4f, 0.3f), new(x * side, 5, 0.34f), new(x * side, rim + 0.5f, 0.34f))));
                var stream = page.Root.Part("Stream", new(x * side, rim, 0)).Flows(course.Bar(page.Bar + i), 0.5f, isUpwards: true, Ease.InQuad);
                stream.Draw(24, paints.RainLight, Box(-0.62f, 0.62f, -20, 0));
                stream.Draw(25, paints.Rain, Box(-0.62f, -0.1f, -20, 0));
                page.Root.Part("Boot", new(x * side, rim, 0), new(0, 0, 180)).Sized(-0.52f * side).AddBoot(26, paints);
            }
    }

    // The butterfly flies above the player, who sees its soles.
    private void Fly(SpringPage page)
    {
        var flies = page.Root.Part("Butterfly", new(0, 2, 0)).Sways(course.Bar(page.Bar), 4 * beat, 5, new(0, 0, 7));
        AddButterfly(flies.Part("Body", new(0, 2.2f, 0)), 1, page.Taps, 0.74f);
        foreach (var side in Sides)
            foreach (var (i, (x, y, size)) in new[] { (2, -0.6f, 0.3f), (3.3f, -3.2f, 0.46f), (4.2f, -7.8f, 0.72f) }.Index())
            {
                flies.Draw(22, paints.SkinShade, Ink.Stroke(new(0.3f * side, 1 - 0.6f * i, 0.4f), new(x * side, y, 0.8f * size + 0.3f)));
                flies.Part("Boot", new(x * side, y, 0), new(0, 0, -8 * side)).Answers(PlayedNote.At(page.Taps.Where((_, tap) => tap % 2 == (side > 0 ? i % 2 : 1 - i % 2))),
                    static kick => (kick.move, kick.release) = (new(0, 1, 0), 0.5f)).Sized(size * side).AddSole(24 + 3 * i, paints);
            }
    }

    // With each bar, the butterfly comes nearer.
    private void FlyNearer(SpringPage page)
    {
        var flies = page.Root.Part("Butterfly", new(0, 4, 0)).Scales(new(2.2f, 2.2f, 1), Later(page, 2)).Part("Size", default);
        AddFlying(flies.Sized(0.24f), page.Taps);
    }

    // Adds a butterfly whose boots dangle.
    private void AddFlying(SceneObject part, double[] notes)
    {
        foreach (var side in Sides)
            foreach (var (i, x) in new[] { 0.5f, 1.2f, 1.9f }.Index())
                hero.AddLeg(part.Part("Leg", new(0.4f * side, -1 - 0.8f * (2 - i), 0), new(0, 0, 25 * x * side)), 24 + 7 * i, 2.6f, 0.5f * side);
        AddButterfly(part, 1, notes, 0.8f);
    }

    // The butterfly jumps into a puddle. The path ends in it.
    private void JumpIntoThePuddle(SpringPage page)
    {
        var end = course.Song.End;
        page.Root.Draw(0, paints.Land, Box(-60, 60, -30, -0.6f));
        page.Root.Draw(1, paints.Rain, Oval(0, -5.4f, 21, 9));
        page.Root.Draw(2, paints.RainLight, Oval(0, -5.6f, 19, 7.4f));
        page.Root.Draw(3, paints.Rain, Oval(0, -5.8f, 18, 6.6f));
        AddSplash(page.Root.Part("Splash", new(0, -3.4f, 0)).Flows(end - 0.05, 0.35f, isUpwards: true, Ease.OutBack), 4);
        var jumps = page.Root.Part("Butterfly", default).Rises(end - 0.25, new(0, 1.8f, 0), 0.25f, Ease.InQuad);
        foreach (var (i, (place, size)) in Stand.Index())
            foreach (var side in Sides)
            {
                var boot = jumps.Part("Boot", new(place.X * side, place.Y, 0));
                AddLongLeg(boot, 10 + 8 * i, -place.X * side, 1.6f - place.Y, size);
                boot.Sized(size * side).AddBoot(11 + 8 * i, paints);
            }

        AddButterfly(jumps.Part("Body", new(0, 3, 0)), 40, page.Taps, 0.47f);
    }

    // Adds water that flies up in all directions from the origin.
    private void AddSplash(SceneObject splash, int layer)
    {
        foreach (var (shade, paint) in new[] { paints.Rain, paints.RainLight }.Index())
            foreach (var side in Sides)
                foreach (var (x, y) in new[] { (1.6f, 12.6f), (4.6f, 11.2f), (8.4f, 9.4f), (12.4f, 6.4f), (15, 2.6f) })
                {
                    var (tip, width) = (new Vector2(x * side, y - 0.8f * shade), 2 - 0.7f * shade);
                    splash.Draw(layer + shade, paint, Ink.Stroke(Curve(new(0.3f * tip.X, -2, 4), new(0.5f * tip.X, 0.4f * tip.Y, 3.4f - shade), new(0.8f * tip.X, 0.82f * tip.Y, 0.62f * width),
                        new(tip, 0.6f * width))));
                    splash.Draw(layer + shade, paint, Oval(tip.X, tip.Y, width, width));
                }
    }
}
