namespace Segno.Game;

/// <summary>
/// The colours of the interface for a level. `High`, `Sky`, `Horizon` and `Ground` are the colours of the background, from top to bottom.
/// </summary>
public sealed record Palette(string Name, Color High, Color Sky, Color Horizon, Color Ground, Color Accent)
{
    // The height up to which the background has the colour of the ground, as a share of the screen. The next two values are the heights of the
    // horizon and the sky.
    private const float GroundEnds = 0.27f;
    private const float HorizonLies = 0.57f;
    private const float SkyLies = 0.84f;

    private const float MaxBrightness = 0.1f;

    // How much `Vivid` increases the saturation of a colour; 1 for no change.
    private const float Vividness = 1.35f;

    // How much the landscape behind texts takes the colour of the ground, 0 to 1.
    private const float Depth = 0.4f;

    /// <summary>The default colours of the game.</summary>
    public static readonly Palette Main = new("Main", "#120F2C", "#2A2159", "#7A4A8C", "#120E26", "#FFC46B");

    public Palette(string name, string high, string sky, string horizon, string ground, string accent)
        : this(name, Read(high), Read(sky), Read(horizon), Read(ground), Read(accent)) { }

    /// <summary>The colour of cards and other sheets that lie over a screen.</summary>
    public Color Card => Calm(Vivid(Color.Lerp(Color.Lerp(Ground, Sky, 0.5f), Color.White, 0.08f)));

    /// <summary>The colour of rows, boxes and secondary buttons.</summary>
    public Color Surface => Calm(Vivid(Color.Lerp(Card, Color.Lerp(Horizon, Color.White, 0.2f), 0.28f)));

    /// <summary>The colours for the level in focus.</summary>
    public static Palette Current => Of(MenuColorSetAnimator.Instance.CurrentSet?.name);

    /// <summary>Returns the colours with this name, or the default colours of the game if there are none.</summary>
    public static Palette Of(string? name)
    {
        foreach (var row in LocalModelManager.Instance.LevelConfig_menu_color.GetAllBeans())
            if (row.Name == name) return row.Palette;
        return Main;
    }

    /// <summary>Parses a colour such as "#FFC46B".</summary>
    public static Color Read(string text) => Color.TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    /// <summary>Returns the colour of the background at a height: 0 is the lower edge of the screen, 1 the upper one.</summary>
    public Color At(float height) => height switch
    {
        < GroundEnds => Ground,
        < HorizonLies => Blend(Ground, Horizon, height, GroundEnds, HorizonLies),
        < SkyLies => Blend(Horizon, Sky, height, HorizonLies, SkyLies),
        _ => Blend(Sky, High, height, SkyLies, 1),
    };

    /// <summary>Makes a colour of the landscape calmer, for use behind texts.</summary>
    public Color Quiet(Color color) => Calm(Vivid(Color.Lerp(color, Ground, Depth)).WithAlpha(color.A));

    /// <summary>Darkens a colour if it is too bright for texts on it to be readable.</summary>
    public static Color Calm(Color color)
    {
        var brightness = Contrast.Brightness(color);
        // The brightness falls at least with the square of this factor, so the square root is enough.
        return brightness > MaxBrightness ? (color * MathF.Sqrt(MaxBrightness / brightness)).WithAlpha(color.A) : color;
    }

    // Increases the saturation of a colour.
    private static Color Vivid(Color color)
    {
        var grey = (color.R + color.G + color.B) / 3;
        return new(Raise(color.R), Raise(color.G), Raise(color.B), color.A);

        float Raise(float part) => Math.Clamp(grey + (part - grey) * Vividness, 0, 1);
    }

    private static Color Blend(Color low, Color high, float height, float from, float to)
    {
        var share = (height - from) / (to - from);
        return Color.Lerp(low, high, share * share * (3 - 2 * share));
    }
}
