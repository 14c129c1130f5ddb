using System.Numerics;

namespace Segno.Engine;

/// <summary>The game's only source of random numbers, with a seed.</summary>
public static class Chance
{
    private static Random random = new(1);

    /// <summary>A random number from 0 to 1, both included.</summary>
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

    /// <summary>Returns a random integer from `from` up to, but not including, `to`.</summary>
    public static int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    internal static void Reset(int seed) => random = new(seed);
}
