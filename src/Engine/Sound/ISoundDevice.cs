namespace Segno.Engine;

/// <summary>Plays decoded sounds: mixes what its streams hold.</summary>
public interface ISoundDevice
{
    /// <summary>Samples of each channel a second.</summary>
    int Rate { get; }

    /// <summary>Samples that it takes in one step. It may choose another size than the one that is set.</summary>
    int BufferSize { get; set; }

    /// <summary>Seconds from taking a sample to hearing it.</summary>
    double Delay { get; }

    ISoundStream Open(SoundClip clip);
}

/// <summary>Parts of one clip on their way to the device, which takes them one behind the other once the stream is started.</summary>
public interface ISoundStream : IDisposable
{
    float Volume { set; }
    float Pitch { set; }

    /// <summary>Samples of each channel that the device has still to take.</summary>
    long Queued { get; }

    /// <summary>Queues a part, which may rise out of silence.</summary>
    void Put(int from, int count, bool fadesIn = false);

    void Start();

    /// <summary>Tells that nothing follows, so that the device waits for no more.</summary>
    void Finish();

    /// <summary>Fades what is next into silence and drops the rest; answers how many samples had not been taken.</summary>
    long Stop(double fade);
}
