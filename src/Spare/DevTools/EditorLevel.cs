namespace Segno.Game;

/// <summary>
/// A level for tuning <see cref="TapReader"/>, which taps by listening to the song. In test mode, one start plays the level with each of the
/// settings.
/// </summary>
public sealed class EditorLevel : LevelBase
{
    private const int Over = 1000;

    private TapReader tapReader = null!;
    private int settingsCounter;
    private int runCounter;
    private bool testIdle = true;
    private bool runInProgress;
    private bool isContentAwaited;

    [Authored] public SceneObject TestRunResults = null!;
    [Authored] public RunSettings[] runSettings = [];

    /// <summary>The pause between two runs in seconds.</summary>
    [Authored] public int RunDelay = 3;
    [Authored] public bool RunTest;

    public override bool CanStart { get => true; set { } }

    public override void StartLevel()
    {
        // Outside test mode, starts a normal run. In test mode, continues a run that has waited for its content.
        if (!RunTest || isContentAwaited && AreResourcesLoaded)
        {
            isContentAwaited = false;
            base.StartLevel();
            return;
        }

        if (!testIdle)
        {
            Log.Error("Can't run new test one is already running.");
            return;
        }

        settingsCounter = 0;
        runCounter = 0;
        testIdle = false;
        StartNextRun();
    }

    public override void ExitLevel()
    {
        base.ExitLevel();
        if (!RunTest || !runInProgress) return;
        runInProgress = false;
        if (runCounter < runSettings[settingsCounter].runCount) runCounter++;
        else (runCounter, settingsCounter) = (0, settingsCounter + 1);
        var levels = LevelsController.INSTANCE;
        levels.ShowLevel(levels.CurrentLevel!, true, GameState.LEVEL_PICK);
        Log.Info($"Scheduled new run after {RunDelay}s.");
        After(RunDelay, StartNextRun);
    }

    protected override void UpdateLevel()
    {
        base.UpdateLevel();
        if (!IsPlaying || LevelSoundtrackObject.OrNull() is not { } song || song.CurrentTime < song.Duration) return;
        SaveRunResults();
        ExitLevel();
    }

    protected override void Start()
    {
        tapReader = SceneObject.Find<TapReader>()!;
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        base.Start();
    }

    private void StartNextRun()
    {
        if (settingsCounter >= runSettings.Length)
        {
            Log.Info("Editor run completed.");
            testIdle = true;
            return;
        }

        runInProgress = true;
        var settings = runSettings[settingsCounter];
        Log.Info($"Starting new run for settings : {settings.settingsName}, settingsCounter : {settingsCounter}, runCounter : {runCounter} ");
        ApplyRunSettings(settings);
        isContentAwaited = !AreResourcesLoaded;
        base.StartLevel();
    }

    private void ApplyRunSettings(RunSettings settings)
    {
        (tapReader.FFtWindowType, tapReader.spectrumBufferSize) = (settings.WindowType, 1 << settings.spectrumBufferSize);
        (tapReader.TapValue, tapReader.noTapPeriod) = (settings.tapGateway, settings.noTapPeriod);
        // `TapReader` allocates its buffer in `OnEnable`, so restart it to apply the new size.
        tapReader.IsEnabled = false;
        tapReader.IsEnabled = true;
    }

    private void SaveRunResults()
    {
        if (settingsCounter >= runSettings.Length || Haracter.OrNull() is not { } line) return;
        var name = runSettings[settingsCounter].settingsName;
        var result = new SceneObject($"{(name.Length == 0 ? "Unknown setting name" : name)}[{runCounter}]", TestRunResults) { IsActive = false };
        line.LiveLines.Clone(result);
        Log.Info($"Saved results for {result.Name}.");
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state != GameState.MENU || !IsPlaying) return;
        ExitLevel();
        (settingsCounter, testIdle) = (Over, true);
    }

    /// <summary>Settings of `TapReader` for a test, and the number of times to repeat the test.</summary>
    [Authored]
    public sealed class RunSettings
    {
        public float noTapPeriod;
        public string settingsName = "";
        public SpectrumWindow WindowType;

        /// <summary>The size of the spectrum as a power of two: 6 means 64 frequencies.</summary>
        public int spectrumBufferSize;
        public float tapGateway;
        public int runCount;
    }
}
