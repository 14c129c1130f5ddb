/*
 * Builds a strip with one quad between each two neighbouring points, so three points give two
 * quads. Draw carries the side offset of each point over to the next quad, so neighbouring quads
 * share their edge and leave no gap at bends. Side turns that offset towards the camera.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws a flat strip through several points. The strip always faces the camera.</summary>
internal static class Band
{
    public readonly record struct Point(Vector3 Place, float Width, Color Color)
    {
        /// <summary>The movement since the last frame, in world units. Frame interpolation uses this value.</summary>
        public Vector3 Way { get; init; }
    }

    public static void Draw(PassBuilder pass, Renderer owner, ReadOnlySpan<Point> points)
    {
        if (points.Length < 2) return;
        var material = owner.SharedMaterial;
        var quads = pass.AddQuads(owner, material.Texture, material, points.Length - 1, points[^1].Place);
        var side = Side(pass, points, 0);
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            var nextSide = Side(pass, points, i);
            float u = (i - 1f) / (points.Length - 1), nextU = (float)i / (points.Length - 1);
            var (color, nextColor) = (pass.Tint(material, from.Color), pass.Tint(material, to.Color));
            quads[0] = new(from.Place - side, new(u, 1), color);
            quads[1] = new(from.Place + side, new(u, 0), color);
            quads[2] = new(to.Place + nextSide, new(nextU, 0), nextColor);
            quads[3] = new(to.Place - nextSide, new(nextU, 1), nextColor);
            quads = quads[4..];
            // `quads` has already moved on, but these indices count from the strip's first corner:
            // i = 2 gives 4 and 6.
            pass.SetQuadMotion(from.Way, i * 4 - 4, 2);
            pass.SetQuadMotion(to.Way, i * 4 - 2, 2);
            side = nextSide;
        }
    }

    private static Vector3 Side(PassBuilder pass, ReadOnlySpan<Point> points, int index)
    {
        // An inner point uses the direction between its two neighbours; the clamped indices leave
        // an end point its only segment.
        var way = points[Math.Min(index + 1, points.Length - 1)].Place - points[Math.Max(index - 1, 0)].Place;
        var side = Vector3.Cross(way, pass.TowardsEye(points[index].Place));
        // The cross product vanishes where the neighbours coincide or the strip runs straight at
        // the eye; normalizing it would give NaN, so the width becomes 0 there.
        return side.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(side) * (points[index].Width / 2);
    }
}
