namespace Segno.Game;

public sealed partial class PausePanel
{
    private const float TimerSize = 300;

    // The usual place of the countdown, in units from the middle of the page. It lies below the head of the line.
    private static readonly Vector2 TimerPlace = new(0, -480);

    [Template("Panel/PausePanel")]
    private static SceneObject Make()
    {
        var root = UiKit.MakePanel("PausePanel", GameState.PAUSE).SceneObject;
        PanelShade.Clear(root);
        var panel = root.Add<PausePanel>();
        var body = root.AddBody();
        panel.PopUp = AddChoices(panel, body);
        panel.Timer = AddTimer(panel, body);
        root.FollowWindow(_ => panel.PlaceTimer());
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
        var timer = body.AddNode("Timer");
        timer.RectTransform.AnchoredPosition = TimerPlace;
        timer.AddPill("Back", TimerSize, TimerSize, Style.Glass).TakesTouches = false;
        panel.Clock = timer.AddRing(TimerSize - 30, Style.Accent);
        panel.Seconds = timer.AddLabel("", Style.Huge, bold: true);
        return timer.Add<CanvasGroup>(static group => (group.Alpha, group.BlocksTouches) = (0, false));
    }

    // Moves the countdown away from the line and the next corners, because the player looks for them.
    private void PlaceTimer()
    {
        const float clear = TimerSize / 2 + 70, step = 110, side = 330, low = -770, high = 660;
        if (Timer == null || SceneObject.FindAbove<Canvas>() is not { } canvas) return;
        var path = RunView.FindPath(canvas.SceneObject.RectTransform, out _);
        List<Vector2> places = [TimerPlace];
        for (var x = -side; x <= side; x += step)
            for (var y = low; y <= high; y += step)
                places.Add(new(x, y));
        // A place without enough room costs more than any distance from the usual place.
        Timer.SceneObject.RectTransform.AnchoredPosition = places.MinBy(place =>
            30 * Math.Max(0, clear - RunView.DistanceTo(place, path)) + Vector2.Distance(place, TimerPlace));
    }
}
