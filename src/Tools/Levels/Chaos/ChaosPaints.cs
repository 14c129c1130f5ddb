using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the clock level. Pages on which the time runs backwards are dark, and the others are bright.</summary>
internal sealed class ChaosPaints : Paints
{
    private const string Yellow = "FFD61C", Black = "17121F", Violet = "5A35E6", Cream = "F7EFDD", Red = "FF4A1E";

    public ChaosPaints()
    {
        Paper = Own("Paper", static look => look.Air, Shaders.Far);
        Ink = Own("Ink", static look => look.Accent, Shaders.Far);
        Figure = Own("Figure", static look => look.Path, Shaders.Far);
    }

    /// <summary>The colour of the page. Shapes in this colour look like holes in the shapes behind them.</summary>
    public Material Paper { get; }

    /// <summary>The colour of the clock (`Ink`), and of the small man (`Figure`), who has the colour of the path.</summary>
    public Material Ink { get; }
    public Material Figure { get; }

    public ColorSet Noon => Print(Yellow, Red, Black);
    public ColorSet Shop => Print(Black, Red, Yellow);
    public ColorSet Alarm => Print(Red, Black, Cream);
    public ColorSet Morning => Print(Cream, Red, Black);
    public ColorSet Midnight => Print(Black, Violet, Cream);
    public ColorSet Back => Print(Violet, Black, Yellow);
    public ColorSet Below => Print(Black, Red, Violet);
    public ColorSet Dawn => Print(Violet, Black, Cream);

    private ColorSet Print(string page, string path, string ink) => Look($"{page} {path} {page} {ink}");
}
