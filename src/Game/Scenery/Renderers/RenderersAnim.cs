namespace Segno.Game;

/// <summary>
/// Shows and hides the renderers of an object when its own events call it, such as <c>OnTriggered</c>. In a run that starts later, these events come
/// immediately.
/// </summary>
public sealed class RenderersAnim : TimeAnimator
{
    /// <summary>The renderers to switch; if null, all on the object and below it.</summary>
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
