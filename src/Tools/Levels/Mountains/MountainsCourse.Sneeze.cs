using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The elk sneezes. Its village flies through the sky, and lands all over the mountains.
internal sealed partial class MountainsCourse
{
    // Positions of the flying houses on the right side. The left side has the same ones.
    private static readonly (float X, float Y)[] Flights =
        [(5, 43), (14, 39), (18, 29), (9, 33), (17, 5), (28, 36), (38, 26), (36, 42), (50, 36), (52, 6), (66, 42), (34, 3)];

    private void Sneeze()
    {
        BlowTheVillageAway();
        WhizzAround();
        LandOnTheHead();
        LookOutOfTheSnow();
        LightTheFirs();
    }

    private void BlowTheVillageAway()
    {
        const float size = 2.3f;
        var (from, to) = (course.Bar(26), course.Bar(28));
        var scene = GoAhead(from, to, 44, 20);
        var neck = scene.Part("Neck", new(0, 14 * size, 0)).Ticks(from, 0.2f, 1, new(-16, 0, 0));
        var head = paints.Elk.AddHead(neck, size, ElkMood.Strained);
        head.Part("Mouth", new(0, -10.4f, -5.4f)).Solid("Sphere 28", default, new(5.6f, 7, 3), paints.Elk.Eyes);
        foreach (var side in new[] { -1, 1 }) BlowSnow(scene.Part("Jet", new(4 * side, 17, -18)), side, from);
        foreach (var (i, (x, y)) in Flights.Index())
            foreach (var side in new[] { -1, 1 })
            {
                var place = new Vector3(side * x, y + 3 * Any(i, 11 + side), -8 - 8 * Any(i, 13 + side));
                var away = new Vector3(place.X, place.Y - 18, 0) / 6;
                var tilt = MathF.Atan2(-away.X, away.Y) * Maths.Degrees;
                var hut = scene.Part("Flies", place).Comes(from, new Vector3(0, 14, -10) - place, 0.3f, Ease.OutCubic)
                    .Part("Drifts", default).Floats(from + 0.3, 3.5f, 1, away, Ease.Linear)
                    .Part("Tumbles", default, new(20, 20 * side, tilt)).Ticks(from, 3.8f, 1, new(0, 0, 40 * side), Ease.Linear);
                AddHut(hut, 3 + 2.6f * Any(i, 17 + side));
            }
    }

    // Blows a cloud of snow out of a nostril, to the side and beyond the edge of the window.
    private void BlowSnow(SceneObject nostril, int side, double time)
    {
        const int puffs = 40;
        for (var i = 0; i < puffs; i++)
        {
            var away = 0.05f * i * i;
            var width = 2.4f + 0.34f * away * (0.6f + 0.8f * Any(i, 19));
            nostril.Part("Puff", new(side * away, 0.3f * away * (Any(i, 18) - 0.8f), 0)).Grows(time + 0.006 * i, 0.2f).Solid("Sphere 24", default, new(width), paints.Flake);
        }
    }

    // The air leaves the elk like a balloon. It leaves a loop in the sky.
    private void WhizzAround()
    {
        const int puffs = 110;
        const float seconds = 0.9f;
        var (from, to) = (course.Bar(28), course.Bar(30));
        var scene = GoAhead(from, to, 50, 20, isCentred: true);
        for (var i = 0; i < puffs; i++)
        {
            var share = i / (float)puffs;
            scene.Part("Puff", OnTheLoop(share)).Grows(from + share * seconds, 0.2f).Solid("Sphere 16", default, new(1.6f + 4 * (1 - share)), paints.Flake);
        }

        var elk = paints.Elk.Build(2 * course.Beat, 0, []);
        scene.Part("Elk", OnTheLoop(1), new(0, 70, 0)).Grows(from + seconds - 0.1, 0.2f).Part("Turn", default, new(40, 0, 0)).Scaled(0.8f)
            .Part("Middle", new(0, -16, 0)).Take(elk.Within(from, to));

        static Vector3 OnTheLoop(float share)
        {
            var (sin, cos) = MathF.SinCos(4.2f * MathF.Tau * share);
            return new(-96 + 96 * share + 11 * sin, 21 + 8 * share - 10 * cos, 0);
        }
    }

    // The elk lands on its head, deep in the snow.
    private void LandOnTheHead()
    {
        const float size = 1.9f;
        var (from, to) = (course.Bar(30), course.Bar(32));
        var scene = GoAhead(from, to, 50, 20, isCentred: true);
        scene.Solid("Sphere 40", default, new(64, 14, 30), paints.Cap);
        var elk = paints.Elk.Build(course.Beat, 16, []);
        scene.Part("Falls", default).Comes(from, new(0, 50, 0), 0.2f, Ease.InQuad).Part("Upside down", new(0, 19 * size, 0), new(180, 60, 0)).Scaled(size)
            .Part("Middle", new(0, 0, -5)).Take(elk.Within(from, to));
    }

    // Bare antlers stick out of the snow.
    private void LookOutOfTheSnow()
    {
        const float size = 2.3f;
        var scene = GoAhead(course.Bar(32), course.Bar(34.5), 44, 20, isCentred: true);
        scene.Solid("Sphere 40", new(0, 0, -4), new(60, 9, 26), paints.Cap);
        paints.Elk.AddHead(scene.Part("Neck", new(0, 3 * size, 0)), size);
    }

    // The houses have landed in the firs. Their lights go on, one after the other.
    private void LightTheFirs()
    {
        const int huts = 14;
        var (from, to) = (course.Bar(34.5), course.Bar(36.75));
        var scene = GoAhead(from, to, 50, 20, isCentred: true);
        foreach (var (tree, (x, height)) in new[] { (4, 48), (-19, 34), (25, 28), (-48, 40), (52, 44), (-80, 50), (84, 36) }.Index())
        {
            var fir = scene.Part("Fir", new(x, -2, 4 * (tree % 2)));
            fir.Take(Winter.Fir(tree, height, paints.Wood, paints.Needles, paints.Cap, layers: 4));
            for (var i = 0; i < huts; i++)
            {
                var up = 0.2f + 0.72f * i / huts;
                var place = new Vector3((i % 2 * 2 - 1) * (0.03f + 0.13f * Any(i + 3 * tree, 21)) * (1.3f - up) * height, up * height, -0.24f * (1.1f - up) * height);
                AddHut(fir.Part("Hut", place, new(0, 0, 60 * Any(i + tree, 22) - 30)).Grows(from + i * course.Beat / 4, 0.2f), height * (0.065f + 0.03f * Any(i + tree, 23)));
            }
        }
    }
}
