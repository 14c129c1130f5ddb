using System.Globalization;
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

// Runs the song events one after another.
public sealed partial class ActivityController
{
    private const string AllOver = "-1";

    private string order = "";
    private int activityCount;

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
}
