namespace Segno.Game;

/// <summary>Raises `OnResetedByTimeInit` at a reset if the run starts before the trigger time, otherwise `OnResetedByTimeContinue`.</summary>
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
