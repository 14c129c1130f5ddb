namespace Segno.Tools;

internal sealed partial class PlayerGudieCourse
{
    private const float Above = 24;

    private void TurnTheView()
    {
        // The camera starts close to the line and then moves back.
        course.StepBack(0.1, 1.95f, 1.6f);
        SwingAlong();
        (double Time, float Pitch, float Yaw, float Distance, float Seconds)[] views =
        [
            (course.Bar(5) - beat, -17, 12, 1.95f, 2.4f),
            // View from low down, because the rocket flies in the sky.
            (course.Bar(8) + beat, -21, 0, 1.9f, 1.8f),
            // View of the nautical chart from above.
            (course.Bar(13), Above, 0, 2.4f, 2.2f),
            // Low view over the sea, as soon as the head of the serpent becomes real.
            (course.Bar(16) - 2 * beat, -20, -8, 1.9f, 2.2f),
            // Low view behind the line, which runs straight at the lighthouse.
            (course.Bar(20) + 0.1, -26, -32, 1.6f, 1.4f),
            (course.Bar(21) + 0.8, -15, 6, 1.9f, 2),
            // View of the books, over which the walrus leans.
            (course.Bar(23) + beat, -18, -8, 1.9f, 2.4f),
            // Low view of the rainbow.
            (course.Bar(25) + beat, -19, 0, 2, 2.4f),
            // Closer view for the end.
            (Scene(6) - 1, -22, 0, 1.75f, 3),
        ];
        foreach (var (time, pitch, yaw, distance, seconds) in views) course.Turn(time, new(pitch, yaw, 0), seconds, distance);
    }

    // The camera swings from side to side at the first turns.
    private void SwingAlong()
    {
        const float pitch = -17, middle = 10, aside = 4;
        foreach (var (i, corner) in course.Way.Corners.Index().Skip(1).TakeWhile(corner => corner.Item < Scene(2) - beat))
            course.Turn(corner - 0.4, new(pitch, middle + (i % 2 == 0 ? aside : -aside), 0), 1.8f);
    }
}
