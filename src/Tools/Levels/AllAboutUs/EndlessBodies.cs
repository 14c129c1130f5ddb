using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The tail of the piano and the tube of the trumpet, which run through the sides of wide windows.</summary>
internal static class EndlessBodies
{
    // Distance between two keys as a share of the width of the tail.
    private const float Pitch = 0.36f;

    /// <summary>The start of the tail in a drawing of the piano. The tail leads to the left.</summary>
    public static readonly Vector3 TailRoot = new(-4, -1.15f, 2.9f);

    /// <summary>Returns a way of straight pieces and arcs, for <see cref="Ink.Stroke"/>.</summary>
    /// <param name="start">The first point. Its Z value is the width of the way.</param>
    /// <param name="angle">The first direction in degrees. 0 is to the right, and 90 is upwards.</param>
    /// <param name="bends">The length of each straight piece, and the angle and the radius of the arc behind it. Positive angles turn to the left.</param>
    public static Vector3[] Way(Vector3 start, float angle, params ReadOnlySpan<(float Length, float Turn, float Radius)> bends)
    {
        const float step = 6;
        var way = new List<Vector3> { start };
        foreach (var (length, turn, radius) in bends)
        {
            if (length > 0) way.Add(way[^1] + Outlines.Around(angle, length));
            var steps = (int)MathF.Ceiling(MathF.Abs(turn) / step);
            for (var i = 0; i < steps; i++)
            {
                // Each step is a chord of the arc.
                way.Add(way[^1] + Outlines.Around(angle + turn / steps / 2, 2 * radius * MathF.Sin(MathF.Abs(turn) / steps / 2 * Maths.Radians)));
                angle += turn / steps;
            }
        }

        return [.. way];
    }

    /// <summary>Returns the way with another width. `width` returns the factor for a place between 0, the start of the way, and 1, its end.</summary>
    public static Vector3[] Shaped(this Vector3[] way, Func<float, float> width) =>
        [.. way.Select((point, i) => point with { Z = point.Z * width((float)i / (way.Length - 1)) })];

    /// <summary>Draws a tail with the keys of the piano. The keys are nearer to the right side of its way. It takes up three layers.</summary>
    /// <param name="bare">The length of the first part, which has no keys.</param>
    public static void AddKeyTail(this SceneObject piano, PrintColors print, Material body, Vector3[] way, float bare)
    {
        piano.Draw(0, body, Ink.Stroke(way));
        var keys = Places(way, bare).Index().ToArray();
        piano.DrawAll(1, print.White, keys.Select(static key => Key(key.Item, 0, 0.88f, 0.5f)));
        piano.DrawAll(2, print.Black, keys.Where(static key => key.Index % 7 is not (2 or 6)).Select(static key => Key(key.Item, 0.5f, 0.56f, 0.3f)));
    }

    /// <summary>Draws a tube of the trumpet.</summary>
    public static void AddTube(this SceneObject trumpet, Material body, Vector3[] way) => trumpet.Draw(0, body, Ink.Stroke(way));

    // Returns the places of the keys along a way, with their direction and the width of the way.
    private static IEnumerable<(Vector2 Middle, Vector2 Way, float Width)> Places(Vector3[] way, float bare)
    {
        var next = bare;
        for (var i = 1; i < way.Length; i++)
        {
            var (from, to) = (way[i - 1], way[i]);
            var step = new Vector2(to.X - from.X, to.Y - from.Y);
            var length = step.Length();
            while (next < length)
            {
                var place = Vector3.Lerp(from, to, next / length);
                yield return (new(place.X, place.Y), step / length, place.Z);
                next += Pitch * place.Z;
            }

            next -= length;
        }
    }

    // Returns the outline of a key. `along` is its place and `size` its width, both as shares of the pitch. `depth` is its share of the width of the tail.
    private static string Key((Vector2 Middle, Vector2 Way, float Width) place, float along, float size, float depth)
    {
        const float edge = 0.4f;
        var aside = new Vector2(place.Way.Y, -place.Way.X) * place.Width;
        var way = place.Way * Pitch * place.Width;
        var (outer, inner) = (place.Middle + edge * aside + along * way, place.Middle + (edge - depth) * aside + along * way);
        var half = size / 2 * way;
        return Ink.Shape([outer - half, outer + half, inner + half, inner - half]);
    }
}
