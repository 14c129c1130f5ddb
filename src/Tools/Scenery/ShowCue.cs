using Segno.Game;

namespace Segno.Tools;

/// <summary>Runs any code at its trigger time in a show's song. Level files can only store calls of component methods instead.</summary>
public sealed class ShowCue : TimeAnimator
{
    public Action? Act { get; set; }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        Act?.Invoke();
    }
}
