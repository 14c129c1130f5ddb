using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the autumn level. The page and the string change with each phrase. The cow and the farm keep their colours.</summary>
internal sealed class AutumnPaints : Paints
{
    // The colour that the fur takes on in the storm.
    private static readonly Color Dusk = Palette.Read("#7A1E2E");

    public AutumnPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Land = Own("Field", static look => look.Accent, Shaders.Far);
        Shade = Own("Shade", static look => look.Accent * 0.78f, Shaders.Far);
        String = Own("String", static look => look.Path, Shaders.Far);
        Fur = [.. new[] { "#8C2C12", "#B8441A", "#DE6420", "#F58A34" }.Select(Palette.Read)
            .Select((fur, i) => Own($"Fur {i}", look => Contrast.Brightness(look.Ground) < 0.05f ? Color.Lerp(fur, Dusk, 0.5f) : fur, Shaders.Far))];
        StringShade = Own("Shaded string", static look => look.Path * 0.72f, Shaders.Far);
    }

    /// <summary>The colours of the page (`Page`), of the land or the storm on it (`Land`), and of a shadow on the land (`Shade`).</summary>
    public Material Page { get; }
    public Material Land { get; }
    public Material Shade { get; }

    /// <summary>The colour of the path. Blue clothes have the same colour.</summary>
    public Material String { get; }
    public Material StringShade { get; }

    /// <summary>The fur of the cow, from the darkest to the brightest. It is darker in the storm.</summary>
    public IReadOnlyList<Material> Fur { get; }

    /// <summary>The rings of the whirlwind.</summary>
    public IReadOnlyList<Material> Storm { get; } = [Fixed("Storm", "#7A4A70"), Fixed("Bright storm", "#8E5C82")];

    public Material Horn { get; } = Fixed("Horn", "#FFF0D2");
    public Material HornShade { get; } = Fixed("Shaded horn", "#E3B98C");
    public Material Muzzle { get; } = Fixed("Muzzle", "#F9BFA8");
    public Material MuzzleShade { get; } = Fixed("Shaded muzzle", "#E08F7E");
    public Material Ink { get; } = Fixed("Ink", "#34121E");


    public Material Linen { get; } = Fixed("Linen", "#FFF8E8");
    public Material LinenShade { get; } = Fixed("Shaded linen", "#DCD3D6");
    public Material Barn { get; } = Fixed("Barn", "#C22A22");
    public Material BarnShade { get; } = Fixed("Shaded barn", "#8A1A20");

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write("FFCB52", "164084", "F2A93A"),
        Write("FFC4AC", "164084", "8A9E3E"),
        Write("FFE9B8", "164084", "7C9A44"),
        Write("8FD3D6", "164084", "A9DEDD"),
        Write("F6CC62", "164084", "6B3A5E"),
        Write("3A1C40", "5C9CE4", "552C58"),
        Write("5E3258", "7CB4F0", "482246"),
        Write("BFE3F2", "164084", "8A9E3E"),
        Write("FFCB52", "164084", "8A9E3E"),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet Write(string page, string path, string land) => Look($"{page} {path} {page} {land}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
