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
        const float rim = 2.6f;
        var tight = Later(page);
        AddBootFront(page.Root.Scales(new(0.89f, 1, 1), tight), rim);
        AddOuterBoots(page.Root, rim);
        // The body goes on in the left boot, and ends in the right one.
        hero.AddBody(page.Root, 1, 9, new(-10.8f, rim - 1, 4.2f), new(-10.6f, rim + 2.6f, 4.4f), new(-13, rim + 5.6f, 4.6f), new(-19, rim + 5, 4.6f));
        hero.AddBody(page.Root, 1, 7, new(10.6f, rim - 3, 3.8f), new(10.2f, rim, 3.6f), new(10.4f, rim + 2.8f, 2.8f), new(11.8f, rim + 4, 1.4f));

        var neck = page.Root.Part("Neck", default).Steps(new(0, 0.75f, 0), tight);
        hero.AddBody(neck, 1, 6, new(0, -7, 5), new(0, -2, 5.2f), new(0, 2, 5));
        hero.AddHead(neck.Sized(1.35f, new(0, 4.9f, 0)), 14, Mood.Proud, Mood.Strained, tight[0], page.Taps);
    }

    // Adds two boots that are seen from the side. Only wide windows show them, on both sides of a boot with the height `rim`.
    private void AddOuterBoots(SceneObject root, float rim)
    {
        foreach (var side in Pages.Sides) root.Part("Outer boot", new(11 * side, rim - 0.6f - side, 0)).Sized(1.75f * side).AddBoot(22, paints);
    }

    // Adds a boot that is seen from the front. It begins below the page and ends at the height `rim`.
    private void AddBootFront(SceneObject boot, float rim)
    {
        boot.DrawCurved(0, paints.BootShade, Ink.Shape([.. Smooth(new(-4.4f, rim - 2), new(-4.3f, rim + 0.6f), new(-2.4f, rim + 1.2f), new(0, rim + 1.35f),
            new(2.4f, rim + 1.2f), new(4.3f, rim + 0.6f), new(4.4f, rim - 2))]));
        boot.Cut(22, paints, paints.BootShade, Ink.Shape([.. Smooth(new(-2.6f, -14), new(-2.5f, rim - 2), new(-2.1f, rim - 0.5f), new(0, rim - 0.1f),
            new(2.1f, rim - 0.5f), new(2.5f, rim - 2), new(2.6f, -14))]));
        foreach (var side in Pages.Sides)
        {
            boot.Cut(24, paints, paints.Boot, Ink.Shape([
                .. Smooth(new(1.1f * side, -14), new(1.35f * side, -7), new(1.5f * side, -2), new(1.75f * side, rim - 0.6f), new(2.5f * side, rim + 0.25f)),
                .. Smooth(new(4.5f * side, rim + 0.5f), new(4.4f * side, -1.5f), new(4.7f * side, -5), new(5.4f * side, -9), new(5.9f * side, -14)),
            ]));
            for (var i = 0; i < 5; i++)
            {
                boot.DrawCurved(26, paints.BootShade, Oval(2.6f * side, rim - 1.4f - 2.4f * i, 1.3f, 1.3f));
                boot.DrawCurved(27, paints.Ink, Oval(2.6f * side, rim - 1.4f - 2.4f * i, 0.8f, 0.8f));
            }
        }

        // The path is the rest of the lace.
        foreach (var side in Pages.Sides) boot.Lace(29 + side, paints, new(-2.6f * side, rim - 3.8f, 0.74f), new(2.6f * side, rim - 1.4f, 0.74f));
        boot.Lace(32, paints, new(-2.6f, rim - 1.4f, 0.8f), new(2.6f, rim - 1.4f, 0.8f));
    }

    // The front boots are tied to the back boots. In the third bar, the caterpillar lies on its back, and its boots kick in the air.
    private void Stumble(SpringPage page)
    {
        const float ground = -2.4f;
        var falls = course.Bar(page.Bar + 2);
        AddGround(page.Root, ground);
        var stands = page.Root.Shown(0, falls).Part("Stands", new(0, ground + 3.2f, 0));
        foreach (var (i, x) in new[] { -3.6f, -1.2f, 2.2f, 4.4f }.Index()) hero.AddLeg(stands.Part("Leg", new(x, 0.6f, 0)), 2 + 6 * (i % 2), 0.6f, -0.45f);
        stands.Lace(14, paints, new(-24, -2.6f, 0.5f), new(-12, -3, 0.5f), new(-4.2f, -1, 0.5f), new(-2.6f, -2, 0.5f), new(-1.4f, -1, 0.5f),
            new(0.4f, -2.3f, 0.5f), new(2, -1, 0.5f), new(3.3f, -2, 0.5f), new(4.6f, -1, 0.5f), new(12, -3, 0.5f), new(24, -2.6f, 0.5f));
        hero.AddBody(stands, 16, 12, new(3.6f, 1, 3), new(3.8f, 4, 3.3f), new(1.6f, 6.4f, 3.4f), new(-1.2f, 5, 3.4f), new(-2.4f, 2, 3.2f));
        hero.AddHead(stands.Sized(1.12f, new(-2.9f, 3.4f, 0)), 44, Mood.Proud, Mood.Strained, course.Bar(page.Bar + 1), page.Taps);

        var lies = page.Root.Shown(falls).Part("Lies", new(-0.2f, ground, 0)).Sways(falls, beat, -1, new(0, 0, 5)).Sized(0.95f);
        foreach (var (i, (x, angle)) in new[] { (-1.4f, 192), (0.5f, 183), (2, 176), (3.6f, 168) }.Index())
        {
            var leg = lies.Part("Leg", new(x, 2.4f, 0), new(0, 0, angle)).Sways(falls, beat / 2, -1, new(0, 0, i % 2 == 0 ? 9 : -9));
            hero.AddLeg(leg, 2 + 6 * (i % 2), 3.2f, 0.58f);
        }


        hero.AddBody(lies, 16, 11, new(5, 3.4f, 1.8f), new(3.8f, 1.7f, 2.8f), new(1.4f, 1.3f, 3.2f), new(-1.2f, 1.6f, 3.4f), new(-3, 3, 3.4f));
        lies.Lace(40, paints, new(-2.6f, 7.4f, 0.5f), new(-0.8f, 8.2f, 0.5f), new(0.9f, 6.9f, 0.5f), new(2.6f, 8.1f, 0.5f), new(4.2f, 6.8f, 0.5f),
            new(6, 7.4f, 0.5f), new(9, 3, 0.5f), new(14, 2.4f, 0.5f), new(24, 5, 0.5f));
        hero.AddHead(lies.Sized(1.12f, new(-3.2f, 4, 0), 14), 44, Mood.Worried, page.Taps);
    }

    // The page is the leather of a boot. The caterpillar comes nearer behind an eyelet, and puts its head through.
    private void LookThroughTheEyelet(SpringPage page)
    {
        const float apart = 12.4f, height = 3.4f;
        foreach (var i in new[] { -1, 0, 1 })
        {
            page.Root.Cut(0, paints, paints.Earth, Oval(apart * i, height, 10.6f, 10.6f));
            page.Root.Draw(2, paints.LaceShade, Oval(apart * i, height, 8, 8));
            // The path comes out of the eyelet below.
            page.Root.Cut(0, paints, paints.Earth, Oval(apart * i, height - 13, 10.6f, 10.6f));
            page.Root.Draw(2, paints.Ink, Oval(apart * i, height - 13, 8, 8));
            if (i == 0) continue;
            page.Root.Lace(3, paints, new((apart + 1) * i, height + 4.4f, 2.6f), new((apart - 3) * i, -4, 2.6f), new((apart - 6) * i, -14, 2.6f));
            // The lace comes out from below the upper edge of the eyelet.
            page.Root.Draw(6, paints.Earth, Ink.Stroke([.. Enumerable.Range(0, 8).Select(static n => MathF.SinCos((50 + 12 * n) * Maths.Radians))
                .Select(at => new Vector3(apart * i + 4.75f * at.Cos, height + 4.75f * at.Sin, 1.3f))]));
        }

        var head = page.Root.Part("Head", new(0, height, 0)).Scales(new(1.54f, 1.54f, 1), Later(page));
        hero.AddHead(head.Sized(0.7f), 6, Mood.Curious, Mood.Happy with { Gaze = new(0, -0.9f) }, course.Bar(page.Bar + 2), page.Taps);
    }

    // The caterpillar runs in a circle after the end of its own lace. The rest of the lace lies around it.
    private void ChaseTheEnd(SpringPage page)
    {
        const float radius = 3.9f;
        var turns = page.Root.Part("Circle", new(0, 2.7f, 0), new(0, 0, 62));
        // The head stays above the path, so every second turn is longer.
        foreach (var i in Enumerable.Range(1, 7))
            turns = turns.Part("Turns", default).Ticks(course.Bar(page.Bar) + 2 * i * beat, 0.3f, 1, new(0, 0, i % 2 == 0 ? 260 : 88), Ease.OutCubic);
        Vector3[] lace = [.. Enumerable.Range(0, 190).Select(static i => 0.08f * i)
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
        hero.AddHead(turns.Part("Neck", new(radius, -0.3f, 0), new(0, 0, -20)).Sized(1.1f), 40, Mood.Greedy);
    }

    // The path laces the left boots and the right boots together. In the third bar, it pulls tight.
    private void LaceTheBelly(SpringPage page)
    {
        var pulls = course.Bar(page.Bar + 2);
        var belly = page.Root.Scales(new(0.68f, 1, 1), pulls);
        hero.AddBody(belly, 10, 8, new(0, -13, 6.6f), new(0, -4, 6.8f), new(0, 4, 6.4f));
        foreach (var y in new[] { 3.2f, -1, -5.2f, -9.4f })
            foreach (var side in Pages.Sides)
                hero.AddLeg(page.Root.Part("Leg", new(2.4f * side, y, 0), new(0, 0, 90 * side)).Steps(new(0, 1.3f, 0), pulls), 2, 1, 0.46f * side);
        // Only wide windows show the ends of the laces.
        foreach (var (i, y) in new[] { 5.4f, 1.8f, -2.4f, -6.6f }.Index())
            foreach (var side in Pages.Sides) page.Root.Lace(0, paints, new(6 * side, y, 0.62f), new(24 * side, y + (i % 2 == 0 ? 4 : -3), 0.62f));
        for (var i = 0; i < 3; i++)
            belly.Lace(28, paints, new(-3.2f, 4.1f - 1.5f * i, 0.62f), new(3.2f, 3.3f - 1.5f * i, 0.62f));
        hero.AddHead(page.Root.Part("Head", new(0, 6.6f, 0)).Scales(new(1.3f, 1.3f, 1), pulls).Sized(1.3f), 34, Mood.Proud, Mood.Strained, pulls, page.Taps);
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
        var head = page.Root.Part("Head", new(2.7f, 6.9f, 0)).Steps(new(-0.5f, -0.6f, 0), Later(page)).Scales(new(1.1f, 1.1f, 1), Later(page));
        hero.AddHead(head.Sized(1.1f), 84, Mood.Curious, Mood.Worried with { Gaze = new(-0.6f, -0.9f) }, course.Bar(page.Bar + 2), page.Taps);
    }

    // A ball of lace with the caterpillar inside rolls down a hill. With each bar, it is larger.
    private void RollDownhill(SpringPage page)
    {
        var bars = Later(page);
        page.Root.Cut(0, paints, paints.Land, Ink.Shape([
            .. Smooth(new(-40, -12), new(-18, -8), new(-6, -3.6f), new(4, 1.8f), new(12, 6.4f), new(24, 9), new(40, 10)), new(40, -40), new(-40, -40),
        ]));
        var ball = page.Root.Part("Ball", new(3, 5.6f, 0)).Steps(new(-1.1f, -0.9f, 0), bars).Scales(new(1.38f, 1.38f, 1), bars);
        foreach (var time in bars) ball = ball.Part("Rolls", default).Ticks(time, 0.28f, 1, new(0, 0, 120), Ease.OutCubic);
        AddBall(ball.Sized(0.5f), 2);
    }

    // Adds a ball of lace, 9 units wide. Boots and the eyes of the caterpillar look out.
    private void AddBall(SceneObject ball, int layer)
    {
        for (var i = 0; i < 7; i++) hero.AddLeg(ball.Part("Leg", default, new(0, 0, 20 + 51 * i)), layer, 4.4f, i % 2 == 0 ? 0.5f : -0.5f);
        ball.Cut(layer + 7, paints, paints.Lace, Oval(0, 0, 9.4f, 9.4f));
        ball.DrawCurved(layer + 9, paints.Face, Blob(1, (-3.5f, 0.5f), (-1.8f, 1.7f), (1.8f, 1.8f), (3.5f, 0.6f), (1.9f, -0.8f), (-1.8f, -0.9f)));
        foreach (var side in Pages.Sides) hero.AddEye(ball, layer + 10, new(0.85f * side, 0.45f), side, Mood.Startled with { Gaze = new(-0.8f * side, 0.5f) });
        foreach (var (from, middle, to) in new (Vector2, Vector2, Vector2)[]
            {
                (new(-3.8f, 2), new(-0.5f, 3.3f), new(3.3f, 2.7f)), (new(-2.6f, 3.2f), new(0, 4.1f), new(2, 3.8f)),
                (new(-4.2f, -0.8f), new(-1, -2), new(4, -1)), (new(-3.7f, -2), new(0, -3), new(3.6f, -2.2f)),
                (new(-2.4f, -3.3f), new(0.2f, -4), new(2.4f, -3.4f)),
            })
            ball.DrawCurved(layer + 10, paints.LaceShade, Ink.Stroke(Curve(new(from, 0.08f), new(middle, 0.34f), new(to, 0.08f))));
    }
}
