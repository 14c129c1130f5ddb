using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The pages of a child's drawing book. A snail has no house, and the music box has lost a note. On each page the snail tries another house, until the last
/// note draws the right one.
/// </summary>
internal sealed partial class PlayerGudieCourse
{
    // The song ends with the first beat of this bar.
    private const int LastBar = 33;

    // Seconds by which the path is drawn ahead of the line.
    private const double Lead = 4;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 1.2f;

    // The view of the page with the ball of wool, in degrees.
    private static readonly Vector3 WoolView = new(-15, -14, 0);

    private readonly CourseBuilder course;
    private readonly PlayerGudiePaints paints = new();
    private readonly float beat;

    private PlayerGudieCourse(CourseBuilder course) => (this.course, beat) = (course, course.Beat);

    public static void Build(CourseBuilder course) => new PlayerGudieCourse(course).Draw();

    private void Draw()
    {
        (course.Depth, course.Recess, course.HasGoldenGate, course.Ground) = (0.4f, 0, false, paints.Ground);
        FloorMotion extends = static (leg, _, _) => leg.ExtendsAhead(Lead);
        course.Floor(0, width: 2.7f, thickness: course.Depth, motion: extends);
        (course.SideMotion, course.GemLead) = (extends, Lead - 0.3);
        course.Wear(paints.CreamPage, 0);
        foreach (var (look, time) in new[]
            {
                (paints.BluePage, course.Bar(6)), (paints.YellowPage, course.Bar(11)), (paints.GreenPage, course.Bar(16)), (paints.PinkPage, course.Bar(21)),
                (paints.RedPage, course.Bar(26)), (paints.DarkPage, course.Bar(30)), (paints.CreamPage, course.Song.End),
            })
            course.Wear(look, time - Pages.Cut, Pages.Cut);
        course.UsesCameraView = true;
        TurnTheView();
        MissTheHouse();
        CryALake();
        TryTheBoot();
        DrawAHouse();
        TryTheWool();
        TryTheGiantHouse();
        FindTheHouse();
    }

    private void TurnTheView()
    {
        (course.View, course.Zoom) = (new(-24, 10, 0), 1.6f);
        foreach (var (time, angles, distance) in new[]
            {
                (course.Song.Taps[0], new Vector3(-24, 0, 0), 1.7f), (course.Bar(6), new(-25, 0, 0), 1.7f), (course.Bar(11), new(12, 0, 0), 1.8f),
                (course.Bar(16), new(-25, 0, 0), 1.7f), (course.Bar(21), WoolView, 1.8f), (course.Bar(26), new(24, -12, 0), 1.9f),
                (course.Bar(30), new(-24, 0, 0), 1.7f),
            })
            course.Turn(time - ViewTurn / 2, angles, ViewTurn, distance);
    }
}
