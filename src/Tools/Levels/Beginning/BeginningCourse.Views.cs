using System.Numerics;

namespace Segno.Tools;

// The views of the camera.
internal sealed partial class BeginningCourse
{
    // The direction of the sunrise, in degrees to the right of straight ahead.
    private const float Sunward = 22;

    // The time at which the camera turns back from the sunrise, because the path leads far to the left.
    private double LeftTurn => course.Bar(15) + 1;

    private void TurnTheView()
    {
        course.View = new(-16, 24, 0);
        (double Time, Vector3 Angles, float Distance, float Seconds)[] views =
        [
            (1, new(-16, 0, 0), 1.5f, 2),
            // View from above, as the land blossoms.
            (course.Phrase(2) - 0.9, new(21, 6, 0), 2.35f, 2.2f),
            // View along the hills, where the cranes gather.
            (course.Bar(8) - 1.3, new(-18, -20, 0), 1.75f, 2.4f),
            // View to the other side, where the sun rises.
            (course.Phrase(4) + 0.1, new(-18, Sunward, 0), 1.7f, 2.8f),
            (LeftTurn, new(-17, -9, 0), 2, 2.4f),
            // Low view through the arches of fans.
            (course.Phrase(5) - 0.9, new(-29, 0, 0), 1.1f, 2.4f),
            // View down from the broken edge of the path.
            (course.Bar(20) - 0.9, new(16, -12, 0), 1.7f, 1.6f),
            // View from above: the bridge crosses the sea.
            (course.Phrase(6) + 0.6, new(-15, -10, 0), 2, 2.6f),
            (course.Bar(23.7), new(-15, 12, 0), 2, 2.6f),
            // Low view over the water, towards the ship.
            (course.Phrase(7) - 0.8, new(-20, 0, 0), 1.65f, 2.6f),
            (course.Phrase(8) - 0.6, new(-20, 0, 0), 1.5f, 1.2f),
            // View from above onto the flying paper cranes.
            (course.Phrase(9) - 0.6, new(27, 0, 0), 2.3f, 2.2f),
            // Oblique view, in which the great crane flies towards the horizon.
            (course.Bar(34.8), new(2, -24, 0), 1.9f, 2.8f),
            (course.Phrase(10) - 1.2, new(-20, -6, 0), 1.7f, 2.4f),
        ];
        foreach (var (time, angles, distance, seconds) in views) course.Turn(time, angles, seconds, distance);
    }
}
