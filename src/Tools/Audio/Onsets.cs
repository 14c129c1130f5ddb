namespace Segno.Tools;

/// <summary>Finds the beginnings of notes in a rendered sound.</summary>
public sealed class Onsets
{
    private const int Window = 265;
    private const double Reach = 0.04;

    private readonly double[][] energies;

    public Onsets(StereoSound sound)
    {
        var mono = sound.Mono();
        energies = [.. new[] { 150.0, 300, 600, 1200, 2400, 4800, 9600 }.AsParallel().AsOrdered().Select(hertz => Sum(mono, hertz))];
    }

    /// <summary>Returns the note beginning that best matches a time: its offset in seconds, and how much the sound grows there in dB.</summary>
    public (double Offset, double Growth) Near(double time)
    {
        var (best, growth, weight) = (0.0, 0.0, 0.0);
        for (var offset = -Reach; offset <= Reach; offset += 0.0005)
        {
            // A beginning counts less if it is farther from `time`.
            var found = Growth((int)((time + offset) * StereoSound.Rate));
            var weighed = found * (1 - Math.Abs(offset) / Reach / 2);
            if (weighed > weight)
                (best, growth, weight) = (offset, found, weighed);
        }

        return (best, growth);
    }

    // Compares the 6 ms after a sample with the 6 ms before. Returns the growth in dB, averaged over the frequency bands. Quieter bands count as 0.
    private double Growth(int sample)
    {
        if (sample < Window || sample + Window >= energies[0].Length) return 0;
        var sum = 0.0;
        foreach (var energy in energies)
        {
            var before = energy[sample] - energy[sample - Window];
            var after = energy[sample + Window] - energy[sample];
            sum += Math.Max(0, 10 * Math.Log10((after + 1e-4) / (before + 1e-4)));
        }

        return sum / energies.Length;
    }

    private static double[] Sum(float[] samples, double hertz)
    {
        var filter = Filter.Band(hertz, 1.2);
        var sums = new double[samples.Length + 1];
        for (var i = 0; i < samples.Length; i++)
        {
            double sample = filter.Next(samples[i]);
            sums[i + 1] = sums[i] + sample * sample;
        }

        return sums;
    }
}
