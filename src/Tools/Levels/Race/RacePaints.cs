using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the night race. Each phrase has three flat colours: the page, the path, and the lights.</summary>
internal sealed class RacePaints : Paints
{
    private const string Night = "0D0B14", Mint = "22B890", Pink = "FF3A70", Paper = "FFF3E4";

    public RacePaints()
    {
        Ink = Own("Ink", static look => look.Path, Shaders.Far);
        Light = Own("Light", static look => look.Accent, Shaders.Far);
        Page = Own("Page", static look => look.Air, Shaders.Far);
        Dusk = Own("Dusk", static look => Color.Lerp(look.Air, look.Accent, 0.24f), Shaders.Far);
        Beam = Own("Beam", static look => Color.Lerp(look.Air, look.Accent, 0.6f), Shaders.Far);
    }

    /// <summary>The colour of the path (`Ink`), of the lights (`Light`), and of the page (`Page`), each without fog.</summary>
    public Material Ink { get; }
    public Material Light { get; }
    public Material Page { get; }

    /// <summary>The page where a light shines on it.</summary>
    public Material Beam { get; }

    /// <summary>A body at night, a little brighter than the page.</summary>
    public Material Dusk { get; }

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Print(Night, Mint, Pink),
        Print(Pink, Night, Paper),
        Print("38D6AC", Night, Paper),
        Print(Night, "F0326A", "4CE8C0"),
        Print(Paper, Night, Pink),
        // The path crosses the lights here, so they are darker.
        Print(Night, "26C09A", "D81E58"),
        Print(Paper, Night, Pink),
    ];

    // The ground has the colour of the air, so that no horizon is visible.
    private ColorSet Print(string page, string path, string light) => Look($"{page} {path} {page} {light}");
}
