namespace Segno.Game;

/// <summary>Moves the fog at a moment of the song.</summary>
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
        // What is caught up with stands in the level already: only a change that the player saw is one to go on with after a crown.
        if (!WasTriggered) Animate(initTrigger ? TriggeredTimeDelay : 0, initTrigger, !initTrigger);
        base.TimeTriggered(initTrigger);
    }

    private void Animate(float position, bool startWithLevel, bool saveParams) =>
        FogEffects.INSTANCE.AnimateFog(startDist, endDist, null, duration, ease, position, startWithLevel, saveParams);
}
