using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The paper, the pencil and the crayons of the drawing level. Each page has one colour of paper, one pencil and one crayon.</summary>
internal sealed class PlayerGudiePaints : Paints
{
    public const string Navy = "17204A", Cream = "FBF3E2", Red = "F0452E", Yellow = "FFC81F", Blue = "2F6BE0";

    public PlayerGudiePaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Pencil = Own("Pencil", static look => look.Path, Shaders.Far);
        Crayon = Own("Crayon", static look => look.Accent, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the paper (`Page`), of drawn lines (`Pencil`) and of the one thing that is filled in (`Crayon`).</summary>
    public Material Page { get; }
    public Material Pencil { get; }
    public Material Crayon { get; }

    /// <summary>The crayons of all pages, for the last picture.</summary>
    public Material[] Box { get; } = [Wax("Red", Red), Wax("Yellow", Yellow), Wax("Blue", Blue)];

    public ColorSet White => Draw(Cream, Red, Navy, Red);
    public ColorSet Rain => Draw(Blue, Navy, Cream, "9CC8FF");
    public ColorSet Sun => Draw(Yellow, Navy, Navy, Red);
    public ColorSet Board => Draw("0F4A3C", "F0603C", Cream, Yellow);
    public ColorSet Wool => Draw("FFB9C9", "5A1550", "D8263C", "D8263C");
    public ColorSet Huge => Draw(Red, Navy, Cream, Yellow);

    // The light has no colour, so that the line is white on every page.
    private ColorSet Draw(string page, string path, string pencil, string crayon)
    {
        var look = Look($"{page} {path} {page} {crayon}", (Pencil, pencil));
        look.gameCameraColors = look.menuCameraColors = Moods.Air(Palette.Read("#" + page), new(0.8f, 0.8f, 0.8f));
        return look;
    }

    private static Material Wax(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
