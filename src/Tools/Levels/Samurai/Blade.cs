using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Cuts flat shapes in two along a straight line.</summary>
internal static class Blade
{
    /// <summary>Returns the part of an outline above the line through `point`, or below it if `side` is -1. The line rises by `angle` degrees.</summary>
    public static string Cut(string outline, Vector2 point, float angle, int side)
    {
        var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
        Vector2[] corners = [.. outline.Split(' ').Select(static corner => corner.Split(','))
            .Select(static pair => new Vector2(float.Parse(pair[0], CultureInfo.InvariantCulture), float.Parse(pair[1], CultureInfo.InvariantCulture)))];
        var kept = new List<Vector2>();
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var (start, end) = (Above(from), Above(to));
            if (start >= 0) kept.Add(from);
            if (start * end < 0) kept.Add(Vector2.Lerp(from, to, start / (start - end)));
        }

        return kept.Count < 3 ? "" : Ink.Shape(kept);

        float Above(Vector2 place) => side * ((place.Y - point.Y) * cos - (place.X - point.X) * sin);
    }

    /// <summary>Adds both halves of a flat shape to `piece`. The halves look like one shape until `time`, when they slide apart along the cut.</summary>
    public static void AddHalves(this SceneObject piece, string outline, float size, double time, float angle, float apart, Material paint)
    {
        var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
        foreach (var side in new[] { -1, 1 })
            piece.Part("Half", default).Floats(time, 1.2f, 1, side * apart * new Vector3(cos - 0.4f * sin, sin + 0.4f * cos, 0), Ease.OutCubic)
                .Board(Cut(outline, default, angle, side), default, size, size, 0.01f, paint);
    }
}
