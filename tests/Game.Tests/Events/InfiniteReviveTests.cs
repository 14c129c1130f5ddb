/*
 * Tests a daily task in which four videos earn ten minutes of endless hearts. The controller
 * counts the videos and the rewards of the day, while the page pays a complete task and clears the
 * counts of another day. The second class checks the reset at midnight while the progress display
 * is on screen.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class InfiniteReviveTests : StoryTest
{
    private static InfiniteResurreController Activity => InfiniteResurreController.Instance;

    [Fact]
    public void ACompleteTaskPaysOnceAlsoAfterARestart()
    {
        StartInMenu();
        Assert.Equal((false, 4), (Activity.IsRunning, Activity.TaskNumber));
        for (var video = 0; video < 6; video++) Activity.AddPlayedNumber(1);
        // The count stops at the four videos of the task, so two of the six are lost.
        Assert.Equal((4, true), (Activity.PlayedNumber, Activity.ShowRedDot));
        Restart();
        StartInMenu();
        var panel = Open();
        // Opening the page has paid the waiting task and set the count back to 0.
        Assert.Equal((0, 1, 10), (Activity.PlayedNumber, Activity.TodayRewardNumber, Math.Round(HeartsController.Instance.InfiniteMinutesLeft)));
        var hearts = HeartsController.Instance.Hearts;
        for (var video = 0; video < 4; video++) panel.WatchVideoSucceed();
        Assert.Equal((0, 2, 20, hearts + 4),
            (Activity.PlayedNumber, Activity.TodayRewardNumber, Math.Round(HeartsController.Instance.InfiniteMinutesLeft), HeartsController.Instance.Hearts));
    }

    /// <summary>
    /// A clock that was set back counts as another day too.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void AnotherDayBeginsAnew(int days)
    {
        StartInMenu();
        Open();
        Activity.AddPlayedNumber(3);
        Activity.AddTodayRewardNumber(1);
        Restart(days);
        StartInMenu();
        // The restart alone keeps the old count; it is cleared when the page opens.
        Assert.Equal(3, Activity.PlayedNumber);
        Open();
        Assert.Equal((0, 0), (Activity.PlayedNumber, Activity.TodayRewardNumber));
    }

    private InfiniteResurrePanel Open()
    {
        Game.ChangeState(INFINITERESURRE_PANEL, false);
        // Gives the page a few frames to pay or reset before a test looks at the numbers.
        Host.Step(3);
        return Game.GetPanel<InfiniteResurrePanel>(INFINITERESURRE_PANEL)!;
    }
}

public class InfiniteReviveDayTests : GameTest
{
    [Fact]
    public void MidnightBeginsADayBeforeThePlayersEyes()
    {
        Restart(daysLater: 0.4999);
        var activity = InfiniteResurreController.Instance;
        InfiniteResurreProgress.Add(World.Add(MakeCanvas()), 700).InitTimeData();
        activity.AddPlayedNumber(2);
        // Stops two seconds before midnight. The next steps reach 0.5 and 0.1 seconds before it,
        // and then 2.9 seconds after it.
        Host.RunFor((float)(Clock.Now.Date.AddDays(1) - Clock.Now).TotalSeconds - 2);
        Assert.Equal(2, activity.PlayedNumber);
        Host.RunFor(1.5f);
        Assert.Equal(0, activity.PlayedNumber);
        // The last second of the day resets the count only once. The next reset comes after midnight.
        activity.AddPlayedNumber(1);
        Host.RunFor(0.4f);
        Assert.Equal(1, activity.PlayedNumber);
        Host.RunFor(3);
        Assert.Equal(0, activity.PlayedNumber);
    }
}
