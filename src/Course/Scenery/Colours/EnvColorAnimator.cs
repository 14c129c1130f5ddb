namespace Segno.Game;

/// <summary>Blends the level's colours to another colour set at its trigger time in the song.</summary>
public sealed class EnvColorAnimator : TimeAnimator
{
    [Authored] public float duration;
    [Authored] public ColorSetEditor? colorSet;

    public void SetDuration(float d) => duration = d;

    protected override void Start()
    {
        delayDuration = duration;
        base.Start();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        EnvColorEffect.INSTANCE?.Show(colorSet, duration, initTrigger ? TriggeredTimeDelay : 0);
    }
}
