using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The flat hand of a clock. It points upwards from the origin, around which it turns.</summary>
internal static class ClockHand
{
    /// <summary>The distance from the origin to the tip at size 1.</summary>
    public const float Length = 12;

    private const float End = -2.4f;

    // The right edge from the lower end to the tip: half the width of the hand, and the distance from the origin.
    private static readonly Vector2[] edge = [new(0.7f, End), new(0.46f, 5.8f), new(2.2f, 5), new(0, Length)];

    /// <summary>Adds a hand to a part. `from` and `to` limit it to a piece between two distances from its origin.</summary>
    public static void AddHand(this SceneObject part, float size, Material ink, float from = End, float to = Length)
    {
        Vector2[] side = [new(WidthAt(from), from), .. edge.Where(place => place.Y > from && place.Y < to), new(WidthAt(to), to)];
        part.Board(Ink.Shape(side.Concat(side.Reverse().Select(static place => place with { X = -place.X }))), default, size, size, 0.001f, ink);
    }

    private static float WidthAt(float place)
    {
        var next = Math.Max(Array.FindIndex(edge, corner => corner.Y >= place), 1);
        var (before, behind) = (edge[next - 1], edge[next]);
        return before.X + (behind.X - before.X) * (place - before.Y) / (behind.Y - before.Y);
    }
}
