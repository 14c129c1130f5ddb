using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the paper level: white paper, blue ink and the teacher's red pencil, on blue and pink pages.</summary>
internal sealed class BeginningPaints : Paints
{
    private const string Blue = "1C3CB6", Night = "141A55", Pink = "FFB9CA", Red = "F0283C", Ink = "1B2A9C", Chalk = "FFFFFF",
        Back = "D5DEFB", Shade = "BAC7F4", Fold = "5C74D6", Ghost = "A3B3EE", DarkRed = "C01834";

    /// <summary>The sheet with the wrong sum. Its back is darker than its front.</summary>
    public SheetPaints Sheet { get; } = new(Paper(Chalk, Back), Paper("D9E1FC", Shade), Paper(Fold));

    /// <summary>The same sheet with deeper shadows.</summary>
    public SheetPaints CrumpledPaper { get; } = new(Paper(Chalk, Back), Paper("C3CFF8", Shade), Paper(Fold));

    /// <summary>The white figures, the pink crane and its sheet, and the red things.</summary>
    public SheetPaints WhitePaper { get; } = new(Paper(Chalk), Paper(Shade), Paper(Fold));
    public SheetPaints PinkPaper { get; } = new(Paper("FF94AE", "F4698E"), Paper("F4698E"), Paper("C23A62"));
    public SheetPaints RedPaper { get; } = new(Paper(Red), Paper(DarkRed), Paper("8E0F2A"));

    /// <summary>The sea, the hills by day, and the sheets of the other pupils.</summary>
    public SheetPaints Sea { get; } = new(Paper("2C4FD0"), Paper(Blue), Paper("16309B"));

    /// <summary>The hills at night and the mountains of pink paper.</summary>
    public SheetPaints Dunes { get; } = new(Paper("222A72"), Paper("1B2263"), Paper("343E92"));
    public SheetPaints Land { get; } = new(Paper("FFC9D6"), Paper("FF9FB6"), Paper("F27C98"));

    /// <summary>The ruled lines of the papers.</summary>
    public PaperPaint Rule { get; } = Paper("9DB2F2");
    public PaperPaint PinkRule { get; } = Paper("E5597F", "FF94AE");
    public PaperPaint RedRule { get; } = Paper(DarkRed);
    public PaperPaint SeaRule { get; } = Paper("4A6AE0");
    public PaperPaint DuneRule { get; } = Paper("2E3885");
    public PaperPaint LandRule { get; } = Paper("FFB0C3");

    /// <summary>The ink of the sum and the teacher's red one. The other side of the sheet shows them faintly.</summary>
    public PaperPaint Writing { get; } = Paper(Ink, Ghost);
    public PaperPaint PinkWriting { get; } = Paper(Ink, "D8507A");
    public PaperPaint Mark { get; } = Paper(Red, "E9B3CC");
    public PaperPaint White { get; } = Paper(Chalk);

    /// <summary>The eye of the white crane, on whose head the back of the paper is outside.</summary>
    public PaperPaint Eye { get; } = Paper(Ink);

    /// <summary>The pages behind the sheet, and the squares on them.</summary>
    public (Material Page, Material Squares) Day { get; } = (Flat(Blue), Flat("2A4AC4"));
    public (Material Page, Material Squares) Evening { get; } = (Flat(Pink), Flat("FFA3BA"));
    public (Material Page, Material Squares) NightSky { get; } = (Flat(Night), Flat("222A72"));

    /// <summary>The looks of the phrases. The path is always the line of the red pencil.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
        [OnPage(Blue), OnPage(Blue), OnPage(Pink), OnPage(Night), OnPage(Blue), OnPage(Pink), OnPage(Night), OnPage(Blue), OnPage(Pink), OnPage(Blue)];

    private ColorSet OnPage(string page) => Look($"{page} {Red} {page} {Red}");

    private static PaperPaint Paper(string front, string? back = null) => new(Flat(front), Flat(back ?? front));

    private static Material Flat(string color) => Fixed(color, color);
}
