namespace Segno.Game;

/// <summary>Tells at the beginning of each run whether its moment is still to come, or has just passed. The reset of the level leaves it alone.</summary>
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

    // It waits for its moment anew, also where it has acted while the level caught up.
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
