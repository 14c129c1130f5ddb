using System.Numerics;

namespace Segno.Tools;

/// <summary>A wood in which everything loose flies, and each tap turns the wind.</summary>
internal sealed partial class AutumnCourse
{
    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();
    private readonly float beat;

    private AutumnCourse(CourseBuilder course) => (this.course, beat) = (course, course.Beat * 1.5f);

    public static void Build(CourseBuilder course) => new AutumnCourse(course).Raise();

    private void Raise()
    {
        LayFloor();
        course.Wear(paints.Phrases, 0.2f);
        MoveTheCamera();
        course.Land(paints.Ground, paints.Deep);
        course.Put(Gale.Stream(paints.Breath, paints.Gold, paints.Rust), new(0, new(0, 5, 12), 0));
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
        course.Floor(course.Phrase(3), width: 3);
        course.Floor(course.Phrase(7), width: 2.8f);
    }

    // Near, low, from above, far: one idea for each phrase.
    private void MoveTheCamera()
    {
        course.View = new(-7, 14, 0);
        (double Time, Vector3 Angles, float Distance)[] views =
        [
            (course.Song.Taps[0], new(-4, 0, 0), 1),
            (course.Phrase(2), new(-9, 9, 0), 0.95f),
            (course.Phrase(3), new(9, -5, 0), 1.1f),
            (course.Phrase(4), new(-13, -8, 0), 1),
            (course.Phrase(5), new(-6, 12, 0), 0.85f),
            (course.Bar(35), new(-10, -14, 0), 1),
            (course.Phrase(6) + 2, new(-17, -5, 0), 1),
            (course.Phrase(7), new(2, 14, 0), 1.15f),
            (course.Phrase(8), new(-16, 0, 0), 1),
            (course.Phrase(9), new(-8, 0, 0), 1.1f),
        ];
        foreach (var (time, angles, distance) in views)
        {
            var begin = Math.Max(time - 0.4, course.Song.Taps[0]);
            course.Turn(begin, angles, 3);
            course.StepBack(begin, distance * course.Zoom, 3);
        }
    }
}
