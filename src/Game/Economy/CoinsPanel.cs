namespace Segno.Game;

/// <summary>Reports to the statistics when the coin store opens and closes.</summary>
public sealed class CoinsPanel : Component
{
    protected override void Start() => Report(EventsDataNames.Actions.InterfaceDisplay);

    protected override void OnDestroy() => Report(EventsDataNames.Actions.CloseClicked);

    private static void Report(string action) => EventsSender.GetCoinsInterfaceReport(LevelsButtonsController.FocusedLevel, action);
}
