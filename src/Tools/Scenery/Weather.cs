/*
 * Builds weather from two kinds of moving parts: solids with animations that repeat, and particle
 * systems that start or change at set times. Rain and petals hang below a part that `Follows`
 * moves along the course, so that a limited area of weather is enough for a long stretch. A
 * particle system must be added before the code that looks it up with `Find`.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Rain, puddles, snow, petals and clouds.</summary>
internal static class Weather
{
    /// <summary>Builds raindrops. Each drop hits the ground once every two beats.</summary>
    public static SceneObject Rain(CourseBuilder course, double from, double to, float beat, Material drops, float depth)
    {
        const int count = 90;
        var piece = new SceneObject("Rain");
        var cloud = piece.Part("Cloud", default).Follows(course, from, to);
        for (var i = 0; i < count; i++)
        {
            // The fractional parts of multiples of two constants spread the drops over x from -17
            // to 17 and z from -8 to 38, the same way in each build. Drop 1 is at about x 8.7 and
            // z 18.2.
            var place = new Vector3(i * 0.7549f % 1 * 34 - 17, -depth, i * 0.5698f % 1 * 46 - 8);
            // Starts are spread over eight steps of a quarter beat: drop 1 starts 1.25 beats late,
            // drop 2 half a beat. The count is cut to whole periods, so 8 seconds with a beat of
            // 0.5 give 8.
            cloud.Solid("Cube", place, new(0.06f, 1.2f, 0.06f), drops)
                .Rains(from + i * 5 % 8 * beat / 4, beat * 2, (int)((to - from) / beat / 2), new(0, 26, 0));
        }

        return piece;
    }

    /// <summary>Builds a cloud that drifts aside and back, and swells on every second beat.</summary>
    public static SceneObject Cloud(double time, float beat, int times, float size, Material material)
    {
        var piece = new SceneObject("Cloud");
        var cloud = piece.Part("Drift", new(0, 2.2f * size, 0))
            .Floats(time, beat * 8, 2, new(1.2f * size, 0, 0)).Part("Puff", default).Beats(time, beat * 2, times, new(1.08f, 0.88f, 1.08f), Ease.OutBack);
        Vector4[] balls = [new(0, 0, 0, 1), new(-0.62f, -0.12f, 0.04f, 0.72f),
            new(0.64f, -0.1f, 0, 0.76f), new(0.2f, 0.1f, -0.4f, 0.6f), new(1.1f, -0.2f, 0.05f, 0.46f)];
        // X, Y and Z of a ball are its place and W its width, in units of `size`. The factor 0.72
        // flattens it.
        foreach (var ball in balls) cloud.Solid("Sphere 10", ball.AsVector3() * size, new Vector3(1, 0.72f, 1) * ball.W * size, material);
        return piece;
    }

    /// <summary>Builds a puddle in which rings spread.</summary>
    public static SceneObject Puddle(double time, float every, int times, float size, Material rings, Material water)
    {
        var piece = new SceneObject("Puddle");
        piece.Solid("Cylinder 20", new(0, 0.062f, 0), new(size, 0.02f, size), water);
        for (var i = 0; i < 2; i++)
            piece.Part("Ring", new(0, 0.085f, 0))
                .Beats(time + i * every / 2, every, times, new(0.05f, 1, 0.05f), Ease.OutQuad)
                .Solid("Ripple 24", default, new(size * 0.9f, 1, size * 0.9f), rings);
        return piece;
    }

    /// <summary>Builds petals that sink and tumble.</summary>
    public static SceneObject Petals(CourseBuilder course, double from, double to, Material material, float rate)
    {
        var piece = new SceneObject("Petals");
        var cloud = piece.Part("Cloud", default).Follows(course, from, to);
        cloud.Part("Fall", new(0, 9, 16)).Add<ParticleSystem>(fall =>
        {
            fall.SetLook(Mesh.Shape("Leaf"), material);
            fall.SetEmitter(EmitterShape.Box, new(30, 2, 40));
            fall.SetFlow(rate, max: 90);
            fall.SetStart(lifetime: new(2.6f, 3.4f), speed: new(-1, 0), size: new(0.35f, 0.6f));
            fall.Velocity = new(-1.6f, -3.4f, 0);
            fall.RotationSpeed = 150;
            fall.StartRotation = new(0, 360);
            fall.PlaysOnAwake = false;
        });
        // The petals wait for `from`, as the system doesn't play on awake, and stop on a reset.
        // The time `to` just ends the movement of the cloud.
        var (start, petals) = (piece.Add<TimeAnimator>(), piece.Find<ParticleSystem>()!);
        start.TriggerTime = (float)from;
        start.OnTriggered.Wire(petals, nameof(petals.Play));
        start.OnReseted.Wire(petals, nameof(petals.Stop));
        return piece;
    }

    /// <summary>Builds snowfall over an area. A storm drives the flakes aside between the times `storm` and `calm`.</summary>
    public static SceneObject Snowfall(double storm, double calm, Vector3 room, Material flakes)
    {
        var piece = new SceneObject("Snowfall");
        piece.Part("Fall", new(0, room.Y, 0)).Add<ParticleSystem>(fall =>
        {
            fall.SetLook(Mesh.Shape("Crystal 4"), flakes);
            fall.SetEmitter(EmitterShape.Box, room with { Y = 1 });
            // 40 flakes a second that live 4 seconds make exactly the 160 allowed. At a quarter of
            // the room's height per second, a flake reaches the ground as its life ends. So
            // lifetime, speed and limit must change together.
            fall.SetFlow(rate: 40, max: 160);
            fall.SetStart(lifetime: new(4, 4), speed: new(0, 0), size: new(0.12f, 0.3f));
            fall.Velocity = new(0, -room.Y / 4, 0);
            fall.Flutter = 0.5f;
        });
        var snow = piece.Add<Snow>(snow =>
        {
            snow.Particles = [piece.Find<ParticleSystem>()!];
            snow.BlizzardVelocity = 14;
            snow.StartStopBlizzardDuration = 1;
        });
        piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)storm).OnTriggered.Wire(snow, nameof(snow.StartBlizzard));
        var end = piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)calm);
        end.OnTriggered.Wire(snow, nameof(snow.StopBlizzard), false);
        end.OnReseted.Wire(snow, nameof(snow.StopBlizzard), true);
        return piece;
    }

    // Moves the part along the course. One straight line for each bar is accurate enough.
    private static SceneObject Follows(this SceneObject part, CourseBuilder course, double from, double to)
    {
        var start = course.On(from).Place;
        // The margin of 0.01 avoids a tiny last step caused by rounding. With bars of 2 seconds,
        // 10 to 15 gives steps that end at 12, 14 and 15. The bar length must be above zero, or
        // the loop doesn't end.
        for (var time = from; time < to - 0.01; time += course.Song.BarLength)
        {
            var next = Math.Min(time + course.Song.BarLength, to);
            // The target is measured from the place at `from`, not from the end of the previous
            // step. Linear easing keeps the part from slowing down at each bar.
            part.Floats(time, (float)(next - time), 1, course.On(next).Place - start, Ease.Linear);
        }

        return part;
    }
}
