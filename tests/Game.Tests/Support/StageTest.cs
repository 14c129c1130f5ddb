namespace Segno.Game.Tests;

/// <summary>Provides the camera rig, the light, the colours and the calibration, without levels and interface.</summary>
public abstract class StageTest : GameTest
{
    protected StageTest() => BuildStage();

    protected void BuildStage()
    {
        var root = new SceneObject("Main");
        StageObjects.Build(root);
        World.Add(root);
        Host.Step();
    }
}
