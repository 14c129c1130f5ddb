using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A plant, cut out of paper, that grows through the pages from a seed to a flower. Its leaves clap like hands, and a cuckoo calls. Near the end, everything
/// waits for the cuckoo, which is late.
/// </summary>
internal sealed partial class SpringCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which the path appears ahead of the line.
    private const double Lead = 3;

    private readonly CourseBuilder course;
    private readonly SpringPaints paints = new();
    private readonly PlayedNote[] calls, claps;

    private SpringCourse(CourseBuilder course)
    {
        this.course = course;
        calls = Notes(2.5, 2.75, 3, 3.5, 4, 4.25, 12.5, 12.75, 22.5, 22.75, 24.5, 24.75, 28, 28.25, 28.5, 28.75, 47.5, 48.5, 48.75, 50.5, 50.75, 52.5, 52.75,
            56.5, 56.75, 59.5, 59.75, 60.5, 60.75);
        claps = Notes(2.5, 2.75, 17.25, 17.75, 18.25, 18.75, 19.25, 19.75, 20, 22.5, 22.75, 24.5, 24.75, 37.25, 37.75, 38.25, 38.75, 39.25, 39.75, 40,
            42.5, 42.75, 44.5, 44.75, 48.5, 48.75, 50.5, 50.75, 52.5, 52.75, 59.5, 59.75);
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Grow();

    private void Grow()
    {
        course.HasGoldenGate = false;
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (bar, look) in paints.Pages) course.Wear(look, Begins(bar), Pages.Cut);
        TurnTheView();
        SplitTheSeed();
        OpenTheSprout();
        CountTheFingers();
        GrowTheFrond();
        LookDownAtTheHands();
        ClapTheHands();
        HoldTheCuckoo();
        HangTheBud();
        FillTheDrop();
        SwellTheBud();
        OpenTheFlower();
        FlyOff();
        WaitForTheCuckoo();
        ShowTheFlower();
    }

    private void LayPath()
    {
        course.Depth = 0.5f;
        course.Floor(0, width: 3.2f, thickness: course.Depth, motion: static (leg, comes, _) => leg.Extends(comes));
        course.Floor(course.Phrase(2), width: 2.9f);
        (course.SideMotion, course.GemLead) = (static (leg, comes, _) => leg.Extends(comes - Lead), Lead);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.9f, new(-20, 0, 0));
        foreach (var (bar, angles, distance) in new (double, Vector3, float)[]
        {
            (5, new(-24, 0, 0), 2), (13, new(26, 0, 0), 1.8f), (17, new(26, -14, 0), 2.5f), (21, new(-24, 0, 0), 2), (25, new(-20, -18, 0), 2), (29, new(-12, 22, 0), 2),
            (33, new(-20, 0, 0), 2.2f), (37, new(-22, 0, 0), 2), (41, new(28, 0, 0), 2.3f), (45, new(20, -14, 0), 2.2f), (49, new(-14, 8, 0), 2), (56.5, new(-24, 0, 0), 2.1f),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the time at which the page that begins with this bar appears. The change is complete when the first beat sounds.
    private double Begins(int bar) => Pages.Appears(course.Bar(bar));

    // Returns notes at these bars. 2.5 is the middle of the second bar.
    private PlayedNote[] Notes(params double[] bars) => [.. bars.Select(bar => new PlayedNote(course.Bar(bar), 60, 1))];
}
