using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the butterfly. Each one lasts three to five bars, and changes in between.
internal sealed partial class SpringCourse
{
    // The rims of the boots on the right side of the path, and their sizes.
    private static readonly (Vector2 Rim, float Size)[] Stand = [(new(2.2f, 1), 0.32f), (new(2.9f, -0.6f), 0.5f), (new(3.8f, -3.2f), 0.76f)];

    // Wings hang out of the boot on both sides of the path. They grow with the bars.
    private void Hatch(SpringPage page)
    {
        var swings = page.Root.Part("Swings", new(0, 18, 0), new(0, 0, -6));
        foreach (var (i, time) in Later(page).Index())
            swings = swings.Part("Swings", default).Ticks(time, 0.6f, 1, new(0, 0, i % 2 == 0 ? 12 : -12), Ease.InOutCubic);
        var boot = swings.Part("Boot", new(0, -12, 0));
        foreach (var side in Sides)
        {
            var wings = boot.Part("Wings", new(1.7f * side, 0.2f, 0), new(0, 0, -34 * side));
            var hangs = wings.Scales(new(1.18f, 1.18f, 1), Later(page)).Part("Hangs", default);
            hangs.Transform.LocalScale = new(0.62f, -0.62f, 1);
            hero.AddWings(hangs, 1, side);
        }

        hero.AddHead(boot.Sized(0.82f, new(0, -1.4f, 0)), 8, page.Taps);
        boot.Part("Upside down", default, new(0, 0, 180)).Sized(-1.5f).AddBoot(21, paints);
    }

    // The butterfly pulls to the left and to the right, but its boots stay on the ground. They stand on both sides of the path.
    private void PullAtTheBoots(SpringPage page)
    {
        Vector2[] places = [new(-1.8f, 3.2f), new(1.9f, 4), new(-2, 4.6f), new(1.7f, 5.4f)];
        var times = Later(page);
        page.Root.Draw(0, paints.Land, Box(-60, 60, -30, -1.4f));
        foreach (var (i, (rim, size)) in Stand.Index())
            foreach (var side in Sides)
            {
                var place = new Vector2(rim.X * side, rim.Y);
                var boot = page.Root.Part("Boot", new(place, 0));
                AddStretchedLeg(boot, 1 + 6 * i, size, [.. places.Select(to => to - place)], times);
                boot.Sized(size * side).AddBoot(2 + 6 * i, paints);
            }

        var flies = page.Root.Part("Butterfly", new(places[0], 0));
        foreach (var (step, time) in times.Index()) flies = flies.Steps(new(places[step + 1] - places[step], 0), time);
        flies = flies.Part("Leans", default, new(0, 0, 14));
        foreach (var (step, time) in times.Index())
            flies = flies.Part("Turns", default).Ticks(time, 0.28f, 1, new(0, 0, step % 2 == 0 ? -28 : 28), Ease.OutCubic);
        AddButterfly(flies, 20, page.Taps, 0.54f);
    }

    // Adds a straight leg from a boot at the origin to the first of some places. At each of the times, it reaches to the next place.
    private void AddStretchedLeg(SceneObject boot, int layer, float size, Vector2[] places, double[] times)
    {
        var leg = boot.Part("Leg", default, new(0, 0, Lean(places[0])));
        foreach (var (i, time) in times.Index())
            leg = leg.Part("Leans", default).Ticks(time, 0.28f, 1, new(0, 0, Lean(places[i + 1]) - Lean(places[i])), Ease.OutCubic);
        foreach (var (i, time) in times.Index()) leg = leg.Scales(new(1, places[i + 1].Length() / places[i].Length(), 1), time);
        leg.DrawCurved(layer, paints.SkinShade, Ink.Stroke(new(0, -0.3f, 0.8f * size + 0.1f), new(0, places[0].Length(), 0.35f)));

        // Returns the angle in degrees between a direction and the vertical.
        static float Lean(Vector2 way) => -MathF.Atan2(way.X, way.Y) * Maths.Degrees;
    }

    // Adds a leg from a boot at the origin up to the body.
    private void AddLongLeg(SceneObject part, int layer, float x, float y, float size) => part.DrawCurved(layer, paints.SkinShade,
        Ink.Stroke(Curve(new(0, -0.5f, 0.7f * size + 0.1f), new(0, 0.4f * y, 0.6f * size + 0.1f), new(0.3f * x, 0.8f * y, 0.5f * size + 0.1f),
            new(x, y, 0.3f))));

    // Adds a butterfly without legs. Its wings beat at the notes.
    private void AddButterfly(SceneObject part, int layer, double[] notes, float size)
    {
        var body = part.Sized(size);
        AddBeatingWings(body, layer, notes);
        hero.AddBody(body, layer + 5, 4, 1, new(0, -6, 1.6f), new(0, -2, 2.2f), new(0, 2.4f, 2.2f));
        hero.AddHead(body.Sized(0.7f, new(0, 3, 0)), layer + 8, notes);
    }

    private void AddBeatingWings(SceneObject body, int layer, double[] notes)
    {
        foreach (var side in Sides)
        {
            var wings = body.Part("Wings", new(0.5f * side, 0, 0));
            hero.AddWings(wings.Answers(PlayedNote.At(notes), static beat => (beat.stretch, beat.release) = (new(0.6f, 1.08f, 1), 0.4f)), layer, side);
        }
    }

    // Upside down, the butterfly pours the water out of its boots. The water below rises with the bars.
    private void PourOut(SpringPage page)
    {
        const float rim = 5.2f;
        AddWater(page.Root.Part("Water", new(0, -11, 0)).Steps(new(0, 2.6f, 0), Later(page)), 32);
        AddButterfly(page.Root.Part("Upside down", new(0, 3.8f, 0), new(0, 0, 180)), 1, page.Taps, 0.56f);
        foreach (var side in Sides)
            foreach (var (i, x) in new[] { 2.1f, 4.6f, 7.4f }.Index())
            {
                page.Root.DrawCurved(22, paints.SkinShade, Ink.Stroke(Curve(new(0.3f * side, 5.4f, 0.3f), new(0.6f * x * side, 4.4f, 0.3f), new(x * side, 5, 0.34f),
                    new(x * side, rim + 0.5f, 0.34f))));
                var stream = page.Root.Part("Stream", new(x * side, rim, 0)).Flows(course.Bar(page.Bar + i), 0.5f, isUpwards: true, Ease.InQuad);
                stream.Draw(24, paints.RainLight, Box(-0.62f, 0.62f, -20, 0));
                stream.Draw(25, paints.Rain, Box(-0.62f, -0.1f, -20, 0));
                page.Root.Part("Boot", new(x * side, rim, 0), new(0, 0, 180)).Sized(-0.52f * side).AddBoot(26, paints);
            }
    }

    // The butterfly flies away above the player, who sees its soles.
    private void Fly(SpringPage page)
    {
        var flies = page.Root.Part("Butterfly", new(-0.6f, 2, 0), new(0, 0, 16)).Ticks(course.Bar(page.Bar + 2), 0.6f, 1, new(0, 0, -32), Ease.InOutCubic);
        var body = flies.Sized(0.74f, new(0, 2.2f, 0));
        AddBeatingWings(body, 1, page.Taps);
        hero.AddBody(body, 7, 4, 1, new(0, -6, 1.8f), new(0, -2, 2.4f), new(0, 2.4f, 2.2f));
        hero.AddBack(body.Sized(0.7f, new(0, 3, 0)), 10);
        foreach (var side in Sides)
            foreach (var (i, (x, y, size)) in new[] { (2, -0.6f, 0.3f), (3.3f, -3.2f, 0.46f), (4.2f, -7.8f, 0.72f) }.Index())
            {
                flies.DrawCurved(20, paints.SkinShade, Ink.Stroke(new(0.3f * side, 1 - 0.6f * i, 0.4f), new(x * side, y, 0.8f * size + 0.3f)));
                // Boots that stand side by side, or one behind the other, kick in turn.
                var kicks = PlayedNote.At(page.Taps.Where((_, tap) => (tap + i + (side > 0 ? 0 : 1)) % 2 == 0));
                flies.Part("Boot", new(x * side, y, 0), new(0, 0, -8 * side)).Answers(kicks, static kick => (kick.move, kick.release) = (new(0, 1, 0), 0.5f))
                    .Sized(size * side).AddSole(21 + 2 * i, paints);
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
                AddLongLeg(boot, 7 + 6 * i, -place.X * side, 1.4f - place.Y, size);
                boot.Sized(size * side).AddBoot(8 + 6 * i, paints);
            }

        AddButterfly(jumps.Part("Body", new(0, 2.6f, 0)), 26, page.Taps, 0.46f);
    }

    // Adds water that flies up in all directions from the origin.
    private void AddSplash(SceneObject splash, int layer)
    {
        foreach (var (shade, paint) in new[] { paints.Rain, paints.RainLight }.Index())
            foreach (var side in Sides)
                foreach (var (x, y) in new[] { (1.6f, 12.6f), (4.6f, 11.2f), (8.4f, 9.4f), (12.4f, 6.4f), (15, 2.6f) })
                {
                    var (tip, width) = (new Vector2(x * side, y - 0.8f * shade), 2 - 0.7f * shade);
                    splash.DrawCurved(layer + shade, paint, Ink.Stroke(Curve(new(0.3f * tip.X, -2, 4), new(0.5f * tip.X, 0.4f * tip.Y, 3.4f - shade),
                        new(0.8f * tip.X, 0.82f * tip.Y, 0.62f * width), new(tip, 0.6f * width))));
                    splash.Draw(layer + shade, paint, Oval(tip.X, tip.Y, width, width));
                }
    }
}
