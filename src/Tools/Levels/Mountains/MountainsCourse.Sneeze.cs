using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The elk sneezes. Its village flies through the sky, and lands in the firs.
internal sealed partial class MountainsCourse
{
    // The flying houses: their places around the nose, and their widths.
    private static readonly (float Aside, float Up, float Width)[] Flights =
    [
        (-10.5f, 22, 6), (0, 18, 5.6f), (10.5f, 23, 5.6f), (-13, 6, 5), (13.4f, 8, 5.6f),
        (-34, 20, 10), (35, 24, 11), (-42, 2, 10), (43, 4, 10), (-58, 14, 11), (60, 16, 12), (-54, 32, 9), (56, 36, 9),
    ];

    private void Sneeze()
    {
        BlowTheVillageAway();
        WhizzAround();
        FlyThroughTheMountain();
        GoToBed();
        LightTheFirs();
    }

    // The sneeze blows the houses and the buttons out of a cloud of snow, towards the player.
    private void BlowTheVillageAway()
    {
        const float size = 1.8f;
        var (from, to) = (course.Bar(26), course.Bar(28));
        var scene = GoAhead(from, to, 38);
        var nose = new Vector3(0, 16, 0);
        scene.Part("Blast", nose + new Vector3(0, 4, 20)).Grows(from, 0.2f).Take(CutBlast());
        var neck = scene.Part("Neck", nose + new Vector3(0, 6, 2)).Part("Nods", default, new(30, 0, 8));
        var head = paints.Elk.AddHead(neck, size, ElkMood.Strained);
        paints.Elk.OpenMouth(head, 1.7f);
        foreach (var side in Pages.Sides)
        {
            var button = scene.Part("Button", nose + new Vector3(10 * side, -4 - 2 * side, -20), new(10, 20 * side, 20));
            paints.Elk.AddButton(button.Comes(from, new(-10 * side, 6, 16), 0.3f), 7);
        }

        foreach (var (aside, up, width) in Flights)
        {
            // The roofs point away from the nose, and the houses are flat, so that the player sees all windows from the front.
            var tilt = -0.5f * MathF.Atan2(aside, up) / Maths.Radians;
            var house = scene.Part("Flies", nose + new Vector3(aside, up, -5)).Comes(from, new(-aside, -up, 6), 0.3f, Ease.OutCubic)
                .Part("Drifts", default).Floats(from + 0.3, 3.5f, 1, new(0.08f * aside, 0.08f * up, -3), Ease.Linear)
                .Part("Tumbles", default, new(0, 0, tilt)).Sways(from, course.Beat, 8, new(0, 0, 12));
            house.Transform.LocalScale = new(1, 1, 0.3f);
            AddHut(house, width);
        }
    }

    // Returns an explosion out of felt that is wider than the window: a white star with many tips on an amber one.
    private SceneObject CutBlast()
    {
        var blast = new SceneObject("Blast");
        blast.Board(Ink.Shape(CutStar(1.3f, 0.5f)), new(0, 0, 2), 1, 1, 1.6f, paints.Sun);
        var star = CutStar(1, 0);
        blast.Board(Ink.Shape(star), default, 1, 1, 1.6f, paints.Flake);
        blast.Sew(Sewing.Hem(star, 1.8f, 4, -0.9f), 0.4f, paints.Path);
        return blast;

        // `turned` is the angle of the first tip as a share of the angle between two tips.
        static Vector2[] CutStar(float size, float turned)
        {
            const int tips = 16;
            return [.. Enumerable.Range(0, 2 * tips).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (i / 2f + turned) / tips);
                return size * new Vector2(46 * cos, 32 * sin) * (i % 2 == 0 ? 0.86f + 0.14f * (i / 2 % 2) : 0.56f);
            })];
        }
    }

    // The air leaves the elk like a balloon. Its thread draws a loop in the sky.
    private void WhizzAround()
    {
        const int stitches = 44;
        const float seconds = 0.9f;
        var (from, to) = (course.Bar(28), course.Bar(30));
        var scene = GoAhead(from, to, 50);
        for (var i = 0; i < stitches; i++)
        {
            var (start, end) = (OnTheLoop(i / (float)stitches), OnTheLoop((i + 0.66f) / stitches));
            scene.Part("Stitch", start).Grows(from + seconds * i / stitches, 0.2f).Sew([(default, end - start)], 0.9f, paints.Flake);
        }

        var elk = paints.Elk.Build(2 * course.Beat, 0);
        scene.Part("Elk", OnTheLoop(1), new(0, 70, 0)).Grows(from + seconds - 0.1, 0.2f).Part("Turn", default, new(40, 0, 0)).Scaled(0.98f)
            .Part("Middle", new(0, -16, 0)).Take(elk.Within(from, to));

        static Vector3 OnTheLoop(float share)
        {
            var (sin, cos) = MathF.SinCos(3.2f * MathF.Tau * share);
            return new(-77 + 74 * share + 8 * sin, 20 + 8 * share - 8 * cos, 0);
        }
    }

    // The elk flies through a mountain of felt, and leaves a hole of its own shape. Light shines through the hole.
    private void FlyThroughTheMountain()
    {
        const float thick = 3;
        var (from, through, to) = (course.Bar(30), course.Bar(30.5), course.Bar(32));
        Vector2[] slope = Outlines.Soft(new(-120, 16), new(-60, 24), new(-36, 38), new(-14, 56), new(0, 60), new(14, 56), new(36, 42), new(62, 25),
            new(120, 16));
        Vector2[] mountain = [.. slope, new(120, -6), new(-120, -6)];
        var scene = GoAhead(from, to, 44);
        scene.Part("Whole", default).Leaves(through, default, 0.02f).Board(Ink.Shape(mountain), default, 1, 1, thick, paints.Needles);
        var torn = scene.Part("Torn", default).Comes(through, default, 0.02f);
        TearTheFelt(torn, slope, new(4, 24), thick, paints.Needles);
        // The lining of the felt looks out of the hole.
        TearTheFelt(torn.Part("Lining", new(0, 0, thick)), slope, new(4.8f, 23.2f), thick, paints.Hills[0]);
        torn.Board(Ink.Shape(mountain), new(0, -3, 1.6f * thick), 0.9f, 1, 0.1f, paints.Sun);
        scene.Sew(Sewing.Running(3.6f, [.. slope.Select(static corner => new Vector3(corner - new Vector2(0, 2), -thick / 2))]), 0.3f, paints.Thread);
    }

    // Adds a mountain with a hole in the shape of the elk. It consists of the part above the hole and the part below it.
    private static void TearTheFelt(SceneObject torn, Vector2[] slope, Vector2 middle, float thick, Material felt)
    {
        const float size = 1.06f;
        torn.Board(Ink.Shape([.. slope, .. OnMountain(LeapingElk.Back).Reverse()]), default, 1, 1, thick, felt);
        torn.Board(Ink.Shape([.. OnMountain(LeapingElk.Belly).Reverse(), slope[0], new(-120, -6), new(120, -6), slope[^1]]), default, 1, 1, thick, felt);

        IEnumerable<Vector2> OnMountain(Vector2[] side) => side.Select(corner => middle + size * corner);
    }

    // The snow is the quilt of the elk's bed. Its nose still runs, and blows a bubble.
    private void GoToBed()
    {
        const float size = 1.56f, edge = 9;
        var scene = GoAhead(course.Bar(32), course.Bar(34.5), 44).Part("Bed", new(7.4f, 0, 0));
        var pillow = Outlines.Closed(new(-20, 5), new(0, 7), new(20, 5), new(18.6f, 18), new(20, 31), new(0, 29), new(-20, 31), new(-18.6f, 18));
        scene.Board(Ink.Shape(pillow), new(0, 0, 6), 1, 1, 3, paints.Flake);
        scene.Sew(Sewing.Hem(pillow, 1.8f, 3, 4.3f), 0.3f, paints.Path);
        scene.Solid("Cylinder 40", new(0, 0, -9), new(2 * edge, 300, 18), paints.Ground, new(0, 0, 90));
        scene.Solid("Cylinder 24", new(0, edge, -10), new(6, 300, 6), paints.Cap, new(0, 0, 90));
        scene.Sew(Sewing.Running(4, new(-100, edge - 1.4f, -12.8f), new(100, edge - 1.4f, -12.8f)), 0.3f, paints.Path);
        foreach (var side in Pages.Sides) paints.Elk.AddGrip(scene.Part("Hoof", new(9.6f * side, edge, -10), new(0, 0, 5 * side)));
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, edge + 9 * size, 0)), size, ElkMood.Asleep);
        HangHandkerchiefs(head.Part("Line", new(-4.6f, 8, 0)), 1, 3, 3.1f);
        head.Part("Bubble", new(1.42f, -7, -7.6f)).Stretches(course.Bar(33), new(0.6f), course.Beat, Ease.OutSine)
            .Solid("Sphere 28", new(0.8f, -1.2f, 0), new(3.4f), paints.Water);
    }

    // The houses have landed in the firs, and their lights go on. The elk with its empty antlers looks up at them.
    private void LightTheFirs()
    {
        const float size = 1.04f;
        var (from, to) = (course.Bar(34.5), course.Bar(36.75));
        var scene = GoAhead(from, to, 50);
        GrowVillageFirs(scene, from, (23, 48), (-36, 40), (44, 34), (-62, 50), (70, 46), (-90, 36), (96, 50));
        var elk = paints.Elk.Build(2 * course.Beat, 0, turn: 16);
        HeadOf(elk).Ticks(from, course.Beat, 1, new(30, 0, 0));
        GreatElk.Look(HeadOf(elk), new(0.4f, 0.4f), to);
        AddDrop(HeadOf(elk), course.Bar(35), raised: 50);
        scene.Part("Elk", new(-3.4f, 0, -8), new(0, -58, 0)).Scaled(size).Take(elk.Within(from, to));

        // The light of the houses falls on the snow.
        scene.Glow(new(4, 0.4f, -18), 70, paints.Lamp, tilt: 90);
    }

    // Adds firs full of houses, whose lights go on after `time`.
    private void GrowVillageFirs(SceneObject scene, double time, params ReadOnlySpan<(float Aside, float Height)> firs)
    {
        for (var tree = 0; tree < firs.Length; tree++)
        {
            var fir = scene.Part("Fir", new(firs[tree].Aside, -2, 4 * (tree % 2)));
            fir.Take(paints.Fir.Build(tree, firs[tree].Height));
            ScatterHuts(fir, tree, firs[tree].Height, time);
        }
    }

    // Hangs tilted houses into a fir, from the lowest branches to the tip.
    private void ScatterHuts(SceneObject fir, int tree, float height, double time)
    {
        const int huts = 14;
        for (var i = 0; i < huts; i++)
        {
            var (up, side) = (0.2f + 0.72f * i / huts, i % 2 * 2 - 1);
            var place = new Vector3(side * (0.03f + 0.13f * Any(i + 3 * tree, 21)) * (1.3f - up), up, -0.24f * (1.1f - up)) * height;
            var hut = fir.Part("Hut", place, new(0, 0, 60 * Any(i + tree, 22) - 30)).Grows(time + i * course.Beat / 4, 0.2f);
            AddHut(hut, height * (0.065f + 0.03f * Any(i + tree, 23)));
        }
    }
}
