/*
 * Builds the retry panel and leads both ways of paying for a run to the same end. OnClickRetry
 * calls Retry directly if there is energy; otherwise it starts the video, whose success signal
 * calls Retry. Retry raises retryEvent, which Build has wired to the RepeatLevelButton on the
 * panel's own object. OnEnable sets what depends on energy, so the look is renewed whenever the
 * panel is enabled.
 */
namespace Segno.Game;

/// <summary>Offers another run after a failed one. Without energy, this run costs a video.</summary>
public sealed partial class RetryPlayGamePanel : UiAnimation
{
    private const string Page = "RetryPlayGame";
    private const string PageWithoutEnergy = "RetryPlayGameGetEnery";

    [Authored] public Signal retryEvent { get; set; } = new();
    [Authored] public CurrentPercentProgress currentPercentProgress { get; set; } = null!;

    // `adsImage` and `buyBtn` are visible only if the run costs a video.
    [Authored] public SceneObject adsImage { get; set; } = null!;
    [Authored] public SceneObject buyBtn { get; set; } = null!;
    [Authored] public WatchVideoBtn watchVideo { get; set; } = null!;

    [Template("Panel/RettryPlayGamePanel")]
    internal static SceneObject Build()
    {
        var panel = UiKit.MakePanel<RetryPlayGamePanel>("RettryPlayGamePanel", GameState.RETTRY_PLAY_GAMEPANEL);
        var card = new Card(panel, "");
        card.Heading!.SceneObject.Add<LevelNameHolder>();
        card.AddLevelStage(360).ShowModel(LevelsButtonsController.FocusedLevel, "LuckyBoxPrefabs/Levels");
        panel.currentPercentProgress = RunSummary.Add(card.AddSpace(480), -70);
        panel.retryEvent.Wire(panel.SceneObject.Add<RepeatLevelButton>(), nameof(RepeatLevelButton.RepeatLevelWithoutSkinPicker));
        panel.watchVideo = panel.SceneObject.AddVideo(WatchVideoRewardType.RECHARGE_ENERGY);
        var retry = card.AddMain("Play again", panel.OnClickRetry, Icon.Video);
        // Found by its path inside the button. If the layout of the button changes and the path
        // finds nothing, OnEnable fails when it sets adsImage.
        panel.adsImage = retry.SceneObject.Child("Row/video")!;
        panel.buyBtn = card.AddQuiet("Get energy", panel.BuyEnergy, Icon.Cube).SceneObject;
        // OnEnable can open the event button, so it has to exist before the panel is enabled.
        panel.AddEventOffer(card);
        card.AddClose(panel.OnClickBack);
        return panel.SceneObject;
    }

    public void OnClickRetry()
    {
        // Energy is read anew at the click, so energy gained since the panel was enabled gives a
        // run without a video, even if the video icon still shows.
        Report(EventsDataNames.Actions.ContinueButtonClicked, EnergyController.HasEnergy ? Page : PageWithoutEnergy);
        if (EnergyController.HasEnergy) Retry();
        else watchVideo.WatchVideo();
    }

    public void OnClickBack()
    {
        GameController.Instance.Back();
        Report(EventsDataNames.Actions.InterfaceDisplay, EventsDataNames.Revive.EndingPanel);
    }

    /// <summary>
    /// Nothing is bought here; this only changes the game to the state for getting cubes.
    /// </summary>
    public void BuyEnergy() => GameController.Instance.ChangeState(GameState.GET_CUBES);

    public void OnVideoWatchSucces() => Retry();

    public void Retry()
    {
        // Empties the list before the run is repeated. showFragmentVideo makes no offer while the
        // list has entries.
        VideoAdManager.Instance.PendingInterstitials.Clear();
        retryEvent.Raise();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // The amount is bound only if it is above zero, so a run without diamonds plays no
        // animation.
        if (LevelsController.INSTANCE.getCurrentGetDiamonNum() is > 0 and var diamonds)
            RewardAnimController.Instance.ShowCoinsAnim(Transform.Position, diamonds);
        adsImage.IsActive = buyBtn.IsActive = !EnergyController.HasEnergy;
        if (EnergyController.HasEnergy) Report(EventsDataNames.Actions.InterfaceDisplay, Page);
        Listen(watchVideo.OnVideoWatchSucces, OnVideoWatchSucces);
        showFragmentVideo();
    }

    protected override void OnStarted()
    {
        currentPercentProgress.Refresh();
        CountersController.Instance?.ShowBG(true);
        EventsSender.Report(ReportedMoment.RetryOffered);
        base.OnStarted();
    }

    protected override void OnDestroyed()
    {
        // Undoes the ShowBG(true) of OnStarted; without it the background would stay on after the
        // panel is gone.
        CountersController.Instance?.ShowBG(false);
        base.OnDestroyed();
    }

    private static void Report(string action, string page) => EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel, action, page, false);
}
