namespace Segno.Game;

// Shows the welcome popup while the anniversary event or the video game tower is open. Only the first of every five attempts can show the popup.
public sealed partial class ActivityController
{
    private const int OffersForPanel = 5;

    private int openPanelCounter;

    public bool TryShowOpenPanel(BoundleDialogType type)
    {
        if (type != BoundleDialogType.TRY_PLAY_DIALOG) return false;
        var isFirst = openPanelCounter == 0;
        openPanelCounter = (openPanelCounter + 1) % OffersForPanel;
        var isOpen = AnniversaryEventController.Instance.IsOpen() || TowerController.Instance.IsTowerOpen(TowerName.VGame);
        return isFirst && isOpen && PopupWindowController.Open(GameState.OPEN_PANEL);
    }

    private bool ShowActivityPagePopup(object[] args) => TryShowOpenPanel(BoundleDialogType.TRY_PLAY_DIALOG);
}
