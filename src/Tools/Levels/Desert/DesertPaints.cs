using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The colours of the desert. Only the oasis is green and turquoise, and only the crown and the cup are golden. The beard gets dusty while the king is thirsty.
/// </summary>
internal sealed class DesertPaints : Paints
{
    private const string Night = "1B1440", Coral = "F0604B", Rose = "FAB9B2", Peach = "FFDDD0", Plum = "33286B", Cream = "FFE9CF", Red = "CC2F3F",
        Water = "35B5AC", Mint = "D3EEE4", White = "FFFFFF";

    // The colours of the beard and of the furrows in it, from healthy to dry.
    private static readonly (string Hair, string Furrow)[] dust = [(Night, "6E62CC"), ("2C2152", "8F7CC6"), ("493660", "B497BC"), ("583E57", "DDB9B6")];

    public DesertPaints()
    {
        Ground.Shader = Shaders.Far;
        Tongue = Own("Tongue", static look => look.Path, Shaders.Far);
        Sky = Own("Sky", static look => look.Air, Shaders.Far);
        Dune = Own("Dune", static look => look.Accent, Shaders.Far);
        Beard = Own("Beard", static _ => Palette.Read("#" + Night), Shaders.Far);
        Furrow = Own("Furrow", static _ => Palette.Read("#" + Night), Shaders.Far);
    }

    public Material Sky { get; }

    /// <summary>Sand that does not lie below the path.</summary>
    public Material Dune { get; }

    /// <summary>The king's beard and the furrows of the comb in it.</summary>
    public Material Beard { get; }
    public Material Furrow { get; }

    /// <summary>The king's eyes (`Ink`), his face (`Skin`), his tongue, and his crown and cup (`Gold`).</summary>
    public Material Ink { get; } = Far("Ink", Night);
    public Material Skin { get; } = Far("Skin", Cream);
    public Material Tongue { get; }
    public Material Gold { get; } = Far("Gold", "FFC23C");

    /// <summary>
    /// The water and the palm of the oasis (`Lake` and `Leaf`), the palm without water and the inside of the king's mouth (`Dry`), and falling water (`Foam`).
    /// </summary>
    public Material Lake { get; } = Far("Lake", Water);
    public Material Leaf { get; } = Far("Leaf", "0D6B55");
    public Material Dry { get; } = Far("Dry", "6E1B3A");
    public Material Foam { get; } = Far("Foam", White);

    /// <summary>The first page, on which the path lies on the beard.</summary>
    public ColorSet Poster => Dusty(0, $"{Coral} {Red} {Night} {Rose}");

    /// <summary>Pages in the desert. `dryness` is 0 to 3.</summary>
    public ColorSet RoseSky(int dryness) => Dusty(dryness, $"{Rose} {Red} {Cream} {Coral}");
    public ColorSet RedSky(int dryness) => Dusty(dryness, $"{Coral} {Red} {Peach} {Rose}");

    /// <summary>Pages on which the path lies on water.</summary>
    public ColorSet Flood(int dryness) => Dusty(dryness, $"{Rose} {Red} {Water} {Coral}");

    /// <summary>The page on which the king's face is larger than the screen.</summary>
    public ColorSet Face => Dusty(3, $"{Cream} {Red} {Cream} {Rose}");

    public ColorSet Midnight => Look($"{Plum} {Coral} {Night} {Rose}", (Beard, "6A4F8C"), (Furrow, "C7ACE0"));

    /// <summary>The beard is full of water: in a dream, and at the end.</summary>
    public ColorSet Dream => Look($"{Mint} {Red} {Water} {Coral}", (Beard, Water), (Furrow, White));
    public ColorSet End => Look($"{Coral} {Red} {Water} {Coral}", (Beard, Water), (Furrow, White));

    private ColorSet Dusty(int dryness, string colors) => Look(colors, (Beard, dust[dryness].Hair), (Furrow, dust[dryness].Furrow));

    private static Material Far(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
