using System.Numerics;

namespace Segno.Tools;

/// <summary>A fair from morning to night, with forks at which the player chooses a road. An elephant with a tuba breaks one ride after the other.</summary>
internal sealed partial class ParkCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 2.5f;

    // The distance from the path down to the ground. Tents have room below the path.
    private const float Depth = 9;

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly ParkHero hero;
    private readonly float beat;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        hero = new(course, paints);
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    // Time in seconds at which the lamps go on.
    private double Night => course.Phrase(6);

    public static void Build(CourseBuilder course) => new ParkCourse(course).SetUp();

    private void SetUp()
    {
        course.Depth = Depth;
        course.HasGoldenGate = false;
        course.Wear(paints.Phrases, 0.3f);
        course.Wear(paints.Lit, course.Bar(31), 0.12f);
        course.Floor(0, width: 3, thickness: 0.7f);
        course.Floor(course.Phrase(2), width: 2.9f);
        course.Floor(course.Song.Crowns[0] + 0.4, width: 2.8f);
        course.Floor(course.Song.Crowns[1] + 0.4, width: 2.8f);
        var views = LookAround();
        course.Land(paints.Ground, paints.Shadow);
        new ParkCups(course, paints, hero).Build(Night - 3.8);
        foreach (var fork in forks) MarkRoads(fork);
        BounceOver();
        AddHorizon(views);
        LightPath();
        hero.HopOnTrack((course.Bar(2) - 0.3, 4.3), (course.Bar(3), 6.9), (7.3, 8.7));
        new ParkCoaster(course, paints, hero, course.Phrase(2), course.Bar(9)).Build();
        new ParkDoughnut(course, paints).Build(course.Bar(15), course.Bar(15.65));
        var roofs = new ParkRoofs(course, paints);
        roofs.LayTrack();
        roofs.Pitch();
    }

    // Lists the camera's views, and sets the fog for them.
    private Views LookAround()
    {
        var views = new Views(ViewTurn,
        [
            // The camera shows the elephant above the path, and then follows the line between his legs.
            (0, new(-35, 14, 0), 1.15f), (course.Song.Taps[0] - 1.3, new(-34, 4, 0), 1.9f), (course.Bar(4), new(-26, 0, 0), 2),
            (course.Bar(9) - 0.6, new(25, 0, 0), 2.5f), Before(forks[0]),
            (forks[0].End - 0.7, new(-25, 0, 0), 1.7f), (course.Phrase(4), new(-27, 0, 0), 1.95f), (course.Bar(21), new(-25, 0, 0), 2.1f), Before(forks[1]),
            (Night, new(-29, 0, 0), 1.95f), (course.Bar(33), new(-29, 0, 0), 1.85f), (course.Phrase(7), new(-32, 0, 0), 1.85f),
        ]);
        course.UsesCameraView = true;
        views.Set(course);

        // Views from above need less fog.
        foreach (var (time, near, far) in new[]
            { (course.Bar(9) + 0.4, 74, 130), (forks[0].End + 0.5, 40, 105), (forks[1].Leave - 4 * beat, 74, 130), (Night - 0.6, 42, 96) })
            course.Put(Moods.Fog(time, near, far, 1), course.On(time));
        return views;

        (double, Vector3, float) Before(Fork fork) => (fork.Leave - 5 * beat, new(24, AlongRails(fork), 0), 2.4f);
    }

    // Returns the yaw in degrees at which all roads of the fork are visible.
    private float AlongRails(Fork fork) => course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2;
}
