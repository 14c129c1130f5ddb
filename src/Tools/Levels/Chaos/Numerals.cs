using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The Roman numerals of a dial.</summary>
internal static class Numerals
{
    private const float Height = 2.1f, Gap = 0.26f;

    // Only twelve is written out, so that the dial is calm. The mouth is in the place of the six.
    private static readonly string[] hours = ["XII", "I", "I", "I", "I", "I", "", "I", "I", "I", "I", "I"];

    /// <summary>Returns the outlines of all hours around the origin. Their feet point to it.</summary>
    /// <param name="radius">The distance of their middles from the origin.</param>
    public static IEnumerable<Vector2[]> Dial(float radius) => hours.SelectMany((hour, i) =>
    {
        var place = Matrix3x2.CreateTranslation(0, radius) * Matrix3x2.CreateRotation(-30 * i * Maths.Radians);
        return Write(hour).Select(outline => outline.Select(corner => Vector2.Transform(corner, place)).ToArray());
    });

    private static IEnumerable<Vector2[]> Write(string hour)
    {
        var x = -(hour.Sum(Width) + Gap * (hour.Length - 1)) / 2;
        foreach (var letter in hour)
        {
            foreach (var bar in Bars(letter)) yield return [.. bar.Select(corner => corner + new Vector2(x, 0))];
            x += Width(letter) + Gap;
        }
    }

    private static float Width(char letter) => letter == 'I' ? 0.42f : 1.3f;

    // The bars that fall to the right are thick.
    private static IEnumerable<Vector2[]> Bars(char letter) => letter == 'I' ? [Bar(0, 0, 0.42f)] : [Bar(0, 0.84f, 0.46f), Bar(1.1f, 0, 0.2f)];

    private static Vector2[] Bar(float top, float foot, float width) =>
        [new(top, Height / 2), new(foot, -Height / 2), new(foot + width, -Height / 2), new(top + width, Height / 2)];
}
