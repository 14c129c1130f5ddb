using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The printing inks of the circus poster, and the colours of each page.</summary>
internal sealed class ParkPaints : Paints
{
    private const string PlumColor = "3A1248", CherryColor = "F0204E", LilacColor = "C2AEF7", JadeColor = "35B08C", VioletColor = "8D5CF2", YellowColor = "FFD23F", PinkColor = "FFA3C4";

    // The ground has exactly the colour of the background, so that no horizon is visible.
    private const string OnLilac = $"{LilacColor} {PlumColor} {LilacColor} {CherryColor}", OnJade = $"{JadeColor} {PlumColor} {JadeColor} {CherryColor}";
    private const string OnYellow = $"{YellowColor} {PlumColor} {YellowColor} {CherryColor}", OnPink = $"{PinkColor} {PlumColor} {PinkColor} {CherryColor}";
    private const string OnPlum = $"{PlumColor} {VioletColor} {PlumColor} {CherryColor}";

    public Material Plum { get; } = Print("Plum", PlumColor);
    public Material Lilac { get; } = Print("Lilac", LilacColor);
    public Material Jade { get; } = Print("Jade", JadeColor);
    public Material Yellow { get; } = Print("Yellow", YellowColor);
    public Material Pink { get; } = Print("Pink", PinkColor);
    public Material Teal { get; } = Print("Teal", "14797E");
    public Material White { get; } = Print("White", "FFF9EE");

    /// <summary>The colour of the clown's nose. Nothing else has it.</summary>
    public Material Red { get; } = Print("Red", CherryColor);

    /// <summary>The colours of the pages. The path is dark on all of them except on dark paper, where it is violet.</summary>
    public ColorSet LilacPage => Dress(OnLilac);
    public ColorSet JadePage => Dress(OnJade);
    public ColorSet YellowPage => Dress(OnYellow);
    public ColorSet PinkPage => Dress(OnPink);
    public ColorSet DarkPage => Dress(OnPlum);

    // The light has no colour, so that the line is white on every page.
    private ColorSet Dress(string colors)
    {
        var look = Look(colors);
        look.gameCameraColors = look.menuCameraColors = Moods.Air(FourColors.Read(colors).Air, new(0.8f, 0.8f, 0.8f));
        return look;
    }

    private static Material Print(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
