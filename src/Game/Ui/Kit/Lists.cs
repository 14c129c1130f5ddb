namespace Segno.Game;

/// <summary>Creates scrolling lists, their rows, and grids.</summary>
public static class Lists
{
    private const float RowWidth = 880;
    private const float Inset = 56;
    private const float IconSize = 64;

    /// <summary>Adds a vertical list that can scroll. Add the rows to the content of the returned view.</summary>
    public static ScrollView AddList(this SceneObject parent, float width, float height, float gap = 28)
    {
        var window = parent.AddNode("List");
        window.RectTransform.Size = new(width, height);
        window.Add<Mask>();
        // This invisible image takes touches between the rows, so that the player can drag the list there.
        window.Add<Image>(static touch => touch.Color = Color.Clear);
        var column = window.AddColumn(gap).At(UiKit.Top);
        column.Padding = new(0, gap, 0, gap);
        var view = window.Add<ScrollView>(made => made.Content = column.SceneObject.RectTransform);
        window.Add<ListEdges>();
        return view;
    }

    /// <summary>
    /// Adds a row with an icon, a text, and a second text below it if `detail` is not null. `room` reserves space at the end of the row, for example
    /// for a button.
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

    /// <summary>Adds an arrow to a row, which shows that the row opens another page.</summary>
    public static void AddArrow(this Image row) => row.SceneObject.AddIcon(UiKit.Onward, 40, Style.QuietText).AtEnd();

    /// <summary>Places the part at the left side of its parent, or at the right side in languages that are read from right to left.</summary>
    public static T AtStart<T>(this T part, float inset = Inset, float y = 0) where T : Component => part.AtSide(Translator.rightToLeft, inset, y);

    /// <summary>Places the part at the right side of its parent, or at the left side in languages that are read from right to left.</summary>
    public static T AtEnd<T>(this T part, float inset = Inset, float y = 0) where T : Component => part.AtSide(!Translator.rightToLeft, inset, y);

    /// <summary>Places the part in the upper right corner of its parent, or in the upper left one in languages that are read from right to left.</summary>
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
        // Align the text to the same side, so that it stays there even if it shrinks.
        if (part is Text text) text.Anchor = isRight ? TextAnchor.MiddleRight : TextAnchor.MiddleLeft;
        return part.At(isRight ? UiKit.Right : UiKit.Left, isRight ? -inset : inset, y);
    }
}

/// <summary>A row of a list.</summary>
public readonly record struct Entry(Image Row, Text Label, Text? Detail);
