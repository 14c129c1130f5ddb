namespace Segno.Game;

// Parts of the panel.
public sealed partial class NewLevelPromptPanel
{
    [Template("Panel/NewLevelPromptPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<NewLevelPromptPanel>("NewLevelPromptPanel", GameState.NEWLEVELPROMPT_PANEL);
        var card = new Card(panel, "New level");
        var stage = card.AddLevelStage();
        if (Controller.Instance != null && LevelsController.INSTANCE.Level(NewLevel).OrNone() is { } level)
        {
            stage.ShowModel(level);
            card.AddText(level.Title, Style.Heading, Style.Text);
        }

        // It pays nothing by itself: the panel opens the level.
        panel.WatchVideoBtn = panel.SceneObject.AddVideo(WatchVideoRewardType.TRY_PLAY_TEMP_UNLOCK);
        panel.WatchVideoBtn.OnVideoWatchSucces += panel.VideoWatchSuccess;
        card.AddMain("Try it", panel.OnClick, Icon.Video);
        card.AddClose(panel.OnClose);
        return panel.SceneObject;
    }
}
