using Segno.Game;

namespace Segno.Tools;

/// <summary>Runs any code at its trigger time in a show. Levels cannot use it, because their files store only calls of component methods.</summary>
public sealed class ShowCue : TimeAnimator
{
    public Action? Act { get; set; }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        Act?.Invoke();
    }
}
