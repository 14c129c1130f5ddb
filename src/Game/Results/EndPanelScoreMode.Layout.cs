namespace Segno.Game;

public sealed partial class EndPanelScoreMode
{
    [Template("Panel/EndPanelScoreMode")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<EndPanelScoreMode>("EndPanelScoreMode", GameState.END_SCOREMODE_PANEL);
        panel.SceneObject.Add<RestAfterRun>();
        PanelShade.Veil(panel.SceneObject);
        var body = panel.SceneObject.AddBody();
        RunSummary.Add(body, 440).SceneObject.Name = "ProgressBar";
        AddValue(body, "sumScoreValue", Style.Heading, 160);
        AddLine(body, Icon.Flag, "baseScoreValue", 20);
        AddLine(body, Icon.Star, "PerfectScoreValue", -80);
        AddLine(body, Icon.Check, "GreatScoreValue", -180);

        var retry = body.AddButton("Play again", panel.OnClickRetry, Icon.Retry, main: true).At(UiKit.Middle, 0, -600).AsFirstChoice().SceneObject;
        retry.AddPill("adsIcon", 64, 64, Style.Ink).At(UiKit.TopRight).SceneObject.AddIcon(Icon.Video, 36);
        body.AddNode("WatchInfo").Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.UNLOCK_LEVEL_SCOREMODE);
        body.AddButton("Get energy", panel.BuyEnergy, Icon.Cube).At(UiKit.Middle, 0, -420).SceneObject.Name = "buyBtn";
        body.AddButton("Menu", panel.BackToMenu, Icon.Home).At(UiKit.Middle, 0, -780).SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }

    private static void AddLine(SceneObject body, Icon icon, string name, float y)
    {
        body.AddIcon(icon, 60, Style.QuietText).At(UiKit.Middle, -90, y);
        AddValue(body, name, Style.Body, y);
    }

    private static void AddValue(SceneObject body, string name, int size, float y) =>
        body.AddLabel("", size, bold: true).At(UiKit.Middle, 0, y).SceneObject.Name = name;
}
