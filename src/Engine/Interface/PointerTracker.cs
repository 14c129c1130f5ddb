using System.Numerics;

namespace Segno.Engine;

/// <summary>Follows a finger or the mouse from press to release, and distinguishes clicks from drags.</summary>
internal sealed class PointerTracker(int id)
{
    private readonly PointerEvent e = new();
    private SceneObject? pressed, clickable, draggable, entered;
    private Vector2 told;
    private bool isDown, isDragging;

    public int Id => id;

    public void Press(InputEvent news)
    {
        if (isDown) Cancel();
        isDown = true;
        var hit = InterfaceInput.HitAt(news.Position);
        MoveOver(hit);
        told = e.Position = e.PressPosition = news.Position;
        e.Delta = default;
        pressed = FindHandler<IPointerDown>(hit) ?? FindHandler<IPointerUp>(hit);
        clickable = FindHandler<IPointerClick>(hit);
        draggable = FindHandler<IDrag>(hit);
        e.Pressed = pressed ?? clickable;
        if (e.Pressed is not null || draggable is not null) Input.Take(news);
        Tell<IDragAhead>(draggable, static (taker, _) => taker.DragAhead());
        Tell<IPointerDown>(pressed, static (taker, e) => taker.PointerDown(e));
    }

    public void Move(Vector2 position) => e.Position = position;

    /// <summary>Sends the drag events for the movement of the pointer since the last call.</summary>
    public void TellMoves()
    {
        if (!isDown || e.Position == told) return;
        e.Delta = e.Position - told;
        told = e.Position;
        if (draggable is null) return;
        if (!isDragging)
        {
            if (Vector2.Distance(e.Position, e.PressPosition) <= InterfaceInput.DragThreshold) return;
            isDragging = true;
            clickable = null;
            if (!ReferenceEquals(pressed, draggable)) EndPress();
            Tell<IBeginDrag>(draggable, static (taker, e) => taker.BeginDrag(e));
        }

        Tell<IDrag>(draggable, static (taker, e) => taker.Drag(e));
    }

    public void Release(Vector2 position)
    {
        if (!isDown) return;
        e.Position = position;
        TellMoves();
        var hit = InterfaceInput.HitAt(position);
        var clicked = clickable is not null && ReferenceEquals(FindHandler<IPointerClick>(hit), clickable) ? clickable : null;
        Cancel();
        Tell<IPointerClick>(clicked, static (taker, e) => taker.PointerClick(e));
    }

    /// <summary>Ends the press without a click.</summary>
    public void Cancel()
    {
        if (!isDown) return;
        var dragged = isDragging ? draggable : null;
        isDown = false;
        isDragging = false;
        clickable = null;
        draggable = null;
        EndPress();
        Tell<IEndDrag>(dragged, static (taker, e) => taker.EndDrag(e));
        if (id != 0) MoveOver(null);
    }

    /// <summary>Updates the object under the pointer.</summary>
    public void MoveOver(SceneObject? hit)
    {
        var next = FindHandler<IPointerEnter>(hit) ?? FindHandler<IPointerExit>(hit);
        if (ReferenceEquals(next, entered)) return;
        var last = entered;
        entered = next;
        Tell<IPointerExit>(last, static (taker, e) => taker.PointerExit(e));
        Tell<IPointerEnter>(next, static (taker, e) => taker.PointerEnter(e));
    }

    public void Turn(Vector2 position, Vector2 wheel)
    {
        e.Position = position;
        e.Scroll = wheel;
        Tell<IScrollWheel>(FindHandler<IScrollWheel>(InterfaceInput.HitAt(position)), static (taker, e) => taker.Scroll(e));
    }

    /// <summary>
    /// Calls the enabled components of type `T` on the target object. Exceptions are logged, so that the other components are still called.
    /// </summary>
    public static void Tell<T>(SceneObject? target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (target == null) return;
        // The loop uses an index, because a handler can add or remove components.
        for (var i = 0; i < target.ComponentList.Count; i++)
        {
            var component = target.ComponentList[i];
            if (component is not T taker || component.IsGone || !component.IsEnabled) continue;
            try { call(taker, e); }
            catch (Exception exception) { Log.Caught(exception, $"{component.GetType().Name}.{typeof(T).Name[1..]} on {target.Path}"); }
        }
    }

    private void Tell<T>(SceneObject? target, Action<T, PointerEvent> call) where T : class => Tell(target, e, call);

    private void EndPress()
    {
        var last = pressed;
        pressed = null;
        Tell<IPointerUp>(last, static (taker, e) => taker.PointerUp(e));
    }

    // Returns the nearest object with an enabled handler: `from` itself or one of its parents.
    private static SceneObject? FindHandler<T>(SceneObject? from) where T : class
    {
        for (var here = from; here is not null; here = here.Parent)
            foreach (var component in here.ComponentList)
                if (component is T && component is { IsGone: false, IsEnabled: true }) return here;
        return null;
    }
}
