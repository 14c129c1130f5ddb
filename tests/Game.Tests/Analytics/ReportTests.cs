/*
 * Checks what EventsSender hands to AnalyticsReporter. Hear initialises the reporter and installs
 * a Taker that adds each table name and its data to the reports field, with the time replaced by
 * T, so that tests can compare whole strings. One test sends single reports, another plays a run,
 * and a third calls the public void senders by reflection with default arguments. The remaining
 * tests do without Hear, because they look at allocations, subscriptions and the daily count of
 * ads.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using static Segno.Game.EventsDataNames;

namespace Segno.Game.Tests;

public partial class ReportTests : RunTest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the list starts empty. The table test clears it
    /// between rows.
    /// </summary>
    private readonly List<string> reports = [];

    /// <summary>
    /// The number for a text depends on the table: "UI show" gives action=1 in newactivity, while
    /// "ui show" gives action=0 in newactivityb. Rows hold the whole string, so the order of the
    /// fields counts too: newguidelevel puts the time last.
    /// </summary>
    [Fact]
    public void TextsHaveTheCodesOfTheirTable()
    {
        Hear();
        (string Expected, Action Send)[] table =
        [
            ("vermaze_games_newactivity uptime=T&action=1&scene=17&propnum=0",
                () => EventsSender.EventNewActivityReport("UI show", "WorldCup rules")),
            ("vermaze_games_newactivity uptime=T&action=2&scene=11&propnum=0&activity=1&chapter=3",
                () => EventsSender.EventActivityAllReport("Click of the button", "DespactioTaskOneGet", "4", 3)),
            ("vermaze_games_newactivityb uptime=T&activity=0&chapter=2&action=0&scene=8",
                () => EventsSender.EventSpecialActivityReport("ui show", "SpecialEnterButtonShow", "4", 2)),
            ("vermaze_games_activity uptime=T&action=3&icon_action=1&ad_action=2",
                () => EventsSender.SpecialGemsActivityOpenReport(3, "Clicked on special event button", "AdAvailable")),
            ("vermaze_games_checkpointsale uptime=T&action=1&scene=0",
                () => EventsSender.EventResurrecPointAllReport("UI show", "ShowThreeResurrePointButton")),
            ("vermaze_games_currencyproduce uptime=T&number_new=50&produce_source=12&current_number=350",
                () => EventsSender.ProduceCurrencyReport(50, CurrencyFields.ProduceSources.ThreeStageActivity, 350)),
            ("vermaze_games_lines uptime=T&scene=1&line_source=&line_name=Mage&line_number=4",
                () => EventsSender.LineSkinUnlockReport(UnlockLineSource.Tower, 4, "Mage")),
            ("vermaze_games_luckybox uptime=T&scene=7&action=2&lucky_source=0&item_prize=0&item_reward=1&reward_times=0&ad_avaible=1",
                () => EventsSender.Report(ReportedMoment.BoxVideoOffered, 1)),
            ("vermaze_games_luckyclose uptime=T", EventsSender.LuckyBoxCloseReport),
            ("vermaze_games_newguidelevel action=1&scene=3&uptime=T",
                () => EventsSender.Report(ReportedMoment.GuidePathShown)),
            ("vermaze_games_crownchest uptime=T&action=2&scene=2&level_name=",
                () => EventsSender.CrownCollectReport(eAction.action_click, eCrownCollectScene.scene_icon_f)),
            ("vermaze_games_infiniterevive uptime=T&level_name=&action=3&scene=2&task_number=1&played_number=2&times=3&button_times=4",
                () => EventsSender.InfiniteHeartReport("Click of the button Desplay Ads", "RemoveAdsPanelDiscountPanel", 1, 2, 3, true, 4)),
            ("vermaze_games_achievement uptime=T&action=8&scene=2&medal=3&complete_num=4&clown_complete=",
                () => EventsSender.EventLevelAchievementReport("ClickedRevive", "ClickMedalPanelReceiveBtn", 4, MedalType.LegendMedal)),
            ("vermaze_games_achievement uptime=T&action=1&scene=1&medal=10&complete_num=0&clown_complete=0",
                () => EventsSender.EventLevelAchievementReport("UI show", "ShowMainIcon", 0, MedalType.SkinClown)),
            ("vermaze_games_level uptime=T&action=0&level_name_num=&unlocknum=0&passnum=0&if_newplayer=1",
                () => EventsSender.ReportUnLockLevelsInfo(0)),
            ("vermaze_games_ads level=0&level_name=&uptime=T&scene=0&ad_type=2&action=3&commercial=0&ad_times=1&remove_ads=0&failure=&remark=&channel_name=5&"
                + "admob_id=-1&firsttime=1&challenge=0",
                () => EventsSender.AdReport(null, "crosspromo", "Successd to show the ad", "", WatchVideoRewardType.UNLOCK_LINE, 5, 1, false)),
        ];
        foreach (var (expected, send) in table)
        {
            reports.Clear();
            send();
            Assert.Equal(expected, Assert.Single(reports));
        }
    }

    [Fact]
    public void ARunIsReportedWithWhatWasDoneInIt()
    {
        Show(new TestCourse().AddDiamond(1.2f).AddCrown(5));
        // Listening starts after the course is shown, so the list holds only what is sent from
        // here on.
        Hear();
        Play();
        Await(GameState.GAME_OVER, 30);
        // The run may send other reports as well, so this one is searched for. If it were missing,
        // Find would give null and the comparison would fail.
        Assert.Equal("vermaze_games_levelnum uptime=T&level=0&level_name=Intro&line_name=Line&score=100&diamonds=1&event_diamonds=0&checkpoint=1&crowns=2&"
            + "revives=0&duration=12&session=2&pass=100&own=1&challenge=0&guideline=0&freerevive=0&revivepop=0",
            reports.Find(static report => report.Contains("levelnum")));
        EventsSender.ReviveInterfaceReport(Level, "Continue button clicked", "ReviveVideoPage", true);
        EventsSender.ReviveInterfaceReport(Level, "2", "10", false);
        // The last report must carry if_ads=1, as the first call asks with true, although a call
        // with bare numbers and false comes after it.
        Assert.Equal("vermaze_games_revive uptime=T&level=0&level_name=Intro&action=3&scene=2&checkpoint=1&if_ads=1&revive_page=2", reports[^1]);
    }

    // The game sends reports during runs and purchases, so a report must never throw an exception.
    [Fact]
    public void NothingThatIsMissingStopsAReport()
    {
        Hear();
        foreach (var report in typeof(EventsSender)
            .GetMethods(BindingFlags.Public | BindingFlags.Static)
            .Where(static method => method.ReturnType == typeof(void)))
        {
            if (report.Name == nameof(EventsSender.SendEvent)) continue;
            // Value types get their default, such as 0 or false, and reference types get null. An
            // exception in a sender comes out of Invoke as a TargetInvocationException and fails
            // the test.
            report.Invoke(null, [.. report.GetParameters().Select(static parameter =>
                parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null)]);
        }

        // Senders that stay silent would also get through the loop, so more than 20 reports must
        // have arrived. A failure lists those that did.
        Assert.True(reports.Count > 20, string.Join("\n", reports));
    }

    [Fact]
    public void WhatNobodyHearsCostsNothing()
    {
        AnalyticsReporter.Instance.Initialize();
        // This first round is not measured, because one-time work such as filling static fields
        // may allocate.
        Send();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Send();
        // The counter covers only this thread. A single object allocated in the 100 rounds would
        // make the difference more than 0.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static void Send()
        {
            EventsSender.ProduceCurrencyReport(1, CurrencyFields.ProduceSources.CoinStore, 2);
            EventsSender.EventActivityAllReport("UI show", "DespactioTaskOneGo", "4", 1);
            EventsSender.ReportAchievement(6, 1, 10, 3);
            EventsSender.Report(ReportedMoment.ReportsReady);
        }
    }

    [Fact]
    public void WhoeverWaitsForTheReporterHearsItOnce()
    {
        var calls = 0;
        var reporter = AnalyticsReporter.Instance;
        // A report adds 10 and the ready signal adds 1, so the total tells them apart.
        reporter.Taker = (_, _) => calls += 10;
        reporter.SubscribeReady(Count);
        reporter.SubscribeReady(Count);
        reporter.UnsubscribeReady(Count);
        EventsSender.LuckyBoxCloseReport();
        Assert.Equal((false, 0), (reporter.IsReady, calls));
        reporter.Initialize();
        EventsSender.LuckyBoxCloseReport();
        // 11 is one signal and one report. The report sent before Initialize is not delivered
        // later, which would give 21.
        Assert.Equal((true, 11), (reporter.IsReady, calls));

        void Count() => calls++;
    }

    [Fact]
    public void AdsAreCountedByTheDay()
    {
        EventsSender.SuccessToShowAddCountInOneDay += 5;
        Assert.Equal(5, EventsSender.SuccessToShowAddCountInOneDay);
        // The 5 ads belong to the day before, so the count must read 0 again after this restart.
        Restart(daysLater: 1);
        Assert.Equal(0, EventsSender.SuccessToShowAddCountInOneDay);
    }

    private void Hear()
    {
        AnalyticsReporter.Instance.Initialize();
        AnalyticsReporter.Instance.Taker = (table, data) => reports.Add($"{table} {Uptime().Replace(data, "uptime=T")}");
    }

    /// <summary>
    /// Matches ten digits that begin with 17676, so uptime=1767612345 becomes uptime=T. A time that
    /// begins otherwise stays as it is and makes the comparison fail.
    /// </summary>
    [GeneratedRegex("uptime=17676[0-9]{5}")]
    private static partial Regex Uptime();
}
