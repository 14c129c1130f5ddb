/*
 * Follows the anniversary event from its page through a run to its presents, and checks how
 * progress is stored and when the event ends. A run started from the page raises the progress of
 * its stage, which makes a present on the page available. The tests restart the game between these
 * steps, so progress has to come from storage, and they open the page anew each time.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class AnniversaryTests : StoryTest
{
    private static AnniversaryEventController Event => AnniversaryEventController.Instance;

    [Fact]
    public void ASongCountsFromItsPageAndItsPresentsAreGivenOnce()
    {
        StartInMenu();
        Assert.False(Event.IsOpen());
        var panel = Open();
        Assert.Equal((true, false), (Event.IsStageOpen(1), Event.IsStageOpen(2)));
        var hearts = HeartsController.Instance.Hearts;
        var stage = panel.SceneObject.Find<Ann3rdItem>()!;
        Assert.False(Button(AnniReward.Heart).IsInteractable);

        stage.OnButtonGo(10);
        // An item's number is its stage times 100 plus the key of the button: key 10 of stage 1
        // gives 110, and the present with key 11 below is 111.
        Assert.Equal(110, Event.currentItemId);
        Await(LEVEL_PICK);
        StartRun();
        Await(GAME_OVER, 200);
        Assert.Equal(1, Event.GetStageProgress(1));

        Restart();
        StartInMenu();
        panel = Open();
        // The local function Button reads this variable, so it searches the new page from here on.
        stage = panel.SceneObject.Find<Ann3rdItem>()!;
        Assert.True(Button(AnniReward.Heart).IsInteractable);
        hearts = HeartsController.Instance.Hearts;
        stage.OnButtonClick(11);
        // The second click must give nothing: 5 more hearts, not 10.
        stage.OnButtonClick(11);
        Assert.Equal((hearts + 5, true), (HeartsController.Instance.Hearts, Event.IsItemReceived(111)));

        Button Button(AnniReward kind) => stage.SceneObject.FindAll<Button>().First(button => button.SceneObject.Name == $"{kind}");
    }

    [Fact]
    public void ProgressIsOneDigitAStage()
    {
        PlayerDataStore.Instance.SetInt("Anniversary_3rd_Play_Level", 4321);
        // Stage 1 is the lowest digit, and stages without a digit have progress 0.
        Assert.Equal([1, 2, 3, 4, 0, 0, 0], Enumerable.Range(1, 7).Select(Event.GetStageProgress));
        Event.SetStageProgress(3, 7);
        // Progress stops at 4, so setting stage 3 to 7 turns 4321 into 4421 and leaves the other
        // digits alone.
        Assert.Equal(4421, PlayerDataStore.Instance.GetInt("Anniversary_3rd_Play_Level", 0));
        Event.SetStageOpen(2, false);
        Event.SetStageOpen(2, true);
        Assert.Equal([false, true, false], Enumerable.Range(1, 3).Select(Event.IsStageOpen));
        Event.CompleteAllStages();
        // A completed stage still has its presents waiting. Only after the 48 items below, eight
        // for each of six stages, are marked does the event count as fully received.
        Assert.Equal((6, false), (Event.CountCompletedStages(), Event.AllRewardsReceived()));
        foreach (var stage in Enumerable.Range(1, 6))
            foreach (var key in new[] { 11, 12, 21, 22, 31, 32, 41, 42 }) Event.MarkItemReceived(stage * 100 + key);
        Assert.True(Event.AllRewardsReceived());
    }

    // The game uses the clock of the machine for the end of the event, because tests have no time server.
    [Fact]
    public void ItIsOpenOnlyBeforeItsEnd()
    {
        Restart(daysLater: (new DateTime(2020, 4, 8, 12, 0, 0) - HeadlessHost.FirstDay).Days);
        StartWithEvents();
        Assert.Equal((1, true), (Event.GetDaysLeft(), Event.IsOpen()));
        Assert.Equal(2, CountWelcomes());
        Restart(daysLater: 1);
        StartInMenu();
        Assert.Equal((0, false, 0), (Event.GetDaysLeft(), Event.IsOpen(), CountWelcomes()));
    }

    // Returns how many of ten visits to the menu open the event's page.
    private static int CountWelcomes() => Enumerable.Range(0, 10).Count(static _ =>
    {
        // This call opens the page itself if it returns true, so the visit must go back before the
        // next one starts.
        if (!ActivityController.Instance.TryShowOpenPanel(BoundleDialogType.TRY_PLAY_DIALOG)) return false;
        Game.Back();
        return true;
    });

    private static Ann3rdPanel Open()
    {
        Game.ChangeState(Anniversary_3rd_Panel, false);
        return Game.GetPanel<Ann3rdPanel>(Anniversary_3rd_Panel)!;
    }
}
