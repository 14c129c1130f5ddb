using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws a text. It can contain the tags <c>&lt;b&gt;</c>, <c>&lt;size&gt;</c> and <c>&lt;color&gt;</c>.</summary>
public sealed class Text : Graphic, IArranged, IFitted
{
    // A text may be this much larger than its rectangle, in units, because of rounding errors.
    private const float Tolerance = 0.5f;

    private static readonly TextLayout Trial = new();

    private readonly TextLayout layout = new();
    private readonly Lettering lettering = new();
    private ShapedText? shaped;
    private TextSource source;
    private LayoutState layoutState;
    private (ShapedText? Text, float Width, float LineSpacing) heightState;
    private float height;
    private Vector3 lastPlace;
    private RestingScale scale = new();

    [Authored] public string Content { get; set; } = "";
    [Authored] public Font? Font { get; set; }
    [Authored] public int FontSize { get; set; } = 48;
    [Authored] public bool IsBold { get; set; }
    [Authored] public TextAnchor Anchor { get; set; } = TextAnchor.MiddleCenter;

    /// <summary>Whether long lines wrap.</summary>
    [Authored] public bool Wraps { get; set; } = true;

    /// <summary>
    /// Whether the text may be taller than its rectangle. If false, lines that do not fit are left out, but the first line is always shown.
    /// </summary>
    [Authored] public bool Overflows { get; set; } = true;

    /// <summary>Whether the text shrinks to fit into its rectangle, at most down to <see cref="MinSize"/>.</summary>
    [Authored] public bool BestFit { get; set; }
    [Authored] public int MinSize { get; set; } = 20;
    [Authored] public float LineSpacing { get; set; } = 1;
    [Authored] public bool IsRich { get; set; } = true;

    /// <summary>Whether the rectangle is resized to the text. If the text wraps, only the height of the rectangle changes.</summary>
    [Authored] public bool FitsContent { get; set; }

    /// <summary>
    /// The largest width of the rectangle in units, if <see cref="FitsContent"/> is true and the text does not wrap; 0 for no limit. A wider text
    /// shrinks.
    /// </summary>
    [Authored] public float MaxWidth { get; set; }

    /// <summary>The height in units of the sides below the letters, which make the letters look like blocks; 0 for flat letters.</summary>
    [Authored] public float Depth { get; set; }

    /// <summary>The colour of the sides below the letters. Used only if <see cref="Depth"/> is not 0.</summary>
    [Authored] public Color SideColor { get; set; } = Color.Black;

    /// <summary>The width in units that the text needs if it does not wrap.</summary>
    public float PreferredWidth => Shaped.Width;

    /// <summary>The height in units that the text needs at its full font size.</summary>
    public float PreferredHeight
    {
        get
        {
            var wanted = (Shaped, LineWidth, LineSpacing);
            if (heightState == wanted) return height;
            heightState = wanted;
            Trial.Arrange(wanted.Shaped, wanted.LineWidth, 1, LineSpacing);
            return height = Trial.Size.Y;
        }
    }

    /// <summary>The font size at which the text is shown. It is smaller than <see cref="FontSize"/> if the text has shrunk to fit.</summary>
    public int FittedSize
    {
        get
        {
            RefreshLayout();
            return (int)MathF.Round(FontSize * layout.Scale);
        }
    }

    bool IArranged.IsArranged => FitsContent;

    Vector2 IFitted.FittingSize =>
        new(Wraps ? SceneObject.RectTransform.Size.X : MaxWidth > 0 ? Math.Min(PreferredWidth, MaxWidth) : PreferredWidth, PreferredHeight);

    internal override Rect DrawnArea
    {
        get
        {
            RefreshLayout();
            var area = SceneObject.RectTransform.Rect;
            var over = Vector2.Max(layout.Size - area.Size, default);
            return new(area.X - over.X, area.Y - over.Y, area.Width + 2 * over.X, area.Height + 2 * over.Y);
        }
    }

    /// <summary>The area that the letters cover, from the top of the capitals in the first line to the baseline of the last line.</summary>
    internal Rect InkArea
    {
        get
        {
            RefreshLayout();
            var area = SceneObject.RectTransform.Rect;
            var low = Lettering.Start(layout, layout.Lines[^1], area, Anchor).Y;
            var high = Lettering.Start(layout, layout.Lines[0], area, Anchor).Y + layout.Text.BaseFace.CapHeight * layout.Text.Size * layout.Scale;
            return new(area.X + (area.Width - layout.Size.X) * ((int)Anchor % 3 / 2f), low, layout.Size.X, high - low);
        }
    }

    /// <summary>Whether lines were left out because they did not fit.</summary>
    internal bool IsCut
    {
        get
        {
            RefreshLayout();
            return layout.Lines[^1].End < layout.Text.Letters.Count;
        }
    }

    private ShapedText Shaped
    {
        get
        {
            var wanted = new TextSource(Content ?? "", Font ?? Font.Default, Math.Max(FontSize, 1), IsBold, IsRich);
            if (shaped is not null && source == wanted) return shaped;
            source = wanted;
            return shaped = ShapedText.Of(wanted);
        }
    }

    private float LineWidth => Wraps && SceneObject.RectTransform.Size.X is > 0 and var width ? width + Tolerance : float.PositiveInfinity;

    void IArranged.Arrange() => SceneObject.RectTransform.Size = ((IFitted)this).FittingSize;

    /// <summary>Returns the rectangle of the caret in front of the character `index`, in units.</summary>
    internal Rect CaretArea(int index, float width)
    {
        RefreshLayout();
        var letters = layout.Text.Letters;
        var line = layout.Lines[0];
        foreach (var next in layout.Lines)
            if (next.First < letters.Count && letters[next.First].Index <= index) line = next;
        var pen = Lettering.Start(layout, line, SceneObject.RectTransform.Rect, Anchor);
        // The letter beside the caret. The caret is in front of this letter, or behind the last letter of the line.
        var target = line.First;
        while (target < line.End - 1 && letters[target].Index < index) target++;
        for (var i = line.First; i < line.End; i++)
        {
            var letter = letters[layout.LetterAt(i)];
            var isFound = layout.LetterAt(i) == target;
            if (!isFound || letter.Index < index != (letter.Level % 2 == 1)) pen.X += letter.Advance * layout.Scale;
            if (isFound) break;
        }

        return new(pen.X - width / 2, pen.Y - line.Descent, width, line.Ascent + line.Descent);
    }

    protected override void Fill(DrawList list, Color tint)
    {
        RefreshLayout();
        scale.Follow(Transform);
        lettering.Show(layout, SceneObject.RectTransform.Rect, Anchor, Canvas.UnitScale * scale.Value);
        Quads.Begin(Transform, ShiftToPixels());
        // The sides of the letters are copies of the text below each other. The copies are so close that no gap is visible.
        var copies = (int)MathF.Ceiling(Depth / 3);
        for (var i = copies; i > 0; i--) AddLetters(list, SideColor.WithAlpha(SideColor.A * tint.A), Depth * i / copies, isSide: true);
        AddLetters(list, tint, 0, isSide: false);
    }

    private void AddLetters(DrawList list, Color tint, float lower, bool isSide)
    {
        Texture? page = null;
        foreach (ref readonly var quad in lettering.Quads)
        {
            if (!ReferenceEquals(quad.Page, page)) Quads.Send(list, page, Material);
            page = quad.Page;
            Quads.Add(quad.Place with { Y = quad.Place.Y - lower }, quad.Area, quad.Color is { } own && !isSide ? own.WithAlpha(own.A * tint.A) : tint);
        }

        Quads.Send(list, page, Material);
    }

    // Returns the offset to whole pixels, which makes resting text sharp. Returns 0 if the text moves, because it would jerk.
    private Vector3 ShiftToPixels()
    {
        ref readonly var matrix = ref Transform.LocalToWorld;
        var isResting = matrix.Translation == lastPlace;
        lastPlace = matrix.Translation;
        return isResting && matrix.M12 == 0 && MathF.Abs(matrix.M11 * Canvas.UnitsPerWorldUnit - scale.Value) < 0.001f ? Canvas.WayToPixel(matrix.Translation) : default;
    }

    private void RefreshLayout()
    {
        var text = Shaped;
        var size = FitsContent ? ((IFitted)this).FittingSize : SceneObject.RectTransform.Size;
        var shrinks = BestFit || FitsContent && MaxWidth > 0;
        var wanted = new LayoutState(text, size, Wraps, Overflows, shrinks ? Math.Clamp(MinSize, 1, FontSize) : 0, LineSpacing, Wraps && (int)Anchor % 3 == 1);
        if (layoutState == wanted) return;
        layoutState = wanted;
        layout.Arrange(text, LineWidth, 1, LineSpacing);
        if (shrinks && !Fits(size)) Shrink(text, size, wanted.SmallestSize);
        if (wanted.IsBalanced) layout.Balance(LineSpacing);
        if (!Overflows) layout.Cut(size.Y);
    }

    private void Shrink(ShapedText text, Vector2 size, int smallest)
    {
        var (fitting, tooLarge) = (smallest, FontSize);
        while (tooLarge - fitting > 1)
        {
            var middle = (fitting + tooLarge) / 2;
            Try(middle);
            if (Fits(size)) fitting = middle;
            else tooLarge = middle;
        }

        Try(fitting);

        void Try(int fontSize) => layout.Arrange(text, LineWidth, (float)fontSize / FontSize, LineSpacing);
    }

    private bool Fits(Vector2 size) => layout.Size.X <= size.X + Tolerance && layout.Size.Y <= size.Y + Tolerance;

    private readonly record struct LayoutState(ShapedText Text, Vector2 Size, bool Wraps, bool Overflows, int SmallestSize, float LineSpacing, bool IsBalanced);
}
