/*
 * Checks when groups of particle systems emit, run out or vanish, as the game state, a delayed
 * call or movement decides. Add builds an object with a system and the controller under test and
 * puts it into the world only when the controller's fields are set.
 */
namespace Segno.Game.Tests;

/// <summary>Tests groups of particle systems that play together.</summary>
public class ParticlesControllerTests : GameTest
{
    /// <summary>
    /// MENU is in both lists and keeps emitting. SETTINGS is in neither, so emission stops but the
    /// living particles play on. LEVEL_PICK is only in the list for hiding at once, so nothing is
    /// left.
    /// </summary>
    [Theory]
    [InlineData(GameState.MENU, true, true)]
    [InlineData(GameState.SETTINGS, false, true)]
    [InlineData(GameState.LEVEL_PICK, false, false)]
    public void StatesDecideWhoPlaysAndWhatIsLeft(GameState state, bool isEmitting, bool isPlaying)
    {
        var system = Add<ParticlesStateController>(made =>
            (made.showOnStates, made.hideImmediately) = ([GameState.MENU], [GameState.MENU, GameState.LEVEL_PICK])).system;
        Assert.False(system.IsEmitting);
        Game.ChangeState(GameState.MENU);
        // Lets some particles come to life, so there is something left to fade or vanish.
        Host.RunFor(0.5f);
        Game.ChangeState(state);
        Assert.Equal((isEmitting, isPlaying), (system.IsEmitting, system.IsPlaying));
    }

    [Fact]
    public void StoppingCancelsWhatIsStillToCome()
    {
        var (controller, system) = Add<ParticlesController>(_ => { });
        controller.StopParticles(true);
        controller.PlayParticles(1f);
        Host.RunFor(0.5f);
        // Half of the delay is over. The next second passes the moment at which the particles
        // would have started.
        controller.StopParticles(false);
        Host.RunFor(1);
        Assert.False(system.IsPlaying);
        // A negative delay starts the system within the call, without a frame.
        controller.PlayParticles(-1f);
        Assert.True(system.IsEmitting);
    }

    [Fact]
    public void AFastThingStrewsItsParticlesInBursts()
    {
        var (_, system) = Add<ParticlesRateOverDistanceHelper>(_ => { });
        (system.RateOverTime, system.RateOverDistance) = (0, 2);
        // The query is lazy, so the object moves and the frames run only while the comparison
        // below reads the counts.
        var counts = Enumerable.Range(0, 3).Select(_ =>
        {
            system.Transform.Position += new Vector3(0.1f, 0, 0);
            Host.Step();
            return system.ParticleCount;
        });
        // Three moves of 0.1 at 2 particles per unit make only 0.6 of a particle, yet the third
        // frame brings out a whole one.
        Assert.Equal([0, 0, 1], counts);
    }

    /// <summary>
    /// The system is added before the controller, and both are on the object before it enters the
    /// world.
    /// </summary>
    private static (T controller, ParticleSystem system) Add<T>(Action<T> fill) where T : Component, new()
    {
        var thing = new SceneObject("thing");
        var system = thing.Add<ParticleSystem>();
        var controller = thing.Add(fill);
        World.Add(thing);
        return (controller, system);
    }
}
