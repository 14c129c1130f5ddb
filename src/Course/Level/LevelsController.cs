namespace Segno.Game;

/// <summary>Manages the list of levels. Starts, pauses and unloads the current level.</summary>
public sealed class LevelsController : Component
{
    private const int PercentToCompleteTutorial = 10;

    // The time after which the objects of an unloaded level no longer exist.
    private const float SecondsToTidy = 0.2f;

    private List<LevelBase>? _levels;
    private GameMode gameMode;
    private int currentLevel;
    private int currentGetDiamondNum;

    /// <summary>Raised when the menu shows another level, and its colours are complete.</summary>
    public static Signal<LevelBase> FocusShown = new();

    /// <summary>Raised when the level in focus has been loaded for a run.</summary>
    public static Signal<LevelBase> FocusLoaded = new();

    /// <summary>Raised when a level has been prepared for a run, before the screen of the level opens. `Opened` follows after that.</summary>
    internal static Signal<LevelBase> Opening = new();
    internal static Signal<LevelBase> Opened = new();
    internal static Signal<GameMode> ModeChosen = new();

    /// <summary>Raised when a level fades the screen to a colour and back. `gamePlayFadeAnimatorHide` uncovers the screen early.</summary>
    public static Signal<GamePlayFade> gamePlayFadeAnimatorShow = new();
    public static Signal<float> gamePlayFadeAnimatorHide = new();

    [Authored] public bool IsOpenHelloWeenColor;

    /// <summary>The soundtrack player for levels without their own player.</summary>
    [Authored] public LevelSoundtrack? levelsoundtrack;

    /// <summary>The materials that the colour tables can refer to by name.</summary>
    [Authored] public Material[] shareMaterial = [];
    [Authored] public List<LevelInAppName> levelsNotAddTaskSystem = [];
    [Authored] public List<LevelInAppName> levelsOnlyInApp = [];

    /// <summary>Raised when a level is shown. All listeners are removed afterwards.</summary>
    public Signal OnNewLevelShownOnce = new();

    /// <summary>The controller of the main scene; never null. Without a main scene, this is a controller without levels.</summary>
    public static LevelsController INSTANCE =>
        SceneSingleton<LevelsController>.Instance ?? new SceneObject("Levels").Add<LevelsController>(static empty => empty._levels = []);

    /// <summary>The level that the menu has in focus; null before the first focus and without a menu.</summary>
    public static LevelBase? Focus { get => Chosen.Instance.Level; set => Chosen.Instance.Level = value; }

    /// <summary>The level that is selected in the menu. If none is selected, this is the current level.</summary>
    public static LevelBase? FocusedOrCurrentLevel => Focus != null ? Focus : INSTANCE.CurrentLevel;

    /// <summary>Whether the game is in score mode.</summary>
    public static bool IsScoreMode => INSTANCE.gameMode == GameMode.GameMode_Score;

    /// <summary>The levels in the order of their objects in the scene, without those that are unavailable in the player's region.</summary>
    public IReadOnlyList<LevelBase> Levels => LevelList;

    private List<LevelBase> LevelList
    {
        get
        {
            if (_levels is not null) return _levels;
            // Assign the empty list first. `CanAddLevel` can read this property again, which would otherwise recurse endlessly.
            _levels = [];
            var location = GameSettings.Instance.Country.ToUpperInvariant();
            foreach (var level in SceneObject.FindAll<LevelBase>(includeInactive: true))
                if (CanAddLevel(level, location)) _levels.Add(level);
            return _levels;
        }
    }

    public IReadOnlyList<LevelBase> HiddenLevels => [.. Levels.Where(static level => level.HideWhenIsLocked)];

    /// <summary>Always empty, because the game has no premium levels.</summary>
    public IReadOnlyList<LevelBase> PremiumLevels => [];

    /// <summary>The open level; null in the menu.</summary>
    public LevelBase? CurrentLevel { get; set; }
    public int ProgressToCompleteTutorial => PercentToCompleteTutorial;
    public bool IsInTutorialMode => Levels.All(static level => level.Percent < PercentToCompleteTutorial);

    public LevelBase? Level(LevelInAppName id) => Levels.FirstOrDefault(level => level.LevelInAppName == id);

    /// <summary>Returns whether a level is available in the region `location`. Unlocked levels are available everywhere.</summary>
    public bool CanAddLevel(LevelBase level, string location)
    {
        var regions = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.GetUnavailableListKey(level.LevelInAppName), "");
        var isUnavailable = TextList.Words(regions).Contains(location, StringComparer.OrdinalIgnoreCase);
        return !isUnavailable || Surroundings.Instance.IsUnlocked(level.LevelInAppName);
    }

    public bool IsPremiumLevel(LevelInAppName id) => PremiumLevels.Any(level => level.LevelInAppName == id);

    public bool IsPremiumLevel(LevelBase level) => PremiumLevels.Contains(level);

    public bool IsTrialModeAvailable(LevelInAppName id) => Level(id).OrNull()?.IsTrialModeAvailable == true;

    public bool IsAvailableFromLuckyBox(LevelInAppName id) => Level(id).OrNull()?.AvailableFromLuckyBox == true;

    public int getPassLevelnum() => getLevelNumByPercent(100);

    public int getLevelNumByPercent(double fPercent) => Levels.Count(level => level.Percent >= fPercent);

    /// <summary>Returns the material with this name, or the first material for an unknown name.</summary>
    public Material? getShareMat(string matStr) => Array.Find(shareMaterial, material => material.Name == matStr) ?? shareMaterial.FirstOrDefault();

    /// <summary>Makes a level the current level and changes the game state to `startFromState`.</summary>
    public void ShowLevel(int levelNumber, bool animation, GameState startFromState)
    {
        if (levelNumber < 0 || levelNumber >= Levels.Count) return;
        currentLevel = levelNumber;
        Levels[levelNumber].PreInit();
        if (CurrentLevel != null)
        {
            CurrentLevel.WillHide();
            CurrentLevel.Reset();
        }

        SetCurrentLevel(levelNumber);
        CurrentLevel!.Init();
        OnNewLevelShownOnce.Raise();
        OnNewLevelShownOnce.Clear();
        Opening.Raise(CurrentLevel);
        GameController.Instance.ChangeState(startFromState);
        Opened.Raise(CurrentLevel);
        GameStateInfoController.Instance.Raise(GameStateInfo.OnEnterLevel);
    }

    public void ShowLevel(LevelBase level, bool animation, GameState startFromState) =>
        ShowLevel(Math.Max(LevelList.IndexOf(level), 0), animation, startFromState);

    public void ShowNextLevel() => ShowLevel(currentLevel + 1, true, GameState.LEVEL_PICK);

    public void ShowPrevLevel() => ShowLevel(currentLevel - 1, true, GameState.LEVEL_PICK);

    public void LoadFirstLevel(object[] args) => ShowLevel(1, true, GameState.LEVEL_PICK);

    public void SetCurrentLevel(int levelNumber)
    {
        CurrentLevel = Levels[levelNumber];
        CurrentLevel.SceneObject.IsActive = true;
    }

    public void StartCurrentLevel() => CurrentLevel.OrNull()?.StartLevel();

    public void StopCurrentLevel() => CurrentLevel.OrNull()?.ExitLevel();

    public void PauseGame(bool isHide) => CurrentLevel.OrNull()?.PauseLevel(isHide);

    public void ResumeGame() => CurrentLevel.OrNull()?.ResumeLevel(0);

    public void setGameMode(GameMode mode)
    {
        gameMode = mode;
        ModeChosen.Raise(mode);
    }

    public GameMode getGameMode() => gameMode;

    public void setCurrentGetDiamondNum(int count) => currentGetDiamondNum = count;

    public int getCurrentGetDiamonNum() => currentGetDiamondNum;

    public void showGamePlayFadeAnimator(float showDuration, float hideDuration, Color color, Action? hideevent) =>
        gamePlayFadeAnimatorShow.Raise(new(showDuration, hideDuration, color, hideevent));

    public void hideGamePlayFadeAnimator(float time) => gamePlayFadeAnimatorHide.Raise(time);

    protected override void Awake()
    {
        SceneSingleton<LevelsController>.Register(this);
        Listen(GameController.Instance.StateChanged, StateChanged);
        Listen(LevelBudget.Exceeded, GiveUpLevel);
    }

    // Unloads the current level when the menu or the tasks open.
    private void StateChanged(GameState state, object[] args)
    {
        if (state is GameState.MENU or GameState.SCORE_PANEL) CloseLevel();
    }

    private void CloseLevel()
    {
        if (CurrentLevel == null) return;
        CurrentLevel.WillHide();
        CurrentLevel.Reset();
        CurrentLevel.UnloadResources();
        CurrentLevel = null;
    }

    // Unloads a level that has exceeded its budget. The budget can end at any point, for example while the menu still covers the level.
    private void GiveUpLevel(string reason)
    {
        CurrentLevel.OrNull()?.StopLevel();
        if (CurrentLevel == null) FocusedOrCurrentLevel.OrNull()?.StopLoading();
        CloseLevel();
        LevelBase.LoadingFailed.Raise();
        // The level may leave hundreds of megabytes behind. Freeing them later would slow down the start of the next level.
        After(SecondsToTidy, GC.Collect);
    }

    /// <summary>Keeps the level in focus until the game is closed.</summary>
    private sealed class Chosen : Singleton<Chosen>
    {
        public LevelBase? Level { get; set; }
    }
}

/// <summary>The settings of a screen fade during a run.</summary>
public readonly record struct GamePlayFade(float ShowDuration, float HideDuration, Color Color, Action? Hidden);
