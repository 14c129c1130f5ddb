using System.Numerics;

namespace Segno.Engine;

/// <summary>A bar with a handle that shows and sets a scroll position: 0 is left or bottom, 1 is right or top.</summary>
public sealed class ScrollBar : Control, IBeginDrag, IDrag, IEndDrag, IPointerDown, IPointerUp
{
    private float current;
    private float share = 0.2f;
    private float grip;

    [Authored] public RectTransform Handle { get; set; } = null!;
    [Authored] public bool IsVertical { get; set; } = true;

    /// <summary>The scroll position, clamped to 0 to 1.</summary>
    public float Value
    {
        get => current;
        set
        {
            value = float.IsNaN(value) ? current : Math.Clamp(value, 0, 1);
            if (value == current) return;
            current = value;
            Show();
            ValueChanged.Raise(value);
        }
    }

    /// <summary>The length of the handle as a share of the scroll bar's length, 0 to 1.</summary>
    public float HandleShare
    {
        get => share;
        set
        {
            value = float.IsNaN(value) ? share : Math.Clamp(value, 0, 1);
            if (value == share) return;
            share = value;
            Show();
        }
    }

    public Signal<float> ValueChanged { get; set; } = new();
    public Signal DragBegan { get; set; } = new();
    public Signal DragEnded { get; set; } = new();

    protected override void Awake() => Show();

    void IPointerDown.PointerDown(PointerEvent e)
    {
        IsPressed = true;
        // A press beside the handle moves the handle to the pointer.
        var (place, start) = (PlaceOf(e.Position), current * (1 - share));
        grip = place >= start && place <= start + share ? place - start : share / 2;
        Follow(e.Position);
    }

    void IPointerUp.PointerUp(PointerEvent e) => IsPressed = false;

    void IBeginDrag.BeginDrag(PointerEvent e) => DragBegan.Raise();

    void IDrag.Drag(PointerEvent e) => Follow(e.Position);

    void IEndDrag.EndDrag(PointerEvent e) => DragEnded.Raise();

    private void Follow(Vector2 screenPoint)
    {
        if (CanReact && share < 1) Value = (PlaceOf(screenPoint) - grip) / (1 - share);
    }

    private float PlaceOf(Vector2 screenPoint)
    {
        var rectangle = SceneObject.RectTransform;
        var place = (rectangle.FromScreen(screenPoint) - rectangle.Rect.Position) / Vector2.Max(rectangle.Size, Vector2.One);
        return IsVertical ? place.Y : place.X;
    }

    private void Show()
    {
        if (Handle == null) return;
        var start = current * (1 - share);
        Handle.AnchorMin = IsVertical ? new(Handle.AnchorMin.X, start) : new(start, Handle.AnchorMin.Y);
        Handle.AnchorMax = IsVertical ? new(Handle.AnchorMax.X, start + share) : new(start + share, Handle.AnchorMax.Y);
    }
}
