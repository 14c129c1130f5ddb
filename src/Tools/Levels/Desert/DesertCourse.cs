using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages about a thirsty king who hunts an oasis on legs with his beard. The beard is as large as the land, and the path runs through it. At the end, the oasis
/// comes to him and gives him a shower, which turns the beard white. At the end of the first tunes, the beard turns into water for three beats.
/// </summary>
internal sealed partial class DesertCourse
{
    // The share of a bar at which a mirage appears: the fifth of seven beats.
    private const double Fifth = 4.0 / 7;

    // Seconds in which large shapes move.
    private const float Quick = 0.22f;

    // Distance between two layers of a figure, in units of a page.
    private const float Layer = 0.04f;

    private readonly CourseBuilder course;
    private readonly DesertPaints paints = new();
    private readonly DesertKing king;
    private readonly DesertPalm palm;

    private DesertCourse(CourseBuilder course)
    {
        this.course = course;
        king = new(paints.Ink, paints.Beard, paints.Strand, paints.Gold, paints.Skin, Layer);
        palm = new(paints.Leaf, paints.Lake, course.Beat);
    }

    // The pages: the bar in which each one begins, its colours, what it shows, and whether it ends with a mirage.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, bool IsMirage)> Scenes =>
    [
        (1, paints.RedBeard, WearTheOasis, true),
        (5, paints.RoseBeard, MakeWaves, true),
        (9, paints.RedBeard, AskThePalm, true),
        (13, paints.PaleBeard, SlideDownTheBeard, true),
        (17, paints.CreamSand, ThrowTheBeard, true),
        (21, paints.DarkBeard, SearchTheNight, false),
        (24 + Fifth, paints.Dream, DrinkTheLake, false),
        (27 + Fifth, paints.PaleBeard, OpenTheEye, false),
        (29, paints.Gorge, CrossTheBeard, false),
        (31, paints.RedSand, FleeFromTheOasis, false),
        (34, paints.PaleSand, RollDownTheDune, false),
        (35, paints.Pit, FallIntoTheTrap, false),
        (41, paints.RoseSand, BounceOnTheBeard, false),
        (44 + Fifth, paints.PaleSand, WaterThePalm, false),
        (49, paints.RoseBeard, TakeAShower, false),
    ];

    public static void Build(CourseBuilder course) => new DesertCourse(course).SetUp();

    private void SetUp()
    {
        course.Depth = 1;
        course.Recess = 0;
        course.CameraShift = new(0, 17, 0);
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.Floor(0, width: 3, thickness: 0.5f);
        course.Floor(course.Phrase(2), width: 2.8f);
        (course.Zoom, course.View) = (2, new(-36, 0, 0));
        var scenes = Scenes;
        foreach (var (i, scene) in scenes.Index())
        {
            var from = Pages.Appears(course.Bar(scene.Bar));
            var to = i + 1 < scenes.Count ? Pages.Appears(course.Bar(scenes[i + 1].Bar)) : course.Song.End + 60;
            course.Wear(scene.Look, from, Pages.Cut);
            var page = course.AddPage(from, to, paints.Sky);
            scene.Draw(page);
            page.Within(from, to);
            if (scene.IsMirage) course.Wear(paints.Mirage, course.Bar(scenes[i + 1].Bar) - 3 * course.Beat, Pages.Cut);
        }

        course.Wear(paints.End, course.Song.End, 0.1f);
    }

    // Returns a part of a page. Shapes with a higher `layer` cover those with a lower one.
    private static SceneObject Place(SceneObject page, float x, float y, int layer = 0, float turn = 0) =>
        page.Part("Place", new(x, y, -Layer * layer), new(0, 0, turn));

    // Adds the sand below the horizon `y`.
    private void AddSand(SceneObject page, float y) => page.Draw(1, paints.Ground, Outlines.Box(-20, 20, -12, y));

    // Adds the end of the king's beard, which lies on the sand where the path begins. `curve` leads there from the king.
    private void AddTail(SceneObject page, int layer, string curve, float width = 1.5f)
    {
        AddLock(page, layer, curve, width);
        AddTip(page, layer + 2);
    }

    // Adds the tip of the king's beard, at which the path begins.
    private void AddTip(SceneObject page, int layer) =>
        page.Draw(layer, paints.Beard, DesertKing.Curves("-2.8,-2.8 -1.6,-2.4 0,-2.2 1.8,-2.35 3.4,-3.2 | 1.8,-3.2 0,-3.35 -1.6,-3.1 -2.8,-2.8"));

    // Adds a lock of the king's beard along a curve. Its ends are round.
    private void AddLock(SceneObject page, int layer, string curve, float width)
    {
        AddLines(page, layer, paints.Beard, width, curve);
        Vector3[] places = [.. DesertKing.Read(curve)];
        foreach (var end in new[] { places[0], places[^1] }) page.Draw(layer, paints.Beard, Outlines.Oval(end.X, end.Y, width, width));
        // Two thin lines remain visible of the middle stroke.
        AddLines(page, layer + 1, paints.Strand, 0.5f * width, curve);
        AddLines(page, layer + 2, paints.Beard, 0.5f * width - 0.2f, curve);
    }

    // Adds hairs to a beard.
    private void AddHairs(SceneObject page, int layer, params ReadOnlySpan<string> curves) => AddLines(page, layer, paints.Strand, 0.18f, curves);

    // Adds lines of the same width. Each one is a smooth curve "x,y x,y ...".
    private static void AddLines(SceneObject page, int layer, Material paint, float width, params ReadOnlySpan<string> curves)
    {
        foreach (var curve in curves)
            page.Draw(layer, paint, Outlines.Thin(Ink.Stroke(Outlines.Curve([.. DesertKing.Read(curve).Select(place => place with { Z = width })]))));
    }
}
