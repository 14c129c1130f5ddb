using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the papercut level. Each phrase has three: the page, the path and the paper from which the dragon is cut.</summary>
internal sealed class ChinaPaints : Paints
{
    private const string Red = "D9161F", White = "FFF8EC", Jade = "0C5048", Maroon = "3A0612", Gold = "FFC42E";

    public ChinaPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Cut = new(Own("Paper", static look => look.Accent, Shaders.Far), Page);
    }

    /// <summary>The colour of the page.</summary>
    public Material Page { get; }

    /// <summary>The colours of the shapes on the page.</summary>
    public CutColors Cut { get; }

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write(White, Jade, Red), Write(Red, Maroon, White), Write(Jade, "FF7A6A", White), Write(White, Jade, Red),
        Write("FFB4BE", Jade, Red), Write(Red, Maroon, White), Write(White, Jade, Red), Write(Red, Maroon, White),
    ];

    /// <summary>The colours of the last note, on which the dragon turns to gold.</summary>
    public ColorSet End => Write(Red, Maroon, Gold);

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Write(string page, string path, string paper) => Look($"{page} {path} {page} {paper}");
}
