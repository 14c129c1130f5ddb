using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The elk sneezes. Its village flies through the sky, and lands in the firs.
internal sealed partial class MountainsCourse
{
    // The flying houses: their places around the nose, their widths, and their angles in degrees.
    private static readonly (float Aside, float Up, float Width, float Tilt)[] Flights =
    [
        (-13, 18, 6, 30), (12, 22, 6.4f, -24), (-2, 25, 5.4f, -14), (-12, 30, 4.8f, 40), (9, 32, 5, 18), (-17, 4, 6, -40), (18, 8, 6.4f, 50), (-1, 37, 5, -50),
        (-34, 20, 9, -20), (35, 24, 10, 24), (-42, 2, 10, 30), (43, 4, 9, -50), (-58, 14, 11, 70), (60, 16, 12, -20), (-54, 32, 8, -60), (56, 36, 8, 40),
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
        const float size = 2.3f;
        var (from, to) = (course.Bar(26), course.Bar(28));
        var scene = GoAhead(from, to, 38);
        var nose = new Vector3(0, 16, 0);
        scene.Part("Cloud", nose + new Vector3(0, 8, 17)).Grows(from, 0.2f).Take(CutCloud());
        var neck = scene.Part("Neck", nose + new Vector3(0, 6, 2)).Part("Nods", default, new(30, 0, 8));
        var head = paints.Elk.AddHead(neck, size, ElkMood.Strained);
        paints.Elk.OpenMouth(head);
        foreach (var side in Pages.Sides)
        {
            var button = scene.Part("Button", nose + new Vector3(10 * side, -4 - 2 * side, -20), new(10, 20 * side, 20));
            paints.Elk.AddButton(button.Comes(from, new(-10 * side, 6, 16), 0.3f), 7);
        }

        foreach (var (aside, up, width, tilt) in Flights)
            AddHut(scene.Part("Flies", nose + new Vector3(aside, up, -5)).Comes(from, new(-aside, -up, 6), 0.3f, Ease.OutCubic)
                .Part("Drifts", default).Floats(from + 0.3, 3.5f, 1, new(0.14f * aside, 0.14f * up, -3), Ease.Linear)
                .Part("Tumbles", default, new(14, 24, tilt)).Ticks(from, 3.8f, 1, new(0, 0, -60), Ease.Linear), width);
    }

    // Returns a cloud of white felt that is wider than the window.
    private SceneObject CutCloud()
    {
        const int bulges = 13, corners = 12 * bulges;
        var cloud = new SceneObject("Cloud of snow");
        Vector2[] shape = [.. Enumerable.Range(0, corners).Select(static i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / corners);
            return new Vector2(66 * cos, 36 * sin) * (0.84f + 0.16f * MathF.Abs(MathF.Sin(MathF.PI * i * bulges / corners)));
        })];
        cloud.Board(Ink.Shape(shape), default, 1, 1, 1.6f, paints.Flake);
        cloud.Sew(Sewing.Hem(shape, 2.4f, 5.4f, -0.9f), 0.45f, paints.Path);
        return cloud;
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
        scene.Part("Elk", OnTheLoop(1), new(0, 70, 0)).Grows(from + seconds - 0.1, 0.2f).Part("Turn", default, new(40, 0, 0)).Scaled(1.1f)
            .Part("Middle", new(0, -16, 0)).Take(elk.Within(from, to));

        static Vector3 OnTheLoop(float share)
        {
            var (sin, cos) = MathF.SinCos(3.2f * MathF.Tau * share);
            return new(-72 + 74 * share + 10 * sin, 21 + 8 * share - 10 * cos, 0);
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
        TearTheFelt(torn, slope, new(-3, 24), thick, paints.Needles);
        // The lining of the felt looks out of the hole.
        TearTheFelt(torn.Part("Lining", new(0, 0, thick)), slope, new(-2, 23), thick, paints.Hills[0]);
        torn.Board(Ink.Shape(mountain), new(0, -3, 1.6f * thick), 0.9f, 1, 0.1f, paints.Sun);
        scene.Sew(Sewing.Running(3.6f, [.. slope.Select(static corner => new Vector3(corner - new Vector2(0, 2), -thick / 2))]), 0.3f, paints.Thread);
    }

    // Adds a mountain with a hole in the shape of the elk. It consists of the part above the hole and the part below it.
    private static void TearTheFelt(SceneObject torn, Vector2[] slope, Vector2 middle, float thick, Material felt)
    {
        const float size = 1.4f;
        torn.Board(Ink.Shape([.. slope, .. OnMountain(LeapingElk.Back).Reverse()]), default, 1, 1, thick, felt);
        torn.Board(Ink.Shape([.. OnMountain(LeapingElk.Belly), slope[0], new(-120, -6), new(120, -6), slope[^1]]), default, 1, 1, thick, felt);

        IEnumerable<Vector2> OnMountain(Vector2[] side) => side.Select(corner => middle + size * corner);
    }

    // The snow is the quilt of the elk's bed.
    private void GoToBed()
    {
        const float size = 1.7f, edge = 9;
        var scene = GoAhead(course.Bar(32), course.Bar(34.5), 44).Part("Bed", new(7, 0, 0));
        var pillow = Outlines.Closed(new(-25, 4), new(0, 5), new(25, 4), new(27, 20), new(25, 36), new(0, 34), new(-25, 36), new(-27, 20));
        scene.Board(Ink.Shape(pillow), new(0, 0, 6), 1, 1, 2, paints.Cap);
        scene.Sew(Sewing.Hem(pillow, 2, 3, 4.8f), 0.26f, paints.Path);
        scene.Solid("Cylinder 40", new(0, 0, -9), new(2 * edge, 300, 18), paints.Ground, new(0, 0, 90));
        scene.Solid("Cylinder 24", new(0, edge, -10), new(5, 300, 5), paints.Cap, new(0, 0, 90));
        foreach (var side in Pages.Sides)
            scene.Part("Hoof", new(11 * side, edge + 1.6f, -12.4f)).Hull("1,0.6 1.6,1.6 -0.6,0 1.9,1.7 -1.6,-1.4 1.8,1.4", paints.Elk.Eyes);
        paints.Elk.AddHead(scene.Part("Neck", new(0, edge + 7.6f * size, 0)), size, ElkMood.Asleep);
    }

    // The houses have landed in the firs. Their lights go on, one after the other.
    private void LightTheFirs()
    {
        var from = course.Bar(34.5);
        var scene = GoAhead(from, course.Bar(36.75), 50);
        GrowVillageFirs(scene, from, (4, 48), (-19, 34), (25, 28), (-48, 40), (52, 44), (-80, 50), (84, 36));

        // Their light falls on the snow.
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
