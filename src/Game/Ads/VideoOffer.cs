namespace Segno.Game;

/// <summary>Adds rewarded videos to screens.</summary>
public static class VideoOffer
{
    private const float ButtonInner = 560;

    /// <summary>
    /// Adds a button that plays a rewarded video, with the time until the next one. In a game without videos, the card gets an OK button instead.
    /// </summary>
    public static void AddVideoOrOk(this Card card, WatchVideoRewardType reward, Icon icon)
    {
        if (!VideoAdManager.Instance.RewardVideoReadyAtStart)
        {
            card.AddOk();
            return;
        }

        card.AddMain("Watch a video", static () => { }, Icon.Video).MakeVideo(reward, icon);
        card.AddClose();
    }

    /// <summary>
    /// Adds a rewarded video that other buttons start. The component gets its own object. Otherwise, it could disable the first button on or below its object
    /// while there is no video.
    /// </summary>
    public static WatchVideoBtn AddVideo(this SceneObject parent, WatchVideoRewardType reward) =>
        parent.AddNode("Video").Add<WatchVideoBtn>(video => video.RewardType = reward);

    /// <summary>Shows the button of a video if a video is available now. Otherwise, shows the time until the next video, if it is known.</summary>
    public static void ShowWay(SceneObject way, Countdown nextVideo)
    {
        way.IsActive = VideoAdManager.Instance.IsRewardVideoAvailable();
        var wait = Math.Ceiling(Advertisements.Instance.SecondsToVideo);
        nextVideo.SceneObject.IsActive = !way.IsActive && wait > 0;
        if (nextVideo.SceneObject.IsActive) nextVideo.End = GameUtils.GetServerTime().AddSeconds(wait);
    }

    /// <summary>Makes a button play a rewarded video. Between two videos, the button can show the remaining time.</summary>
    public static WatchVideoBtn MakeVideo(this Button button, WatchVideoRewardType reward, Icon icon)
    {
        var offer = button.SceneObject.Child("Row")!;
        offer.Find<Text>()!.Within(ButtonInner - 260);
        var amount = offer.AddAmount(icon);
        var wait = button.SceneObject.AddCountdown(default, "Next video in {0}");
        wait.Label.Within(ButtonInner - 60);
        return button.SceneObject.Add<WatchVideoBtn>(made =>
        {
            made.RewardType = reward;
            made.rechargeCoins = VideoRewards.StoreCoins;
            made.RewardTexts = [amount];
            made.AvailablePanel = offer.Add<CanvasGroup>();
            made.NotAvailablePanel = wait.SceneObject.Add<CanvasGroup>();
            made.NextVideo = wait;
            made.Face = button.SceneObject.Get<Graphic>();
            button.Clicked += made.WatchVideo;
        });
    }
}
