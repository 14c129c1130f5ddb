using System.Numerics;

namespace Segno.Engine;

/// <summary>The one seeded source of chance.</summary>
public static class Chance
{
    private static Random random = new(1);

    /// <summary>0 to 1, both possible.</summary>
    public static float Value => random.Next(1 << 24) / (float)((1 << 24) - 1);

    public static Vector3 InsideUnitSphere
    {
        get
        {
            while (true)
            {
                var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
                if (point.LengthSquared() <= 1) return point;
            }
        }
    }

    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>A whole number from the first up to, but without, the second.</summary>
    public static int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    internal static void Reset(int seed) => random = new(seed);
}
