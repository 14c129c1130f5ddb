using System.Numerics;

namespace Segno.Engine;

/// <summary>Sends clicks, drags and keys to the controls of the interface.</summary>
public static class InterfaceInput
{
    // When a vertical list scrolls to a selected control, it also shows this many units above and below the control if possible.
    private const float RevealMargin = 60;

    private static readonly List<PointerTracker> Pointers = [];
    private static readonly PointerEvent KeyClick = new();

    // The controls that Enter can press while no control is selected. Later entries are preferred.
    private static readonly List<SceneObject> Suggested = [];

    private static int locks;
    private static int era;
    private static SceneObject? selected;
    private static bool isSelectedByKeys;

    // If no control is selected, the search for the next one begins at this screen position. If null, it begins at the top of the window.
    private static Vector2? lastPlace;

    // Whether the player controls the interface with keys. False after a press with the mouse or a finger.
    private static bool isPlayerOnKeys;

    public static bool IsLocked => locks > 0;

    /// <summary>The distance in pixels beyond which a press on a draggable object becomes a drag instead of a click.</summary>
    public static float DragThreshold { get; set; }

    /// <summary>Whether arrow keys and the gamepad move the selection. False during a run.</summary>
    public static bool IsSteeredByKeys { get; set; }

    /// <summary>Whether the pointer is over an interface object that takes touches.</summary>
    public static bool IsPointerOver => HitAt(Input.PointerPosition) is not null;

    /// <summary>The selected control; null if there is none, or if it is no longer active.</summary>
    public static SceneObject? Selected
    {
        get => selected is { IsGone: false, IsOn: true } ? selected : null;
        set => Select(value, byKeys: false);
    }

    /// <summary>
    /// The control to mark with a selection frame; null if there is none. The frame shows players with keys what Enter presses.
    /// </summary>
    internal static SceneObject? Framed =>
        isPlayerOnKeys && ReachableChoice is { } choice && (isSelectedByKeys || !ReferenceEquals(choice, selected)) ? choice : null;

    /// <summary>Selects a control, so that Enter presses it. Enter can also press it later, while no control is selected.</summary>
    public static void Suggest(SceneObject control)
    {
        Suggested.Add(control);
        Select(control, isPlayerOnKeys);
    }

    /// <summary>Suggests a control, such as a back button, that Enter presses if no better control is available.</summary>
    public static void SuggestLast(SceneObject control) => Suggested.Insert(0, control);

    public static void Withdraw(SceneObject control) => Suggested.Remove(control);

    /// <summary>Blocks clicks, drags and keys in the interface, but not the back key. Disposing the returned object ends this block, but not those of other callers.</summary>
    public static IDisposable Lock()
    {
        locks++;
        foreach (var pointer in Pointers) pointer.Cancel();
        return new Hold(era);
    }

    internal static void Reset()
    {
        Pointers.Clear();
        Pointers.Add(new(0));
        era++;
        locks = 0;
        Suggested.Clear();
        PressGuard.Reset();
        (selected, lastPlace) = (null, null);
        isSelectedByKeys = isPlayerOnKeys = false;
        IsSteeredByKeys = true;
        DragThreshold = 10;
    }

    /// <summary>Handles the input events of this frame. Events that the interface uses do not turn the line.</summary>
    internal static void Dispatch()
    {
        // Arrange all canvases first, so that a touch finds new objects at their final position.
        if (Input.PointerDown) Canvas.ArrangeAll();
        foreach (var news in Input.Events)
        {
            if (news.Kind == InputKind.PointerDown) isPlayerOnKeys = false;
            else if (news is { Kind: InputKind.KeyDown, Key: Key.Space or Key.Enter or Key.Joystick0 or Key.Left or Key.Right or Key.Up or Key.Down })
                isPlayerOnKeys = true;
            if (IsLocked || news.Kind == InputKind.PointerDown && IsStray(news.Position)) TakeLocked(news);
            else Dispatch(news);
        }

        if (IsLocked) return;
        foreach (var pointer in Pointers) pointer.TellMoves();
        Pointers[0].MoveOver(HitAt(Input.PointerPosition));
    }

    /// <summary>The control that Enter presses if it is enabled; null if there is none.</summary>
    internal static SceneObject? Choice => ReachableChoice ?? Selected;

    private static SceneObject? ReachableChoice => Selected is { } present && IsReachable(present) ? present : Suggested.FindLast(IsReachable);

    internal static SceneObject? HitAt(Vector2 screenPoint)
    {
        var canvases = Canvas.Shown;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            var place = Canvas.FromScreen(canvases[i], screenPoint);
            if (CanvasPainter.Hit(canvases[i].SceneObject, canvases[i], new(place.X, place.Y)) is { } hit) return hit;
        }

        return null;
    }

    internal static void Select(SceneObject? target, bool byKeys)
    {
        isSelectedByKeys = byKeys;
        if (byKeys && target is not null) lastPlace = target.RectTransform.ScreenCenter;
        if (ReferenceEquals(target, selected)) return;
        var last = selected;
        selected = target;
        last?.Get<Control>()?.EndSelection();
    }

    private static void Dispatch(InputEvent news)
    {
        switch (news.Kind)
        {
            case InputKind.PointerDown:
                if (selected is not null && !ReferenceEquals(HitAt(news.Position), selected)) Selected = null;
                (isSelectedByKeys, lastPlace) = (false, null);
                PointerOf(news.Pointer).Press(news);
                break;
            case InputKind.PointerMove:
                PointerOf(news.Pointer).Move(news.Position);
                break;
            case InputKind.PointerUp:
                PointerOf(news.Pointer).Release(news.Position);
                break;
            case InputKind.PointerCancel:
                PointerOf(news.Pointer).Cancel();
                break;
            case InputKind.Wheel:
                Pointers[0].Turn(Input.PointerPosition, news.Wheel);
                break;
            case InputKind.KeyDown or InputKind.KeyRepeat or InputKind.Text:
                if (TakeKey(news)) Input.Take(news);
                break;
        }
    }

    private static bool IsStray(Vector2 place)
    {
        var hit = HitAt(place);
        return PressGuard.IsStray(hit?.FindAbove<Control>()?.SceneObject, place) || hit is not null && PressGuard.Holds(hit);
    }

    // Marks a press on a blocked control as used, so that it does not turn the line.
    private static void TakeLocked(InputEvent news)
    {
        if (news.Kind == InputKind.PointerDown && HitAt(news.Position)?.FindAbove<Control>() is not null) Input.Take(news);
    }

    private static bool TakeKey(InputEvent news)
    {
        var control = Selected?.Get<Control>();
        if (control is not null && control.TakeKey(news)) return true;
        if (news.Kind == InputKind.Text) return false;
        if (news.Key is Key.Space or Key.Enter or Key.Joystick0)
        {
            if (news.Kind == InputKind.KeyRepeat) return false;
            var choice = Choice;
            control = choice?.Get<Control>();
            var isStray = PressGuard.IsStray(control?.SceneObject, null);
            if (control is not { CanReact: true }) return false;
            if (isStray || PressGuard.Holds(control.SceneObject)) return true;
            Select(choice, byKeys: true);
            PointerTracker.Tell<IPointerClick>(control.SceneObject, KeyClick, static (taker, e) => taker.PointerClick(e));
            return true;
        }

        var way = news.Key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            _ => default,
        };
        if (way == default || !IsSteeredByKeys) return false;
        PressGuard.ForgetPress();
        if (Choice is { } start && start != Selected) Select(start, byKeys: true);
        else MoveSelection(way);
        return true;
    }

    // Handles an arrow key with the direction `way`: selects another control, and scrolls its list if necessary.
    private static void MoveSelection(Vector2 way)
    {
        var list = Selected?.FindAbove<ScrollView>();
        var next = way.Y != 0 && list is { IsVertical: true, IsHorizontal: false }
            ? FindNext(way, list.Content.SceneObject.FindAll<Control>(), static control => control.CanReact)
            : null;
        if (next is not null) list!.Reveal(next.SceneObject.RectTransform, RevealMargin);
        // The left and right keys stay inside a horizontal list.
        var isAlong = way.X != 0 && list is { IsHorizontal: true, IsVertical: false };
        var around = isAlong ? list!.Content.SceneObject : Selected?.FindAbove<KeyFence>()?.SceneObject;
        next ??= FindNext(way, around?.FindAll<Control>() ?? World.FindAll<Control>(),
            control => (isAlong || IsInWindow(control)) && IsReachable(control.SceneObject));
        // If there is no next control, scroll the list instead.
        if (next is null) list?.ScrollBy(way);
        Select(next?.SceneObject ?? Selected, byKeys: true);
    }

    // Returns the nearest control in the direction `way`; null if there is none. Controls straight ahead are preferred to diagonal ones. If nothing is
    // selected, `way` is ignored.
    private static Control? FindNext(Vector2 way, IEnumerable<Control> controls, Predicate<Control> counts)
    {
        var from = Selected?.RectTransform.ScreenCenter;
        var (best, bestCost) = ((Control?)null, float.PositiveInfinity);
        foreach (var control in controls)
        {
            if (control is ScrollBar || control.IsBackdrop || control.Transform is not RectTransform rectangle || ReferenceEquals(control.SceneObject, Selected)
                || !counts(control))
                continue;
            var place = rectangle.ScreenCenter;
            var delta = place - (from ?? default);
            var ahead = Vector2.Dot(delta, way);
            // The sideways distance to the control. It counts twice, so that controls straight ahead are preferred.
            var aside = MathF.Abs(delta.X * way.Y - delta.Y * way.X);
            var cost = from is null
                ? lastPlace is { } last ? Vector2.Distance(place, last) : place.X - 4 * place.Y
                : ahead < Math.Max(1, aside / 2) ? float.PositiveInfinity : ahead + 2 * aside;
            if (cost < bestCost) (best, bestCost) = (control, cost);
        }

        return best;
    }

    private static bool IsReachable(SceneObject target) => target is { IsGone: false, IsOn: true, Transform: RectTransform rectangle }
        && target.Get<Control>() is { CanReact: true } && HitAt(rectangle.ScreenCenter) is { } hit && (ReferenceEquals(hit, target) || hit.IsBelow(target));

    private static bool IsInWindow(Control control) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(control.SceneObject.RectTransform.ScreenCenter);

    private static PointerTracker PointerOf(int id)
    {
        foreach (var pointer in Pointers)
            if (pointer.Id == id) return pointer;
        var made = new PointerTracker(id);
        Pointers.Add(made);
        return made;
    }

    private sealed class Hold(int madeIn) : IDisposable
    {
        private bool isUsed;

        public void Dispose()
        {
            if (!isUsed && madeIn == era) locks--;
            isUsed = true;
        }
    }
}
