namespace Segno.Engine;

/// <summary>
/// Plays songs, several at the same time. <see cref="Load(string)"/> returns a handle for the other methods. An unknown handle counts as an empty song.
/// The position of a song is what the player hears at this moment. It moves backwards only if it is set or the song starts again. Songs ignore the time
/// scale.
/// </summary>
public static class MusicPlayer
{
    private static readonly Dictionary<int, Playback> Songs = [];
    private static int lastHandle;

    /// <summary>Loads a song from a resource path or an absolute file path. Returns -1 if that fails.</summary>
    public static int Load(string path) =>
        (Path.IsPathFullyQualified(path) ? ReadFile(path) : Resources.Load<SoundClip>(path)) is { } clip ? Load(clip) : -1;

    public static int Load(SoundClip clip)
    {
        Songs.Add(++lastHandle, new(clip));
        return lastHandle;
    }

    /// <summary>Starts or continues the song. If it has ended, it starts again.</summary>
    public static void Play(int song) => Find(song)?.Play();
    public static void Pause(int song) => Find(song)?.Pause();
    public static void Seek(int song, int milliseconds) => Find(song)?.Seek(milliseconds / 1000.0);

    /// <summary>Returns the position in the song in milliseconds. After the end of the song, this is its length.</summary>
    public static int Position(int song) => ToMilliseconds(ExactPosition(song));

    /// <summary>Returns the position in the song in seconds, without rounding.</summary>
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

    /// <summary>Pauses all playing songs until the result is disposed. Songs that are released meanwhile do not continue.</summary>
    public static IDisposable Interrupt() => new Interruption([.. Songs.Values.Where(static song => song.IsPlaying)]);

    /// <summary>Fills `bands` with the current strength of each frequency, from low to high.</summary>
    public static void Spectrum(int song, Span<float> bands, SpectrumWindow window = SpectrumWindow.Hanning)
    {
        bands.Clear();
        if (Find(song) is { IsHeard: true } playback) Engine.Spectrum.Read(playback.Clip, playback.Position, bands, window);
    }

    internal static void Reset() => Songs.Clear();

    private static Playback? Find(int song) => Songs.GetValueOrDefault(song);

    // Converts seconds to whole milliseconds. Without the small addition, a position that was set could be read back one millisecond too early.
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
