using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the board game level: black, white and red, of which each picture uses one for its ground.</summary>
internal sealed class TheWarPaints : Paints
{
    private const string Black = "14141B", White = "EFE9DC", Red = "DC3220";

    public TheWarPaints()
    {
        Paper = Own("Paper", static look => look.Air, Shaders.Far);
        Ink = Own("Ink", static look => look.Ground, Shaders.Far);
        Second = Own("Second ink", static look => look.Accent, Shaders.Far);
        PaleRed = Own("Pale red", static look => Color.Lerp(look.Air, Palette.Read("#" + Red), 0.5f), Shaders.Far);
    }

    /// <summary>The colour of the page. Shapes in this colour look like holes in the shapes behind them.</summary>
    public Material Paper { get; }

    /// <summary>The colour of the large shapes (`Ink`), and of the few small ones (`Second`).</summary>
    public Material Ink { get; }
    public Material Second { get; }

    /// <summary>Red that is mixed with the colour of the page, to tell rows of red shapes apart.</summary>
    public Material PaleRed { get; }

    public ColorSet WhitePage => Print(White, Red, Black, Red);
    public ColorSet BloodyPage => Print(White, Black, Red, Black);
    public ColorSet BlackPage => Print(Black, Red, White, Red);
    public ColorSet RedPage => Print(Red, Black, White, Black);

    private ColorSet Print(string page, string path, string ink, string second) =>
        Look($"{page} {path} {page} {second}", (Ink, ink));
}
