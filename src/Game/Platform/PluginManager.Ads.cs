/*
 * Static entry to ads, offer walls and icons of other games, for code that holds no reference to a
 * platform. Each call goes to the current Platform. Without one, a command is dropped and a
 * question gets a fixed answer: false, 0 or main_menu. ShowCachedAdWithVariant does more than
 * forward, as it also reports the attempt and its result to EventsSender.
 */
namespace Segno.Game;

// Methods for ads and for icons of other games.
public partial class PluginManager
{
    public static void ShowAdIfPossible(bool placement = false) => Platform?.ShowAdIfPossible(placement);
    /// <summary>
    /// The invariant culture keeps a language setting such as Turkish from changing how the letter
    /// i is capitalised. Without a platform, the argument is not evaluated at all, so a null
    /// variant throws only when a platform exists.
    /// </summary>
    public static void ShowAdWithVariant(string variant, bool placement = false) => Platform?.ShowAdWithVariant(variant.ToUpperInvariant(), placement);
    public static void CacheAdWithVariant(string variant) => Platform?.CacheAdWithVariant(variant);
    public static bool IsAdCached(string variant) => Platform?.IsAdCached(variant) ?? false;

    /// <summary>Shows an ad if one is available and due. Returns whether one was available.</summary>
    public static bool ShowCachedAdWithVariant(string variant, int mode)
    {
        // Leaves before the first report, so attempts without a platform are not reported.
        if (Platform is not { } platform) return false;
        var channel = VideoAdManager.Instance.InterstitialScene;
        // Goes out before the attempt, so a call that runs to its end sends two reports: this one,
        // then ShowAD or ShowADFailed.
        Report(EventsDataNames.Actions.ShouldToShowAD);
        var isShown = platform.ShowCachedAdWithVariant(variant, channel, mode);
        Report(isShown ? EventsDataNames.Actions.ShowAD : EventsDataNames.Actions.ShowADFailed);
        return isShown;

        // Fills in the values that the reports share. A mode of 0 is sent as 1, and any other mode
        // as 2. The focused level is read anew for each report.
        void Report(string action) =>
            EventsSender.AdReport(LevelsButtonsController.FocusedLevel, "", action, "", WatchVideoRewardType.LENGTH, 0, mode == 0 ? 1 : 2, false);
    }

    public static void ShowScreenAd() => Platform?.ShowScreenAd();
    public static void HideScreenAd() => Platform?.HideScreenAd();
    public static void BlockAllAds() => Platform?.BlockAllAds();
    public static void UnlockAllAds() => Platform?.UnlockAllAds();

    public static bool AdmobVideoIsReady() => Platform?.AdmobVideoIsReady() ?? false;
    public static bool ShowVideoForCoin(string id, bool flag, int a, int b) => Platform?.ShowVideoForCoin(id, flag, a, b) ?? false;
    public static bool ShowVideoForCoin(string id, int a, int b) => ShowVideoForCoin(id, false, a, b);
    public static void CacheCommercialVideo(string id) => Platform?.CacheCommercialVideo(id);
    public static void CacheVideo(string id) => Platform?.CacheVideo(id);
    public static void ShowOfferWall(string id) => Platform?.ShowOfferWall(id);
    public static void GetOfferWallPoints(string id) => Platform?.GetOfferWallPoints(id);
    public static void ShowMoreGames() => Platform?.ShowMoreGames();
    public static int CountMoreGames() => Platform?.CountMoreGames() ?? 0;

    public static void RegisterInteractiveIconPlace(int x, int y, int size = -1) => Platform?.RegisterInteractiveIconPlace(x, y, size);
    public static void RegisterSceneInteractiveIcon(int scene) => Platform?.RegisterSceneInteractiveIcon(scene);
    public static void UnregisterInteractiveIconPlace(int x, int y, float delay) => Platform?.UnregisterInteractiveIconPlace(x, y, delay);
    public static void UnregisterSceneInteractiveIcon(int scene, float delay) => Platform?.UnregisterSceneInteractiveIcon(scene, delay);
    public static void UnregisterAllInteractiveIconPlaces(float delay) => Platform?.UnregisterAllInteractiveIconPlaces(delay);
    public static void UnregisterAllInteractiveIcons(float delay) => Platform?.UnregisterAllInteractiveIcons(delay);
    public static int GetAvailableIconsCount() => Platform?.GetAvailableIconsCount() ?? 0;

    public static void SetGameState(PMGameState state) => Platform?.SetGameState(state);
    /// <summary>
    /// The platform's own gameState also starts as main_menu, so this answer does not reveal
    /// whether a platform exists.
    /// </summary>
    public static PMGameState GetGameState() => Platform?.GetGameState() ?? PMGameState.main_menu;
    public static void SetInGameplay(bool flag) => Platform?.SetInGameplay(flag);
    public static bool IsFunctionalityEnable(PMFunctionality kind) => Platform?.IsFunctionalityEnable(kind) ?? false;
    public static bool IsFunctionalityEnableInReview(PMFunctionality kind) => Platform?.IsFunctionalityEnableInReview(kind) ?? false;

    /// <summary>Returns whether this version is newer than the version in the store. Also true while the platform does not know the store's version.</summary>
    public static bool IsInReview() => Platform?.IsInReview() ?? false;
}
