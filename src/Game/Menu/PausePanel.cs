namespace Segno.Game;

/// <summary>Counts down on the pause screen before the run goes on.</summary>
public sealed class PausePanel : Component
{
    [Authored] public CanvasGroup PopUp = null!;
    [Authored] public CanvasGroup? Timer;
    [Authored] public Image? Clock;
    [Authored] public Button? BackButton;

    public void LaunchTimer(float seconds) => throw new NotImplementedException();
}
