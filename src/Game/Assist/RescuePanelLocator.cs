namespace Segno.Game;

/// <summary>Leads to the revive screen that is open, if one is.</summary>
public sealed class RescuePanelLocator : Singleton<RescuePanelLocator>
{
    private RescuePanel? panel;

    public void Setup() { }

    public void OnStart() { }

    public void StopCounting() => panel.OrNone()?.StopCounting();

    public void RefreshButtons() => panel.OrNone()?.RefreshButtons();

    public void StartCounting() => panel.OrNone()?.StartCounting();

    internal void Enter(RescuePanel opened) => panel = opened;
}
