using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A cow whose fringe covers its eyes eats the string of a kite, and a storm carries both away. High up, the wind lifts the fringe, and the cow sees that it
/// flies. At the end, the whole farm lands on its back. The path is the string.
/// </summary>
internal sealed partial class AutumnCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();

    // Duration of half a bar in seconds.
    private readonly float beat;

    private readonly ShaggyCow cow;

    private AutumnCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat * 1.5f);
        cow = new(paints, beat);
    }

    public static void Build(CourseBuilder course) => new AutumnCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Pages.Appears(course.Phrase(i + 1)), Pages.Cut);
        TurnTheView();
        Action<SceneObject>[] pictures =
            [EatTheString, WaitForTheStorm, LeaveTheGround, FlyOverhead, CircleTheStorm, OpenTheEyes, LookIntoTheStorm, FallSoftly, CarryTheFarm];
        foreach (var (i, draw) in pictures.Index())
        {
            var (from, to) = (Pages.Appears(course.Phrase(i + 1)), course.PageEnd(i + 1));
            var page = course.AddPage(from, to, paints.Page);
            draw(page);
            page.Within(from, to);
        }
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-36, 0, 0));
        foreach (var (phrase, angles, distance) in new (int, Vector3, float)[]
        {
            (2, new(-30, 0, 0), 2), (3, new(-20, 0, 0), 2), (4, new(-27, 0, 0), 2.2f), (5, new(-30, 0, 0), 2), (6, new(-34, 0, 0), 2),
            (7, new(-20, 0, 0), 2.2f), (8, new(-32, -22, 0), 2), (9, new(-34, 22, 0), 2.1f),
        })
            course.Turn(course.Phrase(phrase) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the player's taps in a phrase as notes.
    private PlayedNote[] Taps(int phrase) =>
        [.. PlayedNote.At(course.Song.Taps.Where(tap => tap > course.Phrase(phrase) - 0.05 && tap < course.PhraseEnd(phrase) - 0.05))];
}
