using System.Numerics;

namespace Segno.Engine;

/// <summary>The one seeded source of chance.</summary>
public static class Chance
{
    /// <summary>0 to 1, both possible.</summary>
    public static float Value => throw new NotImplementedException();
    public static float Range(float from, float to) => throw new NotImplementedException();

    /// <summary>A whole number from the first up to, but without, the second.</summary>
    public static int Range(int from, int to) => throw new NotImplementedException();
    public static Vector3 InsideUnitSphere => throw new NotImplementedException();
}
