namespace Segno.Game;

/// <summary>Shows its object when the level `LevelName` is loaded for a run. Hides it in the menu and on the page of tasks.</summary>
[ForLevels]
public sealed class LevelUI : Component
{
    [Authored] public LevelInAppName LevelName;

    protected override void Start()
    {
        Listen(LevelsController.FocusLoaded, OnEventLevelLoaded);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        SceneObject.IsActive = false;
    }

    private void OnEventLevelLoaded(LevelBase level) => SceneObject.IsActive = level.LevelInAppName == LevelName;

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state is GameState.SCORE_PANEL or GameState.MENU) SceneObject.IsActive = false;
    }
}
