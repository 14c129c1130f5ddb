/*
 * Tests MusicPlayer on a host without a sound device, where songs advance with the frames.
 * Host.Step(60) stands for one second, and Position, Seek and Length count milliseconds, so the
 * expected positions follow from the number of steps. The last test checks the spectrum of a known
 * tone.
 */
namespace Segno.Engine.Tests;

public class MusicPlayerTests : EngineTest
{
    [Fact]
    public void WithoutADeviceASongKeepsTheFramesTime()
    {
        var song = MusicPlayer.Load(Silence(3));
        Assert.Equal(3000, MusicPlayer.Length(song));
        MusicPlayer.Play(song);
        // Songs do not follow the scaled time of the game: the position still reaches 1000.
        Clock.TimeScale = 0;
        Host.Step(60);
        Assert.Equal(1000, MusicPlayer.Position(song));

        MusicPlayer.Pause(song);
        Host.Step(60);
        Assert.Equal((1000, false), (MusicPlayer.Position(song), MusicPlayer.IsPlaying(song)));

        MusicPlayer.Seek(song, 1234);
        Assert.Equal(1234, MusicPlayer.Position(song));
        MusicPlayer.Play(song);
        MusicPlayer.Seek(song, 2001);
        Assert.Equal(2001, MusicPlayer.Position(song));
        Host.Step(30);
        Assert.Equal(2501, MusicPlayer.Position(song));

        // 2501 + 1000 lies past the end, so the song stops exactly at its length and stays there.
        // Playing it again starts from 0.
        Host.Step(60);
        Assert.Equal((3000, false), (MusicPlayer.Position(song), MusicPlayer.IsPlaying(song)));
        MusicPlayer.Play(song);
        Host.Step(6);
        Assert.Equal((100, true), (MusicPlayer.Position(song), MusicPlayer.IsPlaying(song)));
    }

    [Fact]
    public void ALoopEndsWithTheRoundInWhichItIsTurnedOff()
    {
        var song = MusicPlayer.Load(Silence(1));
        MusicPlayer.SetLooping(song, true);
        MusicPlayer.Play(song);
        // 150 steps are 2,500 ms, which is 500 ms into the third round.
        Host.Step(150);
        Assert.Equal(500, MusicPlayer.Position(song));
        MusicPlayer.SetLooping(song, false);
        Host.Step(24);
        Assert.Equal((900, true), (MusicPlayer.Position(song), MusicPlayer.IsPlaying(song)));
        // 900 + 200 would pass the end of the round, so the song stops at 1000 instead of wrapping
        // to 100.
        Host.Step(12);
        Assert.Equal((1000, false), (MusicPlayer.Position(song), MusicPlayer.IsPlaying(song)));
    }

    [Fact]
    public void SongsAreIndependentAndAReleasedOneIsUnknown()
    {
        var (first, second) = (MusicPlayer.Load(Silence(5)), MusicPlayer.Load(Silence(5)));
        MusicPlayer.Play(first);
        MusicPlayer.Seek(second, 2000);
        MusicPlayer.Play(second);
        Host.Step(60);
        MusicPlayer.Release(first);
        // Playing a released song does nothing and throws nothing. It then reports position 0 and
        // does not play.
        MusicPlayer.Play(first);
        Host.Step(60);
        Assert.Equal((0, false), (MusicPlayer.Position(first), MusicPlayer.IsPlaying(first)));
        Assert.Equal((4000, true), (MusicPlayer.Position(second), MusicPlayer.IsPlaying(second)));
    }

    [Fact]
    public void AFileThatIsNoSongIsReportedOnce()
    {
        var file = Path.Combine(Folder, "song.ogg");
        Assert.Equal(-1, MusicPlayer.Load(file));
        File.WriteAllText(file, "OggS, but no more");
        Assert.Equal(-1, MusicPlayer.Load(file));
        // There is one line for the missing file and one for the unusable file.
        Assert.Equal(2, Host.LogLines.Count);
        // The same path loads once its content is valid, so an earlier failure is not remembered.
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Sound", "tone.ogg"), file, overwrite: true);
        Assert.Equal(500, MusicPlayer.Length(MusicPlayer.Load(file)));
    }

    [Theory]
    [InlineData(SpectrumWindow.Rectangular)]
    [InlineData(SpectrumWindow.Hanning)]
    [InlineData(SpectrumWindow.BlackmanHarris)]
    public void TheSpectrumShowsATone(SpectrumWindow window)
    {
        // The 64 bands cover 0 to 24,000 Hz, so a tone of 3,000 Hz is in band 8.
        var song = MusicPlayer.Load(new SoundClip([.. Enumerable.Range(0, 48000).Select(i => 0.8f * MathF.Sin(i * MathF.Tau / 16))], 1, 48000));
        var bands = new float[64];
        MusicPlayer.Play(song);
        // Half a second must be played before there are samples to analyse.
        Host.Step(30);
        MusicPlayer.Spectrum(song, bands, window);
        Assert.Equal(8, Array.IndexOf(bands, bands.Max()));
        // The band shows the tone's amplitude of 0.8 with each window, so the loss caused by a
        // window has to be evened out.
        Assert.InRange(bands[8], 0.75f, 0.85f);
        // Band 40 begins at 15,000 Hz, far from the tone, and must stay nearly empty.
        Assert.InRange(bands[40], 0, 0.01f);
    }

    /// <summary>
    /// The array holds both channels, hence the factor 2: 3 seconds are 264,600 values but 3000 ms.
    /// </summary>
    private static SoundClip Silence(int seconds) => new(new float[seconds * 44100 * 2], 2, 44100);
}
