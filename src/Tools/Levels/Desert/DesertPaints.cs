using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The colours of the desert. Only the oasis is green and turquoise, and only the crown is golden. The path has the colour of the beard on sand, and the colour
/// of sand on the beard.
/// </summary>
internal sealed class DesertPaints : Paints
{
    private const string Night = "1B1440", Plum = "392D6B", Coral = "F0604B", Rose = "FAB9B2", Cream = "FFE9CF", Wine = "C23B48", Water = "35B5AC",
        Mint = "D3EEE4", White = "FFFFFF", Grey = "D5D9EE";

    public DesertPaints()
    {
        Ground.Shader = Shaders.Far;
        Sky = Own("Sky", static look => look.Air, Shaders.Far);
        Dune = Own("Dune", static look => look.Accent, Shaders.Far);
        Beard = Own("Beard", static _ => Palette.Read("#" + Night), Shaders.Far);
        Strand = Own("Strand", static _ => Palette.Read("#" + Plum), Shaders.Far);
    }

    public Material Sky { get; }

    /// <summary>Sand that does not lie below the path.</summary>
    public Material Dune { get; }

    /// <summary>The king's beard and the lines in it.</summary>
    public Material Beard { get; }
    public Material Strand { get; }

    /// <summary>The king's eyes (`Ink`), his face (`Skin`) and his crown (`Gold`).</summary>
    public Material Ink { get; } = Far("Ink", Night);
    public Material Skin { get; } = Far("Skin", Cream);
    public Material Gold { get; } = Far("Gold", "FFC23C");

    /// <summary>The water and the palm of the oasis (`Lake` and `Leaf`), the palm without water (`Dry`), and falling water (`Foam`).</summary>
    public Material Lake { get; } = Far("Lake", Water);
    public Material Leaf { get; } = Far("Leaf", "0D6B55");
    public Material Dry { get; } = Far("Dry", Wine);
    public Material Foam { get; } = Far("Foam", White);

    /// <summary>Pages on which the path lies on the beard, below a red, pale or dark sky.</summary>
    public ColorSet RedBeard => Look($"{Coral} {Coral} {Night} {Wine}");
    public ColorSet RoseBeard => Look($"{Rose} {Coral} {Night} {Coral}");
    public ColorSet PaleBeard => Look($"{Cream} {Coral} {Night} {Coral}");
    public ColorSet DarkBeard => Look($"{Night} {Coral} {Night} {Wine}");

    /// <summary>Pages on which the path lies on sand.</summary>
    public ColorSet RedSand => Look($"{Rose} {Night} {Coral} {Wine}");
    public ColorSet CreamSand => Look($"{Coral} {Night} {Cream} {Rose}");
    public ColorSet RoseSand => Look($"{Coral} {Night} {Rose} {Wine}");
    public ColorSet PaleSand => Look($"{Cream} {Night} {Rose} {Coral}");

    /// <summary>Pages on which the path leads into a gorge and into a pit.</summary>
    public ColorSet Gorge => Look($"{Coral} {Night} {Coral} {Wine}");
    public ColorSet Pit => Look($"{Rose} {Night} {Wine} {Coral}");

    /// <summary>A page on which the path lies on water.</summary>
    public ColorSet Dream => Look($"{Rose} {Night} {Water} {Coral}");

    /// <summary>The beard turns into water in a mirage, and white below the shower at the end.</summary>
    public ColorSet Mirage => Look($"{Mint} {Night} {Water} {Rose}", (Beard, Water), (Strand, Mint));
    public ColorSet End => Look($"{Coral} {Coral} {White} {Coral}", (Beard, White), (Strand, Grey));

    private static Material Far(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
