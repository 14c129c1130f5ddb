using System.Diagnostics;
using Segno.Desktop;

/// <summary>
/// Plays a song on the machine's real sound device for some seconds and shows how evenly its clock runs. SDL_AUDIODRIVER=dummy serves
/// where there is none.
/// </summary>
public static class SongClockBench
{
    private const double Frame = 1.0 / 60;

    public static void Run(string song, double seconds = 10)
    {
        var folder = Path.GetTempPath();
        var device = SdlSoundDevice.Open();
        // The dummy driver counts in whole milliseconds and hurries or lags with other sizes.
        device.BufferSize = 1024;
        using var host = new EngineHost(HeadlessDevices.Make(1, 1) with { Sound = device }, new() { ContentFolder = folder, DataFolder = Path.Combine(folder, "segno-bench") });
        Console.WriteLine($"{device.GetType().Name}: {device.Rate} Hz, steps of {device.BufferSize} samples");

        var watch = Stopwatch.StartNew();
        var handle = MusicPlayer.Load(song);
        Console.WriteLine($"load {watch.Elapsed.TotalMilliseconds:0.0} ms, {MusicPlayer.Length(handle)} ms of song");
        watch.Restart();
        _ = SoundClip.Decode(File.ReadAllBytes(song))?.Samples;
        Console.WriteLine($"decode {watch.Elapsed.TotalMilliseconds:0} ms");
        watch.Restart();
        MusicPlayer.Play(handle);
        Console.WriteLine($"play {watch.Elapsed.TotalMilliseconds:0.00} ms");

        var last = 0.0;
        var points = new List<(double Time, double Position)>();
        for (var now = watch.Elapsed.TotalSeconds; now < seconds;)
        {
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, now + Frame - watch.Elapsed.TotalSeconds)));
            var next = watch.Elapsed.TotalSeconds;
            host.Frame(next - now);
            now = next;
            var position = MusicPlayer.ExactPosition(handle);
            if (position < last) Console.WriteLine($"ran backwards at {now:0.000} s");
            last = position;
            points.Add((now, position));
        }

        // The device has a clock of its own, so the song is compared with the straight line that fits it best.
        points.RemoveRange(0, points.Count / 10);
        var (time, place) = (points.Average(point => point.Time), points.Average(point => point.Position));
        var speed = points.Sum(point => (point.Time - time) * (point.Position - place)) / points.Sum(point => (point.Time - time) * (point.Time - time));
        var errors = points.Select(point => Math.Abs(point.Position - place - (point.Time - time) * speed) * 1000).Order().ToList();
        Console.WriteLine($"{errors.Count} frames, speed {speed:0.0000}, off by {errors[errors.Count / 2]:0.00} ms in the median, {errors[^1]:0.00} ms at worst");
        (device as IDisposable)?.Dispose();
    }
}
