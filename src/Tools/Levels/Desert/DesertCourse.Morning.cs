using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from sunrise to noon.
internal sealed partial class DesertCourse
{
    // The king rides on a small camel. When it is tired, he carries it. Their shadow covers the ground.
    private void RideAtSunrise(SceneObject page)
    {
        const float ground = -2.8f;
        var (swaps, end) = (course.Bar(43), course.Bar(44 + Fifth));
        AddDunes(page, ground, 2.4f, paints.Ridge, 9);
        page.Draw(1, paints.Ground, Outlines.Box(-20, 20, -12, ground));
        Place(page, 9, ground + 0.4f, 1).Steps(new(1.5f, 0, 0), course.Bar(42), swaps, course.Bar(44))
            .Take(DesertPalm.Running(0.12f, 1, paints, course.Bar(41), course.Beat, 26));
        Show(-1.8f, course.Bar(41), swaps, (look, camel) => look.Riding(0.31f, camel));
        Show(0, swaps, end, (look, camel) => look.Carrying(0.255f, camel, swaps, step, 4));

        // Adds a figure and its shadow, which are visible between two times.
        void Show(float x, double from, double to, Func<DesertKing, Material, SceneObject> build)
        {
            var part = Place(page, x, ground, 2).Leaves(to - 0.01, default, 0.01f).Part("Comes", default).Comes(from, default, 0.01f)
                .Part("Hops", default).Floats(from, step / 2, 8, new(0, 0.4f, 0));
            TakeWithShadow(part, build);
        }
    }

    // The water is real. The king hangs in the air for a moment, falls into the water, and floats on his back. His feet are close to the player.
    private void Float(SceneObject page)
    {
        var lands = course.Bar(45);
        AddShore(page, 1.6f);
        var body = Place(page, 0, -1.6f, 3).Rises(lands - course.Beat, new(0, 5.4f, 0), course.Beat, Ease.InQuad)
            .Part("Floats", default).Floats(lands, step, 8, new(0, 0.4f, 0));
        body.Part("Fountain", new(0, 7.6f, 0)).Flows(lands + 2 * step, step, isUpwards: true, Ease.OutCubic)
            .Draw(0, paints.Foam, DesertKing.Both("0,2.4 | 0.6,2.8 1.6,2.6 2.4,1.4 2.6,0 | 2,0.6 1.2,1.6 0.6,1.4 0.4,0.2 | 0,0.2"));
        body.Part("Head", new(0, 3.3f, 0)).Take(king.Front(0.95f, lands));
        body.Draw(12, paints.Robe, DesertKing.Both("0,4 | 2,3.9 4,2.8 5.2,0.6 5.4,-1 | 0,-1"));
        body.Draw(13, paints.Gold, DesertKing.Both("0,2.6 | 2.4,2.4 4.6,1.2 | 4.9,0.6 2.4,1.7 0,1.9"));
        foreach (var side in sides)
        {
            var foot = Place(body, 3.9f * side, -3.8f, 14).Sways(lands, step, 8, new(0, 0, 6 * side));
            foot.Take(new DesertKing(paints.Skin, paints.Gold, paints.Skin, Layer).Print(0.4f, isLeft: side < 0));
        }
    }

    // Adds a lake with palms on the other shore.
    private void AddShore(SceneObject page, float y)
    {
        AddDunes(page, y, 2, paints.Ridge, 10);
        foreach (var side in sides)
            foreach (var (x, height) in new[] { (4.7f, 7f), (8.4f, 9), (12.4f, 7), (16.4f, 9) })
                Place(page, side * x, y, 1).Take(DesertPalm.Build(height, side, paints.Leaf));
        page.Draw(2, paints.Ground, Outlines.Box(-20, 20, -12, y));
    }

    // The king pours a crown full of real water over his head.
    private void PourWater(SceneObject page)
    {
        AddShore(page, -1);
        Place(page, 0, -0.4f, 4).Take(king.Pouring(1.95f, paints.Lake, course.Phrase(8), course.Song.End, 24));
        page.Draw(16, paints.Ground, DesertKing.Both("0,-3 | 5,-2.8 12,-3.2 20,-2.8 | 20,-12 0,-12"));
        foreach (var (i, (width, height)) in new[] { (7f, 1.6f), (11, 3.6f), (16, 6.4f), (23, 10) }.Index())
        {
            // The right half of the ring, up to the path.
            var half = Ink.Stroke(Outlines.Curve(new(width / 2, 0, 0.1f), new(0.46f * width, -0.4f * height, 0.3f), new(0.3f * width, -0.8f * height, 0.3f),
                new(0.1f * width, -height, 0.1f)));
            var ring = page.Part("Ring", new(0, -3, -1)).Grows(course.Phrase(8) + i * step, 0.5f, Ease.OutCubic)
                .Part("Spreads", default).Swells(course.Phrase(8) + 3 * step, step, 8, new(1.05f, 1.1f, 1));
            foreach (var side in sides) ring.Sized(side).Draw(0, paints.Foam, half);
        }
    }
}
