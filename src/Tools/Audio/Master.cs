namespace Segno.Tools;

/// <summary>The final steps of a mix.</summary>
public static class Master
{
    /// <summary>Brings a mix close to a loudness in LUFS, and lowers the peaks that exceed a limit.</summary>
    public static StereoSound Level(StereoSound mix, double lufs, double peakDecibels)
    {
        mix.Filter(() => Filter.HighPass(28));
        Compress(mix.Scale(Gain(lufs - Loudness.Of(mix))), Gain(lufs + 2), 2.2);

        // The limiter lowers the loudness slightly, so the gain is corrected in several rounds.
        for (var turn = 0; turn < 4; turn++)
            Limit(mix.Scale(Gain(lufs - Loudness.Of(mix))), Gain(peakDecibels));
        return mix;
    }

    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    // A slow and gentle compressor, which blends the voices without audible pumping.
    private static void Compress(StereoSound mix, double threshold, double ratio)
    {
        double power = 0, gain = 1;
        for (var i = 0; i < mix.Length; i++)
        {
            double loudest = Math.Max(Math.Abs(mix.Left[i]), Math.Abs(mix.Right[i]));
            power += (loudest * loudest - power) * 0.0008;
            var over = Math.Sqrt(power) / threshold;
            var wanted = over > 1 ? Math.Pow(over, 1 / ratio - 1) : 1;
            gain += (wanted - gain) * (wanted < gain ? 0.002 : 0.0001);
            mix.Left[i] *= (float)gain;
            mix.Right[i] *= (float)gain;
        }
    }

    // Lowers the peaks that exceed a limit. The gain begins to fall before a peak, because a sudden change would distort the sound.
    private static void Limit(StereoSound mix, double ceiling)
    {
        const int ahead = 220;
        var gains = new float[mix.Length];
        for (var i = 0; i < mix.Length; i++)
            gains[i] = (float)Math.Min(1, ceiling / Math.Max(1e-9, Math.Max(Math.Abs(mix.Left[i]), Math.Abs(mix.Right[i]))));

        // For each sample, the smallest of its own value in `gains` and the next `ahead` values.
        var lowest = new float[mix.Length];
        var window = new int[mix.Length];
        var (first, last) = (0, -1);
        for (var i = mix.Length - 1; i >= 0; i--)
        {
            while (last >= first && gains[window[last]] >= gains[i])
                last--;
            window[++last] = i;
            if (window[first] > i + ahead)
                first++;
            lowest[i] = gains[window[first]];
        }

        double release = 1, sum = ahead;
        var held = new float[mix.Length];
        for (var i = 0; i < mix.Length; i++)
        {
            release = Math.Min(lowest[i], release + (1 - release) * 0.0004);
            held[i] = (float)release;
            sum += held[i] - (i >= ahead ? held[i - ahead] : 1);
            var gain = (float)(sum / ahead);
            mix.Left[i] *= gain;
            mix.Right[i] *= gain;
        }
    }
}
