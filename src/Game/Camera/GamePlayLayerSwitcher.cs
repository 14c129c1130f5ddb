namespace Segno.Game;

/// <summary>
/// Lets the main camera show one of two layers of scenery, first the one that <see cref="Play"/> hides. Destroying the component restores the camera.
/// </summary>
[ForLevels]
public sealed class GamePlayLayerSwitcher : Component
{
    private LayerMask? originLayerMask;
    private int showLayerMaskValue;
    private int hideLayerMaskValue;

    /// <summary>The names of the layers that <see cref="Play"/> shows and hides.</summary>
    [Authored] public string ShowLayerMask = "";
    [Authored] public string HideLayerMask = "";
    [Authored] public bool DiscardChangeOnHeroKilled = true;

    [SceneCallable] public void Play() => Swap(showLayerMaskValue, hideLayerMaskValue);

    [SceneCallable] public void Reset() => Swap(hideLayerMaskValue, showLayerMaskValue);

    [SceneCallable]
    public void Restore()
    {
        if (CameraHolder.INSTANCE is { } rig && originLayerMask is { } mask) rig.MainCamera.Layers = mask;
    }

    protected override void Awake()
    {
        originLayerMask = CameraHolder.INSTANCE?.MainCamera.Layers;
        (showLayerMaskValue, hideLayerMaskValue) = (Layers.Named(ShowLayerMask), Layers.Named(HideLayerMask));
        Reset();
    }

    protected override void OnDisable() => Restore();

    // An unknown layer has the number -1, which would select the last layer.
    private static void Swap(int shown, int hidden)
    {
        if (CameraHolder.INSTANCE is { MainCamera: var camera }) camera.Layers = new((camera.Layers.Bits | 1u << shown) & ~(1u << hidden));
    }
}
