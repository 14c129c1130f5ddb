using System.Numerics;

namespace Segno.Tools;

/// <summary>Outlines for a bony body: straight edges, rounded corners, and patches of hair with ragged edges. The corners are in clockwise order.</summary>
internal static class Bony
{
    // Number of points that a rounded corner consists of.
    private const int Steps = 4;

    /// <summary>Returns a closed outline. The curve of a corner starts at the distance `round` from it, or nearer on a short edge.</summary>
    public static Vector2[] Outline(float round, params (float X, float Y)[] corners)
    {
        const float longest = 0.45f;
        var points = new List<Vector2>();
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = Corner(i);
            var (from, to) = (Towards(corner, Corner(i + corners.Length - 1)), Towards(corner, Corner(i + 1)));
            for (var step = 0; step < Steps; step++)
            {
                var share = step / (Steps - 1f);
                points.Add(Vector2.Lerp(Vector2.Lerp(from, corner, share), Vector2.Lerp(corner, to, share), share));
            }
        }

        return [.. points];

        Vector2 Corner(int i) => new(corners[i % corners.Length].X, corners[i % corners.Length].Y);

        Vector2 Towards(Vector2 corner, Vector2 next) =>
            Vector2.Lerp(corner, next, MathF.Min(longest, round / Vector2.Distance(corner, next)));
    }

    /// <summary>Returns a closed outline whose left half mirrors its right one. `half` leads from the top to the bottom.</summary>
    public static Vector2[] Twofold(float round, params (float X, float Y)[] half) =>
        Outline(round, [.. half, .. half.Reverse().Where(static corner => corner.X > 0).Select(static corner => (-corner.X, corner.Y))]);

    /// <summary>Returns the outline of a patch of hair. It follows the body's outline from one corner to another one, and returns over `edge`.</summary>
    public static string Patch(Vector2[] body, int from, int to, params (float X, float Y)[] edge)
    {
        var border = Enumerable.Range(from * Steps + 1, (to - from) * Steps + 1).Select(i => body[i % body.Length]).ToArray();
        return Ink.Shape([.. border, .. Ragged([border[^1], .. edge.Select(static point => new Vector2(point.X, point.Y)), border[0]])]);
    }

    // Returns a smooth curve with the tips of short hairs on its left.
    private static IEnumerable<Vector2> Ragged(Vector2[] points)
    {
        const float hair = 0.42f, length = 0.26f;
        var curve = Outlines.Smooth(points);
        var (start, left) = (curve[0], hair);
        for (var i = 1; i < curve.Length; i++)
        {
            if (Vector2.Distance(start, curve[i]) < left) continue;
            var way = Vector2.Normalize(curve[i] - start);
            yield return curve[i] + new Vector2(-way.Y, way.X) * length;
            yield return curve[i];
            start = curve[i];
        }
    }
}
