using System.Numerics;

namespace Segno.Engine;

/// <summary>A window onto content that the player drags, flicks or turns with the wheel.</summary>
public sealed class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScrollWheel
{
    [Authored] public RectTransform Content { get; set; } = null!;
    [Authored] public RectTransform? Viewport { get; set; }
    [Authored] public bool IsHorizontal { get; set; }
    [Authored] public bool IsVertical { get; set; } = true;
    [Authored] public bool HasInertia { get; set; } = true;
    [Authored] public ScrollBar? HorizontalBar { get; set; }
    [Authored] public ScrollBar? VerticalBar { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 is left and bottom, 1 right and top. Layout is brought up to date first; content that fits keeps what was written.</summary>
    public Vector2 NormalizedPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Signal<Vector2> PositionChanged { get; set; } = new();
    public void StopMovement() => Velocity = Vector2.Zero;

    void IBeginDrag.BeginDrag(PointerEvent e) => throw new NotImplementedException();
    void IDrag.Drag(PointerEvent e) => throw new NotImplementedException();
    void IEndDrag.EndDrag(PointerEvent e) => throw new NotImplementedException();
    void IScrollWheel.Scroll(PointerEvent e) => throw new NotImplementedException();
}

/// <summary>Shows and sets a place along a line.</summary>
public sealed class ScrollBar : Control, IBeginDrag, IDrag, IEndDrag
{
    [Authored] public RectTransform Handle { get; set; } = null!;
    [Authored] public bool IsVertical { get; set; } = true;
    public float Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float HandleShare { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Signal<float> ValueChanged { get; set; } = new();
    public Signal DragBegan { get; set; } = new();
    public Signal DragEnded { get; set; } = new();
    void IBeginDrag.BeginDrag(PointerEvent e) => throw new NotImplementedException();
    void IDrag.Drag(PointerEvent e) => throw new NotImplementedException();
    void IEndDrag.EndDrag(PointerEvent e) => throw new NotImplementedException();
}
