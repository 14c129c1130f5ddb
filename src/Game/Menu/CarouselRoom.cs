namespace Segno.Game;

/// <summary>Adapts the carousel of levels to the width of the window. In a wide window, the neighbouring levels are completely visible.</summary>
public sealed class CarouselRoom : Component
{
    /// <summary>The minimum width of an entry in interface units.</summary>
    internal const float Least = 780;

    private const float Most = 1180;
    private const float ShareOfWindow = 0.34f;
    private const float PeepingSize = 0.66f;
    private const float WholeSize = 0.86f;

    // In a wide window, the models rotate more slowly while the player scrolls, by up to this factor.
    private const float FartherTurn = 5;

    // In a window that is wider than the page by this length in units, the models rotate at the slowest speed.
    private const float OpenWidth = 300;

    private ScrollRectHelper list = null!;
    private RectTransform turnStart = null!;
    private RectTransform turnEnd = null!;
    private (float Width, int Entries) seen;

    internal static void Add(ScrollRectHelper list, RectTransform turnStart, RectTransform turnEnd) =>
        list.SceneObject.Add<CarouselRoom>(room =>
        {
            room.list = list;
            room.turnStart = turnStart;
            room.turnEnd = turnEnd;
        });

    protected override void Update()
    {
        var now = (SceneObject.Parent!.RectTransform.Rect.Width, list.scrollRect.Content.SceneObject.Children.Count);
        var place = Math.Clamp(list.normalizedPosition, 0, 1);
        if (now != seen)
        {
            seen = now;
            Spread(now.Width);
            list.normalizedPosition = place;
        }

        // The list can stop slightly beside a level, so move the list to the exact position of the level.
        var last = Math.Max(list.ItemCount - 1, 1);
        var level = MathF.Round(place * last) / last;
        if (list.velocity == 0 && MathF.Abs(level - place) is > 0.00001f and < 0.001f)
            list.normalizedPosition = Maths.Lerp(place, level, Clock.SmoothFrameTime * list.snappSpeed);
    }

    private void Spread(float window)
    {
        var width = Math.Clamp(window * ShareOfWindow, Least, Most);
        var wholeness = Math.Min((width - Least) / (Canvas.Reference.X - Least), 1);
        // As soon as a window is wider than a phone, the neighbours are visible. They must not turn their edges to the player.
        var openness = Math.Clamp((window - Canvas.Reference.X) / OpenWidth, 0, 1);
        var turn = width * Maths.Lerp(1, FartherTurn, openness);
        (turnStart.AnchoredPosition, turnEnd.AnchoredPosition) = (new(-turn, 0), new(turn, 0));
        var viewport = list.scrollRect.Viewport!;
        viewport.Size = viewport.Size with { X = width };
        foreach (var entry in list.scrollRect.Content.SceneObject.Children)
            entry.Get<LevelPreviewButton>().OrNull()?.Spread(width, Maths.Lerp(PeepingSize, WholeSize, wholeness));
    }
}
