/*
 * Animates the fog to the authored values when the hero enters the volume, or when the scene calls
 * `Trigger` directly.
 */
namespace Segno.Game;

/// <summary>Animates the fog distances, and the fog colour if `AnimateFogColor` is set.</summary>
public sealed class FogChangeTrigger : Trigger
{
    [Authored] public float startDist;
    [Authored] public float endDist;
    [Authored] public float duration;
    [Authored] public Ease ease;
    [Authored] public bool AnimateFogColor;
    [Authored] public Color FogColor;

    [SceneCallable]
    public void Trigger()
    {
        FogEffects.INSTANCE.AnimateFog(startDist, endDist, null, duration, ease, 0, false, true);
        // Shares duration and ease with the distances, so colour and distance change in step.
        if (AnimateFogColor) FogEffects.INSTANCE.AnimateFogColor(FogColor, duration, ease, 0, false, true);
    }

    protected override void Entered(Hero hero) => Trigger();
}
