/*
 * Builds the object tree of the score mode result for the template Panel/EndPanelScoreMode. Build
 * creates the value labels empty and names them; when the panel starts, initInfo finds them by
 * those names and writes the score into them. A name changed here must change there too, because a
 * part that is not found is skipped without an error. The buttons are bound directly to the
 * panel's public methods.
 */
namespace Segno.Game;

public sealed partial class EndPanelScoreMode
{
    private const float Margin = (1080 - RunSheet.Inner) / 2;

    [Template("Panel/EndPanelScoreMode")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<EndPanelScoreMode>("EndPanelScoreMode", GameState.END_SCOREMODE_PANEL);
        panel.SceneObject.Add<RestAfterRun>();
        const float top = 322;
        var body = RunSheet.AddPage(panel.SceneObject, top);
        RunSheet.Add(body, top);
        var summary = RunSheet.AddHead(body, top);
        // initInfo finds the progress display in the head under this name and refreshes it.
        summary.SceneObject.Name = "ProgressBar";
        summary.PraisePoints(body, Margin, -108);
        body.AddLabel("", Style.Heading, bold: true).Within(600).AtStart(Margin, -74).SceneObject.Name = "sumScoreValue";
        body.AddLabel("", Style.Body, color: Style.QuietText).Within(600).AtStart(Margin, -146).SceneObject.Name = "bestScoreValue";
        // The rows are 84 apart and 80 high, which leaves gaps of 4. Distance has no taps to
        // count, so it passes no name for them.
        AddLine(body, Icon.Flag, "Distance", "baseScoreValue", -228);
        AddLine(body, Icon.Star, "Perfect", "PerfectScoreValue", -312, "perfectTaps");
        AddLine(body, Icon.Check, "Great", "GreatScoreValue", -396, "greatTaps");
        AddLine(body, Icon.Target, "Missed", "missedScoreValue", -480, "missedTaps");

        var retry = body.AddButton("Play again", panel.OnClickRetry, Icon.Retry, main: true, width: RunSheet.Inner)
            .At(UiKit.Middle, 0, -630).AsFirstChoice().SceneObject;
        // initInfo shows this badge only while a retry costs a video.
        retry.AddPill("adsIcon", 64, 64, Style.Ink).At(UiKit.TopRight).SceneObject.AddIcon(Icon.Video, 36);
        // Holds the video button that OnClickRetry starts when the player has no energy.
        body.AddNode("WatchInfo").Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.UNLOCK_LEVEL_SCOREMODE);
        // The energy button lies above the sheet, in front of the course. The colour of the sheet keeps it readable there.
        var energy = body.AddButton("Get energy", panel.BuyEnergy, Icon.Cube, width: 460).At(UiKit.Middle, 230, top + 110).SceneObject;
        energy.Name = "buyBtn";
        energy.Get<Image>()!.Color = PanelShade.SheetColor;
        body.AddButton("Tasks", panel.BackToMenu, Icon.Tasks, width: RunSheet.Inner).At(UiKit.Middle, 0, -818).SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }

    // Adds a row to the result: the kind of points and their number, and optionally a number of taps.
    private static void AddLine(SceneObject body, Icon icon, string name, string value, float y, string taps = "")
    {
        var line = body.AddNode("Line").RectTransform.Sized(RunSheet.Inner, 80).At(UiKit.Middle, 0, y).SceneObject;
        line.AddIcon(icon, 56, Style.QuietText).AtStart(0);
        line.AddLabel(name, color: Style.QuietText).Within(240).AtStart(88);
        if (taps.Length > 0) line.AddLabel("", Style.Small, color: Style.QuietText).AtEnd(220).SceneObject.Name = taps;
        // Each row is called "Line", so a value can only be addressed through the name of its own
        // label.
        line.AddLabel("", bold: true).AtEnd(0).SceneObject.Name = value;
    }
}
