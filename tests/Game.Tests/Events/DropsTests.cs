/*
 * Tests the drops event, in which the player fills a bar in each of three stages within a time
 * limit. A full bar keeps its reward and leads to the next stage, while a stage that runs out of
 * time is passed over and returns later. The stage, the drops and the time limit live in one
 * controller, and most tests call Begin first to start that limit. Other tests cover drops in a
 * run that continues from a crown, and the way from the event's page to its level.
 */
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
        // The first bar holds 40, so the other 10 of the 50 drops are lost.
        Assert.Equal((1, 40, 40), (Drops.ActivityId, Drops.CurrentSpecialGemsCount, Drops.MaxSpecialGemsCount));

        // The time limit has passed, but the reward of a full bar stays available, even after a restart.
        Restart(daysLater: 5);
        Begin();
        Host.RunFor(2);
        Assert.Equal((1, 40), (Drops.ActivityId, Drops.CurrentSpecialGemsCount));
        var coins = CoinsController.Instance.Coins;
        TakeReward();
        Assert.Equal((2, 0, coins + 50), (Drops.ActivityId, Drops.CurrentSpecialGemsCount, CoinsController.Instance.Coins));
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Crystal));
    }

    [Fact]
    public void StagesThatWereNotFilledComeAgainAtTheNextStart()
    {
        Begin();
        for (var stage = 1; stage <= 3; stage++)
        {
            Assert.Equal((stage, true), (Drops.ActivityId, Drops.IsOpenSpecialActivity()));
            // Three drops do not fill the bar, and four days exceed the time limit. The restart
            // therefore moves on to the next stage with an empty bar.
            Drops.Increase(3);
            Restart(daysLater: 4);
            StartWithEvents();
            Host.RunFor(2);
            // The time limit of the next stage starts when the player opens the event's page.
            Assert.Equal((0, -1), (Drops.CurrentSpecialGemsCount, Drops.TotalMinutes));
            // Starts the limit of the new stage, so that it too can run out in the next round.
            Drops.StartTime();
        }

        // All three stages have been passed over, so nothing is open until the next start begins
        // again with stage 1.
        Assert.False(Drops.IsOpenSpecialActivity());
        Restart();
        Begin();
        Assert.Equal((1, true), (Drops.ActivityId, Drops.IsOpenSpecialActivity()));
    }

    [Fact]
    public void TheLastRewardClosesThePage()
    {
        Begin();
        // Marks the rewards of the first two stages as taken, so that only one stage is left to
        // fill after the restart.
        Preferences.SetInt("VZ_STAGE1_REWARD_KEY_6", 1);
        Preferences.SetInt("VZ_STAGE2_REWARD_KEY_6", 1);
        Preferences.SetString("VZ_SPECIALACTIVITYORDER_KEY_6", "");
        Restart();
        Begin();
        Drops.Increase(80);
        TakeReward();
        Assert.Equal((MENU, false), (State, Drops.IsOpenSpecialActivity()));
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
        // Only the drops collected up to the crown may survive. The next line waits for another
        // one, so that there is something to lose.
        var kept = Drops.CurrentSpecialGemsCount;
        Await(() => Drops.CurrentSpecialGemsCount > kept, "A drop behind it", 60);
        Player.IsEnabled = false;
        TakeFirstHearts();
        Click("Continue");
        Await(LEVEL_PICK);
        Host.RunFor(2);
        Assert.True(kept > 0);
        // The level has five drops. If two were kept, three must be visible again.
        Assert.Equal((kept, 5 - kept), (Drops.CurrentSpecialGemsCount, World.FindAll<SpecialGemsItem>().Count(static drop => drop.IsShown)));
    }

    /// <summary>
    /// Fractions of a minute are dropped, and hours do not turn into days: 4319.9 minutes are just
    /// under 72 hours.
    /// </summary>
    [Theory]
    [InlineData(61, "1:01")]
    [InlineData(600.5, "10:00")]
    [InlineData(4319.9, "71:59")]
    public void TheTimeLeftHasHoursAndMinutes(double minutes, string text) => Assert.Equal(text, DropWaterTime.Format(minutes));

    [Fact]
    public void FromAResultThePageLeadsToTheWindowThatUnlocksItsLevel()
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
        Await(LEVEL_UNLOCK);
        // The player does not have this level yet, so the button leads to the window that unlocks
        // it. The next test unlocks it first and gets a run instead.
        Assert.Equal(LevelInAppName.Race, LevelsButtonsController.FocusedLevelName);
    }

    [Fact]
    public void ThePageStartsItsLevelIfThePlayerHasIt()
    {
        Begin();
        LevelUnlockController.Instance.UnlockTemporarily(LevelInAppName.Race);
        Game.ChangeState(DROP_WETER);
        Host.RunFor(1);
        DropWeaterPanel.Instances!.OnClickEnterLevel();
        Await(LEVEL_PICK);
        Assert.Equal(LevelInAppName.Race, Level.LevelInAppName);
    }

    /// <summary>
    /// Needs a full bar, because only then does the event's page lead on to the box with the
    /// reward. The time limit is already cleared when the box appears.
    /// </summary>
    private void TakeReward()
    {
        Game.ChangeState(DROP_WETER);
        Await(LUCKY_BOX_ANIMNEW);
        Assert.Equal(-1, Drops.TotalMinutes);
        for (var i = 0; i < 3; i++)
        {
            Host.RunFor(2);
            Tap();
        }

        Click("Collect");
        Host.RunFor(2);
    }

    /// <summary>
    /// Starts the time limit directly, without opening the event's page.
    /// </summary>
    private void Begin()
    {
        StartWithEvents();
        Drops.StartTime();
    }
}
