/*
 * Marks a level as not downloaded and checks that tapping it ends in a question, without a
 * download panel left open.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class MissingLevelTests : StoryTest
{
    [Fact]
    public void WhoWantsALevelThatCannotBeFetchedIsToldAndPlaysAnother()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(MENU);
        var packages = VZ_AssetBundleController.Instance!.BundleStorage;
        packages.SetNotDownloaded("piano");
        // The level and its scene are separate packages, and both are marked as missing.
        packages.SetNotDownloaded("piano_scene");
        MainPanel.Instance!.ShowLevel(LevelInAppName.Piano, true);
        Host.RunFor(1);
        Tap();
        Await(QUESTION_POP_UP);
        Host.RunFor(1);
        Assert.False(Game.HasPanel(DOWNLOAD_PANEL));
        Click("OK");
        Await(MENU);

        // The failed attempt must not block the start of another level.
        MainPanel.Instance.ShowLevel(LevelInAppName.Spring, true);
        Host.RunFor(1);
        Tap();
        Await(LEVEL_PICK);
    }
}
