using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the spring level. The page and the path change with each picture. Only boots are red.</summary>
internal sealed class SpringPaints : Paints
{
    public SpringPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Land = Own("Field", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and of the ground, a wall or the water on it (`Land`).</summary>
    public Material Page { get; }
    public Material Land { get; }

    public Material Boot { get; } = Fixed("Boot", "#EA3323");
    public Material BootShade { get; } = Fixed("Shaded boot", "#B01C22");
    public Material BootDark { get; } = Fixed("Dark boot", "#7C111B");
    public Material BootLight { get; } = Fixed("Bright boot", "#FF7A5C");

    /// <summary>The rims and soles of boots, and eyes.</summary>
    public Material Cream { get; } = Fixed("Cream", "#FFF3DC");
    public Material CreamShade { get; } = Fixed("Shaded cream", "#E0C29A");

    public Material Skin { get; } = Fixed("Skin", "#86C440");
    public Material SkinShade { get; } = Fixed("Shaded skin", "#549A36");
    public Material Face { get; } = Fixed("Face", "#D6E874");
    public Material FaceShade { get; } = Fixed("Shaded face", "#A9C94C");
    public Material Ink { get; } = Fixed("Ink", "#12372F");

    public Material Rain { get; } = Fixed("Rain", "#2E8FD0");
    public Material RainLight { get; } = Fixed("Bright rain", "#7FCBEC");

    /// <summary>Transparent water.</summary>
    public Material Water { get; } = new(Shaders.Sprite, "Water") { Color = Palette.Read("#1F7CC4").WithAlpha(0.72f) };

    public Material Wing { get; } = Fixed("Wing", "#2B41B4");
    public Material WingLight { get; } = Fixed("Bright wing", "#5F83F0");

    /// <summary>Returns a look. The air has the colour of the page, so that no horizon is visible.</summary>
    public ColorSet Write(string page, string path, string land) => Look($"{page} {path} {page} {land}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
