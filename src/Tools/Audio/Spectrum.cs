/*
 * Measures how much power a stretch of samples holds in each of several frequency ranges. `Of`
 * moves a window over the samples, hands each weighted piece to `Transform`, and sums the squared
 * magnitudes of the lines in each range. One working array serves all windows, because it is
 * refilled before each transform.
 */
using System.Numerics;

namespace Segno.Tools;

/// <summary>Measures the strength of the frequency ranges of a sound.</summary>
public static class Spectrum
{
    /// <summary>
    /// Must be a power of two, because `Transform` halves and doubles its lengths. The lines lie
    /// 44100 / 2048, about 21.5 Hz, apart.
    /// </summary>
    private const int Size = 2048;
    private const int Step = 1024;

    private static readonly double[] Window = [.. Enumerable.Range(0, Size).Select(static i => 0.5 - 0.5 * Math.Cos(Math.Tau * i / Size))];

    /// <summary>
    /// Returns the power between each pair of successive frequencies, averaged over windows of samples that begin between `from` and `to`.
    /// </summary>
    public static double[] Of(float[] samples, int from, int to, params ReadOnlySpan<double> hertz)
    {
        var powers = new double[hertz.Length - 1];
        var picture = new Complex[Size];
        var count = 0;
        for (var start = from; start < to && start + Size <= samples.Length; start += Step, count++)
        {
            for (var i = 0; i < Size; i++) picture[i] = samples[start + i] * Window[i];
            Transform(picture);
            for (var band = 0; band < powers.Length; band++)
            {
                var (low, high) = (Line(hertz[band]), Line(hertz[band + 1]));
                for (var i = low; i < Math.Max(high, low + 1); i++)
                    powers[band] += picture[i].Real * picture[i].Real + picture[i].Imaginary * picture[i].Imaginary;
            }
        }

        // If no whole window fits, the result is all zeros.
        return [.. powers.Select(power => power / Math.Max(count, 1))];

        static int Line(double hertz) => (int)Math.Ceiling(hertz * Size / StereoSound.Rate);
    }

    // Replaces the values by their fast Fourier transform.
    private static void Transform(Complex[] values)
    {
        // Sorts the values by their mirrored index bits, as the passes below expect. `mirrored`
        // counts up from the highest bit, and the comparison swaps each pair only once.
        for (int i = 1, mirrored = 0; i < values.Length; i++)
        {
            var bit = values.Length >> 1;
            for (; (mirrored & bit) != 0; bit >>= 1) mirrored ^= bit;
            mirrored ^= bit;
            if (i < mirrored) (values[i], values[mirrored]) = (values[mirrored], values[i]);
        }

        for (var length = 2; length <= values.Length; length <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.Tau / length);
            for (var start = 0; start < values.Length; start += length)
            {
                var angle = Complex.One;
                for (var i = start; i < start + length / 2; i++, angle *= turn)
                {
                    var (even, odd) = (values[i], values[i + length / 2] * angle);
                    (values[i], values[i + length / 2]) = (even + odd, even - odd);
                }
            }
        }
    }
}
