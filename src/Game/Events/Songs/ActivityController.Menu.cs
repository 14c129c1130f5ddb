namespace Segno.Game;

// What the menu and other screens show of the activities, and the return from there to the menu.
public sealed partial class ActivityController
{
    private const string OldLevelKey = "OLDInAppName";
    private const string FirstVisitKey = "ActivityFirst";
    private const int OffersForPanel = 5;

    /// <summary>Usually raised when the menu has opened. The argument is the dialog to show, if any.</summary>
    public static Signal<BoundleDialogType> onFirstShowMainPage = new();

    private bool isBoundleDialog = true;
    private BoundleDialogType forceBounceDialog;
    private GameState forceBounceGameState = GameState.NONE;
    private int openPanelCounter;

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

    /// <summary>Opens a welcome popup in the menu. At most one of five successive attempts opens it.</summary>
    public bool TryShowOpenPanel(BoundleDialogType type)
    {
        if (type != BoundleDialogType.TRY_PLAY_DIALOG) return false;
        var isFirst = openPanelCounter == 0;
        openPanelCounter = (openPanelCounter + 1) % OffersForPanel;
        var isOpen = AnniversaryEventController.Instance.IsOpen() || TowerController.Instance.IsTowerOpen(TowerName.VGame);
        return isFirst && isOpen && PopupWindowController.Open(GameState.OPEN_PANEL);
    }

    private bool ShowActivityPagePopup(object[] args) => TryShowOpenPanel(BoundleDialogType.TRY_PLAY_DIALOG);

    private static bool IsSongEventOpen => TaskSwitching && Instance.getActivityType() == SpecialEventType.NEWDESPACTIO_ACTIVITY;

    internal static SceneObject MakeIcon() => EdgeIcon.Make("SongEvent", Icon.Piece, GameState.NEW_DESPACITO, static icon =>
    {
        icon.IsDue = static () => IsSongEventOpen;
        icon.HasNews = static () =>
            Instance.getDespactioActivity() is { } songEvent && (songEvent.HasRewardToClaim() || songEvent.IsPrizeWaiting);
    });

    /// <summary>The images of the running event.</summary>
    internal ActivityImageManager Art => field?.levelName == needUnLockNeme ? field : field = new(needUnLockNeme);

    /// <summary>Whether the second stage of the running event gives a skin. A player who owns the skin gets coins instead.</summary>
    internal bool IsSpecialEvent => GetSpecialActivityLevel() is not (LevelInAppName.ComingSoon or LevelInAppName.ScoreMode);

    /// <summary>Always returns false. Use <see cref="TaskEvent.IsActive"/> to find out whether an event is running.</summary>
    public bool getIsShowActivity(ActivityType type = ActivityType.DESPACITO_ACTIVITY_TYPE) => false;

    /// <summary>Whether the running event lets the player try this level without a video.</summary>
    internal bool IsPlayedFree(LevelInAppName level) => level == LevelInAppName.Despacito && level == needUnLockNeme && newDespactioController is not null;

    /// <summary>Returns to the menu and starts the event's level, after a download if necessary.</summary>
    internal void StartTrial()
    {
        Controller.Instance?.AddTempUnlockLevelsName(needUnLockNeme);
        LevelsController.INSTANCE.AseetBundleDetectJumpScene();
    }

    /// <summary>Sets the event's images for a screen. Images without a sprite become invisible.</summary>
    public void ActivityRefreshUI(Image[] images, UIState state)
    {
        var pictures = Art.ActivityImage;
        var sprite = newDespactioController is null ? null : state switch
        {
            UIState.MAIN => pictures.MainBanner,
            UIState.SHOP => pictures.ShopBanner,
            UIState.TRYPLAY => pictures.ThyBanner,
            UIState.ENDING => pictures.DebrisSprite,
            _ => null,
        };
        foreach (var (i, image) in images.Index())
        {
            image.Material = Art.ActivityMaterial;
            image.Sprite = sprite;
            image.IsEnabled = sprite is not null;
            if (state == UIState.ENDING && i > 0 && sprite is not null) image.SceneObject.RectTransform.Size = sprite.Size;
        }
    }

    public void ActivityRefreshlocalization(Text[] texts, UIState state)
    {
        foreach (var text in texts) text.Content = Translator.GetValidatedString(Art.Key(state == UIState.ENDING ? "puzzle" : "songinvite"));
    }

    /// <summary>
    /// Sets the text of the event's button on a screen. For `TRYPLAY`, also shows or hides the video icon of the button. Does nothing for `ENDING`.
    /// </summary>
    public void ActivityRefreshSpecialObject(SceneObject[] objects, UIState state)
    {
        if (state is UIState.MAIN or UIState.SHOP)
        {
            Write(objects[0], IsSpecialEvent ? "Enter" : "get free");
            return;
        }

        if (state != UIState.TRYPLAY) return;
        var isOfTower = needUnLockNeme == LevelInAppName.TheWar && TowerController.Instance.GetOpenTower() != TowerName.None;
        var isFree = needUnLockNeme == LevelInAppName.Despacito && !IsSpecialEvent;
        objects[0].IsActive = !isFree && !isOfTower;
        Write(objects[1], isOfTower ? "challenge" : isFree ? "Enter" : "Trial");

        static void Write(SceneObject label, string key) => label.Get<Text>()!.Content = Translator.GetValidatedString(key);
    }
}
