namespace Segno.Game;

/// <summary>The hearts that pay for revives. Hearts above the maximum are removed once a day.</summary>
public sealed partial class HeartsController : Singleton<HeartsController>
{
    private const string HeartsKey = "HeartsValueDataName";
    private const string LastChangeKey = "LastIncreasedHeartsData";

    /// <summary>Raised regularly outside of runs, with the remaining minutes of free revives.</summary>
    public static Signal<float> OnInfiniteHeartsTimeLeftChanged = new();

    public Signal<int> HeartsValueChanged = new();

    /// <summary>Raised when a run continues with hearts or with free revives. The number is always 1.</summary>
    public Signal<int> ReviveCountChanged = new();

    private readonly TimeWindow infinite = new("infinityHeartModeTimeEnd");
    private int hearts;
    private int ticks;

    public Color NormalCountColor => Color.White;
    public Color OverMaxCountColor { get; } = new(66 / 255f, 156 / 255f, 219 / 255f);

    /// <summary>Whether the game uses hearts. False until the stored values have been read.</summary>
    public bool IsHeartsMode { get; private set; }
    public int MaxHearts { get; private set; } = 40;

    /// <summary>The number of hearts that the player gets for watching a video.</summary>
    public int HeartsForVideo { get; private set; } = 4;
    private int FirstGiftHearts { get; set; } = 10;

    public int Hearts
    {
        get => hearts;
        private set
        {
            hearts = value;
            Store.SetInt(HeartsKey, value);
            MarkChange();
            StartEndOfDayRoutine(onlyWhenIdle: false);
            HeartsValueChanged.Raise(value);
        }
    }

    public bool IsInfiniteMode => infinite.IsOpen;

    public double InfiniteMinutesLeft => infinite.MinutesLeft;

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void AddHearts(int count)
    {
        Hearts = int.CreateSaturating((long)Hearts + count);
        WarnOfSurplus();
    }

    /// <summary>
    /// Pays for a revive or for a start at a crown. Takes no hearts if a free pass pays. Returns false, and takes nothing, if the player cannot pay.
    /// </summary>
    public bool SpendHearts(int count, bool freePassesAllowed)
    {
        if (LevelPassRewardController.Instance.specialHearts >= 1)
        {
            LevelPassRewardController.Instance.specialHearts--;
            return true;
        }

        if (freePassesAllowed && NewbieGuideController.Instance.IsFreePlayActive()) return true;
        if (!(freePassesAllowed && SpendLevelRescues(count)))
        {
            if (Hearts < count) return false;
            Hearts -= count;
            if (Hearts <= MaxHearts) OverMaxWarningArmed = true;
        }

        OweHearts(count);
        return true;
    }

    public void AddInfiniteMinutes(int minutes)
    {
        infinite.Extend(minutes);
        PluginManager.ClearGameNotifications();
        OnInfiniteHeartsTimeLeftChanged.Raise((float)InfiniteMinutesLeft);
        HeartsValueChanged.Raise(Hearts);
    }

    /// <summary>Reports a number of hearts to the counters, without changing <see cref="Hearts"/>.</summary>
    public void RaiseHeartsValueChanged(int value) => HeartsValueChanged.Raise(value);

    public void RaiseReviveCountChanged(int count) => ReviveCountChanged.Raise(count);

    /// <summary>Reports the remaining minutes of free revives. Called every frame, but acts only in every 60th frame.</summary>
    public void Tick()
    {
        if (ticks++ % 60 != 0 || !PluginManager.IsPluginManagerReady || GameController.Instance.CurrentState == GameState.GAMEPLAY) return;
        var minutes = (float)InfiniteMinutesLeft;
        OnInfiniteHeartsTimeLeftChanged.Raise(minutes);
        if (minutes <= 0) HeartsValueChanged.Raise(Hearts);
    }

    protected override void Created()
    {
        CloudSave.InitCompleteHandler += LoadSavedValues;
        PluginManager.WhenReady(OnPlatformReady);
    }

    private static bool SpendLevelRescues(int count)
    {
        if (LevelsButtonsController.FocusedLevelName is not { } level) return false;
        var rescues = LevelStartHintRescueModel.Instance;
        if (rescues.LevelRescues(level) is var left && left < count || left == 0) return false;
        rescues.SetLevelRescues(level, left - count);
        return true;
    }

    private void OnPlatformReady()
    {
        CloudSave.LoadCompleteHandler += ReadAgain;
        GameController.Instance.StateChanged += OnGameStateChanged;
        PayRefund();
        ReadAgain();
    }

    private void ReadAgain()
    {
        infinite.Reload();
        LoadSavedValues();
        HeartsForVideo = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.HeartsForVideo, 4);
        MaxHearts = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.HeartsMaxAmount, 40);
        FirstGiftHearts = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.HeartsInitAmount, 4);
        HeartsValueChanged.Raise(Hearts);
        TrimOnNewDay();
    }

    private void LoadSavedValues()
    {
        hearts = Math.Max(Store.GetInt(HeartsKey, 0), 0);
        OverMaxPopupCount = Store.GetInt(OverMaxPopupCountKey, 0);
        OverMaxReminderShown = Store.GetBool(OverMaxReminderShownKey, false);
        IsHeartsMode = true;
        EventsSender.WithWithoutHeartSystemReport(1);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.GAMEPLAY)
        {
            ForgetRefund();
            StopEndOfDayRoutine();
            return;
        }

        if (state is GameState.MENU or GameState.SCORE_PANEL) PayRefund();
        if (isWarningDue) WarnOfSurplus();
        if (state == GameState.LEVEL_PICK) CheckLateEveningReminder();
        StartEndOfDayRoutine(onlyWhenIdle: true);
        if (state == GameState.RESCUE) GiveFirstHearts();
    }
}
