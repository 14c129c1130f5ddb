/*
 * Places triggers at chosen times along a short course and checks what they do to the line, its
 * direction, its place and its input. Most tests turn off the simulated player, so that a change
 * of direction comes from the trigger or from a key pressed by the test. Triggers fire either
 * because the line runs through a volume made by AddVolume, or because the test calls
 * VolumeEntered itself. Two tests cover a jump and a row of animators, which need no volume.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the triggers on a course that change the line when it runs through them.</summary>
public class CourseTriggerTests : RunTest
{
    private static readonly float[] Taps = [2, 4];

    [Fact]
    public void ATriggerFiresOnceForTheLineUntilItIsArmedAgain()
    {
        var told = new List<string>();
        Show(new TestCourse(7, Taps).Add(1, thing => AddVolume(thing).Add<TrimTailTrigger>().TrigerableContainer = thing));
        var trigger = World.Find<TrimTailTrigger>()!;
        trigger.SceneObject.Add<Receiver>().Told = told;
        trigger.Event += () => told.Add("event");
        // The collider of the finish does not belong to the line, so it must neither fire the
        // trigger nor use it up.
        trigger.VolumeEntered(World.Find<WinLevelTrigger>()!.SceneObject.Get<Collider>()!);
        Assert.True(trigger.Enabled);
        Play();
        Host.RunFor(1.5);
        // After 1.5 s the line has already run through the volume at 1 s, so this second entry
        // must add nothing to the list.
        trigger.VolumeEntered(Line.HeroObject.HeadCollider);
        // The receiver is on the trigger's own object, which is also its target, so it is called twice.
        Assert.Equal(["told", "told", "event"], told);

        // Enabling the trigger arms it again. One more firing adds three entries, which makes six.
        trigger.Enabled = true;
        trigger.VolumeEntered(Line.HeroObject.HeadCollider);
        Assert.Equal(6, told.Count);
    }

    [Fact]
    public void TheLineGoesOnAlongTurnedWays()
    {
        Show(new TestCourse(7, Taps).Add(1, static thing =>
            AddVolume(thing).Add<HeroRotateTrigger>(static turn => (turn.LocalRotation, turn.Direction) = (new(0, 90, 0), GameCharacter.DIRECTION.LEFT))));
        Player.IsEnabled = false;
        Play();
        Host.RunFor(0.9);
        var tail = Line.LiveLines.Children[0].Transform;
        // Taken at 0.9 s, before the trigger at 1 s. The next 0.3 s include the rotation, which
        // must leave the tail already laid where it was in the world.
        var (place, turned) = (tail.Position, tail.EulerAngles);
        Host.RunFor(0.3);
        Assert.Equal(0, Vector3.Distance(place, tail.Position), 1e-3);
        Assert.Equal(turned.Y, tail.EulerAngles.Y, 0.01f);

        // The trigger has rotated the course by 90° to the right, so "left" is now the former "right".
        var before = Line.GetPosition;
        Host.RunFor(0.5);
        var way = Vector3.Normalize(Line.GetPosition - before);
        Assert.Equal(0, Vector3.Distance(new(0.7071f, 0, 0.7071f), way), 0.02);
        // The yaw of the line's rotation has to be 135°, which is 90° more than the 45° subtracted
        // here.
        Assert.Equal(90, Line.CurrentLineRotation is var rotation ? Maths.ToEuler(rotation).Y - 45 : 0, 0.1f);
    }

    [Fact]
    public void ANewDirectionWaitsForTheGround()
    {
        Show(new TestCourse(7, Taps)
            .Add(1, static thing => thing.Add<GameCharacterChangeDirectionTrigger>(static turn => turn.newDirection = GameCharacter.DIRECTION.STRAIGHT)));
        var trigger = World.Find<GameCharacterChangeDirectionTrigger>()!;
        Player.IsEnabled = false;
        Play();
        Host.RunFor(0.3);
        Line.HeroObject.Transform.Position += new Vector3(0, 1.5f, 0);
        // Lets the engine step with the head in the air, so that the line has left the ground when
        // the trigger fires.
        Host.RunFor(0.05);
        trigger.VolumeEntered(Line.HeroObject.HeadCollider);
        // The new direction is only remembered for now. It takes effect on landing.
        Assert.Equal(GameCharacter.DIRECTION.RIGHT, Line.direction);
        Assert.True(Host.RunUntil(() => Line.HeroObject.IsTouchingBackground, 2));
        Assert.Equal(GameCharacter.DIRECTION.STRAIGHT, Line.direction);
    }

    [Theory]
    [InlineData(TriggerPlayerTeleport.TeleportType.offset_X, 3)]
    [InlineData(TriggerPlayerTeleport.TeleportType.New_X, 7)]
    public void ATeleportMovesTheHeadSideways(TriggerPlayerTeleport.TeleportType type, float expected)
    {
        Show(new TestCourse(7, Taps).Add(1, thing => AddVolume(thing).Add<TriggerPlayerTeleport>(teleport =>
        {
            // Both numbers are set in both cases, so the type alone decides whether X grows by 3
            // or becomes 7.
            teleport.type = type;
            teleport.posXoffset = 3;
            teleport.newX = 7;
            // The new direction also tells the loop below that the teleport has happened.
            teleport.newDir = GameCharacter.DIRECTION.LEFT;
        })));
        Player.IsEnabled = false;
        Play();
        var last = Vector3.Zero;
        // Stepping one frame at a time leaves the last place before the teleport in the variable.
        while (Line.direction == GameCharacter.DIRECTION.RIGHT)
        {
            last = Line.GetPosition;
            Host.Step();
        }

        // The tolerance of 0.5 allows for the way the line runs in the step of the teleport. The
        // range for Z shows that the head does not jump forwards.
        var wanted = type == TriggerPlayerTeleport.TeleportType.offset_X ? last.X + expected : expected;
        Assert.Equal(wanted, Line.GetPosition.X, 0.5f);
        Assert.InRange(Line.GetPosition.Z - last.Z, 0, 0.5f);
    }

    [Fact]
    public void TapsRestWhereTheCourseLeads()
    {
        // The first bend is at 6 s, after the end of the test, so the line can run on through the
        // three volumes at 1, 2 and 3 s.
        Show(new TestCourse(7, 6)
            .Add(1, static thing => AddVolume(thing).Add<DisableInputTrigger>())
            .Add(2, static thing => AddVolume(thing).Add<DisableInputTrigger>(static input => input.Disable = false))
            .Add(3, static thing => AddVolume(thing).Add<GoHeroStraight>()));
        Player.IsEnabled = false;
        Play();
        // At 1.5 s input is off and the tap is ignored. At about 2.3 s it is on again, and two
        // taps turn the line left and back. After 3 s the line goes straight and a tap no longer
        // turns it.
        Host.RunFor(1.5);
        Tap(GameCharacter.DIRECTION.RIGHT);
        Host.RunFor(0.8);
        Tap(GameCharacter.DIRECTION.LEFT);
        Tap(GameCharacter.DIRECTION.RIGHT);
        Host.RunFor(1);
        Tap(GameCharacter.DIRECTION.STRAIGHT);

        void Tap(GameCharacter.DIRECTION expected)
        {
            Host.PressKey(Key.Space);
            Host.Step(2);
            Assert.Equal(expected, Line.direction);
        }
    }

    [Fact]
    public void AJumpLandsAndGivesTheGravityBack()
    {
        Show(new TestCourse(9, 6));
        var jump = World.Add(new("Jump")).Add<HeroJump>();
        Player.IsEnabled = false;
        Play();
        Host.RunFor(0.5);
        var (gravity, height) = (Physics.Gravity, Line.GetPosition.Y);
        jump.PlayJumpAnim();
        // A jump that has not been enabled must leave gravity alone.
        Assert.Equal(gravity, Physics.Gravity);
        jump.EnableJump();
        jump.PlayJumpAnim();
        Assert.True(Host.RunUntil(() => Line.GetPosition.Y > height + 1, 1));
        Assert.True(Host.RunUntil(() => Line.HeroObject.IsTouchingBackground, 4));
        // Rounding to one decimal hides the small difference in height that landing can leave.
        Assert.Equal((height, true), (MathF.Round(Line.GetPosition.Y, 1), Level.IsPlaying));
        // Gravity is shared by the whole world, so it must have its old value once the jump is
        // gone.
        jump.SceneObject.DestroyNow();
        Assert.Equal(gravity, Physics.Gravity);
    }

    [Fact]
    public void ARowOfAnimatorsStartsOneAfterTheOther()
    {
        var row = new SceneObject("Row");
        for (var i = 0; i < 4; i++) new SceneObject("Part", row).Add<LocalPosAnimator>();
        World.Add(row).Add<TrianglesLine>(static line => line.delayGap = 0.1f).RestartObstacle();
        // Part number i waits i times the gap, so the last of the four starts after 3 × 0.1 s.
        // Rounding removes the float error.
        Assert.Equal([0, 0.1f, 0.2f, 0.3f], row.FindAll<LocalPosAnimator>().Select(static part => MathF.Round(part.delay, 3)));
    }

    /// <summary>
    /// Makes the object a trigger volume, 2 wide, 2 high and 1 deep, and returns the same object so
    /// that the caller can add the trigger to it in one expression.
    /// </summary>
    private static SceneObject AddVolume(SceneObject thing)
    {
        thing.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(2, 2, 1), true));
        return thing;
    }

    /// <summary>
    /// Writes down the calls that a trigger makes to its target, in the same list as the trigger's
    /// event, so that their order can be compared.
    /// </summary>
    private sealed class Receiver : Component, ITrigerable
    {
        public List<string> Told = [];

        public void TriggerMe(Trigger trigger) => Told.Add("told");
    }
}
