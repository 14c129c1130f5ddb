namespace Segno.Game;

/// <summary>Keeps parts of the interface inside a rectangle.</summary>
public static class RectContainmentUtils
{
    /// <summary>
    /// Moves `target` back into `area`, which is centred on the origin of `reference`. Returns whether it moved. `target` must not be larger than the
    /// area.
    /// </summary>
    public static bool KeepInsideRect(RectTransform target, Rect area, Transform reference)
    {
        var rect = target.Rect;
        ReadOnlySpan<Vector2> corners = [rect.Position, new(rect.X, rect.Top), new(rect.Right, rect.Y), new(rect.Right, rect.Top)];
        var (least, most) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in corners)
        {
            var place = reference.ToLocal(target.ToWorld(new(corner, 0)));
            (least, most) = (Vector3.Min(least, place), Vector3.Max(most, place));
        }

        var push = new Vector2(Push(least.X, most.X, area.X, area.Width / 2), Push(least.Y, most.Y, area.Y, area.Height / 2));
        target.AnchoredPosition += push;
        return push != default;
    }

    private static float Push(float from, float to, float least, float most) => from < least ? least - from : to > most ? most - to : 0;
}
