using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the desert. Each page has flat colours for the sky, for shadows, and for the ground, which is sand or a part of the king.</summary>
internal sealed class DesertPaints : Paints
{
    public DesertPaints()
    {
        Ground.Shader = Shaders.Far;
        Sky = Own("Sky", static look => look.Air, Shaders.Far);
        Shadow = Own("Shadow", static look => look.Accent, Shaders.Far);
        Dune = Own("Dune", static look => Color.Lerp(look.Ground, look.Accent, 0.22f), Shaders.Far);
        Ridge = Own("Ridge", static look => Color.Lerp(look.Air, look.Accent, 0.4f), Shaders.Far);
    }

    /// <summary>The flat colours of the sky and of shadows.</summary>
    public Material Sky { get; }
    public Material Shadow { get; }

    /// <summary>The colour of shadows and folds on the ground (`Dune`), and of the dunes at the horizon (`Ridge`).</summary>
    public Material Dune { get; }
    public Material Ridge { get; }

    /// <summary>The king's robe, his face (`Skin`) and his crown (`Gold`), which have the same colours on all pages.</summary>
    public Material Robe { get; } = new(Shaders.Far, "Robe") { Color = Palette.Read("#1B1440") };
    public Material Skin { get; } = new(Shaders.Far, "Skin") { Color = Palette.Read("#FFE8C4") };
    public Material Gold { get; } = new(Shaders.Far, "Gold") { Color = Palette.Read("#FFC23C") };

    /// <summary>The water and the palm of the oasis (`Lake` and `Leaf`), the king's camel, his fountain (`Foam`), and the vulture's head (`Tongue`).</summary>
    public Material Lake { get; } = new(Shaders.Far, "Lake") { Color = Palette.Read("#35B5AC") };
    public Material Leaf { get; } = new(Shaders.Far, "Leaf") { Color = Palette.Read("#0C5A4C") };
    public Material Camel { get; } = new(Shaders.Far, "Camel") { Color = Palette.Read("#7A3E93") };
    public Material Foam { get; } = new(Shaders.Far, "Foam") { Color = Palette.Read("#F2FFF8") };
    public Material Tongue { get; } = new(Shaders.Far, "Tongue") { Color = Palette.Read("#F0586A") };

    /// <summary>The colours of pages on which a part of the king is the ground.</summary>
    public ColorSet Beard => Look("EE6F35 F08C2E 1B1440 F08C2E");
    public ColorSet Cape => Look("F9A27C 14122E 2F7F93 14123A");
    public ColorSet Robes => Look("F59A1E F0A92E 1B1440 A83A12");
    public ColorSet Thirst => Look("8CCBC0 5A0F2E F0586A 3A2A4E");

    /// <summary>The colours of pages with sand.</summary>
    public ColorSet Sand => Look("F2852A 14122E FBDC94 A83A12");
    public ColorSet Evening => Look("F08A32 F0A92E D8352A 4A0F2E");
    public ColorSet Dusk => Look("F5A23C F0A92E C92F38 4A0F2E");
    public ColorSet Noon => Look("F59A1E D3312A FFC926 A83A12");
    public ColorSet Morning => Look("F98B6E 1E1038 FFC4A8 7A3E93");

    /// <summary>The colours of the night, when a blanket covers the ground, and of the king's dream.</summary>
    public ColorSet Night => Look("2F3590 F0A92E 7A2F6E 4A1B57");
    public ColorSet Dream => Look("F48C7F 1B1440 FBDC94 A83A5C");

    /// <summary>Water in place of the sand, in a mirage and at noon (`Oasis`), and in the morning (`Bath`).</summary>
    public ColorSet Oasis => Look("C4EDDD 1B1440 35B5AC 0C5A4C");
    public ColorSet Bath => Look("F98B5E 1B1440 35B5AC 0C5A4C");

    /// <summary>The colours of the last note.</summary>
    public ColorSet End => Look("F2702C 1B1440 2FA39C FFE3A6");
}
