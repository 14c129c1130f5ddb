using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the first five phrases. Each one begins as a landscape at night, and a part of it turns out to be the cat at the start of a bar.
internal sealed partial class CrystalCourse
{
    // Distance of the pages on which long legs make the camera step back far.
    private const float FarPage = 110;

    private SceneObject Page(int phrase, float distance = Pages.Distance) =>
        course.AddPage(Appears(phrase), course.PageEnd(phrase), paints.Page, distance);

    // Returns the start of a bar of a phrase. Each phrase has three bars.
    private double Bar(int phrase, int bar) => course.Phrase(phrase) + (bar - 1) * course.Song.BarLength;

    // A moon, a cloud, two hills and a tent. The tent turns over, and they are a face that sleeps with one eye open.
    private void WakeTheMoon()
    {
        var (page, wakes) = (Page(1, FarPage), Bar(1, 2));
        AddStars(page, 0, (-0.3f, 8.8f, 0.3f), (1.6f, 7.6f, 0.18f), (4.6f, 8.9f, 0.24f), (-4.9f, 9.2f, 0.16f), (0.4f, 4.6f, 0.16f), (9, 6, 0.3f),
            (13, 8.4f, 0.2f), (15.6f, 3, 0.26f), (-9.4f, 7.4f, 0.24f), (-12.6f, 3.6f, 0.3f), (-15.8f, 8, 0.2f));
        foreach (var side in Pages.Sides)
        {
            page.Draw(1, paints.Shade, Oval(4.1f * side, -4.4f, 10.4f, 13));
            page.Draw(1, paints.Shade, Oval(11.4f * side, -6.2f, 11, 11.6f));
            page.Draw(1, paints.Shade, Oval(18 * side, -8, 12, 12));
            page.AddTufts(1, paints.Shade, Arc(new(4.1f * side, -4.4f), new(5.2f * side, 6.5f), 112, 24), 1.2f * side, 0.04f, 0.3f, 0.7f);
            page.AddTufts(1, paints.Shade, Arc(new(11.4f * side, -6.2f), new(5.5f * side, 5.8f), 116, 30), 1.2f * side, 0.3f, 0.7f);
            page.AddTufts(1, paints.Shade, Arc(new(18 * side, -8), new(6 * side, 6), 110, 60), 1.2f * side, 0.2f);
            foreach (var (i, end) in new[] { 3.6f, 1.4f, -0.8f }.Index())
                page.Part("Whisker", new(3.4f * side, 0.4f - 0.9f * i, 0)).Shown(Bar(1, 3))
                    .Draw(2, paints.Moon, Ink.Stroke(Curve(new(0, 0, 0.2f), new(3 * side, 0.5f * end, 0.16f), new(9 * side, end, 0.02f))));
        }

        page.Draw(1, paints.Shade, Box(-30, 30, -14, -7));
        var tent = page.Part("Tent", new(0, 1.7f, 0)).Ticks(wakes, 0.18f, 1, new(0, 0, 180), Ease.OutCubic);
        tent.Draw(3, paints.Pink, Blob(1, (-2, -1.3f), (0, -1.36f), (2, -1.3f), (1.1f, 0.3f), (0, 1.7f), (-1.1f, 0.3f)));
        tent.Shown(0, wakes).Draw(4, paints.Page, "-0.62,-1.5 0.62,-1.5 0,0.8");
        AddMoonEye(page, 2, new(-2.9f, 5.8f, 0), 4.4f, wakes);
        AddClosedEye(page, 2, new(2.9f, 5.8f, 0), 4.2f);
        AddKitten(page, 1, new(4.1f, 2), -1, Sits);
    }

    // Two boats sail on a dark sea, and the moon sets between them. The sails turn out to be ears. In a wide window, a lighthouse turns out to be the tail.
    private void PrickTheEars()
    {
        var (page, pricks) = (Page(2, FarPage), Bar(2, 2));
        Sail(page.Shown(0, pricks));
        var cat = page.Shown(pricks);
        Vector3 tip = new(1.1f, 7.2f, 0), middle = new(0.1f, 1.4f, 0);
        Vector3[] edge = [new(-4.2f, -1, 0), .. Curve(new(-3.2f, 1, 0), new(-1.2f, 3.8f, 0), tip), .. Curve(tip, new(2, 4, 0), new(2.3f, 1, 0),
            new(2.4f, -3, 0))];
        foreach (var side in Pages.Sides)
        {
            var ear = cat.Part("Root", new(3.6f * side, 2.6f, 0)).Part("Turns", default)
                .Answers(Turns(side), turn => (turn.turn, turn.release) = (new(0, 0, -7 * side), 0.9f));
            ear.Draw(1, paints.Fur, Side(edge));
            ear.Draw(2, paints.Pink, Side([.. edge.Select(corner => middle + (corner - middle) * 0.66f)]));

            string Side(Vector3[] shape) => Ink.Shape([.. shape.Select(corner => Mirrored(corner, side))]);
        }

        var face = cat.Part("Face", default).Rises(pricks, new(0, -2, 0), 0.16f, Ease.OutCubic);
        var cheek = Curve(new(24, -8.6f, 0), new(17, -7.6f, 0), new(11.6f, -4.4f, 0), new(8, -0.4f, 0), new(5.6f, 2.4f, 0), new(2.6f, 3.8f, 0),
            new(0, 4, 0));
        face.Draw(4, paints.Fur, Ink.Shape(Twofold([new(0, -18, 0), new(24, -18, 0), .. cheek])));
        foreach (var side in Pages.Sides)
            face.AddTufts(4, paints.Fur, [.. cheek.Reverse().Select(corner => Mirrored(corner, side))], 1.5f * side, 0.26f, 0.46f, 0.62f);
        face.AddMarks(5, paints.Coat, (0, 2, 0));
        AddStars(page, 5, (4.6f, -3.4f, 0.3f), (-4.7f, -5.6f, 0.24f), (-8, -5, 0.2f), (9, -7, 0.3f));
        AddMoonEye(face, 6, new(-2.9f, 0.9f, 0), 3.4f, 0);
        AddClosedEye(face, 6, new(2.9f, 0.9f, 0), 3.4f);
        AddKitten(cat, 2, new(0, 3.9f), 0.9f, Walks);
        var tail = Curve(new(15, -10, 3), new(14.6f, -4, 2.8f), new(13, 0, 2.6f), new(12.6f, 4, 2.4f), new(13.8f, 7, 2.2f));
        cat.Draw(3, paints.Fur, Ink.Stroke(tail));
        foreach (var side in Pages.Sides) cat.AddTufts(3, paints.Fur, CrystalFur.Beside(tail, side), 1.2f * side, 0.4f + 0.12f * side);
        AddTip(cat, 4, tail);
    }

    // A river with shaggy banks rises from its bed, and is a tail. With the next bar, it changes sides.
    private void RaiseTheRiver()
    {
        var (page, rises) = (Page(3), Bar(3, 2));
        page.Draw(0, paints.Shade, Ink.Shape([new(-30, 30, 0), new(-30, 4, 0), .. Curve(new(-20, 5, 0), new(-9, 3.4f, 0), new(-4, 4.6f, 0), new(1, 3.8f, 0),
            new(6, 5, 0), new(14, 3.6f, 0), new(22, 5, 0)), new(30, 5, 0), new(30, 30, 0)]));
        AddFirs(page, 1, (9, 3, 1.6f), (-9, 2.6f, 1.4f), (13, 2.4f, 1.1f), (-14, 3, 1.7f));
        var river = page.Shown(0, rises);
        AddFirs(river, 1, (-4.3f, 3.6f, 1.5f), (-3.1f, 3.2f, 1.1f), (4.3f, 3.5f, 1.2f));
        Vector3[][] banks =
        [
            Curve(new(-4, -13, 0), new(-2.4f, -9, 0), new(-5, -5.6f, 0), new(-1.8f, -2, 0), new(-2.2f, 0.6f, 0), new(-2, 1.6f, 0)),
            Curve(new(0.4f, 1.6f, 0), new(0.6f, 0.4f, 0), new(3.4f, -2, 0), new(2, -5.6f, 0), new(6.4f, -9, 0), new(6, -13, 0)),
        ];
        river.Draw(2, paints.Fur, Ink.Shape([.. banks[0], .. banks[1]]));
        river.AddTufts(2, paints.Fur, banks[0], 1.2f, 0.42f);
        river.AddTufts(2, paints.Fur, [.. banks[1].Reverse()], -1.2f, 0.24f, 0.64f);
        var source = Curve(new(-0.6f, -0.6f, 2.2f), new(-0.9f, 1.6f, 2.5f), new(-0.2f, 3.6f, 2.4f), new(2.6f, 4.6f, 2));
        river.Draw(2, paints.Fur, Ink.Stroke(source));
        AddTip(river, 3, source);
        AddStars(river, 3, (2.8f, -8.6f, 0.34f), (-2.6f, -5.4f, 0.26f), (2.2f, -1.2f, 0.22f));
        var body = page.Part("Body", default).Scales(new(-1, 1, 1), Bar(3, 3));
        // A wide window also shows the haunch of the cat, which is a dark hill at first.
        body.Draw(1, paints.Fur, Oval(16.8f, -11, 22, 19));
        body.AddTufts(1, paints.Fur, Arc(new(16.8f, -11), new(11, 9.5f), 170, 60), 1.5f, 0.3f, 0.6f, 0.86f);
        var tail = body.Shown(rises).Part("Tail", new(0, -10, 0));
        foreach (var side in Pages.Sides)
            tail = tail.Part("Lashes", default).Answers(Turns(side), lash => (lash.turn, lash.release) = (new(0, 0, -5 * side), 0.8f));
        var spine = Curve(new(1.6f, -3, 5), new(1.5f, 1.6f, 4.6f), new(-0.4f, 6, 4.1f), new(-2.5f, 10, 3.8f), new(-2.7f, 13.4f, 3.6f), new(-1.7f, 16, 3.5f),
            new(0.6f, 17.2f, 3.4f), new(2.9f, 16, 3.3f), new(3.6f, 13.6f, 3.2f));
        tail.Draw(2, paints.Fur, Ink.Stroke(spine));
        tail.AddTufts(2, paints.Fur, CrystalFur.Beside(spine, 1), 1.5f, 0.21f, 0.57f);
        tail.AddTufts(2, paints.Fur, CrystalFur.Beside(spine, -1), -1.5f, 0.11f);
        AddTip(tail, 3, spine);
        AddStars(tail, 3, (2.6f, 1.6f, 0.34f), (-3.2f, 10.4f, 0.3f));
        tail.AddMarks(3, paints.Coat, (-2, 13.8f, -20));
        AddKitten(river, 3, new(3.4f, 0.2f), 1.3f, LooksAway);
        AddKitten(body.Shown(rises), 3, new(3, 0.3f), -1, Leaps);
    }

    // Snow falls from a dark cloud. The cloud is a paw, which shows its claws and scratches the page, and the night shows through. In a wide window, both paws
    // do so.
    private void ScratchTheSky()
    {
        var (page, claws, scratches) = (Page(4), Bar(4, 2), Bar(4, 3));
        AddLand(page, 0, (-18, -1.4f), (-9, -2.8f), (0, -1.2f), (9, -2.6f), (18, -1));
        AddFirs(page.Shown(0, scratches), 1, (4.6f, -2.2f, 0.55f), (-12, -2.6f, 0.6f), (-15.6f, -2, 0.9f), (8.4f, -2.8f, 0.7f), (15.4f, -1.8f, 0.7f));
        var snow = page.Shown(0, claws);
        foreach (var (x, y) in new[] { (-4.9f, 1.3f), (-3.2f, 0.3f), (-0.1f, 0), (2.9f, 0.6f), (4.8f, 1.2f), (-6.8f, 0.1f), (-8.6f, 1.8f), (-11, 0.4f),
            (-14, 1.9f), (-16.4f, 0.6f), (6.9f, 0.2f), (9, 1.6f), (12, 0.7f), (14.6f, 2), (16.6f, 0.6f) })
            snow.Draw(2, paints.Shade, Oval(x, y, 0.5f, 0.5f));
        AddCloud(page.Sized(0.8f, new(-12, 5, 0)));
        foreach (var x in new[] { 0, 12.4f })
        {
            AddCloud(page.Shown(0, claws).Part("Cloud", new(x, 5.8f, 0)));
            AddScratches(page.Part("Scratches", new(x, 0, 0)), scratches);
            AddPaw(page.Shown(claws).Part("Place", new(x, 4.2f, 0)).Steps(new(0, 3, 0), scratches)
                .Floats(scratches - 0.1, 0.1f, 2, new(0, -9, 0)));
        }

        AddKitten(page.Shown(0, claws), 4, new(-3.9f, -2.3f), 1, LooksAway);
        AddKitten(page.Shown(claws, scratches), 4, new(-3.4f, -2.5f), -1, Walks);
        AddKitten(page.Shown(scratches), 4, new(0, 7), 1.1f, Sits);
    }

    private void AddScratches(SceneObject page, double time)
    {
        foreach (var (i, (x, y, length)) in new[] { (-3.9f, 3.2f, 8f), (-1f, 1.9f, 9.4f), (2.1f, 1.9f, 8.6f), (4.9f, 3.2f, 7) }.Index())
        {
            var scratch = page.Part("Scratch", new(x, y, 0)).Flows(time + 0.02 * i, 0.14f, isUpwards: true, Ease.OutQuad);
            scratch.Draw(2, paints.Fur, Ink.Stroke(Curve(new(-0.1f, 0, 0.1f), new(0, -0.25f * length, 1.7f), new(0, -0.6f * length, 1.2f),
                new(0.3f, -length, 0.02f))));
            AddStars(scratch, 3, (0, -0.36f * length, 0.26f), (-0.1f, -0.6f * length, 0.2f));
        }
    }

    // A cypress stands before a moon wider than an upright screen. Two lids close around them, and the tree is the pupil of an eye.
    private void LookThroughTheTree()
    {
        // Half the width of the eye, and the height of its upper lid above the middle.
        const float half = 7.6f, high = 5.4f;
        var closes = Bar(5, 3);
        var page = Page(5);
        AddStars(page, 0, (-11, 7, 0.3f), (12, 8, 0.24f), (15, 1, 0.3f), (-14.6f, 0, 0.24f), (-4.8f, 9.4f, 0.2f));
        var eye = page.Part("Eye", new(0, 2.4f, 0));
        eye.Draw(1, paints.Moon, Oval(0, 0, 16, 16));
        // A wide window also shows the other eye, which looks like a second moon.
        AddClosedEye(eye, 4, new(13.4f, 0, 0), 7);
        var tree = eye.Shown(0, closes);
        tree.Draw(2, paints.Shade, Oval(-4, 3.6f, 2, 1.8f));
        tree.Draw(2, paints.Shade, Oval(4.2f, -1.6f, 1.5f, 1.3f));
        tree.Draw(2, paints.Shade, Oval(3.4f, 5, 1, 0.9f));
        var hill = Curve(new(-30, -9, 0), new(-14, -7.4f, 0), new(-5, -5.2f, 0), new(0, -4.6f, 0), new(6, -5.4f, 0), new(15, -8, 0), new(30, -9, 0));
        tree.Draw(4, paints.Fur, Ink.Shape([.. hill, new(30, -30, 0), new(-30, -30, 0)]));
        tree.AddTufts(4, paints.Fur, hill, 1.1f, 0.2f, 0.39f, 0.57f, 0.75f);
        tree.Draw(3, paints.Fur, Box(-0.3f, 0.3f, -6, -3));
        var crown = tree.Part("Crown", new(0, -3.8f, 0)).Scales(new(0.72f, 1.08f, 1), Bar(5, 2));
        foreach (var side in Pages.Sides)
            crown = crown.Part("Leans", default).Answers(Turns(side), lean => (lean.turn, lean.release) = (new(0, 0, -5 * side), 0.9f));
        crown.Draw(3, paints.Fur, Ink.Shape(Twofold([.. Curve(new(0, -0.2f, 0), new(1.6f, 0.4f, 0), new(2.3f, 2.6f, 0), new(1.7f, 6, 0), new(0, 10.4f, 0))])));
        var shut = eye.Shown(closes);
        var pupil = Watch(shut, 0.8f);
        pupil.Draw(2, paints.Fur, Lens(3.6f, 10));
        shut.AddMarks(5, paints.Coat, (-3.6f, 6, 24), (0, 6.9f, 0), (3.6f, 6, -24));
        AddKitten(tree, 5, new(0, -2.6f), 1, LooksAway);
        AddKitten(pupil, 5, new(0, -2.6f), 1, Sits);
        foreach (var side in Pages.Sides)
            shut.Part("Lid", default).Rises(closes, new(0, 5 * side, 0), 0.16f, Ease.OutCubic)
                .Draw(3, paints.Fur, Ink.Shape([new(-30, 30 * side, 0), new(-30, 0, 0), .. Enumerable.Range(0, 61).Select(static i => i / 30f - 1)
                    .Select(share => new Vector3(half * share, high * side * (1 - share * share), 0)), new(30, 0, 0), new(30, 30 * side, 0)]));
    }
}
