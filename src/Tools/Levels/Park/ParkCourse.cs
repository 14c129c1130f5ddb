using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// An elephant plays hide and seek with a mouse. He is always too large for the thing that he hides behind, and each thing gives him away. The last one is the
/// mouse itself. He holds a balloon. The path is its string, so the line finds him.
/// </summary>
internal sealed partial class ParkCourse
{
    // Seconds by which the path appears ahead of the line.
    private const double Lead = 2.8;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // The number of bars of the song.
    private const int AllBars = 36;

    // The size of the standing elephant, whose ears touch the edges of an upright window.
    private const float Giant = 0.86f;

    // The height of his eyes on the page.
    private const float Eyes = 3.3f;

    // The depth of the balloon, which is in front of the elephant.
    private const float InFront = -0.9f;

    // The place where the far end of the path appears on the page.
    private static readonly Vector2 PathEnd = new(0.2f, -1.2f);

    // A trunk that holds the string at his left side.
    private static readonly Vector3[] Holding = [new(0.2f, -2.6f, 2), new(1.6f, -4.3f, 1.6f), new(4, -4, 1.2f)];

    // A trunk that hangs down to the lower edge of the page, and one that points up.
    private static readonly Vector3[] Down = [new(0, -4, 2.6f), new(0, -9, 2.6f)], Raised = [new(0, 1.2f, 1.8f), new(0.2f, 2.8f, 1.5f), new(-0.6f, 4.2f, 1.3f)];

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly ParkElephant elephant;
    private readonly ParkMouse mouse;
    private readonly HidingPlaces places;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        this.course = course;
        (elephant, mouse, places) = (new(paints), new(paints), new(paints));
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    public static void Build(CourseBuilder course) => new ParkCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate, course.CameraShift) = (true, false, new(0, 17, 0));
        course.Ground = paints.Ground;
        course.LayGrowingPath(3, Lead);
        TurnTheView();
        course.AddPages(paints.Paper,
            (0, paints.Square, Count),
            (course.Bar(4), paints.Garden, HideBehindTheTree),
            (course.Bar(8), paints.Street, HideBehindTheLamp),
            (course.Bar(11.5), paints.Night, LightTheLamp),
            (course.Bar(13), paints.Meadow, HideBehindTheFlower),
            (course.Bar(17), paints.Kitchen, HideBehindTheCheese),
            (course.Bar(20), paints.Meadow, HideAmongBalloons),
            (course.Bar(25), paints.Hall, HideBehindTheBalloon),
            (course.Bar(28.5), paints.Square, HideBehindTheMouse),
            (course.Bar(35), paints.Garden, BeFound));
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.9f, new(-22, 0, 0));
        foreach (var (time, angles, distance) in new[]
        {
            (course.Bar(5), new Vector3(-18, 0, 0), 2f), (course.Bar(9), new(-24, 8, 0), 2), Before(forks[0]), (course.Bar(17), new(-20, 0, 0), 2),
            (course.Bar(21), new(-24, -8, 0), 2), Before(forks[1]), (course.Bar(29), new(-24, 0, 0), 2), (course.Bar(33), new(-22, 0, 0), 2),
        })
            course.Turn(time - 0.2, angles, ViewTurn, distance);

        // Returns the view that shows all roads of a fork.
        (double, Vector3, float) Before(Fork fork) => (fork.Leave - 5 * course.Beat, new(-14, course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2, 0), 2.4f);
    }

    // Adds a drawing that is visible from one bar to another one. It replaces the one before, springs into its place, and sinks a little on every second beat.
    private SceneObject Scene(SceneObject page, double from, double to = AllBars + 2)
    {
        var time = Pages.Appears(course.Bar(from));
        return page.Shown(time, to <= AllBars + 1 ? Pages.Appears(course.Bar(to)) : double.MaxValue).Rises(time, new(0, -0.7f, 0), 0.25f)
            .Part("Sinks", new(0, 0, -0.7f)).Answers(PlayedNote.At(course.Beats(course.Bar(from), course.Bar(to), 2)),
                static sink => (sink.move, sink.release) = (new(0, -0.2f, 0), 0.4f));
    }

    // Adds the floor. The corners of its upper edge lead from the left side to the right one.
    private void AddFloor(SceneObject page, params Vector2[] edge) =>
        page.Draw(0, paints.Floor, [new(-20, -12), new(-20, -1), .. edge, new(20, -1), new(20, -12)]);

    private void AddHills(SceneObject page) =>
        AddFloor(page, Soft(new(-20, 6), new(-13, 7), new(-6, 3), new(1, 0), new(8, 4), new(14, 8), new(20, 6.4f)));

    private void AddTent(SceneObject page) => AddFloor(page, new(-18, -1), new(-17, 3.4f), new(0, 9), new(17, 3.4f), new(18, -1));

    private void AddStreet(SceneObject page)
    {
        // The left side, the right side and the height of each house.
        Vector3[] houses =
        [
            new(-19, -14.6f, 4), new(-14.6f, -9.4f, 7), new(-9.4f, -5.4f, 3), new(-5.4f, 0, 6.6f), new(0, 4.6f, 4.4f), new(4.6f, 9.4f, 7), new(9.4f, 14, 5),
            new(14, 19, 7.6f),
        ];
        AddFloor(page, [.. houses.SelectMany(static house =>
            new Vector2[] { new(house.X, house.Z), new((house.X + house.Y) / 2, house.Z + 1.8f), new(house.Y, house.Z) })]);
    }

    // Adds the standing elephant with his balloon. If `size` is negative, his body is on the left side.
    private void AddGiant(SceneObject scene, ParkMood mood, Vector2 look = default, float ears = 0, float size = Giant)
    {
        var side = MathF.Sign(size);
        elephant.AddStanding(scene.Sized(size, new(0, Eyes, 0)), mood, Holding, look with { X = side * look.X }, ears);
        TieBalloon(scene, new(3.7f * side, 6.2f), new(3.6f * side, Eyes - 3.3f));
    }

    // Adds the balloon above the point `place`. Its string goes from there through his trunk at the point `hold` to the path.
    private void TieBalloon(SceneObject scene, Vector2 place, Vector2 hold)
    {
        var side = MathF.Sign(place.X);
        AddString(scene, PathEnd, (PathEnd + hold) / 2 + new Vector2(0.4f * side, -0.5f), hold, (hold + place) / 2 + new Vector2(0.4f * side, 0), place);
        AddBalloon(scene, place, 1);
    }

    private void AddString(SceneObject scene, params Vector2[] points) =>
        scene.Part("String", new(0, 0, InFront)).DrawAll(0, paints.String, Limb([.. points.Select(static point => new Vector3(point, 0.26f))]));

    // Adds the balloon above the point `knot`.
    private void AddBalloon(SceneObject scene, Vector2 knot, float size, bool isYellow = false)
    {
        var paint = isYellow ? paints.Cover : paints.String;
        var part = scene.Sized(size, new(knot, InFront));
        part.Draw(0, paint, Blob(1, (0, 0), (-0.8f, 0.7f), (-1.2f, 1.7f), (-0.8f, 2.7f), (0, 3), (0.8f, 2.7f), (1.2f, 1.7f), (0.8f, 0.7f)));
        part.Draw(0, paint, new(-0.3f, -0.2f), new(0.3f, -0.2f), new(0, 0.2f));
        part.Draw(1, paints.White, Ink.Stroke(Curve(new(-0.75f, 1.5f, 0.04f), new(-0.65f, 2.1f, 0.24f), new(-0.2f, 2.6f, 0.04f))));
    }

    // Adds the mouse from its side, which hops at each tap. If `size` is negative, it looks to the left.
    private void AddMouse(SceneObject scene, float x, float y, float size = 1.2f, float turn = 0, float belly = 0) =>
        mouse.AddSide(Hopping(scene, x, y, size, turn), belly);

    private SceneObject Hopping(SceneObject scene, float x, float y, float size, float turn = 0) => scene.Sized(size, new(x, y, 0), turn).Part("Hops", default)
        .Answers(PlayedNote.At(course.Song.Taps), static hop => (hop.move, hop.release) = (new(0, 0.3f, 0), 0.3f));
}
