namespace Segno.Game;

/// <summary>Offers a trial of the drops event's song, which the player can start after watching a video.</summary>
public sealed class OpenSplashActivity : UiAnimation
{
    public void VedioSucessEvent()
    {
        PopupWindowController.PopOpenPopup();
        GameController.Instance.CloseState(GameState.OPEN_SPLASH_ACTIVITY, true);
        MainPanel.Instance?.ShowLevel(DropsWaterGameController.Instance.needUnLockNeme, false);
        LevelsButtonsController.Instance?.UnlockLevelTemoporarly();
    }

    public void Close()
    {
        PopupWindowController.PopOpenPopup();
        GameController.Instance.Back();
    }

    [Template("Panel/OpenSplashActivityPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<OpenSplashActivity>("OpenSplashActivityPanel", GameState.OPEN_SPLASH_ACTIVITY);
        var card = new Card(panel, "Drops");
        if (LevelsController.INSTANCE.Level(DropsWaterGameController.Instance.needUnLockNeme).OrNull() is { } level)
        {
            card.AddLevelStage().ShowModel(level, "LuckyBoxPrefabs/Levels");
            card.AddText(level.Title, Style.Heading, Style.Text);
        }

        card.AddText("Drops from the courses fill a bar, and a full bar brings you this song.");
        // This button gives no reward of its own: after the video, the panel opens the level.
        var video = panel.SceneObject.AddVideo(WatchVideoRewardType.TRY_PLAY_TEMP_UNLOCK);
        video.OnVideoWatchSucces += panel.VedioSucessEvent;
        card.AddMain("Try it", video.WatchVideo, Icon.Video);
        card.AddClose(panel.Close);
        return panel.SceneObject;
    }
}
