using System.Globalization;
using System.Numerics;

namespace Segno.Tools;

/// <summary>The side view of a scarf.</summary>
internal static class Band
{
    /// <summary>Returns the outline of a band along these points, from the first to the last one.</summary>
    public static string Outline(float thickness, params Vector2[] points)
    {
        var sides = points.Select((point, i) =>
        {
            var way = Vector2.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
            var aside = new Vector2(way.Y, -way.X) * thickness / 2;
            return (Right: point + aside, Left: point - aside);
        }).ToArray();
        return string.Join(' ', sides.Select(static side => side.Right).Concat(sides.Reverse().Select(static side => side.Left))
            .Select(static corner => string.Create(CultureInfo.InvariantCulture, $"{corner.X:0.###},{corner.Y:0.###}")));
    }
}
