using System.Numerics;

namespace Segno.Engine;

/// <summary>A window onto larger content, which the player drags, flicks or scrolls with the wheel.</summary>
public sealed class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScrollWheel, IDragAhead
{
    private const float EdgeTime = 0.1f;
    private const float SlowDown = 0.135f;
    private const float SlowestSpeed = 1;
    private const float WheelStep = 160;
    private const float WheelRate = 16;
    private const float Nothing = 0.01f;

    // The scroll position that was set last. It is returned while the content is too small to scroll.
    private Vector2 written = new(0, 1);
    private Vector2 lastPosition;
    private Vector2 grip;
    private Vector2 wheelWay;
    private bool isDragged;
    private bool isShowingBars;

    [Authored] public RectTransform Content { get; set; } = null!;

    /// <summary>The rectangle in which the content is visible; null for the parent of the content.</summary>
    [Authored] public RectTransform? Viewport { get; set; }
    [Authored] public bool IsHorizontal { get; set; }
    [Authored] public bool IsVertical { get; set; } = true;
    [Authored] public bool HasInertia { get; set; } = true;
    [Authored] public ScrollBar? HorizontalBar { get; set; }
    [Authored] public ScrollBar? VerticalBar { get; set; }

    /// <summary>The speed in units a second at which the content moves on after a drag.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The scroll position: (0, 0) is the lower left end, (1, 1) the upper right one. Reading it runs the layout of the content.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (window, content) = Measure();
            var hidden = content.Size - window.Size;
            return new(
                hidden.X > Nothing ? (window.X - content.X) / hidden.X : written.X,
                hidden.Y > Nothing ? (window.Y - content.Y) / hidden.Y : written.Y);
        }
        set
        {
            if (!float.IsFinite(value.X) || !float.IsFinite(value.Y)) return;
            written = value;
            var (window, content) = Measure();
            var corner = window.Position - value * Vector2.Max(content.Size - window.Size, default);
            Move(corner - content.Position);
        }
    }

    public Signal<Vector2> PositionChanged { get; set; } = new();

    public void StopMovement()
    {
        Velocity = Vector2.Zero;
        wheelWay = Vector2.Zero;
    }

    /// <summary>Scrolls smoothly by some steps of the mouse wheel.</summary>
    internal void ScrollBy(Vector2 steps)
    {
        // A horizontal list also reacts to vertical steps, because most mouse wheels turn only vertically.
        if (!IsVertical && MathF.Abs(steps.X) < MathF.Abs(steps.Y)) steps = new(-steps.Y, 0);
        wheelWay -= steps * WheelStep;
    }

    /// <summary>Scrolls up or down to show the item, with a margin in units above and below. The movement is smooth unless `instant` is true.</summary>
    public void Reveal(RectTransform item, float margin, bool instant = false)
    {
        var parent = Content.SceneObject.Parent!.RectTransform;
        var (window, _) = Measure();
        var (low, high) = (parent.ToLocal(item.ToWorld(new(item.Rect.Position, 0))).Y - margin,
            parent.ToLocal(item.ToWorld(new(item.Rect.Right, item.Rect.Top, 0))).Y + margin);
        wheelWay = new(0, high > window.Top ? window.Top - high : Math.Max(window.Y - low, 0));
        if (!instant) return;
        Move(wheelWay);
        Move(Excess());
        StopMovement();
    }

    protected override void Awake()
    {
        if (HorizontalBar.OrNull() is { } horizontal) Listen(horizontal.ValueChanged, value => FollowBar(NormalizedPosition with { X = value }));
        if (VerticalBar.OrNull() is { } vertical) Listen(vertical.ValueChanged, value => FollowBar(NormalizedPosition with { Y = value }));
    }

    protected override void Start()
    {
        // If the content is scrolled too far, move it back before the first frame.
        var (window, content) = Measure();
        Move(Excess(window, content));
        lastPosition = Content.AnchoredPosition;
        ShowBars();
    }

    protected override void OnDisable()
    {
        isDragged = false;
        StopMovement();
    }

    protected override void LateUpdate()
    {
        var seconds = Clock.RealFrameTime;
        if (seconds <= 0 || Content == null) return;
        if (isDragged)
        {
            // The velocity is averaged over some frames. It falls while the finger rests, so that the content does not move on after the release.
            if (HasInertia) Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - lastPosition) / seconds, Math.Min(seconds * 10, 1));
        }
        else if (Velocity != default || wheelWay != default || Excess() != default)
        {
            Glide(seconds);
        }

        if (Content.AnchoredPosition != lastPosition)
        {
            lastPosition = Content.AnchoredPosition;
            PositionChanged.Raise(NormalizedPosition);
        }

        ShowBars();
    }

    void IDragAhead.DragAhead() => StopMovement();

    void IBeginDrag.BeginDrag(PointerEvent e)
    {
        isDragged = true;
        grip = PointerIn(e) - Content.AnchoredPosition;
    }

    void IDrag.Drag(PointerEvent e)
    {
        if (!isDragged) return;
        var (window, content) = Measure();
        var step = PointerIn(e) - grip - Content.AnchoredPosition;
        var excess = Excess(window, new(content.X + step.X, content.Y + step.Y, content.Width, content.Height));
        step += excess;
        // If the content is dragged beyond its edge, it moves less than the finger.
        step -= new Vector2(Rubber(excess.X, window.Width), Rubber(excess.Y, window.Height));
        Move(step);
    }

    void IEndDrag.EndDrag(PointerEvent e) => isDragged = false;

    void IScrollWheel.Scroll(PointerEvent e) => ScrollBy(e.Scroll);

    private static float Rubber(float excess, float room) =>
        room <= 0 ? 0 : (1 - 1 / (MathF.Abs(excess) * 0.55f / room + 1)) * room * MathF.Sign(excess);

    // Returns the position of the pointer in the space of the content's parent.
    private Vector2 PointerIn(PointerEvent e) => Content.SceneObject.Parent!.RectTransform.FromScreen(e.Position);

    private void Glide(float seconds)
    {
        var (window, content) = Measure();
        var excess = Excess(window, content);
        var wheel = wheelWay * (1 - MathF.Exp(-WheelRate * seconds));
        wheelWay = (wheelWay - wheel).LengthSquared() < 1 ? default : wheelWay - wheel;
        var (velocity, step) = (Velocity, Vector2.Zero);
        for (var axis = 0; axis < 2; axis++)
        {
            var speed = velocity[axis];
            if (MathF.Abs(excess[axis]) > Nothing)
            {
                step[axis] = Maths.SmoothDamp(0, excess[axis], ref speed, EdgeTime, seconds);
                if (MathF.Abs(speed) < SlowestSpeed)
                {
                    speed = 0;
                    if (MathF.Abs(excess[axis]) < 1) step[axis] = excess[axis];
                }
            }
            else
            {
                speed = HasInertia ? speed * MathF.Pow(SlowDown, seconds) : 0;
                if (MathF.Abs(speed) < SlowestSpeed) speed = 0;
                step[axis] = speed * seconds;
                // The mouse wheel cannot move the content beyond its edge.
                var turned = content.Position + step + wheel;
                step[axis] += wheel[axis] + Excess(window, new(turned.X, turned.Y, content.Width, content.Height))[axis] * (wheel[axis] != 0 ? 1 : 0);
            }

            velocity[axis] = speed;
        }

        Velocity = velocity;
        Move(step);
    }

    private Vector2 Excess()
    {
        var (window, content) = Measure();
        return Excess(window, content);
    }

    // Returns the movement that brings the content back if it is scrolled too far; otherwise 0.
    private Vector2 Excess(Rect window, Rect content)
    {
        var x = content.X > window.X ? window.X - content.X : Math.Max(window.Right - content.Right, 0);
        var y = content.Top < window.Top ? window.Top - content.Top : Math.Min(window.Y - content.Y, 0);
        return new(IsHorizontal && MathF.Abs(x) > Nothing ? x : 0, IsVertical && MathF.Abs(y) > Nothing ? y : 0);
    }

    // Returns the visible rectangle and the rectangle of the content, in the space of the content's parent. The content counts as at least as large
    // as the visible rectangle.
    private (Rect Window, Rect Content) Measure()
    {
        Content.SceneObject.Get<LayoutGroup>()?.Arrange();
        var parent = Content.SceneObject.Parent?.RectTransform ?? SceneObject.RectTransform;
        var window = parent.Rect;
        if (Viewport.OrNull() is { } viewport && !ReferenceEquals(viewport, parent))
        {
            var (low, high) = (parent.ToLocal(viewport.ToWorld(new(viewport.Rect.Position, 0))),
                parent.ToLocal(viewport.ToWorld(new(viewport.Rect.Right, viewport.Rect.Top, 0))));
            window = new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }

        var (pivot, scale) = (Content.LocalPosition, Content.LocalScale);
        var size = Content.Size * new Vector2(scale.X, scale.Y);
        var grown = Vector2.Max(size, window.Size);
        var corner = new Vector2(pivot.X, pivot.Y) - grown * Content.Pivot;
        return (window, new(corner.X, corner.Y, grown.X, grown.Y));
    }

    private void Move(Vector2 step) => Content.AnchoredPosition += new Vector2(IsHorizontal ? step.X : 0, IsVertical ? step.Y : 0);

    private void ShowBars()
    {
        if (HorizontalBar == null && VerticalBar == null) return;
        var (window, content) = Measure();
        var position = NormalizedPosition;
        isShowingBars = true;
        if (HorizontalBar.OrNull() is { } horizontal) (horizontal.HandleShare, horizontal.Value) = (Maths.SafeRatio(window.Width, content.Width), position.X);
        if (VerticalBar.OrNull() is { } vertical) (vertical.HandleShare, vertical.Value) = (Maths.SafeRatio(window.Height, content.Height), position.Y);
        isShowingBars = false;
    }

    private void FollowBar(Vector2 position)
    {
        if (isShowingBars) return;
        StopMovement();
        NormalizedPosition = position;
    }
}
