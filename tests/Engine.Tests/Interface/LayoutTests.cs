/*
 * Checks where rows, columns and grids put their children and which sizes they ask for. The
 * layouts are arranged either directly by Arrange, by reading PreferredSize, or by Host.Step, and
 * the tests rely on all three. Left and Bottom turn the resulting positions into distances from
 * the parent's edges, so that the expected numbers can be added up from padding, sizes and
 * spacing.
 */
namespace Segno.Engine.Tests;

public class LayoutTests : InterfaceTest
{
    [Fact]
    public void RowsSkipWhatIsHiddenDyingOrIgnored()
    {
        var row = Make<RowLayout>(0, 0, 500, 100, fill: static row =>
        {
            row.Spacing = new(10, 0);
            row.Padding = new(5, 5, 5, 5);
            row.Anchor = TextAnchor.MiddleLeft;
        });
        var items = Enumerable.Range(0, 5).Select(_ => Make<Image>(0, 0, 50, 50, row.SceneObject).SceneObject).ToList();
        items[0].IsActive = false;
        // The object stays among the children until the next step, so the layout has to pass over
        // it by itself.
        items[1].Destroy();
        items[2].Add<LayoutElement>().IsIgnored = true;
        // The minimum widens the place in the row but not the image, which stays 50 wide. The next
        // item starts at 5 + 80 + 10 = 95, and the whole row asks for 5 + 80 + 10 + 50 + 5 = 150.
        items[3].Add<LayoutElement>().MinSize = new(80, 0);
        row.Arrange();
        Assert.Equal([5f, 95f], items.Skip(3).Select(Left));
        Assert.Equal(new(150, 60), row.PreferredSize);
        Assert.Equal(50, items[3].RectTransform.Size.X);

        // The row is 500 wide, so the last item starts at 500 - 5 - 50 = 445 and the one before it
        // at 445 - 10 - 80 = 355. No call to Arrange is needed here, as the step does it.
        row.Anchor = TextAnchor.MiddleRight;
        Host.Step();
        Assert.Equal([355f, 445f], items.Skip(3).Select(Left));
    }

    [Fact]
    public void AColumnFitsItselfToWrappedTextsAndGroupsInside()
    {
        var column = Make<ColumnLayout>(0, 0, 300, 10, fill: static column =>
        {
            column.FitsContent = true;
            column.StretchesChildren = true;
            column.Spacing = new(0, 20);
        });
        var text = Make<Text>(0, 0, 50, 50, column.SceneObject, static text =>
        {
            text.Content = "one two three four five six";
            text.FontSize = 50;
            text.FitsContent = true;
        });
        var row = Make<RowLayout>(0, 0, 50, 50, column.SceneObject, static row => row.FitsContent = true);
        Make<Image>(0, 0, 70, 70, row.SceneObject);

        // Reading the size already stretches the text to 300. This must come first, because the
        // height of a wrapped text depends on its width. The inner row likewise counts with the 70
        // of its image and not with its own 50.
        var height = column.PreferredSize.Y;
        Assert.Equal(300, text.SceneObject.RectTransform.Size.X);
        Assert.Equal(text.PreferredHeight + 20 + 70, height, 0.1f);
        Assert.True(text.PreferredHeight > 150);
        Host.Step();
        Assert.Equal(height, column.SceneObject.RectTransform.Size.Y, 0.1f);
        Assert.Equal(300, column.SceneObject.RectTransform.Size.X);
    }

    [Fact]
    public void StretchedChildrenShareTheRowWhoeverComesAndGoes()
    {
        var row = Make<RowLayout>(0, 0, 600, 100, fill: static row => row.StretchesChildren = true);
        var items = Enumerable.Range(0, 3).Select(_ => Make<Image>(0, 0, 50, 50, row.SceneObject).SceneObject).ToList();
        Host.Step();
        Assert.Equal([0f, 200f, 400f], items.Select(Left));
        // Two remaining children get 600 / 2 = 300 each instead of 200. The hidden one later
        // returns to the first place and not to the end.
        items[0].IsActive = false;
        row.Arrange();
        Assert.Equal([0f, 300f], items.Skip(1).Select(Left));
        items[0].IsActive = true;
        row.Arrange();
        Assert.Equal([0f, 200f, 400f], items.Select(Left));
        Assert.Equal(new(200, 100), items[0].RectTransform.Size);
    }

    [Fact]
    public void AGridFillsRowsFromTheTop()
    {
        var grid = Make<GridLayout>(0, 0, 1, 1, fill: static grid =>
        {
            grid.CellSize = new(100, 50);
            grid.Columns = 2;
            grid.Spacing = new(10, 10);
            grid.FitsContent = true;
        });
        var items = Enumerable.Range(0, 3).Select(_ => Make<Image>(0, 0, 5, 5, grid.SceneObject).SceneObject).ToList();
        grid.Arrange();
        // Two columns take 100 + 10 + 100 = 210, and three items need two rows, 50 + 10 + 50 =
        // 110. The first row therefore has its bottom at 60 and the third item lies at 0. The
        // children's own size of 5 plays no part.
        Assert.Equal(new(210, 110), grid.SceneObject.RectTransform.Size);
        Assert.Equal([new(0, 60), new(110, 60), new(0, 0)], items.Select(item => new Vector2(Left(item), Bottom(item))));
    }

    /// <summary>
    /// Rect.X is the left edge as seen from the pivot, so the result does not depend on where the
    /// pivots are. With both in the middle, an item 50 wide at -220 in a row 500 wide gives -220 -
    /// 25 + 250 = 5.
    /// </summary>
    private static float Left(SceneObject item) => item.RectTransform.LocalPosition.X + item.RectTransform.Rect.X - item.Parent!.RectTransform.Rect.X;

    /// <summary>
    /// Counts upwards from the parent's lower edge, so higher rows have larger values.
    /// </summary>
    private static float Bottom(SceneObject item) => item.RectTransform.LocalPosition.Y + item.RectTransform.Rect.Y - item.Parent!.RectTransform.Rect.Y;
}
