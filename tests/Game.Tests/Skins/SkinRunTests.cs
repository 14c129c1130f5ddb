/*
 * Runs real courses with different skins and checks what they leave behind, what they keep after a
 * rescue and how they react to a crash. Wear selects a skin and waits for it. The level is then
 * shown and played until the line hits the wall or the test stops it. CountObjects and FindTraces
 * look at the whole world, hidden objects included, so that leftovers anywhere are noticed.
 */
using Skin = Segno.Game.LineCustomizationNames;

namespace Segno.Game.Tests;

public class SkinRunTests : RunTest
{
    private static LineCustomizationController Skins => LineCustomizationController.Instance!;

    [Fact]
    public void EachSkinRunsDiesAndGoesOnFromACrownAndLeavesNothingBehind()
    {
        // The crown at 3.3 comes before the wall at 5, so the crash leads to the rescue and the
        // run can go on from the crown.
        Show(new TestCourse(9, 1.5f, 2.5f, 4, 5.5f).AddDiamond(2).AddCrown(3.3f).AddWall(5));
        Host.Step(3);
        // Taken before another skin is worn, as the measure for every skin in the loop.
        var plain = CountObjects();
        foreach (var skin in Skins.Settings.Skip(1))
        {
            Wear(skin.Type);
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Play();
            Await(GameState.RESCUE, 30);
            Level.SavePoints!.StartFromLastCheckpoint(0);
            Await(GameState.LEVEL_PICK, 5);
            Host.Step();
            // The skin's type is on both sides only so that a failure names the skin. The same
            // trick is used for the object count.
            Assert.Equal((skin.Type, ""), (skin.Type, string.Join(", ", FindTraces())));

            Play();
            // This run is broken off early, since a skin must clean up after that too and not just
            // after a crash.
            Host.RunFor(0.8);
            Level.StopLevel();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            // The worn skin has objects of its own, so the count is comparable only with the plain
            // line back on.
            Wear(Skin.Line);
            Assert.Equal((skin.Type, plain), (skin.Type, CountObjects()));
        }
    }

    [Fact]
    public void ASnakeGrowsWithEachDiamondUntilTheNextNormalStart()
    {
        Show(new TestCourse(9, 1.5f, 2.5f, 4, 5.5f).AddDiamond(1).AddDiamond(2).AddCrown(3.3f).AddWall(5));
        Wear(Skin.Slither);
        Play();
        Host.RunFor(0.5);
        // Counted before the first diamond at 1. Both diamonds are collected by 2.2, hence two
        // more parts.
        var start = CountParts();
        Await(() => Level.CurrentTime > 2.2f, "The second diamond");
        // A ride stops the line and starts it again.
        Line.StopHaracter(true);
        Line.GoOn(Level.CurrentTime);
        Host.Step(2);
        Assert.Equal(start + 2, CountParts());

        Await(GameState.RESCUE, 30);
        Level.SavePoints!.StartFromLastCheckpoint(0);
        Await(GameState.LEVEL_PICK, 5);
        Play();
        Host.RunFor(0.5);
        // Going on from the crown keeps the grown body. Only showing the level anew, below, brings
        // it back to its first length.
        Assert.Equal(start + 2, CountParts());

        Level.StopLevel();
        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        Play();
        Host.RunFor(0.5);
        Assert.Equal(start, CountParts());

        // Counts visible parts only, since parts in reserve exist with their renderer switched
        // off.
        static int CountParts() => World.FindAll<SlitherBodyMovement>().Count(static part => part.SceneObject.Get<MeshRenderer>()!.IsEnabled);
    }

    [Fact]
    public void ARiderTipsOverInACrashAndAWitchIsHeard()
    {
        Show(new TestCourse(9, 1.5f).AddWall(1.2f));
        Wear(Skin.Frankenstein);
        Crash();
        var rider = World.Find<FrankensteinHeroController>()!;
        // DeltaAngle gives a signed angle, so a tilt read as 320 counts as -40. The rider has to
        // tip beyond 35 degrees within 0.4 seconds of the crash.
        Assert.True(Host.RunUntil(() => Maths.DeltaAngle(0, rider.Seegway.LocalEulerAngles.X) < -35, 0.4));

        Await(GameState.GAME_OVER, 5);
        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        Wear(Skin.Witch);
        Crash();
        Assert.True(World.Find<WitchController>()!.KillSource!.IsPlaying);

        void Crash()
        {
            Play();
            Assert.True(Host.RunUntil(() => Line.HeroObject.KilledBy != null, 5));
        }
    }

    // Selects a skin and waits a few frames until it is visible.
    private void Wear(Skin type)
    {
        Skins.SetType(type);
        Host.Step(3);
        Assert.Equal(type, Skins.CurrentSettings!.Type);
    }

    private static int CountObjects() => World.FindAll<Transform>(includeInactive: true).Count;

    /// <summary>
    /// Lists the paths of particle systems with live particles and of trails whose bounds measure
    /// more than 2 across, so a failure tells where the remains are.
    /// </summary>
    private static IEnumerable<string> FindTraces() =>
        World.FindAll<ParticleSystem>(includeInactive: true).Where(static things => things.ParticleCount > 0).Select(static things => things.SceneObject.Path)
            .Concat(World.FindAll<TrailRenderer>(includeInactive: true)
                .Where(static trail => trail.Bounds.Size.Length() > 2)
                .Select(static trail => trail.SceneObject.Path));
}
