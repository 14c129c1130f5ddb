using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat colours of the spring level. Only the lace is white, and only the path is dark green.</summary>
internal sealed class SpringPaints : Paints
{
    public SpringPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Shadow = Own("Shadow", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and of the shadows on it (`Shadow`).</summary>
    public Material Page { get; }
    public Material Shadow { get; }

    /// <summary>The cords of the caterpillar. Every second one is darker.</summary>
    public Hair Violet { get; } = new(Fixed("Violet hair", "#8257E6"), Fixed("Dark violet hair", "#6538C9"));

    /// <summary>The cords of the young caterpillar.</summary>
    public Hair Coral { get; } = new(Fixed("Coral hair", "#FF8A66"), Fixed("Dark coral hair", "#EF6A48"));

    /// <summary>The colour behind the young caterpillar on the page that begins in its hair.</summary>
    public Material Sky { get; } = Fixed("Sky", "#8FE3C4");

    public Material Skin { get; } = Fixed("Skin", "#FFD8B8");
    public Material Nose { get; } = Fixed("Nose", "#F9416F");
    public Material Eye { get; } = Fixed("Eye", "#2B1750");
    public Material Boot { get; } = Fixed("Boot", "#FFC91F");

    /// <summary>The sole, the tongue and the eyelets of a boot.</summary>
    public Material Leather { get; } = Fixed("Leather", "#E39A00");
    public Material Lace { get; } = Fixed("Lace", "#FFFFFF");

    /// <summary>The pattern of the woven lace, and the thin skin of the wings.</summary>
    public Material Weave { get; } = Fixed("Weave", "#B9A6EA");
    public Material Wing { get; } = Fixed("Wing", "#EDE5FF");

    /// <summary>Returns a look. The air has the colour of the page, so that no horizon is visible.</summary>
    public ColorSet Write(string page, string path, string shadow) => Look($"{page} {path} {page} {shadow}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };

    /// <summary>The two colours of the cords of a coat.</summary>
    internal readonly record struct Hair(Material Light, Material Dark);
}
