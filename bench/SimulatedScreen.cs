namespace Segno.Bench;

/// <summary>
/// A simulated window and its screen. Its clock advances by the time that drawing and waiting would take. It records each image that the screen would
/// show.
/// </summary>
internal sealed class SimulatedScreen(float rate, bool makesWait) : IPacedWindow
{
    private const double MinWork = 0.001;
    private const double Lag = 0.0002;

    private readonly Random random = new(1);
    private int interval;
    private long lastShown;

    public double Now { get; private set; }
    public float RefreshRate => rate;
    public bool IsMinimized => false;

    /// <summary>The view and projection matrix of the last drawn image, which represents the image.</summary>
    public Matrix4x4 Drawn { get; set; }

    /// <summary>The images on the screen, each with the number of the refresh at which it appeared.</summary>
    public List<(long Refresh, Matrix4x4 Picture)> Shown { get; } = [];

    /// <summary>Advances the clock by the time that running or drawing a frame takes.</summary>
    public void Work() => Now += MinWork * (1 + random.NextDouble());

    public void Wait(double seconds) => Now += seconds + Lag * random.NextDouble();

    public bool WaitForScreen(int pictures)
    {
        interval = pictures;
        return makesWait;
    }

    public void Present()
    {
        var next = (long)(Now * rate) + 1;
        if (makesWait && interval > 0)
        {
            next = Math.Max(next, lastShown + interval);
            Now = next / (double)rate + Lag * random.NextDouble();
        }

        lastShown = next;
        Shown.Add((next, Drawn));
    }
}
