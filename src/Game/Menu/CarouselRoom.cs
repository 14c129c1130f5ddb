namespace Segno.Game;

/// <summary>Gives the levels of the carousel the room that the window has: in an upright one the neighbours peep in, in a wide one they stand there whole.</summary>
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

    // Share of its width by which the first and the last one make way for those on their other side.
    private const float MostAside = 0.42f;

    private ScrollRectHelper list = null!;
    private RectTransform turnStart = null!;
    private RectTransform turnEnd = null!;
    private (float Width, int Entries) seen;
    private float aside;

    internal static void Add(ScrollRectHelper list, RectTransform turnStart, RectTransform turnEnd) =>
        list.SceneObject.Add<CarouselRoom>(room => (room.list, room.turnStart, room.turnEnd) = (list, turnStart, turnEnd));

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

        list.rectTrans.AnchoredPosition = list.rectTrans.AnchoredPosition with { X = (2 * place - 1) * aside };
    }

    private void Spread(float width)
    {
        var wholeness = Math.Min((width - Least) / (Canvas.Reference.X - Least), 1);
        aside = width * MostAside * wholeness;
        var turn = width * Maths.Lerp(1, FartherTurn, wholeness);
        (turnStart.AnchoredPosition, turnEnd.AnchoredPosition) = (new(-turn, 0), new(turn, 0));
        var viewport = list.scrollRect.Viewport!;
        viewport.Size = viewport.Size with { X = width };
        foreach (var entry in list.scrollRect.Content.SceneObject.Children) entry.Get<LevelPreviewButton>().OrNone()?.Spread(width, Maths.Lerp(PeepingSize, WholeSize, wholeness));
    }
}
