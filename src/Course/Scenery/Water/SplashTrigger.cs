namespace Segno.Game;

/// <summary>Moves its splash effect to each object that enters this trigger.</summary>
[ForLevels]
public sealed class SplashTrigger : Component, IVolumeListener
{
    [Authored] public Transform? splashParticle;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (splashParticle != null) splashParticle.Position = other.Transform.Position;
    }
}
