using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

internal sealed partial class TheWarCourse
{
    // Half the height of the orthographic view in world units, and the angle of the view with perspective in degrees.
    private const float FlatSize = 33, FieldOfView = 60;

    // The rotation in degrees from the default view to the view from straight above.
    private static readonly Vector3 Above = new(45, 0, 0);

    // Sets up the camera. The first page and the page with the hands are orthographic views from above.
    private void SetUpCamera()
    {
        course.View = Above;
        // Light from straight above gives both sides of the path the same tone.
        new SceneObject("Light", course.Root).Add<MainLightController>(static light => light.lightRotation = new(90, 0, 0));
        var view = new SceneObject("Camera", course.Root);
        // An orthographic view shows less of the path ahead, so the camera is moved forwards.
        view.Add<OrtoCam>(static far => (far.CamSize, far.CamOffset) = (FlatSize, new(0, 0, 6.5f)));
        view.Add<LevelCameraSetup>(static setup =>
        {
            setup.CamMode = LevelCameraSetup.Mode.Orto;
            setup.OrthoSize = FlatSize;
            setup.FieldOfViev = FieldOfView;
        });
        // Each change goes to the other kind of view.
        foreach (var time in new[] { course.Phrase(2), course.Bar(8), course.Bar(10) })
        {
            var flat = view.Add<TimeCameraModeChange>(change =>
            {
                change.TriggerTime = (float)time;
                change.ProjectionChangeTime = 0.3f;
                change.ortoSize = FlatSize;
                change.PerspSize = FieldOfView;
            });
            // The view widens while the shadow grows, and comes nearer to the hand.
            view.Add<FlatViewSize>(change =>
            {
                change.view = flat;
                change.times = [0, (float)course.Bar(1.5), (float)course.Bar(8), (float)course.Bar(9)];
                change.seconds = [0, 3, 0.1f, 8];
                change.sizes = [0.92f * FlatSize, FlatSize, 1.05f * FlatSize, 0.9f * FlatSize];
            });
        }

        foreach (var (time, angles, distance) in new[]
        {
            (course.Phrase(2), new Vector3(-16, 6, 0), 1.5f), (course.Bar(8), Above, 1.5f), (course.Bar(10), new(-16, 0, 0), 1.6f),
            (course.Phrase(4), new(-20, 5, 0), 1.5f), (course.Phrase(5), new(-25, 0, 0), 1.6f), (course.Bar(27) - 0.4, new(-22, -14, 0), 1.8f),
            (course.Phrase(6), new(-16, 0, 0), 1.6f), (course.Bar(32) - 1, new(-20, 0, 0), 1.5f), (course.Song.End, new(-34, 0, 0), 1.5f),
        }) course.Turn(time - 0.3, angles, 1, distance);
    }
}
