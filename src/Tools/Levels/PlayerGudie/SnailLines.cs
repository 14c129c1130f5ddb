using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A snail drawn as one line. It looks to the right, is 13 units wide, and its foot is at height 0.</summary>
internal static class SnailLines
{
    // Angles in degrees at which the line leaves the neck, and at which it reaches the back.
    private const float Neck = -51, Back = 236;

    /// <summary>Radius of the house.</summary>
    public const float Radius = 3.35f;

    /// <summary>The middle of the house.</summary>
    public static Vector2 Middle { get; } = new(-0.5f, 4.3f);

    /// <summary>The middle of each eye.</summary>
    public static Vector2[] Eyes { get; } = [new(3.2f, 8.8f), new(6.05f, 8.65f)];

    /// <summary>Returns the body, from the neck to the back. The line is open where the house belongs.</summary>
    public static Vector3[] Body(float width) => Line(width,
        (1.6f, 1.7f), (2.4f, 2.8f), (3, 4.4f), (3.3f, 6), (2.9f, 7.4f), (2.3f, 8.9f), (3.2f, 9.8f), (4.1f, 8.9f), (4.15f, 7.4f), (4.6f, 6.5f), (5.05f, 7.4f),
        (5.2f, 8.9f), (6.1f, 9.7f), (6.9f, 8.7f), (6.2f, 7.4f), (5.9f, 6.2f), (6.3f, 5.2f), (6.1f, 4), (5, 3), (4.6f, 1.8f), (5.2f, 0.7f), (4.6f, 0),
        (1, 0), (-3, 0), (-6.2f, 0), (-6.6f, 0.45f), (-4.4f, 1.2f), (-2.4f, 1.55f));

    /// <summary>Returns the house, which closes the gap between the neck and the back and then curls up.</summary>
    public static Vector3[] House(float width) => Spiral(Middle, Radius, Neck, Back, 2.2f, width);

    /// <summary>Returns the mouth. `mood` is 1 for a smile and -1 for a sad mouth.</summary>
    public static Vector3[] Mouth(float mood, float width) =>
        [new(4.5f, 4.4f + 0.2f * mood, 0.2f * width), new(5, 4.4f - 0.2f * mood, width), new(5.55f, 4.45f + 0.2f * mood, 0.2f * width)];

    /// <summary>Returns a spiral that keeps its radius up to the angle `even`, and then curls inwards `turns` times.</summary>
    public static Vector3[] Spiral(Vector2 middle, float radius, float from, float even, float turns, float width)
    {
        const float step = 30;
        return [.. Enumerable.Range(0, (int)((even - from) / step + turns * 360 / step)).Select(i =>
        {
            var angle = from + i * step;
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            var share = Math.Max(angle - even, 0) / (turns * 360);
            return new Vector3(middle + radius * (1 - 0.94f * share) * new Vector2(cos, sin), width);
        })];
    }

    private static Vector3[] Line(float width, params ReadOnlySpan<(float X, float Y)> points)
    {
        var line = new Vector3[points.Length];
        for (var i = 0; i < line.Length; i++) line[i] = new(points[i].X, points[i].Y, width);
        return line;
    }
}
