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
}
