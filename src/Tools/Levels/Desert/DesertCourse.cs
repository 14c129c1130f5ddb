using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Pages about a thirsty king who hunts an oasis on legs. The path is his beard, and the line turns it white. At the end, the oasis comes to him and gives him
/// a shower. At the end of many tunes, the sand turns into water for three beats.
/// </summary>
internal sealed partial class DesertCourse
{
    // The share of a bar at which a mirage appears: the fifth of seven beats.
    private const double Fifth = 4.0 / 7;

    // Distance between two layers of a figure, in units of a page.
    private const float Layer = 0.04f;

    private static readonly string tear = DesertKing.Curves("0,0.9 0.36,0 0,-0.4 -0.36,0 0,0.9");

    // The two sides of a dune, which is ten units high and twenty units wide.
    private static readonly string lightSide = DesertKing.Curves("-10,0 -5,3 -1,8 1,10 | 3.5,6 6,2.5 10,0");
    private static readonly string shadySide = DesertKing.Curves("1,10 3.5,6 6,2.5 10,0 | 1,0 3,2 0.5,5 1.5,7.5 1,10");

    private readonly CourseBuilder course;
    private readonly DesertPaints paints = new();

    // Seconds of each of the king's steps: half a bar.
    private readonly float step;

    private readonly DesertKing king;

    private DesertCourse(CourseBuilder course)
    {
        (this.course, step) = (course, 3.5f * course.Beat);
        king = new(paints.Ink, paints.Beard, paints.Strand, paints.Gold, paints.Skin, Layer);
    }

    // The pages: the bar in which each one begins, its colours, what it shows, and whether its ground turns into water for the last three beats.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, bool IsMirage)> Scenes =>
    [
        (1, paints.Start, WearTheOasis, true),
        (5, paints.Walk, WalkBeforeThePalm, true),
        (9, paints.Hide, HideInTheBeard, true),
        (13, paints.Slide, SlideOnTheBeard, true),
        (17, paints.Lasso, ThrowTheBeard, true),
        (21, paints.Night, Sleep, false),
        (24 + Fifth, paints.Dream, DrinkTheLake, false),
        (27 + Fifth, paints.Dawn, WakeUp, false),
        (29, paints.Noon, ChaseThePalm, false),
        (31, paints.Noon, RunBetweenTheLegs, false),
        (34, paints.Storm, RollDownTheDune, false),
        (35, paints.Buried, SinkIntoTheSand, false),
        (41, paints.Morning, PullTheBeard, false),
        (44 + Fifth, paints.Tears, WaterThePalm, false),
        (49, paints.Bath, TakeAShower, false),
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
            if (scene.IsMirage) ShowMirage(page, course.Bar(scenes[i + 1].Bar) - 3 * course.Beat);
        }

        course.Wear(paints.End, course.Song.End, 0.1f);
    }

    // The ground of a page turns into water at `time`, and palms appear on both sides.
    private void ShowMirage(SceneObject page, double time)
    {
        course.Wear(paints.Oasis, time, Pages.Cut);
        var palms = page.Part("Palms", new(0, 0, -0.02f)).Comes(time, default, 0.01f);
        foreach (var side in Pages.Sides)
            foreach (var (x, height) in new[] { (4.4f, 11f), (8.4f, 14), (12.6f, 11), (16.4f, 15) })
                palms.Part("Palm", new(side * x, -6, 0)).Take(DesertPalm.Build(height, side, paints.Leaf));
    }

    // Returns a part of a page. Shapes with a higher `layer` cover those with a lower one.
    private static SceneObject Place(SceneObject page, float x, float y, int layer = 0) => page.Part("Place", new(x, y, -Layer * layer));

    // Adds the sand below the horizon `y`, and dunes at the horizon.
    private void AddSand(SceneObject page, float y, int kind, bool hasNearDunes = true)
    {
        foreach (var (i, x) in new[] { -15.5f, -8.2f, -2.4f, 5.6f, 12.4f, 18.6f }.Index())
        {
            var dune = Place(page, x + 2 * Any(kind, i), y - 0.1f);
            dune.Transform.LocalScale = new(0.5f + 0.24f * Any(i, kind), 0.12f + 0.26f * Any(i + 3, kind), 1);
            dune.Draw(0, paints.Ridge, lightSide);
            dune.Draw(1, paints.Dune, shadySide);
        }

        page.Draw(2, paints.Ground, Outlines.Box(-20, 20, -12, y));
        if (hasNearDunes) AddNearDunes(page, y, kind);
        // Ripples in the sand.
        foreach (var (x, depth, length) in new[]
            { (-4.4f, 4.2f, 3f), (4.6f, 5.4f, 3.4f), (-4.2f, 7.4f, 2.6f), (10, 4, 5), (-10.5f, 5.8f, 5), (12, 7.6f, 6), (-15, 8, 5) })
        {
            var (half, height) = (length / 2, y - depth);
            page.Draw(6, paints.Dune, Ink.Stroke(Ink.Round(new(x - half, height, 0), new(x, height + 0.25f, 0.2f), new(x + half, height, 0))));
        }
    }

    // Adds a large and a small dune at the sides of a wide window.
    private void AddNearDunes(SceneObject page, float y, int kind)
    {
        var large = kind % 2 == 0 ? 1 : -1;
        foreach (var (x, width, height) in new[] { (15 * large, 9, 6 + 4 * Any(kind, 9)), (-(11 + 3 * Any(kind, 8)) * large, 4.6f, 2 + 1.6f * Any(kind, 7)) })
        {
            var dune = Place(page, x, y - 1.6f, 3);
            dune.Transform.LocalScale = new(width / 10, height / 10, 1);
            dune.Draw(0, paints.Ground, lightSide);
            dune.Draw(1, paints.Dune, shadySide);
        }
    }

    // Adds the end of the king's beard, which lies on the sand where the path begins. `curve` leads there from the king.
    private void AddTail(SceneObject page, int layer, string curve, float width = 1.5f)
    {
        AddLock(page, layer, curve, width);
        page.Draw(layer + 2, paints.Beard, DesertKing.Curves("-2.8,-2.8 -1.6,-2.4 0,-2.2 1.8,-2.35 3.4,-3.2 | 1.8,-3.2 0,-3.35 -1.6,-3.1 -2.8,-2.8"));
        AddLines(page, layer + 3, paints.Strand, 0.12f, "-1.9,-2.75 0,-2.55 2.2,-2.8", "-1.4,-3 0,-2.95 1.6,-3");
    }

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

    // Adds lines of the same width, such as folds of cloth. Each one is a smooth curve "x,y x,y ...".
    private static void AddLines(SceneObject page, int layer, Material paint, float width, params ReadOnlySpan<string> curves)
    {
        foreach (var curve in curves)
            page.Draw(layer, paint, Outlines.Thin(Ink.Stroke(Outlines.Curve([.. DesertKing.Read(curve).Select(place => place with { Z = width })]))));
    }
}
