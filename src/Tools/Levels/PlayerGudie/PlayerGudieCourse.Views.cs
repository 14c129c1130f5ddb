namespace Segno.Tools;

internal sealed partial class PlayerGudieCourse
{
    private const float Above = 24;

    private void TurnTheView()
    {
        (double Time, float Pitch, float Yaw, float Distance, float Seconds)[] views =
        [
            (0.1, -19, 0, 1.95f, 1.6f),
            // View from above of the whale on the ground.
            (course.Bar(13) - beat, Above, 0, 2.4f, 2.2f),
            (course.Bar(16) - 2 * beat, -19, 0, 1.95f, 2.2f),
            // The whole sheet with all drawings is in view at the end.
            (course.Bar(31) - 1, -17, 0, 2.4f, 3),
            (course.Bar(33), -17, 0, 2.4f, 2),
        ];
        foreach (var (time, pitch, yaw, distance, seconds) in views) course.Turn(time, new(pitch, yaw, 0), seconds, distance);
    }
}
