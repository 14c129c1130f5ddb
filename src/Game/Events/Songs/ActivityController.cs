using System.Globalization;

namespace Segno.Game;

/// <summary>The hub of the activities around songs: which one runs, for which level, and how far the player is.</summary>
public sealed partial class ActivityController : Singleton<ActivityController>
{
    private readonly FootballActivityController footballActivity = new();
    private DespacitoActivityController? newDespactioController;
    private FadedActivityController? newFadedController;

    /// <summary>Raised with each new set of events, which then begin anew for everybody.</summary>
    public int VersionIterationID => 15;

    /// <summary>Ends the keys that belong to the present activity.</summary>
    public string ThisAcitivityLog => VersionIterationID.ToString(CultureInfo.InvariantCulture);

    /// <summary>Its row in the table.</summary>
    public int configId { get; private set; }

    /// <summary>The level that the present activity is about.</summary>
    public LevelInAppName needUnLockNeme { get; private set; } = LevelInAppName.Spring;

    /// <summary>The skin that the present activity gives; the plain line for none.</summary>
    public LineCustomizationNames needUnlockLine { get; private set; }

    /// <summary>Not 0 when the activity gives a skin of its own.</summary>
    public int SpecialActivityLevel { get; private set; }

    /// <summary>The task whose level the player has gone to.</summary>
    public static TaskType ClickTaskType { get; set; }

    /// <summary>The player comes from the award page of the song event; whoever leaves out an offer for it clears it.</summary>
    public bool EndPlaneBannerActivity { get; set; }

    /// <summary>Pieces of each stage of the song event.</summary>
    internal int[] StageTargets { get; private set; } = [10, 20, 50];

    private string StageKey => "ActivityPageCount" + ThisAcitivityLog;

    /// <summary>Ends the keys that belong to the running event.</summary>
    public int GetActivityLog() => 100 * VersionIterationID + configId;

    /// <summary>The stage of the song event, from 1 to 3.</summary>
    public int GetDespcitoStage() => Preferences.GetInt(StageKey, 1);

    public void SettDespcitoStage(int stage) => Preferences.SetInt(StageKey, stage);

    public LevelInAppName GetActivityLevelName() => needUnLockNeme;

    public LevelInAppName GetSpecialActivityLevel() => SpecialActivityLevel == 0 ? LevelInAppName.ComingSoon : needUnLockNeme;

    public bool IsSpecialActivityLevel(LevelInAppName level) => level == GetSpecialActivityLevel();

    public bool IsShowAd(LevelInAppName level) => IsSpecialActivityLevel(level) && !IsBeginner && level == needUnLockNeme;

    public DespacitoActivityController? getDespactioActivity() => newDespactioController;

    /// <summary>The song event before it. It is over, and none unless a developer rehearses it.</summary>
    public FadedActivityController? getNewFadedController() => newFadedController;

    /// <summary>The World Cup, which is over as well.</summary>
    public FootballActivityController getFootballActivity() => footballActivity;

    public SpecialEventType getActivityType() =>
        footballActivity.IsActive() ? SpecialEventType.FOOTBALL_ACTIVITY
        : newFadedController?.IsActive() == true ? SpecialEventType.NEWFADED_ACTIVITY
        : newDespactioController?.IsActive() == true ? SpecialEventType.NEWDESPACTIO_ACTIVITY
        : SpecialEventType.NONE;

    /// <summary>The player's collection for the World Cup.</summary>
    public int getActivityProcess() => footballActivity.IsActive() ? footballActivity.GetCollectedCount() : 0;

    /// <summary>Brings the event before the present one back for a developer. The present one waits until the program starts again.</summary>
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

    /// <summary>"8|12|20": a number for each stage. One that cannot be read stays as it is.</summary>
    internal static int[] ReadStages(string text, int[] usual)
    {
        var stages = TextList.Numbers<int>(text, "|");
        return [.. usual.Select((value, i) => stages.ElementAtOrDefault(i) ?? value)];
    }
}
