/*
 * Sends the event's user actions to the statistics: each public method passes a fixed action and
 * scene name to Report, which adds the stage's id. Nothing here checks whether a stage is running,
 * so the caller decides when a report is due.
 */
using static Segno.Game.EventsDataNames.Actions;

namespace Segno.Game;

// Reports of the drops event to the statistics.
public sealed partial class DropsWaterGameController
{
    public void DropWaterReceiveShowEvents() => Report(UIShow, "SpecialItemReceiveShow");
    public void DropWaterReceiveClickEvents() => Report(ButtonClicked, "SpecialItemReceiveClick");
    public void DropWaterItemGiveUpShowEvents() => Report(UIShow, "SpecialItemGiveUpShow");
    public void DropWaterItemGiveUpClickEvents() => Report(ButtonClicked, "SpecialItemGiveUpClick");
    public void DropWaterActivityIconShowEvents() => Report(UIShow, "SpecialActivityIconShow");
    public void DropWaterActivityIconClickEvents() => Report(ButtonClicked, "SpecialActivityIconClick");
    public void DropWaterEndActivityShowEvents() => Report(UIShow, "SpecialEndActivityShow");
    public void DropWaterEndActivityClickEvents() => Report(ButtonClicked, "SpecialEndActivityClick");
    public void DropWaterActivityPopEvents() => Report(UIShow, "SpecialActivityPop");
    public void DropWaterVedioReceiveShowEvents() => Report(UIShow, "SpecialVedioReceiveShow");
    public void DropWaterVedioReceiveClickEvents() => Report(ButtonClicked, "SpecialVedioReceiveClick");
    public void DropWaterEnterButtonShowEvents() => Report(UIShow, "SpecialEnterButtonShow");
    public void DropWaterEnterButtonClickEvents() => Report(ButtonClicked, "SpecialEnterButtonClick");
    /// <summary>
    /// The action is empty because this marks a reached reward, not a shown element or a click.
    /// GiftSwitch limits it to one report per full bar, but is not saved, so a restart before the
    /// reward is taken can repeat it.
    /// </summary>
    public void DropWaterActivityFinalAwardEvents() => Report("", "SpecialActivityFinalAward");

    /// <summary>
    /// ActivityId is read at the time of the call, so report before RotaryRefresh loads the next
    /// stage. It is 0 until LoadStage first finds an open stage, and keeps the last id after the
    /// series ends.
    /// </summary>
    private void Report(string action, string scene) => EventsSender.EventSpecialActivityReport(action, scene, "1", ActivityId);
}
