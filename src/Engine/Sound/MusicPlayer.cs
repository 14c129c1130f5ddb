namespace Segno.Engine;

/// <summary>
/// Songs by handle, several at once. A song is decoded whole and queued ahead, so that a late frame never makes it gap. Its position is
/// what is heard, smoothed between the device's steps, and never runs backwards unless sought.
/// </summary>
public static class MusicPlayer
{
    /// <summary>Loads a song by resource path or file; its length is known on return. -1 and one log line when that fails.</summary>
    public static int Load(string path) => throw new NotImplementedException();
    public static int Load(SoundClip clip) => throw new NotImplementedException();
    public static void Play(int song) => throw new NotImplementedException();
    public static void Pause(int song) => throw new NotImplementedException();
    public static void Seek(int song, int milliseconds) => throw new NotImplementedException();

    /// <summary>Milliseconds; readable after a stop, too.</summary>
    public static int Position(int song) => throw new NotImplementedException();

    /// <summary>The position in seconds with its fractions.</summary>
    public static double ExactPosition(int song) => throw new NotImplementedException();
    public static int Length(int song) => throw new NotImplementedException();
    public static bool IsPlaying(int song) => throw new NotImplementedException();
    public static void SetLooping(int song, bool loops) => throw new NotImplementedException();
    public static float GetVolume(int song) => throw new NotImplementedException();
    public static void SetVolume(int song, float volume) => throw new NotImplementedException();
    public static void Release(int song) => throw new NotImplementedException();

    /// <summary>Strengths of the frequencies that the song plays now, low to high.</summary>
    public static void Spectrum(int song, Span<float> bands) => throw new NotImplementedException();
}
