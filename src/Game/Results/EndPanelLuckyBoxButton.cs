namespace Segno.Game;

/// <summary>A lucky box on the result, for a video. It waits until there is one.</summary>
public sealed class EndPanelLuckyBoxButton : Component
{
    [Authored] public Signal OnLuckyBoxWatchVideo = new();
    [Authored] public string emptyBoxTextKey = "EmptyLuckyBox";
    [Authored] public SceneObject face = null!;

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

    protected override void OnEnable() =>
        face.IsActive = NewGameController.Instance.CanShowRewardVideoLuckyBox && VideoAdManager.Instance.IsRewardVideoAvailable();

    internal static SceneObject Make()
    {
        var root = SceneObject.Rect("LuckyBox");
        var video = root.Add<WatchVideoBtn>(static made => made.RewardType = WatchVideoRewardType.ENDPANEL_LUCKYBOX);
        root.Add<EndPanelLuckyBoxButton>(box =>
        {
            box.face = root.AddIconButton(Icon.Box, box.OnButtonClick, size: Style.ButtonHeight).SceneObject;
            box.face.AddPill("Badge", 56, 56, Style.Ink).At(UiKit.TopRight).SceneObject.AddIcon(Icon.Video, 32);
            box.OnLuckyBoxWatchVideo += video.WatchVideo;
        });
        return root;
    }
}
