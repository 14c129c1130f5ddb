using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases. Each one begins as a landscape at night, and a part of it turns out to be the cat at the start of a bar.
internal sealed partial class CrystalCourse
{
    // Distance of the pages on which long legs make the camera step back far.
    private const float FarPage = 110;

    // Distance of the last page. The end of the path lies before it, at the bell of the cat.
    private const float LastPage = 92;

    private const string Star = "0,1 0.2,0.2 1,0 0.2,-0.2 0,-1 -0.2,-0.2 -1,0 -0.2,0.2";

    private static readonly string ShootingStar = Ink.Shape(Enumerable.Range(0, 10)
        .Select(static i => (i % 2 == 0 ? 1 : 0.45f) * new Vector2(MathF.Sin(MathF.PI * i / 5), MathF.Cos(MathF.PI * i / 5))));

    // The places of the eyes on the head, and the outline of the head.
    private static readonly Vector3 MoonPlace = new(-2.5f, 0.4f, 0), SunPlace = new(2.5f, 0.4f, 0), Ear = new(4.9f, 5.6f, 0);
    private static readonly Vector3[] Head = Twofold([.. Curve(new(0, -4.7f, 0), new(2.6f, -4.3f, 0), new(4.6f, -2.7f, 0), new(5.2f, -0.4f, 0),
        new(5, 2, 0), Ear), .. Curve(Ear, new(3.4f, 4.2f, 0), new(2, 3.3f, 0), new(0, 3, 0))]);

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
    }

    // Two mountains with snow on them prick up, and the moon between them falls into the face below.
    private void PrickTheEars()
    {
        var (page, pricks) = (Page(2, FarPage), Bar(2, 2));
        page.Shown(0, pricks).Draw(0, paints.Moon, Oval(0.2f, 7, 4.4f, 4.4f));
        Vector3 tip = new(1.1f, 7.2f, 0), middle = new(0.1f, 1.4f, 0);
        Vector3[] edge = [new(-4.2f, -1, 0), .. Curve(new(-3.2f, 1, 0), new(-1.2f, 3.8f, 0), tip), .. Curve(tip, new(2, 4, 0), new(2.3f, 1, 0),
            new(2.4f, -3, 0))];
        foreach (var side in Pages.Sides)
        {
            var ear = page.Part("Root", new(3.6f * side, 2.6f, 0)).Part("Turns", default)
                .Answers(Turns(side), turn => (turn.turn, turn.release) = (new(0, 0, -7 * side), 0.9f));
            var mountain = ear.Shown(0, pricks);
            var height = side < 0 ? 0.94f : 0.7f;
            Vector3[] slope = [new(-6.4f, -3, 0), new(-3.1f, 1.9f, 0), new(-2.3f, 2.3f, 0), new(0, 7, 0), new(1.2f, 5, 0), new(2, 4.4f, 0), new(3.6f, 1.4f, 0),
                new(6.6f, -3, 0)];
            Vector3[] snow = [new(0, 7, 0), new(1.2f, 5, 0), new(2, 4.4f, 0), new(1.4f, 3.5f, 0), new(0.7f, 4.3f, 0), new(0.1f, 2.9f, 0), new(-0.6f, 4.1f, 0),
                new(-1.8f, 3.3f, 0)];
            mountain.Draw(1 + (side + 1) / 2, paints.Fur, Side(slope, height));
            mountain.Draw(3, paints.Pink, Side(snow, height));
            var pricked = ear.Shown(pricks);
            pricked.Draw(1, paints.Fur, Side(edge, 1));
            pricked.Draw(2, paints.Pink, Side([.. edge.Select(corner => middle + (corner - middle) * 0.66f)], 1));

            string Side(Vector3[] shape, float high) => Ink.Shape([.. shape.Select(corner => new Vector3(corner.X * side, corner.Y * high, 0))]);
        }

        AddLand(page.Shown(0, pricks), 4, paints.Shade, (-12, 3.4f), (-5, 2), (0, 3), (5, 2), (13, 3.8f));
        var face = page.Shown(pricks).Part("Face", default).Rises(pricks, new(0, -2, 0), 0.16f, Ease.OutCubic);
        face.Draw(4, paints.Fur, Ink.Shape(Twofold([new(0, -18, 0), new(24, -18, 0),
            .. Curve(new(24, -8.6f, 0), new(17, -7.6f, 0), new(11.6f, -4.4f, 0), new(8, -0.4f, 0), new(5.6f, 2.4f, 0), new(2.6f, 3.8f, 0), new(0, 4, 0))])));
        AddStars(page, 5, (-0.4f, -4.8f, 0.2f), (4.6f, -3.4f, 0.3f), (-4.7f, -5.6f, 0.24f), (3.9f, -7.8f, 0.2f), (-8, -5, 0.2f), (9, -7, 0.3f),
            (0.3f, -0.6f, 0.2f));
        AddMoonEye(face, 6, new(-2.9f, 0.9f, 0), 3.4f, 0);
        AddClosedEye(face, 6, new(2.9f, 0.9f, 0), 3.4f);
    }

    // A river in which the stars are reflected rises from its bed, and is a tail. With the next bar, it changes sides.
    private void RaiseTheRiver()
    {
        var (page, rises) = (Page(3), Bar(3, 2));
        page.Draw(0, paints.Shade, Ink.Shape([new(-30, 30, 0), new(-30, 4, 0), .. Curve(new(-20, 5, 0), new(-9, 3.4f, 0), new(-4, 4.6f, 0), new(1, 3.8f, 0),
            new(6, 5, 0), new(14, 3.6f, 0), new(22, 5, 0)), new(30, 5, 0), new(30, 30, 0)]));
        AddFirs(page, 1, (-4.3f, 3.6f, 1.5f), (-3.1f, 3.2f, 1.1f), (4.3f, 3.5f, 1.2f), (9, 3, 1.6f), (-9, 2.6f, 1.4f), (13, 2.4f, 1.1f), (-14, 3, 1.7f));
        var river = page.Shown(0, rises);
        river.Draw(2, paints.Fur, Ink.Shape([.. Curve(new(-4, -13, 0), new(-2.4f, -9, 0), new(-5, -5.6f, 0), new(-1.8f, -2, 0), new(-2.2f, 0.6f, 0),
            new(0, 2.6f, 0),
            new(0.3f, 3.7f, 0)), .. Curve(new(0.5f, 3.7f, 0), new(1.2f, 2.6f, 0), new(0.2f, 0.6f, 0), new(3.4f, -2, 0), new(2, -5.6f, 0), new(6.4f, -9, 0),
            new(6, -13, 0))]));
        AddStars(river, 3, (2.8f, -8.6f, 0.34f), (-2.6f, -5.4f, 0.26f), (2.2f, -1.2f, 0.22f), (-0.7f, 1.4f, 0.14f), (-1.4f, -9, 0.2f));
        var tail = page.Shown(rises).Part("Tail", new(0, -10, 0)).Scales(new(-1, 1, 1), Bar(3, 3));
        foreach (var side in Pages.Sides)
            tail = tail.Part("Lashes", default).Answers(Turns(side), lash => (lash.turn, lash.release) = (new(0, 0, -5 * side), 0.8f));
        var spine = Curve(new(1.6f, -3, 5), new(1.5f, 1.6f, 4.6f), new(-0.4f, 6, 4.1f), new(-2.5f, 10, 3.8f), new(-2.7f, 13.4f, 3.6f), new(-1.7f, 16, 3.5f),
            new(0.6f, 17.2f, 3.4f), new(2.9f, 16, 3.3f), new(3.6f, 13.6f, 3.2f));
        tail.Draw(2, paints.Fur, Ink.Stroke(spine));
        AddTip(tail, 3, spine);
        AddStars(tail, 3, (2.6f, 1.6f, 0.34f), (-1.8f, 6.4f, 0.26f), (-3.2f, 10.4f, 0.3f), (-1.8f, 13.6f, 0.2f), (0, 3, 0.2f));
    }

    // A cloud from which snow falls shows its claws and is a paw. It scratches the page, and the night shows through.
    private void ScratchTheSky()
    {
        var (page, claws, scratches) = (Page(4), Bar(4, 2), Bar(4, 3));
        AddLand(page, 0, paints.Shade, (-18, -1.4f), (-9, -2.8f), (0, -1.2f), (9, -2.6f), (18, -1));
        AddFirs(page, 1, (-4.9f, -2.4f, 0.6f), (-4, -2.2f, 0.45f), (4.6f, -2.2f, 0.55f), (-8.6f, -3, 0.8f), (-12, -2.6f, 0.6f), (-15.6f, -2, 0.9f),
            (8.4f, -2.8f, 0.7f), (11, -2.5f, 0.9f), (15.4f, -1.8f, 0.7f));
        foreach (var (i, length) in new[] { 14f, 17, 16.4f, 13 }.Index())
        {
            var x = 2.9f * i - 4.2f;
            var scratch = page.Part("Scratch", new(x, 9.6f - 0.5f * i, 0), new(0, 0, -6)).Flows(scratches + 0.02 * i, 0.14f, isUpwards: true, Ease.OutQuad);
            scratch.Draw(2, paints.Fur, Ink.Stroke(Curve(new(0, 0, 0.1f), new(-0.3f, -0.25f * length, 1.7f), new(-0.2f, -0.6f * length, 1.4f),
                new(0.2f, -length, 0.02f))));
            AddStars(scratch, 3, (-0.2f, -0.2f * length, 0.26f), (-0.4f, -0.5f * length, 0.2f));
        }

        var snow = page.Shown(0, claws);
        foreach (var (x, y) in new[] { (-4.9f, 1.3f), (-3.2f, 0.3f), (-0.1f, 0), (2.9f, 0.6f), (4.8f, 1.2f), (-6.8f, 0.1f), (-8.6f, 1.8f), (-11, 0.4f),
            (-14, 1.9f), (-16.4f, 0.6f), (6.9f, 0.2f), (9, 1.6f), (12, 0.7f), (14.6f, 2), (16.6f, 0.6f) })
            snow.Draw(2, paints.Shade, Oval(x, y, 0.5f, 0.5f));
        var paw = page.Part("Paw", new(0, 4.6f, 0)).Leaves(scratches, new(-2, -42, 0), 0.2f)
            .Part("Pats", default).Answers(Taps(4), static pat => (pat.move, pat.release) = (new(0, -0.9f, 0), 0.4f));
        var cloud = paw.Shown(0, claws);
        cloud.Draw(4, paints.Fur, Box(-30, 30, 1.7f, 30));
        foreach (var (x, y) in new[] { (-17f, 2.6f), (-13.4f, 1.4f), (-10, 2.4f), (-7, 1.2f), (7, 1.6f), (10.4f, 2.4f), (13.6f, 1.2f), (17, 2.4f) })
            cloud.Draw(4, paints.Fur, Oval(x, y, 4.4f, 5));
        paw.Draw(4, paints.Fur, "-4.9,1 4.9,1 4.4,20 -4.4,20");
        foreach (var (x, y, turn) in new[] { (-3.7f, 0.9f, -8f), (-1.3f, -0.4f, -3f), (1.3f, -0.4f, 3f), (3.7f, 0.9f, 8f) })
        {
            var toe = paw.Part("Toe", new(x, y, 0), new(0, 0, turn));
            toe.Shown(0, claws).Draw(4, paints.Fur, Oval(0, 0, 3.3f, 6));
            toe.Shown(claws).Draw(4, paints.Fur, Oval(0, -0.8f, 2.64f, 4.8f));
            toe.Shown(claws).Draw(3, paints.Moon, Ink.Shape([.. Curve(new(-0.8f, -2, 0), new(-0.6f, -3.6f, 0), new(0.6f, -5.4f, 0)),
                .. Curve(new(0.6f, -5.4f, 0), new(0.7f, -3.8f, 0), new(0.8f, -2, 0))]));
        }

        paw.Draw(4, paints.Fur, Oval(0, 0.6f, 9.7f, 4.4f));
        AddStars(paw, 5, (-4, 2.2f, 0.3f), (1.6f, 3.4f, 0.24f), (4.2f, 4.6f, 0.3f), (-1.6f, 4.8f, 0.2f), (-1.2f, 0.4f, 0.2f), (4.2f, 0.8f, 0.18f));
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
        var tree = eye.Shown(0, closes);
        tree.Draw(2, paints.Shade, Oval(-4, 3.6f, 2, 1.8f));
        tree.Draw(2, paints.Shade, Oval(4.2f, -1.6f, 1.5f, 1.3f));
        tree.Draw(2, paints.Shade, Oval(3.4f, 5, 1, 0.9f));
        tree.Draw(4, paints.Fur, Ink.Shape([.. Curve(new(-30, -9, 0), new(-14, -7.4f, 0), new(-5, -5.2f, 0), new(0, -4.6f, 0), new(6, -5.4f, 0), new(15, -8, 0),
            new(30, -9, 0)), new(30, -30, 0), new(-30, -30, 0)]));
        tree.Draw(3, paints.Fur, Box(-0.3f, 0.3f, -6, -3));
        var crown = tree.Part("Crown", new(0, -3.8f, 0)).Scales(new(0.72f, 1.08f, 1), Bar(5, 2));
        foreach (var side in Pages.Sides)
            crown = crown.Part("Leans", default).Answers(Turns(side), lean => (lean.turn, lean.release) = (new(0, 0, -5 * side), 0.9f));
        crown.Draw(3, paints.Fur, Ink.Shape(Twofold([.. Curve(new(0, -0.2f, 0), new(1.6f, 0.4f, 0), new(2.3f, 2.6f, 0), new(1.7f, 6, 0), new(0, 10.4f, 0))])));
        var shut = eye.Shown(closes);
        Watch(shut, 0.8f).Draw(2, paints.Fur, Lens(3.6f, 10));
        // A wide window also shows the other eye.
        AddClosedEye(shut, 4, new(13.4f, 0, 0), 7);
        foreach (var side in Pages.Sides)
            shut.Part("Lid", default).Rises(closes, new(0, 5 * side, 0), 0.16f, Ease.OutCubic)
                .Draw(3, paints.Fur, Ink.Shape([new(-30, 30 * side, 0), new(-30, 0, 0), .. Enumerable.Range(0, 61).Select(static i => i / 30f - 1)
                    .Select(share => new Vector3(half * share, high * side * (1 - share * share), 0)), new(30, 0, 0), new(30, 30 * side, 0)]));
    }

    // A cave with a hill before its entrance. Its stalactites turn white, and the cave bites.
    private void BiteWithTheCave()
    {
        var (page, bites) = (Page(6), Bar(6, 3));
        page.Shown(0, bites).Draw(0, paints.Moon, Oval(1.6f, 4, 3, 3));
        page.Part("Hill", default).Steps(new(0, 1, 0), Bar(6, 2)).Draw(1, paints.Pink, Oval(0, -9, 15, 15.6f));
        foreach (var isUpper in new[] { true, false })
        {
            var jaw = page.Part("Jaw", new(0, isUpper ? 8 : -8.4f, 0), new(0, 0, isUpper ? 0 : 180)).Steps(new(0, -1.9f, 0), bites);
            jaw.Draw(4, paints.Fur, Ink.Shape([new(-24, 14, 0), new(-24, -9, 0), .. Enumerable.Range(-18, 37).Select(static x => new Vector3(x, Gum(x), 0)),
                new(24, -9, 0), new(24, 14, 0)]));
            foreach (var side in Pages.Sides)
            {
                AddTooth(jaw, side * 3.8f, 1.5f, isUpper ? 6.8f : 4.6f);
                AddTooth(jaw, side * 0.8f, 0.7f, isUpper ? 2.4f : 1.4f);
                foreach (var (x, length) in new[] { (7.4f, 3.4f), (10.4f, 2.8f), (13, 2) }) AddTooth(jaw, side * x, 1.3f, length);
            }
        }

        void AddTooth(SceneObject jaw, float x, float half, float length)
        {
            var tooth = jaw.Part("Tooth", new(x, Gum(x), 0));
            var outline = Ink.Shape([new(-half, 1, 0), .. Curve(new(-half, 0.3f, 0), new(-0.8f * half, -0.4f * length, 0), new(0, -length, 0),
                new(0.8f * half, -0.4f * length, 0), new(half, 0.3f, 0)), new(half, 1, 0)]);
            tooth.Shown(0, bites).Draw(2, paints.Fur, outline);
            tooth.Shown(bites).Draw(3, paints.Moon, outline);
        }

        // Returns the height of the gums, which bend towards the corners of the mouth.
        static float Gum(float x) => 0.6f - 0.028f * x * x;
    }

    // A wooded mountain bristles, and then stands up. It is the cat, which arches its back above the path.
    private void ArchTheMountain()
    {
        var (page, bristles, arches) = (Page(7), Bar(7, 2), Bar(7, 3));
        AddLand(page, 0, paints.Shade, (-18, 2), (-11, 5), (-6, 3), (2, 5), (8, 2.4f), (14, 5), (22, 2));
        Vector3[] back = [new(-4.7f, 1, 0), new(-3.2f, 4.6f, 0), new(-0.6f, 6.4f, 0), new(2, 5, 0), new(3.6f, 2, 0)];
        var (mountain, cat) = (page.Shown(0, arches), page.Shown(arches));
        mountain.Draw(2, paints.Fur, Ink.Shape([new(-30, -20, 0), .. Curve([new(-30, -9, 0), new(-16, -7, 0), new(-9, -4, 0), .. back, new(8, -4, 0),
            new(16, -7.4f, 0), new(30, -9, 0)]), new(30, -20, 0)]));
        cat.Draw(2, paints.Fur, Ink.Shape([.. Curve([new(-4.7f, -7.6f, 0), new(-4.6f, -5, 0), new(-5.2f, -2, 0), .. back, new(4.4f, -1.6f, 0),
            new(4.4f, -5, 0), new(4.3f, -7.6f, 0)]),
            .. Curve(new(2.4f, -7.6f, 0), new(2.5f, -5.4f, 0), new(2.2f, -2, 0), new(1, 0.6f, 0), new(-0.6f, 1.4f, 0), new(-2.2f, 0.2f, 0), new(-3, -2.6f, 0),
            new(-3, -5.4f, 0), new(-2.9f, -7.6f, 0))]));
        foreach (var x in new[] { -3.5f, 3.6f }) cat.Draw(2, paints.Fur, Oval(x, -7.1f, 2.7f, 1.7f));
        cat.Draw(2, paints.Fur, Oval(-3.5f, 2.4f, 2.4f, 4));
        var slopes = Curve([new(-9, -4, 0), .. back, new(8, -4, 0)]);
        for (var i = 5; i < slopes.Length - 5; i += 8)
            mountain.Part("Tree", slopes[i]).Scales(new(1.1f, 1.7f, 1), bristles).Draw(1, paints.Fur, "-0.5,-1 0.5,-1 0,1.2");
        var ridge = Curve(back);
        for (var i = 14; i < ridge.Length - 6; i += 8)
        {
            var along = ridge[i + 1] - ridge[i - 1];
            cat.DrawAt(1, paints.Fur, "-0.5,-0.5 0.5,-0.5 0,1.4", new(ridge[i].X, ridge[i].Y), 1, MathF.Atan2(along.Y, along.X) / Maths.Radians);
        }

        var tail = Curve(new(-3.6f, -0.6f, 2.2f), new(-4.6f, 2.4f, 1.8f), new(-4.3f, 5.6f, 1.5f), new(-4.7f, 8.6f, 1.3f));
        cat.Draw(2, paints.Fur, Ink.Stroke(tail));
        AddTip(cat, 3, tail);
        AddStars(page, 3, (-1.4f, 3.8f, 0.3f), (0.6f, 4.6f, 0.2f), (-3.9f, -1.4f, 0.24f), (-4, -5, 0.2f), (3.4f, -4.4f, 0.24f));
        AddHead(cat.Part("Head", new(2.9f, 1, 0)).Sized(0.46f, default, -6), 4, paints.Shade);
    }

    // Shooting stars cross the sky. They become the whiskers beside a nose.
    private void ShootTheWhiskers()
    {
        var (page, sniffs) = (Page(8), Bar(8, 3));
        AddStars(page, 0, (-3.9f, 8.8f, 0.24f), (0.2f, 9.2f, 0.2f), (4.4f, 7.6f, 0.3f), (8, 9, 0.2f), (-9, 8, 0.3f), (14, 7.6f, 0.24f), (-15, 6, 0.2f));
        page.Draw(1, paints.Shade, Ink.Shape(Twofold([new(0, -14, 0), new(24, -14, 0), new(24, -9, 0),
            .. Curve(new(16, -8, 0), new(9, -4.8f, 0), new(5, -1.8f, 0), new(2, -0.7f, 0), new(0, -0.6f, 0))])));
        var shower = page.Shown(0, sniffs).Steps(new(-0.8f, -0.5f, 0), Bar(8, 2));
        foreach (var (x, y, size) in new[] { (-3.5f, 5.4f, 1.1f), (0.2f, 2, 1.3f), (1.9f, 5.7f, 0.8f), (-4.1f, 1.3f, 0.7f), (4.1f, 1.5f, 0.75f),
            (8.6f, 4, 1.2f), (-10, 4.4f, 0.9f), (-13.4f, -1, 1.2f), (13, -0.4f, 0.8f) })
        {
            var star = shower.Sized(size, new(x, y, 0));
            star.Draw(3, paints.Moon, Ink.Stroke(Curve(new(0, 0, 0.8f), new(2.6f, 1.5f, 0.5f), new(6.4f, 4.2f, 0.02f))));
            star.DrawAt(3, paints.Moon, ShootingStar, default, 1, 12);
        }

        foreach (var side in Pages.Sides)
            foreach (var (i, end) in new[] { 5f, 0.6f, -3.4f }.Index())
            {
                var whisker = page.Shown(sniffs).Part("Whisker", new((1.9f + 0.3f * i) * side, 4.4f - 1.3f * i, 0))
                    .Answers(Taps(8), twitch => (twitch.turn, twitch.release) = (new(0, 0, 5 * side), 0.6f + 0.1f * i));
                whisker.Draw(3, paints.Moon, Ink.Stroke(Curve(new(0, 0, 0.5f), new(1.6f * side, 0.2f * end, 0.44f), new(5 * side, 0.55f * end, 0.3f),
                    new(13 * side, end, 0.03f))));
                whisker.Draw(4, paints.Moon, Oval(0, 0, 0.6f, 0.6f));
            }

        var face = page.Shown(sniffs);
        face.Part("Nose", default).Answers(Taps(8), static sniff => (sniff.move, sniff.release) = (new(0, 0.6f, 0), 0.45f)).Draw(5, paints.Pink,
            Blob(1, (-2.6f, 7.6f), (0, 8), (2.6f, 7.6f), (2.7f, 6.6f), (1, 4.9f), (0, 4.4f), (-1, 4.9f), (-2.7f, 6.6f)));
        face.Draw(4, paints.Moon, Box(-0.14f, 0.14f, 1.2f, 5));
        foreach (var side in Pages.Sides)
            face.Draw(4, paints.Moon, Ink.Stroke(Curve(new(0, 1.3f, 0.28f), new(1.2f * side, 0.5f, 0.34f), new(2.6f * side, 0.5f, 0.3f),
                new(3.7f * side, 1.5f, 0.05f))));
    }

    // Two trees stand beside the path, with the moon between them. A head comes down, and they are legs.
    private void StandAmongTheTrees()
    {
        var (page, looks) = (Page(9), Bar(9, 3));
        foreach (var (x, width) in new[] { (-14.6f, 1.6f), (-10.4f, 2.2f), (-1.4f, 0.9f), (1.9f, 0.7f), (9.8f, 1.8f), (13.4f, 2.4f), (16.6f, 1.4f) })
            page.Draw(0, paints.Shade, Box(x - width / 2, x + width / 2, -4.6f, 20));
        AddLand(page, 1, paints.Shade, (-18, -4.6f), (-6, -4), (4, -4.8f), (18, -4));
        foreach (var side in Pages.Sides)
        {
            page.Draw(2, paints.Fur, Ink.Shape([.. Curve(new(2.5f * side, 12, 0), new(2.8f * side, 4, 0), new(2.8f * side, -2, 0), new(2.5f * side, -5, 0),
                new(2 * side, -6.6f, 0), new(2.4f * side, -7.3f, 0)), .. Curve(new(5 * side, -7.3f, 0), new(5.3f * side, -6.6f, 0),
                new(4.9f * side, -4.6f, 0), new(4.7f * side, -1, 0), new(4.8f * side, 5, 0), new(5.4f * side, 12, 0))]));
            foreach (var x in new[] { 3.1f, 4.2f })
                page.Shown(looks).Draw(3, paints.Shade, Ink.Stroke(new(x * side, -7.4f, 0.24f), new(x * side, -6, 0.04f)));
        }

        AddStars(page, 3, (-4.4f, 1.2f, 0.26f), (4.4f, 3.6f, 0.24f), (-3.7f, -2, 0.24f), (3.9f, -4, 0.2f), (4, 7.9f, 0.2f), (-1.4f, 9.2f, 0.26f));
        // The moon stands where the open eye appears.
        page.Shown(0, looks).Draw(1, paints.Moon, Oval(-1.85f, 2.7f, 2.5f, 2.5f));
        var crowns = page.Shown(0, looks);
        foreach (var (x, y) in new[] { (-7f, 8f), (-4.6f, 6.6f), (-1.7f, 7.4f), (1.4f, 7.7f), (4.2f, 6.4f), (7, 7.8f) })
            crowns.Draw(2, paints.Fur, Oval(x, y, 4.4f, 4));
        crowns.Draw(2, paints.Fur, Box(-8, 8, 8, 20));
        page.Shown(looks).Draw(2, paints.Fur, Ink.Shape([new(-5.6f, 20, 0), .. Curve(new(-4.9f, 7.4f, 0), new(-3, 7, 0), new(0, 6.7f, 0), new(3, 7, 0),
            new(4.9f, 7.4f, 0)), new(5.6f, 20, 0)]));
        var head = page.Shown(looks).Part("Head", new(0, 2.4f, 0)).Rises(looks, new(0, 6, 0), 0.16f, Ease.OutCubic);
        AddHead(head.Sized(0.74f), 4, paints.Page);
    }

    // The whole cat sits with its back to the path. At dawn, it turns round. The line rings its bell, and the cat opens its other
    // eye, which is the sun. In the light of day, the cat closes the moon.
    private void OpenTheSun()
    {
        var (end, turns, sway) = (course.Song.End, Bar(10, 2), 2.5f * course.Beat);
        var page = Page(10, LastPage);
        page.Shown(turns).Draw(0, paints.Dawn, Box(-60, 60, -24, 24));
        page.Shown(end).Draw(1, paints.Day, Box(-60, 60, -24, 24));
        AddLand(page, 2, paints.Shade, (-18, -4.4f), (-9, -5.6f), (0, -5), (9, -5.8f), (18, -4.2f));
        AddFirs(page, 3, (-5.1f, -5.6f, 0.34f), (-5.5f, -5.8f, 0.26f), (-8, -5.7f, 0.5f), (-9, -5.9f, 0.36f), (-13, -5.2f, 0.44f), (10.6f, -5.7f, 0.46f),
            (14, -5, 0.36f), (15, -4.9f, 0.5f));
        var cat = page.Part("Cat", default);
        var tail = cat.Part("Tail", new(3, -6.6f, 0)).Sways(course.Phrase(10), sway, 6, new(0, 0, 4));
        var spine = Curve(new(-1, 0.2f, 1.8f), new(2.4f, 0.1f, 1.8f), new(4.4f, 1.8f, 1.7f), new(4.2f, 4.6f, 1.6f), new(5.2f, 7, 1.5f), new(7, 7.6f, 1.2f));
        tail.Draw(3, paints.Fur, Ink.Stroke(spine));
        AddTip(tail, 4, spine);
        cat.Draw(3, paints.Fur, Ink.Shape(Twofold([new(0, -7.8f, 0), .. Curve(new(3.2f, -7.8f, 0), new(4.4f, -7.5f, 0), new(4.9f, -6.2f, 0),
            new(4.5f, -3.6f, 0), new(3.2f, -0.6f, 0), new(2.6f, 2, 0)), new(0, 2, 0)])));
        AddStars(cat, 4, (-3, -3.6f, 0.3f), (2.9f, -4.6f, 0.24f), (-3.6f, -6.2f, 0.2f), (1.6f, -2.8f, 0.18f), (3.7f, -6.4f, 0.26f));
        foreach (var x in new[] { -2.6f, -1.5f, 1.5f, 2.6f }) cat.Shown(turns).Draw(4, paints.Moon, Ink.Stroke(new(x, -7.8f, 0.16f), new(x, -6.7f, 0.03f)));
        cat.Draw(5, paints.Ink, Ink.Stroke(Curve(new(-3.2f, -0.2f, 0.8f), new(-1.8f, -1, 0.8f), new(0, -1.3f, 0.8f), new(1.8f, -1, 0.8f),
            new(3.2f, -0.2f, 0.8f))));
        AddBell(cat.Shown(turns), end);
        var head = cat.Part("Head", new(0, 4.3f, 0)).Sways(course.Phrase(10), sway, 6, new(0, 0, 2));
        head.Draw(6, paints.Fur, Ink.Shape(Head));
        AddDipper(head.Shown(0, turns), 7);
        OpenTheEye(head.Shown(turns), end);
    }

    // Adds the bell of the cat, which rings at the time `rings`.
    private void AddBell(SceneObject cat, double rings)
    {
        var bell = cat.Part("Bell", new(-0.25f, -1.1f, 0))
            .Answers(PlayedNote.At([rings]), static ring => (ring.turn, ring.release) = (new(0, 0, 30), 1.2f));
        bell.Draw(6, paints.Sun, Oval(0, -0.9f, 1.7f, 1.7f));
        bell.Draw(7, paints.Fur, Ink.Stroke(new(0, -1.7f, 0.2f), new(0, -1, 0.2f)));
        bell.Draw(7, paints.Fur, Oval(0, -0.95f, 0.44f, 0.44f));
    }

    // Adds a face that opens the eye of the sun at the time `opens`, and then closes the eye of the moon.
    private void OpenTheEye(SceneObject face, double opens)
    {
        AddFace(face, 7);
        var shuts = opens + 2 * course.Beat;
        AddMoonEye(face.Shown(0, shuts), 7, MoonPlace, 3.4f, 0);
        AddClosedEye(face.Shown(shuts), 7, MoonPlace, 3.2f);
        AddClosedEye(face.Shown(0, opens), 7, SunPlace, 3.2f);
        var sun = face.Part("Sun", SunPlace).Grows(opens, 0.16f);
        for (var i = 0; i < 12; i++) sun.DrawAt(7, paints.Sun, "-0.36,1.5 0.36,1.5 0,2.5", default, 1, 30 * i);
        sun.Draw(8, paints.Sun, Oval(0, 0, 3.4f, 3.4f));
        sun.Draw(9, paints.Fur, Lens(1.1f, 3.1f));
    }

    // Adds the constellation on the back of the cat's head.
    private void AddDipper(SceneObject head, int layer)
    {
        Vector3[] stars = [new(-3.6f, 1.6f, 0.07f), new(-2.1f, 1.9f, 0.07f), new(-0.8f, 1, 0.07f), new(0.6f, 0.2f, 0.07f), new(0.9f, -1.7f, 0.07f),
            new(3.3f, -1.9f, 0.07f), new(3.5f, 0.3f, 0.07f)];
        for (var i = 0; i < stars.Length; i++)
        {
            var next = i < stars.Length - 1 ? stars[i + 1] : stars[3];
            head.Draw(layer, paints.Moon, Ink.Stroke(stars[i], next));
            AddStars(head, layer, (stars[i].X, stars[i].Y, 0.55f));
        }
    }

    // Adds the head of the cat, which is 10 units wide, and an edge around it.
    private void AddHead(SceneObject head, int layer, Material edge)
    {
        head.Draw(layer, edge, Ink.Shape(Widened([.. Head.Select(static corner => new Vector2(corner.X, corner.Y))], 0.3f)));
        head.Draw(layer + 1, paints.Fur, Ink.Shape(Head));
        AddFace(head, layer + 2);
        AddMoonEye(head, layer + 2, MoonPlace, 3.4f, 0);
        AddClosedEye(head, layer + 2, SunPlace, 3.2f);
    }

    // Adds all of the face but the eyes.
    private void AddFace(SceneObject head, int layer)
    {
        head.Draw(layer, paints.Pink, Blob(1, (-0.9f, -1.2f), (0, -1.05f), (0.9f, -1.2f), (0, -2.2f)));
        foreach (var side in Pages.Sides)
        {
            head.Draw(layer, paints.Pink, Ink.Shape([new Vector3(4.4f * side, 4.5f, 0), new(4.4f * side, 2.6f, 0), new(3 * side, 3.1f, 0)]));
            head.Draw(layer, paints.Moon, Ink.Stroke(Curve(new(0, -2.2f, 0.16f), new(0.5f * side, -3, 0.2f), new(1.4f * side, -3, 0.18f),
                new(2 * side, -2.4f, 0.04f))));
        }

        AddStars(head, layer, (0, 1.9f, 0.3f), (-3.9f, -2, 0.16f), (3.6f, -2.3f, 0.2f));
    }

    // Adds a moon that gets a pupil at the time `wakes`.
    private void AddMoonEye(SceneObject part, int layer, Vector3 place, float size, double wakes)
    {
        var eye = part.Part("Moon", place);
        eye.Draw(layer, paints.Moon, Oval(0, 0, size, size));
        Watch(eye.Shown(wakes), 0.12f * size).Draw(layer + 1, paints.Fur, Lens(0.34f * size, 0.92f * size));
    }

    private void AddClosedEye(SceneObject part, int layer, Vector3 place, float width) =>
        part.Part("Closed", place).Draw(layer, paints.Moon, Ink.Stroke(Curve(new(-0.5f * width, 0.12f * width, 0.02f),
            new(-0.26f * width, -0.1f * width, 0.09f * width),
            new(0, -0.17f * width, 0.11f * width), new(0.26f * width, -0.1f * width, 0.09f * width), new(0.5f * width, 0.12f * width, 0.02f))));

    // Adds a piece of land that reaches from the edge of the page below to the given points.
    private static void AddLand(SceneObject part, int layer, Material paint, params (float X, float Y)[] points) =>
        part.Draw(layer, paint, Ink.Shape([new(-30, -20, 0), new(-30, points[0].Y, 0),
            .. Curve([.. points.Select(static point => new Vector3(point.X, point.Y, 0))]), new(30, points[^1].Y, 0), new(30, -20, 0)]));

    private void AddFirs(SceneObject part, int layer, params ReadOnlySpan<(float X, float Y, float Size)> firs)
    {
        foreach (var (x, y, size) in firs) part.DrawAt(layer, paints.Fur, "-0.7,0 0.7,0 0.3,0.8 0.55,0.8 0,2.4 -0.55,0.8 -0.3,0.8", new(x, y), size, 0);
    }

    // Adds the white tip of a tail.
    private void AddTip(SceneObject tail, int layer, Vector3[] spine)
    {
        tail.Draw(layer, paints.Moon, Ink.Stroke([.. spine.Skip(spine.Length * 5 / 6).Select(static place => place with { Z = place.Z + 0.04f })]));
        tail.Draw(layer, paints.Moon, Oval(spine[^1].X, spine[^1].Y, spine[^1].Z, spine[^1].Z));
    }

    private void AddStars(SceneObject part, int layer, params ReadOnlySpan<(float X, float Y, float Size)> stars)
    {
        foreach (var (x, y, size) in stars) part.DrawAt(layer, paints.Moon, Star, new(x, y), size, 0);
    }

    // Returns a part that moves by `by` to the side to which the line turns.
    private SceneObject Watch(SceneObject eye, float by)
    {
        foreach (var side in Pages.Sides)
            eye = eye.Part("Look", default).Answers(Turns(side), look => (look.move, look.release) = (new(by * side, 0, 0), 1.4f));
        return eye;
    }

    // Returns the taps at which the line turns to the left (-1) or to the right (1).
    private IEnumerable<PlayedNote> Turns(int side) => PlayedNote.At(course.Song.Taps.Where(tap => course.Way.Heading(course.Way.LegAt(tap)).X * side > 0));

    // Returns the taps of a phrase.
    private IEnumerable<PlayedNote> Taps(int phrase) => PlayedNote.At(course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase));
}
