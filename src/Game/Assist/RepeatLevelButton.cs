namespace Segno.Game;

/// <summary>Starts the last played level again.</summary>
public sealed class RepeatLevelButton : Component
{
    /// <summary>The state from which the new run starts.</summary>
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
