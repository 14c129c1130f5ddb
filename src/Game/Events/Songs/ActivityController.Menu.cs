namespace Segno.Game;

// The behaviour of the activities when the menu opens, and the return from their screens to the menu.
public sealed partial class ActivityController
{
    private const string OldLevelKey = "OLDInAppName";
    private const string FirstVisitKey = "ActivityFirst";

    /// <summary>Usually raised when the menu has opened. The argument is the dialog to show, if any.</summary>
    public static Signal<BoundleDialogType> onFirstShowMainPage = new();

    private bool isBoundleDialog = true;
    private BoundleDialogType forceBounceDialog;
    private GameState forceBounceGameState = GameState.NONE;

    /// <summary>The level to focus when the player returns to the menu; <see cref="LevelInAppName.LENGTH"/> for none.</summary>
    public LevelInAppName OLDInAppName
    {
        get => (LevelInAppName)Preferences.GetInt(OldLevelKey, (int)LevelInAppName.LENGTH);
        set
        {
            Log.Info($"Set OLDInAppName----------->>>>{value}");
            Preferences.SetInt(OldLevelKey, (int)value);
        }
    }

    public BoundleDialogType getBounceDialogType() =>
        !isBoundleDialog ? BoundleDialogType.NONE_DIALOG
        : forceBounceDialog == BoundleDialogType.FORCE_BOUNDLE_DIALOG ? BoundleDialogType.FORCE_BOUNDLE_DIALOG
        : TowerController.Instance.GetOpenTower() != TowerName.None ? BoundleDialogType.TRY_PLAY_DIALOG
        : getActivityType() == SpecialEventType.NEWFADED_ACTIVITY && !IsActivityShown ? BoundleDialogType.FADED_ACTIVITY_DIALOG
        : BoundleDialogType.NONE_DIALOG;

    /// <summary>Whether the player has seen the page of an event of the running type (<see cref="getActivityType"/>).</summary>
    internal bool IsActivityShown
    {
        get => PlayerDataStore.Instance.GetBool(ShownKey, false);
        set => PlayerDataStore.Instance.SetBool(ShownKey, value);
    }

    private string ShownKey => "LevelActivityShow" + getActivityType();

    /// <summary>Whether the first game of this player has begun.</summary>
    public bool getActivityFirst() => PlayerDataStore.Instance.GetBool(FirstVisitKey, false);

    public void setActivityFirst(bool value) => PlayerDataStore.Instance.SetBool(FirstVisitKey, value);

    /// <summary>Always returns <see cref="LevelInAppName.ComingSoon"/>, because the menu has no new level to announce.</summary>
    public LevelInAppName getBoundleLevelName() => LevelInAppName.ComingSoon;

    /// <summary>Sets whether the menu may show a dialog the next time it opens.</summary>
    public void SetIsBoundleDialogValue(bool value) => isBoundleDialog = value;

    /// <summary>Makes the menu change to `state` when it opens. Works only with the type `FORCE_BOUNDLE_DIALOG`.</summary>
    public void setForceBounceDialog(BoundleDialogType type, GameState state) => (forceBounceDialog, forceBounceGameState) = (type, state);

    public GameState getForceBounceGameState() => forceBounceGameState;

    public void ShowOLDLevels()
    {
        if (OLDInAppName == LevelInAppName.LENGTH) return;
        MainPanel.Instance?.ShowLevel(OLDInAppName, false);
        OLDLevelClear();
    }

    public void OLDLevelClear() => OLDInAppName = LevelInAppName.LENGTH;

    /// <summary>Returns to the menu. The result is always true.</summary>
    public bool BackToMenu()
    {
        var game = GameController.Instance;
        if (game.CurrentState == GameState.MENU) return true;
        if (game.GetPreviousState() == GameState.MENU) game.Back();
        else FadeToMenu();
        return true;
    }

    internal static void FadeToMenu()
    {
        var focused = LevelsButtonsController.FocusedLevel;
        FadeAnimator.ChangeScreen(
            static () => GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade),
            focused == null ? Color.Black : focused.MenuBackgroundInUI);
        if (focused == null) return;
        if (GameController.Instance.CurrentState == GameState.LEVEL_UNLOCK)
            EventsSender.LevelUnlockInterfaceReport(focused, EventsDataNames.Actions.CloseClicked);
        if (GameController.Instance.CurrentState == GameState.GET_CUBES) EventsSender.GetHPInterfaceReport(focused, EventsDataNames.Actions.CloseClicked);
    }
}
