using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Lines and coloured areas on a page that appear as if a hand drew them. The z value of a point of a line is the width of the line there.</summary>
internal static class Drawing
{
    // The maximum length of the pieces of a line. Each piece grows from its beginning.
    private const float MaxPiece = 2.4f;

    // Direction of the strokes that fill an area, in degrees.
    private const float Slant = 20;

    /// <summary>Draws a smooth line through some points, from the time `from` on. What would be drawn before 0 is there from the start.</summary>
    public static void DrawLine(this SceneObject part, int layer, Material pencil, double from, double seconds, params ReadOnlySpan<Vector3> points)
    {
        // Points closer to each other would make the edges uneven, because outlines have rounded coordinates.
        const int keep = 4;
        var curve = Curve(points);
        var spine = WithRoundEnds([.. curve.SkipLast(1).Where(static (_, i) => i % keep == 0), curve[^1]]);
        var lengths = new float[spine.Length];
        for (var i = 1; i < spine.Length; i++) lengths[i] = lengths[i - 1] + ((spine[i] - spine[i - 1]) with { Z = 0 }).Length();
        var (start, pace) = (0, seconds / lengths[^1]);
        for (var i = 1; i < spine.Length; i++)
        {
            if (i < spine.Length - 1 && lengths[i + 1] - lengths[start] < MaxPiece) continue;
            // Each piece begins a little before the end of the previous one, so that no gap shows.
            part.AddStroke(layer, pencil, from + pace * lengths[start], pace * (lengths[i] - lengths[start]), spine.AsSpan(Math.Max(start - 1, 0)..(i + 1)));
            start = i;
        }
    }

    /// <summary>Colours an area with strokes to and fro, which go over its edge in some places.</summary>
    /// <param name="width">Width of the strokes.</param>
    /// <param name="area">The corners of the area, which must be convex.</param>
    public static void Scribble(this SceneObject part, int layer, Material crayon, double from, double seconds, float width, params ReadOnlySpan<Vector2> area)
    {
        // Distance between the strokes, and how far they go over the edge at most, both as multiples of their width.
        const float apart = 0.76f, over = 0.4f;
        var slant = Matrix3x2.CreateRotation(Slant * Maths.Radians);
        var level = new Vector2[area.Length];
        for (var i = 0; i < level.Length; i++) level[i] = Vector2.Transform(area[i], Matrix3x2.CreateRotation(-Slant * Maths.Radians));
        var (low, high) = (level.Min(static corner => corner.Y), level.Max(static corner => corner.Y));
        var count = (int)MathF.Ceiling((high - low) / (apart * width));
        var ends = new Vector3[count + 1];
        for (var i = 0; i <= count; i++)
        {
            var y = low + (high - low) * (i + 0.5f) / (count + 1);
            var edges = level.Zip([.. level.Skip(1), level[0]]).Where(side => side.First.Y <= y != side.Second.Y <= y)
                .Select(side => Maths.Lerp(side.First.X, side.Second.X, (y - side.First.Y) / (side.Second.Y - side.First.Y)));
            var beyond = over * width * Any(i, count);
            ends[i] = new(Vector2.Transform(new(i % 2 == 0 ? edges.Min() - beyond : edges.Max() + beyond, y), slant), width);
        }

        for (var i = 0; i < count; i++) part.AddStroke(layer, crayon, from + i * seconds / count, seconds / count, WithRoundEnds([ends[i], ends[i + 1]]));
    }

    // Adds a stroke that grows from its beginning.
    private static void AddStroke(this SceneObject part, int layer, Material paint, double from, double seconds, ReadOnlySpan<Vector3> spine)
    {
        // The stroke points upwards in its own part, because parts can only grow along an axis.
        var (start, way) = (spine[0], spine[^1] - spine[0]);
        var turn = MathF.Atan2(way.Y, way.X) - MathF.PI / 2;
        var upright = new Vector3[spine.Length];
        for (var i = 0; i < upright.Length; i++) upright[i] = Vector3.Transform(spine[i] - start, Matrix4x4.CreateRotationZ(-turn)) with { Z = spine[i].Z };
        part.Part("Stroke", start with { Z = 0 }, new(0, 0, turn * Maths.Degrees)).Flows(from, (float)seconds, isUpwards: true)
            .Draw(layer, paint, Ink.Stroke(upright));
    }

    private static Vector3[] WithRoundEnds(ReadOnlySpan<Vector3> spine)
    {
        return [.. Round(spine[0], spine[1]), .. spine, .. Round(spine[^1], spine[^2]).Reverse()];

        static IEnumerable<Vector3> Round(Vector3 end, Vector3 inner)
        {
            var outwards = Vector3.Normalize((end - inner) with { Z = 0 }) * end.Z / 2;
            return new[] { 0.98f, 0.85f, 0.6f, 0.3f }.Select(share => (end + outwards * share) with { Z = end.Z * MathF.Sqrt(1 - share * share) });
        }
    }
}
