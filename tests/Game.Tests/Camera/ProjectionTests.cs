namespace Segno.Game.Tests;

/// <summary>Levels that are seen flat, and those that stand up.</summary>
public class ProjectionTests : StageTest
{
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

        change.UpdateTime(3, false);
        Host.RunFor(0.2);
        var flat = Matrix4x4.CreateOrthographicLeftHanded(40 * camera.Aspect, 40, camera.Near, camera.Far);
        Assert.True(camera.IsOrthographic && camera.Projection != flat);
        Host.RunFor(0.5);
        Assert.Equal((false, 50), (camera.IsOrthographic, camera.FieldOfView));

        LevelBase.LevelResetedEvent.Raise(level);
        Assert.True(camera.IsOrthographic);
        LevelBase.LevelUnloadedEvent.Raise(level);
        Assert.Equal(usual, (camera.IsOrthographic, camera.FieldOfView));
    }
}
