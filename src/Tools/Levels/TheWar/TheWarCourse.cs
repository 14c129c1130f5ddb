using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pages about a black chess knight who wants to be a rocking horse, like his shadow. His foot is flat. Each toy lends him something: wheels, a spring,
/// a top, a pole, and legs. None of them lasts. At last, the path bends below him and is his runner.
/// </summary>
internal sealed partial class TheWarCourse
{
    // Seconds by which the path appears ahead of the line.
    private const float Lead = 3.6f;

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints = new();

    private readonly ChessToys toys;
    private readonly ToyPieces blueToys;
    private readonly ToyKnight knight;

    private TheWarCourse(CourseBuilder course)
    {
        this.course = course;
        (toys, blueToys) = (new(paints.BlueToy), new(paints.BlueToy));
        knight = new(paints.BlackPiece, toys);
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
            (course.Bar(3), paints.RosePage, TakeTheWheels), (course.Bar(5), paints.WhitePage, RollDown), (course.Bar(6.5), paints.RosePage, ToppleTheArmy),
            (course.Bar(8), paints.WhitePage, ClimbTheCastle), (Blow(10, 3), paints.RosePage, RideTheSpring), (course.Bar(11.5), paints.WhitePage, WearTheCap),
            (course.Bar(13), paints.RosePage, StandOnTheTop), (course.Bar(15), paints.WhitePage, SpinTheKnight), (course.Bar(16), paints.RosePage, TwistTheKnight),
            (course.Bar(18), paints.WhitePage, RideTheCarousel), (Blow(20, 3), paints.RosePage, RideTheHead), (course.Bar(22), paints.RosePage, RideTheKing),
            (course.Bar(23), paints.WhitePage, DanceWithTheToys), (Blow(25, 3), paints.RosePage, RunAway),
            (course.Bar(28), paints.WhitePage, WearEverything), (Blow(30, 3), paints.RosePage, HangTheHead), (course.Bar(31.5), paints.WhitePage, WaitInTheBox),
            (course.Bar(33), paints.RosePage, BendThePath), (course.Bar(35), paints.RosePage, RockOnTheSea), (course.Song.End, paints.BluePage, GiveRides),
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
