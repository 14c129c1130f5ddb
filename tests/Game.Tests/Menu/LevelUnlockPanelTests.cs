namespace Segno.Game.Tests;

/// <summary>Tests how a player reaches a locked level from the menu.</summary>
public class LevelUnlockPanelTests : StoryTest
{
    [Fact]
    public void ALockedLevelIsTriedForAVideo()
    {
        OpenMenu();
        OpenLockedLevel();
        Click("Try it");
        Assert.True(Host.RunUntil(() => VideoAdManager.Instance.IsVideoPlaying(), 2));
        Await(GameState.LEVEL_PICK, 20);
        Assert.False(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Crystal));
    }

    [Fact]
    public void WhileThereIsNoVideoItIsStillSold()
    {
        OpenMenu();
        CoinsController.Instance.IncreaseCoins(1000, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem, true);
        var isWatched = false;
        Advertisements.Instance.ShowRewardedVideo(_ => isWatched = true);
        Await(() => isWatched, "The end of the video");
        OpenLockedLevel();
        var panel = World.Find<LevelUnlockPanel>()!;
        Host.RunFor(3);
        Assert.False(panel.WatchVideoButton.IsActive);
        Host.Click(panel.UnlockLevelButton);
        Host.Step(2);
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Crystal));
    }

    private void OpenMenu()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(GameState.MENU);
        Host.RunFor(1);
    }

    private void OpenLockedLevel()
    {
        MainPanel.Instance!.ShowLevel(LevelInAppName.Crystal, true);
        Host.RunFor(2);
        MainPanel.Instance.CurrentLevelButton!.Clicked();
        Await(GameState.LEVEL_UNLOCK, 2);
        Host.RunFor(1);
    }
}
