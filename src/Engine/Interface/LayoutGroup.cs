using System.Numerics;

namespace Segno.Engine;

/// <summary>The base of components that arrange the active children of their object before each drawing.</summary>
[ForLevels]
public abstract class LayoutGroup : Component, IArranged, IFitted
{
    private readonly List<RectTransform> items = [];

    [Authored] public Vector2 Spacing { get; set; }

    /// <summary>The padding in units: left, bottom, right, top.</summary>
    [Authored] public Vector4 Padding { get; set; }
    [Authored] public TextAnchor Anchor { get; set; } = TextAnchor.UpperLeft;

    /// <summary>Whether the object's own rectangle is resized to its content.</summary>
    [Authored] public bool FitsContent { get; set; }

    /// <summary>Whether the order of a row is reversed in languages that are read from right to left.</summary>
    [Authored] public bool FollowsReading { get; set; }

    public abstract Vector2 PreferredSize { get; }

    bool IArranged.IsArranged => true;

    Vector2 IFitted.FittingSize => Fit(PreferredSize);

    public void Arrange()
    {
        if (FitsContent) SceneObject.RectTransform.Size = Fit(PreferredSize);
        PlaceItems(Items());
    }

    /// <summary>Returns the size that the group's rectangle gets if its content needs the size `preferred`.</summary>
    private protected virtual Vector2 Fit(Vector2 preferred) => preferred;

    private protected abstract void PlaceItems(List<RectTransform> items);

    /// <summary>Returns the children that the group arranges, in order.</summary>
    private protected List<RectTransform> Items()
    {
        items.Clear();
        foreach (var child in SceneObject.ChildList)
            if (child is { IsGone: false, IsActive: true, Transform: RectTransform rectangle } && child.Get<LayoutElement>() is not { IsIgnored: true })
                items.Add(rectangle);
        return items;
    }

    /// <summary>The rectangle of the group without its padding.</summary>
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

    /// <summary>Returns the position of the lower left corner of content with this size.</summary>
    private protected Vector2 Corner(Vector2 size)
    {
        var inner = Inner;
        return inner.Position + (inner.Size - size) * new Vector2((int)Anchor % 3 / 2f, 1 - (int)Anchor / 3 / 2f);
    }

    /// <summary>Returns the space that a child needs. A child that fits its content is resized first.</summary>
    private protected static Vector2 Room(RectTransform item)
    {
        if (item.SceneObject.Get<IFitted>() is { FitsContent: true } fitted) item.Size = fitted.FittingSize;
        var size = item.Size;
        return item.SceneObject.Get<LayoutElement>() is { } element ? Vector2.Max(size, element.MinSize) : size;
    }
}

/// <summary>A component that can resize its rectangle to its content.</summary>
internal interface IFitted
{
    bool FitsContent { get; }
    Vector2 FittingSize { get; }
}
