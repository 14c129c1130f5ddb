/*
 * Builds the card with an empty title and stage, because the level is known only once the panel
 * shows; ShowLevel then fills both.
 */
namespace Segno.Game;

public sealed partial class NewLevelUnlockedPanel
{
    [Authored] private SceneObject stage = null!;

    [Template("Panel/NewLevelUnlockedPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<NewLevelUnlockedPanel>("NewLevelUnlockedPanel", GameState.LEVELUNLOCKED_PANEL);
        var card = new Card(panel, "New level");
        panel.stage = card.AddLevelStage();
        panel.LevelNameText = card.AddText("", Style.Heading, Style.Text);
        card.AddMain("Take me there", panel.NextLevelPressed);
        card.AddClose(panel.HomeButtonPressed);
        return panel.SceneObject;
    }

    private void ShowLevel(LevelBase level)
    {
        LevelNameText.Content = level.Title;
        Translator.ValidateText(LevelNameText);
        stage.ShowModel(level);
        // Make leaves this field unset, so the step is skipped unless something else assigns it.
        enableObjectOnLevel.OrNull()?.RefreshObjects(level);
    }
}
