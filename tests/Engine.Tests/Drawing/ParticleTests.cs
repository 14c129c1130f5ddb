/*
 * Checks when particle systems emit, how long their particles live and which limits hold. `Make`
 * configures a system and puts it into the world, and `Host` then runs frames for a given time.
 * The expected counts follow from bursts, rates and lifetimes measured on the scaled clock. Many
 * times are chosen a little beyond a lifetime or cycle, so that a single frame more or less does
 * not matter.
 */
namespace Segno.Engine.Tests;

public class ParticleTests : DrawingTest
{
    [Fact]
    public void BurstsAndRateKeepToTheScaledClock()
    {
        var system = Make(made =>
        {
            made.Duration = 1;
            made.RateOverTime = 20;
            made.Bursts = [new(0, 5), new(0.5f, 7)];
        });
        Host.RunFor(0.25);
        // The burst at 0 gives 5, and 20 per second for 0.25 s gives another 5.
        Assert.Equal(10, system.ParticleCount);
        Clock.TimeScale = 0;
        Host.RunFor(1);
        Assert.Equal(10, system.ParticleCount);
        Clock.TimeScale = 2;
        Host.RunFor(0.25);
        // 0.75 s have passed on the scaled clock: 12 particles from the two bursts and 15 from the rate.
        Assert.Equal(27, system.ParticleCount);
    }

    [Fact]
    public void OneCycleEndsByItselfAndALoopBeginsAnew()
    {
        var once = Make(made =>
        {
            made.IsLooping = false;
            made.Duration = 0.5f;
            made.RateOverTime = 0;
            made.Bursts = [new(0, 3)];
            made.StartLifetime = new(1, 1);
        });
        var loop = Make(made =>
        {
            made.Duration = 0.5f;
            made.RateOverTime = 0;
            made.Bursts = [new(0, 3)];
            made.StartLifetime = new(10, 10);
        });
        Host.RunFor(0.7);
        // At 0.7 s the cycle of 0.5 s is over, but the particles live for 1 s, so the system still
        // counts as playing.
        Assert.Equal((false, true, 3), (once.IsEmitting, once.IsPlaying, once.ParticleCount));
        // The second cycle began at 0.5 s and repeated the burst, while the first three particles
        // live on for 10 s.
        Assert.Equal(6, loop.ParticleCount);
        Host.RunFor(0.5);
        Assert.False(once.IsPlaying);
        once.Play();
        // `Play` begins a new cycle, but the burst at 0 needs a frame to come out.
        Host.Step();
        Assert.Equal(3, once.ParticleCount);
    }

    [Fact]
    public void StoppingLetsTheLivingFinishAndReachesTheSystemsBelow()
    {
        var system = Make(made => made.StartLifetime = new(0.5f, 0.5f));
        var below = new SceneObject("below", system.SceneObject).Add<ParticleSystem>(made => made.StartLifetime = new(0.5f, 0.5f));
        Host.RunFor(0.3);
        system.Stop();
        var count = below.ParticleCount;
        Assert.True(count > 0 && !below.IsEmitting && below.IsPlaying);
        // Particles older than 0.15 s at the stop have now passed their 0.5 s, and the younger
        // ones remain, so the count falls but does not reach 0.
        Host.RunFor(0.35);
        Assert.InRange(below.ParticleCount, 1, count - 1);
        Host.RunFor(0.3);
        Assert.False(below.IsPlaying || system.IsPlaying);
        system.Play();
        Host.RunFor(0.2);
        // With `clear`, the living particles vanish at once, also in the system below, and no
        // frame is needed.
        system.Stop(clear: true);
        Assert.Equal((0, 0), (system.ParticleCount, below.ParticleCount));
    }

    [Fact]
    public void WhatOneFrameStrewedLiesStillUntilItPlaysOn()
    {
        var system = Make(made =>
        {
            made.PlaysOnAwake = false;
            made.RateOverTime = 0;
            made.Bursts = [new(0, 5)];
            made.StartLifetime = new(0.5f, 0.5f);
        });
        system.Play();
        Host.Step();
        system.Pause();
        var place = system.Bounds;
        // Two seconds are four lifetimes, so the particles survive only because a pause stops
        // their age as well as their motion.
        Host.RunFor(2);
        Assert.Equal((5, false, place), (system.ParticleCount, system.IsPlaying, system.Bounds));
        system.Play();
        Host.RunFor(0.2);
        Assert.NotEqual(place, system.Bounds);
        // Together with the 0.2 s before, this exceeds the lifetime of 0.5 s. The paused time does
        // not count.
        Host.RunFor(0.4);
        Assert.Equal(0, system.ParticleCount);
    }

    [Fact]
    public void EmittingNowTakesWhatIsGivenAndKeepsToTheLimit()
    {
        var system = Make(made =>
        {
            made.PlaysOnAwake = false;
            made.MaxParticles = 4;
            made.StartSpeed = new(0, 0);
        });
        // `Emit` works on a system that is not playing, and its arguments replace the start
        // values: after 1 s at speed 1 the particle is at 11.
        system.Emit(1, position: new(10, 0, 0), velocity: new(1, 0, 0), lifetime: 2);
        Host.RunFor(1);
        Assert.Equal(11, system.Bounds.Center.X, 2);
        system.Emit(10);
        // One particle is still alive, so only 3 of the 10 fit below the limit of 4.
        Assert.Equal(4, system.ParticleCount);
        Host.RunFor(1.1);
        // The first particle is 2.1 s old and past its given 2 s. The others had the default
        // lifetime, which must also be over after 1.1 s.
        Assert.Equal(0, system.ParticleCount);
    }

    /// <summary>Level files can contain any number of particle systems, so the engine limits their total.</summary>
    [Fact]
    public void AllSystemsTogetherKeepToALimitAndGoOnBelowIt()
    {
        // A rate of 1e9 asks for millions of particles in a single frame, so the common limit
        // decides the count, not the rate.
        var systems = Enumerable.Range(0, 8).Select(_ => Make(static made =>
        {
            (made.MaxParticles, made.RateOverTime, made.StartLifetime) = (ParticleSystem.MostParticles, 1e9f, new(0.1f, 0.1f));
        })).ToArray();
        Host.Step(2);
        Assert.Equal(100_000, systems.Sum(static system => system.ParticleCount));
        foreach (var system in systems) system.Stop();
        Host.RunFor(0.2);
        // The particles lived for 0.1 s and are gone by now. The emission succeeds only if their
        // places were given back to the common total.
        systems[0].Emit(10);
        Assert.Equal(10, systems[0].ParticleCount);
    }

    [Fact]
    public void HiddenParticlesLiveOnWhileThoseOfAnInactiveObjectEnd()
    {
        var system = Make(made =>
        {
            made.IsLooping = false;
            made.Duration = 0.1f;
            made.RateOverTime = 0;
            made.Bursts = [new(0, 3)];
            made.StartLifetime = new(1, 1);
        });
        Host.RunFor(0.5);
        system.IsEnabled = false;
        Host.RunFor(0.2);
        Assert.Equal(3, system.ParticleCount);
        system.IsEnabled = true;
        // The particles are now 1.1 s old. Had the 0.2 s while disabled not counted, they would be
        // 0.9 s old and still alive.
        Host.RunFor(0.4);
        Assert.Equal(0, system.ParticleCount);
        system.SceneObject.IsActive = false;
        // Switching the object, unlike the component, starts the system anew, so the burst comes
        // out again.
        system.SceneObject.IsActive = true;
        Host.Step();
        Assert.Equal(3, system.ParticleCount);
    }

    [Fact]
    public void ParticlesAreStrewnAlongTheWay()
    {
        var system = Make(made =>
        {
            made.RateOverTime = 0;
            made.RateOverDistance = 2;
            made.StartSpeed = new(0, 0);
            made.Shape = EmitterShape.Point;
        });
        // Lets the system take note of its first place, from which the distance is then measured.
        Host.Step();
        system.Transform.Position = new(10, 0, 0);
        Host.Step();
        // 10 units at 2 particles per unit. The wide bounds below show that they lie along the way
        // and not together at its end.
        Assert.Equal(20, system.ParticleCount);
        Assert.True(system.Bounds.Size.X > 9);
    }

    /// <summary>
    /// Passes the settings along before the object joins the world, so that `PlaysOnAwake` and the
    /// bursts are in place when the system starts.
    /// </summary>
    private static ParticleSystem Make(Action<ParticleSystem> fill)
    {
        var system = new SceneObject("system").Add(fill);
        World.Add(system.SceneObject);
        return system;
    }
}
