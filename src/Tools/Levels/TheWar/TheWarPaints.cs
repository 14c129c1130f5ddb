using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Ivory, slate, and one blood-red army under a sky that grows dark.</summary>
internal sealed class TheWarPaints : Paints
{
    public TheWarPaints()
    {
        Ivory = Own("Ivory", static look => Color.Lerp(look.Ground, Color.White, 0.8f));
        Slate = Own("Slate", static look => Color.Lerp(look.Ground, Color.Black, 0.45f));
        Cloud = Own("Cloud", static look => Color.Lerp(look.Air, Color.White, 0.12f));
    }

    /// <summary>The pieces of both sides; the third army has the accent.</summary>
    public Material Ivory { get; }
    public Material Slate { get; }
    public Material Cloud { get; }

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Look("C8C2B4 B02A2A E4DCC8 B02A2A", (Rise, "CFC5AE"), (Ivory, "FFFBF0"), (Slate, "4A5260")),
        Look("D8DCC0 A82430 EEEBD2 C03030", (Rise, "9DB67C"), (Deep, "76875A"), (Ivory, "FFFBF0"), (Slate, "3C4A44")),
        Look("F0B070 8A1C2C F0C47C C02C2C", (Rise, "D89A54"), (Ivory, "FFF2DC"), (Slate, "4A3240")),
        Look("3A4456 F05A44 3A4254 FF5A44", (Rise, "30384A"), (Ivory, "D8D4C8"), (Slate, "2A303C")),
        Look("161A24 B83A34 2A303E FF4A4A", (Rise, "222834"), (Ivory, "A8A8A8"), (Slate, "12151C")),
        Look("2A2230 FF5A40 3C3444 FF5040", (Rise, "302A38"), (Ivory, "E8DCD0"), (Slate, "18141C")),
        Look("FFE2C4 A82430 FFE9C8 C03030", (Rise, "E8B48C"), (Deep, "B08468"), (Ivory, "FFFBF0"), (Slate, "4A3A48")),
    ];
}
