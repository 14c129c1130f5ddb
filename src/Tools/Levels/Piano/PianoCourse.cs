using System.Numerics;

namespace Segno.Tools;

/// <summary>
/// Printed pages about a tiny pianist who climbs a giant conductor. His eyes are closed. She falls, his hand catches her, and when she touches his nose,
/// he sees her and gives her a rose. His baton is on the first page, and the rose grows at its tip on the last one.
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
        course.CameraShift = new(0, 17, 0);
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Appears(i + 1), Pages.Cut);
        TurnTheView();
        RaiseTheBaton();
        HopOverTheFingers();
        TwistTheTie();
        PlayTheTeeth();
        ClimbTheNose();
        CarryTheSoloist();
        Fall();
        CatchTheSoloist();
        StretchTheThread();
        TouchTheNose();
        LeapOverTheHead();
        BringTheRose();
    }

    private void LayPath()
    {
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.9f, new(-22, 0, 0));
        foreach (var (phrase, angles, distance) in new (int, Vector3, float)[]
        {
            (2, new(-16, 0, 0), 2), (3, new(-26, 10, 0), 2), (4, new(-14, 0, 0), 1.9f), (5, new(-28, -8, 0), 2), (6, new(-24, 0, 0), 2.1f),
            (7, new(-12, 0, 0), 2), (8, new(-24, 8, 0), 2), (9, new(-28, 0, 0), 2), (10, new(-18, -8, 0), 2), (11, new(-26, 0, 0), 2.1f),
            (12, new(-22, 0, 0), 2),
        })
            course.Turn(course.Phrase(phrase) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the time at which the page of a phrase appears. The change is complete when the first beat sounds.
    private double Appears(int phrase) => Pages.Appears(course.Phrase(phrase));

    // Returns the start of a bar of a phrase. Each phrase has four bars.
    private double Bar(int phrase, double bar) => course.Phrase(phrase) + (bar - 1) * course.Song.BarLength;

    // Returns the taps of a phrase.
    private PlayedNote[] Taps(int phrase) => PlayedNote.At(course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase));
}
