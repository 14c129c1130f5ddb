using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The views of the camera, and the giant elk in them: asleep in the snow, then awake, with a village in its antlers.
internal sealed partial class MountainsCourse
{
    // Height by which the horizon is raised where the camera is low.
    private const float Low = 9;

    private void LeadTheCamera()
    {
        course.Fly(
            new(0, new(0, 9.6f, -22), new(0, 9.4f, 8)),
            // The scarf.
            new(course.Bar(9.5), new(0, 9, -20), new(0, 6.5f, 8), 1),
            // The eye.
            new(course.Bar(12.8), new(0, 9.6f, -22), new(0, 9.4f, 8), 0.8f),
            // The elk across the path.
            new(course.Bar(17.8), new(0, 8.6f, -23), new(0, 9.4f, 8), 0.8f),
            new(course.Bar(20.7), new(0, 11, -21), new(0, 8, 12), 1),
            // The elk in the evening light.
            new(course.Bar(25), new(0, 16, -23), new(0, 7, 13), 1.7f),
            new(course.Bar(29.5), new(0, 14, -29), new(0, 13, 13), 1),
            new(course.Bar(32) + 0.2, new(-2, 13, -31), new(3, 7, 8), 2),
            // View up to the huts in the antlers.
            new(course.Bar(35.6), new(0, 11.5f, -30), new(2.6f, 8.4f, 8), 2.4f),
            new(course.Bar(38.4), new(0, 10, -28), new(0.6f, 8.8f, 8), 1.4f),
            new(course.Bar(42), new(0, 8.6f, -23), new(0, 7.6f, 8), 2.4f),
            new(skates + 0.8, new(-2, 10, -19), new(4, 4, 14), 3),
            // View along the carpet, with the last elk in the middle.
            new(course.Bar(46), new(-3, 12, -20), new(3.2f, 5, 12), 2.2f),
            new(course.Song.End - 0.9, new(0, 18, -36), new(0, 8, 16), 3.4f));
        foreach (var (bar, from, to, seconds) in new[]
            { (30.7, 46, 118, 2.6f), (35.6, 90, 190, 2.6f), (39.6, 46, 118, 2.6f), (44, 84, 190, 2.6f) })
            course.Put(Moods.Fog(course.Bar(bar), from, to, seconds), course.On(course.Bar(bar)));
    }

    // Returns a parent that rises when the camera goes down, so that the horizon stays in view.
    private SceneObject KeepTheHorizon(SceneObject sky)
    {
        var land = sky.Part("Horizon", new(0, Low, 0));
        foreach (var (time, by) in new[] { (course.Bar(25), -Low), (course.Bar(35.6), Low), (course.Song.End, -Low) })
            land = land.Part("Horizon", default).Floats(time, 2.6f, 1, new(0, by, 0));
        return land;
    }

    // Returns a part that stays `ahead` units ahead of the line, and is only visible between two times. If `isCentred` is true, the part stays in the middle
    // of the view instead of above the path.
    private SceneObject GoAhead(double from, double to, float ahead, float size, bool isCentred = false)
    {
        var seconds = ahead / CourseWay.Ahead(1);
        var place = SkiAlong(from, to, size, seconds, Lane, _ => 0);
        place.Add<Landmark>();
        return place.Part("Leaves", default).Leaves(to, new(0, -60, 0), 0.02f).Part("Enters", default).Comes(from, default, 0.02f);

        Vector3 Lane(double time) => isCentred ? OnLand(time) with { X = course.Way.MeanX(time - 0.9 * seconds, 14, 0.1) } : OnLand(time);
    }

    // The hill behind the village is a sleeping elk, whose breath makes the clouds. Each phrase of the tune shows it from closer by.
    private void LetTheHillSleep()
    {
        const float size = 2.3f, larger = 3.6f, largest = 3.2f;
        var (ear, nose, end) = (course.Bar(4), course.Bar(7), course.Bar(10));
        // The line comes closer to the hill at first, so the hill shrinks, and fits into the window.
        var hill = GoAhead(0, ear, 62, 20).Part("Shrinks", default).Swells(1, 3.5f, 1, new(0.86f));
        hill.Solid("Sphere 40", new(0, -1.4f, -10), new(44, 9, 16), paints.Cap);
        Sleep(hill.Part("Head", new(0, 7.6f * size, 0)).Ticks(course.Bar(3), 0.2f, 1, new(0, 0, -13)), size, 1.5, 3);
        // Farther away, the hills of the valley would hide them.
        LayLoops(hill.Part("Loops", new(0, 0, -20)));

        // An ear twitches below the huts.
        var side = Sleep(GoAhead(ear, nose, 44, 20).Part("Head", new(-9, 9, 6), new(0, -38, -14)), larger);
        foreach (var part in side.Children.Where(static part => part.Name == "Ear")) part.Sways(course.Bar(5), course.Beat / 2, 6, new(-24, 0, 0));

        var snout = GoAhead(nose, end, 41, 20).Part("Comes near", default).Floats(nose, (float)(end - nose), 1, new(0, 0, -8), Ease.InSine);
        snout.Solid("Sphere 40", new(0, -14, 16), new(170, 76, 24), paints.Cap);
        snout.Solid("Sphere 40", new(0, -3, 8), new(210, 12, 40), paints.Cap);
        // It turns in its sleep.
        Sleep(snout.Part("Head", new(1.42f * largest, 7.6f * largest, 0)).Ticks(course.Bar(9), 0.2f, 1, new(0, 48, 0)), largest, 7, 8);
    }

    // Lays loops of the scarf into the snow, far to the left and right. Only wide windows show them.
    private void LayLoops(SceneObject scene)
    {
        foreach (var (x, size) in new[] { (-37, 20), (-58, 14), (39, 17), (56, 12) })
        {
            var loop = scene.Part("Loop", new(x, 0, 8), new(0, x < 0 ? 38 : -38, 0)).Part("Upright", default, new(90, 0, 0)).Scaled(size);
            loop.Solid("Turned 0.45,-0.22 0.5,-0.22 0.5,0.22 0.45,0.22", default, Vector3.One, paints.Path);
            loop.Solid("Turned 0.44,-0.06 0.51,-0.06 0.51,0.06 0.44,0.06", default, Vector3.One, paints.Yarn);
        }
    }

    // Adds a sleeping head with snow and huts. It exhales at the given bars.
    private SceneObject Sleep(SceneObject neck, float size, params ReadOnlySpan<double> breaths)
    {
        neck = neck.Part("Breathes", default).Floats(0, 2 * course.Beat, -1, new(0, 0.25f * size, 0));
        var head = paints.Elk.AddHead(neck, size, wakes: double.PositiveInfinity, snow: true);
        HangHuts(head);
        foreach (var side in new[] { -1, 1 })
            foreach (var bar in breaths) Breathe(head.Part("Breath", new(1.45f * side, -6.8f, -7.4f)), course.Bar(bar), side);
        return head;
    }

    // Adds a cloud of breath that grows and drifts away.
    private void Breathe(SceneObject nostril, double time, int side)
    {
        const float seconds = 3;
        var cloud = nostril.Leaves(time, new(7 * side, 3.4f, -3), seconds, Ease.OutQuad).Part("Grows", default).Grows(time, seconds, Ease.OutQuad)
            .Part("Thins out", default).Shrinks(time + 0.6 * seconds, new(0.02f), 0.4f * seconds);
        foreach (var (x, y, width) in new[] { (0, 0, 2.6f), (1.4f, 0.3f, 2), (-1.3f, 0.1f, 1.8f), (0.5f, 0.9f, 1.9f) })
            cloud.Solid("Sphere 16", new(x, y, 0), new(width, 0.8f * width, 0.8f * width), paints.Flake);
    }

    // Puts lit huts into the antlers.
    private void HangHuts(SceneObject head)
    {
        foreach (var (place, width) in GreatElk.Perches) AddHut(head.Part("Hut", place), width);
    }

    // Adds a hut whose windows shine to the front and to the back.
    private SceneObject AddHut(SceneObject hut, float width)
    {
        hut.Board("-0.6,0 0.6,0 0.6,0.6 0,1.12 -0.6,0.6", default, width, width, 1.1f * width, paints.Wood);
        hut.Board("-0.88,0.44 0,1.14 0.88,0.44 0.88,0.68 0,1.42 -0.88,0.68", default, width, width, 1.4f * width, paints.Cap);
        foreach (var side in new[] { -1, 1 })
            hut.Solid("Cube", new Vector3(0.27f * side, 0.36f, 0) * width, new Vector3(0.3f, 0.36f, 1.16f) * width, paints.Window);
        hut.Glow(new(0, 0.5f * width, -width), 2.6f * width, paints.Lamp, tilt: 0);
        return hut;
    }

    // The people in an antler knit the scarf. It hangs down from their needles to the path.
    private void KnitTheScarf()
    {
        const float size = 3.4f, top = 25, width = 9;
        var (from, to) = (course.Bar(10), course.Bar(13));
        var scene = GoAhead(from, to, 44, 20, isCentred: true);
        var antler = scene.Part("Antler", new(-17, -5, 6)).Scaled(size);
        paints.Elk.AddAntler(antler.Part("Horn", default, new(0, 90, 0)));
        foreach (var (place, hut) in GreatElk.Perches.Where(static perch => perch.Place.X > 0)) AddHut(antler.Part("Hut", place), hut);
        LayLoops(scene);
        paints.Elk.AddCloth(scene.Part("Scarf", new(1, top, -2)).Stretches(course.Bar(11), new(1, 0.6f, 1), 0.2f, Ease.OutBack), width, top + 0.4f);
        foreach (var side in new[] { -1, 1 })
        {
            var needle = scene.Part("Needle", new(1 + side, top, -3), new(0, 0, 62 * side)).Sways(from, course.Beat / 2, 12, new(0, 0, 9));
            needle.Solid("Cylinder 12", new(0, 3, 0), new(0.9f, 17, 0.9f), paints.Needles);
            needle.Solid("Sphere 16", new(0, 11.6f, 0), new(2.4f), paints.Needles);
        }
    }

    // The elk opens an eye, in which the village is reflected. The firs on a ledge of the hill turn out to be its lashes.
    private void OpenTheEye()
    {
        const float size = 11;
        var (wakes, to) = (course.Bar(13.5), course.Bar(15.5));
        var face = GoAhead(course.Bar(13), to, 44, 20).Part("Face", new(9, 22, 24), new(0, 40, 0));
        var head = paints.Elk.AddHead(face, size, wakes, snow: true);
        // The antler behind the head would only show its points.
        head.Child("Antler")!.DestroyNow();
        var eye = head.Children.Last(static part => part.Name == "Eye");
        eye.Transform.LocalScale = new(1.5f);
        foreach (var (x, y, width) in new[] { (-0.2f, -0.3f, 0.2f), (0.1f, -0.36f, 0.26f) })
            eye.Board("-0.5,0 0.5,0 0.5,0.6 0,1.1 -0.5,0.6", new(x, y, -0.44f), width, width, 0.04f, paints.Window);
        for (var i = -4; i <= 4; i++)
        {
            var (x, bend, height) = (0.17f * i, 0.2f * (i / 4f) * (i / 4f), 0.44f + 0.16f * Any(i + 9, 71));
            eye.Part("Lash", new(x, 0.3f - bend, -0.6f + 1.5f * bend)).Rises(wakes, new(0, -0.8f + 2 * bend, 0), 0.2f)
                .Take(Winter.Fir(i + 9, height, paints.Wood, paints.Needles, paints.Cap));
        }
    }

    // The elk has a cold. It lifts its nose and opens its mouth in jerks, but does not sneeze yet.
    private void HoldTheSneeze()
    {
        var from = course.Bar(15.5);
        var scene = GoAhead(from, course.Bar(18), 40, 20);
        LayLoops(scene);
        var neck = scene.Part("Neck", new(0, 18, 0), new(16, 0, 0)).Ticks(course.Bar(16), 2 * course.Beat, 3, new(4, 0, 0));
        var head = paints.Elk.AddHead(neck, 2.4f);
        HangHuts(head);
        head.Part("Mouth", new(0, -8.9f, -6)).Stretches(course.Bar(16), new(0.5f), 0.2f, Ease.OutBack)
            .Solid("Sphere 20", default, new(2.6f, 2.4f, 1.6f), paints.Elk.Eyes);
    }

    // The elk stands across the path. It turns to another side every two bars.
    private void CrossTheSlope()
    {
        var (from, to) = (course.Bar(18), course.Bar(26));
        var elk = paints.Elk.Build(2 * course.Beat, 12, []);
        HangHuts(elk.Child("Body")!.Child("Neck")!.Child("Head")!);
        var scene = GoAhead(from, to, 36, 20, isCentred: true);
        LayLoops(scene.Part("Loops", default).Leaves(slides, new(0, -40, 0), 0.2f));
        var place = scene.Part("Side", default, new(0, 70, 0));
        foreach (var (bar, by) in new[] { (20, 70), (22, 110), (24, 80) }) place = place.Part("Turn", default).Ticks(course.Bar(bar), 0.2f, 1, new(0, by, 0));
        place.Scaled(1.04f).Part("Middle", new(0, 0, 1)).Take(elk.Within(from, to));
    }

    // The elk rests in the evening light, and a wood grows on its back. It turns its head to the line, and then gets up.
    private void RestInTheEvening()
    {
        const float size = 1.3f, lies = -11.6f;
        var (from, to) = (course.Bar(26), course.Bar(32));
        (Vector3, SceneObject)[] firs = [.. Enumerable.Range(0, 8).Select(i => (new Vector3(i % 2 * 3 - 1.5f, 20.4f - 0.3f * i, 0.4f + 1.5f * i),
            Winter.Fir(i, 4.4f + 3 * Any(i, 82), paints.Wood, paints.Needles, paints.Cap)))];
        var elk = paints.Elk.Build(2 * course.Beat, 0, firs);
        var body = elk.Child("Body")!;
        var neck = body.Child("Neck")!;
        HangHuts(neck.Child("Head")!);
        var looks = body.Part("Looks", neck.Transform.LocalPosition).Ticks(course.Bar(28), 0.2f, 1, new(0, -44, 0));
        neck.SetParent(looks, keepWorldPose: false);
        neck.Transform.LocalPosition = default;
        GoAhead(from, to, 50, 20, isCentred: true).Part("Gets up", default).Rises(course.Bar(30), new(0, lies * size, -10), 0.2f)
            .Part("Side", default, new(0, 62, 0)).Scaled(size).Part("Middle", new(0, 0, -1)).Take(elk.Within(from, to));
    }

    // Two antlers with huts wander through the valley ahead of the line. Then the elk below them rises. The elk walks backwards, slips on the
    // frozen lake, and slides on to the position `goal`.
    private void SlipOnTheLake(Vector3 goal, double arrives)
    {
        // The elk is larger while only its antlers are visible.
        const float size = 0.72f, larger = 1.5f;
        const double ahead = 2.4;
        var (rises, slips, slides) = (course.Bar(32.2), skates - ahead + 0.3, arrives - 1.1);
        var elk = paints.Elk.Build(course.Beat, 14, [], slips);
        elk.Transform.LocalScale = new(size);
        var head = elk.Child("Body")!.Child("Neck")!.Child("Head")!;
        HangHuts(head);
        HangLights(head, course.Bar(40));
        elk.Add<Landmark>();
        SkiAlong(rises, slides, 20, ahead, Lane, _ => 0)
            .Part("Slides on", default).Leaves(slides, goal - OnLand(arrives + ahead), (float)(arrives - slides), Ease.InOutSine)
            .Part("Comes closer", default).Floats(course.Bar(41), 0.6f, 1, new(0, 0, -8), Ease.OutBack)
            .Part("Steps back", default).Floats(slips, 1, 1, new(0, 0, 8), Ease.InOutSine)
            .Part("Antlers", default).Comes(rises, new(0, -20, 0), 0.7f)
            .Part("Stands up", default).Rises(course.Bar(38), new(0, -8.5f * larger, 0), 0.7f)
            .Part("Peeks", default).Rises(course.Bar(35), new(0, -7.1f * larger, 0), 0.5f)
            .Part("Size", default).Stretches(course.Bar(38), new(larger), 0.7f, Ease.OutSine)
            .Part("Sinks", default).Floats(slips, 0.6f, 1, new(0, -3.2f * size, 0), Ease.OutBounce)
            .Part("Looks around", default).Ticks(course.Bar(36), 0.2f, 1, new(0, 48, 0)).Part("Looks back", default).Ticks(course.Bar(38), 0.2f, 1, new(0, -48, 0))
            .Part("Turns aside", default).Ticks(course.Bar(40), 0.2f, 1, new(0, -66, 0)).Part("Turns back", default).Ticks(course.Bar(42), 0.2f, 1, new(0, 66, 0))
            .Part("Turns", default).Sways(slips, 3 * course.Beat, 4, new(0, -16, 0)).Take(elk.Within(rises, arrives));

        // The elk stays on the right of the path until it stands.
        Vector3 Lane(double time) => OnLand(time) + new Vector3(8.5f * (float)Math.Clamp(course.Bar(38.4) + ahead - time, 0, 1), 0, 0);
    }

    // Returns a position on the ground in the middle of the path's turns.
    private Vector3 OnLand(double time) =>
        course.On(Math.Max(time, 0)).Up(-Depth).Place with { X = course.Way.MeanX(time, 10, 0.2), Z = CourseWay.Ahead(time) };

    private void HangLights(SceneObject head, double from)
    {
        foreach (var (i, (x, y)) in new[] { (9.6f, 5.2f), (10.2f, 7.6f), (8.2f, 11.8f), (4.1f, 11) }.Index())
            foreach (var side in new[] { -1, 1 })
                AddLamp(head.Part("Lamp", new(side * x, y, -0.9f)).Grows(from + i * course.Beat, 0.3f), i);
    }

    private void AddLamp(SceneObject place, int number)
    {
        place.Solid("Crystal 6", default, new(1.2f), number % 2 == 0 ? paints.Window : paints.Red);
        place.Glow(default, 4.6f, paints.Lamp, tilt: 0);
    }
}
