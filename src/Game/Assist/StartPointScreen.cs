using System.Globalization;
using static Segno.Game.ResurrectionPointPlane;

namespace Segno.Game;

/// <summary>Lets the player start a run at a crown. This can cost one heart or a watched video.</summary>
public abstract class StartPointScreen : Component
{
    private protected const string ShowMainCount = "RP_SHOWMAINCOUNT";
    private protected const string ShowUserCount = "RP_SHOWUSERCOUNT";
    private protected const string ShowUnlockCount = "RP_SHOWUNLOCKCOUNT";
    private const string DayKey = "RP_CURRENTDATATIME";
    private const string DaySavedKey = "RP_CURRENTDATATIMEISSAVE";
    private const float AdTimeOut = 3;

    [Authored] public WatchVideoBtn? watchVideoBtn;

    /// <summary>The buttons for the start points. Other buttons of the screen can follow.</summary>
    [Authored] public SceneObject[] ResurrePointButton = [];
    [Authored] public SceneObject? MainPanel;

    // The panels and texts with tips about start points.
    [Authored] public SceneObject? UsePanel;
    [Authored] public SceneObject? UnLockPanel;
    [Authored] public SceneObject? ResurrectionPoints;
    [Authored] public SceneObject? StartPointTip;
    [Authored] public SceneObject? StartPointGuideTips;

    /// <summary>The text that says at which crown the run begins.</summary>
    [Authored] public SceneObject? JumpStartPointTip;
    [Authored] public Text? JumpStartPointTipText;
    [Authored] public ParticleSystem[] LightSpecialEffects = [];

    private protected bool isJumpTipDue;

    private protected static ResurrectionPointsModel Model => ResurrectionPointsModel.Instance;

    private protected static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    // Whether a tip may replace the start points.
    private protected abstract bool IsEndShown { get; }

    private protected static bool HasReachedCrown => Level.OrNull() is { } level && Model.IsSavePoint(ReachedKey + level.Name) == 1;

    /// <summary>Starts the run at the chosen start point. This costs one heart if hearts are limited.</summary>
    public virtual void JumpResurrePoint(int index)
    {
        if (!Choose(index, isTip: true)) return;
        var hearts = HeartsController.Instance;
        // A heart for the next runs pays only if the player also has one of his own.
        var canPay = hearts is not { IsHeartsMode: true, IsInfiniteMode: false } || hearts.Hearts >= 1 && hearts.SpendHearts(1, false);
        if (canPay) ShowInterstitialThenStart(false);
        else GameController.Instance.ChangeState(GameState.GET_HEARTS);
    }

    /// <summary>Shows the video that pays for the chosen start point. If start points cost no video, starts the run immediately.</summary>
    public virtual void OnClickedResurrePoint(int index)
    {
        if (!Choose(index, isTip: false)) return;
        if (Model.IsVideoUnlock() != 0) watchVideoBtn.OrNull()?.WatchVideo();
        else JumpResurrePoint();
    }

    /// <summary>Starts the run at the chosen start point. The player pays nothing, but may see an advertisement first.</summary>
    public void EndingJumpResurrePoint(int index)
    {
        if (!Choose(index, isTip: true)) return;
        if (!VideoAdManager.GetHoldFlag())
        {
            ShowInterstitialThenStart(false);
            return;
        }

        JumpResurrePointCallBack();
        VideoAdManager.SetHoldFlag(false);
    }

    /// <summary>Starts from the last chosen point. Does nothing while the buttons are disabled.</summary>
    public void JumpResurrePoint()
    {
        if (ResurrectionPointsModel.ButtonsEnabled) Jump();
    }

    /// <summary>Starts from the last chosen point. The run does not reduce the player's stock of energy.</summary>
    public void JumpResurrePointCallBack()
    {
        if (EnergyController.Instance is { } energy) energy.ResurrectionModel = true;
        OnColseChangeUI();
        CloseTipsWin();
        Jump();
    }

    public void OnComplete() => ShowInterstitialThenStart(true);

    public void VedioFailEvent() => Log.Info($"[{GetType().Name}][VedioFailEvent]");

    public void NormalStartClick()
    {
        CloseThisPanel();
        Model.ReportNormalClick();
    }

    public void CloseThisPanel() => GameController.Instance.Back();

    public void BackToMenu() => FadeAnimator.ChangeScreen(
        () =>
        {
            OpenMenu();
            ResurrectionPointsModel.ButtonsEnabled = true;
        },
        LevelsButtonsController.FocusedLevel.OrNull()?.MenuBackgroundInUI);

    public void OnColseChangeUI() => ShowOnly(MainPanel);

    public void CloseTipsWin()
    {
        StartPointTip.SetActive(false);
        StartPointGuideTips.SetActive(false);
    }

    public void CheckJumpStartPointTip()
    {
        var isSecond = isJumpTipDue && Model.GetCurrentPointId() != 0;
        if (JumpStartPointTipText != null) JumpStartPointTipText.Content = Translator.GetValidatedString(isSecond ? "crown2 start" : "crown1 start");
        JumpStartPointTip.SetActive(isJumpTipDue);
        if (isJumpTipDue) CloseTipsWin();
        isJumpTipDue = false;
    }

    public void OnPlaySpecialEffects(int index) => LightSpecialEffects.ElementAtOrDefault(index).OrNull()?.Play();

    public void PlayAnimationDown() => StartAnimation.Instance?.PlayAnimationDown();

    public virtual void PlayAnimationUp() => StartAnimation.Instance?.PlayAnimationUp();

    /// <summary>Stores today's date, so that <see cref="OnChangeUI"/> can notice a new day. Does nothing if a date is already stored.</summary>
    public void SetCurrentDataTime()
    {
        if (Preferences.GetInt(DaySavedKey, 0) == 1) return;
        Preferences.SetString(DayKey, DateTimeUtils.ToEpochMilliseconds(Clock.Now).ToString(CultureInfo.InvariantCulture));
        Preferences.SetInt(DaySavedKey, 1);
    }

    /// <summary>
    /// Shows the start points or a tip about them, if the level offers start points. The first call on a new day makes the tips of the current level
    /// start again.
    /// </summary>
    public void OnChangeUI()
    {
        if (Level.OrNull() is not { } level) return;
        if (!long.TryParse(Preferences.GetString(DayKey, "0"), CultureInfo.InvariantCulture, out var day) || DateTimeUtils.Difference(day) != 0)
        {
            Preferences.SetInt(ShowUnlockCount + level.Name, 1);
            Preferences.SetInt(ShowUserCount + level.Name, 1);
            Preferences.SetInt(DaySavedKey, 0);
            SetCurrentDataTime();
        }

        if (!HasReachedCrown) return;
        if (IsEndShown) ShowHint(level);
        else ShowStartPoints();
    }

    public abstract void SetButtonHideShow(bool show);

    /// <summary>Updates the tips about start points when the start points appear for the `count`-th time.</summary>
    public abstract void ShowTipsWin(int count);

    protected override void OnEnable()
    {
        if (GameController.Instance.CurrentState == GameState.LAUNCH) return;
        InitButtons();
        SetCurrentDataTime();
        OnChangeUI();
    }

    protected override void Update()
    {
        foreach (var button in ResurrePointButton)
            if (button.Get<Button>() is { } pressed) pressed.IsInteractable = ResurrectionPointsModel.ButtonsEnabled;
    }

    private protected abstract void InitButtons();

    private protected abstract void OpenMenu();

    private protected abstract void ShowStartPoints();

    // Starts the run from the chosen crown.
    private protected virtual void Jump()
    {
        SavePointsController.instances.OrNull()?.ResurrectionPoint(Model.GetCurrentPointId());
        SetButtonHideShow(false);
    }

    private protected static bool IsOn(SceneObject? panel) => panel != null && panel.IsActiveInTree;

    private void ShowHint(LevelBase level)
    {
        if (Preferences.GetInt(ShowUnlockCount + level.Name, 1) == 1)
        {
            Model.ReportUnlockTipShown();
            ShowOnly(UnLockPanel);
            Preferences.SetInt(ShowUnlockCount + level.Name, 2);
        }
        else if (Preferences.GetInt(ShowUserCount + level.Name, 1) is var count && count <= Model.MaxUseTipShows())
        {
            Model.ReportUseTipShown();
            ShowOnly(UsePanel);
            Preferences.SetInt(ShowUserCount + level.Name, count + 1);
        }
    }

    private protected void ShowOnly(SceneObject? panel)
    {
        foreach (var other in new[] { MainPanel, UsePanel, UnLockPanel }) other.SetActive(other == panel);
    }

    // Stores the chosen crown. Returns false if the level does not have it or if there is no internet connection, so that the player pays nothing.
    private bool Choose(int index, bool isTip)
    {
        if (SavePointsController.instances.OrNull()?.FindCrown(index) == null) return false;
        Model.SetCurrentPointId(index);
        if (isTip && IsOn(UnLockPanel)) Model.ReportUnlockTipClick();
        else if (isTip && IsOn(UsePanel)) Model.ReportUseTipClick();
        Model.ReportPointClick(index);
        if (GameUtils.IsInternetReachable) return true;
        MessageBox.Instance.Show(Translator.GetValidatedString("Please check your internet connection and try again."), null);
        return false;
    }

    private void ShowInterstitialThenStart(bool skipWait)
    {
        var place = IsOn(MainPanel) ? 15 : IsOn(UnLockPanel) ? 16 : IsOn(UsePanel) ? 17 : 15;
        if (VideoAdManager.Instance.TryShowInterstitialFor(AdsType.ResurrePoints, place, 0) || skipWait) JumpResurrePointCallBack();
        else AdsGameHelper.Instance.RequestCommercialInterstitial(AdTimeOut, GameUtils.AdPlacements.ResurrePoint, false, OnComplete);
    }
}
