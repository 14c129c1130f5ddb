using static Segno.Game.TaskType;

namespace Segno.Game;

// Progress by runs in the tasks that only this event has.
public sealed partial class DespacitoActivityController
{
    private const int LeastPercent = 30;
    private const int AllCrowns = 3;

    private LevelBase? percentageLevel;

    // The levels that have brought the tasks on, for their rows
    public string percentLevelTitle { get; private set; } = "";
    public string crownLevelTitle { get; private set; } = "";

    // Only for a player who has seen what it is for.
    protected override bool AreResultsCounted => ActivityController.TaskSwitching && pageShown;

    private string PercentTitleKey => "1VZ3_LastLevelTitle_" + log;
    private string CrownTitleKey => "3VZ3_LastLevelTitle_" + log;

    internal override void Close()
    {
        base.Close();
        CloudSave.LoadCompleteHandler -= OnCloudDataLoaded;
        CloudSave.LoadCompleteHandlerLogOut -= OnCloudDataLoaded;
        HeartsController.Instance.ReviveCountChanged -= OnReviveCountChanged;
        LevelBase.LevelPercent -= OnLevelPercent;
        LevelBase.LevelCrown -= OnLevelCrown;
    }

    /// <summary>Notes whether the event's level has still to be won, which the results ask.</summary>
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
        LevelBase.LevelPercent += OnLevelPercent;
        LevelBase.LevelCrown += OnLevelCrown;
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

    // It keeps its level until it is done.
    private void AssignPercentageLevel(LevelInAppName level)
    {
        if (GetTask(PercentageClearance) is { } task
            && (task.assignLevel == LevelInAppName.ComingSoon || task.RefreshReceiveState() == TaskReceivedState.AreadyFinish))
            task.assignLevel = level;
    }

    private void OnLevelPercent(LevelBase level)
    {
        if (level.PercentInfo?.ActualPercent >= LeastPercent && AreResultsCounted && ProgressTask(PercentageClearance, 1, level.LevelInAppName))
            Store.SetString(PercentTitleKey, percentLevelTitle = level.Title);
    }

    private void OnLevelCrown(LevelBase level)
    {
        if (IsSimplestInRun(level) && level.CurrentRunStarsCollected == AllCrowns && AreResultsCounted && ProgressTask(CompleteCheckpointGetCrown, 1))
            Store.SetString(CrownTitleKey, crownLevelTitle = level.Title);
    }
}
