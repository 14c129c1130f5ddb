namespace Segno.Engine;

/// <summary>A decoded sound: interleaved samples.</summary>
public sealed class SoundClip
{
    public SoundClip(float[] samples, int channels, int rate)
    {
        Samples = samples;
        Channels = channels;
        Rate = rate;
    }

    public string Name { get; set; } = "";
    public float[] Samples { get; }
    public int Channels { get; }

    /// <summary>Samples of each channel a second.</summary>
    public int Rate { get; }
    public float Length => (float)Samples.Length / Channels / Rate;

    /// <summary>Decodes ogg, wav or mp3, told by content; null when it is none of them or damaged.</summary>
    public static SoundClip? Decode(byte[] file) => throw new NotImplementedException();
}
