using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Record sleeves about two robots who quarrel about a note: the piano, teal and square, and the brass, orange and round. The first sleeve shows their
/// faces in profile. On the last one, the two profiles fit together into one face.
/// </summary>
internal sealed partial class AllAboutUsCourse
{
    // Each sleeve lasts for this number of bars.
    private const int Bars = 4;

    // The first bar of the last sleeve, which stays.
    private const int LastSleeve = 45;

    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.6;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    private readonly CourseBuilder course;
    private readonly AllAboutUsPaints paints = new();

    private AllAboutUsCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new AllAboutUsCourse(course).Print();

    private void Print()
    {
        course.HasGoldenGate = false;
        course.Ground = paints.Ground;
        LayPath();
        ChangeColors();
        TurnTheView();
        FaceEachOther();
        SnapAtTheBrass();
        BlowTheHorn();
        LightTheValve();
        ChaseOnTheRecord();
        PlugIn();
        StickOutTheTongues();
        SnapTheClaws();
        BuildTheTowns();
        LinkTheClaws();
        SwapTheNotes();
        JoinTheFaces();
    }

    private void LayPath()
    {
        course.Depth = 0.5f;
        course.Floor(0, width: 3.1f, thickness: course.Depth, motion: static (leg, comes, _) => leg.Extends(comes));
        course.Floor(course.Phrase(2), width: 2.8f);
        (course.SideMotion, course.GemLead) = (static (leg, comes, _) => leg.Extends(comes - Lead), Lead);
    }

    private void ChangeColors()
    {
        foreach (var (look, bar) in new[]
            {
                (paints.CreamPage, 1), (paints.TealPage, 5), (paints.OrangePage, 9), (paints.DarkPage, 13), (paints.OrangePage, 17), (paints.DarkPage, 21),
                (paints.TealPage, 25), (paints.OrangePage, 27), (paints.CreamPage, 29), (paints.OrangePage, 33), (paints.DarkPage, 37),
                (paints.TealPage, 41), (paints.CreamPage, 45),
            })
            course.Wear(look, Appears(bar), Pages.Cut);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-20, 0, 0));
        foreach (var (bar, angles, distance) in new (int, Vector3, float)[]
        {
            (5, new(-24, 0, 0), 2), (9, new(-20, 0, 0), 2.3f), (13, new(-24, 0, 0), 2.1f), (17, new(26, 0, 0), 2.3f), (21, new(-20, 0, 0), 2.2f),
            (25, new(-24, 0, 0), 2.1f), (29, new(-24, 0, 0), 2.1f), (33, new(-18, 0, 0), 2.1f), (37, new(-24, 0, 0), 2.1f), (41, new(26, 0, 0), 2.3f),
            (45, new(-24, 0, 0), 2.1f),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the time at which a page appears that begins with a bar. The change is complete when the first beat sounds.
    private double Appears(int bar) => Pages.Appears(course.Bar(bar));
}
