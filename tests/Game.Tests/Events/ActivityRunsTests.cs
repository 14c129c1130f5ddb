namespace Segno.Game.Tests;

public class ActivityRunsTests : SettingsTest
{
    [Fact]
    public void ActivitiesOpenAfterFifteenRuns()
    {
        var activities = ActivityController.Instance;
        for (var run = 0; run < 14; run++) activities.CountRun();
        Assert.Equal((14, false), (activities.GetPlateNumber(), ActivityController.TaskSwitching));
        activities.CountRun();
        Assert.Equal((15, true), (activities.GetPlateNumber(), ActivityController.TaskSwitching));
        activities.CountRun();
        Assert.Equal(15, activities.GetPlateNumber());
    }

    [Fact]
    public void WhoeverReadsTheNumberOfRunsStoresTheLargerCopy()
    {
        Preferences.SetInt("GamePlateNumber8", 3);
        CloudSave.SetInt("GamePlateNumber8", 7);
        Assert.Equal((7, 7), (ActivityController.Instance.GetPlateNumber(), Preferences.GetInt("GamePlateNumber8")));
    }

    [Theory]
    [InlineData("31,9", "Spring")]
    [InlineData("9,31", "")] // a song that the game does not have
    [InlineData("x", "")]
    public void TheSongOfTheDayIsOneThatTheGameHas(string list, string name)
    {
        // The game chooses the song by the number of days since a fixed date. That number is even, so the first of the two songs is chosen.
        Configure("SONG_LEVELS_TODAY_FREE", list);
        World.Add(MainScene.BuildWorld());
        Assert.Equal(name, ActivityController.Instance.GetRemoteSongLevelName());
    }
}
