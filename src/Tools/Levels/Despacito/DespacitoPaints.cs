using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the sea level. Each picture is printed in two inks, which give a third colour where they overlap.</summary>
internal sealed class DespacitoPaints : Paints
{
    private const string Cream = "FFF1D2", Aqua = "25C4BC", Pink = "FF6384", Yellow = "FFC92E", Red = "EE4630", Indigo = "3648A8", Night = "0D1538";

    public DespacitoPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Ink = Own("Ink", static look => look.Path, Shaders.Far);
        Whale = Own("Whale", static look => look.Accent, Shaders.Far);
        Sea = Own("Sea", static look => look.Ground, Shaders.Far);
        Both = Own("Both", static look => look.Accent, Shaders.Far);
        Light = Own("Light", static look => look.Ground, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the page (`Page`) and of the path (`Ink`).</summary>
    public Material Page { get; }
    public Material Ink { get; }

    /// <summary>The whale outside the sea (`Whale`), the sea (`Sea`), and the whale in the sea (`Both`).</summary>
    public Material Whale { get; }
    public Material Sea { get; }
    public Material Both { get; }

    /// <summary>The colour of small bright things, such as sound and eyes.</summary>
    public Material Light { get; }

    /// <summary>The colours of each phrase.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Print(Cream, Night, Pink, Aqua, Indigo, Cream),
        Print(Pink, Night, Indigo, Cream, Aqua, Cream),
        Print(Aqua, Night, Cream, Aqua, Cream, Pink),
        Print(Red, Night, Yellow, Red, Yellow, Cream),
        Print(Night, Pink, Indigo, "17245E", "2A3A8E", Yellow),
        Print(Yellow, Night, Red, Aqua, Indigo, Cream),
        Choir(isNegative: false),
        Print(Cream, Night, Pink, Aqua, Indigo, Cream),
    ];

    /// <summary>The colours after the last note. The path turns into the whale's tongue.</summary>
    public ColorSet Finish => Look($"{Cream} {Pink} {Cream} {Pink}", (Sea, Aqua), (Both, Indigo), (Light, Cream), (Ink, Night));

    /// <summary>Returns the colours of the choir. In the negative, the whales and the page have changed their colours.</summary>
    public ColorSet Choir(bool isNegative) => isNegative ? Print(Pink, Night, Cream, Pink, Cream, Cream) : Print(Cream, Night, Pink, Cream, Pink, Cream);

    private ColorSet Print(string page, string path, string whale, string sea, string both, string light) =>
        Look($"{page} {path} {page} {whale}", (Sea, sea), (Both, both), (Light, light));
}
