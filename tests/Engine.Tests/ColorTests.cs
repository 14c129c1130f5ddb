namespace Segno.Engine.Tests;

public class ColorTests
{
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
}
