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
    public ColorSet CreamPage => Dress(OnCream);
    public ColorSet BluePage => Dress(OnBlue);
    public ColorSet RedPage => Dress(OnRed);
    public ColorSet DarkPage => Dress(OnInk);

    // The light has no colour, so that the line is white on every page.
    private ColorSet Dress(string colors)
    {
        var look = Look(colors);
        look.gameCameraColors = look.menuCameraColors = Moods.Air(FourColors.Read(colors).Air, new(0.8f, 0.8f, 0.8f));
        return look;
    }

    private static Material Print(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
