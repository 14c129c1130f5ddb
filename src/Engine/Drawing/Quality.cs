namespace Segno.Engine;

/// <summary>The quality settings for drawing the world. The interface is always drawn sharp and complete.</summary>
public static class Quality
{
    public const int Highest = 3;

    private const int LowestWithGlow = 2;
    private const float MinSize = 0.004f;

    /// <summary>
    /// The quality level, from 0 (fastest) to <see cref="Highest"/> (best). Below 2, most objects that only add light are left out. At 0, the
    /// world is drawn into the window at half the resolution.
    /// </summary>
    public static int Level { get; set => field = Math.Clamp(value, 0, Highest); }

    /// <summary>The level of detail, 0 to 1. Below 1, objects that appear small are left out.</summary>
    public static float Detail { get; set; }

    /// <summary>The largest number of point lights at a time.</summary>
    public static int PointLights { get; set; }

    /// <summary>How far shadows reach, in world units. The engine draws no shadows, but level data and components set and read this value.</summary>
    public static float ShadowDistance { get; set; }

    internal static float Resolution => Level == 0 ? 0.5f : 1;

    internal static bool HasGlow => Level >= LowestWithGlow;

    /// <summary>The size on the screen below which objects are left out, as a share of the image's height.</summary>
    internal static float SmallestShare => MinSize * (1 / Math.Clamp(Detail, 0.01f, 1) - 1);

    internal static void Reset()
    {
        Level = Highest;
        Detail = 1;
        PointLights = DrawLook.MaxPointLights;
        ShadowDistance = 0;
    }
}
