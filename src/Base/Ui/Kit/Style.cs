using static Segno.Game.MenuColorSet;

namespace Segno.Game;

/// <summary>The colours, sizes and durations that the whole interface shares. Sizes are in units of a canvas 1080 wide and 1920 high.</summary>
public static class Style
{
    public const int Huge = 168;
    public const int Title = 100;
    public const int Heading = 64;
    public const int Body = 44;
    public const int Small = 36;

    /// <summary>The margin between the content and the edge of the screen.</summary>
    public const float Margin = 64;
    public const float Gap = 32;

    /// <summary>The height of buttons with a text. `Touch` is the size of square buttons with an icon.</summary>
    public const float ButtonHeight = 148;
    public const float Touch = 128;

    /// <summary>Durations of animations in seconds: `Quick` for reactions to touches, `Normal` for panels, and `Slow` for longer movements.</summary>
    public const float Quick = 0.16f;
    public const float Normal = 0.32f;
    public const float Slow = 0.6f;

    /// <summary>The least contrast between a small text and its background.</summary>
    public const float MinContrast = 4.5f;

    /// <summary>The usual easing of animations: a fast start and a soft end.</summary>
    public const Ease Landing = Ease.OutCubic;

    public static Color Text => Color.White;
    public static Color QuietText => Color.White.WithAlpha(0.78f);

    /// <summary>An almost black colour, for example for texts on bright buttons.</summary>
    public static Color Ink => new(0.06f, 0.07f, 0.1f);

    /// <summary>A half-transparent dark colour for the background of texts and icons, for example over a level.</summary>
    public static Color Glass => Ink.WithAlpha(0.58f);

    /// <summary>An opaque dark colour for the background of small texts.</summary>
    public static Color Solid => new(0.1f, 0.11f, 0.18f);

    /// <summary>The colour of boxes and secondary buttons.</summary>
    public static Color Surface => Palette.Current.Surface;

    /// <summary>The colour of the empty part of progress bars.</summary>
    public static Color Track => Color.White.WithAlpha(0.2f);

    /// <summary>The accent colour of the interface, which depends on the level in focus. It is light enough for texts in the colour `Ink`.</summary>
    public static Color Accent => Lighten(MenuColorSetAnimator.Instance.CurrentSet?.GetColor(MenuItem.Image) ?? new(1, 0.78f, 0.4f), Ink);

    /// <summary>The accent colour for texts. It is lighter than `Accent` where small texts on `Surface` would be hard to read.</summary>
    public static Color AccentText => Lighten(Accent, Surface);

    // The colours of collectable items, which are the same on every screen.
    public static Color Crown => new(1, 0.82f, 0.36f);
    public static Color Coin => new(1, 0.78f, 0.3f);
    public static Color Heart => new(1, 0.42f, 0.47f);
    public static Color Cube => new(0.47f, 0.84f, 1);
    public static Color Diamond => new(0.56f, 0.93f, 0.96f);

    public static Color Of(Icon collected) => collected switch
    {
        Icon.Crown or Icon.Shield => Crown,
        Icon.Coin => Coin,
        Icon.Heart => Heart,
        Icon.Cube or Icon.Drop => Cube,
        Icon.Diamond => Diamond,
        _ => Text,
    };

    // Mixes a colour with white until it differs enough from the dark colour `other`.
    private static Color Lighten(Color color, Color other)
    {
        const int steps = 20;
        var step = 0;
        while (step < steps && Contrast.Between(Mix(step), other) < MinContrast) step++;
        return Mix(step);

        Color Mix(int part) => Color.Lerp(color, Color.White.WithAlpha(color.A), (float)part / steps);
    }
}
