using System.Diagnostics;

namespace Segno.Bench;

/// <summary>The whole program from its start to the end of its first frame.</summary>
internal static class ProcessStart
{
    private const int Runs = 5;

    public static IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("segno-bench").FullName;
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Segno.Desktop.dll"), "--frames", "1", "--data", folder]) { RedirectStandardError = true };
        if (OperatingSystem.IsLinux())
        {
            start.Environment["SDL_VIDEO_DRIVER"] = "offscreen";
            start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        }

        var times = new List<double>();
        for (var i = 0; i < Runs; i++)
        {
            var watch = Stopwatch.StartNew();
            using var program = Process.Start(start)!;
            var problems = program.StandardError.ReadToEnd();
            program.WaitForExit();
            if (program.ExitCode != 0)
            {
                Console.WriteLine($"start: {problems.Trim()}");
                yield break;
            }

            times.Add(watch.Elapsed.TotalMilliseconds);
        }

        times.Sort();
        yield return new("start: process to first frame and out again, ms", times[Runs / 2], times[0], 2000);
    }
}
