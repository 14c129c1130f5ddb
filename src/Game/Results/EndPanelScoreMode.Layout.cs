namespace Segno.Game;

public sealed partial class EndPanelScoreMode
{
    [Template("Panel/EndPanelScoreMode")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<EndPanelScoreMode>("EndPanelScoreMode", GameState.END_SCOREMODE_PANEL);
        panel.SceneObject.Add<RestAfterRun>();
        const float top = 440;
        var body = RunSheet.AddPage(panel.SceneObject, top);
        RunSheet.Add(body, top);
        var summary = RunSheet.AddHead(body, top);
        summary.SceneObject.Name = "ProgressBar";
        body.AddLabel("", Style.Heading, bold: true).At(UiKit.Middle, 0, 44).SceneObject.Name = "sumScoreValue";
        body.AddLabel("", Style.Body, color: Style.QuietText).At(UiKit.Middle, 0, -28).SceneObject.Name = "bestScoreValue";
        AddLine(body, Icon.Flag, "Distance", "baseScoreValue", -110);
        AddLine(body, Icon.Star, "Perfect", "PerfectScoreValue", -194, "perfectTaps");
        AddLine(body, Icon.Check, "Great", "GreatScoreValue", -278, "greatTaps");
        AddLine(body, Icon.Target, "Missed", "missedScoreValue", -362, "missedTaps");

        var retry = body.AddButton("Play again", panel.OnClickRetry, Icon.Retry, main: true, width: RunSheet.Inner).At(UiKit.Middle, 0, -636).AsFirstChoice().SceneObject;
        retry.AddPill("adsIcon", 64, 64, Style.Ink).At(UiKit.TopRight).SceneObject.AddIcon(Icon.Video, 36);
        body.AddNode("WatchInfo").Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.UNLOCK_LEVEL_SCOREMODE);
        body.AddButton("Get energy", panel.BuyEnergy, Icon.Cube, width: RunSheet.Inner).At(UiKit.Middle, 0, -480).SceneObject.Name = "buyBtn";
        body.AddButton("Tasks", panel.BackToMenu, Icon.Tasks, width: RunSheet.Inner).At(UiKit.Middle, 0, -808).SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }

    // Adds a row to the result: the kind of points, the number of taps, and the points.
    private static void AddLine(SceneObject body, Icon icon, string name, string value, float y, string taps = "")
    {
        var line = body.AddNode("Line").RectTransform.Sized(RunSheet.Inner, 80).At(UiKit.Middle, 0, y).SceneObject;
        line.AddIcon(icon, 56, Style.QuietText).AtStart(0);
        line.AddLabel(name, color: Style.QuietText).Within(240).AtStart(88);
        if (taps.Length > 0) line.AddLabel("", Style.Small, color: Style.QuietText).AtEnd(220).SceneObject.Name = taps;
        line.AddLabel("", bold: true).AtEnd(0).SceneObject.Name = value;
    }
}
