/*
 * Checks how lists inside one table cell are split into numbers or words, with several separators,
 * spaces and entries that are not numbers.
 */
namespace Segno.Game.Tests;

public class TextListTests
{
    /// <summary>
    /// An entry that is no int becomes null and keeps its index: " 4; x;; 7.5" gives 4, null, null,
    /// null.
    /// </summary>
    [Theory]
    [InlineData("3,5,10", 3, 5, 10)]
    [InlineData("1|-2", 1, -2)]
    [InlineData(" 4; x;; 7.5", 4, null, null, null)]
    [InlineData("99999999999,1", null, 1)]
    [InlineData("")]
    public void ANumberKeepsItsPlace(string text, params int?[] numbers) => Assert.Equal(numbers, TextList.Numbers<int>(text));

    [Fact]
    public void ListsMayHoldLists() =>
        Assert.Equal(["LEVEL:10", "GEMS:50"], TextList.Words("LEVEL|10, GEMS | 50,", ",").Select(static reward => string.Join(':', TextList.Words(reward))));
}
