using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Pages about a thirsty king. An oasis stands on his crown, and he does not see it. It runs away, and he follows it until he falls into water. At the end of
/// many tunes, the lower half of the picture turns into water for three beats.
/// </summary>
internal sealed partial class DesertCourse
{
    // The share of a bar at which a mirage appears: the fifth of seven beats.
    private const double Fifth = 4.0 / 7;

    // Distance between two layers of a figure, in units of a page.
    private const float Layer = 0.04f;

    private static readonly int[] sides = [-1, 1];

    private readonly CourseBuilder course;
    private readonly DesertPaints paints = new();

    // Seconds of each of the king's steps: half a bar.
    private readonly float step;

    private readonly DesertKing king;

    private DesertCourse(CourseBuilder course)
    {
        (this.course, step) = (course, 3.5f * course.Beat);
        king = new(paints.Robe, paints.Gold, paints.Skin, Layer);
    }

    // The pages: the bar in which each one begins, its colours, what it shows, and whether its ground turns into water for the last three beats.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, bool IsMirage)> Scenes =>
    [
        (1, paints.Beard, WearTheOasis, true),
        (5, paints.Cape, WalkOnTheCape, true),
        (9, paints.Sand, PourSand, true),
        (13, paints.Evening, StretchTheShadow, true),
        (17, paints.Dusk, Creep, true),
        (21, paints.Night, Sleep, false),
        (24 + Fifth, paints.Dream, DrinkTheLake, false),
        (27 + Fifth, paints.Night, WakeUp, false),
        (29, paints.Noon, ChaseThePalm, false),
        (31, paints.Noon, RunBetweenTheLegs, false),
        (34, paints.Robes, DiveIntoTheSand, false),
        (35, paints.Thirst, PutOutTheTongue, false),
        (41, paints.Morning, RideAtSunrise, false),
        (44 + Fifth, paints.Bath, Float, false),
        (49, paints.Oasis, PourWater, false),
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
        foreach (var side in sides)
            foreach (var (x, height) in new[] { (4.4f, 11f), (8.4f, 14), (12.6f, 11), (16.4f, 15) })
                palms.Part("Palm", new(side * x, -6, 0)).Take(DesertPalm.Build(height, side, paints.Leaf));
    }

    // Returns a part of a page. Shapes with a higher `layer` cover those with a lower one.
    private static SceneObject Place(SceneObject page, float x, float y, int layer = 0) => page.Part("Place", new(x, y, -Layer * layer));

    // Adds a figure and its shadow on the ground. `build` builds the figure with the colours of a king and of his camel.
    private void TakeWithShadow(SceneObject part, Func<DesertKing, Material, SceneObject> build)
    {
        part.Take(build(king, paints.Camel));
        var shadow = part.Part("Shadow", default);
        shadow.Transform.LocalScale = new(1, -0.7f, 1);
        shadow.Take(build(new(paints.Dune, paints.Dune, paints.Dune, layer: 0), paints.Dune));
    }

    // Adds a row of dunes. They have a long slope towards the wind, and a short slope on the other side.
    private static void AddDunes(SceneObject page, float foot, float height, Material paint, int kind, int layer = 0)
    {
        const int count = 6, corners = 14;
        const float width = 40f / count;
        var crests = Enumerable.Range(0, count * corners + 1).Select(i =>
        {
            var part = (float)(i % corners) / corners;
            var share = part < 0.7f ? part / 0.7f : (1 - part) / 0.3f;
            return new Vector2(i * width / corners - 20 + 2 * Any(kind, 5), foot + height * (0.4f + Any(i / corners, kind)) * share * share * (3 - 2 * share));
        });
        page.Draw(layer, paint, [new(-20, -12), .. crests, new(22, -12)]);
    }

    // Adds lines of the same width, such as folds of cloth. Each one is a smooth curve "x,y x,y ...".
    private static void AddLines(SceneObject page, int layer, Material paint, float width, params ReadOnlySpan<string> curves)
    {
        foreach (var curve in curves)
            page.Draw(layer, paint, Ink.Stroke(Ink.Round([.. DesertKing.Read(curve).Select(place => place with { Z = width })])));
    }
}
