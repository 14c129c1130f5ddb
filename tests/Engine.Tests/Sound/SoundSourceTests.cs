/*
 * Checks when a SoundSource plays, pauses and ends, by stepping the host frame by frame. A step is
 * 1/60 s, and the shared clip lasts 24000 / 48000 = 0.5 s, or 30 steps at normal pitch.
 */
namespace Segno.Engine.Tests;

public class SoundSourceTests : EngineTest
{
    private readonly SoundClip clip = new(new float[24000], 1, 48000);

    [Fact]
    public void PlaysFromTheCallToItsEnd()
    {
        var source = World.Add(new SceneObject("a")).Add<SoundSource>();
        // Without a clip, Play has no effect.
        source.Play();
        Assert.False(source.IsPlaying);
        source.Clip = clip;
        source.Play(0.5f);
        Assert.True(source.IsPlaying);
        // The delay of 0.5 s takes 30 steps. After 20 the source counts as playing but stands at
        // 0, after 50 it is inside the clip, and after 70 it has ended.
        Host.Step(20);
        Assert.Equal((true, 0), (source.IsPlaying, source.Position));
        Host.Step(30);
        Assert.True(source.Position > 0);
        Host.Step(20);
        Assert.Equal((false, 0), (source.IsPlaying, source.Position));

        // At pitch 5 the clip takes 0.1 s, which is 6 steps.
        source.Pitch = 5;
        source.Play();
        Host.Step(5);
        Assert.True(source.IsPlaying);
        Host.Step(2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void GoesOnAfterAPauseAndEndsWithItsObject()
    {
        var source = new SceneObject("a").Add<SoundSource>(source =>
        {
            source.Clip = clip;
            source.PlaysOnAwake = true;
            source.IsLooping = true;
        });
        World.Add(source.SceneObject);
        Host.Step(12);
        source.Pause();
        Host.Step(12);
        source.Play();
        Host.Step(12);
        // Only the 24 steps outside the pause count: 24 / 60 = 0.4 s.
        Assert.Equal(0.4f, source.Position, 0.001f);

        source.SceneObject.IsActive = false;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
        source.SceneObject.IsActive = true;
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void ASoundAtAPlaceTakesItsObjectWithIt()
    {
        var source = SoundSource.PlayAt(clip, new(1, 2, 3), volume: 80);
        // The volume of 80 is limited to 1.
        Assert.Equal((1, true), (source.Volume, source.IsPlaying));
        Host.Step(20);
        Assert.True(source != null);
        Host.Step(20);
        // The variable still holds its reference, so this needs the component's own == operator,
        // which treats a destroyed component as null.
        Assert.True(source == null);
    }
}
