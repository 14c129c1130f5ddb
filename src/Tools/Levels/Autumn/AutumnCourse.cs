using System.Numerics;

namespace Segno.Tools;

/// <summary>A wood in which everything loose flies, and each tap turns the wind.</summary>
internal sealed partial class AutumnCourse
{
    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();
    private readonly float beat;
    private readonly Balloons balloons;

    private AutumnCourse(CourseBuilder course) => (this.course, beat, balloons) = (course, course.Beat * 1.5f, new(paints, course.Beat * 1.5f));

    public static void Build(CourseBuilder course) => new AutumnCourse(course).Raise();

    private void Raise()
    {
        LayFloor();
        course.Wear(paints.Phrases, 0.2f);
        MoveTheCamera();
        course.Land(paints.Ground, paints.Deep);
        course.Put(Gale.Stream(paints.Breath, paints.Gold, paints.Rust), new(0, new(0, 5, 12), 0));
        RollBale();
        Edge();
        Birches();
        Fields();
        Wheat();
        Lull();
        Hill();
        Village();
        Avenue();
        Home();
        Surround();
        StrewLeaves();
        Fly();
        Gale.Blow(course);
    }

    private void LayFloor()
    {
        course.Floor(0, width: 3.2f, thickness: 0.5f);
        course.Floor(course.Phrase(3), width: 3.1f);
        course.Floor(course.Phrase(7), width: 2.9f);
    }

    // Near, low, from above, far: one idea for each phrase.
    private void MoveTheCamera()
    {
        course.View = new(-17, 14, 0);
        (double Time, Vector3 Angles, float Distance)[] views =
        [
            (course.Song.Taps[0], new(-17, 0, 0), 1),
            (course.Phrase(2), new(-16, 6, 0), 0.95f),
            (course.Phrase(3), new(-18, -4, 0), 1.2f),
            (course.Phrase(4), new(-16, -4, 0), 1.1f),
            (course.Phrase(5), new(-14, 8, 0), 0.9f),
            (course.Bar(35), new(-14, -8, 0), 1),
            (course.Phrase(6) + 2, new(-19, -5, 0), 1.1f),
            (course.Phrase(7) - 1, new(-20.5f, 2, 0), 1.35f),
            (course.Phrase(8), new(-16, 0, 0), 1),
            (course.Phrase(9), new(-17, 0, 0), 1.2f),
        ];
        foreach (var (time, angles, distance) in views)
        {
            var begin = Math.Max(time - 0.4, course.Song.Taps[0]);
            course.Turn(begin, angles, 3);
            course.StepBack(begin, distance * course.Zoom, 3);
        }
    }
}
