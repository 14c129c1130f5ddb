namespace Segno.Game;

// Handles the back button. It can lead to the menu or to the page of an event.
public sealed partial class CharactersBar
{
    // The window that asks whether to leave the level for the tower's page.
    private SceneObject? towerWindow;

    private static TowerController Towers => TowerController.Instance;

    public void BackButtonClick()
    {
        // Ignores presses while the view is closing, for example because the run has already started.
        if (!IsShowed || !ResurrectionPointsModel.ButtonsEnabled) return;
        AnniversaryEventController.Instance.currentItemId = -1;
        if (EndPanelNew.ReturnToNotes()) return;
        if (!Towers.InTowerRun) levelPickMenuButton.BackToMenuOrShowCharacter();
        else if (Towers.TicketSpent && Towers.OpenPanel is not null) OpenTowerWindow();
        else LeaveToTower();
    }

    public void CloseTowerWindow() => LeaveToTower("FromGameLevel");

    public void ContinueTowerWindow()
    {
        if (towerWindow != null) towerWindow.Destroy();
    }

    private void LeaveToTower(params object[] args)
    {
        ContinueTowerWindow();
        if (Towers.OpenPanel is { } panel) GameController.Instance.ChangeState(panel, args);
        else TowerTips.LeaveTower();
    }
}
