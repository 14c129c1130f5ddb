/*
 * Checks both ways to change the projection: a request flag on one component, and a trigger time
 * on another that works together with the camera setup of a level. A change blends the projection
 * matrix over several frames, so the tests compare the matrix as well as the orthographic flag.
 * The level events are raised by hand, in the order of loading, resetting and unloading.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the change between orthographic and perspective projection.</summary>
public class ProjectionTests : StageTest
{
    /// <summary>
    /// A change without duration is complete in the frame that sees the request. Half a second
    /// needs about 30 frames, and one more is allowed.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.5f, 31)]
    public void ARequestChangesTheProjectionOnce(float seconds, int frames)
    {
        var camera = Camera.Main!;
        camera.IsOrthographic = false;
        var change = World.Add(new SceneObject("View")).Add<CameraProjectionChange>(change => change.ProjectionChangeTime = seconds);
        Host.Step();
        change.ChangeProjection = true;
        Host.Step();
        Assert.Equal(frames == 1, camera.IsOrthographic);
        // A request during the change is ignored.
        change.ChangeProjection = frames > 1;
        Host.Step(frames);
        Assert.True(camera.IsOrthographic);
        Host.RunFor(1);
        // The orthographic size is half the height of the view, so it is doubled for the matrix.
        var height = 2 * camera.OrthographicSize;
        var flat = Matrix4x4.CreateOrthographicLeftHanded(height * camera.Aspect, height, camera.Near, camera.Far);
        Assert.Equal((true, flat), (camera.IsOrthographic, camera.Projection));
    }

    [Fact]
    public void AChangeEndsInTheOtherProjectionAndANewStartInTheFirst()
    {
        var camera = Camera.Main!;
        var usual = (camera.IsOrthographic, camera.FieldOfView);
        var level = new SceneObject("level").Add<LevelBase>();
        var view = World.Add(new SceneObject("View"));
        view.Add<LevelCameraSetup>(static setup =>
        {
            setup.CamMode = LevelCameraSetup.Mode.Orto;
            setup.OrthoSize = 20;
            setup.FieldOfViev = 50;
        });
        var change = view.Add<TimeCameraModeChange>(static change =>
        {
            change.TriggerTime = 3;
            change.ortoSize = 20;
            change.PerspSize = 50;
        });
        LevelBase.LevelLoadedEvent.Raise(level);
        Assert.True(camera.IsOrthographic);

        // Reaches the trigger time of 3, which starts the change to perspective.
        change.UpdateTime(3, false);
        Host.RunFor(0.2);
        var flat = Matrix4x4.CreateOrthographicLeftHanded(40 * camera.Aspect, 40, camera.Near, camera.Far);
        // On the way to perspective the flag stays orthographic while the matrix has already left
        // the flat one. Only the end of the change switches the flag.
        Assert.True(camera.IsOrthographic && camera.Projection != flat);
        Host.RunFor(0.5);
        Assert.Equal((false, 50), (camera.IsOrthographic, camera.FieldOfView));

        LevelBase.LevelResetedEvent.Raise(level);
        Assert.True(camera.IsOrthographic);

        // The reset of the component does not end a change, but the new start of the level does.
        change.ResetAnimation();
        change.UpdateTime(3, false);
        Host.RunFor(0.2);
        change.ResetAnimation();
        Assert.True(camera.IsOrthographic && camera.Projection != flat);
        LevelBase.LevelResetedEvent.Raise(level);
        // Waits longer than a change takes, to show that the stopped one does not go on and
        // overwrite the flat matrix.
        Host.RunFor(1);
        Assert.Equal((true, flat), (camera.IsOrthographic, camera.Projection));
        LevelBase.LevelUnloadedEvent.Raise(level);
        Assert.Equal(usual, (camera.IsOrthographic, camera.FieldOfView));
    }
}
