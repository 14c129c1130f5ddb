using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A racing car tries to overtake a snail. The white line is her trail, which is slippery and sticky, so the car never gets past her. At the finish, the car
/// is ahead by a nose, and she wins by an eye.
/// </summary>
internal sealed partial class RaceCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.4;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.7f;

    private readonly CourseBuilder course;
    private readonly RacePaints paints = new();

    private RaceCourse(CourseBuilder course) => this.course = course;

    private float Bar => (float)course.Song.BarLength;

    // The pages: the bar in which each one begins, its look, what it shows, and the angles and the distance of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, paints.Day, ShowTheTeeth, new(-22, 0, 0), 2.1f),
        (5, paints.Glare, StickToTheTrail, new(-18, 0, 0), 2.1f),
        (9, paints.Day, SkidInASpiral, new(-24, 6, 0), 2.1f),
        (13, paints.Glare, LookIntoTheMirror, new(-20, 0, 0), 2.1f),
        (17, paints.Day, ThrowTheShadow, new(-16, 0, 0), 2.1f),
        (21, paints.Glare, LandOnTheNose, new(-24, -6, 0), 2.1f),
        (25, paints.Day, SnapAtTheSnail, new(-20, 0, 0), 2.1f),
        (29, paints.Glare, WakeTheMountain, new(-26, 0, 0), 2.1f),
        (33, paints.Day, WindTheBall, new(-18, 6, 0), 2.1f),
        (37, paints.Glare, BiteTheTail, new(-22, 0, 0), 2.1f),
        (41, paints.Glare, CompareTheNumbers, new(-24, 0, 0), 2.1f),
        (43, paints.Day, WinByAnEye, new(-24, 0, 0), 2.1f),
        (48, paints.Day, CelebrateTheSnail, new(-24, 0, 0), 2.1f),
    ];

    public static void Build(CourseBuilder course) => new RaceCourse(course).Build();

    private void Build()
    {
        (course.IsPrint, course.HasGoldenGate, course.FinishLead) = (true, false, Lead);
        course.CameraShift = new(0, 17, 0);
        course.Ground = paints.Ground;
        course.LayGrowingPath(2.9f, Lead);
        var scenes = Scenes;
        (course.Zoom, course.View) = (scenes[0].Distance, scenes[0].View);
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - 0.2, scene.View, ViewTurn, scene.Distance);
        course.AddPages(paints.Paper, [.. scenes.Select(scene => (course.Bar(scene.Bar), scene.Look, scene.Draw))]);
        AddRacer();
        EndTrials();
    }

    // Adds the small snail that creeps at the head of the line.
    private void AddRacer()
    {
        const float before = 1, size = 0.58f, reach = -1.6f;
        var ahead = course.Way.Heading(0);
        var piece = course.Root.Part("Snail", default);
        var path = course.TraceWay(piece);
        // The snail starts behind the beginning of the path.
        path.points.Insert(0, new() { p1 = course.Way.At(0) - ahead * before * Hero.SPEED, h1 = ahead * before * Hero.SPEED / 3, pointTime = -before });
        var snail = piece.Part("Snail", course.Way.At(0) + ahead * reach, new(0, course.Way.Yaw(0), 0));
        foreach (var side in Pages.Sides)
        {
            // Both sides of the snail are drawn, because she turns with the path.
            var half = snail.Part("Side", new(0.1f * side, 1, 0), new(0, -90 * side, 0)).Sized(side * size);
            half.Transform.LocalScale *= new Vector3(1.3f, 1, 1);
            half.AddEdge(paints);
            half.AddSnail(paints, isMirrored: side < 0);
        }

        var drive = snail.Add<BezierLookAtPath>(drive =>
        {
            drive.path = path;
            drive.playMode = true;
            (drive.timeOffset, drive.lookAtPathTimeOffset) = (reach / Hero.SPEED, -reach / Hero.SPEED);
            (drive.goToPathSpeed, drive.lookAtRotSpeed) = (200, 60);
        });
        var reset = piece.Add<TimeAnimator>();
        reset.OnReseted.Wire(drive, nameof(drive.Reset));
        reset.OnReseted.Wire(drive, nameof(drive.Play));
    }
}
