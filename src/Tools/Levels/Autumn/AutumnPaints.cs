using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of a wood in October: warm leaves, cold air.</summary>
internal sealed class AutumnPaints : Paints
{
    public AutumnPaints()
    {
        Gold = Own("Gold", static look => Color.Lerp(look.Accent, Palette.Read("#FFC63A"), 0.7f));
        Amber = Own("Amber", static look => Color.Lerp(look.Accent, Palette.Read("#F0862A"), 0.7f));
        Rust = Own("Rust", static look => Color.Lerp(look.Accent, Palette.Read("#B8401E"), 0.75f));
        Bark = Own("Bark", static look => Color.Lerp(look.Air, Color.White, 0.6f));
    }

    /// <summary>Leaves, from the brightest to the darkest.</summary>
    public Material Gold { get; }
    public Material Amber { get; }
    public Material Rust { get; }

    /// <summary>Of birches.</summary>
    public Material Bark { get; }

    /// <summary>Streaks of air.</summary>
    public Material Breath { get; } = new(Shaders.Particle, "Breath") { Color = Color.White.WithAlpha(0.5f) };

    /// <summary>Far beyond the fog.</summary>
    public Material Sun { get; } = new(Shaders.Far, "Sun") { Color = Palette.Read("#FFF4C8") };

    /// <summary>The one thing of its colour.</summary>
    public Material Kite { get; } = new(Shaders.Unlit, "Kite") { Color = Palette.Read("#E8281C") };

    /// <summary>One for each phrase of the song.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Look("F0BE96 D98A3E 3E4A58 FFB84A"),
        Look("8FA0A8 E0923E 33454F FFB23E"),
        Look("E0AE70 5A2418 C87A30 FFC24A"),
        Look("F6E2B0 7A2C1E D9942E FFCB52"),
        Look("6E7C8C 93A6B6 38444F C86A3C"),
        Look("9CC4D4 28405A D98A3A F04A24"),
        Look("F0A880 E8A066 6A2036 FFC24A"),
        Look("FFC45A 3A2038 C8501E FFDC6A"),
        Look("5A6C9A D98A4A 222C44 FFC86A"),
    ];
}
