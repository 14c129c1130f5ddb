using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat colours of the spring level. Only the lace and the path are red, because the path is the end of the lace.</summary>
internal sealed class SpringPaints : Paints
{
    /// <summary>The colour of the lace and of the path.</summary>
    public const string LaceColor = "EE1F45";

    public SpringPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Shadow = Own("Shadow", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and of the shadows on it (`Shadow`).</summary>
    public Material Page { get; }
    public Material Shadow { get; }

    /// <summary>The hair of the hero. Every second cord is darker.</summary>
    public Hair Violet { get; } = new(Fixed("Violet hair", "#8257E6"), Fixed("Dark violet hair", "#6538C9"));

    /// <summary>The colour behind the last picture.</summary>
    public Material Sky { get; } = Fixed("Sky", "#8FE3C4");

    public Material Skin { get; } = Fixed("Skin", "#FFD8B8");
    public Material Nose { get; } = Fixed("Nose", "#2B1750");
    public Material Eye { get; } = Fixed("Eye", "#2B1750");
    public Material Boot { get; } = Fixed("Boot", "#FFC91F");

    /// <summary>The sole, the tongue and the eyelets of a boot.</summary>
    public Material Leather { get; } = Fixed("Leather", "#E39A00");
    public Material Lace { get; } = Fixed("Lace", "#" + LaceColor);

    /// <summary>The edges and the pattern of the woven lace.</summary>
    public Material Weave { get; } = Fixed("Weave", "#A80D33");

    /// <summary>The thin skin of the wings.</summary>
    public Material Wing { get; } = Fixed("Wing", "#FF7D86");

    /// <summary>Returns a look. The air has the colour of the page, so that no horizon is visible.</summary>
    public ColorSet Write(string page, string shadow) => Look($"{page} {LaceColor} {page} {shadow}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };

    /// <summary>The two colours of the cords.</summary>
    internal readonly record struct Hair(Material Light, Material Dark);
}
