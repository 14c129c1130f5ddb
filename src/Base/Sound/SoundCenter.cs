using System.Globalization;

namespace Segno.Game;

/// <summary>Plays the sounds of the course by their names.</summary>
public sealed class SoundCenter : Component
{
    // The wanted size of the sound buffer. A small buffer keeps the delay of sounds short.
    private const int BufferSize = 256;

    [Authored] public SoundsManager Music = null!;
    [Authored] public SoundsManager Sounds = null!;

    /// <summary>The lowest and the highest number of semitones by which the sound of a diamond can be shifted to fit the key of a song.</summary>
    public static readonly (int From, int To) Tones = (-6, 5);

    public static SoundCenter? Instance => SceneSingleton<SoundCenter>.Instance;

    /// <summary>Returns the name of a transposed sound. 0 semitones returns `name` unchanged.</summary>
    public static string Toned(string name, int halfTones) => halfTones == 0 ? name : string.Create(CultureInfo.InvariantCulture, $"{name} {halfTones:+0;-0}");

    /// <summary>Returns the playback speed that raises a sound by `halfTones` semitones.</summary>
    public static float Pitch(int halfTones) => MathF.Pow(2, halfTones / 12f);

    public void PlaySound(string name, Vector3 position) => Sounds.Play(name, position);

    public void PlayMusic(string name, Vector3 position) => Music.Play(name, position);

    protected override void Awake()
    {
        if (SoundOutput.BufferSize == BufferSize) return;
        SoundOutput.BufferSize = BufferSize;
        Log.Warning($"AudioSettings changed: new 'dsp buffer size' = {BufferSize} , result: {SoundOutput.BufferSize == BufferSize}");
    }
}
