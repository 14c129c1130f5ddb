using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the crystal level. The cat and the red path keep theirs, and each phrase has another sky.</summary>
internal sealed class CrystalPaints : Paints
{
    private const string Night = "20216B", Thread = "FF4338", Moonlight = "E9F7B4", Blush = "FFBAD2";

    public CrystalPaints()
    {
        Page = Own("Page", static look => look.Air, Shaders.Far);
        Ink = Own("Ink", static look => look.Path, Shaders.Far);
        Shade = Own("Shade", static look => look.Accent, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the page (`Page`), the path (`Ink`) and the land on the page (`Shade`).</summary>
    public Material Page { get; }
    public Material Ink { get; }
    public Material Shade { get; }

    /// <summary>Materials that keep their colours on all pages. `Coat` is for the marks in the fur.</summary>
    public Material Fur { get; } = Fixed("Fur", Night);
    public Material Coat { get; } = Fixed("Coat", "3F42AC");
    public Material Moon { get; } = Fixed("Moon", Moonlight);
    public Material Sun { get; } = Fixed("Sun", "FFAE1A");
    public Material Pink { get; } = Fixed("Pink", Blush);
    public Material Dawn { get; } = Fixed("Dawn", "F2A0C8");
    public Material Day { get; } = Fixed("Day", "8AD2FF");

    /// <summary>The colours of the page, the path and the land in each phrase.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        OnPage(Night, "4346B8", "4346B8"),
        OnPage("CDA8FA", "4A3FB0", Night),
        OnPage("74CC8A", "D8F5DC", Night),
        OnPage("8FB0FA", "DDE7FF", "DDE7FF"),
        OnPage(Night, "CFE292", Night),
        OnPage("8C9BFF", "6F7CE0", Blush),
        OnPage("BBA4EE", "E2D6FB", "E2D6FB"),
        OnPage(Night, "3A3CA6", "3A3CA6"),
        OnPage("8FA6DE", "C6D5FB", "C6D5FB"),
        OnPage("8A7BE8", "D6CEFF", Night),
    ];

    // The air has the colour of the page, so that no horizon is visible. Most of the path lies before the colour `below`.
    private ColorSet OnPage(string page, string land, string below) => Look($"{page} {Thread} {below} {land}");
}
