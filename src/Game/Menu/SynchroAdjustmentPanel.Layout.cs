using System.Globalization;

namespace Segno.Game;

// Builds the page.
public sealed partial class SynchroAdjustmentPanel
{
    private static readonly float[] Steps = [-0.1f, -0.01f, 0.01f, 0.1f];

    [Template("Panel/SynchroAdjustmentPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<SynchroAdjustmentPanel>("SynchroAdjustmentPanel", GameState.SYNCHRO_ADJUSTMENT);
        var page = new Page(panel, "Audio sync");
        page.AddFocusedLevel();
        var body = page.Body;
        var actions = panel.SceneObject.Add<AndroidButton>();
        var automatic = body.AddPill("Automatic", 760, Style.ButtonHeight).At(UiKit.Middle, 0, 360);
        automatic.MakeButton(actions.SynchroAdjustmentPanelSwitchSync);
        panel.enabledInfo = automatic.SceneObject.AddLabel("", bold: true).Within(660);

        body.AddLabel("Play a song to hear whether the line turns on the beat. The number is how many seconds earlier it runs.", color: Style.QuietText)
            .Sized(860, 180).At(UiKit.Middle, 0, 550);
        var number = body.AddRow(12).At(UiKit.Middle, 0, 150).SceneObject;
        panel.offsetInfo = number.AddLabel("", Style.Huge, bold: true);
        number.AddLabel("seconds", Style.Heading, color: Style.QuietText);

        var steps = body.AddRow(24).At(UiKit.Middle, 0, -50).SceneObject;
        foreach (var step in Steps) AddStep(steps, step, actions);
        var help = body.AddLabel("Is the line behind the music? Press +. Is it ahead? Press –.", color: Style.QuietText)
            .Sized(860, 180).At(UiKit.Middle, 0, -240);
        panel.customOffsetSettings = [steps, help.SceneObject];

        body.AddIconButton(Icon.Play, actions.SynchroAdjustmentPanelPlay, main: true, size: 200).At(UiKit.Middle, 0, -480).AsFirstChoice();
        return panel.SceneObject;
    }

    private static void AddStep(SceneObject row, float step, AndroidButton actions)
    {
        var text = step.ToString("+0.0#;–0.0#", CultureInfo.CurrentCulture);
        var pill = row.AddPill(text, 196, Style.ButtonHeight);
        pill.MakeButton(() => actions.SynchroAdjustmentPanelChangeOffset(step));
        pill.SceneObject.AddLabel(text, bold: true);
    }
}
