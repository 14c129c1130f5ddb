namespace Segno.Game;

public sealed partial class OrnamentItem
{
    internal const float Width = 464;
    internal const float Height = 500;

    private const float ButtonWidth = 400;

    /// <summary>Creates the tile in the shop of skins that leads to the hats.</summary>
    internal static OrnamentItem MakeEntry(SceneObject grid) => Make(grid, HatType.CylinderHat, "Hats");

    internal static OrnamentItem Make(SceneObject grid, HatType hat) => Make(grid, hat, HatSelectionModel.NameKeyOf(hat));

    private static OrnamentItem Make(SceneObject grid, HatType hat, string title)
    {
        var root = grid.AddSheet("Tile", Width, Height).SceneObject;
        return root.Add<OrnamentItem>(item =>
        {
            item.hatType = hat;
            item.AddPictures(root, 190, 1.6f);
            item.title = root.AddLabel(title, Style.Small, bold: true).Within(Width - 60).At(UiKit.Bottom, 0, 130);
            item.decorateButton = AddAnswer(root, "Wear it", item.OnButtonDecorate, main: true);
            item.selectionButton = AddAnswer(root, "Take it off", item.OnButtonDecorateNone, main: false);
            item.enterButton = AddAnswer(root, "Open",
                static () => GameController.Instance.GetPanel(GameState.HEAD_STORE).OrNull()?.Get<ShopPanel>()?.OnButtonOpenOrnamentPanel(), main: false);
            item.noUnlock = root.AddBox("Locked", Color.Clear).Sized(Width, Height).SceneObject;
            item.noUnlock.AddPill("Mark", 60, 60, Style.Glass).AtCorner(20).SceneObject.AddIcon(Icon.Lock, 34);
            item.noUnlock.AddLabel("A present on the game’s birthday", Style.Small, color: Style.QuietText)
                .Sized(ButtonWidth, 100).At(UiKit.Bottom, 0, 24);
        });
    }

    private static SceneObject AddAnswer(SceneObject root, string text, Action clicked, bool main) =>
        root.AddButton(text, clicked, main: main, width: ButtonWidth).Sized(ButtonWidth, 104).At(UiKit.Bottom, 0, 20).SceneObject;
}
