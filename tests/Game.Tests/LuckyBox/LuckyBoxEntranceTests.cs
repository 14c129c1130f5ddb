/*
 * Runs the game from the menu to check how the lucky box is advertised and how its gifts are
 * collected. The tip test counts visible seconds through a helper and leaves the menu and returns
 * to it between counts. The other tests queue or grant something through the lottery manager, then
 * follow the panels that open.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the tips beside the lucky box, and the screen that shows a level from the box.</summary>
public class LuckyBoxEntranceTests : StoryTest
{
    private static LuckyBoxEntrance Entrance => World.Find<LuckyBoxEntrance>()!;

    [Fact]
    public void ATipShowsInThreeOfEightSecondsUntilThePlayerWantsNoMore()
    {
        StartInMenu();
        // Three visible seconds in each period of eight make 6 of 16; the range allows for the
        // steps of 0.1 s.
        Assert.InRange(SecondsWithTip(), 5.5, 6.5);
        Entrance.OnCloseClicked();
        Assert.Equal(0, SecondsWithTip());
        Return();
        Assert.InRange(SecondsWithTip(), 5.5, 6.5);
        // With the box ticked, closing the tip outlasts a return to the menu; without it, the tip
        // comes back.
        Entrance.CheckBox.SceneObject.IsActive = true;
        Entrance.OnCloseClicked();
        Return();
        Assert.Equal(0, SecondsWithTip());
    }

    [Fact]
    public void ALevelThatCanBeWonIsNotShownAsAPresent()
    {
        StartInMenu();
        var level = LevelUnlockController.Instance.GetLockedLuckyBoxLevels()[0];
        LuckyBoxLotteryManager.Instance.QueueGuideAnim(level);
        Assert.True(LuckyBoxLotteryManager.Instance.TryShowGuideAnim());
        Host.RunFor(2);
        var texts = Game.GetPanel(GameState.LUCKY_BOX_GUIDE_ANIM)!.FindAll<Text>().ConvertAll(static text => text.Content);
        Assert.Contains(LevelsController.INSTANCE.Level(level)!.Title, texts);
        Assert.Contains("A level that you can win", texts);
        Click("Continue");
        Await(() => !Game.HasPanel(GameState.LUCKY_BOX_GUIDE_ANIM), "The end");
        // The presentation announces the level without giving it away, so it must still be locked.
        Assert.False(LevelUnlockController.Instance.IsUnlocked(level));
    }

    [Theory]
    [InlineData(LuckyBoxController.Reward.COINS, GameState.COINSANIM, true)]
    [InlineData(LuckyBoxController.Reward.HEART_CUBES, GameState.HEARTANIM, false)]
    public void OnlyCoinsAndCubesFlyOutOfAGift(LuckyBoxController.Reward kind, GameState flight, bool flies)
    {
        StartInMenu();
        LuckyBoxLotteryManager.Instance.GrantAmountReward(kind, 3, false, false);
        Await(GameState.LUCKY_BOX_ANIMNEW);
        Host.RunFor(1.2);
        Tap();
        Click("Collect");
        // Checked right after the click, since the flight is a passing panel and the menu follows
        // it.
        Assert.Equal(flies, Game.HasPanel(flight));
        Await(GameState.MENU);
    }

    // Returns for how many seconds a tip is visible during two periods of 8 s.
    private double SecondsWithTip()
    {
        var seconds = 0.0;
        for (var end = Clock.RealTime + 16; Clock.RealTime < end; Host.RunFor(0.1))
            if (Entrance.Textbg.SceneObject.IsActive) seconds += 0.1;
        return seconds;
    }

    private void Return()
    {
        Game.ChangeState(GameState.SETTINGS);
        Host.RunFor(1);
        Game.ChangeState(GameState.MENU);
        Host.RunFor(0.1);
    }
}
