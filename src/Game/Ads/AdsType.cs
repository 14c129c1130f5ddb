namespace Segno.Game;

/// <summary>The situation in which an interstitial is requested.</summary>
public enum AdsType
{
    Normal = 0,
    SpecialLevelStart = 1,
    NotWatchVide = 2,
    ResurrePoints = 3,
    HintGuildAdsInterstice = 4,
    ChestCollect = 5,
    SettingPanelAds = 6,
    HintEndPaneldAdsInterstice = 7,
    AD_LuckyBox = 8,
    Achievement = 9,
    Level_Box = 10,
}
