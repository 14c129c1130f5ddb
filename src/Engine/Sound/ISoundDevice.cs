namespace Segno.Engine;

/// <summary>A sound device. It plays several streams at the same time.</summary>
public interface ISoundDevice
{
    /// <summary>The sample rate in Hz.</summary>
    int Rate { get; }

    /// <summary>The number of samples that the device takes at once. The device may choose another number than the one that was set.</summary>
    int BufferSize { get; set; }

    /// <summary>The longest time in seconds from taking a sample to playing it.</summary>
    double Delay { get; }

    ISoundStream Open(SoundClip clip);
}

/// <summary>A queue of parts of one clip. After `Start`, the device plays the parts one after the other.</summary>
public interface ISoundStream : IDisposable
{
    float Volume { set; }
    float Pitch { set; }

    /// <summary>The number of samples in the queue, for each channel.</summary>
    long Queued { get; }

    /// <summary>Adds a part of the clip to the queue. If `fadesIn` is true, the volume rises from 0 during this part.</summary>
    void Put(int from, int count, bool fadesIn = false);

    void Start();

    /// <summary>Marks the end of the sound, so that the device does not wait for more parts.</summary>
    void Finish();

    /// <summary>Stops the sound with a fade of `fade` seconds. Returns the number of samples that were still in the queue.</summary>
    long Stop(double fade);
}
