namespace Segno.Game;

/// <summary>Scrolls parts of a list into the middle of its window.</summary>
public static class ScrollCentering
{
    /// <summary>Returns the normalised scroll position that centres a part of the content, as far as the content allows.</summary>
    public static Vector2 PositionFor(this ScrollView view, RectTransform item)
    {
        // Reading the position updates the layout, so it has to come first.
        var position = view.NormalizedPosition;
        var window = view.Viewport.OrNull() ?? view.Content.SceneObject.Parent!.RectTransform;
        var (place, middle) = (CentreOf(item), CentreOf(window));
        Log.Info($"Item Anchor Pos In Scroll: {place}");
        Log.Info($"Target Anchor Pos In Scroll: {middle}");
        var way = middle - place;
        var hidden = view.Content.Size - window.Rect.Size;
        return Vector2.Clamp(position - new Vector2(ShareOf(way.X, hidden.X), ShareOf(way.Y, hidden.Y)), default, Vector2.One);

        Vector2 CentreOf(RectTransform part) => view.SceneObject.RectTransform.ToLocal(part.ToWorld(new(part.Rect.Center, 0))).AsVector2();
    }

    /// <summary>Scrolls smoothly until the item lies in the middle, or as near as the content allows.</summary>
    public static void ScrollTo(this ScrollView view, RectTransform item) =>
        Tween.Value(view, () => view.NormalizedPosition, position => view.NormalizedPosition = position, view.PositionFor(item), 0.5f).SetRealTime();

    // Returns the distance `way` as a share of the hidden length of the content, or 0 if nothing is hidden.
    private static float ShareOf(float way, float hidden) => hidden > 0 ? way / hidden : 0;
}
