namespace Segno.Game;

// The ways to continue: what is offered, and what happens after the payment.
public sealed partial class RescuePanel
{
    private const float StandardTimerBound = 8;

    // The seconds for which the spent hearts rise and fade before the run continues.
    private const float HeartsDelay = 2;
    private const float InfiniteHeartsDelay = 1;

    // Seconds for which the player sees the hearts earned with a video, before they are spent.
    private const float VideoHeartsDelay = 1;

    /// <summary>Raised when the player has watched a video to continue.</summary>
    public static Signal<WatchVedioComplete> OnWatchVedioComplete = new();

    private float timerBound = StandardTimerBound;
    private int videoSource;

    /// <summary>The current offer, or the player's choice.</summary>
    public RescueType rescueType { get; private set; }

    [Authored] public WatchVideoBtn videoButton { get; set; } = null!;
    [Authored] public SceneObject VideoImg { get; set; } = null!;
    [Authored] public SceneObject FreeImg { get; set; } = null!;
    [Authored] private SceneObject energyPrice = null!;
    [Authored] public SceneObject infiniteHeartImg { get; set; } = null!;

    // The four forms of the main button: `ContinueButtonContent` for hearts or a video, `GemsButtonContent` for coins, `OldContinueButtonContent` for
    // games without hearts, `buttonHeartBuy` to get hearts.
    [Authored] public SceneObject ContinueButtonContent { get; set; } = null!;
    [Authored] public SceneObject GemsButtonContent { get; set; } = null!;
    [Authored] public SceneObject OldContinueButtonContent { get; set; } = null!;
    [Authored] private PriceButton gemsButton = null!;
    [Authored] public SceneObject buttonHeartBuy { get; set; } = null!;
    [Authored] public SceneObject btnBuyHeart { get; set; } = null!;
    [Authored] public SceneObject btnBuyEnery { get; set; } = null!;

    [Authored] public Text priceForGemsText { get; set; } = null!;
    [Authored] public Text priceForHeartText { get; set; } = null!;
    [Authored] public Text priceForHeartConsumeText { get; set; } = null!;
    [Authored] public Text heartsForVideoText { get; set; } = null!;
    [Authored] public SceneObject? HeartAnimEndPos { get; set; }

    private static HeartsController Hearts => HeartsController.Instance;

    private static RescueOffer Offer => RescueOffer.Instance;

    /// <summary>Shows the offer that fits what the player owns.</summary>
    public void RefreshButtons()
    {
        RefreshButton();
        foreach (var part in (ReadOnlySpan<SceneObject>)[infiniteHeartImg, FreeImg, VideoImg, buttonHeartBuy, GemsButtonContent]) part.IsActive = false;
        ContinueButtonContent.IsActive = Hearts.IsHeartsMode;
        OldContinueButtonContent.IsActive = !Hearts.IsHeartsMode;
        rescueType = Offer.Choose();
        energyPrice.IsActive = rescueType == RescueType.HEART && EnergyController.Instance is { AreRunsFree: false };
        if (!Hearts.IsHeartsMode) return;

        var price = Offer.GetHeartPrice();
        heartsForVideoText.Content = $"+{Hearts.HeartsForVideo}";
        priceForHeartText.Content = price.ToString();
        priceForHeartConsumeText.Content = $"-{price}";
        ShowOffer(rescueType switch { RescueType.HEART_INFINITE => infiniteHeartImg, RescueType.HEART => FreeImg, _ => VideoImg });

        // If `PassRewardSwitch` is 1, the main button opens the page for hearts instead of a video.
        if (rescueType != RescueType.VIDEO || LevelPassRewardController.Instance.PassRewardSwitch != 1) return;
        ContinueButtonContent.IsActive = false;
        buttonHeartBuy.IsActive = true;
    }

    /// <summary>
    /// Tries to continue the run. Unless revives are free, the player pays with hearts, or with a video if there are too few hearts.
    /// </summary>
    public void StartFromLastCheckpoint()
    {
        NewbieGuideController.Report(ReportedMoment.GuideRescueTaken);
        StopCounting();
        // Do not check the energy before a video, because its reward can include energy.
        if (!(Offer.Choose() == RescueType.VIDEO ? HasRestartPoint() : CanContinue())) return;
        if (!Hearts.IsHeartsMode)
        {
            rescueType = RescueType.NONE;
            ContinueRun(false, 0);
        }
        else if (Hearts.IsInfiniteMode)
        {
            rescueType = RescueType.HEART_INFINITE;
            ContinueWithHearts(InfiniteHeartsDelay);
        }
        else if (Offer.PayWithHearts())
        {
            if (rescueType != RescueType.GETENERY) rescueType = RescueType.HEART;
            ShowHeartsLeaving();
            ContinueWithHearts(HeartsDelay);
        }
        else
        {
            WatchVideo();
        }
    }

    public void StartFromLastCheckpointForGems()
    {
        StopCounting();
        rescueType = RescueType.COINS;
        if (CoinsController.Instance.Coins >= Offer.GetCoinsPrice() && !CanContinue()) return;
        if (Offer.PayWithCoins()) ContinueRun(false, 0);
    }

    public void BuyHeart() => GameController.Instance.ChangeState(GameState.GET_HEARTS);

    public void OnButtonBuyHeart() => BuyHeart();

    public void BuyEnery() => GameController.Instance.ChangeState(GameState.GET_CUBES);

    public void ReportRescueBtnClick() => rescueType = RescueType.GETENERY;

    /// <summary>Gives the reward of the video and continues the run. If the player still has too few hearts, offers to continue for coins.</summary>
    public IEnumerator StartAfterVideo()
    {
        if (!Offer.TakeVideoReward())
        {
            ShowCoinsOffer();
            StartCounting();
            yield break;
        }

        InfiniteResurreController.Instance.ReportHeartShow();
        FreeImg.IsActive = true;
        VideoImg.IsActive = false;
        using var inputLock = InterfaceInput.Lock();
        OutDelay = HeartsDelay;
        ContinueRun(true, HeartsDelay);
        OutDelay = 0;
        yield return Wait.RealSeconds(VideoHeartsDelay);
        Offer.PayWithHearts();
        yield return Wait.RealSeconds(HeartsDelay - VideoHeartsDelay);
    }

    public void WatchVedioSuccessful()
    {
        if (videoSource == 1) OnWatchVedioComplete.Raise(new(ContinueButtonContent, HeartAnimEndPos, IsAddiReward: false, IsOpenAnim: true));
    }

    private static string PageOf(RescueType type) => type switch
    {
        RescueType.HEART => EventsDataNames.Revive.ReviveHeartPage,
        RescueType.VIDEO => EventsDataNames.Revive.ReviveVideoPage,
        RescueType.HEART_INFINITE => EventsDataNames.Revive.ReviveInfiniteHeartPage,
        _ => EventsDataNames.Revive.ReviveGemsPage,
    };

    private static void Report(string action, string page, bool videoWatched = false) =>
        EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel, action, page, videoWatched);

    private void LoadRemoteSettings()
    {
        Offer.LoadRemoteSettings();
        timerBound = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.RescueTimerBound, StandardTimerBound);
        if (timerBound <= 0) timerBound = StandardTimerBound;
    }

    private void ShowOffer(SceneObject badge)
    {
        badge.IsActive = true;
        if (rescueType == RescueType.VIDEO) InfiniteResurreController.Instance.ReportNoHeartShow();
        else InfiniteResurreController.Instance.ReportHeartShow();
        if (!isReturnFromBG && (rescueType == RescueType.VIDEO || EnergyController.HasEnergy))
            Report(EventsDataNames.Actions.InterfaceDisplay, PageOf(rescueType));
    }

    private void ShowCoinsOffer()
    {
        rescueType = RescueType.COINS;
        gemsButton.Price = Offer.GetCoinsPrice();
        ContinueButtonContent.IsActive = false;
        GemsButtonContent.IsActive = true;
        if (!isReturnFromBG) EventsSender.ReviveInterfaceReport(CurrentLevel, EventsDataNames.Actions.InterfaceDisplay, PageOf(RescueType.COINS), false);
    }

    // Updates the small buttons below the main one.
    private void RefreshButton()
    {
        var isLimited = Hearts is { IsHeartsMode: true, IsInfiniteMode: false }
            && !(NewbieGuideController.Instance.IsFreeReviveActive() && NewbieGuideController.Instance.IsFreePlayActive());
        var needsHearts = Hearts.Hearts == 0 && !LevelStartHintRescueModel.Instance.HasLevelRescues;
        btnBuyHeart.IsActive = isLimited && needsHearts && LevelPassRewardController.Instance.PassRewardSwitch != 1;
        btnBuyEnery.IsActive = isLimited && !needsHearts && EnergyController.Instance is { Energy: 0 };
        // Hide an empty row, because the column would still leave a gap for it.
        btnBuyHeart.Parent!.IsActive = btnBuyHeart.IsActive || btnBuyEnery.IsActive;
    }

    // Returns whether there is a checkpoint to restart from. If not, opens the result, so that the player pays nothing.
    private static bool HasRestartPoint()
    {
        if (CurrentLevel.OrNull()?.SavePoints.OrNull()?.rescuePoint != null) return true;
        GameController.Instance.ChangeState(GameState.GAME_OVER);
        return false;
    }

    private bool CanContinue()
    {
        if (!HasRestartPoint()) return false;
        if (RescueOffer.HasEnergyForRun) return true;
        BuyEnery();
        return false;
    }

    private void ShowHeartsLeaving()
    {
        var label = priceForHeartConsumeText;
        var place = label.SceneObject.RectTransform;
        label.SceneObject.IsActive = true;
        Timer.IsActive = false;
        Tween.AnchoredPosition(this, place, place.AnchoredPosition + new Vector2(0, 200), HeartsDelay).SetEase(Style.Landing).SetRealTime();
        Tween.Alpha(this, label, 0, HeartsDelay).SetEase(Ease.InCubic).SetRealTime();
    }

    private void ContinueWithHearts(float delay)
    {
        InfiniteResurreController.Instance.ReportHeartClick();
        Hearts.RaiseReviveCountChanged(1);
        OutDelay = delay;
        ContinueRun(false, delay);
    }

    private void ContinueRun(bool videoWatched, float fadeDelay)
    {
        Hide();
        if (CurrentLevel.OrNull() is { } level && level.SavePoints.OrNull() is { } points)
        {
            points.StartFromLastCheckpoint(fadeDelay);
            level.revive();
        }

        if (rescueType != RescueType.NONE) Report(EventsDataNames.Actions.ContinueButtonClicked, PageOf(rescueType), videoWatched);
        SpecialGemsHelper.Instance?.Refresh();
    }

    private void WatchVideo()
    {
        InfiniteResurreController.Instance.ReportNoHeartClick2();
        videoSource = 1;
        rescueType = RescueType.VIDEO;
        if (!GameUtils.IsInternetReachable)
        {
            VideoAdManager.Instance.ShowNoConnectionMessage(OfferCoinsInstead);
            return;
        }

        Listen(videoButton.OnVideoWatchFailed, OnContinueVideoFailed);
        Listen(videoButton.OnVideoWatchSucces, OnContinueVideoWatched);
        videoButton.WatchVideo();
    }

    private void OnContinueVideoWatched()
    {
        InfiniteResurreController.Instance.ReportNoHeartClick();
        ForgetVideo();
        Routine.RunForever(StartAfterVideo());
        WatchVedioSuccessful();
    }

    private void OnContinueVideoFailed()
    {
        ForgetVideo();
        OfferCoinsInstead();
    }

    private void ForgetVideo()
    {
        videoButton.OnVideoWatchFailed -= OnContinueVideoFailed;
        videoButton.OnVideoWatchSucces -= OnContinueVideoWatched;
    }

    private void OfferCoinsInstead()
    {
        ShowCoinsOffer();
        StartCounting();
    }
}

/// <summary>A watched video. Its reward can fly from `addiStartPos` to `addiEndPos`; if one of them is null, nothing flies.</summary>
public readonly record struct WatchVedioComplete(SceneObject? addiStartPos, SceneObject? addiEndPos, bool IsAddiReward, bool IsOpenAnim);
