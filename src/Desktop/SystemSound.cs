using Segno.Engine;

namespace Segno.Desktop;

/// <summary>
/// Connects the game to the system's default sound device, even if the device appears only later. Without a working device, the game continues in
/// silence.
/// </summary>
internal sealed class SystemSound : IDisposable
{
    private const double Patience = 1;
    private const double Interval = 1;
    private const double MaxPause = 10;

    // The longest time to wait for a search when the game starts or ends.
    private static readonly TimeSpan Moment = TimeSpan.FromSeconds(1);

    private SoundSearch? search;
    private SdlSoundDevice? device;

    // The number of the system's sound outputs at the last search.
    private int outputs;

    private bool isSilent;
    private long left;
    private bool wasAway;
    private double nextLook = Interval;

    // The number of consecutive searches that found nothing new. Each one makes the pause before the next restart of SDL's sound longer, up to
    // `MaxPause`.
    private int failures;
    private double nextRestart;

    public SystemSound()
    {
        search = new();
        if (search.Wait(Moment)) End(search);
        if (device is null) Log.Warning("There is no sound device yet; the game starts in silence");
    }

    /// <summary>The sound device for the start of the game; a silent one if there is none.</summary>
    public ISoundDevice First => (ISoundDevice?)device ?? new SilentSoundDevice();

    /// <summary>Whether events must not be read in this frame. See <see cref="SoundSearch.HoldsEvents"/>.</summary>
    public bool HoldsEvents => search is { HoldsEvents: true };

    /// <summary>
    /// Checks the sound device. Called once a frame. If the device takes no more samples, the game continues in silence until a device works again.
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

    // Returns whether a search may find a device that works better. Needless searches are avoided, because some libraries print messages each time.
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
        // If the number of outputs has changed, the pause before the next restart is short, because a new output can need a moment to become the
        // default.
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
