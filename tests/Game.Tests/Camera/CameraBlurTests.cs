/*
 * Takes the game through a series of states and reads the blur of the main camera a set time after
 * each change. The order matters: a pause leaves the picture sharp at first and blurs it only
 * after a level was picked.
 */
namespace Segno.Game.Tests;

/// <summary>Tests that the level is blurred behind other screens.</summary>
public class CameraBlurTests : StageTest
{
    [Fact]
    public void ScreensOverALevelSoftenItUntilTheMenuComes()
    {
        var blur = Camera.Main!.SceneObject.Get<BlurEffect>()!;
        Assert.Equal(BlurEffect.TransitionStatus.Sharp, After(GameState.PAUSE, 1));
        Assert.Equal(BlurEffect.TransitionStatus.Sharp, After(GameState.LEVEL_PICK, 1));
        Assert.Equal(BlurEffect.TransitionStatus.Blurring, After(GameState.PAUSE, 0.2));
        Assert.Equal(BlurEffect.TransitionStatus.Blurred, After(GameState.PAUSE, 0.5));
        Assert.Null(Camera.Main!.Target);
        Assert.Equal(BlurEffect.TransitionStatus.Sharpening, After(GameState.MENU, 0.1));
        Assert.Equal(BlurEffect.TransitionStatus.Sharp, After(GameState.MENU, 0.3));

        After(GameState.LEVEL_PICK, 0);
        // At low quality the same pause that blurred the picture before must leave it sharp, even
        // after a full second.
        QualitySettingsButton.OnQualityLevelChanged.Raise((int)QualityType.LOW);
        Assert.Equal(BlurEffect.TransitionStatus.Sharp, After(GameState.PAUSE, 1));

        BlurEffect.TransitionStatus After(GameState state, double seconds)
        {
            if (State != state) Game.ChangeState(state);
            Host.RunFor(seconds);
            return blur.CurrentStatus;
        }
    }
}
