/*
 * Checks how granted items are stored in the shared LevelPassRewardController until they are
 * cleared, and which amount text RewardItemDisplay gives for a reward.
 */
using static Segno.Game.ItemName;

namespace Segno.Game.Tests;

/// <summary>Tests items that the player can use in the next runs, and the texts beside rewards.</summary>
public class PassRewardTests : GameTest
{
    private static LevelPassRewardController Items => LevelPassRewardController.Instance;

    [Fact]
    public void CubesAndHeartsAddUpAndATimeReplacesTheOldOne()
    {
        // Cubes give 8 + 5 and 5 more from the combined item, so 18. Hearts give 5 + 3 = 8. The
        // minutes stay at 5 instead of 10, because the second grant replaces the first.
        foreach (var (kind, amount) in new[] { (SPEInfiCube, 5), (SPEInfiCube, 5), (SPECube, 8), (SPECube, 5), (SPECubeHeart, 5), (SPEHeart, 3) })
            Items.GrantSpecialItem(kind, amount);
        Assert.Equal((5, 18, 8), (Items.specialInfiniteCubeMinutes, Items.specialCubes, Items.specialHearts));

        // The pending flag outlives the clearing and is enough to keep HasSpecialItems true while
        // all three amounts are 0.
        Items.passRewardPending = true;
        Items.ClearSpecialItems();
        Assert.Equal((0, 0, 0, true), (Items.specialInfiniteCubeMinutes, Items.specialCubes, Items.specialHearts, Items.HasSpecialItems));
    }

    [Theory]
    [InlineData(Coin, 50, "Coins X50")]
    [InlineData(Line, 1, "")]
    [InlineData(SPECube, 8, "X8")]
    [InlineData(SPEAd, 5, "X5min")]
    [InlineData(SPECubeHeart, 5, "")]
    public void ARewardIsNamedWithItsAmount(ItemName kind, int amount, string expected)
    {
        var (path, text) = ("", "");
        // Both lookups write to the same two variables, so the expected text is what is left after
        // the second call.
        RewardItemDisplay.Instance.GetItemView(kind, amount, ref path, ref text);
        RewardItemDisplay.Instance.GetSpecialItemView(kind, amount, ref path, ref text);
        Assert.Equal(expected, text);
    }
}
