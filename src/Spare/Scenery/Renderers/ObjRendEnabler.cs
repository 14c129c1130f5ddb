namespace Segno.Game;

/// <summary>Shows or hides the renderers of its object at its trigger time in the song.</summary>
public sealed class ObjRendEnabler : TimeAnimator
{
    private List<Renderer> renderers = [];

    /// <summary>
    /// Whether the renderers are shown until the trigger time. If not, they keep their state until then. Used only if `rendererEnabled` is false.
    /// </summary>
    [Authored] public bool normalEnabler;

    /// <summary>Whether the renderers are shown from the trigger time on, and hidden before it.</summary>
    [Authored] public bool rendererEnabled;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Prepare();
    }

    protected override void Start()
    {
        base.Start();
        renderers = SceneObject.FindAll<Renderer>();
        Prepare();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        renderers.SwitchAll(rendererEnabled);
    }

    private void Prepare()
    {
        if (normalEnabler || rendererEnabled) renderers.SwitchAll(!rendererEnabled);
    }
}
