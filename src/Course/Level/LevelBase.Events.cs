namespace Segno.Game;

// Static events for all levels, followed by the events of a single level, which its scene can connect.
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

    /// <summary>Raised when the content of a level cannot be loaded.</summary>
    internal static Signal LoadingFailed = new();

    /// <summary>Raised at the beginning of <see cref="Init"/>.</summary>
    internal static Signal<LevelBase> Preparing = new();

    /// <summary>Raised before the song of a run starts.</summary>
    internal static Signal<LevelBase> SongStarting = new();

    /// <summary>Raised after all listeners of <see cref="LevelStarted"/> have run.</summary>
    internal static Signal<LevelBase> RunBegun = new();

    /// <summary>Raised for each tap that <see cref="InvokeInput(int, float, bool)"/> handles. The second argument is the level time in seconds.</summary>
    internal static Signal<LevelBase, float> Tapped = new();

    /// <summary>Raised when the line has reached the end, before the crowns of the run become the level's record.</summary>
    internal static Signal<LevelBase> CrownsCounted = new();

    /// <summary>
    /// Raised once after each start, when the result of the run is certain: when the line has died or reached the finish. Whatever counts or rewards runs
    /// listens to this event and stores its values, because the program may end before the next screen opens.
    /// </summary>
    internal static Signal<LevelBase> RunCounted = new();

    /// <summary>Raised each time that the line passes the finish.</summary>
    internal static Signal<LevelBase> EndPassed = new();

    /// <summary>Raised before the rescue or result screen opens. Listeners can still change <see cref="CanBeRescued"/>.</summary>
    internal static Signal<LevelBase> ResultDue = new();

    /// <summary>Raised at the end of <see cref="ExitLevel"/>.</summary>
    internal static Signal<LevelBase> RunLeft = new();

    [Authored] public Signal OnDiamontCollected { get; set; } = new();
    [Authored] public Signal OnStarCollected { get; set; } = new();

    /// <summary>
    /// Raised for each tap that <see cref="InvokeInput(int, float, bool)"/> handles. The argument is the level time in seconds. Automatic steering raises
    /// this event only while a vehicle carries the line.
    /// </summary>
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
