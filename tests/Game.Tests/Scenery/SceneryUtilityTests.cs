/*
 * Tests independent helpers, each on a few objects built on the spot. Most tests add the objects
 * to the world, let a frame pass so that the components can set themselves up, and then call the
 * component or move something. Expected numbers follow from the distances, times and limits given
 * in the same test.
 */
namespace Segno.Game.Tests;

/// <summary>Tests small helper components for level authors.</summary>
public class SceneryUtilityTests : GameTest
{
    [Fact]
    public void AWheelTurnsByItsWayAndOnlyInItsStates()
    {
        var wheel = World.Add(new SceneObject("Wheel"))
            .Add<RotateByDistance>(static made => (made.rotVec, made.validGameStates) = (new(0, 10, 0), [GameState.GAMEPLAY]));
        Move();
        Assert.Equal(0, wheel.Transform.EulerAngles.Y);
        Game.ChangeState(GameState.GAMEPLAY);
        // The distance that was covered in other states counts as well.
        Move();
        // Two moves of 2 units at 10 degrees per unit make 40, although the first one did not turn
        // the wheel when it happened.
        Assert.Equal(40, wheel.Transform.EulerAngles.Y, 0.01f);
        wheel.ResetRotation();
        Assert.Equal(0, wheel.Transform.EulerAngles.Y);

        void Move()
        {
            wheel.Transform.Position += new Vector3(2, 0, 0);
            Host.Step();
        }
    }

    /// <summary>
    /// The four numbers are x, y, z and w of a quaternion, so a y of 1 with a w of 0 is half a turn
    /// about Y. Text with three numbers or with a word leaves the earlier 90 degrees in place.
    /// </summary>
    [Theory]
    [InlineData("0,1,0,0", 180)]
    [InlineData("0,1,0", 90)]
    [InlineData("0,one,0,0", 90)]
    public void ATurnInOneTextNeedsFourNumbers(string text, float yaw)
    {
        var thing = World.Add(new SceneObject("Thing")).Add<SceneObjectExtended>();
        thing.Transform.EulerAngles = new(0, 90, 0);
        thing.SetRotation(text);
        Assert.Equal(yaw, thing.Transform.EulerAngles.Y, 0.01f);
    }

    /// <summary>
    /// Level 0 lowers the limit from 40 to 20 and the rate to 3. The lists have no entry for level
    /// 3, so the limit of 200 that was just set stays, and the rate is still that of level 1.
    /// </summary>
    [Theory]
    [InlineData(0, 20, 3)]
    [InlineData(1, 40, 7)]
    [InlineData(3, 200, 7)]
    public void ParticlesKeepToTheQuality(int level, int most, int rate)
    {
        QualityManager.Instance.SetQualityLevel(1);
        var system = World.Add(new SceneObject("Sparks")).Add<ParticleSystem>();
        system.SceneObject.Add<ParticleLimiter>(static limits => (limits.MaxParticlesPerLevel, limits.MaxEmmisionPerLevel) = ([20, 40], [3, 7]));
        Host.Step();
        system.MaxParticles = level > 1 ? 200 : 40;
        QualitySettingsButton.OnQualityLevelChanged.Raise(level);
        Assert.Equal((most, rate), (system.MaxParticles, system.RateOverTime));
    }

    [Fact]
    public void OnlyTheRightThingSetsOffItsEvents()
    {
        var gate = World.Add(new SceneObject("Gate"));
        gate.Add<BoxCollider>(static box => box.IsTrigger = true);
        var (all, one) = (0, 0);
        var stone = MakeBall("BACKGROUND");
        var guest = MakeBall("HARACTER");
        gate.Add<ContactEventTrigger>(made => made.CollisionMask = LayerMask.Of("HARACTER")).TriggerEntryEvent.Add(() => all++);
        // This trigger accepts each layer but a single object, and the one above accepts one layer
        // but no particular object. Both balls arrive together, so each count must be exactly 1.
        gate.Add<ContactEventTrigger>(made => (made.CollisionMask, made.ColisionTriggerObject) = (LayerMask.All, stone)).TriggerEntryEvent.Add(() => one++);
        // The balls must first be seen outside the gate, 20 units away, so that the move counts as
        // an entry.
        Host.Step(2);
        stone.Transform.Position = guest.Transform.Position = Vector3.Zero;
        Host.Step(4);
        Assert.Equal((1, 1), (all, one));

        static SceneObject MakeBall(string layer)
        {
            var ball = new SceneObject(layer) { Layer = Layers.Define(layer) };
            ball.Transform.Position = new(20, 0, 0);
            ball.Add<SphereCollider>();
            ball.Add<Body>(static body => body.IsKinematic = true);
            return World.Add(ball);
        }
    }

    [Fact]
    public void ALeafSpinsForItsTimeAndThenHangsAsBefore()
    {
        var thing = new SceneObject("Seed");
        thing.Transform.EulerAngles = new(0, 30, 0);
        var seed = World.Add(thing).Add<RandomRotation>(static made => (made.TriggerTime, made.duration) = (1, 1));
        Host.Step(2);
        seed.UpdateTime(1, false);
        Host.RunFor(0.5);
        Assert.NotEqual(30, thing.Transform.EulerAngles.Y, 1f);
        seed.ResetAnimation();
        Assert.Equal(30, thing.Transform.EulerAngles.Y, 0.01f);
        // Without this wait, a reset that restores the angle but lets the spin go on would pass.
        Host.RunFor(1);
        Assert.Equal(30, thing.Transform.EulerAngles.Y, 0.01f);
    }

    [Fact]
    public void CallsWaitForTheirFrames()
    {
        var helpers = World.Add(new SceneObject("Helpers")).Add<RuntimeHelpers>();
        var made = new List<int>();
        // A delay of 0 runs the call at once, within `DelayedCall`, and not in the next frame.
        RuntimeHelpers.INSTANCE!.DelayedCall(0, () => made.Add(0));
        helpers.DelayedCall(2, () => made.Add(2));
        Assert.Equal([0], made);
        Host.Step();
        Assert.Equal([0], made);
        Host.Step();
        Assert.Equal([0, 2], made);
    }

    [Fact]
    public void TheWindTurnsLeavesFromLeftToRight()
    {
        var tree = new SceneObject("Tree");
        tree.Transform.Position = new(10, 0, 0);
        var leaves = new[] { 2, -1 }.Select(x =>
        {
            var leaf = new SceneObject("Leaf", tree);
            leaf.Transform.LocalPosition = new(x, 0, 0);
            return leaf.Add<LocalRotAnimator>();
        }).ToArray();
        tree.Add<WindyTreeV2>(static wind => (wind.WindStartX, wind.LeafDelayPerX) = (9, 0.1f));
        World.Add(tree);
        Host.Step();
        // The leaves are at 10 + 2 = 12 and 10 - 1 = 9 in world X. With the wind starting at 9 and
        // 0.1 s per unit, they wait 0.3 s and 0 s.
        Assert.Equal([0.3f, 0], leaves.Select(static leaf => MathF.Round(leaf.delay, 4)));
    }

    [Fact]
    public void TheNextHammerThatRestsStrikes()
    {
        var hammers = Enumerable.Range(0, 3).Select(static _ => World.Add(new SceneObject("Hammer")).Add<Rotate>()).ToArray();
        var row = World.Add(new SceneObject("Row")).Add<PianoHammerAnim>(made => made.animObjects = hammers);
        // The fourth call finds no hammer at rest and must leave the three running ones alone.
        foreach (var expected in new[] { "x..", "xx.", "xxx", "xxx" })
        {
            row.Action();
            Assert.Equal(expected, Seen());
        }

        // By now the turns are over, so the first hammer can strike again.
        Host.RunFor(1.2);
        row.Action();
        Assert.Equal("x..", Seen());
        row.StopAnims();
        Assert.Equal("...", Seen());

        string Seen() => string.Concat(hammers.Select(static hammer => hammer.isAnim ? 'x' : '.'));
    }

    // `expected` has an "x" for each time at which the object is visible: at its moment, after a reset, and after a reset of the visible object.
    [Theory]
    [InlineData(false, false, "..x")]
    [InlineData(false, true, "x..")]
    [InlineData(true, false, ".xx")]
    [InlineData(true, true, "x..")]
    public void ThingsShowOrHideAtTheirMoment(bool isNormal, bool shows, string expected)
    {
        var model = World.Add(new SceneObject("Thing").Dress("Cube", new(Shaders.Diffuse))).Get<MeshRenderer>()!;
        var moment = model.SceneObject.Add<ObjRendEnabler>(made =>
        {
            made.TriggerTime = 1;
            made.normalEnabler = isNormal;
            made.rendererEnabled = shows;
        });
        Host.Step();
        moment.UpdateTime(1, false);
        var seen = Look();
        moment.ResetAnimation();
        seen += Look();
        model.IsEnabled = true;
        moment.ResetAnimation();
        Assert.Equal(expected, seen + Look());

        string Look() => model.IsEnabled ? "x" : ".";
    }

    [Fact]
    public void ABedOpensAsOneAndStonesAsAWave()
    {
        var (bed, stones) = (new SceneObject("Bed"), new SceneObject("Stones"));
        for (var i = 0; i < 3; i++)
        {
            bed.Part("Bud", default).Add<LocalScaleAnimator>(bud => bud.TriggerTime = i);
            stones.Part("Stone", new(0, 0, 2 * i)).Add<LocalPosAnimator>(stone => (stone.TriggerTime, stone.delay) = (5 + i, 0.1f));
        }

        World.Add(bed).Add<Flower>(static flower => flower.TriggerTime = 7);
        World.Add(stones).Add<FirstCubes>(static wave => wave.cubesGap = 0.25f);
        Host.Step();
        // The buds had the times 0, 1 and 2, and all take over the time of the flower.
        Assert.All(bed.FindAll<TimeAnimator>(), static bud => Assert.Equal(7, bud.TriggerTime));
        // The stones take the time of the first one, which keeps its own delay of 0.1. The others
        // wait 0.25 s per unit of distance from it: 0.5 s at 2 units and 1 s at 4.
        Assert.Equal([(5, 0.1f), (5, 0.5f), (5, 1)], stones.FindAll<LocalPosAnimator>().Select(static stone => (stone.TriggerTime, stone.delay)));
    }

    [Fact]
    public void AnAuthorLooksAroundWithTheRightButton()
    {
        var eye = World.Add(new SceneObject("Eye")).Add<LookCamera>().Transform;
        Host.MoveTo(new(100, 100));
        Host.Step();
        // Moving without the button must not turn the camera, but it must update the last mouse
        // position. Otherwise the next movement would count from 100 and turn too far.
        Look(200, 140, default);
        Host.HoldKey(Key.MouseRight);
        // 40 pixels across and 20 up turn by 10 and 5 degrees, a quarter of a degree per pixel.
        // Looking up lowers X, so -5 reads as 355.
        Look(240, 160, new(355, 10, 0));
        // 740 pixels would be 185 degrees more, but the angle stops at -89.5, just short of
        // straight up, which reads as 270.5.
        Look(240, 900, new(270.5f, 10, 0));
        Host.ReleaseKey(Key.MouseRight);
        Look(300, 100, new(270.5f, 10, 0));
        Host.PressKey(Key.U);
        Host.Step();
        Assert.Equal(3500, eye.LocalPosition.Y);

        void Look(float x, float y, Vector3 angles)
        {
            Host.MoveTo(new(x, y));
            Host.Step();
            Assert.InRange(Vector3.Distance(angles, eye.LocalEulerAngles), 0, 0.1f);
        }
    }
}
