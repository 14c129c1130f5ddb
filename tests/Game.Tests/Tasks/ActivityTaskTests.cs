/*
 * Drives a TaskBase through progress, receipt and restarts, and checks both the returned states
 * and the total paid. MakeTask builds a task whose reward callback adds to the shared field paid,
 * and Complete runs one full round of it. After a Restart the tests build a new task, so what they
 * then see comes from the stored record.
 */
using static Segno.Game.TaskReceivedState;

namespace Segno.Game.Tests;

/// <summary>Tests that the tasks of an activity pay only as often as allowed per day.</summary>
public class ActivityTaskTests : GameTest
{
    /// <summary>
    /// Sum of the amounts that the reward callback gets, over the rounds of one test.
    /// </summary>
    private int paid;

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ADayPaysAsOftenAsItAllows(int times)
    {
        var task = MakeTask(times);
        var states = Enumerable.Range(0, times).Select(_ => Complete(task)).ToArray();
        // With times = 3 the states are ALackOf, ALackOf, HaveToReceive. With times = 1 Repeat
        // yields nothing and only HaveToReceive is left.
        Assert.Equal([.. Enumerable.Repeat(ALackOf, times - 1), HaveToReceive], states);
        Assert.False(task.AddProgress(2, LevelInAppName.Piano));
        Assert.False(task.Receive());
        Assert.Equal(5 * times, paid);

        // A restart with -1 must not open the used-up task again, but one with 2 must.
        foreach (var (days, isOpen) in ((int, bool)[])[(-1, false), (2, true)])
        {
            Restart(days);
            Assert.Equal(isOpen, MakeTask(times).AddProgress(1, LevelInAppName.Piano));
        }
    }

    [Fact]
    public void OnlyItsOwnLevelCountsAndWhatIsCompleteWaits()
    {
        var task = MakeTask(1, LevelInAppName.Spring);
        Assert.False(task.AddProgress(1, LevelInAppName.Piano));
        Assert.True(task.AddProgress(1, LevelInAppName.Spring));
        // Progress is 1 of 2 here, so nothing can be received yet.
        Assert.False(task.Receive());
        Assert.True(task.AddProgress(4, LevelInAppName.Spring));
        Restart(3);
        // The reward was earned but not received, and the later day must not discard it.
        Assert.Equal(AgreedButNotReceived, MakeTask(1).taskDataBase!.currentReceivedState);
    }

    private static TaskReceivedState Complete(TaskBase task)
    {
        Assert.True(task.AddProgress(2, LevelInAppName.Piano));
        Assert.True(task.Receive());
        return task.taskDataBase!.currentReceivedState;
    }

    /// <summary>
    /// The default ComingSoon does not tie the task to a level: Complete makes progress with Piano.
    /// </summary>
    private TaskBase MakeTask(int times, LevelInAppName level = LevelInAppName.ComingSoon)
    {
        var task = new TaskBase();
        task.Initialize((_, _, _, amount) => paid += amount,
            new() { taskType = TaskType.UseHeart, maxCount = 2, maxTime = times, everyTimeGet = 5, assignLevel = level }, "7");
        return task;
    }
}
