using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the garden level: two greens and a warm colour on each page.</summary>
internal sealed class SpringPaints : Paints
{
    public SpringPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Ink = Own("Ink", static look => look.Path, Shaders.Far);
        Bloom = Own("Bloom", static look => look.Accent, Shaders.Far);
        Leaf = Own("Leaf", static look => look.Accent, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the page (`Page`) and the path (`Ink`).</summary>
    public Material Page { get; }
    public Material Ink { get; }

    /// <summary>Flat materials for flowers (`Bloom`) and leaves (`Leaf`).</summary>
    public Material Bloom { get; }
    public Material Leaf { get; }

    /// <summary>The shell of the egg.</summary>
    public Material Shell { get; } = new(Shaders.Far, "Shell") { Color = Palette.Read("#FFF0D0") };

    /// <summary>The looks of the pages, and the bars in which the pages begin.</summary>
    public IReadOnlyList<(int Bar, ColorSet Look)> Pages =>
    [
        (1, Write("0B3A2C", "3E9B3F", "FFCF33", "B4E35A")),
        (5, Write("FFB3C6", "0B3A2C", "E8402F", "2E9B57")),
        (9, Write("2E9B57", "0B3A2C", "FFD23F", "E8402F")),
        (13, Write("FF6A2B", "0A2E24", "FFF0D0", "C9EE6B")),
        (17, Write("FFF0D0", "0A2E24", "E8352E", "FFC62E")),
        (21, Write("073B3A", "FF4F7E", "FFD23F", "A6E05A")),
        (25, Write("B4E35A", "E0305F", "E0305F", "073B3A")),
        (29, Write("D6EFE0", "0B3A2C", "F0497C", "3AA66B")),
        (33, Write("12503F", "F0497C", "F0497C", "D6EFE0")),
        (37, Write("E8352E", "0A2A20", "FFC2CF", "7FCB4F")),
        (41, Write("B8E04E", "0B3A2C", "FF5F93", "FFD23F")),
        (45, Write("FF5F93", "0B3A2C", "FFD23F", "B8E04E")),
        (49, Write("0B3A2C", "E8402F", "FFF0D0", "FFC62E")),
        (57, Write("FFD23F", "0B3A2C", "FF4A4F", "2E9B57")),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Write(string page, string path, string bloom, string leaf) => Look($"{page} {path} {page} {bloom}", (Leaf, leaf));
}
