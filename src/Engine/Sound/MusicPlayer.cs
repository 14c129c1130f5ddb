namespace Segno.Engine;

/// <summary>
/// Plays songs by handle, several at once. A song is decoded completely and queued ahead, so that a late frame never causes a gap. Its position is
/// what the player hears, smoothed between the device's steps, and never moves backwards unless it is set. Songs ignore the time scale. Calls with an
/// unknown handle do nothing and return 0.
/// </summary>
public static class MusicPlayer
{
    private static readonly Dictionary<int, Playback> Songs = [];
    private static int lastHandle;

    /// <summary>Loads a song by its resource path or file; its length is known at once. Returns -1 and logs a line if that fails.</summary>
    public static int Load(string path) =>
        (Path.IsPathFullyQualified(path) ? ReadFile(path) : Resources.Load<SoundClip>(path)) is { } clip ? Load(clip) : -1;

    public static int Load(SoundClip clip)
    {
        Songs.Add(++lastHandle, new(clip));
        return lastHandle;
    }

    /// <summary>Starts or continues the song; one that has ended starts again.</summary>
    public static void Play(int song) => Find(song)?.Play();
    public static void Pause(int song) => Find(song)?.Pause();
    public static void Seek(int song, int milliseconds) => Find(song)?.Seek(milliseconds / 1000.0);

    /// <summary>Returns the position in milliseconds. After the end it equals the length.</summary>
    public static int Position(int song) => ToMilliseconds(ExactPosition(song));

    /// <summary>Returns the exact position in seconds.</summary>
    public static double ExactPosition(int song) => Find(song)?.Position ?? 0;
    public static int Length(int song) => ToMilliseconds(Find(song)?.Length ?? 0);
    public static bool IsPlaying(int song) => Find(song) is { IsPlaying: true };

    public static void SetLooping(int song, bool loops)
    {
        if (Find(song) is { } playback) playback.IsLooping = loops;
    }

    public static void SetVolume(int song, float volume)
    {
        if (Find(song) is { } playback) playback.Volume = volume;
    }

    public static void Release(int song)
    {
        Find(song)?.Pause();
        Songs.Remove(song);
    }

    /// <summary>Pauses all playing songs until the result is disposed. Songs that were unloaded meanwhile stay silent.</summary>
    public static IDisposable Interrupt() => new Interruption([.. Songs.Values.Where(static song => song.IsPlaying)]);

    /// <summary>Fills `bands` with the strengths of the present frequencies, from low to high.</summary>
    public static void Spectrum(int song, Span<float> bands, SpectrumWindow window = SpectrumWindow.Hanning)
    {
        bands.Clear();
        if (Find(song) is { IsHeard: true } playback) Engine.Spectrum.Read(playback.Clip, playback.Position, bands, window);
    }

    internal static void Reset() => Songs.Clear();

    private static Playback? Find(int song) => Songs.GetValueOrDefault(song);

    // Converts seconds to whole milliseconds. The small addition makes a position that was set read back unchanged, in spite of rounding.
    private static int ToMilliseconds(double seconds) => (int)(seconds * 1000 + 0.001);

    private static SoundClip? ReadFile(string file)
    {
        try
        {
            if (SoundClip.Decode(File.ReadAllBytes(file)) is { } clip)
            {
                clip.Name = Path.GetFileNameWithoutExtension(file);
                return clip;
            }

            Log.Error($"{file} is no sound or damaged.");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} cannot be read: {exception.Message}");
        }

        return null;
    }

    private sealed class Interruption : IDisposable
    {
        private readonly List<Playback> stopped;

        public Interruption(List<Playback> playing)
        {
            stopped = playing;
            foreach (var song in stopped) song.Pause();
        }

        public void Dispose()
        {
            foreach (var song in stopped.Where(Songs.ContainsValue)) song.Play();
            stopped.Clear();
        }
    }
}
