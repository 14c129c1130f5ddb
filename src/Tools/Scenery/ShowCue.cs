using Segno.Game;

namespace Segno.Tools;

/// <summary>Runs any code at its trigger time in a show. Levels cannot use this component, because their files cannot store code.</summary>
public sealed class ShowCue : TimeAnimator
{
    public Action? Act { get; set; }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        Act?.Invoke();
    }
}
