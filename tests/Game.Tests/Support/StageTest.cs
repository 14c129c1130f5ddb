namespace Segno.Game.Tests;

/// <summary>Provides the camera, the light, the colours and the sound calibration, but no levels and no interface.</summary>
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
