namespace Segno.Game;

/// <summary>The cards that a player meets who has run out of something: they tell where more comes from, and give some for a video.</summary>
public static class StorePanel
{
    [Template("Panel/GetHeartsPanel")]
    private static SceneObject Hearts() => Make<HeartsPanel>("GetHeartsPanel", GameState.GET_HEARTS, "Heart", Icon.Heart,
        WatchVideoRewardType.HEARTS, "A heart lets a run go on from its last crown. The end of each new level has some for you.");

    [Template("Panel/GetCoinsPanel")]
    private static SceneObject Coins() => Make<CoinsPanel>("GetCoinsPanel", GameState.COINS_STORE, "Gems", Icon.Coin,
        WatchVideoRewardType.RECHARGE_COINS, "Each level pays coins for the diamonds and crowns that you bring home.");

    private static SceneObject Make<T>(string name, GameState state, string heading, Icon icon, WatchVideoRewardType reward, string text) where T : Component, new()
    {
        var panel = UiKit.MakePanel<T>(name, state);
        var card = new Card(panel, heading);
        card.AddPicture(icon, Style.Of(icon));
        card.AddText(text);
        card.AddVideoOrOk(reward, icon);
        LuckyBoxButton.AddTo(card);
        return panel.SceneObject;
    }
}
