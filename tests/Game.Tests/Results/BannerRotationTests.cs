/*
 * Feeds rotation texts to the parser and compares the banners it yields. Semicolons separate
 * entries, commas separate the banners within one, and a number with a dash repeats an entry. The
 * comparison is flattened, so it covers the order but not where one entry ends.
 */
using static Segno.Game.BannerContentType;

namespace Segno.Game.Tests;

/// <summary>Tests the text in the settings that selects the offers on the result screen.</summary>
public class BannerRotationTests
{
    [Theory]
    [InlineData("LB,EG;EG,LB", new[] { LuckyBoxContent, EventContent, EventContent, LuckyBoxContent })]
    [InlineData(" lb , eg ", new[] { LuckyBoxContent, EventContent })]
    [InlineData("3-PF;LB", new[] { PlayFreelyContent, PlayFreelyContent, PlayFreelyContent, LuckyBoxContent })]
    [InlineData("x-LB;", new[] { LuckyBoxContent, EmptyContent })]
    [InlineData("2-LB-EG", new[] { EmptyContent })]
    [InlineData("-1-LB;0-LB;SW", new[] { EmptyContent, SpecialActivityContent })]
    public void EntriesAreReadInOrder(string rotation, BannerContentType[] expected) =>
        Assert.Equal(expected, EndingPanelBannerButtonsController.Parse(rotation).SelectMany(static entry => entry.banners));

    /// <summary>
    /// The copies come back as separate entries, so without the limit of 100 this text would yield
    /// two billion.
    /// </summary>
    [Fact]
    public void AHugeNumberOfCopiesIsCapped() => Assert.Equal(100, EndingPanelBannerButtonsController.Parse("2000000000-LB").Count());
}
