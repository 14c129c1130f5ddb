/*
 * Leads from the result screen to the page of a tower. Awake looks up the open tower once, and
 * Refresh, the reports and the click all use this stored value, even if the tower closes
 * meanwhile. Without an open tower, a click shows the tips instead.
 */
namespace Segno.Game;

/// <summary>The banner on the result screen for the open tower.</summary>
public sealed class TowerButtonEndPanel : EndPanelEventItem
{
    private const float TextWidth = 290;

    private TowerName shownTower;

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
        // In phase 1 of the samurai tower, the click is reported but no page opens. Refresh shows
        // the sale text during that phase.
        if (shownTower == TowerName.VGame) GameController.Instance.ChangeState(GameState.TOWER_PANEL2, "FromEndPanelBanner");
        else if (TowerController.Instance.GetSamuraiPhase() != 1) GameController.Instance.ChangeState(GameState.TOWER_PANEL1, "FromEndPanelBanner");
    }

    protected override void Awake()
    {
        base.Awake();
        shownTower = TowerController.Instance.GetOpenTower();
        if (shownTower != TowerName.None) EventsSender.EventTowerActivityReport(1, 2, Code);
    }

    protected override void Refresh()
    {
        ShowLook(TowerController.Instance.GetRunningLevelIndex(shownTower) >= TowerController.Steps);
        var isOnSale = shownTower == TowerName.Samurai && TowerController.Instance.GetSamuraiPhase() == 1;
        progressText.Within(TextWidth).Content = Translator.GetString(isOnSale ? "NewlevelSale" : "Banner Describe");
    }

    protected override void OnClickItem() => OpenTowerPanel();
}
