/*
 * Lets bodies move freely under gravity, impulses, forces and contacts, and checks their motion
 * against simple mechanics or reasonable ranges. Cube and Box build the scene, and Host.RunFor or
 * Host.Frame lets time pass in physics steps of 0.02 seconds. Ranges are wide where bounces and
 * friction decide the result, and exact where a body has to stand still. The last test calls
 * Physics.Advance directly to measure a step by itself.
 */
namespace Segno.Engine.Tests;

public class LooseBodyTests : PhysicsTest
{
    [Fact]
    public void FallsByTheGravityThatIsSetAndNotWhileTimeStands()
    {
        var cube = Cube(new(0, 100, 0));
        Host.RunFor(1);
        // After one second, the speed is g and the way g / 2. The tolerance covers the error of
        // about one step, 9.81 × 0.02.
        Assert.Equal(-9.81f, cube.Velocity.Y, 0.2f);
        Assert.Equal(100 - 4.905f, cube.Transform.Position.Y, 0.2f);
        Clock.TimeScale = 0;
        Host.Step();
        // The height is read after one step with time already standing, and from then on it must
        // stay exactly the same.
        var height = cube.Transform.Position.Y;
        Host.RunFor(1);
        Assert.Equal(height, cube.Transform.Position.Y);
        Clock.TimeScale = 1;
        Physics.Gravity = new(0, 2, 0);
        cube.Velocity = default;
        Host.RunFor(1);
        Assert.Equal(2, cube.Velocity.Y, 0.1f);
    }

    [Fact]
    public void ForcesActForOneStepAndImpulsesAtOnce()
    {
        var cube = Cube(default);
        (cube.UsesGravity, cube.Mass) = (false, 2);
        cube.AddImpulse(new(4, 0, 0));
        // An impulse of 4 on a mass of 2 gives a speed of 2 without waiting for a step.
        Assert.Equal(new(2, 0, 0), cube.Velocity);
        cube.AddForce(new(0, 500, 0));
        cube.AddTorque(new(0, 0.1f, 0));
        Host.Frame(0.1);
        // The frame has room for five steps, but the force acts in one: 500 / 2 × 0.02 = 5. Over
        // all five it would be 25.
        Assert.Equal(5, cube.Velocity.Y, 1e-3f);
        // The moment of inertia of a cube with mass 2 and edges of 0.4 units is 2 × 0.16 / 6.
        Assert.Equal(0.1f * 0.02f / (2 * 0.16f / 6), cube.AngularVelocity.Y, 1e-3f);
    }

    [Fact]
    public void FrozenAxesStayWhereTheyAre()
    {
        Box("ground", new(0, -3, 0), new(40, 1, 40));
        // The cube is tilted and would tumble when it hits the ground, so an unchanged rotation
        // shows that the freeze also holds against contacts.
        var cube = Cube(default, angles: new(10, 20, 30));
        cube.FrozenPosition = Axes.X;
        cube.FrozenRotation = Axes.All;
        cube.Velocity = new(3, 0, 3);
        var rotation = cube.Transform.Rotation;
        Host.RunFor(2);
        Assert.Equal(0, cube.Transform.Position.X);
        Assert.True(cube.Transform.Position.Z > 1);
        Assert.Equal(rotation, cube.Transform.Rotation);
        cube.FrozenPosition = Axes.All;
        // A frozen body can still be placed by hand. Afterwards gravity must not move it.
        cube.Transform.Position = new(0, 5, 0);
        Host.RunFor(1);
        Assert.Equal(new(0, 5, 0), cube.Transform.Position);
    }

    [Fact]
    public void AHeapOfCubesBurstsBouncesAndComesToRestOnTheGround()
    {
        Box("ground", new(0, -0.5f, 0), new(100, 1, 100));
        // The fixed seed makes the heap the same in every run.
        var chance = new Random(5);
        // All cubes start at one place and overlap, so they have to push each other apart. ToArray
        // is needed because each pass over the bare query would make new cubes.
        var cubes = Enumerable.Range(0, 12)
            .Select(_ => Cube(new(0, 1, 0), 0.3f + 0.3f * chance.NextSingle(), new(chance.NextSingle() * 360, chance.NextSingle() * 360, 0))).ToArray();
        foreach (var cube in cubes) cube.AddImpulse(new(chance.NextSingle() * 6 - 3, chance.NextSingle() * 6, chance.NextSingle() * 6 - 3));
        Host.RunFor(0.5);
        Assert.Contains(cubes, cube => cube.Transform.Position.Length() > 1.5f);
        Host.RunFor(4);
        // ToArray takes the matrices now. Without it, the comparison would read the later ones on
        // both sides and could not fail.
        var places = cubes.Select(cube => cube.Transform.LocalToWorld).ToArray();
        Host.RunFor(1);
        Assert.Equal(places, cubes.Select(cube => cube.Transform.LocalToWorld));
        foreach (var cube in cubes)
        {
            // A resting cube is half an edge above the ground, less a little for sinking in. The
            // upper limit allows for cubes that lie on others.
            Assert.InRange(cube.Transform.Position.Y, cube.Transform.LocalScale.Y / 2 - 0.02f, 1.3f);
            Assert.InRange(cube.Transform.Position.Length(), 0, 12);
        }
    }

    [Fact]
    public void AFastCubeDoesNotFallThroughThinGroundAndWakesWhenItGoes()
    {
        var ground = Box("ground", default, new(20, 0.05f, 20));
        var cube = Cube(new(0, 3, 0));
        // At this speed, the cube moves 0.6 units in a step, twelve times the thickness of the
        // ground.
        cube.Velocity = new(0, -30, 0);
        cube.SceneObject.Add<Ear>();
        Host.RunFor(6);
        // The top of the ground is at 0.025, and half the cube adds 0.2.
        Assert.Equal(0.225f, cube.Transform.Position.Y, 0.01f);
        // Bounces may add further contacts, so just the beginning is compared. Take also clears
        // them for the next check.
        Assert.StartsWith("+ground", Ear(cube).Take());
        ground.SceneObject.IsActive = false;
        Host.RunFor(1);
        Assert.Equal("-ground", Ear(cube).Take());
        Assert.True(cube.Transform.Position.Y < -3);
    }

    [Fact]
    public void MovingThingsPushLooseOnesOutOfTheirWay()
    {
        Box("ground", new(0, -0.5f, 0), new(40, 1, 40));
        var cube = Cube(new(0, 0.2f, 0));
        // The cube comes to rest first, so the plough has to set a resting body in motion.
        Host.RunFor(1);
        var plough = Box("plough", new(-3, 0.5f, 0), new(1, 1, 4)).SceneObject.Add<Body>(body => body.IsKinematic = true);
        for (var i = 0; i < 240; i++)
        {
            plough.Move(new(0.02f, 0, 0));
            Host.Step();
        }

        // The plough ends at -3 + 240 × 0.02 = 1.8. Half its width and half the cube make 0.7, so
        // 0.6 allows a small overlap, and the limit of 4 rules out that the cube is flung away.
        Assert.InRange(cube.Transform.Position.X, plough.Transform.Position.X + 0.6f, 4);
    }

    [Fact]
    public void ABallRollsDownASlope()
    {
        var slope = Box("slope", default, new(6, 1, 40));
        slope.Transform.EulerAngles = new(20, 0, 0);
        var ball = Cube(new(0, 1.3f, 0));
        // The box has to go at once, or its edges would keep the ball from rolling.
        ball.SceneObject.Get<BoxCollider>()!.RemoveNow();
        ball.SceneObject.Add<SphereCollider>();
        Host.RunFor(2);
        // Pure rolling gives 5/7 × 9.81 × sin 20° × 2, about 4.8 along the slope or 4.5 in Z. The
        // spin below tells rolling from sliding.
        Assert.InRange(ball.Velocity.Z, 2, 7);
        Assert.True(ball.AngularVelocity.X > 5);
    }

    [Fact]
    public void AStepWithoutNewsAllocatesNothing()
    {
        Box("ground", new(0, -0.5f, 0), new(100, 1, 100));
        for (var i = 0; i < 5; i++) Cube(new(i, 0.3f, 0));
        var rider = Rider(new(0, 0.5f, 5));
        // These frames let the cubes settle and the engine's lists reach their size, so that the
        // measured steps bring no new contacts.
        for (var i = 0; i < 200; i++) Lead(rider, new(0, 0, 0.01f));
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            rider.Move(new(0, 0, 0.01f));
            // Advances the physics without the host, whose own allocations would otherwise be
            // counted.
            Physics.Advance();
        }

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
