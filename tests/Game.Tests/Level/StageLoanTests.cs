namespace Segno.Game.Tests;

public class StageLoanTests : RunTest
{
    [Fact]
    public void WhatALevelBorrowsComesBackAtEachResetAndForGoodWhenItLeaves()
    {
        var sun = World.Add(new SceneObject("MainLight") { Tag = "MainLight" }).Add<Light>();
        var gravity = Physics.Gravity;
        LevelBase.LevelLoadedEvent += _ => sun.Transform.LocalEulerAngles = new(10, 0, 0);
        Show(new TestCourse());

        // Whatever ends a run may end it in the middle of an effect.
        for (var run = 0; run < 2; run++)
        {
            sun.Transform.LocalEulerAngles = new(80, 0, 0);
            sun.IsEnabled = false;
            Physics.Gravity = default;
            SceneLook.Sky = new(Shaders.Sky);
            Level.Reset();
            Assert.Equal((10, true, gravity, null), (MathF.Round(sun.Transform.LocalEulerAngles.X), sun.IsEnabled, Physics.Gravity, SceneLook.Sky));
        }

        sun.Intensity = 5;
        Level.UnloadResources();
        Assert.Equal((0, 1), (MathF.Round(sun.Transform.LocalEulerAngles.X), sun.Intensity));
    }
}
