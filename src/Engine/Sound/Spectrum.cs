using System.Numerics;

namespace Segno.Engine;

/// <summary>Calculates which frequencies a sound contains at one moment.</summary>
internal static class Spectrum
{
    private static Complex[] values = [];

    /// <summary>
    /// Fills `bands` with the strengths of evenly spaced frequencies, up to half the sample rate. A tone at full volume gives at most about 1.
    /// Only the first channel is used.
    /// </summary>
    public static void Read(SoundClip clip, double seconds, Span<float> bands, SpectrumWindow window)
    {
        if (bands.IsEmpty) return;
        var size = 2 * (int)BitOperations.RoundUpToPowerOf2((uint)bands.Length);
        if (values.Length != size) values = new Complex[size];
        var samples = clip.Samples;
        var first = (int)(seconds * clip.Rate) - size;
        var sum = 0.0;
        for (var i = 0; i < size; i++)
        {
            var weight = Weigh(window, (double)i / (size - 1));
            var at = first + i;
            values[i] = at >= 0 && at < clip.Count ? samples[at * clip.Channels] * weight : 0;
            sum += weight;
        }

        Transform(values);
        for (var i = 0; i < bands.Length; i++) bands[i] = (float)(2 * values[(int)((long)i * size / 2 / bands.Length)].Magnitude / sum);
    }

    private static double Weigh(SpectrumWindow window, double place)
    {
        double Wave(int times) => Math.Cos(2 * Math.PI * times * place);
        return window switch
        {
            SpectrumWindow.Triangle => 1 - Math.Abs(2 * place - 1),
            SpectrumWindow.Hamming => 0.54 - 0.46 * Wave(1),
            SpectrumWindow.Hanning => 0.5 - 0.5 * Wave(1),
            SpectrumWindow.Blackman => 0.42 - 0.5 * Wave(1) + 0.08 * Wave(2),
            SpectrumWindow.BlackmanHarris => 0.35875 - 0.48829 * Wave(1) + 0.14128 * Wave(2) - 0.01168 * Wave(3),
            _ => 1,
        };
    }

    // Replaces the values by their fast Fourier transform. Their number must be a power of two.
    private static void Transform(Complex[] values)
    {
        var size = values.Length;
        for (int i = 1, mirrored = 0; i < size; i++)
        {
            var bit = size >> 1;
            for (; (mirrored & bit) != 0; bit >>= 1) mirrored ^= bit;
            mirrored ^= bit;
            if (i < mirrored) (values[i], values[mirrored]) = (values[mirrored], values[i]);
        }

        for (var length = 2; length <= size; length *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -2 * Math.PI / length);
            for (var start = 0; start < size; start += length)
            {
                var factor = Complex.One;
                for (var i = start; i < start + length / 2; i++)
                {
                    var (even, odd) = (values[i], values[i + length / 2] * factor);
                    (values[i], values[i + length / 2]) = (even + odd, even - odd);
                    factor *= turn;
                }
            }
        }
    }
}
