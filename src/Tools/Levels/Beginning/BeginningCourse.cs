using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A stack of coloured sheets, one for each phrase. On each sheet, the same red paper is folded into another thing. The last fold, with the last note,
/// completes a crane.
/// </summary>
internal sealed partial class BeginningCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which the path appears ahead of the line.
    private const double Lead = 3.2;

    private readonly CourseBuilder course;
    private readonly BeginningPaints paints = new();

    private BeginningCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new BeginningCourse(course).Fold();

    private void Fold()
    {
        course.HasGoldenGate = false;
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Appears(i + 1), Pages.Cut);
        TurnTheView();
        TurnTheCorner();
        FoldTheSheet();
        LaunchTheBoat();
        WakeTheFox();
        ThrowThePlane();
        CrumpleTheSheet();
        OpenTheWindow();
        SpreadTheWings();
        FlyBelow();
        FoldTheCrane();
    }

    private void LayPath()
    {
        course.Depth = 0.5f;
        FloorMotion extends = static (leg, _, _) => leg.ExtendsAhead(Lead);
        course.Floor(0, width: 3.2f, thickness: course.Depth, motion: extends);
        course.Floor(course.Phrase(2), width: 2.9f);
        (course.SideMotion, course.GemLead) = (extends, Lead - 0.3);
        // The line leaps over a gap for a beat: where the bird spreads its wings, and above its back.
        foreach (var leap in new[] { course.Bar(29.25), course.Bar(36.25) }) course.Jump(leap, course.Beat, height: 2.4f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.8f, new(-18, 10, 0));
        foreach (var (phrase, angles, distance) in new (int, Vector3, float)[]
        {
            (2, new(28, 0, 0), 2.2f), (3, new(-25, 0, 0), 1.9f), (4, new(-25, 14, 0), 2), (5, new(10, -16, 0), 2.1f), (6, new(26, 0, 0), 2.2f),
            (7, new(-22, 0, 0), 1.8f), (8, new(-12, 18, 0), 1.9f), (9, new(26, 0, 0), 2.3f), (10, new(-24, 20, 0), 2.75f),
        })
            course.Turn(course.Phrase(phrase) - 0.2, angles, ViewTurn, distance);
        course.StepBack(course.Song.End, 3, 1.5f);
    }

    // Returns the time at which the page of a phrase appears. The change is complete when the first beat sounds.
    private double Appears(int phrase) => Pages.Appears(course.Phrase(phrase));
}
