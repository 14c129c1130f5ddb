using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

internal sealed partial class TheWarCourse
{
    private const float FlatSize = 33;
    private const float FieldOfView = 60;

    // Rotation in degrees from the default view to one from straight above.
    private static readonly Vector3 Above = new(45, 0, 0);

    // Rotation to a tilted orthographic view, in which the first standing pieces appear.
    private static readonly Vector3 Tilted = new(-2, 0, 0);

    // The time in seconds that the kings and the moon need to follow a turn of the camera.
    private const float Swing = 2.2f;
    private IEnumerable<(double Time, float Angle)> Aside => BattleViews.Skip(1).Select(static view => (view.Time, view.View.Y));

    // The views from the storm on, with the distance of the camera.
    private (double Time, Vector3 View, float Seconds, float Distance)[] BattleViews =>
    [
        (storm, new(-26, 5, 0), 1.8f, 1.5f),
        (course.Bar(18) - 0.3, new(-22, -24, 0), Swing, 1.4f),
        (course.Bar(19.5), new(-9, 9, 0), Swing, 1.75f),
        (course.Bar(23) - 0.3, new(-24, 30, 0), Swing, 1.5f),
        // Down over the breaking edge, and a little aside for the fall.
        (course.Bar(24.25), new(7, 4, 0), 1.6f, 1.75f),
        (silence - 0.5, new(-8, -12, 0), 1.6f, 1.6f),
        // Low below the moon, then low before the rising board.
        (Lands - 0.4, new(-30, -14, 0), Swing, 1.5f),
        (course.Bar(28.5), new(-30, 6, 0), Swing, 1.5f),
        (course.Bar(32) - 1, new(-29, 0, 0), Swing, 1.5f),
        (course.Bar(34.5), new(-30, 0, 0), Swing, 1.95f),
    ];

    // Sets up the camera: an orthographic view from above, then a tilted one, and from the storm on a view with perspective. The snakes and ladders are
    // seen with perspective, too.
    private void LookAtIt()
    {
        course.View = Above;
        var view = new SceneObject("Camera", course.Root);
        // An orthographic view shows less of the path ahead, so the camera is moved forwards.
        view.Add<OrtoCam>(static far =>
        {
            far.CamSize = FlatSize;
            far.CamOffset = new(0, 0, 6.5f);
        });
        view.Add<LevelCameraSetup>(static setup =>
        {
            setup.CamMode = LevelCameraSetup.Mode.Orto;
            setup.OrthoSize = FlatSize;
            setup.FieldOfViev = FieldOfView;
        });
        // View sizes of the orthographic camera. The first size is the largest, to show the table around the boards.
        (double Time, float Seconds, float Size, float Width)[] sizes =
        [
            (0, 0, 42, 36), (0.8, 4, FlatSize, 31), (course.Bar(7) - 0.6, 2, 25, 19), (course.Bar(11) - 0.6, 2.4f, 31, 0),
            (course.Bar(13.25), 2.2f, 34, 0), (course.Bar(19), 1, 30, 0),
        ];
        // Each change goes to the other kind of view.
        foreach (var time in new[] { dives, surfaces, storm })
        {
            var flat = view.Add<TimeCameraModeChange>(change =>
            {
                change.TriggerTime = (float)time;
                change.ProjectionChangeTime = 1.2f;
                change.ortoSize = FlatSize;
                change.PerspSize = FieldOfView;
            });
            view.Add<FlatViewSize>(change =>
            {
                change.view = flat;
                change.times = [.. sizes.Select(static size => (float)size.Time)];
                change.seconds = [.. sizes.Select(static size => size.Seconds)];
                change.sizes = [.. sizes.Select(static size => size.Size)];
                change.widths = [.. sizes.Select(static size => size.Width)];
            });
        }

        // While the line crosses the bridge, the board is a map again.
        var map = view.Add<CameraProjectionChange>(static map => map.ProjectionChangeTime = 0.8f);
        foreach (var time in new[] { course.Bar(21), course.Bar(22.75) }) view.CallsOnce(time, map, nameof(map.Change));

        (double Time, Vector3 View, float Seconds)[] views =
        [
            (0, Above, 0.1f), (course.Phrase(2), Above with { Y = 14 }, 2), (course.Bar(7) - 0.3, Above with { Y = -40 }, 2.2f),
            // The camera goes down among the snakes and ladders, and first looks along the longest leg of the path there.
            (dives, new(-25, -16, 0), 2), (course.Bar(8.75), new(-26, -8, 0), 1.6f), (turns, new(-24, 13, 0), 1.3f),
            (surfaces - 0.7, Tilted with { Y = 10 }, 1.5f), (course.Bar(12.5), Tilted with { Y = -12 }, 2),
            // The view turns towards the cyclone.
            (course.Bar(13.5), Tilted with { Y = -27 }, (float)(storm - course.Bar(13.5))),
        ];
        foreach (var (time, angles, seconds) in views) course.Turn(time, angles, seconds);
        // In the tilted orthographic view, a nearer camera would cut off the ground in front.
        course.StepBack(surfaces - 1, 1.65f);
        foreach (var (time, angles, seconds, distance) in BattleViews) course.Turn(time, angles, seconds, distance);
    }
}
