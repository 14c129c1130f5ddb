namespace Segno.Game;

/// <summary>Tells the player that the tower is closed.</summary>
public sealed class TowerTips : UiAnimation
{
    /// <summary>Returns to the menu and shows the message there.</summary>
    public static void LeaveTower()
    {
        GameController.Instance.ChangeState(GameState.MENU);
        GameController.Instance.ChangeState(GameState.TOWER_TIPS, false);
    }

    public void OnCloseUI() => GameController.Instance.CloseState(GameState.TOWER_TIPS, true);

    [Template("Prefab/Tower/TowerTips")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TowerTips>("TowerTips", GameState.TOWER_TIPS);
        var card = new Card(panel, "Tower of songs");
        var top = TowerController.Instance.GetTowerFinalLevel(TowerName.Samurai);
        var stage = card.AddLevelStage();
        stage.ShowModel(LevelsController.INSTANCE.Level(top), "LuckyBoxPrefabs/Levels").OrNull()?.Drain(0.5f);
        // The lock stands in front of the model.
        ItemModel.Add(stage, Icon.Lock, 130).Transform.LocalPosition = new(0, -70, -500);
        card.AddText("The tower is closed.");
        card.AddOk(panel.OnCloseUI);
        return panel.SceneObject;
    }
}
