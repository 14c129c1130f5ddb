/*
 * Names the places that AddSeason can mark for decoration. SeasonDress.PathOf puts these names
 * into template paths such as "Seasons/HALLOWEEN/GAME_CROWN", so renaming a member also requires
 * changing its templates.
 */
namespace Segno.Game;

/// <summary>The positions that a season can decorate.</summary>
public enum SpecialEventPrefabType
{
    /// <summary>
    /// The default value, which a field has until a place is assigned.
    /// </summary>
    NONE = 0,
    GAME_CROWN = 1,
    UI_SNOW_LINE_LONG_1 = 2,
    UI_SNOW_LINE_LONG_2 = 3,
    UI_SNOW_LINE_1 = 4,
    UI_SNOW_LINE_2 = 5,
    UI_SNOW_LINE_3 = 6,
    UI_BottomBarButtons = 7,
    UI_UnlockLevelPanel = 8,
    UI_GetCubesPanel = 9,
    UI_GetCoinsPanel = 10,
    UI_EndPanelBottomButtons = 11,
    UI_RescuePanel = 12,
    UI_RescuePanelExtra = 13,
    UI_EnergyBar = 14,
    UI_CoinsBar = 15,
    UI_LuckyBoxRules = 16,
    UI_LuckyBoxRewardPopup = 17,
    UI_NewLevelUnlocked = 18,
    UI_SocialPopup = 19,
    UI_SocialRewardPopup = 20,
    UI_LanguagePanel = 21,
    UI_SnowParticles = 22,
}
