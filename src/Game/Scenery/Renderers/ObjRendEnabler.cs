namespace Segno.Game;

/// <summary>Shows or hides all that is drawn of an object at a moment of the song.</summary>
public sealed class ObjRendEnabler : TimeAnimator
{
    private List<Renderer> renderers = [];

    /// <summary>Before it hides things, it shows them; without this they stay as they are.</summary>
    [Authored] public bool normalEnabler;

    /// <summary>Shows things, which are hidden until then.</summary>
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
