using SDL;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>
/// PipeWire, once it takes nothing any more. When it has ended, SDL does not see the next one by itself and has to begin anew. With PulseAudio there is
/// nothing to be done: SDL breaks when it leaves a server that is gone.
/// </summary>
internal sealed class SoundServer
{
    private const string PipeWire = "pipewire";

    // SDL is better left alone while it begins anew, which usually takes some milliseconds. A server that hangs does not answer.
    private static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(20);

    private Task<SdlSoundDevice?>? search;

    private SoundServer() { }

    /// <summary>Null where sound takes another way.</summary>
    public static SoundServer? Used => SDL_GetCurrentAudioDriver() == PipeWire ? new() : null;

    /// <summary>Looks for a new server and its device, null where there is none yet; false as long as that lasts. All streams must have been closed.</summary>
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
        // The second always works: without any driver, SDL breaks with the next event.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, $"{PipeWire},{SdlSoundDevice.StandIn}", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return SDL_GetCurrentAudioDriver() == PipeWire ? SdlSoundDevice.TryOpen() : null;
    }
}
