using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Snow and clouds.</summary>
internal static class Weather
{
    /// <summary>Builds a cloud that drifts aside and back, and swells on every second beat.</summary>
    public static SceneObject Cloud(double time, float beat, int times, float size, Material material)
    {
        var piece = new SceneObject("Cloud");
        var cloud = piece.Part("Drift", new(0, 2.2f * size, 0))
            .Floats(time, beat * 8, 2, new(1.2f * size, 0, 0)).Part("Puff", default).Beats(time, beat * 2, times, new(1.08f, 0.88f, 1.08f), Ease.OutBack);
        Vector4[] balls = [new(0, 0, 0, 1), new(-0.62f, -0.12f, 0.04f, 0.72f),
            new(0.64f, -0.1f, 0, 0.76f), new(0.2f, 0.1f, -0.4f, 0.6f), new(1.1f, -0.2f, 0.05f, 0.46f)];
        foreach (var ball in balls) cloud.Solid("Sphere 10", ball.AsVector3() * size, new Vector3(1, 0.72f, 1) * ball.W * size, material);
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
}
