namespace Segno.Game;

/// <summary>Reports what happens in the game. No analytics service is attached, so nothing leaves the machine.</summary>
public static class EventsSender
{
    public static void SendLevelEndReport(LevelBase? level) { }
    public static void FirstTimeLevelCompleted(LevelBase? level, string action) { }
    public static void LevelUnlockInterfaceReport(LevelBase? level, string action) { }
    public static void SendMissionReport(LevelBase? level, CoinsController.CoinsRewardParams reward) { }
    public static void ReportUnLockLevelsInfo(int action) { }
    public static void GuideLineToggleReport(LevelBase? level, bool toggleState) { }
    public static void InstantRevivalToggleReport(LevelBase? level, bool toggleState) { }
    /// <summary>Which aids were switched on in a run that has ended.</summary>
    public static void AidsReport(LevelBase? level)
    {
        GuideLineToggleReport(level, HintPathSettingController.Instance is { UseHintsPaths: true });
        InstantRevivalToggleReport(level, InstantRevivalController.IsArmed);
    }

    public static void CrownCollectReport(eAction action, eCrownCollectScene scene) { }
    public static void MusicButtonsReport(LevelBase? level, EventsDataNames.MusicButtonsFields.MusicPlatform musicPlatform) { }

    public static void ReviveInterfaceReport(LevelBase? level, string action, string scene, bool videoWatched) { }
    public static void EventResurrecPointAllReport(string action, string scene) { }

    public static void GetCoinsInterfaceReport(LevelBase? level, string action) { }
    public static void GetHPInterfaceReport(LevelBase? level, string action) { }
    public static void GetHeartsInterfaceReport(LevelBase? level, string action) { }
    public static void ProduceCurrencyReport(int addValue, EventsDataNames.CurrencyFields.ProduceSources source, int iCoin) { }
    public static void ConsumeCurrencyReport(int value, EventsDataNames.CurrencyFields.ConsumeSources source, int iCoin) { }
    public static void EquipLineInterfaceReport(LevelBase? level, string action) { }
    public static void LineSkinUnlockReport(UnlockLineSource unlockType, int linesCount, string lineName) { }
    public static void LuckyBoxUIReport(string actionId, bool adAvailable) { }
    public static void ReportLuckyBox(int scene, int action, int location, int ad) { }
    public static void LuckyBoxCloseReport() { }

    public static void AdReport(LevelBase? level, string source, string action, string remark, WatchVideoRewardType videoType, int channel, int iFirst, bool isNativeAds) { }
    public static void EventPushReport(int scene, int action) { }
    public static void EventDownReport(string levelName, int result, int action) { }
    public static void EventDnufunnelReport(int actionId, int sceneId, int heartAB) { }

    public static void SpecialGemsActivityOpenReport(int openedGifts, string action, string adAction) { }
    public static void TrialInterfaceReport(LevelBase? level, string action) { }
    public static void EventCubeReport(LevelBase? level, string action, string adAction) { }
    public static void EventNewActivityReport(string action, string scene) { }
    public static void EventActivityAllReport(string action, string scene, string activity, int chapter) { }
    public static void EventSpecialActivityReport(string action, string scene, string activity, int chapter) { }
    public static void EventTowerActivityReport(int action, int scene, int tower) { }
    public static void ReportSongDiscount(int scene, int action) { }

    public static void EventLevelAchievementReport(string action, string scene, int badgeNum, MedalType medal) { }
    public static void ReportAchievement(int scene, int action, int medal, int complete) { }
    public static void ReportTaskSystem(int scene, int action, int score) { }
    public static void EventMedalReport(string action, int medalNum) { }
    public static void InfiniteHeartReport(string action, string scene, int taskNumber, int playedNumber, int times, bool isUpLevel, int buttonTimes) { }
    public static void NewGuideReport(int scene, int action) { }
    public static void WithWithoutHeartSystemReport(int type) { }
}
