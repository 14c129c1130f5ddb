namespace Segno.Game;

/// <summary>A banner that leads from a result to the tower that is open.</summary>
public sealed class TowerButtonEndPanel : Component
{
    private TowerName shownTower;

    [Authored] public SceneObject BG1 = null!;
    [Authored] public SceneObject BG2 = null!;

    private int Code => shownTower == TowerName.Samurai ? 4 : 3;

    [SceneCallable]
    public void OpenTowerPanel()
    {
        if (shownTower == TowerName.None)
        {
            GameController.Instance.ChangeState(GameState.TOWER_TIPS, false);
            return;
        }

        EventsSender.EventTowerActivityReport(2, 2, Code);
        if (shownTower == TowerName.VGame) GameController.Instance.ChangeState(GameState.TOWER_PANEL2, "FromEndPanelBanner");
        else if (TowerController.Instance.GetSamuraiPhase() != 1) GameController.Instance.ChangeState(GameState.TOWER_PANEL1, "FromEndPanelBanner");
    }

    protected override void Start()
    {
        shownTower = TowerController.Instance.GetOpenTower();
        (BG1.IsActive, BG2.IsActive) = (shownTower == TowerName.VGame, shownTower == TowerName.Samurai);
        if (shownTower != TowerName.None) EventsSender.EventTowerActivityReport(1, 2, Code);
    }
}
