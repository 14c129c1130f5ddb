/*
 * Checks which changes to the stage a reset undoes and which last until the level is unloaded.
 */
namespace Segno.Game.Tests;

public class StageLoanTests : RunTest
{
    [Fact]
    public void GravityReturnsAtEachResetAndTheRestWithTheLevel()
    {
        // The light is added before Show, so it exists when the level is loaded.
        var sun = World.Add(new SceneObject("MainLight") { Tag = "MainLight" }).Add<Light>();
        var gravity = Physics.Gravity;
        Show(new TestCourse());
        for (var run = 0; run < 2; run++)
        {
            sun.Transform.LocalEulerAngles = new(80, 0, 0);
            Physics.Gravity = default;
            SceneLook.Sky = new(Shaders.Sky);
            Level.Reset();
            // Only gravity is back. The turned light and the sky outlast the reset.
            Assert.Equal((80, gravity, true), (MathF.Round(sun.Transform.LocalEulerAngles.X), Physics.Gravity, SceneLook.Sky is not null));
        }

        sun.Intensity = 5;
        Level.UnloadResources();
        Assert.Equal((0, 1, null), (MathF.Round(sun.Transform.LocalEulerAngles.X), sun.Intensity, SceneLook.Sky));
    }
}
