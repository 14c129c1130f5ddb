using System.Globalization;

namespace Segno.Game;

/// <summary>Starts the game step by step. Informs the other parts of the game when it is paused or closed.</summary>
public sealed partial class Controller : Component
{
    private const string LiveTimeKey = "ApplicationTotalLiveTimeDataName";
    private const string NewcomerDeadlineKey = "NewcomeDeadlineTime";
    private const int NewLevelPromptInterval = 5;

    /// <summary>Raised when the game is loaded, while the start-up screen is still visible.</summary>
    public static Signal loadFinishCallBack = new();

    private loadStatus loadState;
    private float savedTotalLiveTime;
    private int newLevelPromptCounter;

    public enum loadStatus { loading = 0, loadfinish = 1 }

    /// <summary>Levels whose temporary unlock ends when the level is prepared for a run.</summary>
    public List<LevelInAppName> TempLevelNames { get; } = [];

    /// <summary>The newest level, which the menu advertises.</summary>
    [Authored] public LevelInAppName NewLevelName { get; set; }
    [Authored] public SceneObject panelParent { get; set; } = null!;
    [Authored] public SceneObject menuParent { get; set; } = null!;
    [Authored] public Canvas canvaScaler { get; set; } = null!;
    [Authored] public Canvas battleCanvaScale { get; set; } = null!;
    [Authored] public string appVersion { get; set; } = App.Version;
    [Authored] public bool useFpsCounter { get; set; }
    [Authored] public bool IsEuropeanRegion { get; set; }

    /// <summary>Whether the player has switched off the lucky boxes that the game offers before a run. The choice lasts until the program restarts.</summary>
    [Authored] public bool dontShowLevelBoxPopUp { get; set; }

    public static Controller? Instance => SceneSingleton<Controller>.Instance;

    /// <inheritdoc cref="GameController.Inited"/>
    public static ref Signal OnGameInited => ref GameController.Inited;

    /// <inheritdoc cref="GameController.IsInited"/>
    public static bool IsGameInited => GameController.Instance.IsInited;

    public int VersionIterationID => (int)NewLevelName + ActivityController.Instance.VersionIterationID;

    /// <summary>How many times the new player has started the program, including this start. 0 if `isNewPlayer` is false.</summary>
    public int lanchTimes { get; private set; }

    /// <summary>Whether the player is new now, or was new at an earlier start of the program today.</summary>
    public bool isNewPlayer { get; private set; }

    /// <summary>Whether a new player sees the tutorial or the guide as soon as the next level is visible.</summary>
    public bool isInitTutorial { get; set; }

    public bool isEndInited { get; private set; }

    /// <summary>
    /// Decides whether the temporary unlock of a level ends when the level is prepared for a run. 1: for all levels. Other values: only for the level
    /// of the event.
    /// </summary>
    public int IsOpenTemporaryUnlock => QVXSDKBindings.getCloudIntValue(CloudStringKey.TemporaryUnlockLevelSession, CloudStringKey.TemporaryUnlockLevels, 1);

    /// <summary>The stored running time of the game plus the time since this start of the program, in seconds.</summary>
    public float TotalLiveTime => savedTotalLiveTime + (float)Clock.RealTime;

    public loadStatus getLoadStatus() => loadState;

    public void LoadFinish()
    {
        loadState = loadStatus.loadfinish;
        loadFinishCallBack.Raise();
    }

    public void SetEndPanelInit() => isEndInited = true;

    public void AddTempUnlockLevelsName(LevelInAppName level)
    {
        if (IsOpenTemporaryUnlock != 1) TempLevelNames.Clear();
        else if (TempLevelNames.Contains(level)) Log.Info("This level is included: " + level);
        else TempLevelNames.Add(level);
    }

    protected override void Awake()
    {
        SceneSingleton<Controller>.Register(this);
        RunSteps(RecordFirstLaunch, QVXSDKBindings.InitQVX, Translator.Init);
        InitializeManagers();
        RunSteps(
            () => HeadphonesSplashPanel.Instance?.Show(),
            PrepareWorld,
            () => TimeEffects.INSTANCE.FixedTimeConst = TimeEffects.FixedTimeProjectConst);
        if (GameConfigController.Instance is { isMoreGames: true }) Run(LoadMoreGames());
    }

    protected override void OnEnable() => EnableManagers();

    protected override void Start()
    {
        RunSteps(
            QueueNewLevelPrompt,
            ListenToGame,
            ChooseStartLanguage,
            () => PluginManager.WhenReady(OnPlatformReady),
            QualityManager.Instance.Initialize);
        StartManagers();
    }

    protected override void Update() => TickManagers();

    protected override void OnDisable() => DisableManagers();

    protected override void OnDestroy()
    {
        GameController.Instance.NotifyDestroyed();
        ShutdownManagers();
    }

    // Runs the steps in their order. A step that fails is logged, and the others still run.
    private static void RunSteps(params ReadOnlySpan<Action> steps)
    {
        foreach (var step in steps)
        {
            try { step(); }
            catch (Exception exception) { Log.Caught(exception, "start-up"); }
        }
    }

    private void RecordFirstLaunch()
    {
        if (Preferences.GetInt(NewGameController.DidFirstGameShownDataName) == 0)
            Preferences.SetString(NewcomerDeadlineKey, PlayerDataStore.FormatDateTime(Clock.Now.Date.AddDays(1)));
        if (PlayerDataStore.ParseDateTime(Preferences.GetString(NewcomerDeadlineKey)) is not { } deadline) return;
        if (DateTimeUtils.MillisecondsFromNow(DateTimeUtils.DayStartMilliseconds(deadline)) < 0) return;
        isNewPlayer = true;
        lanchTimes = Preferences.GetInt("lanchTimes") + 1;
        Preferences.SetInt("lanchTimes", lanchTimes);
    }

    private void PrepareWorld()
    {
        Listen(World.SceneLoaded, _ => SceneLook.IsFogOn = World.Scenes.Count >= 2);
        Listen(World.SceneUnloaded, _ => SceneLook.IsFogOn = World.Scenes.Count - 1 >= 2);
        Input.IsMultiTouch = false;
        CameraHolder.UsePosAnimation = false;
        if (World.FindByTag("CameraFollower", includeInactive: true) is { } follower) follower.IsActive = true;
    }

    private void QueueNewLevelPrompt()
    {
        var version = VersionIterationID.ToString(CultureInfo.InvariantCulture);
        if (Preferences.GetString("SetLevelPromptPanelVer" + version).Length == 0)
        {
            Preferences.SetString("SetLevelPromptPanelVer" + version, version);
            PopupWindowController.Instance.AddPending(PopupWindowType.TryPlayLevel);
        }

        PopupWindowController.RegisterHandler(PopupWindowType.TryPlayLevel, ShowNewLevelPrompt, []);
    }

    private void ListenToGame()
    {
        Listen(GameController.Instance.Paused, GameUtils.OnGamePaused);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        Listen(App.Paused, OnApplicationPause);
        Listen(CloudSave.LoadCompleteHandler, LoadTotalLiveTime);
    }

    private void OnPlatformReady()
    {
        Clock.TimeScale = 1;
        RunSteps(
            LoadTotalLiveTime,
            GameUtils.Initialize,
            // Load the unlocked levels before the list of levels, which depends on them.
            () => LevelUnlockController.Instance.Load(),
            () => NewGameController.Instance.Init(),
            () => SpecialGemsController.Instance.Init(),
            () => SpecialGiftController.Instance.Init(),
            () => LevelsButtonsController.Instance?.RefreshLastChoosedLevel(),
            () => MainPanel.Instance?.Init(),
            () => LevelAchievementController.Instance.Initialize(),
            () => VideoAdManager.Instance.Initialize(),
            () => TowerController.Instance.Initialize(),
            () => ActivityController.Instance.Start());
        MethodInvoker.Instance.CallAfterFrames(FinishGameInit, 1);
        if (MainPanel.Instance is { } menu) Run(menu.LoadLevelMode());
    }

    private void FinishGameInit(object[] args)
    {
        GameController.Instance.FinishInit();
        RunSteps(StoredRun.MakeUp);
        EventsSender.Report(ReportedMoment.GameReady);
        GameController.Instance.ChangeState(GameState.MENU);
        isInitTutorial |= NewGameController.Instance.isFirst;
        PlayerDataStore.Instance.EnableSaving();
    }

    private void LoadTotalLiveTime() => savedTotalLiveTime = PlayerDataStore.Instance.GetFloat(LiveTimeKey, 0);

    // Opens a prompt for the newest level while this level is locked. Only every fifth call opens it, beginning with the first.
    private bool ShowNewLevelPrompt(object[] args)
    {
        if (LevelUnlockController.Instance.IsUnlocked(NewLevelName)) return false;
        var isDue = newLevelPromptCounter == 0;
        newLevelPromptCounter = (newLevelPromptCounter + 1) % NewLevelPromptInterval;
        return isDue && PopupWindowController.Open(GameState.NEWLEVELPROMPT_PANEL);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        Input.IsMultiTouch = state == GameState.GAMEPLAY;
        if (state is GameState.LEVEL_PICK or GameState.MENU or GameState.TAP_TO_PLAY) isEndInited = false;
    }

    private void OnApplicationPause(bool paused)
    {
        if (paused) PlayerDataStore.Instance.SetFloat(LiveTimeKey, TotalLiveTime);
        else GameUtils.InvalidateServerTime();
        GameController.Instance.SetPaused(paused);
        ShareController.Instance.OnPauseCall(paused);
        ShareImageDownloader.Instance.OnPauseCall(paused);
    }
}
