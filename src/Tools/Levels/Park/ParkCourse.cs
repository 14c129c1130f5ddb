using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A fair from morning to night, with forks at which the player chooses a road.</summary>
internal sealed partial class ParkCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 2.5f;

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly float beat;
    private readonly Fork[] forks;
    private readonly ParkSugar sugar;
    private readonly ParkHill lowHill, highHill;

    // Parasols and stalls, which do not move.
    private readonly List<SceneObject> still = [];

    // The peppermints on the ground.
    private readonly List<(Vector3 Place, float Radius)> sweets = [];

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        sugar = new(course, paints);
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
        lowHill = new(course, paints, 47.3, 51.1, 12);
        highHill = new(course, paints, 74.75, 78.45, 16);
    }

    // Time in seconds at which the lamps go on.
    private double Night => course.Phrase(6);

    public static void Build(CourseBuilder course) => new ParkCourse(course).Set();

    private void Set()
    {
        course.Wear(paints.Phrases, 0.3f);
        course.Floor(0, width: 3, thickness: 0.7f);
        course.Floor(course.Phrase(2), width: 2.9f);
        course.Floor(course.Song.Crowns[0] + 0.4, width: 2.8f);
        lowHill.Raise();
        // Planks spring up ahead of the line, like the ducks.
        course.Floor(course.Bar(21), motion: static (plank, comes, _) => plank.Comes(comes, new(0, -5, 0), 0.5f), lead: 1.7, every: 0.3);
        course.Floor(course.Bar(24), motion: CourseBuilder.Still);
        highHill.Raise();
        var views = LookAround();
        course.Land(paints.Ground, paints.Shadow);
        course.CrossCorners(NearBalloon, course.Phrase(2), course.Song.End);
        LayDucks();
        RaiseCurtain(course.Bar(21.5), course.Bar(23));
        var clown = sugar.LayClown(course.Bar(10.8) + 0.5);
        var clock = sugar.LayClock(course.Bar(13) - 0.2, course.Bar(13));
        var cups = sugar.Begin("Cups", Night - 3.3, ParkCups.Radius / ParkWheel.Inner);
        new ParkCups(course, paints).Build(cups, Night - 3.3);
        RunAway(clown, clock, sugar.LayMint(forks[0].End + 1.4), cups);
        foreach (var fork in forks)
        {
            MarkRoads(fork);
            LayRainbow(fork);
        }

        LayLanes();
        AddHorizon(views);
        lowHill.Build(paints.Cherry, paints.Canvas);
        highHill.Build(paints.Neon, paints.Glowing);
        LightPath();
        HangFlags(course.Bar(4), course.Bar(8.5));
        new ParkMouth(course, paints).Open(course.Bar(2.51));
        new ParkCoaster(course, paints, course.Phrase(2), course.Bar(8)).Build();
        new ParkGuest(course, paints).Travel();
        new ParkDoughnuts(course, paints).Build(course.Bar(15), course.Bar(15.65), course.Bar(16), course.Bar(16.35));
        FillSquares();
        AddHugeRides();
        RaiseBigTops(course.Bar(9.6), forks[0].Leave - 3 * beat);
        RaiseBigTops(forks[0].End + 2 * beat, course.Phrase(4) - beat);
        RaiseBigTops(course.Bar(23), forks[1].Leave - 3 * beat);
        RaiseBigTops(forks[1].End + 2 * beat, Night - 2 * beat);
        SetSweets(course.Bar(9.3), forks[0].Leave - 4 * beat, every: 0.45);
        SpreadSugar(course.Bar(3.5), course.Bar(9));
        SpreadSugar(forks[0].End + 4 * beat, course.Bar(24));
        SpreadSugar(Night + 1.5, course.Song.End);
        AddRides();
        Open();
        Theme();
        Ride();
        LetGo();
        Feast();
        End();
        SprinkleSweets(course.Phrase(4), forks[1].Leave - 4 * beat);
        SprinkleSweets(Night + 1.5, course.Song.End + 2);
        Surround();
        JoinStill();
    }

    // Lists the camera's views, and sets the fog for them.
    private Views LookAround()
    {
        var views = new Views(ViewTurn,
        [
            // The camera shows the clown at the gate, and then follows the line through his mouth.
            (0, new(-41, 17, 0), 1.4f), (course.Song.Taps[0] - 1.3, new(-36, 0, 0), 2.2f), (course.Bar(2.6), new(-32, 0, 0), 1.3f),
            (course.Bar(4), new(-25, 4, 0), 1.75f), (course.Bar(9) - 0.6, new(25, 0, 0), 2.5f), Before(forks[0]),
            // Views through the doughnuts, towards the chair swing, and then towards the sun.
            (forks[0].End - 0.2, new(-25, 0, 0), 1.7f), (course.Phrase(4), new(-27, 0, 0), 1.95f), Beside(lowHill, 1.7f), (course.Bar(21), new(-25, 0, 0), 2.3f),
            (course.Bar(23) - 0.4, new(-29, 0, 0), 1.7f), Before(forks[1]),
            (Night - 0.2, new(-28, 0, 0), 1.9f), Beside(highHill, 1.9f), (course.Bar(31) - 0.1, new(-21, 0, 0), 1.5f), (course.Bar(33) + 0.6, new(-33, 0, 0), 1.85f),
        ]);
        course.UsesCameraView = true;
        views.Set(course);

        // Views from above need less fog.
        foreach (var (time, near, far) in new[]
            { (course.Bar(9) + 0.4, 74, 130), (forks[0].End + 0.5, 40, 105), (forks[1].Leave - 4 * beat, 74, 130), (Night - 0.6, 42, 96) })
            course.Put(Moods.Fog(time, near, far, 1), course.On(time));
        return views;

        // Shows a hill from the side.
        (double, Vector3, float) Beside(ParkHill hill, float distance) =>
            (hill.Top - 2.6, new(-28, course.Way.Heading(course.Way.LegAt(hill.Top)).X > 0 ? -18 : 18, 0), distance);

        (double, Vector3, float) Before(Fork fork) => (fork.Leave - 5 * beat, new(24, AlongRails(fork), 0), 2.4f);
    }

    // The big wheel of the clown runs away, and tries the round things of the fair.
    private void RunAway(SceneObject clown, SceneObject clock, SceneObject mint, SceneObject cups)
    {
        var wheel = new ParkRunaway(course, paints);
        var way = course.TraceWay(new SceneObject("Way of the wheel", course.Root));
        wheel.Crown(course.Bar(2.51), course.Bar(2.25));
        wheel.Roll(way, course.Bar(3), course.Bar(9), 8.5f, isNight: false, course.Bar(8.5));
        wheel.Lie(clown, course.Bar(9.5), course.Bar(12.5), 20);
        wheel.Lie(clock, course.Bar(13), course.Bar(13.75), 14.5f);
        wheel.Lie(mint, course.Bar(14.25), course.Bar(15) - 0.2, 14);
        wheel.Pretend(course.Bar(16.8), course.Bar(15) + 3 * beat, course.Bar(16.5));
        wheel.Roll(way, course.Phrase(4), lowHill.Top - 2.2, 9.5f, isNight: false);
        wheel.Lie(cups, course.Phrase(5), course.Bar(28.5), ParkCups.Radius / ParkWheel.Inner);
        wheel.Frame(Night + beat, highHill.Top, highHill.Top + 0.5, 13, 0.45f);
        wheel.Roll(way, course.Bar(33), course.Bar(34.25), 9.5f, isNight: true);
    }

    // Returns the yaw in degrees at which all roads of the fork are visible.
    private float AlongRails(Fork fork) => course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2;

    // Lays lanes on the ground below the path, wider than the path. Between the two forks, the lanes have a light tint of the chosen road's colour.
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
            course.Solid("Plane", course.On((from + to) / 2).Up(0.01f - course.Depth), new(width, 0.001f, (float)(to - from) * Hero.SPEED + width), paint);
        }
    }
}
