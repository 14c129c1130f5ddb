namespace Segno.Game;

/// <summary>Manages the player's energy and its counter in the menu. Energy is shown as cubes, and a run usually costs one cube.</summary>
public sealed partial class EnergyController : Component
{
    private const string energyDateName = "energy";

    /// <summary>Raised when the player gets a period of free runs.</summary>
    public static Signal<bool> OnEnergyInfinityMode = new();

    public Signal<int> OnEnergyChangedEvent = new();

    /// <summary>Raised with the energy as soon as the platform is ready and the value is known.</summary>
    public Signal<int> OnEnergyInitedEvent = new();

    private readonly TimeWindow infinity = new("infinityModeTimeEnd");
    private readonly TimeWindow adFree = new("tempCubesAndRemoveAdsEndTime");
    private int? _energy;
    private int? initialEnergy;
    private int? energyForRecharge;

    public static EnergyController? Instance => SceneSingleton<EnergyController>.Instance;

    /// <summary>False if the player has neither a cube nor a period of free runs.</summary>
    public static bool HasEnergy => Instance is not { Energy: < 1, InfinityMode: false };

    /// <summary>The number of cubes; -1 until the platform is ready.</summary>
    public int Energy
    {
        get
        {
            if (!PluginManager.IsPluginManagerReady) return -1;
            if (_energy is null)
            {
                _energy = Store.GetInt(energyDateName, 0);
                if (_energy < 0) Energy = 0;
            }

            return _energy.Value;
        }
        set
        {
            if (!PluginManager.IsPluginManagerReady || value < 0) return;
            _energy = value;
            ShowEnergy(value);
            Store.SetInt(energyDateName, value);
            OnEnergyChangedEvent.Raise(value);
            RefreshRechargeDate();
            RefreshCounterPosition();
        }
    }

    /// <summary>The number of cubes after a complete refill; 0 until the platform is ready.</summary>
    public int EnergyForRecharge => Setting(ref energyForRecharge, GameUtils.RemoteKeys.EnergryRefillAmount, 15, 0);

    public int InitialEnergyAmount => Setting(ref initialEnergy, GameUtils.RemoteKeys.InitialEnergryAmount, 15, 0);

    /// <summary>The number of cubes that the player lacks for full energy; negative if the player has more than full energy.</summary>
    public int EnergyToFullRecharge => EnergyForRecharge - Energy;

    public int EnergyForVideo => EnergyRestoreNewController.Instance.RestoreAmount;

    /// <summary>Whether the next run that would cost a cube is free.</summary>
    public bool ResurrectionModel { get; set; }

    public bool InfinityMode => infinity.IsOpen || IsAdFree;

    /// <summary>Whether a period without ads is running. Runs are free during this period.</summary>
    public bool IsAdFree => adFree.IsOpen;

    public DateTime? InfinityModeEndTime
    {
        get => infinity.End;
        set => infinity.SetEnd(value ?? DateTime.MinValue);
    }

    public double InfinityModeMinutesLeft => Math.Max(infinity.MinutesLeft, adFree.MinutesLeft);

    /// <summary>Whether runs cost no energy now.</summary>
    public bool AreRunsFree => InfinityMode || LevelPassRewardController.Instance is { specialInfiniteCubeMinutes: >= 1 } or { specialAdFreeMinutes: >= 1 };

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    /// <summary>Pays for a run with a bonus or a cube. Returns false if the player has neither. Free runs cost nothing.</summary>
    public bool ConsumeEnergy(bool isGuideLevel)
    {
        if (isGuideLevel || AreRunsFree) return true;
        var items = LevelPassRewardController.Instance;
        if (items.specialCubes >= 1)
        {
            items.specialCubes--;
            return true;
        }

        if (ResurrectionModel)
        {
            ResurrectionModel = false;
            return true;
        }

        if (Energy < 1) return false;
        Energy--;
        ShowCubeSpent();
        return true;
    }

    public void AddEnergy(int n)
    {
        if (PluginManager.IsPluginManagerReady) Add(n, int.CreateSaturating((long)n + Energy));
    }

    /// <summary>Replaces the energy with the amount `n`.</summary>
    public void AddFillEnergy(int n) => Add(n, n);

    public void ExtendInfinityModeIfEnabledNoIf(DateTime end)
    {
        infinity.SetEnd(end);
        OnEnergyInfinityMode.Raise(true);
    }

    /// <summary>Adds minutes to the period of free runs, or starts such a period.</summary>
    public void AddInfiniteMinutes(int minutes)
    {
        infinity.Extend(minutes);
        ShowNewWindow();
    }

    public void ExtendAdFreePeriod(double minutes)
    {
        adFree.Extend(minutes);
        ShowNewWindow();
    }

    public void ReInitEnergy()
    {
        infinity.Reload();
        adFree.Reload();
    }

    public void Logout(bool clearLocalData)
    {
        if (!clearLocalData) return;
        Energy = InitialEnergyAmount;
        Refresh();
    }

    /// <summary>Reads the stored values again, for example after a cloud save was loaded. Never lowers the energy.</summary>
    public void Refresh()
    {
        _numberOfRecharges = null;
        RechargeDateTime = Store.GetDateTime(rechargeTimeDataName);
        if (PluginManager.IsPluginManagerReady) _energy = Math.Max(Energy, Store.GetInt(energyDateName, 0));
        OnEnergyChangedEvent.Raise(Energy);
        RefreshView();
    }

    protected override void Awake()
    {
        SceneSingleton<EnergyController>.Register(this);
        Listen(CloudSave.LogoutHandler, Logout);
        Listen(CloudSave.LoadCompleteHandler, ReInitEnergy);
        Listen(EnergyRestoreNewController.EnergyRestoreNewChanageByTime, EnergyRestoreNewChanageByTime);
        NewbieGuideController.Instance.AddStatusChanged(Refresh);
        TakeTextPlaces();
    }

    protected override void OnEnable()
    {
        if (PluginManager.IsPluginManagerReady) RefreshView();
    }

    protected override void Start()
    {
        Listen(GameController.Instance.Paused, OnGameControllerPause);
        Listen(GameController.Instance.StateChanged, GameStateChanged);
        Listen(Translator.LanguageChanged, TranslateNotification);
        TranslateNotification(Translator.usedLanguage);
        PluginManager.WhenReady(OnPlatformReady);
        Listen(CloudSave.LoadCompleteHandler, Refresh);
        Listen(RewardsUnderWay.Instance.Changed, OnBoxChanged);
    }

    protected override void OnDestroy() => NewbieGuideController.Instance.RemoveStatusChanged(Refresh);

    // Returns a setting and stores it in `known`. Returns 0 until the platform is ready.
    private static int Setting(ref int? known, string key, int standard, int lowest)
    {
        if (known is null && PluginManager.IsPluginManagerReady)
        {
            var value = GameUtils.GetRemoteParameter(key, standard);
            known = value >= lowest ? value : standard;
        }

        return known ?? 0;
    }

    private void OnPlatformReady()
    {
        // A missing value also counts as a first launch, because an interrupted first launch may have given no energy.
        if (GameController.Instance.IsFirstLaunch || !Preferences.Has(energyDateName)) Energy = InitialEnergyAmount;
        RefreshRechargeDate();
        StartRechargeChecks();
        ShowEnergy(Energy);
        OnEnergyInitedEvent.Raise(Energy);
        RefreshView();
    }

    private void Add(int added, int total)
    {
        Energy = total;
        ShowCubesAdded(added);
    }

    private void ShowNewWindow()
    {
        OnEnergyInfinityMode.Raise(true);
        PluginManager.ClearGameNotifications();
        RefreshView();
    }
}
