using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A carousel pig wants to bathe in the mud, but the pole through its back holds it above. It hops into the puddle on the pole, reaches down in its sleep,
/// kisses its reflection and bends the pole, which throws it into a tub of soap. The tub leaks, the ground becomes mud, and the pole sinks. The white line
/// curls the pig's tail, which was straight until then.
/// </summary>
internal sealed partial class ParkCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.8;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // The distance between the layers of a scene, as a share of the usual one. The path would disappear behind a deeper scene.
    private const float Depth = 0.35f;

    // The usual height of the mud.
    private const float Surface = -1.2f;

    // The distance from the middle up to which no light is on the mud around a figure or the foot of the pole.
    private const float Calm = 6;

    // The number of bars of the song.
    private const int AllBars = 36;

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly ParkPig pig, muddyPig, reflection, shadow;
    private readonly CarouselPole pole;
    private readonly ParkMud mud;
    private readonly ParkSoap soap;
    private readonly ParkFair fair;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        (pig, muddyPig, reflection, shadow) = (new(paints.Pig), new(paints.Muddy), new(paints.Reflection), new(paints.Shadow));
        (pole, mud, soap) = (new(paints), new(paints), new(paints));
        fair = new(paints, pole);
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    public static void Build(CourseBuilder course) => new ParkCourse(course).Paint();

    private void Paint()
    {
        (course.IsPrint, course.HasGoldenGate, course.CameraShift) = (true, false, new(0, 17, 0));
        course.Ground = paints.Ground;
        course.LayGrowingPath(3, Lead);
        TurnTheView();
        course.AddPages(paints.Page,
            (0, paints.Green, RideTheCarousel),
            (course.Bar(4), paints.Plum, NearlyTouchTheMud),
            (course.Bar(5), paints.Petrol, RiseAgain),
            (course.Bar(9), paints.Plum, LeaveTheCarousel),
            (course.Bar(10), paints.Green, HopOnThePole),
            (course.Bar(11.5), paints.Petrol, LandInThePuddle),
            (course.Bar(13), paints.Night, SleepAboveTheMud),
            (course.Bar(16.5), paints.Petrol, WakeUp),
            (course.Bar(17), paints.Plum, KissTheReflection),
            (course.Bar(19), paints.Green, SpinAroundThePole),
            (course.Bar(21), paints.Petrol, LeanToTheRight),
            (course.Bar(22.5), paints.Green, LeanToTheLeft),
            (course.Bar(24), paints.Plum, LeanToTheMud),
            (course.Bar(25), paints.Petrol, HangFromThePole),
            (course.Bar(27), paints.Night, FlyThroughTheAir),
            (course.Bar(28.5), paints.Plum, DiveIntoTheSoap),
            (course.Bar(30), paints.Petrol, SitInTheSoap),
            (course.Bar(31.5), paints.Green, ShineMoreThanEver),
            (course.Bar(33), paints.Night, SinkSlowly),
            (course.Bar(36), paints.Night, BatheInTheMud));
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

    // Adds a part in front of the pig. Its shapes look as large as on the page.
    private static SceneObject Before(SceneObject part)
    {
        const float away = 1.9f;
        return part.Sized(1 - Depth * away * Pages.Shrink, new(0, 0, -away));
    }

    // Adds a part that moves up by an offset at some bars.
    private SceneObject Moved(SceneObject scene, float by, params ReadOnlySpan<float> bars)
    {
        foreach (var bar in bars) scene = scene.Part("Moved", default).Steps(new(0, by, 0), Pages.Appears(course.Bar(bar)));
        return scene;
    }

    // Adds the dry ground around the puddle.
    private void AddMeadow(SceneObject page) => page.Draw(0, paints.Scroll, Outlines.Box(-22, 22, -12, Surface));

    // Adds a painting that is visible from one bar to another one. It springs into its place, and sinks a little on every second beat.
    private SceneObject Scene(SceneObject page, double from, double to = AllBars + 1)
    {
        var time = Pages.Appears(course.Bar(from));
        var scene = page.Shown(time, to <= AllBars ? Pages.Appears(course.Bar(to)) : double.MaxValue).Rises(time, new(0, 0.7f, 0), 0.25f)
            .Part("Sinks", default).Answers(PlayedNote.At(course.Beats(course.Bar(from), course.Bar(to), 2)),
                static sink => (sink.move, sink.release) = (new(0, -0.25f, 0), 0.4f)).Part("Layers", default);
        scene.Transform.LocalScale = new(1, 1, Depth);
        return scene;
    }
}
