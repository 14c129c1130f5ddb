/*
 * Runs a level through the test runs of the editor and checks the results that it leaves behind.
 * The normal level is replaced by an EditorLevel that borrows its content and soundtrack. One call
 * to StartLevel then plays the whole list of settings, and a second call in between is refused
 * with a log line.
 */
namespace Segno.Game.Tests;

public class EditorLevelTests : RunTest
{
    [Fact]
    public void OneStartPlaysAllSettingsAndNoSecondOneComesBetween()
    {
        Show(new TestCourse());
        var results = World.Add(new SceneObject("Results"));
        Level.SceneObject.Add<TapReader>();
        var tuned = Level.SceneObject.Add<EditorLevel>(level =>
        {
            (level.Name, level.DataName, level.UnlockINAPPName) = ("Tuned", "Tuned", Level.UnlockINAPPName);
            (level.ContentContainer, level.LevelSoundtrackObject) = (Level.ContentContainer, Level.LevelSoundtrackObject);
            (level.RunTest, level.TestRunResults) = (true, results);
            // A runCount of 1 yields two results, fast[0] and fast[1], which is why the test waits
            // for two children.
            level.runSettings = [new() { settingsName = "fast", spectrumBufferSize = 6, runCount = 1 }];
        });
        // The borrowed parts were handed over above, so the old level can go before the new one
        // becomes current.
        Level.Remove();
        Host.Step();
        Levels.CurrentLevel = tuned;
        Levels.ShowLevel(tuned, true, GameState.LEVEL_PICK);
        Host.Step(2);
        tuned.StartLevel();
        Assert.True(tuned.IsPlaying);
        tuned.StartLevel();
        Assert.Single(Host.LogLines, static line => line.Contains("Can't run new test one is already running."));
        Assert.True(Host.RunUntil(() => results.Children.Count == 2, 150), Situation);
        // The extra time lets the closing message arrive and would also reveal an unwanted third
        // result.
        Host.RunFor(4);
        Assert.Contains("Editor run completed.", Host.LogLines);
        Assert.Equal(["fast[0]", "fast[1]"], results.Children.Select(static result => result.Name));
    }
}
