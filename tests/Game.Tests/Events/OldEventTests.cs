/*
 * Checks the two older piece-collecting events, the football cup and the new Faded event, and the
 * timed sale of coins. Open starts an event by rehearsal and returns its controller. The tests
 * then bring its tasks on through the same hearts, videos and level signals that the game raises,
 * and read the pieces, the prize state and the unlocked rewards.
 */
using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game.Tests;

public class OldEventTests : StoryTest
{
    private static ActivityController Activities => ActivityController.Instance;

    [Theory]
    [InlineData(SpecialEventType.FOOTBALL_ACTIVITY, UseHeart)]
    [InlineData(SpecialEventType.NEWFADED_ACTIVITY, WatchTheVideo)]
    public void TheLastPiecesWinTheSongAndTheSkinOnceAndForAll(SpecialEventType type, TaskType last)
    {
        StartInMenu();
        Assert.NotEqual(type, Activities.getActivityType());
        var special = Open(type);
        Assert.Equal((type, ALackOf, 0), (Activities.getActivityType(), special.receivedState, special.GetCollectedCount()));
        // Spending hearts and finishing a video bring on the tasks of both rows, so the same steps
        // serve either event. With one piece still missing, the claim of the last task has to
        // complete the set.
        HeartsController.Instance.AddHearts(9);
        HeartsController.Instance.SpendHearts(2, false);
        special.SetPageOpen(true);
        VideoAdManager.Instance.VideoSuccessEvent.Raise();
        special.AddCollected(special.needMaxCount - 1);
        Assert.False(IsWon(special));
        special.ClaimTaskReward(last);
        Assert.Equal((special.needMaxCount, AgreedButNotReceived, true), (special.GetCollectedCount(), special.receivedState, IsWon(special)));

        // Even with the clock set back a day, a won event stays finished and does not become the
        // active one again.
        Restart(daysLater: -1);
        StartInMenu();
        special = Open(type);
        Assert.Equal((true, false), (special.IsFinished(), Activities.getActivityType() == type));
    }

    [Fact]
    public void ThePrizeOfTheCupWaitsUntilTheLastBallHasLanded()
    {
        StartInMenu();
        var cup = Open(SpecialEventType.FOOTBALL_ACTIVITY);
        cup.AddCollected(cup.needMaxCount - 1);
        // Simulates a requested trial video that was never shown. The next video must not count for it.
        cup.trialVideoPending = true;
        Game.ChangeState(GameState.WORLDCUP);
        Click("OK");
        VideoAdManager.Instance.VideoSuccessEvent.Raise();
        Click("Collect");
        // The song and skin are already unlocked while the state still says that the prize was not
        // received. Only the last OK, which leads to the menu, moves the state on.
        Assert.Equal((AgreedButNotReceived, true), (cup.receivedState, IsWon(cup)));
        Click("OK");
        Await(GameState.MENU);
        Assert.Equal(HaveToReceive, cup.receivedState);
    }

    [Fact]
    public void ALevelCountsOnceForATaskThatAsksForDifferentOnes()
    {
        StartInMenu();
        var cup = Open(SpecialEventType.FOOTBALL_ACTIVITY);
        var task = cup.GetTask(CustomsClearance)!;
        // The second win of the same level adds nothing. Another level completes the task, and the
        // claim also forgets which levels were counted, so level 0 counts again afterwards.
        Win(0);
        Win(0);
        Assert.Equal(1, task.currentCount);
        Win(1);
        cup.ClaimTaskReward(CustomsClearance);
        Win(0);
        Assert.Equal((task.everyTimeGet, 1), (cup.GetCollectedCount(), task.currentCount));

        void Win(int place)
        {
            var level = LevelsController.INSTANCE.Levels[place];
            level.OpenIsRunCompleted();
            LevelBase.RunCounted.Raise(level);
        }
    }

    [Fact]
    public void ACoinSaleIsOverBeforeItsLastNews()
    {
        StartInMenu();
        var sale = GoldSalesPromotionController.Instance;
        Assert.Equal((true, false), (sale.IsFinished, sale.IsOpen));
        var news = new List<(double Seconds, bool IsFinished)>();
        // Notes the sale's state at the moment of each call, because reading it after the run
        // would only show the final one. The last call brings -1, and by then the sale must
        // already be finished.
        sale.SecondsLeftChanged += seconds => news.Add((seconds, sale.IsFinished));
        sale.Rehearse(Clock.Now.AddSeconds(2.5));
        Host.RunFor(5);
        Assert.Equal((-1, true), news[^1]);
        Assert.All(news.SkipLast(1), static entry => Assert.False(entry.IsFinished));
    }

    /// <summary>
    /// The prize consists of two parts, and both must be owned for good.
    /// </summary>
    private static bool IsWon(TaskEvent special) =>
        LevelUnlockController.Instance.IsUnlockedPermanently(special.eventLevel)
            && LineCustomizationController.Instance!.IsPermanentUnlocked(special.rewardSkin);

    /// <summary>
    /// Returns the cup's controller for the football type and the new Faded controller for any
    /// other, so only these two types make sense here.
    /// </summary>
    private SingleStageEvent Open(SpecialEventType type)
    {
        Assert.True(Rehearsal.Open(type.ToString()));
        Host.Step(2);
        return type == SpecialEventType.FOOTBALL_ACTIVITY ? Activities.getFootballActivity() : Activities.getNewFadedController()!;
    }
}
