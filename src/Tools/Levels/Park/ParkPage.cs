using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Flat pictures behind the course that keep their position on the screen. Their coordinates are page units: the screen is 20 units high and, in an
/// upright window, about 11 units wide.
/// </summary>
internal static class ParkPage
{
    // Usual distance of the pictures from the camera in world units. The visible part of the path is nearer.
    private const float Distance = 90;

    // The thickness of each shape, and the distance between shapes that overlap, in page units.
    private const float Sheet = 0.002f, Layer = 0.02f;

    /// <summary>Adds an empty picture that is visible between two times. A picture that begins at 0 is also visible before the start.</summary>
    /// <param name="right">Horizontal position of the picture's origin on the screen, from -1 (left edge) to 1 (right edge).</param>
    /// <param name="up">Vertical position of the picture's origin on the screen, from -1 (lower edge) to 1 (upper edge).</param>
    /// <param name="distance">Distance from the camera in world units.</param>
    public static SceneObject Hang(this CourseBuilder course, string name, double from, double to, float right, float up, float distance = Distance) =>
        course.AddClearPage(from, to, new(right, up), distance).Part(name, default);

    /// <summary>Adds a part to a picture. Parts with a higher `layer` cover those with a lower one.</summary>
    public static SceneObject At(this SceneObject page, float x, float y, int layer = 0, float turn = 0) =>
        page.Part("Part", new(x, y, -Layer * layer), new(0, 0, turn));

    /// <summary>Adds a part whose shapes have another size.</summary>
    public static SceneObject Sized(this SceneObject page, float size, float x, float y, int layer = 0)
    {
        var part = page.At(x, y, layer);
        part.Transform.LocalScale = new(size, size, 1);
        return part;
    }

    public static SceneObject Disc(this SceneObject page, float x, float y, float radius, Material ink, int layer = 0, float height = 1)
    {
        page.Solid("Cylinder 64", new(x, y, -Layer * layer), new(2 * radius, Sheet, 2 * radius * height), ink, new(-90, 0, 0));
        return page;
    }

    /// <summary>Adds a shape with straight edges.</summary>
    public static SceneObject Flat(this SceneObject page, int layer, Material ink, params ReadOnlySpan<Vector2> corners) =>
        page.Fill(layer, ink, Ink.Shape([.. corners]));

    /// <summary>Adds a shape whose smooth edge goes through the given points.</summary>
    public static SceneObject Blob(this SceneObject page, int layer, Material ink, params ReadOnlySpan<Vector2> points)
    {
        var places = new List<Vector3>();
        foreach (var point in points) places.Add(new(point, 0));
        return page.Fill(layer, ink, Ink.Shape(Outlines.Curve([.. places, places[0]])));
    }

    /// <summary>Adds an ellipse.</summary>
    public static SceneObject Oval(this SceneObject page, int layer, Material ink, float x, float y, float width, float height) =>
        page.Fill(layer, ink, Outlines.Oval(x, y, width, height));

    /// <summary>Adds a smooth stroke. The z value of a point is the width of the stroke there.</summary>
    public static SceneObject Line(this SceneObject page, int layer, Material ink, params ReadOnlySpan<Vector3> spine) =>
        page.Fill(layer, ink, Ink.Stroke(Outlines.Curve(spine)));

    /// <summary>Adds the red ball with its highlight. Returns the part in whose middle the ball lies.</summary>
    public static SceneObject Ball(this SceneObject page, float x, float y, float radius, ParkPaints paints, int layer = 0)
    {
        const int points = 7;
        var ball = page.At(x, y, layer).Disc(0, 0, radius, paints.Red);
        Vector3[] glint = [.. Enumerable.Range(0, points).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((105 + 10 * i) * Maths.Radians);
            return new Vector3(cos, sin, 0.16f * MathF.Sin(MathF.PI * (i + 0.3f) / (points - 0.4f))) * new Vector3(0.74f * radius, 0.74f * radius, radius);
        })];
        return ball.Line(1, paints.White, glint);
    }

    private static SceneObject Fill(this SceneObject page, int layer, Material ink, string outline)
    {
        page.Board(outline, new(0, 0, -Layer * layer), 1, 1, Sheet, ink);
        return page;
    }
}
