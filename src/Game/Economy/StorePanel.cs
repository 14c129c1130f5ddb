namespace Segno.Game;

/// <summary>The screens that a player meets who has run out of something. There is nothing to buy: they tell where more comes from.</summary>
public static class StorePanel
{
    [Template("Panel/GetHeartsPanel")]
    public static SceneObject Hearts()
    {
        var panel = Make<UiAnimation>("GetHeartsPanel", GameState.GET_HEARTS, "Heart",
            "A heart lets a run go on from its last crown. The end of each new level has some for you.");
        return AddPicture(panel, Icon.Heart, Style.Heart);
    }

    [Template("Panel/GetCoinsPanel")]
    public static SceneObject Coins()
    {
        var panel = Make<UiAnimation>("GetCoinsPanel", GameState.COINS_STORE, "Gems",
            "Each level pays coins for the diamonds and crowns that you bring home.");
        panel.SceneObject.Add<CoinsPanel>();
        return AddPicture(panel, Icon.Coin, Style.Coin);
    }

    /// <summary>A panel with a title above its middle, a text below it and the way back; its content goes into "Body".</summary>
    internal static T Make<T>(string name, GameState state, string title, string text) where T : UiAnimation, new()
    {
        var panel = UiKit.MakePanel<T>(name, state);
        var body = panel.SceneObject.AddBody();
        body.AddLabel(title, Style.Title, bold: true).At(UiKit.Middle, 0, 520);
        body.AddLabel(text, Style.Body, color: Style.QuietText).Sized(820, 200).At(UiKit.Middle, 0, -370);
        var back = panel.SceneObject.Add<BackToPrevState>();
        var close = body.AddButton("OK", back.Clicked, main: true).At(UiKit.Middle, 0, -600).AsFirstChoice();
        close.SceneObject.Add<BackButton>();
        return panel;
    }

    private static SceneObject AddPicture(UiAnimation panel, Icon icon, Color color)
    {
        var body = panel.SceneObject.Child("Body")!;
        body.AddPicture("glow", 1000, 1000, color.WithAlpha(0.35f)).At(UiKit.Middle, 0, 120);
        body.AddIcon(icon, 320, color).At(UiKit.Middle, 0, 120).SceneObject.Add<PopIn>();
        return panel.SceneObject;
    }
}
