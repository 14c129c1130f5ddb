using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the night race. The pages change their colours, and the two cars keep theirs.</summary>
internal sealed class RacePaints : Paints
{
    private const string Night = "1A0B3C", Violet = "6A35F0", Mint = "3DF0B0", Orange = "FF6A1A", Paper = "FFF0D8";

    public RacePaints()
    {
        Ink = Own("Ink", static look => look.Path, Shaders.Far);
        Light = Own("Light", static look => look.Accent, Shaders.Far);
        Page = Own("Page", static look => look.Air, Shaders.Far);
        Beam = Own("Beam", static look => Color.Lerp(look.Air, look.Accent, 0.5f), Shaders.Far);
        (Shade, Shine, Deck) = (Fixed("Shade", Night), Fixed("Shine", Paper), Fixed("Deck", Violet));
        (Dusk, Hull) = (Fixed("Dusk", "331A78"), Fixed("Hull", "4A25B0"));
        (Shadow, Reflection) = (new(Beam, Beam, Beam), new(Hull, Hull, Hull));
        (HareRoad, WolfRoad) = (Fixed("Hare road", "2FDDA0"), Fixed("Wolf road", "F05A10"));
        (Hare, Wolf) = (new(Fixed("Hare", Mint), Shade, Shine), new(Fixed("Wolf", Orange), Shade, Shine));
    }

    /// <summary>The colour of the path (`Ink`), of the lights (`Light`), and of the page (`Page`), each without fog.</summary>
    public Material Ink { get; }
    public Material Light { get; }
    public Material Page { get; }

    /// <summary>The page where a light shines on it.</summary>
    public Material Beam { get; }

    /// <summary>Dark, bright and violet print, the same on each page.</summary>
    public Material Shade { get; }
    public Material Shine { get; }
    public Material Deck { get; }

    /// <summary>A violet for large things in the dark, darker than `Deck`.</summary>
    public Material Dusk { get; }

    /// <summary>The ship. Its colour is between `Dusk` and `Deck`, so that the path stands out.</summary>
    public Material Hull { get; }

    /// <summary>The paints of a car's shadow on a bright road, and of its reflection in dark water.</summary>
    public CarPaints Shadow { get; }
    public CarPaints Reflection { get; }

    /// <summary>Signs on a road in the colour of the hare or of the wolf.</summary>
    public Material HareRoad { get; }
    public Material WolfRoad { get; }

    public CarPaints Hare { get; }
    public CarPaints Wolf { get; }

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Print(Night, Violet, Orange),
        Print(Violet, Night, Paper),
        Print("2BD69B", Night, Paper),
        Print(Night, "E8541A", Violet),
        Print(Paper, Night, Violet),
        Print(Night, Violet, Orange),
        Print(Mint, Night, Paper),
    ];

    // The ground has the colour of the air, so that no horizon is visible.
    private ColorSet Print(string page, string path, string light) => Look($"{page} {path} {page} {light}");

    private Material Fixed(string name, string color) => Own(name, _ => Palette.Read("#" + color), Shaders.Far);
}
