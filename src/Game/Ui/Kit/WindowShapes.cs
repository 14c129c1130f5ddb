namespace Segno.Game;

/// <summary>Methods that arrange the parts of a screen in a wide window.</summary>
internal static class WindowShapes
{
    public static void FollowWindow(this SceneObject part, Action<float> arrange) => part.Add<WindowShape>(shape => shape.Changed += arrange);

    /// <summary>Gives the grid as many columns as fit into the window, but at least as many as it has now. The list grows with the grid.</summary>
    /// <param name="grid">The current size of its cells determines how many columns fit, even if the cells grow later.</param>
    /// <param name="size">The scale that <see cref="Magnify"/> gives the list in a wide window.</param>
    public static SceneObject FillWindow(this SceneObject grid, float size = 1)
    {
        const float margin = 160;
        var layout = grid.Get<GridLayout>()!;
        var least = layout.Columns;
        var step = layout.CellSize.X + layout.Spacing.X;
        grid.FollowWindow(width =>
        {
            var scale = WindowShape.HasTwoColumns(width) ? size : 1;
            layout.Columns = Math.Max(least, (int)((width - 2 * margin + layout.Spacing.X) / (step * scale)));
            if (grid.FindAbove<ScrollView>() is not { } list) return;
            var window = list.SceneObject.RectTransform;
            window.Size = window.Size with { X = Math.Max(Canvas.Reference.X, layout.Columns * step) };
        });
        return grid;
    }

    /// <summary>Sets the size of a grid's cells in a wide window, in units.</summary>
    public static SceneObject GrowCells(this SceneObject grid, Vector2 wide)
    {
        var layout = grid.Get<GridLayout>()!;
        var upright = layout.CellSize;
        grid.FollowWindow(width => layout.CellSize = WindowShape.HasTwoColumns(width) ? wide : upright);
        return grid;
    }

    /// <summary>
    /// Moves a part by `x` and `y` units in a wide window, and multiplies its scale by `size` there. `x` is measured in the reading direction.
    /// </summary>
    public static SceneObject Aside(this SceneObject part, float x, float y = 0, float size = 1)
    {
        var (place, isAside) = (part.RectTransform, false);
        var way = new Vector2(Translator.rightToLeft ? -x : x, y);
        part.FollowWindow(width =>
        {
            if (WindowShape.HasTwoColumns(width) == isAside) return;
            isAside = !isAside;
            place.AnchoredPosition += isAside ? way : -way;
            place.LocalScale *= isAside ? size : 1 / size;
        });
        return part;
    }
    /// <summary>In a wide window, enlarges the rows of the list by the factor `size` and lowers its upper edge by `lower` units.</summary>
    public static void Magnify(this ScrollView list, float size, float lower = 0)
    {
        var place = list.SceneObject.RectTransform;
        var (start, height) = (place.AnchoredPosition, place.Size.Y);
        list.SceneObject.FollowWindow(width =>
        {
            var (scale, way) = WindowShape.HasTwoColumns(width) ? (size, lower) : (1, 0);
            place.LocalScale = Vector3.One * scale;
            place.AnchoredPosition = start with { Y = start.Y - way };
            place.Size = place.Size with { Y = (height - way) / scale };
        });
    }
}
