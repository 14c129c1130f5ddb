using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat colours of the spring level. Only the lace is white. The boots, the nose and the band of the caterpillar have the same colour.</summary>
internal sealed class SpringPaints : Paints
{
    public SpringPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Field = Own("Field", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and of the meadow (`Field`).</summary>
    public Material Page { get; }
    public Material Field { get; }

    /// <summary>The fur, and the bristles that are visible on it.</summary>
    public Material Fur { get; } = Fixed("Fur", "#2A1A3E");
    public Material Bristle { get; } = Fixed("Bristle", "#7B5FA6");

    /// <summary>The boots, the nose and the band of the caterpillar, and the bristles of the band.</summary>
    public Material Boot { get; } = Fixed("Boot", "#FF6A1A");
    public Material ShadedBoot { get; } = Fixed("Shaded boot", "#C83F0C");
    public Material Skin { get; } = Fixed("Skin", "#FFD9B4");
    public Material Lace { get; } = Fixed("Lace", "#FFFFFF");

    /// <summary>The pattern of the woven lace, and the thin skin of the wings.</summary>
    public Material Weave { get; } = Fixed("Weave", "#B5A8D2");
    public Material Wing { get; } = Fixed("Wing", "#E6DEF3");

    /// <summary>Returns a look. The air has the colour of the page, so that no horizon is visible.</summary>
    public ColorSet Write(string page, string path, string field) => Look($"{page} {path} {page} {field}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
