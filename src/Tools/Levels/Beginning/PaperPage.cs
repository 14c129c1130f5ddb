using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Sheets of paper that fill the screen behind the path, with flat shapes and folds on them. The unit is a twentieth of the screen's height. An upright
/// phone shows 5.6 units to each side of the middle, a wide window 17.8.
/// </summary>
internal static class PaperPage
{
    /// <summary>Duration of the change from one page to the next, in seconds.</summary>
    public const float Cut = 0.03f;

    // Distance of the pages from the camera, in world units. The path is visible up to this distance.
    private const float Distance = 90;

    // Distance between two layers of a page, in units of the page.
    private const float Layer = 0.05f;

    // Half the vertical angle of view in degrees.
    private const float HalfView = 30;

    // The overlap of a flap and the rest of its sheet, so that no gap is visible between them.
    private const float Seam = 0.06f;

    // Seconds in which a flap leaves its place, and in which it lies down on the other side of the crease.
    private const float Lifts = 0.1f, Lies = 0.22f;

    /// <summary>Adds an empty page. It lies above the screen before the time `from` and after the time `to`.</summary>
    /// <param name="corner">The origin of the page on the screen: X and Y from -1 to 1, to the right and upwards.</param>
    public static SceneObject Add(CourseBuilder course, double from, double to, Material paper, Vector2 corner)
    {
        var page = new SceneObject("Page", course.Root);
        page.Add<Foreground>(screen => screen.Corner = new(corner, Distance));
        page.Transform.LocalScale = new(Distance * MathF.Tan(HalfView * Maths.Radians) / 10);
        var away = new Vector3(0, 90, 0);
        var sheet = page.Part("Goes", default).Floats(to, Cut, 1, away, Ease.Linear).Part("Comes", default).Rises(from, away, Cut, Ease.Linear);
        // The paper hides the diamonds and the finish far ahead.
        sheet.Draw(-1, paper, new(-60, -24), new(60, -24), new(60, 24), new(-60, 24));
        return sheet;
    }

    /// <summary>Adds a flat shape. Shapes with a higher `layer` cover those with a lower one.</summary>
    public static void Draw(this SceneObject part, int layer, Material paper, params ReadOnlySpan<Vector2> corners)
    {
        var places = new Vector3[corners.Length];
        for (var i = 0; i < places.Length; i++) places[i] = new(corners[i], 0);
        part.Solid("Sheet " + Ink.Shape(places), new(0, 0, -Layer * layer), Vector3.One, paper, new(-90, 0, 0));
    }

    /// <summary>Adds a triangular flap that folds over the crease between two points. It reaches the other side at `time`.</summary>
    /// <param name="tip">The third corner of the flap before it folds.</param>
    /// <param name="front">The side that is visible before, or null if the flap is not visible before.</param>
    /// <param name="back">The side that is visible afterwards.</param>
    public static void Fold(this SceneObject sheet, double time, int layer, Vector2 from, Vector2 to, Vector2 tip, Material? front, Material back)
    {
        var (along, reach) = (Vector2.Normalize(to - from), tip - from);
        var (end, there) = (new Vector2(Vector2.Distance(from, to), 0), new Vector2(Vector2.Dot(reach, along), along.X * reach.Y - along.Y * reach.X));
        var crease = sheet.Part("Crease", new(from, 0), new(0, 0, MathF.Atan2(along.Y, along.X) * Maths.Degrees));
        var seam = Seam / MathF.Abs(there.Y);
        if (front is not null)
            crease.Part("Front", default).Shrinks(time - Lifts, new(1, 0.01f, 1), Lifts).Draw(layer, front, -seam * there, end + seam * (end - there), there);
        crease.Part("Back", default).Flows(time, Lies, isUpwards: true, Ease.OutBack).Draw(layer, back, default, end, there with { Y = -there.Y });
    }

    /// <summary>Scales the part by the same factor at each of some times.</summary>
    public static SceneObject Resizes(this SceneObject part, float by, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Scale", default).Swells(time, 0.3f, 1, new(by, by, 1), Ease.OutCubic);
        return part;
    }
}
