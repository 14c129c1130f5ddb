using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the brush drawings: ink, paper, and one colour that changes with each page.</summary>
internal sealed class ChaosPaints : Paints
{
    private const string Black = "17131F", White = "F6F6FC";

    public ChaosPaints()
    {
        Page = Own("Page", static look => look.Air, Shaders.Far);
        Tint = Own("Tint", static look => look.Accent, Shaders.Far);
        Nose = Own("Nose", static look => Contrast.Brightness(look.Air) > 0.8f ? look.Accent : look.Air, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and that of the note on it (`Tint`).</summary>
    public Material Page { get; }
    public Material Tint { get; }

    /// <summary>The nose of the clock has the colour of the page, or that of the note on a white page.</summary>
    public Material Nose { get; }

    public Material Ink { get; } = Fixed("Ink", Black);
    public Material Paper { get; } = Fixed("Paper", White);

    /// <summary>A coloured page. The path is a black hair.</summary>
    public ColorSet On(string color) => Look($"{color} {Black} {color} {White}");

    /// <summary>A white page with a coloured note.</summary>
    public ColorSet OnPaper(string color) => Look($"{White} {Black} {White} {color}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
