using System.Globalization;
using static Segno.Game.ResurrectionPointPlane;

namespace Segno.Game;

/// <summary>Lets the player begin a run at a crown that he has reached before. It costs a heart, or a video.</summary>
public abstract class StartPointScreen : Component
{
    private protected const string ShowMainCount = "RP_SHOWMAINCOUNT";
    private protected const string ShowUserCount = "RP_SHOWUSERCOUNT";
    private protected const string ShowUnlockCount = "RP_SHOWUNLOCKCOUNT";
    private const string DayKey = "RP_CURRENTDATATIME";
    private const string DaySavedKey = "RP_CURRENTDATATIMEISSAVE";
    private const float AdTimeOut = 3;

    [Authored] public WatchVideoBtn? watchVideoBtn;

    /// <summary>The start points; those from the third on are other buttons.</summary>
    [Authored] public SceneObject[] ResurrePointButton = [];
    [Authored] public SceneObject? MainPanel;

    // Hints at what start points are, one at a time in the place of the panel
    [Authored] public SceneObject? UsePanel;
    [Authored] public SceneObject? UnLockPanel;
    [Authored] public SceneObject? ResurrectionPoints;
    [Authored] public SceneObject? StartPointTip;
    [Authored] public SceneObject? StartPointGuideTips;

    /// <summary>Says from which crown the run begins.</summary>
    [Authored] public SceneObject? JumpStartPointTip;
    [Authored] public Text? JumpStartPointTipText;
    [Authored] public ParticleSystem[] LightSpecialEffects = [];

    private protected bool isJumpTipDue;

    private protected static ResurrectionPointsModel Model => ResurrectionPointsModel.Instance;

    private protected static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    // Whether a hint may take the place of the start points
    private protected abstract bool IsEndShown { get; }

    private protected static bool HasReachedCrown => Level.OrNone() is { } level && Model.IsSavePoint(ReachedKey + level.Name) == 1;

    /// <summary>A start point, for a heart.</summary>
    public virtual void JumpResurrePoint(int index)
    {
        if (!Choose(index, isTip: true)) return;
        var hearts = HeartsController.Instance;
        if (hearts is { IsHeartsMode: true, IsInfiniteMode: false } && !hearts.SpendHearts(1, false)) GameController.Instance.ChangeState(GameState.GET_HEARTS);
        else ShowInterstitialThenStart(false);
    }

    /// <summary>A start point, for a video unless that is switched off.</summary>
    public virtual void OnClickedResurrePoint(int index)
    {
        if (!Choose(index, isTip: false)) return;
        if (Model.IsVideoUnlock() != 0) watchVideoBtn.OrNone()?.WatchVideo();
        else JumpResurrePoint();
    }

    /// <summary>A start point, for nothing.</summary>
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

    /// <summary>Starts from the point that was chosen last.</summary>
    public void JumpResurrePoint()
    {
        if (ResurrectionPointsModel.ButtonsEnabled) Jump();
    }

    /// <summary>The same after an ad; the run that follows costs no energy.</summary>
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
        LevelsButtonsController.FocusedLevel.OrNone()?.MenuBackgroundInUI);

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

    public void OnPlaySpecialEffects(int index) => LightSpecialEffects.ElementAtOrDefault(index).OrNone()?.Play();

    public void PlayAnimationDown() => StartAnimation.Instance?.PlayAnimationDown();

    public virtual void PlayAnimationUp() => StartAnimation.Instance?.PlayAnimationUp();

    /// <summary>Remembers the day of the first look, once.</summary>
    public void SetCurrentDataTime()
    {
        if (Preferences.GetInt(DaySavedKey, 0) == 1) return;
        Preferences.SetString(DayKey, DateTimeUtils.ToEpochMilliseconds(Clock.Now).ToString(CultureInfo.InvariantCulture));
        Preferences.SetInt(DaySavedKey, 1);
    }

    /// <summary>Shows the start points or a hint at them. A new day begins the hints of the level anew.</summary>
    public void OnChangeUI()
    {
        if (Level.OrNone() is not { } level) return;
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

    /// <summary>One of the hints that come with the count.</summary>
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

    // The way from the choice into the run.
    private protected virtual void Jump()
    {
        SavePointsController.instances.OrNone()?.ResurrectionPoint(Model.GetCurrentPointId());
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

    // Nothing is taken for a crown that the level does not have.
    private bool Choose(int index, bool isTip)
    {
        if (SavePointsController.instances.OrNone()?.FindCrown(index) == null) return false;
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
