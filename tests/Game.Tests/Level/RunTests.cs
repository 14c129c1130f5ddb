/*
 * Runs whole levels on small courses and checks the order of events, the counters and the state
 * afterwards. A test describes a course, passes it to Show, starts it with Play and waits for a
 * state or a condition. The scripted player taps unless a test disables it. Positions are compared
 * as times: the line covers TestCourse.Depth along the z axis in each second, so z divided by
 * Depth is the time in the song.
 */
using System.Globalization;

namespace Segno.Game.Tests;

public class RunTests : RunTest
{
    /// <summary>
    /// The second value lets the player tap inexactly, and the run must still be won with the same
    /// result.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.03f)]
    public void AWonRunGoesFromStartToResult(float humanError)
    {
        // The second diamond is behind the finish.
        Show(new TestCourse().AddDiamond(1.2f).AddDiamond(9.2f).AddCrown(5));
        Player.HumanError = humanError;
        Play();
        Await(GameState.GAME_OVER, 30);
        Expect("GAMEPLAY", "started", "reached 100", "exit", "GAME_OVER");
        // The course has one crown, yet two stars are expected, so this is not simply the number
        // of crowns added.
        Assert.Equal((2, 2, 2, 100, true),
            (Level.CurrentDiamontsCollected, Level.DiamontsCollected, Level.StarsCollected, Level.Percent, Level.IsCompleted));
    }

    /// <summary>
    /// Measures in every frame how far the line's place is from the position of the music, and
    /// keeps the largest gap in seconds. The case "nothing" matches no branch in Disturb and shows
    /// the gap of an ordinary run.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("stall")]
    [InlineData("pause")]
    [InlineData("revive")]
    public void TheHeadStandsWhereTheSongIsHeard(string disturbance)
    {
        Show(new TestCourse().AddCrown(3.3f));
        Play();
        var farthest = 0.0;
        var isDisturbed = false;
        for (; !Level.IsRunCompleted; Host.Step())
        {
            farthest = Math.Max(farthest, Math.Abs(MusicPlayer.ExactPosition(Level.LevelSoundtrackObject!.MusicID) - Line.GetPosition.Z / TestCourse.Depth));
            if (!isDisturbed && Line.GetPosition.Z > 4.75f * TestCourse.Depth)
            {
                // Set before the disturbance, because a revived line starts at the crown near 3.3
                // s and passes 4.75 s a second time.
                isDisturbed = true;
                Disturb(disturbance);
            }
        }

        Assert.True(farthest < 0.02, farthest.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Interrupts the run and returns once it goes on. The frames within are not measured, so the
    /// caller checks how well song and line agree afterwards.
    /// </summary>
    private void Disturb(string disturbance)
    {
        switch (disturbance)
        {
            case "stall":
                // One single frame of 0.3 s stands for the stall. The two steps after it are the
                // time allowed for catching up.
                Host.Frame(0.3);
                Host.Step(2);
                break;
            case "pause":
                Level.PauseLevel(false);
                Host.RunFor(1);
                Level.ResumeLevel(0);
                break;
            case "revive":
                Line.HeroObject.Kill(null);
                Host.RunFor(1);
                Level.SavePoints!.StartFromLastCheckpoint(0);
                Host.RunFor(1);
                Play();
                break;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryTapOfARunTurnsTheLineAndIsAnnounced(bool startsFromCrown)
    {
        Show(new TestCourse().AddCrown(3.3f));
        if (startsFromCrown)
        {
            // The scripted player is still enabled here, since the line must get to the crown by
            // itself before it can be killed and revived.
            Play();
            Await(() => Level.CurrentRunCheckpointsReached == 1, "The crown");
            Line.HeroObject.Kill(null);
            Await(GameState.RESCUE);
            Level.SavePoints!.StartFromLastCheckpoint(0);
            Host.RunFor(1);
        }

        Player.IsEnabled = false;
        var announced = 0;
        // Subscribed before Play. As exactly six calls are expected for six taps, starting the run
        // must not count as a tap.
        Level.OnInputRecived += _ => announced++;
        Play();
        Host.Step();
        var turns = new List<GameCharacter.DIRECTION> { Line.direction };
        for (var taps = 0; taps < 6; taps++)
        {
            Host.Press(default);
            // Press and release each get a frame of their own, so that every round is a separate
            // tap.
            Host.Step();
            Host.Release();
            Host.Step();
            turns.Add(Line.direction);
        }

        // Pairs each direction with the next one: seven entries give six pairs, and each pair must
        // differ.
        Assert.All(turns.Zip(turns.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.Equal(6, announced);
    }

    [Fact]
    public void APerfectRunIsStoredAsSoonAsSomebodyAsksForIt()
    {
        var course = new TestCourse().AddCrown(2.2f).AddCrown(5.2f);
        // Ten diamonds from 0.6 s to 7.8 s, all before the finish at 9 s.
        for (var i = 0; i < 10; i++) course.AddDiamond(0.6f + 0.8f * i);
        Show(course);
        Assert.Equal((false, false), (Level.IsPerfectOnCurrentRun, Level.IsPerfectReachedBefore));
        Play();
        Await(() => Level.IsRunCompleted, "The finish", 30);
        // The tuple is read from left to right, so the stored value is asked for after the current
        // one. This happens before GAME_OVER is awaited, which shows that storing does not depend
        // on the result screen.
        Assert.Equal((true, true), (Level.IsPerfectOnCurrentRun, Level.IsPerfectReachedBefore));
        Await(GameState.GAME_OVER);
        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        Play();
        // A new run starts out imperfect, while the earlier success remains known.
        Assert.Equal((false, true), (Level.IsPerfectOnCurrentRun, Level.IsPerfectReachedBefore));
    }

    /// <summary>
    /// Raises the same two moments in three situations: without save points, with save points of
    /// which none is reached, and with one reached. The first two pass on both moments. The third
    /// passes on only OnGamePlayStart, which makes five entries.
    /// </summary>
    [Fact]
    public void OnlyARunFromAMarkSkipsTheMomentsBeforeTheStart()
    {
        Show(new TestCourse().AddCrown(3.3f));
        var (marks, moments) = (Level.SavePoints!, new List<GameStateInfo>());
        GameStateInfoController.Instance.Subscribe(moments.Add);
        Level.SavePoints = null;
        RaiseAll();
        Level.SavePoints = marks;
        RaiseAll();
        marks.SavePointReached(marks.SavePoints[0]);
        RaiseAll();
        Assert.Equal([GameStateInfo.OnEnterLevel, GameStateInfo.OnGamePlayStart, GameStateInfo.OnEnterLevel, GameStateInfo.OnGamePlayStart,
            GameStateInfo.OnGamePlayStart], moments);

        static void RaiseAll()
        {
            GameStateInfoController.Instance.Raise(GameStateInfo.OnEnterLevel);
            GameStateInfoController.Instance.Raise(GameStateInfo.OnGamePlayStart);
        }
    }

    /// <summary>
    /// Kills the line at about 8.2 s, shortly before the diamond at 8.6 s and the finish at 9 s.
    /// The cases are a line on the floor, a floating one and one lifted by 2 units.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void ALineThatDiesBeforeTheFinishDoesNotWin(float height, bool floats)
    {
        Show(new TestCourse().AddDiamond(8.6f));
        Play();
        Await(() => Line.GetPosition.Z > 8.2f * TestCourse.Depth, "The last section");
        if (floats) Line.HeroStartedFloating(1.5f);
        else Line.HeroObject.Transform.Position += new Vector3(0, height, 0);
        Host.Step(2);
        Line.HeroObject.Kill(null);
        // Longer than the 0.8 s that are left to the finish, so a head that still moved at full
        // speed would get there.
        Host.RunFor(3);
        Assert.False(Level.IsCompleted);
        // Only a head that dies in the air moves on, and can take the diamond when it lands.
        if (height == 0) Assert.Equal(0, Level.DiamontsCollected);
    }

    [Fact]
    public void ACheckpointWithoutAPositionIsWhereItStands()
    {
        // Builds the checkpoint by hand, because AddCrown would fill in its position and
        // direction. Without them, the time and place must come from the object itself. It stands
        // exactly at 3.3 s, not 1 unit behind as the mark of a crown does.
        Show(new TestCourse().Add(3.3f, static thing =>
        {
            thing.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(2, 2, 1), true));
            thing.Add<SavePosition>();
        }));
        Play();
        Await(() => Level.SavePoints!.rescuePoint != null, "The checkpoint");
        Assert.Equal(3.3f, Level.SavePoints!.rescuePoint!.SoundtrackTime, 0.01f);
        Level.SavePoints.StartFromLastCheckpoint(0);
        Host.RunFor(1);
        Assert.Equal(3.3f, Line.GetPosition.Z / TestCourse.Depth, 0.01f);
    }

    /// <summary>
    /// The wall at 5 s stops the run after the crown at 3.3 s. It is still there after the revival,
    /// so the second attempt ends in RESCUE as well.
    /// </summary>
    [Fact]
    public void AFailedRunGoesOnFromItsCrown()
    {
        Show(new TestCourse().AddCrown(3.3f).AddWall(5));
        Play();
        Await(GameState.RESCUE, 30);
        Expect("GAMEPLAY", "started", "killed", "exit", "RESCUE");
        Assert.Equal((1, 0), (Level.CurrentRunCheckpointsReached, Level.CurrentStarID));

        Level.SavePoints!.StartFromLastCheckpoint(0.1f);
        Await(GameState.LEVEL_PICK, 5);
        Expect("reset", "reset", "init", "LEVEL_PICK", "from checkpoint");
        Play();
        Host.RunFor(0.9);
        // The mark is 1 unit behind the crown, which is about 0.118 s. The line therefore restarts
        // at 3.418 s and is at 4.318 s after 0.9 s. The tap at 4 s has turned it to the right by
        // then.
        Assert.InRange(Line.GetPosition.Z / TestCourse.Depth, 4.3f, 4.35f);
        Assert.Equal(GameCharacter.DIRECTION.RIGHT, Line.direction);
        Assert.Equal(0, Level.starsControllerData.CurrentRunStars);
        Await(GameState.RESCUE, 30);
    }

    [Fact]
    public void DiamondsBeforeACrownStayTakenForWhoGoesOnFromThere()
    {
        Show(new TestCourse().AddDiamond(1.2f).AddDiamond(2.2f).AddCrown(3.3f).AddDiamond(4.2f).AddDiamond(5));
        // Objects are found by their place, as the loaded level gives no handle to the diamonds
        // that the course added.
        var first = World.FindAll<Diamont>().MinBy(static diamond => diamond.Transform.Position.Z)!;
        Play();
        Await(() => Level.CurrentDiamontsCollected == 3, "The third diamond");
        Line.HeroObject.Kill(null);
        Await(GameState.RESCUE);
        Level.SavePoints!.StartFromLastCheckpoint(0);
        Host.RunFor(1);
        // The diamond at 4.2 s was taken behind the crown and is lost. The two before it still
        // count, and the first stays hidden.
        Assert.Equal((2, false), (Level.CurrentDiamontsCollected, first.SceneObject.Get<MeshRenderer>()!.IsEnabled));
        Play();
        Await(GameState.GAME_OVER);
        // All four diamonds count for the level, but only those at 4.2 s and 5 s were taken since
        // the restart.
        Assert.Equal((4, 4, 2), (Level.CurrentDiamontsCollected, Level.DiamontsCollected, Level.DiamontsSinceStart));

        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        // Showing the level anew, not from the crown, clears the count and brings the diamonds
        // back.
        Assert.Equal((0, true), (Level.CurrentDiamontsCollected, first.SceneObject.Get<MeshRenderer>()!.IsEnabled));
    }

    /// <summary>
    /// The pause comes while the settings cover the game. Its screen must appear only after going
    /// back, and resuming must then lead to GAMEPLAY at once, without another frame.
    /// </summary>
    [Fact]
    public void APauseBehindAnotherScreenOpensItsOwnScreenLater()
    {
        Show(new TestCourse());
        Play();
        Game.ChangeState(GameState.SETTINGS, false);
        Level.PauseLevel(false);
        Game.Back();
        Host.Step(2);
        Assert.Equal(GameState.PAUSE, State);
        Level.ResumeLevel(0);
        Assert.Equal((GameState.GAMEPLAY, false), (State, Level.getPauseStatus()));
    }

    [Fact]
    public void EmittersOfARunEndWithItAndThoseFromBeforeGoOn()
    {
        Show(new TestCourse().Add(1, static thing => thing.Add<ParticleSystem>(static fire => fire.PlaysOnAwake = false))
            .Add(2, static thing => thing.Add<ParticleSystem>(static sparks => sparks.PlaysOnAwake = false)).AddCrown(3));
        var emitters = World.FindAll<ParticleSystem>().FindAll(static emitter => emitter.SceneObject.Name == "Thing");
        // This emitter starts before any run and must go on through both. The other one is started
        // within each run and must stop with it.
        emitters[0].Play();
        // The first run starts from a crown.
        Level.StartFrom(World.FindAll<SavePosition>()[0]);
        // The second round starts without a crown, so both ways of beginning a run are covered.
        for (var run = 0; run < 2; run++)
        {
            Play();
            emitters[1].Play();
            Host.RunFor(0.5);
            Level.StopLevel();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Assert.Equal([true, false], emitters.Select(static emitter => emitter.IsEmitting));
        }
    }

    [Fact]
    public void AResetHidesOnlyWhatWaitsForItsMoment()
    {
        Show(new TestCourse());
        var pieces = new TimeAnimator[]
        {
            new SceneObject("Kept", Level.SceneObject).Add<TimeResetAnimator>(Arrange), new SceneObject("Hidden", Level.SceneObject).Add<TimeAnimator>(Arrange),
        };
        // The two pieces join the level after Show has loaded it, so it is loaded once more.
        Level.LoadResources(null);
        Play();
        // Passes the trigger time of 1 s, after which both renderers are on.
        Host.RunFor(2);
        Assert.All(pieces, static piece => Assert.True(piece.SceneObject.Get<Renderer>()!.IsEnabled));
        Level.Reset();
        // Both pieces have the same settings, so the different outcome comes from their types
        // alone.
        Assert.Equal([true, false], pieces.Select(static piece => piece.SceneObject.Get<Renderer>()!.IsEnabled));

        static void Arrange(TimeAnimator piece)
        {
            piece.SceneObject.Add<MeshRenderer>();
            (piece.TriggerTime, piece.DisableRendB4Anim) = (1, true);
        }
    }

    [Fact]
    public void MarksStandInTheOrderOfTheSong()
    {
        // The crowns are added out of order on purpose. The marks must be numbered by time, and
        // each lies 1 unit, or about 0.118 s, behind its crown.
        Show(new TestCourse(10, TestCourse.DefaultTaps).AddCrown(8).AddCrown(2.2f).AddCrown(4.2f));
        var marks = Level.SavePoints!;
        Assert.Equal([0, 1, 2], marks.SavePoints.Select(mark => mark.ID));
        Assert.Equal([2.318f, 4.318f, 8.118f], marks.SavePoints.Select(mark => MathF.Round(mark.SoundtrackTime, 3)));
        // The flag has two meanings. In this first entry it says that the next percentage is that
        // of the first mark; in the later ones, that it is 0 or 100. The latter is expected from
        // the second of the three marks on.
        var next = new List<(int, bool)> { (marks.SavePointsReached, marks.NextCheckpointPercent == marks.SavePoints[0].Percent) };
        foreach (var mark in marks.SavePoints)
        {
            marks.SavePointReached(mark);
            next.Add((marks.SavePointsReached, marks.NextCheckpointPercent is 0 or 100));
        }

        Assert.Equal([(0, true), (1, false), (2, true), (3, true)], next);
    }

    [Fact]
    public void ALevelThatCannotBeLoadedLeadsBackToTheMenu()
    {
        Show(new TestCourse());
        Game.ChangeState(GameState.MENU);
        Host.Step(3);
        var loader = Level.ContentContainer!.Get<PrefabLoader>()!;
        loader.SceneName = "Nowhere";
        // Drops the events of going to the menu, so that Expect sees only what the failed loading
        // causes.
        TakeEvents();
        Level.LoadResources(() => Tell("loaded"));
        Host.RunFor(1);
        // "loaded" is missing from the list, so the callback must not run when loading fails.
        Expect("QUESTION_POP_UP");
        Assert.Empty(Level.LoadedObjectsCollection);

        // With the right name, the same level must load and play, so the failure may leave nothing
        // behind that blocks it.
        loader.SceneName = "Intro";
        Load();
        Play();
    }

    [Fact]
    public void NoRunStartsBeforeThePillarsAreDown()
    {
        Show(new TestCourse().AddPillars(0.5f));
        var head = World.Find<StartAnimation>()!.HeadContainer!.SceneObject;
        Assert.False(Level.CanStart);
        Assert.True(IsVisible(head));
        Assert.False(IsVisible(Line.SceneObject));
        StartAnimation.Instance!.PlayAnimationDown();
        // The pillars take 0.5 s, but the start is still blocked after 0.7 s and is allowed by 0.8
        // s. The visible head changes from that of the pillars to the line at the same time.
        Host.RunFor(0.7);
        Assert.False(Level.CanStart);
        Host.RunFor(0.1);
        Assert.True(Level.CanStart);
        Assert.False(IsVisible(head));
        Assert.True(IsVisible(Line.SceneObject));

        // Searches the whole tree, because the renderers need not be on the object itself.
        static bool IsVisible(SceneObject tree) => tree.FindAll<MeshRenderer>().Exists(renderer => renderer.IsEnabled);
    }

    /// <summary>
    /// Plays the same short course twenty times and returns to the menu after each run. Scenes and
    /// components are counted there, while no level is loaded, so anything that a run leaves behind
    /// makes the counts differ.
    /// </summary>
    [Fact]
    public void TheTwentiethRunIsLikeTheFirst()
    {
        Show(new TestCourse(5, 1.5f, 2, 3).AddDiamond(2.5f).AddCrown(2.2f).AddPillars(0.1f));
        var sizes = new List<(int Scenes, int Components)>();
        for (var run = 0; run < 20; run++)
        {
            // Play works only once the pillars are down, so they are lowered before each run.
            StartAnimation.Instance!.PlayAnimationDown();
            Host.RunFor(0.5);
            Play();
            Await(GameState.GAME_OVER, 30);
            Expect("GAMEPLAY", "started", "reached 100", "exit", "GAME_OVER");
            Assert.Equal((1, 2), (Level.CurrentDiamontsCollected, Level.CurrentRunStarsCollected));
            Game.ChangeState(GameState.MENU);
            Host.Step(3);
            Assert.Null(Levels.CurrentLevel);
            sizes.Add((World.Scenes.Count, World.FindAll<Component>(includeInactive: true).Count));
            Load();
        }

        Assert.Single(sizes.Distinct());
        // RoundsPlayed is static, so it must be zero when this test begins.
        Assert.Equal((1, 20), (sizes[0].Scenes, LevelBase.RoundsPlayed));
    }

    [Fact]
    public void WhatActsAtTheSameMomentDoesSoInItsOrder()
    {
        var course = new TestCourse(3, 1);
        // Even numbers act at 0 s and odd ones at 1 s, with twenty animators at each moment.
        foreach (var number in Enumerable.Range(0, 40))
            course.Add(1, thing => thing.Add<TimeAnimator>(animator => (animator.TriggerTime, thing.Name) = (number % 2, $"{number}")));
        Show(course);
        var acted = new List<string>();
        foreach (var animator in World.FindAll<TimeAnimator>()) animator.OnTriggered += () => acted.Add(animator.SceneObject.Name);
        Play();
        Host.RunFor(1.5);
        // OrderBy is stable, so the expected order is 0, 2, 4 up to 38, then 1, 3, 5 up to 39.
        Assert.Equal(Enumerable.Range(0, 40).OrderBy(static number => number % 2).Select(static number => $"{number}"), acted);
    }

    [Fact]
    public void WhoLeavesTheFloorFallsAndDies()
    {
        Show(new TestCourse());
        // Without the player nobody taps at 1.5 s, and the line runs straight off the first
        // section.
        Player.IsEnabled = false;
        Play();
        Await(GameState.GAME_OVER, 30);
        // No crown was reached, so the run ends in GAME_OVER and not in RESCUE.
        Expect("GAMEPLAY", "started", "killed", "exit", "GAME_OVER");
        Assert.Null(Line.HeroObject.KilledBy);
    }
}
