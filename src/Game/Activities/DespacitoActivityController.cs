using static Segno.Game.LuckyBoxController;
using static Segno.Game.TaskReceivedState;

namespace Segno.Game;

/// <summary>
/// The song event: pieces of a song are collected in three stages, by tasks and runs, and each stage ends with a reward. What is won is stored
/// together with the note that it was paid, so that nothing is paid twice or lost.
/// </summary>
public sealed partial class DespacitoActivityController
{
    private const int FirstCoins = 50;
    private const int SecondCoins = 100;

    // Half the way to a song that is not given away.
    private const int LastCoins = 500;

    /// <summary>Pieces have come, or the stage has changed.</summary>
    public static Signal OnCurrentCountChange = new();

    /// <summary>A video has been watched for a try of the event's level.</summary>
    public Signal Changed = new();

    private string activityLog = "";
    private int targetCount;
    private bool pageShown;

    public bool isOpen { get; private set; }
    public TaskReceivedState eventState { get; private set; } = ALackOf;

    /// <summary>All pieces that the player has.</summary>
    public int CollectedCount { get; private set; }

    /// <summary>Those of the present stage.</summary>
    public int StageCount { get; private set; }

    /// <summary>Pieces that end the event.</summary>
    internal int Target => targetCount;

    private static ActivityController Activities => ActivityController.Instance;
    private static PlayerDataStore Store => PlayerDataStore.Instance;
    private static int Stage => Activities.GetDespcitoStage();
    private static LevelInAppName EventLevel => Activities.needUnLockNeme;

    private string CollectedKey => "VZ3_CurrentCollNum_" + activityLog;
    private string StateKey => "VZ3_TaskReceivedState_" + activityLog;
    private string PageShownKey => "VZ3_FirstShowThisPage_" + activityLog;

    /// <summary>Everything is stored under the number of the event.</summary>
    public void BuildSaveKeys() => activityLog = Activities.GetActivityLog().ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Opens the event that the activity controller has chosen, if its table says so.</summary>
    public void Initialize()
    {
        Activities.RefreshState();
        if (ActivityChannelConverter.FromId(Activities.configId) is not { isOpen: true } record) return;
        isOpen = true;
        targetCount = record.needMaxCount;
        Activities.TakeOver(record);
        Load();
        DealTasks(record);
        SubscribeEvents();
        CheckRewardsOwned();
        MainPanel.Instance?.refreshBanner();
        NewDespacitoPanel.Inastance.OrNone()?.RefreshChangeTaskList();
    }

    public bool IsActive() => isOpen && !IsFinished();

    public bool IsFinished() => eventState is HaveToReceive or AreadyFinish;

    public bool IsTargetReached() => CollectedCount >= targetCount;

    public int GetCollectedCount() => CollectedCount;

    public void SetCollected(int count) => Store.SetInt(CollectedKey, CollectedCount = count);

    /// <summary>Pieces from runs, boxes and videos.</summary>
    public void AddCollected(int count)
    {
        Collect(count);
        SaveState();
        OnCurrentCountChange.Raise();
    }

    /// <summary>The last reward was taken.</summary>
    public void MarkRewardReceived()
    {
        if (eventState != AgreedButNotReceived) return;
        eventState = HaveToReceive;
        SaveState();
    }

    /// <summary>Level tasks count from now on.</summary>
    public void MarkPageShown()
    {
        if (!pageShown) Store.SetBool(PageShownKey, pageShown = true);
    }

    /// <summary>Pieces at which a stage ends.</summary>
    internal static int EndOf(int stage) => Activities.StageTargets.Take(stage).Sum();

    internal Reward RewardOf(int stage, out int amount)
    {
        var song = EventLevel;
        var isSkin = stage == 2 && Activities.GetSpecialActivityLevel() is not (LevelInAppName.ComingSoon or LevelInAppName.ScoreMode) && !IsSkinOwned;
        var isSong = stage == 3 && song != LevelInAppName.Despacito;
        amount = isSkin ? (int)Activities.needUnlockLine : isSong ? (int)song : stage switch { 1 => FirstCoins, 2 => SecondCoins, _ => LastCoins };
        return isSkin ? Reward.LINE_SKIN : isSong ? Reward.NEW_LEVEL : Reward.COINS;
    }

    internal bool IsPaid(int stage) => Preferences.GetString(PaidKey(stage)) == "1";

    /// <summary>The first stage whose reward waits to be taken; 0 for none.</summary>
    internal int FindUnpaidStage() => Enumerable.Range(1, 3).FirstOrDefault(stage => CollectedCount >= EndOf(stage) && !IsPaid(stage));

    internal void PayStage(int stage, Vector3? from = null)
    {
        if (IsPaid(stage)) return;
        var reward = RewardOf(stage, out var amount);
        Preferences.SetString(PaidKey(stage), "1");
        Rewards.Give(reward, amount, EventsDataNames.CurrencyFields.ProduceSources.ThreeStageActivity, from);
        Store.MarkDirty();
    }

    /// <summary>Hands out what was won and not taken, before the event goes.</summary>
    internal void PayStages()
    {
        while (FindUnpaidStage() is > 0 and var stage) PayStage(stage);
    }

    private string PaidKey(int stage) => $"Stage{stage}Reward{activityLog}";

    private string StageCountKey(int stage) => $"currentStage{stage}Count{activityLog}";

    private void Load()
    {
        CollectedCount = Store.GetInt(CollectedKey, 0);
        eventState = Store.GetEnum(StateKey, None);
        pageShown = Store.GetBool(PageShownKey, false);
        LoadTitles();
        if (Stage is >= 1 and <= 3 and var stage) StageCount = Preferences.GetInt(StageCountKey(stage));
        if (CollectedCount >= targetCount)
        {
            (CollectedCount, eventState) = (targetCount, AgreedButNotReceived);
        }
        else if (eventState == None)
        {
            eventState = ALackOf;
            SaveState();
        }
    }

    private void SaveState()
    {
        Store.SetInt(CollectedKey, CollectedCount);
        Store.SetEnum(StateKey, eventState);
    }

    private void Collect(int count)
    {
        CollectedCount += count;
        if (Stage is >= 1 and <= 3 and var stage) Preferences.SetInt(StageCountKey(stage), StageCount = count + Preferences.GetInt(StageCountKey(stage)));
        OnCurrentCountChange.Raise();
        if (!IsTargetReached()) return;
        (CollectedCount, eventState) = (targetCount, AgreedButNotReceived);
    }

    // Who has all of it already has nothing to win.
    private void CheckRewardsOwned()
    {
        if (!IsEventLevelUnlocked() || !IsSkinOwned || eventState == HaveToReceive) return;
        eventState = HaveToReceive;
        SaveState();
    }
}
