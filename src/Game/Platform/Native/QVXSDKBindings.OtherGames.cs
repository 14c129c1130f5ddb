namespace Segno.Game;

// Cards, icons and banners for other games of the developers. This edition has none.
public static partial class QVXSDKBindings
{
    public static void QVXInitResultCard() { }
    public static bool QVXCanShowResultCard() => false;
    public static string QVXGetResultCardData() => "";
    public static void QVXClickResultCard(string data) { }

    public static void QVXInitSettingCard() { }
    public static bool QVXCanShowSettingCard() => false;

    /// <summary>Whether the card in the settings has a red dot; always false.</summary>
    public static bool QVXCanShowSettingCardRedDot() => false;
    public static string QVXGetSettingCardData() => "";
    public static void QVXClickSettingCard(string data) { }

    public static void QVXInitFamilyGames() { }
    public static bool QVXCanShowFamilyGames() => false;
    public static bool QVXCanShowFamilyGamesAllRedDot() => false;
    public static string QVXGetFamilyGamesData() => "";
    public static void QVXClickFamilyGames(string data) { }

    public static bool QVXCanOpenAppUrl(string appPath) => false;
    public static bool canShowBanner() => false;
    public static string getBannerData() => "";
    public static string clickBanner(string s) => "";
    public static void PromotionUtils(string url) { }
}
