namespace Segno.Game;

/// <summary>Offers to try the song of the dropping water, for a video.</summary>
public sealed class OpenSplashActivity : UiAnimation
{
    public void VedioSucessEvent()
    {
        PopupWindowController.PopOpenPopup();
        GameController.Instance.CloseState(GameState.NONE, true);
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
        var card = new Card(panel, "New level");
        if (LevelsController.INSTANCE.Level(DropsWaterGameController.Instance.needUnLockNeme).OrNone() is { } level)
        {
            card.AddLevelStage().ShowModel(level, "LuckyBoxPrefabs/Levels");
            card.AddText(level.Title, Style.Heading, Style.Text);
        }

        card.AddText("Drops from the courses fill a bar, and a full bar brings you this song.");
        // It pays nothing by itself: the panel opens the level.
        var video = panel.SceneObject.AddVideo(WatchVideoRewardType.TRY_PLAY_TEMP_UNLOCK);
        video.OnVideoWatchSucces += panel.VedioSucessEvent;
        card.AddMain("Try it", video.WatchVideo, Icon.Video);
        card.AddClose(panel.Close);
        return panel.SceneObject;
    }
}
