namespace Segno.Tools;

/// <summary>
/// A knitted cow chews a loose thread, which is its own coat. Row by row, the line pulls off all of its wool, and then each woollen thing in which the bare cow
/// hides. The cow finds its wool as a ball, catches the thread and knits a new coat, but the wool of the last sock is too short. The path is the thread, and
/// after the last note, the line completes the sock.
/// </summary>
internal sealed partial class AutumnCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();

    // Duration of one of the two beats of a bar in seconds.
    private readonly float beat;

    private readonly KnittedCow cow;

    private AutumnCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat * 1.5f);
        cow = new(paints, beat);
    }

    public static void Build(CourseBuilder course) => new AutumnCourse(course).SetUp();

    private void SetUp()
    {
        // The path lies in the lower part of the window, below the cow.
        course.CameraShift = new(0, 17, 0);
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        var looks = paints.Looks;
        course.AddPages(paints.Page,
            (course.Phrase(1), looks[0], ChewTheThread),
            (course.Phrase(2), looks[1], RaiseTheCurtain),
            (course.Phrase(3), looks[2], LoseTheCoat),
            (course.Phrase(4), looks[3], HideInTheSock),
            (course.Phrase(5), looks[4], PeepThroughTheWool),
            (course.Bar(32), looks[4], OpenTheEyes),
            (course.Bar(35), looks[5], HideBehindTheTree),
            (course.Phrase(6), looks[6], HideBehindTheCurtain),
            (course.Phrase(7), looks[7], ChaseTheBall),
            (course.Phrase(8), looks[8], KnitTheCoat),
            (course.Bar(56.5), looks[8], StickInTheCoat),
            (course.Bar(58), looks[8], BeginTheSock),
            (course.Phrase(9), looks[9], KnitTheLastSock));
        TurnTheView();
    }

    private void TurnTheView()
    {
        const float distance = 2;
        (course.Zoom, course.View) = (distance, new(-36, 0, 0));
        foreach (var (i, angle) in new[] { -32, -36, -32, -36, -32, -36, -32, -34 }.Index())
            course.Turn(course.Phrase(i + 2) - 0.2, new(angle, 0, 0), ViewTurn, distance);
    }

    // Returns the time of one of the three strokes in a bar. The first one has the number 0, and numbers from 3 on lie in the next bars.
    private double Tug(int bar, int number) => course.Bar(bar + number / 3.0);

    // Returns the player's taps in a phrase as notes.
    private PlayedNote[] Taps(int phrase) =>
        [.. PlayedNote.At(course.Song.Taps.Where(tap => tap > course.Phrase(phrase) - 0.05 && tap < course.PhraseEnd(phrase) - 0.05))];
}
