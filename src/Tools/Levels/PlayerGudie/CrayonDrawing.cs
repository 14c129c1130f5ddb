using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A large upright drawing. A pencil draws its outlines, and then a crayon colours it in. Add all shapes, from back to front, and then call
/// <see cref="Draw"/>.
/// </summary>
/// <param name="layer">Distance between the layers, so that a shape hides the shapes behind it.</param>
internal sealed class CrayonDrawing(float layer = 0.12f)
{
    // Height of a stroke of the crayon, and the angle of the strokes in degrees.
    private const float Band = 0.8f, Slope = 24;

    private readonly List<Shape> shapes = [];

    public SceneObject Whole { get; } = new("Crayon drawing");

    /// <summary>Adds a part that can turn around `pivot`. All positions are relative to the drawing.</summary>
    public Limb Joint(float x, float y, Limb? parent = null)
    {
        var (piece, from) = parent is null ? (Whole, default) : (parent.Part, parent.Pivot);
        return new(piece.Part("Joint", new(x - from.X, y - from.Y, 0)), new(x, y));
    }

    /// <summary>Adds a smooth closed shape.</summary>
    public void Blob(Limb part, Material paint, params ReadOnlySpan<(float X, float Y)> corners)
    {
        const int steps = 5;
        var points = new Vector3[corners.Length + 3];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = corners[(i - 1 + corners.Length) % corners.Length];
            points[i] = new(x, y, 0);
        }

        Add(part, paint, [.. Ink.Round(points).Skip(steps).Take(steps * corners.Length).Select(static point => new Vector2(point.X, point.Y))]);
    }

    /// <summary>Adds a shape with straight edges.</summary>
    public void Plate(Limb part, Material paint, params ReadOnlySpan<(float X, float Y)> corners)
    {
        const int steps = 4;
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
        const int corners = 28;
        var (sin, cos) = MathF.SinCos(lean * Maths.Radians);
        Add(part, paint, [.. Enumerable.Range(0, corners).Select(i =>
        {
            var (up, right) = MathF.SinCos(MathF.Tau * i / corners);
            var (a, b) = (right * width / 2, up * height / 2);
            return new Vector2(x + a * cos - b * sin, y + a * sin + b * cos);
        })], hasLine);
    }

    /// <summary>Adds a bent shape such as an arm. The third value of each point is the width there.</summary>
    public void Arm(Limb part, Material paint, params ReadOnlySpan<(float X, float Y, float Width)> spine)
    {
        var points = new Vector3[spine.Length];
        for (var i = 0; i < points.Length; i++) points[i] = new(spine[i].X, spine[i].Y, spine[i].Width);
        var line = Ink.Round(points);
        var (there, back) = (new List<Vector2>(), new List<Vector2>());
        for (var i = 0; i < line.Length; i++)
        {
            var way = line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)];
            var aside = Vector2.Normalize(new(-way.Y, way.X)) * line[i].Z / 2;
            there.Add(new Vector2(line[i].X, line[i].Y) + aside);
            back.Insert(0, new Vector2(line[i].X, line[i].Y) - aside);
        }

        Add(part, paint, [.. there, .. back]);
    }

    /// <summary>
    /// Draws the outlines between the times `from` and `colours`, and colours the shapes in until the time `done`. The pencil belongs to the drawing.
    /// </summary>
    public SceneObject Draw(double from, double colours, double done, Material line, Material paper, SceneObject? pencil = null)
    {
        var total = shapes.Sum(static shape => shape.HasLine ? shape.Length : 0);
        var area = shapes.Sum(static shape => shape.Height);
        var (drawn, coloured) = (0f, 0f);
        var hand = pencil == null ? null : new Hand(Whole, shapes.MaxBy(static shape => shape.Length)!.Points[0], -layer * (shapes.Count + 6));
        // The largest shapes come first.
        foreach (var (number, shape) in shapes.Index().OrderByDescending(static shape => shape.Item.Length))
        {
            var depth = -layer * number;
            var start = from + (colours - from) * drawn / total;
            if (shape.HasLine) drawn += shape.Length;
            var end = from + (colours - from) * drawn / total;
            Outline(shape, number, depth, start, end, line, hand);
            Put(shape, [.. shape.Points], depth, shape.HasLine ? end : colours + (done - colours) * coloured / area, shape.HasLine ? paper : shape.Paint, 0.12f);
            if (shape.HasLine)
                Fill(shape, number, depth - 0.3f * layer, colours + (done - colours) * coloured / area, colours + (done - colours) * (coloured + shape.Height) / area, hand);
            coloured += shape.Height;
        }

        hand?.Hold(pencil!, from, done);
        return Whole;
    }

    private void Add(Limb part, Material paint, Vector2[] points, bool hasLine = true) => shapes.Add(new(part, paint, points, hasLine));

    private void Outline(Shape shape, int number, float depth, double start, double end, Material line, Hand? hand)
    {
        const float width = 0.34f, longest = 4.5f;
        if (!shape.HasLine) return;
        var count = shape.Points.Length;
        var every = (int)MathF.Ceiling(count / MathF.Max(MathF.Ceiling(shape.Length / longest), 2));
        for (var i = 0; i < count; i += every)
        {
            var piece = new List<Vector3>();
            for (var n = i; n <= Math.Min(i + every, count); n++)
                piece.Add(new(shape.Points[n % count], width * (0.75f + 0.5f * Any(n % count, number))));
            var time = double.Lerp(start, end, (double)i / count);
            var first = new Vector3(piece[0].X, piece[0].Y, 0);
            var place = first - new Vector3(shape.Part.Pivot, 0) + new Vector3(0, 0, depth - 0.7f * layer);
            shape.Part.Part.Solid("Sheet " + Ink.Stroke([.. piece.Select(point => point - first)]), place, Vector3.One, line, new(-90, 0, 0))
                .Grows(time, (float)(end - start) * every / count + 0.05f, Ease.Linear);
            hand?.Go(time, shape.Points[i]);
        }
    }

    // Colours a shape in with parallel strokes. The paper shows through between them.
    private static void Fill(Shape shape, int number, float depth, double start, double end, Hand? hand)
    {
        var (sin, cos) = MathF.SinCos(Slope * Maths.Radians);
        Vector2[] turned = [.. shape.Points.Select(point => new Vector2(point.X * cos + point.Y * sin, point.Y * cos - point.X * sin))];
        var (low, high) = (turned.Min(static point => point.Y), turned.Max(static point => point.Y));
        var count = Math.Max((int)MathF.Round((high - low) / Band), 1);
        for (var i = 0; i < count; i++)
        {
            const int samples = 4;
            const float gap = 0.05f;
            var rows = new List<float[]>();
            var heights = new List<float>();
            for (var n = 0; n <= samples; n++)
            {
                var share = i + gap * (1 + Any(i, number)) + (1 - 2.5f * gap) * n / samples;
                var y = float.Lerp(low, high, Math.Clamp(share / count, 0.004f, 0.996f));
                heights.Add(y);
                rows.Add(Cross(turned, y));
            }

            var time = double.Lerp(start, end, (double)i / count);
            for (var span = 0; span + 1 < rows.Min(static row => row.Length); span += 2)
            {
                var left = rows.Select((row, n) => new Vector2(row[span], heights[n]));
                var right = rows.Select((row, n) => new Vector2(row[span + 1], heights[n])).Reverse();
                Vector2[] band = [.. right.Concat(left).Select(point => new Vector2(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos))];
                Put(shape, band, depth, time, shape.Paint, 0.2f);
                if (span == 0 && i % 2 == 0) hand?.Go(time, band[i % 4 == 0 ? 0 : ^1]);
            }
        }
    }

    private static void Put(Shape shape, Vector2[] points, float depth, double time, Material paint, float seconds)
    {
        var first = points[^1];
        shape.Part.Part.Solid("Sheet " + Ink.Shape(points.Select(point => point - first)), new(first - shape.Part.Pivot, depth), Vector3.One, paint, new(-90, 0, 0))
            .Grows(time, seconds, Ease.OutQuad);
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

    private sealed record Shape(Limb Part, Material Paint, Vector2[] Points, bool HasLine)
    {
        public float Length { get; } = Points.Index().Sum(point => Vector2.Distance(point.Item, Points[(point.Index + 1) % Points.Length]));
        public float Height { get; } = Points.Max(static point => point.Y) - Points.Min(static point => point.Y) + 0.3f;
    }

    // Leads the pencil from one position to the next.
    private sealed class Hand(SceneObject whole, Vector2 start, float depth)
    {
        private readonly List<(double Time, Vector2 Place)> places = [];

        public void Go(double time, Vector2 place) => places.Add((time, place));

        public void Hold(SceneObject pencil, double from, double done)
        {
            const double least = 0.16;
            var part = whole.Part("Hand", new(start, depth)).Comes(from - 0.4, new(12, 12, 0), 0.4f, Ease.OutCubic).Part("Goes", default).Leaves(done, new(16, 22, 0), 0.7f);
            var (time, place) = (from, start);
            foreach (var next in places.OrderBy(static next => next.Time))
            {
                if (next.Time - time < least) continue;
                part = part.Part("Moves", default).Floats(time, (float)(next.Time - time), 1, new(next.Place - place, 0), Ease.Linear);
                (time, place) = next;
            }

            part.Take(pencil);
        }
    }
}
