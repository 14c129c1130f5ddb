using Segno.Game;

namespace Segno.Tools;

/// <summary>Does anything at a moment of a show's song; what stands in a level file has to get by with calls.</summary>
public sealed class ShowCue : TimeAnimator
{
    public Action? Act { get; set; }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        Act?.Invoke();
    }
}
