using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of a clock with a face.</summary>
/// <param name="make">Returns the material with a name.</param>
internal sealed class ClockPaints(Func<string, Material> make)
{
    /// <summary>The case, its golden edges (`Trim`), and the sockets behind the hours (`Socket`).</summary>
    public Material Case { get; } = make("Case");
    public Material Trim { get; } = make("Trim");
    public Material Socket { get; } = make("Socket");

    /// <summary>The plates of the hours.</summary>
    public Material Enamel { get; } = make("Enamel");

    /// <summary>The face itself.</summary>
    public Material Skin { get; } = make("Skin");
    public Material Blush { get; } = make("Blush");
    public Material Lid { get; } = make("Lid");
    public Material White { get; } = make("White");
    public Material Iris { get; } = make("Iris");
    public Material Hair { get; } = make("Hair");
    public Material Tongue { get; } = make("Tongue");

    /// <summary>Pupils, mouths and numerals.</summary>
    public Material Pen { get; } = make("Pen");

    /// <summary>The notes that the clock eats.</summary>
    public Material Gilt { get; } = make("Gilt");

    /// <summary>The nightcap of the sleeping clock.</summary>
    public Material Cap { get; } = make("Cap");

    /// <summary>Returns the colours in a room with these colours of air, ground, wood and lamps. Each part has one on its dark side and one on its bright side.</summary>
    public IEnumerable<ColorSet.MatColor> Colors(Color air, Color ground, Color oak, Color lamp)
    {
        var cream = Palette.Read("#FFF6E4");
        var coral = Palette.Read("#F0705C");
        var wood = Color.Lerp(oak, Palette.Read("#A85C24"), 0.75f);
        var gold = Color.Lerp(lamp, Palette.Read("#FFC860"), 0.9f);
        var ink = Color.Lerp(ground * 0.5f, Palette.Read("#2A1030"), 0.4f);
        return
        [
            Moods.Paint(Case, wood * 0.62f, Color.Lerp(wood, gold, 0.62f)),
            Moods.Paint(Trim, Color.Lerp(gold, wood, 0.4f), Color.Lerp(gold, Color.White, 0.3f)),
            Moods.Paint(Socket, ink, Color.Lerp(ink, wood, 0.4f)),
            Moods.Paint(Enamel, Color.Lerp(air, cream, 0.6f), Color.Lerp(air, cream, 0.84f)),
            Moods.Paint(Skin, Color.Lerp(air, cream, 0.5f), cream),
            Moods.Paint(Blush, Color.Lerp(air, coral, 0.5f), Color.Lerp(coral, cream, 0.4f)),
            Moods.Paint(Lid, Color.Lerp(wood, gold, 0.2f), Color.Lerp(gold, cream, 0.2f)),
            Moods.Paint(White, Color.Lerp(air, Color.White, 0.7f), Color.White),
            Moods.Paint(Iris, wood, gold),
            Moods.Paint(Hair, ink * 0.8f, Color.Lerp(ink, wood, 0.5f)),
            Moods.Paint(Tongue, coral * 0.8f, coral),
            Moods.Paint(Pen, ink, ink),
            Moods.Paint(Gilt, Palette.Read("#E07818"), Palette.Read("#FFC83C")),
            Moods.Paint(Cap, Palette.Read("#2A5CA8"), Palette.Read("#5C9CE0")),
        ];
    }
}
