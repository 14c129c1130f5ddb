namespace Segno.Game;

/// <summary>Raises a shield for the next run or takes it back. Players without a shield are offered a video if one is available.</summary>
public sealed partial class InstantRevivalUseButton : Component
{
    private const float VideoPollInterval = 1;
    private const int FallsBetweenTips = 3;

    private static readonly Vector3 consumeRestPosition = Vector3.Zero;
    private static readonly Vector3 consumeRisePosition = new(0, 130, 0);

    private WatchVideoBtn watchVideoButton = null!;
    private Text consumeText = null!;
    private float videoPollTimer;
    private bool isVideoMode;

    // Whether the player has no shield and no video is available.
    private bool isWaitingForVideo;
    private bool needsRefresh = true;

    [Authored] public SceneObject plusObject = null!;

    /// <summary>Shown while a shield is raised.</summary>
    [Authored] public SceneObject usedIndicator = null!;

    /// <summary>The animation of a change in the number of shields: a rising "-1" or a sinking "+1".</summary>
    [Authored] public AnimContainer consumeAnim = null!;

    private static InstantRevivalController Stock => InstantRevivalController.Instance;

    /// <summary>Explains the shield to new players about every third run, unless a shield is raised.</summary>
    internal static void RemindBeginner()
    {
        var runs = ActivityController.Instance.GetPlateNumber();
        var isDue = runs > 0 && runs < ActivityController.GamePlateNumber && runs % FallsBetweenTips == 0;
        if (isDue && LevelsController.INSTANCE.IsInTutorialMode && !InstantRevivalController.IsArmed) Explain(true);
    }

    public void Clicked()
    {
        // Do nothing during a run, because a window must not cover it. Another finger may have started the run.
        if (GameController.Instance.CurrentState == GameState.GAMEPLAY) return;
        if (isVideoMode)
        {
            Listen(watchVideoButton.OnVideoWatchSucces, OnVideoWatched);
            watchVideoButton.WatchVideo();
        }
        else if (Stock.UseInstantRevive())
        {
            usedIndicator.IsActive = Stock.IsUsedInstantRevive;
            PlayConsumeAnim(Stock.IsUsedInstantRevive);
            Explain(Stock.IsUsedInstantRevive);
        }
    }

    protected override void Awake()
    {
        watchVideoButton = SceneObject.Find<WatchVideoBtn>(includeInactive: true)!;
        consumeText = consumeAnim.SceneObject.Find<Text>(includeInactive: true)!;
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        Listen(Stock.OnInstantRevivalValueChangedEvent, _ =>
        {
            if (isWaitingForVideo) Refresh();
        });
    }

    protected override void OnEnable()
    {
        // Also refresh if a shield has saved the line since the last refresh.
        if (!needsRefresh && usedIndicator.IsActive == Stock.IsRaised) return;
        needsRefresh = false;
        Refresh();
    }

    protected override void Update()
    {
        if (!isWaitingForVideo || (videoPollTimer += Clock.FrameTime) < VideoPollInterval) return;
        videoPollTimer = 0;
        isVideoMode = watchVideoButton.VideoButtonIsAvailable;
        if (isVideoMode) SetVideoOfferVisible(true);
    }

    private static void Explain(bool isOn) =>
        BeforePlayButtonsController.Instance?.Explain(Translator.GetValidatedString("With the shield you survive your next fall."), isOn);

    private void Refresh()
    {
        usedIndicator.IsActive = Stock.IsRaised;
        isVideoMode = Stock.InstantRevivalCount <= 0 && !Stock.IsRaised && watchVideoButton.VideoButtonIsAvailable;
        SetVideoOfferVisible(isVideoMode);
        if (isVideoMode || Stock.InstantRevivalCount <= 0 && !Stock.IsRaised) return;
        isWaitingForVideo = plusObject.IsActive = false;
    }

    private void SetVideoOfferVisible(bool isShown)
    {
        watchVideoButton.SceneObject.IsActive = isShown;
        isWaitingForVideo = plusObject.IsActive = !isShown;
        videoPollTimer = VideoPollInterval;
    }

    // Raises a shield immediately. The video has already increased the number of shields.
    private void OnVideoWatched()
    {
        watchVideoButton.OnVideoWatchSucces -= OnVideoWatched;
        isVideoMode = false;
        watchVideoButton.SceneObject.IsActive = false;
        Stock.UseInstantRevive();
        usedIndicator.IsActive = Stock.IsUsedInstantRevive;
    }

    private void PlayConsumeAnim(bool used)
    {
        consumeText.Content = used ? "-1" : "+1";
        consumeAnim.StopAnim(true);
        var flight = consumeAnim.anims[0];
        (flight.startValue, flight.endValue) = used ? (consumeRestPosition, consumeRisePosition) : (consumeRisePosition, consumeRestPosition);
        consumeAnim.StartAnim();
    }

    private void OnGameStateChanged(GameState state, object[] args) => needsRefresh |= state is GameState.GAME_OVER or GameState.MENU;
}
