/*
 * Configures the marks of Desert, initialises CheckpointConfig and compares which of the marks 0
 * to 3 are available. Piano is not configured and must keep its marks.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

/// <summary>Tests the setting that disables checkpoints.</summary>
public class CheckpointConfigTests : SettingsTest
{
    /// <summary>
    /// A list names the marks that count, and a final "false" reverses it: " 1 , 3 : FALSE " leaves
    /// 0 and 2.
    /// </summary>
    [Theory]
    [InlineData("", "0123")]
    [InlineData("1,3", "13")]
    [InlineData(" 1 , 3 : FALSE ", "02")]
    [InlineData("0,2:maybe", "02")]
    [InlineData("1:false:x", "1")]
    [InlineData("a,b", "0123")]
    [InlineData(":false", "0123")]
    [InlineData("99", "")]
    public void OnlySomeMarksOfALevelCount(string setting, string expected)
    {
        Configure("VZ_CHECKPOINTS_DESERT", setting);
        CheckpointConfig.Instance.Initialize();
        Host.Step(3);
        Assert.Equal(expected, string.Concat(Enumerable.Range(0, 4).Where(static id => CheckpointConfig.Instance.IsCheckpointAvailable(Desert, id))));
        Assert.True(CheckpointConfig.Instance.IsCheckpointAvailable(Piano, 7));
    }
}
