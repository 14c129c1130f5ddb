using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// From where one looks: another place for each phrase.
internal sealed partial class TheWarCourse
{
    private const float FlatSize = 21;
    private const float FieldOfView = 60;

    // From the usual view to one from straight above.
    private static readonly Vector3 Above = new(45, 0, 0);

    // Flat at every start, then aslant; with depth from the storm on, and aslant again for the last position.
    private void LookAtIt()
    {
        course.View = Above;
        var view = new SceneObject("Camera", course.Root);
        // A flat picture shows less of the way ahead.
        view.Add<OrtoCam>(static far => (far.CamSize, far.CamOffset) = (FlatSize, new(0, 0, 6.5f)));
        view.Add<LevelCameraSetup>(static setup =>
        {
            setup.CamMode = LevelCameraSetup.Mode.Orto;
            setup.OrthoSize = FlatSize;
            setup.FieldOfViev = FieldOfView;
        });
        var flat = view.Add<TimeCameraModeChange>(change =>
        {
            change.TriggerTime = (float)storm;
            change.ProjectionChangeTime = 1.2f;
            change.ortoSize = FlatSize;
            change.PerspSize = FieldOfView;
        });
        // The whole table at first, and the whole land once the storm is in sight.
        (double Time, float Seconds, float Size)[] sizes =
        [
            (0, 0, 42), (0.8, 4, FlatSize), (course.Bar(7) - 0.6, 2, 25), (course.Phrase(3) - 0.6, 2.4f, 36), (course.Bar(15) - 0.6, 2, FlatSize),
            (course.Bar(17), 5, 18), (course.Phrase(6), 1, 30),
        ];
        view.Add<FlatViewSize>(change =>
        {
            change.view = flat;
            change.times = [.. sizes.Select(static size => (float)size.Time)];
            change.seconds = [.. sizes.Select(static size => size.Seconds)];
            change.sizes = [.. sizes.Select(static size => size.Size)];
        });
        var lies = view.Add<CameraProjectionChange>(static change => change.ProjectionChangeTime = 1.2f);
        new SceneObject("Last", view).Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)last;
            moment.RetriggerOnCheckpoints = false;
            moment.OnTriggered.Wire(lies, nameof(CameraProjectionChange.Change));
        });

        (double Time, Vector3 View, float Seconds)[] views =
        [
            (0, Above, 0.1f), (course.Phrase(2), Above with { Y = 14 }, 2), (course.Bar(7) - 0.3, Above with { Y = -40 }, 2.2f),
            (course.Phrase(3) - 0.6, Above with { Y = 4 }, 2.4f), (course.Bar(15), Above with { Y = -9 }, 2),
            // Round with the cyclone, into its eye.
            (course.Bar(17), Above with { Y = 34 }, (float)(storm - course.Bar(17))),
            (storm, new(-26, 5, 0), 2.4f), (course.Bar(23) - 0.3, new(-17, 36, 0), 2.4f), (course.Phrase(5) - 0.6, new(-32, 0, 0), 2),
            (course.Phrase(6) - 0.6, new(-3, -34, 0), 2.2f), (course.Bar(31) - 1, new(-29, 0, 0), 2.2f), (last, Above, 1.4f),
        ];
        foreach (var (time, angles, seconds) in views) course.Turn(time, angles, seconds);
        foreach (var (time, times) in new[] { (course.Phrase(5) - 0.6, 1.1f), (course.Phrase(6) - 0.6, 1.9f), (course.Bar(31) - 1, 1.5f) })
            course.StepBack(time, times);
    }
}
