/*
 * Follows a locked level from the menu to each way of playing it: a video for one try, a video
 * beside the lock, or coins. Two helpers bring the game to the menu and to the unlock panel, and a
 * third adds the coins that a test needs. The tests then click as a player would and check whether
 * the level was lent or unlocked permanently.
 */
namespace Segno.Game.Tests;

/// <summary>Tests how a player reaches a locked level from the menu.</summary>
public class LevelUnlockPanelTests : StoryTest
{
    [Fact]
    public void ALockedLevelIsTriedForAVideo()
    {
        OpenMenu();
        OpenLockedLevel();
        Click("Try it once");
        Assert.True(Host.RunUntil(() => VideoAdManager.Instance.IsVideoPlaying(), 2));
        Await(GameState.LEVEL_PICK, 20);
        Assert.False(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Crystal));
    }

    [Fact]
    public void TheVideoBesideTheLockLendsTheLevelForARun()
    {
        OpenMenu();
        MainPanel.Instance!.ShowLevel(LevelInAppName.Crystal, true);
        Host.RunFor(2);
        Click("WatchVideo");
        StartRun();
        // The run goes on although the level already counts as locked again, so the loan covers
        // this one start.
        Assert.Equal((LevelInAppName.Crystal, false), (Level.LevelInAppName, LevelUnlockController.Instance.IsUnlocked(LevelInAppName.Crystal)));
    }

    [Fact]
    public void WhileThereIsNoVideoItIsStillSold()
    {
        OpenMenu();
        Earn(1000);
        var isWatched = false;
        // Uses up the available video, so that the next request finds none and a question opens
        // instead.
        Advertisements.Instance.ShowRewardedVideo(_ => isWatched = true);
        Await(() => isWatched, "The end of the video");
        OpenLockedLevel();
        Click("Try it once");
        Await(GameState.QUESTION_POP_UP);
        Host.RunFor(1);
        // Closing the question must lead back to the unlock panel, where the level can still be
        // bought.
        Host.PressKey(Key.Escape);
        Await(GameState.LEVEL_UNLOCK);
        Host.RunFor(1);
        Host.Click(World.Find<LevelUnlockPanel>()!.UnlockLevelButton);
        Host.Step(2);
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Crystal));
    }

    [Fact]
    public void ABarShowsThePlayersCoinsUntilTheyAreEnough()
    {
        OpenMenu();
        Earn(100);
        OpenLockedLevel();
        var panel = World.Find<LevelUnlockPanel>()!.SceneObject;
        var price = panel.Find<PriceButton>()!.Price;
        Assert.Equal((float)CoinsController.Instance.Coins / price, panel.Find<ProgressBar>()!.Share, 0.001f);
        // The price comes on top of the coins already earned, so the total is enough and the bar
        // must go.
        Earn(price);
        Assert.Null(panel.Find<ProgressBar>());
    }

    private static void Earn(int coins) => CoinsController.Instance.IncreaseCoins(coins, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem, true);

    private void OpenMenu()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(GameState.MENU);
        Host.RunFor(1);
    }

    /// <summary>
    /// Pressing the button of a locked level opens the unlock panel instead of starting a run.
    /// </summary>
    private void OpenLockedLevel()
    {
        MainPanel.Instance!.ShowLevel(LevelInAppName.Crystal, true);
        Host.RunFor(2);
        MainPanel.Instance.CurrentLevelButton!.Clicked();
        Await(GameState.LEVEL_UNLOCK, 2);
        Host.RunFor(1);
    }
}
