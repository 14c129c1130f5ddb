/*
 * Ties a weightless cube to a holder by a spring, moves the holder 3 units away and expects the
 * cube to follow and settle on it, even with a very stiff spring that has no damping.
 */
namespace Segno.Engine.Tests;

public class SpringJointTests : PhysicsTest
{
    [Theory]
    [InlineData(20, 1, 2)]
    [InlineData(100000, 0, 2)]
    public void ABodySwingsAfterItsAnchorAndComesToRestThere(float strength, float damping, float seconds)
    {
        var holder = World.Add(new SceneObject("holder"));
        var body = Cube(default);
        body.UsesGravity = false;
        body.SceneObject.Add<SpringJoint>(joint =>
        {
            joint.ConnectedTo = holder.Transform;
            joint.Strength = strength;
            joint.Damping = damping;
        });
        holder.Transform.Position = new(3, 0, 0);
        Host.RunFor(0.1);
        // Up to 0.5 of overshoot is allowed.
        Assert.InRange(body.Transform.Position.X, 0.01f, 3.5f);
        Host.RunFor(seconds * 10);
        Assert.Equal(0, Vector3.Distance(body.Transform.Position, holder.Transform.Position), 0.02f);
    }
}
