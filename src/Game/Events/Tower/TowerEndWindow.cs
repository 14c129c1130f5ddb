/*
 * Draws three fixed ticket places, each with a second image on top that stands for a ticket.
 * AddSheet builds the row, the text and the buttons. Whenever the row is enabled, OnEnable reads
 * the ticket count of CurrentTower, shows the matching top images and lets PlayerAnimation drop
 * one of them. CurrentTower must therefore be set before the sheet appears.
 */
namespace Segno.Game;

/// <summary>Shows which tickets are used up, with an animation for the ticket that the player has just lost.</summary>
public sealed class TowerEndWindow : Component
{
    private int ticketCount;
    private Text info = null!;

    [Authored] public SceneObject[] towerItem = [];
    [Authored] public TowerEndPanelAnimation[] towerEndPanelAnimations = [];

    public void CloseThis() => SceneObject.IsActive = false;

    public void RepoertTower() => Report(2);

    public void PlayerAnimation()
    {
        Report(1);
        // Picks the first ticket that OnEnable left visible, using the count that Report has just
        // refreshed. The index is 0 with 2 tickets left, 1 with 1 and 2 with none. A full count of
        // 3 gives -1, which is clamped to 0.
        towerEndPanelAnimations[Math.Clamp(2 - ticketCount, 0, towerEndPanelAnimations.Length - 1)].Player();
    }

    /// <summary>Adds a sheet with the tickets and two buttons, which call `goOn` and `leave`.</summary>
    internal static Image AddSheet(SceneObject parent, Action goOn, Action leave)
    {
        var sheet = parent.AddSheet("TowerWindow", 920, 740, Palette.Current.Card);
        var window = Add(sheet.SceneObject, sheet.SceneObject.AddParagraph("", 780).At(UiKit.Top, 0, -190));
        window.At(UiKit.Top, 0, -50);
        AddWay("Continue", goOn, 220, isMain: true).AsFirstChoice();
        AddWay("Tower of songs", leave, 48, isMain: false).SceneObject.Add<BackButton>();
        return sheet;

        Button AddWay(string text, Action clicked, float y, bool isMain)
        {
            var button = sheet.SceneObject.AddButton(text, window.RepoertTower, main: isMain).At(UiKit.Bottom, 0, y);
            button.Clicked += clicked;
            return button;
        }
    }

    // Adds three tickets in a row.
    private static TowerEndWindow Add(SceneObject parent, Text info)
    {
        var row = parent.AddRow(28).SceneObject;
        var places = Enumerable.Range(0, 3).Select(_ => row.AddIcon(Icon.Ticket, 120, Style.Surface).SceneObject).ToArray();
        return row.Add<TowerEndWindow>(window =>
        {
            window.info = info;
            window.towerEndPanelAnimations = [.. places.Select(TowerEndPanelAnimation.Add)];
            // Both arrays hold the same tickets in the same order, so an index means the same
            // ticket in each.
            window.towerItem = [.. window.towerEndPanelAnimations.Select(static ticket => ticket.SceneObject)];
        });
    }

    protected override void OnEnable()
    {
        ticketCount = TowerController.Instance.GetTicketCount(TowerController.CurrentTower);
        // Shows the remaining tickets and the one about to fall: all three if 2 are left, the last
        // two if 1 is left, and only the last if none is left.
        for (var i = 0; i < towerItem.Length; i++) towerItem[i].IsActive = i > 1 - ticketCount;
        info.Content = Translator.GetValidatedString(ticketCount > 0 ? "Pop Up Describe" : "Pop Up DescribeFinal");
        PlayerAnimation();
    }

    private void Report(int action)
    {
        ticketCount = TowerController.Instance.GetTicketCount(TowerController.CurrentTower);
        EventsSender.EventTowerActivityReport(action, 5 - ticketCount, TowerController.ReportCode);
    }
}
