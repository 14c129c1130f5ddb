/*
 * Checks that a fork mark reports the chosen road to the listeners of LevelPathSelection, and only
 * while a level is shown.
 */
namespace Segno.Game.Tests;

/// <summary>Tests courses with forks, where the player chooses the road.</summary>
public class ForkTests : RunTest
{
    [Fact]
    public void TheLevelHearsWhichRoadWasTaken()
    {
        var heard = new List<(LevelInAppName, short, short)>();
        LevelBase.LevelPathSelection.Add((level, road, fork) => heard.Add((level, road, fork)));
        var mark = World.Add(new SceneObject("Mark")).Add<LevelPathSelecte>(static made => (made.Num, made.pathNum) = (2, 1));
        mark.OnTrigger();
        Assert.Empty(heard);
        Show(new TestCourse(9, 2));
        mark.OnTrigger();
        // The road comes from pathNum, which is 1, and the fork from Num, which is 2.
        Assert.Equal([(Level.UnlockINAPPName, (short)1, (short)2)], heard);
    }
}
