namespace Segno.Game;

public sealed partial class ShopPanel
{
    private const float ListTop = 250;
    private const float ListHeight = 1180;
    private const float ButtonWidth = 640;

    private Text markedName = null!;
    private Text markedDescription = null!;
    private PriceButton buyButton = null!;
    private Button playButton = null!;
    private Button lendButton = null!;

    [Template("Panel/ShopPanel")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<ShopPanel>("ShopPanel", GameState.HEAD_STORE);
        var body = new Page(panel, "Skins", isTab: true).Body;
        var view = body.AddList(Canvas.Reference.X, ListHeight).At(UiKit.Top, 0, -ListTop);
        panel.scrollRectHelper = view.SceneObject.Add<ScrollRectHelper>();
        World.Build("Shop/Events")!.SetParent(view.Content.SceneObject, keepWorldPose: false);
        World.Build("Shop/HalloweenOffer")!.SetParent(view.Content.SceneObject, keepWorldPose: false);
        panel.buttonContainer = view.Content.SceneObject.AddGrid(2, LineSettingsButton.Width, LineSettingsButton.Height).FillWindow();
        panel.moreGames = OptionsPanel.AddMoreGames(view.Content.SceneObject);
        panel.AddFoot(body);
        return panel.SceneObject;
    }

    private void AddFoot(SceneObject body)
    {
        markedName = body.AddLabel("", Style.Body, bold: true).Within(900).At(UiKit.Bottom, 0, 408);
        markedDescription = body.AddLabel("", Style.Small, color: Style.QuietText).Within(900).At(UiKit.Bottom, 0, 360);
        buyButton = body.AddPriceButton("Buy", Icon.Coin, 0, Buy, ButtonWidth).At(UiKit.Bottom, 0, 190).AsFirstChoice();
        playButton = body.AddButton("Play", SelectOrBuy, Icon.Play, main: true, width: ButtonWidth).At(UiKit.Bottom, 0, 190).AsFirstChoice();
        lendButton = LineSettingsButton.AddLendButton(body, () => UnlockLineViaVideo(currentLineParams!.Type)).At(UiKit.Bottom, ButtonWidth / 2 + 110, 190);
        videoButton = lendButton.SceneObject.Get<WatchVideoBtn>()!;
    }

    // Shows the price until the player owns the skin permanently. The tile of a lent skin shows that it is lent.
    private void ShowMarked()
    {
        if (currentLineParams.OrNull() is not { } skin || LineCustomizationController.Instance is not { } skins) return;
        markedName.Content = skins.GetName(skin.Type, true);
        markedDescription.Content = skins.GetDescription(skin.Type);
        var isForSale = !skin.IsUnlocked && skin.Price > 0 || SkinShopController.Instance.JustSold == skin.Type;
        if (isForSale) buyButton.Price = skin.Price;
        buyButton.SceneObject.IsActive = isForSale;
        playButton.SceneObject.IsActive = !isForSale;
        LineSettingsButton.ShowLendButton(lendButton.SceneObject, skin);
        if (playButton.SceneObject.Find<TextTranslator>(includeInactive: true) is not { } answer) return;
        answer.key = skins.IsUnlocked(skin.Type) ? "Play" : "UNLOCK";
        answer.Refresh();
    }
}
