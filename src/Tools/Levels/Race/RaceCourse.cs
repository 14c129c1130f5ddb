using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A slow cart that paints road markings gets into a car race. The white line is its paint. The racing car has to obey everything that is painted on the
/// road, and there is no finish until the cart paints it.
/// </summary>
internal sealed partial class RaceCourse
{
    // Distance from the path down to the road, in world units.
    private const float Depth = 1.2f;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.5f;

    // The size of a unit of a drawing on the road, in world units. Seen from above, the screen is 20 units high.
    private const float Unit = 2.64f;

    // The camera straight above the road.
    private const float Above = 45, AboveDistance = 1.2f;

    // The distance from the camera at which the path ends in views along the road, in world units.
    private const float Horizon = 76;

    private readonly CourseBuilder course;
    private readonly RacePaints paints = new();

    private RaceCourse(CourseBuilder course) => this.course = course;

    private float Bar => (float)course.Song.BarLength;

    public static void Build(CourseBuilder course) => new RaceCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.CameraShift = new(0, 17, -5);
        course.Ground = paints.Ground;
        course.Floor(0, width: 2.6f, thickness: 0.3f);
        var scenes = Scenes;
        (course.Zoom, course.View) = (scenes[0].Distance, scenes[0].View);
        // The camera is halfway when the picture changes.
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - ViewTurn / 2, scene.View, ViewTurn, scene.Distance);
        foreach (var (i, scene) in scenes.Index())
        {
            var (from, to) = (Pages.Appears(course.Bar(scene.Bar)), i + 1 < scenes.Count ? Pages.Appears(course.Bar(scenes[i + 1].Bar)) : course.Song.End + 60);
            course.Wear(scene.Look, from, Pages.Cut);
            var page = course.AddPage(from, to, paints.Asphalt, distance: scene.View.X > 0 ? Pages.Distance : Horizon);
            scene.Draw(scene.View.X > 0 ? AddRoad(scene.Bar, from, to) : page);
        }

        // The last part of the path runs across the screen, like a finish line.
        course.Turn(course.Bar(47.8), new(Above, -90, 0), 0.7f, AboveDistance);
        // The queue behind the cart becomes longer.
        course.StepBack(course.Bar(43), 2.1f, 0.4f);
        AddCart();
        EndTrials();
    }

    // Adds the cart, which drives right behind the line's head.
    private void AddCart()
    {
        const float before = 1;
        var ahead = course.Way.Heading(0);
        var piece = course.Root.Part("Cart", default);
        var path = course.TraceWay(piece);
        // The cart starts behind the beginning of the path.
        path.points.Insert(0, new() { p1 = course.Way.At(0) - ahead * before * Hero.SPEED, h1 = ahead * before * Hero.SPEED / 3, pointTime = -before });
        var cart = piece.Part("Cart", course.Way.At(0) - ahead * PaintCart.Reach, new(0, course.Way.Yaw(0), 0)).Take(PaintCart.Build(paints));
        var drive = cart.Add<BezierLookAtPath>(drive =>
        {
            drive.path = path;
            drive.playMode = true;
            (drive.timeOffset, drive.lookAtPathTimeOffset) = (-PaintCart.Reach / Hero.SPEED, PaintCart.Reach / Hero.SPEED);
            (drive.goToPathSpeed, drive.lookAtRotSpeed) = (200, 25);
        });
        var reset = piece.Add<TimeAnimator>();
        reset.OnReseted.Wire(drive, nameof(drive.Reset));
        reset.OnReseted.Wire(drive, nameof(drive.Play));
    }

    // Adds a part that lies on the road between two times. Its origin is in the middle of the screen at the start of a bar.
    private SceneObject AddRoad(double bar, double from, double to)
    {
        var away = new Vector3(200, 0, 0);
        var road = new SceneObject("Road", course.Root);
        road.Transform.LocalPosition = Middle(bar) with { Y = -Depth };
        road.Transform.LocalEulerAngles = new(90, 0, 0);
        road.Transform.LocalScale = new(Unit);
        return road.Part("Goes", default).Floats(to, Pages.Cut, 1, away, Ease.Linear).Part("Comes", default).Rises(from, away, Pages.Cut, Ease.Linear);
    }

    // Returns where a point of the screen is at the start of a bar. The position is relative to the middle of the screen at the start of the bar `first`.
    private Vector3 Seen(double first, double bar, float x, float y)
    {
        var way = (Middle(bar) - Middle(first)) / Unit;
        return new(way.X + x, way.Z + y, 0);
    }

    private Vector3 Middle(double bar) => course.Way.At(course.Bar(bar)) + StageObjects.CameraOffset + course.CameraShift with { Y = 0 };
}
