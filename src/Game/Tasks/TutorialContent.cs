namespace Segno.Game;

/// <summary>Tells a new player how to play.</summary>
public sealed partial class TutorialContent : UiAnimation
{
    protected override void OnStarted()
    {
        ShowTutorial();
        base.OnStarted();
    }

    public void ShowTutorial() => Show();

    [SceneCallable] public void ClickedOK() => HideTutorial();

    public void HideTutorial() => GameController.Instance.CloseState(GameState.TUTORIAL, true);
}
