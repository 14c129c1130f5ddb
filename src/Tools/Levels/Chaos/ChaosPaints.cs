using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the brush drawings: ink, paper, the yellow of the note, and one colour that changes with each page.</summary>
internal sealed class ChaosPaints : Paints
{
    private const string Black = "17131F", White = "F6F6FC";

    public ChaosPaints()
    {
        Page = Own("Page", static look => look.Air, Shaders.Far);
    }

    /// <summary>The colour of the page. The nose of the clock has the same one.</summary>
    public Material Page { get; }

    public Material Ink { get; } = Fixed("Ink", Black);
    public Material Paper { get; } = Fixed("Paper", White);
    public Material Note { get; } = Fixed("Note", "FFD02E");

    /// <summary>A coloured page. The path is a black hair.</summary>
    public ColorSet On(string color) => Look($"{color} {Black} {color} {White}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
