namespace Segno.Game;

/// <summary>Lets the main camera see one of two layers of scenery, at first the one that will be hidden; it sees as before once this goes.</summary>
[ForLevels]
public sealed class GamePlayLayerSwitcher : Component
{
    private LayerMask? originLayerMask;
    private int showLayerMaskValue;
    private int hideLayerMaskValue;

    /// <summary>Names of the layers that <see cref="Play"/> shows and hides.</summary>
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

    // An unknown layer is number -1, which is the last one.
    private static void Swap(int shown, int hidden)
    {
        if (CameraHolder.INSTANCE is { MainCamera: var camera }) camera.Layers = new((camera.Layers.Bits | 1u << shown) & ~(1u << hidden));
    }
}
