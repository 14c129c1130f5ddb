/*
 * Checks hearts, the currency that pays for revives, including the limit of 40 that applies from
 * one day to the next. A player may exceed the limit during the day, is warned about it, and loses
 * the surplus at the next local midnight. Hearts spent on a revive that did not lead back into the
 * run are returned after a restart. The tests move between days and sessions with Restart and call
 * Open each time, because the controller is ready only after the settings have loaded.
 */
namespace Segno.Game.Tests;

public class HeartsTests : GameTest
{
    private static HeartsController Hearts => HeartsController.Instance;

    [Fact]
    public void FreeRevivesComeBeforeHearts()
    {
        Open();
        Hearts.AddHearts(3);
        LevelPassRewardController.Instance.specialHearts = 1;
        // One free revive covers the whole price of 5, although the player has just 3 hearts.
        Assert.True(Hearts.SpendHearts(5, true));
        Assert.Equal((3, 0), (Hearts.Hearts, LevelPassRewardController.Instance.specialHearts));
        Assert.True(Hearts.SpendHearts(3, false));
        Assert.False(Hearts.SpendHearts(1, false));
        Assert.Equal(0, Hearts.Hearts);
    }

    [Fact]
    public void TheSurplusWarnsOnceAndGoesWithTheDay()
    {
        Open();
        // 39 is below the limit, so there is no question. 44 passes it and asks once, and 45 does
        // not ask again.
        Hearts.AddHearts(39);
        Assert.Equal(0, MessageBox.Instance.QuestionCount);
        Hearts.AddHearts(5);
        Hearts.AddHearts(1);
        Assert.Equal((45, 1), (Hearts.Hearts, MessageBox.Instance.QuestionCount));
        // Spending 5 brings 45 back to 40, which ends the surplus, so passing the limit again to
        // 43 asks a second time.
        Assert.True(Hearts.SpendHearts(5, false));
        Hearts.AddHearts(3);
        Assert.Equal((43, 2), (Hearts.Hearts, MessageBox.Instance.QuestionCount));

        Restart(daysLater: 1);
        Open();
        Assert.Equal(40, Hearts.Hearts);
    }

    [Fact]
    public void TheWarningOfASurplusWaitsForTheEndOfTheRun()
    {
        Open();
        // During a run the question is held back, and the change to the menu brings it up.
        GameController.Instance.ChangeState(GameState.GAMEPLAY);
        Hearts.AddHearts(45);
        Assert.Equal(0, MessageBox.Instance.QuestionCount);
        GameController.Instance.ChangeState(GameState.MENU);
        Assert.Equal(1, MessageBox.Instance.QuestionCount);
    }

    // In each case, the day's name changes between the two hours for a clock that adds the offset of the time zone twice, as earlier versions did.
    [Theory]
    [InlineData("Asia/Shanghai", 14, false)]
    [InlineData("Asia/Shanghai", 17, true)]
    [InlineData("America/New_York", 3, true)]
    public void TheSurplusStaysUntilThePlayersMidnight(string zone, int hour, bool isFromEarlierVersion) => InTimeZone(zone, () =>
    {
        // The hour is meant in the player's zone. It is converted to UTC, and its distance from
        // the first day of the test clock says how many days to move on.
        Restart((new DateTime(2026, 2, 2, hour, 0, 0).ToUniversalTime() - HeadlessHost.FirstDay).TotalDays);
        Open();
        Hearts.AddHearts(45);
        if (isFromEarlierVersion)
        {
            // This recreates what an earlier version stored: a time with the offset added once too
            // often, and the flag that marks it as such.
            PlayerDataStore.Instance.SetDateTime("LastIncreasedHeartsData", Clock.Now + TimeZoneInfo.Local.GetUtcOffset(Clock.Now));
            PlayerDataStore.Instance.SetBool("LastIncreasedHeartsIsLocal", false);
        }

        // Six hours later it is still the same local day, for example 20:00 after 14:00, so all 45
        // hearts stay. Another 0.9 days, or 21.6 h, pass midnight in each case and leave 40.
        Restart(0.25);
        Open();
        Assert.Equal(45, Hearts.Hearts);
        Restart(0.9);
        Open();
        Assert.Equal(40, Hearts.Hearts);
    });

    /// <summary>
    /// A revive costs 2 of the 3 hearts. If play resumed, 1 is left, and otherwise the 2 come back
    /// after the restart. Owning int.MaxValue shows that the return does not overflow.
    /// </summary>
    [Theory]
    [InlineData(GameState.GAMEPLAY, 3, 1)]
    [InlineData(GameState.MENU, 3, 3)]
    [InlineData(null, 3, 3)]
    [InlineData(null, int.MaxValue, int.MaxValue)]
    public void HeartsOfAReviveComeBackOnceUnlessTheRunGoesOn(GameState? next, int owned, int left)
    {
        Open();
        Hearts.AddHearts(owned);
        Assert.True(Hearts.SpendHearts(2, true));
        if (next is { } state) GameController.Instance.ChangeState(state);
        Restart();
        Open();
        Assert.Equal(left, Hearts.Hearts);
    }

    /// <summary>
    /// The hearts mode can lag behind the settings, so both must be ready within the time limit.
    /// </summary>
    private void Open() => Assert.True(Host.RunUntil(() => PluginManager.IsPluginManagerReady && Hearts.IsHeartsMode, 2));
}
