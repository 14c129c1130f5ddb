namespace Segno.Game;

// The messages that appear when no video is ready, and `PlayRewardedVideo`, which reports only to the callbacks that were added here.
public sealed partial class VideoAdManager
{
    private const string NoVideo = "Video not available";
    private const string NoConnection = "Please check your internet connection and try again.";

    private Action<string>? shownHandlers;
    private Action<int>? watchedHandlers;
    private Action? leftHandlers;
    private Action? unavailableHandlers;

    public void ShowNoConnectionMessage(Action onOk) => MessageBox.Instance.Show(Translator.GetString(NoConnection), onOk);

    /// <summary>Adds a callback for the beginning of a video of <see cref="PlayRewardedVideo"/>. The callback always receives the text "AdMob".</summary>
    public void AddStringResultHandler(Action<string> handler) => shownHandlers += handler;

    /// <summary>Adds a callback that receives 1 when a video of <see cref="PlayRewardedVideo"/> was watched. Other videos do not call it.</summary>
    public void AddIntResultHandler(Action<int> handler) => watchedHandlers += handler;

    /// <summary>Adds a callback for a video of <see cref="PlayRewardedVideo"/> that the player has left early. Other videos do not call it.</summary>
    public void AddActionHandler(Action handler) => leftHandlers += handler;

    public void AddVideoUnavailableHandler(Action handler) => unavailableHandlers += handler;

    /// <summary>Plays a video and reports only to the added callbacks. Both numbers are ignored.</summary>
    public void PlayRewardedVideo(int purpose, int placement)
    {
        if (!IsRewardVideoAvailable())
        {
            unavailableHandlers?.Invoke();
            return;
        }

        isVideoPlaying = true;
        Advertisements.Instance.ShowRewardedVideo(completed =>
        {
            isVideoPlaying = false;
            if (completed) watchedHandlers?.Invoke(1);
            else leftHandlers?.Invoke();
        });
        shownHandlers?.Invoke("AdMob");
    }

    private static void ReportNoVideo(string action) =>
        EventsSender.AdReport(level: null, "1", action, "0", WatchVideoRewardType.GET_FREE_COINS, 0, 1, false);

    private void ShowVideoNotAvailableMessage(Action onOk)
    {
        if (!GameUtils.IsInternetReachable)
        {
            MessageBox.Instance.Show($"{Translator.GetString(NoVideo)}\n{Translator.GetString(NoConnection)}", onOk);
            return;
        }

        MessageBox.Instance.Show(Translator.GetString(NoVideo), OnVideoNotAvailableRetry, OnVideoNotAvailableClose,
            yesText: Translator.GetString("Retry"), isShowCloseIcon: true, isShowNo: false);
        ReportNoVideo(EventsDataNames.Actions.DontDisplayShowWatchVideo);
    }

    private void OnVideoNotAvailableRetry()
    {
        VideoFailNoReturnEvent.Raise();
        AdCallbackStack.InvokeTop();
        ReportNoVideo(EventsDataNames.Actions.DontDisplayShowWatchVideoRetry);
    }

    private void OnVideoNotAvailableClose()
    {
        AdCallbackStack.Clear();
        VideoFailEvent.Raise();
    }
}
