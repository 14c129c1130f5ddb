using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The paper, the pencil and the crayons of the drawing level.</summary>
internal sealed class PlayerGudiePaints : Paints
{
    public const string NavyColor = "17204A", CreamColor = "FBF3E2", RedColor = "F0452E", YellowColor = "FFC81F", BlueColor = "2F6BE0";

    public PlayerGudiePaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Pencil = Own("Pencil", static look => look.Path, Shaders.Far);
        Crayon = Own("Crayon", static look => look.Accent, Shaders.Far);
    }

    /// <summary>Flat materials that change with the page: the paper (`Page`), drawn lines (`Pencil`), and the one thing that is coloured (`Crayon`).</summary>
    public Material Page { get; }
    public Material Pencil { get; }
    public Material Crayon { get; }

    /// <summary>The crayons of the last picture.</summary>
    public Material Red { get; } = Wax("Red", RedColor);
    public Material Yellow { get; } = Wax("Yellow", YellowColor);
    public Material Blue { get; } = Wax("Blue", BlueColor);

    /// <summary>The colour of the player's line.</summary>
    public Material White { get; } = Wax("White", "FFFFFF");

    public ColorSet CreamPage => Draw(CreamColor, path: RedColor, pencil: NavyColor, crayon: RedColor);
    public ColorSet BluePage => Draw("A9D0FF", path: NavyColor, pencil: NavyColor, crayon: BlueColor);
    public ColorSet YellowPage => Draw(YellowColor, path: NavyColor, pencil: NavyColor, crayon: RedColor);
    public ColorSet GreenPage => Draw("0F4A3C", path: "F0603C", pencil: CreamColor, crayon: YellowColor);
    public ColorSet PinkPage => Draw("FFB9C9", path: "C8143A", pencil: "5A1550", crayon: "C8143A");
    public ColorSet RedPage => Draw(RedColor, path: NavyColor, pencil: CreamColor, crayon: YellowColor);
    public ColorSet DarkPage => Draw(NavyColor, path: RedColor, pencil: CreamColor, crayon: RedColor);

    // The light has no colour, so that the line is white on every page.
    private ColorSet Draw(string page, string path, string pencil, string crayon)
    {
        var look = Look($"{page} {path} {page} {crayon}", (Pencil, pencil));
        look.gameCameraColors = look.menuCameraColors = Moods.Air(Palette.Read("#" + page), new(0.8f, 0.8f, 0.8f));
        return look;
    }

    private static Material Wax(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
