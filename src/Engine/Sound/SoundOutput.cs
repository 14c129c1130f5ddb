namespace Segno.Engine;

/// <summary>Connects all playing sounds to the sound device.</summary>
public static class SoundOutput
{
    private static readonly List<Playback> Playing = [];
    private static readonly List<ISoundStream> Ending = [];
    private static ISoundDevice device = new SilentSoundDevice();
    private static long lastTaken;

    /// <summary>
    /// The number of samples that the sound device takes at once. Fewer samples reduce the latency, more samples prevent gaps. The device may choose
    /// another number than the one that was set.
    /// </summary>
    public static int BufferSize
    {
        get => device.BufferSize;
        set => device.BufferSize = value;
    }

    /// <summary>
    /// The time in seconds for which the sound device has taken no samples although a sound plays. After a long time, the device has probably failed.
    /// </summary>
    public static double StalledFor { get; private set; }

    /// <summary>Whether there is no real sound device. Sounds then need not be decoded.</summary>
    internal static bool IsSilent => device is SilentSoundDevice;

    /// <summary>The longest time in seconds between the moment at which the device takes a sample and the moment at which the sample is heard.</summary>
    internal static double Delay => device.Delay;

    /// <summary>
    /// Replaces the sound device. Playing sounds continue at their positions. The old device is only muted, because it may no longer respond.
    /// </summary>
    public static void ChangeTo(ISoundDevice other)
    {
        foreach (var stream in Ending) stream.Volume = 0;
        Ending.Clear();
        other.BufferSize = device.BufferSize;
        device = other;
        StalledFor = 0;
        foreach (var playback in Playing) playback.ChangeDevice();
    }

    internal static ISoundStream Open(SoundClip clip) => device.Open(clip);

    internal static void Add(Playback playback)
    {
        if (!Playing.Contains(playback)) Playing.Add(playback);
    }

    /// <summary>Closes a stream as soon as the device has taken its last sample.</summary>
    internal static void CloseWhenOver(ISoundStream stream) => Ending.Add(stream);

    internal static void Advance(double frame, double lateness)
    {
        // A silent device follows the game's clock, so late frames need no correction.
        if (IsSilent) lateness = 0;
        var (taken, isHeard) = (0L, false);
        for (var i = Playing.Count - 1; i >= 0; i--)
        {
            taken += Playing[i].Taken;
            isHeard |= Playing[i].IsHeard;
            Playing[i].Advance(frame, lateness);
            if (!Playing[i].IsPlaying) Playing.RemoveAt(i);
        }

        StalledFor = isHeard && taken == lastTaken ? StalledFor + frame : 0;
        lastTaken = taken;

        for (var i = Ending.Count - 1; i >= 0; i--)
        {
            if (Ending[i].Queued > 0) continue;
            Ending[i].Dispose();
            Ending.RemoveAt(i);
        }
    }

    internal static void Reset(ISoundDevice newDevice)
    {
        Stop();
        MusicPlayer.Reset();
        device = newDevice;
    }

    /// <summary>Stops all sounds. Call this before the sound device is closed.</summary>
    internal static void Stop()
    {
        foreach (var playback in Playing) playback.Pause();
        foreach (var stream in Ending) stream.Dispose();
        Playing.Clear();
        Ending.Clear();
    }
}
