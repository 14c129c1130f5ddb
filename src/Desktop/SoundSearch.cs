using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>
/// Opens the default sound device on a separate thread, because a sound server that is starting or ending can block SDL. The game continues
/// meanwhile.
/// </summary>
internal sealed class SoundSearch
{
    // The longest time in seconds for which events wait. SDL's sound usually starts within some milliseconds.
    private const double MaxHold = 1;

    // Gives each step a thread of its own, because a step may never end.
    private static readonly TaskFactory Threads =
        new(CancellationToken.None, TaskCreationOptions.LongRunning, TaskContinuationOptions.None, TaskScheduler.Default);

    // The first driver that worked; null if none has. Later only this driver is tried, because another one could take the sound card away from a
    // server that returns.
    private static string? driver;

    private readonly bool restarts;
    private readonly Task closing;
    private Task<SdlSoundDevice?>? opening;
    private long start;
    private volatile bool isStarting;

    /// <summary>Closes the device `old`, which can be null, and starts the search. `restarts` tells whether SDL's sound starts anew.</summary>
    public SoundSearch(SdlSoundDevice? old = null, bool restarts = false)
    {
        this.restarts = restarts;
        closing = old is null ? Task.CompletedTask : Threads.StartNew(old.Close);
        Advance();
    }

    /// <summary>
    /// Whether a restart of SDL's sound can help. SDL does not notice that a PipeWire server has ended or that the first device has appeared. With
    /// PulseAudio there is no restart, because SDL can crash when it leaves a server that has ended.
    /// </summary>
    public static bool CanRestart => driver is null or SdlSoundDevice.PipeWire;

    /// <summary>Whether reading events has to wait, because SDL can crash if its sound starts at the same time.</summary>
    public bool HoldsEvents => isStarting && Stopwatch.GetElapsedTime(start).TotalSeconds < MaxHold;

    /// <summary>The number of outputs that the system had when the search opened the device.</summary>
    public int Outputs { get; private set; }

    /// <summary>The device that was found; null if there is none.</summary>
    public SdlSoundDevice? Device => opening!.Result;

    /// <summary>
    /// Continues the search, and returns whether it is over. Called immediately after events were read, because SDL crashes if its sound stops
    /// before the notice of a removed device was read.
    /// </summary>
    public bool Advance()
    {
        if (opening is null && closing.IsCompleted)
        {
            if (restarts) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            start = Stopwatch.GetTimestamp();
            isStarting = true;
            opening = Threads.StartNew(Open);
        }

        return opening is { IsCompleted: true };
    }

    /// <summary>Waits for the end of the search, but not longer than `limit`. Returns whether it is over.</summary>
    public bool Wait(TimeSpan limit) => opening is not null && opening.Wait(limit);

    private SdlSoundDevice? Open()
    {
        var hasDriver = SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0 || Start();
        isStarting = false;
        Outputs = SdlSoundDevice.Count;
        return hasDriver ? SdlSoundDevice.TryOpen() : null;
    }

    private static bool Start()
    {
        if (driver is null) SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        else SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            driver = SDL_GetCurrentAudioDriver();
            return true;
        }

        // Without any driver, SDL crashes at the next event.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, SdlSoundDevice.StandIn, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return false;
    }
}
