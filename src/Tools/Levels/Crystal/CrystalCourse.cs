using System.Numerics;

namespace Segno.Tools;

/// <summary>
/// A golden kitten walks through the night and looks for its mother. The night is a cat that sleeps with one eye open, which is the moon. Each phrase shows a
/// landscape that turns out to be a part of this cat. At the end, she opens her other eye, which is the sun. The path is a red thread that leads to her bell.
/// </summary>
internal sealed partial class CrystalCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly CrystalPaints paints = new();

    private CrystalCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new CrystalCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.CameraShift = new(0, 17, 0);
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Appears(i + 1), Pages.Cut);
        TurnTheView();
        WakeTheMoon();
        PrickTheEars();
        RaiseTheRiver();
        ScratchTheSky();
        LookThroughTheTree();
        BiteWithTheCave();
        ArchTheMountain();
        RaiseTheWhiskers();
        StandAmongTheTrees();
        OpenTheSun();
    }

    private void LayPath()
    {
        course.LayGrowingPath(3.2f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2.2f, new(-20, 20, 0));
        foreach (var (phrase, angles, distance) in new (int, Vector3, float)[]
        {
            (2, new(-28, -8, 0), 2.2f), (3, new(-26, -8, 0), 2), (4, new(-28, 0, 0), 2), (5, new(-16, 0, 0), 2), (6, new(-24, 0, 0), 2),
            (7, new(-18, 10, 0), 2), (8, new(-24, 0, 0), 2.1f), (9, new(-28, 0, 0), 2), (10, new(-26, 0, 0), 2.1f),
        })
            course.Turn(course.Phrase(phrase) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the time at which the page of a phrase appears. The change is complete when the first beat sounds.
    private double Appears(int phrase) => Pages.Appears(course.Phrase(phrase));
}
