using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The colours of the desert from one morning to the next. Only the path and the tongue are red, only the oasis is green and turquoise, and only the
/// crown is golden.
/// </summary>
internal sealed class DesertPaints : Paints
{
    private const string Night = "1B1440", Stripe = "6E62CC", Red = "D42A45", Sand = "FFE9CF", Rose = "FFC9C0", Water = "35B5AC", Bright = "3FC48E",
        White = "FFFFFF";

    public DesertPaints()
    {
        Ground.Shader = Shaders.Far;
        Tongue = Own("Tongue", static look => look.Path, Shaders.Far);
        Groove = Own("Groove", static look => look.Path * 0.7f, Shaders.Far);
        Sky = Own("Sky", static look => look.Air, Shaders.Far);
        Dune = Own("Dune", static look => look.Accent, Shaders.Far);
        Beard = Own("Beard", static _ => Palette.Read("#" + Night), Shaders.Far);
        Furrow = Own("Furrow", static _ => Palette.Read("#" + Stripe), Shaders.Far);
        Leaf = Own("Leaf", static _ => Palette.Read("#0D6B55"), Shaders.Far);
    }

    public Material Sky { get; }

    /// <summary>Sand that does not lie below the path.</summary>
    public Material Dune { get; }

    /// <summary>The king's beard and the furrows of the comb in it.</summary>
    public Material Beard { get; }
    public Material Furrow { get; }

    /// <summary>The king's eyes (`Ink`), his face (`Skin`), his tongue with the groove in it, and his crown (`Gold`).</summary>
    public Material Ink { get; } = Far("Ink", Night);
    public Material Skin { get; } = Far("Skin", Sand);
    public Material Tongue { get; }
    public Material Groove { get; }
    public Material Gold { get; } = Far("Gold", "FFC23C");

    /// <summary>The water and the palm of the oasis (`Lake` and `Leaf`), and falling water (`Foam`).</summary>
    public Material Lake { get; } = Far("Lake", Water);
    public Material Leaf { get; }
    public Material Foam { get; } = Far("Foam", White);

    // The colours are those of the sky, the path, the ground below the path, and the horizon.
    public ColorSet Dawn => Look($"F59AA6 {Red} {Night} {Rose}");
    public ColorSet Noon => Look($"58B4E8 {Red} {Sand} {Rose}");
    public ColorSet Afternoon => Look($"F59AA6 {Red} {Sand} {Rose}");
    public ColorSet Dusk => Look($"F58A4A {Red} {Sand} {Rose}");
    public ColorSet Evening => Look($"8C5BD0 {Red} {Sand} F7A36A");
    public ColorSet Midnight => Look($"3B46B8 {Red} {Night} {Night}", (Leaf, Bright));
    public ColorSet Daybreak => Look($"B9A0F0 {Red} {Sand} {Rose}");
    public ColorSet Sunrise => Look($"F59AA6 {Red} FFD58C {Rose}");
    public ColorSet Morning => Look($"FFB48A {Red} {Night} {Rose}");
    public ColorSet Sunset => Look($"F58A4A {Red} {Night} {Rose}");
    public ColorSet AfterTheRain => Look($"8AD3E6 {Red} {Night} {Rose}");
    public ColorSet Shower => Look($"{Rose} {Red} {Night} {Rose}");

    /// <summary>The beard is full of water.</summary>
    public ColorSet End => Look($"{Rose} {Red} {Night} {Rose}", (Beard, Water), (Furrow, White));

    private static Material Far(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
