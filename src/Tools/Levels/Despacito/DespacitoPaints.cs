using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the beach level. A page has one of them as its background. The path is a dark cable, or a coral one on dark pages.</summary>
internal sealed class DespacitoPaints : Paints
{
    private const string Green = "0B3D3A", MintColor = "A5E3CC", Apricot = "FFC7A1", Red = "FF6A55", SeaColor = "5CC4AE",
        DeepGreenColor = "17625A", DarkApricot = "FFA585";

    public DespacitoPaints()
    {
        Page = Own("Page", static look => look.Air, Shaders.Far);
        PageBand = Own("Page band", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and of the bands on it (`PageBand`).</summary>
    public Material Page { get; }
    public Material PageBand { get; }

    public Material Ink { get; } = Fixed("Ink", Green);
    public Material DeepGreen { get; } = Fixed("Deep green", DeepGreenColor);
    public Material Cream { get; } = Fixed("Cream", "FFF6E3");
    public Material Shade { get; } = Fixed("Shaded cream", "F6DCC6");
    public Material Beak { get; } = Fixed("Beak", "FFAE3D");
    public Material BeakShade { get; } = Fixed("Shaded beak", "F28A2E");
    public Material Coral { get; } = Fixed("Coral", Red);
    public Material CoralShade { get; } = Fixed("Shaded coral", "E44B46");
    public Material Mint { get; } = Fixed("Mint", MintColor);
    public Material Sea { get; } = Fixed("Sea", SeaColor);
    public Material Peach { get; } = Fixed("Peach", Apricot);

    public ColorSet OnMint => Print(MintColor, Green, "78D3BC");
    public ColorSet OnPeach => Print(Apricot, Green, DarkApricot);
    public ColorSet OnCoral => Print(Red, Green, "F04F45");
    public ColorSet OnSea => Print(SeaColor, Green, "8FDDC8");
    public ColorSet OnGreen => Print(Green, Red, DeepGreenColor);

    // Returns the colours of a page, its path and its bands. The air has the colour of the page, so that no horizon is visible.
    private ColorSet Print(string page, string path, string bands) => Look($"{page} {path} {page} {bands}");
}
