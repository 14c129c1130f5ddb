using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the paper level: white paper, blue ink and the teacher's red pen, on blue and pink pages.</summary>
internal sealed class BeginningPaints : Paints
{
    private const string Blue = "1C3CB6", Night = "141A55", Pink = "FFB9CA", Red = "F0283C", Ink = "1B2A9C", White = "FFFFFF",
        Back = "D5DEFB", Shade = "BAC7F4", Fold = "5C74D6", Ghost = "A3B3EE", DarkRed = "C01834";

    /// <summary>The sheet with the wrong sum, and the same sheet turned over. Its back is darker than its front.</summary>
    public SheetPaints Sheet { get; } = new(Paper(White, Back), Paper("E3E9FD", Shade), Paper(Fold));
    public SheetPaints TurnedSheet { get; } = new(Paper(Back, White), Paper(Shade, "E3E9FD"), Paper(Fold));

    /// <summary>The three cranes.</summary>
    public SheetPaints WhiteCrane { get; } = new(Paper(White), Paper(Shade), Paper(Fold));
    public SheetPaints PinkCrane { get; } = new(Paper("FF94AE"), Paper("F4698E"), Paper("C23A62"));
    public SheetPaints RedCrane { get; } = new(Paper(Red), Paper(DarkRed), Paper("8E0F2A"));

    /// <summary>The sheets of the other pupils, on a blue and on a pink page.</summary>
    public SheetPaints BlueSheet { get; } = new(Paper("3E5CCF"), Paper("3E5CCF"), Paper("6A84E4"));
    public SheetPaints PinkSheet { get; } = new(Paper("FFCBD7"), Paper("FFCBD7"), Paper("F59DB3"));

    /// <summary>The ruled lines of the papers.</summary>
    public PaperPaint Rule { get; } = Paper("A9BCF4");
    public PaperPaint PinkRule { get; } = Paper("E5597F");
    public PaperPaint RedRule { get; } = Paper(DarkRed);
    public PaperPaint FaintBlue { get; } = Paper(Blue);
    public PaperPaint FaintPink { get; } = Paper("F59DB3");

    /// <summary>The ink on the front of the sheet and on its back. The other side shows it faintly.</summary>
    public PaperPaint Writing { get; } = Paper(Ink, Ghost);
    public PaperPaint BackWriting { get; } = Paper(Ghost, Ink);
    public PaperPaint Mark { get; } = Paper(Red, "E9B3CC");

    /// <summary>The pages behind the sheet, and the squares on them.</summary>
    public (Material Page, Material Squares) Day { get; } = (Flat(Blue), Flat("2A4AC4"));
    public (Material Page, Material Squares) Evening { get; } = (Flat(Pink), Flat("FFA9BE"));
    public (Material Page, Material Squares) NightSky { get; } = (Flat(Night), Flat("1E2566"));

    public Material Sea { get; } = Flat(Blue);
    public Material DeepSea { get; } = Flat("15309B");
    public Material Chalk { get; } = Flat(White);

    /// <summary>The looks of the phrases. The path is always the line of the red pen.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
        [Write(Blue), Write(Blue), Write(Pink), Write(Night), Write(Pink), Write(Blue), Write(Pink), Write(Night), Write(Blue), Write(Pink)];

    private ColorSet Write(string page) => Look($"{page} {Red} {page} {Red}");

    private static PaperPaint Paper(string front, string? back = null) => new(Flat(front), Flat(back ?? front));

    private static Material Flat(string color) => new(Shaders.Far, color) { Color = Palette.Read("#" + color) };
}
