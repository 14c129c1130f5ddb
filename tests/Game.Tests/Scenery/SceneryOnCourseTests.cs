/*
 * Places jumps and a camera trigger on a course and watches the line run through them. The jump
 * tests rely on the scripted player for the turns, so the line must land in time for the next one.
 */
namespace Segno.Game.Tests;

/// <summary>Tests scenery that affects the running line.</summary>
public class SceneryOnCourseTests : RunTest
{
    private const float JumpTime = 2.3f;

    [Fact]
    public void ALineJumpsInTimeAndOnlyOnce()
    {
        // The wall at 2.5 s can be passed only in the air. The crown at 4.5 s sets a checkpoint
        // behind the jump, for the second half of the test.
        Show(new TestCourse(8, 1, 2, 3.2f, 4, 5.5f, 7).AddWall(JumpTime + 0.2f).AddCrown(4.5f)
            .Add(JumpTime, thing => thing.Add<PlayerJumpAnimator>(jump => jump.Direction = GameCharacter.DIRECTION.RIGHT)));
        Play();
        var top = 0f;
        // The height is updated first in the condition, so it is recorded on each check until the
        // line has passed 5 s.
        Assert.True(Host.RunUntil(() => (top = Math.Max(top, Line.GetPosition.Y)) > 0 && Line.GetPosition.Z > 5 * TestCourse.Depth, 10));
        Assert.Equal(6.75f, top, 0.1f);
        Assert.Equal(0.5f, Line.GetPosition.Y, 0.01f);

        Line.HeroObject.Kill(null);
        Host.RunFor(1);
        Level.SavePoints!.StartFromLastCheckpoint(0);
        Host.RunFor(1);
        Play();
        // From the checkpoint on, no jump is left. The wait also ends at a jump, so that a wrong
        // one is caught while it lasts.
        Assert.True(Host.RunUntil(() => Level.IsRunCompleted || Line.IsJumping, 10));
        Assert.False(Line.IsJumping);
    }

    [Fact]
    public void ALineThatJumpsPastItsWayFalls()
    {
        // The turn at 3.2 s comes while the line is in the air, where it cannot turn.
        Show(new TestCourse(8, 1, 2, 3.2f, 4, 5.5f, 7).Add(3, thing => thing.Add<PlayerJumpAnimator>(jump => jump.Direction = GameCharacter.DIRECTION.RIGHT)));
        Play();
        Assert.True(Host.RunUntil(() => Line.IsJumping, 10));
        Assert.True(Host.RunUntil(() => !Level.IsPlaying, 5));
    }

    [Fact]
    public void TheCameraTurnsWhereTheLineRunsThrough()
    {
        var rig = new SceneObject("Rig");
        var (scale, container) = (new SceneObject("Scale", rig), new SceneObject("Container", rig));
        var camera = new SceneObject("Camera", container).Add<Camera>();
        rig.Add<CameraHolder>(holder =>
        {
            holder.ScaleContainer = scale;
            holder.CameraContainer = container;
            holder.mainCam = camera;
        });
        World.Add(rig);
        Show(new TestCourse(5, 1, 2, 4).Add(1.5f, thing =>
        {
            thing.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(2), true));
            thing.Add<CameraTriggerRotation>(turn =>
            {
                turn.isUseRoatationPos = true;
                turn.roatationPos = new(0, 30, 0);
                turn.duration = 0.5f;
                turn.DisconnectFromHero = true;
            });
        }));
        Play();
        Assert.True(CameraFollower.FollowHero);
        // The line enters the box shortly before 1.5 s and the rotation takes 0.5 s, so it is
        // complete by 2.2 s.
        Host.RunFor(2.2f);
        Assert.Equal(30, container.Transform.LocalEulerAngles.Y, 0.01f);
        Assert.False(CameraFollower.FollowHero);
    }
}
