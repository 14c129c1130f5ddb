/*
 * Lets sledges take the line from the course at 1.5 s, carry it along a Bezier path and hand it
 * back in time with the song. `AddSledge` and `AddWay` build the ride from the same course that
 * the line runs on, so `course.PlaceAt` tells where the line should be. `Reach` moves the test to
 * a time of the song, and the tests call `Play` and `Finish` of the sledge themselves at these
 * times.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests sledges that carry the line, and the camera that flies with them.</summary>
public class RideTests : RunTest
{
    private const float Grip = 10;
    /// <summary>
    /// Largest error of a tap, in seconds, that still counts: 0.14 passes and 0.2 does not.
    /// </summary>
    private const float Window = 0.15f;

    /// <summary>
    /// The turns that fall within the ride. The turn at 1 comes before it, and the one at 7 after
    /// it.
    /// </summary>
    private static readonly float[] Taps = [2, 3, 4, 5];

    /// <summary>
    /// xUnit creates a new instance for each test, so objects that one test adds to the course do
    /// not reach another.
    /// </summary>
    private readonly TestCourse course = new(9, 1, 2, 3, 4, 5, 7);

    [Fact]
    public void ASledgeHandsTheLineBackWhereItsSongIsRunAfterRun()
    {
        Show(course);
        var sledge = AddSledge();
        var rest = sledge.sledgeContainer.Position;
        for (var run = 0; run < 2; run++)
        {
            // The first run is steered by the scripted player, and the second one by auto-play.
            (Player.IsEnabled, World.Find<AutoPlayController>()!.EditorForceAutoPlay) = (run == 0, run == 1);
            Play();
            Reach(1.5f);
            sledge.Play();
            // While carried, the line must not run by itself, or it would move in addition to the
            // sledge.
            Assert.True(Line is { IsCarried: true, Started: false });
            Reach(5.7f);
            Assert.True(Line.IsCarried);
            // `Finish` must also work after `Stop`.
            if (run == 1) sledge.Stop();
            sledge.Finish();
            Assert.Equal((false, true), (Line.IsCarried, Line.Started));
            Reach(6.5f);
            // Nearly a second after the handover, the line has to be on the course again. If it
            // were late or beside it, the turn at 7 s would fail.
            Assert.Equal(0, (Line.GetPosition - course.PlaceAt(Level.CurrentTime)).Length(), 0.4f);
            Await(GameState.GAME_OVER, 20);
            Assert.Equal(100, Level.Percent);
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
            // Showing the level again must bring the sledge back, since the second run starts from
            // the same place.
            Assert.Equal(rest, sledge.sledgeContainer.Position);
        }
    }

    // `misses` contains the error of each tap in seconds, from the first gate on. After these taps, the player does nothing.
    [Theory]
    [InlineData(false, new[] { 0.14f, -0.14f, 0.1f })]
    [InlineData(false, new[] { 0.3f, 0 })]
    [InlineData(true, new[] { 0, 0.2f })]
    [InlineData(true, new[] { 0, -0.2f })]
    [InlineData(true, new[] { 0f })]
    public void AWrongTapThrowsTheSledgeOffTheSlope(bool isThrown, float[] misses)
    {
        Show(course);
        var sledge = AddSledge();
        Player.IsEnabled = false;
        Play();
        Level.InvokeInput(false);
        Reach(1.5f);
        sledge.Play();
        foreach (var (gate, miss) in Taps.Zip(misses))
        {
            Reach(gate + miss);
            Level.InvokeInput(false);
        }

        // Without a further tap, the sledge is thrown off only after the gate that follows the missed one.
        Reach(isThrown && misses.Length == 1 ? 4.5f : Taps[misses.Length - 1] + 0.5f);
        // The fall takes 0.4 s and ends in the snow, so 0.6 s is enough for the line to die there.
        // Where nothing is thrown, the time ends before the window of the next gate closes.
        Host.RunFor(0.6f);
        Assert.Equal(isThrown, State != GameState.GAMEPLAY || !Line.IsCarried);
        if (isThrown) Assert.NotNull(Line.HeroObject.KilledBy);
    }

    /// <summary>
    /// The scale changes during the ride. With 0.5 and then 3, a factor remembered from getting in
    /// would give the head a wrong size on getting out.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(0.5f, 3)]
    public void TheHeadKeepsItsSizeWhateverSizeItsSledgeHas(float before, float after)
    {
        Show(course);
        var sledge = AddSledge();
        sledge.Transform.LocalScale = new(before);
        for (var run = 0; run < 2; run++)
        {
            Play();
            Reach(1.5f);
            sledge.Play();
            Assert.Equal(Vector3.One, Line.HeroObject.Transform.WorldScale);
            Reach(5.7f);
            sledge.Transform.LocalScale = new(after);
            sledge.Finish();
            Assert.Equal(Vector3.One, Line.HeroObject.Transform.WorldScale);
            Await(GameState.GAME_OVER, 20);
            Assert.Equal(100, Level.Percent);
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
        }
    }

    [Fact]
    public void APauseHoldsTheRideAndAResetEndsIt()
    {
        Show(course);
        var sledge = AddSledge();
        Play();
        Reach(1.5f);
        sledge.Play();
        Reach(2.5f);
        App.Paused.Raise(true);
        Assert.Equal(GameState.PAUSE, State);
        var place = sledge.sledgeContainer.Position;
        Host.RunFor(1);
        Assert.Equal(place, sledge.sledgeContainer.Position);
        Level.ResumeLevel(0);
        Reach(3.5f);
        // The tolerance is wider than after the handover, since the sledge is still following its
        // path with a delay.
        Assert.Equal(0, (Line.GetPosition - course.PlaceAt(Level.CurrentTime)).Length(), 2f);
        Level.StopLevel();
        Level.Reset();
        // The reset comes in the middle of the ride, without `Finish`, and must still free the
        // line.
        Assert.False(Line.IsCarried);
    }

    [Fact]
    public void TapsSteerTheOtherSledgeBetweenItsTwoPoints()
    {
        Show(course);
        var ride = World.Add(new SceneObject("Ride"));
        var sledge = new SceneObject("Sledge", ride);
        sledge.Transform.Position = course.PlaceAt(1.5f);
        // The way in runs from 1.5 s to 2 s, and the way out starts at the third point, at 4.5 s.
        // Between them the taps decide where `lead` goes.
        var (path, lead, seat) = (AddWay(ride, 0, 1.5, 2, 4.5, 5.5, 6), ride.Part("Lead", default), sledge.Part("Seat", new(0, 0.1f, 0)));
        var control = sledge.Add<SledgeController2>(made =>
        {
            made.inOutPath = path;
            made.inBezierIndex = 0;
            made.outBezierIndex = 2;
            made.HeroFollower = lead.Transform;
            made.sledgeContainer = sledge.Transform;
            made.HeroPosition = seat.Transform;
            made.SledgeSpeed = Grip;
            made.HeroSpeed = TestCourse.Depth;
            made.lookAtRotSpeed = 8;
            made.SledgeLookAtPos = new(0, -1000, 0);
        });
        Player.IsEnabled = false;
        Play();
        Reach(1);
        Level.InvokeInput(false);
        Reach(1.5f);
        control.Play();
        Reach(2.1f);
        var (from, start) = (lead.Transform.Position, Level.CurrentTime);
        Reach(3);
        // 0.9 s at about 8.5 units per second gives 7.6 to one side. After the tap, a full second
        // gives 8.5 back to the other side.
        Assert.InRange(lead.Transform.Position.X - from.X, 6, 9);
        Level.InvokeInput(false);
        var turn = lead.Transform.Position.X;
        Reach(4);
        var way = lead.Transform.Position;
        Assert.InRange(turn - way.X, 7, 10);
        // Taps change the side but not the progress, so Z grows evenly with the song.
        Assert.Equal(TestCourse.Depth * (Level.CurrentTime - start), way.Z - from.Z, 0.5f);
        Reach(5.2f);
        control.Finish();
        // The sledge is 1 / `Grip` = 0.1 s behind its path, so at 5.2 s the line is where the path
        // was at 5.1 s.
        Assert.Equal(0, (Line.GetPosition - path.GetPositionByTime(5.2f - 1 / Grip)).Length(), 0.5f);
        Level.StopLevel();
        Level.Reset();
        Assert.Equal(course.PlaceAt(1.5f), sledge.Transform.Position);
    }

    [Fact]
    public void WhoTakesTheLineInGivesItBackBeforeItsLevelGoes()
    {
        Show(course.Add(2, static place => place.Add<PlayerContainer>(static holder => holder.incactiveGameStates = [GameState.PAUSE])));
        var home = Line.SceneObject.Parent;
        Game.ChangeState(GameState.PAUSE);
        Host.Step();
        Assert.Equal(("Thing", -1000), (Line.SceneObject.Parent!.Name, Line.HeroObject.Transform.Position.Z));
        // The line now hangs below an object of the level. It must return to its own parent before
        // that object goes, or it would go with it.
        Level.UnloadResources();
        Host.Step(2);
        Assert.Equal((home, 0), (Line.SceneObject.Parent, Line.HeroObject.Transform.Position.Z));
    }

    // Makes a path along the course, `lead` seconds ahead of the song. The additional time makes up for the sledge's delay behind its path.
    private BezierPath AddWay(SceneObject ride, float lead, params double[] times) =>
        CourseBuilder.Trace(ride.Part("Way", default), times, time => course.PlaceAt((float)time + lead + 1 / Grip));

    private SledgeController AddSledge()
    {
        var ride = World.Add(new SceneObject("Ride"));
        var sledge = new SceneObject("Sledge", ride);
        sledge.Transform.Position = course.PlaceAt(1.5f);
        // The path runs `Window` ahead of the song, and `timeOffset` below takes the same amount
        // off again. The start is therefore listed at 1.35 s, which traces the place of 1.6 s:
        // 1.35 + 0.15 + 0.1.
        var path = AddWay(ride, Window, [1.5 - Window, .. Taps, 6, 7]);
        var edge = ride.Part("Edge", default);
        // The snow lies where the fall ends, so a thrown sledge hits it after 0.4 s.
        edge.Part("Snow", new(0, 4, 8)).Add<BoxCollider>(static box => box.Size = new(4));
        var fall = edge.Part("Fall", default).Add<BezierPath>(static path =>
            (path.PointsSpace, path.points) = (BezierPath.CoordinateSpace.Self, [new(), new() { p1 = new(0, 4, 8), pointTime = 0.4f }]));
        return sledge.Add<SledgeController>(made =>
        {
            made.path = path;
            made.killPathLeft = fall;
            made.killPathRight = fall;
            made.killPathContainer = edge.Transform;
            made.sledgeContainer = sledge.Transform;
            made.HeroPosition = sledge.Part("Seat", new(0, 0.1f, 0)).Transform;
            made.SledgeLookAtPos = new(0, -1000, 0);
            made.timeOffset = -Window;
            // Point 0 is the start of the path, so the four gates are points 1 to 4.
            made.MinTapPointIndex = 1;
            made.MaxTapPointIndex = Taps.Length;
            made.sledgeSpeed = Grip;
            made.lookAtRotSpeed = 8;
        });
    }

    /// <summary>
    /// Stops at the first frame at or after `time`. The state in the message tells whether the run
    /// ended early.
    /// </summary>
    private void Reach(float time) => Assert.True(Host.RunUntil(() => Level.CurrentTime >= time, 10), $"{time} s is not reached in {State}");
}
