using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Offers the hint path and some hearts on the result screen after several failures in a level.</summary>
public sealed partial class BootlinePopUpPanel : UiAnimation
{
    private const string Page = EventsDataNames.Revive.BootlinePopUpPanel;

    private GetRescueWindow? window;

    // Whether the player has started to pay for the offer. Prevents that one payment continues the game twice.
    private bool isAwaited;

    [Authored] public WatchVideoBtn WatchBtn { get; set; } = null!;

    /// <summary>The text with the number of hearts that come with the path.</summary>
    [Authored] public Text txt_content_1 { get; set; } = null!;
    [Authored] public SceneObject AdIcon { get; set; } = null!;
    [Authored] private SceneObject coinIcon = null!;

    private static LevelStartHintRescueModel Model => LevelStartHintRescueModel.Instance;

    private static VideoAdManager Ads => VideoAdManager.Instance;

    private static bool IsAdReady => Model.IsHintWithoutVideo
        ? Ads.InterstitialReadyAtStart && Ads.IsInterstitialAvailable()
        : Ads.RewardVideoReadyAtStart && Ads.IsRewardVideoAvailable();

    /// <summary>Calls `callback` with <see cref="LevelStartHintRescueModel.PendingState"/>. Does nothing if that is `NONE`.</summary>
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

    /// <summary>Opens the card that sells marks on the path for coins. The marks show where to tap.</summary>
    public void OpenWindow()
    {
        CloseWindow();
        window = OnLevelStartSelect.MakeOffer<GetRescueWindow>(
            "Show the way?", Icon.Path, "Marks on the path show where to tap, until you leave this level.", static sale => sale.isEndPanel = true);
        // The window must cover the whole screen, not only the sheet of the result.
        window.SceneObject.SetParent(SceneObject.FindAbove<RunSheet>()?.SceneObject.Parent.OrNull() ?? SceneObject, keepWorldPose: false);
    }

    public void CloseWindow() => window.OrNull()?.OnClickNo();

    /// <summary>Closes the offer and shows the other offers again. If the revive screen is still to follow, opens that screen.</summary>
    public void OnClose()
    {
        CheckGameStateEvent(OnBack);
        Hide();
        if (SceneObject.FindAbove<EndPanelNew>() is { } result) result.endpanelPackages.SceneObject.IsActive = true;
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

    private void OfferIfDue(bool isReady)
    {
        // Wait until the result shows the buttons that continue. Before that, it shows the coins of the run.
        if (!isReady || SceneObject.FindAbove<EndPanelNew>() is not { Centre_Back.IsActive: true } result) return;
        if (LevelsController.INSTANCE.CurrentLevel.OrNull()?.PercentInfo is not { ActualPercent: < 100 } || !Model.DeferStateForHintOffer(GameState.GAME_OVER))
            return;
        AdIcon.IsActive = IsAdReady;
        coinIcon.IsActive = !IsAdReady;
        txt_content_1.Content = $"x{Model.EndHintHearts}";
        Show();
        CheckGameStateEvent(OnPlayLevelDiamonAnim);
        // This offer replaces the row with the other offers.
        result.endpanelPackages.SceneObject.IsActive = false;
        Report(EventsDataNames.Actions.InterfaceDisplay);
    }

    private void OnPlayLevelDiamonAnim(GameState origin)
    {
        if (origin == GameState.GAME_OVER && LevelsController.INSTANCE.getCurrentGetDiamonNum() is > 0 and var diamonds)
            RewardAnimController.Instance.ShowCoinsAnim(Transform.Position, diamonds);
    }

    // Opens the revive screen if that screen follows the offer. Otherwise, the result stays open.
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

    // Continues after the payment. The hint path has already been granted at this point.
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
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is { } level) EndPanelNew.PlayAgain(level);
    }
}
