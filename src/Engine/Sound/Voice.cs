namespace Segno.Engine;

/// <summary>
/// Plays a clip on one stream of the sound device. The clip and its next loops are queued in advance, so that late frames cause no gaps. A short fade
/// prevents clicks if the clip starts or stops in the middle.
/// </summary>
internal sealed class Voice
{
    private const double Fade = 0.005;
    private const double Ahead = 5;

    private readonly SoundClip clip;
    private readonly ISoundStream stream;
    private readonly long start;

    /// <summary>Plays the clip from the sample with the number `start`. The numbers continue in the next loop.</summary>
    public Voice(SoundClip clip, long start, bool loops, float volume, float pitch)
    {
        this.clip = clip;
        this.start = End = start;
        stream = SoundOutput.Open(clip);
        (stream.Volume, stream.Pitch) = (volume, pitch);
        if (!IsBetweenRounds) Put((int)(Fade * clip.Rate), fadesIn: true);
        if (!IsBetweenRounds || start == 0) Put(clip.Count);
        if (loops) QueueRounds();
        else stream.Finish();
        stream.Start();
    }

    /// <summary>The number of the sample after the last queued one. It keeps growing when the clip loops.</summary>
    public long End { get; private set; }

    /// <summary>The number of the next sample that the device takes. It keeps growing when the clip loops.</summary>
    public long Taken => End - stream.Queued;

    public float Volume { set => stream.Volume = value; }
    public float Pitch { set => stream.Pitch = value; }

    private bool IsBetweenRounds => End % clip.Count == 0;

    public void QueueRounds()
    {
        while (stream.Queued < Ahead * clip.Rate) Put(clip.Count);
    }

    /// <summary>Stops the sound. Returns the number of the sample at which a new `Voice` can continue.</summary>
    public long Cut()
    {
        // If nothing has been heard yet, no fade is needed.
        var place = End - stream.Stop(Taken > start ? Fade : 0);
        SoundOutput.CloseWhenOver(stream);
        return place;
    }

    // Queues up to `longest` samples, but not beyond the end of the current loop.
    private void Put(int longest, bool fadesIn = false)
    {
        var from = (int)(End % clip.Count);
        var count = Math.Min(longest, clip.Count - from);
        stream.Put(from, count, fadesIn);
        End += count;
    }
}
