using System.Numerics;

namespace Segno.Engine;

/// <summary>Protects the controls behind a window from double clicks. They ignore presses for a moment after the window has closed.</summary>
public sealed class PressGuard : Component
{
    private const double Seconds = 0.4;

    // The longest time between the two presses of a double press, in seconds.
    private const double DoublePress = 0.3;

    // The largest distance between the two presses of a double press, in pixels.
    private const float SamePlace = 12;

    private static readonly List<Place> Left = [];
    private static (SceneObject? Control, Vector2? Place, double Time) lastPress = (null, null, double.NegativeInfinity);

    /// <summary>Makes the controls behind a window ignore presses for a moment.</summary>
    public static void Protect(SceneObject window) =>
        Left.Add(new(window.FindAbove<Canvas>(), window.Parent, window.SiblingIndex, Clock.RealTime + Seconds));

    internal static void Reset()
    {
        Left.Clear();
        ForgetPress();
    }

    /// <summary>Forgets the last press, so that the next press is not taken for the second half of a double click.</summary>
    internal static void ForgetPress() => lastPress = (null, null, double.NegativeInfinity);

    /// <summary>
    /// Returns whether a press is the second one of a double press and would press another control than the first one. That happens, for example, if
    /// the first press has opened or closed a window.
    /// </summary>
    /// <param name="control">The control that the press would reach; null if there is none.</param>
    /// <param name="place">The position of the pointer in pixels; null for a key.</param>
    internal static bool IsStray(SceneObject? control, Vector2? place)
    {
        var isSecond = Clock.RealTime < lastPress.Time + DoublePress && place.HasValue == lastPress.Place.HasValue
            && Vector2.Distance(place ?? default, lastPress.Place ?? default) < SamePlace;
        if (isSecond && control is not null && lastPress.Control is { } first && !ReferenceEquals(control, first)) return true;
        lastPress = (control, place, Clock.RealTime);
        return false;
    }

    /// <summary>Returns whether the target must ignore presses now, because of a recent call of <see cref="Protect"/>.</summary>
    public static bool Holds(SceneObject target)
    {
        Left.RemoveAll(static place => Clock.RealTime >= place.End);
        return Left.Exists(place => IsBehind(target, place));
    }

    protected override void OnDisable() => Protect(SceneObject);

    // Returns whether the target is drawn behind the window. A target on another canvas of the same order counts as behind the window, too.
    private static bool IsBehind(SceneObject target, Place window)
    {
        var canvas = target.FindAbove<Canvas>();
        if (canvas is null || window.Canvas is not { } its) return false;
        if (!ReferenceEquals(canvas, its)) return canvas.Order <= its.Order;
        var index = window.Index;
        for (var parent = window.Parent; parent is not null; parent = parent.Parent)
        {
            if (ReferenceEquals(target, parent)) return true;
            for (var branch = target; branch is not null; branch = branch.Parent)
                if (ReferenceEquals(branch.Parent, parent)) return branch.SiblingIndex < index;
            index = parent.SiblingIndex;
        }

        return false;
    }

    private readonly record struct Place(Canvas? Canvas, SceneObject? Parent, int Index, double End);
}
