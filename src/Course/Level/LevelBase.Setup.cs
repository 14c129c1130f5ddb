namespace Segno.Game;

// Prepares a level for a run, and resets it afterwards.
public partial class LevelBase
{
    private readonly List<ObstacleContainer> obstacleContainers = [];
    private readonly List<TimeAnimator> timeAnimators = [];
    private float originLevelSpeed;
    private bool sceneObjectStarted;
    private bool InitOnStarted;
    private bool inited;

    /// <summary>The level time in seconds from which the next run starts. Set only while a run is prepared; otherwise -1.</summary>
    internal float initAnimationsTime { get; private set; } = -1;

    /// <summary>
    /// The start of the level. `InitStartPosition` is the position from which the current or the next run starts, which can be a checkpoint.
    /// </summary>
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

    /// <summary>
    /// Prepares the start position and the diamonds. Also prepares the initial colours, unless the run starts from a checkpoint. Called before
    /// <see cref="Init"/>.
    /// </summary>
    public void PreInit()
    {
        StartPosition.OrNull()?.Init();
        InitStartPosition = StartPosition;
        if (!StartingFromCheckpoint) Look?.PreInit();
        StopWaiting();
        InitDiamonts();
        InitSpecialGems();
    }

    /// <summary>Places the line and the camera at the start position and allows a run to start.</summary>
    public virtual void Init()
    {
        Preparing.Raise(this);
        LevelRestartInit.Raise(this);
        if (!sceneObjectStarted)
        {
            InitOnStarted = true;
            return;
        }

        if (!StartingFromCheckpoint) initAnimationsTime = (InitStartPosition.OrNull()?.SoundtrackTime ?? 0) + TimeOffset;
        foreach (var target in SceneObject.FindAll<TutorialTarget>(includeInactive: true)) target.SceneObject.IsActive = false;
        PlaceLine();
        InitSettings();
        inited = true;
        if (StartObstaclesOnInit)
            foreach (var container in obstacleContainers) container.StartObstacles();
        if (StartingFromCheckpoint) LevelSoundtrackObject.OrNull()?.StopMenuMusic(false, true);
        // The animators before a checkpoint can start particle systems, which must stop after the run.
        if (StartingFromCheckpoint) NoteSteadyEmitters();
        InitAnimators();
        PlaceCamera();
        PlaceLine();
        if (!StartingFromCheckpoint)
        {
            StartedFromCheckpointsCounter = 0;
            SavePoints.OrNull()?.ResetCheckpoints();
            starsController.OrNull()?.ResetStars();
            starsControllerData.Reset();
        }

        SavePoints.OrNull()?.ReInit();
        OnInited.Raise();
    }

    private void PlaceLine()
    {
        if (Haracter.OrNull() is not { } line || InitStartPosition.OrNull() is not { } start) return;
        line.HeroObject.StopHero();
        line.SceneObject.SetParent(SceneObject);
        line.SetPosition(start.HeadPosition, start.SoundtrackTime);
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

    /// <summary>Resets the animators, the obstacles, the effects and the line.</summary>
    public virtual void Reset()
    {
        FogEffects.INSTANCE.ResetAnimations();
        FogEffects.INSTANCE.fogStart = getFogMinDistOnStart();
        FogEffects.INSTANCE.fogEnd = getFogMaxDistOnStart();
        ClearParticles();
        foreach (var animator in timeAnimators)
            if (animator != null) Guard.Call(animator, static animator => animator.ResetAnimation());
        // Resetting an animator can show objects that another animator keeps hidden until its start. Hide them again.
        foreach (var animator in timeAnimators)
            if (animator.OrNull() is { DisableRendB4Anim: true, WasTriggered: false }) Guard.Call(animator, static animator => animator.DisableRenderers());
        foreach (var container in obstacleContainers) container.OrNull()?.RestartObstacles();
        Haracter.OrNull()?.Restart();
        HitEffect.INSTANCE?.Reset();
        DustEffects.INSTANCE?.Reset();
        StageSnapshot.Instance.Reset();
        LevelResetedEvent.Raise(this);
        OnReseted.Raise();
        LevelMemory.Tidy();
    }

    public virtual void WillHide() => StopWaiting();

    // Cancels the result screen that the last run has scheduled, because it would open during the next run.
    private void StopWaiting()
    {
        Routine.StopAll(this);
        DelayedCall.CancelAll(this);
    }

    /// <summary>
    /// Returns the line during a run, even while the run is paused. Null without a run, after the line's death, and while a vehicle carries the line.
    /// </summary>
    public GameCharacter? LiveHaracter() => Haracter.OrNull() is { Started: true } line ? line : null;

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
        // If the run is still paused when another screen closes, show the pause screen again. The player needs it to continue.
        if (state == GameState.GAMEPLAY && paused && !isPauseHidden) MethodInvoker.Instance.CallAfterFrames(_ => ShowPauseAgain(), 0);
    }
}
