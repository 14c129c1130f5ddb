using System.Numerics;
using Segno.Game;

namespace Segno.Tools;

// The views of the camera, and the fog that suits them.
internal sealed partial class SpringCourse
{
    // The largest angle in degrees by which the camera turns to the side.
    private const float Aside = 25;

    // The yaw of the camera between the gate of the caterpillar and the lake, in degrees.
    private const float ToLake = -11;

    private void LookAround()
    {
        course.UsesCameraView = true;
        course.View = new(-15, 12, 0);
        // Seconds of a turn to a view from above (`down`), to a low view (`rise`), and of most other turns (`usual`).
        const float down = 1.3f, usual = 2, rise = 1.6f;
        (double Time, Vector3 Angles, float Distance, float Seconds)[] views =
        [
            (course.Song.Taps[0], new(-19, 0, 0), 1.3f, usual),
            // A view from above as the land blooms, and then a low view in the first sunlight.
            (course.Phrase(2) - 0.9, new(22, 0, 0), 1.9f, down), (course.Bar(9) - 1.1, new(-23, Aside, 0), 1.5f, rise),
            (course.Phrase(3), new(-18, 0.4f * Aside, 0), 1.7f, usual),
            // Views through the gate that the caterpillar makes, then down onto the lake, and then along the lake.
            (course.Bar(17) - 0.4, new(-25, 0, 0), 1.4f, 1.4f),
            // Behind the gate, the path leads far to the left.
            (course.Bar(20), new(-25, ToLake, 0), 1.4f, 1.2f), (course.Phrase(4) - 0.4, new(30, 0, 0), 1.9f, down),
            (course.Bar(25) - 1.1, new(-21, 0, 0), 1.6f, rise),
            // A low view of the huge mushrooms.
            (course.Phrase(5) - 0.8, new(-25, 0, 0), 1.45f, rise), (course.Phrase(6) - 0.4, new(-23, 0, 0), 1.8f, usual),
            (course.Phrase(7) + 2.4, new(-24, 0, 0), 1.6f, usual), (course.Bar(45), new(24, 0, 0), 2.35f, down),
            (course.Phrase(8) - 0.8, new(-25, 0, 0), 1.4f, rise), (course.Bar(53) - 0.4, new(-24, -Aside, 0), 1.9f, usual),
            (course.Phrase(9) - 0.3, new(-21, 0, 0), 2, usual),
        ];
        foreach (var (time, angles, distance, seconds) in views) course.Turn(time, angles, seconds, distance);

        // The egg shines through the dark.
        SetFog(0, 60, 120);
        // There is little fog in the views from above.
        foreach (var time in new[] { course.Phrase(2) - 0.3, course.Phrase(4) + 0.2, course.Bar(45) + 1 }) SetFog(time, 66, 130);
        // The fog hides the far edge of the land while the camera turns down.
        SetFog(course.Phrase(4) - 0.6, 36, 72);
        SetFog(course.Bar(45) - 0.6, 48, 82);
        foreach (var time in new[] { course.Bar(9) - 1.1, course.Bar(25) - 1.1, course.Phrase(5) - 0.8, course.Phrase(8) - 0.8 })
        {
            SetFog(time - 0.1, 44, 80);
            SetFog(time + 0.9, 38, 104);
        }

        // The petals around the largest sunflower stay bright.
        SetFog(course.Phrase(8) + 0.9, 64, 130);
        SetFog(course.Phrase(9) - 0.8, 60, 108);

        void SetFog(double time, float from, float to) => course.Put(Moods.Fog(time, from, to, 0.7f), course.On(time));
    }
}
