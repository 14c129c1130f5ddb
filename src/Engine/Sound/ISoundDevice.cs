namespace Segno.Engine;

/// <summary>Plays decoded sounds and mixes its streams.</summary>
public interface ISoundDevice
{
    /// <summary>The sample rate in samples of each channel a second.</summary>
    int Rate { get; }

    /// <summary>The number of samples that the device takes in one step. The device may choose another size than the one that is set.</summary>
    int BufferSize { get; set; }

    /// <summary>The latency in seconds, from taking a sample to hearing it.</summary>
    double Delay { get; }

    ISoundStream Open(SoundClip clip);
}

/// <summary>A queue of parts of one clip. The device plays them one after the other once the stream is started.</summary>
public interface ISoundStream : IDisposable
{
    float Volume { set; }
    float Pitch { set; }

    /// <summary>The number of queued samples of each channel.</summary>
    long Queued { get; }

    /// <summary>Queues a part of the clip; `fadesIn` lets it begin with a short fade.</summary>
    void Put(int from, int count, bool fadesIn = false);

    void Start();

    /// <summary>Marks the end, so that the device does not wait for more.</summary>
    void Finish();

    /// <summary>Fades out and drops the rest. Returns the number of samples that the device had not taken.</summary>
    long Stop(double fade);
}
