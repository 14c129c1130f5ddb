namespace Segno.Game;

/// <summary>Leaves a paused run for the menu.</summary>
public sealed class PausePanelBackButton : Component
{
    public void BackToMenu() => throw new NotImplementedException();
    public void SetGameState() => throw new NotImplementedException();
}
