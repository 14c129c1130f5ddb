using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The four colours of the board game level, which are tints of one red, and its painted woods. The ground of each page has one of the colours.
/// </summary>
internal sealed class TheWarPaints : Paints
{
    private const string Bone = "FFF1E0", Pink = "F3A3B0", Berry = "C23A5A", Wine = "4A0A1E";

    // The grain of dark wood.
    private const string Ruby = "8C2140";

    // A path in a slightly darker pink stands out from the line.
    private const string PathPink = "EE93A4";

    public TheWarPaints()
    {
        Paper = Own("Paper", static look => look.Air, Shaders.Far);
        White = Plain("White", Bone);
        Rose = Plain("Rose", Pink);
        Red = Plain("Red", Berry);
        Black = Plain("Black", Wine);
        WhiteWood = new(White, Paper, Plain("White grain", "DB7089"));
        BlackWood = new(Black, Paper, Plain("Black grain", Ruby));
        TrimWood = new(Contrasting("Trim", Pink, Berry), Paper, Contrasting("Trim grain", Berry, Ruby));
        RoseWood = new(Rose, Paper, Red);
        FloorShade = Plain("Floor shade", "A22C4B");
        Shade = Own("Shade", static look => Color.Lerp(look.Air, Palette.Read("#" + Wine), 0.16f), Shaders.Far);
    }

    /// <summary>The colour of the page.</summary>
    public Material Paper { get; }

    /// <summary>The colours of the two armies.</summary>
    public Material White { get; }
    public Material Black { get; }

    /// <summary>The woods of the pieces and toys.</summary>
    public Wood WhiteWood { get; }
    public Wood BlackWood { get; }
    public Wood RoseWood { get; }

    /// <summary>The wood of wheels, bills and other things that the toys lend. It stands out from each page.</summary>
    public Wood TrimWood { get; }

    /// <summary>The colour of a shadow on the page.</summary>
    public Material Shade { get; }

    /// <summary>The colour of a shadow on a red floor.</summary>
    public Material FloorShade { get; }

    public Material Rose { get; }
    public Material Red { get; }

    public ColorSet WhitePage => Print(Bone, Berry);
    public ColorSet WhitePageWithBlackPath => Print(Bone, Wine);
    public ColorSet RosePage => Print(Pink, Wine);
    public ColorSet RosePageWithRedPath => Print(Pink, Berry);
    public ColorSet RedPage => Print(Berry, Wine);
    public ColorSet RedPageWithRosePath => Print(Berry, PathPink);
    public ColorSet BlackPage => Print(Wine, Berry);

    // Returns the colours of a page and its path. The air has the colour of the page, so that no horizon is visible.
    private ColorSet Print(string page, string path) => Look($"{page} {path} {page} {path}");

    // Returns a material with one colour on red pages and another one elsewhere.
    private Material Contrasting(string name, string onRed, string elsewhere)
    {
        var (red, first, second) = (Palette.Read("#" + Berry), Palette.Read("#" + onRed), Palette.Read("#" + elsewhere));
        return Own(name, look => look.Air == red ? first : second, Shaders.Far);
    }

    private Material Plain(string name, string color)
    {
        var paint = Palette.Read("#" + color);
        return Own(name, _ => paint, Shaders.Far);
    }
}
