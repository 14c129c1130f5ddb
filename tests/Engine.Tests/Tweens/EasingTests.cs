/*
 * Checks the easing functions and the keyed curves by their numbers: sample points, both ends, the
 * size of each small step, and a curve's values between and beyond its keys.
 */
namespace Segno.Engine.Tests;

public class EasingTests
{
    [Theory]
    [InlineData(Ease.Unset, 0.5f, 0.75f)]
    [InlineData(Ease.InSine, 0.5f, 0.2929f)]
    [InlineData(Ease.InOutSine, 0.25f, 0.1464f)]
    [InlineData(Ease.OutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.InOutQuart, 0.25f, 0.03125f)]
    [InlineData(Ease.InQuint, 0.5f, 0.03125f)]
    [InlineData(Ease.OutExpo, 0.5f, 0.96875f)]
    [InlineData(Ease.InOutCirc, 0.75f, 0.9330f)]
    [InlineData(Ease.OutElastic, 0.5f, 1.0156f)]
    [InlineData(Ease.InBack, 0.5f, -0.0877f)]
    [InlineData(Ease.InOutBack, 0.25f, -0.0997f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.7656f)]
    [InlineData(Ease.Flash, 0.5f, 0.5f)]
    [InlineData(Ease.OutFlash, 2 / 3f, 0.6667f)]
    public void EasesHaveTheirShapes(Ease ease, float share, float expected) => Assert.Equal(expected, Easing.Apply(ease, share), 0.0005);

    [Fact]
    public void EveryEaseLeadsFromTheStartToTheEndWithoutAJump()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (Easing.Apply(ease, 0), Easing.Apply(ease, 1)));
            // Steps may also go down, since some eases swing back. InOutCirc rises by about 0.032
            // from 0.5 to 0.501, so the limit leaves room for steep places but not for a break.
            for (var i = 0; i < 1000; i++) Assert.InRange(Easing.Apply(ease, (i + 1) / 1000f) - Easing.Apply(ease, i / 1000f), -0.06f, 0.06f);
        }
    }

    [Fact]
    public void CurvesFollowTheirSlopesAndHoldOutside()
    {
        // The keys are deliberately out of time order: 3, 1, 4.
        var curve = new Curve(new(3, 5), new(1, 1, 0, 2), new(4, 8, float.PositiveInfinity));
        Assert.Equal((1f, 5f, 8f), (curve.At(0), curve.At(3), curve.At(9)));
        // Halfway between the keys at 1 and 3, the mean 3 gains the leaving slope 2 times the span
        // 2 divided by 8, which gives 3.5.
        Assert.Equal(3.5f, curve.At(2), 0.0001);
        // The infinite slope of the last key turns its segment into a step, so 5 holds until time
        // 4.
        Assert.Equal(5, curve.At(3.9f));
        Assert.Equal(0.3f, Curve.Linear.At(0.3f), 0.0001);
    }
}
