using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sky, and scenery along the course.
internal sealed partial class MountainsCourse
{
    private void AddSky()
    {
        var backdrop = new SceneObject("Sky", course.Root);
        backdrop.Add<Backdrop>();
        // At night the sky is farther away, so that it does not hide the elks at the end of the street and behind the lake.
        backdrop.Swells(course.Bar(32), 0.6f, 1, new(1.25f));
        // The sky is cut off at its corners, which would be too far away to be drawn.
        const float wall = Distance + 8, cut = 1.28f;
        foreach (var (angle, away, width) in new[] { (-90, 1, 2.04f), (-45, cut, 0.32f), (0, 1, 2.04f), (45, cut, 0.32f), (90, 1, 2.04f) })
            backdrop.Part("Side", default, new(0, angle, 0)).Solid("Quad", new(0, 12, away * wall), new(width * wall, 160, 1), paints.Sky);
        var sky = KeepTheHorizon(backdrop);
        foreach (var angle in new[] { -45, 45 })
        {
            AddPeak(sky.Part("Corner", default, new(0, angle, 0)), new(0, 1.34f * At(0, -9).Y, 1.34f * Distance + 1), 32, 16, angle);
            foreach (var (i, hills) in paints.Hills.Index())
                Row(sky.Part("Corner", default, new(0, angle, 0)), i).AddHillCorner(-13 - 5 * i, 3.4f + 0.5f * i, i, hills);
        }

        foreach (var angle in new[] { -90, 0, 90 })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            AddPeaks(side, -9, 15, angle + 1);
            AddPeaks(side, -13, 11, angle + 30);
            foreach (var (i, hills) in paints.Hills.Index()) Row(side, i).AddHills(-13 - 5 * i, 3.4f + 0.5f * i, i, hills);
        }

        LayHaze(sky);
        SendUpBalloons(sky);

        RaiseTheSun(sky);
        for (var i = 0; i < 110; i++)
        {
            var (aside, up) = (170 * Any(i, 31) - 85, 4 + 50 * Any(i, 32));
            sky.Solid("Quad", At(aside, 0) + new Vector3(0, up, 4), new(0.25f + 0.5f * MathF.Pow(Any(i, 33), 4)),
                paints.Star, new(0, 0, 45)).Layer = Layers.Define("NIGHT");
        }

        LightTheNorth(sky);
        var change = new SceneObject("Day and night", course.Root);
        var layers = change.Add<GamePlayLayerSwitcher>(static layers => (layers.ShowLayerMask, layers.HideLayerMask) = ("NIGHT", "DAY"));
        change.Calls(course.Bar(32) - 0.4, layers, nameof(layers.Play), nameof(layers.Reset));

        // The lowest row of hills appears for the view from high above the slope.
        SceneObject Row(SceneObject side, int row) => row < paints.Hills.Length - 1 ? side
            : side.Part("Low hills", default).Leaves(course.Bar(31.5), new(0, -12, 0)).Part("Rise", default).Comes(course.Bar(27), new(0, -12, 0), 1, Ease.OutSine);
    }

    // The sun rises in bar 12. The camera looks to the left during the race with the herd, and the sun follows. Then the sun falls with the tune.
    private void RaiseTheSun(SceneObject sky)
    {
        const float width = 15, low = 1.7f;
        var turned = sky.ComesAlong([(course.Bar(25) - 0.3, -74), (course.Bar(27.5), 0)], 2.2f);
        var sun = turned.Part("Sun", At(13, -2.5f) + new Vector3(0, 0, 5)).Rises(course.Bar(12), new(0, -22, 0), 5, Ease.OutQuad)
            .Part("Aside", default).Floats(course.Bar(23.6), 2.6f, 1, new(-13, 0, 0));
        // The tune falls through one key after another: first one a bar, at last four.
        foreach (var bar in new[] { 26, 27, 28, 29, 29.5, 30, 30.25, 30.5, 30.75, 31 }) sun = sun.Part("Falls", default).Floats(course.Bar(bar), 0.16f, 1, new(0, -low, 0), Ease.OutQuad);
        sun.Part("Swells", default).Swells(course.Bar(25), 1, 1, new(1.5f, 1.5f, 1)).Solid("Cylinder 40", default, new(width, 0.1f, width), paints.Sun, new(-90, 0, 0))
            // The sun is visible only by day and the stars only by night, so each has its own layer.
            .Layer = Layers.Define("DAY");
    }

    // A band of haze hides the far edge of the snow while the camera looks from high above the slope.
    private void LayHaze(SceneObject sky)
    {
        const float apart = 5, elevation = -24, corner = 32, flat = 0.4f;
        var haze = sky.Part("Haze", default).Leaves(course.Bar(31.5), new(0, -12, 0)).Part("Rise", default).Comes(course.Bar(27), new(0, -12, 0), 1, Ease.OutSine);
        for (var i = -14; i <= 14; i++)
        {
            // Beyond the corners of the sky, the far edge of the snow is nearer and so lower on the screen.
            var lower = 0.7f * Math.Max(apart * Math.Abs(i) - corner, 0);
            var cloud = haze.Part("Side", default, new(0, apart * i, 0)).Part("Cloud", At(0, elevation - lower) - new Vector3(0, 0, 3));
            cloud.Transform.LocalScale = new(1, flat, 1);
            cloud.Glow(default, 40, paints.Haze, tilt: 0);
        }
    }

    // Hot-air balloons rise from behind the hills.
    private void SendUpBalloons(SceneObject sky)
    {
        const float speed = 1.6f, hidden = 25;
        foreach (var (i, aside) in new[] { -34, 26, 42, 12, -52, -16, 21, 50 }.Index())
        {
            var time = course.Bar(28.5 + 1.6 * i);
            var rise = sky.Part("Rise", At(aside, -6) + new Vector3(0, 0, 0.75f))
                .Passes(time, new(0, speed, 0), hidden, (float)(course.Song.End - time));
            // The balloons are flat, because there is little space in front of the mountains.
            rise.Part("Far", default).Take(Fair.AirBalloon(course.Beat, 4.6f - 0.7f * (i % 3), 0, paints.Silk, paints.Stripe, paints.Silk))
                .Transform.LocalScale = new(1, 1, 0.2f);
        }
    }

    // Northern lights shine above the village. They stretch with the notes of the glockenspiel.
    private void LightTheNorth(SceneObject sky)
    {
        const int count = 10, groups = 4;
        const float apart = 6.6f;
        PlayedNote[] bells = [.. course.Song.Played("glockenspiel").Where(note => note.Time > course.Bar(32))];
        for (var i = 0; i < count; i++)
        {
            // The rays are darker towards the left and right ends of the northern lights.
            var angle = apart * (i - (count - 1) / 2f);
            var ray = sky.Part("Ray", At(Distance * MathF.Tan(angle * Maths.Radians), 3 + 5 * MathF.Sin(0.15f * angle + 1)) + new Vector3(0, 0, 5));
            ray.Answers(bells.Where((_, note) => note % groups == i % groups),
                static ray => (ray.stretch, ray.attack, ray.release) = (new(1, 1.5f, 1), 0.12f, 1.2f));
            var color = Color.Lerp(new(0.1f, 0.9f, 0.6f), new(0.6f, 0.3f, 0.9f), Any(i, 46));
            color = (color * MathF.Cos(MathF.PI * angle / (apart * (count + 1)))).WithAlpha(1);
            var light = ray.Glow(default, 32 + 10 * Any(i, 45), paints.North, color, tilt: 0);
            light.Transform.LocalScale *= new Vector3(0.4f, 1, 1);
            light.Layer = Layers.Define("NIGHT");
        }
    }

    // Adds far mountain peaks, each with a lit and a shaded side.
    private void AddPeaks(SceneObject side, float foot, float height, int number)
    {
        for (var i = 0; i < 7; i++)
        {
            var tall = height * (0.55f + 0.55f * Any(number + i, 41));
            var wide = tall * (1.9f + 0.7f * Any(number + i, 42));
            var place = At(-Distance + 24 * (i + 0.5f * Any(number + i, 44)), foot) + new Vector3(0, 0, 3 - 0.1f * i + 0.07f * foot);
            AddPeak(side, place, wide, tall, number + i);
        }
    }

    private void AddPeak(SceneObject side, Vector3 place, float wide, float tall, int number)
    {
        string[] ridges = ["0.06,1 0.01,0.66 0.11,0.4 0.02,0", "-0.08,1 -0.04,0.7 -0.12,0.36 -0.05,0", "0,1 -0.07,0.6 0.04,0.42 -0.06,0"];
        var (peak, ridge) = (side.Part("Peak", place), ridges[(int)(3 * Any(number, 43))]);
        peak.Board($"0.5,0 {ridge}", default, wide, tall, 0.01f, paints.Peaks);
        peak.Board($"-0.5,0 {ridge}", default, wide, tall, 0.01f, paints.PeakShade);
    }

    private void BuildSummit()
    {
        RollSnowball();
        LineUpSnowmen();
        course.PutFree(Winter.Hut(0, 3.4f, paints.Wood, paints.Cap, paints.Window, paints.Cap), 1.7, true, 3, 5, 14, 26);
        course.PutFree(Winter.Snowman(1, 1.5f, paints.Cap, paints.Dark, paints.Red), 1.6, false, 1, 2.4f, 1, 9);
        foreach (var (i, time) in course.Beats(course.Bar(5), slides - 4, every: 12).Index().Skip(1))
            course.PutFree(Rocks.Peak(i, 8, 7, paints.Rock, paints.Cap), time, i % 2 == 0, 5.5f, 7, 7, 30);
    }

    // A snowball rolls ahead of the line, grows, and becomes the foot of a giant snowman.
    private void RollSnowball()
    {
        const float size = 8.8f, ahead = 20, room = 7;
        var (from, stands) = (course.Bar(5), course.Bar(6.5));
        var passes = stands + 3.2;
        var edge = course.Beats(from, passes + 0.6, 0.1).Max(time => course.On(time).Place.X);
        var place = course.On(passes).Up(-Depth).Place with { X = edge + room };
        var way = place.Z - course.On(from).Place.Z - ahead;
        // Keep the way of the ball free of scenery, and also the ground in front of it, so that nothing hides the ball.
        for (var z = -way - 16; z < 6; z += 3) course.KeepFree(place + new Vector3(0, 0, z), 0.6f * size, passes);
        course.Root.Part("Place of the snowball", place).Take(GreatSnowball.Build(from, stands, course.Beat, way, size, paints));
    }

    // Hopping snowmen stand in a row on the left, each larger than the one before.
    private void LineUpSnowmen()
    {
        const float away = 4.2f;
        var (from, to) = (course.Bar(7), Gorge.From - 0.6);
        var edge = course.Beats(from - 1, to + 1, 0.1).Min(time => course.On(time).Place.X);
        foreach (var (i, time) in course.Beats(from, to, every: 2).Index())
        {
            var size = 1.5f + 0.25f * i;
            var place = course.On(time).Up(-Depth).Place with { X = edge - away };
            course.KeepFree(place, size, time);
            var snowman = Winter.Snowman(i, size, paints.Cap, paints.Dark, paints.Red);
            snowman.Solid("Cylinder 10", new Vector3(0, 1.09f, 0) * size, new Vector3(0.5f, 0.13f, 0.5f) * size, i % 2 == 0 ? paints.Red : paints.Blue);
            var spot = course.Root.Part("Place of a snowman", place).Casts(0.8f * size, 1.2f * size, paints.Deep);
            spot.Part("Hop", default).Floats(i % 2 * course.Beat, course.Beat / 2, -1, new(0, 0.3f * size, 0), Ease.OutQuad).Take(snowman)
                .Within(time - 5, time + 3);
        }
    }

    // A ski lift runs beside the upper part of the slope.
    private void LineTheSlope()
    {
        const float away = 13, height = 13;
        var (from, to) = (slides + 0.5, Leaps - 0.6);
        var (top, foot) = (course.OnGround(from, true, away), course.OnGround(to, true, away));
        for (var share = 0f; share <= 1; share += 0.05f) course.KeepFree(Vector3.Lerp(top.Place, foot.Place, share), 4, from);
        course.Put(ElkLift.Build(slides - 2, (float)(Leaps - slides + 3), foot.Place - top.Place, height, paints), top);
    }

    // Spectators cheer beside the slope, and balloons take off.
    private void CheerAtTheSlope()
    {
        foreach (var time in new[] { course.Bar(24.2), course.Bar(25.8) })
        {
            var balloon = new SceneObject("Take-off");
            // The balloon flies off before the camera looks down on the slope.
            balloon.Part("Off", default).Leaves(Math.Min(time - 1.4, course.Bar(25)), new(0, 50, 10), 0.8f)
                .Part("Rise", new(0, 1, 0)).Floats(time - 4, 8, 1, new(0, 30, 16))
                .Take(Fair.AirBalloon(course.Beat, 5.4f, 0, paints.Red, paints.Cap, paints.Wood, stripes: 8));
            course.PutFree(balloon, time + 1, true, 4.4f, 9, 3.5f, 24);
        }

        foreach (var (i, time) in course.Beats(slides + 2, stands - 2, every: 4).Index())
            course.PutFree(Fair.Crowd([.. course.Beats(time - 5, time + 3)], 7, 4, paints.Wood, paints.Red, paints.Blue, paints.Needles),
                time, IsLeap(time) || i % 2 == 0, 2.2f, 1.6f, 3.6f, 14);
    }
}
