namespace Segno.Game;

/// <summary>A progress bar with marks that light up when the progress reaches them.</summary>
public sealed class ProgressBar : Component
{
    private const float MarkSize = 72;

    private readonly List<(float Share, Image Disc, Image Picture, Icon Icon)> marks = [];
    private Image fill = null!;
    private float share;
    private Tween? motion;

    /// <summary>The progress, 0 to 1.</summary>
    public float Share
    {
        get => share;
        set
        {
            share = value;
            fill.FillAmount = value;
            foreach (var mark in marks) Show(mark);
        }
    }

    /// <summary>The length of the bar in units. If it changes, the marks move with it.</summary>
    public float Length
    {
        set
        {
            foreach (var part in new[] { SceneObject, fill.SceneObject }) part.RectTransform.Size = part.RectTransform.Size with { X = value };
        }
    }

    /// <summary>Moves the progress smoothly to `target`.</summary>
    public void MoveTo(float target)
    {
        motion?.Kill();
        motion = Tween.Value(this, () => Share, value => Share = value, target, Style.Slow).SetEase(Style.Landing).SetRealTime();
    }

    /// <summary>Adds a mark at a position on the bar, 0 to 1, with an icon and an optional caption below it.</summary>
    public SceneObject AddMark(float at, Icon icon, string caption = "", float size = MarkSize)
    {
        var disc = SceneObject.AddPill("Mark", size, size).AtShare(at);
        // The position of the caption below its mark. It depends on the mark's size, so that all captions are at the same height.
        var below = -52 - (MarkSize - size) / 2;
        if (caption.Length > 0) disc.SceneObject.AddLabel(caption, Style.Small, color: Style.QuietText).At(UiKit.Bottom, 0, below);
        marks.Add((at, disc, disc.SceneObject.AddIcon(icon, size * 0.55f), icon));
        Show(marks[^1]);
        return disc.SceneObject;
    }

    internal static ProgressBar Make(SceneObject parent, float width)
    {
        var fill = parent.AddBar(width);
        return fill.SceneObject.Parent!.Add<ProgressBar>(bar => bar.fill = fill);
    }

    private void Show((float Share, Image Disc, Image Picture, Icon Icon) mark) =>
        (mark.Disc.Color, mark.Picture.Color) = share >= mark.Share
            ? (Style.Ink, Style.Of(mark.Icon))
            : (Color.Lerp(Palette.Current.Card, Color.White, 0.12f), Style.QuietText);
}
