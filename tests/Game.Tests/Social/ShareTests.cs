/*
 * Lets a run end in a fall, shares the result and checks the saved picture, the copied text and
 * the way back to the result. The scripted player is switched off before the run, so nobody steers
 * the line.
 */
namespace Segno.Game.Tests;

public class ShareTests : StoryTest
{
    [Fact]
    public void TheResultIsSharedAsAPictureWithWords()
    {
        Start();
        Click("OK");
        Player.IsEnabled = false;
        StartRun();
        Await(GameState.GAME_OVER);
        var fog = FogEffects.INSTANCE.fogEnd;
        ShareController.Instance.Share();
        Await(GameState.SHAREPREVIEW_PANEL);
        Assert.Equal(fog, FogEffects.INSTANCE.fogEnd);
        Host.RunFor(2);
        var file = Assert.Single(Directory.GetFiles(App.PicturesFolder, "*.png", SearchOption.AllDirectories));
        var picture = Texture.Decode(File.ReadAllBytes(file))!;
        Assert.Equal((1024, 1024), (picture.Width, picture.Height));
        // The space in front keeps 5% from being found inside 15%.
        Assert.Contains($" {Level.PercentInfo.ActualPercent}% ", App.Clipboard);

        Click("OK");
        Host.RunFor(1);
        Assert.Equal(GameState.GAME_OVER, State);
        Assert.True(GameController.Instance.HasPanel(GameState.GAME_OVER));
    }
}
