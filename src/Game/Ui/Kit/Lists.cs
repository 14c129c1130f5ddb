namespace Segno.Game;

/// <summary>The parts that repeat: lists that scroll, their rows, and grids of tiles. All run in the direction of the language.</summary>
public static class Lists
{
    private const float RowWidth = 880;
    private const float Inset = 56;
    private const float IconSize = 64;

    /// <summary>A window onto a column, which is the view's content and as high as what it is given.</summary>
    public static ScrollView AddList(this SceneObject parent, float width, float height, float gap = 28)
    {
        var window = parent.AddNode("List");
        window.RectTransform.Size = new(width, height);
        window.Add<Mask>();
        // A finger may pull between the rows, too.
        window.Add<Image>(static touch => touch.Color = Color.Clear);
        var column = window.AddColumn(gap).At(UiKit.Top);
        column.Padding = new(0, gap, 0, gap);
        var view = window.Add<ScrollView>(made => made.Content = column.SceneObject.RectTransform);
        window.Add<ListEdges>();
        return view;
    }

    /// <summary>A row with an icon, a text that may change, and a quiet line below it. At its end stays room for what <see cref="AtEnd"/> puts there.</summary>
    public static Entry AddEntry(this SceneObject column, Icon icon, string text, string? detail = null, float room = 0)
    {
        var row = column.AddPill(icon.ToString(), RowWidth, Style.ButtonHeight);
        row.SceneObject.AddIcon(icon, IconSize).AtStart(Inset);
        var start = Inset + IconSize + 36;
        var width = RowWidth - start - Inset - room;
        var label = row.SceneObject.AddLabel(text, bold: true).Within(width).AtStart(start, detail is null ? 0 : 26);
        return new(row, label, detail is null ? null : row.SceneObject.AddLabel(detail, Style.Small, color: Style.QuietText).Within(width).AtStart(start, -32));
    }

    /// <summary>Marks a row that leads to a page of its own.</summary>
    public static void AddArrow(this Image row) => row.SceneObject.AddIcon(UiKit.Onward, 40, Style.QuietText).AtEnd();

    /// <summary>A place at the side of the parent where a line of the language begins.</summary>
    public static T AtStart<T>(this T part, float inset = Inset, float y = 0) where T : Component => part.AtSide(Translator.rightToLeft, inset, y);

    /// <summary>A place at the side where it ends.</summary>
    public static T AtEnd<T>(this T part, float inset = Inset, float y = 0) where T : Component => part.AtSide(!Translator.rightToLeft, inset, y);

    /// <summary>The upper corner on that side.</summary>
    public static T AtCorner<T>(this T part, float inset = 0) where T : Component =>
        Translator.rightToLeft ? part.At(UiKit.TopLeft, inset, -inset) : part.At(UiKit.TopRight, -inset, -inset);

    /// <summary>Tiles of one size, row by row.</summary>
    public static SceneObject AddGrid(this SceneObject parent, int columns, float width, float height, float gap = 24)
    {
        var grid = parent.AddNode("Grid");
        grid.Add<GridLayout>(layout =>
        {
            layout.Columns = columns;
            layout.CellSize = new(width, height);
            layout.Spacing = new(gap);
            layout.FitsContent = layout.FollowsReading = true;
        });
        return grid;
    }

    public static Tile AddTile(this SceneObject grid, string caption, Action clicked) => Tile.Make(grid, caption, clicked);

    private static T AtSide<T>(this T part, bool isRight, float inset, float y) where T : Component
    {
        // Also where it had to shrink.
        if (part is Text text) text.Anchor = isRight ? TextAnchor.MiddleRight : TextAnchor.MiddleLeft;
        return part.At(isRight ? UiKit.Right : UiKit.Left, isRight ? -inset : inset, y);
    }
}

/// <summary>A row of a list.</summary>
public readonly record struct Entry(Image Row, Text Label, Text? Detail);
