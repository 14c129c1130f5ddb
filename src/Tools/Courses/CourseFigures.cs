using System.Diagnostics;
using System.Globalization;
using Segno.Desktop;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Measures how difficult a level is for people, and how fast it is drawn.</summary>
internal static class CourseFigures
{
    private const int FramesPerPicture = 7;

    /// <summary>Plays the level repeatedly with human errors and reports where the runs end.</summary>
    /// <param name="error">The typical error of a tap in seconds.</param>
    /// <param name="limit">The maximum error of a tap in seconds.</param>
    public static void Play(string name, int runs, float error, float limit)
    {
        var falls = new List<float>();
        for (var run = 0; run < runs; run++)
            CourseHost.Run(host =>
            {
                var level = LevelTour.Begin(name, () => host.Step(), player =>
                {
                    player.HumanError = error;
                    player.LargestError = limit;
                    player.Road = run;
                });
                LevelTour.Finish(level, () => host.Step());
                if (level.Percent < 100) falls.Add(level.CurrentTime);
            }, seed: run + 1);
        var ends = string.Join(", ", falls.Order().Select(static fall => FormattableString.Invariant($"{fall:0.0} s")));
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{name}, difficulty {LevelSheets.Find(name)?.Difficulty}: {runs - falls.Count} of {runs} runs finish with taps that usually miss by "
            + $"{error * 1000:0} ms{(falls.Count > 0 ? "; the others end at " : "")}{ends}"));
    }

    /// <summary>Draws frames of a whole run and reports how long they take.</summary>
    public static void Draw(string name)
    {
        using var graphics = new HiddenGraphics(CourseHost.Width, CourseHost.Height, isSmooth: false);
        CourseHost.Run(host =>
        {
            host.DrawWith(graphics);
            var watch = Stopwatch.StartNew();
            var level = LevelTour.Begin(name, () => host.Step(), static _ => { });
            var start = watch.Elapsed.TotalSeconds;
            var picture = new byte[CourseHost.Width * CourseHost.Height * 4];
            // On a busy machine the processor time of all cores is more reliable than the elapsed time.
            var (times, work) = (new List<double>(), new List<double>());
            for (var frame = 0; GameController.Instance.CurrentState == GameState.GAMEPLAY; frame++)
            {
                graphics.IsWatched = frame % FramesPerPicture == 0;
                // Even unwatched frames draw some textures. Reading the image first waits for them, so that their time does not count for this frame.
                if (graphics.IsWatched) graphics.Read(null, picture);
                var frameCost = Measure(() =>
                {
                    host.Step();
                    // The graphics driver works in the background. Reading the image waits for it.
                    if (graphics.IsWatched) graphics.Read(null, picture);
                });
                if (!graphics.IsWatched || frame == 0) continue;
                // The game does not read its images, so a second reading is measured and subtracted.
                var reading = Measure(() => graphics.Read(null, picture));
                times.Add(frameCost.Time - reading.Time);
                work.Add(frameCost.Work - reading.Work);
            }

            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{name}: starts in {start:0.00} s; 99 of 100 frames take under {Slow(times):0.0} ms, with {Slow(work):0.0} ms of work "
                + $"for all cores together; half of them {Half(times):0.0} and {Half(work):0.0} ms"));
        }, framesPerPicture: 1);
    }

    // Returns the elapsed time and the processor time of all cores, in milliseconds.
    private static (double Time, double Work) Measure(Action action)
    {
        using var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        var watch = Stopwatch.StartNew();
        action();
        var time = watch.Elapsed.TotalMilliseconds;
        process.Refresh();
        return (time, (process.TotalProcessorTime - before).TotalMilliseconds);
    }

    private static double Slow(List<double> times) => times.Order().ElementAt(times.Count * 99 / 100);

    private static double Half(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
