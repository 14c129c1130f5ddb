/*
 * Checks the two weeks of the notes event: the days left, the daily shop offers, the pay for
 * finished songs and the menu icon that leads there. Most tests call Begin, change stored data or
 * move the clock through Restart, and then read the result from the shared
 * MusicNoteActivityManager. Progress passes from one start to the next through PlayerDataStore, so
 * Begin has to follow each Restart before the values for the new day can be read.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class NotesTests : StoryTest
{
    private static MusicNoteActivityManager Notes => MusicNoteActivityManager.Instance;

    /// <summary>
    /// Bundles the three out values, so that the offers before and after a restart can be compared
    /// in one assertion.
    /// </summary>
    private static (int, int, int) Picks
    {
        get
        {
            Notes.GetTodayPicks(out var top, out var middle, out var bottom);
            return (top, middle, bottom);
        }
    }

    [Fact]
    public void EachSongIsPaidOnceAndTheShopChangesWithTheDay()
    {
        Begin();
        Assert.Equal(14, Notes.leftDays);
        // Puts the player two songs ahead without playing them. Each visit to the page then pays
        // for one song: the first brings 1 note, the second 2 more, and the third finds nothing
        // unpaid, which gives 1, 3, 3.
        PlayerDataStore.Instance.SetInt("Musicial_Running_Level_Index", 2);
        foreach (var expected in new[] { 1, 3, 3 })
        {
            Game.ChangeState(GameState.MusicialActPanel);
            Host.RunFor(1);
            Assert.Equal(expected, Notes.GetNotes());
            Game.ChangeState(MENU);
            Host.RunFor(1);
        }

        Notes.SetLocationBought(2, true);
        var picks = Picks;
        Restart();
        Begin();
        Assert.Equal((picks, true, 3), (Picks, Notes.IsLocationBought(2), Notes.GetNotes()));
        // Three days later 14 - 3 = 11 days are left, and the new day has cleared the mark of the
        // bought offer.
        Restart(daysLater: 3);
        Begin();
        Assert.Equal((11, false), (Notes.leftDays, Notes.IsLocationBought(2)));
        Restart(daysLater: 20);
        Begin();
        Assert.Equal(0, Notes.leftDays);
        // Notes that were earned can still be spent when no days are left.
        Assert.True(Notes.SpendNotes(3));
    }

    [Fact]
    public void TheSettingsSayWhenTheTwoWeeksBegin()
    {
        Begin();
        var picks = Picks;
        // A start four days ago leaves 14 - 4 = 10 days. The refresh takes this for a new day and
        // clears the bought mark.
        var start = GameUtils.GetServerTime().Date.AddDays(-4).AddHours(2);
        GameConfigController.Instance!.basicTime = $"{start:yyyy-MM-dd HH:mm:ss}";
        Notes.SetLocationBought(1, true);
        Notes.RefreshDay();
        Assert.Equal((10, false), (Notes.leftDays, Notes.IsLocationBought(1)));
        // A second update on the same day brings no new offers.
        Notes.SetLocationBought(1, true);
        Notes.RefreshDay();
        Assert.Equal((10, true), (Notes.leftDays, Notes.IsLocationBought(1)));
        Assert.NotEqual((-1, -1, -1), picks);
    }

    [Fact]
    public void AnOfferThatTheShopDoesNotHaveIsReplacedOnTheSameDay()
    {
        Begin();
        // The three offers are stored as one text joined by hyphens. Only the middle one, 99, is
        // missing from the shop, so the outer two and the bought mark must survive the refresh.
        PlayerDataStore.Instance.SetString("Musicial_Today_Happen", "0-99-1");
        Notes.SetLocationBought(1, true);
        Notes.RefreshDay();
        Assert.Equal((0, 1, true), (Picks.Item1, Picks.Item3, Notes.IsLocationBought(1)));
        Assert.NotNull(Notes.GetShopItem(2, Picks.Item2));
    }

    [Fact]
    public void AClockThatWasYearsAheadTakesNoDays()
    {
        // The jump ahead and back must leave no trace: two days later 14 - 2 = 12 days are left,
        // as if the clock had been right throughout.
        Restart(daysLater: 9000);
        Begin();
        Restart(daysLater: -9000);
        Begin();
        Restart(daysLater: 2);
        Begin();
        Assert.Equal(12, Notes.leftDays);
    }

    [Fact]
    public void APerfectRunLeadsBackToThePageThatPaysForIt()
    {
        Begin();
        Notes.PlayCurrentLevel();
        Player.TakesDiamonds = true;
        StartRun();
        Await(GAME_OVER, 150);
        Assert.Equal(1, Notes.GetRunningLevelIndex());
        Host.RunFor(10);
        // Two presses of Escape lead from the result to the event's page, and the note is paid
        // only there.
        Host.PressKey(Key.Escape);
        Host.RunFor(2);
        Host.PressKey(Key.Escape);
        Await(GameState.MusicialActPanel);
        Host.RunFor(1);
        Assert.Equal(1, Notes.GetNotes());
    }

    [Fact]
    public void TheFirstMenuOfEachStartLeadsToThem()
    {
        StartInMenu();
        var icon = World.FindAll<EdgeIcon>().Find(static icon => icon.SceneObject.Name == "Notes")!;
        // The last text of the icon holds the days, and the dot calls the player to new offers.
        Assert.Equal((true, "14 days left", true), Look());

        // Opens the shop, so that the icon no longer points to new offers.
        Game.ChangeState(GameState.MusicialActPanel);
        Host.RunFor(1);
        Click("Shop for notes");
        Host.RunFor(1);
        PlayerDataStore.Instance.SetInt("Musicial_Running_Level_Index", 4);
        PlayerDataStore.Instance.SetInt("Musicial_Level_Reward_Index", 4);
        Game.ChangeState(MENU);
        Host.RunFor(1);
        Assert.Equal((true, "", false), Look());

        (bool IsShown, string Days, bool Calls) Look() =>
            (icon.SceneObject.IsActiveInTree, icon.SceneObject.FindAll<Text>().Last().Content, icon.dot.IsActive);
    }

    [Fact]
    public void OnEachDayTheMenuLeadsToAllOffers()
    {
        foreach (var days in (ReadOnlySpan<int>)[0, 1, 12, 3])
        {
            Restart(days);
            StartInMenu(hasSongOfTheDay: true);
            ActivityController.Instance.AddPlateNumber(ActivityController.GamePlateNumber);
            EdgeColumn.Refresh();
            // Sorting the names makes the check independent of the order in the column. Hidden
            // icons stay in the world, so they are filtered out first.
            Assert.Equal(["Chest", "Drops", "FreeSong", "Notes", "SongEvent", "Tower"],
                World.FindAll<EdgeIcon>().Where(static icon => icon.SceneObject.IsActiveInTree).Select(static icon => icon.SceneObject.Name).Order());
        }
    }

    [Theory]
    [InlineData(1, 15, "Unlimited hearts X15 min")]
    [InlineData(5, 180, "Coins X180")]
    [InlineData(8, 5, "Notes X5")]
    public void AnOfferNamesWhatItSellsAndHowMuch(int type, int number, string title)
    {
        Start();
        MusicItem.GetIconPath(type, number, out var path, out var shown);
        Assert.Equal((title, true), (shown, path.Length > 0));
    }

    /// <summary>
    /// Refreshes the day directly, so that the days and offers are up to date without a visit to
    /// the page.
    /// </summary>
    private void Begin()
    {
        StartWithEvents();
        Notes.RefreshDay();
    }
}
