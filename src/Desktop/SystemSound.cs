using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>
/// Keeps the game connected to the system's sound. It uses devices that appear late. While a device takes no samples, for example after the end of
/// the sound server, the game continues in silence.
/// </summary>
internal sealed class SystemSound : IDisposable
{
    private const double Patience = 1;
    private const double Interval = 1;
    private const double MaxInterval = 10;

    private SdlSoundDevice? device;
    private SoundServer? lostServer;
    private int searches;
    private int devicesSeen;
    private bool isSilent;
    private long left;
    private bool wasAway;
    private double nextLook = Interval;

    public SystemSound()
    {
        device = SdlSoundDevice.TryOpen();
        if (device is null) Log.Warning($"No sound device: {SDL_GetError()}");
        devicesSeen = SdlSoundDevice.Count;
    }

    /// <summary>The device at the start; silent if there is none.</summary>
    public ISoundDevice First => (ISoundDevice?)device ?? new SilentSoundDevice();

    /// <summary>
    /// Called once a frame. Continues in silence if the device no longer takes samples, and regularly looks for a device that works.
    /// </summary>
    public void Refresh()
    {
        if (device is not null && !isSilent && SoundOutput.StalledFor >= Patience) GoOnWithout(device);
        var isBack = wasAway && !App.IsPaused;
        wasAway = App.IsPaused;
        if (!isBack && Clock.RealTime < nextLook) return;
        nextLook = Clock.RealTime + Interval;
        if (device is null)
        {
            if (lostServer is null ? HasCome(isBack) : HasServer(lostServer)) GoOnWith(device!);
        }
        else if (isSilent)
        {
            if (device.Queued != left) GoOnWith(device);
            else if (SoundServer.Used is { } server) Leave(device, server);
        }
    }

    public void Dispose() => device?.Dispose();

    // Returns whether a new attempt makes sense. A failed attempt takes time, and some libraries print messages on the terminal.
    private bool HasCome(bool isBack)
    {
        var devices = SdlSoundDevice.Count;
        if (devices == devicesSeen && !isBack) return false;
        device = SdlSoundDevice.TryOpen();
        devicesSeen = SdlSoundDevice.Count;
        return device is not null;
    }

    // Looks for a new sound server and returns whether there is one. The pauses between attempts grow, because most servers return quickly and some
    // never do.
    private bool HasServer(SoundServer lost)
    {
        if (!lost.TryFind(out device)) nextLook = Clock.RealTime;
        else if (device is null) nextLook = Clock.RealTime + Math.Min(++searches * Interval, MaxInterval);
        return device is not null;
    }

    private void Leave(SdlSoundDevice lost, SoundServer server)
    {
        lost.CloseStreams();
        device = null;
        lostServer = server;
        searches = 0;
    }

    private void GoOnWithout(SdlSoundDevice stopped)
    {
        Log.Warning("The sound device has stopped; the game goes on in silence");
        isSilent = true;
        SoundOutput.ChangeTo(new SilentSoundDevice());
        left = stopped.Queued;
    }

    private void GoOnWith(SdlSoundDevice found)
    {
        Log.Info("There is a sound device again");
        isSilent = false;
        lostServer = null;
        found.CloseStreams();
        SoundOutput.ChangeTo(found);
    }
}
