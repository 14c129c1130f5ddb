namespace Segno.Game;

/// <summary>The previous song event, which has a single stage. It is over; only a developer can reopen it.</summary>
public sealed class FadedActivityController()
    : SingleStageEvent(new("VZ1_CurrentCollNum_", "VZ1_TaskReceivedState_", "VZ1_FirstShowThisPage_", "VZ1_LastLevelTitle_", "VZ1_SelectLevelNum_"))
{
    internal const int ConfigId = 2;

    /// <summary>Whether the next video unlocks the level of the task `CustomsClearanceMostSimple`.</summary>
    public bool simplestLevelVideoPending { get; set; }

    protected override GameState Page => GameState.NEW_FADED;
    protected override UnlockLineSource SkinSource => UnlockLineSource.NewFaded;

    /// <summary>Sets the suffix of the event's storage keys.</summary>
    public void SetKeys() => log = Activities.GetActivityLog().ToString(System.Globalization.CultureInfo.InvariantCulture);

    protected override void SetUp()
    {
        Activities.RefreshState();
        if (ActivityChannelConverter.FromId(Activities.configId) is not { isOpen: true } record) return;
        Activities.TakeOver(record);
        Open(record, Activities.ThisAcitivityLog);
        MainPanel.Instance?.refreshBanner();
    }

    protected override void OnVideoCompleted()
    {
        if (!simplestLevelVideoPending)
        {
            base.OnVideoCompleted();
            return;
        }

        simplestLevelVideoPending = false;
        if (LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(TaskType.CustomsClearanceMostSimple).OrNull() is not { } level) return;
        LevelUnlockController.Instance.UnlockTemporarily(level);
        ShowActivityLevel(level.LevelInAppName);
    }

    protected override void OnVideoCancelled()
    {
        base.OnVideoCancelled();
        simplestLevelVideoPending = false;
    }
}
