namespace Segno.Game;

/// <summary>Reports when the coin store is opened and closed.</summary>
public sealed class CoinsPanel : Component
{
    protected override void Start() => Report("Display of the interface");

    protected override void OnDestroy() => Report("Close button clicked");

    private static void Report(string action) => EventsSender.GetCoinsInterfaceReport(LevelsButtonsController.Instance.OrNone()?.CurrentFocusedLevel, action);
}
