using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A fair at noon. Twice the path splits, and the beat on which one taps picks the road, whose colour the fair wears from then on.</summary>
internal sealed partial class ParkCourse
{
    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly float beat;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    public static void Build(CourseBuilder course) => new ParkCourse(course).Set();

    private void Set()
    {
        course.Wear(paints.Phrases, 0.6f);
        course.Floor(0, width: 3, thickness: 0.7f);
        course.Floor(course.Phrase(2), width: 2.8f);
        course.Floor(course.Song.Crowns[0] + 0.4, width: 2.6f);
        course.Floor(course.Song.Crowns[1] + 0.4, width: 2.4f);
        LookAround();
        // It is noon.
        new SceneObject("Sun", course.Root).Add<LevelLightController>(static sun => sun.lightQuaternion = Maths.FromEuler(new(66, -20, 0)));
        course.Land(paints.Ground, paints.Deep);
        foreach (var fork in forks) MarkRoads(fork);
        AddHorizon();
        Mow();
        Open();
        Theme();
        Ride();
        Wheels();
        Cheer();
        Feast();
        End();
        Surround();
    }

    // One idea a phrase; from far off where one has to choose.
    private void LookAround()
    {
        (double Time, Vector3 Angles)[] views = [(course.Song.Taps[0], new(-6, 0, 0)), (course.Phrase(2), new(-13, 7, 0)),
            (course.Phrase(4) + 1, new(-9, -8, 0)), (course.Phrase(6) + 1, new(-14, 8, 0)), (course.Phrase(7) - 1, new(-16, 0, 0))];
        foreach (var (time, angles) in views) course.Turn(time, angles);
        foreach (var fork in forks)
        {
            // Along the rails, so that all rungs are seen.
            course.Turn(fork.Leave - 5 * beat, new(0, course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2, 0));
            course.Turn(fork.End, default);
            course.StepBack(fork.Leave - 5 * beat, 2.1f);
            course.StepBack(fork.End + beat, course.Zoom);
        }
    }

    // Each rung wears the colour of its road, and so does the fair behind it.
    private void MarkRoads(Fork fork)
    {
        const float trim = 0.3f;
        var (width, length) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var (number, middle) = (fork.First + road, course.OnRung(fork, road, 0.5f));
            var color = paints.Roads[number];
            foreach (var side in new[] { -1, 1 }) course.Solid("Cube", Aside(middle, side * (width - trim) / 2), new(trim, 0.06f, length - width), color);

            var balloons = Rides.Balloons(beat, course.Depth + 0.4f, paints.Wood, color);
            var flight = balloons.Child("Bunch")!.Add<LocalPosAnimator>(fly =>
            {
                fly.duration = 4;
                fly.ease = Ease.InQuad;
                fly.End = new(0, 30, -26);
            });
            course.Put(balloons, Aside(course.OnRung(fork, road, 0.62f), (float)(fork.Step * Hero.SPEED) / 2).Up(-course.Depth).Straight);
            fork.Marks[road].Event.Wire(flight, nameof(flight.StartAnimation));

            var paint = balloons.Add<MaterialColorAnim>(change => (change.hideOnStart, change.materialAnimParams) = (true,
            [
                new()
                {
                    mat = paints.Choice,
                    showParams = new() { color = ParkPaints.ColorOf(number), duration = 0.8f },
                    hideParams = new() { color = ParkPaints.ColorOf(0) }
                },
            ]));
            fork.Marks[road].Event.Wire(paint, nameof(paint.ShowAnim));
        }
    }

    private static Spot Aside(Spot spot, float away)
    {
        var right = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, spot.Yaw, 0))) * away;
        return spot.Moved(right.X, right.Z);
    }
}
