using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The lines of a drawn snail. It looks to the right, is 13 units wide, and its foot is at height 0. `width` is the width of a line.</summary>
internal static class SnailLines
{
    /// <summary>Radius of the house.</summary>
    public const float Radius = 3.35f;

    // Angles in degrees at which the line of the house begins, below the middle, and at which it has run around once.
    private const float Bottom = -90, Round = 250;

    /// <summary>The middle of the house.</summary>
    public static Vector2 Middle { get; } = new(-0.5f, 4.3f);

    /// <summary>The middle of the mouth.</summary>
    public static Vector2 Mouth { get; } = new(4.95f, 4.65f);

    /// <summary>The middle of each eye.</summary>
    public static Vector2[] Eyes { get; } = [new(3.2f, 8.8f), new(6.05f, 8.65f)];

    /// <summary>Returns the body, from the neck to the back. The line is open where the house belongs.</summary>
    public static Vector3[] Body(float width) => Line(width,
        (1.6f, 1.7f), (2.4f, 2.8f), (3, 4.4f), (3.3f, 6), (2.9f, 7.4f), (2.3f, 8.9f), (2.5f, 9.55f), (3.2f, 9.85f), (3.9f, 9.55f), (4.1f, 8.9f), (4.15f, 7.4f), (4.6f, 6.5f), (5.05f, 7.4f),
        (5.2f, 8.9f), (5.4f, 9.45f), (6.1f, 9.75f), (6.75f, 9.4f), (6.9f, 8.7f), (6.2f, 7.4f), (5.9f, 6.2f), (6.3f, 5.2f), (6.1f, 4), (5, 3), (4.6f, 1.8f), (5.2f, 0.7f), (4.6f, 0),
        (1, 0), (-3, 0), (-6.2f, 0), (-6.6f, 0.45f), (-4.4f, 1.2f), (-2.4f, 1.55f));

    /// <summary>Returns the house. Its line begins at the bottom, runs around once, and then curls up.</summary>
    public static Vector3[] House(float width) => Spiral(Middle, Radius, Bottom, Round, 2.2f, width);

    /// <summary>Returns a mouth around the origin. `mood` is 1 for a smile and -1 for a sad mouth.</summary>
    public static Vector3[] Smile(float mood, float width) => Line(width,
        (-0.7f, 0.26f * mood), (-0.4f, -0.08f * mood), (0, -0.22f * mood), (0.4f, -0.08f * mood), (0.7f, 0.26f * mood));

    /// <summary>Returns a spiral. It keeps its radius from the angle `from` to the angle `even`, and then curls inwards `turns` times.</summary>
    public static Vector3[] Spiral(Vector2 middle, float radius, float from, float even, float turns, float width)
    {
        // Degrees between two points.
        const float step = 30;
        // The share of the radius that the line loses on its way inwards. The line must not touch itself in the middle.
        var loss = 1 - 0.62f * width / radius;
        return [.. Enumerable.Range(0, (int)((even - from + turns * 360) / step)).Select(i =>
        {
            var angle = from + i * step;
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            var inwards = Math.Max(angle - even, 0) / (turns * 360);
            return new Vector3(middle + radius * (1 - loss * inwards) * new Vector2(cos, sin), width);
        })];
    }
}
