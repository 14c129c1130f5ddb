using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// The rectangle of an interface object. Its anchors are points of the parent's rectangle: (0, 0) is the lower left corner, (1, 1) the upper right
/// one.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100);
    private Rect rect;

    // Whether `rect` is up to date. If false, the rectangle is calculated when it is read next.
    private bool isRectKnown;

    [Authored]
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    [Authored]
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    [Authored]
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>The position of the pivot relative to the anchors.</summary>
    [Authored]
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            anchoredPosition = value;
            MarkMoved();
        }
    }

    /// <summary>The size of the rectangle minus the distance between the anchors.</summary>
    [Authored]
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(ref sizeDelta, value);
    }

    /// <summary>The lower left corner relative to the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var step = value - OffsetMin;
            AnchoredPosition += step * (Vector2.One - pivot);
            SizeDelta -= step;
        }
    }

    /// <summary>The upper right corner relative to the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var step = value - OffsetMax;
            AnchoredPosition += step * pivot;
            SizeDelta += step;
        }
    }

    /// <summary>The rectangle in the object's own space, in which the pivot is (0, 0).</summary>
    public Rect Rect
    {
        get
        {
            if (isRectKnown) return rect;
            var size = SceneObject.Get<Canvas>() is { } canvas ? canvas.OwnArea.Size : AnchorArea.Size + sizeDelta;
            rect = new(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
            isRectKnown = true;
            return rect;
        }
    }

    public Vector2 Size
    {
        get => Rect.Size;
        set => SizeDelta = value - AnchorArea.Size;
    }

    public override Vector3 LocalPosition
    {
        get => SceneObject.Get<Canvas>() is not null ? base.LocalPosition : new(AnchorPoint + anchoredPosition, base.LocalPosition.Z);
        set
        {
            anchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
            base.LocalPosition = value;
        }
    }

    /// <summary>The position of the rectangle's middle on the screen, in pixels.</summary>
    public Vector2 ScreenCenter
    {
        get
        {
            var canvas = SceneObject.FindAbove<Canvas>();
            if (canvas is not null) CanvasPainter.Arrange(canvas.SceneObject);
            return Canvas.ToScreen(canvas, ToWorld(new(Rect.Center, 0)));
        }
    }

    // The part of the parent's rectangle between the anchors. Without a parent, the whole window counts as the parent.
    private Rect AnchorArea
    {
        get
        {
            var area = Above switch
            {
                null => Canvas.Area,
                RectTransform parent => parent.Rect,
                _ => default,
            };
            var corner = area.Position + area.Size * anchorMin;
            var size = area.Size * (anchorMax - anchorMin);
            return new(corner.X, corner.Y, size.X, size.Y);
        }
    }

    private Vector2 AnchorPoint
    {
        get
        {
            var area = AnchorArea;
            return area.Position + area.Size * pivot;
        }
    }

    /// <summary>Makes the object fill the parent's rectangle, except for the margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new(left, bottom);
        OffsetMax = new(-right, -top);
    }

    /// <summary>Sets both anchors and the pivot to `anchor`, and then the position and the size.</summary>
    public void Place(Vector2 anchor, Vector2 position, Vector2 size)
    {
        AnchorMin = AnchorMax = Pivot = anchor;
        AnchoredPosition = position;
        SizeDelta = size;
    }

    public bool ContainsScreenPoint(Vector2 screenPoint) => Rect.Contains(FromScreen(screenPoint));

    /// <summary>
    /// Converts a point on the screen to the object's own space. Returns NaN if the rectangle is scaled to a width or height of 0.
    /// </summary>
    public Vector2 FromScreen(Vector2 screenPoint)
    {
        var place = Canvas.FromScreen(SceneObject.FindAbove<Canvas>(), screenPoint);
        return FromPlace(new(place.X, place.Y));
    }

    internal bool ContainsPlace(Vector2 worldPlace) => Rect.Contains(FromPlace(worldPlace));

    /// <summary>Sets only the width (axis 0) or the height (axis 1).</summary>
    internal void SetLength(int axis, float length)
    {
        var delta = sizeDelta;
        delta[axis] = length - AnchorArea.Size[axis];
        SizeDelta = delta;
    }

    /// <summary>Moves the object so that its lower left corner is at this position in the parent's space. The scale of the object is ignored.</summary>
    internal void SetCorner(Vector2 corner) => AnchoredPosition = corner + Size * pivot - AnchorPoint;

    internal override void MarkParentChanged() => MarkRectChanged();

    /// <summary>Marks the rectangles of the object and all its children as outdated.</summary>
    internal void MarkRectChanged()
    {
        MarkMoved();
        if (!isRectKnown) return;
        isRectKnown = false;
        foreach (var child in SceneObject.ChildList)
            if (child.Transform is RectTransform below) below.MarkRectChanged();
    }

    // Converts a world position to the object's own space. The z axis is ignored, because canvases are seen along this axis.
    private Vector2 FromPlace(Vector2 worldPlace)
    {
        ref readonly var matrix = ref LocalToWorld;
        var way = worldPlace - new Vector2(matrix.M41, matrix.M42);
        var area = matrix.M11 * matrix.M22 - matrix.M12 * matrix.M21;
        return area == 0 ? new(float.NaN) : new Vector2(way.X * matrix.M22 - way.Y * matrix.M21, way.Y * matrix.M11 - way.X * matrix.M12) / area;
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkRectChanged();
    }
}
