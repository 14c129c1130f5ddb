using System.Globalization;

namespace Segno.Game;

/// <summary>Measures the frame rate during a run, and shows the minimum, the maximum, the average and a curve.</summary>
public sealed class FPS : FrameRateSampler
{
    private readonly List<float> samples = [];
    private Routine? counting;

    [Authored] public Text MinFps = null!;
    [Authored] public Text MaxFps = null!;
    [Authored] public Text AvgFps = null!;
    [Authored] public Image History = null!;
    [Authored] public UiAnimation FpsResults = null!;

    public static FPS? Instance => SceneSingleton<FPS>.Instance;

    public void StartCountingFps()
    {
        counting?.Stop();
        counting = Run(CountFps());
        // Discard the first sample, because it was measured before the run.
        Forget();
        samples.Clear();
    }

    /// <summary>Stops measuring and fills in the results. Without samples, the results are 0 and there is no curve.</summary>
    public void StopCountingFps()
    {
        counting?.Stop();
        MinFps.Content = Write(Math.Max(lowestFps, 0));
        MaxFps.Content = Write(Math.Max(highestFps, 0));
        AvgFps.Content = Write(samples.Count == 0 ? 0 : sampleSum / samples.Count);
        GenerateHistoryRaport();
    }

    public void OpenResultsScreen() => FpsResults.Show();

    [SceneCallable] public void CloseResultsScrren() => FpsResults.Hide();

    /// <summary>Draws the curve with one pixel per sample horizontally, and one pixel for each frame per second vertically.</summary>
    public void GenerateHistoryRaport()
    {
        History.IsEnabled = samples.Count > 0;
        if (samples.Count == 0) return;
        var picture = new Texture(samples.Count, TargetFrameRate);
        for (var i = 1; i < samples.Count; i++) DrawLine(picture, i - 1, (int)samples[i - 1], i, (int)samples[i], Color.Black);
        History.Sprite = new(picture);
    }

    /// <summary>Draws a line from the first point to just before the second, without the pixels outside the picture. Coordinates start at the lower left.</summary>
    internal static void DrawLine(Texture picture, int x0, int y0, int x1, int y1, Color color)
    {
        int width = Math.Abs(x1 - x0), height = Math.Abs(y1 - y0), stepX = x1 < x0 ? -1 : 1, stepY = y1 < y0 ? -1 : 1;
        var isFlat = width > height;
        var (way, rise) = isFlat ? (width, height) : (height, width);
        var error = 2 * rise - way;
        Plot();
        for (var left = way; left > 1; left--)
        {
            var isStep = error >= 0;
            if (isStep) error -= 2 * way;
            error += 2 * rise;
            if (isFlat || isStep) x0 += stepX;
            if (!isFlat || isStep) y0 += stepY;
            Plot();
        }

        void Plot()
        {
            if (x0 < 0 || x0 >= picture.Width || y0 < 0 || y0 >= picture.Height) return;
            var at = ((picture.Height - 1 - y0) * picture.Width + x0) * 4;
            (picture.Pixels[at], picture.Pixels[at + 1], picture.Pixels[at + 2], picture.Pixels[at + 3]) =
                ((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));
        }
    }

    protected override void Start() => SceneSingleton<FPS>.Register(this);

    protected override void Sampled()
    {
        Log.Info(currentFps.ToString(CultureInfo.InvariantCulture));
        Count();
        samples.Add(currentFps);
    }

    private static string Write(float rate) => rate.ToString("F2", CultureInfo.CurrentCulture);
}
