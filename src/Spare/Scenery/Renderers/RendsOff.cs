namespace Segno.Game;

/// <summary>Hides renderers at its trigger time in the song and at each reset. Another component must show them again.</summary>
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
