using System.Numerics;
using Segno.Engine;
using Segno.Game;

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
        HideTheFace();
        WrapTheElk();
        ButtonTheNose();
        HoldTheBreath();
        FloatLikeABalloon();
        LandAFlake();
    }

    // A drop grows below the nose. Handkerchiefs hang between the antlers and the mountains.
    private void LetTheNoseRun()
    {
        const float size = 2;
        var scene = GoAhead(0, course.Bar(3), 56);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 11.6f * size, 0)), size, ElkMood.Tired);
        HangHuts(head);
        HangHandkerchiefs(scene.Part("Line", new(-9.4f, 36, -1)), 1, 3, 6.2f);
        foreach (var side in Pages.Sides) HangHandkerchiefs(scene.Part("Line", new(9 * side, 28.4f, 0)), side, 7, 10);
        AddDrop(head, course.Bar(2));
    }

    // Adds a drop below the nose of a head, which grows at `time`. `raised` is the angle in degrees by which the head looks up.
    private void AddDrop(SceneObject head, double time, float raised = 0) => head.Part("Drop", new(1.45f, -7.4f, -7.4f), new(-raised, 0, 0))
        .Stretches(time, new(0.7f), 0.2f, Ease.OutBack).Solid("Turned " + GreatElk.Drop, new(0, -1.8f, 0), new(3.2f), paints.Water);

    // Hangs handkerchiefs on a line that sags. `side` is the direction of the line: 1 for the right.
    private void HangHandkerchiefs(SceneObject start, int side, int count, float apart)
    {
        var width = 0.76f * apart;
        start.Sew(Enumerable.Range(0, 4 * count).Select(i => (OnLine(i / 4f), OnLine((i + 1) / 4f))), 0.16f, paints.Thread);
        for (var i = 0; i < count; i++)
        {
            var place = start.Part("Handkerchief", OnLine(i + 0.5f), new(0, 0, side * (i - count / 2)));
            AddHandkerchief(place.Sways(0, 2 * course.Beat, 6, new(16, 0, 3)), width, i);
        }

        Vector3 OnLine(float place) => new(side * apart * place, 0.03f * apart * place * (place - count), 0);
    }

    // Adds a handkerchief that hangs down from the origin. Every other one is amber.
    private void AddHandkerchief(SceneObject place, float width, int number)
    {
        Vector2[] cloth = [new(-0.5f, 0), new(0.5f, 0), new(0.46f, -0.96f), new(0, -1.02f), new(-0.46f, -0.96f)];
        var piece = place.Scaled(width);
        piece.Board(Ink.Shape(cloth), default, 1, 1, 0.03f, number % 2 == 0 ? paints.Cap : paints.Antlers);
        piece.Sew(Sewing.Hem(cloth, 0.09f, 0.17f, -0.03f), 0.014f, number % 2 == 0 ? paints.Needles : paints.Thread);
    }

    // The elk breathes in so deeply that the handkerchiefs fly towards its mouth.
    private void ThrowTheHeadBack()
    {
        const float tilt = 20, size = 1.2f, yaw = 66;
        var (from, to) = (course.Bar(3), course.Bar(5));
        var elk = paints.Elk.Build(2 * course.Beat, 0, mood: ElkMood.Tired, turn: -30);
        var head = HeadOf(elk).Ticks(from, 2 * course.Beat, 2, new(tilt, 0, 0));
        paints.Elk.OpenMouth(head);
        HangHuts(head);
        var scene = GoAhead(from, to, 50);
        scene.Part("Side", new(7, 0, 0), new(0, yaw, 0)).Scaled(size).Take(elk.Within(from, to));
        foreach (var (i, (aside, up, width)) in new[] { (-16f, 24, 6.2f), (-19, 34, 8), (-32, 26, 8), (-43, 34, 8), (-56, 29, 8.6f), (-70, 35, 9) }.Index())
            AddHandkerchief(scene.Part("Flies", new(aside, up, 0), new(0, 0, 50 + 24 * (i % 2))).Floats(from, course.Beat, 7, new(2, -1, 0)), width, i);
    }

    // The elk lies in the snow like a row of hills, with a thermometer in its mouth.
    private void TakeTheTemperature()
    {
        const float size = 1.7f, yaw = 64;
        var (from, to) = (course.Bar(5), course.Bar(7));
        var scene = GoAhead(from, to, 50);
        var elk = paints.Elk.Build(2 * course.Beat, 0, mood: ElkMood.Afraid);
        GreatElk.Look(HeadOf(elk), new(0.5f, 0.2f), to);
        // The player sees the antlers from the front, although the elk looks aside.
        HeadOf(elk).Child("Antlers")!.Transform.LocalEulerAngles = new(0, -yaw, 0);
        HangHuts(HeadOf(elk));
        scene.Part("Side", new(7, -9 * size, 4), new(0, yaw, 0)).Scaled(size).Take(elk.Within(from, to));
        paints.Elk.AddWool(scene.Part("Back", new(14, 0, 14), new(0, 90, 0)), "0,6 9,11 16,8 10,14 40,6 10,12 70,7 12,16 110,2 10,12");
        AddThermometer(scene.Part("Thermometer", new(-5, 8, -8), new(0, 0, 42)));
    }

    // Adds a thermometer whose column rises twice in each bar.
    private void AddThermometer(SceneObject glass)
    {
        const float height = 24, width = 3.6f;
        glass.Solid("Cylinder 24", new(0, height / 2, 0), new(width, height, width), paints.Yarn);
        glass.Solid("Sphere 24", new(0, height, 0), new(width), paints.Yarn);
        var marks = Enumerable.Range(1, 7).Select(i => new Vector3(0.2f * width, 3 * i, -0.46f * width));
        glass.Sew(marks.Select(mark => (mark, mark + new Vector3(0.2f * width, 0, 0.1f * width))), 0.2f, paints.Elk.Eyes);
        var column = glass.Part("Column", new(0, 0, -0.4f * width));
        foreach (var bar in new[] { 5.5, 6, 6.5 }) column = column.Part("Rises", default).Stretches(course.Bar(bar), new(1, 0.66f, 1), 0.2f, Ease.OutBack);
        column.Solid("Cylinder 16", new(0, 0.48f * height, 0), new(0.5f * width, 0.96f * height, 0.5f * width), paints.Path);
    }

    // The elk knits itself a scarf. The path is the end of the scarf.
    private void KnitTheScarf()
    {
        const float size = 1.14f;
        var from = course.Bar(7);
        var elk = GoAhead(from, course.Bar(9.5), 50).Scaled(size);
        HangHuts(paints.Elk.AddSitting(elk));
        var knitting = elk.Part("Knitting", new(0, 9.4f, -11));
        var cloth = knitting.Part("Scarf", default);
        foreach (var bar in new[] { 7.5, 8, 8.5 }) cloth = cloth.Part("Longer", default).Stretches(course.Bar(bar), new(1, 0.72f, 1), 0.2f, Ease.OutBack);
        paints.Elk.AddCloth(cloth, 8.4f, 15);
        foreach (var side in Pages.Sides)
        {
            var needle = knitting.Part("Needle", new(0.6f * side, 0.6f, -0.8f), new(0, 0, 58 * side)).Sways(from, course.Beat / 2, 12, new(0, 0, 9));
            needle.Solid("Cylinder 12", new(0, 2, 0), new(0.6f, 13, 0.6f), paints.Yarn);
            needle.Solid("Sphere 16", new(0, 8.6f, 0), new(1.7f), paints.Yarn);
        }
    }

    // The scarf is wound around the elk's face. Only the eyes look over it.
    private void HideTheFace()
    {
        const float size = 1.8f;
        var from = course.Bar(9.5);
        var scene = GoAhead(from, course.Bar(10), 50);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 11 * size, 0)), size);
        HangHuts(head);
        foreach (var (i, width) in new[] { 9.4f, 10.6f, 11, 10 }.Index())
            paints.Elk.AddWinding(head.Part("Winding", new(0, -9.4f + 2.3f * i, -7 + 0.7f * i), new(0, 0, i % 2 == 0 ? 4 : -4)), width, 3);
    }

    // The scarf becomes a mountain. Each winding lifts the elk.
    private void WrapTheElk()
    {
        const float thick = 3.5f, aside = 150;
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

        HangHuts(paints.Elk.AddHead(top.Part("Neck", new(0, 2.4f, 2)), 1.12f, ElkMood.Afraid));
    }

    // Two buttons are sewn to the nose.
    private void ButtonTheNose()
    {
        const float size = 3.4f;
        var from = course.Bar(13);
        var scene = GoAhead(from, course.Bar(15), 50);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 10.9f * size, 0)), size);
        foreach (var (i, button) in paints.Elk.CloseNose(head).Index()) button.Comes(from + (i + 1) * course.Beat, new(i == 0 ? -9 : 9, 0, -1), 0.2f);
        var thread = scene.Part("Thread", new(6, 16, -30)).Comes(from + 3 * course.Beat, new(-2, -6, 10), 0.2f)
            .Floats(from + 4 * course.Beat, course.Beat, 4, new(3, 4, 0));
        thread.Sew([(new(-1, -2, 4), new(2.2f, 2.6f, 0))], 0.3f, paints.Thread);
        thread.Part("Needle", new(2, 2, 0), new(0, 0, -36))
            .Board("0,0 0.6,0.8 0.7,3 0.5,5 0.4,14 0,18 -0.4,14 -0.5,5 -0.7,3 -0.6,0.8", default, 1, 1, 0.5f, paints.Cap);
    }

    // The elk holds its breath. Its face grows, and the village puts out its lights.
    private void HoldTheBreath()
    {
        const float size = 2;
        var round = new Vector3(20, 11, 10);
        var scene = GoAhead(course.Bar(15), course.Bar(18), 50);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 11 * size, 0)), size, ElkMood.Afraid);
        HangHuts(head);
        // In the dark, only the nose shines.
        var light = head.Part("Light", new(0, -6.4f, -8)).Grows(course.Bar(15), 0.2f);
        light.Glow(default, 15, paints.Glow, new(0.9f, 0.1f, 0.1f), tilt: 0);
        light.Glow(new(0, 0, -3), 8, paints.Glow, new(0.6f, 0.04f, 0.04f), tilt: 0);
        var cheeks = head.Part("Cheeks", new(0, -7.2f, -3.4f));
        foreach (var bar in new[] { 15, 15.5, 16.5 }) cheeks = cheeks.Part("Fills", default).Stretches(course.Bar(bar), new(0.8f), 0.2f, Ease.OutBack);
        const string face = "-4.9,0 2,1.1 -4,0 6,3.3 -2,0 9.1,5 0,0 10,5.5 2,0 9.1,5 4,0 6,3.3";
        cheeks.Hull(face, paints.Hide);
        cheeks.Felt(face, 22, 0.24f, 0.5f, 1.02f, paints.Hide);
        foreach (var turn in new[] { -64, -32, 32, 64 }) cheeks.Sew(Sewing.Down(round, turn, 1.3f), 0.16f, paints.Thread);
        paints.Elk.CloseNose(head.Part("Nose", new(0, 0, -1.6f)));
    }

    // The elk has so much air in it that the village pins it to the ground. But it floats away, turns upside down, and nearly bursts at its seam.
    private void FloatLikeABalloon()
    {
        var (from, turns, near, to) = (course.Bar(18), course.Bar(20), course.Bar(22), course.Bar(23));
        var (tied, middle) = (GoAhead(from, turns, 44), new Vector3(0, 19, 0));
        AddBalloon(tied.Part("Balloon", middle).Rises(course.Bar(19), new(0, -5, 0), 0.3f), 1.16f, 50, ElkMood.Strained, course.Bar(18) + 0.1);
        PinDown(tied, middle);
        var free = GoAhead(turns, near, 50).Part("Balloon", new(0, 31, 0)).Sways(turns, 2 * course.Beat, -1, new(0, 0, 8));
        AddBalloon(free, 1.18f, 14, ElkMood.Afraid, from, roll: 164);
        var back = GoAhead(near, to, 50).Part("Balloon", new(0, 22, 0)).Grows(near, 0.2f);
        AddBalloon(back, 1.74f, 180, ElkMood.Afraid, from);
        AddClouds(turns, to);
    }

    // Adds threads from a place in the air to pins in the snow on both sides.
    private void PinDown(SceneObject scene, Vector3 middle)
    {
        foreach (var side in Pages.Sides)
            foreach (var (i, aside) in new[] { 15, 28, 44, 62 }.Index())
            {
                var peg = new Vector3(aside * side, 4.6f, -6 - 2 * i);
                scene.Part("Pin", peg with { Y = 0 }, new(0, 0, -14 * side)).Scaled(3.4f).Take(BuildPin(course.Bar(19)));
                scene.Sew([(middle + new Vector3(9 * side, 2 + 2 * i, 0), peg)], 0.22f, paints.Thread);
            }
    }

    // Adds an elk full of air. The scarf is its string, which hangs down to the path.
    private void AddBalloon(SceneObject place, float size, float yaw, ElkMood mood, double swells, float roll = 0)
    {
        var elk = place.Part("Side", default, new(0, yaw, roll)).Scaled(size);
        var head = paints.Elk.AddBalloon(elk, swells, mood);
        HangHuts(head);
        paints.Elk.CloseNose(head);
        var cord = Outlines.Curve(new(0, -8, 1.6f), new(-3, -14, 1.5f), new(3.6f, -19, 1.4f), new(-2.4f, -25, 1.3f), new(0, -32, 1.2f), new(0, -60, 1.2f));
        place.Board(Ink.Stroke(cord), default, 1, 1, 0.4f, paints.Path);
    }

    // Clouds of felt hang beside the elk.
    private void AddClouds(double from, double to)
    {
        var scene = GoAhead(from, to, 56);
        foreach (var (x, y, width) in new[] { (-20, 8, 22), (22, 30, 20), (-24, 42, 16), (-56, 26, 34), (58, 12, 36), (92, 34, 30), (-92, 8, 34) })
        {
            var cloud = Outlines.Closed(new(-0.5f, 0), new(-0.48f, 0.14f), new(-0.34f, 0.2f), new(-0.24f, 0.34f), new(-0.04f, 0.36f), new(0.08f, 0.26f),
                new(0.24f, 0.3f), new(0.34f, 0.16f), new(0.48f, 0.14f), new(0.5f, 0), new(0, -0.04f));
            var piece = scene.Part("Cloud", new(x, y, 0)).Scaled(width);
            piece.Board(Ink.Shape(cloud), default, 1, 1, 0.04f, paints.Flake);
            piece.Sew(Sewing.Hem(cloud, 0.035f, 0.08f, -0.03f), 0.006f, paints.Needles);
        }
    }

    // A single flake comes down on the nose. The elk breathes in, and all houses lean towards its mouth.
    private void LandAFlake()
    {
        const float size = 1.56f, width = 7.6f, yaw = 62;
        var (from, to) = (course.Bar(23), course.Bar(26));
        var scene = GoAhead(from, to, 60);
        var elk = scene.Part("Balloon", new(5, 30, 0), new(0, yaw, 0)).Scaled(size);
        var head = paints.Elk.AddBalloon(elk, from, ElkMood.Afraid, turn: -26);
        paints.Elk.CloseNose(head);
        paints.Elk.OpenMouth(head);
        GreatElk.Look(head, new(-0.4f, 0), to);
        HangHuts(head);
        foreach (var hut in head.Child("Antlers")!.Children.Where(static part => part.Name == "Hut")) hut.Ticks(from, course.Beat, 12, new(0, 0, 4));
        var flake = scene.Part("Flake", new(-16, 29.6f, -14)).Rises(from, new(-8, 12, 0), (float)(course.Bar(25) - from), Ease.Linear);
        for (var arm = 0; arm < 6; arm++) flake.Part("Arm", default, new(0, 0, 60 * arm)).Board(FrostArm, default, width, width, 0.6f, paints.Flake);
    }
}
