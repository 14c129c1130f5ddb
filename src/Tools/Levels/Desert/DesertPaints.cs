using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the desert. Each page has flat colours for the sky, the sand, and shadows. Only water is turquoise.</summary>
internal sealed class DesertPaints : Paints
{
    public DesertPaints()
    {
        Ground.Shader = Shaders.Far;
        Sky = Own("Sky", static look => look.Air, Shaders.Far);
        Dune = Own("Dune", static look => Color.Lerp(look.Ground, look.Accent, 0.3f), Shaders.Far);
        Ridge = Own("Ridge", static look => Color.Lerp(look.Air, look.Ground, 0.55f), Shaders.Far);
        Beard = Own("Beard", static look => look.Path, Shaders.Far);
        Strand = Own("Strand", static look => Color.Lerp(look.Path, look.Air, 0.3f), Shaders.Far);
    }

    public Material Sky { get; }

    /// <summary>The colours of the shady sides of dunes (`Dune`), and of dunes at the horizon (`Ridge`).</summary>
    public Material Dune { get; }
    public Material Ridge { get; }

    /// <summary>The king's beard, which has the colour of the path, and the lines in it.</summary>
    public Material Beard { get; }
    public Material Strand { get; }

    /// <summary>The king's eyes (`Ink`), his face (`Skin`) and his crown (`Gold`), which have the same colours on all pages.</summary>
    public Material Ink { get; } = new(Shaders.Far, "Ink") { Color = Palette.Read("#1B1440") };
    public Material Skin { get; } = new(Shaders.Far, "Skin") { Color = Palette.Read("#FFEBD2") };
    public Material Gold { get; } = new(Shaders.Far, "Gold") { Color = Palette.Read("#FFC23C") };

    /// <summary>The water and the palm of the oasis (`Lake` and `Leaf`), the palm without water (`Dry`), and the washed beard (`Foam`).</summary>
    public Material Lake { get; } = new(Shaders.Far, "Lake") { Color = Palette.Read("#35B5AC") };
    public Material Leaf { get; } = new(Shaders.Far, "Leaf") { Color = Palette.Read("#0C5A4C") };
    public Material Foam { get; } = new(Shaders.Far, "Foam") { Color = Palette.Read("#FFFFFF") };
    public Material Dry { get; } = new(Shaders.Far, "Dry") { Color = Palette.Read("#8A4A3A") };

    /// <summary>The colours of the first day.</summary>
    public ColorSet Start => Look("B9A6E6 1B1440 EA5F4E 8E2B4C");
    public ColorSet Walk => Look("F4B3BE 1B1440 C8453F 7A1F45");
    public ColorSet Hide => Look("EA6A58 1B1440 F6A79A B23A4C");
    public ColorSet Slide => Look("F7CFCB 1B1440 D0567E 86285E");
    public ColorSet Lasso => Look("9C8BDB 1B1440 EE7361 9C2F52");

    /// <summary>The colours of the night, and of the king's dream.</summary>
    public ColorSet Night => Look("4E46A6 1B1440 9A8CE0 5F4FB4");
    public ColorSet Dawn => Look("F0A3B4 1B1440 A98CE0 5F4FB4");
    public ColorSet Dream => Look("F6B9C8 1B1440 F2938A B23A6C");

    /// <summary>The colours of the second day.</summary>
    public ColorSet Noon => Look("F9D7D6 1B1440 EE6450 A82B48");
    public ColorSet Storm => Look("E9A3A0 1B1440 C8453F 7A1F45");
    public ColorSet Buried => Look("CDBDF0 1B1440 EF7C66 B23A4C");
    public ColorSet Morning => Look("F7C6D2 1B1440 B99BE2 6E4BA0");
    public ColorSet Tears => Look("A996E0 1B1440 EC6A5A 8E2B4C");

    /// <summary>Water in place of the sand, in a mirage (`Oasis`) and below the king's shower (`Bath`).</summary>
    public ColorSet Oasis => Look("D3EEE4 1B1440 35B5AC 0C5A4C");
    public ColorSet Bath => Look("F4B3BE 1B1440 35B5AC 0C5A4C");

    /// <summary>The colours of the last note.</summary>
    public ColorSet End => Look("F4B3BE 1B1440 2FA39C 0C5A4C");
}
