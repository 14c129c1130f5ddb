using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>
/// Opens the default sound device on another thread, because SDL can hang while a sound server starts or ends. Meanwhile, the game continues.
/// </summary>
internal sealed class SoundSearch
{
    // The longest time in seconds for which reading events is delayed. SDL's sound usually starts within some milliseconds.
    private const double MaxHold = 1;

    // Starts each task on a new thread, because a task may never end.
    private static readonly TaskFactory Threads =
        new(CancellationToken.None, TaskCreationOptions.LongRunning, TaskContinuationOptions.None, TaskScheduler.Default);

    // The first sound driver that has worked; null if there was none. Later searches use only this driver. Another one could take the sound card
    // while the sound server restarts.
    private static string? driver;

    private readonly bool restarts;
    private readonly Task closing;
    private Task<SdlSoundDevice?>? opening;
    private long start;
    private volatile bool isStarting;

    /// <summary>Closes the device `old`, if there is one, and starts the search. If `restarts` is true, SDL's sound restarts first.</summary>
    public SoundSearch(SdlSoundDevice? old = null, bool restarts = false)
    {
        this.restarts = restarts;
        closing = old is null ? Task.CompletedTask : Threads.StartNew(old.Close);
        Advance();
    }

    /// <summary>
    /// Whether restarting SDL's sound is safe and useful. With PipeWire, or if no driver has worked yet, SDL only notices new devices after a
    /// restart. With PulseAudio, a restart can crash SDL if the sound server has ended.
    /// </summary>
    public static bool CanRestart => driver is null or SdlSoundDevice.PipeWire;

    /// <summary>Whether events must not be read now, because SDL can crash if its sound starts at the same time.</summary>
    public bool HoldsEvents => isStarting && Stopwatch.GetElapsedTime(start).TotalSeconds < MaxHold;

    /// <summary>The number of sound outputs that the search found.</summary>
    public int Outputs { get; private set; }

    /// <summary>The device that was found; null if there is none. Read it only after the search is over.</summary>
    public SdlSoundDevice? Device => opening!.Result;

    /// <summary>
    /// Continues the search. Returns whether it is over. Must be called directly after reading events: SDL crashes if its sound stops while the
    /// removal of a device is still in the queue.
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

    /// <summary>Waits for the search, at most for `limit`. Returns whether it is over. Does not wait while the old device is closing.</summary>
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

        // Without any sound driver, SDL would crash at the next event. So select the driver that plays no sound.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, SdlSoundDevice.StandIn, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return false;
    }
}
