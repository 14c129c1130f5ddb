using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The elk has a cold, and its village does everything to keep it from sneezing.
internal sealed partial class MountainsCourse
{
    // Outline of the right half of a clothes peg, which opens upwards.
    private const string PegLeg = "0,-1.4 0.9,-1.6 1.3,2 2.6,9 1.5,9.2 0.4,3.4 0,2.4";

    private void CatchACold()
    {
        LetTheNoseRun();
        PlugTheNose();
        TakeTheTemperature();
        KnitTheScarf();
        WrapTheElk();
        PinchTheNose();
        HoldTheBreath();
        FloatLikeABalloon();
        LandAFlake();
    }

    // A drop grows below the nose.
    private void LetTheNoseRun()
    {
        const float size = 2;
        var scene = GoAhead(0, course.Bar(3), 56);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 11.6f * size, 0)), size, ElkMood.Asleep, snow: true);
        HangHuts(head);
        LayScarf(scene.Part("Scarf", new(0, 0, -3)));
        head.Part("Drop", new(1.45f, -7.4f, -7.4f)).Stretches(course.Bar(2), new(0.7f), 0.2f, Ease.OutBack)
            .Solid("Turned " + GreatElk.Drop, new(0, -1.8f, 0), new(3.2f, 3.2f, 3.2f), paints.Water);
    }

    // The nose from close by: a hill with two caves. Firs plug them.
    private void PlugTheNose()
    {
        const float size = 4;
        var (from, to) = (course.Bar(3), course.Bar(5));
        var scene = GoAhead(from, to, 56);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 10.4f * size, 0)), size, ElkMood.Asleep);
        foreach (var (i, side) in new[] { -1, 1 }.Index())
            head.Part("Plug", new(1.4f * side, -6.1f, -6.9f), new(16, 0, -146 * side)).Comes(course.Bar(3.25) + i * course.Beat / 2, new(3 * side, -3, 0), 0.2f)
                .Take(Winter.Fir(i, 4.4f, paints.Wood, paints.Needles, paints.Cap));
    }

    // The column of a thermometer rises twice in each bar.
    private void TakeTheTemperature()
    {
        const float size = 2.3f, height = 32, width = 5;
        var (from, to) = (course.Bar(5), course.Bar(7));
        var scene = GoAhead(from, to, 44);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(10.5f, 23, 0), new(0, 72, 0)), size);
        HangHuts(head);
        var glass = scene.Part("Thermometer", new(-10.5f, 5, -6), new(0, 0, 6));
        glass.Solid("Cylinder 24", new(0, height / 2, 0), new(width, height, width), paints.Yarn);
        glass.Solid("Sphere 24", new(0, height, 0), new(width), paints.Yarn);
        glass.Solid("Sphere 28", default, new(1.7f * width), paints.Path);
        var column = glass.Part("Column", new(0, 0, -0.4f * width));
        foreach (var bar in new[] { 5.5, 6, 6.5 }) column = column.Part("Rises", default).Stretches(course.Bar(bar), new(1, 0.66f, 1), 0.2f, Ease.OutBack);
        column.Solid("Cylinder 16", new(0, 0.48f * height, 0), new(0.5f * width, 0.96f * height, 0.5f * width), paints.Path);
    }

    // The people in an antler knit the scarf. It hangs down from their needles to the path.
    private void KnitTheScarf()
    {
        const float size = 3.4f, top = 25, width = 16;
        var (from, to) = (course.Bar(7), course.Bar(10));
        var scene = GoAhead(from, to, 44);
        var antler = scene.Part("Antler", new(-17, -5, 6)).Scaled(size);
        scene.Solid("Sphere 28", new(-19, -1, 8), new(28, 9, 14), paints.Cap);
        paints.Elk.AddAntler(antler.Part("Horn", default, new(0, 90, 0)));
        foreach (var (place, hut) in GreatElk.Perches.Where(static perch => perch.Place.X > 0)) AddHut(antler.Part("Hut", place), hut);
        var cloth = scene.Part("Scarf", new(1, top, -5));
        foreach (var bar in new[] { 8, 8.5, 9 }) cloth = cloth.Part("Longer", default).Stretches(course.Bar(bar), new(0.88f, 0.76f, 1), 0.2f, Ease.OutBack);
        paints.Elk.AddCloth(cloth, width, top + 0.4f);
        foreach (var side in new[] { -1, 1 })
        {
            var needle = scene.Part("Needle", new(1 + side, top, -6), new(0, 0, 62 * side)).Sways(from, course.Beat / 2, 12, new(0, 0, 9));
            needle.Solid("Cylinder 12", new(0, 3, 0), new(0.9f, 17, 0.9f), paints.Needles);
            needle.Solid("Sphere 16", new(0, 11.6f, 0), new(2.4f), paints.Needles);
        }
    }

    // The scarf becomes a mountain. Each winding lifts the elk.
    private void WrapTheElk()
    {
        const float thick = 4.2f, aside = 150;
        int[] widths = [300, 300, 300, 104, 70, 46, 27];
        var scene = GoAhead(course.Bar(10), course.Bar(13), 50);
        var top = scene.Part("Top", new(0, thick * widths.Length + 2, 0));
        foreach (var (i, width) in widths.Index())
        {
            var time = course.Bar(i < 6 ? 10 + 0.125 * i : 11.5) + 0.04;
            top = top.Part("Rises", default).Rises(time, new(0, -thick, 0), 0.2f);
            var winding = scene.Part("Winding", new(0, thick * (i + 0.2f), 0), new(0, 0, i % 2 == 0 ? 1.2f : -1.2f));
            paints.Elk.AddWinding(winding.Comes(time, new(i % 2 == 0 ? aside : -aside, 0, 0), 0.2f), width, 1.1f * thick);
        }

        HangHuts(paints.Elk.AddHead(top.Part("Neck", new(0, 1, 2)), 0.95f));
    }

    // A clothes peg closes the nose.
    private void PinchTheNose()
    {
        const float size = 2.5f;
        var scene = GoAhead(course.Bar(13), course.Bar(15), 44);
        HangHuts(paints.Elk.AddHead(scene.Part("Neck", new(-13, 24.5f, 0), new(0, -70, 0)), size, ElkMood.Strained));
        var peg = scene.Part("Peg", new(1.8f, 12.4f, -11.7f), new(0, 0, -48)).Comes(course.Bar(13.5), new(16, 12, 0), 0.2f).Scaled(1.7f);
        foreach (var side in new[] { -1, 1 }) peg.Board(PegLeg, default, side, 1, 1.6f, paints.Needles);
        peg.Solid("Cylinder 20", new(0, 2.4f, 0), new(1.5f, 2, 1.5f), paints.Antlers, new(90, 0, 0));
    }

    // The elk holds its breath. Its cheeks grow, and the village puts out its lights.
    private void HoldTheBreath()
    {
        const float size = 2;
        var scene = GoAhead(course.Bar(15), course.Bar(18), 44);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 10 * size, 0)), size, ElkMood.Strained);
        HangHuts(head);
        // In the dark, only the nose shines.
        var light = head.Part("Light", new(0, -6.4f, -5.8f)).Grows(course.Bar(15), 0.2f);
        light.Glow(default, 15, paints.Glow, new(0.9f, 0.1f, 0.1f), tilt: 0);
        light.Glow(new(0, 0, -3), 8, paints.Glow, new(0.6f, 0.04f, 0.04f), tilt: 0);
        foreach (var side in new[] { -1, 1 })
        {
            var cheek = head.Part("Cheek", new(1.6f * side, -5, -3.4f));
            foreach (var bar in new[] { 15, 15.5 }) cheek = cheek.Part("Fills", default).Stretches(course.Bar(bar), new(0.74f), 0.2f, Ease.OutBack);
            cheek.Solid("Sphere 40", new(3.4f * side, 0, 0), new(8.4f, 8, 6.4f), paints.Hide);
        }
    }

    // The elk has so much air in it that it floats away. The scarf is its string.
    private void FloatLikeABalloon()
    {
        var (from, to) = (course.Bar(18), course.Bar(23));
        var scene = GoAhead(from, to, 40);
        var elk = scene.Part("Balloon", new(0, 21, 0)).Floats(course.Bar(22), 0.3f, 1, new(5, 8, 0), Ease.OutBack)
            .Part("Shrinks", default).Swells(course.Bar(22), 0.3f, 1, new(0.34f))
            .Part("Takes off", default).Rises(course.Bar(19), new(0, -8.6f, 0), 0.3f)
            .Part("Swells", default).Swells(course.Bar(20), 0.3f, 1, new(1.1f)).Scaled(0.88f).Part("Side", default, new(0, 50, 0));
        scene.Solid("Cylinder 40", new(0, 0.1f, 0), new(24, 0.1f, 15), paints.Deep);
        HangHuts(paints.Elk.AddBalloon(elk, course.Bar(18.5)));
        elk.Part("String", new(0, -9, 0)).Solid("Cube", new(0, -40, 0), new(0.9f, 80, 0.9f), paints.Path);
    }

    // A single flake comes down on the nose.
    private void LandAFlake()
    {
        const float size = 6.4f, width = 11;
        var (from, to) = (course.Bar(23), course.Bar(26));
        var scene = GoAhead(from, to, 70);
        paints.Elk.AddHead(scene.Part("Neck", new(0, 10.4f * size, 0)), size, ElkMood.Strained);
        var flake = scene.Part("Flake", new(0, 32, -50)).Rises(from, new(0, 30, 0), (float)(course.Bar(25) - from), Ease.Linear);
        for (var arm = 0; arm < 6; arm++) flake.Part("Arm", default, new(0, 0, 60 * arm)).Board(FrostArm, default, width, width, 0.6f, paints.Flake);
    }
}
