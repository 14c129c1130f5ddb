namespace Segno.Game;

/// <summary>Guides a new player through the first games: decides when features appear and gives the first presents.</summary>
public sealed class NewGameController : Singleton<NewGameController>
{
    public const string DidFirstGameShownDataName = nameof(DidFirstGameShownDataName);

    private const string UseNewGameControllerDataName = nameof(UseNewGameControllerDataName);
    private const string HeartTestKey = FireBaseKey.initializeSendHeartAB;
    private const int PlayedRoundsStep1 = 10;
    private const int PlayedRoundsStep2 = 13;
    private const int LogInDaysStep1 = 1;
    private const int LogInDaysStep2 = 2;
    private const int FirstEnergy = 15;

    // Seconds in which the preview of the first level fades out. It is long, so that the song is still heard while the splash screen closes.
    private const float FirstLevelFadeOut = 8;

    /// <summary>Raised when the first game of a new player has been prepared. The argument is always true.</summary>
    public Signal<bool> NewGameInit = new();

    private readonly PlayerDataBool didFirstGameShown = new(DidFirstGameShownDataName);
    private readonly PlayerDataBool didGiveTempLineSkin = new("DidGiveTempLineSkinDataName");
    private readonly PlayerDataBool didGiveNewLevel = new("DidGiveNewLevelDataName");
    private readonly PlayerDataBool didGiveNewRemixInfo = new("DidGiveNewRemixInfoDataName");
    private bool? useNewGameController;
    private bool inited;
    private bool rewardSwitch = true;
    private float firstLevelSoundtrackMenuFadeOutDuration;
    private GameState lastGameStateReward = GameState.LAUNCH;

    /// <summary>Whether <see cref="NewGameInit"/> was raised since the start of the program.</summary>
    public bool isFirst { get; private set; }

    /// <summary>Whether the preparation of the player's first game has begun since the start of the program.</summary>
    public bool isInitNew { get; private set; }

    /// <summary>Whether a new player can receive a free level in the menu. Loading a course sets this to true.</summary>
    public static bool RewardSwitch { get => Instance.rewardSwitch; set => Instance.rewardSwitch = value; }

    /// <summary>Whether features appear step by step for this player.</summary>
    public bool UseNewGameController
    {
        get
        {
            if (useNewGameController is { } known) return known;
            var game = GameController.Instance;
            if (game.IsFirstLaunch) UseNewGameController = true;
            else
            {
                var isOldHand = game.IsLaunchCountMismatch && game.LaunchCount > 5 && EnergyController.Instance?.NumberOfRecharges > 1;
                useNewGameController = PlayerDataStore.Instance.GetBool(UseNewGameControllerDataName, false) && !isOldHand;
            }

            return useNewGameController == true;
        }
        set
        {
            useNewGameController = value;
            PlayerDataStore.Instance.SetBool(UseNewGameControllerDataName, value);
        }
    }

    public bool PlayedRoundsStep1Completed => LevelBase.RoundsPlayed > PlayedRoundsStep1;
    public bool PlayedRoundsStep2Completed => LevelBase.RoundsPlayed > PlayedRoundsStep2;
    public bool LogInDaysStep1Completed => PlayedRoundsStep2Completed && GameController.Instance.LoginDayCount > LogInDaysStep1;
    public bool LogInDaysStep2Completed => PlayedRoundsStep2Completed && GameController.Instance.LoginDayCount > LogInDaysStep2;

    public bool CanShowLinesListInLevel =>
        !UseNewGameController || LineCustomizationController.Instance?.UnlockedHeads.Count >= 2 || LogInDaysStep1Completed;

    public bool CanUseMissions => true;
    public bool CanUseEnergyTimer => !UseNewGameController || PlayedRoundsStep1Completed;
    public bool CanShowRewardVideoLuckyBox => !UseNewGameController || PlayedRoundsStep2Completed;
    public PlayerDataBool GetDidFirstGameShown => didFirstGameShown;

    public void SetFirstEnterReport(bool isFirst) => didFirstGameShown.Value = isFirst;

    public void Init()
    {
        if (inited) return;
        if (UseNewGameController)
        {
            GameController.Instance.StateChanged += GameStateChanged;
            GameController.Instance.SubscribeStateWillChange(GameStateWillChange);
        }

        inited = true;
        PopupWindowController.RegisterHandler(PopupWindowType.LuckBox, CheckConditionByPopupController, []);
    }

    private void GameStateWillChange(GameState current, GameState next, ref bool preventChange)
    {
        MarkOldPlayer();
        NewbieGuideController.Instance.SetRunning(!didFirstGameShown.Value);
        if (current == GameState.LAUNCH && next == GameState.MENU && !didFirstGameShown.Value) BeginFirstGame();
    }

    // Opens the activities at once for existing players. New players first have to make a number of runs.
    private void MarkOldPlayer()
    {
        var activities = ActivityController.Instance;
        if (!didFirstGameShown.Value) Preferences.SetString("RisOldPlayer", "Close");
        else if (Preferences.GetString("RisOldPlayer", "Open") == "Open") activities.AddPlateNumber(ActivityController.GamePlateNumber);
        else if (activities.GetPlateNumber() > 14) Preferences.SetString("RisOldPlayer", "Open");
    }

    private void BeginFirstGame()
    {
        var guide = NewbieGuideController.Instance;
        guide.ReadRemoteConfig();
        isInitNew = true;
        Preferences.SetInt("FirstEnterReport", 1);
        EventsSender.Report(ReportedMoment.FirstGameBegun);
        if (guide.IsEnabled()) EventsSender.Report(ReportedMoment.GuideBegun);
        else didFirstGameShown.Value = true;

        PlayerDataStore.Instance.SetBool("DidSecondEnterGame", true);
        ActivityController.Instance.setActivityFirst(true);
        if (FirstSoundtrack.OrNull() is { } soundtrack)
        {
            firstLevelSoundtrackMenuFadeOutDuration = soundtrack.MenuFadeOut;
            soundtrack.MenuFadeOut = FirstLevelFadeOut;
        }

        if (HeadphonesSplashPanel.Instance is { } splash)
        {
            splash.OnWillHide += LoadFirstLevel;
            splash.OnHideEndEvent += HeadphonesSplashPanelHideListener;
        }

        ActivityController.Instance.CountRun();
        EnergyController.Instance?.AddFillEnergy(FirstEnergy);
        GiveHeartsOfTest();
        isFirst = true;
        NewGameInit.Raise(true);
    }

    private static void GiveHeartsOfTest()
    {
        var store = PlayerDataStore.Instance;
        var group = QVXSDKBindings.getFireBaseIntValue(HeartTestKey, 0);
        if (!store.GetBool(HeartTestKey, false) && group is 0 or 1)
        {
            if (group == 1) HeartsController.Instance.AddHearts(10);
            EventsSender.Report(ReportedMoment.HeartTestJoined, group);
        }

        store.SetBool(HeartTestKey, true);
    }

    private static LevelSoundtrack? FirstSoundtrack => LevelsController.INSTANCE.Levels.FirstOrDefault().OrNull()?.LevelSoundtrackObject;

    private void LoadFirstLevel()
    {
        if (HeadphonesSplashPanel.Instance is { } splash) splash.OnWillHide -= LoadFirstLevel;
        var levels = LevelsController.INSTANCE.Levels;
        // The first level in the list is the tutorial's. Skip it if the tutorial is disabled.
        var first = NewbieGuideController.Instance.IsEnabled() ? levels.FirstOrDefault() : levels.Skip(1).FirstOrDefault(level => !level.HideWhenIsLocked);
        if (first != null) MainPanel.Instance?.ShowLevel(first.UnlockINAPPName, true);
        LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
    }

    private void HeadphonesSplashPanelHideListener()
    {
        if (HeadphonesSplashPanel.Instance is { } splash) splash.OnHideEndEvent -= HeadphonesSplashPanelHideListener;
        if (FirstSoundtrack.OrNull() is { } soundtrack) soundtrack.MenuFadeOut = firstLevelSoundtrackMenuFadeOutDuration;
    }

    private void GameStateChanged(GameState state, object[] args)
    {
        if (!LevelsController.INSTANCE.GetJumpToLevelState() && state is GameState.LEVEL_PICK or GameState.GAME_OVER)
            MethodInvoker.Instance.CallAfterFrames(_ => CheckConditions(), 1);
    }

    private bool CheckConditionByPopupController(object[] args) => CheckConditions();

    // Gives the player at most one gift. Gives none if the game is in the same state as at the last gift.
    private bool CheckConditions()
    {
        var state = GameController.Instance.CurrentState;
        // Give nothing during a run, because the gift would cover it. The run may have started since this check was scheduled.
        if (GameController.Instance.CurrentNonOverlayState == GameState.GAMEPLAY || state == lastGameStateReward) return false;
        if (LevelsController.INSTANCE.GetJumpToLevelState() || GameController.Instance.HasPanel(GameState.LUCKY_BOX_ANIMNEW)) return false;
        var isGiven = state == GameState.MENU && rewardSwitch && CheckNewLevelCondition() || CheckTempLineSkinCondition() || CheckNewRemixCondition();
        if (!isGiven) return false;
        lastGameStateReward = state;
        // Block other popups while the gift is open.
        if (GameController.Instance.HasPanel(GameState.LUCKY_BOX_ANIMNEW)) PopupWindowController.Instance.SetBlocked();
        return true;
    }

    private bool CheckNewLevelCondition()
    {
        if (!PlayedRoundsStep2Completed || didGiveNewLevel.Value) return false;
        Preferences.SetString("LuckBoxOpenSwitch", "True");
        var unlocks = LevelUnlockController.Instance;
        if (unlocks.HasUnlockedLevels) return false;
        didGiveNewLevel.Value = true;
        var gifts = unlocks.GetLockedLuckyBoxLevels().Except(unlocks.GetLockedHiddenLevels()).Take(1).ToArray();
        foreach (var level in gifts) LuckyBoxLotteryManager.Instance.GrantLevelReward(level, false, false);
        return gifts.Length > 0;
    }

    private bool CheckTempLineSkinCondition()
    {
        if (!LogInDaysStep1Completed || didGiveTempLineSkin.Value) return false;
        didGiveTempLineSkin.Value = true;
        var skins = LineCustomizationController.Instance;
        if (skins == null || skins.LockedHeads.All(skin => skin.Type != LineCustomizationNames.Particle3)) return false;
        LuckyBoxLotteryManager.Instance.GrantSkinReward(LineCustomizationNames.Particle3, false, false, (int)skins.PremiumLineUnlockMinutesFromLuckyBox, "");
        skins.SetType(LineCustomizationNames.Particle3);
        return true;
    }

    private bool CheckNewRemixCondition()
    {
        if (!LogInDaysStep2Completed || didGiveNewRemixInfo.Value) return false;
        didGiveNewRemixInfo.Value = true;
        var levels = LevelUnlockController.Instance.GetLockedLuckyBoxLevels();
        if (levels.Count == 0) return false;
        LuckyBoxLotteryManager.Instance.QueueGuideAnim(levels[0]);
        HeadShopButtonImage.ShowRedDotAnimationTillClicked();
        return true;
    }
}
