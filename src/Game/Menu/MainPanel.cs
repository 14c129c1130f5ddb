namespace Segno.Game;

/// <summary>The main menu: a list of levels that scrolls sideways. If the list stops at a downloaded level, the menu plays the song of this level.</summary>
public sealed partial class MainPanel : Component
{
    private const int ModelsPerFrame = 5;
    private const string FirstEnterReport = nameof(FirstEnterReport);

    private readonly List<LevelPreviewButton> levelButtons = [];
    private int previousSelectedIndex = -1;
    private int selectedIndex;
    private bool initDone;
    private bool menuActive;
    private bool popupReported;
    private Routine? lineRefresh;

    [Authored] public Signal initDoneEvent { get; set; } = new();

    /// <summary>The template that is copied for each level in the list.</summary>
    [Authored] public SceneObject levelButtonOrigin = null!;
    [Authored] public SceneObject levelButtonContainer = null!;
    [Authored] public ScrollRectHelper levelScrollHelper = null!;

    /// <summary>Whether a drag also selects the levels that it passes. If false, it selects only the level at which the list stops.</summary>
    [Authored] public bool changeLevelOnEveryIndex;

    /// <summary>The scroll speed, in units a second, below which a drag selects the levels that it passes. 0 means any speed.</summary>
    [Authored] public float minVelocityToLoadPreview = 700;
    [Authored] public AnimContainer[] scrollerAnims = [];

    // These fields are null in the current menu, except `InfiniteResurreObj` and `InfiniteResurreRedObj`.
    [Authored] public SceneObject? EndPoint;
    [Authored] public SceneObject? IconVerticalGroup;
    [Authored] public SceneObject? IconRightVerticalGroup;
    [Authored] public SceneObject? InfiniteResurreObj;
    [Authored] public SceneObject? InfiniteResurreRedObj;
    [Authored] public SceneObject? IconVideoGameEntrance;
    [Authored] public SceneObject? SkinClownEnter;

    public static MainPanel? Instance => SceneSingleton<MainPanel>.Instance;

    public UiAnimation UiAnim => SceneObject.Get<UiAnimation>()!;
    public LevelPreviewButton? CurrentLevelButton => levelButtons.ElementAtOrDefault(selectedIndex);

    /// <summary>Creates the entries of the levels.</summary>
    public void Init()
    {
        ShrinkPreviewsOnWideScreens();
        SceneObject.IsActive = true;
        levelButtons.Clear();
        var levels = LevelsController.INSTANCE.Levels;
        for (var i = 0; i < levels.Count; i++)
        {
            var level = levels[i];
            if (level.LevelInAppName is LevelInAppName.ComingSoon or LevelInAppName.ScoreMode) continue;
            var entry = levelButtonOrigin.Clone(levelButtonContainer, static copy => copy.IsActive = true);
            var button = entry.Find<LevelPreviewButton>(includeInactive: true)!;
            levelButtons.Add(button);
            button.Init(level, removeMarker: i == levels.Count - 2);
        }

        ActivityController.Instance.ShowOLDLevels();
        levelButtonOrigin.Destroy();
        SetInitialFocus();
        initDone = true;
        initDoneEvent.Raise();
    }

    /// <summary>Loads the menu models of the levels, a few each frame. The splash screen shows the progress, and closes at the end.</summary>
    public IEnumerator LoadLevelMode()
    {
        for (var i = 0; i < levelButtons.Count; i++)
        {
            levelButtons[i].LoadLevelModel();
            if (i % ModelsPerFrame != 0) continue;
            HeadphonesSplashPanel.Instance?.refreshProcess((float)i / levelButtons.Count, 0.1f);
            yield return Wait.NextFrame;
        }

        foreach (var button in levelButtons) button.initFinish();
        // Wait for the rest of the start, which can take longer than this loading. Some listeners of the splash screen are added only then, and would
        // miss its closing.
        yield return Wait.Until(() => Controller.IsGameInited);
        HeadphonesSplashPanel.Instance?.refreshProcess(1, 0.05f);
        yield return Wait.NextFrame;
    }

    /// <summary>Opens the menu from another screen and shows a level.</summary>
    public static void Visit(LevelInAppName level)
    {
        GameController.Instance.ChangeState(GameState.MENU);
        Instance?.ShowLevel(level, true);
    }

    /// <summary>Scrolls to a level and focuses it. With `immediate` the list jumps there.</summary>
    public void ShowLevel(LevelInAppName id, bool immediate)
    {
        var index = levelButtons.FindIndex(button => button.Level!.LevelInAppName == id);
        if (index < 0) return;
        levelScrollHelper.SetPosition(ScrollPositionOf(index), immediate, false);
        PreviewMusic(levelButtons[index].Level!);
        Select(index, immediate);
    }

    public void RefreshMenuSlider()
    {
        RefreshVisibility();
        foreach (var button in levelButtons) button.SetState(true);
        if (LevelsButtonsController.FocusedLevel.OrNull() is { } level)
        {
            EnvColorEffect.INSTANCE?.ShowMenuColors(level.getColorSet(), 0);
            ShowLevel(level.LevelInAppName, true);
        }

        lineRefresh?.Stop();
        lineRefresh = Run(RefreshLines());
    }

    /// <summary>Sets whether the player can scroll and tap the list.</summary>
    public void SetSliderState(bool on)
    {
        foreach (var animation in scrollerAnims)
        {
            if (on) animation.StartAnim();
            else animation.StopAnim(false);
        }

        foreach (var button in levelButtons) button.ButtonState = on;
        levelScrollHelper.enabled = on;
    }

    public void refreshScollView(float value)
    {
        levelScrollHelper.refreshScrollEnd();
        if (LevelsButtonsController.FocusedLevel.OrNull() is { } level) ShowLevel(level.LevelInAppName, false);
    }

    protected override void Awake()
    {
        SceneSingleton<MainPanel>.Register(this);
        levelButtonOrigin.IsActive = false;
        Listen(levelScrollHelper.BeginDragValueEvent, OnBeginDrag);
        Listen(levelScrollHelper.EndDragIndexEvent, OnEndDrag);
        Listen(levelScrollHelper.ChangeIndexEvent, OnPositionChanged);
        Listen(UiAnim.OnShow, OnPanelShow);
        Listen(UiAnim.OnHide, OnPanelHide);
        Listen(UiAnim.OnHideEnd, HideModels);
        Listen(UiAnim.OnShowEnd, ShowActivityPanel);
        Listen(VZ_AssetBundleController.DownloadCompleteEvent, OnDownloadComplete);
        Listen(CloudSave.LoadCompleteHandler, OnCloudLoaded);
        Listen(LevelAchievementController.Instance.onInitComplete, RefreshLevelAchieventIocn);
        Listen(InfiniteResurreController.Instance.OnRefreshRedDot, RefreshInfiniteRevive);
    }

    protected override void OnEnable() => GameController.Instance.UIState = GameUIState.LAUNCH;

    protected override void Update()
    {
        if (menuActive && GameController.Instance.CurrentState == GameState.MENU) FollowKeys();
    }

    private void ShrinkPreviewsOnWideScreens()
    {
        if (!SafeAreaController.Instance.IsPhoneWithEars && !SafeAreaController.Instance.IsWideDevice) return;
        if (levelButtonOrigin.Find<ScrollScaleItemHelper>(includeInactive: true) is not { } effect) return;
        effect.startValue *= 0.85f;
        effect.endValue *= 0.85f;
    }

    private void SetInitialFocus()
    {
        if (levelButtons.Count == 0 || LevelsButtonsController.Instance is not { } carousel) return;
        var level = carousel.CurrentFocusedLevel;
        if (LevelsButtonsController.FreeSongLevel is { } free && carousel.GetLevel(free).OrNull() is { } freeLevel)
        {
            level = freeLevel;
            carousel.ShowLevel(level);
        }

        if (level == null || !levelButtons.Exists(button => ReferenceEquals(button.Level, level)))
        {
            level = levelButtons[0].Level!;
            carousel.ShowLevel(level);
        }

        MenuColorSetAnimator.Instance.RefreshComponents();
        MenuColorSetAnimator.Instance.AnimateTo(level.MenuColorUI);
    }

    // Returns the position of an entry in the scroll list, where inactive entries take no space.
    private int ScrollPositionOf(int index)
    {
        var position = index;
        for (var i = 0; i <= index; i++)
            if (!levelButtons[i].SceneObject.IsActive) position--;
        return position;
    }

    private int IndexAt(int scrollPosition)
    {
        for (var i = 0; i < levelButtons.Count; i++)
            if (levelButtons[i].SceneObject.IsActive && scrollPosition-- == 0) return i;
        return -1;
    }

    private void Select(int index, bool immediate)
    {
        if (index < 0) return;
        previousSelectedIndex = selectedIndex;
        selectedIndex = index;
        if (previousSelectedIndex >= 0 && previousSelectedIndex != index) levelButtons[previousSelectedIndex].HideUI(immediate);
        LevelsButtonsController.Instance?.ShowLevel(levelButtons[index].Level!);
        levelButtons[index].ShowUI(immediate);
        if (!menuActive) return;
        InterfaceInput.Selected = levelButtons[index].SceneObject;
        if (previousSelectedIndex != index) UiSounds.Play(UiSound.Click, 0.6f, 1.25f);
    }

    private void PreviewMusic(LevelBase level)
    {
        if (level.LevelSoundtrackObject.OrNull() is not { } soundtrack) return;
        foreach (var button in levelButtons)
            if (button.Level!.LevelSoundtrackObject.OrNull() is { } other && !ReferenceEquals(other, soundtrack)) other.StopMenuMusic(true, true);
        soundtrack.StopMenuMusic(true, true);
        soundtrack.LoadAndPlayMenuMusic(level.LevelInAppName);
    }

    private void OnBeginDrag(float position)
    {
        if (changeLevelOnEveryIndex) return;
        foreach (var button in levelButtons) button.HideUI(false);
    }

    private void OnPositionChanged(int scrollPosition)
    {
        if (!menuActive || !changeLevelOnEveryIndex) return;
        var index = IndexAt(scrollPosition);
        if (index != selectedIndex && (minVelocityToLoadPreview <= 0 || minVelocityToLoadPreview > levelScrollHelper.velocity)) Select(index, false);
    }

    private void OnEndDrag(int scrollPosition)
    {
        if (!menuActive) return;
        var index = IndexAt(scrollPosition);
        if (index < 0) return;
        // Stop the scrolling, or the remaining speed would carry the list past the entry.
        levelScrollHelper.scrollRect.StopMovement();
        if (index != selectedIndex) Select(index, false);
        PreviewMusic(levelButtons[index].Level!);
    }

    private void OnPanelShow()
    {
        if (!initDone) return;
        LevelsController.INSTANCE.setGameMode(GameMode.GameMode_Normal);
        ScoreModeController.Instance.HideScoreAnim();
        menuActive = true;
        RefreshMenuSlider();
        SetSliderState(true);
        refreshBanner();
        RefreshInfiniteRevive();
        if (EnergyController.Instance is { } energy) energy.ResurrectionModel = false;
        VZ_AssetBundleController.LevelChange(LevelsButtonsController.FocusedLevel);
        EventsSender.Report(ReportedMoment.MenuEntered);
        EventsSender.Report(ReportedMoment.BoxSeenInMenu);
        RefreshEntrances();
        LevelPassRewardController.Instance.ClearSpecialItems();
        LevelPassRewardController.Instance.levelBoxPending = true;
    }

    private void OnPanelHide()
    {
        menuActive = false;
        SetSliderState(false);
        if (initDone && CurrentLevelButton.OrNull() is { } current) current.HideUI(false);
    }

    // Hides the models after the panel has faded out. Until then, they fade with the panel.
    private void HideModels()
    {
        foreach (var button in levelButtons) button.SetState(false);
    }

    private void RefreshVisibility()
    {
        if (!initDone) return;
        foreach (var button in levelButtons)
        {
            var level = button.Level!;
            if (level.HideWhenIsLocked) button.SceneObject.IsActive = LevelUnlockController.Instance.IsUnlocked(level);
            if (level.PermanentHide) button.SceneObject.IsActive = false;
        }
    }

    // Shows the lines between neighbouring entries. There is none before the first and after the last entry.
    private IEnumerator RefreshLines()
    {
        yield return Wait.NextFrame;
        var shown = levelButtons.FindAll(static button => button.SceneObject.IsActive);
        foreach (var (i, button) in shown.Index())
        {
            if (button.uiContents.ElementAtOrDefault(1).OrNull() is not { } results) continue;
            if (results.SceneObject.Child("Line") is { } line) line.IsActive = i < shown.Count - 1;
            if (results.SceneObject.Child("LineBack") is { } back) back.IsActive = i > 0;
        }
    }

    // Follows the keyboard. If the selection reaches another entry, the list scrolls there.
    private void FollowKeys()
    {
        if (CurrentLevelButton.OrNull() is not { } current) return;
        var selected = InterfaceInput.Selected;
        var entry = selected.OrNull()?.FindAbove<LevelPreviewButton>();
        if (selected != null && entry == null) return;
        if (entry != null && !ReferenceEquals(entry, current))
        {
            ShowLevel(entry.Level!.LevelInAppName, false);
            current = entry;
        }

        // Select the entry by code, because then no focus frame appears around it.
        InterfaceInput.Selected = current.SceneObject;
    }

    private void OnDownloadComplete(string levelName)
    {
        if (CurrentLevelButton.OrNull()?.Level.OrNull() is not { } level
            || !string.Equals(level.LevelInAppName.ToString(), levelName, StringComparison.OrdinalIgnoreCase))
            return;
        PreviewMusic(level);
    }

    private void OnCloudLoaded()
    {
        if (menuActive) RefreshMenuSlider();
    }
}
