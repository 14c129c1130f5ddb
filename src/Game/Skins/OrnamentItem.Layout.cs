namespace Segno.Game;

public sealed partial class OrnamentItem
{
    internal const float Width = 464;
    internal const float Height = 500;

    private const float ButtonWidth = 400;
    private const float ButtonHeight = 104;

    /// <summary>Creates the tile in the shop of skins that leads to the hats.</summary>
    internal static OrnamentItem MakeEntry(SceneObject grid) => Make(grid, HatType.CylinderHat, "Hats");

    internal static OrnamentItem Make(SceneObject grid, HatType hat) => Make(grid, hat, HatSelectionModel.NameKeyOf(hat));

    private static OrnamentItem Make(SceneObject grid, HatType hat, string title)
    {
        var root = grid.AddSheet("Tile", Width, Height).SceneObject;
        return root.Add<OrnamentItem>(item =>
        {
            item.hatType = hat;
            item.AddPictures(root, 180, 1.8f);
            item.title = root.AddLabel(title, Style.Small, bold: true).Within(Width - 60).At(UiKit.Bottom, 0, 130);
            item.decorateButton = AddAnswer(root, "Wear it", item.OnButtonDecorate, main: true);
            item.selectionButton = AddAnswer(root, "Take it off", item.OnButtonDecorateNone, main: false);
            item.enterButton = AddAnswer(root, "Open",
                static () => GameController.Instance.GetPanel(GameState.HEAD_STORE).OrNull()?.Get<ShopPanel>()?.OnButtonOpenOrnamentPanel(), main: false);
            item.noUnlock = root.AddBox("Locked", Color.Clear).Sized(ButtonWidth, ButtonHeight).At(UiKit.Bottom, 0, 20).SceneObject;
            item.noUnlock.AddIcon(Icon.Lock, 56, Style.QuietText);
        });
    }

    private static SceneObject AddAnswer(SceneObject root, string text, Action clicked, bool main) =>
        root.AddButton(text, clicked, main: main, width: ButtonWidth).Sized(ButtonWidth, ButtonHeight).At(UiKit.Bottom, 0, 20).SceneObject;
}
