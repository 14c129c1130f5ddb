namespace Segno.Game;

// A player who came from the page of an event goes back there.
public sealed partial class CharactersBar
{
    // Tells what the runs on the way up a tower have cost, before the way leads back to it.
    private SceneObject? towerWindow;

    private static TowerController Towers => TowerController.Instance;

    public void BackButtonClick()
    {
        // On its way out it still hears, though the run has begun.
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
