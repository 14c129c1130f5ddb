using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Woodcuts of an autumn storm, which takes one thing after another. The string of a red kite runs through all of them, and the last one shows who holds
/// the string.
/// </summary>
internal sealed partial class AutumnCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();

    // Seconds of a bar.
    private readonly float bar;

    private AutumnCourse(CourseBuilder course) => (this.course, bar) = (course, (float)course.Song.BarLength);

    public static void Build(CourseBuilder course) => new AutumnCourse(course).Print();

    private void Print()
    {
        course.Depth = 0.5f;
        course.HasGoldenGate = false;
        course.Ground = paints.Ground;
        course.Floor(0, width: 3.1f, thickness: course.Depth);
        course.Floor(course.Phrase(3), width: 2.9f);
        foreach (var (from, look) in paints.Pictures) course.Wear(look, Appears(from), Pages.Cut);
        TurnTheView();
        FlyTheKite();
        BendTheTree();
        DropTheLeaf();
        TurnTheUmbrella();
        TrailTheTail();
        TurnTheWeathercock();
        RaiseTheWhirlwind();
        LookIntoTheWhirlwind();
        LeaveTheKite();
        ShowTheWindow();
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.9f, new(-26, 0, 0));
        foreach (var (from, angles, distance) in new (double, Vector3, float)[]
        {
            (5, new(-14, 20, 0), 2), (13, new(28, 0, 0), 2.2f), (21, new(-28, 0, 0), 1.9f), (29, new(24, 0, 0), 2.2f), (37, new(-16, -20, 0), 2),
            (45, new(-26, 0, 0), 1.9f), (49, new(24, 0, 0), 2.2f), (53, new(-8, 0, 0), 2.2f), (61, new(-26, 0, 0), 2),
        })
            course.Turn(course.Bar(from) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the time at which the picture that begins with this bar appears. The change is complete when the first beat sounds.
    private double Appears(double from) => Pages.Appears(course.Bar(from));

    // Adds a picture that is visible from one bar to another.
    private SceneObject Picture(double from, double to, Vector2 corner = default) =>
        course.AddPage(Appears(from), Appears(to), paints.Page, corner);
}
