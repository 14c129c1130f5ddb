using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A tin elephant blows into a tuba, and the path is its endless pipe. Each time, something stops the note. At last it arrives at the bell, which points at
/// his own ear, and blows him off the stage.
/// </summary>
internal sealed partial class ParkCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which side roads and diamonds appear before the line reaches them.
    private const double Lead = 3;

    // The distance of the pictures from the camera. Their objects reach far towards the camera.
    private const float Distance = 130;

    // Objects on the wall appear this many times smaller than the same objects in front.
    private const float OnWall = 1.78f;

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly ParkElephant hero;
    private readonly float beat;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        hero = new(paints, [.. course.Song.Played("tuba")], PlayedNote.At(course.Beats(0, course.Song.End + 20, 2)));
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    public static void Build(CourseBuilder course) => new ParkCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate, course.ShownStage, course.FinishLead) = (true, false, 0, 2);
        course.Ground = paints.Ground;
        LayPipe();
        AddMouthpiece();
        DressPictures();
        TurnTheView();
        foreach (var fork in forks) MarkRoads(fork);
        BlowIntoThePipe();
        PopTheRivets();
        CastShadows();
        SleepOnThePipe();
        StandOnThePipe();
        LookIntoTheBell();
        PullOutTheParasol();
        PlayTheLastNote();
    }

    private void DressPictures()
    {
        foreach (var (time, dark, light) in new[]
        {
            (0, "04181C", "0C4A48"), (course.Bar(5), "240818", "8E1830"), (course.Bar(9), "200A10", "B04018"), (course.Bar(13), "0A0C2C", "283484"),
            (course.Bar(17), "062428", "146460"), (course.Bar(21), "14060C", "A42C1C"), (course.Bar(25), "0A0C2C", "283484"),
            (course.Bar(29), "080A24", "202A64"),
        })
            course.Wear(paints.Picture(dark, light), Appears(time), 0.001f);
        // The elephant plays his last note alone in the dark, and then all lights go on.
        course.Wear(paints.Picture("06081C", "10143C"), Appears(course.Bar(35)), 0.001f);
        course.Wear(paints.Picture("A4501C", "F0B048"), course.Song.End, 0.1f);
    }

    private void TurnTheView()
    {
        (course.CameraShift, course.Zoom, course.View) = (new(0, 17, 0), 2.2f, new(-24, 0, 0));
        foreach (var (time, angles, distance) in new[]
        {
            (course.Bar(5), new Vector3(-22, 0, 0), 2.1f), (course.Bar(9), new(-24, 0, 0), 2), Before(forks[0]), (course.Bar(17), new(-20, 0, 0), 2),
            (course.Bar(21), new(-14, 0, 0), 2), Before(forks[1]), (course.Bar(29), new(-28, 0, 0), 2),
        })
            course.Turn(time - 0.2, angles, ViewTurn, distance);

        // Returns the view that shows all roads of a fork.
        (double, Vector3, float) Before(Fork fork) => (fork.Leave - 5 * beat, new(-12, course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2, 0), 2.5f);
    }

    // Adds a picture that is visible from the start of bar `from` to the start of bar `to`. The spotlight is an ellipse on its wall.
    private SceneObject Picture(int from, int to, Vector2 spot, Vector2 size, float distance = Distance)
    {
        const float behind = 14;
        var page = course.AddClearPage(Appears(course.Bar(from)), to > 36 ? course.Song.End + 60 : Appears(course.Bar(to)), default, distance);
        page.Part("Paper", new(0, 0, behind)).Draw(0, paints.Page, Outlines.Box(-70, 70, -40, 40));
        var light = page.Part("Spotlight", new(OnWall * spot, behind - 0.2f));
        light.Draw(0, paints.Dim, Outlines.Oval(0, 0, 1.1f * OnWall * size.X, 1.1f * OnWall * size.Y));
        light.Draw(2, paints.Pool, Outlines.Oval(0, 0, OnWall * size.X, OnWall * size.Y));
        return page;
    }

    // Adds a figure and its shadow on the wall. The shadow appears `size` times as large, and `aside` from the figure.
    private void Stage(SceneObject page, Vector2 aside, float size, Action<SceneObject> build)
    {
        build(page);
        AddShadow(page, aside, size, build);
    }

    // Adds only the shadow of a figure.
    private void AddShadow(SceneObject page, Vector2 aside, float size, Action<SceneObject> build)
    {
        var shadow = page.Part("Shadow", new(OnWall * aside, 13));
        shadow.Transform.LocalScale = new(OnWall * size, OnWall * size, 0.004f);
        build(shadow);
        // The outline of a shadow needs no small details.
        foreach (var part in shadow.FindAll<Transform>(includeInactive: true).Select(static place => place.SceneObject).ToArray())
            if (part.Name is "Seam" or "Braids" or "Eye") part.DestroyNow();
        shadow.Flatten();
        foreach (var surface in shadow.FindAll<MeshRenderer>(includeInactive: true)) surface.SharedMaterial = paints.Page;
    }

    // Adds the folds of a curtain on both sides. Only wide windows show them.
    private void AddSides(SceneObject page)
    {
        foreach (var side in Pages.Sides)
        {
            var curtain = page.Part("Curtain", new(16.6f * side, 0, 2));
            curtain.Add<StaticObjectsContainer>();
            for (var fold = 0; fold < 4; fold++)
                curtain.Solid("Cylinder 24", new(1.7f * fold * side, 0, 0.5f * (fold % 2)), new(2.1f, 40, 2.1f), paints.Curtain);
        }
    }

    // Adds a part that comes nearer at `time`, or goes farther away if `times` is below 1.
    private static SceneObject Nears(SceneObject page, double time, float times, Vector3 by) =>
        page.Part("Nears", default).Floats(time, 0.2f, 1, by, Ease.OutCubic).Part("Grows", default).Swells(time, 0.2f, 1, new(times, times, 1), Ease.OutCubic);

    // Returns the time at which a picture appears whose first beat sounds at `beat`.
    private static double Appears(double beat) => Math.Max(beat - 0.01, 0);

    // Returns the notes of the band that are played on the beats between two bars.
    private PlayedNote[] Beats(double from, double to, double every = 1) => PlayedNote.At(course.Beats(course.Bar(from), course.Bar(to), every));
}
