using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class DropsTests : StoryTest
{
    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    [Fact]
    public void AFullBarPaysOnceAndTheNextStageBegins()
    {
        Begin();
        Assert.True(Drops.IsOpenSpecialActivity());
        Drops.Increase(50);
        Assert.Equal((1, 40, 40), (Drops.ActivityId, Drops.CurrentSpecialGemsCount, Drops.MaxSpecialGemsCount));

        // The time runs out, but what is full waits; also for somebody who ends the game before the reward.
        Restart(daysLater: 5);
        Begin();
        Host.RunFor(2);
        Assert.Equal((1, 40), (Drops.ActivityId, Drops.CurrentSpecialGemsCount));
        var coins = CoinsController.Instance.Coins;
        Game.ChangeState(DROP_WETER);
        Await(LUCKY_BOX_ANIMNEW);
        for (var i = 0; i < 3; i++)
        {
            Host.RunFor(2);
            Tap();
        }

        Click("Collect");
        Host.RunFor(2);
        Assert.Equal((2, 0, coins + 50), (Drops.ActivityId, Drops.CurrentSpecialGemsCount, CoinsController.Instance.Coins));
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Crystal));
    }

    [Fact]
    public void AStageThatWasNotFilledComesAgainBehindTheOthers()
    {
        Begin();
        for (var stage = 1; stage <= 4; stage++)
        {
            Assert.Equal((stage - 1) % 3 + 1, Drops.ActivityId);
            Drops.Increase(3);
            Restart(daysLater: 4);
            Begin();
            Host.RunFor(2);
            Assert.Equal(0, Drops.CurrentSpecialGemsCount);
        }
    }

    [Fact]
    public void ARunThatGoesOnFromItsCrownHasTheDropsBehindThatAgainAndKeepsTheOthers()
    {
        Begin();
        MainPanel.Instance!.ShowLevel(LevelInAppName.Piano, true);
        Host.RunFor(1);
        Tap();
        StartRun();
        Await(() => Level.SavePoints!.rescuePoint != null, "A crown", 60);
        var kept = Drops.CurrentSpecialGemsCount;
        Await(() => Drops.CurrentSpecialGemsCount > kept, "A drop behind it", 60);
        Player.IsEnabled = false;
        TakeFirstHearts();
        Click("Continue");
        Await(LEVEL_PICK);
        Host.RunFor(2);
        Assert.True(kept > 0);
        Assert.Equal((kept, 5 - kept), (Drops.CurrentSpecialGemsCount, World.FindAll<SpecialGemsItem>().Count(static drop => drop.IsShown)));
    }

    [Fact]
    public void AClockThatWasSetBackMakesAStageNoLonger()
    {
        Begin();
        Restart(daysLater: -400);
        Begin();
        Assert.InRange(Drops.TotalMinutes, 4319, 4320);
    }

    [Fact]
    public void FromAResultTheRewardLeadsToItsLevelInTheMenu()
    {
        Begin();
        Host.RunFor(1);
        Tap();
        Player.IsEnabled = false;
        StartRun();
        Await(GAME_OVER);
        Game.ChangeState(DROP_WETER);
        Host.RunFor(1);
        DropWeaterPanel.Instances!.OnClickEnterLevel();
        Await(MENU);
        Assert.Equal(LevelInAppName.Crystal, LevelsButtonsController.FocusedLevelName);
    }

    private void Begin()
    {
        StartWithEvents();
        Drops.StartTime();
    }
}
