/*
 * Builds the parts of the skin bar and stores them in fields that the selection logic uses later.
 * Make calls AddSkinBar while it creates the view. From then on scrollRectAnim shows and hides the
 * whole bar, scrollRectHelper reports drags, and Choose updates the details and the buttons. The
 * tiles are not made here: AddMissingTiles puts them into buttonContainer when the bar opens.
 */
namespace Segno.Game;

// Creates the skin bar: the selected skin, the list of skins and the start button.
public sealed partial class CharactersBar
{
    private const float BarHeight = 690;
    private const float ButtonWidth = 640;

    private void AddSkinBar()
    {
        // This label is a child of the view and not of the bar, so hiding the bar leaves it alone.
        // Its top offset is 172 + 96 = 268 units.
        todayFreeLevel = SceneObject.AddPill("TodayFreeLevel", 400, 84, Style.Glass).At(UiKit.Top, 0, -BelowCounters - 96).SceneObject;
        todayFreeLevel.AddLabel("Free today", Style.Small, bold: true).Within(340);

        var root = SceneObject.AddNode("SkinBar");
        root.RectTransform.Stretch();
        root.Add<PressGuard>();
        scrollRectAnim = root.Add<UiAnimation>(static animation => animation.SetFade(from: new(0, -200), Style.Normal));
        // The player can close the bar with the back key, or with a press outside the bar.
        var outside = root.AddBox("Outside", Color.Clear).SceneObject;
        // The order matters: this area is added before the ground and the body, so they lie in
        // front of it.
        outside.RectTransform.Stretch();
        outside.Add<BackButton>();
        outside.Add<Button>(static button =>
        {
            button.Clicked += static () => BeforePlayButtonsController.Instance?.HideSkinBar();
            button.IsBackdrop = true;
        });

        // The 400 extra units hang below the bottom edge, so the sheet's top stays at 690, level
        // with the body.
        root.AddBox("Ground", PanelShade.SheetColor).Sized(20000, BarHeight + 400).At(UiKit.Bottom, 0, -400);
        var body = root.AddNode("Body");
        body.RectTransform.Place(UiKit.Bottom, default, new(Canvas.Reference.X, BarHeight));
        infoContent = LineSettingsButton.MakeInfo(body).At(UiKit.Top, 0, -20);

        var view = body.AddNode("List").Add<ScrollView>(static view => (view.IsHorizontal, view.IsVertical) = (true, false))
            .Sized(Canvas.Reference.X, LineSettingsButton.SmallSize + 30).At(UiKit.Bottom, 0, 206);
        view.SceneObject.Add<Mask>();
        view.SceneObject.Add<Image>(static touch => touch.Color = Color.Clear);
        var row = view.SceneObject.AddRow(20);
        // Padding of half the remaining width on both sides lets the first and the last tile reach
        // the centre. With a single tile the content is exactly as wide as the view.
        row.Padding = new((Canvas.Reference.X - LineSettingsButton.SmallSize) / 2, 0, (Canvas.Reference.X - LineSettingsButton.SmallSize) / 2, 0);
        view.Content = row.SceneObject.RectTransform;
        buttonContainer = row.SceneObject;
        scrollRectHelper = view.SceneObject.Add<ScrollRectHelper>(static list => (list.snappToItemPos, list.snappSpeed) = (true, 12));

        playButton = body.AddButton("Play", TryStartGame, Icon.Play, main: true, width: ButtonWidth).At(UiKit.Bottom, 0, 36).AsFirstChoice().SceneObject;
        // Shares its place with the start button, because ShowButtons activates exactly one of the
        // two.
        buttonBuy = body.AddButton("Buy", BuyCurrentHead, main: true, width: ButtonWidth).At(UiKit.Bottom, 0, 36).AsFirstChoice().SceneObject;
        videoButton = LineSettingsButton.AddLendButton(body, UnlockCurrentLineViaVideo)
            .At(UiKit.Bottom, ButtonWidth / 2 + 110, 36).SceneObject.Get<WatchVideoBtn>()!;
    }

    /// <summary>
    /// The button gets no parent here, so the caller must attach it. A click does nothing while
    /// there is no BeforePlayButtonsController.
    /// </summary>
    internal static SceneObject MakeSkinButton()
    {
        var root = SceneObject.Rect("Skins");
        root.Add<UiAnimation>(static animation => (animation.fadeInOut, animation.ShowHideDuration) = (true, Style.Normal));
        root.AddHelp(Icon.Brush, "Skins", static () => BeforePlayButtonsController.Instance?.ClickedSkinButton(), HelpButton.RowWidth);
        return root;
    }
}
