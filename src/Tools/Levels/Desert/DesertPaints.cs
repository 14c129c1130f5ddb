using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the desert. Each phrase has a flat sky, flat sand and one colour for all shadows.</summary>
internal sealed class DesertPaints : Paints
{
    public DesertPaints()
    {
        Ground.Shader = Shaders.Far;
        Shadow = Own("Shadow", static look => look.Accent, Shaders.Far);
        Print = Own("Print", static look => look.Path, Shaders.Far);
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Sand = Own("Light sand", static look => look.Air, Shaders.Far);
        Dune = Own("Dune", static look => Color.Lerp(look.Ground, look.Accent, 0.22f), Shaders.Far);
        Ridge = Own("Ridge", static look => Color.Lerp(look.Air, look.Accent, 0.4f), Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the accent (`Shadow`), of the path (`Print`), of the sand (`Page`) and of the sky (`Sand`).</summary>
    public Material Shadow { get; }
    public Material Print { get; }
    public Material Page { get; }
    public Material Sand { get; }

    /// <summary>The near dunes (`Dune`), which are a little darker than the sand, and the far dunes (`Ridge`), between sky and shadow.</summary>
    public Material Dune { get; }
    public Material Ridge { get; }

    /// <summary>The king's robe, his face (`Skin`) and his crown (`Gold`), which have the same colours in all phrases.</summary>
    public Material Robe { get; } = new(Shaders.Far, "Robe") { Color = Palette.Read("#1B1440") };
    public Material Skin { get; } = new(Shaders.Far, "Skin") { Color = Palette.Read("#FFE8C4") };
    public Material Gold { get; } = new(Shaders.Far, "Gold") { Color = Palette.Read("#FFC23C") };

    /// <summary>The water and the palm of a mirage that runs away (`Lake` and `Leaf`), the king's camel, the foam of a splash, and the king's tongue.</summary>
    public Material Lake { get; } = new(Shaders.Far, "Lake") { Color = Palette.Read("#35B5AC") };
    public Material Leaf { get; } = new(Shaders.Far, "Leaf") { Color = Palette.Read("#0C5A4C") };
    public Material Camel { get; } = new(Shaders.Far, "Camel") { Color = Palette.Read("#7A3E93") };
    public Material Foam { get; } = new(Shaders.Far, "Foam") { Color = Palette.Read("#F2FFF8") };
    public Material Tongue { get; } = new(Shaders.Far, "Tongue") { Color = Palette.Read("#F0586A") };

    /// <summary>The colours of each phrase: noon, afternoon, evening, night, storm, noon, sunrise, water.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Look("F9E2A8 1F1B45 F9E2A8 F08C2E"),
        Look("FBDC94 14122E F2952A 2F7F93"),
        Look("F08A32 F0A92E D8352A 4A0F2E"),
        Look("0D0E2A 2F9C95 14163C F3E3BE"),
        Look("F59A1E D3312A FFC926 A83A12"),
        Look("F4DDB0 B92C34 FFF3D2 3A2A4E"),
        Look("FFD2B4 1E1038 F6A5A8 7A3E93"),
        Oasis,
    ];

    /// <summary>Green shores, and water in place of the sand.</summary>
    public ColorSet Oasis => Look("FFF0CC 1B1440 35B5AC 0C5A4C");

    /// <summary>The colours of the last note.</summary>
    public ColorSet End => Look("F2702C 1B1440 2FA39C FFE3A6");
}
