using System.Numerics;

namespace Segno.Engine;

/// <summary>Random numbers that are the same in each run with the same seed.</summary>
public static class Chance
{
    private static Random random = new(1);

    /// <summary>A random number from 0 to 1, including both.</summary>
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

    /// <summary>Returns a random integer from `from` to `to` - 1, or `from` if `to` is not larger.</summary>
    public static int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    internal static void Reset(int seed) => random = new(seed);
}
