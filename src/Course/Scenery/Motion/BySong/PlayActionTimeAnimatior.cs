namespace Segno.Game;

/// <summary>
/// Raises `OnResetedByTimeContinue` at a reset for a run from a checkpoint after the trigger time. At other resets, usually raises
/// `OnResetedByTimeInit`.
/// </summary>
public class PlayActionTimeAnimatior : TimeAnimator
{
    [Authored] public Signal OnResetedByTimeInit { get; set; } = new();
    [Authored] public Signal OnResetedByTimeContinue { get; set; } = new();

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        OnResetByTime();
    }

    public virtual void OnResetByTime()
    {
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level) return;
        (level.initAnimationsTime < TriggerTime ? OnResetedByTimeInit : OnResetedByTimeContinue).Raise();
    }
}
