namespace Segno.Game;

public sealed partial class OrnamentPanel
{
    [Template("Prefab/Store/OrnamentPanel")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<OrnamentPanel>("OrnamentPanel", GameState.Ornament_Panel);
        var page = new Page(panel, "Hats");
        // The back button takes the first selection, because all hats may be locked.
        page.Body.Find<Button>()!.AsFirstChoice();
        const float wideSize = 1.25f;
        page.List.FindAbove<ScrollView>()!.Magnify(wideSize, lower: 240);
        var grid = page.List.AddGrid(2, OrnamentItem.Width, OrnamentItem.Height).FillWindow(wideSize);
        panel.items = [.. Enum.GetValues<HatType>().Where(static hat => hat != HatType.None).Select(hat => OrnamentItem.Make(grid, hat))];
        return panel.SceneObject;
    }
}
