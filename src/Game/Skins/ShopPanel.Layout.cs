namespace Segno.Game;

public sealed partial class ShopPanel
{
    private const float ListTop = 250;
    private const float ListHeight = 1108;
    private const int UprightColumns = 3;
    private const float UprightTiles = 0.7f;
    private const float ButtonWidth = 640;

    // The size and the position of the selected skin in a wide window, where the skin stands beside the list.
    private const float ChosenWidth = 900;
    private const float ChosenLift = 330;
    private const float ChosenSize = 1.25f;
    private const float PictureHeight = 900;
    private const float PictureSize = 2.2f;

    // The position and the scale of the selected skin's image in an upright window, where the image stands beside the name.
    private static readonly Vector2 UprightPlace = new(-370, 428);
    private const float UprightSize = 0.95f;
    private const float UprightStart = -250;
    private const float UprightText = 740;

    // The position, height and scale of the list in a wide window. Without a banner above the tiles, the list has room for three complete rows and
    // the upper edge of the next row.
    private const float WideListTop = 160;
    private const float WideListHeight = 1585;
    private const float WideTiles = 1.02f;

    private RectTransform list = null!;
    private SceneObject foot = null!;
    private float windowWidth;
    private Text markedName = null!;
    private Text markedDescription = null!;
    private PriceButton buyButton = null!;
    private Button playButton = null!;
    private Button lendButton = null!;
    private SceneObject markedPicture = null!;

    [Template("Panel/ShopPanel")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<ShopPanel>("ShopPanel", GameState.HEAD_STORE);
        var page = new Page(panel, "Skins", isTab: true);
        var body = page.Body;
        var view = body.AddList(Canvas.Reference.X, ListHeight).At(UiKit.Top, 0, -ListTop);
        panel.scrollRectHelper = view.SceneObject.Add<ScrollRectHelper>();
        World.Build("Shop/Events")!.SetParent(view.Content.SceneObject, keepWorldPose: false);
        World.Build("Shop/HalloweenOffer")!.SetParent(view.Content.SceneObject, keepWorldPose: false);
        panel.buttonContainer = view.Content.SceneObject.AddGrid(2, LineSettingsButton.Width, LineSettingsButton.Height);
        panel.moreGames = OptionsPanel.AddMoreGames(view.Content.SceneObject);
        (panel.list, panel.foot) = (view.SceneObject.RectTransform, body.AddBody());
        panel.AddFoot(panel.foot);
        view.SceneObject.FollowWindow(width =>
        {
            panel.windowWidth = width;
            panel.Arrange();
        });
        return panel.SceneObject;
    }

    private void Arrange()
    {
        var isWide = WindowShape.HasTwoColumns(windowWidth);
        var tiles = buttonContainer.Get<GridLayout>()!;
        var step = tiles.CellSize.X + tiles.Spacing.X;
        var (room, side) = (windowWidth - ChosenWidth - 2 * Style.Margin, Translator.rightToLeft ? -1 : 1);
        tiles.Columns = isWide ? FillRows(Math.Max(2, (int)(room / (step * WideTiles)))) : UprightColumns;
        list.LocalScale = new(isWide ? WideTiles : UprightTiles);
        list.Size = isWide ? new(tiles.Columns * step, WideListHeight / WideTiles) : new Vector2(Canvas.Reference.X, ListHeight) / UprightTiles;
        list.AnchoredPosition = new(isWide ? side * ChosenWidth / 2 : 0, isWide ? -WideListTop : -ListTop);
        // The list and the selected skin are centred in the window as one group.
        var listWidth = tiles.Columns * step * WideTiles;
        foot.RectTransform.AnchoredPosition = isWide ? new(-side * listWidth / 2, ChosenLift) : default;
        foot.Transform.LocalScale = new(isWide ? ChosenSize : 1);
        var picture = markedPicture.Parent!.Parent!.RectTransform;
        picture.AnchoredPosition = isWide ? new(0, PictureHeight) : UprightPlace * new Vector2(side, 1);
        picture.LocalScale = new(isWide ? 1 : UprightSize / PictureSize);
        foreach (var text in new[] { markedName, markedDescription })
        {
            var place = text.Within(isWide ? 900 : UprightText).SceneObject.RectTransform;
            // In an upright window, the texts start beside the image.
            place.Pivot = place.Pivot with { X = isWide ? 0.5f : side < 0 ? 1 : 0 };
            place.AnchoredPosition = place.AnchoredPosition with { X = isWide ? 0 : side * UprightStart };
        }

        // In a wide window, there is no room for the round button beside the price.
        lendButton.SceneObject.RectTransform.AnchoredPosition = isWide ? new(270, 510) : new(ButtonWidth / 2 + 110, 190);
    }

    // Returns the number of columns for rows of similar length, at most `max`.
    private int FillRows(int max)
    {
        var count = buttonContainer.Children.Count(static tile => tile.IsActive);
        var rows = Math.Max((count + max - 1) / max, 1);
        return count == 0 ? max : Math.Max((count + rows - 1) / rows, 2);
    }

    private void AddFoot(SceneObject body)
    {
        var picture = body.AddNode("Chosen");
        picture.RectTransform.At(UiKit.Bottom, 0, PictureHeight);
        picture.AddPicture("glow", 900, 900, Style.Accent.WithAlpha(0.28f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.1f);
        var turning = picture.AddNode("Turning");
        turning.Add<Sway>();
        markedPicture = RewardSlot.Add(turning, PictureSize);
        markedName = body.AddLabel("", 56, bold: true).Within(900).At(UiKit.Bottom, 0, 408);
        markedDescription = body.AddLabel("", Style.Small, color: Style.QuietText).Within(900).At(UiKit.Bottom, 0, 360);
        buyButton = body.AddPriceButton("Buy", Icon.Coin, 0, Buy, ButtonWidth).At(UiKit.Bottom, 0, 190).AsFirstChoice();
        playButton = body.AddButton("Play", UseMarked, Icon.Play, main: true, width: ButtonWidth).At(UiKit.Bottom, 0, 190).AsFirstChoice();
        lendButton = LineSettingsButton.AddLendButton(body, () => UnlockLineViaVideo(currentLineParams!.Type)).At(UiKit.Bottom);
        videoButton = lendButton.SceneObject.Get<WatchVideoBtn>()!;
    }

    // Updates the image, the texts and the buttons of the selected skin.
    private void ShowMarked()
    {
        // Ignore changes that are reported while the page closes, because its parts are already destroyed then.
        if (markedPicture.OrNull() is null) return;
        if (currentLineParams.OrNull() is not { } skin || LineCustomizationController.Instance is not { } skins) return;
        markedName.Content = skins.GetName(skin.Type, true);
        markedDescription.Content = skins.GetDescription(skin.Type);
        if (markedPicture.Get<PrefabLoader>()!.OriginPrefabPath != skin.ThumbnailPath) RewardSlot.Load(markedPicture, skin.ThumbnailPath);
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
