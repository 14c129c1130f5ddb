using System.Numerics;

namespace Segno.Tools;

/// <summary>Ways in which the race deforms <see cref="RacingCar.AddSide"/>. The head keeps its form.</summary>
internal static class CarBends
{
    // The height of the line along which the car is bent, and the end of its tail.
    private const float Middle = 2.5f, Tail = -9.6f;

    // Only the part of the car between these places becomes longer.
    private const float From = -3.4f, To = -1;

    /// <summary>Bends the car along a curve, from its tail to the joint of its jaws. It is as long as the curve.</summary>
    public static Func<Vector2, Vector2> Along(Vector2[] curve)
    {
        var lengths = new float[curve.Length];
        for (var i = 1; i < curve.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(curve[i - 1], curve[i]);
        return point =>
        {
            var longer = lengths[^1] - (RacingCar.Joint.X - Tail);
            var length = Math.Min(point.X - Tail + longer * Math.Clamp((point.X - From) / (To - From), 0, 1), lengths[^1]);
            var i = 1;
            while (i < curve.Length - 1 && lengths[i] < length) i++;
            var share = (length - lengths[i - 1]) / (lengths[i] - lengths[i - 1]);
            // The direction changes evenly between the corners of the curve.
            var along = Vector2.Normalize(Vector2.Lerp(Way(i - 1), Way(i), share));
            return Vector2.Lerp(curve[i - 1], curve[i], share) + Math.Max(point.X - RacingCar.Joint.X, 0) * along
                + (point.Y - Middle) * new Vector2(-along.Y, along.X);
        };

        Vector2 Way(int i) => Vector2.Normalize(curve[Math.Min(i + 1, curve.Length - 1)] - curve[Math.Max(i - 1, 0)]);
    }

    /// <summary>Makes the car as short as a roller skate.</summary>
    public static Vector2 Crush(Vector2 point)
    {
        const float shorter = 0.5f;
        var behind = Math.Max(RacingCar.Joint.X - point.X, 0);
        return point with { X = point.X + (1 - shorter) * behind };
    }
}
