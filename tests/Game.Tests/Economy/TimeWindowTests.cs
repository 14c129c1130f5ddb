/*
 * Checks that a time window, found again by its name, adds up its extensions and then follows
 * elapsed time across restarts, time zones and changes to summer or winter time.
 */
using System.Globalization;

namespace Segno.Game.Tests;

public class TimeWindowTests : GameTest
{
    /// <summary>
    /// The window starts with 10 + 30 = 40 minutes. A clock set back by a day adds 1440 and gives
    /// 1480, 0.01 days are 14.4 minutes and leave 25.6, and a full day closes it.
    /// </summary>
    [Theory]
    [InlineData(-1, 1480)]
    [InlineData(0.01, 25.6)]
    [InlineData(1, 0)]
    public void TheWindowFollowsTheClock(double days, double minutesLeft)
    {
        var window = new TimeWindow("free");
        window.Extend(10);
        window.Extend(30);
        Assert.Equal(40, window.MinutesLeft, 0.1);
        Restart(days);
        window = new("free");
        Assert.Equal((minutesLeft > 0, minutesLeft), (window.IsOpen, Math.Round(window.MinutesLeft, 1)));
    }

    [Theory]
    [InlineData("Asia/Tokyo")]
    [InlineData("America/New_York")]
    public void ATravellerKeepsTheMinutes(string zone)
    {
        InTimeZone("Europe/Berlin", static () => new TimeWindow("free").Extend(60));
        InTimeZone(zone, static () => Assert.Equal(60, new TimeWindow("free").MinutesLeft, 0.1));
        // The time of an earlier version has no offset and is local.
        PlayerDataStore.Instance.SetDateTime("old", Clock.Now.AddMinutes(60));
        Assert.Equal(60, new TimeWindow("old").MinutesLeft, 0.1);
    }

    /// <summary>
    /// Berlin changes its clocks at 01:00 UTC on both dates, so the 40 minutes that pass cross the
    /// change. 60 - 40 = 20 must remain.
    /// </summary>
    [Theory]
    [InlineData("2026-03-29T00:30Z")]
    [InlineData("2026-10-25T00:30Z")]
    public void ANightThatChangesTheClocksTakesAndGivesNothing(string start) => InTimeZone("Europe/Berlin", () =>
    {
        Restart((DateTimeOffset.Parse(start, CultureInfo.InvariantCulture).UtcDateTime - HeadlessHost.FirstDay).TotalDays);
        new TimeWindow("free").Extend(60);
        Restart(40 / 1440.0);
        Assert.Equal(20, new TimeWindow("free").MinutesLeft, 0.1);
    });
}
