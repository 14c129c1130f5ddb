namespace Segno.Game;

/// <summary>Shows on the result of a lost run which tickets are gone, and lets the last one fall.</summary>
public sealed class TowerEndWindow : Component
{
    private int ticketCount;

    [Authored] public SceneObject[] towerItem = [];
    [Authored] public TowerEndPanelAnimation[] towerEndPanelAnimations = [];

    public void CloseThis() => SceneObject.IsActive = false;

    public void RepoertTower() => Report(2);

    public void PlayerAnimation()
    {
        Report(1);
        towerEndPanelAnimations[Math.Clamp(2 - ticketCount, 0, towerEndPanelAnimations.Length - 1)].Player();
    }

    /// <summary>Three tickets in a row.</summary>
    internal static TowerEndWindow Add(SceneObject parent)
    {
        var row = parent.AddRow(28).SceneObject;
        var places = Enumerable.Range(0, 3).Select(_ => row.AddIcon(Icon.Ticket, 120, Style.Surface).SceneObject).ToArray();
        return row.Add<TowerEndWindow>(window =>
        {
            window.towerItem = [.. places.Select(static place => place.AddIcon(Icon.Ticket, 120, Style.Crown).SceneObject)];
            window.towerEndPanelAnimations = [.. places.Select(TowerEndPanelAnimation.Add)];
        });
    }

    protected override void OnEnable()
    {
        ticketCount = TowerController.Instance.GetTicketCount(TowerController.CurrentTower);
        for (var i = 0; i < towerItem.Length; i++) towerItem[i].IsActive = i > 2 - ticketCount;
        PlayerAnimation();
    }

    private void Report(int action)
    {
        ticketCount = TowerController.Instance.GetTicketCount(TowerController.CurrentTower);
        EventsSender.EventTowerActivityReport(action, 5 - ticketCount, TowerController.ReportCode);
    }
}
