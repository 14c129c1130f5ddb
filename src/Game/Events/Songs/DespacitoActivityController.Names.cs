namespace Segno.Game;

// Second names for members of `TaskEvent`.
public sealed partial class DespacitoActivityController
{
    /// <inheritdoc cref="TaskEvent.TaskChanged"/>
    public Signal<TaskType, bool> TaskProgressed => TaskChanged;

    /// <inheritdoc cref="TaskEvent.TrialVideoWatched"/>
    public Signal Changed => TrialVideoWatched;

    /// <inheritdoc cref="TaskEvent.receivedState"/>
    public TaskReceivedState eventState => receivedState;

    /// <inheritdoc cref="TaskEvent.currentCollectedNum"/>
    public int CollectedCount => currentCollectedNum;

    /// <inheritdoc cref="TaskEvent.MarkFinalRewardReceived"/>
    public void MarkRewardReceived() => MarkFinalRewardReceived();

    /// <inheritdoc cref="TaskEvent.AddTaskProgress"/>
    public bool ProgressTask(TaskType type, int amount, LevelInAppName level = LevelInAppName.ComingSoon) => AddTaskProgress(type, amount, level);

    /// <inheritdoc cref="TaskEvent.ClaimTaskReward"/>
    public void ClaimTask(TaskType type) => ClaimTaskReward(type);

    /// <inheritdoc cref="TaskEvent.BuySkinForTask"/>
    public void BuyTaskSkin(LineCustomizationNames skin) => BuySkinForTask(skin);

    /// <inheritdoc cref="TaskEvent.StartLevelNextFrame"/>
    public void StartRoutine() => StartLevelNextFrame();

    /// <inheritdoc cref="TaskEvent.GrantFinalRewards"/>
    public void UnlockEventRewards() => GrantFinalRewards();
}
