/*
 * Filters sound one sample at a time, computing each output from the current input and the last
 * two inputs and outputs. The factory methods differ only in the coefficients they derive from a
 * frequency and a width. An instance remembers the signal it has processed, so each channel needs
 * its own, and samples must arrive in order.
 */
namespace Segno.Tools;

/// <summary>A second-order audio filter.</summary>
public sealed class Filter
{
    private readonly double b0, b1, b2, a1, a2;
    private double x1, x2, y1, y2;

    private Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        // Dividing by a0 here spares Next that division for each sample.
        this.b0 = b0 / a0;
        this.b1 = b1 / a0;
        this.b2 = b2 / a0;
        this.a1 = a1 / a0;
        this.a2 = a2 / a0;
    }

    public static Filter HighPass(double hertz, double q = 0.707)
    {
        var (cos, alpha) = Corner(hertz, q);
        return new Filter((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter LowPass(double hertz, double q = 0.707)
    {
        var (cos, alpha) = Corner(hertz, q);
        return new Filter((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter Band(double hertz, double q)
    {
        var (cos, alpha) = Corner(hertz, q);
        // The gain is 1 at `hertz` and falls to 0 on both sides, faster with a higher q.
        return new Filter(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Returns a filter that makes the frequencies around `hertz` louder or quieter.</summary>
    public static Filter Bell(double hertz, double decibels, double q = 0.9)
    {
        var (cos, alpha) = Corner(hertz, q);
        // The gain at `hertz` is a * a, hence 40 instead of 20: 6 decibels give a = 1.41 and a
        // gain of about 2.
        var a = Math.Pow(10, decibels / 40);
        return new Filter(1 + alpha * a, -2 * cos, 1 - alpha * a, 1 + alpha / a, -2 * cos, 1 - alpha / a);
    }

    /// <summary>Returns a filter that makes the frequencies above `hertz` louder or quieter.</summary>
    public static Filter HighShelf(double hertz, double decibels, double q = 0.707)
    {
        var (cos, alpha) = Corner(hertz, q);
        var a = Math.Pow(10, decibels / 40);
        var root = 2 * Math.Sqrt(a) * alpha;
        return new Filter(a * (a + 1 + (a - 1) * cos + root), -2 * a * (a - 1 + (a + 1) * cos), a * (a + 1 + (a - 1) * cos - root),
            a + 1 - (a - 1) * cos + root, 2 * (a - 1 - (a + 1) * cos), a + 1 - (a - 1) * cos - root);
    }

    public float Next(float sample)
    {
        var y = b0 * sample + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        // The older values must move first, or they would be overwritten. The feedback keeps
        // double precision, and only the result is rounded.
        x2 = x1;
        x1 = sample;
        y2 = y1;
        y1 = y;
        return (float)y;
    }

    /// <summary>
    /// Overwrites the array, and continues from the state that earlier calls left.
    /// </summary>
    public void Run(float[] samples)
    {
        for (var i = 0; i < samples.Length; i++)
            samples[i] = Next(samples[i]);
    }

    private static (double Cos, double Alpha) Corner(double hertz, double q)
    {
        // `hertz` must lie between 0 and half the sample rate, and q above 0. Otherwise alpha
        // isn't positive, and the feedback doesn't die away.
        var (sin, cos) = Math.SinCos(Math.Tau * hertz / StereoSound.Rate);
        return (cos, sin / (2 * q));
    }
}
