using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// What going on costs, and the ways to pay for it.
public sealed partial class RescuePanel
{
    private const float StandardTimerBound = 8;
    private const int StandardCoinsPrice = 150;

    // Seconds for which the hearts are seen leaving before the run comes back.
    private const float HeartsDelay = 2;
    private const float InfiniteHeartsDelay = 1;

    /// <summary>A video has been watched to go on: whoever rewards that lets its rewards fly.</summary>
    public static Signal<WatchVedioComplete> OnWatchVedioComplete = new();

    private float timerBound = StandardTimerBound;
    private int energyOnVideo = 2;
    private int[] coinsPrices = [StandardCoinsPrice, StandardCoinsPrice, StandardCoinsPrice];
    private int[] heartPrices = [1, 1, 1];
    private int videoSource;

    /// <summary>What is offered now, or what the player has chosen.</summary>
    public RescueType rescueType { get; private set; }

    [Authored] public WatchVideoBtn videoButton { get; set; } = null!;
    [Authored] public SceneObject VideoImg { get; set; } = null!;
    [Authored] public SceneObject FreeImg { get; set; } = null!;
    [Authored] public SceneObject infiniteHeartImg { get; set; } = null!;

    // The main button in its three forms: for hearts or a video, for coins, and where hearts are not in use
    [Authored] public SceneObject ContinueButtonContent { get; set; } = null!;
    [Authored] public SceneObject GemsButtonContent { get; set; } = null!;
    [Authored] public SceneObject OldContinueButtonContent { get; set; } = null!;
    [Authored] private PriceButton gemsButton = null!;
    [Authored] public SceneObject buttonHeartBuy { get; set; } = null!;
    [Authored] public SceneObject btnBuyHeart { get; set; } = null!;
    [Authored] public SceneObject btnBuyEnery { get; set; } = null!;

    /// <summary>Beside a video, for those who can pay.</summary>
    [Authored] public SceneObject coinsInstead { get; set; } = null!;
    [Authored] public Text priceForGemsText { get; set; } = null!;
    [Authored] public Text priceForHeartText { get; set; } = null!;
    [Authored] public Text priceForHeartConsumeText { get; set; } = null!;
    [Authored] public Text heartsForVideoText { get; set; } = null!;
    [Authored] public SceneObject? HeartAnimEndPos { get; set; }

    private static HeartsController Hearts => HeartsController.Instance;

    private static bool HasLevelRescues => LevelStartHintRescueModel.Instance.HasLevelRescues;

    private static bool HasFreePass =>
        HasLevelRescues || NewbieGuideController.Instance.IsFreeReviveActive() || LevelPassRewardController.Instance.specialHearts > 0;

    // Whoever cannot pay is neither held up nor asked whether he really wants to go.
    private bool IsOutOfReach => GemsButtonContent.IsActive && !gemsButton.IsAffordable;

    // The run that follows costs energy like any other: nobody pays for one that cannot start.
    private static bool HasEnergyForRun =>
        EnergyController.HasEnergy
        || LevelPassRewardController.Instance is { specialCubes: > 0 } or { specialInfiniteCubeMinutes: > 0 };

    /// <summary>Chooses what to offer by what the player has.</summary>
    public void RefreshButtons()
    {
        RefreshButton();
        foreach (var part in (ReadOnlySpan<SceneObject>)[infiniteHeartImg, FreeImg, VideoImg, buttonHeartBuy, GemsButtonContent]) part.IsActive = false;
        ContinueButtonContent.IsActive = Hearts.IsHeartsMode;
        OldContinueButtonContent.IsActive = !Hearts.IsHeartsMode;
        rescueType = RescueType.NONE;
        if (!Hearts.IsHeartsMode) return;

        var price = GetHeartPrice();
        heartsForVideoText.Content = $"+{Hearts.HeartsForVideo}";
        priceForHeartText.Content = price.ToString();
        priceForHeartConsumeText.Content = $"-{price}";
        if (Hearts.IsInfiniteMode) Offer(RescueType.HEART_INFINITE, infiniteHeartImg);
        else if (Hearts.Hearts >= price || HasFreePass) Offer(RescueType.HEART, FreeImg);
        else if (videoButton.VideoButtonIsAvailable) Offer(RescueType.VIDEO, VideoImg);
        else ShowCoinsOffer();
        coinsInstead.IsActive = rescueType == RescueType.VIDEO && CoinsController.Instance.Coins >= GetCoinsPrice();
        coinsInstead.Find<Text>()!.Content = GetCoinsPrice().ToString("N0");

        if (Hearts.IsInfiniteMode || LevelPassRewardController.Instance is not { PassRewardSwitch: 1, specialHearts: <= 0 } || Hearts.Hearts >= price) return;
        ContinueButtonContent.IsActive = GemsButtonContent.IsActive = false;
        buttonHeartBuy.IsActive = true;
    }

    /// <summary>Pays with hearts, or with a video where there are none, and goes on.</summary>
    public void StartFromLastCheckpoint()
    {
        NewbieGuideController.Report(17, 6);
        StopCounting();
        if (!CanContinue()) return;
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
        else if (Hearts.SpendHearts(GetHeartPrice(), true))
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
        var price = GetCoinsPrice();
        if (CoinsController.Instance.Coins >= price && !CanContinue()) return;
        if (CoinsController.Instance.TryBuy(price, Hearts.Hearts == 0 ? ConsumeSources.RescueHeart : ConsumeSources.RescueCube, OweRevive))
            ContinueRun(false, 0);

        bool OweRevive()
        {
            Hearts.Owe(GetHeartPrice());
            return true;
        }
    }

    public void BuyHeart() => GameController.Instance.ChangeState(GameState.GET_HEARTS);

    public void OnButtonBuyHeart() => BuyHeart();

    public void BuyEnery() => GameController.Instance.ChangeState(GameState.GET_CUBES);

    public void ReportRescueBtnClick() => rescueType = RescueType.GETENERY;

    /// <summary>Credits the video's hearts and pays with them; runs on after the panel has gone.</summary>
    public IEnumerator StartAfterVideo()
    {
        var heartsPrice = GetHeartPrice();
        Hearts.AddHearts(Hearts.HeartsForVideo);
        if (Hearts.Hearts < heartsPrice)
        {
            ShowCoinsOffer();
            StartCounting();
            yield break;
        }

        InfiniteResurreController.Instance.ReportHeartShow();
        FreeImg.IsActive = true;
        VideoImg.IsActive = false;
        if (energyOnVideo >= 1 && EnergyController.Instance is { Energy: 0 } energy) energy.AddEnergy(energyOnVideo);
        // Now: whatever happens to the panel, nobody goes on for nothing.
        Hearts.SpendHearts(heartsPrice, true);
        using var inputLock = InterfaceInput.Lock();
        OutDelay = HeartsDelay;
        ContinueRun(true, HeartsDelay);
        OutDelay = 0;
        yield return Wait.RealSeconds(HeartsDelay);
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

    // Three whole numbers for the three crowns; one mistake, and all of them are the standard ones.
    private static int[] ReadPrices(string key, int standard)
    {
        int[] prices = [standard, standard, standard];
        var read = TextList.Numbers<int>(GameUtils.GetRemoteParameter(key, ""));
        if (read.Length <= prices.Length && read.All(static price => price >= 0))
            foreach (var (i, price) in read.Index()) prices[i] = price!.Value;
        return prices;
    }

    private static int PriceAtCrown(int[] prices)
    {
        var crown = CurrentLevel.OrNone()?.CurrentStarID ?? 0;
        return prices[crown is >= 0 and < 3 ? crown : 0];
    }

    private int GetHeartPrice() => PriceAtCrown(heartPrices);

    private int GetCoinsPrice() => PriceAtCrown(coinsPrices);

    private void LoadRemoteSettings()
    {
        timerBound = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.RescueTimerBound, StandardTimerBound);
        if (timerBound <= 0) timerBound = StandardTimerBound;
        energyOnVideo = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.RescueAddEnergyOnVideo, 2);
        coinsPrices = ReadPrices("VZ_RescuePriceForGems", StandardCoinsPrice);
        heartPrices = ReadPrices("VZ_RescuePriceForHearts", 1);
    }

    private void Offer(RescueType type, SceneObject badge)
    {
        rescueType = type;
        badge.IsActive = true;
        if (type == RescueType.VIDEO) InfiniteResurreController.Instance.ReportNoHeartShow();
        else InfiniteResurreController.Instance.ReportHeartShow();
        if (!isReturnFromBG && (type == RescueType.VIDEO || HasEnergyForRun)) Report(EventsDataNames.Actions.InterfaceDisplay, PageOf(type));
    }

    private void ShowCoinsOffer()
    {
        rescueType = RescueType.COINS;
        coinsInstead.IsActive = false;
        gemsButton.Price = GetCoinsPrice();
        ContinueButtonContent.IsActive = false;
        GemsButtonContent.IsActive = true;
        if (!isReturnFromBG) EventsSender.ReviveInterfaceReport(CurrentLevel, EventsDataNames.Actions.InterfaceDisplay, PageOf(RescueType.COINS), false);
    }

    // The small buttons below the main one.
    private void RefreshButton()
    {
        var isLimited = Hearts is { IsHeartsMode: true, IsInfiniteMode: false }
            && !(NewbieGuideController.Instance.IsFreeReviveActive() && NewbieGuideController.Instance.IsFreePlayActive());
        var needsHearts = Hearts.Hearts == 0 && !HasLevelRescues;
        btnBuyHeart.IsActive = isLimited && needsHearts && LevelPassRewardController.Instance.PassRewardSwitch != 1;
        btnBuyEnery.IsActive = isLimited && !needsHearts && EnergyController.Instance is { Energy: 0 };
    }

    // Looked at before anything is paid.
    private bool CanContinue()
    {
        if (CurrentLevel.OrNone()?.SavePoints.OrNone()?.rescuePoint == null)
        {
            GameController.Instance.ChangeState(GameState.GAME_OVER);
            return false;
        }

        if (HasEnergyForRun) return true;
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
        if (CurrentLevel.OrNone() is { } level && level.SavePoints.OrNone() is { } points)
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

/// <summary>Where the rewards of a video set out and arrive.</summary>
public readonly record struct WatchVedioComplete(SceneObject? addiStartPos, SceneObject? addiEndPos, bool IsAddiReward, bool IsOpenAnim);
