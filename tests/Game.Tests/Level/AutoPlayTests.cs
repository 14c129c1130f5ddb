/*
 * Tests the controller that plays a level by itself, from the start, from a checkpoint and with a
 * recording lent by a loader, and its judgement of a player's taps. The self-playing runs turn off
 * the simulated player and switch the toggle on before Play, so that the turns can come from the
 * controller alone. They then wait for game states rather than fixed times, with a limit in
 * seconds.
 */
namespace Segno.Game.Tests;

public class AutoPlayTests : RunTest
{
    [Fact]
    public void AWholeLevelPlaysItselfAndItsPercentStays()
    {
        Show(new TestCourse().AddDiamond(3.5f).AddCrown(5));
        Player.IsEnabled = false;
        var toggle = World.Add(new("Toggle")).Add<AutoPlayControllerToggle>();
        toggle.Toggle(true);
        Play();
        var turns = 0;
        // Counts the real changes of direction, to show that the line was steered and did not just
        // reach the end.
        Line.OnDirectionChanged += _ => turns++;
        Host.RunFor(2.2);
        // Taps have no effect while the level plays itself.
        Host.PressKey(Key.Space);
        Await(GameState.GAME_OVER, 30);
        Expect("GAMEPLAY", "started", "reached 100", "exit", "GAME_OVER");
        Assert.True(turns >= TestCourse.DefaultTaps.Length);

        toggle.Toggle(false);
        // A run that plays itself stores no progress for the level, but counts as a round.
        Assert.Equal((0, false, 1), (Level.Percent, Level.IsCompleted, LevelBase.RoundsPlayed));
        // Going through the menu and loading again gives an ordinary run on the same level, which
        // must store its percent now that the toggle is off.
        Game.ChangeState(GameState.MENU);
        Load();
        Player.IsEnabled = true;
        Play();
        Host.RunFor(3);
        Level.StopLevel();
        Assert.InRange(Level.Percent, 1, 50);
    }

    [Fact]
    public void FromAMarkItMakesTheTurnsBehindItOnly()
    {
        // The crown at 3.3 lies before the wall at 4.9, so the crash leaves a checkpoint to go on
        // from.
        Show(new TestCourse().AddCrown(3.3f).AddWall(4.9f));
        Player.IsEnabled = false;
        World.Add(new("Toggle")).Add<AutoPlayControllerToggle>().Toggle(true);
        Play();
        Await(GameState.RESCUE, 30);
        // The wall has to go before the second attempt, or the line would hit it again.
        World.FindObject("Wall")!.Destroy();
        Level.SavePoints!.StartFromLastCheckpoint(0.1f);
        Await(GameState.LEVEL_PICK, 5);
        Play();
        Await(GameState.GAME_OVER, 30);
        Assert.True(Level.IsRunCompleted);
    }

    [Fact]
    public void ALevelIsLentTheRecordingThatIsMadeForIt()
    {
        var recording = new SceneObject("Recording") { IsActive = false };
        recording.Add<AutoPlayController>(static turns => turns.RegisterTriggerTime(1, default));
        World.Add(recording);
        // The loader must be in the world before the level is shown and loaded, because the level
        // gets its recording from there.
        World.Add(new("Loader")).Add<AutoplaysLoader>(loader =>
            (loader.loadAutoplays, loader.autoplayRecords) = (true, [new() { name = LevelInAppName.Intro, autoplay = recording }]));
        Show(new TestCourse());
        Load();
        var lent = Assert.Single(Level.SceneObject.FindAll<AutoPlayController>(includeInactive: true));
        // The single trigger moment identifies the lent controller as the one registered above,
        // and the forced flag shows that it will play.
        Assert.Equal((true, 1), (lent.EditorForceAutoPlay, lent.TriggerMoments.Count));
    }

    [Fact]
    public void TapsThatMeetTheirTurnsMakeAStreak()
    {
        Show(new TestCourse());
        var turns = World.Find<AutoPlayController>()!;
        // With a start amount of 2, the second good tap is not yet a streak but the third is. The
        // tap at 3.2 misses and ends the streak, while the count stays at 3.
        turns.PerfectStartAmount = 2;
        Play();
        var seen = new List<(int, bool)>();
        foreach (var time in (ReadOnlySpan<float>)[1.45f, 2.09f, 2.5f, 3.2f])
        {
            turns.PlayerTapped(time);
            seen.Add((turns.perfectTapCount, turns.perfectStreak));
        }

        Assert.Equal([(1, false), (2, false), (3, true), (3, false)], seen);
    }
}
