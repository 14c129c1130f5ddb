using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A drawing on a page. A pencil draws its outlines, and then a crayon colours it in. Add all shapes, from back to front, and then call <see cref="Draw"/>.
/// </summary>
/// <param name="size">The size at which the page shows the drawing. Lines and strokes have the same width at each size.</param>
internal sealed class CrayonDrawing(PlayerGudiePaints paints, float size = 1)
{
    // Distance between two shapes. The paper, the colour and the outline of a shape share it.
    private const float Layer = 0.015f;

    // Width of the outlines, and of the strokes of the crayon.
    private readonly float line = 0.27f / size, band = 1.05f / size;

    private readonly List<Shape> shapes = [];

    public SceneObject Whole { get; } = new("Crayon drawing");

    /// <summary>Adds a part that can turn around a pivot. All positions are relative to the drawing.</summary>
    public Limb Joint(float x, float y, Limb? parent = null)
    {
        var (piece, from) = parent is null ? (Whole, default) : (parent.Part, parent.Pivot);
        return new(piece.Part("Joint", new(x - from.X, y - from.Y, 0)), new(x, y));
    }

    /// <summary>Adds a smooth closed shape.</summary>
    public void Blob(Limb part, Material paint, params ReadOnlySpan<(float X, float Y)> corners) => Add(part, paint, Smooth(corners));

    /// <summary>Adds strokes of the crayon without an outline. They cover a box.</summary>
    public void Wash(Limb part, Material paint, float left, float right, float bottom, float top) =>
        shapes.Add(new(part, paint, [new(left, bottom), new(right, bottom), new(right, top), new(left, top)], Look.Wash));

    /// <summary>Adds a shape with straight edges.</summary>
    public void Plate(Limb part, Material paint, params ReadOnlySpan<(float X, float Y)> corners)
    {
        const int steps = 8;
        var points = new List<Vector2>();
        for (var i = 0; i < corners.Length; i++)
            for (var step = 0; step < steps; step++)
            {
                var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
                points.Add(Vector2.Lerp(new(from.X, from.Y), new(to.X, to.Y), (float)step / steps));
            }

        Add(part, paint, [.. points]);
    }

    public void Oval(Limb part, Material paint, float x, float y, float width, float height, float lean = 0, bool hasLine = true)
    {
        const int corners = 48;
        var (sin, cos) = MathF.SinCos(lean * Maths.Radians);
        Add(part, paint, [.. Enumerable.Range(0, corners).Select(i =>
        {
            var (up, right) = MathF.SinCos(MathF.Tau * i / corners);
            var (a, b) = (right * width / 2, up * height / 2);
            return new Vector2(x + a * cos - b * sin, y + a * sin + b * cos);
        })], hasLine);
    }

    /// <summary>Adds a bent shape such as an arm. The third value of each point is the width there.</summary>
    public void Arm(Limb part, Material paint, params ReadOnlySpan<(float X, float Y, float Width)> spine) => Add(part, paint, Bend(spine));

    /// <summary>Adds a line of the pencil. Lines with more than two points end narrower.</summary>
    public void Line(Limb part, params ReadOnlySpan<(float X, float Y)> points)
    {
        var spine = new (float, float, float)[points.Length];
        for (var i = 0; i < spine.Length; i++) spine[i] = (points[i].X, points[i].Y, line * (i > 1 && i == spine.Length - 1 ? 0.5f : 1));
        Add(part, paints.Outline, Bend(spine), hasLine: false);
    }

    /// <summary>Draws the outlines between the times `from` and `colours`, and colours the shapes in until the time `done`.</summary>
    public SceneObject Draw(double from, double colours, double done)
    {
        var total = shapes.Sum(static shape => shape.Look == Look.Outlined ? shape.Length : 0);
        var area = shapes.Sum(static shape => shape.Look == Look.Flat ? 0 : shape.Height);
        var (drawn, coloured) = (0f, 0f);
        // The largest shapes come first, except in a wash.
        foreach (var (number, shape) in shapes.Index().OrderByDescending(static shape => shape.Item.Look == Look.Wash ? 0 : shape.Item.Length))
        {
            var depth = -Layer * number;
            if (shape.Look == Look.Flat)
            {
                Put(shape, depth, colours - 0.1, shape.Paint);
                continue;
            }

            if (shape.Look == Look.Outlined)
            {
                var start = double.Lerp(from, colours, drawn / total);
                drawn += shape.Length;
                Outline(shape, number, depth - 0.7f * Layer, start, double.Lerp(from, colours, drawn / total));
                Put(shape, depth, start, paints.Paper);
            }

            if (shape.Paint == paints.Paper) continue;
            var first = double.Lerp(colours, done, coloured / area);
            coloured += shape.Height;
            Fill(shape, number, depth - 0.35f * Layer, first, double.Lerp(colours, done, coloured / area));
        }

        return Whole;
    }

    private static Vector2[] Smooth(ReadOnlySpan<(float X, float Y)> corners)
    {
        // `Curve` returns 25 points for each corner.
        const int steps = 25, every = 3;
        var points = new Vector3[corners.Length + 5];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = corners[(i - 2 + corners.Length) % corners.Length];
            points[i] = new(x, y, 0);
        }

        return [.. Outlines.Curve(points).Skip(2 * steps).Take(steps * corners.Length).Where(static (_, i) => i % every == 0)
            .Select(static point => new Vector2(point.X, point.Y))];
    }

    private static Vector2[] Bend(ReadOnlySpan<(float X, float Y, float Width)> spine)
    {
        var points = new Vector3[spine.Length];
        for (var i = 0; i < points.Length; i++) points[i] = new(spine[i].X, spine[i].Y, spine[i].Width);
        var way = Ink.Round(points);
        var (there, back) = (new List<Vector2>(), new List<Vector2>());
        for (var i = 0; i < way.Length; i++)
        {
            var along = way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)];
            var aside = Vector2.Normalize(new(-along.Y, along.X)) * way[i].Z / 2;
            there.Add(new Vector2(way[i].X, way[i].Y) + aside);
            back.Insert(0, new Vector2(way[i].X, way[i].Y) - aside);
        }

        return [.. there, .. back];
    }

    private void Add(Limb part, Material paint, Vector2[] points, bool hasLine = true) => shapes.Add(new(part, paint, points, hasLine ? Look.Outlined : Look.Flat));

    private void Outline(Shape shape, int number, float depth, double start, double end)
    {
        const float longest = 5;
        var count = shape.Points.Length;
        var every = (int)MathF.Ceiling(count / MathF.Max(MathF.Ceiling(shape.Length * size / longest), 2));
        for (var i = 0; i < count; i += every)
        {
            var piece = new List<Vector3>();
            for (var n = i; n <= Math.Min(i + every, count); n++)
                piece.Add(new(shape.Points[n % count], line * (0.85f + 0.3f * MathF.Sin(0.31f * n + number))));
            var time = double.Lerp(start, end, (double)i / count);
            var first = new Vector3(piece[0].X, piece[0].Y, 0);
            var place = first - new Vector3(shape.Part.Pivot, -depth);
            shape.Part.Part.Solid("Sheet " + Ink.Stroke([.. piece.Select(point => point - first)]), place, Vector3.One, paints.Outline, new(-90, 0, 0))
                .Grows(time, (float)(end - start) * every / count + 0.05f, Ease.Linear);
        }
    }

    // Colours a shape in with strokes to and fro. Between them, the paper shows through in wedges. Some strokes go over the outline.
    private void Fill(Shape shape, int number, float depth, double start, double end)
    {
        const int samples = 6;
        var slope = 28 + 22 * Any(number, 3);
        var (sin, cos) = MathF.SinCos(slope * Maths.Radians);
        Vector2[] turned = [.. shape.Points.Select(point => new Vector2(point.X * cos + point.Y * sin, point.Y * cos - point.X * sin))];
        var (low, high) = (turned.Min(static point => point.Y), turned.Max(static point => point.Y));
        var count = Math.Max((int)MathF.Round((high - low) / (shape.Look == Look.Wash ? 1.6f * band : band)), 1);
        for (var i = 0; i < count; i++)
        {
            var rows = new List<(float Y, float[] Places)>();
            for (var n = 0; n <= samples; n++)
            {
                var y = float.Lerp(low, high, Math.Clamp((i + (float)n / samples) / count, 0.01f, 0.99f));
                rows.Add((y, Cross(turned, y)));
            }

            var time = double.Lerp(start, end, (double)i / count);
            var isBack = i % 2 == 1;
            for (var span = 0; span + 1 < rows.Min(static row => row.Places.Length); span += 2)
            {
                Vector2[] left = [.. rows.Select(row => new Vector2(row.Places[span] - Over(0), row.Y))];
                Vector2[] right = [.. rows.Select(row => new Vector2(row.Places[span + 1] + Over(1), row.Y))];
                // The stroke is narrower where it starts.
                var gap = 0.2f * (high - low) / count;
                if (isBack) right = [.. right.Select(Narrow)];
                else left = [.. left.Select(Narrow)];
                var from = isBack ? (right[0] + right[^1]) / 2 : (left[0] + left[^1]) / 2;
                // The y axis of the outline points along the stroke.
                var outline = Ink.Shape(left.Concat(right.Reverse()).Select(corner => corner - from)
                    .Select(corner => isBack ? new Vector2(corner.Y, -corner.X) : new Vector2(-corner.Y, corner.X)));
                var place = new Vector2(from.X * cos - from.Y * sin, from.X * sin + from.Y * cos) - shape.Part.Pivot;
                var stroke = shape.Part.Part.Part("Stroke", new(place, depth), new(0, 0, slope + (isBack ? 90 : -90)));
                stroke.Flows(time, (float)Math.Max((end - start) / count, 0.2), isUpwards: true, Ease.OutQuad)
                    .Solid("Sheet " + outline, default, Vector3.One, shape.Paint, new(-90, 0, 0));

                Vector2 Narrow(Vector2 corner) => corner with { Y = Math.Max(corner.Y, rows[0].Y + gap) };
                float Over(int side) => band * ((shape.Look == Look.Wash ? 1.6f : 0.32f) * Any(i + 7 * side, number) - 0.1f);
            }
        }
    }

    private static void Put(Shape shape, float depth, double time, Material paint)
    {
        var first = shape.Points[^1];
        var outline = Ink.Shape(shape.Points.Select(point => point - first));
        shape.Part.Part.Solid("Sheet " + outline, new(first - shape.Part.Pivot, depth), Vector3.One, paint, new(-90, 0, 0))
            .Grows(time, 0.12f, Ease.OutQuad);
    }

    // Returns where the outline crosses a height, from left to right.
    private static float[] Cross(Vector2[] points, float y)
    {
        var places = new List<float>();
        for (var i = 0; i < points.Length; i++)
        {
            var (from, to) = (points[i], points[(i + 1) % points.Length]);
            if (from.Y > y != to.Y > y) places.Add(float.Lerp(from.X, to.X, (y - from.Y) / (to.Y - from.Y)));
        }

        places.Sort();
        return [.. places];
    }

    /// <summary>A part of a drawing that can turn around its pivot.</summary>
    public sealed record Limb(SceneObject Part, Vector2 Pivot);

    private enum Look { Outlined, Flat, Wash }

    private sealed record Shape(Limb Part, Material Paint, Vector2[] Points, Look Look)
    {
        public float Length { get; } = Points.Index().Sum(point => Vector2.Distance(point.Item, Points[(point.Index + 1) % Points.Length]));
        public float Height { get; } = Points.Max(static point => point.Y) - Points.Min(static point => point.Y) + 0.3f;
    }
}
