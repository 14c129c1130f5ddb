namespace Segno.Game;

/// <summary>
/// A button on the result screen that opens a lucky box after a video. If the game started without videos, the button can open the page of the lucky box.
/// </summary>
public sealed class EndPanelLuckyBoxButton : Component
{
    [Authored] public Signal OnLuckyBoxWatchVideo = new();
    [Authored] public string emptyBoxTextKey = "EmptyLuckyBox";
    [Authored] public SceneObject face = null!;

    /// <summary>A badge that shows that the player gets the box for watching a video.</summary>
    [Authored] public SceneObject videoBadge = null!;

    public void OnButtonClick()
    {
        if (VideoAdManager.Instance.RewardVideoReadyAtStart)
        {
            OnLuckyBoxWatchVideo.Raise();
            return;
        }

        if (LuckyBoxController.Instance.CanOpenLuckyBox) GameController.Instance.ChangeState(GameState.LUCKY_BOX);
        else MessageBox.Instance.Show(Translator.GetString(emptyBoxTextKey), static () => { });
        LuckyBoxButton.Report();
    }

    protected override void OnEnable()
    {
        var videos = VideoAdManager.Instance;
        videoBadge.IsActive = videos.RewardVideoReadyAtStart;
        face.IsActive = NewGameController.Instance.CanShowRewardVideoLuckyBox && (!videos.RewardVideoReadyAtStart || videos.IsRewardVideoAvailable());
    }

    internal static SceneObject Make()
    {
        var root = SceneObject.Rect("LuckyBox");
        var video = root.Add<WatchVideoBtn>(static made => made.RewardType = WatchVideoRewardType.ENDPANEL_LUCKYBOX);
        root.Add<EndPanelLuckyBoxButton>(box =>
        {
            box.face = root.AddIconButton(Icon.Box, box.OnButtonClick, size: Style.ButtonHeight, color: PanelShade.SheetColor).SceneObject;
            box.videoBadge = box.face.AddPill("Badge", 56, 56, Style.Ink).At(UiKit.TopRight).SceneObject;
            box.videoBadge.AddIcon(Icon.Video, 32);
            box.OnLuckyBoxWatchVideo += video.WatchVideo;
        });
        return root;
    }
}
