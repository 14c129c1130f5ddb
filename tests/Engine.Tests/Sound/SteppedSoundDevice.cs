namespace Segno.Engine.Tests;

/// <summary>
/// A simulated sound device. It takes samples in steps, each up to `lateness` seconds late, and its clock runs `pace` times as fast as normal. It
/// records when each sample is heard.
/// </summary>
internal sealed class SteppedSoundDevice(double lateness, double pace = 1) : ISoundDevice
{
    private readonly Random random = new(1);
    private readonly List<Stream> streams = [];
    private readonly List<double> steps = [];
    private double nextStep = 0.007;
    private double nextTake;

    public int Rate => 48000;
    public int BufferSize { get; set; } = 1024;
    public double Delay => (double)BufferSize / Rate;

    /// <summary>All samples that the device has taken, in one channel.</summary>
    public List<float> Output { get; } = [];

    public int OpenStreams => streams.Count;

    public ISoundStream Open(SoundClip clip)
    {
        var stream = new Stream(this, clip);
        streams.Add(stream);
        return stream;
    }

    /// <summary>Stops taking samples for a time. The samples already taken are still played.</summary>
    public void Stall(double seconds) => (nextStep, nextTake) = (nextStep + seconds, nextTake + seconds);

    public void RunTo(double time)
    {
        while (nextTake <= time)
        {
            for (var i = 0; i < BufferSize; i++) Output.Add(streams.Sum(stream => stream.Take()));
            steps.Add(nextStep);
            nextStep += Delay / pace;
            nextTake = nextStep + random.NextDouble() * lateness;
        }
    }

    /// <summary>Returns the sample that is heard at `time` in seconds.</summary>
    public float HeardAt(double time)
    {
        var step = steps.FindLastIndex(start => start <= time);
        return step < 0 ? 0 : Output[step * BufferSize + Math.Min((int)((time - steps[step]) * Rate * pace), BufferSize - 1)];
    }

    private sealed class Stream(SteppedSoundDevice owner, SoundClip clip) : ISoundStream
    {
        private readonly Queue<(int From, int Count, bool FadesIn)> parts = [];
        private int taken;
        private bool isStarted;
        private int? fadeLength;

        public float Volume { get; set; }
        public float Pitch { get; set; }
        public long Queued => parts.Sum(part => (long)part.Count) - taken;

        public void Put(int from, int count, bool fadesIn) => parts.Enqueue((from, count, fadesIn));
        public void Start() => isStarted = true;
        public void Finish() { }

        public long Stop(double fade)
        {
            var left = Queued;
            var next = parts.TryPeek(out var part) ? part.From + taken : 0;
            parts.Clear();
            taken = 0;
            fadeLength = Math.Min((int)(fade * clip.Rate), clip.Samples.Length - next);
            if (left > 0 && fadeLength > 0) parts.Enqueue((next, fadeLength.Value, false));
            return left;
        }

        public void Dispose() => owner.streams.Remove(this);

        public float Take()
        {
            if (!isStarted || !parts.TryPeek(out var part)) return 0;
            var volume = part.FadesIn ? (float)taken / part.Count : fadeLength is { } length ? 1 - (float)taken / length : 1;
            var sample = clip.Samples[part.From + taken++] * volume * Volume;
            if (taken < part.Count) return sample;
            taken = 0;
            parts.Dequeue();
            return sample;
        }
    }
}
