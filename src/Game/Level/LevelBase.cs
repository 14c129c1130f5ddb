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

    [Authored] public bool isSupportScoreMode;
    [Authored] public bool isRemix;
    [Authored] public bool NotUpdateOnDisable;
    [Authored] public bool changeSoundrackPitch;

    /// <summary>The level has passes over the picture of its own.</summary>
    [Authored] public bool isUseProcessing;
    [Authored] public float SoundtrackPlayDelay;
    [Authored] public float LevelSpeed = 1;
    [Authored] public float HeroSpeed = 12;
    [Authored] public float TimeOffset;
    [Authored] public bool AvailableFromLuckyBox;
    [Authored] public bool HaveTutorial;
    [Authored] public bool HideWhenIsLocked;
    [Authored] public bool PermanentHide;
    [Authored] public bool HaveTrial;
    [Authored] public string Name = "";
    [Authored] public string Title = "";
    [Authored] public LevelInAppName UnlockINAPPName = LevelInAppName.LENGTH;
    [Authored] public SceneObject? ContentContainer;
    [Authored] public string DataName = "";
    [Authored] public string DataRemixSuffix = "";
    [Authored] public LevelSoundtrack? LevelSoundtrackObject;
    [Authored] public SceneObject? additionalContent;
    [Authored] public bool StartObstaclesOnInit;
    [Authored] public bool ManageDisabledObstacles;
    [Authored] public float DelayMenuOnCompleted = 3;

    public PlayerPosition? StartPosition;
    public PlayerPosition? InitStartPosition;
    public LevelPercentInfo? PercentInfo;
    public LevelStarsController? starsControllerData;
    public StarsController? starsController;

    [Authored] public Signal OnDiamontCollected { get; set; } = new();
    [Authored] public Signal OnStarCollected { get; set; } = new();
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

    public GameCharacter? Haracter => throw new NotImplementedException();
    public bool IsInited => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Level time in seconds: taps, animators and marks go by it.</summary>
    public float CurrentTime => throw new NotImplementedException();
    public virtual bool CanStart { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public virtual bool CanExit => true;
    public bool CanStartFromTrialPoint => throw new NotImplementedException();

    public bool getPauseStatus() => throw new NotImplementedException();
    public GameCharacter? LiveHaracter() => throw new NotImplementedException();
    public GameCharacter? FirstHaracter() => throw new NotImplementedException();
    public void PreInit() => throw new NotImplementedException();
    public virtual void WillHide() => throw new NotImplementedException();
    public virtual void Init() => throw new NotImplementedException();
    public virtual void StartLevel() => throw new NotImplementedException();
    public virtual void HeroKilled(Hero hero) => throw new NotImplementedException();
    public virtual void StopLevel() => throw new NotImplementedException();
    public virtual void PauseLevel(bool isHide) => throw new NotImplementedException();
    public void PauseLevelIfStarted() => throw new NotImplementedException();
    public void ResumeLevel(float timeOffset) => throw new NotImplementedException();
    public virtual void Continue() => throw new NotImplementedException();
    public virtual void Reset() => throw new NotImplementedException();
    public virtual void DiamontCollected(Diamont diamond) => throw new NotImplementedException();
    public virtual void ExitLevel() => throw new NotImplementedException();
    public virtual void CompleteLevel() => throw new NotImplementedException();
    public void Reached100() => throw new NotImplementedException();
    public void OpenIsRunCompleted() => throw new NotImplementedException();
    public void StartFrom(SavePosition savePosition) => throw new NotImplementedException();
    public bool StartFromTrialPoint() => throw new NotImplementedException();
    public void revive() => throw new NotImplementedException();
    public void InvokeInput(bool force) => throw new NotImplementedException();
    public virtual void InvokeInput(int player, float time, bool force) => throw new NotImplementedException();
    public void SendLevelPathSelection(short count, short path) => throw new NotImplementedException();
}
