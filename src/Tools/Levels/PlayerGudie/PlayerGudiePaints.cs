using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The pencil, the crayons and the paper of the drawing level. Neither light nor haze changes their colours.</summary>
internal sealed class PlayerGudiePaints : Paints
{
    /// <summary>The pencil of all outlines.</summary>
    public Material Outline { get; } = Crayon("Pencil", "#2A2440");

    public Material Paper { get; } = Crayon("Paper", "#FFFBEE");

    /// <summary>The crayons of the walrus: its skin, its snout, and its mouth.</summary>
    public Material Skin { get; } = Crayon("Skin", "#F2694C");
    public Material Snout { get; } = Crayon("Snout", "#FFB59A");
    public Material Mouth { get; } = Crayon("Mouth", "#A82840");

    public Material Blue { get; } = Crayon("Blue", "#58C0E8");
    public Material Yellow { get; } = Crayon("Yellow", "#FFCB2E");
    public Material Green { get; } = Crayon("Green", "#38A86C");

    /// <summary>The colours of the paper and of the path.</summary>
    public ColorSet OnPaper => Look("FFFBEE 34307A FFFBEE FFCB2E");

    private static Material Crayon(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
