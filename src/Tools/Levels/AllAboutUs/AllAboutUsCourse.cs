using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A blue piano and a yellow trumpet quarrel. Where they cover each other, the print is green. The green becomes a frog, which swallows both. They quarrel
/// on in its belly, until they are a small green frog. In wide windows, the tail of the piano and the tube of the trumpet run through the sides.
/// </summary>
internal sealed partial class AllAboutUsCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.6;

    // Distance of the last page from the camera, in world units. It hides the end of the path until the line is near.
    private const float LastPage = 79;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    private readonly CourseBuilder course;
    private readonly AllAboutUsPaints paints = new();

    private AllAboutUsCourse(CourseBuilder course) => this.course = course;

    // The pages: the bar in which each one begins, its colours, what it shows, and the rotation and the distance of the camera.
    private IReadOnlyList<(int Bar, ColorSet Look, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, paints.OnWhite, BiteTheBell, new(-20, 0, 0), 2),
        (5, paints.OnWhite, BlowThePianoAway, new(-20, 8, 0), 2),
        (9, paints.OnWhite, CatchTheTrumpet, new(-24, 0, 0), 2),
        (13, paints.OnWhite, TieUpThePiano, new(-22, -8, 0), 2),
        (17, paints.OnWhite, TurnTheCard, new(-22, 0, 0), 2),
        (21, paints.OnWhite, Fight, new(-20, 0, 0), 2),
        (25, paints.OnWhite, MeetTheFrog, new(-22, 0, 0), 2),
        (29, paints.OnGreen, StandOnTheLip, new(-24, 0, 0), 2),
        (33, paints.OnWhite, Swallow, new(-22, 10, 0), 2),
        (37, paints.OnWhite, QuarrelInTheBelly, new(-22, 0, 0), 2),
        (41, paints.OnWhite, ShoutWithTheirMouths, new(-20, 0, 0), 2.1f),
        (45, paints.OnWhite, Digest, new(-20, 0, 0), 2.1f),
    ];

    public static void Build(CourseBuilder course) => new AllAboutUsCourse(course).Build();

    private void Build()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.CameraShift = new(0, 10, 0);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        var scenes = Scenes;
        (course.Zoom, course.View) = (scenes[0].Distance, scenes[0].View);
        // The camera is halfway when the page changes.
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - ViewTurn / 2, scene.View, ViewTurn, scene.Distance);
        foreach (var (i, scene) in scenes.Index())
        {
            var from = Pages.Appears(course.Bar(scene.Bar));
            course.Wear(scene.Look, from, Pages.Cut);
            var isLast = i == scenes.Count - 1;
            var to = isLast ? course.Song.End + 60 : Pages.Appears(course.Bar(scenes[i + 1].Bar));
            scene.Draw(course.AddPage(from, to, paints.Page, distance: isLast ? LastPage : Pages.Distance));
        }
    }
}
