using Segno.Engine;

namespace Segno.Tools;

/// <summary>A stereo sound that can be changed.</summary>
public sealed class StereoSound(int length)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];
    public int Length => length;

    public static StereoSound Seconds(double seconds) => new((int)Math.Ceiling(seconds * Rate));

    /// <summary>Creates a sound from interleaved samples, cut or padded with silence to `length`.</summary>
    public static StereoSound Interleaved(ReadOnlySpan<float> samples, int length)
    {
        var sound = new StereoSound(length);
        for (var i = 0; i < Math.Min(length, samples.Length / 2); i++)
            (sound.Left[i], sound.Right[i]) = (samples[2 * i], samples[2 * i + 1]);
        return sound;
    }

    /// <summary>Reads a finished sound file with the decoder of the game.</summary>
    public static StereoSound Read(string file)
    {
        var clip = SoundClip.Decode(File.ReadAllBytes(file)) ?? throw new InvalidDataException($"{file} is no sound.");
        return Interleaved(clip.Samples, clip.Samples.Length / 2);
    }

    public float Peak => Math.Max(Peaks(Left), Peaks(Right));

    public StereoSound Scale(double gain)
    {
        for (var i = 0; i < length; i++)
        {
            Left[i] *= (float)gain;
            Right[i] *= (float)gain;
        }

        return this;
    }

    /// <summary>Narrows the stereo image; `share` is the remaining difference between the channels, 0 to 1.</summary>
    public StereoSound Narrow(double share)
    {
        for (var i = 0; i < length && share < 1; i++)
        {
            var (middle, side) = ((Left[i] + Right[i]) / 2, (Left[i] - Right[i]) / 2 * (float)share);
            (Left[i], Right[i]) = (middle + side, middle - side);
        }

        return this;
    }

    public void Add(StereoSound other, double left = 1, double right = 1)
    {
        for (var i = 0; i < Math.Min(length, other.Length); i++)
        {
            Left[i] += other.Left[i] * (float)left;
            Right[i] += other.Right[i] * (float)right;
        }
    }

    public StereoSound Filter(Func<Filter> make)
    {
        make().Run(Left);
        make().Run(Right);
        return this;
    }

    /// <summary>Fades out the last seconds, so that the end does not click.</summary>
    public StereoSound FadeOut(double seconds)
    {
        var fade = Math.Min(length, (int)(seconds * Rate));
        for (var i = 0; i < fade; i++)
        {
            var gain = (float)i / fade;
            Left[length - 1 - i] *= gain;
            Right[length - 1 - i] *= gain;
        }

        return this;
    }

    public float[] Mono()
    {
        var mono = new float[length];
        for (var i = 0; i < length; i++)
            mono[i] = (Left[i] + Right[i]) / 2;
        return mono;
    }

    private static float Peaks(float[] samples) => samples.Length == 0 ? 0 : Math.Max(samples.Max(), -samples.Min());
}
