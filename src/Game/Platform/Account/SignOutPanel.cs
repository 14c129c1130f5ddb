/*
 * Builds the page for the state LOGIN_OUT. Both of its buttons end in `GameController.Back`, and
 * only the one for logging out calls the account binding first.
 */
namespace Segno.Game;

/// <summary>Asks whether to log out, because this can delete the progress on this computer.</summary>
public sealed class SignOutPanel : UiAnimation
{
    [SceneCallable]
    public void SignOut()
    {
        QVXSDKBindings.QVXSMSLoginOut(true);
        GameController.Instance.Back();
    }

    [SceneCallable] public void Cancel() => GameController.Instance.Back();

    [Template("Panel/SignOutPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<SignOutPanel>("SignOutPanel", GameState.LOGIN_OUT);
        var card = new Card(panel, "Log out?");
        // Draws this computer without colours, to picture the progress that logging out can
        // delete.
        SavedGamesView.Add(card, isComputerEmpty: true);
        card.AddText("Log out text");
        card.AddMain("Cancel", panel.Cancel).SceneObject.Add<BackButton>();
        card.AddQuiet("Log out", panel.SignOut);
        return panel.SceneObject;
    }
}
