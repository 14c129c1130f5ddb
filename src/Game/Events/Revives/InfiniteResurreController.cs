using System.Globalization;

namespace Segno.Game;

/// <summary>
/// An activity in which watching a number of videos gives some minutes of free revives. Each video can also give a small reward. The activity is
/// switched off.
/// </summary>
public sealed partial class InfiniteResurreController : Singleton<InfiniteResurreController>
{
    internal const string CurrentNumberKey = "VZ_INFINITERESURRE_CURRENTNUMB";

    private const string TodayKey = "VZ_INFINITERESURRE_TODAYREWARDNUM";
    private const int HeartsOfVideo = 10;
    private const int HeartsOfTask = 30;
    private const int defaultStrategyId = 0;

    private readonly List<(RewardType Kind, int Amount)> addiRewards = [];
    private readonly List<(RewardType Kind, int Amount)> endRewards = [];

    /// <summary>Kinds of rewards: hearts, or minutes of free revives.</summary>
    public enum RewardType { NONE = 0, HEARTS = 1, InfiniteHEARTS = 2 }

    /// <summary>Raised when the red dot on the activity's icon may have to change.</summary>
    public Signal OnRefreshRedDot = new();

    /// <summary>Raised when the settings were read.</summary>
    public static Signal OnInitializationComplete = new();

    /// <summary>The number of videos that complete the task.</summary>
    public int TaskNumber { get; private set; } = 7;
    public int PlayedNumber => Math.Min(Preferences.GetInt(CurrentNumberKey, 0), TaskNumber);
    public float Progress => (float)PlayedNumber / TaskNumber;
    public int TodayRewardNumber => Preferences.GetInt(TodayKey, 0);

    public bool ShowRedDot { get; private set; } = true;

    /// <summary>True until the player opens the activity's page for the first time since the start of the program.</summary>
    public bool IsFirstOpen { get; private set; } = true;

    public bool IsRunning { get; private set; }

    internal int VideoAmount => addiRewards.FirstOrDefault().Amount;
    internal int EndAmount => endRewards.FirstOrDefault().Amount;

    public void Initialize() => LoadConfig();

    public void LoadConfig()
    {
        addiRewards.Clear();
        endRewards.Clear();
        var id = QVXSDKBindings.getCloudIntValue(CloudStringKey.InfiniteHeartActivitySession, CloudStringKey.InfiniteHeartActivityStrategy, defaultStrategyId);
        if (InfiniteHeartConfigConverter.FromId(id) is { } config)
        {
            (TaskNumber, var amount) = ReadNumbers();
            if (config.addiRewardType.Split('|') is [var kind, var value] && int.TryParse(value, CultureInfo.InvariantCulture, out var number))
                Add(addiRewards, kind, number);
            Add(endRewards, config.endRewardType.Split('|')[0], amount);
        }

        OnInitializationComplete.Raise();
    }

    public void SetFirstOpen(bool value)
    {
        IsFirstOpen = value;
        RefreshRedDot();
    }

    /// <summary>Switches the activity on for a developer; the game itself never does.</summary>
    internal void Rehearse()
    {
        IsRunning = true;
        OnRefreshRedDot.Raise();
    }

    public void RefreshRedDot()
    {
        var isWanted = IsFirstOpen || TaskNumber - PlayedNumber < 2;
        var hasChanged = isWanted != ShowRedDot;
        ShowRedDot = isWanted;
        if (hasChanged && !IsFirstOpen) OnRefreshRedDot.Raise();
    }

    public void SetSavedNumber(string key, int value)
    {
        Preferences.SetInt(key, value);
        RefreshRedDot();
    }

    /// <summary>Adds `n` watched videos to the task, unless the task is already complete.</summary>
    public void AddPlayedNumber(int n)
    {
        if (n < 0) return;
        if (PlayedNumber < TaskNumber) Preferences.SetInt(CurrentNumberKey, PlayedNumber + n);
        RefreshRedDot();
    }

    /// <summary>Adds `n` to the number of rewards taken today. If `n` is 0, resets the number to 0.</summary>
    public void AddTodayRewardNumber(int n) => Preferences.SetInt(TodayKey, n == 0 ? 0 : TodayRewardNumber + n);

    /// <summary>Gives the player the reward for one watched video if `give` is true. Can also show flying hearts. Call <see cref="AddPlayedNumber"/> first.</summary>
    public void GiveVideoReward(Transform? from, Transform? to, bool give, bool animate)
    {
        foreach (var (kind, amount) in addiRewards)
        {
            if (give) Pay(kind, amount);
            if (from != null && to != null && PlayedNumber < TaskNumber && (animate || kind == RewardType.InfiniteHEARTS))
                RewardAnimController.Instance.ShowHeartsAnim(from.Position, HeartsOfVideo, to.Position, true);
        }
    }

    /// <summary>Gives the player the reward of a complete task and starts the next task. Returns false if the task is not complete.</summary>
    public bool ClaimEndReward(Transform? from)
    {
        if (PlayedNumber != TaskNumber) return false;
        // Reset the count first, so that the reward cannot be given twice.
        SetSavedNumber(CurrentNumberKey, 0);
        foreach (var (kind, amount) in endRewards)
        {
            Pay(kind, amount);
            if (from != null) RewardAnimController.Instance.ShowHeartsAnim(from.Position, HeartsOfTask, Vector3.Zero, false);
            AddTodayRewardNumber(1);
        }

        return true;
    }

    private static void Add(List<(RewardType, int)> rewards, string name, int amount)
    {
        if (TextList.Member<RewardType>(name) is { } kind and not RewardType.NONE) rewards.Add((kind, amount));
    }

    private static void Pay(RewardType kind, int amount)
    {
        if (kind == RewardType.HEARTS) HeartsController.Instance.AddHearts(amount);
        else HeartsController.Instance.AddInfiniteMinutes(amount);
    }

    // Reads the number of videos in a task, and the amount of its reward.
    private static (int, int) ReadNumbers() =>
        TextList.Numbers<int>(QVXSDKBindings.getCloudStringValue(CloudStringKey.InfiniteHeartActivitySession, CloudStringKey.InfiniteNumberMinAct, ""), "|")
            is [int count and >= 1, int amount and > 0] ? (count, amount) : (4, 10);
}
