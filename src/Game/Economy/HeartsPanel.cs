namespace Segno.Game;

/// <summary>Reports to the statistics when the heart screen opens. Players often come here to continue a run.</summary>
public sealed class HeartsPanel : Component
{
    protected override void Start()
    {
        EventsSender.GetHeartsInterfaceReport(LevelsButtonsController.FocusedLevel, EventsDataNames.Actions.InterfaceDisplay);
        EventsSender.ReviveInterfaceReport(null, "1", "10", false);
    }
}
