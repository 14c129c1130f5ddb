using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The elk sneezes. Its village flies through the sky, and lands in the firs.
internal sealed partial class MountainsCourse
{
    // The flying houses: distances from the nose, heights, widths, and angles in degrees.
    private static readonly (float Away, float Up, float Width, float Tilt)[] Flights =
    [
        (6, 1, 2.4f, 30), (12, -5, 3.4f, -70), (10, 8, 3.6f, 130), (18, 3, 4.8f, 200), (17, 17, 5.6f, -40), (23, -8, 4.4f, 80), (29, 7, 6, -130),
        (17, 28, 5, 60), (31, 25, 7, 20), (43, 17, 6.6f, 60), (43, -5, 6, 20), (56, 9, 8, 160), (62, 27, 8.6f, -80), (66, -6, 8, -20), (80, 12, 10, 110),
    ];

    private void Sneeze()
    {
        BlowTheVillageAway();
        WhizzAround();
        LandOnTheHead();
        LookOutOfTheSnow();
        LightTheFirs();
    }

    // The sneeze blows a cloud of snow from the nose to the edge of the window, and the houses with it.
    private void BlowTheVillageAway()
    {
        const float size = 2.1f;
        var (from, to) = (course.Bar(26), course.Bar(28));
        var scene = GoAhead(from, to, 44);
        var neck = scene.Part("Neck", new(-20.5f, 21, 0), new(0, -74, 0)).Part("Nods", default).Ticks(from, 0.2f, 1, new(30, 0, 0));
        var head = paints.Elk.AddHead(neck, size, ElkMood.Strained);
        head.Solid("Sphere 28", new(0, -9.6f, -4.6f), new(3.6f, 5, 4), paints.Elk.Eyes);
        var blast = scene.Part("Blast", new(-2, 14, -8));
        BlowSnow(blast, from);
        foreach (var (away, up, width, tilt) in Flights)
            AddHut(blast.Part("Flies", new(away, up, -4)).Comes(from, new(-away, -up, 0), 0.3f, Ease.OutCubic)
                .Part("Drifts", default).Floats(from + 0.3, 3.5f, 1, new(0.2f * away, 0.2f * up, 0), Ease.Linear)
                .Part("Tumbles", default, new(14, 24, tilt)).Ticks(from, 3.8f, 1, new(0, 0, -60), Ease.Linear), width);
    }

    // Adds a cloud that widens to the right, out of flat puffs.
    private void BlowSnow(SceneObject nose, double time)
    {
        const int steps = 26;
        for (var i = 0; i < steps; i++)
            foreach (var side in new[] { -1, 1 })
            {
                var away = 1.4f * MathF.Pow(1.18f, i);
                var width = 2 + 0.96f * away * (0.8f + 0.4f * Any(i, 19 + side));
                nose.Part("Puff", new(away, (0.36f + 0.5f * side) * away, 0)).Grows(time + 0.01 * i, 0.2f)
                    .Solid("Sphere 28", default, new(width, width, 0.2f), paints.Flake);
            }
    }

    // The air leaves the elk like a balloon. It leaves a loop in the sky.
    private void WhizzAround()
    {
        const int puffs = 130;
        const float seconds = 0.9f;
        var (from, to) = (course.Bar(28), course.Bar(30));
        var scene = GoAhead(from, to, 50);
        for (var i = 0; i < puffs; i++)
        {
            var share = i / (float)puffs;
            scene.Part("Puff", OnTheLoop(share)).Grows(from + share * seconds, 0.2f).Solid("Sphere 16", default, new(2.2f + 3 * (1 - share)), paints.Flake);
        }

        var elk = paints.Elk.Build(2 * course.Beat, 0);
        scene.Part("Elk", OnTheLoop(1), new(0, 70, 0)).Grows(from + seconds - 0.1, 0.2f).Part("Turn", default, new(40, 0, 0)).Scaled(0.8f)
            .Part("Middle", new(0, -16, 0)).Take(elk.Within(from, to));

        static Vector3 OnTheLoop(float share)
        {
            var (sin, cos) = MathF.SinCos(3.2f * MathF.Tau * share);
            return new(-72 + 74 * share + 10 * sin, 21 + 8 * share - 10 * cos, 0);
        }
    }

    // The elk lands on its head, deep in the snow.
    private void LandOnTheHead()
    {
        const float size = 2.3f;
        var (from, to) = (course.Bar(30), course.Bar(32));
        var scene = GoAhead(from, to, 50);
        scene.Solid("Sphere 40", new(0, 0, -8), new(70, 17, 30), paints.Cap);
        var elk = paints.Elk.Build(course.Beat, 16);
        elk.Child("Body")!.Child("Neck")!.DestroyNow();
        scene.Part("Falls", default).Comes(from, new(0, 50, 0), 0.2f, Ease.InQuad).Part("Upside down", new(0, 19 * size, 0), new(180, 38, 0)).Scaled(size)
            .Part("Middle", new(0, 0, -5)).Take(elk.Within(from, to));
    }

    // Bare antlers stick out of the snow.
    private void LookOutOfTheSnow()
    {
        const float size = 2.3f;
        var scene = GoAhead(course.Bar(32), course.Bar(34.5), 44);
        scene.Solid("Sphere 40", new(0, 0, -4), new(70, 9, 26), paints.Drift);
        paints.Elk.AddHead(scene.Part("Neck", new(3, 3.6f * size, 0)), size);
    }

    // The houses have landed in the firs. Their lights go on, one after the other.
    private void LightTheFirs()
    {
        var from = course.Bar(34.5);
        var scene = GoAhead(from, course.Bar(36.75), 50);
        foreach (var (tree, (x, height)) in new[] { (4, 48), (-19, 34), (25, 28), (-48, 40), (52, 44), (-80, 50), (84, 36) }.Index())
        {
            var fir = scene.Part("Fir", new(x, -2, 4 * (tree % 2)));
            fir.Take(Winter.Fir(tree, height, paints.Wood, paints.Needles, paints.Cap, layers: 4));
            ScatterHuts(fir, tree, height, from);
        }

        // Their light falls on the snow.
        scene.Glow(new(4, 0.4f, -18), 70, paints.Lamp, tilt: 90);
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
