using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The pencil, the crayons and the paper of the drawing level. Neither light nor haze changes their colours.</summary>
internal sealed class PlayerGudiePaints : Paints
{
    private readonly Dictionary<Material, Material> shades = [];

    /// <summary>The pencil of all outlines.</summary>
    public Material Outline { get; } = Fixed("Pencil", "231F2B");

    public Material Paper { get; } = Fixed("Paper", "FFFBEE");

    /// <summary>The crayons of the walrus: its skin, its snout, and its mouth.</summary>
    public Material Skin { get; } = Fixed("Skin", "F2694C");
    public Material Snout { get; } = Fixed("Snout", "FFB59A");
    public Material Mouth { get; } = Fixed("Mouth", "A82840");

    public Material Ice { get; } = Fixed("Ice", "C9EDF7");
    public Material Carrot { get; } = Fixed("Carrot", "FF9F1C");
    public Material Soot { get; } = Fixed("Soot", "4A4252");
    public Material Blue { get; } = Fixed("Blue", "58C0E8");
    public Material Yellow { get; } = Fixed("Yellow", "FFCB2E");
    public Material Green { get; } = Fixed("Green", "38A86C");

    /// <summary>The crayon that draws the path.</summary>
    public Material Violet { get; } = Fixed("Violet", "6A2BE2");

    /// <summary>The colours of the paper and of the path.</summary>
    public ColorSet OnPaper => Look("FFFBEE 6A2BE2 FFFBEE FFCB2E");

    /// <summary>Returns the same crayon with more pressure.</summary>
    public Material Shade(Material paint)
    {
        if (shades.TryGetValue(paint, out var shade)) return shade;
        var color = paint.Color;
        return shades[paint] = new(Shaders.Far, $"Shade of {paint.Name}") { Color = new(0.89f * color.R, 0.83f * color.G, 0.91f * color.B) };
    }
}
