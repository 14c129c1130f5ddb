using System.Numerics;

namespace Segno.Tools;

/// <summary>A race by night between two cars, the hare and the wolf. The hare leads, and the wolf comes nearer with each page.</summary>
internal sealed partial class RaceCourse
{
    // Distance from the path down to the road, in world units.
    private const float Depth = 1.7f;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    private readonly CourseBuilder course;
    private readonly RacePaints paints = new();

    private RaceCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new RaceCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        // There is no ground to draw: the page behind everything has its colour.
        course.Ground = paints.Ground;
        course.Floor(0, width: 2.9f, thickness: 0.3f);
        course.Floor(course.Phrase(3), width: 2.8f);
        LookAround();
        Start();
        PassThePetrolStation();
        DriveThroughTheRain();
        HangTheMirror();
        PushTheLine();
        CrossTheBridge();
        JumpOverTheGap();
        EnterTheTunnel();
        DriveThroughTheTunnel();
        DriveSideBySide();
        Overtake();
        Finish();
        course.Wear(paints.Phrases, Pages.Cut);
        EndTrials();
    }

    private void LookAround()
    {
        (course.Zoom, course.View) = (1.5f, new(-28, 12, 0));
        course.Turn(course.Song.Taps[0], new(-28, 0, 0), ViewTurn);
        foreach (var (time, angles, distance) in new (double, Vector3, float)[]
        {
            (course.Phrase(2), new(-22, 0, 0), 1.6f),
            (course.Bar(9), new(-27, 0, 0), 1.6f),
            (course.Phrase(3), new(-24, 0, 0), 1.5f),
            (course.Bar(17), new(14, 0, 0), 1.7f),
            (course.Phrase(4), new(-25, 0, 0), 1.6f),
            (course.Phrase(5), new(-28, 0, 0), 1.7f),
            // The arches of the tunnel would hide the path from a higher view.
            (course.Phrase(6) + ViewTurn / 2, new(18, 0, 0), 2.2f),
            (course.Bar(41) - 0.35, new(-20, 0, 0), 1.6f),
            (course.Phrase(7), new(-25, 0, 0), 1.6f),
        })
        {
            // The camera is halfway when the page changes.
            course.Turn(time - ViewTurn / 2, angles, ViewTurn);
            course.StepBack(time - ViewTurn / 2, distance, ViewTurn);
        }
    }
}
