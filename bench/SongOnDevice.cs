using System.Diagnostics;
using Segno.Desktop;

namespace Segno.Bench;

/// <summary>
/// Plays a song on the machine's sound device and measures how evenly its position advances. On machines without sound, set SDL_AUDIO_DRIVER=dummy.
/// </summary>
internal static class SongOnDevice
{
    private const double Frame = 1.0 / 60;
    private const double Seconds = 8;

    public static IEnumerable<Figure> Measure()
    {
        ISoundDevice device = (ISoundDevice?)SdlSoundDevice.TryOpen() ?? new SilentSoundDevice();
        using var host = new EngineHost(HeadlessDevices.Make(1, 1) with { Sound = device },
            new() { ContentFolder = DesktopGame.FindContent(), DataFolder = BenchHost.Folder });
        var watch = Stopwatch.StartNew();
        var song = MusicPlayer.Load("levels/Spring/song");
        yield return new("song: loaded, ms", watch.Elapsed.TotalMilliseconds);
        MusicPlayer.Play(song);

        var (last, timesBack) = (0.0, 0);
        var points = new List<(double Time, double Position)>();
        for (var now = watch.Elapsed.TotalSeconds; now < Seconds;)
        {
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, now + Frame - watch.Elapsed.TotalSeconds)));
            var next = watch.Elapsed.TotalSeconds;
            host.Frame(next - now);
            now = next;
            var position = MusicPlayer.ExactPosition(song);
            if (position < last) timesBack++;
            last = position;
            points.Add((now, position));
        }

        // The first tenth is dropped, because the song is still starting. The rest is compared with the straight line that fits it best, because the
        // clock of the device runs at a slightly different speed.
        points.RemoveRange(0, points.Count / 10);
        var (time, place) = (points.Average(point => point.Time), points.Average(point => point.Position));
        var speed = points.Sum(point => (point.Time - time) * (point.Position - place)) / points.Sum(point => (point.Time - time) * (point.Time - time));
        var errors = points.Select(point => Math.Abs(point.Position - place - (point.Time - time) * speed) * 1000).Order().ToList();
        yield return new($"  off on {device.GetType().Name}, steps of {device.BufferSize} samples, ms", errors[errors.Count / 2], Wanted: 3);
        yield return new("  off at worst, ms", errors[^1], Wanted: 12);
        yield return new("  times it ran backwards", timesBack, Wanted: 0);
        yield return new("  seconds of song in a second", speed);
        (device as IDisposable)?.Dispose();
    }
}
