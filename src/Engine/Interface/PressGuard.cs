namespace Segno.Engine;

/// <summary>
/// Protects the controls behind a window. After the window has closed, they ignore presses for a moment, so that the second press of a double click
/// does nothing.
/// </summary>
public sealed class PressGuard : Component
{
    private const double Seconds = 0.4;

    private static readonly List<Place> Left = [];

    /// <summary>
    /// Makes the controls behind a window ignore presses for a moment from now on. For windows without a <see cref="PressGuard"/> component.
    /// </summary>
    public static void Protect(SceneObject window) =>
        Left.Add(new(window.FindAbove<Canvas>(), window.Parent, window.SiblingIndex, Clock.RealTime + Seconds));

    internal static void Reset() => Left.Clear();

    /// <summary>Returns whether the target must ignore presses, because a window in front of it has just closed.</summary>
    public static bool Holds(SceneObject target)
    {
        Left.RemoveAll(static place => Clock.RealTime >= place.End);
        return Left.Exists(place => IsBehind(target, place));
    }

    protected override void OnDisable() => Protect(SceneObject);

    // Returns whether the target is drawn before the window: on a lower canvas, or earlier on the same canvas.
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
