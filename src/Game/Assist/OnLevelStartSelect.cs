namespace Segno.Game;

/// <summary>
/// The buttons for help before a run: the hint path and free revives. The player gets help for an advertisement or coins. Some hint paths are free.
/// </summary>
public sealed partial class OnLevelStartSelect : Component
{
    private const float timeInterval = 1;

    // Seconds for which the start button is disabled after this view has opened.
    private const float StartRest = 1.5f;

    private float readyCheckTimer;

    // The windows that sell the hint path and the free revives for coins.
    private HintPathWindow? hintPathWindow;
    private GetRescueWindow? getRescueWindow;

    // Whether an advertisement is ready for each button. The fields ending in `Shown` hold the state that the button shows.
    private bool hintAdReady;
    private bool hintAdReadyShown;
    private bool rescueVideoReady;
    private bool rescueVideoReadyShown;

    [Authored] public WatchVideoBtn watchVideoOpenHint = null!;
    [Authored] public WatchVideoBtn watchVideoGetRescue = null!;

    // The parts of the buttons for the hint path and for free revives: the button, its video badge and the icon of its state.
    [Authored] public SceneObject OpenHintImage = null!;
    [Authored] public SceneObject GetRescueCountImage = null!;
    [Authored] public SceneObject OpenHintImageAds = null!;
    [Authored] public SceneObject GetRescueCountImageAds = null!;
    [Authored] public Image OpenHintImageState = null!;
    [Authored] public Image GetRescueCountImageState = null!;
    [Authored] public Button GetRescueButton = null!;

    /// <summary>
    /// The icons for the state of an item: `OpenSprite` if the item is on, `AddSprite` if it must be bought with coins, otherwise `OffSprite`.
    /// `OffSprite` is null, so no icon appears then.
    /// </summary>
    [Authored] public Sprite? AddSprite;
    [Authored] public Sprite? OpenSprite;
    [Authored] public Sprite? OffSprite;

    /// <summary>The view's own start button; null if the player starts the run only with the <see cref="PlayButton"/>.</summary>
    [Authored] public Button? OnClickStart;

    private static LevelStartHintRescueModel Model => LevelStartHintRescueModel.Instance;

    private static VideoAdManager Ads => VideoAdManager.Instance;

    private static bool IsVideoReady => Ads.RewardVideoReadyAtStart && Ads.IsRewardVideoAvailable() && GameUtils.IsInternetReachable;

    private static bool IsHintAdReady =>
        Model.IsHintWithoutVideo ? Ads.InterstitialReadyAtStart && Ads.IsInterstitialAvailable() && GameUtils.IsInternetReachable : IsVideoReady;

    private static bool IsHintFree =>
        HintPathSettingController.Instance is { IsDefaultLevel: true } or { isGuideLevel: true } || Ads.AreAdsOff() || Model.IsHintPaid;

    private static bool HasHintPath => HintPathSettingController.Instance is { IsAvailableForCurrentLevel: true } && !LevelsController.IsScoreMode;

    public void ShowThis(bool show)
    {
        if (HintPathSettingController.Instance is { isGuideLevel: true } guided) guided.SetHint();
        SceneObject.IsActive = true;
        Initialize();
        if (OnClickStart == null) return;
        OnClickStart.IsInteractable = false;
        After(StartRest, RetSetButton);
    }

    public void HideThis()
    {
        SceneObject.IsActive = false;
        if (OnClickStart != null) OnClickStart.IsInteractable = false;
    }

    /// <summary>Enables the start button of this view if the view is active.</summary>
    public void RetSetButton()
    {
        if (OnClickStart != null && this.IsActiveAndEnabled()) OnClickStart.IsInteractable = true;
    }

    /// <summary>Starts the run, or lowers the pillars if they are still up.</summary>
    [SceneCallable]
    public void OnClickStartLevel()
    {
        HideThis();
        if (StartAnimation.Instance is { canStartLevel: false } pillars) PlayButton.LowerPillars(pillars);
        else PlayButton.StartRun();
        NewbieGuideController.Instance.ShowStepOn(null, GuideEnum.Guide_None);
    }

    /// <summary>Switches the hint path on or off. A path that is not free must first be earned with an advertisement or bought.</summary>
    public void OpenHint()
    {
        if (OpenHintPath())
        {
            EventsSender.Report(ReportedMoment.GuidePathSwitched);
            return;
        }

        if (HintPathSettingController.Instance is not { } settings) return;
        if (!settings.IsAvailableForCurrentLevel) settings.UseHintsPaths = false;
        else if (IsHintFree || settings.UseHintsPaths) SwitchPath(settings);
        else if (!hintAdReady) OpenHintWindow();
        else if (Model.IsHintWithoutVideo) Ads.TryShowInterstitialFor(AdsType.HintGuildAdsInterstice, 22, 0);
        else watchVideoOpenHint.WatchVideo();
        RefreshHintButton();
    }

    private static void SwitchPath(HintPathSettingController settings)
    {
        settings.UseHintsPaths = !settings.UseHintsPaths;
        BeforePlayButtonsController.Instance?.Explain(Translator.GetValidatedString("Marks on the path show where to tap."), settings.UseHintsPaths);
    }

    /// <summary>In the guided level, switches the hint path on and lets the guide continue to the start. Returns false in other levels.</summary>
    public bool OpenHintPath()
    {
        if (HintPathSettingController.Instance is not { isGuideLevel: true } settings) return false;
        settings.UseHintsPaths = true;
        RefreshHintButton();
        NewbieGuideController.Instance.ShowStepOn(OnClickStart.OrNull()?.SceneObject.Parent, GuideEnum.Guide_StartBtn);
        return true;
    }

    public void OnClickGetRescue()
    {
        if (rescueVideoReadyShown) watchVideoGetRescue.WatchVideo();
        else OpenRescueWindow();
    }

    protected override void OnEnable()
    {
        Listen(Model.OnHintGranted, OnHintGranted);
        Listen(Model.OnRescuesGranted, OnRescuesGranted);
        if (HintPathSettingController.Instance is { } settings) Listen(settings.OnHintPathVisibilityChanged, _ => RefreshHintButton());
        Initialize();
    }

    protected override void Update()
    {
        if ((readyCheckTimer += Clock.RealFrameTime) < timeInterval) return;
        readyCheckTimer = 0;
        (hintAdReady, rescueVideoReady) = (IsHintAdReady, IsVideoReady);
        if (hintAdReady != hintAdReadyShown) RefreshHintButton();
        if (rescueVideoReady != rescueVideoReadyShown) RefreshRescueButton();
    }

    private void Initialize()
    {
        hintPathWindow.OrNull()?.OnClickNo();
        getRescueWindow.OrNull()?.OnClickNo();
        (hintAdReady, rescueVideoReady) = (IsHintAdReady, IsVideoReady);
        RefreshHintButton();
        RefreshRescueButton();
    }

    private void RefreshHintButton()
    {
        hintAdReadyShown = hintAdReady;
        OpenHintImage.IsActive = HasHintPath;
        var isOn = HintPathSettingController.Instance is { UseHintsPaths: true };
        var (isFree, isLent) = (IsHintFree, hintAdReady && !isOn);
        OpenHintImageAds.IsActive = !isFree && isLent && !Model.IsHintWithoutVideo;
        Show(OpenHintImageState, isOn ? OpenSprite : isFree || isLent ? OffSprite : AddSprite);
    }

    private void RefreshRescueButton()
    {
        rescueVideoReadyShown = rescueVideoReady;
        GetRescueCountImage.IsActive = HeartsController.Instance.IsHeartsMode;
        var hasRescues = Model.HasLevelRescues;
        GetRescueButton.IsInteractable = !hasRescues;
        GetRescueCountImageAds.IsActive = !hasRescues && rescueVideoReady;
        Show(GetRescueCountImageState, hasRescues ? OpenSprite : rescueVideoReady ? OffSprite : AddSprite);
    }

    private static void Show(Image state, Sprite? sprite)
    {
        state.Sprite = sprite;
        state.SceneObject.Parent!.IsActive = sprite is not null;
    }

    private void OnHintGranted(bool isGranted)
    {
        hintPathWindow.OrNull()?.OnClickNo();
        hintAdReady = IsHintAdReady;
        RefreshHintButton();
    }

    private void OnRescuesGranted(bool isGranted)
    {
        getRescueWindow.OrNull()?.OnClickNo();
        RefreshRescueButton();
        if (isGranted) BeforePlayButtonsController.Instance?.Explain(Translator.GetCounted("freerevive", Model.GetLevelStartRescueCount()));
    }
}
