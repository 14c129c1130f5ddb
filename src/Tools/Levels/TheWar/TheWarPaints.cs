using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The colours of the board game level. The war is black, white and pink, and toys are blue. Only the path is red.
/// </summary>
internal sealed class TheWarPaints : Paints
{
    public const string Bone = "FFEFDC", Pink = "F8B4BC", Wine = "3D0A1C", Blue = "1FB2C4", Crimson = "CE1240";

    public TheWarPaints()
    {
        Paper = Own("Paper", static look => look.Air, Shaders.Far);
        White = Plain("White", Bone);
        Rose = Plain("Rose", Pink);
        Black = Plain("Black", Wine);
        Toy = Plain("Toy", Blue);
        PrintedPath = Plain("Printed path", Crimson);
        PrintedLine = Plain("Printed line", "FFFFFF");
    }

    /// <summary>The colour of the page.</summary>
    public Material Paper { get; }

    public Material White { get; }
    public Material Rose { get; }
    public Material Black { get; }
    public Material Toy { get; }

    /// <summary>The colour of the path, for the runner of the last pages.</summary>
    public Material PrintedPath { get; }

    /// <summary>The colour of the line, for the same runner.</summary>
    public Material PrintedLine { get; }

    public ColorSet WhitePage => Print(Bone);
    public ColorSet RosePage => Print(Pink);
    public ColorSet BluePage => Print(Blue);

    // Returns the colours of a page and its path. The air has the colour of the page, so that no horizon is visible.
    private ColorSet Print(string page) => Look($"{page} {Crimson} {page} {Crimson}");

    private Material Plain(string name, string color)
    {
        var paint = Palette.Read("#" + color);
        return Own(name, _ => paint, Shaders.Far);
    }
}
