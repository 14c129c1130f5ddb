using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pages about a giant conductor and a tiny pianist. The conductor's baton opens the first page, and a rose grows out of it on the last one.
/// </summary>
internal sealed partial class PianoCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.6;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    private readonly CourseBuilder course;
    private readonly PianoPaints paints = new();

    private PianoCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new PianoCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Appears(i + 1), Pages.Cut);
        TurnTheView();
        RaiseTheBaton();
        PlayTheKeys();
        TurnThePiano();
        ShowTheFace();
        CarryTheSoloist();
        SpreadTheFingers();
        TwistTheTie();
        ClimbTheKeys();
        ShowTheProfile();
        WindTheKeys();
        CastTheShadow();
        BringTheRose();
    }

    private void LayPath()
    {
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-20, 0, 0));
        foreach (var (phrase, angles, distance) in new (int, Vector3, float)[]
        {
            (2, new(34, 0, 0), 2.3f), (3, new(24, 0, 0), 2.2f), (4, new(-24, 0, 0), 2), (5, new(-22, 0, 0), 2.1f), (6, new(6, 0, 0), 2.2f),
            (7, new(-8, 0, 0), 2.1f), (8, new(-18, 8, 0), 2.1f), (9, new(-24, 0, 0), 2.1f), (10, new(20, 0, 0), 2.2f), (11, new(-22, 0, 0), 2.1f),
            (12, new(-24, 0, 0), 2.1f),
        })
            course.Turn(course.Phrase(phrase) - (phrase == 2 ? ViewTurn : 0.2), angles, ViewTurn, distance);
    }

    // Returns the time at which the page of a phrase appears. The change is complete when the first beat sounds.
    private double Appears(int phrase) => Pages.Appears(course.Phrase(phrase));

    // Returns the start of a bar of a phrase. Each phrase has four bars.
    private double Bar(int phrase, double bar) => course.Phrase(phrase) + (bar - 1) * course.Song.BarLength;
}
