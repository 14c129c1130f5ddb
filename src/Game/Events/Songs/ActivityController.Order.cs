using System.Globalization;
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

// The song events run one after the other, each until its level is the player's or its last reward is taken.
public sealed partial class ActivityController
{
    private const string AllOver = "-1";

    private string order = "";
    private int activityCount;

    /// <summary>The events to come with their places, such as "1|2;2|1"; "-1" when all are over, and empty before they were put in order.</summary>
    public string Order
    {
        get => Preferences.GetString(OrderKey) is { Length: > 0 } stored ? stored : order;
        set => Preferences.SetString(OrderKey, order = value);
    }

    /// <summary>The events to come and their places, the next one first.</summary>
    public OrderedDictionary<int, int> OrderDic { get; private set; } = [];
    public int AcitvityOrderCount { get; set; }

    /// <summary>1 while an event has been started.</summary>
    public int InterdictTag { get; private set; }

    private string OrderKey => "ActivityTack_Order_" + ThisAcitivityLog;

    public static bool CheckedIsLevels(LevelInAppName level) => LevelUnlockController.Instance.IsUnlockedPermanently(level);

    public static LevelInAppName GetActivityLevel(int id) => ActivityChannelConverter.FromId(id)?.rewardLevel ?? ComingSoon;

    /// <summary>Once it is known which levels the player has.</summary>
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

    /// <summary>Puts the events in order, once.</summary>
    public void GetOrderActivity()
    {
        if (Order.Length > 0 || activityCount < 1) return;
        var records = Enumerable.Range(1, activityCount)
            .Select(ActivityChannelConverter.FromId).OfType<ActivityTaskRecord>().Where(static record => record.order != -1);
        Order = Join(records.Select(static record => (record.id, record.order)));
    }

    /// <summary>Starts the next event that still has something to give, unless one runs.</summary>
    public void RefreshActivityOrder()
    {
        if (Order == AllOver) return;
        OrderDic = new(ReadOrder().OrderBy(static entry => entry.Place).Select(static entry => KeyValuePair.Create(entry.Id, entry.Place)));
        if (OrderDic.Count == 0) return;
        AcitvityOrderCount = OrderDic.Count;
        if (GameController.Instance.CurrentState == GameState.NEW_DESPACITO) return;
        // Each that is dropped has the order read anew.
        for (var i = 0; i < OrderDic.Count && InvokeActivity(OrderDic.GetAt(i).Key) != 1; i++) { }
    }

    /// <summary>1 when it has started, or another one before it; -1 when it was dropped, as its level is the player's.</summary>
    public int InvokeActivity(int id)
    {
        var isOver = CheckedIsLevels(GetActivityLevel(id));
        if (InterdictTag == 0) StartEvent(id);
        if (isOver)
        {
            // Rewards of stages that were won and not taken are paid before the event goes.
            if (id == configId) newDespactioController?.PayStages();
            SetOrderActivity(id, false);
            return -1;
        }

        InterdictTag = 1;
        return 1;
    }

    /// <summary>Takes an event out of the order, and starts the next one.</summary>
    /// <param name="id">The event.</param>
    /// <param name="onlyIfOwned">Only if its level is the player's.</param>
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

    /// <summary>The song event still has something to give, and ends once the level is bought.</summary>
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

    // Events of old counted under plain numbers, which new ones might meet again.
    private static void ClearOrderData()
    {
        if (Preferences.GetString("ClearOrderData") == "1") return;
        foreach (var key in (ReadOnlySpan<string>)["currentStage1Count", "currentStage2Count",
            "currentStage3Count", "Stage1Reward", "Stage2Reward", "Stage3Reward"])
            for (var i = 0; i <= 100; i++) Preferences.Delete(string.Create(CultureInfo.InvariantCulture, $"{key}{i}"));
        Preferences.SetString("ClearOrderData", "1");
    }

    // The event of a song ends when the player buys the song. Rewards of finished stages are paid.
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
