using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A chalk drawing of the walrus, which a pencil draws line by line. Its measures are those of a walrus of size 1.</summary>
internal static class WalrusDrawing
{
    private const float Width = 0.17f;

    // The right halves of lines that exist on both sides, and the lines in the middle. The z value of each point is the width of the line.
    private static readonly Vector3[][] Halves =
    [
        Line((0, 11.1f), (1.5f, 10.7f), (2.4f, 9.4f), (2.5f, 7.9f), (2.35f, 6.9f)),
        Line((2.35f, 6.9f), (3.3f, 5.2f), (4, 3), (4, 1.2f), (3.2f, 0.1f)),
        Line((3, 5), (4.2f, 3.9f), (5.4f, 2.3f), (5.2f, 1.7f), (4.1f, 2.4f)),
        Line((0, 5.6f), (1.4f, 5), (2.3f, 3.4f), (2.5f, 1.6f), (2, 0.3f)),
        Line((1.12f, 9.5f), (0.5f, 8.9f), (1.12f, 8.1f), (1.75f, 8.8f), (1.12f, 9.5f)),
        Line((0, 7.4f), (0.9f, 8.1f), (2.1f, 7.5f), (2, 6.5f), (1, 6.1f), (0.1f, 6.7f)),
        Line((2, 7.4f), (3.1f, 7.6f), (4, 7.4f)),
        Line((2.1f, 7), (3.2f, 6.9f), (4, 6.6f)),
    ];

    private static readonly Vector3[][] Lines =
    [
        Line((0, 8.6f), (0.7f, 8.3f), (0.5f, 7.6f), (0, 7.4f), (-0.5f, 7.6f), (-0.7f, 8.3f), (0, 8.6f)),
        Line((-1.5f, 6.3f), (-1.45f, 4.6f), (-1, 2.9f), (-0.6f, 4.6f), (-0.45f, 6.3f)),
    ];

    // The lines, cut into short strokes in the order in which the pencil draws them.
    private static readonly Vector3[][] Strokes = [.. Halves.SelectMany(static half => new[] { half, Mirrored(half) }).Concat(Lines).SelectMany(Cut)];

    /// <summary>Draws the walrus from the time `from` on. The drawing disappears at the time `real`, when the real walrus replaces it.</summary>
    public static SceneObject Build(double from, double real, float size, Material chalk)
    {
        var piece = new SceneObject("Drawing");
        piece.Transform.LocalScale = new(size);
        var (lines, every) = (piece.Part("Lines", default), Pace(from, real));
        foreach (var (i, stroke) in Strokes.Index())
        {
            var start = stroke[0] with { Z = 0 };
            lines.Part("Line", start).Grows(from + i * every, (float)every, Ease.Linear)
                .Solid("Sheet " + Ink.Stroke([.. stroke.Select(point => point - start)]), default, Vector3.One, chalk, new(-90, 0, 0));
        }

        piece.SwitchesOff(lines, real, double.MaxValue);
        return piece;
    }

    /// <summary>Lets a pencil move along the lines while they appear.</summary>
    /// <param name="place">Returns the world position of a point on the drawing.</param>
    public static SceneObject Hand(double from, double real, Func<Vector3, Vector3> place, SceneObject pencil)
    {
        var (piece, every) = (new SceneObject("Hand"), Pace(from, real));
        var path = CourseBuilder.Trace(piece, [.. Strokes.Select((_, i) => from + i * every)],
            time => place(Strokes[Math.Clamp((int)Math.Round((time - from) / every), 0, Strokes.Length - 1)][0] with { Z = -0.3f }));
        piece.Part("Tip", path.points[0].p1).Take(pencil).DrawsAlong(path, 0, 400);
        return piece;
    }

    // Returns the seconds for each stroke. The drawing is complete shortly before it becomes real.
    private static double Pace(double from, double real)
    {
        const double pause = 0.3;
        return (real - pause - from) / Strokes.Length;
    }

    private static Vector3[] Line(params ReadOnlySpan<(float X, float Y)> places)
    {
        var points = new Vector3[places.Length];
        for (var i = 0; i < places.Length; i++) points[i] = new(places[i].X, places[i].Y, Width);
        return Ink.Round(points);
    }

    private static Vector3[] Mirrored(Vector3[] line) => [.. line.Select(static point => point with { X = -point.X })];

    // Cuts a line into short strokes.
    private static IEnumerable<Vector3[]> Cut(Vector3[] line)
    {
        const int length = 5;
        for (var i = 0; i < line.Length - 1; i += length) yield return line[i..Math.Min(i + length + 1, line.Length)];
    }
}
