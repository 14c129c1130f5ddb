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

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write("0B3A2C", "3E9B3F", "FFCF33", "B4E35A"),
        Write("FFB3C6", "0B3A2C", "E8402F", "2E9B57"),
        Write("FF6A2B", "0A2E24", "FFF0D0", "C9EE6B"),
        Write("073B3A", "FF4F7E", "FFD23F", "A6E05A"),
        Write("D6EFE0", "0B3A2C", "F0497C", "3AA66B"),
        Write("E8352E", "0A2A20", "FFC2CF", "7FCB4F"),
        Write("B8E04E", "0B3A2C", "FF5F93", "FFD23F"),
        Write("0B3A2C", "E8402F", "FFF0D0", "FFC62E"),
        Write("FFD23F", "0B3A2C", "FF4A4F", "2E9B57"),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Write(string page, string path, string bloom, string leaf) => Look($"{page} {path} {page} {bloom}", (Leaf, leaf));
}
