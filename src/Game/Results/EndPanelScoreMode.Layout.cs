namespace Segno.Game;

public sealed partial class EndPanelScoreMode
{
    [Template("Panel/EndPanelScoreMode")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<EndPanelScoreMode>("EndPanelScoreMode", GameState.END_SCOREMODE_PANEL);
        panel.SceneObject.Add<RestAfterRun>();
        panel.SceneObject.VeilResult();
        panel.SceneObject.AddPlayedLevel();
        var body = panel.SceneObject.AddResultBody();
        var summary = RunSummary.Add(body, 480);
        summary.SceneObject.Name = "ProgressBar";
        body.AddSheet("Points", 720, 590, Style.Glass).At(UiKit.Middle, 0, -35).TakesTouches = false;
        summary.PraisePoints(body, 260);
        body.AddLabel("", Style.Heading, bold: true).At(UiKit.Middle, 0, 176).SceneObject.Name = "sumScoreValue";
        body.AddLabel("", Style.Body, color: Style.QuietText).At(UiKit.Middle, 0, 104).SceneObject.Name = "bestScoreValue";
        AddLine(body, Icon.Flag, "Distance", "baseScoreValue", 10);
        AddLine(body, Icon.Star, "Perfect", "PerfectScoreValue", -75, "perfectTaps");
        AddLine(body, Icon.Check, "Great", "GreatScoreValue", -160, "greatTaps");
        AddLine(body, Icon.Target, "Missed", "missedScoreValue", -245, "missedTaps");

        var retry = body.AddButton("Play again", panel.OnClickRetry, Icon.Retry, main: true).At(UiKit.Middle, 0, -600).AsFirstChoice().SceneObject;
        retry.AddPill("adsIcon", 64, 64, Style.Ink).At(UiKit.TopRight).SceneObject.AddIcon(Icon.Video, 36);
        body.AddNode("WatchInfo").Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.UNLOCK_LEVEL_SCOREMODE);
        body.AddButton("Get energy", panel.BuyEnergy, Icon.Cube).At(UiKit.Middle, 0, -420).SceneObject.Name = "buyBtn";
        body.AddButton("Tasks", panel.BackToMenu, Icon.Tasks).At(UiKit.Middle, 0, -780).SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }

    // Adds a row to the result: the kind of points, the number of taps, and the points.
    private static void AddLine(SceneObject body, Icon icon, string name, string value, float y, string taps = "")
    {
        var line = body.AddNode("Line").RectTransform.Sized(560, 80).At(UiKit.Middle, 0, y).SceneObject;
        line.AddIcon(icon, 56, Style.QuietText).AtStart(0);
        line.AddLabel(name, color: Style.QuietText).Within(240).AtStart(88);
        if (taps.Length > 0) line.AddLabel("", Style.Small, color: Style.QuietText).AtEnd(150).SceneObject.Name = taps;
        line.AddLabel("", bold: true).AtEnd(0).SceneObject.Name = value;
    }
}
