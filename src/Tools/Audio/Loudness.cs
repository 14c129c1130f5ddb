namespace Segno.Tools;

/// <summary>Measures the perceived loudness (ITU-R BS.1770) in LUFS.</summary>
public static class Loudness
{
    public const double Silent = -70;

    private const double Step = 0.1;

    public static double Of(StereoSound sound) => Gated(Blocks(sound));

    /// <summary>Returns the loudness between each pair of successive times. Silent parts lower the result.</summary>
    public static IEnumerable<double> Between(StereoSound sound, params double[] times)
    {
        var blocks = Blocks(sound);
        foreach (var (from, to) in times.Zip(times.Skip(1)))
            yield return Math.Max(Silent, Level(blocks.Skip((int)(from / Step)).Take((int)((to - from) / Step)).DefaultIfEmpty().Average()));
    }

    private static double Gated(double[] blocks)
    {
        var heard = blocks.Where(power => Level(power) > Silent).ToArray();
        if (heard.Length == 0) return Silent;
        var gate = Level(heard.Average()) - 10;
        return Level(heard.Where(power => Level(power) > gate).Average());
    }

    private static double Level(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    // Returns the power of overlapping blocks of 0.4 seconds, after the filter that models head and ear.
    private static double[] Blocks(StereoSound sound)
    {
        var step = (int)(Step * StereoSound.Rate);
        var steps = new double[sound.Length / step];
        foreach (var channel in new[] { sound.Left, sound.Right })
        {
            var (head, low) = (Filter.HighShelf(1681, 4), Filter.HighPass(38, 0.5));
            for (var i = 0; i < steps.Length * step; i++)
            {
                double sample = low.Next(head.Next(channel[i]));
                steps[i / step] += sample * sample / step;
            }
        }

        return [.. Enumerable.Range(0, Math.Max(0, steps.Length - 3)).Select(i => steps.AsSpan(i, 4).ToArray().Average())];
    }
}
