/*
 * Gives each setting and advertisement place one constant, so that its text is written once and
 * code refers to it by a C# name. A constant carries neither type nor default:
 * `GetRemoteParameter` hands the text to `GameSettings`, and the type of the caller's default
 * picks the overload that parses the answer. A text that matches no setting causes no error,
 * because the empty answer simply becomes the caller's default. The text must therefore change
 * together with the stored setting, while the C# name may be changed on its own.
 */
namespace Segno.Game;

// The names of remote settings, and of places for advertisements.
public static partial class GameUtils
{
    /// <summary>The names of settings for testing.</summary>
    public static class TestKeys
    {
        /// <summary>
        /// Read through `ReadSwitch`, which yields null until the settings are ready. The first
        /// true or false is then kept in `Answers`, so a later change of the setting is not noticed
        /// while that instance lives. `TRUE` counts as true, but `1` does not parse and counts as
        /// false.
        /// </summary>
        public const string UnlockAllLevels = "VZ_TEST_UNLOCK_ALL_LEVELS";
        public const string UnlockAllSkins = "VZ_TEST_UNLOCK_ALL_SKINS";
    }

    public static class RemoteKeys
    {
        public const string ServerSideTimeService = "VZ_ServerSideTimeService";
        public const string ServerSideTimeReadTimeOut = "VZ_ServerSideTimeReadTimeOut";
        public const string UseServerSideTimeService = "VZ_UseServerSideTimeService";
        public const string UseThirdPartyServer = "VZ_UseThirdPartyServer";
        /// <summary>
        /// Has to be true and today has to be one of the `InfinityWeekendDays` before
        /// `IsInfinityWeekend` holds. Without a value it counts as false.
        /// </summary>
        public const string InfinityWeekendMode = "VZ_InfinityWeekendMode";
        /// <summary>
        /// Holds English day names as `DayOfWeek` spells them, in upper or lower case: `friday`
        /// matches, `Fri` does not. An empty value means Saturday and Sunday.
        /// </summary>
        public const string InfinityWeekendDays = "VZ_InfinityWeekendDays";
        public const string InfinityModeDuration = "VZ_InfinityModeDuration";
        public const string InfinityWeekendModeDuration = "VZ_InfinityWeekendModeDuration";
        public const string InfinityHeartsModeDuration = "VZ_InfinityHeartsModeDuration";
        public const string InfinityDotHoursInterval = "VZ_InfinityDotHoursInterval";
        public const string EnergyRechargeMethod = "VZ_EnergyRechargeMethod";
        /// <summary>
        /// `Energry` is part of the setting's name, here and in the next constant, so a search for
        /// `Energy` misses both.
        /// </summary>
        public const string EnergryRefillAmount = "VZ_EnergryRefillAmount";
        public const string InitialEnergryAmount = "VZ_InitialEnergryAmount";
        public const string TimeToRefill = "VZ_TimeToRefill";
        public const string TimeToRefillOneEnergy = "VZ_TimeToRefillOneEnergy";
        public const string RescueTimerBound = "VZ_RescueTimerBound";
        public const string RescueCounterBound = "VZ_RescueCounterBound";
        public const string RescueAddEnergyOnVideo = "VZ_RescueAddEnergyOnVideo";
        public const string ShowHintPath = "VZ_ShowHintPath";
        public const string HintPathTimeOffset = "VZ_HintPathTimeOffset";
        public const string MaxTimeInBackgroundForTempLevelUnlocked = "VZ_MaxTimeInBackgroundForTempLevelUnlocked";
        public const string UnlockLevelCoinsPrice = "VZ_UnlockLevelCoinsPrice";
        public const string LinePrices = "VZ_LinePrices";
        public const string LinesAvailableViaVideo = "VZ_LinesAvailableViaVideo";
        public const string StoreGameLink = "VZ_StoreGameLink";
        public const string ShareGameLink = "VZ_ShareGameLink";
        public const string ShareImageLink = "VZ_ShareImageLink";
        public const string UseRateMePopUp = "VZ_UseRateMePopUp";
        public const string ShareScreenshotServer = "VZ_ShareScreenshotServer";
        public const string ShareScreenshotTimeout = "VZ_ShareScreenshotTimeout";
        public const string ShareScreenshotFiles = "VZ_ShareScreenshotFiles";
        public const string ShareScreenshotSpecialFiles = "VZ_ShareScreenshotSpecialFiles";
        public const string QVXCrossPromoResultBannerShowInterval = "VZ_QVXCrossPromoResultBannerShowInterval";
        public const string QVXCrossPromoResultBannerHideInterval = "VZ_QVXCrossPromoResultBannerHideInterval";
        public const string MusicTimeFrequency = "VZ_MusicTimeFrequency";
        public const string VibrationLevels = "VZ_VibrationLevels";
        public const string StartVibrationLevel = "VZ_StartVibrationLevel";
        public const string DeleteGUICallsOnStart = "VZ_DeleteGUICallsOnStart";

        /// <summary>Returns the name of the setting that lists the countries, separated by commas, in which a level is unavailable.</summary>
        public static string GetUnavailableListKey(LevelInAppName level) => "VZ_LevelUnavailableList_" + level;
    }

    public static class AdKeys
    {
        public const string CommercialVideoWaitTimeLimit = "VZ_CommercialVideoWaitTimeLimit";
        public const string VideoTypePerState = "VZ_VideoTypePerState";
        public const string VideoButtonsCanUseNotAvailableLabel = "VZ_VideoButtonsCanUseNotAvailableLabel";
        public const string InterstitialMaxCountPerDay = "VZ_InterstitialMaxCountPerDay";
    }

    public static class RescueKeys
    {
        public const string ShowCancelButtonOnRescue = "VZ_ShowCancelButtonOnRescue";
    }

    public static class RewardKeys
    {
        /// <summary>
        /// The position in the list selects the package, so the order matters. With `800;;3300` the
        /// first package gives 800, the second falls back to 1550 because its entry is empty, and
        /// the third gives 3300.
        /// </summary>
        public const string CoinsInAppAmount = "VZ_CoinsInAppAmount";
        /// <summary>
        /// Position 0 belongs to `FirstCubes` and position 1 to `SecondCubes`. With `60` alone, the
        /// second package keeps its usual 100; with `60,x` or `60,-5` it gives 0.
        /// </summary>
        public const string BuyCubesAmount = "VZ_BuyCubesAmount";
        public const string CoinsForVideo = "VZ_CoinsForVideo";
        public const string HeartsForVideo = "VZ_HeartsForVideo";
        public const string HeartsMaxAmount = "VZ_HeartsMaxAmount";
        public const string HeartsInitAmount = "VZ_HeartsInitAmount";
        public const string InstantRevivalInitAmount = "VZ_InstantRevivalInitAmount";
        public const string InstantRevivalForVideo = "VZ_InstantRevivalForVideo";
        public const string InstantRevivalAutoPlayDuration = "VZ_InstantRevivalAutoPlayDuration";
    }

    /// <summary>Names of the settings for how long a skin stays unlocked.</summary>
    public static class UnlockKeys
    {
        public const string LineUnlockMinutesFromVideo = "VZ_LineUnlockMinutesFromVideo";
        public const string PremiumLineUnlockMinutesFromVideo = "VZ_PremiumLineUnlockMinutesFromVideo";
        public const string PremiumLineUnlockMinutesFromLuckyBox = "VZ_PremiumLineUnlockMinutesFromLuckyBox";
    }

    public static class VideoPlacements
    {
        public const string Coins = "COINS";
    }

    /// <summary>
    /// These texts lack the `VZ_` that begins the names of settings. Like all constants, they are
    /// copied into the code that uses them, so another assembly sees a new text only after it is
    /// rebuilt.
    /// </summary>
    public static class AdPlacements
    {
        public const string GameOver = "GAMEOVER";
        public const string ResurrePoint = "RESURREPOINT";
    }
}
