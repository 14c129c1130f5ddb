/*
 * Checks that a tool staggers the trigger times of a row of children by a fixed step.
 */
namespace Segno.Game.Tests;

public class SetTriggerTimesTests : GameTest
{
    /// <summary>
    /// Children up to the given index keep their time of 2. With index 2, just the fourth moves, to
    /// 2.5, and with 9, beyond the row, none does.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 2, 2.5f, 3, 3.5f })]
    [InlineData(2, new[] { 2, 2f, 2, 2.5f })]
    [InlineData(9, new[] { 2, 2f, 2, 2 })]
    public void AnimatorsActOneAfterTheOther(int first, float[] expected)
    {
        var row = new SceneObject("Row");
        for (var i = 0; i < 4; i++) new SceneObject("Part", row).Add<ScaleAnimator>(static part => part.TriggerTime = 2);
        row.Add<SetTriggerTimes>(times => (times.stepValue, times.firstChildrenIndex) = (0.5f, first)).SetTriggerForScale();
        Assert.Equal(expected, row.FindAll<ScaleAnimator>().Select(static part => part.TriggerTime));
    }
}
