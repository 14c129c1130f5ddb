using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Papercuts of a dragon that is larger than the page. A small dancer leads the dragon through the feast. The last page shows all of the dragon, which turns
/// to gold.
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

    public static void Build(CourseBuilder course) => new ChinaCourse(course).Print();

    private void Print()
    {
        course.HasGoldenGate = false;
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, i == 0 ? 0 : Change(course.Phrase(i + 1)), CrystalPage.Cut);
        course.Wear(paints.End, course.Song.End, CrystalPage.Cut);
        TurnTheView();
        WagTheTail();
        PassBelow();
        ReachDown();
        BendOverTheFeast();
        LookThroughTheWindow();
        LookIn();
        CarryTheBody();
        UnfoldTheFace();
        RunOverTheSnout();
        RaiseTheHorns();
        CircleThePath();
        ShowAll();
    }

    private void LayPath()
    {
        course.Depth = 0.5f;
        course.Floor(0, width: 3.1f, thickness: course.Depth, motion: static (leg, comes, _) => Draw(leg, comes));
        course.Floor(course.Phrase(2), width: 2.8f);
        (course.SideMotion, course.GemLead) = (static (leg, comes, _) => Draw(leg, comes - Lead), Lead);
    }

    // Lets a straight part of the path grow from its beginning.
    private static void Draw(SceneObject leg, double comes)
    {
        var place = leg.Transform;
        var length = place.LocalScale.Z;
        var stroke = leg.Parent!.Part("Stroke", place.LocalPosition - place.Forward * length / 2, place.LocalEulerAngles);
        stroke.Take(leg).Flows(comes, 0.3f, ease: Ease.OutCubic);
        (place.LocalPosition, place.LocalEulerAngles) = (new(0, 0, length / 2), default);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-20, 0, 0));
        foreach (var (bar, angles, distance) in new (int, Vector3, float)[]
        {
            (5, new(28, 0, 0), 2.2f), (9, new(-18, 12, 0), 2), (13, new(-26, 0, 0), 2), (17, new(-22, -14, 0), 2.1f), (21, new(-18, 16, 0), 2),
            (25, new(-24, -8, 0), 2), (29, new(-22, 0, 0), 2.1f), (33, new(28, 0, 0), 2.2f), (37, new(-12, 14, 0), 2.1f), (41, new(24, 0, 0), 2.3f),
            (47, new(-26, 0, 0), 2.1f),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }

    // Returns when a page has to change so that the change is complete at `time`.
    private static double Change(double time) => time - CrystalPage.Cut - 0.01;
}
