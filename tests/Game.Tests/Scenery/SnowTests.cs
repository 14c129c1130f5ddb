/*
 * Follows snow and lights through a run and checks when they start, what they are attached to and
 * where they end up. In the zone test AddSnow makes the snow and AddZone the stretches of the
 * course that ask for it; playCount holds how many requests are open, and snow falls while it is
 * above zero. The other tests call the stages, the star's steps or the splash screen's event
 * directly, or let the line run into a trigger box.
 */
namespace Segno.Game.Tests;

/// <summary>Tests snow that follows the line or the camera, and the lights in it.</summary>
public class SnowTests : RunTest
{
    [Fact]
    public void ItSnowsWhileTheLineIsInOneOfItsZones()
    {
        Show(new TestCourse(9, 2, 3, 4, 5));
        var snow = AddSnow();
        AddZone(0, 12);
        // The zones overlap between depths 9 and 12, so at 10 the line is in both and at 14 only
        // in the second. Leaving the first must not stop the snow.
        AddZone(9, 25);
        Host.Step(3);
        Assert.Equal((0, false), (snow.playCount, IsSnowing()));
        Play();
        Assert.True(IsSnowing());
        Pass(10);
        Assert.Equal(2, snow.playCount);
        Pass(14);
        Assert.Equal((1, Line.HeroObject.SceneObject), (snow.playCount, snow.SceneObject.Parent));
        Pass(27);
        Assert.Equal((0, false), (snow.playCount, IsSnowing()));
        // Out of the zones, the snow is let go from the line and hangs on no parent.
        Assert.True(snow.SceneObject.Parent == null);

        snow.StartParticles(Line.HeroObject);
        snow.StartParticles(Line.HeroObject);
        Line.HeroObject.Kill(null);
        // Two starts are open here, and the line's death must clear both at once rather than count
        // down by one.
        Assert.Equal((0, false), (snow.playCount, IsSnowing()));
        snow.StartParticles(Line.HeroObject);
        Level.UnloadResources();
        // The snow hangs on the line when the level is unloaded and must go back to the parent it
        // had at the beginning.
        Assert.Equal("Home", snow.SceneObject.Parent!.Name);

        bool IsSnowing() => snow.SceneObject.Find<ParticleSystem>()!.IsEmitting;
        void Pass(float depth) => Assert.True(Host.RunUntil(() => Line.GetPosition.Z > depth, 9));
    }

    [Fact]
    public void AStagedSnowfallGoesOnFromTheColourThatItHasReached()
    {
        var flakes = new SceneObject("Flakes", World.Add(new SceneObject("Place"))).Add<ParticleSystem>(static made => made.PlaysOnAwake = false);
        var snow = flakes.SceneObject.Add<SnowFlakes>();
        Host.Step(2);
        snow.Start1Stage();
        Assert.Equal((0.1f, 10), (flakes.StartColor.A, flakes.MaxParticles));
        snow.Start2Stage();
        Host.RunFor(10.1f);
        Assert.Equal(0.8f, flakes.StartColor.A, 0.001f);
        snow.Start3Stage();
        Host.RunFor(4);
        var left = flakes.StartColor.A;
        // Four seconds into the third stage the fade is still under way, which gives a value in
        // between for the next step.
        Assert.InRange(left, 0.2f, 0.7f);
        snow.Start2Stage();
        // Starting the second stage again must go on from this value and not jump to the 0.1 of
        // the first stage.
        Assert.Equal(left, flakes.StartColor.A, 0.01f);
        snow.StopAndClear();
        Assert.Equal((false, 0), (flakes.IsPlaying, flakes.MaxParticles));
    }

    [Fact]
    public void ATreeLightsUpOncePerRun()
    {
        Show(new TestCourse(9, 2, 3, 4, 5).Add(1, static thing =>
        {
            ParticleSystem AddLight() => thing.Part("Light", default).Add<ParticleSystem>(static made => made.PlaysOnAwake = false);
            thing.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(9, 4, 1), true));
            thing.Add<TreeLights>(tree => (tree.ground, tree.treeLights) = (AddLight(), AddLight()));
        }));
        var tree = World.Find<TreeLights>()!;
        for (var run = 0; run < 2; run++)
        {
            Assert.False(tree.treeLights.IsPlaying);
            Play();
            Assert.True(Host.RunUntil(() => tree.treeLights.IsPlaying, 3));
            // The tree switches itself off once lit, so a second touch in the same run does
            // nothing; the next pass of the loop shows that a new run arms it again.
            Assert.False(tree.Enabled);
            Level.StopLevel();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
        }
    }

    [Fact]
    public void AStarFollowsTheLineAndFliesToItsPlace()
    {
        Show(new TestCourse(9, 2, 3, 4, 5));
        var (home, top) = (World.Add(new SceneObject("Home")), World.Add(new SceneObject("Top")));
        top.Transform.Position = new(0, 30, 50);
        var star = new SceneObject("Star", home).Add<ChristamsStar>(made =>
        {
            made.FinishTransform = top.Transform;
            made.Speed = 6;
            made.HeroHeadOffset = new(0, 5, 8);
        });
        Play();
        star.InitPlay();
        star.Play();
        Host.RunFor(3);
        // The star trails behind its offset from the line, hence the wide tolerance of 3 units.
        Assert.Equal(0, (star.Transform.Position - Line.GetPosition - new Vector3(0, 5, 8)).Length(), 3f);
        star.Finish();
        Host.RunFor(2.1f);
        Assert.Equal((top, top.Transform.Position), (star.SceneObject.Parent, star.Transform.Position));
        star.Finish();
        star.Play();
        // Play straight after Finish hands the star back to its first parent without moving it; no
        // frame has passed since.
        Assert.Equal((home, top.Transform.Position), (star.SceneObject.Parent, star.Transform.Position));
        star.Reset();
        Host.RunFor(0.5f);
        Assert.Equal(Vector3.Zero, star.Transform.Position);
    }

    [Fact]
    public void SnowWaitsForTheFirstScreenToGo()
    {
        var splash = World.Add(new SceneObject("Splash")).Add<HeadphonesSplashPanel>(static made =>
        {
            made.linePreviewCamera = new SceneObject("Lens").Add<Camera>();
            made.linePreviewTexture = SceneObject.Rect("Picture").Add<TextureImage>();
            made.canvasContent = MakeCanvas();
        });
        var flakes = World.Add(new SceneObject("Snow")).Add<ParticleSystem>();
        flakes.SceneObject.Add<ChristmasSnowParticles>(static made => made.showOnStates = [GameState.MENU]);
        Game.ChangeState(GameState.MENU);
        // Being in a listed state is not enough while the splash panel is still up; the snow
        // starts when the panel reports that it is hidden.
        Assert.False(flakes.IsPlaying);
        splash.OnHide.Raise();
        Assert.True(flakes.IsEmitting);
    }

    private static SnowParticlesHelper AddSnow()
    {
        var snow = new SceneObject("Snow", World.Add(new SceneObject("Home")));
        new SceneObject("Flakes", snow).Add<ParticleSystem>();
        return snow.Add<SnowParticlesHelper>();
    }

    private static void AddZone(float from, float to)
    {
        var zone = new SceneObject("Zone");
        zone.Transform.Position = new(0, 0, (from + to) / 2);
        // The box is centred on the zone: from 9 to 25 it stands at 17 and is 16 long. A width of
        // 90 catches the line whichever way it turns.
        zone.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(90, 9, to - from), true));
        zone.Add<SnowParticlesController>();
        World.Add(zone);
    }
}
