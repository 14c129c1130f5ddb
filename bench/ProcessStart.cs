/*
 * Launches the built program several times as a separate process and takes the time from launch to
 * exit. Each run loads a fixed number of frames and uses the shared data folder of BenchHost. A
 * missing program or a failed run prints a message and ends the measurement without a figure.
 */
using System.Diagnostics;
using Segno.Desktop;

namespace Segno.Bench;

/// <summary>Measures how long the program takes to start, load and end. This needs the program that the script `play` has built.</summary>
internal static class ProcessStart
{
    private const int Runs = 5;
    private const int FramesToLoad = 8;

    public static IEnumerable<Figure> Measure()
    {
        var program = Path.Combine(DesktopGame.FindContent(), "../artifacts/play/Segno.Desktop.dll");
        if (!File.Exists(program))
        {
            Console.WriteLine("start: run ./play once before");
            yield break;
        }

        var start = new ProcessStartInfo("dotnet", [program, "--frames", $"{FramesToLoad}", "--data", BenchHost.Folder]) { RedirectStandardError = true };
        if (OperatingSystem.IsLinux())
        {
            // With these drivers, SDL needs neither a display nor a sound device.
            start.Environment["SDL_VIDEO_DRIVER"] = "offscreen";
            start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        }

        var times = new List<double>();
        for (var i = 0; i < Runs; i++)
        {
            var watch = Stopwatch.StartNew();
            using var game = Process.Start(start)!;
            // Must come before WaitForExit: a program that fills the error pipe would otherwise
            // block, and both processes would wait for each other.
            var problems = game.StandardError.ReadToEnd();
            game.WaitForExit();
            if (game.ExitCode != 0)
            {
                Console.WriteLine($"start: {problems.Trim()}");
                yield break;
            }

            times.Add(watch.Elapsed.TotalMilliseconds);
        }

        times.Sort();
        // With five sorted runs, index 2 is the median; 2000 is the wanted limit.
        yield return new("start: process to full loading bar and out again, ms", times[Runs / 2], times[0], 2000);
    }
}
