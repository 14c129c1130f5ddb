using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the level. Teal belongs to the piano, orange to the brass, and berry to the path alone.</summary>
internal sealed class AllAboutUsPaints : Paints
{
    private const string TealInk = "14B3AC", OrangeInk = "FF8A1C", InkColor = "1D0F26", CreamInk = "FBEFD9", BerryInk = "B0207E";

    public Material Teal { get; } = Print("Teal", TealInk);
    public Material Orange { get; } = Print("Orange", OrangeInk);
    public Material Ink { get; } = Print("Dark ink", InkColor);
    public Material Cream { get; } = Print("Cream", CreamInk);

    /// <summary>Darker shades of teal and orange, for lines on shapes in these colours.</summary>
    public Material TealShade { get; } = Print("Teal shade", "0E948F");
    public Material OrangeShade { get; } = Print("Orange shade", "E87408");

    public ColorSet TealPage => Page(TealInk, OrangeInk);
    public ColorSet OrangePage => Page(OrangeInk, TealInk);
    public ColorSet CreamPage => Page(CreamInk, OrangeInk);
    public ColorSet DarkPage => Page(InkColor, OrangeInk);

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Page(string page, string accent) => Look($"{page} {BerryInk} {page} {accent}");

    private static Material Print(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
