namespace Segno.Game;

/// <summary>
/// A welcome popup in the menu while the Samurai tower or the anniversary is open. Its button can open the event.
/// </summary>
public sealed class OpenPanel : UiAnimation
{
    private SceneObject BG1 = null!;
    private SceneObject BG2 = null!;
    private Text DescText = null!;
    private GameState destination = GameState.NONE;

    private static bool IsTowerOnSale => TowerController.Instance.GetSamuraiPhase() == 1;

    public void OnClick()
    {
        OnClose();
        if (destination != GameState.NONE) GameController.Instance.ChangeState(destination, false);
    }

    public void OnClose()
    {
        PopupWindowController.PopOpenPopup();
        GameController.Instance.Back();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        var isTower = TowerController.Instance.IsTowerOpen(TowerName.Samurai);
        (BG1.IsActive, BG2.IsActive) = (isTower, !isTower);
        if (isTower)
        {
            DescText.Content = Translator.GetString(IsTowerOnSale ? "NewlevelSale" : "Pic Describe");
            // While the tower's song is on sale, the button only closes this popup, so that the player stays in the menu.
            if (!IsTowerOnSale) destination = GameState.TOWER_PANEL1;
        }
        else if (AnniversaryEventController.Instance.IsOpen())
        {
            destination = GameState.Anniversary_3rd_Panel;
        }
        else
        {
            OnClose();
        }
    }

    [Template("Prefab/Tower/OpenPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<OpenPanel>("OpenPanel", GameState.OPEN_PANEL);
        var card = new Card(panel);
        (panel.BG1, var top, panel.DescText) = AddLayout(card, "");
        // Shows a preview of the level on the top floor of the Samurai tower.
        if (LevelsController.INSTANCE.Level(TowerController.Instance.GetTowerFinalLevel(TowerName.Samurai)).OrNull() is { } level)
            top.ShowModel(level, "LuckyBoxPrefabs/Levels");
        (panel.BG2, var space, _) = AddLayout(card, "Anniversary describe");
        Card.AddPicture(space, Icon.Star, Style.Accent);
        card.AddMain("Go Button", panel.OnClick);
        card.AddClose(panel.OnClose);
        return panel.SceneObject;
    }

    private static (SceneObject Layout, SceneObject Space, Text Text) AddLayout(Card card, string text)
    {
        var layout = card.Column.AddColumn(28).SceneObject;
        var space = layout.AddNode("Space").RectTransform.Sized(Card.Inner, 400).SceneObject;
        return (layout, space, layout.AddParagraph(text, Card.Inner));
    }
}
