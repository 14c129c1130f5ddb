namespace Segno.Engine.Tests;

public class OutlineTests
{
    [Theory]
    [InlineData("0,0 2,0 2,2 1,0.5 0,2", 1)]
    // A ring whose ends touch, and an outline that crosses itself.
    [InlineData("0,0 3,0 3,3 0,3 0,0 1,1 1,2 2,2 2,1 1,1", 0.9f)]
    [InlineData("0,0 4,0 4,3 1,-1 0,3", 0.9f)]
    public void TellsWhetherAnOutlineCanBeFilled(string outline, float most)
    {
        var share = Outline.ShareFilled(Outline.Read(outline));
        Assert.True(most == 1 ? share > 0.999f : share < most, $"{share}");
    }
}
