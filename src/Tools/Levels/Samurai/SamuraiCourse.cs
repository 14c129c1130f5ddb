using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// A swordsman wants to hit a fly. He cuts his hat, the moon, the horizon, and each picture of this level instead. When the fly is gone, he misses it.
/// </summary>
internal sealed partial class SamuraiCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly SamuraiPaints paints = new();

    private readonly InkFigures figures;

    private SamuraiCourse(CourseBuilder course) => (this.course, figures) = (course, new(paints.Paper, paints.Ink, paints.Red, paints.Copper));

    public static void Build(CourseBuilder course) => new SamuraiCourse(course).Build();

    private void Build()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3, Lead);
        course.Floor(course.Phrase(4), width: 2.5f);
        course.Floor(course.Phrase(7), width: 3);
        course.Floor(course.Phrase(8), width: 2.3f);
        course.UsesCameraView = true;
        TurnTheView();
        ShowThePictures();
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-20, 20, 0));
        foreach (var (bar, angles, distance) in new (double, Vector3, float)[]
        {
            (2, new(-24, 0, 0), 2), (7, new(-25, 0, 0), 2), (9, new(-25, 0, 0), 2), (12, new(-24, 0, 0), 2),
            (24, new(-22, 0, 0), 2), (31, new(-25, 0, 0), 2),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }
}
