namespace Segno.Game;

/// <summary>Tells at each reset whether the run goes on before or behind its moment.</summary>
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
        if (LevelsController.INSTANCE.CurrentLevel.OrNone() is not { } level) return;
        (level.initAnimationsTime < TriggerTime ? OnResetedByTimeInit : OnResetedByTimeContinue).Raise();
    }
}
