using System.Numerics;

namespace Segno.Engine;

/// <summary>Places its active children; runs before drawing and whenever asked.</summary>
[ForLevels]
public abstract class LayoutGroup : Component, IArranged, IFitted
{
    private readonly List<RectTransform> items = [];

    [Authored] public Vector2 Spacing { get; set; }

    /// <summary>Left, bottom, right, top.</summary>
    [Authored] public Vector4 Padding { get; set; }
    [Authored] public TextAnchor Anchor { get; set; } = TextAnchor.UpperLeft;

    /// <summary>Makes the group's own rectangle as large as its content.</summary>
    [Authored] public bool FitsContent { get; set; }

    /// <summary>In languages that are written from the right the first child stands there.</summary>
    [Authored] public bool FollowsReading { get; set; }

    public abstract Vector2 PreferredSize { get; }

    bool IArranged.IsArranged => true;

    Vector2 IFitted.FittingSize => Fit(PreferredSize);

    /// <summary>Places the children now.</summary>
    public void Arrange()
    {
        if (FitsContent) SceneObject.RectTransform.Size = Fit(PreferredSize);
        PlaceItems(Items());
    }

    /// <summary>The group's own size for what its content wants.</summary>
    private protected virtual Vector2 Fit(Vector2 preferred) => preferred;

    private protected abstract void PlaceItems(List<RectTransform> items);

    /// <summary>The children that count, in order.</summary>
    private protected List<RectTransform> Items()
    {
        items.Clear();
        foreach (var child in SceneObject.ChildList)
            if (child is { IsGone: false, IsActive: true, Transform: RectTransform rectangle } && child.Get<LayoutElement>() is not { IsIgnored: true })
                items.Add(rectangle);
        return items;
    }

    /// <summary>The rectangle less the padding.</summary>
    private protected Rect Inner
    {
        get
        {
            var area = SceneObject.RectTransform.Rect;
            return new(area.X + Padding.X, area.Y + Padding.Y, area.Width - Padding.X - Padding.Z, area.Height - Padding.Y - Padding.W);
        }
    }

    private protected bool RunsFromRight => FollowsReading && Font.IsRightToLeft;

    private protected Vector2 PaddingSize => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    /// <summary>Where content of a size begins in the inner rectangle: its lower left corner.</summary>
    private protected Vector2 Corner(Vector2 size)
    {
        var inner = Inner;
        return inner.Position + (inner.Size - size) * new Vector2((int)Anchor % 3 / 2f, 1 - (int)Anchor / 3 / 2f);
    }

    /// <summary>Room that a child takes: its own size, after it has fitted itself to its content, and no less than it asks for.</summary>
    private protected static Vector2 Room(RectTransform item)
    {
        if (item.SceneObject.Get<IFitted>() is { FitsContent: true } fitted) item.Size = fitted.FittingSize;
        var size = item.Size;
        return item.SceneObject.Get<LayoutElement>() is { } element ? Vector2.Max(size, element.MinSize) : size;
    }
}

/// <summary>Something whose rectangle may follow its content.</summary>
internal interface IFitted
{
    bool FitsContent { get; }
    Vector2 FittingSize { get; }
}
