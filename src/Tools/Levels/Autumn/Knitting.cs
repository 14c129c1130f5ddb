using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A knitted tube. Its rows lie across a curve, and each row consists of stitches that look like a V.</summary>
internal sealed class Knitting
{
    // The part of the width that the stitches cover.
    private const float Inner = 0.94f;

    private readonly Vector3[] spine;
    private readonly float[] lengths;
    private readonly int columns;

    /// <summary>Creates a tube along a smooth curve through some points. The z value of a point is the width of the tube.</summary>
    public Knitting(int rows, int columns, params ReadOnlySpan<Vector3> points)
    {
        (Rows, this.columns, spine) = (rows, columns, Outlines.Curve(points));
        lengths = new float[spine.Length];
        for (var i = 1; i < spine.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(spine[i].AsVector2(), spine[i - 1].AsVector2());
    }

    public int Rows { get; }

    /// <summary>Draws the whole tube.</summary>
    /// <param name="bands">The rows that have the wool `other`.</param>
    public void Draw(SceneObject part, int layer, Wool wool, Wool other, params ReadOnlySpan<int> bands)
    {
        for (var from = 0; from < Rows;)
        {
            var (isBand, to) = (bands.Contains(from), from + 1);
            while (to < Rows && bands.Contains(to) == isBand) to++;
            DrawRows(part, layer, isBand ? other : wool, from, to);
            from = to;
        }
    }

    /// <summary>Draws some rows.</summary>
    public void DrawRows(SceneObject part, int layer, Wool wool, int from, int to)
    {
        part.Draw(layer, wool.Gap, Edge(from, to));
        part.Draw(layer + 1, wool.Stitch, Stitches(from, to));
    }

    // Returns the outline of some rows. Each row bulges a little.
    private string Edge(int from, int to)
    {
        const int steps = 5;
        const float bulge = 0.16f;
        List<Vector2> outline = [];
        foreach (var side in Pages.Sides)
        {
            var edge = Enumerable.Range(0, (to - from) * steps + 1).Select(i => Place(from + (float)i / steps, side * 0.5f,
                side * bulge * MathF.Sqrt(MathF.Sin(MathF.PI * (i % steps) / steps))));
            outline.AddRange(side < 0 ? edge : edge.Reverse());
        }

        return Ink.Shape(outline);
    }

    // Returns the outline of the stitches of some rows, which are connected at one edge of the tube.
    private string Stitches(int from, int to)
    {
        const float edge = 0.012f;
        List<Vector2> outline = [.. Enumerable.Range(0, 4 * (to - from) + 1).Select(i => Place(from + i / 4f, -Inner / 2 - edge))];
        for (var row = to - 1; row >= from; row--)
        {
            for (var i = 0; i <= 6 * columns; i++) outline.Add(Corner(row, i, 1));
            for (var i = 6 * columns; i >= 0; i--) outline.Add(Corner(row, i, -1));
        }

        return Ink.Shape(outline);

        // Returns a corner above or below the middle of a row. Each stitch has six steps: three up and three down. It is thin at its ends.
        Vector2 Corner(int row, int step, int side)
        {
            var (high, half) = (new[] { 0.1f, 0.32f, 0.68f, 0.9f, 0.68f, 0.32f }[step % 6], step % 3 == 0 ? 0.08f : 0.38f);
            return Place(row + high + side * half, Inner * ((step / 3 + new[] { 0, 0.25f, 0.75f }[step % 3]) / (2 * columns) - 0.5f));
        }
    }

    // Returns a point of the tube. `across` is -0.5 at one edge and 0.5 at the other.
    private Vector2 Place(float row, float across, float away = 0)
    {
        // Places before the first row and after the last one lie on straight continuations.
        var (length, beyond) = (Math.Clamp(row / Rows, 0, 1) * lengths[^1], (row - Math.Clamp(row, 0, Rows)) / Rows * lengths[^1]);
        var i = Math.Clamp(Array.FindIndex(lengths, end => end >= length), 1, lengths.Length - 1);
        var share = (length - lengths[i - 1]) / (lengths[i] - lengths[i - 1]);
        var point = Vector3.Lerp(spine[i - 1], spine[i], share);
        var way = Vector2.Normalize(Vector2.Lerp(Way(i - 1), Way(i), share));
        return point.AsVector2() + way * beyond + new Vector2(-way.Y, way.X) * (across * point.Z + away);
    }

    // Returns the direction of the curve around one of its points.
    private Vector2 Way(int i) => Vector2.Normalize(spine[Math.Min(i + 4, spine.Length - 1)].AsVector2() - spine[Math.Max(i - 4, 0)].AsVector2());
}
