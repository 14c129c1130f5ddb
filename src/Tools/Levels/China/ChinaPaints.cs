using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the papercut level. The page and the path change with each phrase. The dragon and the lion keep their colours.</summary>
internal sealed class ChinaPaints : Paints
{
    private const string White = "FBF7EC", Cobalt = "1F46C6", Vermilion = "E93A1D", Yellow = "FFC62E", Night = "141A44", Blue = "A9C8F4", Pink = "F8B4C2";

    public ChinaPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        var (white, cobalt, night) = (Fixed("White", White), Fixed("Cobalt", Cobalt), Fixed("Night", Night));
        Gold = Fixed("Gold", Yellow);
        (Sky, Rose) = (Fixed("Sky", Blue), Fixed("Rose", Pink));
        Edge = Own("Edge", static look => look.Path, Shaders.Far);
        Dragon = new(cobalt, white, white, night);
        PaleDragon = new(white, cobalt, white, night);
        Lion = new(Fixed("Vermilion", Vermilion), Gold, white, night);
    }

    /// <summary>The colour of the page.</summary>
    public Material Page { get; }

    /// <summary>The colour of the lion's stripes, of the soup and of the noodle.</summary>
    public Material Gold { get; }

    /// <summary>The colour of a bowl.</summary>
    public Material Sky { get; }

    /// <summary>The colour of the dragon's tongue.</summary>
    public Material Rose { get; }

    /// <summary>The colour of the path, for the edge of the noodle that becomes the line.</summary>
    public Material Edge { get; }

    /// <summary>The colours of the dragon, which resemble porcelain. On blue pages, blue and white are exchanged.</summary>
    public CutColors Dragon { get; }
    public CutColors PaleDragon { get; }

    public CutColors Lion { get; }

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write(Pink, Night, Cobalt), Write(Cobalt, "F0462A", White), Write(Blue, Night, Vermilion), Write(Pink, Night, Vermilion),
        Write(Night, Vermilion, Yellow), Write("B4DDB0", Night, Cobalt), Write(Blue, Night, Vermilion), Write(Pink, Night, White),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Write(string page, string path, string paper) => Look($"{page} {path} {page} {paper}");
}
