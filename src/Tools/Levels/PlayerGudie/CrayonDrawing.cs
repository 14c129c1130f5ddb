using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A drawing on a page. A pencil draws its outlines, and then a crayon colours it in. Add all shapes, from back to front, and then call <see cref="Draw"/>.
/// </summary>
/// <param name="size">The size at which the page shows the drawing. Lines and strokes have the same width at each size.</param>
internal sealed class CrayonDrawing(PlayerGudiePaints paints, float size = 1)
{
    // Distance between two shapes. The paper, the colour and the outline of a shape share it.
    private const float Layer = 0.027f;

    // Width of the outlines, of the strokes that fill a shape, and of those that shade it.
    private readonly float line = 0.27f / size, band = 1.05f / size, crayon = 0.36f / size;

    private readonly List<Shape> shapes = [];
    private readonly SceneObject whole = new("Crayon drawing");

    /// <summary>Adds a part that can turn around a pivot. All positions are relative to the drawing.</summary>
    public Limb Joint(float x, float y, Limb? parent = null)
    {
        var (piece, from) = parent is null ? (whole, default) : (parent.Part, parent.Pivot);
        return new(piece.Part("Joint", new(x - from.X, y - from.Y, 0)), new(x, y));
    }

    /// <summary>Adds a smooth closed shape.</summary>
    public void Blob(Limb part, Material paint, params ReadOnlySpan<(float X, float Y)> corners) => Add(part, paint, Smooth(corners));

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

    /// <summary>Returns the complete drawing. It needs far fewer objects than a drawing that the player sees appear.</summary>
    public SceneObject Draw()
    {
        for (var number = 0; number < shapes.Count; number++)
        {
            var (shape, depth) = (shapes[number], -Layer * number);
            if (!shape.HasLine)
            {
                // Dots and lines that follow each other become one object.
                var alike = shapes.Skip(number).TakeWhile(next => (next.HasLine, next.Part, next.Paint) == (false, shape.Part, shape.Paint)).ToArray();
                Put(depth, shape.Paint, alike.Select(static next => next.Outline));
                number += alike.Length - 1;
                continue;
            }

            Put(depth, shape.Paint, [shape.Outline]);
            Put(depth - 0.4f * Layer, paints.Shade(shape.Paint), Scribble(shape, number));
            var pivot = new Vector3(shape.Part.Pivot, 0);
            Put(depth - 0.75f * Layer, paints.Outline, Trace(shape, number).Select(piece => Ink.Stroke([.. piece.Select(point => point - pivot)])));

            void Put(float at, Material paint, IEnumerable<string> outlines) =>
                shape.Part.Part.Part("Sheets", new(0, 0, at)).DrawAll(0, paint, outlines.Select(Outlines.Thin));
        }

        return whole;
    }

    /// <summary>Draws the outlines between the times `from` and `colours`, and colours the shapes in until the time `done`.</summary>
    public SceneObject Draw(double from, double colours, double done)
    {
        var total = shapes.Sum(static shape => shape.HasLine ? shape.Length : 0);
        var area = shapes.Sum(static shape => shape.HasLine ? shape.Height : 0);
        var (drawn, coloured) = (0f, 0f);
        // The largest shapes come first.
        foreach (var (number, shape) in shapes.Index().OrderByDescending(static shape => shape.Item.Length))
        {
            var depth = -Layer * number;
            if (!shape.HasLine)
            {
                Put(shape, depth, colours - 0.1, shape.Paint);
                continue;
            }

            var start = double.Lerp(from, colours, drawn / total);
            drawn += shape.Length;
            Outline(shape, number, depth - 0.75f * Layer, start, double.Lerp(from, colours, drawn / total));
            Put(shape, depth, start, paints.Paper);
            // A scribble appears in a few steps.
            const int strokes = 4;
            foreach (var (i, some) in Scribble(shape, number).Chunk(strokes).Index())
                shape.Part.Part.Part("Scribble", new(0, 0, depth - 0.6f * Layer)).Comes(done + 0.06 * i, default, 0.01f)
                    .DrawAll(0, paints.Shade(shape.Paint), some);
            if (shape.Paint == paints.Paper) continue;
            var first = double.Lerp(colours, done, coloured / area);
            coloured += shape.Height;
            Fill(shape, number, depth - 0.5f * Layer, first, double.Lerp(colours, done, coloured / area));
        }

        return whole;
    }

    // Returns the outline of a smooth closed shape.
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

    // Returns the outline of a bent shape along a spine.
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

    private void Add(Limb part, Material paint, Vector2[] points, bool hasLine = true) =>
        shapes.Add(new(part, paint, points, hasLine));

    private Vector3[][] Trace(Shape shape, int number)
    {
        const float longest = 5;
        return [.. Crayon.Trace(shape.Points, number, line, (int)MathF.Max(MathF.Ceiling(shape.Length * size / longest), 2))];
    }

    private IEnumerable<string> Scribble(Shape shape, int number) =>
        Crayon.Shade(shape.Points, number, crayon).Select(stroke => Ink.Shape(stroke.Select(point => point - shape.Part.Pivot)));

    private void Outline(Shape shape, int number, float depth, double start, double end)
    {
        var pieces = Trace(shape, number);
        foreach (var (i, piece) in pieces.Index())
        {
            var first = new Vector3(piece[0].X, piece[0].Y, 0);
            var place = first - new Vector3(shape.Part.Pivot, -depth);
            shape.Part.Part.Solid("Sheet " + Ink.Stroke([.. piece.Select(point => point - first)]), place, Vector3.One, paints.Outline, new(-90, 0, 0))
                .Grows(double.Lerp(start, end, (double)i / pieces.Length), (float)(end - start) / pieces.Length + 0.05f, Ease.Linear);
        }
    }

    private void Fill(Shape shape, int number, float depth, double start, double end)
    {
        var strokes = Crayon.Fill(shape.Points, number, band, 0.32f).ToArray();
        foreach (var (i, stroke) in strokes.Index())
            shape.Part.Part.Part("Stroke", new(stroke.Start - shape.Part.Pivot, depth), new(0, 0, stroke.Turn))
                .Flows(double.Lerp(start, end, (double)i / strokes.Length), (float)Math.Max((end - start) / strokes.Length, 0.2), isUpwards: true, Ease.OutQuad)
                .Solid("Sheet " + Ink.Shape(stroke.Corners), default, Vector3.One, shape.Paint, new(-90, 0, 0));
    }

    private static void Put(Shape shape, float depth, double time, Material paint)
    {
        var first = shape.Points[^1];
        var outline = Ink.Shape(shape.Points.Select(point => point - first));
        shape.Part.Part.Solid("Sheet " + outline, new(first - shape.Part.Pivot, depth), Vector3.One, paint, new(-90, 0, 0))
            .Grows(time, 0.12f, Ease.OutQuad);
    }

    /// <summary>A part of a drawing that can turn around its pivot.</summary>
    public sealed record Limb(SceneObject Part, Vector2 Pivot);

    // A shape without an outline has no scribble, either.
    private sealed record Shape(Limb Part, Material Paint, Vector2[] Points, bool HasLine)
    {
        public float Length { get; } = Points.Index().Sum(point => Vector2.Distance(point.Item, Points[(point.Index + 1) % Points.Length]));

        /// <summary>The outline relative to the pivot of the part.</summary>
        public string Outline => Ink.Shape(Points.Select(point => point - Part.Pivot));

        public float Height { get; } = Points.Max(static point => point.Y) - Points.Min(static point => point.Y) + 0.3f;
    }
}
