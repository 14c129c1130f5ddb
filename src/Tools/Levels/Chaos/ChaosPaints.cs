using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the engravings. One colour changes with each page.</summary>
internal sealed class ChaosPaints : Paints
{
    public const string Red = "E8261C", Pink = "FFA9CB";
    private const string Blue = "93BBFF", Green = "45CDB4", White = "FFFFFF";

    public ChaosPaints() => Page = Own("Page", static look => look.Air, Shaders.Far);

    /// <summary>The colour of the page. The nose of the clock has the same one.</summary>
    public Material Page { get; }

    public Material Ink { get; } = Fixed("Ink", "17131F");
    public Material Paper { get; } = Fixed("Paper", "FFEFCB");
    public Material Hair { get; } = Fixed("Hair", Red);

    /// <summary>The white of the line.</summary>
    public Material Line { get; } = Fixed("Line", White);

    public Material Glass { get; } = Fixed("Glass", Blue);
    /// <summary>The sheet of the bed.</summary>
    public Material Sheet { get; } = Fixed("Sheet", Pink);

    public Material Note { get; } = Fixed("Note", "FFC61A");

    public ColorSet PinkPage => On(Pink);
    public ColorSet BluePage => On(Blue);
    public ColorSet GreenPage => On(Green);

    // Returns the colours of a page. The path is a red hair.
    private ColorSet On(string color) => Look($"{color} {Red} {color} {White}");
}
