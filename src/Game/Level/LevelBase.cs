namespace Segno.Game;

/// <summary>A level: loads its content, starts, pauses and ends its runs and tells what happens in them.</summary>
[UpdateOrder(-20)]
public partial class LevelBase : Component
{
    public static Signal<LevelBase> LevelResetedEvent = new();
    public static Signal<LevelBase> LevelRestartInit = new();
    public static Signal<LevelBase> LevelLoadedEvent = new();
    public static Signal<LevelBase> LevelUnloadedEvent = new();
    public static Signal<LevelBase> LevelStarted = new();
    public static Signal<LevelBase> LevelHeroKilled = new();
    public static Signal<LevelBase> LevelPausedEvent = new();
    public static Signal<LevelBase> LevelResumedEvent = new();
    public static Signal<LevelBase> LevelReached100Event = new();
    public static Signal<LevelBase> LevelExit = new();
    public static Signal<LevelBase> LevelPercent = new();
    public static Signal<LevelBase> LevelCrown = new();
    public static Signal<LevelBase> LevelRevive = new();
    public static Signal<LevelBase, float> LevelStartFromSavePosition = new();
    public static Signal<LevelInAppName, short, short> LevelPathSelection = new();

    /// <summary>The song of a run is about to start.</summary>
    internal static Signal<LevelBase> SongStarting = new();

    /// <summary>All who hear of <see cref="LevelStarted"/> have done so.</summary>
    internal static Signal<LevelBase> RunBegun = new();

    /// <summary>A tap on the course, with its level time.</summary>
    internal static Signal<LevelBase, float> Tapped = new();

    /// <summary>The line has reached the end, and the crowns of the run are about to become the level's record.</summary>
    internal static Signal<LevelBase> CrownsCounted = new();

    /// <summary>The line has fallen or reached the end, and all who hear of that have done so.</summary>
    internal static Signal<LevelBase> RunDecided = new();

    /// <summary>The line has passed the finish, each time that it does.</summary>
    internal static Signal<LevelBase> EndPassed = new();

    /// <summary>The run has stopped, and its diamonds are kept.</summary>
    internal static Signal<LevelBase> RunStored = new();

    /// <summary>The screen after the run is about to open: the last moment to change <see cref="CanBeRescued"/>.</summary>
    internal static Signal<LevelBase> ResultDue = new();

    /// <summary>The screen after the run is there.</summary>
    internal static Signal<LevelBase> RunLeft = new();

    private readonly List<ObstacleContainer> obstacleContainers = [];
    private readonly List<TimeAnimator> timeAnimators = [];
    private float originLevelSpeed;
    /// <summary>Level time at which the coming run begins, until its animators have caught up; -1 for the start of the song.</summary>
    internal float initAnimationsTime { get; private set; } = -1;

    private int currentTimeTriggerIndex;
    private bool canStart = true;
    private bool sceneObjectStarted;
    private bool InitOnStarted;
    private bool inited;
    private bool started;
    private bool paused;

    /// <summary>The present pause has no screen of its own.</summary>
    private bool isPauseHidden;

    [Authored] public bool isSupportScoreMode;
    [Authored] public bool isRemix;

    /// <summary>Time animators on objects that are switched off wait, and hold nobody back.</summary>
    [Authored] public bool NotUpdateOnDisable;
    [Authored] public bool changeSoundrackPitch;

    /// <summary>The level has passes over the picture of its own.</summary>
    [Authored] public bool isUseProcessing;

    /// <summary>Pausing takes it off, starting does not: other than 0 it shifts line and song against each other.</summary>
    [Authored] public float SoundtrackPlayDelay;

    /// <summary>Pace of the game in a run.</summary>
    [Authored] public float LevelSpeed = 1;
    [Authored] public float HeroSpeed = Hero.SPEED;
    [Authored] public float TimeOffset;
    [Authored] public bool AvailableFromLuckyBox;
    [Authored] public bool HaveTutorial;
    [Authored] public bool HideWhenIsLocked;
    [Authored] public bool PermanentHide;
    [Authored] public bool HaveTrial;
    [Authored] public string Name = "";

    /// <summary>At first the key of the title, then the title in the player's language.</summary>
    [Authored] public string Title = "";
    [Authored] public LevelInAppName UnlockINAPPName = LevelInAppName.LENGTH;

    /// <summary>Parent of the loaders of the level's pieces.</summary>
    [Authored] public SceneObject? ContentContainer;

    /// <summary>Begins the keys under which the level's results are stored; the suffix ends them.</summary>
    [Authored] public string DataName = "";
    [Authored] public string DataRemixSuffix = "";
    [Authored] public LevelSoundtrack? LevelSoundtrackObject;

    /// <summary>Shown only while this level is the loaded one.</summary>
    [Authored] public SceneObject? additionalContent;

    /// <summary>Finish triggers need it: they disarm themselves, and a second run could not be won.</summary>
    [Authored] public bool StartObstaclesOnInit;
    [Authored] public bool ManageDisabledObstacles;

    /// <summary>Seconds from the end of the course to the result.</summary>
    [Authored] public float DelayMenuOnCompleted = 3;

    [Authored] public Signal OnDiamontCollected { get; set; } = new();
    [Authored] public Signal OnStarCollected { get; set; } = new();

    /// <summary>A tap, with its level time.</summary>
    [Authored] public Signal<float> OnInputRecived { get; set; } = new();
    [Authored] public Signal OnStop { get; set; } = new();
    [Authored] public Signal OnExit { get; set; } = new();
    [Authored] public Signal OnStart { get; set; } = new();
    [Authored] public Signal OnDisabled { get; set; } = new();
    [Authored] public Signal OnEnabled { get; set; } = new();
    [Authored] public Signal OnWillBeDisabled { get; set; } = new();
    [Authored] public Signal OnWillBeEnabled { get; set; } = new();
    [Authored] public Signal OnLoaded { get; set; } = new();
    [Authored] public Signal OnUnloaded { get; set; } = new();
    [Authored] public Signal OnReseted { get; set; } = new();
    [Authored] public Signal OnInited { get; set; } = new();

    /// <summary>Where the next run starts, and where the present one did.</summary>
    public PlayerPosition? StartPosition { get; set; }
    public PlayerPosition? InitStartPosition { get; set; }

    public GameCharacter? Haracter => GameCharacter.Instance;
    public bool IsInited => inited;
    public bool IsPlaying => started;

    /// <summary>Level time in seconds: taps, animators and marks go by it.</summary>
    public float CurrentTime => (LevelSoundtrackObject.OrNone()?.GameplayTime ?? 0) + TimeOffset * LevelSpeed;

    /// <summary>Written by whoever must keep a run from starting.</summary>
    public virtual bool CanStart { get => canStart && !started && inited; set => canStart = value; }
    public virtual bool CanExit => true;
    public bool CanStartFromTrialPoint => SavePoints.OrNone()?.CanStartFromTrialPoint == true;

    public bool getPauseStatus() => paused;

    /// <summary>The line, but only while it runs.</summary>
    public GameCharacter? LiveHaracter() => Haracter.OrNone() is { Started: true } line ? line : null;

    public GameCharacter? FirstHaracter() => Haracter;

    /// <summary>Before the level is shown.</summary>
    public void PreInit()
    {
        StartPosition.OrNone()?.Init();
        InitStartPosition = StartPosition;
        if (!StartingFromCheckpoint) Look?.PreInit();
        StopWaiting();
        InitDiamonts();
        InitSpecialGems();
    }

    public virtual void WillHide() => StopWaiting();

    /// <summary>The level becomes the one that is shown, and a run may start.</summary>
    public virtual void Init()
    {
        EndTemporaryUnlock();
        LevelRestartInit.Raise(this);
        if (!sceneObjectStarted)
        {
            InitOnStarted = true;
            return;
        }

        if (!StartingFromCheckpoint) initAnimationsTime = (InitStartPosition.OrNone()?.SoundtrackTime ?? 0) + TimeOffset;
        foreach (var target in SceneObject.FindAll<TutorialTarget>(includeInactive: true)) target.SceneObject.IsActive = false;
        PlaceLine();
        InitSettings();
        inited = true;
        if (StartObstaclesOnInit)
            foreach (var container in obstacleContainers) container.StartObstacles();
        if (StartingFromCheckpoint) LevelSoundtrackObject.OrNone()?.StopMenuMusic(false, true);
        InitAnimators();
        PlaceCamera();
        PlaceLine();
        if (!StartingFromCheckpoint)
        {
            StartedFromCheckpointsCounter = 0;
            SavePoints.OrNone()?.ResetCheckpoints();
            starsController.OrNone()?.ResetStars();
            starsControllerData.Reset();
        }

        SavePoints.OrNone()?.ReInit();
        OnInited.Raise();
    }

    /// <summary>Everything on the course back to its first state.</summary>
    public virtual void Reset()
    {
        FogEffects.INSTANCE.ResetAnimations();
        FogEffects.INSTANCE.fogStart = getFogMinDistOnStart();
        FogEffects.INSTANCE.fogEnd = getFogMaxDistOnStart();
        ClearParticles();
        foreach (var animator in timeAnimators)
            if (animator != null) Guard.Call(animator, static animator => animator.ResetAnimation());
        // An animator that hides its objects later has just shown also those below it that another one keeps hidden.
        foreach (var animator in timeAnimators)
            if (animator.OrNone() is { DisableRendB4Anim: true, WasTriggered: false }) animator.DisableRenderers();
        foreach (var container in obstacleContainers) container.OrNone()?.RestartObstacles();
        Haracter.OrNone()?.Restart();
        HitEffect.INSTANCE?.Reset();
        DustEffects.INSTANCE?.Reset();
        StageLoan.Instance.Reset();
        LevelResetedEvent.Raise(this);
        OnReseted.Raise();
        LevelMemory.Tidy();
    }

    protected override void Awake()
    {
        Listen(LevelLoadedEvent, ShowAdditionalContent);
        CreateSettings();
    }

    protected override void Start()
    {
        PercentInfo.initData();
        if (LevelSoundtrackObject == null) LevelSoundtrackObject = LevelsController.INSTANCE?.levelsoundtrack;
        originLevelSpeed = LevelSpeed;
        Listen(TimeLevelController.OnPerfectModeChanged, ChangeSpeed);
        keyTitle = Title;
        TranslateTitle(Translator.usedLanguage);
        Listen(Translator.LanguageChanged, TranslateTitle);
        Listen(GameController.Instance.StateChanged, StateChanged);
        Listen(App.Paused, PauseInBackground);
        Listen(App.Stalled, PauseAfterStall);
        Listen(App.Quitting, KeepRecord);
        sceneObjectStarted = true;
        if (changeSoundrackPitch && LevelSoundtrackObject != null) LevelSoundtrackObject.LevelSpeed = LevelSpeed;
        if (InitOnStarted) Init();
    }

    protected override void Update()
    {
        if (!started) return;
        ReadInput();
        UpdateLevel();
        if (!paused) playDuration += Clock.RealFrameTime;
    }

    private void PlaceLine()
    {
        if (Haracter.OrNone() is not { } line || InitStartPosition.OrNone() is not { PlayerPositions.Count: > 0 } start) return;
        line.HeroObject.StopHero();
        line.SceneObject.SetParent(SceneObject);
        line.SetPosition(start.PlayerPositions[0].Position, start.SoundtrackTime);
        line.Init(start.Direction);
    }

    private void InitAnimators()
    {
        SortAnimators();
        foreach (var animator in timeAnimators)
        {
            if (animator == null) continue;
            Guard.Call(animator, this, static (animator, level) => animator.Init(level));
            if (initAnimationsTime > 0 && animator.EffectiveTriggerTime < initAnimationsTime)
                Guard.Call(animator, initAnimationsTime, static (animator, time) => animator.UpdateTime(time, true));
        }

        initAnimationsTime = -1;
    }

    private void EndTemporaryUnlock()
    {
        if (Controller.Instance is { IsOpenTemporaryUnlock: 1 } controller)
        {
            if (controller.TempLevelNames.Contains(UnlockINAPPName)) LevelUnlockController.Instance.EndTemporaryUnlock(UnlockINAPPName);
        }
        else if (ActivityController.Instance.needUnLockNeme == UnlockINAPPName)
        {
            LevelUnlockController.Instance.EndTemporaryUnlock(UnlockINAPPName);
        }
    }

    // A run that ended must not open its result over the next one.
    private void StopWaiting()
    {
        Routine.StopAll(this);
        DelayedCall.CancelAll(this);
    }

    private void ShowAdditionalContent(LevelBase level)
    {
        if (additionalContent != null) additionalContent.IsActive = level == this;
    }

    private void ChangeSpeed(bool isPerfect) =>
        LevelSpeed = originLevelSpeed * (isPerfect ? TimeLevelController.Instance?.TimeScale ?? 1 : 1);

    private void ShowPauseAgain()
    {
        if (this != null && paused) PauseLevel(false);
    }

    private void StateChanged(GameState state, object[] args)
    {
        if (state is GameState.MENU or GameState.SCORE_PANEL) StartingFromCheckpoint = false;
        // The screen that lay over a paused run has closed: the player needs a way to go on.
        if (state == GameState.GAMEPLAY && paused && !isPauseHidden) MethodInvoker.Instance.CallAfterFrames(_ => ShowPauseAgain(), 0);
    }
}
