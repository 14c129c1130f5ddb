using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The printing inks of the circus poster, and the colours of each page.</summary>
internal sealed class ParkPaints : Paints
{
    private const string InkColor = "10184A", RedColor = "E2331F", CreamColor = "F6E8CC", BlueColor = "2A62D2";

    // The ground has exactly the colour of the background, so that no horizon is visible.
    private const string OnCream = $"{CreamColor} {InkColor} {CreamColor} {RedColor}", OnBlue = $"{BlueColor} {InkColor} {BlueColor} {RedColor}";
    private const string OnRed = $"{RedColor} {InkColor} {RedColor} {CreamColor}", OnInk = $"{InkColor} {RedColor} {InkColor} {CreamColor}";

    public Material Ink { get; } = Print("Ink", InkColor);
    public Material Red { get; } = Print("Red", RedColor);
    public Material Cream { get; } = Print("Cream", CreamColor);
    public Material Blue { get; } = Print("Blue", BlueColor);

    /// <summary>The colours of pages on cream, blue, red and dark paper. The path is dark on all of them except on dark paper, where it is red.</summary>
    public ColorSet CreamPage => Look(OnCream);
    public ColorSet BluePage => Look(OnBlue);
    public ColorSet RedPage => Look(OnRed);
    public ColorSet DarkPage => Look(OnInk);

    private static Material Print(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
