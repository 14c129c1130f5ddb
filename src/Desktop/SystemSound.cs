using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>
/// Keeps the game in the system's sound. It waits for a device that comes late, and goes on in silence, by the frames, while one takes nothing any
/// more, as after the end of the sound server.
/// </summary>
internal sealed class SystemSound : IDisposable
{
    private const double Patience = 1;
    private const double Interval = 3;

    private SdlSoundDevice? device;
    private bool hasStopped;
    private long left;
    private double nextLook = Interval;

    public SystemSound()
    {
        device = SdlSoundDevice.TryOpen();
        if (device is null) Log.Warning($"No sound device: {SDL_GetError()}");
    }

    /// <summary>What there is at the start.</summary>
    public ISoundDevice First => (ISoundDevice?)device ?? new SilentSoundDevice();

    /// <summary>Looks after the device, once a frame.</summary>
    public void Refresh()
    {
        if (device is not null && !hasStopped)
        {
            if (SoundOutput.StalledFor < Patience) return;
            Log.Warning("The sound device has stopped; the game goes on in silence");
            hasStopped = true;
            SoundOutput.ChangeTo(new SilentSoundDevice());
            left = device.Queued;
            return;
        }

        if (Clock.RealTime < nextLook) return;
        nextLook = Clock.RealTime + Interval;
        if (device is null) device = SdlSoundDevice.TryOpen();
        else if (device.Queued != left) device.CloseStreams();
        else return;
        if (device is null) return;
        hasStopped = false;
        SoundOutput.ChangeTo(device);
        Log.Info("There is a sound device again");
    }

    public void Dispose() => device?.Dispose();
}
