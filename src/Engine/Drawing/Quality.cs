namespace Segno.Engine;

/// <summary>The quality settings: how much the pictures of the world may cost. The interface always stays sharp and whole.</summary>
public static class Quality
{
    public const int Highest = 3;

    private const int LowestWithGlow = 2;
    private const float SmallestSize = 0.004f;

    /// <summary>
    /// 0 for the cheapest pictures to <see cref="Highest"/> for the best. Below 2 things that only add their light are left out; at 0 each pixel
    /// of the world fills four of the window.
    /// </summary>
    public static int Level { get; set => field = Math.Clamp(value, 0, Highest); }

    /// <summary>1 shows everything; the smaller, the larger must a thing look to be drawn.</summary>
    public static float Detail { get; set; }

    /// <summary>Point lights that shine at a time.</summary>
    public static int PointLights { get; set; }

    /// <summary>How far shadows reach. None are drawn that end, but scenery goes by it.</summary>
    public static float ShadowDistance { get; set; }

    internal static float Resolution => Level == 0 ? 0.5f : 1;

    internal static bool HasGlow => Level >= LowestWithGlow;

    /// <summary>Share of the picture's height that a thing must cover.</summary>
    internal static float SmallestShare => SmallestSize * (1 / Math.Clamp(Detail, 0.01f, 1) - 1);

    internal static void Reset()
    {
        Level = Highest;
        Detail = 1;
        PointLights = DrawLook.MostPointLights;
        ShadowDistance = 0;
    }
}
