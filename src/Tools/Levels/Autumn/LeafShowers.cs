using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Leaves that fall from the stag's antlers.</summary>
internal static class LeafShowers
{
    // The middle of both antlers, relative to the head.
    private static readonly Vector3 Crown = new(0, 11, 0);

    /// <summary>Shakes leaves off the antlers at each of the times. The colours take turns.</summary>
    /// <param name="count">The number of leaves that fall each time.</param>
    /// <param name="wind">The velocity of the wind in world units per second.</param>
    public static void ShedsLeaves(this GreatStag stag, StagCoat coat, IEnumerable<double> times, int count, Vector3 wind)
    {
        var holder = stag.Head.Part("Showers", Crown);
        var showers = holder.Add<ParticleForBridge>(showers =>
            showers.myParticles = [.. coat.Leaves.Select(paint => AddShower(holder, paint, count, wind))]);
        foreach (var (i, time) in times.Index()) holder.CallsOnce(time, showers, nameof(showers.PlayParticle), argument: i % coat.Leaves.Count);
    }

    private static ParticleSystem AddShower(SceneObject holder, Material paint, int count, Vector3 wind) =>
        holder.Part("Shower", default).Add<ParticleSystem>(leaves =>
        {
            leaves.SetLook(Mesh.Shape("Card " + GreatLeaf.Outline), paint);
            leaves.SetEmitter(EmitterShape.Sphere, new(11, 5, 5));
            leaves.PlaysOnAwake = false;
            leaves.IsLooping = false;
            leaves.Duration = 0.2f;
            leaves.SetFlow(rate: 0, max: count);
            leaves.Bursts = [new(0, count)];
            leaves.SetStart(lifetime: new(1.6f, 2.6f), speed: new(1, 10), size: new(1.1f, 2));
            leaves.StartRotation = new(0, 360);
            leaves.Velocity = wind;
            leaves.Gravity = 0.35f;
            leaves.Flutter = 0.8f;
            leaves.RotationSpeed = 240;
            leaves.SizeOverLife = new(new(0, 1), new(0.8f, 1), new(1, 0, -5, -5));
        });
}
