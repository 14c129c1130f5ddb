using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Flat pages that fill the screen behind the path, and outlines for drawings on them. The unit is a twentieth of the screen's height, and the origin is
/// the middle of the screen. An upright phone shows 5.6 units to each side, a wide window 17.8.
/// </summary>
internal static class CrystalPage
{
    /// <summary>Duration of the change from one page to the next, in seconds.</summary>
    public const float Cut = 0.03f;

    /// <summary>Usual distance of a page from the camera, in world units. The path is visible up to this distance.</summary>
    public const float Distance = 84;

    // Distance between two layers of a drawing, in units of the page.
    private const float Layer = 0.05f;

    // Half the vertical angle of view in degrees.
    private const float HalfView = 30;

    // Duration of a step in seconds.
    private const float StepTime = 0.28f;

    /// <summary>Adds an empty page. It lies above the screen before the time `from` and after the time `to`.</summary>
    /// <param name="corner">The origin of the page on the screen: X and Y from -1 to 1, to the right and upwards.</param>
    /// <param name="distance">The distance from the camera, in world units. The next corner must be nearer.</param>
    public static SceneObject Add(CourseBuilder course, double from, double to, Material paint, Vector2 corner = default, float distance = Distance)
    {
        var page = new SceneObject("Page", course.Root);
        page.Add<Foreground>(screen => screen.Corner = new(corner, distance));
        page.Transform.LocalScale = new(distance * MathF.Tan(HalfView * Maths.Radians) / 10);
        var away = new Vector3(0, 60, 0);
        var sheet = page.Part("Goes", default).Floats(to, Cut, 1, away, Ease.Linear).Part("Comes", default).Rises(from, away, Cut, Ease.Linear);
        // The page hides the diamonds and the finish far ahead.
        sheet.Draw(-1, paint, "-60,-24 60,-24 60,24 -60,24");
        return sheet;
    }

    /// <summary>Adds a flat shape. Shapes with a higher `layer` cover those with a lower one.</summary>
    public static void Draw(this SceneObject part, int layer, Material paint, string outline) =>
        part.Solid("Sheet " + outline, new(0, 0, -Layer * layer), Vector3.One, paint, new(-90, 0, 0));

    /// <summary>Moves the part by the same offset at each of some times.</summary>
    public static SceneObject Steps(this SceneObject part, Vector3 by, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Step", default).Floats(time, StepTime, 1, by, Ease.OutCubic);
        return part;
    }

    /// <summary>Scales the part by the same factors at each of some times.</summary>
    public static SceneObject Scales(this SceneObject part, Vector3 by, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Scale", default).Swells(time, StepTime, 1, by, Ease.OutCubic);
        return part;
    }

    /// <summary>Returns a smooth curve through some points. Its steps are short enough for shapes as large as the screen.</summary>
    public static Vector3[] Curve(params ReadOnlySpan<Vector3> points) => Ink.Round(Ink.Round(points));

    /// <summary>Returns the corners of a symmetrical shape. `half` is its right half, from the bottom to the top.</summary>
    public static Vector3[] Twofold(params Vector3[] half) =>
        [.. half, .. half.Reverse().Where(static corner => corner.X > 0).Select(static corner => corner with { X = -corner.X })];

    /// <summary>Returns the outline of a smooth closed shape. If `side` is -1, the shape is mirrored.</summary>
    public static string Blob(float side, params ReadOnlySpan<(float X, float Y)> corners)
    {
        // `Curve` returns this number of points for each corner.
        const int steps = 25;
        // The curve begins and ends with some additional corners, so that it is smooth where the shape closes.
        const int more = 2;
        var points = new Vector3[corners.Length + 2 * more + 1];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = corners[(i - more + corners.Length) % corners.Length];
            points[i] = new(side * x, y, 0);
        }

        return Ink.Shape(Curve(points).AsSpan(more * steps, corners.Length * steps));
    }

    public static string Oval(float x, float y, float width, float height)
    {
        const int corners = 64;
        return Ink.Shape(Enumerable.Range(0, corners).Select(i => MathF.Tau * i / corners)
            .Select(angle => new Vector2(x + width / 2 * MathF.Cos(angle), y + height / 2 * MathF.Sin(angle))));
    }

    /// <summary>Returns the outline of a narrow upright shape with a tip at each end, such as the pupil of a cat.</summary>
    public static string Lens(float width, float height)
    {
        const int half = 24;
        return Ink.Shape(Enumerable.Range(0, 2 * half).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / half);
            return new Vector2(width / 2 * sin * MathF.Abs(sin), height / 2 * cos);
        }));
    }
}
