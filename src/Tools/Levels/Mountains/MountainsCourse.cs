using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A snowy land in which trunks, mountains and bare trees turn out to be elks. The path is a red scarf. A tiny child leaps with the horn, which misses the
/// octave until the child stands on the highest tip of the antlers.
/// </summary>
internal sealed partial class MountainsCourse
{
    private const float Depth = 0.5f;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Height in world units of legs and trunks beside the path. Their upper ends are above the screen.
    private const float LegHeight = 34;

    // Seconds between the beat on which a leg stamps and the time at which the line passes the leg.
    private const double LegLead = 3.8;

    // The first bars of the pages. Each page has a new key or a new tune.
    private static readonly int[] Bars = [1, 7, 10, 13, 18, 25, 32, 36, 40];

    private readonly CourseBuilder course;
    private readonly MountainsPaints paints = new();

    private MountainsCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new MountainsCourse(course).Print();

    private void Print()
    {
        (course.Depth, course.Recess, course.HasGoldenGate, course.Ground) = (Depth, 0, false, paints.Ground);
        course.Floor(0, width: 3.2f, thickness: Depth);
        course.Floor(course.Bar(10), width: 2.9f);
        LaySlope();
        foreach (var (bar, look) in Bars.Zip(paints.Pages)) course.Wear(look, Appears(bar), Pages.Cut);
        course.Wear(paints.End, Appears(46), Pages.Cut);
        LookAround();
        RunBetweenTheLegs();
        LeapAtTheBelly();
        WakeTheMountain();
        SlideDownTheNose();
        PutOutTheTongue();
        RideTheSledge();
        WakeTheForest();
        LeaveFootprints();
        ExchangeSizes();
        StandOnTop();
    }

    private void LookAround()
    {
        (course.Zoom, course.View) = (2, new(-12, 0, 0));
        foreach (var (bar, angles, distance) in new (int, Vector3, float)[]
        {
            (7, new(-20, 0, 0), 2), (10, new(-24, 0, 0), 1.9f), (13, new(-14, -20, 0), 2), (18, new(-16, 0, 0), 2), (25, new(-20, 0, 0), 2),
            (28, new(-5, 0, 0), 1.8f), (32, new(32, 0, 0), 2.2f), (36, new(-22, 0, 0), 2), (40, new(-26, 0, 0), 2.1f),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the time at which the page that starts with a bar appears. The change is complete when the first beat sounds.
    private double Appears(int bar) => Pages.Appears(course.Bar(bar));

    // Adds the page that starts with a bar. The last page stays.
    private SceneObject Page(int bar, float x = 0, float y = 0)
    {
        var next = Array.IndexOf(Bars, bar) + 1;
        return course.AddPage(bar == 1 ? -1 : Appears(bar), next < Bars.Length ? Appears(Bars[next]) : course.Song.End + 60, paints.Page, new(x, y));
    }
}
