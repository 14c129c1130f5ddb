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
    private readonly (double Time, float Angle)[] aside;

    // Sets up the camera: an orthographic view from above, then a tilted one, and from the storm on a view with perspective. The snakes and ladders are
    // seen with perspective, too.
    private void LookAtIt()
    {
        course.View = Above;
        var view = new SceneObject("Camera", course.Root);
        // An orthographic view shows less of the path ahead, so the camera is moved forwards.
        view.Add<OrtoCam>(static far => (far.CamSize, far.CamOffset) = (FlatSize, new(0, 0, 6.5f)));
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
            (course.Bar(14.75), 2.2f, 34, 0),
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

        (double Time, Vector3 View, float Seconds)[] views =
        [
            (0, Above, 0.1f), (course.Phrase(2), Above with { Y = 14 }, 2), (course.Bar(7) - 0.3, Above with { Y = -40 }, 2.2f),
            // The camera goes down among the snakes and ladders, and first looks along the longest leg of the path there.
            (dives, new(-25, -16, 0), 2), (course.Bar(8.75), new(-26, -8, 0), 1.6f), (turns, new(-24, 13, 0), 1.3f),
            (surfaces - 0.7, Tilted with { Y = 10 }, 1.5f), (course.Bar(13.5), Tilted with { Y = -12 }, 2),
            // The view turns towards the cyclone.
            (course.Bar(15), Tilted with { Y = -27 }, (float)(storm - course.Bar(15))),
            (storm, new(-26, 5, 0), 1.8f), (aside[0].Time, new(-24, aside[0].Angle, 0), Swing), (aside[1].Time, new(-30, aside[1].Angle, 0), Swing),
            // View along the longest straight part of the path.
            (aside[2].Time, new(-28, aside[2].Angle, 0), Swing), (course.Phrase(6) - 0.8, new(4, -34, 0), 1.5f),
            (course.Bar(30) - 0.6, new(1, 30, 0), 2.4f), (course.Bar(32) - 1, new(-29, 0, 0), 2.2f),
        ];
        foreach (var (time, angles, seconds) in views) course.Turn(time, angles, seconds);
        // Move the camera back in some views. In the tilted orthographic view, a nearer camera would cut off the ground in front.
        foreach (var (time, times) in new[] { (surfaces - 1, 1.65f), (storm, course.Zoom), (aside[1].Time, 1.3f), (aside[2].Time, 1.5f),
            (course.Phrase(6) - 0.6, 1.9f), (course.Bar(30) - 0.6, 1.8f), (course.Bar(32) - 1, 1.5f) })
            course.StepBack(time, times);
    }
}
