using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The last refrain: the snowman becomes a snowdrop.
internal sealed partial class SpringCourse
{
    // A tulip bends over the last snow and shades it.
    private void LieAmongTheTulips(Page page)
    {
        AddLand(page, Season.Bare);
        foreach (var (i, x) in new[] { -16, -10.4f, 10.4f, 15.8f }.Index())
            meadow.AddTulip(page.Root.Sized(1.84f, new(x, -2.6f, 0)).Sways(0, beat, -1, new(0, 0, i % 2 == 0 ? 2 : -2)), 10 + 3 * (i % 2),
                i % 2 == 0 ? paints.Pink : paints.Yellow, 6.5f - 0.9f * (i % 2));
        page.Root.Draw(10, paints.DarkGreen, Oval(0.4f, -1.5f, 9, 1.5f));
        page.Root.DrawAll(20, paints.DarkGreen, new Vector3[][]
        {
            [new(-4.2f, -1.8f, 0.7f), new(-4.8f, 2, 0.6f), new(-4.2f, 6.6f, 0.56f), new(-1.8f, 9, 0.54f), new(0.3f, 8.8f, 0.5f), new(0.7f, 7.6f, 0.5f)],
            [new(-4.2f, -1.8f, 0.6f), new(-3.2f, 0.6f, 1.1f), new(-3.3f, 3.6f, 0.05f)],
        }.Select(static leaf => Thin(Ink.Stroke(Curve(leaf)))));
        meadow.AddCup(page.Root.Part("Cup", new(0.7f, 8.1f, 0)).Sways(0, beat, -1, new(0, 0, 3)).Sized(2.1f, default, 180), 22, paints.Pink);
        var rest = Pulses(page.Root.Part("Man", new(0.5f, -1.7f, 0)), page);
        man.AddSnow(rest, 40, Closed(new(-3.2f, 0), new(0, -0.2f), new(3.2f, 0), new(3, 1.3f), new(1.7f, 2.8f), new(-1.5f, 2.9f), new(-2.9f, 1.4f)));
        man.AddEyes(rest.Sized(0.72f, new(0, 1.6f, 0)), 44, new(default, Anger: -0.6f, Gaze: new(0, 1)));
        man.AddMouth(rest, 44, new(0, 0.5f), 1, 0.4f);
    }

    // The last snow is a drop at the tip of a leaf.
    private void BecomeADrop(Page page)
    {
        Vector2 tip = new(0.3f, 6.3f);
        page.Root.DrawCurved(2, paints.Field, Ink.Shape(Soft(new(-26, 9), new(-12, 11.6f), new(-4.4f, 10.8f), new(-0.6f, 9), tip, new(-2.2f, 6.9f),
            new(-6, 6.6f), new(-13, 5.6f), new(-26, 1))));
        page.Root.DrawCurved(3, paints.DarkGreen, Ink.Stroke(Curve(new(-26, 5, 0.6f), new(-12, 8.6f, 0.5f), new(-4, 8.8f, 0.34f), new(-0.6f, 7.4f, 0.05f))));
        AddDrop(Pulses(page.Root.Part("Drop", new(tip + new Vector2(0, 0.5f), 0)).Sways(0, beat, -1, new(0, 0, 4)), page).Sized(1.2f), 10,
            new(default, Anger: -0.4f, Gaze: new(0, -1)));
    }

    // Adds a drop with a face, which hangs from the origin. It is 7 units high, and covers eight layers.
    private void AddDrop(SceneObject part, int layer, Mien mien)
    {
        man.AddSnow(part, layer, Closed(new(0, 0), new(0.8f, -2), new(2.3f, -3.7f), new(2.4f, -5.6f), new(0, -7), new(-2.4f, -5.6f), new(-2.3f, -3.7f),
            new(-0.8f, -2)));
        man.AddEyes(part.Sized(0.78f, new(0, -4.4f, 0)), layer + 4, mien);
        man.AddMouth(part, layer + 4, new(0, -5.8f), 0.8f, 0.4f);
    }

    // The drop falls to the bulb of the snowdrop that he has swept away. In the third bar, the bulb is larger and has the face of the snowman.
    private void ReachTheBulb(Page page)
    {
        const float grass = 7.4f;
        var wakes = After(page, 2);
        page.Root.Draw(3, paints.Field, Box(-40, 40, -24, grass));
        page.Root.DrawAll(2, paints.Green, Enumerable.Range(-20, 41).Select(static i => Ink.Stroke(new(i, grass - 0.7f, 1.3f),
            new(i + 0.5f, grass + 1 + 1.2f * Parts.Any(i + 40, 2), 0.05f))));
        var bulb = Pulses(page.Root.Part("Bulb", new(0, -0.9f, 0)), page);
        meadow.AddBulb(bulb.Shown(0, wakes).Sized(0.84f), 14, paints.Snow, paints.Shade);
        var awake = bulb.Shown(wakes).Sized(1.5f);
        meadow.AddBulb(awake, 14, paints.Snow, paints.Shade);
        foreach (var (i, x) in new[] { -14.5f, -9.3f, 9, 13.8f }.Index())
        {
            var tulip = page.Root.Part("Tulip", new(x, grass - 5, 0));
            meadow.AddTulip(tulip.Sized(1.1f), 12, i % 2 == 0 ? paints.Yellow : paints.Pink, 8);
            meadow.AddBulb(tulip.Sized(0.7f, new(0, -2.8f, 0)), 16, paints.Straw, paints.CarrotRing);
        }

        AddDrop(page.Root.Shown(0, wakes).Sized(0.62f, new(0, 10, 0)).Floats(After(page, 1.3), 0.9f, 1, new(0, -7, 0), Ease.InQuad), 4,
            new(default, Gaze: new(0, -1)));
        man.AddEyes(awake.Sized(0.74f, new(0, 2.3f, 0)), 22, new(default, Anger: 0.2f, Sleeps: true));
        man.AddMouth(awake, 22, new(0, 1), 0.8f, 0.4f);
        awake.DrawCurved(30, paints.DarkGreen, Ink.Stroke(Curve(new(0, 5, 0.5f), new(-0.2f, 6, 0.8f), new(0.1f, 7.2f, 0.06f))));
    }

    // The cuckoo brings the hat back to the new shoot.
    private void BringTheHat(Page page)
    {
        AddLand(page, Season.Tulips);
        var shoot = Pulses(page.Root.Part("Shoot", new(-0.3f, -2.2f, 0)), page).Sized(2.2f);
        meadow.AddLeaves(shoot, 40);
        shoot.DrawCurved(39, paints.DarkGreen, Ink.Stroke(Curve(new(0, 0, 0.36f), new(-0.1f, 1.2f, 0.32f), new(-0.3f, 2.2f, 0.28f), new(-0.8f, 1.9f, 0.18f))));
        var bring = Hops(page.Root, page, 0, -0.6f).Part("Bird", new(1.8f, 5.5f, 0));
        cuckoo.AddFlying(bring.Sized(-0.5f, default, -6), 12, page.Taps);
        man.AddHat(bring.Sized(0.8f, new(-4.3f, -1.9f, 0), -12), 30);
    }

    // The line becomes the stalk of a snowdrop, which has the eyes and the nose of the snowman. His hat hangs on its bend.
    private void BloomAsASnowdrop(Page page)
    {
        const float seconds = 0.25f;
        const int strips = 12;
        // The line stops a little later than the song.
        var (grows, neck) = (course.Song.End + 0.95, new Vector2(1.4f, 5.3f));
        page.Root.DrawAll(4, paints.Green, new Vector3[][]
        {
            [new(0.4f, -4.2f, 0.5f), new(-0.9f, -2.9f, 1), new(-3, -2.2f, 1), new(-4.9f, -3.2f, 0.05f)],
            [new(0.4f, -4.2f, 0.5f), new(1.5f, -2.7f, 1), new(3.2f, -1.9f, 1), new(5, -2.7f, 0.05f)],
        }.Select(static leaf => Thin(Ink.Stroke(Curve(leaf)))));
        foreach (var side in Pages.Sides) cuckoo.AddSitting(page.Root.Sized(-1.1f * side, new(11 * side, -2, 0)), side < 0 ? 50 : 62, sings: true);

        var stalk = Curve(new(0.42f, -3.8f, 0.5f), new(0.3f, -2.7f, 0.54f), new(-2.8f, -0.8f, 0.54f), new(-3.9f, 3.6f, 0.5f), new(-1.9f, 7, 0.46f),
            new(1, 7, 0.42f),
            new(neck, 0.4f));
        for (var i = 0; i < strips; i++)
        {
            var (from, to) = (i * (stalk.Length - 1) / strips, (i + 1) * (stalk.Length - 1) / strips);
            page.Root.Shown(grows + seconds * i / strips).DrawCurved(10, paints.Snow, Ink.Stroke(stalk[from..Math.Min(to + 2, stalk.Length)]));
        }

        // The hat lies on the leaves, and the stalk lifts it.
        man.AddHat(page.Root.Part("Hat", new(-2.4f, 6.3f, 0)).Rises(grows, new(2.5f, -6.7f, 0), seconds + 0.1f).Sized(0.56f, default, 24), 40);
        var flower = page.Root.Part("Nods", new(neck, 0)).Sways(grows + 1, 2 * beat, -1, new(0, 0, 3)).Sized(0.76f).Grows(grows + seconds, 0.22f);
        meadow.AddBlossom(flower, 12);
        foreach (var side in Pages.Sides) man.AddEye(flower.Sized(0.84f, new(0.86f * side, -4.1f, 0)), 22, new(default, Gaze: new(-1, 1)));
        man.AddNose(flower, 26, new(0, -5), new(0.8f, -5.1f), new(1.7f, -5), 0.8f);
    }
}
