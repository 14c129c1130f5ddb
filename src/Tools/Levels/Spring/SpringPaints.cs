using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The colours of the garden level. The bird, the leaves and the flower have the same colours on all pages, and each page has its own paper.
/// </summary>
internal sealed class SpringPaints : Paints
{
    // The usual colour of the path.
    private const string Ink = "0B3A2C";

    public SpringPaints() => Page = Own("Page", static look => look.Ground, Shaders.Far);

    /// <summary>The paper of the page.</summary>
    public Material Page { get; }

    public Material Bird { get; } = Cut("Bird", Ink);
    public Material Beak { get; } = Cut("Beak", "FFD23F");
    public Material Bloom { get; } = Cut("Bloom", "FF4A4F");
    public Material Leaf { get; } = Cut("Leaf", "2E9B57");
    public Material Rain { get; } = Cut("Rain", "E4F6F2");

    /// <summary>The looks of the pages, and the bars in which the pages begin.</summary>
    public IReadOnlyList<(int Bar, ColorSet Look)> Pages =>
    [
        (1, Write("F6B04A")), (5, Write("FFB3C6")), (9, Write("C9EFE2")), (13, Write("FF9A62")), (17, Write("FFF0C4")), (21, Write("FF8FB0")),
        (25, Write("C3E866")), (29, Write("BFE4F2")), (33, Write("3E93A8")), (37, Write("FFC2CF")), (41, Write("B8E04E")),
        // The path runs across the dark bird.
        (45, Write("BDE8F7", "E0305F")), (49, Write("FFD3DC", "D3264F")), (57, Write("FFD23F")),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Write(string page, string path = Ink) => Look($"{page} {path} {page} {path}");

    private static Material Cut(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
