using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The chassis of an amplifier: at each corner stands something that the tap sets off, and current runs ahead of the line.</summary>
internal sealed partial class AllAboutUsCourse
{
    private const float Depth = 1.3f;

    private readonly CourseBuilder course;
    private readonly AllAboutUsPaints paints = new();

    // What stands there for good.
    private readonly SceneObject chassis;

    private AllAboutUsCourse(CourseBuilder course)
    {
        this.course = course;
        chassis = new("Chassis", course.Root);
        chassis.Add<StaticObjectsContainer>();
    }

    public static void Build(CourseBuilder course) => new AllAboutUsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        LayPath();
        course.Wear(paints.Phrases);
        course.Land(paints.Ground, paints.Deep);
        LookAround();
        PlayTheMachine();
        BuildTown();
        SetTheStage();
    }

    private void LayPath()
    {
        course.Floor(0, width: 2.8f, thickness: 0.3f);
        course.Floor(course.Phrase(2), width: 2.6f);
        course.Floor(course.Phrase(4), width: 2.5f);
        course.Floor(course.Phrase(6), width: 2.4f);
    }

    private void LookAround()
    {
        (double Time, Vector3 Angles)[] views =
        [
            (course.Song.Taps[0], new(-14, 6, 0)), (course.Phrase(2), new(-20, 0, 0)), (course.Phrase(3), new(4, -10, 0)), (course.Phrase(4), new(-20, 5, 0)),
            (course.Phrase(5), new(-8, -8, 0)), (course.Phrase(6), new(-24, 0, 0)), (course.Phrase(7), new(-27, 0, 0)),
        ];
        foreach (var (time, angles) in views) course.Turn(time, angles);
    }
}
