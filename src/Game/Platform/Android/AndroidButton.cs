namespace Segno.Game;

/// <summary>What the pause button and the buttons of the exit dialog do.</summary>
public sealed class AndroidButton : Component
{
    [SceneCallable]
    public void SetPause()
    {
        if (GameController.Instance.CurrentState == GameState.GAMEPLAY) LevelsController.INSTANCE.OrNone()?.CurrentLevel.OrNone()?.PauseLevelIfStarted();
    }

    [SceneCallable] public void ExitPanelYes() => App.Quit();

    [SceneCallable] public void ExitPanelNo() => GameController.Instance.Back();
}
