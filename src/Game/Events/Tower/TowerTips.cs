namespace Segno.Game;

/// <summary>Tells that the tower has closed meanwhile.</summary>
public sealed class TowerTips : UiAnimation
{
    public void OnCloseUI() => GameController.Instance.CloseState(GameState.NONE, true);

    [Template("Prefab/Tower/TowerTips")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TowerTips>("TowerTips", GameState.TOWER_TIPS);
        var card = new Card(panel, "Tower of songs");
        card.AddPicture(Icon.Tower, Style.Accent);
        card.AddText("The tower is closed.");
        card.AddOk(panel.OnCloseUI);
        return panel.SceneObject;
    }
}
