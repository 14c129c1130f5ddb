/*
 * Blends angles across the full turn: 350 and 10 meet at 0, not 180. A factor above 1 counts as 1.
 */
namespace Segno.Engine.Tests;

public class MathsTests
{
    [Theory]
    [InlineData(350, 10, 0.5f, 0)]
    [InlineData(10, 350, 0.5f, 0)]
    [InlineData(0, 90, 2, 90)]
    public void AnglesBlendOverTheShorterWay(float from, float to, float factor, float expected) =>
        Assert.Equal(expected, Maths.Repeat(Maths.LerpAngle(from, to, factor), 360), 3);
}
