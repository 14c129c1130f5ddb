using System.Numerics;

namespace Segno.Tools;

/// <summary>Outlines of people who listen to a concert, seen from behind.</summary>
internal static class Listener
{
    // The distance between two people.
    private const float Pitch = 4.2f;

    /// <summary>Returns the outline of a row of people, shoulder to shoulder, to the right of the origin. The row is about 4 units high.</summary>
    public static string Row(int people) =>
        Ink.Shape([Vector3.Zero, .. Enumerable.Range(0, people).SelectMany(static i => Person((i + 0.5f) * Pitch, 3 + 0.5f * Parts.Any(i, 7))),
            new(people * Pitch, 0, 0)]);

    // Returns the upper edge of one person, from the left shoulder to the right one.
    private static IEnumerable<Vector3> Person(float x, float head)
    {
        const float radius = 0.95f, from = 240, to = -60;
        const int steps = 20;
        yield return new(x - 2, 0.8f, 0);
        foreach (var point in Ink.Round(new(x - 1.9f, 1.3f, 0), new(x - 1.5f, 1.8f, 0), new(x - 0.6f, 2.1f, 0))) yield return point;
        for (var i = 0; i <= steps; i++) yield return new Vector3(x, head, 0) + radius * Outlines.Around(from + (to - from) * i / steps, 1);
        foreach (var point in Ink.Round(new(x + 0.6f, 2.1f, 0), new(x + 1.5f, 1.8f, 0), new(x + 1.9f, 1.3f, 0))) yield return point;
        yield return new(x + 2, 0.8f, 0);
    }
}
