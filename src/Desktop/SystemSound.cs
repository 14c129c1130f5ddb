using Segno.Engine;

namespace Segno.Desktop;

/// <summary>
/// Keeps the game connected to the system's sound. It uses devices that appear late. While there is no device, or the device takes no samples, the
/// game continues in silence.
/// </summary>
internal sealed class SystemSound : IDisposable
{
    private const double Patience = 1;
    private const double Interval = 1;
    private const double MaxPause = 10;

    // The longest wait for a search when the game starts or ends.
    private static readonly TimeSpan Moment = TimeSpan.FromSeconds(1);

    private SoundSearch? search;
    private SdlSoundDevice? device;

    // The number of the system's outputs at the last search.
    private int outputs;

    private bool isSilent;
    private long left;
    private bool wasAway;
    private double nextLook = Interval;

    // The number of searches in a row that found nothing new. The pauses between restarts grow, because most servers return quickly and some never
    // do.
    private int failures;
    private double nextRestart;

    public SystemSound()
    {
        search = new();
        if (search.Wait(Moment)) End(search);
        if (device is null) Log.Warning("There is no sound device yet; the game starts in silence");
    }

    /// <summary>The device at the start; silent if there is none.</summary>
    public ISoundDevice First => (ISoundDevice?)device ?? new SilentSoundDevice();

    /// <summary>Whether events must not be read in this frame.</summary>
    public bool HoldsEvents => search is { HoldsEvents: true };

    /// <summary>
    /// Called once a frame. Continues in silence if the device no longer takes samples, and regularly looks for a device that works.
    /// </summary>
    public void Refresh()
    {
        if (search is not null)
        {
            if (!search.Advance()) return;
            End(search);
            if (device is not null) GoOnWith(device);
            return;
        }

        if (device is not null && !isSilent && SoundOutput.StalledFor >= Patience) GoOnWithout(device);
        var isBack = wasAway && !App.IsPaused;
        wasAway = App.IsPaused;
        if (!isBack && Clock.RealTime < nextLook) return;
        nextLook = Clock.RealTime + Interval;
        if (isSilent && device!.Queued != left) GoOnWith(device);
        else if (NeedsSearch(isBack)) Search();
    }

    public void Dispose()
    {
        if (search is not null && search.Wait(Moment)) device = search.Device;
        device?.Dispose();
    }

    // Without a reason there is no search, because some libraries print messages on the terminal each time.
    private bool NeedsSearch(bool isBack) => device is null
        ? isBack || SdlSoundDevice.Count != outputs || (SoundSearch.CanRestart && Clock.RealTime >= nextRestart)
        : SoundSearch.CanRestart && (isSilent || !device.IsDefault);

    private void Search()
    {
        if (device is not null && !isSilent) GoOnWithout(device);
        search = new(device, SoundSearch.CanRestart);
        device = null;
        isSilent = false;
    }

    private void End(SoundSearch ended)
    {
        search = null;
        device = ended.Device;
        // A new output can need a moment to become the default one.
        failures = device is null && ended.Outputs == outputs ? failures + 1 : 0;
        outputs = ended.Outputs;
        nextRestart = Clock.RealTime + Math.Min(failures * Interval, MaxPause);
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
        Log.Info("A sound device is ready");
        isSilent = false;
        found.CloseStreams();
        SoundOutput.ChangeTo(found);
    }
}
