namespace Segno.Game;

/// <summary>
/// Shows one of two scenery layers on the main camera. At first, the layer <see cref="HideLayerMask"/> is visible; <see cref="Play"/> shows the other
/// one. Disabling the component restores the camera.
/// </summary>
[ForLevels]
[IgnoredMembers("DiscardChangeOnHeroKilled")]
public sealed class GamePlayLayerSwitcher : Component
{
    private LayerMask? originLayerMask;
    private int showLayerMaskValue;
    private int hideLayerMaskValue;

    /// <summary>Name of the layer that <see cref="Play"/> shows. `HideLayerMask` is the layer that <see cref="Play"/> hides.</summary>
    [Authored] public string ShowLayerMask = "";
    [Authored] public string HideLayerMask = "";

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

    // Shows one layer and hides another. Both must exist: an unknown layer has the number -1, which selects the last layer.
    private static void Swap(int shown, int hidden)
    {
        if (CameraHolder.INSTANCE is { MainCamera: var camera }) camera.Layers = new((camera.Layers.Bits | 1u << shown) & ~(1u << hidden));
    }
}
