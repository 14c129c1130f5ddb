using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// An elephant visits a fair, and each ride breaks below him. The mouse rides on him instead, with what is left. At last, he notices that he is the best
/// ride himself. He is so large that the path, a strip of tickets, mostly runs over his dark body.
/// </summary>
internal sealed partial class ParkCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.8;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // The number of bars of the song.
    private const int AllBars = 36;

    // A trunk that curls to the side below the tusks, so that the path lies on the calm chest.
    private static readonly Vector3[] Curled = [new(0.2f, -2.6f, 2), new(1.6f, -4.3f, 1.6f), new(4, -4, 1.2f)];

    // A trunk that points up.
    private static readonly Vector3[] Raised = [new(0, 1.2f, 1.6f), new(-0.2f, 3.6f, 1.4f), new(0.9f, 5.2f, 1.2f)];

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly ParkElephant elephant;
    private readonly ParkRides rides;
    private readonly DistantFair fair;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        (elephant, rides, fair) = (new(paints), new(paints, paints.Rail, paints.White), new(new(paints, paints.Shade, paints.Paper)));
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
            (0, paints.Morning, WishForARide),
            (course.Bar(5), paints.Noon, RideTheSwing),
            (course.Bar(9), paints.Afternoon, RideTheWheel),
            (course.Bar(13), paints.Noon, FlyWithBalloons),
            (course.Bar(17), paints.Morning, JumpOnTheTrampoline),
            (course.Bar(19), paints.Noon, FallIntoThePit),
            (course.Bar(21), paints.Afternoon, LookIntoTheMirror),
            (course.Bar(25), paints.Evening, HitTheStriker),
            (course.Bar(28.5), paints.Night, StayAlone),
            (course.Bar(31.5), paints.Evening, CarryTheMice),
            (course.Bar(35), paints.Morning, BecomeTheFair));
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
            .Part("Sinks", new(0, 0, -0.7f)).Answers(PlayedNote.At(course.Beats(course.Bar(from), course.Bar(to), 2)),
                static sink => (sink.move, sink.release) = (new(0, -0.2f, 0), 0.4f));
    }

    // Adds the ground, which is as dark as the elephant. It sags to the height `low` below him. Wide windows show the fair, in which some rides are broken.
    private void AddGround(SceneObject page, float low, int broken) => AddGround(page, fair, low, broken, 9.5f);

    // The hollow has half of its depth at the distance `width` from its middle.
    private void AddGround(SceneObject page, DistantFair all, float low, int broken, float width)
    {
        const float depth = 5;
        const int half = 20;
        page.Draw(8, paints.Hide, [.. Enumerable.Range(-half, 2 * half + 1).Select(x => new Vector2(x, Height(x))), new(half, -12), new(-half, -12)]);
        all.Add(page.Part("Fair", default), Height, broken);

        float Height(float x) => low + depth * x * x / (x * x + width * width);
    }

    // Adds the mouse, which hops at each tap. If `size` is negative, it looks to the left.
    private void AddMouse(SceneObject scene, float x, float y, float size = 1.2f, float turn = 0, Vector2? hand = null) =>
        scene.Sized(size, new(x, y, 0), turn).Part("Hops", default)
            .Answers(PlayedNote.At(course.Song.Taps), static hop => (hop.move, hop.release) = (new(0, 0.5f, 0), 0.3f)).AddMouse(paints, hand);
}
