namespace Segno.Engine;

/// <summary>A sound. Its samples are decoded in the background if it comes from a file.</summary>
public sealed class SoundClip
{
    // Sounds up to this length in seconds stay decoded in memory. Longer sounds from files can be released after use, because decoded samples need much
    // more memory than the file.
    private const float MaxKept = 10;

    // `Decode` refuses sounds that are longer than this, in seconds, because even a small file can contain hours of silence.
    private const float MaxSound = 20 * 60;

    // The largest number of samples of all channels together: 7 minutes of stereo sound at 48 kHz, in 160 MB.
    private const long MaxSamples = 40_000_000;

    private static readonly Lock Gate = new();
    private static Task lastAhead = Task.CompletedTask;

    private readonly Action<float[]> decode;
    private readonly WeakReference<Task<float[]>> decoded = new(null!);
    private Task<float[]>? kept;

    public SoundClip(float[] samples, int channels, int rate) : this(samples.Length / channels, channels, rate, _ => { }) => kept = Task.FromResult(samples);

    internal SoundClip(int count, int channels, int rate, Action<float[]> decode)
    {
        Count = count;
        Channels = channels;
        Rate = rate;
        this.decode = decode;
    }

    public string Name { get; set; } = "";

    /// <summary>The samples, with the channels interleaved. Waits for the decoder if necessary.</summary>
    public float[] Samples => Prepare().GetAwaiter().GetResult();
    public int Channels { get; }

    /// <summary>The sample rate in Hz.</summary>
    public int Rate { get; }
    public float Length => (float)Count / Rate;

    /// <summary>The number of samples of each channel.</summary>
    internal int Count { get; }

    /// <summary>The memory for all samples.</summary>
    internal long ByteCount => (long)sizeof(float) * Count * Channels;

    /// <summary>Whether the sound is longer than <see cref="MaxKept"/>. Such sounds are treated as songs.</summary>
    internal bool IsLong => Length > MaxKept;

    /// <summary>Returns the sound of an Ogg Vorbis, WAV or MP3 file, or null if the file cannot be read or is too long.</summary>
    public static SoundClip? Decode(byte[] file)
    {
        var clip = OggFile.Read(file) ?? WavFile.Read(file) ?? Mp3File.Read(file);
        if (clip is not null && (clip.Length > MaxSound || (long)clip.Count * clip.Channels > MaxSamples))
        {
            Log.Warning($"A sound with {clip.Length / 60:0} minutes and {clip.Count} samples is too long");
            return null;
        }

        if (clip is not null && !SoundOutput.IsSilent) clip.PrepareAhead();
        return clip;
    }

    /// <summary>Starts the decoder if necessary, and returns its task. The samples stay in memory at least as long as the task.</summary>
    internal Task<float[]> Prepare()
    {
        lock (Gate)
        {
            if (kept is not null) return kept;
            if (decoded.TryGetTarget(out var task)) return task;
            task = Task.Run(DecodeAll);
            decoded.SetTarget(task);
            if (!IsLong) kept = task;
            return task;
        }
    }

    // Decodes the sound before its first use. A song is decoded at once, because it will be played soon. Short sounds are decoded one after another, so that
    // the other processors stay free for the game.
    private void PrepareAhead()
    {
        if (IsLong) Prepare();
        else lock (Gate) lastAhead = lastAhead.ContinueWith(_ => Prepare(), TaskScheduler.Default).Unwrap();
    }

    private float[] DecodeAll()
    {
        var samples = new float[Count * Channels];
        try { decode(samples); }
        catch (Exception exception)
        {
            // The decoder can fail anywhere in a damaged file. Samples that were not decoded stay silent.
            Log.Error($"Sound \"{Name}\" is damaged: {exception.Message}");
        }

        return samples;
    }
}
