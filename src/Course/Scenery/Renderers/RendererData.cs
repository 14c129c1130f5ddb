namespace Segno.Game;

/// <summary>Enables and disables the renderers of its object, while the object itself stays active.</summary>
[ForLevels]
public sealed class RendererData : Component
{
    private List<Renderer> childRenderers = [];

    [SceneCallable]
    public void RendsSwitch(bool enabled)
    {
        if (childRenderers.Count == 0) childRenderers = SceneObject.FindAll<Renderer>();
        childRenderers.SwitchAll(enabled);
    }

    protected override void Awake() => childRenderers = SceneObject.FindAll<Renderer>();
}

/// <summary>Enables and disables many renderers together.</summary>
internal static class RendererGroup
{
    public static void SwitchAll<T>(this IReadOnlyList<T> renderers, bool on) where T : Renderer
    {
        foreach (var renderer in renderers) StaticBatch.Switch(renderer, on);
    }
}
