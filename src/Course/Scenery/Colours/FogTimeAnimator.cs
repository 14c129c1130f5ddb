/*
 * Hands the authored fog distances to the shared `FogEffects` instance, either at the trigger time
 * or on `ForceTrigger`.
 */
namespace Segno.Game;

/// <summary>Changes the distances of the fog at its trigger time in the song.</summary>
public sealed class FogTimeAnimator : TimeAnimator
{
    [Authored] public float startDist;
    [Authored] public float endDist;
    [Authored] public float duration;
    [Authored] public Ease ease;

    public override void ForceTrigger()
    {
        Animate(0, startWithLevel: false, saveParams: false);
        base.ForceTrigger();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        // Does nothing if the component has already triggered. On an initial trigger 2 s late, the
        // change begins at position 2 and its parameters are not saved.
        if (!WasTriggered) Animate(initTrigger ? TriggeredTimeDelay : 0, initTrigger, saveParams: !initTrigger);
        base.TimeTriggered(initTrigger);
    }

    private void Animate(float position, bool startWithLevel, bool saveParams) =>
        FogEffects.INSTANCE.AnimateFog(startDist, endDist, null, duration, ease, position, startWithLevel, saveParams);
}
