namespace Segno.Game;

/// <summary>Shows the current level again, so that the player can start another run.</summary>
public sealed class RepeatLevelButton : Component
{
    /// <summary>The game state that opens together with the level.</summary>
    [Authored] public GameState returnState = GameState.LEVEL_PICK;

    [SceneCallable]
    public void RepeatLevel()
    {
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is { } level) EndPanelNew.PlayAgain(level, returnState);
        EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel,
            EventsDataNames.Actions.ContinueButtonClicked, EventsDataNames.Revive.EndingPanel, false);
    }

    [SceneCallable]
    public void RepeatLevelWithoutSkinPicker()
    {
        RepeatLevel();
        SpecialGemsHelper.Instance?.OpenAllSpecialGems();
    }
}
