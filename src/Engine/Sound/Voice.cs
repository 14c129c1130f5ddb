namespace Segno.Engine;

/// <summary>
/// A clip on one stream of the device, from its start to its one end: queued whole, with the next rounds of a loop ahead, so that no late
/// frame makes it gap. It begins and ends in the middle of a clip with a short fade, which keeps it from clicking.
/// </summary>
internal sealed class Voice
{
    private const double Fade = 0.005;
    private const double Ahead = 5;

    private readonly SoundClip clip;
    private readonly ISoundStream stream;
    private readonly long start;

    /// <summary>Starts at a sample of the clip; those of a loop's later rounds count on.</summary>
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

    /// <summary>Sample behind the last one that is queued.</summary>
    public long End { get; private set; }

    /// <summary>Sample with which the device goes on.</summary>
    public long Taken => End - stream.Queued;

    public float Volume { set => stream.Volume = value; }
    public float Pitch { set => stream.Pitch = value; }

    private bool IsBetweenRounds => End % clip.Count == 0;

    public void QueueRounds()
    {
        while (stream.Queued < Ahead * clip.Rate) Put(clip.Count);
    }

    /// <summary>Ends it here and answers with which sample to go on.</summary>
    public long Cut()
    {
        // A voice that has not begun to sound must not begin now.
        var place = End - stream.Stop(Taken > start ? Fade : 0);
        SoundOutput.CloseWhenOver(stream);
        return place;
    }

    // Goes on behind the queue's end, at most to the end of the round.
    private void Put(int longest, bool fadesIn = false)
    {
        var from = (int)(End % clip.Count);
        var count = Math.Min(longest, clip.Count - from);
        stream.Put(from, count, fadesIn);
        End += count;
    }
}
