using Segno.Desktop;
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>
/// Measures the processor time for drawing each level at each quality level, summed over all cores. Other programs hardly affect this time.
/// </summary>
internal static class LevelPictures
{
    private const int FramesBetween = 100;
    private const int Tries = 3;

    public static IEnumerable<Figure> Measure() =>
        BenchHost.Draw("quality", static graphics => CoursesCommand.Levels.SelectMany(name => Measure(name, graphics)));

    private static IEnumerable<Figure> Measure(string name, HiddenGraphics graphics)
    {
        using var host = LevelRun.Open();
        host.DrawWith(graphics);
        LevelTour.Begin(name, () => host.Step(), static _ => { });
        var camera = CameraHolder.INSTANCE!.MainCamera;
        var picture = new byte[720 * 1280 * 4];
        var costs = new List<double>[(int)QualityType.LENGTH];
        for (var i = 0; i < costs.Length; i++) costs[i] = [];
        for (var frame = 1; GameController.Instance.CurrentState == GameState.GAMEPLAY; frame++)
        {
            host.Step();
            if (frame % FramesBetween != 0) continue;
            graphics.IsWatched = true;
            camera.Layers = default;
            var reading = Draw();
            camera.Layers = LayerMask.All;
            for (var i = 0; i < costs.Length; i++)
            {
                Quality.Level = i;
                QualityManager.Instance.ApplyQualitySettings((QualityType)i);
                costs[i].Add(Draw() - reading);
            }

            graphics.IsWatched = false;
        }

        for (var i = costs.Length - 1; i >= 0; i--)
        {
            costs[i].Sort();
            yield return new($"quality: a picture of {name} at {(QualityType)i}, ms of work", costs[i][costs[i].Count / 2], costs[i][0]);
        }

        // Draws one image several times and returns the shortest processor time in milliseconds. Reading the pixels waits for the driver, which draws
        // in the background.
        double Draw() => Enumerable.Range(0, Tries).Min(_ =>
        {
            var before = Environment.CpuUsage.TotalTime;
            camera.Draw();
            graphics.Read(null, picture);
            return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        });
    }
}
