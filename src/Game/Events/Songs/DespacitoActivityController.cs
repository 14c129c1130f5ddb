using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// The song event: pieces of a song are collected in three stages, by tasks and runs. The first two stages end with a reward, the last one with the
/// song. Each reward is stored as paid when it is given, so that nothing is paid twice or lost.
/// </summary>
public sealed partial class DespacitoActivityController()
    : TaskEvent(new("VZ3_CurrentCollNum_", "VZ3_TaskReceivedState_", "VZ3_FirstShowThisPage_", "2VZ3_LastLevelTitle_"))
{
    /// <summary>Stages that end with a reward of their own.</summary>
    internal const int PaidStages = 2;

    private const int FirstCoins = 50;
    private const int SecondCoins = 100;

    /// <summary>The pieces counted for the present stage.</summary>
    public int StageCount => IsStageKnown ? Preferences.GetInt(StageCountKey(Stage)) : 0;

    /// <summary>The stored stage is one of the three.</summary>
    internal static bool IsStageKnown => Stage is >= 1 and <= 3;

    /// <summary>A reward of a stage or the song waits on the event's page.</summary>
    internal bool IsPrizeWaiting => FindUnpaidStage() > 0 || eventState == TaskReceivedState.AgreedButNotReceived;

    protected override GameState Page => GameState.NEW_DESPACITO;
    protected override UnlockLineSource SkinSource => UnlockLineSource.NewDespacito;

    private static int Stage => Activities.GetDespcitoStage();

    /// <summary>Everything is stored under the number of the event.</summary>
    public void BuildSaveKeys() => log = Activities.GetActivityLog().ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Opens the event that the activity controller has chosen, if its table says so.</summary>
    public void Initialize()
    {
        Activities.RefreshState();
        if (ActivityChannelConverter.FromId(Activities.configId) is not { isOpen: true } record) return;
        activityOpen = true;
        Activities.TakeOver(record);
        Load(record.needMaxCount);
        LoadTitles();
        DealTasks(record);
        Subscribe();
        CheckRewardsOwned();
        MainPanel.Instance?.refreshBanner();
        NewDespacitoPanel.Inastance.OrNone()?.RefreshChangeTaskList();
    }

    /// <summary>A video was watched for a try of the event's level.</summary>
    public void RaiseChanged() => Changed.Raise();

    /// <summary>Pieces at which a stage ends.</summary>
    internal static int EndOf(int stage) => Activities.StageTargets.Take(stage).Sum();

    /// <summary>The reward of the first or the second stage: coins, or the event's skin.</summary>
    internal Reward RewardOf(int stage, out int amount)
    {
        var isSkin = stage == 2 && Activities.IsSpecialEvent && !IsSkinOwned;
        amount = isSkin ? (int)rewardSkin : stage == 1 ? FirstCoins : SecondCoins;
        return isSkin ? Reward.LINE_SKIN : Reward.COINS;
    }

    internal bool IsPaid(int stage) => Preferences.GetString(PaidKey(stage)) == "1";

    /// <summary>The first stage whose reward waits to be taken; 0 for none.</summary>
    internal int FindUnpaidStage() => Enumerable.Range(1, PaidStages).FirstOrDefault(stage => CollectedCount >= EndOf(stage) && !IsPaid(stage));

    internal void PayStage(int stage, Vector3? from = null)
    {
        if (IsPaid(stage)) return;
        var reward = RewardOf(stage, out var amount);
        Preferences.SetString(PaidKey(stage), "1");
        Rewards.Give(reward, amount, EventsDataNames.CurrencyFields.ProduceSources.ThreeStageActivity, from);
        Store.MarkDirty();
    }

    /// <summary>Pays the finished stages whose reward was not taken.</summary>
    internal void PayStages(Vector3? from = null)
    {
        while (FindUnpaidStage() is > 0 and var stage) PayStage(stage, from);
    }

    protected override void Collect(int count)
    {
        base.Collect(count);
        if (IsStageKnown) Preferences.SetInt(StageCountKey(Stage), StageCount + count);
        OnCurrentCountChange.Raise();
    }

    // This song is not given away: its event only lets the player try it.
    protected override void Win()
    {
        if (eventLevel != LevelInAppName.Despacito) base.Win();
    }

    private string PaidKey(int stage) => $"Stage{stage}Reward{log}";

    private string StageCountKey(int stage) => $"currentStage{stage}Count{log}";
}
