namespace Segno.Game;

// Ads inside a page of the game: there are none.
public static partial class QVXSDKBindings
{
    public static bool NativeAdIsReady() => false;
    public static void AdShowNativeAd(float left, float bottom, float width, float height) { }
    public static void CloseNativeAd() { }
}
