/*
 * Lets a scene event restart one of several particle systems, picked by its place in the array.
 */
namespace Segno.Game;

/// <summary>Plays one of its particle systems from the beginning.</summary>
[ForLevels]
public sealed class ParticleForBridge : Component
{
    [Authored] public ParticleSystem?[] myParticles = [];

    [SceneCallable]
    public void PlayParticle(int index)
    {
        // As uint, a negative index such as -1 becomes huge, so one comparison rejects both ends.
        if ((uint)index >= myParticles.Length || myParticles[index].OrNone() is not { } system) return;
        if (system.IsPlaying) system.Stop(clear: true);
        system.Play();
    }

    protected override void Start()
    {
        foreach (var system in myParticles)
            if (system == null) Log.Error("Your array contains empty fields !");
    }
}
