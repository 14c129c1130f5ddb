namespace Segno.Game;

/// <summary>The view before a run, with the start button and the back button.</summary>
public sealed partial class CharactersBar : UiAnimation
{
    private const string HintGuideShownKey = "VZ_DEMONSTRATEDSHOWHINTGUIDE";

    /// <summary>The two texts that tell the player to tap. The first tap lowers the pillars, the second one starts the run.</summary>
    [Authored] private readonly List<SceneObject> playHints = [];

    [Authored] public Button BackButton = null!;

    /// <summary>The window in which the player chooses the checkpoint to start from.</summary>
    [Authored] public SceneObject ResurrectionPointWin = null!;

    /// <summary>The start buttons that are visible while the player can choose a start point.</summary>
    [Authored] public SceneObject[] RPPlayButtons = [];

    /// <summary>The start buttons for runs without a choice of the start point.</summary>
    [Authored] public SceneObject[] CBPlayButtons = [];
    [Authored] public LevelPickMenuButton levelPickMenuButton = null!;
    [Authored] public HintGuilBuyPanel hintGuilBuyPanel = null!;

    /// <summary>The label for a level that is free today.</summary>
    [Authored] public SceneObject todayFreeLevel = null!;

    public static CharactersBar? Instance => SceneSingleton<CharactersBar>.Instance;

    /// <summary>Whether <see cref="ChangeStateUI"/> was last called with `true`. Also true before the first call.</summary>
    public static bool IsShowResurrePointWin => Shared.Instance.IsStartPointShown;

    /// <summary>Shows or hides the choice of the start point, and shows the matching start buttons. The guide level never shows the choice.</summary>
    public void ChangeStateUI(bool show)
    {
        Shared.Instance.IsStartPointShown = show;
        if (show)
        {
            Switch(CBPlayButtons, NewbieGuideController.IsInGuideLevel && !NewbieGuideController.Instance.IsRunning());
            Switch(RPPlayButtons, true);
            ResurrectionPointWin.IsActive = !NewbieGuideController.IsInGuideLevel;
            BeforePlayButtonsController.Instance?.ShowButtons(true, OpenButtonType.All);
        }
        else
        {
            ShowOnlySecondPlayButton();
            Switch(RPPlayButtons, false);
            ResurrectionPointWin.IsActive = false;
        }

        HideBackOnGuideLevel();
    }

    public void ResetUI(object[] args)
    {
        Switch(CBPlayButtons, !IsShowResurrePointWin);
        HideBackOnGuideLevel();
    }

    protected override void OnCreated()
    {
        SceneSingleton<CharactersBar>.Register(this);
        OnShow += OnPanelShow;
        ListenToSkins();
        Listen(GameStateInfoController.Instance.Raised, OnGameStateInfo);
        Listen(LevelBase.LevelRestartInit, OnLevelRestartInit);
        base.OnCreated();
    }

    protected override void Update()
    {
        base.Update();
        BackButton.IsInteractable = ResurrectionPointsModel.ButtonsEnabled;
        var canPlay = ResurrectionPointsModel.ButtonsEnabled && GameController.Instance.CurrentState == GameState.LEVEL_PICK && !scrollRectAnim.IsShowed;
        var isReady = StartAnimation.Instance is { canStartLevel: true };
        (playHints[0].IsActive, playHints[1].IsActive) = (canPlay && !isReady, canPlay && isReady);
        // Select the start button for keyboard control, unless another control is selected.
        if (GameController.Instance.CurrentState == GameState.LEVEL_PICK && InterfaceInput.Selected == null && !scrollRectAnim.IsShowed)
            InterfaceInput.Selected = RPPlayButtons.Concat(CBPlayButtons).FirstOrDefault(static button => button.IsActive && button.Get<Button>() != null);
    }

    private static void Switch(SceneObject[] buttons, bool on)
    {
        foreach (var button in buttons) button.IsActive = on;
    }

    private void OnPanelShow()
    {
        PlaceBackButton();
        var buttons = BeforePlayButtonsController.Instance;
        if (buttons == null) return;
        buttons.HideButtons(true);
        OpenWithSkin();
        GreetLevel();
        InstantRevivalUseButton.RemindBeginner();
        if (GameStateInfoController.Instance.CurrentInfo is not (GameStateInfo.OnGamePlayPillarsDownCompleted or GameStateInfo.OnGamePlayPillarsReadyStartDown))
            buttons.HideBtn();
    }

    // Restarts the count of ended runs if the level has changed, and shows or hides the label for a free level.
    private void GreetLevel()
    {
        if (LevelsController.INSTANCE.CurrentLevel.OrNull()?.LevelInAppName is not { } level) return;
        var films = LevelWalkthroughVideoUrls.Instance;
        if (films.countedLevel != level) (films.countedLevel, films.exitCount) = (level, 0);
        todayFreeLevel.IsActive = LevelsButtonsController.FreeSongLevel == level
            && level is not (LevelInAppName.Faded or LevelInAppName.Faded8bit or LevelInAppName.Despacito or LevelInAppName.Alone)
            && !LevelUnlockController.Instance.IsUnlockedPermanently(level);
    }

    private void OnGameStateInfo(GameStateInfo info)
    {
        var buttons = BeforePlayButtonsController.Instance;
        if (buttons == null) return;
        var isStartPointOpen = ResurrectionPointWin.IsActiveInTree;
        switch (info)
        {
            case GameStateInfo.OnGamePlayPillarsStartUp:
            case GameStateInfo.OnEnterLevel or GameStateInfo.OnGamePlayPillarsReadyStartDown or GameStateInfo.OnGamePlayPillarsUpCompleted
                when !isStartPointOpen:
                buttons.HideBtn();
                break;
            case GameStateInfo.OnGamePlayPillarsDownCompleted when !isStartPointOpen:
                if (HintPathSettingController.Instance is { IsAvailableForCurrentLevel: true } && !LevelsController.IsScoreMode) ShowHintGuide();
                if (!ActivityController.IsBeginner
                    && HintPathSettingController.Instance is not { IsDefaultLevel: true })
                    EventsSender.EventResurrecPointAllReport(EventsDataNames.Actions.UIShow, EventsDataNames.ResurrePoint.GuideHintPointButton);
                buttons.ShowButtons(false, OpenButtonType.All);
                break;
        }
    }

    // Resets the count of requests for hint paths. This happens only once, in a level whose hint path is not free.
    private void ShowHintGuide()
    {
        if (HintPathSettingController.Instance is not { IsShowAdsByOpenHint: true } || PlayerDataStore.Instance.GetBool(HintGuideShownKey, false)) return;
        hintGuilBuyPanel.Reset();
        PlayerDataStore.Instance.SetBool(HintGuideShownKey, true);
    }

    private void OnLevelRestartInit(LevelBase level)
    {
        if (level.StartingFromCheckpoint) MethodInvoker.Instance.CallAfterFrames(ResetUI, 2);
        else ShowOnlySecondPlayButton();
        HideBackOnGuideLevel();
    }

    private void ShowOnlySecondPlayButton()
    {
        for (var i = 0; i < CBPlayButtons.Length; i++) CBPlayButtons[i].IsActive = i == 1;
    }

    private void HideBackOnGuideLevel()
    {
        if (NewbieGuideController.IsInGuideLevel) BackButton.SceneObject.IsActive = false;
    }

    // Keeps its values when the panel is destroyed.
    private sealed class Shared : Singleton<Shared>
    {
        public bool IsStartPointShown { get; set; } = true;
    }
}
