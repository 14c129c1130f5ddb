namespace Segno.Game;

/// <summary>Reports when the player looks for hearts, who is often on his way to a revive.</summary>
public sealed class HeartsPanel : Component
{
    protected override void Start()
    {
        EventsSender.GetHeartsInterfaceReport(LevelsButtonsController.FocusedLevel, EventsDataNames.Actions.InterfaceDisplay);
        EventsSender.ReviveInterfaceReport(null, "1", "10", false);
    }
}
