/*
 * Builds the dialog for leaving the game: a card with a stay and a quit button, on a panel made
 * for the EXIT_GAME state.
 */
namespace Segno.Game;

/// <summary>Asks whether to leave the game.</summary>
internal static class ExitPanel
{
    private const float StageHeight = 600;

    [Template("Panel/ExitPanel")]
    private static SceneObject Make()
    {
        var answers = UiKit.MakePanel<AndroidButton>("ExitPanel", GameState.EXIT_GAME);
        var card = new Card(answers, "Leave Segno?");
        // Without a focused level the card gets no stage, only its title and buttons.
        if (LevelsButtonsController.FocusedLevel.OrNull() is { } level) card.AddLevelStage(StageHeight).ShowModel(level, "LuckyBoxPrefabs/Levels");
        card.AddMain("Stay", answers.ExitPanelNo).SceneObject.Add<BackButton>();
        card.AddQuiet("Quit", answers.ExitPanelYes);
        return answers.SceneObject;
    }
}
