/*
 * Plays three levels with exact taps, with and without collecting diamonds, and compares the final
 * percent, stars and diamonds. A run has to leave the GAMEPLAY state within 150 seconds.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

/// <summary>The levels that ship, played to their end.</summary>
public class CourseTests : RunTest
{
    [Theory]
    [InlineData(Beginning, false)]
    [InlineData(Beginning, true)]
    [InlineData(Piano, false)]
    [InlineData(Piano, true)]
    [InlineData(Spring, false)]
    [InlineData(Spring, true)]
    public void ExactTapsWinEverything(LevelInAppName level, bool takesDiamonds)
    {
        Show(level);
        Player.TakesDiamonds = takesDiamonds;
        // Faults from building the level are reported here with their texts, before they can show
        // up as a puzzling failure later.
        Assert.True(Host.Faults.Count == 0, string.Join("\n", Host.Faults));
        StartAnimation.Instance!.PlayAnimationDown();
        // Play has to wait until the start animation has made the level ready.
        Assert.True(Host.RunUntil(() => Level.CanStart, 5));
        Play();
        Assert.True(Host.RunUntil(() => GameController.Instance.CurrentState != GameState.GAMEPLAY, 150));
        Assert.Equal((100, 3, takesDiamonds ? 10 : 0), (Level.Percent, Level.StarsCollected, Level.CurrentDiamontsCollected));
    }
}
