namespace Segno.Game;

/// <summary>Starts the level that was just played over.</summary>
public sealed class RepeatLevelButton : Component
{
    /// <summary>Where the way into the run begins.</summary>
    [Authored] public GameState returnState = GameState.LEVEL_PICK;

    [SceneCallable]
    public void RepeatLevel()
    {
        if (LevelsController.INSTANCE.CurrentLevel.OrNone() is { } level) EndPanelNew.PlayAgain(level, returnState);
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
