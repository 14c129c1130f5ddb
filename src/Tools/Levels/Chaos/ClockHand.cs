using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat hand of a clock. It points upwards from the origin, around which it turns.</summary>
internal static class ClockHand
{
    /// <summary>The distance from the origin to the tip at size 1.</summary>
    public const float Length = 12;

    private const float End = -2.4f, Hub = 1.15f, Axis = 0.42f, Layer = 0.01f;

    // The right edge from the lower end to the tip: half the width of the hand, and the distance from the origin.
    private static readonly Vector2[] edge = [new(0.72f, End), new(0.46f, 7.9f), new(1.8f, 7.2f), new(0, Length)];

    /// <summary>Adds a hand with its hub to a part.</summary>
    /// <param name="paper">The colour of the page, which shows through the hub.</param>
    public static void AddClockHand(this SceneObject part, float size, Material ink, Material paper)
    {
        part.AddPiece(End, Length, size, ink);
        foreach (var (i, (radius, paint)) in new[] { (Hub, ink), (Axis, paper) }.Index())
            part.Solid("Cylinder 64", new(0, 0, -Layer * (i + 1)), new(2 * radius * size, 0.001f, 2 * radius * size), paint, new(-90, 0, 0));
    }

    /// <summary>Adds the piece of a hand between two distances from its origin.</summary>
    public static void AddPiece(this SceneObject part, float from, float to, float size, Material ink)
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
