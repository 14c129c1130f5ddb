namespace Segno.Game;

/// <summary>Lets events of the level show and hide renderers.</summary>
public sealed class RenderersAnim : TimeAnimator
{
    /// <summary>The renderers to switch; if null, those on the object and on the active objects below it.</summary>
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
