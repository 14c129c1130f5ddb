/*
 * Covers objects on the course that change the line's direction, its speed or the time of the
 * song. Most tests switch the scripted player off and tap by themselves, so that the moment of
 * each tap is exact. `ShowReturn` builds the course for the tests of the turning zone, while the
 * others place a sound jump or a `SongSpan`.
 */
namespace Segno.Game.Tests;

/// <summary>Tests places where the line turns around and runs back, and how it stays in time with the song.</summary>
public class ReturnTests : RunTest
{
    private const float Moment = 3;

    /// <summary>
    /// A tap 0.1 s late has carried the line too far, so it runs back at 12 * 1.5 = 18. A tap 0.1 s
    /// early leaves it short, so it runs at 12 * 0.5 = 6. The factor comes from `maxSpeedDelta`.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 18)]
    [InlineData(-0.1f, 6)]
    public void TheLineRunsBackAndMakesUpForAMissedTap(float error, float speed)
    {
        ShowReturn();
        Play();
        Assert.True(Host.RunUntil(() => Level.CurrentTime >= Moment + error, 5));
        Level.InvokeInput(false);
        Assert.Equal(speed, Speed, 0.01f);
        var depth = Line.GetPosition.Z;
        Host.RunFor(0.5);
        // At normal speed, half a second covers about 4.2 in Z. The range leaves room for the
        // faster and the slower start.
        Assert.InRange(Line.GetPosition.Z, depth - 6, depth - 2);
        Assert.Equal(Hero.SPEED, Speed, 0.01f);

        // Outside the zone, a tap turns the line as usual. The next run starts in the normal direction.
        Level.InvokeInput(false);
        Host.RunFor(0.3);
        Assert.True(Line.GetPosition.Z < depth - 4);
        Level.StopLevel();
        Level.Reset();
        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        Host.Step(2);
        Play();
        Host.RunFor(0.5);
        Assert.True(Line.GetPosition.Z > 1);
    }

    [Fact]
    public void WhoDiesWhileTurningRoundStartsAheadAgain()
    {
        ShowReturn();
        Play();
        Assert.True(Host.RunUntil(() => Level.CurrentTime >= Moment, 5));
        Level.InvokeInput(false);
        // The death comes in the same frame as the tap, before the turn has had time to finish.
        Line.HeroObject.Kill(null);
        Assert.Equal(Quaternion.Identity, Line.GetOffsetVecRot());
    }

    [Fact]
    public void TheSongMovesUnderTheLineAndStaysThereThroughAPause()
    {
        Show(new TestCourse(9, 6).Add(Moment, static thing =>
        {
            thing.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(3), true));
            thing.Add<JumpSoundAnim>(static jump => jump.jumpTime = Moment - 0.4f);
        }));
        Player.IsEnabled = false;
        Play();
        // The line touches the box shortly before 3 s, and the song then goes back to 2.6 s. Time
        // that has passed 2.65 s can fall below it again only through this jump, so the two waits
        // together detect it.
        Assert.True(Host.RunUntil(() => Level.CurrentTime > Moment - 0.35f, 5));
        Assert.True(Host.RunUntil(() => Level.CurrentTime < Moment - 0.35f, 1));
        var place = Line.GetPosition.Z;
        Host.RunFor(0.5);
        // The line runs on from where it was; its place does not follow the song back.
        Assert.Equal(place + 0.5f * TestCourse.Depth, Line.GetPosition.Z, 0.3f);
        var time = Level.CurrentTime;
        Level.PauseLevel(true);
        Host.Step(5);
        Level.ResumeLevel(0);
        Assert.Equal(time, Level.CurrentTime, 0.05f);
        // Both clocks must resume from the moved time, or the line would be out of step with the
        // song.
        Assert.Equal(time, Line.CurrentTime, 0.05f);
    }

    [Fact]
    public void APartOfTheSongIsThereForAWhileAndWaitsForTheNextRun()
    {
        Show(new TestCourse(9, 1, 6).Add(1, static thing =>
        {
            var part = new SceneObject("Part", thing);
            thing.Add<SongSpan>(span =>
            {
                span.part = part;
                span.from = 0.5f;
                span.to = 1.5f;
            });
        }));
        Player.IsEnabled = false;
        var shown = World.Find<SongSpan>()!.part;
        Assert.False(shown.IsActive);
        Play();
        Host.RunFor(1);
        Assert.True(shown.IsActive);
        Line.HeroObject.Kill(null);
        // This goes past the end of the span at 1.5 s. After a death the part must stay as it was.
        Host.RunFor(2);
        Assert.True(shown.IsActive);
    }

    [Fact]
    public void BehindTheFinishThingsStayAsTheyWere()
    {
        Show(new TestCourse(9, 1, 6).Add(1, static thing =>
        {
            var part = new SceneObject("Part", thing);
            thing.Add<SongSpan>(span => (span.part, span.from) = (part, 0.5f));
        }));
        Player.IsEnabled = false;
        Play();
        Host.RunFor(0.8);
        // The run is finished at 0.8 s, when the part is already shown. It must not vanish in a
        // single frame before the level stops playing.
        Level.Reached100();
        Level.CompleteLevel();
        for (var frames = 0; Level.IsPlaying && frames < 600; frames++)
        {
            Host.Step();
            Assert.True(World.Find<SongSpan>()!.part.IsActive);
        }
    }

    /// <summary>
    /// `HeroSpeed` is the share along one axis, and the line runs diagonally, so the root of two
    /// gives the speed along its way.
    /// </summary>
    private float Speed => Line.HeroSpeed * MathF.Sqrt(2);

    private void ShowReturn()
    {
        // Filled by the second object and read by the third, so their order matters. The measuring
        // box is the larger one, so the line enters it before the zone that turns it.
        DirChangingZoneDelayShifting measure = null!;
        Show(new TestCourse(9, Moment, 8).Add(Moment, static thing =>
            {
                thing.Layer = Layers.Define("BACKGROUND");
                // Wide ground below the course, because the line leaves the laid path when it
                // turns back.
                thing.Add<BoxCollider>(static box => (box.Center, box.Size) = (new(0, -1, 0), new(90, 1, 90)));
            })
            .Add(Moment, thing =>
            {
                thing.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(9, 3, 9), true));
                measure = thing.Add<DirChangingZoneDelayShifting>(static zone => zone.perfectTapTime = Moment);
            })
            .Add(Moment, thing =>
            {
                thing.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(7, 3, 7), true));
                thing.Add<DirChangingZone>(zone => zone.twinScript = measure);
            })
            .Add(0, static thing => thing.Add<SpeedRegulator>(static speed => speed.maxSpeedDelta = 0.5f)));
        Player.IsEnabled = false;
    }
}
