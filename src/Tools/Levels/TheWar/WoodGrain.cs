using System.Collections.Concurrent;
using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Draws the grain of carved wood on a flat shape. The lines are the year rings that a knife lays open on a round body with this outline. They bend around the
/// cuts in the body.
/// </summary>
internal sealed class WoodGrain
{
    // Number of cells along the longer side of the shape.
    private const int Cells = 84;

    // Distance between two rings, width of a line, and length of the shortest line. One unit is about a third of the foot of a chess piece.
    private const float Ring = 0.3f, Width = 0.13f, Shortest = 0.7f;

    private static readonly ConcurrentDictionary<string, string[]> Known = new();

    private readonly Vector2 corner;
    private readonly float cell, unit;
    private readonly int columns, rows;
    private readonly float[,] rings;

    private WoodGrain(string outline, IEnumerable<string> cuts, float unit)
    {
        var edge = Outline.Read(outline);
        var (low, high) = (edge.Aggregate(Vector2.Min), edge.Aggregate(Vector2.Max));
        cell = Math.Max(high.X - low.X, high.Y - low.Y) / Cells;
        (this.unit, corner) = (unit, low - new Vector2(2 * cell));
        (columns, rows) = ((int)((high.X - low.X) / cell) + 5, (int)((high.Y - low.Y) / cell) + 5);
        var isWood = new bool[columns, rows];
        Mark(isWood, edge, true);
        foreach (var cut in cuts) Mark(isWood, Outline.Read(cut), false);
        rings = Slice(Inflate(Shrink(isWood)));
    }

    /// <summary>Returns the outlines of the lines.</summary>
    /// <param name="cuts">The outlines of the cuts in the shape.</param>
    /// <param name="unit">The length of a unit in the outline.</param>
    public static string[] Lines(string outline, IReadOnlyList<string> cuts, float unit) =>
        Known.GetOrAdd($"{unit} {outline} {string.Join(' ', cuts)}", _ => [.. new WoodGrain(outline, cuts, unit).Draw()]);

    // Marks the cells whose middle lies in a shape.
    private void Mark(bool[,] cells, Vector2[] shape, bool value)
    {
        for (var y = 0; y < rows; y++)
        {
            var height = corner.Y + y * cell;
            float[] sides = [.. shape.Select((from, i) => (From: from, To: shape[(i + 1) % shape.Length]))
                .Where(side => side.From.Y > height != side.To.Y > height)
                .Select(side => float.Lerp(side.From.X, side.To.X, (height - side.From.Y) / (side.To.Y - side.From.Y))).Order()];
            for (var i = 0; i + 1 < sides.Length; i += 2)
                for (var x = (int)MathF.Ceiling((sides[i] - corner.X) / cell); corner.X + x * cell <= sides[i + 1]; x++) cells[x, y] = value;
        }
    }

    // Returns the cells that are not close to the edge of the shape or to a cut.
    private bool[,] Shrink(bool[,] isWood)
    {
        const float margin = 0.16f;
        var (by, result) = (Math.Max((int)MathF.Round(margin * unit / cell), 1), new bool[columns, rows]);
        for (var y = by; y < rows - by; y++)
            for (var x = by; x < columns - by; x++)
                result[x, y] = isWood[x, y] && isWood[x - by, y] && isWood[x + by, y] && isWood[x, y - by] && isWood[x, y + by];
        return result;
    }

    // Returns the thickness of a round body above each cell, in units. It is similar to a soap film over the shape.
    private float[,] Inflate(bool[,] isWood)
    {
        const int passes = 160;
        const float haste = 1.9f;
        var (film, size) = (new float[columns, rows], cell / unit);
        for (var pass = 0; pass < passes; pass++)
            for (var y = 1; y < rows - 1; y++)
                for (var x = 1; x < columns - 1; x++)
                    if (isWood[x, y])
                        film[x, y] += haste * ((film[x - 1, y] + film[x + 1, y] + film[x, y - 1] + film[x, y + 1]) / 4 + size * size - film[x, y]);
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++) film[x, y] = MathF.Pow(MathF.Max(film[x, y], 0), 0.6f);
        return film;
    }

    // Returns the number of the year ring at the surface of each cell. The middle of the tree lies behind the body, and a little to its left.
    private float[,] Slice(float[,] thickness)
    {
        const float behind = 2.2f, aside = 0.35f;
        var result = new float[columns, rows];
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++)
            {
                var across = (x - columns * aside) * cell / unit;
                var wave = 0.1f * MathF.Sin(1.3f * y * cell / unit + 0.6f * across);
                result[x, y] = thickness[x, y] <= 0 ? 0 : (MathF.Sqrt(MathF.Pow(thickness[x, y] + behind, 2) + 0.25f * across * across) - behind + wave) / Ring;
            }

        return result;
    }

    private IEnumerable<string> Draw()
    {
        const float whole = 0.97f;
        var top = rings.Cast<float>().Max();
        // Strokes that bend too much cannot be filled.
        return Enumerable.Range(1, (int)top).SelectMany(ring => ContourLines.Trace(rings, ring + 0.2f).SelectMany(line => Split(line, ring)))
            .Select(static stroke => Ink.Stroke(stroke))
            .Where(static stroke => Outline.Read(stroke) is { Length: > 2 } edge && Outline.ShareFilled(edge) > whole);
    }

    // Splits a line into strokes that are thin at their ends, as a gouge cuts them.
    private IEnumerable<Vector3[]> Split(List<Vector2> line, int ring)
    {
        const int every = 5;
        const float longest = 4.6f, gap = 0.4f;
        var size = cell / unit;
        Vector2[] points = [.. line.Where((_, i) => i % every == 0 || i == line.Count - 1)];
        var length = points.Zip(points.Skip(1), Vector2.Distance).Sum() * size;
        if (length < Shortest) yield break;
        var (part, done, limit) = (new List<Vector2> { points[0] }, 0f, longest * (0.5f + 0.5f * Parts.Any(ring, points.Length)));
        for (var i = 1; i < points.Length; i++)
        {
            done += Vector2.Distance(points[i], points[i - 1]) * size;
            if (done > 0) part.Add(points[i]);
            if (done < limit && i < points.Length - 1) continue;
            if (part.Count > 2 && done > Shortest) yield return Taper(part);
            part = [];
            (done, limit) = (-gap, longest * (0.5f + 0.5f * Parts.Any(ring, i)));
        }
    }

    private Vector3[] Taper(List<Vector2> line)
    {
        const float thinnest = 0.12f, tolerance = 0.006f;
        return PrintedPiece.Thin(Ink.Round([.. line.Select((point, i) => new Vector3(corner + point * cell, unit * Width * Share(i)))]), tolerance * unit);

        // Returns the width at a point, as a share of the whole width.
        float Share(int point) => thinnest + MathF.Sqrt(MathF.Max(MathF.Sin(MathF.PI * point / (line.Count - 1)), 0));
    }
}
