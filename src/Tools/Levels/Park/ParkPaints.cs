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
        Sand = Own("Sand", static look => Color.Lerp(look.Ground, look.Air, 0.75f));
        Roads = [.. RoadColors.Select((color, i) => Own($"Road {i + 1}", _ => Palette.Read(color)))];
    }

    public static string[] RoadColors { get; } = ["#E23E57", "#F2873A", "#F6C83C", "#4FBF7C", "#35A8C8", "#4C6FD8", "#A05CCB"];

    public Material Canvas { get; }
    public Material Cherry { get; }
    public Material Mint { get; }
    public Material Brass { get; }
    public Material Wood { get; }
    public Material Sand { get; }

    /// <summary>The colour of the road that was taken last; no look changes it.</summary>
    public Material Choice { get; } = new(Shaders.Diffuse, "Choice") { Color = Palette.Read(RoadColors[0]) };

    /// <summary>One colour for each, in their order.</summary>
    public Material[] Roads { get; }

    public static Color ColorOf(int road) => Palette.Read(RoadColors[road]);

    /// <summary>On the horizon, out of the mist.</summary>
    public Material Hills { get; } = Daybreak.Melting("Hills", -0.29f, -0.15f);

    /// <summary>What hangs in the sky far away.</summary>
    public Material Silk { get; } = new(Shaders.Far, "Silk") { Color = Palette.Read("#EE8A8C") };
    public Material Stripe { get; } = new(Shaders.Far, "Stripe") { Color = Palette.Read("#CC5870") };

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Day("FFF0D6 B8344A 86CDA8 D8324A"),
        Day("FFF0D6 B8344A 86CDA8 D8324A"),
        Day("F6F6D4 8C2E4A C4DC84 D8324A"),
        Day("FFE6C8 6E2F86 F8B27E D8324A"),
        Day("DFF2FA 8C2E4A 8ACBE2 D8324A"),
        Day("FFF0B8 A82A44 FFCC54 D8324A"),
        Day("FFE9D2 B8344A 86CDA8 D8324A"),
    ];

    private ColorSet Day(string colors)
    {
        var (look, four) = (Look(colors), FourColors.Read(colors));
        look.matColors = [.. look.matColors, Moods.Paint(Hills, four.Air, Color.Lerp(four.Ground, four.Air, 0.25f))];
        return look;
    }
}
