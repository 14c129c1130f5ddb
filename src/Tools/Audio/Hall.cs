namespace Segno.Tools;

/// <summary>A reverb and an echo, which place a sound in a room.</summary>
public static class Hall
{
    private static readonly int[] Delays = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
    private static readonly int[] Diffusers = [142, 107, 379, 277];

    /// <summary>Returns only the reverb, without the sound itself.</summary>
    public static StereoSound Ring(StereoSound sound, double seconds, double brightness = 0.6, double before = 0.018)
    {
        var ring = new StereoSound(sound.Length);
        var lines = Delays.Select(delay => new float[delay]).ToArray();
        var gains = Delays.Select(delay => (float)Math.Pow(10, -3.0 * delay / StereoSound.Rate / seconds)).ToArray();
        var diffusers = Enumerable.Range(0, 2).Select(_ => Diffusers.Select(delay => new float[delay]).ToArray()).ToArray();
        var dull = new float[Delays.Length];
        var taken = new float[Delays.Length];
        var wait = (int)(before * StereoSound.Rate);
        for (var i = wait; i < sound.Length; i++)
        {
            var left = Diffuse(sound.Left[i - wait], diffusers[0], i);
            var right = Diffuse(sound.Right[i - wait], diffusers[1], i);
            var sum = 0f;
            for (var n = 0; n < lines.Length; n++)
            {
                // High frequencies fade first, as in air.
                dull[n] += (lines[n][i % Delays[n]] - dull[n]) * (float)brightness;
                taken[n] = dull[n] * gains[n];
                sum += taken[n];
            }

            // Each delay line feeds all others. This factor keeps the mixing from adding or removing energy.
            sum *= 2f / lines.Length;
            for (var n = 0; n < lines.Length; n++)
                lines[n][i % Delays[n]] = taken[n] - sum + (n % 2 == 0 ? left : right);
            ring.Left[i] = (taken[0] - taken[2] + taken[4] - taken[6]) * 0.35f;
            ring.Right[i] = (taken[1] - taken[3] + taken[5] - taken[7]) * 0.35f;
        }

        return ring;
    }

    /// <summary>Returns fading repeats that alternate between left and right, without the sound itself.</summary>
    public static StereoSound Echo(StereoSound sound, double seconds, double repeat = 0.4)
    {
        var echo = new StereoSound(sound.Length);
        var delay = (int)(seconds * StereoSound.Rate);
        var dull = Filter.LowPass(3500);
        for (var i = delay; i < sound.Length; i++)
        {
            echo.Left[i] = dull.Next((sound.Left[i - delay] + sound.Right[i - delay]) / 2 + echo.Right[i - delay] * (float)repeat);
            echo.Right[i] = echo.Left[i - delay] * (float)repeat;
        }

        return echo;
    }

    private static float Diffuse(float sample, float[][] lines, int time)
    {
        foreach (var line in lines)
        {
            var old = line[time % line.Length];
            var next = sample + old * 0.6f;
            line[time % line.Length] = next;
            sample = old - next * 0.6f;
        }

        return sample;
    }
}
