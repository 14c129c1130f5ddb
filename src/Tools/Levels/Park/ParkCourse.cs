using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// An elephant visits a fair. The rides are of thin yellow lines, and each one bends below him until he wears what is left of it. At last, he is the best ride
/// himself: mice slide down his trunk, and the white line runs up to the mouse on his head.
/// </summary>
internal sealed partial class ParkCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.8;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // The number of bars of the song.
    private const int AllBars = 36;

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly ParkElephant elephant;
    private readonly ParkRides rides;
    private readonly DistantFair fair;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        (elephant, rides, fair) = (new(paints), new(paints, paints.Rail, paints.White), new(paints));
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    public static void Build(CourseBuilder course) => new ParkCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate, course.CameraShift) = (true, false, new(0, 17, 0));
        course.Ground = paints.Ground;
        course.LayGrowingPath(3, Lead);
        TurnTheView();
        course.AddPages(paints.Paper,
            (0, paints.Pistachio, RideTheSeesaw),
            (course.Bar(4), paints.Rose, BuyAnotherTicket),
            (course.Bar(5), paints.Sky, RideTheSwing),
            (course.Bar(9), paints.Rose, RideTheWheel),
            (course.Bar(13), paints.Sky, FlyWithBalloons),
            (course.Bar(17), paints.Pistachio, SinkIntoTheTrampoline),
            (course.Bar(19), paints.Sky, FlyFromTheTrampoline),
            (course.Bar(21), paints.Rose, RideTheCarousel),
            (course.Bar(25), paints.Pistachio, HitTheStriker),
            (course.Bar(28.5), paints.Night, StayAlone),
            (course.Bar(31.5), paints.Rose, TakeATicket),
            (course.Bar(33), paints.Sky, SlideDownTheTrunk),
            (course.Bar(35), paints.Pistachio, BecomeTheRide));
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.9f, new(-22, 0, 0));
        foreach (var (time, angles, distance) in new[]
        {
            (course.Bar(5), new Vector3(-18, 0, 0), 2f), (course.Bar(9), new(-24, 8, 0), 2), Before(forks[0]), (course.Bar(17), new(-20, 0, 0), 2),
            (course.Bar(21), new(-24, -8, 0), 2), Before(forks[1]), (course.Bar(29), new(-24, 0, 0), 2), (course.Bar(33), new(-22, 0, 0), 2),
        })
            course.Turn(time - 0.2, angles, ViewTurn, distance);

        // Returns the view that shows all roads of a fork.
        (double, Vector3, float) Before(Fork fork) => (fork.Leave - 5 * course.Beat, new(-14, course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2, 0), 2.4f);
    }

    // Adds a drawing that is visible from one bar to another one. It replaces the one before, springs into its place, and sinks a little on every second beat.
    private SceneObject Scene(SceneObject page, double from, double to = AllBars + 1)
    {
        var time = Pages.Appears(course.Bar(from));
        return page.Shown(time, to <= AllBars ? Pages.Appears(course.Bar(to)) : double.MaxValue).Rises(time, new(0, -0.7f, 0), 0.25f)
            .Part("Sinks", new(0, 0, -0.2f)).Answers(PlayedNote.At(course.Beats(course.Bar(from), course.Bar(to), 2)),
                static sink => (sink.move, sink.release) = (new(0, -0.2f, 0), 0.4f));
    }

    // Adds a floor up to the height `top`, with cuts of the gouge. Wide windows show the rides that are still whole.
    private void AddFloor(SceneObject page, float top, int whole = 0)
    {
        if (whole > 0) fair.Add(page.Part("Horizon", new(0, top, 0)), whole);
        const float half = 20, apart = 3.4f;
        page.Draw(0, paints.Shade, Box(-half, half, -12, top));
        for (var row = 0; row < 6; row++)
        {
            var first = new Vector2(apart / 2 * (row % 2) - half, top - 0.9f - 1.9f * row);
            var cuts = Enumerable.Range(0, (int)(2 * half / apart)).Select(i => first + new Vector2(apart * i, 0))
                .Select(static start => new[] { start, start + new Vector2(0.8f, -0.6f), start + new Vector2(2, -0.8f) });
            page.Draw(1, paints.Paper, Carving.Row([.. cuts], 0.24f));
        }
    }

    // Adds the mouse, which hops at each tap. If `size` is negative, it looks to the left.
    private void AddMouse(SceneObject scene, float x, float y, float size = 1.2f, float turn = 0, Vector2? hand = null) =>
        scene.Sized(size, new(x, y, 0), turn).Part("Hops", default)
            .Answers(PlayedNote.At(course.Song.Taps), static hop => (hop.move, hop.release) = (new(0, 0.5f, 0), 0.3f)).AddMouse(paints, hand);
}
