using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The views of the camera, and the giant elk in them: asleep below the snow, then awake, with a village in its antlers.
internal sealed partial class MountainsCourse
{
    // Height by which the horizon is raised where the camera is low.
    private const float Low = 9;

    private void LeadTheCamera()
    {
        course.Fly(
            new(0, new(0, 9.6f, -22), new(0, 9.4f, 8)),
            // Into the nostril.
            new(course.Bar(9.5), new(0, 9, -20), new(0, 6.5f, 8), 1),
            // The eye.
            new(course.Bar(12.8), new(0, 9.6f, -22), new(0, 9.4f, 8), 0.8f),
            // Between the legs.
            new(course.Bar(17.8), new(0, 8.6f, -23), new(0, 9.4f, 8), 0.8f),
            new(course.Bar(20.7), new(0, 11, -21), new(0, 8, 12), 1),
            // The back.
            new(course.Bar(25), new(0, 16, -23), new(0, 7, 13), 1.7f),
            new(course.Bar(32) + 0.2, new(-2, 13, -31), new(3, 7, 8), 2),
            // View up to the huts in the antlers.
            new(course.Bar(35.6), new(0, 11.5f, -30), new(2.6f, 8.4f, 8), 2.4f),
            new(course.Bar(38.4), new(0, 10, -28), new(0.6f, 8.8f, 8), 1.4f),
            new(course.Bar(42), new(0, 8.6f, -23), new(0, 7.6f, 8), 2.4f),
            new(skates + 0.8, new(-2, 10, -19), new(4, 4, 14), 3),
            // View along the carpet, with the last elk in the middle.
            new(course.Bar(46), new(-3, 12, -20), new(3.2f, 5, 12), 2.2f),
            new(course.Song.End - 0.9, new(0, 21, -44), new(0, 9, 16), 3.4f));
        foreach (var (bar, from, to, seconds) in new[]
            { (10, 20, 100, 0.3f), (13, 84, 170, 0.3f), (30.7, 46, 118, 2.6f), (35.6, 90, 190, 2.6f), (39.6, 46, 118, 2.6f), (44, 84, 190, 2.6f) })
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
        hill.Solid("Sphere 40", new(0, -12, 8), new(150, 66, 24), paints.Cap);
        hill.Solid("Sphere 40", new(0, -1.4f, -10), new(44, 9, 16), paints.Cap);
        Sleep(hill.Part("Head", new(0, 7.6f * size, 0)), size, 1.5, 3);

        // An ear twitches below the huts.
        var side = Sleep(GoAhead(ear, nose, 44, 20).Part("Head", new(-9, 9, 6), new(0, -38, -14)), larger);
        foreach (var part in side.Children.Where(static part => part.Name == "Ear")) part.Sways(course.Bar(5), course.Beat / 2, 6, new(-24, 0, 0));

        var snout = GoAhead(nose, end, 41, 20).Part("Comes near", default).Floats(nose, (float)(end - nose), 1, new(0, 0, -8), Ease.InSine);
        snout.Solid("Sphere 40", new(0, -14, 16), new(170, 76, 24), paints.Cap);
        snout.Solid("Sphere 40", new(0, -3, 8), new(210, 12, 40), paints.Cap);
        Sleep(snout.Part("Head", new(1.42f * largest, 7.6f * largest, 0)), largest, 7, 8);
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

    // Puts lit huts into the antlers. `turn` turns them around the vertical axis, in degrees.
    private void HangHuts(SceneObject head, float turn = 0)
    {
        foreach (var (place, width) in GreatElk.Perches)
        {
            var hut = Winter.Hut(-1, width, paints.Wood, paints.Cap, paints.Window);
            hut.Glow(new(0, 0.5f * width, -width), 2.6f * width, paints.Lamp, tilt: 0);
            head.Part("Hut", turn > 0 ? place with { Z = -place.Z } : place, new(0, turn, 0)).Take(hut);
        }
    }

    // The path runs through the nostril of the elk.
    private void EnterTheNostril()
    {
        const float width = 40, apart = 7;
        var (from, to) = (course.Bar(10) - 0.4, course.Bar(13));
        var cave = course.Root.Part("Nostril", default).Leaves(to, new(0, -60, 0), 0.02f).Part("Enters", default).Comes(course.Bar(10), default, 0.02f);
        cave.Add<Landmark>();
        var count = (int)(CourseWay.Ahead(to - from) / apart) + 5;
        for (var i = 0; i < count; i++)
        {
            var place = OnLand(from + i * apart / CourseWay.Ahead(1)) + new Vector3(0, 6, 0);
            var ring = cave.Part("Ring", place).Beats(course.Bar(10), 2 * course.Beat, 6, new(0.94f, 0.94f, 1));
            ring.Solid("Torus 48", default, new(1.3f * width, 22, 1.4f * width), i % 2 == 0 ? paints.Elk.Hide : paints.Elk.Shade, new(90, 0, 0));
            for (var hair = 0; hair < 7; hair++)
                ring.Part("Hair", default, new(0, 0, 51 * hair + 23 * i)).Part("Bend", new(0, 0.36f * width, 0), new(100, 0, 0))
                    .Sways(course.Bar(10), course.Beat, 14, new(12, 0, 0)).Hull("0,0 0.4,0.4 3,0.4 0.3,0.3 6,2 0.1,0.1", paints.Elk.Eyes);
        }
    }

    // The elk opens an eye. The firs on a ledge of the hill turn out to be its lashes.
    private void OpenTheEye()
    {
        const float size = 11;
        var face = GoAhead(course.Bar(13), course.Bar(18), 44, 20).Part("Face", new(9, 22, 24), new(0, 40, 0));
        var head = paints.Elk.AddHead(face, size, wakes: course.Bar(15), snow: true);
        HangHuts(head);
        // The antler behind the head would only show its points.
        head.Child("Antler")!.DestroyNow();
        var eye = head.Children.Last(static part => part.Name == "Eye");
        for (var i = -4; i <= 4; i++)
        {
            // The height of the lid's edge below the upper edge of the eye, while the eye is open. The closed lid hangs down farther.
            var (x, height) = (0.19f * i, 0.44f + 0.16f * Any(i + 9, 71));
            var edge = -0.4f + 0.2f * (i / 4f) * (i / 4f);
            eye.Part("Lash", new(x, 0.56f + edge, -0.78f + 0.3f * (i / 4f) * (i / 4f))).Rises(course.Bar(15), new(0, 1.5f * edge, 0), 0.5f)
                .Take(Winter.Fir(i + 9, height, paints.Wood, paints.Needles, paints.Cap));
        }
    }

    // The elk stands over the path, and looks back between its front legs.
    private void PassBelowTheElk()
    {
        const float size = 2;
        var elk = GoAhead(course.Bar(18), course.Bar(26), 30, 20).Part("Size", default);
        elk.Transform.LocalScale = new(size);
        foreach (var side in new[] { -1, 1 })
            foreach (var (z, wide) in new[] { (0, 7), (16, 6) })
            {
                var hip = elk.Part("Hip", new(wide * side, 18, z));
                hip.Transform.LocalScale = new(1.4f, 1.32f, 1.4f);
                paints.Elk.AddLeg(hip.Part("Leg", default).Sways(0, 2 * course.Beat, -1, new(8 * side * (z == 0 ? 1 : -1), 0, 0)));
            }

        elk.Hull("-3,21 5.6,5 2,21.6 8.6,6 9,21 8.2,5.4 17,21.4 7,5.4", paints.Elk.Coat);
        elk.Hull("-5,24 1,1.2 -7.4,20.6 1,0.9 -7.6,18 0.3,0.3", paints.Elk.Face);
        var neck = elk.Part("Looks back", new(0, 9.8f, 12)).Rises(course.Bar(20), new(0, 40, 0), 0.7f).Part("Comes near", default)
            .Floats(course.Bar(22), 0.6f, 1, new(0, 0, -10), Ease.OutBack).Part("Upside down", default, new(0, 0, 180));
        HangHuts(paints.Elk.AddHead(neck, 0.82f));
    }

    // The path runs along the back of the elk, towards its antlers.
    private void RideOnTheBack()
    {
        const float size = 2;
        var front = GoAhead(course.Bar(26), course.Bar(32), 40, 20, isCentred: true)
            .Part("Leans", new(0, -4, 0)).Ticks(course.Bar(28.5), 1.2f, 1, new(0, 0, 14), Ease.InOutSine).Part("Neck", new(0, 4, 0));
        front.Hull("-26,-7 12,7 -14,-3 8,7 -5,3 5.4,6.4 1,9 4.2,5", paints.Elk.Coat);
        var head = front.Part("Head", new(0, 12, 2), new(0, 180, 0))
            .Ticks(course.Bar(28.5), 1.2f, 1, new(0, -142, 0), Ease.InOutSine).Floats(course.Bar(28.5), 1.2f, 1, new(-5.4f, 0, -3), Ease.InOutSine);
        head = paints.Elk.AddHead(head.Part("Nods", default).Sways(0, 2 * course.Beat, -1, new(0, 0, 6)), size);
        HangHuts(head, turn: 180);
        foreach (var hut in head.Children.Where(static part => part.Name == "Hut")) hut.Ticks(course.Bar(28.5), 1.2f, 1, new(0, 142, 0), Ease.InOutSine);
        GrowFur(course.Bar(26), course.Bar(32));
    }

    // Covers the ground beside the path with tufts of fur between two times.
    private void GrowFur(double from, double to)
    {
        const float room = 5, near = 5, far = 30;
        var fur = course.Root.Part("Fur", default).Leaves(to, new(0, -60, 0), 0.02f).Part("Enters", default).Comes(from, default, 0.02f);
        foreach (var (i, time) in course.Beats(from - 1, to - 1, every: 0.16).Index())
        {
            var place = OnSnowBeside(time, (i % 2 == 0 ? 1 : -1) * (near + far * MathF.Pow(Any(i, 21), 2)));
            if (MathF.Abs(place.X - course.On(time).Place.X) > room) AddTuft(fur, i, place);
        }
    }

    private void AddTuft(SceneObject fur, int number, Vector3 place)
    {
        for (var i = -1; i <= 1; i++)
        {
            var length = 2 + 1.6f * Any(number + i, 23);
            fur.Solid("Cone 5", place + new Vector3(0.9f * i, 0.3f * length, -0.2f * length), new(1, length, 0.7f), i == 0 ? paints.Elk.Hide : paints.Elk.Coat,
                new(-34, 0, -22 * i));
        }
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
            .Part("Stands up", default).Rises(course.Bar(38), new(0, -11 * larger, 0), 0.7f)
            .Part("Peeks", default).Rises(course.Bar(35), new(0, -4.6f * larger, 0), 0.5f)
            .Part("Size", default).Stretches(course.Bar(38), new(larger), 0.7f, Ease.OutSine)
            .Part("Sinks", default).Floats(slips, 0.6f, 1, new(0, -3.2f * size, 0), Ease.OutBounce)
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
