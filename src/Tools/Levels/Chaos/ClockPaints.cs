using Segno.Engine;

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
}
