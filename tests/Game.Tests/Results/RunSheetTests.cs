/*
 * Checks that a result page shifts the main camera to the left while it exists, and that the shift
 * is back to zero two frames after its panel is destroyed.
 */
namespace Segno.Game.Tests;

public class RunSheetTests : StageTest
{
    [Fact]
    public void ThePictureOfTheLevelMovesAsideUntilTheResultCloses()
    {
        Host.Resize(3840, 1920);
        Game.ChangeState(GameState.PAUSE);
        var panel = UiKit.MakePanel("Result", GameState.PAUSE).SceneObject;
        RunSheet.AddPage(panel, 0);
        World.Add(panel);
        Host.RunFor(1);
        Assert.True(Camera.Main!.Shift.X < -0.1f);
        panel.Destroy();
        Host.Step(2);
        Assert.Equal(default, Camera.Main!.Shift);
    }
}
