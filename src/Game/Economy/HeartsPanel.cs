namespace Segno.Game;

/// <summary>Reports to the statistics when the heart screen opens.</summary>
public sealed class HeartsPanel : Component
{
    protected override void Start()
    {
        EventsSender.GetHeartsInterfaceReport(LevelsButtonsController.FocusedLevel, EventsDataNames.Actions.InterfaceDisplay);
        EventsSender.ReviveInterfaceReport(null, "1", "10", false);
    }
}
