/*
 * Casts rays at boxes, a stretched ball and a long row of colliders, and compares the name and
 * distance of the hit through Expect.
 */
namespace Segno.Engine.Tests;

public class RayTests : PhysicsTest
{
    [Fact]
    public void FindsTheNearestThatIsOnSolidAndOnTheLayers()
    {
        var glass = Layers.Define("glass");
        var near = Box("near", new(0, 0, 5), Vector3.One);
        Box("far", new(0, 0, 10), Vector3.One, yaw: 45);
        Box("zone", new(0, 0, 2), Vector3.One, isTrigger: true);
        Box("around", default, new(50, 50, 1));
        near.SceneObject.Layer = glass;
        // The distance counts units, not multiples of the direction's length 3: the box at 5
        // begins at 4.5. The box "around" is not met, because the ray starts inside it.
        Expect("near", 4.5f, Physics.Cast(default, Vector3.UnitZ * 3));
        Expect("zone", 1.5f, Physics.Cast(default, Vector3.UnitZ, hitTriggers: true));
        // The yaw of 45° turns an edge towards the ray, so the hit is half a diagonal before the
        // centre, at about 9.29.
        Expect("far", 10 - MathF.Sqrt(0.5f), Physics.Cast(default, Vector3.UnitZ, layers: LayerMask.All.Without(LayerMask.Of("glass"))));
        Assert.Null(Physics.Cast(default, Vector3.UnitZ, 4.4f));
        Assert.Null(Physics.Cast(default, -Vector3.UnitZ));
        near.SceneObject.IsActive = false;
        Expect("far", 10 - MathF.Sqrt(0.5f), Physics.Cast(default, Vector3.UnitZ));
        near.SceneObject.IsActive = true;
        // No frame runs before the next cast, so the cast has to see the new position at once.
        near.Transform.Position = new(0, 0, 3);
        Expect("near", 2.5f, Physics.Cast(default, Vector3.UnitZ));
        Assert.Equal(-Vector3.UnitZ, Physics.Cast(default, Vector3.UnitZ)!.Value.Normal);
    }

    [Fact]
    public void MeetsBalls()
    {
        var ball = new SceneObject("ball");
        ball.Transform.Position = new(0, 0, 20);
        ball.Transform.LocalScale = new(4, 1, 1);
        ball.Add<SphereCollider>();
        World.Add(ball);
        // A ball stays round and takes the largest scale factor: radius 0.5 times 4 is 2, hence 20
        // - 2.
        Expect("ball", 18, Physics.Cast(default, Vector3.UnitZ));
        Assert.Null(Physics.Cast(new(2.1f, 0, 0), Vector3.UnitZ));
    }

    [Fact]
    public void ThousandsOfCollidersInARowAreAllFound()
    {
        for (var i = 0; i < 3000; i++) Box(i.ToString(), new(0, -1, i * 2), Vector3.One);
        for (var i = 0; i < 3000; i += 371) Expect(i.ToString(), 0.5f, Physics.Cast(new(0, 0, i * 2), -Vector3.UnitY));
    }

    private static void Expect(string name, float distance, RayHit? hit)
    {
        // A miss gives null here and fails as a wrong name, before the next line would throw.
        Assert.Equal(name, hit?.Collider.SceneObject.Name);
        Assert.Equal(distance, hit!.Value.Distance, 1e-3f);
    }
}
