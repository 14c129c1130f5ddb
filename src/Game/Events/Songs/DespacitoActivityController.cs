using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// The song event: pieces of a song are collected in three stages, by tasks and runs, and each stage ends with a reward. What is won is stored
/// together with the note that it was paid, so that nothing is paid twice or lost.
/// </summary>
public sealed partial class DespacitoActivityController()
    : TaskEvent(new("VZ3_CurrentCollNum_", "VZ3_TaskReceivedState_", "VZ3_FirstShowThisPage_", "2VZ3_LastLevelTitle_"))
{
    private const int FirstCoins = 50;
    private const int SecondCoins = 100;

    // Half the way to a song that is not given away.
    private const int LastCoins = 500;

    /// <summary>The pieces of the present stage.</summary>
    public int StageCount { get; private set; }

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
        if (Stage is >= 1 and <= 3 and var stage) StageCount = Preferences.GetInt(StageCountKey(stage));
        DealTasks(record);
        Subscribe();
        CheckRewardsOwned();
        MainPanel.Instance?.refreshBanner();
        NewDespacitoPanel.Inastance.OrNone()?.RefreshChangeTaskList();
    }

    /// <summary>A video was watched for a try of the event's level.</summary>
    public void RaiseChanged() => TrialVideoWatched.Raise();

    /// <summary>Pieces at which a stage ends.</summary>
    internal static int EndOf(int stage) => Activities.StageTargets.Take(stage).Sum();

    internal Reward RewardOf(int stage, out int amount)
    {
        var isSkin = stage == 2 && Activities.IsSpecialEvent && !IsSkinOwned;
        var isSong = stage == 3 && eventLevel != LevelInAppName.Despacito;
        amount = isSkin ? (int)rewardSkin : isSong ? (int)eventLevel : stage switch { 1 => FirstCoins, 2 => SecondCoins, _ => LastCoins };
        return isSkin ? Reward.LINE_SKIN : isSong ? Reward.NEW_LEVEL : Reward.COINS;
    }

    internal bool IsPaid(int stage) => Preferences.GetString(PaidKey(stage)) == "1";

    /// <summary>The first stage whose reward waits to be taken; 0 for none.</summary>
    internal int FindUnpaidStage() => Enumerable.Range(1, 3).FirstOrDefault(stage => currentCollectedNum >= EndOf(stage) && !IsPaid(stage));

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

    protected override void Collect(int count)
    {
        if (Stage is >= 1 and <= 3 and var stage) Preferences.SetInt(StageCountKey(stage), StageCount = count + Preferences.GetInt(StageCountKey(stage)));
        base.Collect(count);
    }

    // This one is only halfway won by it.
    protected override void Win()
    {
        if (eventLevel != LevelInAppName.Despacito) base.Win();
    }

    private string PaidKey(int stage) => $"Stage{stage}Reward{log}";

    private string StageCountKey(int stage) => $"currentStage{stage}Count{log}";
}
