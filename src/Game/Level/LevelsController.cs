namespace Segno.Game;

/// <summary>Owns the list of levels and the one that is shown; starts, pauses and unloads it.</summary>
public sealed partial class LevelsController : Component
{
    private const int PercentToCompleteTutorial = 10;
    private const int PercentForStartPoints = 30;

    private List<LevelBase>? _levels;
    private GameMode gameMode;
    private int currentLevel;
    private int currentGetDiamondNum;

    /// <summary>Fades the picture of a run; the gameplay fade fills them.</summary>
    public static Signal<GamePlayFade> gamePlayFadeAnimatorShow = new();
    public static Signal<float> gamePlayFadeAnimatorHide = new();

    [Authored] public bool IsOpenHelloWeenColor;

    /// <summary>For levels without one of their own.</summary>
    [Authored] public LevelSoundtrack? levelsoundtrack;

    /// <summary>Materials that the colour tables name.</summary>
    [Authored] public Material[] shareMaterial = [];
    [Authored] public List<LevelInAppName> levelsNotAddTaskSystem = [];
    [Authored] public List<LevelInAppName> levelsOnlyInApp = [];

    /// <summary>Called by the next level that is shown, then forgotten.</summary>
    public Signal OnNewLevelShownOnce = new();

    /// <summary>The controller of the main scene, never null. Without a main scene, a new controller without levels.</summary>
    public static LevelsController INSTANCE =>
        SceneSingleton<LevelsController>.Instance ?? new SceneObject("Levels").Add<LevelsController>(static empty => empty._levels = []);

    /// <summary>The level that the player looks at: the one chosen in the menu, else the one that is shown.</summary>
    public static LevelBase? FocusedOrCurrentLevel
    {
        get
        {
            var chosen = LevelsButtonsController.FocusedLevel;
            return chosen != null ? chosen : INSTANCE.CurrentLevel;
        }
    }

    /// <summary>The run is played for points.</summary>
    public static bool IsScoreMode => INSTANCE.gameMode == GameMode.GameMode_Score;

    /// <summary>In the order of the scene, less those that the player's region does not get.</summary>
    public IReadOnlyList<LevelBase> Levels => LevelList;

    private List<LevelBase> LevelList
    {
        get
        {
            if (_levels is not null) return _levels;
            // Asking for the unlocks asks for the levels again: they see what is there so far.
            _levels = [];
            var location = PluginManager.GetDeviceLocalization().ToUpperInvariant();
            foreach (var level in SceneObject.FindAll<LevelBase>(includeInactive: true))
                if (CanAddLevel(level, location)) _levels.Add(level);
            return _levels;
        }
    }

    public IReadOnlyList<LevelBase> HiddenLevels => [.. Levels.Where(static level => level.HideWhenIsLocked)];

    /// <summary>No level is premium.</summary>
    public IReadOnlyList<LevelBase> PremiumLevels => [];

    /// <summary>Always a level of the list, and active.</summary>
    public LevelBase? CurrentLevel { get; set; }
    public int ProgressToCompleteTutorial => PercentToCompleteTutorial;
    public bool IsInTutorialMode => Levels.All(static level => level.Percent < PercentToCompleteTutorial);

    /// <summary>A level has been unlocked and not been announced yet.</summary>
    public bool CanShow => LevelUnlockController.Instance.GetLastNewlyUnlockedLevel() != null;

    public LevelBase? Level(LevelInAppName id) => Levels.FirstOrDefault(level => level.LevelInAppName == id);

    /// <summary>A player who has unlocked a level keeps it wherever he goes.</summary>
    public bool CanAddLevel(LevelBase level, string location)
    {
        var regions = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.GetUnavailableListKey(level.LevelInAppName), "");
        var isUnavailable = TextList.Words(regions).Contains(location, StringComparer.OrdinalIgnoreCase);
        return !isUnavailable || LevelUnlockController.Instance.IsUnlocked(level);
    }

    public bool IsPremiumLevel(LevelInAppName id) => PremiumLevels.Any(level => level.LevelInAppName == id);

    public bool IsPremiumLevel(LevelBase level) => PremiumLevels.Contains(level);

    public bool IsTrialModeAvailable(LevelInAppName id) => Level(id).OrNone()?.IsTrialModeAvailable == true;

    public bool IsAvailableFromLuckyBox(LevelInAppName id) => Level(id).OrNone()?.AvailableFromLuckyBox == true;

    public int getPassLevelnum() => getLevelNumByPercent(100);

    public int getLevelNumByPercent(double fPercent) => Levels.Count(level => level.Percent >= fPercent);

    /// <summary>An unknown name gives the first material.</summary>
    public Material? getShareMat(string matStr) => Array.Find(shareMaterial, material => material.Name == matStr) ?? shareMaterial.FirstOrDefault();

    /// <summary>Makes a level, whose content must be there, the current one and opens the state.</summary>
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
        var offersStartPoints = OffersStartPoints(CurrentLevel);
        if (offersStartPoints) ResurrectionPointPlane.IsEndShow = false;
        GameController.Instance.ChangeState(startFromState);
        if (!offersStartPoints) CharactersBar.Instance?.ChangeStateUI(false);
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

    /// <summary>Starts a run for its price in energy.</summary>
    public void PlayLevel()
    {
        if (CurrentLevel == null || !CurrentLevel.CanStart) return;
        var guide = NewbieGuideController.Instance;
        var isFree = guide.IsGuideLevel(CurrentLevel.LevelInAppName) && guide.IsFreePlayActive();
        if (EnergyController.Instance?.ConsumeEnergy(isFree) != false) CurrentLevel.StartLevel();
        else GameController.Instance.ChangeState(EnergyRestoreNewController.Instance.OfferState);
    }

    public void StartCurrentLevel() => CurrentLevel.OrNone()?.StartLevel();

    public void StopCurrentLevel() => CurrentLevel.OrNone()?.ExitLevel();

    public void PauseGame(bool isHide) => CurrentLevel.OrNone()?.PauseLevel(isHide);

    public void ResumeGame() => CurrentLevel.OrNone()?.ResumeLevel(0);

    public void setGameMode(GameMode mode)
    {
        gameMode = mode;
        if (mode == GameMode.GameMode_Score) ScoreModeController.Instance.ResetRun(false);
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
        PopupWindowController.RegisterHandler(PopupWindowType.GetLevel, ShowGetUnlockedLevel, []);
        Listen(GameController.Instance.StateChanged, StateChanged);
    }

    // From the menu's point of view the level ends with the return to it.
    private void StateChanged(GameState state, object[] args)
    {
        if (state is not (GameState.MENU or GameState.SCORE_PANEL)) return;
        if (CurrentLevel != null)
        {
            CurrentLevel.WillHide();
            CurrentLevel.Reset();
            CurrentLevel.UnloadResources();
            CurrentLevel = null;
        }

        if (isJumpToLevel) jumpToLevel();
    }

    private bool ShowGetUnlockedLevel(object[] args)
    {
        if (!CanShow) return false;
        return PopupWindowController.Open(GameState.LEVELUNLOCKED_PANEL);
    }

    private static bool OffersStartPoints(LevelBase level)
    {
        var activity = ActivityController.Instance;
        if (ActivityController.IsBeginner) return false;
        var key = ResurrectionPointsModel.KeyOf(level);
        if (level.Percent >= PercentForStartPoints) ResurrectionPointsModel.Instance.SaveIsSavePoint(key);
        return ResurrectionPointsModel.Instance.IsSavePoint(key) == 1
            && (activity.needUnLockNeme != level.LevelInAppName || LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName));
    }
}

/// <summary>A fade over the picture of a run.</summary>
public readonly record struct GamePlayFade(float ShowDuration, float HideDuration, Color Color, Action? Hidden);
