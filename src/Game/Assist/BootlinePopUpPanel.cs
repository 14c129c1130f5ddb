using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>After some falls in a level the result offers the path to tap along, with hearts, for a video or for coins. Then the level begins anew.</summary>
public sealed partial class BootlinePopUpPanel : UiAnimation
{
    private const string Page = EventsDataNames.Revive.BootlinePopUpPanel;

    private GetRescueWindow? window;

    // One answer for each request.
    private bool isAwaited;

    [Authored] public WatchVideoBtn WatchBtn { get; set; } = null!;

    /// <summary>The hearts that come with the path.</summary>
    [Authored] public Text txt_content_1 { get; set; } = null!;
    [Authored] public SceneObject AdIcon { get; set; } = null!;
    [Authored] private SceneObject coinIcon = null!;

    private static LevelStartHintRescueModel Model => LevelStartHintRescueModel.Instance;

    private static VideoAdManager Ads => VideoAdManager.Instance;

    private static bool IsAdReady => Model.IsHintWithoutVideo
        ? Ads.InterstitialReadyAtStart && Ads.IsInterstitialAvailable()
        : Ads.RewardVideoReadyAtStart && Ads.IsRewardVideoAvailable();

    /// <summary>Calls with the screen that the offer was made on, if it was made.</summary>
    public static void CheckGameStateEvent(Action<GameState> callback)
    {
        if (Model.PendingState != GameState.NONE) callback(Model.PendingState);
    }

    public void OnClick()
    {
        Report(EventsDataNames.Actions.ContinueButtonClicked);
        isAwaited = true;
        if (!IsAdReady) OpenWindow();
        else if (Model.IsHintWithoutVideo) Ads.TryShowInterstitialFor(AdsType.HintEndPaneldAdsInterstice, 27, 0);
        else WatchBtn.WatchVideo();
    }

    /// <summary>Sells it for coins.</summary>
    public void OpenWindow()
    {
        CloseWindow();
        window = OnLevelStartSelect.MakeOffer<GetRescueWindow>(
            "Show the way?", Icon.Path, "Marks on the path show where to tap, until you leave this level.", static sale => sale.isEndPanel = true);
        window.SceneObject.SetParent(SceneObject, keepWorldPose: false);
    }

    public void CloseWindow() => window.OrNone()?.OnClickNo();

    /// <summary>The result stays as it is without the offer.</summary>
    public void OnClose()
    {
        CheckGameStateEvent(OnBack);
        Hide();
    }

    public void VideoWatchSuccess() => GoOn();

    protected override void OnCreated()
    {
        Listen(EndPanelController.Instance.resultPageReadyChanged, OfferIfDue);
        base.OnCreated();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Listen(CoinsController.Instance.CoinsCounterChange, OnCoinsSpent);
        Listen(Ads.AdsResultAction, OnAdResult);
        Listen(WatchBtn.OnVideoWatchSucces, VideoWatchSuccess);
    }

    private static void Report(string action) => EventsSender.ReviveInterfaceReport(LevelsController.INSTANCE.CurrentLevel, action, Page, false);

    // Only beside the ways on, not over the coins before them.
    private void OfferIfDue(bool isReady)
    {
        // A result that is closed still hears of the one in its place.
        if (!isReady || SceneObject.FindAbove<EndPanelNew>() is not { Centre_Back.IsActive: true } result) return;
        if (LevelsController.INSTANCE.CurrentLevel.OrNone()?.PercentInfo is not { ActualPercent: < 100 } || !Model.DeferStateForHintOffer(GameState.GAME_OVER))
            return;
        AdIcon.IsActive = IsAdReady;
        coinIcon.IsActive = !IsAdReady;
        txt_content_1.Content = $"x{Model.EndHintHearts}";
        Show();
        CheckGameStateEvent(OnPlayLevelDiamonAnim);
        // The strip gives its place.
        result.endpanelPackages.SceneObject.IsActive = false;
        Report(EventsDataNames.Actions.InterfaceDisplay);
    }

    private void OnPlayLevelDiamonAnim(GameState origin)
    {
        if (origin == GameState.GAME_OVER && LevelsController.INSTANCE.getCurrentGetDiamonNum() is > 0 and var diamonds)
            RewardAnimController.Instance.ShowCoinsAnim(Transform.Position, diamonds);
    }

    private void OnBack(GameState origin)
    {
        if (origin == GameState.RESCUE) GameController.Instance.ChangeState(GameState.RESCUE);
        Report(EventsDataNames.Actions.CloseClicked);
    }

    private void OnCoinsSpent(ConsumeSources source, int left)
    {
        if (source == ConsumeSources.EndOpenHintPath) GoOn();
    }

    private void OnAdResult(AdsType type, bool isShown)
    {
        if (type == AdsType.HintEndPaneldAdsInterstice && Model.IsHintWithoutVideo) GoOn();
    }

    // The path has been granted by now.
    private void GoOn()
    {
        if (!isAwaited) return;
        isAwaited = false;
        CheckGameStateEvent(BootLinePopUpCallBack);
    }

    private void BootLinePopUpCallBack(GameState origin)
    {
        if (origin == GameState.RESCUE)
        {
            SavePointsController.instances?.StartFromLastCheckpoint(0.5f);
            return;
        }

        OnClose();
        if (LevelsController.INSTANCE.CurrentLevel.OrNone() is { } level) EndPanelNew.PlayAgain(level);
    }
}
