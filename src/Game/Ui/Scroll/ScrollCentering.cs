namespace Segno.Game;

/// <summary>Brings parts of a list into the middle of its window.</summary>
public static class ScrollCentering
{
    /// <summary>The normalised position at which a part of the content lies in the middle, as far as the content's edges allow.</summary>
    public static Vector2 PositionFor(this ScrollView view, RectTransform item)
    {
        // Asking for the position brings the layout up to date.
        var position = view.NormalizedPosition;
        var window = view.Viewport.OrNone() ?? view.Content.SceneObject.Parent!.RectTransform;
        var way = window.Rect.Center - window.ToLocal(item.ToWorld(new(item.Rect.Center, 0))).AsVector2();
        var hidden = view.Content.Size - window.Rect.Size;
        return Vector2.Clamp(position - new Vector2(ShareOf(way.X, hidden.X), ShareOf(way.Y, hidden.Y)), default, Vector2.One);
    }

    /// <summary>Moves a part of the content there.</summary>
    public static void ScrollTo(this ScrollView view, RectTransform item) =>
        Tween.Value(view, () => view.NormalizedPosition, position => view.NormalizedPosition = position, view.PositionFor(item), 0.5f).SetRealTime();

    // Content that fits has nowhere to go.
    private static float ShareOf(float way, float hidden) => hidden > 0 ? way / hidden : 0;
}
