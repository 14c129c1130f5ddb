/*
 * Plays short test courses and checks scenery that depends on the line, the song or the game
 * state. Most tests show a course first, because the components work with its line or level, then
 * add the component, drive it and compare positions, light or activity. Time moves only through
 * the host, and state changes are either a result of playing or raised by the test itself. Several
 * tests also check that the scenery goes back to its earlier state after a reset, a state change
 * or its own destruction.
 */
namespace Segno.Game.Tests;

/// <summary>Tests hidden jumps of the line's position, and scenery that moves with the sun and the line.</summary>
public class DesertTests : RunTest
{
    // A time in seconds at which the line runs left, on the second section of the course.
    private const float Moment = 3;

    /// <summary>
    /// The line runs left when the jump comes. To end up right it changes direction once; to end up
    /// left it has to change twice, away and back.
    /// </summary>
    [Theory]
    [InlineData(GameCharacter.DIRECTION.LEFT, 2)]
    [InlineData(GameCharacter.DIRECTION.RIGHT, 1)]
    public void AnIllusionMovesLineAndCameraAsideAndKeepsThemInTime(GameCharacter.DIRECTION end, int turns)
    {
        var course = new TestCourse(12, 2, 8);
        var aside = new Vector3(0.9f, 0, 0);
        Show(course.Add(Moment, thing => thing.Add<IlusuinEffect>(jump =>
        {
            jump.TriggerTime = Moment;
            jump.EndPos = course.PlaceAt(Moment) + aside;
            jump.EndHeroDirection = end;
        })));
        var rig = World.Add(new SceneObject("Rig")).Add<CameraHolder>().Transform;
        var seen = 0;
        Play();
        // Stops less than 0.06 s before the jump, so that the values taken next are from just
        // before it. The handler is added only now and therefore doesn't count earlier turns of
        // the course.
        Assert.True(Host.RunUntil(() => Level.CurrentTime > Moment - 0.06f, 5));
        Line.OnDirectionChanged += _ => seen++;
        var (before, distance) = (Line.GetPosition, rig.Position - Line.GetPosition);
        Assert.True(Host.RunUntil(() => seen > 0, 1));

        // The line has moved on in the same frame, so the distances are only approximate.
        Assert.Equal((turns, end), (seen, Line.direction));
        // The camera must jump along with the line: without that, this distance would change by
        // about the 0.9 of `aside`.
        Assert.InRange(Vector3.Distance(distance, rig.Position - Line.GetPosition), 0, 0.8f);
        var depth = Line.GetPosition.Z - before.Z;
        // Running left lowers X by as much as Z grows, so `before.X - depth` is where the line
        // would be without the jump. The rest is the step aside, 0.9 with a margin of 0.4.
        Assert.InRange(Line.GetPosition.X - (before.X - depth), 0.5f, 1.3f);
        Assert.Equal(Line.HeroDistance, Line.GetPosition.Z, 0.05f);

        // With the automatic player off, only the test taps. A tap straight after the jump must
        // not turn the line; one 0.35 s later must.
        Player.IsEnabled = false;
        Level.InvokeInput(false);
        Assert.Equal(turns, seen);
        // With only one turn, the line has left the path before the next tap.
        if (turns == 1) return;
        Host.RunFor(0.35);
        Level.InvokeInput(false);
        Assert.Equal(turns + 1, seen);
    }

    [Fact]
    public void ATeleportPutsTheLineToItsOffsetAndShiftsTheCamera()
    {
        Show(new TestCourse(9, 2));
        var rig = World.Add(new SceneObject("Rig")).Add<CameraHolder>().Transform;
        (rig.Position, Line.Transform.Position) = (new(3, 4, 5), new(5, 1, 2));
        World.Add(new SceneObject("Teleport")).Add<TeleportPlayer>().Teleport();
        // The line's X is set to 200, whatever it was (5 here), while the camera's X grows by 200,
        // from 3 to 203. Y and Z stay the same for both.
        Assert.Equal((new Vector3(203, 4, 5), new Vector3(200, 1, 2)), (rig.Position, Line.Transform.Position));
    }

    [Fact]
    public void TheSunTurnsAndShinesInPlayAndIsBackAfterAReset()
    {
        // The test gives `SunControll` no reference to this light; the tag is what marks it as the
        // sun.
        var sun = World.Add(new SceneObject("Sun") { Tag = "MainLight" }).Add<Light>(static light => light.Intensity = 0.5f);
        Show(new TestCourse(9, 2).Add(0, static thing => thing.Add<SunControll>(static turn =>
        {
            turn.TriggerTime = 0.2f;
            turn.duration = 0.5f;
            turn.lightIntensity = 1.5f;
            turn.lightAnimDuration = 0.5f;
            turn.End = new(0, 90, 0);
            turn.EndValueType = AnimationEndValueType.NEW;
        })));
        Play();
        Host.RunFor(1.2);
        // The turn and the light change begin at 0.2 s and take 0.5 s, so both are over by 0.7 s.
        Assert.Equal((1.5f, 90f), (sun.Intensity, MathF.Round(sun.Transform.EulerAngles.Y, 2)));
        Level.StopLevel();
        Level.Reset();
        Host.RunFor(0.3);
        // The reset must restore the intensity from before the run, 0.5, and the rotation, 0.
        Assert.Equal((0.5f, 0f), (sun.Intensity, sun.Transform.EulerAngles.Y));
    }

    [Fact]
    public void WavesLeaveInTurnAndBeginAnew()
    {
        var ground = new SceneObject("Ground");
        var waves = Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", ground).Transform).ToArray();
        // Only the first wave has the starting depth of -20; the others are at 0. The range
        // checked below holds for them only if they start from -20 too.
        waves[0].LocalPosition = new(0, 0, -20);
        World.Add(ground);
        var sender = ground.Add<GroundWave>(static made => made.duration = 1);
        for (var i = 0; i < 4; i++)
        {
            sender.Animate();
            Host.RunFor(0.5);
            // Halfway through its 1 s, a wave is midway between -20 and 100, at 40. The fourth
            // call uses the first wave again, which must be back at the start for this to hold.
            Assert.InRange(waves[i % 3].Position.Z, 35, 45);
        }

        Host.RunFor(0.1);
        // The third wave left 1.1 s ago, after two of the four calls, and so has arrived at the
        // far end.
        Assert.Equal(100, waves[2].Position.Z, 0.01f);
    }

    [Fact]
    public void ANightSkyGivesBackTheOneFromBeforeIt()
    {
        Show(new TestCourse(9, 2));
        var (day, night) = (new Material(Shaders.Sky), new Material(Shaders.Sky));
        SceneLook.Sky = day;
        var dust = World.Add(new SceneObject("Dust")).Add<DustFollowEffect>(made => (made.nightSkybox, made.InitOnStartSky) = (night, false));
        Host.Step();
        dust.ChangeSkybox();
        // The second call finds the night sky already in place. If it remembered that as the sky
        // from before, the day would not come back below.
        dust.ChangeSkybox();
        Assert.Same(night, SceneLook.Sky);
        dust.SceneObject.Destroy();
        Host.Step(2);
        Assert.Same(day, SceneLook.Sky);
    }

    [Fact]
    public void SandFliesOnlyWhileAMomentIsStillToCome()
    {
        Show(new TestCourse(9, 2));
        var (left, right) = (World.Add(new SceneObject("Left")), World.Add(new SceneObject("Right")));
        var holder = World.Add(new SceneObject("Dust"));
        var moment = holder.Add<TimeAnimator>(static moment => moment.TriggerTime = 5);
        holder.Add<DustFollowEffect>(made => (made.leftSand, made.rightSand) = (left, right));
        Host.Step();
        // Both objects were added outside the holder. After the start the sand is hidden and
        // belongs to the holder, from where it moves to the line during play.
        Assert.Equal((false, holder), (left.IsActive, left.Parent));
        Game.StateChanged.Raise(GameState.GAMEPLAY, []);
        Assert.Equal((true, Line.HeroObject.SceneObject), (left.IsActive, left.Parent));
        Game.StateChanged.Raise(GameState.GAME_OVER, []);
        // Triggers the only moment on the holder, so that none is left. The next GAMEPLAY must
        // then leave the sand hidden and with the holder.
        moment.ForceTrigger();
        Game.StateChanged.Raise(GameState.GAMEPLAY, []);
        Assert.Equal((false, holder), (right.IsActive, right.Parent));
    }

    [Fact]
    public void ABoardCarriesTheLineBetweenItsMarksAndTurnsTheShortWay()
    {
        Show(new TestCourse(9, 3, 6));
        Transform Mark(float depth)
        {
            var mark = World.Add(new SceneObject("Mark")).Transform;
            mark.Position = new(depth, 0, depth);
            return mark;
        }

        var board = World.Add(new SceneObject("Board")).Add<Desk>(made =>
        {
            made.beginingPosition = Mark(6);
            made.endingPosition = Mark(20);
            made.PlayerHeight = 2;
            made.rot1 = -45;
            made.rot2 = 45;
            made.rotationSpeed = 600;
        });
        Play();
        Host.RunFor(0.4);
        // Before it carries the line, the board waits at the first mark.
        Assert.Equal(new Vector3(6, 0, 6), board.Transform.Position);
        Assert.True(Host.RunUntil(() => board.fallowing, 3));
        Host.Step(3);
        // While the board is `fallowing`, the line's height is `PlayerHeight`.
        Assert.Equal(2, Line.GetPosition.Y, 0.01f);
        Line.OnDirectionChanged.Raise(GameCharacter.DIRECTION.RIGHT);
        Host.RunFor(0.5);
        // `DeltaAngle` is used because -45 and 315 are the same angle and either may be read back.
        // The event is raised by hand, so the line itself need not turn.
        Assert.Equal(0, Maths.DeltaAngle(board.Transform.LocalEulerAngles.Y, -45), 0.01f);
        Assert.True(Host.RunUntil(() => !board.fallowing, 3));
        Host.Step(2);
        Assert.Equal((new Vector3(20, 0, 20), 215f), (board.Transform.Position, board.Transform.LocalEulerAngles.Y));
    }

    [Fact]
    public void OnlyTheLastChangeOfStateSwitchesACamera()
    {
        var camera = World.Add(new SceneObject("Eye")).Add<Camera>();
        camera.SceneObject.Add<CameraActivator>(static made =>
        {
            made.inValidGameStates = [GameState.PAUSE];
            made.DisableTimeOffset = 0.2f;
            made.EnableTimeOffset = 0.2f;
        });
        Host.Step();
        // The camera goes off 0.2 s after PAUSE and on 0.2 s after another state. After 0.1 s it
        // is still on, and MENU then cancels the pending switch, so it stays on. Later the same
        // happens the other way round: PAUSE comes 0.1 s after MENU and keeps the camera off.
        Change(GameState.PAUSE, 0.1, true);
        Change(GameState.MENU, 0.3, true);
        Change(GameState.PAUSE, 0.3, false);
        Change(GameState.MENU, 0.1, false);
        Change(GameState.PAUSE, 0.3, false);

        void Change(GameState state, double wait, bool isOn)
        {
            Game.StateChanged.Raise(state, []);
            Host.RunFor(wait);
            Assert.Equal(isOn, camera.IsEnabled);
        }
    }
}
