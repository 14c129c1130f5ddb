using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sky with sun, stars, balloons and northern lights, and the range below it.
internal sealed partial class MountainsCourse
{
    // Height by which the horizon is raised where the camera is low.
    private const float Low = 9;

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
        RaiseTheRange(sky);
        LayHaze(sky);
        SendUpBalloons(sky);
        RaiseTheSun(sky);
        LightTheStars(sky);
        LightTheNorth(sky);
    }

    // Adds rows of mountains and hills all around.
    private void RaiseTheRange(SceneObject sky)
    {
        foreach (var angle in new[] { -45, 45 })
        {
            AddPeak(sky.Part("Corner", default, new(0, angle, 0)), new(0, 1.34f * At(0, -9).Y, 1.34f * Distance + 1), 32, 16, angle);
            foreach (var (i, hills) in paints.Hills.Index())
                Row(sky.Part("Corner", default, new(0, angle, 0)), i).AddHillCorner(-13 - 5 * i, 3.4f + 0.5f * i, i, hills);
        }

        foreach (var angle in new[] { -90, 0, 90 })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            var peaks = side.Part("Peaks", default);
            peaks.Add<StaticObjectsContainer>();
            AddPeaks(peaks, -9, 15, angle + 1);
            AddPeaks(peaks, -13, 11, angle + 30);
            foreach (var (i, hills) in paints.Hills.Index()) Row(side, i).AddHills(-13 - 5 * i, 3.4f + 0.5f * i, i, hills);
        }

        // The lowest row of hills appears for the view from high above the slope.
        SceneObject Row(SceneObject side, int row) => row < paints.Hills.Length - 1 ? side : ShowAtTheSlope(side);
    }

    // Returns a part that rises for the view down the slope, and then sinks again.
    private SceneObject ShowAtTheSlope(SceneObject sky) => sky.Part("At the slope", default).Leaves(course.Bar(31.5), new(0, -12, 0))
        .Part("Rise", default).Comes(course.Bar(27), new(0, -12, 0), 1, Ease.OutSine);

    // The stars are visible only by night and the sun only by day, so each has its own layer.
    private void LightTheStars(SceneObject sky)
    {
        for (var i = 0; i < 110; i++)
        {
            var place = At(170 * Any(i, 31) - 85, 0) + new Vector3(0, 4 + 50 * Any(i, 32), 4);
            sky.Solid("Quad", place, new(0.25f + 0.5f * MathF.Pow(Any(i, 33), 4)), paints.Star, new(0, 0, 45)).Layer = Layers.Define("NIGHT");
        }

        var change = new SceneObject("Day and night", course.Root);
        var layers = change.Add<GamePlayLayerSwitcher>(static layers =>
        {
            layers.ShowLayerMask = "NIGHT";
            layers.HideLayerMask = "DAY";
        });
        change.Calls(course.Bar(32) - 0.4, layers, nameof(layers.Play), nameof(layers.Reset));
    }

    // The sun rises in bar 12. The camera looks to the left during the race with the herd, and the sun follows. Then the sun falls with the tune.
    private void RaiseTheSun(SceneObject sky)
    {
        const float width = 15, low = 1.7f;
        var turned = sky.ComesAlong([(course.Bar(25) - 0.3, -74), (course.Bar(27.5), 0)], 2.2f);
        var sun = turned.Part("Sun", At(13, -2.5f) + new Vector3(0, 0, 5)).Rises(course.Bar(12), new(0, -22, 0), 5, Ease.OutQuad)
            .Part("Aside", default).Floats(course.Bar(23.6), 2.6f, 1, new(-13, 0, 0));
        // The tune falls through one key after another: first one a bar, at last four.
        foreach (var bar in new[] { 26, 27, 28, 29, 29.5, 30, 30.25, 30.5, 30.75, 31 })
            sun = sun.Part("Falls", default).Floats(course.Bar(bar), 0.16f, 1, new(0, -low, 0), Ease.OutQuad);
        sun.Part("Swells", default).Swells(course.Bar(25), 1, 1, new(1.5f, 1.5f, 1))
            .Solid("Cylinder 40", default, new(width, 0.1f, width), paints.Sun, new(-90, 0, 0))
            .Layer = Layers.Define("DAY");
    }

    // A band of haze hides the far edge of the snow while the camera looks from high above the slope.
    private void LayHaze(SceneObject sky)
    {
        const float apart = 5, elevation = -24, corner = 32, flat = 0.4f;
        var haze = ShowAtTheSlope(sky);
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
                static ray =>
                {
                    ray.stretch = new(1, 1.5f, 1);
                    ray.attack = 0.12f;
                    ray.release = 1.2f;
                });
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
        var peak = side.Part("Peak", place);
        var ridge = ridges[(int)(3 * Any(number, 43))];
        peak.Board($"0.5,0 {ridge}", default, wide, tall, 0.01f, paints.Peaks);
        peak.Board($"-0.5,0 {ridge}", default, wide, tall, 0.01f, paints.PeakShade);
    }

    // Returns a parent that rises when the camera goes down, so that the horizon stays in view.
    private SceneObject KeepTheHorizon(SceneObject sky)
    {
        const float deep = 1.5f;
        var land = sky.Part("Horizon", new(0, Low, 0));
        foreach (var (i, time) in new[] { course.Bar(5.3), course.Bar(9.3), course.Bar(17), course.Bar(39.6), course.Song.End }.Index())
            land = land.Part("Horizon", default).Floats(time, 2.6f, 1, new(0, i % 2 == 0 ? -Low : Low, 0));
        // The range slips with the tune.
        foreach (var (from, to) in Slips)
            land = land.Part("Slips", default).Floats(from, 0.15f, 1, new(0, -deep, 0), Ease.OutQuad)
                .Part("Climbs back", default).Floats(to, 0.3f, 1, new(0, deep, 0));
        return land;
    }
}
