using static Segno.Game.MenuColorSet;

namespace Segno.Game;

/// <summary>The colours, sizes and motions that all of the interface shares, in units of a canvas 1080 wide and 1920 high.</summary>
public static class Style
{
    public const int Huge = 168;
    public const int Title = 100;
    public const int Heading = 64;
    public const int Body = 44;
    public const int Small = 36;

    /// <summary>Distance from the edge of the screen, and between things that do not belong together.</summary>
    public const float Margin = 64;
    public const float Gap = 32;

    /// <summary>Height of buttons; nothing that is meant to be touched is smaller than <see cref="Touch"/>.</summary>
    public const float ButtonHeight = 148;
    public const float Touch = 128;

    /// <summary>Seconds: an answer to a touch, a panel, a whole screen.</summary>
    public const float Quick = 0.16f;
    public const float Normal = 0.32f;
    public const float Slow = 0.6f;

    /// <summary>Starts fast and lands softly.</summary>
    public const Ease Landing = Ease.OutCubic;

    public static Color Text => Color.White;
    public static Color QuietText => Color.White.WithAlpha(0.66f);

    /// <summary>On the accent, and behind panels.</summary>
    public static Color Ink => new(0.06f, 0.07f, 0.1f);

    /// <summary>Behind what lies on the world itself, whose colours may be light or dark.</summary>
    public static Color Glass => Ink.WithAlpha(0.58f);

    /// <summary>Boxes, quiet buttons and the empty part of bars.</summary>
    public static Color Surface => Color.White.WithAlpha(0.12f);

    /// <summary>The one strong colour: that of the level in focus, as of now.</summary>
    public static Color Accent => MenuColorSetAnimator.Instance.CurrentSet?.GetColor(MenuItem.Image) ?? new(1, 0.78f, 0.4f);

    // Things that players collect keep their colours on every screen.
    public static Color Crown => new(1, 0.82f, 0.36f);
    public static Color Coin => new(1, 0.78f, 0.3f);
    public static Color Heart => new(1, 0.42f, 0.47f);
    public static Color Cube => new(0.47f, 0.84f, 1);
    public static Color Diamond => new(0.56f, 0.93f, 0.96f);

    public static Color Of(Icon collected) => collected switch
    {
        Icon.Crown => Crown,
        Icon.Coin => Coin,
        Icon.Heart => Heart,
        Icon.Cube or Icon.Drop => Cube,
        Icon.Diamond => Diamond,
        _ => Text,
    };
}
