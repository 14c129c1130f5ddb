using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the piano level: black, white and blue. Only the last page replaces the blue by red.</summary>
internal sealed class PianoPaints : Paints
{
    private const string Black = "0B0B12", White = "F6F5F1", Blue = "3654FF", Red = "F0213A";

    public PianoPaints()
    {
        Paper = Own("Paper", static look => look.Ground, Shaders.Far);
        Ink = Own("Ink", static look => look.Air, Shaders.Far);
        Second = Own("Second ink", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page. Shapes in this colour look like holes in the shapes behind them.</summary>
    public Material Paper { get; }

    /// <summary>The colour of the large shapes (`Ink`), and of the few small ones (`Second`).</summary>
    public Material Ink { get; }
    public Material Second { get; }

    /// <summary>The colours of the phrases of the song.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Print(Black, Blue, White, Blue), Print(Blue, Black, White, Black), Print(White, Blue, Black, Blue),
        Print(Black, Blue, White, Blue), Print(Blue, Black, White, Black), Print(White, Blue, Black, Blue),
        Print(Black, Blue, White, Blue), Print(White, Blue, Black, Blue), Print(Black, Blue, White, Blue),
        Print(Blue, Black, White, Black), Print(White, Blue, Black, Blue), Print(Black, Red, White, Red),
    ];

    private ColorSet Print(string page, string path, string ink, string second) => Look($"{page} {path} {page} {second}", (Ink, ink));
}
