namespace Segno.Game;

/// <summary>
/// Reports at the beginning of each run whether its trigger time is still to come or has just passed. A reset of the level does not affect this
/// component.
/// </summary>
public sealed class TimeResetAnimator : TimeAnimator
{
    private const float JustPassed = 0.25f;

    public override void ResetAnimation() { }

    protected override void Start()
    {
        Listen(LevelBase.LevelStartFromSavePosition, LevelStartFromSavePosition);
        Listen(LevelBase.LevelRestartInit, LevelRestartInit);
        base.Start();
    }

    private void LevelRestartInit(LevelBase level) => Tell(level.SavePoints == null ? 0 : level.CurrentTime);

    // Reports, and then resets the component, so that it acts at its trigger time even if it has already acted while the level was prepared.
    private void LevelStartFromSavePosition(LevelBase level, float time)
    {
        StopVireoAnimators();
        Tell(time);
        Rearm();
        if (DisableRendB4Anim) DisableRenderers();
    }

    private void Tell(float start)
    {
        if (TriggerTime < 0) return;
        if (start <= EffectiveTriggerTime)
        {
            OnInitTriggered.Raise();
            return;
        }

        TriggeredTimeDelay = start - EffectiveTriggerTime;
        if (TriggeredTimeDelay <= JustPassed) OnReseted.Raise();
    }
}
