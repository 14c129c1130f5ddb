namespace Segno.Game;

// Opens a welcome popup in the menu. At most one of five successive attempts opens the popup.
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
