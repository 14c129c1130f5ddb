using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the paper level. The sheet keeps its colours: white on one side and red on the other. The air behind it changes.</summary>
internal sealed class BeginningPaints : Paints
{
    private const string White = "FFF4DF", Shade = "EBD9BA", Red = "F4442E", DarkRed = "C92B25", Teal = "0E8C8C", Gold = "FFB72B", Night = "2B1238";

    /// <summary>The sheet: its front and its back, each in two shades.</summary>
    public PaperPaint Sheet { get; } = new(Flat("White", White), Flat("Shade", Shade), Flat("Red", Red), Flat("Dark red", DarkRed));

    /// <summary>The holes in the sheet, which are its eyes.</summary>
    public PaperPaint Hole { get; } = Plain(Flat("Hole", Night), Flat("Hole", Night));

    /// <summary>The paper behind the sheet, in two shades.</summary>
    public PaperPaint Sky { get; } = Plain(Flat("Teal", Teal), Flat("Dark teal", "0B8082"));
    public PaperPaint Sun { get; } = Plain(Flat("Gold", Gold), Flat("Dark gold", "FBAA1C"));
    public PaperPaint Evening { get; } = Plain(Flat("Night", Night), Flat("Light night", "35194A"));

    /// <summary>A shadow on the golden paper.</summary>
    public PaperPaint Shadow { get; } = Plain(Flat("Shadow", "E3860A"), Flat("Shadow", "E3860A"));

    /// <summary>The looks of the phrases. The path crosses the sheet, so the second colour contrasts with the sheet.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write(White, Night), Write(Gold, Night), Write(Teal, Night), Write(Gold, Night), Write(Red, Night),
        Write(Gold, Night), Write(Teal, Night), Write(Night, Teal), Write(Gold, Night), Write(Red, Night),
    ];

    /// <summary>The look while the sheet is crumpled.</summary>
    public ColorSet Crumpled => Write(Night, Teal);

    private ColorSet Write(string page, string path) => Look($"{page} {path} {page} {Red}");

    private static PaperPaint Plain(Material light, Material dark) => new(light, dark, light, dark);

    private static Material Flat(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
