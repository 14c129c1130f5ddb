namespace Segno.Game;

/// <summary>
/// The event for the third anniversary of the game. The player completes songs in six stages and gets presents, and after the last stage an extra
/// song.
/// </summary>
public sealed partial class AnniversaryEventController : Singleton<AnniversaryEventController>
{
    internal const int Stages = 6;
    internal const int Tasks = 4;

    /// <summary>The key of the last present of a stage, which is a piece of a picture. The four songs have the keys 10, 20, 30 and 40.</summary>
    internal const int Fragment = 50;

    private static readonly DateTime eventEnd = new(2020, 4, 10, 2, 0, 0);
    private static readonly DateTime[] stageStartDates =
        [new(2019, 12, 10, 2, 0, 0), new(2019, 12, 27, 2, 0, 0), new(2020, 1, 3, 2, 0, 0), new(2020, 1, 10, 2, 0, 0), new(2020, 1, 17, 2, 0, 0), new(2020,
            1, 24, 2, 0, 0)];

    private readonly List<AnniversaryStageRecord> stageRecords = [];
    private DateTime serverDate;
    private bool hasServerDate;

    /// <summary>The song that the player opened from the event's page; -1 for none. The number is the stage * 100 + the key of the song.</summary>
    public int currentItemId { get; set; } = -1;

    public void Prepare()
    {
        LoadStages();
        PluginManager.WhenReady(OnPlatformReady);
    }

    public bool IsOpen() => GetDaysLeft() >= 1
        && !(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.ThirdAnniversary) && AllRewardsReceived())
        && QVXSDKBindings.getCloudBooleanValue(CloudStringKey.activitySession, "Activity_Anniversary_Third_Open", true)
        && !ActivityController.IsBeginner;

    public int GetDaysLeft() => (eventEnd - (hasServerDate ? serverDate : Clock.UtcNow)).Days;

    /// <summary>Opens the first stage. If a server provides the current date, also opens all stages whose start date has passed.</summary>
    public void RefreshStageOpen()
    {
        SetStageOpen(1, true);
        if (!hasServerDate) serverDate = GameUtils.GetServerDate(out hasServerDate);
        if (!hasServerDate) return;
        for (var stage = 1; stage <= Stages; stage++)
            if (serverDate > stageStartDates[stage - 1]) SetStageOpen(stage, true);
    }

    public AnniversaryStageRecord? GetRecordByTask(int task) => stageRecords.Find(record => record.Task == task);

    /// <summary>Returns the song that the player must complete next in a stage; <see cref="LevelInAppName.LENGTH"/> if all are complete.</summary>
    public LevelInAppName GetTaskLevel(int stage, int progress) =>
        (LevelInAppName)(GetRecordByTask(stage * 10 + progress + 1)?.Level ?? (int)LevelInAppName.LENGTH);

    /// <summary>Gives the player a present of a stage. Returns false if it is not available yet, or if the player already has it.</summary>
    internal bool Take(int stage, int key)
    {
        var (id, task) = (stage * 100 + key, key == Fragment ? Tasks : key / 10);
        if (GetStageProgress(stage) < task || IsItemReceived(id)) return false;
        MarkItemReceived(id);
        if (key != Fragment && GetRecordByTask(stage * 10 + task) is { } record) Give(key % 10 == 1 ? record.First : record.Second);
        return true;
    }

    /// <summary>Unlocks the extra song of the event, and marks all stages as complete and the pieces of the picture as taken.</summary>
    public void CompleteAllStages()
    {
        LevelUnlockController.Instance.UnlockLevel(LevelInAppName.ThirdAnniversary);
        for (var stage = 1; stage <= Stages; stage++)
        {
            foreach (var key in new[] { Fragment, 10, 20, 30, 40 }) MarkItemReceived(stage * 100 + key);
            SetStageProgress(stage, Tasks);
        }
    }

    /// <summary>Unlocks the extra song of the event and starts its level. Does nothing if a stage is incomplete.</summary>
    public void ClaimLevel()
    {
        if (CountCompletedStages() < Stages) return;
        CompleteAllStages();
        TowerController.Instance.EnterLevel(LevelInAppName.ThirdAnniversary, towerRun: false);
    }

    private static void Give(AnniversaryRewardSlot slot)
    {
        if (slot.reward == AnniReward.Ornament) HatSelectionModel.Instance.UnlockHat((HatType)slot.count);
        else Rewards.Give(Rewards.KindOf(slot.reward), slot.count, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem);
    }

    private void LoadStages()
    {
        var table = LocalModelManager.Instance.Anniversary_Activity3rd;
        for (var id = 1; table.GetBeanById(id) is { } row; id++)
            stageRecords.Add(new(row.Id, row.Task, row.Level, row.RewardOne, row.RewardOneAmount, row.RewardTwo, row.RewardTwoAmount));
    }

    private void OnPlatformReady()
    {
        LevelBase.RunCounted += OnRunCounted;
        serverDate = GameUtils.GetServerDate(out hasServerDate);
    }

    // After a complete run, counts the song if it is the next one of its stage. The player must have opened the song from the event's page.
    private void OnRunCounted(LevelBase level)
    {
        var (stage, key) = (currentItemId / 100, currentItemId % 100);
        if (level.PercentInfo.ActualPercent < 100 || stage is < 1 or > Stages || key is not (10 or 20 or 30 or 40)) return;
        var progress = GetStageProgress(stage);
        if (progress >= Tasks || GetTaskLevel(stage, progress) != level.LevelInAppName) return;
        MarkItemReceived(currentItemId);
        SetStageProgress(stage, progress + 1);
    }
}

/// <summary>A song of the event with its two presents.</summary>
public sealed record AnniversaryStageRecord(int Id, int Task, int Level, int RewardOne, int RewardOneAmount, int RewardTwo, int RewardTwoAmount)
{
    internal AnniversaryRewardSlot First => new((AnniReward)RewardOne, RewardOneAmount);
    internal AnniversaryRewardSlot Second => new((AnniReward)RewardTwo, RewardTwoAmount);
}

public enum AnniReward { None = 0, Heart = 2, Cube = 3, InfiniteHeart = 4, InfiniteCube = 5, Line = 6, Ornament = 7, Audio = 9, Level = 10 }

/// <summary>A present or a song. `count` is its amount, or says which hat, skin or song it is.</summary>
public readonly record struct AnniversaryRewardSlot(AnniReward reward, int count);
