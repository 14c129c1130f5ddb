/*
 * Answers the game's ad calls without showing anything: the show and load methods are empty or
 * return false, so callers take their path for a missing ad. Two results depend on state, which
 * the nested Ads singleton holds. One is the class name, written by didReceiveUnifiedNativeAdEvent
 * and read through nativeClassName. The other is the rewarded video answer, which comes from
 * VideoAdManager.
 */
namespace Segno.Game;

// Ads of the platform's service, which has none. The game's videos come from `Advertisements`.
public static partial class QVXSDKBindings
{
    /// <summary>The type of the last received ad that is part of a page.</summary>
    public static string nativeClassName => Ads.Instance.ClassName;

    public static void ShowAdmobTestUI(string admobAppId) { }

    public static void QVXInitRewardedVideo() { }
    public static void QVXShowRewardedVideo(int scene) { }

    /// <summary>Returns whether a rewarded video is available. The first result is kept until the program ends.</summary>
    public static bool QVXCanShowRewardedVideo(int scene, bool isClicked) => Ads.Instance.CanShowVideo ??= VideoAdManager.Instance.IsRewardVideoAvailable();

    public static void QVXInitOpenScreen() { }
    public static void QVXShowOpenScreen() { }
    public static bool QVXCanShowOpenScreen(bool isNewUser, int scene) => false;

    public static void AdmobNativeAdLoad(string adUnitID) { }
    public static bool NativeAdIsReady() => false;
    public static void AdShowNativeAd(float leftMargin, float bottomMargin, float width, float height) { }
    public static void CloseNativeAd() { }
    public static void nativeAdFailToReceiveWithErrorEvent(string className) { }
    /// <summary>
    /// Each call overwrites the previous name, so nativeClassName gives the latest one.
    /// NativeAdIsReady stays false even after this call.
    /// </summary>
    public static void didReceiveUnifiedNativeAdEvent(string className) => Ads.Instance.ClassName = className;

    public static bool CanShowSmallVideo(int scene, bool isClicked) => false;
    public static bool CanShowSettingSmallVideo(int scene, bool isClicked) => false;
    public static bool CanShowResultSmallVideo(int scene, bool isClicked) => false;
    public static void HideSettingSmallVideo() { }
    public static void HideResultSmallVideo() { }
    public static void SetSmallVideoAttributes(float btnTextSize, string textColor, string solidColor, string strokeColor) { }

    public static bool ShowSmallVideo(int scene, int leftMargin, int bottomMargin,
        bool isClicked, float btnTextSize, string textColor, string solidColor, string strokeColor,
        int width, int height, TheAdvertisingType theAdvertisingType) => false;

    public static bool ShowSettingSmallVideo(int scene, int leftMargin, int bottomMargin,
        bool isClicked, float btnTextSize, string textColor, string solidColor, string strokeColor,
        int width, int height) => false;

    public static bool ShowResultSmallVideo(int scene, int leftMargin, int bottomMargin,
        bool isClicked, float btnTextSize, string textColor, string solidColor, string strokeColor,
        int width, int height) => false;

    /// <summary>
    /// Picks the hide method by page: SmallVideoResultsPage (8) goes to the result video and
    /// SmallVideoSettingPage (9) to the setting video. Any other value does nothing.
    /// </summary>
    public static void HideSmallVideo(TheAdvertisingType theAdvertisingType)
    {
        if (theAdvertisingType == TheAdvertisingType.SmallVideoResultsPage) HideResultSmallVideo();
        else if (theAdvertisingType == TheAdvertisingType.SmallVideoSettingPage) HideSettingSmallVideo();
    }

    private sealed class Ads : Singleton<Ads>
    {
        public string ClassName = "";
        /// <summary>
        /// Null means that nobody has asked yet. The ??= in QVXCanShowRewardedVideo queries
        /// VideoAdManager only in that case, so a first answer of false is kept just like true: if
        /// a video becomes available later, the result is still false. The scene and isClicked
        /// arguments have no influence on it.
        /// </summary>
        public bool? CanShowVideo;
    }
}

/// <summary>Pages that can contain a small video.</summary>
public enum TheAdvertisingType { SmallVideoResultsPage = 8, SmallVideoSettingPage = 9 }
