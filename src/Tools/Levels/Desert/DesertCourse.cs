using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages about a thirsty king and an oasis on legs. It is always near him, and he never gets a drop. He gives up and weeps. The oasis drinks his tear, and
/// pours its water over him.
/// </summary>
internal sealed partial class DesertCourse
{
    // The share of a bar at which the song's key changes: the fifth of seven beats.
    private const double Fifth = 4.0 / 7;

    // Seconds in which large shapes move.
    private const float Quick = 0.22f;

    // Distance between two layers of a figure, in units of a page.
    private const float Layer = 0.04f;

    private readonly CourseBuilder course;
    private readonly DesertPaints paints = new();
    private readonly DesertKing king;
    private readonly DesertFace face;
    private readonly CombedHair beard;
    private readonly DesertPalm palm;

    private DesertCourse(CourseBuilder course)
    {
        this.course = course;
        king = new(paints.Ink, paints.Beard, paints.Furrow, paints.Gold, paints.Skin, paints.Tongue, Layer);
        face = new(paints);
        beard = new(paints.Beard, paints.Furrow);
        palm = new(paints.Leaf, paints.Lake, course.Beat);
    }

    // The pages: the bar in which each one begins, its colours, and what it shows.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw)> Scenes =>
    [
        (1, paints.Dawn, WaitForTheDrop),
        (4, paints.Morning, PassTheEyes),
        (9, paints.Noon, SearchTheHorizon),
        (13, paints.Afternoon, RideOnTheBeard),
        (17, paints.Dusk, StandBehindHim),
        (21, paints.Midnight, SleepInTheDesert),
        (25, paints.Daybreak, LeapAtTheOasis),
        (27, paints.Sunrise, BiteTheSand),
        (29, paints.Noon, KnotTheTongue),
        (35, paints.Sunset, Weep),
        (41, paints.Evening, DrinkTheTear),
        (44 + Fifth, paints.AfterTheRain, EmbraceThePalm),
        (49, paints.Shower, TakeAShower),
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
        }

        course.Wear(paints.End, course.Song.End, 0.1f);
    }

    // Returns a part of a page. Shapes with a higher `layer` cover those with a lower one.
    private static SceneObject Place(SceneObject page, float x, float y, int layer = 0, float turn = 0) =>
        page.Part("Place", new(x, y, -Layer * layer), new(0, 0, turn));

    // Adds the sand below the horizon `y`.
    private void AddSand(SceneObject page, float y) => page.Draw(1, paints.Ground, Outlines.Box(-20, 20, -12, y));

    // Adds the beard of the king who looks to the right. It lies behind him up to the left edge of the page. `rise` moves it upwards, and `aside` to the right.
    private void AddCoat(SceneObject page, float rise = 0, float aside = 0) => beard.Draw(Place(page, aside, rise), 4, 4,
        "-5.6,2.4 -9,0.8 -14,0 -20,-2 -32,-9", "-2.6,0.8 -3.2,-2.4 -5.6,-6 -10,-12 -18,-22");

    // Adds the beard of the king who looks at the player. It is as large as a mountain, whose right slope is `slope`. It is plain below the path.
    private void AddMountain(SceneObject page, int layer, string slope)
    {
        page.Draw(layer, paints.Beard, "-1,0.9 1,0.9 4,-3 20,-3 20,-12 -20,-12 -20,-3 -4,-3");
        foreach (var side in Pages.Sides) beard.Draw(page.Sized(side), layer, 4, "0.6,0 3,-3 6,-6 11,-12", slope + " 32,-4");
    }

    // Adds the king's tongue along a curve "x,y,width ...". Its broad tip lies below the end of the path that is farthest away.
    private void AddTongue(SceneObject page, int layer, string curve)
    {
        var spine = Outlines.Curve([.. Tuft.Read(curve)]);
        page.DrawCurved(layer, paints.Tongue, Ink.Stroke([.. spine.Select((place, i) => place with { Z = place.Z * Breadth((float)i / (spine.Length - 1)) })]));
        page.DrawCurved(layer + 1, paints.Groove, Ink.Stroke([.. spine[..^(spine.Length / 6)].Select(static place => place with { Z = 0.12f })]));
    }

    // Returns the factor by which the tongue is broader at the share `along` of its length. Its tip is round.
    private static float Breadth(float along)
    {
        const float tip = 0.16f;
        var end = Math.Max(0, (along - 1 + tip) / tip);
        return (1 + 1.1f * along * along) * MathF.Sqrt(1 - end * end);
    }

    private static string Stroke(string curve) => Outlines.Thin(Ink.Stroke(Outlines.Curve([.. Tuft.Read(curve)])));
}
