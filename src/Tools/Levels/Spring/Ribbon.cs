using System.Numerics;

namespace Segno.Tools;

/// <summary>A curve of changing width, with places on it. The z value of a point is the width there.</summary>
internal sealed class Ribbon
{
    private readonly Vector3[] spine;
    private readonly float[] lengths;

    public Ribbon(params ReadOnlySpan<Vector3> points)
    {
        spine = points.Length > 2 ? Outlines.Curve(points) : points.ToArray();
        lengths = new float[spine.Length];
        for (var i = 1; i < spine.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(Flat(spine[i]), Flat(spine[i - 1]));
    }

    public float Length => lengths[^1];

    /// <summary>Returns the place at a distance from the start of the curve.</summary>
    public Spot At(float length)
    {
        length = Math.Clamp(length, 0, Length);
        var i = Math.Max(Array.FindIndex(lengths, end => end >= length), 1);
        var point = Vector3.Lerp(spine[i - 1], spine[i], Math.Clamp((length - lengths[i - 1]) / (lengths[i] - lengths[i - 1]), 0, 1));
        return new(Flat(point), Vector2.Normalize(Flat(spine[Math.Min(i + 1, spine.Length - 1)]) - Flat(spine[Math.Max(i - 2, 0)])), point.Z);
    }

    /// <summary>Returns the surface between two distances from the start, in short pieces.</summary>
    /// <param name="rim">The distance by which the surface is wider than the curve on each side.</param>
    public IEnumerable<string> Surface(float from, float to, float rim = 0)
    {
        const float step = 0.2f;
        var count = Math.Max((int)MathF.Ceiling((to - from) / step), 1);
        Spot[] spots = [.. Enumerable.Range(0, count + 1).Select(i => At(float.Lerp(from, to, (float)i / count)))
            .Select(spot => spot with { Width = spot.Width + 2 * rim })];
        foreach (var (a, b) in spots.Zip(spots.Skip(1))) yield return Ink.Shape([a.Aside(-0.5f), b.Aside(-0.5f), b.Aside(0.5f), a.Aside(0.5f)]);
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>A place on the curve, the direction of the curve, and its width.</summary>
    internal readonly record struct Spot(Vector2 Place, Vector2 Way, float Width)
    {
        public Vector2 Side => new(-Way.Y, Way.X);

        /// <summary>Returns a point beside the place. It is at the right edge for -0.5 and at the left edge for 0.5.</summary>
        public Vector2 Aside(float across) => Place + Side * (across * Width);
    }
}
