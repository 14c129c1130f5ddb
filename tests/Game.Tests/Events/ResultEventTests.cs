/*
 * Checks which single event banner the result of a run shows and what it says. Each test starts
 * the game with its events, makes progress in some of them, and then has EndPanelDropWaterItem
 * build the row. Climb stands for a finished run in the tower.
 */
namespace Segno.Game.Tests;

public class ResultEventTests : StoryTest
{
    // The event with the drops ends before the tower event. The song event has no end.
    [Theory]
    [InlineData(false, false, false, nameof(EndPanelDropWaterItem))]
    [InlineData(false, true, false, nameof(EndPanelActivityItem))]
    [InlineData(false, true, true, nameof(TowerButtonEndPanel))]
    [InlineData(true, true, true, nameof(EndPanelDropWaterItem))]
    public void TheResultShowsTheFirstToEndOfTheEventsThatTheRunHasBroughtOn(bool hasDrops, bool hasPieces, bool hasClimbed, string shown)
    {
        StartWithEvents();
        DropsWaterGameController.Instance.StartTime();
        if (hasClimbed) Climb();
        if (hasDrops) DropsWaterGameController.Instance.IncreaseTemp(1);
        if (hasPieces) ActivityController.Instance.getDespactioActivity()!.ProgressTask(TaskType.Checkpoint, 1);
        Assert.Equal(shown, EndPanelDropWaterItem.MakeAll().Children.Single().Name);
    }

    [Fact]
    public void TheBannerOfTheTowerSaysWhereItLeads()
    {
        StartWithEvents();
        Climb();
        var row = World.Add(EndPanelDropWaterItem.MakeAll());
        Assert.Contains(row.FindAll<Text>(), static text => text.Content == "Climb the tower");
    }

    [Fact]
    public void TheResultCountsThePiecesOfThePresentStage()
    {
        StartWithEvents();
        var songEvent = ActivityController.Instance.getDespactioActivity()!;
        songEvent.AddCollected(8);
        ActivityController.Instance.SettDespcitoStage(2);
        songEvent.AddCollected(4);
        // Progress in a task brings the song event into the result. The banner shows the 4 pieces
        // of stage 2, not the 12 collected in all.
        songEvent.ProgressTask(TaskType.WatchAD, 1);
        var row = World.Add(EndPanelDropWaterItem.MakeAll());
        Assert.Contains(row.FindAll<Text>(), static text => text.Content == "x4");
    }

    /// <summary>
    /// The tower and level have to be entered before the run is counted, since the signal itself
    /// carries only the level.
    /// </summary>
    private static void Climb()
    {
        var level = LevelsController.INSTANCE.Levels[0];
        TowerController.CurrentTower = TowerName.Samurai;
        TowerController.Instance.EnterLevel(level.LevelInAppName, towerRun: true);
        level.OpenIsRunCompleted();
        LevelBase.RunCounted.Raise(level);
    }
}
