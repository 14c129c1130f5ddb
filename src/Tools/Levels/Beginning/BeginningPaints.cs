using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Sheets of coloured paper. Each page has one colour in several tones, and one thing that is folded from red paper.</summary>
internal sealed class BeginningPaints : Paints
{
    private const string Red = "E2382A", White = "F6F1E6";

    public BeginningPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Shade = Own("Shade", static look => look.Ground * (Contrast.Brightness(look.Ground) > 0.1f ? 0.84f : 0.68f), Shaders.Far);
        Crest = Own("Crest", static look => Color.Lerp(look.Ground, Color.White, 0.45f), Shaders.Far);
        Under = Own("Under", static look => look.Path, Shaders.Far);
        Fold = Own("Fold", static look => look.Accent, Shaders.Far);
        Lit = Own("Lit", static look => Color.Lerp(look.Accent, Color.White, 0.2f), Shaders.Far);
        Dim = Own("Dim", static look => look.Accent * 0.7f, Shaders.Far);
    }

    /// <summary>The paper of the page (`Page`), its parts in the shadow (`Shade`) and in the light (`Crest`), and the sheet below it (`Under`).</summary>
    public Material Page { get; }
    public Material Shade { get; }
    public Material Crest { get; }
    public Material Under { get; }

    /// <summary>The folded thing: most of its sides (`Fold`), and those towards the light (`Lit`) and away from it (`Dim`).</summary>
    public Material Fold { get; }
    public Material Lit { get; }
    public Material Dim { get; }

    /// <summary>The white back of the red paper.</summary>
    public Material Back { get; } = new(Shaders.Far, "Back") { Color = Palette.Read("#" + White) };

    /// <summary>The colours of each phrase.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Sheet(White, "1E2A66"),
        Sheet("1E2A66", "9DAEE6"),
        Look($"A9DCE6 15505E A9DCE6 {Red}", (Shade, "7FC6D6")),
        Sheet("0E3B33", "72B398"),
        Sheet("FFC933", "6A3B00"),
        // The bright path crosses the crumpled paper, which is therefore darker.
        Look("35173F D59CC6 35173F C42D22", (Lit, Red)),
        Sheet("F7B9C0", "6E1636"),
        Look($"{Red} 43081A {Red} {White}", (Dim, "F2B9A6")),
        Sheet("10283F", "8DB4D0"),
        Sheet(White, "1E2A66"),
    ];

    private ColorSet Sheet(string page, string path) => Look($"{page} {path} {page} {Red}");
}
