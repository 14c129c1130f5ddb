using Segno.Tools;

namespace Segno.Level.Tests;

/// <summary>Tests that the checks of a course find triggers that the way to a diamond leaves out.</summary>
public class MissedTriggerTests : GameTest
{
    [Theory]
    [InlineData(0.3, true)]
    [InlineData(-0.3, false)]
    public void ATriggerBesideTheWayToADiamondIsReported(double behindTheFork, bool isMissed)
    {
        var course = new CourseBuilder("Despacito");
        var gate = new SceneObject("Gate");
        gate.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1, 0), size: new(2, 3, 0.5f)));
        gate.Add<Trigger>();

        course.Put(gate, course.On(course.Song.Gems[0] + behindTheFork));

        Assert.Equal(isMissed, course.Problems.Any(static problem => problem.Contains("misses the trigger", StringComparison.Ordinal)));
    }
}
