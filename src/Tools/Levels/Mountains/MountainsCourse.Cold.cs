using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The elk has a cold, and its village does everything to keep it from sneezing.
internal sealed partial class MountainsCourse
{
    private void CatchACold()
    {
        LetTheNoseRun();
        ThrowTheHeadBack();
        TakeTheTemperature();
        KnitTheScarf();
        WrapTheElk();
        ButtonTheNose();
        HoldTheBreath();
        FloatLikeABalloon();
        LandAFlake();
    }

    // A drop grows below the nose.
    private void LetTheNoseRun()
    {
        const float size = 2;
        var scene = GoAhead(0, course.Bar(3), 56);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 11.6f * size, 0)), size, ElkMood.Asleep);
        HangHuts(head);
        LayScarf(scene.Part("Scarf", new(0, 0, -3)));
        head.Part("Drop", new(1.45f, -7.4f, -7.4f)).Stretches(course.Bar(2), new(0.7f), 0.2f, Ease.OutBack)
            .Solid("Turned " + GreatElk.Drop, new(0, -1.8f, 0), new(3.2f, 3.2f, 3.2f), paints.Water);
    }

    // The elk breathes in, and throws its head back. The houses fall out of the antlers, and hang on their threads.
    private void ThrowTheHeadBack()
    {
        const float tilt = 24;
        const int steps = 3;
        var (from, to) = (course.Bar(3), course.Bar(5));
        var elk = paints.Elk.Build(2 * course.Beat, 0, mood: ElkMood.Strained);
        var head = HeadOf(elk).Ticks(from, 2 * course.Beat, steps, new(tilt, 0, 0));
        paints.Elk.OpenMouth(head);
        foreach (var (place, width) in GreatElk.Perches)
        {
            var thread = head.Part("Thread", place).Ticks(from, 2 * course.Beat, steps, new(-tilt, 0, 0))
                .Part("Sways", default).Sways(from, course.Beat, 8, new(0, 0, 14));
            thread.Sew([(default, new(0, -4, 0))], 0.12f, paints.Thread);
            AddHut(thread.Part("Hut", new(0, -6, 0)), width);
        }

        GoAhead(from, to, 44).Part("Side", new(10, -2, 0), new(0, 62, 0)).Scaled(1.36f).Take(elk.Within(from, to));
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
        var marks = Enumerable.Range(1, 7).Select(i => new Vector3(0.2f * width, 4 * i + 1, -0.46f * width));
        glass.Sew(marks.Select(mark => (mark, mark + new Vector3(0.2f * width, 0, 0.1f * width))), 0.22f, paints.Path);
        var column = glass.Part("Column", new(0, 0, -0.4f * width));
        foreach (var bar in new[] { 5.5, 6, 6.5 }) column = column.Part("Rises", default).Stretches(course.Bar(bar), new(1, 0.66f, 1), 0.2f, Ease.OutBack);
        column.Solid("Cylinder 16", new(0, 0.48f * height, 0), new(0.5f * width, 0.96f * height, 0.5f * width), paints.Path);
    }

    // The people in an antler knit the scarf. It hangs down from their needles. Then it is so long that it hides the elk up to its eyes.
    private void KnitTheScarf()
    {
        const float size = 2.2f, top = 27, aside = 10, thick = 17;
        var (from, wound, to) = (course.Bar(7), course.Bar(9.5), course.Bar(10));
        var scene = GoAhead(from, to, 44);
        HangHuts(paints.Elk.AddHead(scene.Part("Neck", new(-9.5f, 21, 2), new(0, -16, 0)).Floats(wound, 0.2f, 1, new(9.5f, 0, 6)), size));
        var knitting = scene.Part("Knitting", new(aside, top, -5)).Leaves(wound, new(0, -10, 0), 0.02f);
        var cloth = knitting.Part("Scarf", default);
        foreach (var bar in new[] { 8, 8.5, 9 }) cloth = cloth.Part("Longer", default).Stretches(course.Bar(bar), new(0.88f, 0.76f, 1), 0.2f, Ease.OutBack);
        paints.Elk.AddCloth(cloth, 13, top + 0.4f);
        foreach (var side in new[] { -1, 1 })
        {
            var needle = knitting.Part("Needle", new(side, 0, -1), new(0, 0, 62 * side)).Sways(from, course.Beat / 2, 12, new(0, 0, 9));
            needle.Solid("Cylinder 12", new(0, 3, 0), new(0.9f, 17, 0.9f), paints.Needles);
            needle.Solid("Sphere 16", new(0, 11.6f, 0), new(2.4f), paints.Needles);
        }

        paints.Elk.AddWinding(scene.Part("Scarf", new(0, 0.4f * thick, -12)).Comes(wound, new(230, 0, 0), 0.2f), 300, thick);
    }

    // The scarf becomes a mountain. Each winding lifts the elk.
    private void WrapTheElk()
    {
        const float thick = 4.2f, aside = 150;
        int[] widths = [150, 128, 106, 84, 62, 43, 27];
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

    // Two buttons close the nose.
    private void ButtonTheNose()
    {
        const float size = 3.4f;
        var from = course.Bar(13);
        var scene = GoAhead(from, course.Bar(15), 50);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 10.2f * size, 0)), size);
        foreach (var (i, button) in paints.Elk.CloseNose(head).Index()) button.Comes(from + (i + 1) * course.Beat, new(i == 0 ? -9 : 9, 0, -1), 0.2f);
    }

    // The elk holds its breath. Its cheeks grow, and the village puts out its lights.
    private void HoldTheBreath()
    {
        const float size = 2;
        var round = new Vector3(8.4f, 8, 6.4f);
        var scene = GoAhead(course.Bar(15), course.Bar(18), 44);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 10 * size, 0)), size, ElkMood.Strained);
        HangHuts(head);
        paints.Elk.CloseNose(head);
        // In the dark, only the nose shines.
        var light = head.Part("Light", new(0, -6.4f, -5.8f)).Grows(course.Bar(15), 0.2f);
        light.Glow(default, 15, paints.Glow, new(0.9f, 0.1f, 0.1f), tilt: 0);
        light.Glow(new(0, 0, -3), 8, paints.Glow, new(0.6f, 0.04f, 0.04f), tilt: 0);
        foreach (var side in new[] { -1, 1 })
        {
            var cheek = head.Part("Cheek", new(1.6f * side, -5, -3.4f));
            foreach (var bar in new[] { 15, 15.5 }) cheek = cheek.Part("Fills", default).Stretches(course.Bar(bar), new(0.74f), 0.2f, Ease.OutBack);
            var ball = cheek.Part("Ball", new(3.4f * side, 0, 0));
            ball.Solid("Sphere 40", default, round, paints.Hide);
            foreach (var turn in new[] { -40, 0, 40 }) ball.Sew(Sewing.Down(round, turn, 1.3f), 0.16f, paints.Thread);
        }
    }

    // The elk has so much air in it that it floats away. The scarf is its string.
    private void FloatLikeABalloon()
    {
        var (from, to) = (course.Bar(18), course.Bar(23));
        var scene = GoAhead(from, to, 40);
        var elk = scene.Part("Balloon", new(2, 24, 0)).Floats(course.Bar(22), 0.3f, 1, new(-2, 3, 0), Ease.OutBack)
            .Part("Fills the view", default).Swells(course.Bar(22), 0.3f, 1, new(1.14f))
            .Part("Takes off", default).Rises(course.Bar(19), new(0, -8.6f, 0), 0.3f)
            .Part("Swells", default).Swells(course.Bar(20), 0.3f, 1, new(1.04f)).Scaled(1.2f)
            .Part("Side", default, new(0, 50, 0)).Ticks(course.Bar(22), 0.3f, 1, new(0, -50, 0));
        scene.Solid("Cylinder 40", new(0, 0.1f, 0), new(24, 0.1f, 15), paints.Deep);
        var head = paints.Elk.AddBalloon(elk, course.Bar(18.5));
        HangHuts(head);
        paints.Elk.CloseNose(head);
        elk.Part("String", new(0, -9, 0)).Solid("Cube", new(0, -40, 0), new(0.9f, 80, 0.9f), paints.Path);
    }

    // A single flake comes down on the nose.
    private void LandAFlake()
    {
        const float size = 4.8f, width = 10;
        var (from, to) = (course.Bar(23), course.Bar(26));
        var scene = GoAhead(from, to, 70);
        paints.Elk.CloseNose(paints.Elk.AddHead(scene.Part("Neck", new(0, 10.4f * size, 0)), size, ElkMood.Strained));
        var flake = scene.Part("Flake", new(0, 27, -42)).Rises(from, new(0, 30, 0), (float)(course.Bar(25) - from), Ease.Linear);
        for (var arm = 0; arm < 6; arm++) flake.Part("Arm", default, new(0, 0, 60 * arm)).Board(FrostArm, default, width, width, 0.6f, paints.Flake);
    }
}
