/*
 * Starts the same fog change from a volume entry or from `ForceTrigger`, through the shared
 * `FogEffects` instance.
 */
namespace Segno.Game;

/// <summary>Changes the distances of the fog whenever the line enters this volume.</summary>
public sealed class FogTrigg : TimeAnimator, IVolumeListener
{
    [Authored] public float startDist;
    [Authored] public float endDist;
    [Authored] public float duration;
    [Authored] public Ease ease;

    public override void ForceTrigger()
    {
        Animate();
        base.ForceTrigger();
    }

    public void VolumeEntered(Collider other)
    {
        // Only colliders on this exact layer count. Nothing blocks a repeat, so each such entry
        // starts the change again.
        if (Layers.NameOf(other.SceneObject.Layer) == "HARACTER") Animate();
    }

    private void Animate() => FogEffects.INSTANCE.AnimateFog(startDist, endDist, null, duration, ease, TriggeredTimeDelay, false, true);
}
