namespace Segno.Bench;

/// <summary>A window on a screen that is not there: time goes by as drawing and waiting would take it, and each picture of the screen is kept.</summary>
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

    /// <summary>What has been drawn since the last one was presented.</summary>
    public Matrix4x4 Drawn { get; set; }

    /// <summary>Pictures with the number of the screen's refresh at which each appeared.</summary>
    public List<(long Refresh, Matrix4x4 Picture)> Shown { get; } = [];

    /// <summary>A frame or a picture is made.</summary>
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
