using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The chassis of an amplifier: at each corner stands something that the tap sets off, and current runs ahead of the line.</summary>
internal sealed partial class AllAboutUsCourse
{
    private const float Depth = 1.3f;

    private readonly CourseBuilder course;
    private readonly AllAboutUsPaints paints = new();

    // What stands there for good, and what moves in it.
    private readonly SceneObject chassis, moving;

    // What each tap sets off.
    private readonly List<SceneObject>[] played;

    private AllAboutUsCourse(CourseBuilder course)
    {
        (this.course, played) = (course, new List<SceneObject>[course.Song.Taps.Length]);
        chassis = new("Chassis", course.Root);
        chassis.Add<StaticObjectsContainer>();
        moving = new("Moving", course.Root);
    }

    public static void Build(CourseBuilder course) => new AllAboutUsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        LayPath();
        course.Wear(paints.Phrases);
        course.Land(paints.Ground, paints.Deep);
        LookAround();
        LineTheStraights();
        WarmTheStart();
        SinkSpeakers(1.5);
        BuildTheMachine();
        SinkSpeakers(1);
        PrintLines();
        RunTheTape();
        BuildTown();
        Touches.Play(course, played);
        SetTheStage();
    }

    private void LayPath()
    {
        course.Floor(0, width: 3.1f, thickness: 0.3f);
        course.Floor(course.Phrase(2), width: 2.95f);
        course.Floor(course.Phrase(4), width: 2.8f);
        course.Floor(course.Phrase(6), width: 2.82f);
    }

    private void LookAround()
    {
        course.View = new(-23, 10, 0);
        (double Time, Vector3 Angles)[] views =
        [
            (course.Song.Taps[0], new(-21, 4, 0)), (course.Phrase(2), new(-19, -4, 0)), (course.Phrase(3), new(-15, -8, 0)), (course.Phrase(4), new(-18, 5, 0)),
            (course.Phrase(7), new(-22, 0, 0)),
        ];
        foreach (var (time, angles) in views) course.Turn(time, angles);
        // From above while the tape runs alone, so that one has forgotten the robot when it comes.
        course.Turn(course.Phrase(5), new(6, -12, 0));
        course.Turn(course.Phrase(6) - 0.9, new(-21, 0, 0), 1.3f);
        // Near while the machine is cold, and at the faders; the whole of it for the climax.
        foreach (var (time, times) in new[] { (course.Song.Taps[0], 1.3f), (course.Phrase(2), 1.55f), (course.Phrase(3), 1.7f), (course.Phrase(4), 1.45f),
            (course.Phrase(5), 1.3f), (course.Phrase(6), 1.85f) })
            course.StepBack(time - 0.4, times);
    }
}
