using System.Globalization;
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// Manages the song activities: when they open to a new player, in which order they run, for which level, and the progress of the player.
/// </summary>
public sealed partial class ActivityController : Singleton<ActivityController>
{
    private const string AllOver = "-1";
    private const string GamePlateNumberFlag = "GamePlateNumber8";

    private readonly FootballActivityController footballActivity = new();
    private DespacitoActivityController? newDespactioController;
    private FadedActivityController? newFadedController;
    private string order = "";
    private int activityCount;
    private int gamePlateNumber = 15;
    private bool taskSwitching;

    /// <summary>The version of the set of events. Increase it for a new set, and all players start again.</summary>
    public int VersionIterationID => 15;

    /// <summary>The suffix of the storage keys that belong to the whole set of events.</summary>
    public string ThisAcitivityLog => VersionIterationID.ToString(CultureInfo.InvariantCulture);

    /// <summary>The number of the running event in the table.</summary>
    public int configId { get; private set; }

    /// <summary>The level with the song of the running event.</summary>
    public LevelInAppName needUnLockNeme { get; private set; } = LevelInAppName.Spring;

    /// <summary>The skin that the running event gives; <see cref="LineCustomizationNames.Line"/> for none.</summary>
    public LineCustomizationNames needUnlockLine { get; private set; }

    /// <summary>Not 0 if the second stage of the event gives a skin. A player who owns the skin gets coins instead.</summary>
    public int SpecialActivityLevel { get; private set; }

    /// <summary>The task whose level the player wants to open.</summary>
    public static TaskType ClickTaskType { get; set; }

    /// <summary>
    /// Whether the player has just completed the song event. The next offer for the event is then skipped, and this flag is reset.
    /// </summary>
    public bool EndPlaneBannerActivity { get; set; }

    /// <summary>The number of pieces in each stage of the song event.</summary>
    internal int[] StageTargets { get; private set; } = [10, 20, 50];

    private string StageKey => "ActivityPageCount" + ThisAcitivityLog;

    /// <summary>Returns the suffix of most storage keys that belong to the running event.</summary>
    public int GetActivityLog() => 100 * VersionIterationID + configId;

    /// <summary>Returns the current stage of the song event. The first stage is 1.</summary>
    public int GetDespcitoStage() => Preferences.GetInt(StageKey, 1);

    public void SettDespcitoStage(int stage) => Preferences.SetInt(StageKey, stage);

    public LevelInAppName GetActivityLevelName() => needUnLockNeme;

    public LevelInAppName GetSpecialActivityLevel() => SpecialActivityLevel == 0 ? LevelInAppName.ComingSoon : needUnLockNeme;

    public bool IsSpecialActivityLevel(LevelInAppName level) => level == GetSpecialActivityLevel();

    public bool IsShowAd(LevelInAppName level) => IsSpecialActivityLevel(level) && !IsBeginner && level == needUnLockNeme;

    /// <summary>Does nothing.</summary>
    public void CheckTaskListRead(bool hasAttention) { }

    public DespacitoActivityController? getDespactioActivity() => newDespactioController;

    /// <summary>Returns the previous song event. It is over, so this is null unless a developer has reopened it.</summary>
    public FadedActivityController? getNewFadedController() => newFadedController;

    /// <summary>Returns the World Cup event. It is over; only a developer can reopen it.</summary>
    public FootballActivityController getFootballActivity() => footballActivity;

    public SpecialEventType getActivityType() =>
        footballActivity.IsActive() ? SpecialEventType.FOOTBALL_ACTIVITY
        : newFadedController?.IsActive() == true ? SpecialEventType.NEWFADED_ACTIVITY
        : newDespactioController?.IsActive() == true ? SpecialEventType.NEWDESPACTIO_ACTIVITY
        : SpecialEventType.NONE;

    /// <summary>Returns the number of pieces that the player has collected for the World Cup; 0 if the event is not active.</summary>
    public int getActivityProcess() => footballActivity.IsActive() ? footballActivity.GetCollectedCount() : 0;

    /// <summary>Gives the skin of the song event to a player who owns the event's level. Works only with the type `DESPACITO_ACTIVITY_TYPE`.</summary>
    public void PlayerRewardAdded(ActivityType type)
    {
        if (type == ActivityType.DESPACITO_ACTIVITY_TYPE && CheckedIsLevels(needUnLockNeme)) newDespactioController?.UnlockEventSkin();
    }

    /// <summary>Reopens the previous song event for a developer, and closes the current one.</summary>
    internal void RehearseFaded()
    {
        if (newFadedController is not null) return;
        newDespactioController?.Close();
        newDespactioController = null;
        configId = FadedActivityController.ConfigId;
        newFadedController = new();
        newFadedController.SetKeys();
        newFadedController.Initialize();
    }

    internal void TakeOver(ActivityTaskRecord record)
    {
        needUnLockNeme = record.rewardLevel;
        needUnlockLine = record.rewardSkin;
        SpecialActivityLevel = record.specific;
        StageTargets = ReadStages(record.stageTargets, StageTargets);
    }

    /// <summary>Reads a number for each stage from a text such as "8|12|20". Missing or invalid entries get their value from `usual`.</summary>
    internal static int[] ReadStages(string text, int[] usual)
    {
        var stages = TextList.Numbers<int>(text, "|");
        return [.. usual.Select((value, i) => stages.ElementAtOrDefault(i) ?? value)];
    }

    /// <summary>
    /// The numbers of the remaining song events, each with its position. In "1|2;2|1", event 2 comes first. "-1" when all events are over; empty before the
    /// order is created.
    /// </summary>
    public string Order
    {
        get => Preferences.GetString(OrderKey) is { Length: > 0 } stored ? stored : order;
        set => Preferences.SetString(OrderKey, order = value);
    }

    /// <summary>The numbers of song events, each with its position in the order. Sorted by position.</summary>
    public OrderedDictionary<int, int> OrderDic { get; private set; } = [];
    public int AcitvityOrderCount { get; set; }

    /// <summary>1 after an event has started, and 0 when the next one may start.</summary>
    public int InterdictTag { get; private set; }

    private string OrderKey => "ActivityTack_Order_" + ThisAcitivityLog;

    public static bool CheckedIsLevels(LevelInAppName level) => LevelUnlockController.Instance.IsUnlockedPermanently(level);

    public static LevelInAppName GetActivityLevel(int id) => ActivityChannelConverter.FromId(id)?.rewardLevel ?? ComingSoon;

    /// <summary>Starts the song events. Call this after the player's levels are loaded.</summary>
    public void Start()
    {
        ClearOrderData();
        activityCount = LocalModelManager.Instance.Activity_Activity.GetAllBeans().Count;
        LevelUnlockController.UnlockLevelHandler += OnLevelUnlocked;
        Refresh();
    }

    public void Refresh()
    {
        GetOrderActivity();
        RefreshActivityOrder();
    }

    /// <summary>Creates the order of the events, unless it exists.</summary>
    public void GetOrderActivity()
    {
        if (Order.Length > 0 || activityCount < 1) return;
        var records = Enumerable.Range(1, activityCount)
            .Select(ActivityChannelConverter.FromId).OfType<ActivityTaskRecord>().Where(static record => record.order != -1);
        Order = Join(records.Select(static record => (record.id, record.order)));
    }

    /// <summary>Starts the next event if none is running, but not while the player is on the event's page.</summary>
    public void RefreshActivityOrder()
    {
        if (Order == AllOver) return;
        OrderDic = new(ReadOrder().OrderBy(static entry => entry.Place).Select(static entry => KeyValuePair.Create(entry.Id, entry.Place)));
        if (OrderDic.Count == 0) return;
        AcitvityOrderCount = OrderDic.Count;
        if (GameController.Instance.CurrentState == GameState.NEW_DESPACITO) return;
        // Events whose level the player already owns are dropped, so try the next one.
        for (var i = 0; i < OrderDic.Count && InvokeActivity(OrderDic.GetAt(i).Key) != 1; i++) { }
    }

    /// <summary>
    /// Starts an event if none is running. Returns -1 if the event was removed because the player owns its level; otherwise 1.
    /// </summary>
    public int InvokeActivity(int id)
    {
        var isOver = CheckedIsLevels(GetActivityLevel(id));
        if (InterdictTag == 0) StartEvent(id);
        if (isOver)
        {
            // Pay earned but untaken stage rewards before the event ends.
            if (id == configId) newDespactioController?.PayStages();
            SetOrderActivity(id, false);
            return -1;
        }

        InterdictTag = 1;
        return 1;
    }

    /// <summary>Removes an event from the order. The next one starts at once, unless the player is on the event's page.</summary>
    /// <param name="id">The number of the event.</param>
    /// <param name="onlyIfOwned">Whether to remove the event only if the player owns its level.</param>
    public void SetOrderActivity(int id, bool onlyIfOwned)
    {
        InterdictTag = 0;
        if (onlyIfOwned && !CheckedIsLevels(GetActivityLevel(id))) return;
        if (id == configId) newDespactioController?.Close();
        PopupWindowController.Instance.AddPending(PopupWindowType.ActivityPage);
        var entries = ReadOrder();
        Order = Join(entries.Where(entry => entry.Id != id));
        if (Order.Length == 0 && entries.Length <= 1)
        {
            Order = AllOver;
            if (!onlyIfOwned) (needUnLockNeme, needUnlockLine) = (LENGTH, LineCustomizationNames.Line);
        }

        RefreshActivityOrder();
    }

    /// <summary>Whether buying this level would end the running song event while it still has rewards to offer.</summary>
    internal bool WouldEndWith(LevelInAppName level) => IsSongEventOpen && level == needUnLockNeme && newDespactioController?.IsTargetReached() == false;

    private void StartEvent(int id)
    {
        newDespactioController?.Close();
        configId = id;
        newDespactioController = new();
        newDespactioController.BuildSaveKeys();
        newDespactioController.Initialize();
    }

    private static string Join(IEnumerable<(int Id, int Place)> entries) =>
        string.Join(';', entries.Select(static entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Id}|{entry.Place}")));

    // Deletes the data of old events once. Their keys end with a number up to 100; those of newer events end with larger numbers.
    private static void ClearOrderData()
    {
        if (Preferences.GetString("ClearOrderData") == "1") return;
        foreach (var key in (ReadOnlySpan<string>)["currentStage1Count", "currentStage2Count",
            "currentStage3Count", "Stage1Reward", "Stage2Reward", "Stage3Reward"])
            for (var i = 0; i <= 100; i++) Preferences.Delete(string.Create(CultureInfo.InvariantCulture, $"{key}{i}"));
        Preferences.SetString("ClearOrderData", "1");
    }

    // Ends the event if the player gets its song before collecting all pieces. Earned stage rewards are paid first.
    private void OnLevelUnlocked(LevelInAppName level)
    {
        if (level != needUnLockNeme || newDespactioController is not { activityOpen: true } songEvent) return;
        songEvent.PayStages();
        if (!songEvent.IsTargetReached()) SetOrderActivity(configId, true);
    }

    private (int Id, int Place)[] ReadOrder() =>
    [
        .. TextList.Words(Order, ";").Select(static entry => TextList.Numbers<int>(entry, "|"))
            .Where(static entry => entry is [not null, not null, ..])
            .Select(static entry => (entry[0]!.Value, entry[1]!.Value))
            .DistinctBy(static entry => entry.Item1),
    ];

    /// <summary>The number of runs after which the activities open.</summary>
    public static int GamePlateNumber { get => Instance.gamePlateNumber; set => Instance.gamePlateNumber = value; }

    /// <summary>Whether the activities are open for this player.</summary>
    public static bool TaskSwitching => Instance.taskSwitching;

    /// <summary>Whether the number of counted runs is still too low for the activities.</summary>
    public static bool IsBeginner => Instance.GetPlateNumber() < GamePlateNumber;

    /// <summary>Returns the number of counted runs. Counting stops when the activities open.</summary>
    public int GetPlateNumber()
    {
        var runs = PlayerDataStore.Instance.GetInt(GamePlateNumberFlag, 0);
        // The local value and the one in the cloud can differ. `GetInt` returns the larger one, so store it in both places.
        PlayerDataStore.Instance.SetInt(GamePlateNumberFlag, runs);
        return runs;
    }

    /// <summary>
    /// Sets the number of counted runs. If `count` is 0, adds one run instead, but not in the guide level or after the activities have opened.
    /// </summary>
    public void AddPlateNumber(int count)
    {
        var store = PlayerDataStore.Instance;
        if (count != 0) store.SetInt(GamePlateNumberFlag, count);
        else if (GetPlateNumber() is var runs && runs < GamePlateNumber && !NewbieGuideController.IsInGuideLevel) store.SetInt(GamePlateNumberFlag, runs + 1);
        RefreshState();
    }

    /// <summary>Counts a run that begins, but not in the guide level or after the activities have opened.</summary>
    public void CountRun() => AddPlateNumber(0);

    public void RefreshState() => taskSwitching = !IsBeginner;
}
