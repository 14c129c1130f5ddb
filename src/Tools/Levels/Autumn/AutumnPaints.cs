using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the autumn level. Each picture has a page, a path, one ink for its large shape, and the red of the kite.</summary>
internal sealed class AutumnPaints : Paints
{
    private const string Cream = "F3E5C6", Night = "181A2E", Red = "E03A1E";

    public AutumnPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Ink = Own("Ink", static look => look.Accent, Shaders.Far);
        String = Own("String", static look => look.Accent, Shaders.Far);
        Kite = Own("Kite", static _ => Palette.Read("#" + Red), Shaders.Far);
    }

    public Material Page { get; }
    public Material Ink { get; }
    public Material Kite { get; }

    /// <summary>The string of the kite.</summary>
    public Material String { get; }

    /// <summary>The light in the last window.</summary>
    public Material Lamp { get; } = new(Shaders.Far, "Lamp") { Color = Palette.Read("#FFD04A") };

    /// <summary>The looks of the pictures, each with its first bar.</summary>
    public IReadOnlyList<(double Bar, ColorSet Look)> Pictures =>
    [
        (1, Print(Cream, Night, Night, Night)),
        (5, Print("0F4A4A", "3E9C94", "F6B02C", Red)),
        (13, Print("F6B02C", Night, "C2401C", Night)),
        (17, Print("3A1A2A", "D0452C", "F6C86A", "F6C86A")),
        (21, Print("A9D6CC", "B02A1C", Night, Red)),
        (25, Print("123A48", "D9562A", "A9D6CC", Red)),
        (29, Print("2A1B4E", "B8A4EE", Red, Cream)),
        (33, Print(Red, "2A1B4E", Cream, "2A1B4E")),
        (37, Print(Night, "B8481C", "F08A24", Red)),
        (41, Print("F08A24", "8E1A1C", Night, Red)),
        (45, Print(Cream, "B02A1C", Night, Night)),
        (49, Print(Night, "C8381E", Cream, Cream)),
        (53, Print("8CC4DC", Night, Night, Red)),
        (61, Print("20408F", "DE4E28", "0C1230", Red)),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Print(string page, string path, string ink, string thread) => Look($"{page} {path} {page} {ink}", (String, thread));
}
