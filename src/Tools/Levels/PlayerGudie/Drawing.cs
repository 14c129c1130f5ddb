using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Lines and fillings on a page that appear as if a hand drew them. The z value of a point is the width of the line there.</summary>
internal static class Drawing
{
    // The maximum length of the pieces of a line. Each piece grows from its beginning.
    private const float MaxPiece = 2.4f;

    private const float Layer = 0.05f;

    /// <summary>Draws a smooth line through some points, from the time `from` on. A line that is complete before 0 is there from the start.</summary>
    public static void Pencil(this SceneObject part, int layer, Material pencil, double from, double seconds, params ReadOnlySpan<Vector3> points)
    {
        var spine = Capped(CrystalPage.Curve(points));
        var far = new float[spine.Length];
        for (var i = 1; i < spine.Length; i++) far[i] = far[i - 1] + Distance(spine[i - 1], spine[i]);
        var (start, speed) = (0, seconds / far[^1]);
        for (var i = 1; i < spine.Length; i++)
        {
            if (i < spine.Length - 1 && far[i + 1] - far[start] < MaxPiece) continue;
            // Each piece begins a little before the end of the previous one, so that no gap shows.
            part.AddPiece(layer, pencil, from + speed * far[start], (float)(speed * (far[i] - far[start])), spine.AsSpan(Math.Max(start - 1, 0)..(i + 1)));
            start = i;
        }
    }

    /// <summary>Fills an area with strokes to and fro, which go over its edge. The area must be convex.</summary>
    /// <param name="slant">Direction of the strokes in degrees.</param>
    /// <param name="width">Width of the strokes.</param>
    public static void Scribble(this SceneObject part, int layer, Material crayon, double from, double seconds, float slant, float width, params Vector2[] area)
    {
        const float apart = 0.76f, over = 0.5f;
        var turn = Matrix3x2.CreateRotation(slant * Maths.Radians);
        Matrix3x2.Invert(turn, out var back);
        Vector2[] level = [.. area.Select(corner => Vector2.Transform(corner, back))];
        var (low, high) = (level.Min(static corner => corner.Y), level.Max(static corner => corner.Y));
        var count = (int)MathF.Ceiling((high - low) / (apart * width));
        var ends = new Vector3[count + 1];
        for (var i = 0; i <= count; i++)
        {
            var y = low + (high - low) * (i + 0.5f) / (count + 1);
            Vector2[] edge = [.. level.Zip([.. level.Skip(1), level[0]]).Where(side => side.First.Y <= y != side.Second.Y <= y)
                .Select(side => Vector2.Lerp(side.First, side.Second, (y - side.First.Y) / (side.Second.Y - side.First.Y)))];
            var beyond = over * width * (Parts.Any(i, count) - 0.2f);
            var x = i % 2 == 0 ? edge.Min(static corner => corner.X) - beyond : edge.Max(static corner => corner.X) + beyond;
            ends[i] = new(Vector2.Transform(new(x, y), turn), width);
        }

        for (var i = 0; i < count; i++)
            part.AddPiece(layer, crayon, from + i * seconds / count, (float)(seconds / count), Capped([ends[i], Vector3.Lerp(ends[i], ends[i + 1], 0.5f), ends[i + 1]]));
    }

    public static Vector2[] Circle(Vector2 middle, float radius) =>
        [.. Enumerable.Range(0, 32).Select(i => middle + radius * new Vector2(MathF.Cos(MathF.Tau * i / 32), MathF.Sin(MathF.Tau * i / 32)))];

    private static void AddPiece(this SceneObject part, int layer, Material paint, double from, float seconds, ReadOnlySpan<Vector3> spine)
    {
        var (start, way) = (spine[0], spine[^1] - spine[0]);
        var turn = MathF.Atan2(way.Y, way.X) - MathF.PI / 2;
        var back = Matrix4x4.CreateRotationZ(-turn);
        var local = new Vector3[spine.Length];
        for (var i = 0; i < local.Length; i++) local[i] = Vector3.Transform(spine[i] - start, back) with { Z = spine[i].Z };
        part.Part("Stroke", start with { Z = -Layer * layer }, new(0, 0, turn * Maths.Degrees)).Flows(from, seconds, isUpwards: true)
            .Draw(0, paint, Ink.Stroke(local));
    }

    // Returns the spine with round ends.
    private static Vector3[] Capped(ReadOnlySpan<Vector3> spine)
    {
        return [.. Cap(spine[0], spine[1]), .. spine, .. Cap(spine[^1], spine[^2]).Reverse()];

        static IEnumerable<Vector3> Cap(Vector3 end, Vector3 inner)
        {
            var (radius, out_) = (end.Z / 2, Vector3.Normalize((end - inner) with { Z = 0 }));
            return new[] { 0.98f, 0.85f, 0.6f, 0.3f }.Select(share => (end + out_ * radius * share) with { Z = end.Z * MathF.Sqrt(1 - share * share) });
        }
    }

    private static float Distance(Vector3 one, Vector3 other) => Vector2.Distance(new(one.X, one.Y), new(other.X, other.Y));
}
