namespace Segno.Game.Tests;

/// <summary>Camera rig, light, colours and calibration, without levels and interface.</summary>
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
