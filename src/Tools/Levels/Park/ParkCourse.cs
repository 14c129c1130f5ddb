using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// An elephant whose trunk is a tuba wants to play a last note, and each time a parasol gets in his way. The last note blows all parasols away, and below
/// them stands everybody who has waited for it.
/// </summary>
internal sealed partial class ParkCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which side roads and diamonds appear before the line reaches them.
    private const double Lead = 3;

    // The distance of the pictures from the camera. Their objects reach far towards the camera.
    private const float Distance = 130;

    private static readonly int[] Sides = [-1, 1];

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly ParkElephant hero;
    private readonly float beat;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        hero = new(paints, [.. course.Song.Played("tuba")], PlayedNote.At(course.Beats(0, course.Song.End + 20, 2)));
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    public static void Build(CourseBuilder course) => new ParkCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate, course.ShownStage, course.FinishLead) = (true, false, 0, 2);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        DressPictures();
        TurnTheView();
        foreach (var fork in forks) MarkRoads(fork);
        CatchTheParasol();
        HangInTheAir();
        FallOnHisHead();
        SitAlone();
        SwingTheHips();
        WindRoundThePole();
        BlowAtThePlayer();
        PlayTheLastNote();
    }

    private void DressPictures()
    {
        foreach (var (time, page, path) in new[]
        {
            (0, "FFB39C", "3A1B6E"), (course.Bar(5), "7FD6E0", "2A1660"), (course.Bar(9), "FFD45C", "2A1660"), (course.Bar(13), "D6CCF4", "2A1056"),
            (course.Bar(17), "FF9A4D", "3A1266"), (course.Bar(21), "8ADBC6", "3A1266"), (course.Bar(25), "E08A20", "8E1450"),
            (course.Bar(29), "140E40", "E8405F"),
        })
            course.Wear(paints.Picture(page, path), Appears(time), 0.001f);
        course.Wear(paints.Picture("4A1668", "E8405F"), course.Song.End, 0.2f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2.2f, new(-24, 0, 0));
        foreach (var (time, angles, distance) in new[]
        {
            (course.Bar(5), new Vector3(-22, 0, 0), 2.1f), (course.Bar(9), new(-24, 0, 0), 2), Before(forks[0]), (course.Bar(17), new(-20, 0, 0), 2),
            (course.Bar(21), new(-14, 0, 0), 2), Before(forks[1]), (course.Bar(29), new(-28, 0, 0), 2),
        })
            course.Turn(time - 0.2, angles, ViewTurn, distance);

        // Returns the view that shows all roads of a fork.
        (double, Vector3, float) Before(Fork fork) => (fork.Leave - 5 * beat, new(-12, course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2, 0), 2.5f);
    }

    // Adds a picture that is visible from the start of bar `from` to the start of bar `to`.
    private SceneObject Picture(int from, int to, float distance = Distance)
    {
        const float behind = 14;
        var page = course.AddClearPage(Appears(course.Bar(from)), to > 36 ? course.Song.End + 60 : Appears(course.Bar(to)), default, distance);
        page.Part("Paper", new(0, 0, behind)).Draw(0, paints.Page, Outlines.Box(-70, 70, -40, 40));
        return page;
    }

    // Adds a part that comes nearer at `time`, or goes farther away if `times` is below 1.
    private static SceneObject Nears(SceneObject page, double time, float times, Vector3 by) =>
        page.Part("Nears", default).Floats(time, 0.5f, 1, by).Part("Grows", default).Swells(time, 0.5f, 1, new(times));

    // Adds some visitors below parasols on each side. `nearest` is the distance of the first ones from the middle.
    private void AddOnlookers(SceneObject page, int count, float nearest, int from, int to)
    {
        foreach (var side in Sides)
            for (var i = 0; i < count; i++)
            {
                var hops = page.Part("Onlooker", new(side * (nearest + 4.4f * i), -9 + 1.4f * (i % 2), 0))
                    .Answers(Beats(from + 0.25 * (i % 2), to, 2), static hop => (hop.move, hop.release) = (new(0, 0.8f, 0), 0.4f));
                hops.Add<StaticObjectsContainer>();
                hops.AddGuest(default, 1.9f, paints, i % 2 == 0 ? paints.Cloth : paints.Canvas, false);
                hops.Part("Parasol", new(0, 6.2f, 0.6f), new(0, 0, -8 * side)).AddStick(1.4f, 6, 0.22f, paints.Ivory)
                    .AddParasol(2.5f, 1.5f, paints.Canvas, paints.Cloth);
            }
    }

    // Returns the time at which a picture appears whose first beat sounds at `beat`.
    private static double Appears(double beat) => Math.Max(beat - 0.01, 0);

    // Returns the notes of the band that are played on the beats between two bars.
    private PlayedNote[] Beats(double from, double to, double every = 1) => PlayedNote.At(course.Beats(course.Bar(from), course.Bar(to), every));
}
