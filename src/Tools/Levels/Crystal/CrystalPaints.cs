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

    /// <summary>Materials that keep their colours on all pages.</summary>
    public Material Fur { get; } = Own("Fur", Night);
    public Material Coat { get; } = Own("Coat", "3F42AC");
    public Material Moon { get; } = Own("Moon", Moonlight);
    public Material Sun { get; } = Own("Sun", "FFAE1A");
    public Material Pink { get; } = Own("Pink", Blush);
    public Material Dawn { get; } = Own("Dawn", "F2A0C8");
    public Material Day { get; } = Own("Day", "8AD2FF");

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write(Night, "4346B8", "4346B8"),
        Write("CDA8FA", "4A3FB0", Night),
        Write("74CC8A", "D8F5DC", Night),
        Write("8FB0FA", "DDE7FF", "DDE7FF"),
        Write(Night, "CFE292", Night),
        Write("8C9BFF", "6F7CE0", Blush),
        Write("BBA4EE", "E2D6FB", "E2D6FB"),
        Write(Night, "3A3CA6", "3A3CA6"),
        Write("8FA6DE", "C6D5FB", "C6D5FB"),
        Write("8A7BE8", "D6CEFF", Night),
    ];

    // The air has the colour of the page, so that no horizon is visible. Most of the path lies before the colour `below`.
    private ColorSet Write(string page, string land, string below) => Look($"{page} {Thread} {below} {land}");

    private static Material Own(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
