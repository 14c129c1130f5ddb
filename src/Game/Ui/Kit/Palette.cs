namespace Segno.Game;

/// <summary>What the screens wear for a level: a night above, a bright horizon, dark ground below for texts to stand on, and one strong colour.</summary>
public sealed record Palette(string Name, Color High, Color Sky, Color Horizon, Color Ground, Color Accent)
{
    // Shares of the height at which the colours are pure.
    private const float GroundEnds = 0.27f;
    private const float HorizonLies = 0.57f;
    private const float SkyLies = 0.84f;

    public static readonly Palette[] All =
    [
        Make("Main", "#120F2C", "#2A2159", "#7A4A8C", "#120E26", "#FFC46B"),
        Make("Beginning", "#18134A", "#44277A", "#C2587C", "#1B1236", "#FFC46B"),
        Make("Piano", "#060813", "#101C45", "#2D5594", "#090C1C", "#FF7A68"),
        Make("Spring", "#06322F", "#0F6355", "#37A487", "#08271F", "#FF9FC6"),
    ];

    /// <summary>That of the level in focus.</summary>
    public static Palette Current => Of(MenuColorSetAnimator.Instance.CurrentSet?.name);

    /// <summary>The game's own for a name without colours.</summary>
    public static Palette Of(string? name) => Array.Find(All, palette => palette.Name == name) ?? All[0];

    /// <summary>Reads "#FFC46B".</summary>
    public static Color Read(string text) => Color.TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    /// <summary>The colour at a height, 0 at the lower edge of the screen and 1 at the upper.</summary>
    public Color At(float height) => height switch
    {
        < GroundEnds => Ground,
        < HorizonLies => Blend(Ground, Horizon, height, GroundEnds, HorizonLies),
        < SkyLies => Blend(Horizon, Sky, height, HorizonLies, SkyLies),
        _ => Blend(Sky, High, height, SkyLies, 1),
    };

    private static Color Blend(Color low, Color high, float height, float from, float to)
    {
        var share = (height - from) / (to - from);
        return Color.Lerp(low, high, share * share * (3 - 2 * share));
    }

    private static Palette Make(string name, string high, string sky, string horizon, string ground, string accent) =>
        new(name, Read(high), Read(sky), Read(horizon), Read(ground), Read(accent));
}
