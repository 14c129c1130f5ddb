using static Segno.Game.TaskType;

namespace Segno.Game;

// Advances tasks of the event after runs and revives.
public sealed partial class DespacitoActivityController
{
    private const int MinPercent = 30;
    private const int AllCrowns = 3;

    private LevelBase? percentageLevel;

    // The title of the level that last advanced the task `PercentageClearance`.
    public string percentLevelTitle { get; private set; } = "";
    public string crownLevelTitle { get; private set; } = "";

    // Results of runs count only after the player has seen the event's page, which explains the tasks.
    protected override bool AreResultsCounted => ActivityController.TaskSwitching && pageShown;

    private string PercentTitleKey => "1VZ3_LastLevelTitle_" + log;
    private string CrownTitleKey => "3VZ3_LastLevelTitle_" + log;

    internal override void Close()
    {
        base.Close();
        CloudSave.LoadCompleteHandler -= OnCloudDataLoaded;
        CloudSave.LoadCompleteHandlerLogOut -= OnCloudDataLoaded;
        HeartsController.Instance.ReviveCountChanged -= OnReviveCountChanged;
    }

    /// <summary>Stores whether the event's level is still locked for the player. Does nothing if this level is `Spring`.</summary>
    internal static void OnCloudDataLoaded()
    {
        if (Activities.needUnLockNeme != LevelInAppName.Spring)
            Preferences.SetString("isShowTask" + Activities.ThisAcitivityLog, (!IsEventLevelUnlocked()).ToString());
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        CloudSave.LoadCompleteHandler += OnCloudDataLoaded;
        CloudSave.LoadCompleteHandlerLogOut += OnCloudDataLoaded;
        HeartsController.Instance.ReviveCountChanged += OnReviveCountChanged;
    }

    protected override void OnLevelStarted(LevelBase level)
    {
        base.OnLevelStarted(level);
        percentageLevel = LevelsButtonsController.Instance?.PercentageClearance();
        if (percentageLevel != null && ActivityController.TaskSwitching) AssignPercentageLevel(percentageLevel.LevelInAppName);
    }

    private void LoadTitles() => (percentLevelTitle, crownLevelTitle) = (Store.GetString(PercentTitleKey, ""), Store.GetString(CrownTitleKey, ""));

    private void OnReviveCountChanged(int count)
    {
        if (ActivityController.TaskSwitching) ProgressTask(Stage switch { 1 => HowMuchHeartCount0, 2 => HowMuchHeartCount1, _ => UseHeart }, count);
    }

    // Assigns a level to the task `PercentageClearance`. A repeatable task that already has a level keeps it.
    private void AssignPercentageLevel(LevelInAppName level)
    {
        if (GetTask(PercentageClearance) is { } task
            && (task.assignLevel == LevelInAppName.ComingSoon || task.RefreshReceiveState() == TaskReceivedState.AreadyFinish))
            task.assignLevel = level;
    }

    protected override void OnRunCounted(LevelBase level)
    {
        base.OnRunCounted(level);
        if (level.PercentInfo?.ActualPercent >= MinPercent && AreResultsCounted && ProgressTask(PercentageClearance, 1, level.LevelInAppName))
            Store.SetString(PercentTitleKey, percentLevelTitle = level.Title);
        if (IsSimplestInRun(level) && level.CurrentRunStarsCollected == AllCrowns && AreResultsCounted && ProgressTask(CompleteCheckpointGetCrown, 1))
            Store.SetString(CrownTitleKey, crownLevelTitle = level.Title);
    }
}
