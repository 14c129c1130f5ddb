using System.Globalization;
using System.Runtime.InteropServices;
using SDL;
using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>The sound device of the system. SDL mixes the sounds.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice, IDisposable
{
    // The wanted number of samples in a buffer, about 5 ms at 48,000 Hz. It never changes, because opening the device again can hang while a sound server
    // restarts.
    private const int WantedBufferSize = 256;

    // The name of SDL's driver that plays no sound. It can only wait for whole milliseconds. `StandInBufferSize` therefore lasts exactly 20 ms at 44,100 Hz;
    // otherwise songs would run too fast.
    internal const string StandIn = "dummy";
    private const int StandInBufferSize = 882;

    internal const string PipeWire = "pipewire";

    // The longest time to wait for a device to close, because it may no longer respond.
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    private readonly List<Stream> streams = [];
    private readonly SDL_AudioDeviceID output;
    private readonly SDL_AudioDeviceID device;
    private readonly int bufferSize;

    private SdlSoundDevice(SDL_AudioDeviceID output, SDL_AudioDeviceID device, int rate, int bufferSize)
    {
        (this.output, this.device, this.bufferSize) = (output, device, bufferSize);
        Rate = rate;
    }

    public int Rate { get; }

    public int BufferSize { get => bufferSize; set { } }

    public double Delay => (double)bufferSize / Rate;

    /// <summary>The number of sound outputs of the system.</summary>
    public static int Count
    {
        get
        {
            using var outputs = SDL_GetAudioPlaybackDevices();
            return outputs?.Count ?? 0;
        }
    }

    /// <summary>Whether the device still uses the system's default output.</summary>
    public bool IsDefault => output == FindDefault();

    /// <summary>The number of queued samples of all streams.</summary>
    public long Queued => streams.Sum(static stream => stream.Queued);

    /// <summary>Opens the default output. Returns null if there is none, or if it does not open.</summary>
    public static SdlSoundDevice? TryOpen()
    {
        var wantedSize = SDL_GetCurrentAudioDriver() == StandIn ? StandInBufferSize : WantedBufferSize;
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, wantedSize.ToString(CultureInfo.InvariantCulture));
        var output = FindDefault();
        var device = output == 0 ? 0 : SDL_OpenAudioDevice(output, null);
        SDL_AudioSpec format;
        int size;
        return device != 0 && SDL_GetAudioDeviceFormat(device, &format, &size) ? new(output, device, format.freq, size) : null;
    }

    // Returns the default output. With PipeWire, this is the number of the current output, or 0 if there is none. SDL's constant for the default output could
    // block the game when the output changes.
    private static SDL_AudioDeviceID FindDefault()
    {
        if (SDL_GetCurrentAudioDriver() != PipeWire) return SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK;
        var name = SDL_GetAudioDeviceName(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK);
        using var outputs = SDL_GetAudioPlaybackDevices();
        for (var i = 0; i < outputs?.Count; i++)
            if (SDL_GetAudioDeviceName(outputs[i]) == name) return outputs[i];
        return 0;
    }

    public ISoundStream Open(SoundClip clip)
    {
        var stream = new Stream(this, clip);
        streams.Add(stream);
        return stream;
    }

    /// <summary>Stops all sounds at once.</summary>
    public void CloseStreams()
    {
        while (streams.Count > 0) streams[^1].Dispose();
    }

    /// <summary>Closes the device. This may never return if the sound server has ended.</summary>
    public void Close()
    {
        CloseStreams();
        SDL_CloseAudioDevice(device);
    }

    public void Dispose() => Task.Run(Close).Wait(Patience);

    private sealed class Stream : ISoundStream
    {
        private readonly SdlSoundDevice owner;
        private readonly SDL_AudioStream* stream;
        private readonly int sampleSize;
        private readonly int channels;

        // Keeps the samples at a fixed address. SDL reads them directly, so that songs start without being copied.
        private GCHandle samples;
        private bool isStarted;

        public Stream(SdlSoundDevice owner, SoundClip clip)
        {
            this.owner = owner;
            channels = clip.Channels;
            sampleSize = channels * sizeof(float);
            samples = GCHandle.Alloc(clip.Samples, GCHandleType.Pinned);
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = channels, freq = clip.Rate };
            // SDL requires an output format here, but replaces it by that of the device later.
            stream = SDL_CreateAudioStream(&format, &format);
        }

        public float Volume { set => SDL_SetAudioStreamGain(stream, value); }
        public float Pitch { set => SDL_SetAudioStreamFrequencyRatio(stream, value); }
        public long Queued => SDL_GetAudioStreamQueued(stream) / sampleSize;

        public void Put(int from, int count, bool fadesIn)
        {
            var part = samples.AddrOfPinnedObject() + (nint)from * sampleSize;
            if (fadesIn) PutFaded(new Span<float>((void*)part, count * channels).ToArray(), 0, 1);
            else SDL_PutAudioStreamDataNoCopy(stream, part, count * sampleSize, null, 0);
        }

        public void Start()
        {
            isStarted = true;
            Connect();
        }

        public void Finish() => SDL_FlushAudioStream(stream);

        public long Stop(double fade)
        {
            // The stream is disconnected while its end is replaced by a fade. The samples for the fade are read after their conversion to the
            // device's sample rate, because the sound would click otherwise.
            SDL_UnbindAudioStream(stream);
            var left = Queued;
            var end = new float[(int)(fade * owner.Rate) * channels];
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = channels, freq = owner.Rate };
            SDL_SetAudioStreamFormat(stream, null, &format);
            fixed (float* start = end) SDL_GetAudioStreamData(stream, (nint)start, end.Length * sizeof(float));
            SDL_ClearAudioStream(stream);
            SDL_SetAudioStreamFormat(stream, &format, null);
            (Volume, Pitch) = (1, 1);
            PutFaded(end, 1, 0);
            Finish();
            Connect();
            return left;
        }

        public void Dispose()
        {
            if (!owner.streams.Remove(this)) return;
            SDL_DestroyAudioStream(stream);
            samples.Free();
        }

        private void Connect()
        {
            if (isStarted) SDL_BindAudioStream(owner.device, stream);
        }

        private void PutFaded(Span<float> part, float startVolume, float endVolume)
        {
            for (var i = 0; i < part.Length; i++) part[i] *= startVolume + (endVolume - startVolume) * i / part.Length;
            fixed (float* start = part) SDL_PutAudioStreamData(stream, (nint)start, part.Length * sizeof(float));
        }
    }
}
