using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures in which the lace does more and more harm.
internal sealed partial class SpringCourse
{
    // The lace of one boot is open. In the third bar, it ties both boots together, and the hair flies up.
    private void Trip(SpringPage page)
    {
        const float size = 0.86f, rim = 1.2f;
        var pictures = Pictures(page, 3);
        AddCaterpillar(pictures[0]);
        lace.Add(pictures[0], 70, (-3.5f, 0.2f), (-4.9f, -0.9f), (-4.9f, -3), (-4.2f, -5.4f), (-7, -7), (-11, -4), (-15, -6), (-22, -3));
        hero.AddShadow(pictures[1], 0, Fringe.Up);
        foreach (var side in Pages.Sides) boot.AddFront(pictures[1].Sized(size, new(3.2f * side, rim, 0), -9 * side), 10);
        hero.AddFront(pictures[1].Sized(0.72f, new(0, 4.2f, 0), -8), 30, Fringe.Up, Eyes.Wide);
        lace.Add(pictures[1], 20, (22, -5), (15, -2), (10, -5), (6, -1.4f), (3.2f, 0.2f), (0, -0.8f), (-3.2f, 0.2f), (-6, -1.4f), (-10, -5), (-15, -2),
            (-22, -5));
    }

    // Adds the whole hero: a caterpillar with a long body and many boots. The lace of the front left boot is open.
    private void AddCaterpillar(SceneObject part)
    {
        // The body is longer in wide windows, but its segments keep their shape.
        const float longer = 2.4f;
        var body = part.Part("Body", new(-2.2f, 3, 0));
        body.Add<Widening>(static wide => wide.Scale = new(longer, 1, 1));
        body.Draw(0, paints.Shadow, Outlines.Oval(2.4f, -4.6f, 9.6f, 2.4f));
        // The last segments are the smallest, because they are far away.
        (float X, float Y, float Size)[] segments =
            [(5.6f, 5, 0.5f), (6, 3.8f, 0.6f), (5.7f, 2.6f, 0.72f), (4.9f, 1.4f, 0.84f), (3.6f, 0.4f, 0.94f), (1.9f, -0.4f, 1)];
        foreach (var (i, (x, y, size)) in segments.Index())
        {
            var segment = body.Sized(size, new(x, y, 0)).Part("Segment", default);
            segment.Add<Widening>(static wide => wide.Scale = new(1.2f / longer, 1, 1));
            foreach (var side in Pages.Sides) boot.AddFront(segment.Sized(0.38f, new(1.3f * side, -1, 0), 16 * side), 1 + 8 * i);
            segment.Draw(6 + 8 * i, paints.Violet.Dark, Outlines.Oval(0, 0.1f, 3.9f, 4.3f));
            hero.AddBulge(segment, 7 + 8 * i, 1.9f, -1.7f, 3.6f);
        }

        foreach (var side in Pages.Sides) boot.AddFront(part.Sized(0.5f, new(-2.2f + 1.4f * side, 0.9f, 0)), 50, isTied: side > 0);
        hero.AddFront(part.Sized(0.62f, new(-2.2f, 3.2f, 0)), 56, Fringe.Down);
    }

    // The hero pulls at the lace. The lace pulls at the hero, and swings around it.
    private void Pull(SpringPage page)
    {
        var pictures = Pictures(page, 7.5, 10);
        AddPuller(pictures[0]);
        AddDragged(pictures[1]);
        AddTop(pictures[2], 6, 1);
    }

    // The hero turns faster and faster, and the rings of lace get tight.
    private void Spin(SpringPage page)
    {
        var pictures = Pictures(page, 15, 17.5, 20);
        AddTop(pictures[0], -16, 3);
        AddBundle(pictures[1], Fringe.Up, Eyes.Wide, 4.6f, 7, 4.8f, 1.4f, -1.6f);
        AddBundle(pictures[2], Fringe.Down, Eyes.Open, 6.1f, 8.4f, 4.6f, 2.4f, 0.4f, -1.6f);
        AddBundle(pictures[3], Fringe.Up, Eyes.Down, 4.6f, 9.6f, 4, 2.2f, 0.9f, -0.4f, -1.7f);
    }

    // Adds the hero, which holds the lace above its boot. The path is on the boot. Wide windows show the other boot, too.
    private void AddPuller(SceneObject part)
    {
        boot.AddFront(part.Sized(2, new(0, 1.4f, 0)), 10);
        boot.AddFront(part.Sized(2, new(12, 1.4f, 0)), 10, isTied: true);
        hero.AddFront(part.Sized(0.92f, new(0, 6.3f, 0)), 40, Fringe.Down);
        lace.Add(part, 30, (0, 2.2f), (-2.6f, 1.2f), (-4.6f, 2.6f), (-4.8f, 0.4f), (-2.5f, -0.8f));
        lace.Add(part, 26, (-2.5f, -0.8f), (-5, -2.6f), (-8, 2), (-11, 5), (-14, -4), (-17, 1), (-22, -2));
    }

    // Adds the hero, which the lace pulls to the left. Its heels brake.
    private void AddDragged(SceneObject part)
    {
        const float size = 0.74f;
        var brakes = part.Part("Brakes", new(0.4f, 1.8f, 0), new(0, 0, -12)).Sways(0, beat / 2, -1, new(0, 0, 2));
        foreach (var i in new[] { 0, 1 }) boot.Add(brakes.Sized(-size, new(-1 + 3 * i, 0.8f - 0.6f * i, 0), -24 + 16 * i), 8 - 4 * i);
        hero.AddBulge(brakes, 16, 4.6f, -0.6f, 5.2f);
        hero.AddFlying(brakes.Sized(-0.58f, new(-0.4f, 5, 0)), 20, Eyes.Wide);
        lace.Add(part, 14, (-0.4f, 1.5f), (-2, 0.8f), (-4, 0.6f), (-12, 0.3f), (-30, 0));
    }

    // Adds the hero, which turns like a top. The lace flies around it in some rings, which get narrower towards the boots.
    private void AddTop(SceneObject part, float lean, int rings)
    {
        var top = part.Part("Top", new(0.12f * lean, -2.8f, 0), new(0, 0, lean)).Sways(0, beat, -1, new(0, 0, 4));
        foreach (var side in Pages.Sides) boot.AddFront(top.Sized(0.6f, new(1.5f * side, 2.4f, 0), 8 * side), 10);
        hero.AddBulge(top, 20, 7, 1.6f, 6);
        hero.AddFront(top.Sized(0.78f, new(0, 8.2f, 0)), 40, Fringe.Spun, Eyes.Wide);
        // The lace comes from the edges of wide windows.
        lace.AddAll(part, 1, Pages.Sides.Select(static side => new (float, float)[]
            { (3 * side, 2), (6 * side, 3 + side), (9 * side, 7 * side), (13 * side, -6 * side), (22 * side, 2) }));
        foreach (var (layer, start) in new[] { (4, 0), (30, 180) })
            lace.AddAll(top, layer, Enumerable.Range(0, rings).Select(i => Arc(5.2f - 1.4f * i, 4.9f - 0.8f * i, start)));
    }

    // Adds the hero. The lace goes from a boot to the sides of the page, and ties up the body between the given heights.
    private void AddBundle(SceneObject part, Fringe fringe, Eyes eyes, float head, float width, params float[] heights)
    {
        const float boots = 0.74f, rim = -0.9f, away = 4.9f;
        hero.AddShadow(part, 0, fringe);
        hero.AddFront(part.Sized(fringe == Fringe.Up ? 0.65f : 0.84f, new(0, head, 0)), 40, fringe, eyes);
        foreach (var side in Pages.Sides) boot.AddFront(part.Sized(boots, new(3.4f * side, rim, 0)), 2);
        var way = new List<(float X, float Y)> { (3.4f, rim - 0.6f), (away, rim + 0.6f) };
        var from = 1;
        for (var i = heights.Length - 1; i > 0; i--)
        {
            hero.AddBulge(part, 20, heights[i - 1], heights[i], width);
            if (i == 1) break;
            var knot = heights[i - 1];
            var half = 0.4f * width;
            lace.Add(part, 30, (-half, knot + 0.2f), (0, knot - 0.3f), (half, knot + 0.2f));
            way.AddRange([(half * from, knot), (-half * from, knot), (-away * from, knot + 0.9f)]);
            from = -from;
        }

        lace.Add(part, 10, [.. way, (9 * from, 6), (14 * from, 2), (22 * from, 5)]);
    }

    // Returns half a ring around a body.
    private static (float X, float Y)[] Arc(float high, float radius, float start) =>
        [.. Enumerable.Range(0, 8).Select(i => Outlines.Around(start - 7 + 27.7f * i, radius)).Select(point => (point.X, high + 0.26f * point.Y))];

    // The lace lies around the hero, first up to its belly, and then up to its nose. In the end, the hero falls over.
    private void WindUp(SpringPage page)
    {
        var pictures = Pictures(page, 23.5, 26);
        AddWound(pictures[0].Sized(1, new(0, -3.6f, 0)), 4, Fringe.Up);
        AddWound(pictures[1].Sized(1, new(0, -3.6f, 0)), Cocoon.Windings, Fringe.Down);
        AddWound(pictures[2].Sized(0.78f, new(-3.3f, -0.2f, 0), -42), Cocoon.Windings, Fringe.Up);
        hero.AddShadow(pictures[0], 0, Fringe.Up);
        hero.AddShadow(pictures[1], 0, Fringe.Down);
        foreach (var side in Pages.Sides)
        {
            lace.Add(pictures[0], 1, (0, 1), (22 * side, 4));
            lace.Add(pictures[1], 1, (0, 0), (5 * side, 1), (9 * side, -3), (13 * side, 3), (22 * side, -2));
            lace.Add(pictures[2], 1, (0, 3 + side), (6 * side, 4 * side), (10 * side, -4), (14 * side, 4), (22 * side, -6));
        }
    }

    // Adds the hero with the lace around its body. The origin is the ground between the boots.
    private void AddWound(SceneObject part, int windings, Fringe fringe)
    {
        foreach (var side in Pages.Sides) boot.AddFront(part.Sized(0.7f, new(2.4f * side, 4.1f, 0), 8 * side), 5);
        hero.AddBulge(part, 10, 9, 2.6f, 6.6f);
        cocoon.Add(part.Sized(0.72f, new(0, 6.9f, 0)), 12, windings);
        hero.AddFront(fringe == Fringe.Up ? part.Sized(0.58f, new(0, 6.9f + 0.4f * windings, 0)) : part.Sized(0.84f, new(0, 9.9f, 0)), 50, fringe, Eyes.Wide);
    }
}
