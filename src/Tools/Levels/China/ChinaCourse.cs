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
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Pages.Appears(course.Phrase(i + 1)), Pages.Cut);
        course.Wear(paints.End, course.Song.End, Pages.Cut);
        course.UsesCameraView = true;
        TurnTheView();
        // Each page shows another part of the dragon.
        WagTheTail();
        WalkBy(3, 5, 7);
        PassBelow(7, 9);
        WalkBy(9, 11, 13, 1.25f, isLeft: true);
        RaiseTheBack(13, 15);
        CarryTheBelly(15, 17);
        WalkBy(17, 19, 19, 0.9f);
        FollowTheTail(19, 21);
        LowerTheNeck();
        RaiseTheBack(25, 27);
        PassBelow(27, 29, isLeft: true);
        WalkBy(29, 31, 33);
        foreach (var (from, to) in new[] { (5, 7), (9, 13), (15, 19), (25, 27), (29, 33), (45, 47) }) LineTheWay(from, to);
        OpenTheMouth();
        Bow();
        CircleThePath();
        WalkBy(45, 47, 47, 0.9f, isLeft: true);
        ShowAll();
    }

    private void LayPath()
    {
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-23, 0, 0));
        foreach (var (bar, angles, distance) in new (int, Vector3, float)[]
        {
            (3, new(-24, 0, 0), 2), (7, new(28, 0, 0), 2.2f), (9, new(-24, -8, 0), 2), (13, new(-26, 0, 0), 2), (17, new(-24, 10, 0), 2),
            (19, new(26, 0, 0), 2.2f), (21, new(-24, -8, 0), 2), (25, new(-26, 8, 0), 2), (27, new(28, 0, 0), 2.2f), (29, new(-25, 0, 0), 2),
            (33, new(-24, 0, 0), 2), (37, new(-24, 8, 0), 2), (41, new(24, 0, 0), 2.3f), (45, new(-26, 0, 0), 2), (47, new(-26, 0, 0), 2.1f),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }
}
