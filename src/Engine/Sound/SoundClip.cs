namespace Segno.Engine;

/// <summary>A sound: interleaved samples, decoded in the background when they come from a file.</summary>
public sealed class SoundClip
{
    // A song takes twenty times the room of its file: what is longer stays decoded only while somebody plays it.
    private const float LongestKept = 10;

    // No song is longer, and a small file may claim, or hold, hours of silence.
    private const float LongestSound = 20 * 60;
    private const long MostSamples = (long)LongestSound * 48_000 * 2;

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

    /// <summary>Waits for the decoder when it is still at work.</summary>
    public float[] Samples => Prepare().GetAwaiter().GetResult();
    public int Channels { get; }

    /// <summary>Samples of each channel a second.</summary>
    public int Rate { get; }
    public float Length => (float)Count / Rate;

    /// <summary>Samples of each channel.</summary>
    internal int Count { get; }

    /// <summary>A song rather than a short sound.</summary>
    internal bool IsLong => Length > LongestKept;

    /// <summary>Reads ogg, wav or mp3, told by content; null when it is none of them or damaged.</summary>
    public static SoundClip? Decode(byte[] file)
    {
        var clip = OggFile.Read(file) ?? WavFile.Read(file) ?? Mp3File.Read(file);
        if (clip is not null && (clip.Length > LongestSound || (long)clip.Count * clip.Channels > MostSamples))
        {
            Log.Warning($"A sound that claims to last {clip.Length / 60:0} minutes is refused; the longest are {LongestSound / 60:0}");
            return null;
        }

        if (clip is not null && !SoundOutput.IsSilent) clip.PrepareAhead();
        return clip;
    }

    /// <summary>Starts the decoder if need be. The samples stay at least as long as the task is held.</summary>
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

    // A song is loaded to be played. The many short sounds of a start wait for each other, so that they leave the game its processors.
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
            // A decoder may trip over any fault of a file: the part that it has not reached stays silent.
            Log.Error($"Sound \"{Name}\" is damaged: {exception.Message}");
        }

        return samples;
    }
}
