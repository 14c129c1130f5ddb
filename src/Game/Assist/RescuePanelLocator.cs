namespace Segno.Game;

/// <summary>Passes calls on to the revive screen. Does nothing if there is none.</summary>
public sealed class RescuePanelLocator : Singleton<RescuePanelLocator>
{
    private RescuePanel? panel;

    public void Setup() { }

    public void OnStart() { }

    public void StopCounting() => panel.OrNull()?.StopCounting();

    public void RefreshButtons() => panel.OrNull()?.RefreshButtons();

    public void StartCounting() => panel.OrNull()?.StartCounting();

    internal void Enter(RescuePanel opened) => panel = opened;
}
