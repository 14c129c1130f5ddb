using System.Globalization;

namespace Segno.Game;

/// <summary>Manages the song activities: which one is running, for which level, and the progress of the player.</summary>
public sealed partial class ActivityController : Singleton<ActivityController>
{
    private readonly FootballActivityController footballActivity = new();
    private DespacitoActivityController? newDespactioController;
    private FadedActivityController? newFadedController;

    /// <summary>The version of the set of events. Increase it for a new set, and all players start again.</summary>
    public int VersionIterationID => 15;

    /// <summary>The suffix of the storage keys that belong to the whole set of events.</summary>
    public string ThisAcitivityLog => VersionIterationID.ToString(CultureInfo.InvariantCulture);

    /// <summary>The number of the running event in the table.</summary>
    public int configId { get; private set; }

    /// <summary>The level with the song of the running event.</summary>
    public LevelInAppName needUnLockNeme { get; private set; } = LevelInAppName.Spring;

    /// <summary>The skin that the running event gives; <see cref="LineCustomizationNames.Line"/> for none.</summary>
    public LineCustomizationNames needUnlockLine { get; private set; }

    /// <summary>Not 0 if the second stage of the event gives a skin. A player who owns the skin gets coins instead.</summary>
    public int SpecialActivityLevel { get; private set; }

    /// <summary>The task whose level the player wants to open.</summary>
    public static TaskType ClickTaskType { get; set; }

    /// <summary>
    /// Whether the player has just completed the song event. The next offer for the event is then skipped, and this flag is reset.
    /// </summary>
    public bool EndPlaneBannerActivity { get; set; }

    /// <summary>The number of pieces in each stage of the song event.</summary>
    internal int[] StageTargets { get; private set; } = [10, 20, 50];

    private string StageKey => "ActivityPageCount" + ThisAcitivityLog;

    /// <summary>Returns the suffix of most storage keys that belong to the running event.</summary>
    public int GetActivityLog() => 100 * VersionIterationID + configId;

    /// <summary>Returns the current stage of the song event. The first stage is 1.</summary>
    public int GetDespcitoStage() => Preferences.GetInt(StageKey, 1);

    public void SettDespcitoStage(int stage) => Preferences.SetInt(StageKey, stage);

    public LevelInAppName GetActivityLevelName() => needUnLockNeme;

    public LevelInAppName GetSpecialActivityLevel() => SpecialActivityLevel == 0 ? LevelInAppName.ComingSoon : needUnLockNeme;

    public bool IsSpecialActivityLevel(LevelInAppName level) => level == GetSpecialActivityLevel();

    public bool IsShowAd(LevelInAppName level) => IsSpecialActivityLevel(level) && !IsBeginner && level == needUnLockNeme;

    /// <summary>Does nothing.</summary>
    public void CheckTaskListRead(bool hasAttention) { }

    public DespacitoActivityController? getDespactioActivity() => newDespactioController;

    /// <summary>Returns the previous song event. It is over, so this is null unless a developer has reopened it.</summary>
    public FadedActivityController? getNewFadedController() => newFadedController;

    /// <summary>Returns the World Cup event. It is over; only a developer can reopen it.</summary>
    public FootballActivityController getFootballActivity() => footballActivity;

    public SpecialEventType getActivityType() =>
        footballActivity.IsActive() ? SpecialEventType.FOOTBALL_ACTIVITY
        : newFadedController?.IsActive() == true ? SpecialEventType.NEWFADED_ACTIVITY
        : newDespactioController?.IsActive() == true ? SpecialEventType.NEWDESPACTIO_ACTIVITY
        : SpecialEventType.NONE;

    /// <summary>Returns the number of pieces that the player has collected for the World Cup; 0 if the event is not active.</summary>
    public int getActivityProcess() => footballActivity.IsActive() ? footballActivity.GetCollectedCount() : 0;

    /// <summary>Gives the skin of the song event to a player who owns the event's level. Works only with the type `DESPACITO_ACTIVITY_TYPE`.</summary>
    public void PlayerRewardAdded(ActivityType type)
    {
        if (type == ActivityType.DESPACITO_ACTIVITY_TYPE && CheckedIsLevels(needUnLockNeme)) newDespactioController?.UnlockEventSkin();
    }

    /// <summary>Reopens the previous song event for a developer, and closes the current one.</summary>
    internal void RehearseFaded()
    {
        if (newFadedController is not null) return;
        newDespactioController?.Close();
        newDespactioController = null;
        configId = FadedActivityController.ConfigId;
        newFadedController = new();
        newFadedController.SetKeys();
        newFadedController.Initialize();
    }

    internal void TakeOver(ActivityTaskRecord record)
    {
        needUnLockNeme = record.rewardLevel;
        needUnlockLine = record.rewardSkin;
        SpecialActivityLevel = record.specific;
        StageTargets = ReadStages(record.stageTargets, StageTargets);
    }

    /// <summary>Reads a number for each stage from a text such as "8|12|20". Missing or invalid entries get their value from `usual`.</summary>
    internal static int[] ReadStages(string text, int[] usual)
    {
        var stages = TextList.Numbers<int>(text, "|");
        return [.. usual.Select((value, i) => stages.ElementAtOrDefault(i) ?? value)];
    }
}
