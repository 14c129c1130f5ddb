using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A wood in which everything loose flies, and each tap turns the wind.</summary>
internal sealed partial class AutumnCourse
{
    private const float ViewSeconds = 2.6f;

    // Of the usual view: how far off the eye is, how steeply it looks down, and how high above the ground it is when the hills stand where the land ends.
    private const float EyeDistance = 24, EyeAngle = 45, UsualEye = 17;

    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();
    private readonly float beat;
    private readonly Balloons balloons;

    // The first one is that of the start.
    private readonly (double Time, Vector3 Angles, float Distance)[] views;

    private AutumnCourse(CourseBuilder course)
    {
        (this.course, beat, balloons) = (course, course.Beat * 1.5f, new(paints, course.Beat * 1.5f));
        views =
        [
            (0, new(-26, 14, 0), 1.5f),
            (course.Song.Taps[0], new(-26, 3, 0), 1.5f),
            (course.Phrase(2) - 0.4, new(-17.5f, 26, 0), 1.85f),
            (course.Phrase(3) - 0.4, new(-18, -4, 0), 1.8f),
            (course.Phrase(4) - 0.4, new(13, 0, 0), 2),
            (course.Phrase(5) - 1.4, new(-22, 5, 0), 1.45f),
            (course.Bar(35), new(-22, -5, 0), 1.45f),
            (course.Phrase(6) - 0.4, new(-17.5f, -25, 0), 1.85f),
            (course.Phrase(7) - 1, new(-26, 0, 0), 1.7f),
            (course.Phrase(8) - 0.4, new(-28, 0, 0), 1.5f),
            (course.Phrase(9) - 0.4, new(-17, 0, 0), 1.6f),
        ];
    }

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
        SewFields();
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

    // Low before the sun, from the side, wide, from above, near in the dark, from the other side, below the whirl and low again: one idea for each phrase.
    private void MoveTheCamera()
    {
        (course.View, course.Zoom) = (views[0].Angles, views[0].Distance);
        foreach (var (time, angles, distance) in views.Skip(1))
        {
            course.Turn(time, angles, ViewSeconds);
            course.StepBack(time, distance, ViewSeconds);
        }

        // From above, and below the whirl, all is near enough to have its colours.
        course.Put(Moods.Fog(course.Phrase(4) - 0.4, 64, 100), course.On(course.Phrase(4)));
        course.Put(Moods.Fog(course.Phrase(5) - 1.4, AutumnLevel.Air.From, AutumnLevel.Air.To), course.On(course.Phrase(5)));
        course.Put(Moods.Fog(course.Phrase(7) - 0.4, 56, 100), course.On(course.Phrase(7)));
        course.Put(Moods.Fog(course.Phrase(8) - 0.4, AutumnLevel.Air.From, AutumnLevel.Air.To), course.On(course.Phrase(8)));
    }

    // The lower the eye, the higher the land ends.
    private SceneObject Horizon(SceneObject sky)
    {
        var first = LandEnd(views[0]);
        var horizon = sky.Part("Land", new(0, first, 0));
        foreach (var view in views.Skip(1)) horizon.Floats(view.Time, ViewSeconds, 1, new(0, LandEnd(view) - first, 0));
        return horizon;

        static float LandEnd((double Time, Vector3 Angles, float Distance) view) =>
            UsualEye - EyeDistance * view.Distance * MathF.Sin((EyeAngle + view.Angles.X) * Maths.Radians);
    }

    // Seen from the side, other things stand before the path than from behind.
    private bool HidesPath(Spot spot, float radius, float height)
    {
        var yaw = views.Last(view => view.Time <= Math.Max(spot.Time, 0)).Angles.Y * Maths.Radians;
        return course.Beats(spot.Time - 4, spot.Time + 6, 0.25).Any(time =>
        {
            var way = course.Way.At(Math.Clamp(time, 0, course.Song.End)) - spot.Place;
            var (ahead, aside) = (way.X * MathF.Sin(yaw) + way.Z * MathF.Cos(yaw), way.X * MathF.Cos(yaw) - way.Z * MathF.Sin(yaw));
            return ahead > 0 && ahead < 2 * (height - course.Depth) && MathF.Abs(aside) < radius + 1.6f;
        });
    }

    private void Plant(SceneObject tree, double time, bool isLeft, float radius, float height, float nearest, float farthest)
    {
        if (course.FindRoom(time, isLeft, radius, height, nearest, farthest) is { } spot && !HidesPath(spot, radius, height))
            course.Put(tree.Casts(0.8f * radius, 0.7f * height, paints.Deep), spot);
    }
}
