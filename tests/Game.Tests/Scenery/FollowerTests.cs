/*
 * Plays a level with a course, or moves a scene by hand, and compares the follower's position with
 * one worked out from the leader's. Both tests also check the end of following: after a stop and a
 * reset the first follower is back at its start, and after a switch-off the second ignores its
 * leader.
 */
namespace Segno.Game.Tests;

/// <summary>Tests objects that follow the head of the line, or another object that they find by its name.</summary>
public class FollowerTests : RunTest
{
    [Fact]
    public void AFollowerKeepsItsDistanceOnTheAxesThatItFollows()
    {
        Show(new TestCourse(9, 2).Add(0, thing => thing.Add<fallowObj_New>(kite =>
        {
            kite.y = false;
            kite.SmoothX = true;
            kite.SmoothSpeed = 2;
            kite.offset = new(0, 0, 6);
        })));
        var kite = Level.LoadedObjectsCollection[0].ObstacleContainersHolder!.Find<fallowObj_New>()!.Transform;
        var start = kite.Position;
        Play();
        Host.RunFor(1.5);
        var head = Line.GetPosition;
        // `y` is off, so the height stays as it was, while z is the head's plus the offset of 6.
        Assert.Equal((start.Y, head.Z + 6), (kite.Position.Y, kite.Position.Z));
        // With `SmoothX`, the x position lags behind the line.
        Assert.InRange(kite.Position.X, head.X * 0.4f, head.X * 0.9f);
        Level.StopLevel();
        kite.SceneObject.Get<fallowObj_New>()!.ResetTransform();
        Host.Step(2);
        Assert.Equal(start, kite.Position);
    }

    [Fact]
    public void AThingKnownByNameIsFollowedAtTheDistanceThatWasMeasured()
    {
        var sledge = World.Add(new SceneObject("Sledge")).Transform;
        var follower = new SceneObject("Follower");
        follower.Transform.Position = new(1, 2, 3);
        World.Add(follower);
        var dog = follower.Add<FallowObjWithOffset>(static made => made.Obj = "Sledge");
        // The sledge is still at the origin, so the distance measured is (1, 2, 3). With the
        // sledge at x = 10, that gives 11.
        dog.CalculateOffset();
        sledge.Position = new(10, 0, 0);
        dog.ToggleFallow(true);
        Host.RunFor(0.3);
        Assert.Equal(new Vector3(11, 2, 3), follower.Transform.Position);
        sledge.Position = new(20, 0, 0);
        dog.ToggleFallow(false);
        Host.Step(2);
        Assert.Equal(11, follower.Transform.Position.X);
    }
}
