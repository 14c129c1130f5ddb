using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the board game level: the greens of a chess board, ivory, and orange. The ground of each page has one of these colours.</summary>
internal sealed class TheWarPaints : Paints
{
    private const string Ivory = "F6ECD0", Moss = "477D3C", Pine = "276456", Night = "0A211E", Sun = "FB8722";

    public TheWarPaints()
    {
        White = Plain("White", Ivory);
        Black = Plain("Black", Night);
        Green = Plain("Green", Moss);
        DarkGreen = Plain("Dark green", Pine);
        Orange = Plain("Orange", Sun);
        Shade = Own("Shade", static look => look.Air * 0.7f, Shaders.Far);
        Paper = Own("Paper", static look => look.Air, Shaders.Far);
    }

    /// <summary>The colours of the two knights.</summary>
    public Material White { get; }
    public Material Black { get; }

    /// <summary>The colours of the board.</summary>
    public Material Green { get; }
    public Material DarkGreen { get; }

    /// <summary>The colour of fire.</summary>
    public Material Orange { get; }

    /// <summary>The colour of shadows on the page.</summary>
    public Material Shade { get; }

    /// <summary>The colour of the page. Shapes in the colour of the page look like holes in the shapes behind them.</summary>
    public Material Paper { get; }

    public ColorSet MossPage => Print(Moss, Sun);
    public ColorSet PinePage => Print(Pine, Sun);
    public ColorSet NightPage => Print(Night, Sun);
    public ColorSet IvoryPage => Print(Ivory, Sun);
    public ColorSet OrangePage => Print(Sun, Night);

    // Returns the colours of a page and its path. The air has the colour of the page, so that no horizon is visible.
    private ColorSet Print(string page, string path) => Look($"{page} {path} {page} {path}");

    private Material Plain(string name, string color)
    {
        var paint = Palette.Read("#" + color);
        return Own(name, _ => paint, Shaders.Far);
    }
}
