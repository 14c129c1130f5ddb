using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// The song event: the player collects pieces of a song in three stages. The first two stages end with coins or a skin, and the last one usually with
/// the song.
/// </summary>
public sealed partial class DespacitoActivityController()
    : TaskEvent(new("VZ3_CurrentCollNum_", "VZ3_TaskReceivedState_", "VZ3_FirstShowThisPage_", "2VZ3_LastLevelTitle_"))
{
    /// <summary>The number of stages that end with coins or a skin.</summary>
    internal const int PaidStages = 2;

    private const int FirstCoins = 50;
    private const int SecondCoins = 100;

    /// <summary>The number of pieces collected in the current stage.</summary>
    public int StageCount => IsStageKnown ? CountOf(Stage) : 0;

    /// <summary>Whether the stored stage is valid.</summary>
    internal static bool IsStageKnown => Stage is >= 1 and <= 3;

    /// <summary>Whether the event's page has to show the reward of a completed stage or the end of the event.</summary>
    internal bool IsPrizeWaiting => FindUnpaidStage() > 0 || eventState == TaskReceivedState.AgreedButNotReceived;

    protected override GameState Page => GameState.NEW_DESPACITO;
    protected override UnlockLineSource SkinSource => UnlockLineSource.NewDespacito;

    private static int Stage => Activities.GetDespcitoStage();

    /// <summary>Sets the suffix of the event's storage keys.</summary>
    public void BuildSaveKeys() => log = Activities.GetActivityLog().ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Opens the song event that <see cref="ActivityController"/> has chosen, if the table of song events marks it as open.</summary>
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
        NewDespacitoPanel.Inastance.OrNull()?.RefreshChangeTaskList();
    }

    /// <summary>Reports that the player has watched a video for a trial of the event's level.</summary>
    public void RaiseChanged() => Changed.Raise();

    /// <summary>Returns the total number of pieces at which a stage ends.</summary>
    internal static int EndOf(int stage) => Activities.StageTargets.Take(stage).Sum();

    /// <summary>Returns the reward of stage 1 or 2: coins, or the event's skin. For a skin, `amount` is its enumeration value.</summary>
    internal Reward RewardOf(int stage, out int amount)
    {
        var isSkin = stage == 2 && Activities.IsSpecialEvent && !IsSkinOwned;
        amount = isSkin ? (int)rewardSkin : stage == 1 ? FirstCoins : SecondCoins;
        return isSkin ? Reward.LINE_SKIN : Reward.COINS;
    }

    /// <summary>Returns the number of pieces collected in a stage. It can be larger than the number that the stage needs.</summary>
    internal int CountOf(int stage) => Preferences.GetInt(StageCountKey(stage));

    internal bool IsPaid(int stage) => Preferences.GetString(PaidKey(stage)) == "1";

    /// <summary>Returns 1 or 2 for the first completed stage whose reward was not taken yet; 0 for none.</summary>
    internal int FindUnpaidStage() => Enumerable.Range(1, PaidStages).FirstOrDefault(stage => CollectedCount >= EndOf(stage) && !IsPaid(stage));

    internal void PayStage(int stage, Vector3? from = null)
    {
        if (IsPaid(stage)) return;
        var reward = RewardOf(stage, out var amount);
        Preferences.SetString(PaidKey(stage), "1");
        Rewards.Give(reward, amount, EventsDataNames.CurrencyFields.ProduceSources.ThreeStageActivity, from);
        Store.MarkDirty();
    }

    /// <summary>Pays all earned stage rewards that the player has not taken.</summary>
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

    // Gives the final rewards, except in the event for the song "Despacito".
    protected override void Win()
    {
        if (eventLevel != LevelInAppName.Despacito) base.Win();
    }

    private string PaidKey(int stage) => $"Stage{stage}Reward{log}";

    private string StageCountKey(int stage) => $"currentStage{stage}Count{log}";
}
