/*
 * Builds the dialog for the state EXIT_GAME. Its buttons call an `AndroidButton` on the panel's
 * root: Stay goes back, and Quit ends the program.
 */
namespace Segno.Game;

/// <summary>Asks whether to leave the game.</summary>
internal static class ExitPanel
{
    [Template("Panel/ExitPanel")]
    private static SceneObject Make()
    {
        var root = UiKit.MakePanel("ExitPanel", GameState.EXIT_GAME).SceneObject;
        var buttons = root.Add<AndroidButton>();
        var body = root.AddBody();
        body.AddLabel("Leave Segno?", Style.Title, bold: true).At(UiKit.Middle, 0, 200);
        body.AddButton("Stay", buttons.ExitPanelNo, main: true).At(UiKit.Middle, 0, -20).AsFirstChoice().SceneObject.Add<BackButton>();
        // Sits one button height plus the gap below Stay, which is at -20.
        body.AddButton("Quit", buttons.ExitPanelYes).At(UiKit.Middle, 0, -20 - Style.ButtonHeight - Style.Gap);
        return root;
    }
}
