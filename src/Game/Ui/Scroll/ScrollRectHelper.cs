namespace Segno.Game;

/// <summary>Makes a scroll view a list of evenly spaced items. The list scrolls to items, snaps to them and reports their index.</summary>
public sealed class ScrollRectHelper : Component, IBeginDrag, IDrag, IEndDrag, IScrollWheel
{
    private const float Arrival = 0.001f;

    private float snapTargetPosition;
    private int currentTargetIndex;
    private int lastTargetIndex;
    private float wheelSteps;
    private bool isSnapping;
    private bool waitForSlowdown;
    private bool disableOnArrival;
    private ScrollView? cachedScrollRect;
    private int cachedItemCount = -1;
    private float[] cachedItemPositions = [];

    /// <summary>Whether the list snaps to the nearest item after a drag. If not, the signals with an item's index are not raised.</summary>
    [Authored] public bool snappToItemPos;

    /// <summary>How fast the list snaps to an item: a higher value is faster.</summary>
    [Authored] public float snappSpeed = 5;

    /// <summary>After a drag, the list snaps to an item when its speed falls to this value, in units per second. 0 snaps immediately.</summary>
    [Authored] public float minVelocityToSnap = 100;

    public Signal<float> BeginDragValueEvent { get; set; } = new();
    public Signal<float> EndDragValueEvent { get; set; } = new();

    /// <summary>
    /// Raised with the index of the nearest item if it differs from <see cref="GetLastTargetIndex"/>. This is checked during a drag and in
    /// `refreshScrollEnd`.
    /// </summary>
    public Signal<int> ChangeIndexEvent { get; set; } = new();

    /// <summary>Raised when the list begins to snap to an item after a drag or a turn of the mouse wheel. The value is the item's index.</summary>
    public Signal<int> EndDragIndexEvent { get; set; } = new();

    /// <summary>The scroll position, from 0 (left or bottom) to 1 (right or top).</summary>
    public float normalizedPosition
    {
        get => IsVertical ? scrollRect.NormalizedPosition.Y : scrollRect.NormalizedPosition.X;
        set => scrollRect.NormalizedPosition = IsVertical ? scrollRect.NormalizedPosition with { Y = value } : scrollRect.NormalizedPosition with { X = value };
    }

    public float velocity => scrollRect.Velocity.Length();

    /// <summary>Whether the list moves and reacts to touches.</summary>
    public bool enabled
    {
        get => IsEnabled;
        set
        {
            IsEnabled = value;
            scrollRect.IsEnabled = value;
            var viewport = (scrollRect.Viewport.OrNull() ?? scrollRect.Content.SceneObject.Parent!.RectTransform).SceneObject;
            var graphic = viewport.Get<Text>() ?? (Graphic?)viewport.Get<Image>();
            if (graphic != null) graphic.TakesTouches = value;
        }
    }

    public RectTransform rectTrans => SceneObject.RectTransform;

    public ScrollView scrollRect
    {
        get
        {
            if (cachedScrollRect != null) return cachedScrollRect;
            cachedScrollRect = SceneObject.Get<ScrollView>() ?? throw new InvalidOperationException($"{SceneObject.Path} has no scroll view.");
            if (cachedScrollRect.IsVertical) Link(cachedScrollRect.VerticalBar);
            if (cachedScrollRect.IsHorizontal) Link(cachedScrollRect.HorizontalBar);
            return cachedScrollRect;
        }
    }

    /// <summary>The number of active items.</summary>
    public int ItemCount => GetItemPositions().Length;

    public int GetCurrentTargetIndex => currentTargetIndex;
    public int GetLastTargetIndex => lastTargetIndex;

    private bool IsVertical => scrollRect.IsVertical;

    /// <summary>Scrolls to an item, immediately or smoothly. `index` counts only active items.</summary>
    public void SetPosition(int index, bool instant, bool disableOnArrival)
    {
        var positions = GetItemPositions();
        if (positions.Length == 0) return;
        lastTargetIndex = currentTargetIndex;
        currentTargetIndex = Math.Clamp(index, 0, positions.Length - 1);
        this.disableOnArrival = disableOnArrival && !instant;
        if (!instant)
        {
            snapTargetPosition = positions[currentTargetIndex];
            isSnapping = true;
            return;
        }

        Stop();
        normalizedPosition = positions[currentTargetIndex];
        if (disableOnArrival) enabled = false;
    }

    /// <summary>Enables the list, or stops and disables it.</summary>
    public void SetMovementActive(bool active)
    {
        if (!active) Stop();
        enabled = active;
    }

    /// <summary>Updates the index of the nearest item. Call this after other code has moved the list. Does nothing if `snappToItemPos` is false.</summary>
    public void refreshScrollEnd()
    {
        if (snappToItemPos) TellNearestItem();
    }

    public void BeginDrag(PointerEvent e)
    {
        if (disableOnArrival) return;
        isSnapping = false;
        waitForSlowdown = false;
        BeginDragValueEvent.Raise(normalizedPosition);
    }

    public void Drag(PointerEvent e)
    {
        if (snappToItemPos) TellNearestItem();
    }

    public void EndDrag(PointerEvent e)
    {
        if (!snappToItemPos) EndDragValueEvent.Raise(normalizedPosition);
        else if (minVelocityToSnap > 0) waitForSlowdown = true;
        else SnapToNearestItem();
    }

    /// <summary>Snaps to the next or previous item when the player turns the mouse wheel, if `snappToItemPos` is true.</summary>
    public void Scroll(PointerEvent e)
    {
        if (!snappToItemPos) return;
        // Stop the scroll view, because it receives the wheel as well and would continue to glide.
        scrollRect.StopMovement();
        wheelSteps += MathF.Abs(e.Scroll.X) < MathF.Abs(e.Scroll.Y) ? -e.Scroll.Y : e.Scroll.X;
        if (MathF.Abs(wheelSteps) < 1) return;
        var index = currentTargetIndex + MathF.Sign(wheelSteps);
        wheelSteps = 0;
        if (index >= 0 && index < GetItemPositions().Length) SnapTo(GetItemPositions()[index], index);
    }

    protected override void Update()
    {
        if (waitForSlowdown)
        {
            if (velocity > minVelocityToSnap) return;
            waitForSlowdown = false;
            SnapToNearestItem();
        }
        else if (isSnapping)
        {
            var position = normalizedPosition;
            normalizedPosition = Maths.Lerp(position, snapTargetPosition, Clock.SmoothFrameTime * snappSpeed);
            if (MathF.Abs(normalizedPosition - snapTargetPosition) >= Arrival) return;
            isSnapping = false;
            if (!disableOnArrival) return;
            disableOnArrival = false;
            enabled = false;
        }
    }

    private void Link(ScrollBar? bar)
    {
        if (bar != null) bar.SceneObject.Get<ScrollbarHelper>()?.Init(this);
    }

    private void Stop()
    {
        scrollRect.StopMovement();
        waitForSlowdown = false;
        isSnapping = false;
    }

    private void TellNearestItem()
    {
        if (FindNearestItem(normalizedPosition) is not { } nearest) return;
        currentTargetIndex = nearest.Index;
        if (currentTargetIndex == lastTargetIndex) return;
        lastTargetIndex = currentTargetIndex;
        ChangeIndexEvent.Raise(currentTargetIndex);
    }

    private void SnapToNearestItem()
    {
        if (FindNearestItem(normalizedPosition) is { } nearest) SnapTo(nearest.Position, nearest.Index);
    }

    private void SnapTo(float position, int index)
    {
        (snapTargetPosition, currentTargetIndex) = (position, index);
        isSnapping = true;
        EndDragIndexEvent.Raise(currentTargetIndex);
        EndDragValueEvent.Raise(normalizedPosition);
    }

    private (float Position, int Index)? FindNearestItem(float position)
    {
        var positions = GetItemPositions();
        if (positions.Length == 0) return null;
        var best = 0;
        for (var i = 1; i < positions.Length; i++)
            if (MathF.Abs(position - positions[i]) < MathF.Abs(position - positions[best])) best = i;
        return (positions[best], best);
    }

    private float[] GetItemPositions()
    {
        var count = CountActiveItems();
        if (count == cachedItemCount) return cachedItemPositions;
        cachedItemCount = count;
        cachedItemPositions = new float[count];
        for (var i = 0; i < count; i++)
        {
            var share = count == 1 ? 0 : (float)i / (count - 1);
            cachedItemPositions[i] = IsVertical ? 1 - share : share;
        }

        return cachedItemPositions;
    }

    private int CountActiveItems()
    {
        var items = scrollRect.Content.SceneObject.Children;
        var count = 0;
        for (var i = 0; i < items.Count; i++)
            if (items[i] != null && items[i].IsActive) count++;
        return count;
    }
}
