using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Cream, cherry and mint under a white sky, and the colours of the seven roads.</summary>
internal sealed class ParkPaints : Paints
{
    public ParkPaints()
    {
        Canvas = Own("Canvas", static _ => Palette.Read("#FFF6E4"));
        Cherry = Own("Cherry", static _ => Palette.Read("#D8324A"));
        Mint = Own("Mint", static _ => Palette.Read("#58C8A4"));
        Brass = Own("Brass", static _ => Palette.Read("#E8A93A"));
        Wood = Own("Wood", static _ => Palette.Read("#8A4A30"));
        Roads = [.. RoadColors.Select((color, i) => Own($"Road {i + 1}", _ => Palette.Read(color)))];
    }

    public static string[] RoadColors { get; } = ["#E23E57", "#F2873A", "#F6C83C", "#4FBF7C", "#35A8C8", "#4C6FD8", "#A05CCB"];

    public Material Canvas { get; }
    public Material Cherry { get; }
    public Material Mint { get; }
    public Material Brass { get; }
    public Material Wood { get; }

    /// <summary>The colour of the road that was taken last; no look changes it.</summary>
    public Material Choice { get; } = new(Shaders.Diffuse, "Choice") { Color = Palette.Read(RoadColors[0]) };

    /// <summary>One colour for each, in their order.</summary>
    public Material[] Roads { get; }

    public static Color ColorOf(int road) => Palette.Read(RoadColors[road]);

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Look("FBEFD8 B8344A F0DDB8 D8324A"),
        Look("FBEFD8 B8344A F0DDB8 D8324A"),
        Look("EAF6EC 8C2E4A BFE3CC D8324A"),
        Look("FFE9CF 6E2F86 F6C79C D8324A"),
        Look("E6F3F8 8C2E4A B8DCE6 D8324A"),
        Look("FFF0C4 A82A44 FFD778 D8324A"),
        Look("FFF6E6 B8344A F6E2BC D8324A"),
    ];
}
