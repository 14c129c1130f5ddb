namespace Segno.Game;

/// <summary>Hides things at a moment of the song and at each reset; whoever wants them back shows them.</summary>
public sealed class RendsOff : TimeAnimator
{
    [Authored] public Renderer[] mRenderer = [];

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        mRenderer.SwitchAll(false);
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        mRenderer.SwitchAll(false);
    }
}
