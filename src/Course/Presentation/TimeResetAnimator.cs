namespace Segno.Game;

/// <summary>
/// Acts at its trigger time in the song, and can raise `OnInitTriggered` or `OnReseted` before a run. After the component has acted, only a start from a
/// checkpoint lets it act at its trigger time again.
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

    // The component may already have acted while the level was prepared, so `Rearm` lets it act again in this run.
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
