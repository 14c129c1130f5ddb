using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>
/// Keeps the game in the system's sound. It takes a device that comes late, and goes on in silence, by the frames, while one takes nothing any more,
/// as after the end of the sound server.
/// </summary>
internal sealed class SystemSound : IDisposable
{
    private const double Patience = 1;
    private const double Interval = 3;

    private SdlSoundDevice? device;
    private int devicesSeen;
    private bool hasStopped;
    private long left;
    private bool wasAway;
    private double nextLook = Interval;

    public SystemSound()
    {
        device = SdlSoundDevice.TryOpen();
        if (device is null) Log.Warning($"No sound device: {SDL_GetError()}");
        devicesSeen = SdlSoundDevice.Count;
    }

    /// <summary>What there is at the start.</summary>
    public ISoundDevice First => (ISoundDevice?)device ?? new SilentSoundDevice();

    /// <summary>Looks after the device, once a frame.</summary>
    public void Refresh()
    {
        var isBack = wasAway && !App.IsPaused;
        wasAway = App.IsPaused;
        if (device is not null && !hasStopped)
        {
            if (SoundOutput.StalledFor >= Patience) GoOnWithout(device);
        }
        else if (isBack || Clock.RealTime >= nextLook)
        {
            nextLook = Clock.RealTime + Interval;
            if (device is null ? HasCome(isBack) : device.Queued != left) GoOnWith(device!);
        }
    }

    public void Dispose() => device?.Dispose();

    // A try in vain takes time and lets some libraries complain on the terminal: it has to be worth it. The player may have seen to it himself.
    private bool HasCome(bool isBack)
    {
        var devices = SdlSoundDevice.Count;
        if (devices == devicesSeen && !isBack) return false;
        device = SdlSoundDevice.TryOpen();
        devicesSeen = SdlSoundDevice.Count;
        return device is not null;
    }

    private void GoOnWithout(SdlSoundDevice stopped)
    {
        Log.Warning("The sound device has stopped; the game goes on in silence");
        hasStopped = true;
        SoundOutput.ChangeTo(new SilentSoundDevice());
        left = stopped.Queued;
    }

    private void GoOnWith(SdlSoundDevice found)
    {
        Log.Info("There is a sound device again");
        hasStopped = false;
        found.CloseStreams();
        SoundOutput.ChangeTo(found);
    }
}
