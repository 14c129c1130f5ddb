namespace Segno.Game;

// How a level gets ready for a run, and returns to its first state after it.
public partial class LevelBase
{
    private readonly List<ObstacleContainer> obstacleContainers = [];
    private readonly List<TimeAnimator> timeAnimators = [];
    private float originLevelSpeed;
    private bool sceneObjectStarted;
    private bool InitOnStarted;
    private bool inited;

    /// <summary>Level time at which the coming run begins, until its animators have caught up; -1 for the start of the song.</summary>
    internal float initAnimationsTime { get; private set; } = -1;

    /// <summary>Where the next run starts, and where the present one did.</summary>
    public PlayerPosition? StartPosition { get; set; }
    public PlayerPosition? InitStartPosition { get; set; }
    public GameCharacter? Haracter => GameCharacter.Instance;
    public bool IsInited => inited;

    protected override void Awake()
    {
        Listen(LevelLoadedEvent, ShowAdditionalContent);
        CreateSettings();
    }

    protected override void Start()
    {
        PercentInfo.initData();
        if (LevelSoundtrackObject == null) LevelSoundtrackObject = LevelsController.INSTANCE.levelsoundtrack;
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

    public virtual void WillHide() => StopWaiting();

    // A run that ended must not open its result over the next one.
    private void StopWaiting()
    {
        Routine.StopAll(this);
        DelayedCall.CancelAll(this);
    }

    /// <summary>The line, but only while it runs.</summary>
    public GameCharacter? LiveHaracter() => Haracter.OrNone() is { Started: true } line ? line : null;

    public GameCharacter? FirstHaracter() => Haracter;

    private void ShowAdditionalContent(LevelBase level)
    {
        if (additionalContent != null) additionalContent.IsActive = level == this;
    }

    private void ChangeSpeed(bool isPerfect) =>
        LevelSpeed = originLevelSpeed * (isPerfect ? TimeLevelController.Instance?.TimeScale ?? 1 : 1);

    private void StateChanged(GameState state, object[] args)
    {
        if (state is GameState.MENU or GameState.SCORE_PANEL) StartingFromCheckpoint = false;
        // The screen that lay over a paused run has closed: the player needs a way to go on.
        if (state == GameState.GAMEPLAY && paused && !isPauseHidden) MethodInvoker.Instance.CallAfterFrames(_ => ShowPauseAgain(), 0);
    }
}
