using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Flat pictures that stay in place on the screen, behind the path. Lengths are in tenths of half the screen's height, so the upper edge of the screen
/// is 10 above its middle. An upright phone shows 5.6 to each side, a wide window 17.8.
/// </summary>
internal static class CrystalPage
{
    // Distance of the pictures from the camera, in world units. The path is visible up to this distance.
    private const float Distance = 90;

    // Duration of a hard cut in seconds.
    public const float Cut = 0.03f;

    // Distance between two layers of a picture.
    private const float Layer = 0.05f;

    // Half the vertical angle of view in degrees.
    private const float HalfView = 30;

    /// <summary>Adds a page without a drawing, which fills the screen between two times. Before and after, the page lies above the screen.</summary>
    /// <param name="corner">The point of the screen from which the drawing is measured: X and Y from -1 to 1, to the right and upwards.</param>
    public static SceneObject Turn(CourseBuilder course, double from, double to, Material paint, Vector2 corner = default)
    {
        var page = new SceneObject("Page", course.Root);
        page.Add<Foreground>(screen => screen.Corner = new(corner, Distance));
        page.Transform.LocalScale = new(Distance * MathF.Tan(HalfView * Maths.Radians) / 10);
        var away = new Vector3(0, 60, 0);
        var sheet = page.Part("Goes", default).Floats(to, Cut, 1, away, Ease.Linear).Part("Comes", default).Rises(from, away, Cut, Ease.Linear);
        // The page hides the diamonds and the finish far ahead.
        sheet.Draw(-1, paint, "-60,-24 60,-24 60,24 -60,24");
        return sheet;
    }

    /// <summary>Adds a flat shape. Shapes with a higher `layer` cover those with a lower one.</summary>
    public static SceneObject Draw(this SceneObject part, int layer, Material paint, string outline) =>
        part.Board(outline, new(0, 0, -Layer * layer), 1, 1, 0.01f, paint);

    /// <summary>Moves the part by the same offset at each of some times.</summary>
    public static SceneObject Steps(this SceneObject part, Vector3 by, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Step", default).Floats(time, 0.28f, 1, by, Ease.OutCubic);
        return part;
    }

    /// <summary>Scales the part by the same factors at each of some times.</summary>
    public static SceneObject Scales(this SceneObject part, Vector3 by, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Scale", default).Swells(time, 0.28f, 1, by, Ease.OutCubic);
        return part;
    }

    /// <summary>Returns a smooth curve with short steps, for shapes as large as the screen.</summary>
    public static Vector3[] Curve(params ReadOnlySpan<Vector3> points) => Ink.Round(Ink.Round(points));

    /// <summary>Returns the outline whose right half is `half`, from the bottom to the top. The left half is its mirror image.</summary>
    public static string Twofold(params Vector3[] half) =>
        Ink.Shape([.. half, .. half.Reverse().Where(static corner => corner.X > 0).Select(static corner => corner with { X = -corner.X })]);

    /// <summary>Returns the outline of a smooth closed shape. With `side` -1 the shape is mirrored.</summary>
    public static string Blob(float side, params ReadOnlySpan<(float X, float Y)> corners)
    {
        // The curve runs around twice, and the middle part is the closed shape.
        var points = new List<Vector3>();
        for (var i = -2; i < corners.Length + 3; i++)
        {
            var (x, y) = corners[(i + corners.Length) % corners.Length];
            points.Add(new(side * x, y, 0));
        }

        const int steps = 5;
        return Ink.Shape(Ink.Round([.. points]).AsSpan(2 * steps, corners.Length * steps));
    }

    public static string Oval(float x, float y, float width, float height)
    {
        const int corners = 64;
        return Ink.Shape(Enumerable.Range(0, corners).Select(i => MathF.Tau * i / corners)
            .Select(angle => new Vector2(x + width / 2 * MathF.Cos(angle), y + height / 2 * MathF.Sin(angle))));
    }

    /// <summary>Returns the outline of an upright pupil with a tip at each end.</summary>
    public static string Slit(float width, float height)
    {
        const int steps = 24;
        return Ink.Shape(Enumerable.Range(0, 2 * steps).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / steps);
            return new Vector2(width / 2 * sin * MathF.Abs(sin), height / 2 * cos);
        }));
    }
}
