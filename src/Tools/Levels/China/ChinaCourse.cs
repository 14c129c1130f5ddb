namespace Segno.Tools;

/// <summary>
/// Papercuts of a blue dragon, which dances, and of a red lion, which marches. They eat the two ends of the same noodle, and neither lets go. The noodle
/// gets shorter and shorter, until they share it. The line is the noodle.
/// </summary>
internal sealed partial class ChinaCourse
{
    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly ChinaPaints paints = new();

    private ChinaCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new ChinaCourse(course).SetUp();

    private void SetUp()
    {
        // The path lies in the lower part of the window, below the heads.
        (course.CameraShift, course.Zoom, course.View) = (new(0, 17, 0), 2, new(-36, 0, 0));
        (course.IsPrint, course.HasGoldenGate, course.FinishLead) = (true, false, Lead - 0.2);
        course.Ground = paints.Ground;
        LayPath();
        course.Wear(paints.Phrases, Pages.Cut);
        course.UsesCameraView = true;
        GreetTheDragon();
        PullBack();
        ClimbThePillar();
        DiveIntoTheBowl();
        OpenTheMouth();
        FindTheOtherEnd();
        ShowTheLion();
        PullTheDragon();
        SuckTheSoup();
        RideTheLion();
        PullHard();
        SnapTheNoodle();
        ShareAFace();
        TearTheFace();
        Chase();
        WrapTheLion();
        FindTheTail();
        WalkAsPresent();
        LiftTheNoodle();
        DanceTogether();
        SquashTheNoses();
        TouchCheeks();
        ShareTheLine();
    }

    private void LayPath()
    {
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
    }
}
