namespace Segno.Game;

/// <summary>Stores which level the menu has in focus, and starts this level.</summary>
public sealed partial class LevelsButtonsController : Component
{
    private const string currentLevelNumberDataName = nameof(currentLevelNumberDataName);

    private int focusedLevelIndex;

    [Authored] public UiAnimation? mainPanel;
    [Authored] public UiAnimation? bottomBarButtons;

    /// <summary>Whether a level was just unlocked temporarily. `PopupWindowController` resets this, and then opens no popup in the menu.</summary>
    public bool isUnLockTempEnterLevel;
    public bool isShowAds = true;

    [Authored] public Signal<LevelBase> OnLevelChangedEvent { get; set; } = new();
    [Authored] public Signal<LevelBase> OnLevelChangedFadeCompletedEvent { get; set; } = new();

    /// <summary>Raised when `StartLevel` has loaded a level.</summary>
    [Authored] public Signal<LevelBase> OnLevelLoaded { get; set; } = new();

    public static LevelsButtonsController? Instance => SceneSingleton<LevelsButtonsController>.Instance;

    /// <summary>The level that the menu has in focus; null before the first focus and without a menu.</summary>
    public static LevelBase? FocusedLevel => LevelsController.Focus;

    public static LevelInAppName? FocusedLevelName => FocusedLevel.OrNull()?.LevelInAppName;

    /// <summary>The level that the menu has in focus; null before the first focus.</summary>
    public LevelBase? CurrentFocusedLevel { get => LevelsController.Focus; private set => LevelsController.Focus = value; }

    /// <summary>The level that is free today; null without such an offer.</summary>
    internal static LevelInAppName? FreeSongLevel
    {
        get
        {
            var activity = ActivityController.Instance;
            var name = activity.GetRemoteSongLevelName();
            return activity.GetPlateNumber() >= 1 && Enum.IsDefined(typeof(LevelInAppName), name) ? Enum.Parse<LevelInAppName>(name) : null;
        }
    }

    /// <summary>Whether the level is unlocked or free today.</summary>
    internal static bool CanPlay(LevelInAppName level) => LevelUnlockController.Instance.IsUnlocked(level) || FreeSongLevel == level;

    private static IReadOnlyList<LevelBase> Levels => LevelsController.INSTANCE.Levels;

    /// <summary>Focuses a level and shows its colours. If the level already has the focus, fades in its song instead.</summary>
    public void ShowLevel(LevelBase level)
    {
        if (level.LevelInAppName is LevelInAppName.ChristmasEve or LevelInAppName.TheWar or LevelInAppName.Park)
            GameController.Instance.ChangeState(GameState.GAMEFADEANI);
        else GameController.Instance.CloseState(GameState.GAMEFADEANI, true);
        if (ReferenceEquals(level, CurrentFocusedLevel))
        {
            if (level.LevelSoundtrackObject != null) level.LevelSoundtrackObject.ResetMenuMusic();
            return;
        }

        focusedLevelIndex = IndexOf(level);
        PlayerDataStore.Instance.SetInt(currentLevelNumberDataName, focusedLevelIndex);
        CurrentFocusedLevel = level;
        MenuColorSetAnimator.Instance.AnimateTo(level.MenuColorUI);
        EnvColorEffect.INSTANCE?.ShowMenuColors(level.getColorSet(), 1);
        OnLevelChangedEvent.Raise(level);
        OnLevelChangedFadeCompletedEvent.Raise(level);
    }

    /// <summary>
    /// Focuses the level at `index` in the list. If this level is hidden and `skipHidden` is true, tries a neighbouring level instead.
    /// </summary>
    public void ShowLevel(int index, bool skipHidden)
    {
        if (index < 0 || index >= Levels.Count) return;
        if (skipHidden && !Levels[index].CanShowHiddenLevel)
        {
            ShowLevel(index < focusedLevelIndex ? index - 1 : index + 1, false);
            return;
        }

        ShowLevel(Levels[index]);
    }

    public void NextLevel(bool skipHidden) => ShowLevel(focusedLevelIndex + 1, skipHidden);

    public void PrevLevel(bool skipHidden) => ShowLevel(focusedLevelIndex - 1, skipHidden);

    public void NextLevel() => NextLevel(true);

    public void PrevLevel() => PrevLevel(true);

    public void ShowCurrent() => ShowLevel(focusedLevelIndex, false);

    /// <summary>
    /// Focuses the level that was focused last. If this level is hidden, focuses the next visible level, or the first level of the list if none follows.
    /// </summary>
    public void RefreshLastChoosedLevel()
    {
        var index = PlayerDataStore.Instance.GetInt(currentLevelNumberDataName, 0);
        if (index < 0 || index >= Levels.Count) index = 0;
        while (index < Levels.Count && !Levels[index].CanShowHiddenLevel) index++;
        ShowLevel(index < Levels.Count ? index : 0, false);
    }

    public LevelBase? GetLevel(LevelInAppName id) => Levels.FirstOrDefault(level => level.LevelInAppName == id);

    /// <summary>Returns the next level of the list; the first one follows the last.</summary>
    public LevelBase? GetNextLevel(LevelBase level) => Levels.Count == 0 ? null : Levels[(IndexOf(level) + 1) % Levels.Count];

    public LevelBase? GetPreviousLevel(LevelBase level) =>
        Levels.Count == 0 ? null : Levels[IndexOf(level) is > 0 and var index ? index - 1 : Levels.Count - 1];

    /// <summary>Returns a level in which the player still lacks crowns or progress, depending on the task. Returns the level "China" if none is found.</summary>
    public LevelBase? GetTheMostSimpleNotClearance(TaskType taskType) => FindLevel(level =>
        taskType == TaskType.CompleteCheckpointGetCrown ? level.StarsCollected != 3 : level.PercentInfo?.Percent != 100);

    /// <summary>Returns a level whose best run is at most 29 percent, or the level "China" if none is found.</summary>
    public LevelBase? PercentageClearance() => FindLevel(static level => (level.PercentInfo?.Percent ?? 0) <= 29);

    public bool CanStartCurrentLevel() =>
        CurrentFocusedLevel.OrNull() is { } level
        && level.LevelInAppName is not (LevelInAppName.ComingSoon or LevelInAppName.ScoreMode)
        && CanPlay(level.LevelInAppName)
        && EnergyController.Instance?.Energy >= 1
        && !level.StartingFromCheckpoint;

    /// <summary>Unlocks the focused level temporarily, and starts the level if it is downloaded.</summary>
    public void UnlockLevelTemoporarly()
    {
        isUnLockTempEnterLevel = true;
        if (CurrentFocusedLevel.OrNull() is not { } level) return;
        LevelUnlockController.Instance.UnlockTemporarily(level);
        StartUnlocked(level, GameMode.GameMode_Normal);
    }

    public void UnlockLevelTemoporarlyScoreMode(LevelInAppName id)
    {
        isUnLockTempEnterLevel = true;
        LevelUnlockController.Instance.UnlockTemporarily(id);
        if (GetLevel(id).OrNull() is not { } level || !VZ_AssetBundleController.IsLevelDownloaded(id)) return;
        if (!ReferenceEquals(level, CurrentFocusedLevel)) MainPanel.Instance?.ShowLevel(id, false);
        StartUnlocked(level, GameMode.GameMode_Score);
    }

    protected override void Awake()
    {
        SceneSingleton<LevelsButtonsController>.Register(this);
        Listen(OnLevelChangedFadeCompletedEvent, LevelsController.FocusShown.Raise);
        Listen(OnLevelLoaded, LevelsController.FocusLoaded.Raise);
    }

    protected override void Start()
    {
        isShowAds = QVXSDKBindings.getCloudBooleanValue(CloudStringKey.adSession, CloudStringKey.specialLevelShowAds, true);
        if (bottomBarButtons == null) bottomBarButtons = World.Find<BottomBarButtons>()?.SceneObject.Get<UiAnimation>();
    }

    private static int IndexOf(LevelBase level)
    {
        for (var i = 0; i < Levels.Count; i++)
            if (ReferenceEquals(Levels[i], level)) return i;
        return -1;
    }

    private LevelBase? FindLevel(Func<LevelBase, bool> isWanted)
    {
        var found = Levels.FirstOrDefault(level => level.CanShowHiddenLevel
            && !level.HideWhenIsLocked
            && level.LevelInAppName is not (LevelInAppName.ComingSoon or LevelInAppName.ScoreMode)
            && level.LevelInAppName != ActivityController.Instance.needUnLockNeme
            && LevelConfigController.Instance.GetConfig(level.LevelInAppName) is not { IsOnlyCNIPA: true }
            && isWanted(level));
        return found == null ? GetLevel(LevelInAppName.China) : found;
    }

    private void StartUnlocked(LevelBase level, GameMode mode)
    {
        if (VZ_AssetBundleController.IsLevelDownloaded(level.LevelInAppName) && !level.StartFromTrialPoint()) StartLevel(mode);
    }
}
