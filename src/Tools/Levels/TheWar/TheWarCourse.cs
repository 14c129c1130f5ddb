using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pages about a black chess knight who wants to rock, but his foot is flat. He stands on everything that is curved. Each of these things throws him
/// off and ends on his head. At last, the path bends below him and is his runner.
/// </summary>
internal sealed partial class TheWarCourse
{
    // Seconds by which the path appears ahead of the line.
    private const float Lead = 3.6f;

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints = new();

    private readonly KnightDrawing knight, blueKnight;
    private readonly CurvedToys toys;
    private readonly ChessArmy whiteArmy, blackArmy;

    private TheWarCourse(CourseBuilder course)
    {
        this.course = course;
        (knight, blueKnight) = (new(paints.Black, paints.White), new(paints.Toy, paints.White));
        toys = new(paints.Toy, paints.White);
        (whiteArmy, blackArmy) = (new(paints.White, paints.Black), new(paints.Black, paints.White));
    }

    public static void Build(CourseBuilder course) => new TheWarCourse(course).SetUp();

    private void SetUp()
    {
        course.Depth = 1;
        course.Recess = 0;
        course.CameraShift = new(0, 17, 0);
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        LayPath();
        (double Time, ColorSet Look, Action<SceneObject> Draw)[] pages =
        [
            (0, paints.WhitePage, ShowTheWish),
            (course.Bar(3), paints.RosePage, ClingToTheBall),
            (course.Bar(5), paints.WhitePage, SlipOffTheBall),
            (course.Bar(6.5), paints.RosePage, CarryTheBall),
            (course.Bar(8), paints.WhitePage, RideTheBoat),
            (Blow(10, 3), paints.WhitePage, RideTheStorm),
            (course.Bar(11.5), paints.WhitePage, WearTheBoat),
            (course.Bar(13), paints.RosePage, SwingOnTheMoon),
            (course.Bar(15), paints.RosePage, SlideOffTheMoon),
            (course.Bar(16), paints.RosePage, WearTheMoon),
            (course.Bar(18), paints.RosePage, RideTheSmile),
            (course.Bar(19), paints.RosePage, NoticeTheKnight),
            (Blow(20, 3), paints.RosePage, SlideOffTheMouth),
            (course.Bar(22), paints.RosePage, CarryTheKing),
            (course.Bar(23), paints.RosePage, BendTheBoard),
            (Blow(25, 3), paints.RosePage, SlideTogether),
            (course.Bar(27), paints.RosePage, CarryTheArmy),
            (course.Bar(28), paints.WhitePage, StandAlone),
            (Blow(30, 3), paints.RosePage, Weep),
            (course.Bar(31.5), paints.WhitePage, TouchTheFoot),
            (course.Bar(33), paints.RosePage, BendThePath),
            (course.Bar(35), paints.BluePage, Rock),
            (Rests, paints.BluePage, RockForever),
        ];
        course.AddPages(paints.Paper, pages);
        TurnTheView();
    }

    private void LayPath()
    {
        FloorMotion extends = static (leg, _, _) => leg.ExtendsAhead(Lead);
        (course.SideMotion, course.GemLead) = (extends, Lead - 0.3);
        course.Floor(0, width: 3, thickness: 0.5f, motion: extends);
        course.Floor(course.Bar(3), width: 2.8f);
    }

    // The time at which the camera has stepped back from the end of the path.
    private double Rests => course.Song.End + course.Song.BarLength / 2;

    // Returns the time of one of the four blows in a bar. The tune strikes them on its first quarters.
    private double Blow(int bar, int number) => course.Bar(bar + number / 6.0);

    private double[] Blows(int bar) => [.. Enumerable.Range(0, 4).Select(number => Blow(bar, number))];

    // Returns the times of the dotted quarters from one bar to another.
    private double[] Steps(double from, double to) => [.. course.Beats(course.Bar(from), course.Bar(to), 1.5)];

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.9f, new(-22, 0, 0));
        foreach (var (bar, angles, distance) in new (int, Vector3, float)[]
        {
            (3, new(-29, 10, 0), 2), (8, new(-29, 8, 0), 2), (13, new(-30, 0, 0), 2), (18, new(-18, -10, 0), 1.95f), (23, new(-26, 0, 0), 2),
            (28, new(-28, 0, 0), 2), (33, new(-20, 0, 0), 2.3f),
        }) course.Turn(course.Bar(bar) - 0.3, angles, 1, distance);
    }
}
