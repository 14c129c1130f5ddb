using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A race between a small car, the bug, and a large one, the bull. The bug has eyes on springs. The bull stops right before the finish, and the bug wins by
/// an eye.
/// </summary>
internal sealed partial class RaceCourse
{
    // Distance from the path down to the ground, in world units.
    private const float Depth = 1.7f;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    private static readonly int[] sides = [-1, 1];

    private readonly CourseBuilder course;
    private readonly RacePaints paints = new();

    private RaceCourse(CourseBuilder course) => this.course = course;

    // The pages: the bar in which each one begins, its colours, what it shows, and the angle and the distance of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, float Angle, float Distance)> Scenes =>
    [
        (1, paints.OnLight, StandBetweenTheHorns, -28, 1.9f),
        (5, paints.OnLemon, LookBack, -27, 1.8f),
        (9, paints.OnDark, TossTheBug, -24, 1.8f),
        (13, paints.OnPink, FillTheMirror, -26, 1.8f),
        (17, paints.OnLemon, PushTheLine, 14, 1.7f),
        (21, paints.OnDark, HangFromTheRoad, -24, 1.9f),
        (25, paints.OnPink, HideInTheExhaust, -33, 1.8f),
        (29, paints.OnLight, DrawTracks, 10, 2.2f),
        (33, paints.OnDark, PoseAsLamps, -26, 1.9f),
        (37, paints.OnLight, DriveWheelToWheel, 10, 2),
        (41, paints.OnPink, FlattenTheBug, 10, 2),
        (45, paints.OnLight, WinByAnEye, 10, 2),
    ];

    private float Bar => (float)course.Song.BarLength;

    public static void Build(CourseBuilder course) => new RaceCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        // There is no ground to draw: the page behind everything has its colour.
        course.Ground = paints.Ground;
        course.Floor(0, width: 2.9f, thickness: 0.3f);
        course.Floor(course.Phrase(3), width: 2.8f);
        var scenes = Scenes;
        (course.Zoom, course.View) = (scenes[0].Distance, new(scenes[0].Angle, 0, 0));
        // The camera is halfway when the page changes.
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - ViewTurn / 2, new(scene.Angle, 0, 0), ViewTurn, scene.Distance);
        foreach (var (i, scene) in scenes.Index())
        {
            var from = Pages.Appears(course.Bar(scene.Bar));
            course.Wear(scene.Look, from, Pages.Cut);
            scene.Draw(course.AddPage(from, i + 1 < scenes.Count ? Pages.Appears(course.Bar(scenes[i + 1].Bar)) : course.Song.End + 60, paints.Page));
        }

        EndTrials();
    }
}
