/*
 * Checks two separate sound systems. GuiSoundManager plays interface sounds through a pool of
 * sources that grows when all are busy, and its tests look at the volume and state of those
 * sources directly. SoundCenter plays the sounds of a course by name, each from a pool of fixed
 * size, and mutes them by moving them away from their place.
 */
using static Segno.Game.GuiSoundType;

namespace Segno.Game.Tests;

/// <summary>Tests the pool of interface sounds, and the sounds of a course.</summary>
public class SoundTests : GameTest
{
    /// <summary>
    /// The pool is not in the world yet, so a test can set the number of sources before it adds the
    /// pool.
    /// </summary>
    private readonly GuiSoundManager pool = new SceneObject("Sounds").Add<GuiSoundManager>();

    private List<SoundSource> Sources => pool.SceneObject.FindAll<SoundSource>();

    [Fact]
    public void ThePoolGrowsWhenAllIsBusyAndServesAgain()
    {
        pool.audioSourcesCount = 2;
        World.Add(pool.SceneObject);
        // The first call turns 65 into a volume of 0.65, while the second, with 65f and more
        // arguments, ends at 1. The type of the number therefore matters.
        pool.PlaySound(Pumpkin1, 65);
        pool.PlaySound(Pumpkin1, 65f, 1, false, 0);
        Assert.Equal([0.65f, 1], Sources.Select(static source => source.Volume));
        Assert.Equal(2, pool.audioSourcesCount);

        pool.PlaySound(CoinsCollected);
        Assert.Equal((3, 3), (pool.audioSourcesCount, Sources.Count));
        Host.RunFor(3);
        Assert.False(pool.IsPlaying(Pumpkin1));
        // The earlier sounds have ended, so a free source is used again and the pool stays at 3.
        // LENGTH is no sound and starts nothing, which leaves one source playing.
        pool.PlaySound(CoinsCollected);
        pool.PlaySound(LENGTH);
        Assert.Equal((3, 1), (pool.audioSourcesCount, Sources.Count(static source => source.IsPlaying)));
    }

    [Fact]
    public void ASoundThatFadesOutComesBackWhereItWas()
    {
        World.Add(pool.SceneObject);
        pool.PlaySound(CoinsCollecting, true);
        pool.StopSound(CoinsCollecting, 0.5f);
        Host.RunFor(0.2);
        var left = Sources[0].Volume;
        Assert.InRange(left, 0.2f, 0.9f);

        // Playing a sound that is fading out takes over its source at the present volume instead
        // of jumping to 1 or starting a second source. The volume then climbs back to 1.
        pool.PlaySound(CoinsCollecting);
        Assert.Equal(left, Sources[0].Volume);
        Host.RunFor(2);
        Assert.Equal((1, true, 1), (Sources[0].Volume, Sources[0].IsPlaying, Sources.Count(static source => source.IsPlaying)));

        // A source that is stopped during its fade returns to full volume.
        pool.StopSound(CoinsCollecting, 0.5f);
        Host.RunFor(0.1);
        pool.StopSound(CoinsCollecting);
        pool.PlaySound(CrownCollected3);
        // 0.6 s is longer than the old fade of 0.5 s. If that fade were still running, it would
        // have silenced the new sound on the same source.
        Host.RunFor(0.6);
        Assert.Equal((1, true), (Sources[0].Volume, pool.IsPlaying(CrownCollected3)));
    }

    [Fact]
    public void SoundsOfTheCourseAreFoundByTheirExactNames()
    {
        var root = new SceneObject("Root");
        SoundObjects.BuildCenter(root);
        World.Add(root);
        Host.Step(2);
        var center = SoundCenter.Instance!;
        var pool = root.Find<SoundsManager>()!.SceneObject.Parent!.FindAll<SoundObject>().First(static sound => sound.SceneObject.Name == "Collision");
        // Names are case-sensitive, so the lower-case name finds nothing and no source plays.
        center.PlaySound("collision", default);
        Assert.Equal(0, Count());
        // Five calls are enough to use up the pool, and calls beyond its size add no further
        // source.
        for (var i = 0; i < 5; i++) center.PlaySound("Collision", new(1, 2, 3));
        Assert.Equal(pool.PoolCount, Count());

        center.Sounds.Muted = true;
        Host.RunFor(0.5);
        // Switching the sound on again must not make it jump. The distance is the same right after
        // the call and is back to 0 after 2.1 s.
        var way = center.Sounds.Transform.LocalPosition.Z;
        center.Sounds.ToggleMute();
        Assert.Equal(way, center.Sounds.Transform.LocalPosition.Z);
        Host.RunFor(2.1);
        Assert.Equal(0, center.Sounds.Transform.LocalPosition.Z);

        int Count() => pool.SceneObject.FindAll<SoundSource>().Count(static source => source.IsPlaying);
    }
}
