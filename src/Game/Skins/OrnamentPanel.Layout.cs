namespace Segno.Game;

// The line wears one hat after another on a large stage. The other hats lie on stands.
public sealed partial class OrnamentPanel
{
    private const int Columns = 3;
    private const float StageWidth = 1000;
    private const float StageHeight = 370;
    private const float StageTop = 404;
    private const float StandsTop = 846;

    // The horizontal distance of the stage and the stands from the middle of a wide window, as a share of the window's width.
    private const float WidePlace = 0.22f;

    // The distance between the rows of stands in units, which leaves room for a button below each stand.
    private const float RowGap = 92;
    private const float WideStageWidth = 1420;
    private const float WideStageHeight = 1200;
    private const float WideStands = 1.56f;
    private const float WideStandsTop = 440;

    // Explains how the player can get the locked hats.
    private Text source = null!;

    [Template("Prefab/Store/OrnamentPanel")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<OrnamentPanel>("OrnamentPanel", GameState.Ornament_Panel);
        var page = new Page(panel, "Hats");
        // Select the back button first, because all hats may be locked.
        page.Body.Find<Button>()!.AsFirstChoice();
        panel.source = page.Body.AddLabel("A present on the game’s birthday", color: Style.QuietText).Within(960).At(UiKit.Top, 0, -310);
        panel.source.SceneObject.Aside(0, 30, 1.4f);
        var running = LineStage.Add(page.Body, StageWidth, StageHeight);
        var stage = running.SceneObject.Parent!.RectTransform;
        var grid = page.Body.AddGrid(Columns, OrnamentItem.StandWidth, OrnamentItem.StandHeight);
        var stands = grid.Get<GridLayout>()!;
        stands.CentersLastRow = true;
        stands.Spacing = stands.Spacing with { Y = RowGap };
        panel.items = [.. Enum.GetValues<HatType>().Where(static hat => hat != HatType.None).Select(hat => OrnamentItem.MakeStand(grid, hat, running))];
        page.Body.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            var aside = !isWide ? 0 : Translator.rightToLeft ? -width * WidePlace : width * WidePlace;
            if (isWide) running.Resize(WideStageWidth, WideStageHeight);
            else running.Resize(StageWidth, StageHeight);
            stage.Place(isWide ? UiKit.Middle : UiKit.Top, new(-aside, isWide ? 0 : -StageTop), stage.Size);
            grid.Transform.LocalScale = new(isWide ? WideStands : 1);
            stands.At(UiKit.Top, aside, isWide ? -WideStandsTop : -StandsTop);
            foreach (var part in new Component[] { panel.source, page.Body.Find<BackButton>()! })
                part.SceneObject.RectTransform.AnchoredPosition = part.SceneObject.RectTransform.AnchoredPosition with { X = aside };
        });
        return panel.SceneObject;
    }
}
