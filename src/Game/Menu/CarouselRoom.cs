namespace Segno.Game;

/// <summary>Gives the levels of the carousel the room that the window has: in an upright one the
/// neighbours peep in, in a wide one they stand there whole.</summary>
public sealed class CarouselRoom : Component
{
    /// <summary>Narrower than an upright window.</summary>
    internal const float Least = 780;

    private const float Most = 1450;
    private const float ShareOfWindow = 0.34f;
    private const float PeepingSize = 0.66f;
    private const float WholeSize = 0.86f;

    // Models that peep in turn their corner to the player, whole ones their face.
    private const float FartherTurn = 5;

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
            Spread(Math.Clamp(now.Width * ShareOfWindow, Least, Most));
            list.normalizedPosition = place;
        }

        // The list comes to rest a little beside its level.
        var last = Math.Max(list.ItemCount - 1, 1);
        var level = MathF.Round(place * last) / last;
        if (list.velocity == 0 && MathF.Abs(level - place) is > 0.00001f and < 0.001f)
            list.normalizedPosition = Maths.Lerp(place, level, Clock.SmoothFrameTime * list.snappSpeed);
    }

    private void Spread(float width)
    {
        var wholeness = Math.Min((width - Least) / (Canvas.Reference.X - Least), 1);
        var turn = width * Maths.Lerp(1, FartherTurn, wholeness);
        (turnStart.AnchoredPosition, turnEnd.AnchoredPosition) = (new(-turn, 0), new(turn, 0));
        var viewport = list.scrollRect.Viewport!;
        viewport.Size = viewport.Size with { X = width };
        foreach (var entry in list.scrollRect.Content.SceneObject.Children)
            entry.Get<LevelPreviewButton>().OrNone()?.Spread(width, Maths.Lerp(PeepingSize, WholeSize, wholeness));
    }
}
