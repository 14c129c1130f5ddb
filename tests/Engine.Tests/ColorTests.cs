/*
 * Tests how colours are read from text and written as hex, and how two colours are blended.
 */
namespace Segno.Engine.Tests;

public class ColorTests
{
    /// <summary>
    /// Three digits are doubled, so #F80 is FF8800, and a missing alpha becomes FF. A null result
    /// means that the text must be refused.
    /// </summary>
    [Theory]
    [InlineData("#F80", "FF8800FF")]
    [InlineData("#12ab34", "12AB34FF")]
    [InlineData("#12AB3480", "12AB3480")]
    [InlineData("Orange", "FFA500FF")]
    [InlineData("12AB34", null)]
    [InlineData("#12AB3", null)]
    [InlineData("#12 B34", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void ColoursAreReadAndWritten(string? text, string? expected) => Assert.Equal(expected, Color.TryParse(text, out var color) ? color.ToHex() : null);

    [Theory]
    [InlineData("#FFC400", "#2040FF")]
    [InlineData("#0F4249", "#E8604C")]
    [InlineData("#FF0000", "#00B000")]
    public void BlendsAreStrongAndNeverDarkerThanTheirEnds(string one, string other)
    {
        // The single & runs both calls, so that both colours are assigned.
        Assert.True(Color.TryParse(one, out var from) & Color.TryParse(other, out var to));
        Assert.Equal((from, to), (Color.Blend(from, to, 0), Color.Blend(from, to, 1)));
        // The limit lies between 0.9 and 1, so rounding errors in the sum can't add a step.
        for (var share = 0.1f; share < 0.95f; share += 0.1f)
        {
            var color = Color.Blend(from, to, share);
            Assert.True(Strength(color) > 0.6f * Math.Min(Strength(from), Strength(to)), $"{color.ToHex()} at {share:0.0} is grey.");
            Assert.True(Light(color) > 0.9f * Math.Min(Light(from), Light(to)), $"{color.ToHex()} at {share:0.0} is mud.");
        }

        // The distance between the strongest and weakest channel, which is 0 for any grey.
        static float Strength(Color color) => Math.Max(color.R, Math.Max(color.G, color.B)) - Math.Min(color.R, Math.Min(color.G, color.B));
        static float Light(Color color) => 0.3f * color.R + 0.6f * color.G + 0.1f * color.B;
    }
}
