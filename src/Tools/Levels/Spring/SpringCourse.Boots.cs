using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the caterpillar and its lace, until it is a ball of lace. Each one lasts four bars, and changes in between.
internal sealed partial class SpringCourse
{
    // The path is the lace of a boot that is as large as the page. With each bar, the lace pulls tighter and squeezes the caterpillar out of the boot.
    private void TightenTheLace(SpringPage page)
    {
        const float apart = 12.6f, rim = 2.6f;
        var tight = Later(page);
        // Only wide windows show the other boots.
        foreach (var i in new[] { -1, 0, 1 })
        {
            var place = page.Root.Part("Place", new(apart * i, 0, 0));
            AddBootFront(place.Scales(new(0.89f, 1, 1), tight), rim);
            if (i == 0) continue;
            hero.AddBody(place, 1, 9, new(-3 * i, rim - 2, 4.6f), new(-1.6f * i, rim + 4, 4.8f), new(3.6f * i, rim + 6.4f, 4.8f), new(8 * i, rim + 4, 4.6f));
        }

        var neck = page.Root.Part("Neck", default).Steps(new(0, 1.1f, 0), tight);
        hero.AddBody(neck, 1, 6, new(0, -7, 5), new(0, -2, 5.2f), new(0, 2, 5));
        hero.AddHead(neck.Sized(1.25f, new(0, 3.9f, 0)), 14, new(0, 0.55f), page.Taps);
    }

    // Adds a boot that is seen from the front. It begins below the page and ends at the height `rim`.
    private void AddBootFront(SceneObject boot, float rim)
    {
        boot.Draw(0, paints.BootShade, Ink.Shape([new Vector2(-4.3f, rim - 1.4f), new(-3.9f, rim + 1.3f), new(0, rim + 1.8f), new(3.9f, rim + 1.3f),
            new(4.3f, rim - 1.4f)]));
        boot.Cut(20, paints, paints.BootShade, Ink.Shape([new Vector2(-2.4f, rim - 0.9f), new(2.4f, rim - 0.7f), new(2.6f, -14), new(-2.6f, -14)]));
        foreach (var side in Sides)
        {
            boot.Cut(22, paints, paints.Boot, Ink.Shape([new Vector2(1.5f * side, rim - 0.8f), new(2.2f * side, rim + 0.3f), new(4.6f * side, rim + 0.1f),
                new(4.3f * side, -3), new(5.3f * side, -8), new(5.5f * side, -14), new(1.2f * side, -14), new(1.3f * side, -6)]));
            for (var i = 0; i < 5; i++) boot.Draw(24, paints.Ink, Scissors.Disc(2.5f * side, rim - 1.4f - 2.4f * i, 0.9f, 0.9f, i));
        }

        boot.Lace(25, paints, new(-2.5f, rim - 1.4f, 0.8f), new(2.5f, rim - 1.4f, 0.8f));
    }

    // The front boots are tied to the back boots. In the third bar, the caterpillar falls on its back.
    private void Stumble(SpringPage page)
    {
        const float ground = -3.4f, middle = 1.2f, apart = 13.4f;
        AddGround(page.Root, ground);
        // Only wide windows show the others, which fall one after another.
        foreach (var i in new[] { 0, -1, 1 })
        {
            var time = course.Bar(page.Bar + 2) + i * beat;
            var falls = page.Root.Part("Falls", new(apart * i, middle, 0)).Ticks(time, 0.2f, 1, new(0, 0, 180), Ease.InQuad)
                .Part("Caterpillar", new(0, -middle, 0));
            foreach (var (leg, (x, kick)) in new[] { (-4, -26), (-1.7f, 10), (2.3f, -12), (4.7f, 24) }.Index())
                hero.AddLeg(falls.Part("Leg", new(x, 1, 0)).Ticks(time, 0.2f, 1, new(0, 0, kick), Ease.OutBack), 2 + 6 * (leg % 2), 0.7f, -0.45f);
            falls.Lace(14, paints, new(-4.6f, -0.8f, 0.56f), new(-3, -1.8f, 0.56f), new(-1.6f, -0.8f, 0.56f), new(0.3f, -2.2f, 0.56f), new(2.2f, -0.8f, 0.56f),
                new(3.7f, -1.8f, 0.56f), new(5.2f, -0.8f, 0.56f));
            hero.AddBody(falls, 16, 12, new(4, 1.4f, 3), new(4, 4.4f, 3.3f), new(1.8f, 7.2f, 3.4f), new(-1.4f, 6, 3.4f), new(-2.4f, 2, 3.2f));
            hero.AddHead(falls.Sized(1.05f, new(-3.3f, 3.4f, 0)), 44, new(-0.5f, 0), page.Taps);
        }
    }

    // The page is the leather of a boot. The caterpillar comes nearer behind an eyelet, and puts its head through.
    private void LookThroughTheEyelet(SpringPage page)
    {
        const float apart = 12.4f, height = 3.4f;
        foreach (var i in new[] { -1, 0, 1 })
        {
            page.Root.Cut(0, paints, paints.Earth, Scissors.Disc(apart * i, height, 10.6f, 10.6f, 3 + i));
            page.Root.Draw(2, paints.LaceShade, Scissors.Disc(apart * i, height, 8, 8, 4 + i));
            // The path comes out of the eyelet below.
            page.Root.Cut(0, paints, paints.Earth, Scissors.Disc(apart * i, height - 13, 10.6f, 10.6f, 2 + i));
            page.Root.Draw(2, paints.Ink, Scissors.Disc(apart * i, height - 13, 8, 8, 5 + i));
            if (i == 0) continue;
            page.Root.Lace(3, paints, new((apart + 1) * i, height + 4.4f, 2.6f), new((apart - 3) * i, -4, 2.6f), new((apart - 6) * i, -14, 2.6f));
            // The lace comes out from below the upper edge of the eyelet.
            page.Root.Draw(6, paints.Earth, Ink.Stroke([.. Enumerable.Range(0, 8).Select(static n => MathF.SinCos((50 + 12 * n) * Maths.Radians))
                .Select(at => new Vector3(apart * i + 4.75f * at.Cos, height + 4.75f * at.Sin, 1.3f))]));
        }

        var head = page.Root.Part("Head", new(0, height, 0)).Scales(new(1.72f, 1.72f, 1), Later(page));
        hero.AddHead(head.Sized(0.5f), 6, default, page.Taps);
    }

    // The caterpillar runs in a circle after the end of its own lace. The rest of the lace lies around it.
    private void ChaseTheEnd(SpringPage page)
    {
        const float radius = 3.9f;
        var turns = page.Root.Part("Circle", new(0, 1.4f, 0), new(0, 0, 62));
        foreach (var i in Enumerable.Range(1, 7))
            turns = turns.Part("Turns", default).Ticks(course.Bar(page.Bar) + 2 * i * beat, 0.2f, 1, new(0, 0, 88), Ease.OutCubic);
        Vector3[] lace = [.. Enumerable.Range(0, 76).Select(static i => 0.2f * i)
            .Select(static way => (Angle: 0.72f + way, Radius: radius + 4.4f * (1 - MathF.Exp(-way)) + 0.8f * way))
            .Select(static at => new Vector3(at.Radius * MathF.Cos(at.Angle), at.Radius * MathF.Sin(at.Angle), 0.8f))];
        turns.Cut(0, paints, paints.Lace, Ink.Stroke(lace));
        turns.Draw(30, paints.Ink, Ink.Stroke(lace[0], lace[0] + 1.1f * (lace[0] - lace[1]) / (lace[0] - lace[1]).Length()));
        for (var i = 0; i < 7; i++)
        {
            var angle = 88 + 40 * i;
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            hero.AddLeg(turns.Part("Leg", new(radius * cos, radius * sin, 0), new(0, 0, angle + 90)), 3, 1.2f, 0.4f);
        }

        hero.AddBody(turns, 10, 14, [.. Enumerable.Range(0, 16).Select(static i => MathF.SinCos((74 + 18 * i) * Maths.Radians))
            .Select(static at => new Vector3(radius * at.Cos, radius * at.Sin, 2.9f))]);
        hero.AddHead(turns.Part("Neck", new(radius, -0.3f, 0), new(0, 0, -20)), 40, new(0, 0.5f));
    }

    // The path laces the left boots and the right boots together. In the third bar, it pulls tight.
    private void LaceTheBelly(SpringPage page)
    {
        var pulls = course.Bar(page.Bar + 2);
        var belly = page.Root.Scales(new(0.68f, 1, 1), pulls);
        hero.AddBody(belly, 10, 8, new(0, -13, 6.6f), new(0, -4, 6.8f), new(0, 4, 6.4f));
        foreach (var y in new[] { 3.2f, -1, -5.2f, -9.4f })
            foreach (var side in Sides)
                hero.AddLeg(page.Root.Part("Leg", new(2.4f * side, y, 0), new(0, 0, 90 * side)).Steps(new(0, 1.3f, 0), pulls), 2, 1, 0.46f * side);
        // Only wide windows show the ends of the laces.
        foreach (var (i, y) in new[] { 5.4f, 1.8f, -2.4f, -6.6f }.Index())
            foreach (var side in Sides) page.Root.Lace(0, paints, new(6 * side, y, 0.62f), new(24 * side, y + (i % 2 == 0 ? 4 : -3), 0.62f));
        for (var i = 0; i < 3; i++)
            belly.Lace(28, paints, new(-3.2f, 4.1f - 1.5f * i, 0.62f), new(3.2f, 3.3f - 1.5f * i, 0.62f));
        hero.AddHead(page.Root.Part("Head", new(0, 6.6f, 0)).Scales(new(1.3f, 1.3f, 1), pulls).Sized(1.3f), 34, default, page.Taps);
    }

    // The caterpillar has tied a knot into itself. With each bar, the knot gets tighter and the head gets larger.
    private void KnotItself(SpringPage page)
    {
        var knot = page.Root.Part("Knot", new(0, 3, 0)).Scales(new(0.84f, 0.78f, 1), Later(page)).Part("Body", new(0, -3, 0));
        foreach (var (x, y, angle) in new[] { (-3.8f, -1.4f, -80), (-3, -5.4f, -40), (3, -5.4f, 40), (3.8f, -1.4f, 80),
            (-7.6f, 6, 8), (-11, 5.6f, -8), (-14.4f, 5, 8), (-17.6f, 6, -8) })
            hero.AddLeg(knot.Part("Leg", new(x, y, 0), new(0, 0, angle)), 2, 1.9f, x < 0 ? -0.44f : 0.44f);
        hero.AddBody(knot, 10, 36, new(-21, 9, 2), new(-15, 5.4f, 3), new(-9, 7.6f, 3.2f), new(-4, 7, 3.2f), new(-0.8f, 5.2f, 3.2f), new(1.8f, 2.4f, 3.2f),
            new(3.8f, -1.4f, 3.2f), new(2.9f, -5.4f, 3.2f), new(0, -7, 3.2f), new(-2.9f, -5.4f, 3.2f), new(-3.8f, -1.4f, 3.2f), new(-1.8f, 2.4f, 3.2f),
            new(0.8f, 5.2f, 3.2f), new(2.2f, 6.6f, 3.2f));
        var head = page.Root.Part("Head", new(2.7f, 6.9f, 0)).Steps(new(-0.4f, -0.4f, 0), Later(page)).Scales(new(1.14f, 1.14f, 1), Later(page));
        hero.AddHead(head.Sized(1.1f), 84, new(-0.3f, -0.2f), page.Taps);
    }

    // A ball of lace with the caterpillar inside rolls down a hill. With each bar, it is larger.
    private void RollDownhill(SpringPage page)
    {
        var bars = Later(page);
        page.Root.Cut(0, paints, paints.Land, "-40,-16 -18,-8 -6,-3.4 4,2.2 12,6 40,14 40,-40 -40,-40");
        var ball = page.Root.Part("Ball", new(3, 5.6f, 0)).Steps(new(-1.1f, -0.9f, 0), bars).Scales(new(1.38f, 1.38f, 1), bars);
        foreach (var time in bars) ball = ball.Part("Rolls", default).Ticks(time, 0.28f, 1, new(0, 0, 120), Ease.OutCubic);
        AddBall(ball.Sized(0.5f), 2);
    }

    // Adds a ball of lace, 9 units wide. Boots and the eyes of the caterpillar look out.
    private void AddBall(SceneObject ball, int layer)
    {
        for (var i = 0; i < 7; i++) hero.AddLeg(ball.Part("Leg", default, new(0, 0, 20 + 51 * i)), layer, 4.4f, i % 2 == 0 ? 0.5f : -0.5f);
        ball.Cut(layer + 7, paints, paints.Lace, Scissors.Disc(0, 0, 9.4f, 9.4f));
        ball.Draw(layer + 9, paints.Face, "-3.4,0.4 -2,1.6 2.4,1.9 3.5,0.9 2.6,-0.5 -2.2,-0.8");
        foreach (var side in Sides) ball.Draw(layer + 10, paints.Ink, Oval(0.1f + side, 0.5f, 0.8f, 0.95f));
        foreach (var (from, middle, to) in new (Vector2, Vector2, Vector2)[]
            {
                (new(-3.8f, 2), new(-0.5f, 3.3f), new(3.3f, 2.7f)), (new(-2.6f, 3.2f), new(0, 4.1f), new(2, 3.8f)),
                (new(-4.2f, -0.8f), new(-1, -2), new(4, -1)), (new(-3.7f, -2), new(0, -3), new(3.6f, -2.2f)),
                (new(-2.4f, -3.3f), new(0.2f, -4), new(2.4f, -3.4f)),
            })
            ball.Draw(layer + 10, paints.LaceShade, Ink.Stroke(Ink.Round(new(from, 0.1f), new(middle, 0.4f), new(to, 0.1f))));
    }
}
