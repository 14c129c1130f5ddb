namespace Segno.Game;

/// <summary>Starts the whole game, step by step, and tells it when it is paused or closed.</summary>
public sealed class Controller : Component
{
    /// <summary>The menu is about to open; panels take their buttons now.</summary>
    public static Signal OnGameInited = new();

    /// <summary>The start-up splash is done.</summary>
    public static Signal loadFinishCallBack = new();

    /// <summary>Levels that are open for this run of the program only.</summary>
    public List<LevelInAppName> TempLevelNames { get; } = [];

    /// <summary>The newest level, which the menu advertises.</summary>
    [Authored] public LevelInAppName NewLevelName { get; set; }
    [Authored] public SceneObject panelParent { get; set; } = null!;
    [Authored] public SceneObject menuParent { get; set; } = null!;
    [Authored] public Canvas canvaScaler { get; set; } = null!;
    [Authored] public Canvas battleCanvaScale { get; set; } = null!;
    [Authored] public Font? normalFont { get; set; }
    [Authored] public string appVersion { get; set; } = App.Version;
    [Authored] public bool useFpsCounter { get; set; }
    [Authored] public bool IsEuropeanRegion { get; set; }

    /// <summary>The player does not want to be offered boxes before a run.</summary>
    [Authored] public bool dontShowLevelBoxPopUp { get; set; }

    /// <summary>Starts on the first day, counted only then.</summary>
    public int lanchTimes { get; private set; }
    public bool isNewPlayer { get; private set; }

    /// <summary>The tutorial opens as soon as the first level shows.</summary>
    public bool isInitTutorial { get; set; }

    public static Controller? Instance => SceneSingleton<Controller>.Instance;

    public static bool IsGameInited => throw new NotImplementedException();

    /// <summary>Whether the result of the last run is on the screen.</summary>
    public bool isEndInited { get; private set; }

    public int IsOpenTemporaryUnlock => throw new NotImplementedException();

    /// <summary>Seconds that the game has run, this time included.</summary>
    public float TotalLiveTime => throw new NotImplementedException();

    public void SetEndPanelInit() => isEndInited = true;

    public void LoadFinish() => throw new NotImplementedException();

    public void AddTempUnlockLevelsName(LevelInAppName level) => throw new NotImplementedException();
}
