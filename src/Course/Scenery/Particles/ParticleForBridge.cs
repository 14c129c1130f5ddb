/*
 * Restarts the particle system at a given index, and logs an error at start for each empty entry.
 */
namespace Segno.Game;

/// <summary>Lets a level restart one of several particle systems.</summary>
[ForLevels]
public sealed class ParticleForBridge : Component
{
    [Authored] public ParticleSystem?[] myParticles = [];

    [SceneCallable]
    public void PlayParticle(int index)
    {
        // The cast turns -1 into 4294967295, so one comparison rejects negative and too large
        // indexes.
        if ((uint)index >= myParticles.Length || myParticles[index].OrNull() is not { } system) return;
        if (system.IsPlaying) system.Stop(clear: true);
        system.Play();
    }

    protected override void Start()
    {
        foreach (var system in myParticles)
            if (system == null) Log.Error("Your array contains empty fields !");
    }
}
