namespace Segno.Game;

/// <summary>
/// A landscape in the colours of a level: chains of hills, blocks or waves, and for some levels the sun or the moon. It fills any width.
/// </summary>
internal sealed class Landscape : Component
{
    // The share of the ground's colour in each chain of hills: far, middle and near. The rest is the colour of the horizon.
    private static readonly float[] Depths = [0.4f, 0.68f, 0.9f];

    private const int MaxKept = 40;

    // Painted landscapes, at most `MaxKept`. A screen can show one of these again without painting it.
    private static readonly Dictionary<View, List<FacetCorner>> Painted = [];

    private Facets picture = null!;
    private View shown;

    /// <summary>The colours and shapes to show; null for those of <see cref="Palette.Current"/>.</summary>
    public Palette? Look { get; set; }

    /// <summary>The height of the horizon as a share of the object's height.</summary>
    public float Horizon { get; set; } = 0.52f;

    /// <summary>The scale of the shapes; 1 suits a landscape that fills the window.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The height in units below which the hills are invisible, for example to keep round corners free.</summary>
    public float Lowest { get; set; } = -1000;

    /// <summary>Whether to show the sun or the moon, if the landscape has one.</summary>
    public bool HasLight { get; set; } = true;

    /// <summary>Whether the colours are calmer, so that texts in front of the landscape are readable.</summary>
    public bool IsQuiet { get; set; }

    /// <summary>The opacity of flowers, trees, towers and other objects on the hills, from 0 to 1.</summary>
    public float ObjectAlpha { get; set; } = 1;

    public Facets Picture => picture;

    public static Landscape Add(SceneObject parent)
    {
        var place = parent.AddNode("Landscape");
        place.RectTransform.Stretch();
        var picture = place.Add<Facets>(static facets => facets.TakesTouches = false);
        return place.Add<Landscape>(made => made.picture = picture);
    }

    protected override void LateUpdate()
    {
        var size = SceneObject.RectTransform.Size;
        var rounded = new Vector2(MathF.Round(size.X), MathF.Round(size.Y));
        var view = new View(Look ?? Palette.Current, rounded, MathF.Round(Horizon, 2), Scale, Lowest, HasLight, IsQuiet, ObjectAlpha);
        if (shown == view) return;
        shown = view;
        if (!Painted.TryGetValue(view, out var corners))
        {
            if (Painted.Count >= MaxKept) Painted.Clear();
            Painted[view] = corners = [];
            if (size.X > 0 && size.Y > 0) Paint(corners, view.Look, size / Scale);
            // Corners in a row often have the same colour, so the calmer colour for `IsQuiet` is computed only when the colour changes.
            var (plain, quiet) = (Color.Clear, Color.Clear);
            for (var i = 0; i < corners.Count; i++)
            {
                var (place, color) = (corners[i].Place, corners[i].Color);
                if (IsQuiet && color.WithAlpha(1) != plain) (plain, quiet) = (color.WithAlpha(1), view.Look.Quiet(color));
                corners[i] = new(place * Scale, IsQuiet ? quiet.WithAlpha(color.A) : color);
            }
        }

        picture.Corners = corners;
    }

    private void Paint(List<FacetCorner> corners, Palette look, Vector2 size)
    {
        var painter = new FacetPainter(corners) { ObjectAlpha = ObjectAlpha };
        var land = Lands.Of(look.Name);
        var horizon = size.Y * Horizon;
        if (HasLight) PaintLight(painter, look, land, size);
        // The near chain begins below the lower edge of the landscape, because each chain fades in above its foot.
        ReadOnlySpan<(float Foot, float Height)> chains = [(horizon - 130, 330), (horizon - 430, 330), (-160, 420)];
        for (var i = 0; i < chains.Length; i++)
        {
            var (foot, height) = chains[i];
            if (foot + height < 0) continue;
            painter.Mist = (Math.Max(foot, Lowest / Scale), height * 0.55f);
            painter.Plain = Color.Lerp(look.Horizon, look.Ground, Depths[i]);
            painter.Lit = Color.Lerp(painter.Plain, Color.Lerp(look.Horizon, Color.White, 0.3f), 0.34f - 0.11f * i);
            painter.Shaded = Color.Lerp(painter.Plain, look.High, 0.5f);
            land.Paint(new(painter, look, i, size.X / 2 + 200, foot, height));
        }
    }

    private void PaintLight(FacetPainter painter, Palette look, Land land, Vector2 size)
    {
        if (land.Light <= 0) return;
        painter.Mist = (0, 1);
        // The sun or the moon stands low, so that high hills cover a part of it.
        var middle = new Vector2(Math.Max(430, size.X * 0.31f), size.Y * Horizon + 190);
        var color = Color.Lerp(land.LightColor ?? look.Accent, look.Horizon, 0.3f);
        for (var ring = 3; ring > 0; ring--) painter.Disc(color.WithAlpha(0.06f), middle, land.Light * (1 + 0.3f * ring));
        painter.Disc(color.WithAlpha(0.6f), middle, land.Light);
    }

    private readonly record struct View(
        Palette Look, Vector2 Size, float Horizon, float Scale, float Lowest, bool HasLight, bool IsQuiet, float ObjectAlpha);
}
