/*
 * Places weather and loose scenery on a short course, or straight into the world, and drives it by
 * triggers, by the turns of the line or by the clock. Tests that need a camera rig call AddRig
 * before Show, so that the rig exists when the course appears. Placed then finds a component on
 * the loaded course, while objects that have moved to the rig are looked up there. Several tests
 * end with StopLevel and Reset, in this order, to check that the scenery is back in its first
 * state.
 */
using static Segno.Game.GameCharacter.DIRECTION;

namespace Segno.Game.Tests;

/// <summary>Tests weather that follows the camera, and objects that the line blows away.</summary>
public class WeatherTests : RunTest
{
    [Fact]
    public void LeavesBlowWithTheTurnsAndComeHomeWithEachReset()
    {
        var rig = AddRig();
        Show(new TestCourse(9, 2, 4, 5).Add(1, thing =>
        {
            var wind = new SceneObject("Wind", thing);
            thing.Add<ParticleSystem>(leaves => leaves.PlaysOnAwake = false);
            wind.Add<WindZone>(zone =>
            {
                zone.Carried = [thing.Get<ParticleSystem>()!];
                zone.Strength = 5;
                zone.Agility = 60;
            });
            thing.Add<Leafes>(leaves => (leaves.LeafesParticles, leaves.windZone) = (thing.Get<ParticleSystem>(), wind.Get<WindZone>()));
        }));
        // The leaves already hang on the rig after Show, so the search starts there and not on the
        // course. OriginParent remembers the place to which a reset returns them.
        var leaves = rig.Find<Leafes>()!;
        var home = leaves.OriginParent!;
        Play();
        // The leaves drift against the turn with the strength of the zone: -5 for a right turn, 5
        // for a left turn and 0 straight on. Two frames must be enough to reach the full value.
        foreach (var (turn, drift) in new[] { (RIGHT, -5), (LEFT, 5), (STRAIGHT, 0) })
        {
            Line.direction = turn;
            Host.Step(2);
            Assert.Equal(drift, leaves.LeafesParticles!.Velocity.X, 0.01f);
        }

        // PlaysOnAwake is off, so it is the run that has started the leaves.
        Assert.True(leaves.LeafesParticles!.IsPlaying);
        Level.StopLevel();
        Level.Reset();
        // The reset must undo the move to the rig, restore the depth and stop the particles.
        Assert.Same(home, leaves.SceneObject.Parent);
        Assert.Equal(TestCourse.Depth, leaves.Transform.Position.Z, 0.01f);
        Assert.False(leaves.LeafesParticles.IsPlaying);
    }

    [Fact]
    public void SnowStormsAndNeverStaysOnTheRigWithoutItsLevel()
    {
        var rig = AddRig();
        Show(new TestCourse(9, 2).Add(1, thing =>
        {
            thing.Add<ParticleSystem>(flakes => flakes.Velocity = new(0, -2, 0));
            thing.Add<Snow>(made =>
            {
                made.Particles = [thing.Get<ParticleSystem>()!];
                made.BlizzardVelocity = 8;
                made.StartStopBlizzardDuration = 1;
            });
        }));
        var snow = Placed<Snow>();
        snow.StartBlizzard();
        // This is slightly longer than StartStopBlizzardDuration, so the wind has its full speed.
        // It changes only X, and the flakes keep falling at -2.
        Host.RunFor(1.1);
        Assert.Equal(new Vector3(8, -2, 0), snow.Particles[0].Velocity);
        // With false the wind dies down over time. After half of the one second some speed is
        // left, and the range from 1 to 7 excludes both a start from 0 and a jump to 8. With true,
        // further below, the speed is 0 at once.
        snow.StopBlizzard(false);
        Host.RunFor(0.5);
        // A new blizzard grows from the remaining wind speed.
        snow.StartBlizzard();
        Assert.InRange(snow.SnowVelocity, 1, 7);
        snow.StopBlizzard(true);
        Assert.Equal((0, 4), (snow.SnowVelocity, snow.Particles[0].StartLifetime.Max));

        snow.FollowCamera();
        // A second call must leave the snow on the rig.
        snow.FollowCamera();
        Assert.Same(rig, snow.SceneObject.Parent);
        // The snow leaves the camera rig when its level is unloaded, not at a reset.
        snow.RestartObstacle();
        Assert.Same(rig, snow.SceneObject.Parent);
        Level.UnloadResources();
        Host.Step();
        // Inactive objects are searched too, so snow that is merely hidden on the rig would fail
        // the test.
        Assert.Empty(rig.FindAll<Snow>(includeInactive: true));
    }

    [Fact]
    public void SnowOfARideKeepsItsDistanceFromTheCamera()
    {
        var rig = AddRig();
        Show(new TestCourse(9, 2).Add(1, static thing =>
        {
            thing.Add<ChristmassSnow>(snow => snow.snowParticles = thing.Add<ParticleSystem>());
            thing.Add<TimeAnimator>(static start => start.TriggerTime = 1);
        }));
        var snow = Placed<ChristmassSnow>();
        var depth = snow.Transform.Position.Z;
        Placed<TimeAnimator>().OnTriggered += snow.Play;
        // The rig jumps to 50 before the snow starts to play. The snow must not jump with it: it
        // takes the rig's position at its own start as the reference, and follows only later
        // movement, such as the 5 units below.
        rig.Transform.Position = new(0, 0, 50);
        Play();
        // The animator fires at 1, so the snow has been playing for about half a second.
        Host.RunFor(1.5);
        Assert.Equal(depth, snow.Transform.Position.Z, 0.001f);
        rig.Transform.Position += 5 * Vector3.UnitZ;
        Host.Step();
        Assert.Equal(depth + 5, snow.Transform.Position.Z, 0.001f);
    }

    [Fact]
    public void ACloudPuffsAwayFromNearToFarAndIsBackAtTheNextRun()
    {
        Show(new TestCourse(9, 2).Add(1, thing =>
        {
            // The cubes stand at depths 0, 4 and 8, and the list of sizes has the same order.
            for (var i = 0; i < 3; i++) new SceneObject("Cube", thing).Transform.LocalPosition = new(0, 0, 4 * i);
            thing.Add<CloudPuffEffect>();
        }));
        var cloud = Placed<CloudPuffEffect>();
        float[] Sizes() => [.. cloud.SceneObject.Children.Select(static cube => cube.Transform.LocalScale.X)];
        cloud.TriggerMe(null!);
        // The second trigger must not disturb the effect that is already running.
        cloud.TriggerMe(null!);
        Host.RunFor(1.8);
        // The nearest cube has vanished and the farthest is untouched. The middle one may be at
        // any size at this moment, so it is left out.
        Assert.Equal([0, 1], Sizes().Where((_, i) => i != 1));
        Host.RunFor(2);
        Assert.Equal([0, 0, 0], Sizes());
        cloud.RestartObstacle();
        Assert.Equal([1, 1, 1], Sizes());
        // The reset has to restore the height as well as the size.
        Assert.All(cloud.SceneObject.Children, static cube => Assert.Equal(0, cube.Transform.LocalPosition.Y));
    }

    [Fact]
    public void AResetCallsOffABurstThatIsStillToCome()
    {
        var burst = World.Add(new SceneObject("Bough")).Add<ParticleSystem>(static leaves => leaves.PlaysOnAwake = false);
        burst.Stop(clear: true);
        var bough = burst.SceneObject.Add<Leaf>(made => (made.Cubes, made.Delay) = (burst, 0.5f));
        bough.TriggerMe(null!);
        // The reset falls within the delay of half a second, so the wait of one second would show
        // a burst that was not called off.
        bough.RestartObstacle();
        Host.RunFor(1);
        Assert.False(burst.IsPlaying);
        // The reset cancels the pending burst but doesn't disable the bough, so a new trigger
        // works.
        bough.TriggerMe(null!);
        Host.RunFor(1);
        Assert.True(burst.IsPlaying);
    }

    [Fact]
    public void TheLineDrawsAWakeWhileItIsInTheWater()
    {
        Show(new TestCourse(9, 6).Add(2, thing =>
        {
            thing.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(6, 2, 6), true));
            // The wake on the course stays inactive and serves as the pattern. The search below
            // finds active trails under the hero, and compares just the start of the name.
            var wake = new SceneObject("Wake", thing) { IsActive = false };
            wake.Add<TrailRenderer>(static trail => trail.Lifetime = 0.5f);
            thing.Add<Water>(water => water.TrailOrigin = wake);
        }));
        TrailRenderer? Wake() => Line.HeroObject.SceneObject.FindAll<TrailRenderer>().Find(static trail => trail.SceneObject.Name.StartsWith("Wake"));
        Play();
        Assert.True(Host.RunUntil(() => Wake() != null, 3));
        var wake = Wake()!;
        // Outside the water the trail no longer belongs to the hero, but it still exists, so the
        // part already drawn can fade.
        Assert.True(Host.RunUntil(() => Wake() == null, 3));
        Assert.True(wake != null);
        Host.RunFor(1);
        // The variable still holds the same reference. The comparison yields true because a
        // destroyed component counts as null, and one second is longer than the trail's lifetime
        // of 0.5.
        Assert.True(wake == null);
    }

    [Fact]
    public void LeavesOnTheCourseLieStillUntilTheLineIsNear()
    {
        const float place = 3;
        Show(new TestCourse(9, 6).Add(place, thing =>
        {
            thing.Add<ParticleSystem>(leaves =>
            {
                leaves.IsLooping = false;
                leaves.RateOverTime = 0;
                leaves.Bursts = [new(0, 8)];
                leaves.StartLifetime = new(3, 3);
            });
            thing.Add<GroudLeaves>();
        }));
        var leaves = Placed<ParticleSystem>();
        // Leaves that were really playing would be gone after their 3 seconds. Eight leaves after
        // 4 seconds show that the system is held still after its burst.
        Host.RunFor(4);
        Assert.Equal((8, false), (leaves.ParticleCount, leaves.IsPlaying));
        Play();
        Assert.True(Host.RunUntil(() => leaves.IsPlaying, 5));
        // The leaves start half a second before the line reaches them, here at 2.5.
        Assert.Equal(place - 0.5f, Level.CurrentTime, 0.05f);
        Host.RunFor(0.3);
        Level.StopLevel();
        Level.Reset();
        Host.RunFor(4);
        // After a reset all eight leaves lie there again, although the run had set them in motion.
        Assert.Equal((8, false), (leaves.ParticleCount, leaves.IsPlaying));
    }

    [Fact]
    public void ASwarmFliesAlongItsCurveFromTheStartToTheReset()
    {
        Show(new TestCourse(9, 2).Add(0, thing =>
        {
            // The curve leads from the origin to 20 along X, and its second point has the time 2.
            var path = thing.Add<BezierPath>(static way => way.points = [new(), new() { p1 = new(20, 0, 0), pointTime = 2 }]);
            for (var i = 0; i < 3; i++) new SceneObject("Leaf", thing).Add<FlyingLeaf>(leaf =>
            {
                leaf.speed = 8;
                leaf.MinDist = 2;
                leaf.stopDist = 1;
            });
            thing.Add<FlyingLeaves>(swarm => (swarm.path, swarm.target) = (path, new SceneObject("Target", thing).Transform));
        }));
        var swarm = Placed<FlyingLeaves>();
        // Taking the smallest X means that the slowest leaf must pass the check too.
        float Way() => swarm.SceneObject.FindAll<FlyingLeaf>().Min(static leaf => leaf.Transform.Position.X);
        Host.RunFor(1);
        Assert.Equal(0, Way());
        Play();
        Host.RunFor(1.5);
        // At a speed of 8 a leaf covers 12 units in 1.5 seconds, which is the middle of the range.
        Assert.InRange(Way(), 8, 16);
        Level.StopLevel();
        Level.Reset();
        var last = Way();
        Host.RunFor(0.5);
        // This checks that the swarm stands still after the reset, not where it stands.
        Assert.Equal(last, Way());
    }

    /// <summary>
    /// Searches the first loaded object of the level, so the course must be shown first. If nothing
    /// matches, the null comes back unchecked and fails where the test uses it.
    /// </summary>
    private T Placed<T>() where T : Component => Level.LoadedObjectsCollection[0].ObstacleContainersHolder!.Find<T>()!;

    /// <summary>
    /// Builds the whole rig before it enters the world, so the holder has its containers and its
    /// camera from the beginning.
    /// </summary>
    private static SceneObject AddRig()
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
        return World.Add(rig);
    }
}
