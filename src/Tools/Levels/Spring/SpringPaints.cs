using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The coloured papers of the spring level. The page and the path change with each picture. Only boots are red, and only the lace is white.</summary>
internal sealed class SpringPaints : Paints
{
    public SpringPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Land = Own("Field", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and of the ground or the rain on it (`Land`).</summary>
    public Material Page { get; }
    public Material Land { get; }

    public Material Boot { get; } = Fixed("Boot", "#E5352B");
    public Material BootShade { get; } = Fixed("Shaded boot", "#A81C2C");

    public Material Lace { get; } = Fixed("Lace", "#FFFDF8");
    public Material LaceShade { get; } = Fixed("Shaded lace", "#DCCDF0");

    public Material Skin { get; } = Fixed("Skin", "#8FBC3A");
    public Material SkinShade { get; } = Fixed("Shaded skin", "#6C9A2C");
    public Material Face { get; } = Fixed("Face", "#B4D94E");
    public Material Earth { get; } = Fixed("Earth", "#4F2F2A");
    public Material Ink { get; } = Fixed("Ink", "#23133A");

    /// <summary>The transparent shadow of a piece of paper on the one below.</summary>
    public Material Shadow { get; } = new(Shaders.Sprite, "Paper shadow") { Color = Palette.Read("#23133A").WithAlpha(0.13f) };

    /// <summary>Returns a look. The air has the colour of the page, so that no horizon is visible.</summary>
    public ColorSet Write(string page, string path, string land) => Look($"{page} {path} {page} {land}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
