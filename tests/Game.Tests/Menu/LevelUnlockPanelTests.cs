namespace Segno.Game.Tests;

/// <summary>From the menu to a level that is locked.</summary>
public class LevelUnlockPanelTests : StoryTest
{
    [Fact]
    public void ALockedLevelIsTriedForAVideoOrBoughtForGood()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(GameState.MENU);
        Host.RunFor(1);
        MainPanel.Instance!.ShowLevel(LevelInAppName.Crystal, true);
        Host.RunFor(2);
        MainPanel.Instance.CurrentLevelButton!.Clicked();
        Await(GameState.LEVEL_UNLOCK, 2);
        Host.RunFor(1);

        Click("Try once");
        Assert.True(Host.RunUntil(() => VideoAdManager.Instance.IsVideoPlaying(), 2));
        Await(GameState.LEVEL_PICK, 20);
        Assert.False(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Crystal));
    }
}
