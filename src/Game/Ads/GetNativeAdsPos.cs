namespace Segno.Game;

/// <summary>A part of the result screen that an advertisement can fill.</summary>
public sealed class GetNativeAdsPos : Component
{
    private readonly IconPositionInfo place = new(default, 0, 0, 0, 0);

    /// <summary>Shows an advertisement; returns false if none is ready.</summary>
    public bool Show()
    {
        if (SceneObject == null || !QVXSDKBindings.NativeAdIsReady()) return false;
        QVXSDKBindings.AdShowNativeAd(place.x, place.y, place.width, place.height);
        return true;
    }

    public void Close()
    {
        if (SceneObject != null) QVXSDKBindings.CloseNativeAd();
    }

    protected override void OnDestroy() => QVXSDKBindings.CloseNativeAd();
}
