using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// From where one looks: as small as an insect, as high as a bird, or over the fields.
internal sealed partial class SpringCourse
{
    // To the right, and later to the left; the flower on the horizon comes along.
    private const float Aside = 25;

    private void LookAround()
    {
        course.MindsView = true;
        course.View = new(-15, 12, 0);
        (double Time, Vector3 Angles, float Distance)[] views =
        [
            (course.Song.Taps[0], new(-19, 0, 0), 1.3f),
            // The land opens below the eye, and then lies there in the first sun.
            (course.Phrase(2) - 0.5, new(22, 0, 0), 1.9f), (course.Bar(9) - 0.8, new(-18, Aside, 0), 1.6f),
            (course.Phrase(3), new(-18, 0.4f * Aside, 0), 1.7f), (course.Phrase(4) + 0.3, new(30, 0, 0), 1.9f),
            // Below the mushrooms.
            (course.Phrase(5) - 0.4, new(-23, 0, 0), 1.2f), (course.Phrase(6), new(-17, 0, 0), 1.9f),
            // The butterfly takes it along.
            (course.Phrase(7) - 0.5, new(-18, 0, 0), 1.7f), (course.Bar(45), new(22, 0, 0), 2),
            (course.Phrase(8) - 0.8, new(-20, 0, 0), 1.4f), (course.Bar(53) - 0.4, new(-17, -Aside, 0), 2), (course.Phrase(9), new(28, 0, 0), 2.35f),
        ];
        foreach (var (time, angles, distance) in views)
        {
            course.Turn(time, angles);
            course.StepBack(time, distance);
        }

        // From above, the air is clear.
        foreach (var (time, from, to) in new[] { (course.Phrase(2), 66, 130), (course.Bar(9), 38, 104), (course.Phrase(4), 66, 130),
            (course.Phrase(5), 38, 104),
            (course.Bar(45), 66, 130), (course.Phrase(8) - 0.5, 38, 104), (course.Phrase(9), 90, 170) })
            course.Put(Moods.Fog(time, from, to), course.On(time));
    }

    // While nobody sees it, it goes to where one looks next.
    private SceneObject GoesAlong(SceneObject flower)
    {
        (double Time, float Yaw)[] places = [(course.Phrase(2) + 2, Aside), (course.Phrase(3), 0.4f * Aside), (course.Phrase(4) + 2.5, 0),
            (course.Bar(53) - 0.4, -Aside), (course.Phrase(9) + 2.5, 0)];
        // In the night it sleeps as near as a moon.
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

        return flower;
    }
}
