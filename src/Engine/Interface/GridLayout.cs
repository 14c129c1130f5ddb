/*
 * Derives the place of each cell from its index and the number of items, using one size
 * calculation for both the preferred size and the placement, so the two agree; a column count
 * below 1 counts as 1.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Arranges children in cells of equal size, row by row from the top.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Authored] public Vector2 CellSize { get; set; } = new(100, 100);
    [Authored] public int Columns { get; set; } = 3;

    /// <summary>Whether an incomplete last row is centred.</summary>
    [Authored] public bool CentersLastRow { get; set; }

    public override Vector2 PreferredSize => ContentSize(Items().Count) + PaddingSize;

    private protected override void PlaceItems(List<RectTransform> items)
    {
        if (items.Count == 0) return;
        var size = ContentSize(items.Count);
        var corner = Corner(size);
        var last = Math.Min(items.Count, Math.Max(Columns, 1)) - 1;
        // The number of empty cells in the last row.
        var free = last - (items.Count - 1) % (last + 1);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Size = CellSize;
            var (row, column) = Math.DivRem(i, Math.Max(Columns, 1));
            if (RunsFromRight) column = last - column;
            // With 5 items in 3 columns, one cell is free, so items 3 and 4 are the last row and
            // move half a step to the right, or to the left if rows run from the right.
            var shift = CentersLastRow && i >= items.Count + free - last - 1 ? (RunsFromRight ? -free : free) / 2f : 0;
            items[i].SetCorner(new(corner.X + (column + shift) * (CellSize.X + Spacing.X), corner.Y + size.Y - CellSize.Y - row * (CellSize.Y + Spacing.Y)));
        }
    }

    private Vector2 ContentSize(int count)
    {
        // Without this, the number of columns would be 0 and the division below would throw.
        if (count == 0) return default;
        var columns = Math.Min(count, Math.Max(Columns, 1));
        // The division rounds up: 5 items in 3 columns give (5 + 2) / 3 = 2 rows.
        var cells = new Vector2(columns, (count + columns - 1) / columns);
        return cells * CellSize + (cells - Vector2.One) * Spacing;
    }
}
