using System.Numerics;

namespace Segno.Engine;

/// <summary>The base of <see cref="RowLayout"/> and <see cref="ColumnLayout"/>: arranges children one after the other.</summary>
public abstract class LineLayout : LayoutGroup
{
    private readonly List<float> rooms = [];

    /// <summary>Whether children fill the height of the row or the width of the column. Without `FitsContent`, they also share its length equally.</summary>
    [Authored] public bool StretchesChildren { get; set; }

    public override Vector2 PreferredSize
    {
        get
        {
            var (along, across) = (0f, 0f);
            var items = Items();
            foreach (var item in items)
            {
                if (StretchesChildren) StretchAcross(item);
                var room = Room(item);
                along += room[Axis];
                across = Math.Max(across, room[1 - Axis]);
            }

            along += Spacing[Axis] * Math.Max(items.Count - 1, 0);
            return Pair(along, across) + PaddingSize;
        }
    }

    /// <summary>The direction of the layout: 0 for a row (x), 1 for a column (y).</summary>
    private protected abstract int Axis { get; }

    // Stretched children fill the height of a row or the width of a column, so the group keeps this size.
    private protected override Vector2 Fit(Vector2 preferred) =>
        StretchesChildren ? Pair(preferred[Axis], SceneObject.RectTransform.Size[1 - Axis]) : preferred;

    private protected override void PlaceItems(List<RectTransform> items)
    {
        var gap = Spacing[Axis];
        var share = StretchesChildren && !FitsContent ? (Inner.Size[Axis] - gap * (items.Count - 1)) / Math.Max(items.Count, 1) : -1;
        var length = -gap;
        if (Axis == 0 && RunsFromRight) items.Reverse();
        rooms.Clear();
        foreach (var item in items)
        {
            if (StretchesChildren) StretchAcross(item);
            if (share >= 0) item.SetLength(Axis, share);
            rooms.Add(share >= 0 ? share : Room(item)[Axis]);
            length += gap + rooms[^1];
        }

        var corner = Corner(Pair(length, 0));
        var place = Axis == 0 ? corner.X : corner.Y + length;
        for (var i = 0; i < items.Count; i++)
        {
            var size = items[i].Size;
            var across = Corner(Pair(0, size[1 - Axis]))[1 - Axis];
            items[i].SetCorner(Axis == 0 ? new(place, across) : new(across, place - size.Y));
            place += Axis == 0 ? rooms[i] + gap : -rooms[i] - gap;
        }
    }

    private void StretchAcross(RectTransform item) => item.SetLength(1 - Axis, Inner.Size[1 - Axis]);

    private Vector2 Pair(float along, float across) => Axis == 0 ? new(along, across) : new(across, along);
}

/// <summary>Arranges children side by side.</summary>
public sealed class RowLayout : LineLayout
{
    private protected override int Axis => 0;
}

/// <summary>Arranges children below each other.</summary>
public sealed class ColumnLayout : LineLayout
{
    private protected override int Axis => 1;
}
