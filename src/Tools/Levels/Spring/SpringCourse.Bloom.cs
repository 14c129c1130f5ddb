using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The last refrain: the snowman becomes a snowdrop.
internal sealed partial class SpringCourse
{
    // Two cuckoos sing on a branch. Below them lies the last snow.
    private void ListenToTheSong(Page page)
    {
        AddLand(page, 0, Season.Blossom);
        page.Root.DrawCurved(4, paints.Wing, Ink.Stroke(Curve(new(-24, 4, 1.4f), new(-6, 3.4f, 1), new(0, 3, 0.8f), new(6, 3.4f, 1), new(24, 4, 1.4f))));
        foreach (var side in Pages.Sides)
            cuckoo.AddSitting(Hops(page.Root, page, 0, 0.4f).Sized(-0.76f * side, new(3.9f * side, 3.7f, 0)), side < 0 ? 10 : 22, sings: true, tail: -24);
        page.Root.DrawAll(36, paints.Pink, new[] { -5.2f, -2.6f, 0, 2.4f, 5 }.Select(static (x, i) => Flower(new(x, 2.9f + 0.5f * (i % 2)), 0.8f)));
        foreach (var (i, x) in new[] { -14.6f, -10.4f, -4.3f, 4.3f, 10.2f, 14.4f }.Index())
            meadow.AddTulip(page.Root.Sized(0.8f, new(x, -2 - 0.3f * (i % 2), 0), 2 * x / MathF.Abs(x)), 50, i % 2 == 0 ? paints.Yellow : paints.Pink);
        var heap = Pulses(page.Root.Part("Man", new(0, -1.7f, 0)), page);
        man.AddSnow(heap, 40, DryBrush.Ball(0, 1.1f, 7, 3.2f));
        foreach (var side in Pages.Sides) man.AddEye(heap.Sized(0.7f, new(0.9f * side, 1.1f, 0)), 44, side, new(default, Anger: -0.3f, Gaze: new(0, 1)));
    }

    // Returns the outline of a blossom with five petals.
    private static string Flower(Vector2 place, float radius) => Ink.Shape(Enumerable.Range(0, 40).Select(i =>
    {
        var angle = 9f * i;
        return place + Flat(Around(angle, radius * (0.62f + 0.38f * MathF.Abs(MathF.Sin(2.5f * angle * Maths.Radians)))));
    }));

    // The last snow is a drop on a leaf.
    private void BecomeADrop(Page page)
    {
        Vector2 tip = new(0.4f, 8.4f);
        page.Root.DrawCurved(2, paints.Green, Ink.Shape(Soft(new(-26, 14), new(-12, 12.6f), new(-5, 11.4f), tip, new(-4, 7.4f), new(-8, 6.6f), new(-14, 7),
            new(-26, 10))));
        page.Root.DrawCurved(3, paints.DarkGreen, Ink.Stroke(Curve(new(-24, 12, 0.5f), new(-10, 9.6f, 0.4f), new(-4, 9.2f, 0.3f), new(tip, 0.08f))));
        var drop = page.Root.Part("Drop", new(tip, 0)).Sways(0, beat, -1, new(0, 0, 4));
        AddDrop(Pulses(drop, page).Sized(1.32f), 10, new(default, Anger: -0.4f, Gaze: new(0, -1)));
    }

    // Adds a drop with a face, which hangs from the origin. It is 7 units high, and covers eight layers.
    private void AddDrop(SceneObject part, int layer, Mien mien)
    {
        man.AddSnow(part, layer, Closed(new(0, 0), new(0.9f, -1.9f), new(2.3f, -3.7f), new(2.3f, -5.6f), new(0, -7), new(-2.3f, -5.6f), new(-2.3f, -3.7f),
            new(-0.9f, -1.9f)));
        foreach (var side in Pages.Sides) man.AddEye(part.Part("Eye", new(0.95f * side, -4.1f, 0)), layer + 4, side, mien);
        man.AddMouth(part, layer + 4, new(0, -5.7f), 0.8f, 0.4f);
    }

    // The drop falls to a bulb in the earth. In the third bar, the bulb has the face of the snowman.
    private void ReachTheBulb(Page page)
    {
        const float grass = 6.6f;
        var wakes = After(page, 2);
        Vector2[] bulbShape = [new(0, 0), new(2.4f, 0.7f), new(2.8f, 2.2f), new(1.5f, 3.8f), new(0.4f, 5.4f), new(-0.4f, 5.4f), new(-1.5f, 3.8f),
            new(-2.8f, 2.2f), new(-2.4f, 0.7f)];
        page.Root.Draw(0, paints.Field, Box(-40, 40, -24, grass));
        page.Root.DrawAll(2, paints.Green, Enumerable.Range(-28, 57).Select(static i => Ink.Stroke(new(0.7f * i, grass - 0.7f, 0.9f),
            new(0.7f * i + 0.3f, grass + 0.7f + 0.8f * Parts.Any(i + 40, 2), 0.05f))));
        var bulb = Pulses(page.Root.Part("Bulb", new(0, -1.1f, 0)), page).Sized(1.24f);
        bulb.DrawAll(14, paints.Snow, Enumerable.Range(-2, 5).Select(static i =>
            Thin(Ink.Stroke(Curve(new(0.4f * i, 0.4f, 0.3f), new(0.8f * i, -0.4f, 0.2f), new(1.3f * i, -0.9f, 0.04f))))));
        man.AddSnow(bulb, 15, Closed(bulbShape));
        foreach (var (i, x) in new[] { -14.5f, -9.5f, 9, 13.8f }.Index())
        {
            var tulip = page.Root.Part("Tulip", new(x, grass - 0.6f, 0));
            meadow.AddTulip(tulip.Sized(1.1f), 12, i % 2 == 0 ? paints.Yellow : paints.Pink);
            tulip.Draw(4, paints.DarkGreen, Ink.Stroke(new(0, 0.4f, 0.36f), new(0, -4, 0.3f)));
            tulip.Sized(0.66f, new(0, -6.6f, 0)).AddBrushed(6, paints.Bulb, paints.Rind, Closed(bulbShape));
        }

        AddDrop(page.Root.Shown(0, wakes).Sized(0.5f, new(0, 9.4f, 0)).Floats(After(page, 1.3), 0.9f, 1, new(0, -7, 0), Ease.InQuad), 4,
            new(default, Gaze: new(0, -1)));
        var awake = bulb.Shown(wakes);
        man.AddFace(awake.Sized(0.74f, new(0, 2.2f, 0)), 22, new(new(0.6f, 0.4f), 0, 0, 0.5f, Sleeps: true), []);
        awake.DrawAll(30, paints.Green, [Thin(Ink.Stroke(Curve(new(0, 5, 0.5f), new(-0.2f, 6.2f, 0.7f), new(0.1f, 7.8f, 0.06f))))]);
    }

    // The cuckoos bring the hat back to the new shoot.
    private void BringTheHat(Page page)
    {
        AddLand(page, 0, Season.Blossom);
        var shoot = Pulses(page.Root.Part("Shoot", new(0, -2, 0)), page).Sized(2.1f);
        meadow.AddLeaves(shoot, 40);
        shoot.DrawCurved(39, paints.DarkGreen, Ink.Stroke(Curve(new(0, 0, 0.3f), new(-0.1f, 1.2f, 0.26f), new(0.1f, 2.1f, 0.22f), new(0.5f, 1.9f, 0.16f))));
        var bring = Hops(page.Root, page, 0, -0.5f);
        man.AddHat(bring.Sized(0.7f, new(0, 5.4f, 0)), 6);
        foreach (var side in Pages.Sides) cuckoo.AddFlying(bring.Sized(-0.46f * side, new(3.5f * side, 5.2f, 0), -8 * side), side < 0 ? 12 : 24, page.Taps);
    }

    // The line becomes the stem of a snowdrop, which has the face and the hat of the snowman.
    private void BloomAsASnowdrop(Page page)
    {
        const float seconds = 0.25f;
        const int strips = 12;
        // The line stops a little later than the song.
        var (grows, cap) = (course.Song.End + 0.95, new Vector2(0.8f, 6.9f));
        meadow.AddLeaves(page.Root.Sized(2.5f, new(0.1f, -4.2f, 0)), 4);
        foreach (var side in Pages.Sides) cuckoo.AddSitting(page.Root.Sized(-1.1f * side, new(10.6f * side, -2, 0)), side < 0 ? 50 : 62, sings: true);

        var stem = Curve(new(0.1f, -4, 0.56f), new(-0.2f, -2.6f, 0.58f), new(-2.9f, 0.6f, 0.58f), new(-4.3f, 4.6f, 0.56f), new(-3.3f, 8.2f, 0.52f),
            new(-0.9f, 9.5f, 0.48f), new(0.8f, 8.6f, 0.42f));
        for (var i = 0; i < strips; i++)
        {
            var (from, to) = (i * (stem.Length - 1) / strips, (i + 1) * (stem.Length - 1) / strips);
            page.Root.Shown(grows + seconds * i / strips).DrawCurved(10, paints.Snow, Ink.Stroke(stem[from..Math.Min(to + 2, stem.Length)]));
        }

        var nods = page.Root.Part("Nods", new(cap, 0)).Sways(grows + 1, 2 * beat, -1, new(0, 0, 3));
        // The hat lies on the leaves, and the stem lifts it.
        man.AddHat(nods.Part("Hat", default).Rises(grows, new(-0.7f, -7.2f, 0), seconds + 0.1f).Sized(0.6f, new(0, -0.3f, 0), -5), 40);
        var flower = nods.Part("Flower", default).Grows(grows + seconds, 0.22f);
        Vector2[] petal = [new(0, 0.4f), new(1, -0.6f), new(2, -3.2f), new(1.8f, -5.2f), new(0, -7.8f), new(-1.8f, -5.2f), new(-2, -3.2f), new(-1, -0.6f)];
        foreach (var side in Pages.Sides)
            flower.AddBrushed(side < 0 ? 12 : 14, paints.Frost, paints.Shade,
                Closed([.. petal.Select(point => Vector2.Transform(point, Matrix3x2.CreateRotation(33 * side * Maths.Radians)))]), 0.3f);
        man.AddSnow(flower, 16, Closed([.. petal.Select(static point => point * new Vector2(1.3f, 1))]), 0.34f);
        man.AddFace(flower.Sized(0.82f, new(0, -3, 0)), 20, new(new(4.4f, -1.2f), 0.3f, -0.2f, 0.6f), []);
    }
}
