/*
 * Builds the prompt's card and connects its buttons and the video to the handlers of the panel.
 */
namespace Segno.Game;

public sealed partial class NewLevelPromptPanel
{
    [Template("Panel/NewLevelPromptPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<NewLevelPromptPanel>("NewLevelPromptPanel", GameState.NEWLEVELPROMPT_PANEL);
        var card = new Card(panel, "New level");
        var stage = card.AddLevelStage();
        // The controller is tested first because NewLevel reads it unchecked. If it or the level
        // is missing, the card still opens, with an empty stage and no title.
        if (Controller.Instance != null && LevelsController.INSTANCE.Level(NewLevel).OrNull() is { } level)
        {
            stage.ShowModel(level);
            card.AddText(level.Title, Style.Heading, Style.Text);
        }

        // The video itself pays no reward: the panel unlocks the level afterwards.
        panel.WatchVideoBtn = panel.SceneObject.AddVideo(WatchVideoRewardType.TRY_PLAY_TEMP_UNLOCK);
        // This is the link from a watched video to the unlock; the main button only starts the
        // video.
        panel.WatchVideoBtn.OnVideoWatchSucces += panel.VideoWatchSuccess;
        card.AddMain("Try it once", panel.OnClick, Icon.Video);
        card.AddClose(panel.OnClose);
        return panel.SceneObject;
    }
}
