/*
 * Counts watched videos towards the task and pays their rewards. `Make` connects the video's
 * success signal to `WatchVideoSucceed`, which updates the shared `InfiniteResurreController` and
 * then lets `progress` claim the final reward or redraw. The settings must be loaded in
 * `OnCreated` before `OnStarted` builds texts from them.
 */
namespace Segno.Game;

/// <summary>The page of the event in which the player watches videos to get free revives.</summary>
public sealed class InfiniteResurrePanel : UiAnimation
{
    private const float CloseDelay = 2;

    private InfiniteResurreProgress progress = null!;
    private Text describecentext = null!;
    private SceneObject backbutton = null!;

    /// <summary>Raised when the progress on the page may have changed.</summary>
    public static Signal OnRefreshProcessComplete = new();

    private static InfiniteResurreController Activity => InfiniteResurreController.Instance;

    [SceneCallable]
    public void Close()
    {
        Activity.ReportPanelClose();
        GameController.Instance.Back();
    }

    [SceneCallable] public void ClickAdButton() => Activity.ReportPanelAdClick();

    public void WatchVideoSucceed()
    {
        // Count first, because the steps below read the new number: with 6 of 7 watched, this
        // makes 7, and `ClaimOrRefresh` then pays the final reward and sets the count to 0.
        Activity.AddPlayedNumber(1);
        // `ClaimOrRefresh` does not redraw when it claims, so this call is what shows 7/7 after
        // the last video.
        progress.RefreshProgress();
        Activity.ReportPanelVideoWatched();
        // Without positions no hearts fly, whatever `animate` says; this only pays.
        Activity.GiveVideoReward(null, null, give: true, animate: true);
        progress.ClaimOrRefresh();
        OnRefreshProcessComplete.Raise();
    }

    protected override void OnCreated()
    {
        Activity.LoadConfig();
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        describecentext.Content = Translator.GetCounted("revive event rules1", Activity.TaskNumber, Activity.EndAmount);
        // Needs the loaded settings too: it places one mark per video, spaced by `TaskNumber`, and
        // does so only once.
        progress.SetCentext();
        backbutton.IsActive = false;
        After(CloseDelay, SetBackButton);
        Activity.ReportPanelShow();
        // Give the reward of a complete task before a new day resets the count.
        progress.ClaimOrRefresh();
        progress.InitTimeData();
        OnRefreshProcessComplete.Raise();
        base.OnStarted();
    }

    private void SetBackButton() => backbutton.IsActive = true;

    [Template("Panel/InfiniteResurrePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<InfiniteResurrePanel>("InfiniteResurrePanel", GameState.INFINITERESURRE_PANEL);
        var card = new Card(panel, "Infinite Hearts");
        card.AddModel(Icon.Infinity);
        panel.describecentext = card.AddText("");
        panel.progress = InfiniteResurreProgress.Add(card.Column, Card.Inner);
        var video = panel.SceneObject.AddVideo(WatchVideoRewardType.INFINTERESURRE_BUTTON);
        video.OnVideoWatchSucces += panel.WatchVideoSucceed;
        // `ClickAdButton` only reports the click; the second handler starts the video.
        card.AddMain("Watch a video", panel.ClickAdButton, Icon.Video).Clicked += video.WatchVideo;
        panel.backbutton = card.AddClose(panel.Close).SceneObject;
        // The back key works immediately; only the close button appears later.
        panel.SceneObject.Add<BackButtonNewEnable>(key => key.backEvent += panel.Close);
        return panel.SceneObject;
    }
}
