using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the caterpillar that stumbles over its lace, until it is a ball of lace. Each one lasts four bars.
internal sealed partial class SpringCourse
{
    // The caterpillar stands upright, with eight boots on each side. The path runs over its belly, and begins at the only boot without a bow. In the third bar,
    // this boot is near, and its lace rises like a snake.
    private void ShowTheBoots(SpringPage page)
    {
        const int pairs = 8, open = 4;
        const float apart = 2.3f, near = 3.8f;
        var (place, comes) = (new Vector3(-4.3f, -8.1f, 0), After(page, 2));
        var stands = page.Root.Part("Open boot", place).Steps(new Vector3(0.4f, -0.4f, 0) - place, comes).Scales(new(near, near, 1), comes)
            .Part("Caterpillar", -place);
        var others = stands.Shown(0, comes);
        foreach (var side in Pages.Sides)
            for (var i = 0; i < pairs; i++)
            {
                var (isOpen, y) = ((side, i) == (-1, open), 2 - apart * i);
                var boot = isOpen ? stands : others;
                boot.Draw(0, paints.Skin, Box(Math.Min(0, 3.9f * side), Math.Max(0, 3.9f * side), y, y + 0.8f));
                boot.Sized(0.4f * side, new(3.6f * side, y + 0.2f, 0)).AddBoot(100, paints, !isOpen);
            }

        var neck = hero.AddBody(stands, 8, new(0, -16, 5.6f), new(0, -6, 5.6f), new(0, 2.2f, 5.2f));
        hero.AddHead(stands.Sized(1.36f, new(0, 3.6f, 0)), neck, new(0, 0.8f), 0.8f);
        AddLooseLace(others);
        var snake = page.Root.Shown(comes).Part("Lace", new(1.2f, 0.6f, 0)).Stretches(comes, new(1, 0.2f, 1), 0.3f, Ease.OutBack)
            .Part("Sways", default).Sways(0, beat, -1, new(0, 0, 4));
        snake.AddSnake(110, paints);
    }

    // Adds loops of the open lace on both sides of the caterpillar. Only wide windows show them.
    private void AddLooseLace(SceneObject part)
    {
        foreach (var side in Pages.Sides)
        {
            var curve = Curve(new(3 * side, -11, 1.1f), new(8 * side, -8, 1.1f), new(13.4f * side, -3, 1.1f), new(14.6f * side, 3, 1.1f),
                new(11.8f * side, 6, 1.1f), new(9 * side, 3, 1.1f), new(10.4f * side, -3, 1.1f), new(16 * side, -7, 1.1f), new(24 * side, -8, 1.1f));
            // The curve crosses itself, and no shape may do so.
            var top = curve.Length / 2;
            part.DrawCurved(0, paints.Lace, Ink.Stroke(curve[..(top + 1)]));
            part.DrawCurved(0, paints.Lace, Ink.Stroke(curve[(top - 1)..]));
        }
    }

    // The caterpillar marches to the right, where the lace waits for it. In the third bar, its front boots stumble, and its body folds up.
    private void RunIntoItself(SpringPage page)
    {
        const float ground = -3.6f;
        var (marches, folds) = Change(page, 2);
        page.Root.Draw(0, paints.Field, Box(-40, 40, -40, ground));
        foreach (var (part, x, size) in new[] { (marches, 6, 0.94f), (folds, 14, 1) })
            part.Sized(size, new(x, ground, 0)).Part("Lace", default).Sways(0, beat, -1, new(0, 0, 3)).AddSnake(120, paints);
        hero.Add(marches, 2, 7, new(0.8f, 0.2f), 1, new(-26, 1.2f, 3.4f), new(-14, 1.2f, 3.4f), new(-5.4f, 1.2f, 3.4f), new(-3.4f, 1.6f, 3.4f),
            new(-2.3f, 3.7f, 4.1f));
        hero.Add(folds, 2, 12, new(0.3f, -0.3f, 90), -0.8f, new(-30, -1.6f, 3), new(-4, -1.6f, 3), new(2, -1.6f, 3), new(3.8f, 0, 3), new(2, 1.6f, 3),
            new(-2, 1.6f, 3), new(-3.8f, 3.2f, 3), new(-2, 4.8f, 3), new(1, 4.8f, 3), new(2.4f, 6.4f, 4.2f));
    }

    // The caterpillar lies on its back, and its belly is the ground. Every half bar, it kicks in the air with its other boots.
    private void LieOnTheBack(SpringPage page)
    {
        const float ground = -2.4f, apart = 3.8f, kick = 3.6f;
        for (var i = -5; i <= 5; i++)
        {
            var isUp = i % 2 == 0;
            var leg = page.Root.Part("Leg", new(apart * i, isUp ? ground : ground - kick, 0));
            for (var n = 1; n < 8; n++) leg = leg.Steps(new(0, isUp == (n % 2 == 0) ? kick : -kick, 0), After(page, 0.5 * n));
            hero.AddLeg(leg.Part("Turned", default, new(0, 0, isUp ? 176 : 184)), isUp ? 2 : 8, 6, 0.68f);
            page.Root.DrawCurved(30, paints.Page, Oval(apart * i, ground - 2.6f, 7.4f, 7.4f));
            page.Root.DrawCurved(31, paints.Skin, Oval(apart * i, ground - 2.6f, 7, 7));
        }

        page.Root.Draw(31, paints.Skin, Box(-40, 40, -40, ground - 2));
    }

    // The caterpillar runs in a circle after the end of its own lace. In the third bar, it is rolled up.
    private void ChaseTheEnd(SpringPage page)
    {
        const float radius = 3.7f;
        var (runs, rolls) = Change(page, 2);
        var circle = runs.Part("Circle", new(0, 3.6f, 0), new(0, 0, -40));
        foreach (var i in Enumerable.Range(1, 7)) circle = circle.Part("Turns", default).Ticks(After(page, 0.25 * i), 0.2f, 1, new(0, 0, 40));
        circle.AddEnd(0, paints, Arc(60, 125, radius, 0.6f));
        hero.Add(circle, 2, 8, new(0.5f, 0.4f, -12), 0.4f, Arc(120, 390, radius, 2.7f));
        // The tail comes from the right edge of wide windows, and the head is in the middle.
        Vector3[] coil = [new(34, 6.4f, 2.5f), new(18, 7.4f, 2.5f), new(7, 6.4f, 2.5f), .. Enumerable.Range(0, 26)
            .Select(static i => (Angle: (80 + 28 * i) * Maths.Radians, Radius: 5.6f - 0.2f * i))
            .Select(static at => new Vector3(at.Radius * MathF.Cos(at.Angle), at.Radius * MathF.Sin(at.Angle), 2.5f)), new(0, 0, 3.6f)];
        hero.Add(rolls.Part("Coil", new(0, 2.4f, 0)), 2, 24, new(0, 0, 12), -0.8f, coil);
    }

    // Returns a part of a circle between two angles in degrees, as a curve with the width `width`.
    private static Vector3[] Arc(int from, int to, float radius, float width) =>
        [.. Enumerable.Range(0, 13).Select(i => MathF.SinCos((from + (to - from) * i / 12f) * Maths.Radians))
            .Select(at => new Vector3(radius * at.Cos, radius * at.Sin, width))];

    // Only the long legs of the caterpillar are visible, and the path runs between them. In the third bar, the lace ties all of them together.
    private void TieTheLegs(SpringPage page)
    {
        const float hip = 9, waist = 3, foot = -4.6f, size = 0.66f;
        var (free, tied) = Change(page, 2);
        foreach (var side in Pages.Sides)
            foreach (var (i, x) in new[] { 3.4f, 8, 12.6f, 17.2f }.Index())
            {
                var layer = 2 + 6 * (i % 2);
                var taps = free.Part("Leg", new(x * side, hip, 0)).Sways(0, beat, -1, new(0, 0, i % 2 == 0 ? 2 : -2));
                hero.AddLeg(taps, layer, hip - foot, size * side);
                tied.Draw(layer, paints.Skin, Ink.Stroke(new(x * side, hip, 2 * size), new(0.3f * side, waist, 2 * size),
                    new(x * side, foot - 0.1f, 2 * size)));
                tied.Sized(size * side, new(x * side, foot, 0)).AddBoot(layer + 1, paints);
            }

        hero.AddBody(page.Root, 20, new(-26, hip + 1.6f, 5), new(26, hip + 1.6f, 5));
        tied.Sized(0.56f, new(0, waist, 0)).AddSmallBow(200, paints);
    }

    // The caterpillar has tied itself to a knot. In the third bar, the knot gets tight.
    private void KnotItself(SpringPage page)
    {
        var (loose, tight) = Change(page, 2);
        hero.Add(loose, 2, 12, new(-0.4f, -0.5f, 12), 0.6f,
            new(-22, 6, 2.6f), new(-14, 8, 2.6f), new(-7, 8, 2.6f), new(-2, 6, 2.6f), new(1.8f, 3.2f, 2.6f),
            new(3.4f, 0.4f, 2.6f), new(0, -1.8f, 2.6f), new(-3.4f, 0.4f, 2.6f), new(-1.8f, 3.2f, 2.6f), new(1, 5.2f, 2.6f), new(2.2f, 6.6f, 3.4f));
        hero.Add(tight, 2, 7, new(0, -0.6f, -12), -0.2f,
            new(-22, 8, 2.6f), new(-9, 5, 2.6f), new(-2.4f, 1.4f, 2.6f), new(1, -0.6f, 2), new(0, -2, 2), new(-1, -0.6f, 2), new(-0.2f, 1, 2.4f),
            new(0.4f, 3.4f, 5.4f));
    }

    // The caterpillar rolls down a hill in a ball of lace. With each bar, the ball is larger.
    private void RollDownhill(SpringPage page)
    {
        page.Root.Draw(0, paints.Field, new Vector2(-40, -24), new(40, 22), new(40, -40), new(-40, -40));
        double[] bars = [After(page, 1), After(page, 2), After(page, 3)];
        var ball = page.Root.Part("Ball", new(2.4f, 5.4f, 0)).Steps(new(-0.8f, -0.2f, 0), bars).Scales(new(1.25f, 1.25f, 1), bars);
        // The ball rolls almost once around in each bar, so that the eyes stay upright.
        foreach (var (i, time) in bars.Index()) ball = ball.Part("Rolls", default).Ticks(time, 0.28f, 1, new(0, 0, i == 1 ? 390 : 345), Ease.OutCubic);
        ball = ball.Sized(0.62f);
        for (var i = 0; i < 7; i++) hero.AddLeg(ball.Part("Leg", default, new(0, 0, 20 + 51 * i)), 2, 5.4f, i % 2 == 0 ? 0.5f : -0.5f);
        hero.AddBall(ball, 9);
    }
}
