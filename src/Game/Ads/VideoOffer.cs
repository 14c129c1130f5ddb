namespace Segno.Game;

/// <summary>Lets a card give more of what the player is short of.</summary>
public static class VideoOffer
{
    private const float ButtonInner = 560;

    /// <summary>The filled button is a video that pays, with a time to wait for after each. A game without videos only takes notice.</summary>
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

    /// <summary>A video for buttons that have more to do: it stands apart from them, since it would switch them off while there is none.</summary>
    public static WatchVideoBtn AddVideo(this SceneObject parent, WatchVideoRewardType reward) =>
        parent.AddNode("Video").Add<WatchVideoBtn>(video => video.RewardType = reward);

    /// <summary>Shows a way that costs a video while there is one, and between two videos the time.</summary>
    public static void ShowWay(SceneObject way, Countdown nextVideo)
    {
        way.IsActive = VideoAdManager.Instance.IsRewardVideoAvailable();
        var wait = Math.Ceiling(Advertisements.Instance.SecondsToVideo);
        nextVideo.SceneObject.IsActive = !way.IsActive && wait > 0;
        if (nextVideo.SceneObject.IsActive) nextVideo.End = GameUtils.GetServerTime().AddSeconds(wait);
    }

    /// <summary>Lets a filled button, 640 wide and with a text, play a video that pays. Between two videos it tells the time.</summary>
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
