namespace Segno.Game;

/// <summary>Lets the player choose between two saved games: that of the account and that of this computer.</summary>
public sealed class OverwritePanel : UiAnimation
{
    // Close the dialog first: the choice may open a notice, which must stay open.
    [SceneCallable]
    public void Yes()
    {
        GameController.Instance.Back();
        QVXSave.Instance.UseServerData();
    }

    [SceneCallable]
    public void Cancel()
    {
        GameController.Instance.Back();
        QVXSave.Instance.KeepLocalData();
    }

    private void Later()
    {
        GameController.Instance.Back();
        QVXSave.Instance.DecideLater();
    }

    [Template("Panel/OverwritePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<OverwritePanel>("OverwritePanel", GameState.OVERWRITE);
        var card = new Card(panel, "Two saved games");
        SavedGamesView.AddWithDetails(card);
        card.AddText("Two saved games text");
        card.AddQuiet("From my account", panel.Yes, Icon.Cloud);
        card.AddQuiet("From this computer", panel.Cancel, Icon.Computer);
        // Esc and Enter call `Later`, because they must not delete any data.
        card.AddClose(panel.Later).AsFirstChoice();
        return panel.SceneObject;
    }
}
