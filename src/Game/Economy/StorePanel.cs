namespace Segno.Game;

/// <summary>Cards for players who want more hearts or coins. The cards explain how to get more, and can offer some for watching a video.</summary>
public static class StorePanel
{
    [Template("Panel/GetHeartsPanel")]
    private static SceneObject Hearts() => Make<HeartsPanel>("GetHeartsPanel", GameState.GET_HEARTS, "Heart", Icon.Heart,
        WatchVideoRewardType.HEARTS, "A heart lets a run go on from its last crown. The end of each new level has some for you.");

    [Template("Panel/GetCoinsPanel")]
    private static SceneObject Coins() => Make<CoinsPanel>("GetCoinsPanel", GameState.COINS_STORE, "Gems", Icon.Coin,
        WatchVideoRewardType.RECHARGE_COINS, "Each level pays coins for the diamonds and crowns that you bring home.");

    // Adds a row with the remaining time of a coin sale.
    private static void AddSale(Card card)
    {
        var row = card.Column.AddRow(16).SceneObject;
        row.AddIcon(Icon.Clock, 44, Style.Coin);
        row.AddLabel("Coin sale", bold: true, color: Style.Coin);
        var time = row.AddLabel("", bold: true, color: Style.Coin);
        row.Add<GoldSalesPromotionTime>(sale => sale.text = time);
    }

    private static SceneObject Make<T>(string name, GameState state, string heading,
        Icon icon, WatchVideoRewardType reward, string text) where T : Component, new()
    {
        var panel = UiKit.MakePanel<T>(name, state);
        var card = new Card(panel, heading);
        card.AddModel(icon, isHeap: true);
        card.AddText(text);
        if (state == GameState.COINS_STORE) AddSale(card);
        card.AddVideoOrOk(reward, icon);
        LuckyBoxButton.AddTo(card);
        return panel.SceneObject;
    }
}
