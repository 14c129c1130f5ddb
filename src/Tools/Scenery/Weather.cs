using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Petals and snow.</summary>
internal static class Weather
{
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
        for (var time = from; time < to - 0.01; time += course.Song.BarLength)
        {
            var next = Math.Min(time + course.Song.BarLength, to);
            part.Floats(time, (float)(next - time), 1, course.On(next).Place - start, Ease.Linear);
        }

        return part;
    }
}
