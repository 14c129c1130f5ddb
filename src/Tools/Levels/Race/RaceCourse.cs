using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A vain racing car wants to stay number one, but a snail is ahead. It bites and cheats, and she only creeps on. The white line is her trail, which is
/// slippery and sticky. The car is ahead just before the finish, but the photo shows that her long eye is there first. She gets the number one.
/// </summary>
internal sealed partial class RaceCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.4;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.7f;

    // The angle in degrees at which the lips of the car touch each other.
    private const float Shut = -5;

    private readonly CourseBuilder course;
    private readonly RacePaints paints = new();

    private RaceCourse(CourseBuilder course) => this.course = course;

    private float Bar => (float)course.Song.BarLength;

    // Returns the car for a page. `ground` is the colour behind it; null for the colour of the page.
    private RacingCar Car(Material? ground = null) => new(paints, ground ?? paints.Paper) { Beat = course.Beat };

    // Returns a car whose mouth shows the colour behind it.
    private RacingCar HollowCar(Material ground) => new(paints, ground) { Beat = course.Beat, Throat = ground };

    // Returns the snail for a page. `ground` is the colour behind her; null for the colour of the page.
    private Snail Snail(Material? ground = null) => new(paints, ground ?? paints.Paper);

    // The pages: the bar in which each one begins, its look, what it shows, and the angles and the distance of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, paints.Day, ShowTheTeeth, new(-22, 0, 0), 2.1f),
        (5, paints.Glare, JumpOverTheSnail, new(-14, 0, 0), 1.8f),
        (9, paints.Day, SkidInASpiral, new(-24, 6, 0), 2.1f),
        (13, paints.Glare, LookIntoTheMirror, new(-20, 0, 0), 2.1f),
        (17, paints.Glare, EatTheRoad, new(-24, -6, 0), 2.1f),
        (21, paints.Day, OpenTheJaws, new(-20, 0, 0), 2.1f),
        (25, paints.Glare, BiteTheShell, new(-24, 0, 0), 2.1f),
        (29, paints.Day, WakeTheHill, new(-26, 0, 0), 2.1f),
        (33, paints.Glare, BiteTheTail, new(-18, 6, 0), 2.1f),
        (37, paints.Day, SewUpTheMouth, new(-24, 0, 0), 2.1f),
        (41, paints.Glare, WaitForThePhoto, new(-24, 0, 0), 2.1f),
        (43, paints.Day, WinByThePhoto, new(-24, 0, 0), 2.1f),
        (48, paints.Day, CelebrateTheSnail, new(-24, 0, 0), 2.1f),
    ];

    public static void Build(CourseBuilder course) => new RaceCourse(course).Build();

    private void Build()
    {
        (course.IsPrint, course.HasGoldenGate, course.FinishLead) = (true, false, Lead);
        course.CameraShift = new(0, 17, 0);
        course.Ground = paints.Ground;
        course.LayGrowingPath(2.9f, Lead);
        var scenes = Scenes;
        (course.Zoom, course.View) = (scenes[0].Distance, scenes[0].View);
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - 0.2, scene.View, ViewTurn, scene.Distance);
        course.AddPages(paints.Paper, [.. scenes.Select(scene => (course.Bar(scene.Bar), scene.Look, scene.Draw))]);
        AddRacer();
        EndTrials();
    }

    // Returns the outline of a strip that is wider than the widest window.
    private static string Strip(float bottom, float top) => Outlines.Box(-40, 40, bottom, top);

    // Adds the small snail that creeps at the head of the line. She leaves when the line reaches the finish.
    private void AddRacer()
    {
        // Only her head lies beyond the end of the line, so that the next corner stays visible.
        const float share = 0.3f, size = 0.8f, behind = 1.3f;
        var snail = new SceneObject("Snail", course.Root);
        snail.Add<LineFigure>(static snail => snail.Share = share);
        Snail(paints.White).AddTop(snail.Part("Leaves", default).Leaves(course.Song.End, default, 0.01f).Sized(size, new(0, -behind, 0)));
    }
}
