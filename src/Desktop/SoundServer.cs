using SDL;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>
/// A PipeWire server that no longer takes samples. When it has ended, SDL does not find a new one by itself and must be restarted. This is not
/// possible with PulseAudio, because SDL crashes when it leaves a server that has ended.
/// </summary>
internal sealed class SoundServer
{
    private const string PipeWire = "pipewire";

    // How long SDL's restart may take, which usually needs some milliseconds. A server that hangs does not respond.
    private static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(20);

    private Task<SdlSoundDevice?>? search;

    private SoundServer() { }

    /// <summary>The server in use; null if sound uses another driver.</summary>
    public static SoundServer? Used => SDL_GetCurrentAudioDriver() == PipeWire ? new() : null;

    /// <summary>
    /// Looks for a new server and its device, which is null if there is none yet. Returns false while the search is running. All streams must be
    /// closed before.
    /// </summary>
    public bool TryFind(out SdlSoundDevice? device)
    {
        device = null;
        if (search is null)
        {
            search = Task.Run(Search);
            search.Wait(Moment);
        }

        if (!search.IsCompleted) return false;
        device = search.Result;
        search = null;
        return true;
    }

    private static SdlSoundDevice? Search()
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        // The second driver always works; without any driver, SDL crashes at the next event.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, $"{PipeWire},{SdlSoundDevice.StandIn}", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return SDL_GetCurrentAudioDriver() == PipeWire ? SdlSoundDevice.TryOpen() : null;
    }
}
