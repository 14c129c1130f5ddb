/*
 * Runs festival scenery, some of it on a course with a real song time and some alone in the world.
 * The course tests add their things to `course` before `Show`, start the run with `Play` and wait
 * with `Reach` until the song is at a given time, then compare the scenery with where it should be
 * at that time. The others call the component directly and let the host run for parts of its
 * duration. Many go through an interruption as well, such as a checkpoint, a reset, a second run
 * or destruction, since the scenery must not keep anything from before it.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests a dragon that flies ahead of the line, and other scenery of a festival by the river.</summary>
public class FestivalTests : RunTest
{
    /// <summary>
    /// xUnit creates the class anew for each test, so things added to the course in one test are
    /// not there in another.
    /// </summary>
    private readonly TestCourse course = new(9, 1, 2, 3, 4, 5, 6, 7);

    [Fact]
    public void ADragonIsAheadBySongTimeAndItsBodyFollows()
    {
        const float ahead = 0.5f, wakes = 2, gap = 0.8f;
        course.AddCrown(4.3f).Add(3, thing =>
        {
            // The path begins at 2.5 because the dragon is `ahead` of the song by 0.5 s: when it
            // wakes at 2, it needs the place for 2.5. It runs 4 units above the line's own way.
            var way = CourseBuilder.Trace(thing.Part("Way", default), [2.5, 3.1, 4, 5, 6, 7, 8.5], time => course.PlaceAt((float)time) + new Vector3(0, 4, 0));
            var dragon = thing.Part("Dragon", new(0, 8, 0));
            var head = dragon.Part("Neck", default).Add<NormalSnakeTailPart>();
            var body = dragon.Part("Body", default);
            // The pieces are children of `Body`, the head is under `Neck`. Because `Neck` comes
            // first, the head is the first piece that the search below returns.
            for (var i = 0; i < 5; i++) body.Part("Piece", default).Add<NormalSnakeTailPart>(static piece =>
            {
                piece.TailGap = gap;
                piece.TailSavePosInterval = 4;
                piece.TailSpeed = 60;
            });
            var snake = dragon.Add<NormalSnakeController>(snake => (snake.Head, snake.TailParts) = (head.Transform, body.Transform));
            var flight = dragon.Add<ScissorsController>(flight =>
            {
                flight.path = way;
                flight.TriggerTime = wakes;
                flight.timeOffset = ahead;
                flight.lookAtRotSpeed = 9;
            });
            flight.OnTriggered.Wire(snake, nameof(snake.Stop), true);
            flight.OnTriggered.Wire(snake, nameof(snake.Play));
        });
        Show(course);
        var flight = World.Find<ScissorsController>()!;
        var pieces = World.FindAll<NormalSnakeTailPart>();
        var bed = flight.Transform.Position;
        Play();
        Reach(wakes - 0.1f);
        // Shortly before its trigger time the dragon must still be where the scene has put it.
        Assert.Equal((bed, false), (flight.Transform.Position, flight.playMode));
        Reach(3.8f);
        ExpectFlight();

        // Before a run from a checkpoint, the dragon and its body wait at the position for that time.
        Reach(5);
        // The crown at 4.3 has been passed, so there is a checkpoint to start from.
        Line.HeroObject.Kill(Line.SceneObject);
        Host.RunFor(1);
        Level.SavePoints!.StartFromLastCheckpoint(0);
        Host.RunFor(1);
        var start = Level.SavePoints.SavePoints[0].SoundtrackTime;
        // The run has not started yet, but the dragon must already be at its place for the
        // checkpoint's time, again 0.5 s ahead. Otherwise it would jump when play begins.
        Assert.Equal(0, Vector3.Distance(flight.Transform.Position, flight.path.GetPositionByTime(start + ahead)), 0.2f);
        Play();
        Reach(start + 1.5f);
        ExpectFlight();
        Level.StopLevel();
        Level.Reset();
        // Unlike a start from a checkpoint, a full reset takes the dragon back to where it lay
        // before the trigger.
        Assert.Equal(bed, flight.Transform.Position);

        void ExpectFlight()
        {
            Assert.Equal(0, Vector3.Distance(flight.Transform.Position, flight.path.GetPositionByTime(Level.CurrentTime + ahead)), 0.3f);
            Assert.Equal(flight.Transform.Position, pieces[0].Transform.Position);
            // Pairs each piece with the one behind it. With a gap of 0.8 their distance may be 0.4
            // to 1.36: the body may stretch in motion, but neither tear nor collapse into one
            // point.
            foreach (var (leader, piece) in pieces.Zip(pieces.Skip(1)))
                Assert.InRange(Vector3.Distance(leader.Transform.Position, piece.Transform.Position), 0.5f * gap, 1.7f * gap);
        }
    }

    [Fact]
    public void WhoFliesBySongTimeStaysThereWhenTheSongIsOver()
    {
        course.Add(3, thing =>
        {
            // The path goes on until 20 s, well past the end of the run, so the dragon doesn't
            // stop merely because its path is over.
            var way = CourseBuilder.Trace(thing.Part("Way", default), [0, 20], static time => new(0, 9, 10 * (float)time));
            thing.Part("Dragon", default).Add<BezierLookAtPath>(flight => (flight.path, flight.playMode, flight.goToPathSpeed) = (way, true, 2000));
        });
        Show(course);
        var dragon = World.Find<BezierLookAtPath>()!.Transform;
        Play();
        // Waits for both conditions: the run has to be completed and the song has to be over. From
        // then on the dragon must not move.
        Assert.True(Host.RunUntil(() => Level.IsRunCompleted && !Level.IsPlaying, 20));
        var end = dragon.Position;
        Host.RunFor(1);
        Assert.Equal(end, dragon.Position);
    }

    [Fact]
    public void AChaserMovesToItsPathFollowsTheSongBackAndJumpsOnlyBehindACrown()
    {
        course.AddCrown(4.3f).Add(0, thing =>
        {
            var way = CourseBuilder.Trace(thing.Part("Way", default), [0, 20], static time => new(0, 9, 10 * (float)time));
            // Starts 20 units behind the path's beginning. At 30 units per second against the
            // path's 10 it gains 20 per second and catches up after about 1 s, well before the
            // check at 3 s.
            thing.Part("Dragon", new(0, 9, -20)).Add<BezierLookAtPath>(flight => (flight.path, flight.goToPathSpeed) = (way, 30));
        });
        Show(course);
        var flight = World.Find<BezierLookAtPath>()!;
        Play();
        flight.Play();
        Host.Step();
        // One frame after the start most of the distance is still there, so the dragon flies to
        // its path and doesn't jump.
        Assert.True(Away() > 15);
        Reach(3);
        Assert.Equal(0, Away(), 0.6f);
        Level.MoveSong(1.5f);
        Host.RunFor(1);
        // The song's time has been moved, and the dragon has had one second to get to the new
        // place on its path.
        Assert.Equal(0, Away(), 0.6f);

        Reach(5);
        Line.HeroObject.Kill(Line.SceneObject);
        Host.RunFor(1);
        Level.SavePoints!.StartFromLastCheckpoint(0);
        flight.Reset();
        Host.RunFor(1);
        flight.Play();
        Play();
        Host.Step();
        // After a checkpoint and `Reset`, a single frame is enough to be on the path, in contrast
        // to the first start above.
        Assert.Equal(0, Away(), 1);
        Level.StopLevel();

        float Away() => Vector3.Distance(flight.Transform.Position, flight.path.GetPositionByTime(Level.CurrentTime));
    }

    [Fact]
    public void ATreeGrowsBranchByBranchAtItsMomentOfEachRun()
    {
        course.AddCrown(5.3f).Add(2, static thing =>
        {
            var trunk = thing.Part("Trunk", default);
            trunk.Part("Branch", default).Part("Twig", default);
            // `FindAll` also returns the trunk's own transform, so trunk, branch and twig get an
            // animator. The three have the same trigger time; any delay between them comes from
            // `Tree`.
            foreach (var part in trunk.FindAll<Transform>()) part.SceneObject.Add<ScaleAnimator>(static growth => growth.TriggerTime = 2);
            thing.Add<Tree>(tree => (tree.TreeObject, tree.BranchDuration) = (trunk, 0.6f));
        });
        Show(course);
        Transform[] parts = [.. World.Find<Tree>()!.TreeObject.FindAll<Transform>()];
        // The second run shows that the tree shrinks to nothing again and doesn't stay grown.
        for (var run = 0; run < 2; run++)
        {
            Play();
            Reach(1.9f);
            Assert.All(parts, static part => Assert.Equal(Vector3.Zero, part.LocalScale));
            Reach(2.45f);
            // In 0.45 s the trunk and the branch have begun to grow, but the twig has not. By 3.4
            // s the three have their full size.
            Assert.Equal([true, true, false], parts.Select(static part => part.LocalScale.X > 0));
            Reach(3.4f);
            Assert.All(parts, static part => Assert.Equal(1, part.LocalScale.X, 0.001f));
            Await(GameState.GAME_OVER, 20);
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
        }
    }

    [Fact]
    public void GoodTapsLiftTheGaugeWhateverTheyComeFrom()
    {
        Show(course);
        var gauge = World.Add(new SceneObject("Gauge")).Add<DiamontFillar>(static gauge =>
        {
            gauge.TapTimes = [2, 3, 4];
            gauge.tapOffset = 0.1f;
            gauge.moveSpeed = 20;
            gauge.cog1 = gauge.SceneObject.Part("Cog", default).Transform;
            gauge.cog2 = gauge.SceneObject.Part("Cog", default).Transform;
        });
        Play();
        var heights = new List<float>();
        // The heights are read halfway between the tap times, which leaves the gauge half a second
        // to come to rest.
        foreach (var time in new[] { 1.5f, 2.5f, 3.5f, 4.5f })
        {
            Reach(time);
            heights.Add(gauge.Transform.LocalPosition.Y);
        }

        // A good tap lifts the gauge by 1. At 1.5 s none of the `TapTimes` has come yet, so it is
        // still at 0.
        Assert.Equal([0, 1, 2, 3], heights);
        // Compared as a difference of angles, because -90 may be read back as 270.
        Assert.Equal(0, Maths.DeltaAngle(-90, gauge.cog1.LocalEulerAngles.Z), 0.1f);

        Level.StopLevel();
        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        Play();
        // A new run must begin with no good taps and the gauge at the bottom, though the last one
        // ended at 3.
        Reach(1.5f);
        // Only taps turn the cogs.
        Assert.Equal((0, 0), (gauge.perfectTaps, gauge.Transform.LocalPosition.Y));
        Assert.Equal(0, Maths.DeltaAngle(-90, gauge.cog1.LocalEulerAngles.Z), 0.1f);
    }

    [Fact]
    public void ADrumThrowsTheLineExactlyToAPlaceAhead()
    {
        Show(new TestCourse(9, 6));
        var drum = World.Add(new SceneObject("Drum"));
        // `Top` marks the highest point of the throw: 1.6 up and 0.4 of `TestCourse.Depth` ahead
        // of the drum.
        var jump = drum.Add<JumpUpAnim>(jump => jump.descubeTrans = drum.Part("Top", new(0, 1.6f, 0.4f * TestCourse.Depth)).Transform);
        // Without the automatic player nothing turns the line in the air, so it keeps its
        // direction and the distance can be measured along Z.
        Player.IsEnabled = false;
        Play();
        Reach(1);
        // The throw changes the gravity of the whole world. It is noted here to check at the end
        // that destroying the drum brings it back.
        var (gravity, start) = (Physics.Gravity, Line.GetPosition);
        drum.Transform.Position = start;
        jump.PlayJumpAnimByGravity();
        var top = start;
        for (var i = 0; i < 70; i++)
        {
            Host.Step();
            // Keeps the highest position of the flight, which must be at `Top` within the
            // tolerances below.
            if (Line.GetPosition.Y > top.Y) top = Line.GetPosition;
        }

        Assert.Equal(1.6f, top.Y - start.Y, 0.2f);
        Assert.Equal(0.4f * TestCourse.Depth, top.Z - start.Z, 0.4f);
        // By the end of the loop the line has landed at the height it left from, and the run goes
        // on.
        Assert.Equal((start.Y, true), (MathF.Round(Line.GetPosition.Y, 1), Level.IsPlaying));
        jump.SceneObject.DestroyNow();
        Assert.Equal(gravity, Physics.Gravity);
    }

    [Fact]
    public void ARocketBurstsAtItsLastPointAndReturns()
    {
        var rocket = World.Add(new SceneObject("Rocket")).Add<EndSpritesAnimation>(static rocket =>
        {
            rocket.Points = rocket.SceneObject.Part("Points", default);
            // The way is 3 units up and 4 to the side, so at a speed of 10 the rocket needs 0.7 s.
            foreach (var place in new[] { default, new Vector3(0, 3, 0), new(4, 3, 0) }) rocket.Points.Part("Point", place);
            rocket.ParticlesContainer = rocket.SceneObject.Part("Head", default);
            rocket.EndParcticle = rocket.ParticlesContainer.Part("Burst", default).Add<ParticleSystem>(static burst => burst.PlaysOnAwake = false);
            rocket.RunSpeed = 10;
        });
        var trail = rocket.ParticlesContainer.Part("Trail", default).Add<ParticleSystem>(static trail => (trail.PlaysOnAwake, trail.StartColor) = (false, Color.Black));
        trail.StartColorTo = new(1, 0, 0);
        rocket.PlayAnimation();
        // Playing turns both ends of the trail's colour range white at once, in place of the black
        // and red set above.
        Assert.Equal((Color.White, Color.White), (trail.StartColor, trail.StartColorTo));
        Host.RunFor(0.5);
        // After 0.5 s the rocket has passed the second point, at 0.3 s, and is on its way aside;
        // the trail still emits and the burst has not begun.
        Assert.Equal((3, true, false), (rocket.ParticlesContainer.Transform.Position.Y, trail.IsEmitting, rocket.EndParcticle.IsEmitting));
        Host.RunFor(0.3);
        Assert.Equal((new Vector3(4, 3, 0), false, true), (rocket.ParticlesContainer.Transform.Position, trail.IsEmitting, rocket.EndParcticle.IsEmitting));
        rocket.PlayAnimation();
        Host.RunFor(0.2);
        // Restarted in mid-flight, the rocket must go back to its start and stay there, with no
        // later burst from the flight that was broken off.
        rocket.RestartObstacle();
        Host.RunFor(0.2);
        Assert.Equal((Vector3.Zero, false, false), (rocket.ParticlesContainer.Transform.Position, trail.IsEmitting, rocket.EndParcticle.IsEmitting));
    }

    [Fact]
    public void FlashesEndInTheUsualLightAndGiveItBack()
    {
        var sun = World.Add(new SceneObject("MainLight") { Tag = "MainLight" })
            .Add<Light>(static light => (light.Color, light.Intensity) = (new(0.5f, 0.6f, 0.7f), 0.4f));
        var flash = World.Add(new SceneObject("Flash")).Add<FireworksLight>(static flash =>
        {
            flash.defaultColor = Color.White;
            flash.defaultIntensity = 0.9f;
            flash.newColor = [new(1, 0, 0)];
            flash.intensity = 2;
            flash.fadeDuration = 0.5f;
        });
        // There is only one colour, so 1 and -1 are outside the list; such calls must leave the
        // light as it is.
        flash.PlayLightEffect(1);
        flash.PlayLightEffect(-1);
        Host.RunFor(0.3);
        Assert.Equal(0.4f, sun.Intensity);
        flash.PlayLightEffect(0);
        Host.RunFor(0.3);
        // After 0.3 s the flash is still near its full intensity of 2.
        Assert.InRange(sun.Intensity, 1.7f, 2);
        Host.RunFor(0.7);
        // The flash fades to its own default values, not to those the sun had at the start.
        Assert.Equal((Color.White, 0.9f), (sun.Color, sun.Intensity));
        flash.PlayLightEffect(0);
        Host.RunFor(0.2);
        // Destroyed in the middle of a flash, the component must restore the sun's first colour
        // and intensity, not its defaults.
        flash.SceneObject.Destroy();
        Host.Step(2);
        Assert.Equal((new Color(0.5f, 0.6f, 0.7f), 0.4f), (sun.Color, sun.Intensity));
    }

    [Fact]
    public void SignsLightUpInTurnAndTheLastOneStaysForTwo()
    {
        var signs = World.Add(new SceneObject("Signs")).Add<BilboardLights>(static signs =>
            (signs.useLight, signs.bilboardsList) = (false, [.. Enumerable.Range(0, 3).Select(_ => signs.SceneObject.Part("Sign", default))]));
        signs.PlayLights(true);
        var seen = "";
        for (var i = 0; i < 6; i++)
        {
            // A sign is lit for 0.6 s. The first wait of 0.3 s puts the checks into the middle of
            // these turns: 0.3, 0.9, 1.5, 2.1 s and so on. The last sign is seen twice, from 1.2
            // to 2.4 s, and then the first one follows.
            Host.RunFor(i == 0 ? 0.3 : 0.6);
            seen += signs.bilboardsList.FindIndex(static sign => sign.IsActive);
        }

        Assert.Equal("012201", seen);
    }

    [Fact]
    public void LightningStrikesOnceAfterTheLastCall()
    {
        var strike = World.Add(new SceneObject("Strike")).Add<Obstacles.Lightining>(static strike =>
        {
            strike.HitPlace = strike.SceneObject.Part("Hit", default);
            strike.LightiningPS = strike.SceneObject.Add<ParticleSystem>();
            strike.delay = 0.5f;
        });
        strike.RestartObstacle();
        strike.Strike();
        Host.RunFor(0.3);
        // The second call restarts the delay: the strike comes at 0.3 + 0.5 = 0.8 s and not at 0.5
        // s. So there is nothing to see at 0.6 s, but there is at 0.9 s.
        strike.Strike();
        Host.RunFor(0.3);
        Assert.False(strike.HitPlace.IsActive);
        Host.RunFor(0.3);
        Assert.True(strike.HitPlace.IsActive);
        strike.Strike();
        // A restart hides the hit and also cancels the strike that has just been called.
        strike.RestartObstacle();
        Host.RunFor(1);
        Assert.False(strike.HitPlace.IsActive);
    }

    [Fact]
    public void ScenesTellBothKindsOfLightningApart()
    {
        // Two component types have the same short name, one of them in the `Obstacles` namespace.
        // Written and read back, one object must have both again, so the file has to keep them
        // apart.
        var sky = new SceneObject("Sky");
        sky.Add<Lightining>();
        sky.Add<Obstacles.Lightining>(static strike => (strike.HitPlace, strike.LightiningPS) = (strike.SceneObject, strike.SceneObject.Add<ParticleSystem>()));
        var text = SceneFile.Write(sky);
        // Older levels contain this short name, so it must remain valid.
        Assert.Contains("\"Lightining\"", text);
        var read = SceneFile.Read(text, "Sky");
        Assert.NotNull(read.Get<Lightining>());
        Assert.NotNull(read.Get<Obstacles.Lightining>());
    }

    /// <summary>
    /// Waits for the song's time, so the run must have been started before. It returns in the first
    /// frame at or after `time`, which is why callers allow small differences; the state in the
    /// message tells why a run got stuck.
    /// </summary>
    private void Reach(float time) => Assert.True(Host.RunUntil(() => Level.CurrentTime >= time, 10), $"{time} s is not reached in {State}");
}
