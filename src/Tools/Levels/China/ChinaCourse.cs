using System.Numerics;

namespace Segno.Tools;

/// <summary>
/// Papercuts of a blue dragon, which dances, and of a red lion, which marches. The lion steals the dragon's pearl. They fight for the pearl, and exchange their
/// bodies by mistake. At the end, they share the pearl.
/// </summary>
internal sealed partial class ChinaCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly ChinaPaints paints = new();

    private ChinaCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new ChinaCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        LayPath();
        course.Wear(paints.Phrases, Pages.Cut);
        course.UsesCameraView = true;
        TurnTheView();
        GreetTheDragon();
        TurnBack();
        LeapOverTheTemple();
        HideTheDragonBehindTheTemple();
        OpenTheMouth();
        StealThePearl();
        ShowTheLion();
        Strut(15, 17, 1);
        BeatTheDrum();
        LookOverTheBack();
        TossThePearl();
        ShareAFace();
        Chase();
        DanceAsLion();
        FindTheTail();
        MarchAsDragon();
        ChangeHeads();
        DanceTogether();
        FlyTogether();
        FormAHeart();
    }

    private void LayPath()
    {
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-18, 24, 0));
        foreach (var (bar, angles, distance) in new (int, Vector3, float)[]
        {
            (3, new(-24, 0, 0), 2), (13, new(-26, 0, 0), 2), (17, new(-24, 0, 0), 2), (25, new(-26, 0, 0), 2),
            (29, new(-25, 0, 0), 2), (33, new(-24, 0, 0), 2), (41, new(24, 0, 0), 2.3f), (45, new(-26, 0, 0), 2), (47, new(-26, 0, 0), 2.1f),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }
}
