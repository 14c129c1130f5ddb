namespace Segno.Game;

/// <summary>Creates scrolling lists, their rows, and grids of tiles. All follow the reading direction of the language.</summary>
public static class Lists
{
    private const float RowWidth = 880;
    private const float Inset = 56;
    private const float IconSize = 64;

    /// <summary>Adds a window with a scrolling column. The column is the content of the view and grows with its children.</summary>
    public static ScrollView AddList(this SceneObject parent, float width, float height, float gap = 28)
    {
        var window = parent.AddNode("List");
        window.RectTransform.Size = new(width, height);
        window.Add<Mask>();
        // An invisible graphic lets the player drag the list between the rows as well.
        window.Add<Image>(static touch => touch.Color = Color.Clear);
        var column = window.AddColumn(gap).At(UiKit.Top);
        column.Padding = new(0, gap, 0, gap);
        var view = window.Add<ScrollView>(made => made.Content = column.SceneObject.RectTransform);
        window.Add<ListEdges>();
        return view;
    }

    /// <summary>
    /// Adds a row with an icon and a text, and below the text a less prominent line if `detail` is not null. `room` is the free width at the end, for
    /// parts placed by <see cref="AtEnd"/>.
    /// </summary>
    public static Entry AddEntry(this SceneObject column, Icon icon, string text, string? detail = null, float room = 0)
    {
        var row = column.AddBlock(icon.ToString(), RowWidth, Style.ButtonHeight);
        row.SceneObject.AddIcon(icon, IconSize).AtStart(Inset);
        var start = Inset + IconSize + 36;
        var width = RowWidth - start - Inset - room;
        var label = row.SceneObject.AddLabel(text, bold: true).Within(width).AtStart(start, detail is null ? 0 : 26);
        return new(row, label, detail is null ? null : row.SceneObject.AddLabel(detail, Style.Small, color: Style.QuietText).Within(width).AtStart(start, -32));
    }

    /// <summary>Adds the arrow that marks rows which open another page.</summary>
    public static void AddArrow(this Image row) => row.SceneObject.AddIcon(UiKit.Onward, 40, Style.QuietText).AtEnd();

    /// <summary>Places the part at the side of its parent where a line of text begins.</summary>
    public static T AtStart<T>(this T part, float inset = Inset, float y = 0) where T : Component => part.AtSide(Translator.rightToLeft, inset, y);

    /// <summary>Places the part at the side of its parent where a line of text ends.</summary>
    public static T AtEnd<T>(this T part, float inset = Inset, float y = 0) where T : Component => part.AtSide(!Translator.rightToLeft, inset, y);

    /// <summary>Places the part in the upper corner at the side where a line of text ends.</summary>
    public static T AtCorner<T>(this T part, float inset = 0) where T : Component =>
        Translator.rightToLeft ? part.At(UiKit.TopLeft, inset, -inset) : part.At(UiKit.TopRight, -inset, -inset);

    /// <summary>Adds an empty grid for tiles of the same size.</summary>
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
        // Align the text to the side, because a text that had to shrink would otherwise not touch the side.
        if (part is Text text) text.Anchor = isRight ? TextAnchor.MiddleRight : TextAnchor.MiddleLeft;
        return part.At(isRight ? UiKit.Right : UiKit.Left, isRight ? -inset : inset, y);
    }
}

/// <summary>A row of a list.</summary>
public readonly record struct Entry(Image Row, Text Label, Text? Detail);
