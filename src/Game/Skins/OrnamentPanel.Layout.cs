namespace Segno.Game;

public sealed partial class OrnamentPanel
{
    // Says where a locked hat comes from.
    private Text source = null!;

    [Template("Prefab/Store/OrnamentPanel")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<OrnamentPanel>("OrnamentPanel", GameState.Ornament_Panel);
        var page = new Page(panel, "Hats");
        // The back button takes the first selection, because all hats may be locked.
        page.Body.Find<Button>()!.AsFirstChoice();
        panel.source = page.Body.AddLabel("A present on the game’s birthday", color: Style.QuietText).Within(960).At(UiKit.Top, 0, -310);
        const float wideSize = 1.25f;
        var list = page.AddList(below: 60);
        list.FindAbove<ScrollView>()!.Magnify(wideSize, lower: 180);
        var grid = list.AddGrid(2, OrnamentItem.Width, OrnamentItem.Height).FillWindow(wideSize);
        grid.Get<GridLayout>()!.CentersLastRow = true;
        panel.items = [.. Enum.GetValues<HatType>().Where(static hat => hat != HatType.None).Select(hat => OrnamentItem.Make(grid, hat))];
        return panel.SceneObject;
    }
}
