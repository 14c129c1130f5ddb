namespace Segno.Game;

public sealed partial class PausePanel
{
    [Template("Panel/PausePanel")]
    private static SceneObject Make()
    {
        var root = UiKit.MakePanel("PausePanel", GameState.PAUSE).SceneObject;
        PanelShade.Clear(root);
        var panel = root.Add<PausePanel>();
        var body = root.AddBody();
        panel.PopUp = AddChoices(panel, body);
        panel.Timer = AddTimer(panel, body);
        return root;
    }

    private static CanvasGroup AddChoices(PausePanel panel, SceneObject body)
    {
        var popUp = body.AddSheet("PopUp", 760, 900, PanelShade.SheetColor).SceneObject.Aside(0, size: 1.25f);
        popUp.AddLabel("Paused", Style.Title, bold: true).At(UiKit.Middle, 0, 310);
        var resume = popUp.Add<ResumeButton>();
        resume.pausePanel = panel;
        var menu = popUp.Add<PausePanelBackButton>();
        popUp.AddIconButton(Icon.Play, resume.Clicked, main: true, size: 300).At(UiKit.Middle, 0, 30).AsFirstChoice().SceneObject.Add<BackButton>();
        panel.BackButton = popUp.AddButton("Menu", menu.BackToMenu, Icon.Home).At(UiKit.Middle, 0, -296);
        return popUp.Add<CanvasGroup>();
    }

    private static CanvasGroup AddTimer(PausePanel panel, SceneObject body)
    {
        // The timer is below the head of the line, so that the path ahead stays visible.
        var timer = body.AddNode("Timer");
        timer.RectTransform.AnchoredPosition = new(0, -480);
        timer.AddPill("Back", 330, 330, Style.Glass).TakesTouches = false;
        panel.Clock = timer.AddRing(300, Style.Accent);
        panel.Seconds = timer.AddLabel("", Style.Huge, bold: true);
        return timer.Add<CanvasGroup>(static group => (group.Alpha, group.BlocksTouches) = (0, false));
    }
}
