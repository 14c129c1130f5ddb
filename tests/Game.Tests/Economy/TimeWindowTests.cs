using System.Globalization;

namespace Segno.Game.Tests;

public class TimeWindowTests : GameTest
{
    [Theory]
    [InlineData(-400, 40)]
    [InlineData(-0.01, 40)]
    [InlineData(0.01, 25.6)]
    [InlineData(1, 0)]
    public void AClockThatIsSetMakesItNoLonger(double days, double minutesLeft)
    {
        var window = new TimeWindow("free");
        window.Extend(10);
        window.Extend(30);
        Assert.Equal(40, window.MinutesLeft, 0.1);
        Restart(days);
        window = new("free");
        Assert.Equal((minutesLeft > 0, minutesLeft), (window.IsOpen, Math.Round(window.MinutesLeft, 1)));
    }

    [Fact]
    public void WhatIsUsedUpComesBackByNoClock()
    {
        var window = new TimeWindow("free");
        window.Extend(10);
        foreach (var days in (int[])[1, -400, 3])
        {
            Restart(days);
            window = new("free");
            Assert.False(window.IsOpen);
        }
    }

    [Fact]
    public void AClockThatIsSetBackAgainAndAgainAddsNothing()
    {
        var window = new TimeWindow("free");
        window.Extend(30);
        for (var i = 0; i < 2; i++)
        {
            for (var minutes = 0; minutes < 12; minutes++)
            {
                Restart(1 / 1440.0);
                window = new("free");
                Assert.True(window.IsOpen);
            }

            Restart(-12 / 1440.0);
            window = new("free");
        }

        Assert.InRange(window.MinutesLeft, 5, 7);
    }

    [Theory]
    [InlineData("2026-03-29T00:30Z")]
    [InlineData("2026-10-25T00:30Z")]
    public void ANightThatChangesTheClocksTakesAndGivesNothing(string start)
    {
        var zone = Environment.GetEnvironmentVariable("TZ");
        try
        {
            Environment.SetEnvironmentVariable("TZ", "Europe/Berlin");
            TimeZoneInfo.ClearCachedData();
            Restart((DateTimeOffset.Parse(start, CultureInfo.InvariantCulture).UtcDateTime - HeadlessHost.FirstDay).TotalDays);
            new TimeWindow("free").Extend(60);
            Restart(40 / 1440.0);
            Assert.Equal(20, new TimeWindow("free").MinutesLeft, 0.1);
        }
        finally
        {
            Environment.SetEnvironmentVariable("TZ", zone);
            TimeZoneInfo.ClearCachedData();
        }
    }
}
