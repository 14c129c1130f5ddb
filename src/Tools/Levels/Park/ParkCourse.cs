using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A fair from morning to night. Twice the path splits, and the beat on which one taps picks the road, whose colour the fair wears from then on.
/// </summary>
internal sealed partial class ParkCourse
{
    // Seconds.
    private const float ViewTurn = 2.5f;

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

    // When the lamps go on.
    private double Night => course.Phrase(6);

    public static void Build(CourseBuilder course) => new ParkCourse(course).Set();

    private void Set()
    {
        course.Wear(paints.Phrases, 0.3f);
        course.Floor(0, width: 3, thickness: 0.7f);
        course.Floor(course.Phrase(2), width: 2.9f);
        course.Floor(course.Song.Crowns[0] + 0.4, width: 2.8f);
        course.Floor(course.Song.Crowns[1] + 0.4, width: 2.8f);
        LookAround();
        course.Land(paints.Ground, paints.Deep);
        foreach (var fork in forks) MarkRoads(fork);
        LayLanes();
        AddHorizon();
        LightPath();
        AddGates();
        HangLamps();
        new ParkMouth(course, paints).Open(course.Bar(2.51));
        new ParkCoaster(course, paints, course.Phrase(2), course.Bar(8)).Build();
        AddSwings();
        SetSweets(course.Bar(9.3), forks[0].Leave - 2 * beat, every: 0.45);
        SetSweets(forks[1].End + 2 * beat, Night, every: 1.2);
        AddRides();
        Open();
        Theme();
        Ride();
        Feast();
        End();
        Surround();
    }

    // One idea a phrase, and two in long ones.
    private void LookAround()
    {
        (course.Zoom, course.View, course.MindsView) = (1.15f, new(-37, 21, 0), true);
        (double Time, Vector3 Angles, float Distance)[] views =
        [
            // Through the mouth, along the coaster, over the roofs; under the chairs, before the sun.
            (course.Song.Taps[0] - 1.1, new(-35, 0, 0), 1.5f), (course.Phrase(2) - 0.4, new(-26, 4, 0), 1.6f), (course.Bar(9) - 0.6, new(25, 0, 0), 2.5f),
            (course.Phrase(4), new(-35, 0, 0), 1.5f), (course.Bar(21), new(-25, 0, 0), 2.3f),
            (Night, new(-20, -28, 0), 1.8f), (course.Bar(31) - 0.6, new(-21, 0, 0), 1.5f), (course.Bar(33) + 0.6, new(-32, 0, 0), 1.75f),
        ];
        foreach (var (time, angles, distance) in views)
        {
            course.Turn(time, angles);
            course.StepBack(time, distance);
        }

        foreach (var fork in forks)
        {
            course.Turn(fork.Leave - 5 * beat, new(10, AlongRails(fork), 0), ViewTurn);
            course.StepBack(fork.Leave - 5 * beat, 2.4f);
        }

        // From high up all of it is far away, but the land has to end in the haze.
        foreach (var (time, near, far) in new[]
            { (course.Bar(9) + 0.4, 74, 130), (forks[0].Leave - 4 * beat, 66, 90), (course.Phrase(4), 40, 105),
                (forks[1].Leave - 4 * beat, 66, 90), (Night - 0.6, 34, 100) })
            course.Put(Moods.Fog(time, near, far, 1), course.On(time));
    }

    // A view in which all rungs are seen.
    private float AlongRails(Fork fork) => course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2;

    // Broad enough for everybody who walks beside the line; behind the first fork in the colour of its road.
    private void LayLanes()
    {
        const float room = 7;
        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
        {
            var (from, to) = (corners[i - 1], corners[i]);
            if (forks.Any(fork => to > fork.Leave + 0.01 && from < fork.End)) continue;
            var width = course.FloorAt(from).Width + room;
            var paint = from > forks[0].End && from < forks[1].Leave ? paints.DayLane : paints.Lane;
            course.Solid("Plane", course.On((from + to) / 2).Up(0.02f - course.Depth), new(width, 0.001f, (float)(to - from) * Hero.SPEED + width), paint);
        }
    }
}
