using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the ink level: paper, ink in four strengths, red, and blue for water.</summary>
internal sealed class SamuraiPaints : Paints
{
    public SamuraiPaints()
    {
        // The ground must have exactly the colour of the background, so that no horizon is visible.
        Ground.Shader = Shaders.Unlit;
        Strong = Brushed("Strong ink", 0.9f);
        Dry = Brushed("Dry ink", 0.72f);
        Wash = Brushed("Wash", 0.48f);
        Mist = Brushed("Mist", 0.2f);
        Flat = Own("Flat red", static look => look.Accent, Shaders.Unlit);
        Shade = Own("Shaded red", static look => Color.Lerp(look.Accent, Palette.Read("#24222A"), 0.26f), Shaders.Unlit);
        Page = Own("Page", static look => look.Ground, Shaders.Unlit);
        Stream = Wet("Stream", 0.6f);
        Ripple = Wet("Ripple", 0.32f);
        Sun = new(Shaders.Far, "Sun");
        Edge = new(Shaders.Far, "Edge") { Color = Palette.Read("#1A181E") };
    }

    /// <summary>The inks, from the strongest to a barely visible one: `Strong`, `Dry`, `Wash`, `Mist`.</summary>
    public Material Strong { get; }
    public Material Dry { get; }
    public Material Wash { get; }
    public Material Mist { get; }

    /// <summary>The accent colour without shading (`Flat`), a darker accent colour (`Shade`), and the colour of the paper (`Page`).</summary>
    public Material Flat { get; }
    public Material Shade { get; }
    public Material Page { get; }
    public Material Sun { get; }

    /// <summary>Black ink of figures and of the blade that flashes across the screen.</summary>
    public Material Edge { get; }

    /// <summary>The reflecting steel of a sword (`Mirror`), and plain white (`Steel`), black (`Hilt`) and red (`Cord`).</summary>
    public Material Mirror { get; } = new(Shaders.Far, "Mirror") { Color = Palette.Read("#B4B8C2") };
    public Material Steel { get; } = new(Shaders.Far, "Steel") { Color = Palette.Read("#FDFCF8") };
    public Material Hilt { get; } = new(Shaders.Far, "Hilt") { Color = Palette.Read("#24222A") };
    public Material Cord { get; } = new(Shaders.Far, "Cord") { Color = Palette.Read("#DA3026") };

    /// <summary>The red ink that covers the paper before phrase 7.</summary>
    public Material Cover { get; } = new(Shaders.Unlit, "Cover") { Color = Palette.Read("#DE3A2C") };

    /// <summary>Water on the paper, in two shades (`Stream`, `Ripple`).</summary>
    public Material Stream { get; }
    public Material Ripple { get; }

    /// <summary>Blue ink far away, from dark (`Sea`) to pale (`Shallow`).</summary>
    public Material Sea { get; } = new(Shaders.Far, "Sea") { Color = Palette.Read("#2C4668") };
    public Material Water { get; } = new(Shaders.Far, "Water") { Color = Palette.Read("#5A7A9C") };
    public Material Shallow { get; } = new(Shaders.Far, "Shallow") { Color = Palette.Read("#A9BCCB") };

    /// <summary>Steel and white of a sword that lies on the ground.</summary>
    public Material Blade { get; } = new(Shaders.Unlit, "Blade") { Color = Palette.Read("#C3C9D2") };
    public Material White { get; } = new(Shaders.Unlit, "White") { Color = Palette.Read("#FDFCF8") };

    /// <summary>The colours of the end: red ink on black paper.</summary>
    public ColorSet Night => Write("16131A DA3026 16131A F0382A");

    /// <summary>The white paper of bars 19 and 20, and the black paper with white cuts of bars 21 to 23.</summary>
    public ColorSet Paper => Write("F8F5EF 24222A F8F5EF DA3026");
    public ColorSet WhiteCuts => Write("16131A DA3026 16131A FFF6EA");

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write("F3EFE7 24222A F3EFE7 DA3026"),
        Write("F3EFE7 24222A F3EFE7 DA3026"),
        Write("F8F5EF 1A181E F8F5EF DA3026"),
        Write("F8F5EF 1A181E F8F5EF DA3026"),
        // The sea at dusk, on which a long sword lies.
        Write("6E90AE 1A181E 6E90AE DA3026"),
        Write("F3EFE7 24222A F3EFE7 DA3026"),
        Write("DE3A2C 1A1418 DE3A2C FFF6EA"),
        Write("F8F5EF 24222A F8F5EF DA3026"),
    ];

    private ColorSet Write(string colors)
    {
        var look = Look(colors);
        look.matColors = [.. look.matColors, Moods.Paint(Sun, FourColors.Read(colors).Accent)];
        return look;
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
