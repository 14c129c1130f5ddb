/*
 * Compares the position that MusicPlayer reports with the samples that a simulated device has put
 * out. Frame advances a simulated clock, lets the device run up to it and then runs one engine
 * frame, so results hardly depend on the speed of the machine. Many songs hold their own sample
 * index as value, so a value in the output divided by Rate is a position in seconds.
 */
namespace Segno.Engine.Tests;

/// <summary>Tests songs and sounds on a simulated device. Like real devices, it takes samples in steps and slightly late.</summary>
public sealed class HeardSoundTests : IDisposable
{
    private const int Rate = 48000;

    private readonly SteppedSoundDevice device = new(lateness: 0.004);
    private readonly EngineHost host;
    private double time;

    public HeardSoundTests()
    {
        // Apart from the sound device, the host runs on headless devices, so no screen is needed.
        var folder = Path.GetTempPath();
        host = new(HeadlessDevices.Make(1, 1) with { Sound = device }, new() { ContentFolder = folder, DataFolder = Path.Combine(folder, "none") });
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// At most one side stalls per case, either the frames or the device, for 0.3 seconds at frame
    /// 1200, about halfway through.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.3, 0)]
    [InlineData(0, 0.3)]
    public void ThePositionIsWhatIsHeard(double frameStall, double deviceStall)
    {
        // The value of each sample is its own index, so that the output shows which sample is heard.
        var song = MusicPlayer.Load(Clip(60 * Rate, i => i));
        var positions = new List<(double Time, double Position)>();
        // The fixed seed repeats the same frame lengths in each run. They vary by up to 2 ms
        // around 1/60 second.
        var random = new Random(2);
        MusicPlayer.Play(song);
        for (var frame = 0; frame < 2400; frame++)
        {
            if (frame == 1200) device.Stall(deviceStall);
            Frame(1.0 / 60 + (random.NextDouble() - 0.5) * 0.004 + (frame == 1200 ? frameStall : 0));
            positions.Add((time, MusicPlayer.ExactPosition(song)));
        }

        // The device takes samples late, so it must run past the last frame before HeardAt can
        // answer for the last positions.
        device.RunTo(time + 1);
        var errors = positions.Select(at => Math.Abs(at.Position - device.HeardAt(at.Time) / Rate)).Order().ToList();
        // The median shows the usual accuracy. The largest error may be higher, since it includes
        // the time around a stall.
        Assert.InRange(errors[errors.Count / 2], 0, 0.003);
        Assert.InRange(errors[^1], 0, 0.012);
        Assert.All(positions.Zip(positions.Skip(1)), pair => Assert.True(pair.Second.Position >= pair.First.Position));
    }

    [Theory]
    [InlineData(75)]
    [InlineData(144)]
    public void ThePositionGoesOnEvenlyWhereFramesWaitForPicturesOfTheScreen(int rate)
    {
        var song = MusicPlayer.Load(Clip(20 * Rate, i => i));
        var (steps, last) = (new List<double>(), 0.0);
        MusicPlayer.Play(song);
        for (var frame = 1; frame < 900; frame++)
        {
            var moment = frame / 60.0;
            // A frame starts with the first picture at or after its due moment. At 75 Hz, frame 1
            // is due at 1.25 pictures and starts at 2, so real gaps are one or two pictures long.
            var start = Math.Ceiling(moment * rate) / rate;
            device.RunTo(start);
            // The second argument is the delay less half a picture, which keeps it between minus
            // and plus half a picture. For frame 1 at 75 Hz it is 10 − 6.7 = 3.3 ms.
            host.Frame(1 / 60.0, start - moment - 0.5 / rate);
            var position = MusicPlayer.ExactPosition(song);
            steps.Add(position - last);
            last = position;
        }

        // The first 300 frames, or 5 seconds, are left for the position to settle.
        Assert.All(steps.Skip(300), step => Assert.Equal(1 / 60.0, step, 0.003));
    }

    [Fact]
    public void APausedSongGoesOnWithTheNextSample()
    {
        var song = MusicPlayer.Load(Clip(10 * Rate, i => i));
        MusicPlayer.Play(song);
        Frames(60);
        MusicPlayer.Pause(song);
        var place = MusicPlayer.ExactPosition(song) * Rate;
        // The output ends with the last sample before the pause. The next sample starts the short fade.
        Assert.Equal(place - 1, device.Output[^1]);
        Frames(60);
        Assert.Equal(place, MusicPlayer.ExactPosition(song) * Rate);
        Assert.Equal(0, device.Output[^1]);

        var silence = device.Output.Count;
        MusicPlayer.Play(song);
        Frames(60);
        // The fade in begins with a factor of 0, so the first sample after the pause is still 0
        // and the first audible one is the second. Hence the − 1.
        var resumed = device.Output.FindIndex(silence, sample => sample > 0) - 1;
        // After 1,000 samples the fade is over, and the value is again the plain index.
        Assert.Equal(place + 1000, device.Output[resumed + 1000]);
    }

    [Fact]
    public void NothingClicks()
    {
        // With a constant value, a difference between neighbouring samples can only come from a
        // change of volume or a cut.
        var song = MusicPlayer.Load(Clip(2 * Rate, _ => 0.5f));
        MusicPlayer.Seek(song, 500);
        foreach (var change in new Action[]
        {
            () => MusicPlayer.Play(song), () => MusicPlayer.SetVolume(song, 0), () => MusicPlayer.SetVolume(song, 1),
            () => MusicPlayer.Seek(song, 100), () => MusicPlayer.SetLooping(song, true), () => MusicPlayer.Seek(song, 1500),
            () => MusicPlayer.SetLooping(song, false), () => MusicPlayer.Pause(song), () => MusicPlayer.Play(song), () => MusicPlayer.Release(song),
        })
        {
            change();
            Frames(5);
        }

        // Without this, a song that stayed silent would pass the check below.
        Assert.Contains(0.5f, device.Output);
        // At most 0.01 per sample means that a fade between 0 and 0.5 takes at least 50 samples.
        Assert.All(device.Output.Zip(device.Output.Skip(1)), pair => Assert.InRange(Math.Abs(pair.Second - pair.First), 0, 0.01));
        Assert.Equal(0, device.OpenStreams);
    }

    [Fact]
    public void ASongGoesOnInSilenceWhenItsDeviceStopsAndIsHeardAgainOnAnother()
    {
        var song = MusicPlayer.Load(Clip(60 * Rate, i => i));
        MusicPlayer.Play(song);
        Frames(60);
        device.Stall(60);
        Frames(60);
        Assert.Equal(1, SoundOutput.StalledFor, 0.1);
        var place = MusicPlayer.ExactPosition(song);
        SoundOutput.ChangeTo(new SilentSoundDevice());
        Frames(120);
        Assert.Equal((place + 2, 0), (MusicPlayer.ExactPosition(song), SoundOutput.StalledFor),
            (expected, actual) => Math.Abs(expected.Item1 - actual.Item1) < 0.05 && actual.StalledFor == 0);

        var other = new SteppedSoundDevice(lateness: 0.004);
        SoundOutput.ChangeTo(other);
        other.RunTo(1);
        // The values rise with the position, so the highest is the latest one heard: 2 seconds on
        // the silent device and 1 on this one.
        Assert.InRange(other.Output.Max() / Rate, place + 2.9, place + 3.1);
    }

    [Fact]
    public void ALoopGoesOnWithoutFrames()
    {
        var song = MusicPlayer.Load(Clip(Rate / 10, _ => 0.5f));
        MusicPlayer.SetLooping(song, true);
        MusicPlayer.Play(song);
        // No engine frame runs here, so the 40 rounds of 0.1 seconds must follow each other
        // without help from the host.
        device.RunTo(4);
        Assert.All(device.Output, sample => Assert.Equal(0.5f, sample));
    }

    [Theory]
    [InlineData(60, 1)]
    [InlineData(5, 0)]
    public void NobodyWaitsForTheDecoderAndASongGoesOnMeanwhile(int seconds, double skipped)
    {
        // Holds the decoder back until the test has seen a second of silence.
        using var isDecoded = new ManualResetEventSlim();
        var song = MusicPlayer.Load(new SoundClip(seconds * Rate, 1, Rate, samples =>
        {
            isDecoded.Wait();
            for (var i = 0; i < samples.Length; i++) samples[i] = i;
        }));
        MusicPlayer.Play(song);
        Frames(60);
        Assert.True(MusicPlayer.IsPlaying(song));
        Assert.All(device.Output, sample => Assert.Equal(0, sample));

        isDecoded.Set();
        // The decoder runs in real time on another thread. The loop therefore really sleeps, but
        // adds only 1 ms of simulated time per round.
        while (device.Output[^1] == 0)
        {
            Thread.Sleep(1);
            Frame(0.001);
        }

        Frames(30);
        device.RunTo(time + 1);
        Assert.Equal(device.HeardAt(time) / Rate, MusicPlayer.ExactPosition(song), 0.02);
        // The last value is the place in the song, and the count is how much was heard. Their
        // difference is what was skipped: about a second of the long song, nothing of the short
        // one, which starts from its beginning.
        Assert.InRange((device.Output[^1] - device.Output.Count(sample => sample > 0)) / Rate, skipped - 0.01, skipped + 0.5);
    }

    /// <summary>
    /// A float holds whole numbers exactly up to 16,777,216, and the longest clip here has
    /// 2,880,000 samples, so indices stay exact.
    /// </summary>
    private static SoundClip Clip(int length, Func<int, float> sample) => new([.. Enumerable.Range(0, length).Select(sample)], 1, Rate);

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++) Frame(1.0 / 60);
    }

    private void Frame(double seconds)
    {
        // The device runs before the frame, so the frame sees a device that has already played up
        // to the present.
        time += seconds;
        device.RunTo(time);
        host.Frame(seconds);
    }
}
