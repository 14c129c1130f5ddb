using System.Numerics;
using System.Text;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Flat pages that fill the screen behind the path, and flat shapes on them. <see cref="Outlines"/> returns outlines for the shapes. The unit of a page is a
/// twentieth of the screen's height, and its origin is the middle of the screen. An upright phone shows 5.6 units to each side, a wide window 17.8.
/// <code>
/// var page = course.AddPage(course.Phrase(2), course.Phrase(3), paints.Page);
/// page.Part("Balloon", new(0, 5, 0)).Steps(new(0, 1, 0), course.Bar(6), course.Bar(7)).Draw(0, paints.Accent, Outlines.Oval(0, 0, 4, 5));
/// </code>
/// </summary>
internal static class Pages
{
    /// <summary>The factors that mirror a coordinate: -1 for the left side and 1 for the right one.</summary>
    public static IReadOnlyList<int> Sides { get; } = [-1, 1];

    /// <summary>Duration of the change from one page to the next, in seconds.</summary>
    public const float Cut = 0.03f;

    /// <summary>Usual distance of a page from the camera, in world units. The path is visible up to this distance.</summary>
    public const float Distance = 84;

    // Distance between two layers of a drawing, in units of the page.
    private const float Layer = 0.05f;

    // Half the vertical angle of view in degrees.
    private const float HalfView = 30;

    /// <summary>The part by which a shape must be smaller for each unit that it is nearer, so that it looks the same.</summary>
    public static readonly float Shrink = MathF.Tan(HalfView * Maths.Radians) / 10;

    // Duration of a step in seconds.
    private const float StepTime = 0.28f;

    /// <summary>Lays a thin path whose legs grow from their starts. Ways to diamonds appear `lead` seconds before the line reaches them.</summary>
    public static void LayGrowingPath(this CourseBuilder course, float width, double lead)
    {
        course.Depth = 0.5f;
        course.Floor(0, width, thickness: course.Depth, motion: static (leg, comes, _) => leg.Extends(comes));
        (course.SideMotion, course.GemLead) = ((leg, comes, _) => leg.Extends(comes - lead), lead);
    }

    /// <summary>
    /// Returns the time at which a page appears whose first beat sounds at `beat`. The change is complete at this beat. The first page of a song is there from
    /// the start.
    /// </summary>
    public static double Appears(double beat) => beat <= 0 ? 0 : beat - Cut - 0.01;

    /// <summary>Returns the time at which the page of a phrase disappears. The page of the last phrase stays.</summary>
    public static double PageEnd(this CourseBuilder course, int phrase) =>
        phrase < course.Song.Phrases.Length ? Appears(course.Phrase(phrase + 1)) : course.Song.End + 60;

    /// <summary>Adds an empty page. It lies above the screen before the time `from` and after the time `to`.</summary>
    /// <param name="distance">The distance from the camera, in world units. The next corner must be nearer.</param>
    public static SceneObject AddPage(this CourseBuilder course, double from, double to, Material paint, float distance = Distance)
    {
        var page = course.AddScreen(from, to, default, distance, Cut, 60);
        // The page hides the diamonds and the finish far ahead.
        page.Draw(-1, paint, "-60,-24 60,-24 60,24 -60,24");
        return page;
    }

    /// <summary>
    /// Adds pages with their colours. A page is visible from its first beat, which sounds at `Time`, to the first beat of the next page. The last page stays.
    /// </summary>
    public static void AddPages(this CourseBuilder course, Material paper, params IReadOnlyList<(double Time, ColorSet Look, Action<SceneObject> Draw)> pages)
    {
        foreach (var (i, (time, look, draw)) in pages.Index())
        {
            var (from, to) = (Appears(time), i + 1 < pages.Count ? Appears(pages[i + 1].Time) : course.Song.End + 60);
            course.Wear(look, from, Cut);
            var page = course.AddPage(from, to, paper);
            draw(page);
            page.Within(from, to);
        }
    }

    /// <summary>Adds a page without paper, which changes at once. Its shapes lie on the colour of the air.</summary>
    /// <param name="corner">The origin of the page on the screen: X and Y from -1 to 1, to the right and upwards.</param>
    public static SceneObject AddClearPage(this CourseBuilder course, double from, double to, Vector2 corner, float distance) =>
        course.AddScreen(from, to, corner, distance, 0.001f, 1000);

    // Adds a part that moves with the screen. It comes from `above` at the time `from` and returns there at the time `to`, both within `seconds`. Hidden
    // objects would not prepare their animations.
    private static SceneObject AddScreen(this CourseBuilder course, double from, double to, Vector2 corner, float distance, float seconds, float above)
    {
        var page = new SceneObject("Page", course.Root);
        page.Add<Foreground>(screen => screen.Corner = new(corner, distance));
        page.Transform.LocalScale = new(distance * MathF.Tan(HalfView * Maths.Radians) / 10);
        var away = new Vector3(0, above, 0);
        return page.Part("Goes", default).Floats(to, seconds, 1, away, Ease.Linear).Part("Comes", default).Rises(from, away, seconds, Ease.Linear);
    }

    /// <summary>Adds a flat shape. Shapes with a higher `layer` cover those with a lower one.</summary>
    public static void Draw(this SceneObject part, int layer, Material paint, string outline) =>
        part.Solid("Sheet " + outline, new(0, 0, -Layer * layer), Vector3.One, paint, new(-90, 0, 0));

    /// <summary>Adds many small flat shapes of one paint as a few objects. They may overlap.</summary>
    public static void DrawAll(this SceneObject part, int layer, Material paint, IEnumerable<string> outlines)
    {
        // Scene files refuse longer texts.
        const int longest = 5900;
        var text = new StringBuilder("Sheets ");
        foreach (var outline in outlines)
        {
            if (text.Length + outline.Length > longest) Flush();
            text.Append(outline).Append('|');
        }

        Flush();

        void Flush()
        {
            if (text.Length == "Sheets ".Length) return;
            part.Solid(text.ToString(0, text.Length - 1), new(0, 0, -Layer * layer), Vector3.One, paint, new(-90, 0, 0));
            text.Length = "Sheets ".Length;
        }
    }

    /// <summary>Adds a flat shape without the corners that hardly bend its outline. Pages with many curved shapes are drawn faster this way.</summary>
    public static void DrawCurved(this SceneObject part, int layer, Material paint, string outline) => part.Draw(layer, paint, Outlines.Thin(outline));

    /// <summary>Adds a flat shape at the position `place`. It is `size` times as large, and rotated by `turn` degrees counterclockwise.</summary>
    public static void DrawAt(this SceneObject part, int layer, Material paint, string outline, Vector2 place, float size, float turn) =>
        part.Solid("Sheet " + outline, new(place, -Layer * layer), new(size, 1, size), paint).Transform.LocalRotation =
            Maths.FromEuler(new(0, 0, turn)) * Maths.FromEuler(new(-90, 0, 0));

    /// <summary>Adds a flat shape with straight edges.</summary>
    public static void Draw(this SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector2> corners) =>
        part.Draw(layer, paint, Ink.Shape([.. corners]));

    /// <summary>Draws a limb with round ends. The z value of a joint is the width there.</summary>
    public static void AddLimb(this SceneObject part, int layer, Material paint, params Vector3[] joints)
    {
        part.DrawCurved(layer, paint, Ink.Stroke(Outlines.Curve(joints)));
        foreach (var end in new[] { joints[0], joints[^1] }) part.Draw(layer, paint, Outlines.Oval(end.X, end.Y, end.Z, end.Z));
    }

    /// <summary>Adds a part whose shapes have another size. With a negative `size`, they are also mirrored.</summary>
    /// <param name="turn">Rotation in degrees, counterclockwise.</param>
    public static SceneObject Sized(this SceneObject part, float size, Vector3 place = default, float turn = 0)
    {
        var sized = part.Part("Size", place, new(0, 0, turn));
        sized.Transform.LocalScale = new(size, MathF.Abs(size), 1);
        return sized;
    }

    /// <summary>Returns a child of the part that is only visible between two times.</summary>
    public static SceneObject Shown(this SceneObject part, double from, double to = double.MaxValue)
    {
        const float atOnce = 0.01f;
        if (to < double.MaxValue) part = part.Part("Leaves", default).Leaves(to, default, atOnce);
        return part.Part("Shown", default).Comes(from, default, atOnce);
    }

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
}
