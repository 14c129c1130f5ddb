namespace Segno.Game;

/// <summary>Reports when the coin store is opened and closed.</summary>
public sealed class CoinsPanel : Component
{
    protected override void Start() => Report(EventsDataNames.Actions.InterfaceDisplay);

    protected override void OnDestroy() => Report(EventsDataNames.Actions.CloseClicked);

    private static void Report(string action) => EventsSender.GetCoinsInterfaceReport(LevelsButtonsController.FocusedLevel, action);
}
