namespace Segno.Game;

// Events of all levels, then those of a single level, which its scene can connect.
public partial class LevelBase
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
}
