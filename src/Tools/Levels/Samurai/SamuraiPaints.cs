using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the ink level: paper, ink in four strengths, red, and blue for water.</summary>
internal sealed class SamuraiPaints : Paints
{
    private const string RedPaper = "#DE3A2C";

    public SamuraiPaints()
    {
        // The ground must have exactly the colour of the background, so that no horizon is visible.
        Ground.Shader = Shaders.Unlit;
        Strong = Brushed("Strong ink", 0.9f);
        Dry = Brushed("Dry ink", 0.72f);
        Wash = Brushed("Wash", 0.48f);
        Mist = Brushed("Mist", 0.2f);
        Red = Own("Red", static look => look.Accent);
        Flat = Own("Flat red", static look => look.Accent, Shaders.Unlit);
        Shade = Own("Shaded red", static look => Color.Lerp(look.Accent, Palette.Read("#24222A"), 0.26f), Shaders.Unlit);
        Page = Own("Page", static look => look.Ground, Shaders.Unlit);
        Stream = Wet("Stream", 0.6f);
        Ripple = Wet("Ripple", 0.32f);
        Sun = new(Shaders.Far, "Sun");
        Figure = new(Shaders.Far, "Figure");
        Stars = Starry("Stars", "#1A171F", "#0E0C12");
        Afterglow = Starry("Afterglow", "#8A1E1C", "#16131A");
        Edge = new(Shaders.Far, "Edge") { Color = Palette.Read("#1A181E") };
        Ridges = [Daybreak.Melting("Ridge 1", -0.24f, -0.06f), Daybreak.Melting("Ridge 2", -0.25f, -0.13f), Daybreak.Melting("Ridge 3", -0.26f, -0.19f)];
    }

    /// <summary>The colour of the ink splashes that mark taps.</summary>
    public Color Ink { get; } = Palette.Read("#24222A");

    /// <summary>The inks, from the strongest to a barely visible one: `Strong`, `Dry`, `Wash`, `Mist`.</summary>
    public Material Strong { get; }
    public Material Dry { get; }
    public Material Wash { get; }
    public Material Mist { get; }

    public Material Red { get; }

    /// <summary>The accent colour without shading (`Flat`), a darker accent colour (`Shade`), and the colour of the paper (`Page`).</summary>
    public Material Flat { get; }
    public Material Shade { get; }
    public Material Page { get; }
    public Material Sun { get; }

    /// <summary>Distant silhouettes, such as that of the swordsman.</summary>
    public Material Figure { get; }

    /// <summary>The sky of the night during the duel (`Stars`), and after the last blow (`Afterglow`).</summary>
    public Material Stars { get; }
    public Material Afterglow { get; }

    /// <summary>The material of the blade that flashes across the screen.</summary>
    public Material Edge { get; }

    /// <summary>The reflecting steel of a sword (`Mirror`), and plain white (`Steel`), black (`Hilt`) and red (`Cord`).</summary>
    public Material Mirror { get; } = new(Shaders.Far, "Mirror") { Color = Palette.Read("#B4B8C2") };
    public Material Steel { get; } = new(Shaders.Far, "Steel") { Color = Palette.Read("#FDFCF8") };
    public Material Hilt { get; } = new(Shaders.Far, "Hilt") { Color = Palette.Read("#24222A") };
    public Material Cord { get; } = new(Shaders.Far, "Cord") { Color = Palette.Read("#DA3026") };

    /// <summary>The folds in the clothes of the swordsmen.</summary>
    public Material Fold { get; } = new(Shaders.Far, "Fold") { Color = Palette.Read("#6C6A74") };

    /// <summary>The front of the red stairs.</summary>
    public Material Riser { get; } = new(Shaders.Far, "Riser") { Color = Palette.Read("#B42A20") };

    /// <summary>The red paper below the white one. From phrase 7 on, it has the colour of the ground.</summary>
    public Material Below { get; } = new(Shaders.Far, "Below") { Color = Palette.Read(RedPaper) };

    /// <summary>Water on the paper, in two shades (`Stream`, `Ripple`).</summary>
    public Material Stream { get; }
    public Material Ripple { get; }

    /// <summary>Blue ink far away, from dark (`Sea`) to pale (`Shallow`), and the stone base of a castle (`Masonry`).</summary>
    public Material Sea { get; } = new(Shaders.Far, "Sea") { Color = Palette.Read("#2C4668") };
    public Material Water { get; } = new(Shaders.Far, "Water") { Color = Palette.Read("#5A7A9C") };
    public Material Shallow { get; } = new(Shaders.Far, "Shallow") { Color = Palette.Read("#A9BCCB") };
    public Material Masonry { get; } = new(Shaders.Far, "Masonry") { Color = Palette.Read("#6C6A74") };

    /// <summary>Far mountains, the highest first.</summary>
    public Material[] Ridges { get; }

    /// <summary>The colours of the end: red ink on black paper.</summary>
    public ColorSet Night
    {
        get
        {
            const string colors = "16131A DA3026 16131A F0382A";
            var look = Write(colors, isBelow: true);
            look.matColors = [.. look.matColors.Where(paint => paint.Mat != Figure), Moods.Paint(Figure, FourColors.Read(colors).Air)];
            return look;
        }
    }

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write("F3EFE7 24222A F3EFE7 DA3026"),
        Write("F3EFE7 24222A F3EFE7 DA3026"),
        Write("EFEAE0 24222A EFEAE0 DA3026"),
        Write("F8F5EF 1A181E F8F5EF DA3026"),
        Write("F3EFE7 24222A F3EFE7 DA3026"),
        Write("E6E4E0 24222A E6E4E0 DA3026"),
        Write("DE3A2C 1A1418 DE3A2C FFF6EA", isBelow: true),
        Write("F8F5EF 24222A F8F5EF DA3026", isBelow: true),
    ];

    // Returns the look with these colours. `isBelow` tells whether the line runs over the lower paper.
    private ColorSet Write(string colors, bool isBelow = false)
    {
        var four = FourColors.Read(colors);
        var look = Look(colors);
        look.matColors =
        [
            .. look.matColors, Moods.Paint(Sun, four.Accent), Moods.Paint(Figure, four.Path), Moods.Paint(Below, isBelow ? four.Ground : Palette.Read(RedPaper)),
            .. Ridges.Select((ridge, i) => Moods.Paint(ridge, four.Air, Color.Lerp(four.Air, four.Path, 0.4f + 0.2f * i))),
        ];
        return look;
    }

    // Returns a sky with stars, whose colour changes from the horizon to the upper edge of the screen.
    private static Material Starry(string name, string horizon, string high)
    {
        var sky = Daybreak.Melting(name, -0.2f, 0.08f);
        sky.Color = Palette.Read(horizon);
        sky.SetColor("_TopColor", Palette.Read(high));
        sky.SetFloat("_Stars", 1);
        return sky;
    }

    private Material Wet(string name, float strength) =>
        Own(name, look => Color.Lerp(look.Ground, Palette.Read("#5A84AC"), strength), Shaders.Unlit);

    // Returns an unshaded material whose colour lies between the paper (`strength` 0) and the ink (1).
    private Material Brushed(string name, float strength)
    {
        var ink = Own(name, look => Color.Lerp(look.Ground, look.Path, strength));
        ink.Shader = Shaders.Unlit;
        return ink;
    }
}
