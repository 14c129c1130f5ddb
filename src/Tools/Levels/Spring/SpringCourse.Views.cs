using System.Numerics;
using Segno.Engine;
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
        course.View = new(-20, 12, 0);
        // Seconds of a turn to a view from above (`down`), to a low view (`rise`), and of most other turns (`usual`).
        const float down = 1.3f, usual = 2, rise = 1.6f;
        (double Time, Vector3 Angles, float Distance, float Seconds)[] views =
        [
            (course.Song.Taps[0], new(-19, 0, 0), 1.3f, usual),
            // A view from above as the land blooms, and then a low view in the first sunlight.
            (course.Phrase(2) - 0.9, new(22, 0, 0), 1.9f, down), (course.Bar(9) - 1.1, new(-18, Aside, 0), 1.6f, rise),
            (course.Phrase(3), new(-18, 0.4f * Aside, 0), 1.7f, usual),
            // Views through the gate that the caterpillar makes, then down onto the lake, and then along the lake.
            (course.Bar(17) - 0.4, new(-25, 0, 0), 1.4f, 1.4f),
            // Behind the gate, the path leads far to the left.
            (course.Bar(20), new(-25, ToLake, 0), 1.4f, 1.2f), (course.Phrase(4) - 0.4, new(30, 0, 0), 1.9f, down),
            (course.Bar(25) - 1.1, new(-21, 0, 0), 1.6f, rise),
            // A low view of the huge mushrooms.
            (course.Phrase(5) - 0.8, new(-22, 0, 0), 1.45f, rise), (course.Phrase(6) - 0.4, new(-17, 0, 0), 1.9f, usual),
            (course.Phrase(7) + 2.4, new(-18, 0, 0), 1.7f, usual), (course.Bar(45), new(24, 0, 0), 2.35f, down),
            (course.Phrase(8) - 0.8, new(-20, 0, 0), 1.4f, rise), (course.Bar(53) - 0.4, new(-20, -Aside, 0), 2, usual),
            // This view includes the horizon with the rainbow.
            (course.Phrase(9) - 0.3, new(-21, 0, 0), 2, usual),
        ];
        foreach (var (time, angles, distance, seconds) in views) course.Turn(time, angles, seconds, distance);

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

        SetFog(course.Phrase(9) - 0.8, 60, 108);

        void SetFog(double time, float from, float to) => course.Put(Moods.Fog(time, from, to, 0.7f), course.On(time));
    }

    // Moves the flower on the horizon to the direction in which the camera looks.
    private SceneObject GoesAlong(SceneObject flower)
    {
        (double Time, float Yaw)[] places = [(course.Phrase(2) + 2, Aside), (course.Phrase(3), 0.4f * Aside), (course.Bar(17) - 0.4, 0),
            (course.Bar(20) - 0.6, ToLake), (course.Phrase(4) + 1, 0),
            (course.Bar(53) - 0.4, -Aside), (course.Phrase(9) - 0.3, 0)];
        // Factor by which the flower on the horizon is larger at first, like a moon.
        const float near = 1.55f;
        var place = new Vector3(9, -12, 0);
        flower = flower.Part("Near", place).Floats(places[0].Time, 2.5f, 1, -place);
        flower.Transform.LocalScale = new(near);
        flower.Swells(places[0].Time, 2.5f, 1, new(1 / near));
        var before = 0f;
        foreach (var (time, yaw) in places)
        {
            var aside = Daybreak.Distance * MathF.Tan(yaw * Maths.Radians);
            flower = flower.Part("Aside", default).Floats(time, 2.5f, 1, new(aside - before, 0, 0));
            before = aside;
        }

        // While the flower sleeps, it is larger and stands higher, so that its whole face is above the hills.
        const float asleep = 1.35f;
        foreach (var (time, up, size) in new[] { (places[0].Time + 0.5, -6, asleep), (course.Phrase(7) - 1, 6 / asleep, 1 / asleep) })
            flower = flower.Part("Sleeps", default).Floats(time, 1, 1, new(0, up, 0)).Swells(time, 1, 1, new(size));
        // The flower is larger between the gate of the caterpillar and the lake.
        const float large = 1.2f;
        foreach (var (time, down, size) in new[] { (course.Bar(20) - 1, -7, large), (course.Phrase(4) + 1, 7 / large, 1 / large) })
            flower = flower.Part("Size", default).Floats(time, 1, 1, new(0, down, 0)).Swells(time, 1, 1, new(size));

        // The flower sinks below the horizon shortly before the rain and comes up again shortly before the rain ends. Later the flower lies on the lawn.
        foreach (var (time, up) in new[] { (course.Phrase(5) - 2.5, -80), (course.Phrase(6) - 1.2, 80), (course.Bar(44), -80), (course.Phrase(8) - 1.6, 80) })
            flower = flower.Part("Hides", default).Floats(time, time > course.Phrase(7) ? 1.2f : 2.5f, 1, new(0, up, 0));
        // At the end the flower dives below the horizon, and comes up at the end of the path.
        return flower.Part("Dives", default).Floats(course.Phrase(9) - beat, beat, 1, new(0, -60, 0), Ease.InBack);
    }
}
