namespace Segno.Game;

/// <summary>Shows and hides what is drawn of an object by its own events, such as <c>OnTriggered</c>, which come at once also while catching up.</summary>
public sealed class RenderersAnim : TimeAnimator
{
    /// <summary>All on and below the object, unless others are set.</summary>
    [Authored] public Renderer[]? childRenderers;

    [SceneCallable] public void _EnableRenderers() => Gathered.SwitchAll(true);

    [SceneCallable] public void _DisableRenderers() => Gathered.SwitchAll(false);

    private Renderer[] Gathered => childRenderers ??= [.. SceneObject.FindAll<Renderer>()];

    protected override void Awake() => _ = Gathered;

    protected override void TimeTriggered(bool initTrigger)
    {
        FireOnTriggered();
        base.TimeTriggered(initTrigger);
    }
}
