namespace Segno.Game;

// Rewarded videos and their results.
public sealed partial class VideoAdManager
{
    /// <summary>The source of a video: the developers' own advertisements (`CROSSPROMO`), a network (`COMMERCIAL`), or either of them.</summary>
    public enum VideoType { ALL, CROSSPROMO, COMMERCIAL }

    /// <summary>Raised when a video of <see cref="StartRewardedVideo"/> was watched to its end.</summary>
    public Signal VideoSuccessEvent = new();

    /// <summary>
    /// Raised when a video of <see cref="StartRewardedVideo"/> was left early, or when there was none and the player does not try again.
    /// </summary>
    public Signal VideoFailEvent = new();

    /// <summary>Raised when there was no video; the caller may try again.</summary>
    public Signal VideoFailNoReturnEvent = new();

    // The upper limit for `CommercialVideoWaitTimeLimit`, in seconds.
    private const float MaxWait = 10;

    private readonly List<(GameState State, VideoType Type)> videoTypesPerState = [];
    private WatchVideoRewardType currentRewardType;
    private bool isVideoPlaying;

    /// <summary>The upper limit for the time that a button waits for a video, in seconds.</summary>
    public float CommercialVideoWaitTimeLimit { get; private set; } = 1.5f;

    /// <summary>Whether video buttons are disabled and look unavailable while no video is ready.</summary>
    public bool CanUseNotAvailableLabel { get; private set; }

    public bool IsVideoPlaying() => isVideoPlaying;

    public VideoType GetVideoTypeForState(GameState state) => videoTypesPerState.Find(entry => entry.State == state).Type;

    /// <summary>
    /// Starts a video. Returns whether the video has begun; always false on screens with the video type `CROSSPROMO`. If no video is ready, only the
    /// second attempt, for which `isTry` is 1, shows a message.
    /// </summary>
    public bool StartRewardedVideo(WatchVideoRewardType rewardType, int isTry)
    {
        var isSecondTry = isTry == 1;
        if (GameUtils.IsInternetReachable)
        {
            currentRewardType = rewardType;
            var hasBegun = BeginRewardedVideo();
            var type = GetVideoTypeForState(GameController.Instance.CurrentState);
            if (hasBegun && type != VideoType.CROSSPROMO) return true;
            if (isSecondTry && IsRewardVideoAvailable() && type != VideoType.COMMERCIAL)
            {
                ShowCrossPromoVideo();
                return false;
            }
        }

        FailRewardedVideo(isSecondTry);
        return false;
    }

    private void ReadVideoSettings()
    {
        var wait = GameUtils.GetRemoteParameter(GameUtils.AdKeys.CommercialVideoWaitTimeLimit, CommercialVideoWaitTimeLimit);
        CommercialVideoWaitTimeLimit = Math.Min(wait, MaxWait);
        CanUseNotAvailableLabel = GameUtils.GetRemoteParameter(GameUtils.AdKeys.VideoButtonsCanUseNotAvailableLabel, false);
        foreach (var entry in GameUtils.GetRemoteParameter(GameUtils.AdKeys.VideoTypePerState, "").Split(';'))
        {
            if (entry.Split(':', StringSplitOptions.TrimEntries) is not [var state, var name]) continue;
            var type = name.ToUpperInvariant() switch { "CP" => nameof(VideoType.CROSSPROMO), "COM" => nameof(VideoType.COMMERCIAL), _ => name };
            if (Enum.IsDefined(typeof(GameState), state) && Enum.IsDefined(typeof(VideoType), type))
                videoTypesPerState.Add((Enum.Parse<GameState>(state), Enum.Parse<VideoType>(type)));
            else
                Log.Error("Execption on parse VideoTypeParams: " + entry);
        }
    }

    private bool BeginRewardedVideo()
    {
        isVideoPlaying = true;
        FetchLevel();
        if (!IsRewardVideoAvailable()) return false;
        ForgetResults();
        Nativeutil.VideoWatchWithSuccessEvent += OnRewardedVideoSucceeded;
        Nativeutil.FailWhileWathchingVideoEvent += OnRewardedVideoFailed;
        Nativeutil.CancelledWhileWathchingVideoEvent += OnRewardedVideoCancelled;
        AdsPlaybackController.Instance.ShowAd(AdsPlaybackController.AdTypeRewardedVideo);
        return true;
    }

    // For some videos that open a level, starts to download the level now, so that the player waits less for it.
    private void FetchLevel()
    {
        if (currentRewardType is WatchVideoRewardType.UNLOCK_LEVEL or WatchVideoRewardType.UNLOCK_LEVEL_SCOREMODE)
            VZ_AssetBundleController.DownloadODR(false, "");
    }

    private void ShowCrossPromoVideo()
    {
        isVideoPlaying = true;
        Report(EventsDataNames.Actions.AdAvailable, currentRewardType, "crosspromo");
        FetchLevel();
        Advertisements.Instance.ShowRewardedVideo(completed =>
        {
            if (completed) OnCrossPromoVideoSucceeded();
            else FailRewardedVideo(showMessage: true);
        });
    }

    private void OnCrossPromoVideoSucceeded()
    {
        Report(EventsDataNames.Actions.SuccessToShowAd, currentRewardType, "crosspromo");
        Report(EventsDataNames.Actions.AdRequest, currentRewardType, "crosspromo");
        OnRewardedVideoSucceeded(0);
    }

    private void OnRewardedVideoSucceeded(int channel)
    {
        if (channel != 0) Report(EventsDataNames.Actions.SuccessToShowAd, currentRewardType, GameUtils.VideoPlacements.Coins, channel: channel);
        EventsSender.Report(ReportedMoment.VideoWatched);
        var isAwaited = isVideoPlaying;
        EndVideo();
        AdCallbackStack.Clear();
        if (!isAwaited) return;
        RemoveScheduledVideo(GameController.Instance.CurrentState, LevelsButtonsController.FocusedLevel);
        VideoSuccessEvent.Raise();
    }

    private void OnRewardedVideoFailed() => FailRewardedVideo(showMessage: true);

    private void OnRewardedVideoCancelled()
    {
        EndVideo();
        VideoFailEvent.Raise();
    }

    private void FailRewardedVideo(bool showMessage)
    {
        EndVideo();
        if (showMessage) ShowVideoNotAvailableMessage(VideoFailEvent.Raise);
        else VideoFailNoReturnEvent.Raise();
    }

    private void EndVideo()
    {
        currentRewardType = WatchVideoRewardType.LENGTH;
        isVideoPlaying = false;
        ForgetResults();
    }

    private void ForgetResults()
    {
        Nativeutil.VideoWatchWithSuccessEvent -= OnRewardedVideoSucceeded;
        Nativeutil.FailWhileWathchingVideoEvent -= OnRewardedVideoFailed;
        Nativeutil.CancelledWhileWathchingVideoEvent -= OnRewardedVideoCancelled;
    }
}
