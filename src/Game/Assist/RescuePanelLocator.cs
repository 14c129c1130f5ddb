namespace Segno.Game;

/// <summary>Finds the open revive screen.</summary>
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
