/*
 * Restarts the game on changing days and notes when a daily gift can be taken.
 */
namespace Segno.Game.Tests;

public class DailyTests : GameTest
{
    [Fact]
    public void ADayComesOnceWhereverTheClockIsSet()
    {
        var gift = new Daily("gift");
        List<bool> taken = [gift.TryTake(), gift.TryTake()];
        // The steps add up: days 1, 0, 1, 2, 9002, 2, 2, 3, -5, 3, 4. Day 3 counts despite the
        // earlier 9002.
        foreach (var days in (int[])[1, -1, 1, 1, 9000, -9000, 0, 1, -8, 8, 1])
        {
            Restart(days);
            taken.Add(gift.TryTake());
        }

        Assert.Equal([true, false, true, false, false, true, true, false, false, true, false, false, true], taken);
    }
}
