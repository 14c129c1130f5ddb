using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the crystal level. Each phrase has three: the page, the path and one accent.</summary>
internal sealed class CrystalPaints : Paints
{
    // Part of the page's brightness that is left in a shadow at night.
    private const float Dusk = 0.36f;

    public CrystalPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Ink = Own("Ink", static look => look.Path, Shaders.Far);
        Light = Own("Light", static look => look.Accent, Shaders.Far);
        Shade = Own("Shade", static look => look.Ground * Dusk, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the page (`Page`), the path (`Ink`) and the accent (`Light`), and of a shadow on the page (`Shade`).</summary>
    public Material Page { get; }
    public Material Ink { get; }
    public Material Light { get; }
    public Material Shade { get; }

    /// <summary>Materials that keep their colours on all pages: the yellow eyes, the ring around a pupil, and the white of teeth and reflections.</summary>
    public Material Eye { get; } = Own("Eye", "#FFD43B");
    public Material Iris { get; } = Own("Iris", "#FF9A1E");
    public Material Shine { get; } = Own("Shine", "#FFF3E4");

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write("12132B", "4A55C4", "FFD43B"),
        Write("FFC61E", "C22A1E", "16131F"),
        Write("2A0F2E", "C0305A", "FF9FB2"),
        Write("F3EEE2", "1C1A24", "FF5B45"),
        Write("0E3A3C", "E0563A", "FFD9C0"),
        Write("E5342A", "17101A", "FFF3E4"),
        Write("14301F", "FF5C97", "BFF0A8", (Shade, "235C3D")),
        Write("FF8A3C", "8A2BC0", "180F22"),
        Write("1B2A7A", "6F86FF", "FFD43B"),
        Write("8FD8F4", "E5342A", "17101A", (Shade, "56B6E2")),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Write(string page, string path, string accent, params ReadOnlySpan<(Material Material, string Color)> others) =>
        Look($"{page} {path} {page} {accent}", others);

    private static Material Own(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
